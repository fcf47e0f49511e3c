import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { AudioTrafficFilterPanel } from '~/ui/audio/AudioTrafficFilterPanel';
import { ContentContainer } from '~/ui/common/layout';
import { PanelLayout } from '~/ui/common/PanelLayout';
import { MonitorToolbar } from './toolbar/MonitorToolbar';

const { BusMonitor } = FunctionId;
const { SinkAudioData } = AudioFunctionType;

const LAYOUT = {
  type: 'row',
  weight: 100,
  children: [
    {
      type: 'tabset',
      weight: 100,
      selected: 0,
      enableMaximize: true,
      children: [{ type: 'tab', name: 'Bus Traffic', component: 'AudioTrafficFilterPanel' }],
    },
  ],
};

/** The audio streams of the monitored bus. */
export function MonitorPage() {
  return (
    <ContentContainer>
      <MonitorToolbar id={BusMonitor} />
      <PanelLayout
        name="monitor"
        config={LAYOUT}
        factory={(tab) =>
          tab.getComponent() === 'AudioTrafficFilterPanel' && (
            <AudioTrafficFilterPanel id={BusMonitor} name={tab.getName()} side={SinkAudioData} />
          )
        }
      />
    </ContentContainer>
  );
}

import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { AudioTrafficFilterPanel } from '~/ui/audio/AudioTrafficFilterPanel';
import { ContentContainer } from '~/ui/common/layout';
import { PanelLayout, panel, row } from '~/ui/common/PanelLayout';
import { MonitorToolbar } from './toolbar/MonitorToolbar';

const { BusMonitor } = FunctionId;
const { SinkAudioData } = AudioFunctionType;

const LAYOUT = row(panel('Bus Traffic', 'AudioTrafficFilterPanel'));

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

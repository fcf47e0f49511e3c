import { FunctionId } from '../../shared/enums';
import { ContentContainer } from '../common/layout';
import { PanelLayout } from '../common/PanelLayout';
import { Panel } from '../common/panel';
import { MonitorToolbar } from './toolbar/MonitorToolbar';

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
      <MonitorToolbar id={FunctionId.BusMonitor} />
      <PanelLayout
        name="monitor"
        config={LAYOUT}
        factory={(tab) => tab.getComponent() === 'AudioTrafficFilterPanel' && <Panel title={tab.getName()} />}
      />
    </ContentContainer>
  );
}

import { FunctionId } from '~/shared/enums';
import { ContentContainer } from '~/ui/common/layout';
import { PanelLayout } from '~/ui/common/PanelLayout';
import { MonitorToolbar } from '~/ui/monitor/toolbar/MonitorToolbar';
import { useProject } from '~/ui/state/project/store';
import { traceEvents } from './bus-table';
import { MonitorEventChipbar } from './MonitorEventChipbar';
import styles from './MonitorEventPage.module.css';
import { MonitorEventPanel } from './MonitorEventPanel';
import type { MonitorEventKind } from './monitor-event-kind';
import { buildMonitorEventLayout, type EventTableComponent, hasEventChoice } from './page-layout';
import { enetEvents, mailboxEvents, spiEvents } from './tunnel-tables';

const { BusMonitor } = FunctionId;

const KINDS: Record<EventTableComponent, MonitorEventKind> = {
  EventTrafficPanel: traceEvents,
  SpiEventTrafficPanel: spiEvents,
  EnetEventTrafficPanel: enetEvents,
  MailboxEventTrafficPanel: mailboxEvents,
};

/** The events of the monitored bus, in the tables that the user chose. */
export function MonitorEventPage() {
  const { analyzerType, monitorDevice } = useProject().projectState;
  return (
    <ContentContainer>
      <MonitorToolbar id={BusMonitor} />
      {hasEventChoice(analyzerType) && <MonitorEventChipbar id={BusMonitor} />}
      <PanelLayout
        name="monitorEvent"
        config={buildMonitorEventLayout(monitorDevice.eventsActiveChips)}
        factory={(tab) => showTable(tab.getComponent())}
      />
    </ContentContainer>
  );
}

function showTable(component: string | undefined) {
  if (component === 'Placeholder') return <p className={styles.placeholder}>No events selected</p>;
  const kind = KINDS[component as EventTableComponent];
  return kind && <MonitorEventPanel kind={kind} id={BusMonitor} />;
}

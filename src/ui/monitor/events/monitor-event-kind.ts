import type { FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-reports';
import type { HubRequests } from '~/shared/hub-requests';
import type { Preferences } from '~/shared/preferences';
import type { EventKind } from '~/ui/common/events/event-kind';
import type { monitorStore } from '~/ui/state/monitor/store';
import type { EventTableKey } from './column-persistence';

/** The monitor has four event tables: the trace of the bus, and the events of its SPI, Ethernet and mailbox tunnels. */
export interface MonitorEventKind extends EventKind {
  columnsKey: EventTableKey;
  hasStatistics?: boolean;

  // In the monitor store
  rows: 'busEvents' | 'busSpiEvents' | 'enetBusEvents' | 'mailboxBusEvents';
  dropped: 'busEventsDropped' | 'spiEventsDropped' | 'enetEventsDropped' | 'mailboxEventsDropped';
  selection: 'monitorEventTable' | 'monitorSpiEventTable' | 'monitorEnetEventTable' | 'monitorMailboxEventTable';
  filterState: 'eventTrafficState' | 'spiEventTrafficState' | 'enetEventTrafficState' | 'mailboxEventTrafficState';
  filterOpen: 'eventFilterOpen' | 'spiFilterOpen' | 'enetFilterOpen' | 'mailboxFilterOpen';
  /** The values after the user has cleared the table. */
  cleared: Partial<ReturnType<typeof monitorStore.getState>>;

  clearReport: string;
  clearRequest: keyof HubRequests & `VEXA_ANALYZER_DBASE_${string}EVENT_DELETE`;
  exportReport: string;
  requestExport: (preferences: Preferences, id: FunctionId) => void;
  exportResult: keyof HubReports & `VEXA_ANALYZER_DBASE_EXPORT_${string}EVENT_RESULT`;
}

/** `part` is empty, or has a hyphen at its end. */
export function getElementIds(part: string, table: string): EventKind['ids'] {
  return {
    table,
    layout: `${part}event-traffic-panel-layout-`,
    filters: `${part}event-traffic`,
    exportDialog: `${part}event-traffic-export-dialog`,
    scrollButton: `${part}event-traffic-scroll-to-row-button-`,
    clearButton: `clear-${part}traffic-data-button-`,
    exportButton: `export-${part}traffic-data-button-`,
    filterButton: `${part}event-traffic-enable-filter-button-`,
  };
}

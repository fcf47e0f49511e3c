import type { FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-reports';
import type { HubRequests } from '~/shared/hub-requests';
import type { Preferences } from '~/shared/preferences';
import type { EventKind } from '~/ui/common/events/event-kind';
import type { MonitorTableKey } from '~/ui/state/events';

/** The monitor has four event tables: the trace of the bus, and the events of its SPI, Ethernet and mailbox tunnels. */
export interface MonitorEventKind extends EventKind {
  table: MonitorTableKey;
  hasStatistics?: boolean;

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

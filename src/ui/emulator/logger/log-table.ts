import type { EmulatorLogRow } from '~/shared/events';
import { sortedByArrival, sortedByNumber, tip, whileEmpty } from '~/ui/common/events/column-options';
import type { EventKind } from '~/ui/common/events/event-kind';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { NO_LOG_DATA } from '~/ui/state/emulator/log-rows';
import { hasEvents } from '~/ui/state/event-rows';

const LONGEST_DATA_TIP = 1536;

/** The filters for these columns stand in `ui/state/emulator/log-rows.ts`: they are kept with the rows, not with the screen. */
const columns: DataGridColumn<EmulatorLogRow>[] = [
  { field: 'timestamp', headerName: 'Time Stamp', width: 125, ...sortedByArrival },
  { field: 'protocol', headerName: 'Protocol', width: 90 },
  { field: 'access', headerName: 'Access', width: 125 },
  {
    field: 'node',
    headerName: 'Node',
    width: 120,
    narrowest: 76,
    ...sortedByNumber,
    valueFormatter: orUnknown,
    cellTooltip: ({ node }) => tip(node, 10),
  },
  { field: 'type', headerName: 'Type', width: 91 },
  {
    field: 'address',
    headerName: 'Register (Address)',
    width: 240,
    narrowest: 150,
    valueFormatter: orUnknown,
    cellTooltip: ({ address }) => tip(address, 20),
  },
  { field: 'bytes', headerName: 'Bytes', width: 74, narrowest: 54 },
  {
    field: 'data',
    headerName: 'Data',
    flex: 1,
    width: 165, // what it has before others give way
    cellTooltip: ({ data }) => (data === NO_LOG_DATA ? undefined : tip(data, 1, LONGEST_DATA_TIP)),
  },
  { field: 'status', headerName: 'Status', width: 95 },
];

const emptyColumns = whileEmpty(columns);

/** What an emulator's network was asked. */
export const logEvents: EventKind = {
  title: 'Configuration Logger',
  noun: 'log events',
  getColumns: (rows) => (hasEvents(rows) ? columns : emptyColumns),
  rowHeight: 20,
  selectionHoldsView: true,
  filterTitle: 'Log Filter Controls',
  clearTitle: 'Clear the configuration logger data',
  exportTitle: 'Export the logger data',
  ids: {
    table: 'events-logs-table-',
    layout: 'emulator-device-config-logger-panel-layout-',
    filters: 'event-log',
    exportDialog: 'emulator-device-config-logger-export-dialog',
    scrollButton: 'emulator-device-config-logger-scroll-to-row-button-',
    clearButton: 'emulator-device-config-logger-clear-data-button-',
    exportButton: 'emulator-device-config-logger-export-button-',
    filterButton: 'emulator-device-config-logger-enable-filter-button-',
  },
};

/** The analyzer may leave fields out. */
function orUnknown({ value }: { value: unknown }) {
  return String(value || 'Unknown');
}

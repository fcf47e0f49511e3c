import { type FunctionId, NetworkType } from '~/shared/enums';
import { NEW_EVENT_SESSION } from '~/shared/event-markers';
import type { EnetEventRow, MailboxEventRow, SpiEventRow } from '~/shared/events';
import type { HubRequests, TunnelEventExport } from '~/shared/hub-requests';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { socket } from '~/ui/bridge/bridge';
import { sortedByArrival, sortedByNumber, tip, whileEmpty, withUnknowns } from '~/ui/common/events/column-options';
import { hasEvents } from '~/ui/state/event-rows';
import { projectStore } from '~/ui/state/project/store';
import { mark, tipOfMessage } from './markers';
import { getElementIds, type MonitorEventKind } from './monitor-event-kind';

const ROW_HEIGHT = 20;

/** How far columns give way where room lacks. */
const NARROWEST: Record<string, number> = { tunnelName: 120, nodeName: 76, targetSelect: 104 };

export const spiEvents: MonitorEventKind = {
  title: 'SPI Tunnel Events',
  noun: 'SPI events',
  ids: getElementIds('spi-', 'spi-tunnel-event-traffic-table-'),
  table: 'spiEvents',
  getColumns: defineColumns<SpiEventRow>([
    ['tunnelName', 'Tunnel Name', 160, 10],
    ['source', 'Source', 80],
    ['tunnelLength', 'T Length', 72, 20, 'Tunnel Length'],
    ['command', 'Command', 145, 10],
    ['nodeName', 'Node', 110, 7],
    ['targetSelect', 'Target Select', 125, 11],
    ['dataLength', 'D Length', 72, 20, 'Data Length'],
  ]),
  getEventFormat: () => NetworkType.Vexa_20,
  rowHeight: ROW_HEIGHT,

  filterTitle: 'SPI Tunnel Event Filters',

  clearTitle: 'Clear SPI tunnel event data.',
  clearReport: 'Clear SPI Tunnel event data',
  clearRequest: 'VEXA_ANALYZER_DBASE_SPI_EVENT_DELETE',
  exportTitle: 'Export the SPI Tunnel event data.',
  exportReport: 'Exported SPI tunnel events',
  exportResult: 'VEXA_ANALYZER_DBASE_EXPORT_SPI_EVENT_RESULT',
  requestExport: requestExport('VEXA_ANALYZER_DBASE_SPI_EVENT_EXPORT'),
};

export const enetEvents: MonitorEventKind = {
  title: 'Ethernet Tunnel Events',
  noun: 'ENET events',
  ids: getElementIds('enet-', 'enet-tunnel-event-traffic-table-'),
  table: 'enetEvents',
  getColumns: defineColumns<EnetEventRow>([
    ['tunnelName', 'Tunnel Name', 160, 10],
    ['tunnelLength', 'T Length', 94, 20, 'Tunnel Length'],
    ['tunnelMode', 'T Mode', 90, 15, 'Tunnel Mode (Full/Half Duplex)'],
    ['commandStr', 'Command', 120, 10],
    ['nodeName', 'Node', 110, 7, 'Source Node'],
    ['payloadLen', 'Data Length', 120, 20],
  ]),
  getEventFormat: () => NetworkType.Vexa_20,
  rowHeight: ROW_HEIGHT,

  filterTitle: 'Ethernet Tunnel Event Filters',

  clearTitle: 'Clear Ethernet Tunnel event data.',
  clearReport: 'Clear Ethernet Tunnel event data',
  clearRequest: 'VEXA_ANALYZER_DBASE_ENET_EVENT_DELETE',
  exportTitle: 'Export the Ethernet Tunnel event data.',
  exportReport: 'Exported Ethernet Tunnel events',
  exportResult: 'VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT',
  requestExport: requestExport('VEXA_ANALYZER_DBASE_ENET_EVENT_EXPORT'),
};

export const mailboxEvents: MonitorEventKind = {
  title: 'Mailbox Events',
  noun: 'mailbox events',
  ids: getElementIds('mailbox-', 'mailbox-event-traffic-table-'),
  table: 'mailboxEvents',
  getColumns: defineColumns<MailboxEventRow>([
    ['tunnelName', 'Tunnel Name', 160, 10],
    ['commandType', 'Command', 110, 10],
    ['nodeName', 'Node', 110, 7, 'Destination Node'],
    ['payloadLen', 'Data Length', 120, 20],
    ['header', 'Header', 114, 12, 'TX_MSG_HDR (for Write) or RX_MSG_HDR (for ACK)'],
  ]),
  getEventFormat: () => NetworkType.Vexa_20,
  rowHeight: ROW_HEIGHT,

  filterTitle: 'Mailbox Event Filters',

  clearTitle: 'Clear Mailbox event data.',
  clearReport: 'Clear Mailbox event data',
  clearRequest: 'VEXA_ANALYZER_DBASE_MAILBOX_EVENT_DELETE',
  exportTitle: 'Export the Mailbox event data.',
  exportReport: 'Exported Mailbox events',
  exportResult: 'VEXA_ANALYZER_DBASE_EXPORT_MAILBOX_EVENT_RESULT',
  requestExport: requestExport('VEXA_ANALYZER_DBASE_MAILBOX_EVENT_EXPORT'),
};

type Column<Row> = [field: keyof Row & string, header: string, width: number, tipFrom?: number, help?: string];

type AnyRow = Record<string, string | number>;

/**
 * All tunnels have time and frame in front, data and message at the end. The filters stand in `ui/state/monitor/filters.ts`:
 * they are kept with the rows, not with the screen.
 */
function defineColumns<Row>(columns: Column<Row>[]) {
  const all = withUnknowns<AnyRow>([
    {
      field: 'timestamp',
      headerName: 'Time Stamp',
      width: 132,
      cellClassRules: mark(NEW_EVENT_SESSION),
      ...sortedByArrival,
    },
    { field: 'frame', headerName: 'Frame', width: 104 },
    ...columns.map(([field, headerName, width, tipFrom, headerTooltip = headerName]) => ({
      field,
      headerName,
      headerTooltip,
      width,
      narrowest: NARROWEST[field],
      cellTooltip: (row: AnyRow) => tip(row[field], tipFrom),
      ...(field === 'header' && { valueFormatter: formatHeader }),
      ...(field === 'nodeName' && sortedByNumber),
    })),
    { field: 'data', headerName: 'Data', width: 300, narrowest: 150, cellTooltip: ({ data }) => tip(data, 9) },
    {
      field: 'message',
      headerName: 'Message',
      flex: 1,
      width: 185, // what it has before others give way
      cellTooltip: ({ message }) => tipOfMessage(String(message)),
    },
  ]).map((column) => ({ headerTooltip: column.headerName, ...column }));
  const whenEmpty = whileEmpty(all);
  return (rows: object[]) => (hasEvents(rows) ? all : whenEmpty);
}

/** Messages without a header have 0. */
function formatHeader({ value: header }: { value: unknown }) {
  if (typeof header === 'string') return header;
  return header ? `0x${Number(header).toString(16).toUpperCase()}` : '--';
}

type ExportRequest = { [Key in keyof HubRequests]: HubRequests[Key] extends TunnelEventExport ? Key : never };

function requestExport(request: ExportRequest[keyof HubRequests]) {
  return (preferences: Preferences, id: FunctionId) => {
    const { projectName, analyzerType, monitorDevice } = projectStore.getState().projectState;
    socket.emit(ipcMessage[request], preferences, projectName, id, analyzerType, monitorDevice.pm);
  };
}

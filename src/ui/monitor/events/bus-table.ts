import type { FunctionId } from '~/shared/enums';
import { NEW_EVENT_SESSION, TRIGGER_MSG } from '~/shared/event-markers';
import type { BusEventRow } from '~/shared/events';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { socket } from '~/ui/bridge/bridge';
import { sortedByArrival, sortedByNumber, tip, whileEmpty, withUnknowns } from '~/ui/common/events/column-options';
import { hasEvents } from '~/ui/state/event-rows';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { mark, tipOfMessage } from './markers';
import { getElementIds, type MonitorEventKind } from './monitor-event-kind';

const STANDALONE_TIME = 'standaloneTimestamp';
const markTime = mark(NEW_EVENT_SESSION, TRIGGER_MSG);

/** The filters for these columns stand in `ui/state/monitor/filters.ts`: they are kept with the rows, not with the screen. */
const columns = withUnknowns<BusEventRow>([
  { field: 'timestamp', headerName: 'Time Stamp', width: 132, cellClassRules: markTime, ...sortedByArrival },
  { field: 'frame', headerName: 'Frame', width: 104 }, // whole after a week
  {
    field: 'direction',
    headerName: 'Direction',
    width: 95,
    narrowest: 78,
    cellTooltip: ({ direction }) => tip(direction),
  },
  { field: 'access', headerName: 'Access', width: 85, narrowest: 63 },
  {
    field: 'nodeId',
    headerName: 'Node',
    width: 120,
    narrowest: 76,
    ...sortedByNumber,
    cellTooltip: ({ nodeId }) => tip(nodeId, 7),
  },
  { field: 'type', headerName: 'Type', width: 165, narrowest: 76, cellTooltip: ({ type }) => tip(type, 11) },
  {
    field: 'address',
    headerName: 'Reg Address',
    width: 240,
    narrowest: 124,
    cellTooltip: ({ address }) => tip(address, 20),
  },
  { field: 'data', headerName: 'Data', width: 99, cellTooltip: ({ data }) => tip(data, 9) },
  {
    field: STANDALONE_TIME,
    headerName: 'Standalone Time',
    width: 145,
    narrowest: 90,
    cellClassRules: markTime,
    ...sortedByArrival,
    valueFormatter: ({ value }) => (value === '-1' ? 'N/A' : value),
  },
  // Takes the rest, and others give way to let it have at least this width.
  { field: 'message', headerName: 'Message', flex: 1, width: 165, cellTooltip: ({ message }) => tipOfMessage(message) },
]);
const liveColumns = columns.filter(({ field }) => field !== STANDALONE_TIME);
const emptyColumns = whileEmpty(columns);

/** Only events of a standalone recording have a time of their own there. */
function getColumns(rows: BusEventRow[]) {
  if (!hasEvents(rows)) return emptyColumns;
  const haveTimes = rows.some(({ standaloneTimestamp: time }) => time !== 'N/A' && time !== '');
  return haveTimes ? columns : liveColumns;
}

export const traceEvents: MonitorEventKind = {
  title: 'Event Traffic',
  noun: 'bus events',
  ids: getElementIds('', 'events-traffic-table-'),
  table: 'busEvents',
  getColumns,
  // A recording of the other generation may have been played since
  getEventFormat: (rows: BusEventRow[]) => rows.findLast(({ formatType }) => formatType !== 0)?.formatType ?? 0,
  rowHeight: 28,
  selectionHoldsView: true,
  hasStatistics: true,

  filterTitle: 'Event Filters',

  clearTitle: 'Clear the statistics, and event traffic data.',
  clearReport: 'Clear statistics, audio, and event traffic data',
  clearRequest: 'VEXA_ANALYZER_DBASE_EVENT_DELETE',
  exportTitle: 'Export the event traffic data.',
  exportReport: 'Exported audio and event data',
  exportResult: 'VEXA_ANALYZER_DBASE_EXPORT_EVENT_RESULT',
  requestExport,
};

function requestExport(preferences: Preferences, id: FunctionId) {
  const { projectName, analyzerType, monitorDevice } = projectStore.getState().projectState;
  socket.emit(
    ipcMessage.VEXA_ANALYZER_DBASE_EVENT_EXPORT,
    preferences,
    projectName,
    id,
    monitorStore.getState().monitorConnectedStatus.transceiver.networkType,
    analyzerType,
    monitorDevice.pm,
  );
}

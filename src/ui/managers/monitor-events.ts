import { produce } from 'immer';
import { FunctionId, LogLevels } from '~/shared/enums';
import type { BusEventRow } from '~/shared/events';
import {
  MAX_BUS_EVENTS_IN_MEMORY,
  MAX_ENET_EVENTS_IN_MEMORY,
  MAX_MAILBOX_EVENTS_IN_MEMORY,
  MAX_SPI_EVENTS_IN_MEMORY,
} from '~/shared/ui-constants';
import { listenToHub } from '~/ui/bridge/listen';
import { appendEvents, hasEvents } from '~/ui/state/event-rows';
import { defaultErrorEvents } from '~/ui/state/monitor/defaults';
import { clearSelection } from '~/ui/state/monitor/monitor-status';
import { processErrorStats } from '~/ui/state/monitor/statistics';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';

/** The event lists of the monitor store, with what goes along with each. */
const LISTS = {
  busEvents: {
    kind: 'mon_trace',
    most: MAX_BUS_EVENTS_IN_MEMORY,
    droppedFlag: 'busEventsDropped',
    table: 'monitorEventTable',
  },
  busSpiEvents: {
    kind: 'mon_spi_event',
    most: MAX_SPI_EVENTS_IN_MEMORY,
    droppedFlag: 'spiEventsDropped',
    table: 'monitorSpiEventTable',
  },
  enetBusEvents: {
    kind: 'mon_enet_event',
    most: MAX_ENET_EVENTS_IN_MEMORY,
    droppedFlag: 'enetEventsDropped',
    table: 'monitorEnetEventTable',
  },
  mailboxBusEvents: {
    kind: 'mon_mailbox_event',
    most: MAX_MAILBOX_EVENTS_IN_MEMORY,
    droppedFlag: 'mailboxEventsDropped',
    table: 'monitorMailboxEventTable',
  },
} as const;

const { getState, setState } = monitorStore;

/** Brings the events of a running monitor into the tables. */
export function startMonitorEvents() {
  return listenToHub({
    VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED: (_session, rows) => addBusEvents(rows),
    VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('busSpiEvents', rows),
    VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('enetBusEvents', rows),
    VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('mailboxBusEvents', rows),

    VEXA_ANALYZER_MONITOR_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('event'),
    VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('SPI Tunnel event'),
    VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('Ethernet Tunnel event'),
    VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('Mailbox event'),
  });
}

/** The statistics count every event, also those that the list has no room for any more. */
function addBusEvents(rows: BusEventRow[]) {
  const { busEvents, errorEvents, setErrorEvents } = getState();
  const statistics = hasEvents(busEvents) ? errorEvents : defaultErrorEvents;
  addEvents('busEvents', rows);
  setErrorEvents(processErrorStats(rows, statistics));
}

function addEvents(list: keyof typeof LISTS, events: object[]) {
  const { kind, most, droppedFlag, table } = LISTS[list];
  const { rows, dropped } = appendEvents<object>(getState()[list], events, kind, most);
  setState({ [list]: rows });
  if (!dropped) return;
  setState({ [droppedFlag]: true });
  // The selected row may be among those that went.
  getState().setMonitorStatus(produce((status) => clearSelection(status[table])));
}

function reportMissing(kind: string) {
  report(FunctionId.BusMonitor, LogLevels.ERROR, `Could not retrieve ${kind} data from Bus Monitor!`);
}

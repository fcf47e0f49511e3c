import { FunctionId, LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { addEvents, clearEvents, getLogTable } from '~/ui/state/events';
import { report } from '~/ui/state/report';

/** Brings the events of a running monitor, and what emulated main nodes log, into their tables. */
export function startEvents() {
  return listenToHub({
    VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('busEvents', rows),
    VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('spiEvents', rows),
    VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('enetEvents', rows),
    VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED: (_session, rows) => addEvents('mailboxEvents', rows),
    VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED: ({ events, id }) => addEvents(getLogTable(id), events),

    // The event database forgets the same: with every start, and when anybody clears a table.
    DATABASE_CONTENT_EVENT_DELETE: () => clearEvents('busEvents'),
    DATABASE_CONTENT_SPI_EVENT_DELETE: () => clearEvents('spiEvents'),
    DATABASE_CONTENT_ENET_EVENT_DELETE: () => clearEvents('enetEvents'),
    DATABASE_CONTENT_MAILBOX_EVENT_DELETE: () => clearEvents('mailboxEvents'),
    DATABASE_CONTENT_LOG_DELETE: (id) => clearEvents(getLogTable(id)),

    VEXA_ANALYZER_MONITOR_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('event'),
    VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('SPI Tunnel event'),
    VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('Ethernet Tunnel event'),
    VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_NOT_RETRIEVED: () => reportMissing('Mailbox event'),
    VEXA_ANALYZER_EMULATOR_LOG_DATA_NOT_RETRIEVED: ({ id }) =>
      report(id, LogLevels.ERROR, 'Could not retrieve log data!'),
  });
}

function reportMissing(kind: string) {
  report(FunctionId.BusMonitor, LogLevels.ERROR, `Could not retrieve ${kind} data from Bus Monitor!`);
}

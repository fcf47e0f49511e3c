import { join } from 'node:path';
import type { Socket } from 'socket.io-client';
import { DATABASE_FOLDER_VARIABLE, usersDataStore } from '~/node/data-folder';
import { getErrorMessage } from '~/node/error-message';
import { ENDPOINT, socket } from '~/node/hub-client';
import { FORMER_STATE_VARIABLE, report } from '~/node/supervisor';
import type { FunctionId } from '~/shared/enums';
import { EVENTS_LOST, STORE_EVENTS, type StorageKey, storageKeys } from '~/shared/event-storage';
import type { HubClientInfo, HubReports, HubRequests } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import type { BufferedTable } from './buffered-table';
import { findFreeFile, isDamage } from './database-file';
import { type AnyTable, DatabaseManager } from './database-manager';
import { deleteFormerFiles, deleteUnfinishedFiles, unfinishedFiles, watchUnfinishedFiles } from './export-files';
import {
  saveEventsToFile,
  saveLogToFile,
  saveMonitorEnetEventsToFile,
  saveMonitorMailboxEventsToFile,
  saveMonitorSpiEventsToFile,
} from './exports';
import { Inbox } from './inbox';

const SDK_DATASTORE = `vexa-analyzer-studio-${process.env.VEXA_ANALYZER_PORT}-db.sqlite`;

/** What this service was doing when its predecessor died, if it has one. */
const former = JSON.parse(process.env[FORMER_STATE_VARIABLE] || '{}') as Partial<State>;

interface State {
  file: string;
  exports: [ResultKey, FunctionId][];
  /** What the exports have written so far. */
  unfinishedFiles: string[];
}

// The host opens the window now, even if the file can't be opened, or takes its time.
console.log(`Database server is listening on port ${ENDPOINT}`);
report({ type: 'READY' });

const hub = socket as unknown as Socket; // `listeners` has the types
hub.auth = { role: 'event-database' } satisfies HubClientInfo;

const database = new DatabaseManager(findFreeFile(join(usersDataStore, SDK_DATASTORE)), {
  file: former.file ?? findFreeFile(join(process.env[DATABASE_FOLDER_VARIABLE] ?? usersDataStore, SDK_DATASTORE)),
  isSuccessor: former.file !== undefined,
  tell: (text, isProblem) => report({ type: 'NOTICE', text, isProblem }),
  whenCaughtUp: (then) => hub.emit(STORE_EVENTS, then),
});

const runningExports = new Set<State['exports'][number]>();

function reportState() {
  const state: State = {
    file: database.databaseFile,
    exports: [...runningExports],
    unfinishedFiles: [...unfinishedFiles],
  };
  report({ type: 'STATE', isBusy: runningExports.size > 0, state: JSON.stringify(state) });
}
reportState();
watchUnfinishedFiles(reportState);

const listeners: { [Key in StorageKey]: (...args: HubReports[Key]) => unknown } = {
  VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW: (events) => database.insertEventData(events),
  VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW: (events) => database.insert(database.spiEventsTable, events),
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW: (events) => database.insert(database.enetEventsTable, events),
  VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW: (events) => database.insert(database.mailboxEventsTable, events),
  VEXA_ANALYZER_EMULATOR_LOG_TO_DATABASE: (rows) => database.insert(database.emulatorLogTable, rows),
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ: (log) => database.emulatorInsert(log, 'READ'),
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_WRITE: (log) => database.emulatorInsert(log, 'WRITE'),
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS: (log) => database.emulatorInsertAccess(log),

  DATABASE_CONTENT_SETUP(path) {
    database.setupDatabase(path);
    reportState();
  },
  DATABASE_CONTENT_EVENT_DELETE: () => database.clear(database.eventsTable),
  DATABASE_CONTENT_SPI_EVENT_DELETE: () => database.clear(database.spiEventsTable),
  DATABASE_CONTENT_ENET_EVENT_DELETE: () => database.clear(database.enetEventsTable),
  DATABASE_CONTENT_MAILBOX_EVENT_DELETE: () => database.clear(database.mailboxEventsTable),
  DATABASE_CONTENT_LOG_DELETE: (id) => database.deleteLogContents(id),

  DATABASE_CONTENT_EVENT_EXPORT: (prefs, project, id, _network, analyzer, pm) =>
    exportFrom(database.eventsTable, 'DATABASE_CONTENT_EXPORT_EVENT_RESULT', id, (file) =>
      saveEventsToFile(file, prefs, project, analyzer, pm),
    ),
  DATABASE_CONTENT_MONITOR_SPI_EVENT_EXPORT: (prefs, project, id, analyzer, pm) =>
    exportFrom(database.spiEventsTable, 'DATABASE_CONTENT_EXPORT_MONITOR_SPI_EVENT_RESULT', id, (file) =>
      saveMonitorSpiEventsToFile(file, prefs, project, analyzer, pm),
    ),
  DATABASE_CONTENT_MONITOR_ENET_EVENT_EXPORT: (prefs, project, id, analyzer, pm) =>
    exportFrom(database.enetEventsTable, 'DATABASE_CONTENT_EXPORT_MONITOR_ENET_EVENT_RESULT', id, (file) =>
      saveMonitorEnetEventsToFile(file, prefs, project, analyzer, pm),
    ),
  DATABASE_CONTENT_MONITOR_MAILBOX_EVENT_EXPORT: (prefs, project, id, analyzer, pm) =>
    exportFrom(database.mailboxEventsTable, 'DATABASE_CONTENT_EXPORT_MONITOR_MAILBOX_EVENT_RESULT', id, (file) =>
      saveMonitorMailboxEventsToFile(file, prefs, project, analyzer, pm),
    ),
  DATABASE_CONTENT_LOG_EXPORT: (prefs, project, id, analyzer) =>
    exportFrom(database.emulatorLogTable, 'DATABASE_CONTENT_EXPORT_LOG_RESULT', id, (file) =>
      saveLogToFile(file, prefs, project, id, analyzer),
    ),
};

/** Where the records go. */
const tablesByEvent: Record<string, AnyTable> = {
  [hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW]: database.eventsTable,
  [hubMessages.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW]: database.spiEventsTable,
  [hubMessages.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW]: database.enetEventsTable,
  [hubMessages.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW]: database.mailboxEventsTable,
};

const inbox = new Inbox(hub, {
  ...Object.fromEntries(storageKeys.map((key) => [hubMessages[key], listeners[key]])),
  [EVENTS_LOST]: (event: string) => database.noteLoss(tablesByEvent[event] ?? database.emulatorLogTable),
  [STORE_EVENTS]: () => database.storeAll(),
});
hub.on('disconnect', () => database.noteDeadSource());

const INCOMPLETE = 'The exported file lacks events that could not be stored, or could not be read any more.';

type ResultKey = keyof HubRequests & `DATABASE_CONTENT_EXPORT_${string}`;

async function exportFrom(
  buffer: AnyTable & Pick<BufferedTable<unknown>, 'flushImmediate' | 'getBufferSize' | 'hasDeletedRecords'>,
  key: ResultKey,
  id: FunctionId,
  save: (file: string | undefined) => Promise<boolean>,
) {
  const running: State['exports'][number] = [key, id];
  runningExports.add(running);
  reportState();
  let isIncomplete = false;
  const write = () => {
    buffer.flushImmediate(); // users export as soon as a capture has ended: what has arrived belongs into the file
    isIncomplete = database.isIncomplete(buffer, id) || buffer.getBufferSize() > 0 || inbox.isBehind;
    return save(buffer.hasDeletedRecords ? undefined : database.openFile);
  };
  try {
    database.mendFile();
    const { openDatabase } = database;
    const isWritten = await write().catch((error) => {
      if (!isDamage(error.cause)) throw error;
      database.repair(openDatabase);
      return write();
    });
    if (!isWritten) return;
    console.log(`${buffer.title} content exported successfully!`);
    socket.emit(hubMessages[key], id, 'Success', ...(isIncomplete ? [INCOMPLETE] : []));
  } catch (error) {
    const { message, cause } = error as Error;
    if (cause) console.error(getErrorMessage(cause));
    console.error(message);
    socket.emit(hubMessages[key], id, 'Failure', message);
  } finally {
    runningExports.delete(running);
    reportState();
  }
}

// Whoever asked the dead predecessor still waits.
for (const [key, id] of former.exports ?? []) {
  socket.emit(hubMessages[key], id, 'Failure', 'The event database stopped during the export. Export again.');
}
deleteFormerFiles(former.unfinishedFiles ?? []);

let isCleanedUp = false;
process.on('exit', cleanUp);
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    cleanUp();
    process.exit(0);
  });
}

/** Also the last thing that runs when the supervisor has gone, so nothing in here may need a later turn. */
function cleanUp() {
  if (isCleanedUp) {
    console.log('Database cleanup already performed, skipping...');
    return;
  }
  isCleanedUp = true;
  console.log('Cleaning up database socket listeners...');
  socket.off();
  console.log('All socket listeners removed');
  database.shutdown();
  deleteUnfinishedFiles(); // last, since their folder may refuse, or not answer
  console.log('Database cleanup completed successfully');
}

import { join } from 'node:path';
import type { Socket } from 'socket.io-client';
import { usersDataStore } from '../../node/data-folder';
import { getErrorMessage } from '../../node/error-message';
import { ENDPOINT, socket } from '../../node/hub-client';
import type { FunctionId } from '../../shared/enums';
import type { HubClientInfo, HubReports } from '../../shared/hub-events';
import { hubMessages } from '../../shared/messages';
import { DatabaseManager } from './database-manager';
import { deleteUnfinishedExports } from './export-files';
import {
  saveEventsToFile,
  saveLogToFile,
  saveMonitorEnetEventsToFile,
  saveMonitorMailboxEventsToFile,
  saveMonitorSpiEventsToFile,
} from './exports';

/** The host gives the file in the user's tracing folder the same name. */
const SDK_DATASTORE = `vexa-analyzer-studio-${process.env.VEXA_ANALYZER_PORT}-db.sqlite`;

const database = new DatabaseManager(join(usersDataStore, SDK_DATASTORE));

// The host opens the window on this line, so it has to come without a database too.
console.log(`Database server is listening on port ${ENDPOINT}`);

const listeners: { [Key in keyof HubReports]?: (...args: HubReports[Key]) => void } = {
  VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW: (events) => database.insertEventData(events),
  VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW: (events) => database.insertSpiEventData(events),
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW: (events) => database.insertEnetEventData(events),
  VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW: (events) => database.insertMailboxEventData(events),
  VEXA_ANALYZER_EMULATOR_LOG_TO_DATABASE: (rows) => database.emulatorLogInsert(rows),
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ: (log) => database.emulatorInsert(log, 'READ'),
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_WRITE: (log) => database.emulatorInsert(log, 'WRITE'),
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS: (log) => database.emulatorInsertAccess(log),

  DATABASE_CONTENT_SETUP: (path) => database.setupDatabase(path),
  DATABASE_CONTENT_EVENT_DELETE: () => database.deleteContents(),
  DATABASE_CONTENT_SPI_EVENT_DELETE: () => database.deleteSpiContents(),
  DATABASE_CONTENT_ENET_EVENT_DELETE: () => database.deleteEnetContents(),
  DATABASE_CONTENT_MAILBOX_EVENT_DELETE: () => database.deleteMailboxContents(),
  DATABASE_CONTENT_LOG_DELETE: (id) => database.deleteLogContents(id),

  // Users export as soon as a capture has ended: what has arrived belongs into the file.
  DATABASE_CONTENT_EVENT_EXPORT(prefs, project, id, _network, analyzer, pm, convertTimeToHours) {
    database.eventsTable.flushImmediate();
    const saved = saveEventsToFile(database.openFile, prefs, project, analyzer, pm, convertTimeToHours);
    answer('DATABASE_CONTENT_EXPORT_EVENT_RESULT', id, saved, 'Database');
  },
  DATABASE_CONTENT_MONITOR_SPI_EVENT_EXPORT(prefs, project, id, analyzer, pm) {
    database.spiEventsTable.flushImmediate();
    const saved = saveMonitorSpiEventsToFile(database.openFile, prefs, project, analyzer, pm);
    answer('DATABASE_CONTENT_EXPORT_MONITOR_SPI_EVENT_RESULT', id, saved, 'Database');
  },
  DATABASE_CONTENT_MONITOR_ENET_EVENT_EXPORT(prefs, project, id, analyzer, pm) {
    database.enetEventsTable.flushImmediate();
    const saved = saveMonitorEnetEventsToFile(database.openFile, prefs, project, analyzer, pm);
    answer('DATABASE_CONTENT_EXPORT_MONITOR_ENET_EVENT_RESULT', id, saved, 'ENET database');
  },
  DATABASE_CONTENT_MONITOR_MAILBOX_EVENT_EXPORT(prefs, project, id, analyzer, pm) {
    database.mailboxEventsTable.flushImmediate();
    const saved = saveMonitorMailboxEventsToFile(database.openFile, prefs, project, analyzer, pm);
    answer('DATABASE_CONTENT_EXPORT_MONITOR_MAILBOX_EVENT_RESULT', id, saved, 'Mailbox database');
  },
  DATABASE_CONTENT_LOG_EXPORT(prefs, project, id, analyzer) {
    database.emulatorLogTable.flushImmediate();
    const saved = saveLogToFile(database.openFile, prefs, project, id, analyzer);
    answer('DATABASE_CONTENT_EXPORT_LOG_RESULT', id, saved, 'Database');
  },
};

const hub = socket as unknown as Socket; // the table above has the types
hub.auth = { storesEvents: true } satisfies HubClientInfo;
for (const [key, listener] of Object.entries(listeners)) {
  hub.on(hubMessages[key as keyof HubReports], (...args: unknown[]) => {
    try {
      (listener as (...args: unknown[]) => void)(...args.map((value) => value ?? undefined));
    } catch (error) {
      // Nobody starts this service again, so no message may end it.
      console.error(`Message ${key} dropped:`, error);
    }
  });
}

type ResultKey =
  | 'DATABASE_CONTENT_EXPORT_EVENT_RESULT'
  | 'DATABASE_CONTENT_EXPORT_MONITOR_SPI_EVENT_RESULT'
  | 'DATABASE_CONTENT_EXPORT_MONITOR_ENET_EVENT_RESULT'
  | 'DATABASE_CONTENT_EXPORT_MONITOR_MAILBOX_EVENT_RESULT'
  | 'DATABASE_CONTENT_EXPORT_LOG_RESULT';

async function answer(key: ResultKey, id: FunctionId, saved: Promise<boolean>, what: string) {
  try {
    if (!(await saved)) return;
    console.log(`${what} content exported successfully!`);
    socket.emit(hubMessages[key], id, 'Success');
  } catch (error) {
    const { message, cause } = error as Error;
    if (cause) console.error(getErrorMessage(cause));
    console.error(message);
    socket.emit(hubMessages[key], id, 'Failure', message);
  }
}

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
  deleteUnfinishedExports();
  database.shutdown();
  console.log('Database cleanup completed successfully');
}

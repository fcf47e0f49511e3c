import { normalize } from 'node:path';
import type Database from 'better-sqlite3';
import { getErrorMessage } from '../../node/error-message';
import type { FunctionId } from '../../shared/enums';
import type { EmulatorLogRow } from '../../shared/events';
import type { RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '../../shared/sdk-records';
import { BufferedTable } from './buffered-table';
import { deleteDatabaseFile, deleteRows, openDatabaseFile } from './database-file';
import { type AccessLog, type RegisterLog, toAccessRows, toRegisterRows } from './register-rows';
import * as tables from './tables';

const MONITOR_INTERVAL_MS = 500;
const LOG_INTERVAL_MS = 50;
const ROWS_PER_PASS = 5000;

/** The one open event database, and what waits to be written into it. */
export class DatabaseManager {
  databaseFile = '';
  #database: Database.Database | undefined;

  // The buffers outlive a file: what one could not take goes into the next.
  readonly eventsTable = this.#buffer(tables.eventsTable, MONITOR_INTERVAL_MS);
  readonly spiEventsTable = this.#buffer(tables.spiEventsTable, MONITOR_INTERVAL_MS);
  readonly enetEventsTable = this.#buffer(tables.enetEventsTable, MONITOR_INTERVAL_MS);
  readonly mailboxEventsTable = this.#buffer(tables.mailboxEventsTable, MONITOR_INTERVAL_MS);
  readonly emulatorLogTable = this.#buffer(tables.emulatorLogTable, LOG_INTERVAL_MS);
  readonly #buffers = [
    this.eventsTable,
    this.spiEventsTable,
    this.enetEventsTable,
    this.mailboxEventsTable,
    this.emulatorLogTable,
  ];

  #buffer<Item>(table: tables.Table<Item>, intervalMs: number) {
    return new BufferedTable(() => this.#database, table, intervalMs, ROWS_PER_PASS);
  }

  /** The file to export from. */
  get openFile() {
    return this.#database && this.databaseFile;
  }

  /** Every run of the application begins with an empty file here. */
  constructor(defaultFile: string) {
    try {
      deleteDatabaseFile(defaultFile);
    } catch (error) {
      console.error(`The event database of the last run could not be deleted: ${getErrorMessage(error)}`);
    }
    const error = this.#open(defaultFile);
    if (error) console.error(`[DB INIT ERROR] Database setup failed: ${error}`);
  }

  // ------------------------------------------------------------------------------------------------------------- file

  /** Moves on to another file; its rows stay. A file that could not be opened is tried again. */
  setupDatabase(path: string) {
    const file = normalize(path);
    if (this.#database && file === this.databaseFile) return;
    this.closeDatabase();
    this.#open(file);
  }

  /** The answer is the reason of a failure. */
  #open(file: string): string | undefined {
    this.databaseFile = file;
    console.log(`Database saved here: ${file}`);
    try {
      this.#database = openDatabaseFile(file);
    } catch (error) {
      const message = getErrorMessage(error);
      console.error(`Error initializing database: ${message}`);
      return message;
    }
    for (const buffer of this.#buffers) buffer.startBulkInsert();
    console.log(`Database set-up: ${file}`);
  }

  closeDatabase() {
    if (!this.#database) return;
    try {
      this.#flushRemainingItems();
      this.stopAllBulkInserts();
      this.#database.close();
      console.log('Closed database.');
    } catch (error) {
      console.error(`Closing database error: ${getErrorMessage(error)}`);
    }
    this.#database = undefined;
  }

  /** The last work of the process: all of it is done when this returns. */
  shutdown() {
    console.log('Database shutdown initiated...');
    if (!this.#database) {
      console.log('Database already closed or not initialized');
      return;
    }
    try {
      console.log('Flushing all buffered items...');
      this.#flushRemainingItems();
      console.log('All buffers flushed');
      console.log('Stopping all database bulk insert timers...');
      this.stopAllBulkInserts();
      console.log('All bulk insert timers stopped');
      this.#database.close();
      console.log('Database connection closed');
    } catch (error) {
      console.error('Error during database shutdown:', getErrorMessage(error));
    }
    this.#database = undefined;
  }

  stopAllBulkInserts() {
    for (const buffer of this.#buffers) buffer.stopBulkInsert();
  }

  #flushRemainingItems() {
    for (const buffer of this.#buffers) buffer.flushRemainingItems();
  }

  // ---------------------------------------------------------------------------------------------------------- storing

  insertEventData(events: readonly RawMonitorEvent[]) {
    this.eventsTable.addToBuffer(events.filter((event) => typeof event === 'object' && event && 'eventType' in event));
  }

  insertSpiEventData(events: readonly RawSpiEvent[]) {
    this.spiEventsTable.addToBuffer(events);
  }

  insertEnetEventData(events: readonly RawEnetEvent[]) {
    this.enetEventsTable.addToBuffer(events);
  }

  insertMailboxEventData(events: readonly RawMailboxEvent[]) {
    this.mailboxEventsTable.addToBuffer(events);
  }

  emulatorLogInsert(rows: readonly EmulatorLogRow[]) {
    this.emulatorLogTable.addToBuffer(rows);
  }

  emulatorInsert(log: RegisterLog, access: 'READ' | 'WRITE') {
    this.emulatorLogTable.addToBuffer(toRegisterRows(log, access));
  }

  emulatorInsertAccess(log: AccessLog) {
    const rows = toAccessRows(log);
    if (rows) this.emulatorLogTable.addToBuffer(rows);
    else console.error('Invalid data format for emulator access log:', log);
  }

  // --------------------------------------------------------------------------------------------------------- deleting

  deleteContents() {
    this.#clear(this.eventsTable, 'Database');
  }

  deleteSpiContents() {
    this.#clear(this.spiEventsTable, 'Database');
  }

  deleteEnetContents() {
    this.#clear(this.enetEventsTable, 'ENET database');
  }

  deleteMailboxContents() {
    this.#clear(this.mailboxEventsTable, 'Mailbox database');
  }

  #clear(buffer: Pick<BufferedTable<unknown>, 'clear'>, what: string) {
    if (buffer.clear()) console.log(`${what} contents deleted.`);
  }

  deleteLogContents(id: FunctionId) {
    if (!this.#database) return;
    this.emulatorLogTable.flushRemainingItems(); // rows that still wait are deleted too
    try {
      const count = deleteRows(this.#database, 'DELETE FROM EmulatorLog WHERE emulator = ?', id);
      console.log(`Deleted emulator ${id} log`);
      if (count > 0) console.log('Database contents deleted.');
    } catch (error) {
      console.error(`Error deleting emulator ${id} log: ${getErrorMessage(error)}`);
    }
  }
}

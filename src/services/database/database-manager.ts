import { existsSync } from 'node:fs';
import { normalize } from 'node:path';
import type Database from 'better-sqlite3';
import { getErrorMessage } from '~/node/error-message';
import type { FunctionId } from '~/shared/enums';
import type { EmulatorLogRow } from '~/shared/events';
import type { RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '~/shared/sdk-records';
import { BufferedTable } from './buffered-table';
import { copyDatabase, deleteDatabaseFile, FileWatch, isDamage, openDatabaseFile, setAside } from './database-file';
import { type AccessLog, type RegisterLog, toAccessRows, toRegisterRows } from './register-rows';
import * as tables from './tables';

const MONITOR_INTERVAL_MS = 500;
const LOG_INTERVAL_MS = 50;
const ROWS_PER_PASS = 5000;

const CHECK_INTERVAL_MS = 1000;

export interface DatabaseOptions {
  /** Tells the user what has become of the events, in a sentence. */
  tell?: (text: string, isProblem: boolean) => void;
  /** Takes the events of this run, and keeps the rows that it has; the default file unless given. */
  file?: string;
  /** A service before this one has died while it used the file. */
  isSuccessor?: boolean;
}

/** The one open event database, and what waits to be written into it. */
export class DatabaseManager {
  databaseFile = '';
  #database: Database.Database | undefined;
  #fileWatch: FileWatch | undefined;
  #checks: NodeJS.Timeout | undefined;
  /** Why the file can't be opened. */
  #openFailure: string | undefined;
  /** At the last check that found nothing wrong. What a dead service has lost belongs to the trouble that it leaves. */
  #lossesBefore = 0;
  /** The user knows that events can't be stored. */
  #isTroubleTold = false;
  readonly #tell: NonNullable<DatabaseOptions['tell']>;

  // The buffers outlive a file: what one could not take goes into the next.
  readonly eventsTable = this.#buffer(tables.eventsTable, MONITOR_INTERVAL_MS);
  readonly spiEventsTable = this.#buffer(tables.spiEventsTable, MONITOR_INTERVAL_MS);
  readonly enetEventsTable = this.#buffer(tables.enetEventsTable, MONITOR_INTERVAL_MS);
  readonly mailboxEventsTable = this.#buffer(tables.mailboxEventsTable, MONITOR_INTERVAL_MS);
  readonly emulatorLogTable = this.#buffer(tables.emulatorLogTable, LOG_INTERVAL_MS);
  /** Losses of log rows that an emulator's own clear has made up for. */
  readonly #settledLosses = new Map<FunctionId, number>();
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

  /** The default file is empty at the begin of every run. */
  constructor(defaultFile: string, { tell = () => {}, file = defaultFile, isSuccessor = false }: DatabaseOptions = {}) {
    this.#tell = tell;
    if (isSuccessor) {
      for (const buffer of this.#buffers) buffer.noteLoss(); // what had waited for the next pass
    } else {
      try {
        deleteDatabaseFile(defaultFile);
      } catch (error) {
        console.error(`The event database of the last run could not be deleted: ${getErrorMessage(error)}`);
      }
    }
    this.#use(file);
    if (this.#openFailure) console.error(`[DB INIT ERROR] Database setup failed: ${this.#openFailure}`);
  }

  // ------------------------------------------------------------------------------------------------------------- file

  /** Moves on to another file; its rows stay. */
  setupDatabase(path: string) {
    const file = normalize(path);
    if (this.#database && file === this.databaseFile) return;
    this.closeDatabase();
    this.#use(file);
  }

  /** From now on, also when it can be opened only later. */
  #use(file: string) {
    this.databaseFile = file;
    console.log(`Database saved here: ${file}`);
    this.#open();
    if (this.#openFailure) console.error(`Error initializing database: ${this.#openFailure}`);
    this.#checks = setInterval(() => this.#check(), CHECK_INTERVAL_MS);
  }

  #open() {
    const file = this.databaseFile;
    let database: Database.Database | undefined;
    try {
      database = this.#openOrReplace(file);
      this.#fileWatch = new FileWatch(file);
    } catch (error) {
      database?.close();
      this.#openFailure = getErrorMessage(error);
      return;
    }
    this.#database = database;
    this.#openFailure = undefined;
    for (const buffer of this.#buffers) buffer.startBulkInsert();
    console.log(`Database set-up: ${file}`);
  }

  #openOrReplace(file: string) {
    try {
      return openDatabaseFile(file);
    } catch (error) {
      if (!isDamage(error)) throw error;
      console.error(`Error initializing database: ${getErrorMessage(error)}`);
      this.#tellOfDamage(setAside(file));
      return openDatabaseFile(file);
    }
  }

  #tellOfDamage(place: string | undefined) {
    const remains = place ? `What is left of the old one lies in ${place}.` : 'The old one has gone.';
    this.#tell(`The event database was damaged. Events go into a new one from now on. ${remains}`, true);
  }

  /** Mends what can be mended, and tells the user when events can't be stored, and when they can again. */
  #check() {
    const isDamaged = () => this.#buffers.some(({ failure }) => isDamage(failure));
    if (!this.#database) this.#open();
    else if (this.#fileWatch?.hasChanged() || isDamaged()) this.#restore(this.#database);
    else this.#openFailure = undefined; // a file that could not be restored may come back by itself

    const failure = this.#openFailure ?? this.#buffers.find((buffer) => buffer.failure)?.failure;
    const losses = this.#buffers.reduce((sum, buffer) => sum + buffer.losses, 0);
    if (failure && !this.#isTroubleTold) {
      this.#isTroubleTold = true;
      const reason = getErrorMessage(failure);
      this.#tell(
        `Events can't be stored in ${this.databaseFile}: ${reason}. Only the newest are kept meanwhile.`,
        true,
      );
    } else if (!failure && this.#isTroubleTold) {
      this.#isTroubleTold = false;
      const hasLost = losses > this.#lossesBefore;
      this.#tell(`Events are stored again. ${hasLost ? 'Some have been lost.' : 'None has been lost.'}`, false);
    }
    this.#lossesBefore = failure ? Math.min(this.#lossesBefore, losses) : losses; // a clear makes up for losses
  }

  /**
   * Somebody has deleted, replaced or overwritten the file. The open database can still be read then, as a rule, and is
   * written anew.
   */
  #restore(database: Database.Database) {
    const file = this.databaseFile;
    try {
      const place = existsSync(file) ? setAside(file) : undefined;
      try {
        copyDatabase(database, file);
        this.#tell(
          `The file of the event database had gone or was damaged. All events are in a new one: ${file}.`,
          false,
        );
      } catch (error) {
        if (!isDamage(error)) throw error;
        for (const buffer of this.#buffers) buffer.noteLoss();
        this.#tellOfDamage(place);
      }
    } catch (error) {
      this.#openFailure = getErrorMessage(error); // goes on taking events, and is tried again
      return;
    }
    this.#close(database);
    this.#open();
  }

  closeDatabase() {
    clearInterval(this.#checks);
    if (!this.#database) return;
    this.#flushRemainingItems();
    this.#close(this.#database);
  }

  #close(database: Database.Database) {
    try {
      this.stopAllBulkInserts();
      database.close();
      this.#fileWatch?.close();
      console.log('Closed database.');
    } catch (error) {
      console.error(`Closing database error: ${getErrorMessage(error)}`);
    }
    this.#database = undefined;
  }

  /** The last work of the process: all of it is done when this returns. */
  shutdown() {
    console.log('Database shutdown initiated...');
    clearInterval(this.#checks);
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
      this.#fileWatch?.close();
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

  /** Whether records that belong into an export of this function have been lost. */
  isIncomplete({ losses }: Pick<BufferedTable<unknown>, 'losses'>, id: FunctionId) {
    return losses > (this.#settledLosses.get(id) ?? 0);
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
    const isMeant = ({ functionId }: tables.StoredLogRow) => functionId === id;
    const count = this.emulatorLogTable.delete(isMeant, 'DELETE FROM EmulatorLog WHERE emulator = ?', id);
    this.#settledLosses.set(id, this.emulatorLogTable.losses);
    if (!this.emulatorLogTable.hasDeletedRecords) console.log(`Deleted emulator ${id} log`);
    if (count > 0) console.log('Database contents deleted.');
  }
}

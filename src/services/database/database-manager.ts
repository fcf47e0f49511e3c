import { existsSync, renameSync } from 'node:fs';
import { normalize } from 'node:path';
import type Database from 'better-sqlite3';
import { getErrorMessage } from '~/node/error-message';
import { FunctionId } from '~/shared/enums';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import { BufferedTable } from './buffered-table';
import {
  type Copied,
  copyDatabase,
  deleteDatabaseFile,
  deleteJournal,
  endJournal,
  FileWatch,
  isDamage,
  openDatabaseFile,
  setAside,
} from './database-file';
import { findMissingRoom, giveSpaceBack } from './disk-space';
import { Losses } from './losses';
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
  /** Calls back once all events that were on their way until now are stored, or known to be lost. */
  whenCaughtUp?: (then: () => void) => void;
}

export type AnyTable = Pick<BufferedTable<unknown>, 'clear' | 'name' | 'title'>;

/** The one open event database, and what waits to be written into it. */
export class DatabaseManager {
  databaseFile = '';
  #database: Database.Database | undefined;
  #fileWatch: FileWatch | undefined;
  /** Events have been stored in the file, by this service or a dead one before it. */
  #isInUse: boolean;
  #checks: NodeJS.Timeout | undefined;
  /** Why the file can't be opened. */
  #openFailure: string | undefined;
  #losses = new Losses();
  /** The user has read that events can't be stored, and not yet that they can again. */
  #isTroubleTold = false;
  /** What the file holds that is to take the place of the open one. */
  #copied: Copied | undefined;
  /** From the open file, which is damaged but takes events. */
  #isRescueTried = false;
  /** From the open file to a new one. */
  #hasCopyFailed = false;
  readonly #tell: NonNullable<DatabaseOptions['tell']>;
  readonly #whenCaughtUp: NonNullable<DatabaseOptions['whenCaughtUp']>;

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
    const buffer: BufferedTable<Item> = new BufferedTable(
      () => this.#database,
      table,
      intervalMs,
      ROWS_PER_PASS,
      () => this.noteLoss(buffer),
    );
    return buffer;
  }

  get openDatabase() {
    return this.#database;
  }

  /** The file to export from. */
  get openFile() {
    return this.#database && this.databaseFile;
  }

  /** The default file is empty at the begin of every run. */
  constructor(
    defaultFile: string,
    { tell = () => {}, file = defaultFile, isSuccessor = false, whenCaughtUp = (then) => then() }: DatabaseOptions = {},
  ) {
    this.#tell = tell;
    this.#whenCaughtUp = whenCaughtUp;
    this.#isInUse = isSuccessor;
    if (!isSuccessor) {
      try {
        deleteDatabaseFile(defaultFile);
      } catch (error) {
        console.error(`The event database of the last run could not be deleted: ${getErrorMessage(error)}`);
      }
    }
    this.#use(file);
    // Where its file can't be opened, what the dead service had not stored is lost: the user reads of both together.
    if (isSuccessor && !this.#database) for (const buffer of this.#buffers) this.noteLoss(buffer);
    if (this.#openFailure) console.error(`[DB INIT ERROR] Database setup failed: ${this.#openFailure}`);
  }

  // ------------------------------------------------------------------------------------------------------------- file

  /** Moves on to another file; its rows stay. Who names none is content with the one that is open. */
  setupDatabase(path: string) {
    if (path === '') return;
    const file = normalize(path);
    if (this.#database && file === this.databaseFile) return;
    this.closeDatabase();
    if (file !== this.databaseFile) {
      this.#losses = new Losses();
      this.#isInUse = false;
      for (const buffer of this.#buffers) buffer.forgetDeletions();
    }
    this.#use(file);
  }

  /** From now on, also when it can be opened only later. */
  #use(file: string) {
    this.databaseFile = file;
    this.#copied = undefined;
    console.log(`Database saved here: ${file}`);
    this.#open();
    if (this.#openFailure) console.error(`Error initializing database: ${this.#openFailure}`);
    this.#checks = setInterval(() => this.#check(), CHECK_INTERVAL_MS);
  }

  #open() {
    const file = this.databaseFile;
    let database: Database.Database | undefined;
    let hasGone = false;
    try {
      if (this.#copied && existsSync(copyOf(file))) this.#changeToCopy(this.#copied);
      hasGone = this.#isInUse && !existsSync(file);
      database = this.#openOrReplace(file);
      this.#fileWatch = new FileWatch(file);
    } catch (error) {
      database?.close();
      this.#openFailure = getErrorMessage(error);
      return;
    }
    this.#database = database;
    this.#isInUse = true;
    this.#isRescueTried = false;
    this.#hasCopyFailed = false;
    this.#losses.load(database);
    this.#openFailure = undefined;
    if (hasGone) {
      for (const buffer of this.#buffers) this.noteLoss(buffer);
      this.#tellOfDamage(undefined);
    }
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

  #tellOfDamage(place: string | undefined, copied = '') {
    const remains = place ? `What is left of the old one lies in ${place}.` : 'The old one has gone.';
    this.#tell(`The event database was damaged. Events go into a new one from now on. ${copied}${remains}`, true);
  }

  /** Mends what can be mended, and tells the user when events can't be stored, and when they can again. */
  #check() {
    if (!this.#database) {
      this.#open();
    } else if (isDamage(this.#failure)) {
      this.#restore(this.#database);
    } else if (!this.mendFile()) {
      this.#openFailure = undefined; // a file that could not be restored may come back by itself
      const isDamaged = giveSpaceBack(this.#database);
      if (isDamaged && !this.#isRescueTried) {
        this.#isRescueTried = true;
        this.#restore(this.#database);
        if (this.#database) this.#openFailure = undefined; // the old file still takes events
      }
    }

    const failure = this.#openFailure ?? this.#failure;
    if (failure) {
      if (this.#isTroubleTold) return;
      this.#isTroubleTold = true;
      const reason = getErrorMessage(failure);
      this.#tell(
        `Events can't be stored in ${this.databaseFile}: ${reason}. The newest million are kept meanwhile.`,
        true,
      );
      return;
    }
    if (isDamage(this.#saveLosses())) this.repair();
    if (this.#isTroubleTold) this.#whenCaughtUp(() => this.#tellOfEnd());
    else this.#losses.takeNews(); // the user has read of no trouble, and needs no notice of its end
  }

  #tellOfEnd() {
    if (!this.#isTroubleTold) return; // each check has asked for it
    this.#isTroubleTold = false;
    const lost = this.#losses.takeNews() ? 'Some have been lost.' : 'None has been lost.';
    this.#tell(`Events are stored again. ${lost}`, false);
  }

  /** Goes on as before where somebody has deleted or replaced the open file or its journal. False where nobody has. */
  mendFile() {
    if (!this.#database || !this.#fileWatch) return false;
    if (this.#fileWatch.hasChanged()) {
      this.#restore(this.#database);
      return true;
    }
    if (!this.#fileWatch.hasLostJournal()) return false;
    if (endJournal(this.#database)) {
      this.#close(this.#database);
      this.#open(); // with a new one
    }
    return true;
  }

  /** Why events can't be written into the open file. */
  get #failure() {
    return this.#buffers.find((buffer) => buffer.failure)?.failure;
  }

  /**
   * Goes on in a new file, with all that can be read in the old one. The old one may be damaged, or somebody has deleted,
   * replaced or overwritten it; the open database can still be read then, as a rule.
   */
  #restore(database: Database.Database) {
    const missingMb = Math.ceil(findMissingRoom(database) / 2 ** 20);
    if (missingMb > 0) {
      this.#openFailure = `a new file is needed, and the disk has at least ${missingMb} MB too little room for it`;
      // The first copy shows whether damage has left less to copy. Each further one would fill the disk again.
      if (this.#hasCopyFailed) return;
    }
    try {
      this.#copied = copyDatabase(database, copyOf(this.databaseFile));
    } catch (error) {
      if (missingMb === 0) this.#openFailure = getErrorMessage(error);
      this.#hasCopyFailed = true;
      return; // goes on taking events, and is tried again
    }
    this.#close(database); // Windows renames no file that is open
    this.#open();
  }

  #changeToCopy({ damagedTables }: Copied) {
    const file = this.databaseFile;
    if (this.#fileWatch?.hasOrphan()) deleteJournal(file); // it would be written over whatever is in the file's place
    const place = existsSync(file) ? setAside(file) : undefined;
    renameSync(copyOf(file), file);
    this.#copied = undefined;
    for (const buffer of this.#buffers) if (damagedTables.includes(buffer.name)) this.noteLoss(buffer);
    if (damagedTables.length > 0) {
      this.#tellOfDamage(place, 'It has all that could still be read. ');
    } else {
      const text = `The file of the event database had gone or was damaged. All events are in a new one: ${file}.`;
      this.#tell(text, false);
    }
  }

  /** For an export that has met a damaged page in what was open then. Another one may have led to a new file since. */
  repair(database = this.#database) {
    if (database && database === this.#database) this.#restore(database);
  }

  closeDatabase() {
    clearInterval(this.#checks);
    if (!this.#database) return;
    this.#flushRemainingItems();
    this.#saveLosses();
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
      this.#saveLosses();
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

  // Each answers false when there is no room. Then nothing has been taken.

  insert<Item>(buffer: BufferedTable<Item>, records: readonly Item[]) {
    const isBegin = !buffer.isBusy;
    const isTaken = buffer.addToBuffer(records);
    if (isBegin) this.#saveLosses();
    return isTaken;
  }

  /** Takes events of the bus. What has no type is no event. */
  insertEventData(events: readonly RawMonitorEvent[]) {
    const isEvent = (event: unknown) => typeof event === 'object' && event && 'eventType' in event;
    return this.insert(this.eventsTable, events.filter(isEvent));
  }

  emulatorInsert(log: RegisterLog, access: 'READ' | 'WRITE') {
    return this.insert(this.emulatorLogTable, toRegisterRows(log, access));
  }

  emulatorInsertAccess(log: AccessLog) {
    const rows = toAccessRows(log);
    if (rows) return this.insert(this.emulatorLogTable, rows);
    console.error('Invalid data format for emulator access log:', log);
    return true;
  }

  /** False while some records can't be written or deleted, or nobody would find them. Call it when no more are on their way. */
  storeAll() {
    if (this.#database && this.#fileWatch?.isDeleted()) return false;
    for (const buffer of this.#buffers) buffer.flushImmediate();
    if (this.#buffers.some((buffer) => buffer.getBufferSize() > 0 || buffer.hasDeletedRecords)) return false;
    for (const buffer of this.#buffers) buffer.noteEnd();
    return true;
  }

  // ----------------------------------------------------------------------------------------------------------- losses

  /** Records were lost here, or before they came here. */
  noteLoss(buffer: AnyTable) {
    this.#losses.note(this.#placesIn(buffer));
  }

  /** What sent the records has died, and with it those that still waited there. */
  noteDeadSource() {
    for (const buffer of this.#buffers) if (buffer.isBusy) this.noteLoss(buffer);
  }

  /** Whether records that belong into an export of this function have been lost. */
  isIncomplete(buffer: AnyTable, id: FunctionId) {
    return this.#losses.has(this.#placeOf(buffer, id));
  }

  /** Answers why it could not. The next check tries again. */
  #saveLosses() {
    if (!this.#database) return;
    const unfinished = this.#buffers.filter(({ isBusy }) => isBusy).flatMap((buffer) => this.#placesIn(buffer));
    try {
      this.#losses.save(this.#database, unfinished);
    } catch (error) {
      return error;
    }
  }

  #placesIn(buffer: AnyTable) {
    const emulators = [FunctionId.Emulator1, FunctionId.Emulator2];
    return [...new Set(emulators.map((id) => this.#placeOf(buffer, id)))];
  }

  /** Emulators share a table, and each has its own clear. */
  #placeOf(buffer: AnyTable, id: FunctionId) {
    return buffer.name === this.emulatorLogTable.name ? `${buffer.name} ${id}` : buffer.name;
  }

  // --------------------------------------------------------------------------------------------------------- deleting

  clear(buffer: AnyTable) {
    this.#losses.settle(this.#placesIn(buffer));
    if (buffer.clear()) console.log(`${buffer.title} contents deleted.`);
  }

  deleteLogContents(id: FunctionId) {
    // Other programs ask too. What can't be carried out would stand before all that is to be stored.
    if (typeof id !== 'number') throw new Error('The log of no emulator was asked for.');
    const isMeant = ({ functionId }: tables.StoredLogRow) => functionId === id;
    const count = this.emulatorLogTable.delete(isMeant, 'emulator = ?', id);
    this.#losses.settle([this.#placeOf(this.emulatorLogTable, id)]);
    if (!this.emulatorLogTable.hasDeletedRecords) console.log(`Deleted emulator ${id} log`);
    if (count > 0) console.log(`${this.emulatorLogTable.title} contents deleted.`);
  }
}

/** Where a new file lies until the old one has made room. */
const copyOf = (file: string) => `${file}.new`;

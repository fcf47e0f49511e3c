import { getErrorMessage } from '~/node/error-message';
import * as messages from './buffer-messages';
import { deleteRows, expectRoom } from './disk-space';
import Database from './sqlite.mjs';
import type { Table } from './tables';

/** Records in memory. More are taken only in one batch that finds the buffer empty. */
const MAX_BUFFER_SIZE = 50_000;

/** From this share of the limit on, records no longer wait for the next pass. */
const ADAPTIVE_FLUSH_THRESHOLD = 0.8;

/** While records keep coming, there are more on their way within this time. */
const LONGEST_PAUSE_MS = 2_000;

/**
 * Stands between the hub's events and one table of the database. Records are collected in memory, so that receiving
 * them never waits for the disk, and written many at a time. What could not be written stays, and when there is no room
 * left, no more is taken.
 */
export class BufferedTable<Item> {
  readonly name: string;
  readonly title: string;
  /** Oldest first. */
  #buffer: Item[] = [];
  /** Still to be carried out. */
  readonly #deletions: { condition?: string; parameters: unknown[] }[] = [];
  #isStarted = false;
  /** The next pass. */
  #timer: NodeJS.Timeout | undefined;
  /** Why the last write failed. Until a pass succeeds, the database counts as unavailable. */
  #failure: unknown;
  #lastArrivalMs = Number.NEGATIVE_INFINITY;
  readonly #bufferWarnings = new OncePerMinute();
  readonly #unavailableErrors = new OncePerMinute();
  readonly #insertErrors = new OncePerMinute();

  constructor(
    private readonly getDatabase: () => Database.Database | undefined,
    private readonly table: Table<Item>,
    private readonly bufferIntervalMs = 50,
    private readonly numEventsToProcess = 100,
    /** Records had to be left out. */
    private readonly onLoss = () => {},
  ) {
    this.name = table.tableName;
    this.title = table.title;
  }

  get failure() {
    return this.#failure;
  }

  /** Records wait here, or are still to come. */
  get isBusy() {
    return this.#buffer.length > 0 || performance.now() - this.#lastArrivalMs < LONGEST_PAUSE_MS;
  }

  /** No more records are on their way. */
  noteEnd() {
    this.#lastArrivalMs = Number.NEGATIVE_INFINITY;
  }

  /** The file still holds records that count as deleted. */
  get hasDeletedRecords() {
    return this.#deletions.length > 0;
  }

  /** After a failure also to find out whether it lasts: a clear may have left nothing to write. */
  get #hasWork() {
    return this.#buffer.length > 0 || this.hasDeletedRecords || this.#failure !== undefined;
  }

  getBufferSize() {
    return this.#buffer.length;
  }

  getBufferInfo() {
    const size = this.#buffer.length;
    return { size, capacity: MAX_BUFFER_SIZE, percentFull: (size / MAX_BUFFER_SIZE) * 100 };
  }

  /** Writes in passes from now on, for as long as there is something to write. */
  startBulkInsert() {
    this.#isStarted = true;
    this.#runPass();
  }

  stopBulkInsert() {
    this.#isStarted = false;
    clearTimeout(this.#timer);
    this.#timer = undefined;
  }

  #runPass() {
    let pauseMs = this.bufferIntervalMs;
    try {
      this.#write(this.numEventsToProcess);
      if (this.getDatabase()) pauseMs = 0; // what one pass leaves over goes at once: it would be lost with the process
    } catch (error) {
      // A disk stays full for many passes.
      if (this.#insertErrors.isDue()) console.error(`Error inserting ${this.name}:`, getErrorMessage(error));
    }
    this.#timer = undefined;
    this.#planPass(pauseMs);
  }

  #planPass(pauseMs = this.bufferIntervalMs) {
    if (!this.#isStarted || this.#timer || !this.#hasWork) return;
    this.#timer = setTimeout(() => this.#runPass(), pauseMs);
  }

  /** False when there is no room. Then none of them has been taken. */
  addToBuffer(records: readonly Item[]) {
    const size = this.#buffer.length;
    const free = MAX_BUFFER_SIZE - size;
    if (records.length > free) {
      const isAvailable = this.#isAvailable();
      this.#warn(
        free <= 0
          ? messages.full(this.name, size, MAX_BUFFER_SIZE, isAvailable)
          : messages.nearFull(this.name, size, records.length, isAvailable),
      );
      this.flushImmediate();
      if (this.#buffer.length > 0) return false;
    }

    this.#lastArrivalMs = performance.now();
    for (const record of records) this.#buffer.push(record); // too many for the arguments of one call
    this.#planPass();
    if (this.#buffer.length >= MAX_BUFFER_SIZE * ADAPTIVE_FLUSH_THRESHOLD) {
      const info = this.getBufferInfo();
      this.#warn(messages.threshold(this.name, info.size, info.percentFull, this.#isAvailable()));
      this.flushImmediate();
    }
    return true;
  }

  /** Writes everything now. While the database is unavailable, trying is left to the passes. */
  flushImmediate() {
    const count = this.#buffer.length;
    if (!this.#isAvailable()) {
      if (this.#unavailableErrors.isDue()) console.error(messages.unavailable(this.name, count));
      return;
    }
    try {
      this.#write(count);
    } catch (error) {
      console.error(`Error in immediate flush for ${this.name}:`, getErrorMessage(error));
      console.warn(messages.restored(this.name, count));
    }
  }

  /** Writes everything that can be written: there may be no later pass. */
  flushRemainingItems() {
    try {
      this.#write(this.#buffer.length, true);
    } catch (error) {
      console.error(`Error flushing remaining items for ${this.name}:`, getErrorMessage(error));
    }
  }

  /** Deletes every record. The answer tells whether there was one that is gone now. */
  clear() {
    const count = this.delete(() => true);
    if (!this.hasDeletedRecords) console.log(`Deleted ${this.name} contents.`);
    return count > 0;
  }

  /**
   * Deletes the waiting records that are meant, and the stored ones that meet the condition; without a condition, all stored ones.
   * Answers how many are gone now. What can't be deleted yet, such as from a locked file, goes before anything else is stored: a
   * new capture must not be mixed with the last one.
   */
  delete(isMeant: (record: Item) => boolean, condition?: string, ...parameters: unknown[]) {
    const waiting = this.#buffer.length;
    this.#buffer = this.#buffer.filter((record) => !isMeant(record));
    const dropped = waiting - this.#buffer.length;
    this.#deletions.push({ condition, parameters });
    try {
      return dropped + this.#carryOutDeletions();
    } catch (error) {
      console.error(`Error deleting ${this.name}:`, getErrorMessage(error));
      this.#failure = error;
      return dropped;
    } finally {
      this.#planPass();
    }
  }

  /** They were meant for a file that is no longer used. */
  forgetDeletions() {
    this.#deletions.length = 0;
  }

  #carryOutDeletions() {
    const database = this.getDatabase();
    let count = 0;
    while (database && this.#deletions.length > 0) {
      const { condition, parameters } = this.#deletions[0]!;
      count += deleteRows(database, this.name, condition, ...parameters);
      this.#deletions.shift();
    }
    return count;
  }

  #isAvailable() {
    return this.getDatabase() !== undefined && this.#failure === undefined;
  }

  #warn(message: string) {
    if (this.#bufferWarnings.isDue()) console.warn(message);
  }

  /**
   * Stores the oldest records, all or none. Where an earlier write has failed, records that the database rejects are
   * left out, or they would hold up all later ones.
   */
  #write(count: number, leaveOutRejected = this.#failure !== undefined) {
    const database = this.getDatabase();
    if (!database || !this.#hasWork) return;
    const records = this.#buffer.slice(0, count);
    const rejections: { record: Item; reason: string }[] = [];
    try {
      this.#carryOutDeletions();
      expectRoom(database);
      const insert = database.prepare(this.table.insertSql);
      database.transaction(() => {
        for (const [index, record] of records.entries()) {
          if (index % 500 === 499) expectRoom(database); // a batch of long rows could take all of the reserve
          try {
            insert.run(this.table.mapToRow(record));
          } catch (error) {
            if (!leaveOutRejected || !isRejection(error)) throw error;
            rejections.push({ record, reason: getErrorMessage(error) });
          }
        }
      })();
    } catch (error) {
      this.#failure = error;
      throw error;
    }
    this.#failure = undefined;
    this.#buffer.splice(0, records.length);
    if (rejections.length > 0) this.onLoss();
    for (const { record, reason } of rejections) {
      console.error(`Error inserting ${this.name}: ${reason}. Dropped ${JSON.stringify(record)}`);
    }
  }
}

/** Whether the trouble lies in the record and not in the database. */
function isRejection(error: unknown) {
  return !(error instanceof Database.SqliteError) || /^SQLITE_(CONSTRAINT|MISMATCH|TOOBIG)/.test(error.code);
}

/** Keeps trouble that lasts from flooding the log. */
class OncePerMinute {
  #lastMs = 0;

  isDue() {
    const now = Date.now();
    if (now - this.#lastMs <= 60_000) return false;
    this.#lastMs = now;
    return true;
  }
}

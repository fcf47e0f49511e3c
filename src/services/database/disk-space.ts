import { statfsSync, statSync } from 'node:fs';
import { dirname } from 'node:path';
import { LONGEST_WAIT_MS } from './database-file';
import Database from './sqlite.mjs';

/** A clear needs room before it gives any back, and so does the note that events are missing. */
const RESERVE_BYTES = 20 * 2 ** 20;

/** Clearing a whole table writes a 450th of the file into the journal. */
const RESERVED_SHARE = 1 / 256;

/** Fails as on a full disk, a little earlier. */
export function expectRoom(database: Database.Database) {
  if (!hasRoom(database)) throw new Database.SqliteError('database or disk is full', 'SQLITE_FULL');
}

/** How much room the disk lacks for a copy of all that the database holds, and for some events that come meanwhile. */
export function findMissingRoom(database: Database.Database) {
  try {
    const { usedBytes } = getPages(database);
    const room = getDiskRoom(dirname(database.name)); // the file itself may have gone
    return Math.max(0, usedBytes + Math.min(usedBytes, RESERVE_BYTES) - room);
  } catch {
    return 0; // copying finds out what is wrong
  }
}

function hasRoom(database: Database.Database) {
  try {
    const reserve = RESERVE_BYTES + RESERVED_SHARE * statSync(database.name).size;
    if (getDiskRoom(database.name) - getGrowth(database) >= reserve) return true;
    // While somebody reads, all that is written makes the journal longer, even where the file has room.
    if (!database.inTransaction && !emptyJournal(database)) return false;
    const growth = getGrowth(database);
    return getDiskRoom(database.name) + (growth > 0 ? -growth : getPages(database).freeBytes) >= reserve;
  } catch {
    return true; // writing finds out what is wrong, and still works where only the file has gone
  }
}

/** How much longer the file will be with what only the journal holds. Until then not even deleted rows are room. */
function getGrowth(database: Database.Database) {
  const { freeBytes, usedBytes } = getPages(database);
  return Math.max(0, usedBytes + freeBytes - statSync(database.name).size);
}

function getDiskRoom(path: string) {
  const { blocks, bavail, bsize } = statfsSync(path);
  return blocks === 0 ? Number.POSITIVE_INFINITY : bavail * bsize; // some servers don't tell
}

/** How much of the file holds something, and how much deleted rows have left for new ones. */
function getPages(database: Database.Database) {
  const read = (pragma: string) => database.pragma(pragma, { simple: true }) as number;
  const pageBytes = read('page_size');
  const freeBytes = read('freelist_count') * pageBytes;
  return { freeBytes, usedBytes: read('page_count') * pageBytes - freeBytes };
}

/** So many go by way of the journal at a time. */
const ROWS_AT_ONCE = 16_384;

/** Deletes the rows of a table that meet the condition, or all of them. The answer is their number. */
export function deleteRows(database: Database.Database, table: string, condition?: string, ...parameters: unknown[]) {
  let count = 0;
  if (condition) {
    // In steps: such rows go by way of the journal, and a full disk has no room for many of them there.
    const last = database.prepare(`SELECT max(rowid) FROM ${table}`).pluck().get() as number | null;
    const statement = database.prepare(`DELETE FROM ${table} WHERE rowid BETWEEN ? AND ? AND ${condition}`);
    for (let row = 1; row <= (last ?? 0); row += ROWS_AT_ONCE) {
      count += statement.run(row, row + ROWS_AT_ONCE - 1, ...parameters).changes;
    }
  } else {
    count = database.prepare(`DELETE FROM ${table}`).run().changes;
  }
  giveSpaceBack(database);
  return count;
}

/** So much is written anew in half a second. */
const LITTLE_BYTES = 40 * 2 ** 20;

/** With less room on the disk, other programs get into trouble. */
const SHORT_OF_ROOM_BYTES = 2 ** 30;

/** While somebody reads, the journal grows. It would stay as long for good. */
const LONG_JOURNAL_BYTES = 64 * 2 ** 20;

/**
 * Gives the space of deleted rows back to the disk. Where many other rows lie in between, they have to move, which takes minutes
 * in a large file. The file then keeps the space for the next capture as long as the disk has room, and gives it back in steps
 * when it has not. New events come in between these, so this is for calling again and again. Answers whether it has met damage from
 * which the events are to be rescued.
 */
export function giveSpaceBack(database: Database.Database) {
  const end = performance.now() + 200;
  let room = 0;
  database.pragma('busy_timeout = 0'); // the next call comes soon
  try {
    room = getDiskRoom(database.name);
    if (statSync(`${database.name}-wal`).size > LONG_JOURNAL_BYTES) emptyJournal(database, 'TRUNCATE');
    // Rows move by way of the journal, where each step needs the room that those before it have made.
    for (let pages = 10; performance.now() < end; pages = Math.min(2 * pages, 20_000)) {
      const shrink = chooseStatement(database, pages);
      if (!shrink || !emptyJournal(database)) break;
      database.exec(shrink);
      emptyJournal(database);
    }
    return false;
  } catch (error) {
    // Other trouble may be over at the next call, or comes from what another program has added to the file. On a short disk
    // damage is left alone too: after a rescue the old file would keep the room that new events need.
    const isDamage = error instanceof Database.SqliteError && error.code.startsWith('SQLITE_CORRUPT');
    return isDamage && room >= SHORT_OF_ROOM_BYTES;
  } finally {
    database.pragma(`busy_timeout = ${LONGEST_WAIT_MS}`);
  }
}

function chooseStatement(database: Database.Database, pages: number) {
  const { freeBytes, usedBytes } = getPages(database);
  if (freeBytes === 0) return undefined;
  const room = getDiskRoom(database.name);
  if (usedBytes < LITTLE_BYTES && room > 3 * usedBytes) return 'VACUUM';
  // A file made by an older version can only be written anew.
  if (room >= SHORT_OF_ROOM_BYTES || database.pragma('auto_vacuum', { simple: true }) === 0) return undefined;
  return `PRAGMA incremental_vacuum(${pages})`;
}

/**
 * Brings what the journal holds into the file, which may get shorter by it. False while somebody reads: then the journal would
 * only grow.
 */
function emptyJournal(database: Database.Database, mode = 'PASSIVE') {
  try {
    const [journal] = database.pragma(`wal_checkpoint(${mode})`) as { log: number; checkpointed: number }[];
    return journal!.checkpointed === journal!.log;
  } catch (error) {
    // The disk has no room for what the journal adds to the file. Making that shorter is what helps.
    return error instanceof Database.SqliteError && error.code === 'SQLITE_FULL';
  }
}

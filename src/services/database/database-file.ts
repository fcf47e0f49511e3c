import { closeSync, existsSync, fstatSync, openSync, readSync, renameSync, rmSync, statSync } from 'node:fs';
import { dirname, join, parse } from 'node:path';
import { makeFolder } from '~/node/make-folder';
import { getLocalDate, getLocalTimestamp } from '~/shared/local-time';
import Database from './sqlite.mjs';
import { allTables, createTables, type Table } from './tables';

/** How long another program's lock on the file is waited out: while we wait, no event is received. */
export const LONGEST_WAIT_MS = 1000;

/** How every database file begins. */
const MAGIC = 'SQLite format 3\0';

export function openDatabaseFile(path: string) {
  try {
    makeFolder(dirname(path));
  } catch {
    // The next line fails with better words.
  }
  const database = new Database(path, { timeout: LONGEST_WAIT_MS });
  try {
    // Lets the file give back the space of deleted rows without being written anew, see `disk-space.ts`. It has to be set
    // before anything is written.
    database.pragma('auto_vacuum = INCREMENTAL');
    database.pragma('journal_mode = WAL');
    database.pragma('temp_store = MEMORY'); // the temporary folder may lie on a full disk
    createTables(database);
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

/**
 * The path itself, or one with a number: computers with one home folder have the same names for their files. Ask before the
 * process opens the file, or it would lose its own locks.
 */
export function findFreeFile(path: string) {
  const { dir, name, ext } = parse(path);
  let free = path;
  for (let number = 2; isInUse(free); number++) free = join(dir, `${name}-${number}${ext}`);
  return free;
}

/** Who has the file open holds a lock on it, which ends with the process, however that ends. */
function isInUse(path: string) {
  if (!existsSync(path)) return false;
  let database: Database.Database | undefined;
  try {
    database = new Database(path, { timeout: 0 });
    database.pragma('locking_mode = EXCLUSIVE');
    database.prepare('SELECT count(*) FROM sqlite_schema').get();
    return false;
  } catch (error) {
    return error instanceof Database.SqliteError && error.code.startsWith('SQLITE_BUSY');
  } finally {
    database?.close();
  }
}

/** Fails at once where another program has locked the file: for what is tried again soon. */
export function writeAtOnce(database: Database.Database, write: () => void) {
  database.pragma('busy_timeout = 0');
  try {
    database.transaction(write)();
  } finally {
    database.pragma(`busy_timeout = ${LONGEST_WAIT_MS}`);
  }
}

/** Whether the trouble lies in what the file holds, or its journal: reads from one that was deleted are short. */
export function isDamage(error: unknown) {
  return error instanceof Database.SqliteError && /^SQLITE_(CORRUPT|NOTADB|ERROR|IOERR_SHORT_READ)/.test(error.code);
}

/**
 * Notices when somebody has deleted, replaced or overwritten the file of an open database, or its journal. It goes on taking
 * events then on most systems, but nobody would ever find them.
 */
export class FileWatch {
  /**
   * Stays open for as long as the database: closing any descriptor of a file gives up all locks that the process holds on
   * it, and the next program that looks into the database would clear away the journal that is still being written.
   */
  readonly #descriptor: number;
  readonly #inode: number;
  readonly #journalInode: number | undefined;

  constructor(private readonly path: string) {
    this.#descriptor = openSync(path, 'r');
    this.#inode = fstatSync(this.#descriptor).ino;
    this.#journalInode = findInode(`${path}-wal`);
  }

  hasChanged() {
    const begin = Buffer.alloc(MAGIC.length);
    try {
      readSync(this.#descriptor, begin, { position: 0 });
      return begin.toString('latin1') !== MAGIC || findInode(this.path) !== this.#inode;
    } catch {
      return true;
    }
  }

  /** Its events would go with this process. Those on a drive that was taken away are still there. */
  isDeleted() {
    try {
      return fstatSync(this.#descriptor).nlink === 0;
    } catch {
      return false; // its server has gone
    }
  }

  /** Nobody else can read the file then, and what the journal holds would go with this process. */
  hasLostJournal() {
    return findInode(`${this.path}-wal`) !== this.#journalInode;
  }

  /** The journal has outlived its file. Another file in that place may have one of its own, which is none. */
  hasOrphan() {
    const inode = findInode(this.path);
    return inode === undefined || (inode !== this.#inode && !this.hasLostJournal());
  }

  /** Only once the database is closed. */
  close() {
    closeSync(this.#descriptor);
  }
}

function findInode(path: string) {
  try {
    return statSync(path).ino;
  } catch {
    return undefined;
  }
}

/** Brings all that the journal holds into the file, and ends it. False while somebody else has the file open. */
export function endJournal(database: Database.Database) {
  database.pragma('busy_timeout = 0');
  try {
    // Ending it would drop what is still only in there and finds no room on a full disk.
    const [journal] = database.pragma('wal_checkpoint') as { log: number; checkpointed: number }[];
    if (journal!.checkpointed < journal!.log) return false;
    database.pragma('journal_mode = DELETE');
    return true;
  } catch {
    return false;
  } finally {
    database.pragma(`busy_timeout = ${LONGEST_WAIT_MS}`);
  }
}

/** Makes room for a new file. The old one stays beside it, with its journal, so that its events may still be rescued. */
export function setAside(path: string) {
  const { dir, name, ext } = parse(path);
  const now = new Date();
  const digits = `${getLocalDate(now)}${getLocalTimestamp(now).slice(0, 8)}`.replace(/\D/g, '');
  const place = join(dir, `${name}-damaged-${digits}${ext}`);
  for (const ending of ['', '-wal', '-shm']) {
    if (existsSync(path + ending)) renameSync(path + ending, place + ending);
  }
  return place;
}

export interface Copied {
  /** Not all of their rows could be read. */
  damagedTables: string[];
}

/** Writes all that can still be read in the open database into a new file, wherever its own has gone. */
export function copyDatabase(database: Database.Database, path: string): Copied {
  makeFolder(dirname(path));
  deleteDatabaseFile(path);
  try {
    try {
      database.prepare('VACUUM INTO ?').run(path);
      statSync(path); // who needs room may have deleted the copy too while it grew
      return { damagedTables: [] };
    } catch (error) {
      if (!isDamage(error)) throw error;
    }
    deleteDatabaseFile(path);
    openDatabaseFile(path).close();
    database.prepare('ATTACH ? AS copy').run(path);
    try {
      // On a nearly full disk, rows would stay behind in a journal without any failure.
      database.pragma('copy.journal_mode = MEMORY');
      const damaged = allTables.filter((table) => !copyRows(database, table));
      return { damagedTables: damaged.map(({ tableName }) => tableName) };
    } finally {
      database.exec('DETACH copy');
    }
  } catch (error) {
    deleteDatabaseFile(path);
    throw error;
  }
}

const MOST_ROWS_AT_ONCE = 16_384;

/** No table has as many. */
const LAST_ROW = 2 ** 40;

/** Passes by what lies in damaged pages. False when there was any. */
function copyRows(database: Database.Database, { tableName, columns }: Pick<Table<never>, 'tableName' | 'columns'>) {
  const names = columns.map(({ name }) => name);
  let damagedFrom: number | undefined;
  let isWhole = true;
  let count = MOST_ROWS_AT_ONCE;
  for (let row = 1; row < LAST_ROW; ) {
    try {
      const next = database.prepare(`SELECT min(rowid) FROM main.${tableName} WHERE rowid >= ?`).pluck().get(row);
      if (next === null) break;
      row = next as number;
      database
        .prepare(
          `INSERT INTO copy.${tableName} (${names}) SELECT ${names} FROM main.${tableName} WHERE rowid BETWEEN ? AND ?`,
        )
        .run(row, row + count - 1);
      row += count;
      count = Math.min(2 * count, MOST_ROWS_AT_ONCE);
      damagedFrom = undefined;
    } catch (error) {
      if (!isDamage(error)) throw error;
      isWhole = false;
      if (count > 1) {
        count /= 2;
      } else {
        // Row by row at first, then faster: the page may have held the way to many others, or the end of the table.
        damagedFrom ??= row;
        row += 1 + Math.floor((row - damagedFrom) / 64);
      }
    }
  }
  return isWhole;
}

/** Shows the file as it is when first read, whatever is written or deleted later. */
export function openSnapshot(path: string) {
  return new Database(path, { timeout: LONGEST_WAIT_MS, readonly: true }).exec('BEGIN');
}

export function deleteDatabaseFile(path: string) {
  rmSync(path, { force: true });
  deleteJournal(path);
}

/** One that outlives its file would be taken for that of the next file of this name. */
export function deleteJournal(path: string) {
  for (const ending of ['-wal', '-shm']) rmSync(path + ending, { force: true });
}

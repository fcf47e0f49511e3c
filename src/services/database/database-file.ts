import { rmSync } from 'node:fs';
import Database from 'better-sqlite3';
import { getErrorMessage } from '../../node/error-message';
import { createTables } from './tables';

/** How long another program's lock on the file is waited out: while we wait, no event is received. */
const LONGEST_WAIT_MS = 1000;

export function openDatabaseFile(path: string) {
  const database = new Database(path, { timeout: LONGEST_WAIT_MS });
  try {
    // Deleted rows give their space back by themselves, at the price of their own size and not of the file's. Set before
    // anything is written, or it would take a rewrite of the file.
    database.pragma('auto_vacuum = FULL');
    database.pragma('journal_mode = WAL');
    createTables(database);
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

/** Shows the file as it is when first read, whatever is written or deleted later. */
export function openSnapshot(path: string) {
  return new Database(path, { timeout: LONGEST_WAIT_MS, readonly: true }).exec('BEGIN');
}

/** A journal that outlives its file would be taken for that of the next file of this name. */
export function deleteDatabaseFile(path: string) {
  for (const ending of ['', '-wal', '-shm']) rmSync(path + ending, { force: true });
}

/** Runs a delete statement and gives the freed space back to the disk. The answer is the number of deleted rows. */
export function deleteRows(database: Database.Database, sql: string, ...parameters: unknown[]) {
  const { changes } = database.prepare(sql).run(...parameters);
  if (changes === 0) return 0;
  try {
    // Only files made by older versions: rewriting them once is what makes them give back space from then on.
    if (database.pragma('auto_vacuum', { simple: true }) === 0) database.exec('VACUUM');
    database.pragma('wal_checkpoint(PASSIVE)'); // the file shrinks now, not at some later write
  } catch (error) {
    console.error(`Error compacting the database: ${getErrorMessage(error)}`);
  }
  return changes;
}

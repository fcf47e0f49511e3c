import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { findFreeFile, openDatabaseFile } from './database-file';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-database-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/** Another application that has a capture in this file. */
async function startOther(path: string) {
  const program = `
    import Database from '${pathToFileURL(join(import.meta.dirname, 'sqlite.mjs'))}';
    const database = new Database(process.argv[1]);
    database.pragma('journal_mode = WAL');
    database.exec('CREATE TABLE Capture (event); INSERT INTO Capture VALUES (1)');
    console.log('recording');
    setInterval(() => database, 1000);`;
  const other = spawn(process.execPath, ['--input-type=module', '--eval', program, path]);
  await once(other.stdout, 'data');
  return other;
}

it('leaves a file alone that another application uses, and takes over that of a killed one', async () => {
  const path = join(folder, 'db.sqlite');
  expect(findFreeFile(path)).toBe(path);
  const other = await startOther(path);
  expect(findFreeFile(path)).toBe(join(folder, 'db-2.sqlite'));
  other.kill('SIGKILL');
  await once(other, 'exit');
  expect(findFreeFile(path)).toBe(path);
  const database = openDatabaseFile(path);
  expect(database.prepare('SELECT event FROM Capture').pluck().all()).toEqual([1]);
  database.close();
});

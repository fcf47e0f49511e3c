import { randomUUID } from 'node:crypto';
import { createWriteStream, rmSync } from 'node:fs';
import { copyFile, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import type Database from 'better-sqlite3';
import { csvLine } from '~/node/csv';
import { getErrorMessage } from '~/node/error-message';
import { generateOutputFileName } from '~/node/output-names';
import { NoAnswer } from '~/node/silent-folders';
import { explainFileError, flushFile, flushFolder, isHeld, lookForFile, onceFree } from '~/node/user-files';
import type { JsonSchema } from '~/shared/json-schemas';
import type { Preferences } from '~/shared/preferences';
import { openSnapshot } from './database-file';

export type Schema = Pick<JsonSchema, 'id' | 'currVersion'>;

/** What an export file is made from. */
export interface ExportSource {
  /** Begins the name of the file. */
  prefix: string;
  /** Identifies a JSON file. */
  schema: Schema;
  /** Why there can be no records, in words for the user. */
  problem?: string;
  /** All records with the fields of the file, oldest first, some at a time. */
  read(database: Database.Database): Iterable<object[]>;
}

/** Its message is made for the user; a cause is for the log. */
export class ExportFailure extends Error {}

/**
 * Writes what is stored at this moment into a new file of the export folder. The answer is false where the preferences
 * name a format that does not exist: then there is no file.
 */
export async function exportRecords(
  databaseFile: string | undefined,
  prefs: Preferences | undefined,
  projectName: string,
  source: ExportSource,
): Promise<boolean> {
  if (!databaseFile || !prefs) throw new ExportFailure('Database could not be initialized.');
  const { fileExportDirectory, fileExportFormat } = prefs;
  const chunks = readSnapshot(databaseFile, source);
  const reading = readNext(chunks); // still in the turn of the request: what is deleted or stored later makes no difference
  reading.catch(() => {}); // what is wrong with the request itself comes first
  try {
    if (!(await lookForFile(fileExportDirectory))) throw new ExportFailure('Export directory not found.');
    if (source.problem) throw new ExportFailure(source.problem);
    const first = await reading;
    if (first.done) throw new ExportFailure('Database is empty.');
    const format = FORMATS[fileExportFormat];
    if (!format) return false;
    const path = generateOutputFileName(source.prefix, projectName, fileExportDirectory, fileExportFormat);
    await writeWhole(path, fileExportDirectory, format(source.schema, first.value, chunks));
    return true;
  } catch (cause) {
    if (cause instanceof ExportFailure) throw cause;
    if (cause instanceof NoAnswer) throw new ExportFailure('The export directory does not answer.', { cause });
    const reason = explainFileError(cause, fileExportDirectory);
    throw new ExportFailure(`Error exporting ${fileExportFormat} file from database. ${reason}`, { cause });
  } finally {
    chunks.return();
  }
}

// ------------------------------------------------------------------------------------------------------------- reading

const readNext = async (chunks: Generator<object[], void>) => chunks.next();

/** A connection of its own sees the same rows to the end, whatever happens to the table. */
function* readSnapshot(databaseFile: string, source: ExportSource): Generator<object[], void> {
  let database: Database.Database | undefined;
  try {
    database = openSnapshot(databaseFile);
    yield* source.read(database);
  } catch (error) {
    throw new ExportFailure(`Error exporting database data: ${getErrorMessage(error)}`, { cause: error });
  } finally {
    database?.close();
  }
}

/** The service can receive after each chunk. Larger ones would not be faster: they outlive the young heap. */
export const CHUNK_SIZE = 250;

/** Reads the records as the statement gives them. */
export function readRecords(sql: string, ...parameters: unknown[]): ExportSource['read'] {
  return function* (database) {
    let chunk: object[] = [];
    for (const record of database.prepare(sql).iterate(...parameters) as Iterable<object>) {
      if (chunk.push(record) < CHUNK_SIZE) continue;
      yield chunk;
      chunk = [];
    }
    if (chunk.length > 0) yield chunk;
  };
}

// ------------------------------------------------------------------------------------------------------------- formats

/** Gives the text of a file in pieces, so that memory never holds all of it. */
type Format = (schema: Schema, first: object[], others: Iterable<object[]>) => Iterable<string>;

const FORMATS: Record<string, Format | undefined> = {
  *'.csv'(_schema, first, others) {
    const lines = (records: object[]) => records.map((record) => `\n${csvLine(Object.values(record))}`).join('');
    yield csvLine(Object.keys(first[0]!)) + lines(first);
    for (const records of others) yield lines(records);
  },

  /** The same text as for one object with all records. */
  *'.json'({ id, currVersion }, first, others) {
    const end = '\n  ]\n}';
    const upToLast = (file: object) => JSON.stringify(file, null, 2).slice(0, -end.length);
    yield upToLast({ schema: currVersion, $id: id, events: first });
    for (const events of others) yield upToLast({ events }).replace('{\n  "events": [', ',');
    yield end;
  },
};

// ------------------------------------------------------------------------------------------------------------- writing

/** The next records are worked on while the disk takes the last ones. */
const WRITE_AHEAD_BYTES = 256 * 1024;

/** They would stay if this process were killed now. */
export const unfinishedFiles = new Set<string>();
let onUnfinished = () => {};

/** Calls back whenever they have changed. */
export function watchUnfinishedFiles(listener: () => void) {
  onUnfinished = listener;
}

/** The file gets its name once it is complete. */
async function writeWhole(path: string, folder: string, text: Iterable<string>) {
  const unfinished = join(folder, `unfinished-export-${randomUUID()}.tmp`);
  const discard = async (error: unknown) => {
    await rm(unfinished, { force: true }).catch(() => {});
    throw error;
  };
  unfinishedFiles.add(unfinished);
  onUnfinished();
  await pipeline(text, createWriteStream(unfinished, { flags: 'wx', highWaterMark: WRITE_AHEAD_BYTES }))
    .then(() => flushFile(unfinished))
    .catch(discard)
    .finally(() => {
      unfinishedFiles.delete(unfinished);
      onUnfinished();
    });
  await onceFree(() => rename(unfinished, path)).catch((error) =>
    isHeld(error) ? copyHeld(unfinished, path) : discard(error),
  );
  await flushFolder(folder);
}

/** Whoever holds the finished file still lets it be read, and its content is never thrown away. */
async function copyHeld(finished: string, path: string) {
  try {
    await copyFile(finished, path);
    await flushFile(path);
  } catch (cause) {
    await rm(path, { force: true }).catch(() => {});
    throw new ExportFailure(`Another program holds the export. It is complete, and lies in ${finished}.`, { cause });
  }
  onceFree(() => rm(finished)).catch(() => {});
}

/** No export outlives the process. */
export function deleteUnfinishedFiles() {
  for (const file of unfinishedFiles) rmSync(file, { force: true });
}

/** Deletes the unfinished files of a process that was killed. Nobody waits for it, since their folder may not answer. */
export function deleteFormerFiles(files: readonly string[]) {
  for (const file of files) onceFree(() => rm(file, { force: true })).catch(() => {});
}

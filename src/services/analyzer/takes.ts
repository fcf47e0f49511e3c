import { basename, extname, join } from 'node:path';
import { answerWithin } from '~/node/silent-folders';
import { inTemporaryFolder } from '~/node/temporary-folder';
import { readUserText, replaceFile, SHORT_WAIT_MS } from '~/node/user-files';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioInterface } from '~/shared/sdk-records';
import { SdkFailure } from './sdk-call';

/** Paths of recordings that are about to begin: their files may not be there yet. */
const reserved = new Set<string>();

/**
 * Begins a recording where it overwrites nothing: at the path itself, or at the next number before its extension, as in
 * "take-2.wav". Fails in a folder that doesn't answer, since nobody can say what is there.
 */
export async function beginTake<Result>(wanted: string, begin: (path: string) => Promise<Result>) {
  const path = await reserveFreePath(wanted);
  try {
    return await begin(path);
  } finally {
    reserved.delete(path);
  }
}

async function reserveFreePath(wanted: string) {
  if (await reserve(wanted)) return wanted;
  const extension = extname(wanted);
  const name = wanted.slice(0, wanted.length - extension.length);
  const first = /^(.+)-\d+$/.exec(name)?.[1];
  const isNumbered = first !== undefined && (await isFile(first + extension));
  const toPath = (number: number) => `${isNumbered ? first : name}-${number}${extension}`;
  let number = 2;
  while (!(await reserve(toPath(number)))) number++;
  return toPath(number);
}

/** False when the path is taken. */
async function reserve(path: string) {
  if (reserved.has(path)) return false;
  reserved.add(path); // before the disk is asked: others may ask meanwhile
  let isFree = false;
  try {
    isFree = !(await isFile(path));
  } finally {
    if (!isFree) reserved.delete(path);
  }
  return isFree;
}

async function isFile(path: string) {
  try {
    return await answerWithin(SHORT_WAIT_MS, path, (found) => found?.isFile() ?? false);
  } catch (error) {
    console.error('No file for a recording:', error);
    throw new SdkFailure(SDKCodes.QEL_SDK_FAILED, false);
  }
}

/**
 * A file that was saved during a recording names the file of that take, which would be recorded over. Then a copy is applied
 * that names the next free one.
 */
export async function spareTake<Result>(file: string, apply: (file: string) => Promise<Result>) {
  const reading = readUserText(file, { longestWaitMs: SHORT_WAIT_MS }).then(
    (text): { 'Output/Sink'?: AudioInterface } => JSON.parse(text),
  );
  const content = await reading.catch(() => undefined); // the analyzer says what is wrong with it
  const { FileSave: recording } = content?.['Output/Sink'] ?? {};
  if (!recording?.Location) return apply(file);

  return beginTake(recording.Location, (Location) => {
    if (Location === recording.Location) return apply(file);
    const sinks = { ...content?.['Output/Sink'], FileSave: { ...recording, Location } };
    return inTemporaryFolder(async (folder) => {
      const copy = join(folder, basename(file));
      await replaceFile(copy, JSON.stringify({ ...content, 'Output/Sink': sinks }));
      return apply(copy);
    });
  });
}

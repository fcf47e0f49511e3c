import { basename, extname, join } from 'node:path';
import { inTemporaryFolder } from '~/node/temporary-folder';
import { findFile, readUserText, replaceFile, SHORT_WAIT_MS } from '~/node/user-files';
import { AudioFunctionType } from '~/shared/enums';
import type { AudioInterface } from '~/shared/sdk-records';

/** Where a recording overwrites nothing: the path itself, or the next number before its extension, as in "take-2.wav". */
export async function findFreePath(wanted: string) {
  if (!(await isTaken(wanted))) return wanted;
  const extension = extname(wanted);
  const name = wanted.slice(0, wanted.length - extension.length);
  const first = /^(.+)-\d+$/.exec(name)?.[1];
  const isNumbered = first !== undefined && (await isTaken(first + extension));
  const toPath = (number: number) => `${isNumbered ? first : name}-${number}${extension}`;
  let number = 2;
  while (await isTaken(toPath(number))) number++;
  return toPath(number);
}

async function isTaken(path: string) {
  return (await findFile(path, SHORT_WAIT_MS))?.isFile() ?? false;
}

/**
 * A file that was saved during a recording names the file of that take, which would be recorded over. Then a copy is applied
 * that names the next free one.
 */
export async function spareTake<Result>(
  file: string,
  side: AudioFunctionType,
  apply: (file: string) => Promise<Result>,
) {
  const reading = readUserText(file, { longestWaitMs: SHORT_WAIT_MS }).then(
    (text): { 'Output/Sink'?: AudioInterface } => JSON.parse(text),
  );
  const content = await reading.catch(() => undefined); // the analyzer says what is wrong with it
  const recording = side === AudioFunctionType.SourceAudioData ? undefined : content?.['Output/Sink']?.FileSave;
  const location = recording?.Location && (await findFreePath(recording.Location));
  if (!location || location === recording.Location) return apply(file);

  const sinks = { ...content?.['Output/Sink'], FileSave: { ...recording, Location: location } };
  return inTemporaryFolder(async (folder) => {
    const copy = join(folder, basename(file));
    await replaceFile(copy, JSON.stringify({ ...content, 'Output/Sink': sinks }));
    return apply(copy);
  });
}

import { fs, path } from '~/ui/bridge/bridge';
import { audioStore } from './store';

/** Where no earlier take gets lost: the path itself, or the next number before its extension, as in "take-2.wav". */
export function findFreePath(wanted: string) {
  if (!isTaken(wanted)) return wanted;
  const extension = path.extname(wanted);
  const name = wanted.slice(0, wanted.length - extension.length);
  const first = /^(.+)-\d+$/.exec(name)?.[1];
  const isNumbered = first !== undefined && isTaken(first + extension);
  const toPath = (number: number) => `${isNumbered ? first : name}-${number}${extension}`;
  let number = 2;
  while (isTaken(toPath(number))) number++;
  return toPath(number);
}

/** A recording that has just been asked for may not have its file yet. */
function isTaken(file: string) {
  const sides = audioStore.getState().sides.flat();
  return sides.some((side) => side.file.isRunning && side.file.path === file) || fs.exists(file);
}

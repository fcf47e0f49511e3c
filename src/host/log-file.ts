import { appendFile, rename, rm } from 'node:fs/promises';
import { parse } from 'node:path';
import { Writable } from 'node:stream';
import { getErrorMessage } from '~/node/error-message';
import { answerWithin } from '~/node/silent-folders';

const LARGEST_FILE_BYTES = 5_242_880;
const MOST_FILES = 5;
const LONGEST_WRITE_MS = 5_000;

/**
 * A log file that makes room by itself: the newest lines are always in the file without a number. The logger's own file
 * output loses lines when it changes files. A folder that does not answer costs lines too, but never holds the application.
 */
export class LogFile extends Writable {
  #hasFailed = false;

  constructor(private readonly path: string | Promise<string>) {
    super();
  }

  /** All lines that have come while the last ones were written. */
  override _writev(lines: { chunk: Buffer }[], next: () => void) {
    Promise.resolve(this.path)
      .then((path) => answerWithin(LONGEST_WRITE_MS, path, (found) => append(path, found?.size ?? 0, lines)))
      .then(
        () => {
          this.#hasFailed = false;
        },
        (error) => {
          if (!this.#hasFailed) console.error('The log could not be written:', getErrorMessage(error));
          this.#hasFailed = true;
        },
      )
      .then(next);
  }
}

async function append(path: string, size: number, lines: { chunk: Buffer }[]) {
  let length = size;
  let fitting: Buffer[] = [];
  for (const { chunk } of lines) {
    if (length + chunk.length > LARGEST_FILE_BYTES) {
      await appendFile(path, Buffer.concat(fitting));
      await makeRoom(path);
      fitting = [];
      length = 0;
    }
    fitting.push(chunk);
    length += chunk.length;
  }
  await appendFile(path, Buffer.concat(fitting));
}

async function makeRoom(path: string) {
  await rm(numbered(path, MOST_FILES - 1), { force: true });
  for (let number = MOST_FILES - 2; number >= 0; number--) {
    await rename(numbered(path, number), numbered(path, number + 1)).catch(ignoreMissing);
  }
}

function numbered(path: string, number: number) {
  const { dir, name, ext } = parse(path);
  return number === 0 ? path : `${dir}/${name}.${number}${ext}`;
}

function ignoreMissing(error: NodeJS.ErrnoException) {
  if (error.code !== 'ENOENT') throw error;
}

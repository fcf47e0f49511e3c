import { appendFile, rename, rm, stat } from 'node:fs/promises';
import { parse } from 'node:path';
import { Writable } from 'node:stream';
import { answerWithin } from '~/node/answers';
import { getErrorMessage } from '~/node/error-message';

const LARGEST_FILE_BYTES = 5_242_880;
const MOST_FILES = 5;
const LONGEST_WRITE_MS = 5_000;

/**
 * A log file that makes room by itself: the newest lines are always in the file without a number. The logger's own file
 * output loses lines when it changes files. A folder that does not answer costs lines too, but never holds the application.
 */
export class LogFile extends Writable {
  /** Unknown before the first line, and after a failure. */
  private size: number | undefined;
  private hasFailed = false;

  constructor(private readonly path: string | Promise<string>) {
    super();
  }

  /** All lines that have come while the last ones were written. */
  override _writev(lines: { chunk: Buffer }[], next: () => void) {
    Promise.resolve(this.path)
      .then((path) => answerWithin(LONGEST_WRITE_MS, path, () => this.append(path, lines)))
      .then(
        () => {
          this.hasFailed = false;
        },
        (error) => {
          if (!this.hasFailed) console.error('The log could not be written:', getErrorMessage(error));
          this.hasFailed = true;
          this.size = undefined;
        },
      )
      .then(next);
  }

  private async append(path: string, lines: { chunk: Buffer }[]) {
    this.size ??= (await stat(path).catch(() => undefined))?.size ?? 0;
    let fitting: Buffer[] = [];
    for (const { chunk } of lines) {
      if (this.size + chunk.length > LARGEST_FILE_BYTES) {
        await appendFile(path, Buffer.concat(fitting));
        await this.makeRoom(path);
        fitting = [];
      }
      fitting.push(chunk);
      this.size += chunk.length;
    }
    await appendFile(path, Buffer.concat(fitting));
  }

  private async makeRoom(path: string) {
    await rm(numbered(path, MOST_FILES - 1), { force: true });
    for (let number = MOST_FILES - 2; number >= 0; number--) {
      await rename(numbered(path, number), numbered(path, number + 1)).catch(ignoreMissing);
    }
    this.size = 0;
  }
}

function numbered(path: string, number: number) {
  const { dir, name, ext } = parse(path);
  return number === 0 ? path : `${dir}/${name}.${number}${ext}`;
}

function ignoreMissing(error: NodeJS.ErrnoException) {
  if (error.code !== 'ENOENT') throw error;
}

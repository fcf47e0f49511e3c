import { appendFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { parse } from 'node:path';
import { Writable } from 'node:stream';
import { getErrorMessage } from '~/node/error-message';

const LARGEST_FILE_BYTES = 5_242_880;
const MOST_FILES = 5;

/**
 * A log file that makes room by itself: the newest lines are always in the file without a number.
 * Each line is in the file before the next one is taken. The logger's own file output loses lines when it changes files
 * and when the process ends.
 */
export class LogFile extends Writable {
  /** Unknown before the first line. */
  private size: number | undefined;
  private hasFailed = false;

  constructor(private readonly path: string) {
    super();
  }

  override _write(line: Buffer, _encoding: string, next: () => void) {
    try {
      this.size ??= statSync(this.path, { throwIfNoEntry: false })?.size ?? 0;
      if (this.size + line.length > LARGEST_FILE_BYTES) this.makeRoom();
      appendFileSync(this.path, line);
      this.size += line.length;
      this.hasFailed = false;
    } catch (error) {
      if (!this.hasFailed) console.error('The log could not be written:', getErrorMessage(error));
      this.hasFailed = true;
    }
    next();
  }

  private makeRoom() {
    rmSync(this.numbered(MOST_FILES - 1), { force: true });
    for (let number = MOST_FILES - 2; number >= 0; number--) {
      if (statSync(this.numbered(number), { throwIfNoEntry: false })) {
        renameSync(this.numbered(number), this.numbered(number + 1));
      }
    }
    this.size = 0;
  }

  private numbered(number: number) {
    const { dir, name, ext } = parse(this.path);
    return number === 0 ? this.path : `${dir}/${name}.${number}${ext}`;
  }
}

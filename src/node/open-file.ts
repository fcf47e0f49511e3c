import { type FileHandle, open } from 'node:fs/promises';
import { setTimeout as sleep } from 'node:timers/promises';
import { answerWithin, NoAnswer, waitAtMost } from './silent-folders';
import { flushFile, SHORT_WAIT_MS } from './user-files';

const LONGEST_FLUSH_MS = 60_000;

/** Nobody waits for what is written: it may outlast a server's short break. */
const LONGEST_BREAK_MS = 30_000;

/** A user's file that stays open, such as that of a recording. Each step fails where its folder falls silent. */
export class OpenFile {
  private constructor(
    private readonly path: string,
    private readonly file: FileHandle,
    /** When it was opened. */
    readonly sizeBytes: number,
    private readonly isWritten: boolean,
  ) {}

  /** 'w' begins the file anew, 'a' goes on behind what it holds. */
  static open(path: string, flags: 'r' | 'w' | 'a') {
    return answerWithin(SHORT_WAIT_MS, path, async (found, timeLimit) => {
      if (found?.isFIFO()) throw new Error(`${path} is a pipe.`); // who opens one waits for its other end
      const file = new OpenFile(path, await open(path, flags), found?.size ?? 0, flags !== 'r');
      if (timeLimit.aborted) await file.close(); // nobody waits for it any more
      return file;
    });
  }

  /** Fewer bytes than asked for mean that the file ends there. Can be handed on alone. */
  readonly read = async (position: number, length: number) => {
    const { buffer, bytesRead } = await this.#step(() => this.file.read(Buffer.alloc(length), 0, length, position));
    return buffer.subarray(0, bytesRead);
  };

  /** Behind what was written last, unless at a position. */
  async write(content: Uint8Array, position?: number) {
    const write = async () => {
      if (position === undefined) await this.file.writeFile(content);
      else await this.file.write(content, 0, content.length, position);
    };
    await answerWithin(LONGEST_BREAK_MS, this.path, write, { isPatient: true });
  }

  /** Waits until the last of the file is written, but only for a short time. */
  waitFor<Result>(writing: Promise<Result>) {
    return waitAtMost(SHORT_WAIT_MS, this.path, writing);
  }

  async close() {
    try {
      await this.#step(() => this.file.close());
    } catch (error) {
      if (error instanceof NoAnswer) void this.#closeLater();
      throw error;
    }
    // The file is complete. Until the disk has all of it may take long, and nobody waits for that.
    if (this.isWritten) {
      answerWithin(LONGEST_FLUSH_MS, this.path, (found) => (found?.isFile() ? flushFile(this.path) : undefined)).catch(
        (error) => console.error(`${this.path} may not outlast a power cut:`, error),
      );
    }
  }

  #step<Result>(work: () => Promise<Result>) {
    return answerWithin(SHORT_WAIT_MS, this.path, work);
  }

  /** The garbage collector would close it in the main thread, which then stands still. */
  async #closeLater() {
    await sleep(SHORT_WAIT_MS, undefined, { ref: false });
    await this.close().catch(() => {});
  }
}

/** Takes what is to be written at once, and writes it in its own time: nobody waits for a slow disk. */
export class OutputFile {
  readonly opened: Promise<OpenFile>;
  /** Fails with the first step that fails, and all later ones with it. */
  #work: Promise<unknown>;
  #failure?: { error: unknown };
  #waiting: Uint8Array[] = [];

  constructor(path: string, flags: 'w' | 'a', earlier: Promise<unknown> = Promise.resolve()) {
    this.opened = earlier.then(() => OpenFile.open(path, flags));
    this.#work = this.opened;
    this.#then(() => {});
  }

  /** Fails when something before could not be written. */
  write(content: string | Uint8Array) {
    if (this.#failure) throw this.#failure.error;
    this.#waiting.push(Buffer.from(content as string));
    if (this.#waiting.length > 1) return;
    this.#then(async () => (await this.opened).write(Buffer.concat(this.#waiting.splice(0))));
  }

  /** Fails when the file is not complete. */
  async end() {
    const file = await this.opened;
    await file.waitFor(this.#work.finally(() => file.close()));
  }

  #then(step: () => unknown) {
    this.#work = this.#work.then(step);
    this.#work.catch((error) => {
      this.#failure = { error };
    });
  }
}

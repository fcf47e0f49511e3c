import { OutputFile } from '~/node/open-file';

export enum TraceLevel {
  ERRORS = 1,
  CALLS = 3,
  VALUES = 4,
}

/** Answers of the pollers can hold a thousand events. */
const MOST_CHARACTERS = 500;

/** The SDK's own log file: which functions are called and what comes of them. */
export class Trace {
  #level = 0;
  #file?: OutputFile;
  /** Functions of which only every so many calls are noted, and how often each line was due. */
  #thinned = new Map<string, number>();
  #due = new Map<string, number>();

  open(level: number, path: string, append: boolean) {
    this.#level = level;
    // Nothing of an old trace may still come into a file that has just been emptied.
    const earlier = this.#close();
    if (!path) return;
    // Opened at level 0 too: that is how the file is emptied.
    const file = new OutputFile(path, append ? 'a' : 'w', earlier);
    this.#file = file;
    file.opened.catch((error) => {
      console.error('The SDK trace file cannot be opened:', error);
      if (this.#file === file) this.#file = undefined;
    });
  }

  async #close() {
    const file = this.#file;
    this.#file = undefined;
    await file?.end().catch(() => {}); // whoever traces has read already that it can't be written
  }

  /** For functions that are called all the time. */
  thinOut(name: string, every: number) {
    this.#thinned.set(name, every);
  }

  write(level: TraceLevel, name: string, event: string, value?: unknown) {
    if (this.#file === undefined || level > this.#level || this.#isSkipped(name, event)) return;
    try {
      const shown = value === undefined || this.#level < TraceLevel.VALUES ? '' : ` ${JSON.stringify(value)}`;
      this.#file.write(`${new Date().toISOString()} ${name} ${event}${shown.slice(0, MOST_CHARACTERS)}\n`);
    } catch (error) {
      console.error('The SDK trace file cannot be written and ends here:', error);
      void this.#close();
    }
  }

  #isSkipped(name: string, event: string) {
    const every = this.#thinned.get(name);
    if (!every) return false;
    const due = this.#due.get(name + event) ?? 0;
    this.#due.set(name + event, due + 1);
    return due % every !== 0;
  }
}

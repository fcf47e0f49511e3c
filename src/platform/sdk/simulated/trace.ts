import { closeSync, openSync, writeSync } from 'node:fs';

export enum TraceLevel {
  ERRORS = 1,
  CALLS = 3,
  VALUES = 4,
}

/** Answers of the pollers can hold a thousand events. */
const MOST_CHARACTERS = 500;

/**
 * The SDK's own log file: which functions are called and what comes of them. Writing blocks, so that nothing of an old
 * trace can still come into a file that has just been emptied.
 */
export class Trace {
  #level = 0;
  #file?: number;
  /** Functions of which only every so many calls are noted, and how often each line was due. */
  #thinned = new Map<string, number>();
  #due = new Map<string, number>();

  open(level: number, path: string, append: boolean) {
    this.#close();
    this.#level = level;
    if (!path) return;
    try {
      // Opened at level 0 too: that is how the file is emptied.
      this.#file = openSync(path, append ? 'a' : 'w');
    } catch (error) {
      console.error('The SDK trace file cannot be opened:', error);
    }
  }

  #close() {
    if (this.#file !== undefined) closeSync(this.#file);
    this.#file = undefined;
  }

  /** For functions that are called all the time. */
  thinOut(name: string, every: number) {
    this.#thinned.set(name, every);
  }

  write(level: TraceLevel, name: string, event: string, value?: unknown) {
    if (this.#file === undefined || level > this.#level || this.#isSkipped(name, event)) return;
    const shown = value === undefined || this.#level < TraceLevel.VALUES ? '' : ` ${JSON.stringify(value)}`;
    try {
      writeSync(this.#file, `${new Date().toISOString()} ${name} ${event}${shown.slice(0, MOST_CHARACTERS)}\n`);
    } catch (error) {
      console.error('The SDK trace file cannot be written and ends here:', error);
      this.#close();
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

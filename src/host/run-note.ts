import { existsSync, rmSync, writeFileSync } from 'node:fs';
import { hostname } from 'node:os';
import { join } from 'node:path';
import { getErrorMessage } from '~/node/error-message';

/** A file that lies in the folder as long as the application runs. One that is there at the start tells of a killed run. */
export class RunNote {
  #file: string | undefined;

  constructor(private readonly folder: string) {}

  /**
   * Call it once the port is the application's own: nobody else on this computer can be running on it then. True after a
   * killed run.
   */
  begin() {
    this.#file = join(this.folder, `running-on-${hostname()}-${process.env.VEXA_ANALYZER_PORT}`);
    const wasKilled = existsSync(this.#file);
    try {
      writeFileSync(this.#file, '');
    } catch (error) {
      console.error('The next start would not know of a crash:', getErrorMessage(error));
    }
    return wasKilled;
  }

  end() {
    if (this.#file) rmSync(this.#file, { force: true });
  }
}

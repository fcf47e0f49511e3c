import { existsSync } from 'node:fs';
import { join } from 'node:path';
import Conf from 'conf';
import { makeFolder } from '~/node/make-folder';

export type SettingsKey = 'preferences' | 'recentProjects';

const FILE = 'settings';

/** The user's records by key, in one JSON file that all running instances share. Reading and writing can fail. */
export class Settings {
  constructor(readonly folder: string) {}

  /** An empty record when nothing has been written yet. */
  read(key: SettingsKey): unknown {
    return existsSync(join(this.folder, `${FILE}.json`)) ? this.open().get(key, {}) : {};
  }

  write(key: SettingsKey, value: unknown) {
    makeFolder(this.folder);
    this.open().set(key, value);
  }

  /** Opened for each access: the folder may be out of reach at the start and come back. */
  private open() {
    return new Conf<Record<string, unknown>>({
      cwd: this.folder,
      configName: FILE,
      accessPropertiesByDotNotation: false,
      clearInvalidConfig: true, // a damaged file counts as empty, or no setting could ever be saved again
    });
  }
}

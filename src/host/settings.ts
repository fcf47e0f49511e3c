import { existsSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import Conf from 'conf';
import { makeFolder } from '~/node/make-folder';
import { readUserTextAtOnce } from '~/node/user-files';
import { MAX_RECENT_PROJECTS } from '~/shared/constants';
import { isRecord } from '~/shared/is-record';
import type { RecentProject } from '~/shared/project';

export type SettingsKey = 'preferences' | 'recentProjects';

const FILE = 'settings';

/** The user's records by key, in one JSON file that all running copies share. Reading and writing can fail. */
export class Settings {
  /**
   * What the window has of each record. Fields that it stores with another value were changed by its user; all others keep
   * what another running copy may have stored meanwhile.
   */
  readonly #shown = new Map<SettingsKey, unknown>();
  /** Where a damaged file lies that the user has not been told of yet. */
  #damagedFile: string | undefined;

  constructor(readonly folder: string) {}

  get #path() {
    return join(this.folder, `${FILE}.json`);
  }

  /** An empty record when nothing has been written yet. */
  read(key: SettingsKey): unknown {
    return existsSync(this.#path) ? this.#open().get(key, {}) : {};
  }

  /** The window has this record now, the defaults for what has never been stored included. */
  isShown(key: SettingsKey, value: unknown) {
    this.#shown.set(key, value);
  }

  /** The file of the project that the window has open, or else had open last. */
  get lastProject() {
    return readProjects(this.#shown.get('recentProjects'))[0]?.path;
  }

  /** What another running copy has changed meanwhile is kept, unless the same was changed here. */
  write(key: SettingsKey, value: unknown) {
    makeFolder(this.folder);
    const merge = key === 'preferences' ? mergeFields : mergeProjects;
    this.#open().set(key, merge(value as never, this.read(key) as never, this.#shown.get(key) as never));
    this.isShown(key, value);
  }

  takeDamagedFile() {
    const file = this.#damagedFile;
    this.#damagedFile = undefined;
    return file;
  }

  /** Opened for each access: the folder may be out of reach at the start and come back. */
  #open() {
    if (existsSync(this.#path) && !holdsRecord(readUserTextAtOnce(this.#path))) {
      const place = join(this.folder, `${FILE}-damaged-${new Date().toISOString().replace(/\D/g, '')}.json`);
      renameSync(this.#path, place); // or the next save would overwrite what is left
      this.#damagedFile = place;
    }
    return new Conf<Record<string, unknown>>({
      cwd: this.folder,
      configName: FILE,
      accessPropertiesByDotNotation: false,
      deserialize: () => JSON.parse(readUserTextAtOnce(this.#path)), // knows the mark that some editors put in front
    });
  }
}

function holdsRecord(text: string) {
  try {
    return isRecord(JSON.parse(text));
  } catch {
    return false;
  }
}

type Fields = Record<string, unknown>;

function mergeFields(wanted: Fields, stored: Fields, before: Fields = {}) {
  const changed = Object.entries(wanted).filter(([field, value]) => !isDeepStrictEqual(value, before[field]));
  return { ...wanted, ...stored, ...Object.fromEntries(changed) };
}

/** A project comes to the front when it is opened. */
function mergeProjects(wanted: RecentProject[], stored: unknown, before: unknown) {
  const known = readProjects(before);
  const has = (projects: RecentProject[], { path }: RecentProject) => projects.some((other) => other.path === path);
  const isOpened = (project: RecentProject, index: number) =>
    !has(known, project) || (index === 0 && !isDeepStrictEqual(project, known[0]));
  const opened = wanted.filter(isOpened);
  const removed = known.filter((project) => !has(wanted, project));
  const kept = readProjects(stored).filter((project) => !has(opened, project) && !has(removed, project));
  return [...opened, ...kept].slice(0, MAX_RECENT_PROJECTS);
}

function readProjects(list: unknown): RecentProject[] {
  return Array.isArray(list) ? list.filter((project) => typeof project?.path === 'string') : [];
}

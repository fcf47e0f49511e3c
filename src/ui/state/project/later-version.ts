import { isRecord } from '~/shared/is-record';
import { isEqual } from '~/shared/lists';
import type { ProjectFile } from '~/shared/project';
import { ACTIVE_SCHEMA } from './defaults';

/** A project that a later version of the application has saved. */
export interface LaterProject {
  /** What its file holds. */
  stored: unknown;
  /** What could be read of it, with defaults for the rest. */
  loaded: ProjectFile;
}

export const isOfLaterVersion = (stored: unknown) =>
  isRecord(stored) && Number.parseInt(String(stored.schema), 10) > ACTIVE_SCHEMA;

/** The project for its file: where nothing was changed here, the file keeps what it has. */
export function keepStored(project: ProjectFile, { loaded, stored }: LaterProject) {
  return merge(project, loaded, stored) as ProjectFile;
}

function merge(present: unknown, loaded: unknown, stored: unknown): unknown {
  if (isEqual(present, loaded)) return stored;
  if (isRecord(present) && isRecord(loaded) && isRecord(stored)) {
    const unread = Object.entries(stored).filter(([key]) => !(key in loaded));
    const merged = Object.entries(present).map(([key, value]) => [key, merge(value, loaded[key], stored[key])]);
    return Object.fromEntries([...unread, ...merged]);
  }
  if (Array.isArray(present) && Array.isArray(loaded) && Array.isArray(stored)) {
    // Of a list that has lost or got members, here or at loading, nobody knows which ones belong together.
    if (present.length !== loaded.length || stored.length !== loaded.length) return present;
    return present.map((value, place) => merge(value, loaded[place], stored[place]));
  }
  return present;
}

import { mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/**
 * Makes the folder and those above it, or fails. The recursive form that the platform offers never comes back where the
 * system denies that a folder's parent exists, as Linux does below /proc.
 */
export function makeFolder(path: string) {
  if (isFolder(path)) return;
  const parent = dirname(path);
  if (parent !== path) makeFolder(parent);
  try {
    mkdirSync(path);
  } catch (error) {
    if (!isFolder(path)) throw error; // another process may have been faster
  }
}

/** Fails also when the folder is there and takes no new files. */
export function makeWritableFolder(path: string) {
  makeFolder(path);
  requireWritable(path);
}

/** Tries it with a file: what Windows answers about permissions leaves out most of them. */
export function requireWritable(folder: string) {
  const file = join(folder, `.vexa-${process.pid}`);
  writeFileSync(file, '');
  rmSync(file);
}

function isFolder(path: string) {
  return statSync(path, { throwIfNoEntry: false })?.isDirectory() ?? false;
}

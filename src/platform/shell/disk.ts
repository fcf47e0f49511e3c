import { existsSync } from 'node:fs';
import { mkdir, readdir, stat } from 'node:fs/promises';
import { homedir } from 'node:os';
import { basename, dirname, join, parse, resolve } from 'node:path';
import type { FolderEntry, FolderList, FoundPath, Place } from './wire';

/** What the file dialogs see of the disk. */

const WORDS: Record<string, string> = {
  EACCES: 'You have no permission to open this folder.',
  EPERM: 'You have no permission to open this folder.',
  ENOENT: 'This folder does not exist any more.',
  ENOTDIR: 'This is not a folder.',
};

export async function listFolder(path: string): Promise<FolderList> {
  const folder = resolve(fromHome(path));
  const parent = dirname(folder);
  const list: FolderList = {
    path: folder,
    parent: parent === folder ? undefined : parent,
    trail: trailOf(folder),
    entries: [],
  };
  try {
    const names = await readdir(folder);
    list.entries = await Promise.all(names.map((name) => describe(folder, name)));
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException;
    list.failure = WORDS[code ?? ''] ?? `This folder can't be opened: ${message}`;
  }
  return list;
}

async function describe(folder: string, name: string): Promise<FolderEntry> {
  const path = join(folder, name);
  // A link to nowhere is shown like an empty file, so that its name is not taken by mistake.
  const found = await stat(path).catch(() => undefined);
  return {
    name,
    path,
    isFolder: found?.isDirectory() ?? false,
    isHidden: name.startsWith('.'),
    sizeBytes: found?.size ?? 0,
    modifiedMs: found?.mtimeMs ?? 0,
  };
}

function trailOf(folder: string) {
  const trail: FolderList['trail'] = [];
  for (let path = folder; ; path = dirname(path)) {
    trail.unshift({ name: basename(path) || parse(path).root, path });
    if (dirname(path) === path) return trail;
  }
}

export function listPlaces(): Place[] {
  const home = homedir();
  const places: Place[] = [{ label: 'Home', path: home, icon: 'home' }];
  for (const label of ['Desktop', 'Documents', 'Downloads']) {
    const path = join(home, label);
    if (existsSync(path)) places.push({ label, path, icon: 'folder' });
  }
  return [...places, ...listDisks()];
}

function listDisks(): Place[] {
  if (process.platform !== 'win32') return [{ label: 'Computer', path: '/', icon: 'drive' }];
  return [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
    .map((letter) => `${letter}:\\`)
    .filter((path) => existsSync(path))
    .map((path) => ({ label: path.slice(0, 2), path, icon: 'drive' }));
}

/** Answers the new folder's path; fails with a readable text. */
export async function makeFolder(parent: string, name: string) {
  const path = join(parent, name);
  if (dirname(path) !== resolve(parent)) throw new Error('A folder name has no "/" or "\\" in it.');
  try {
    await mkdir(path);
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException;
    if (code === 'EEXIST') throw new Error(`"${name}" exists already.`);
    if (code === 'EACCES' || code === 'EPERM') throw new Error('You have no permission to make a folder here.');
    throw new Error(message);
  }
  return path;
}

export async function findPath(folder: string, typed: string): Promise<FoundPath> {
  const path = resolve(fromHome(folder), fromHome(typed));
  const [found, parent] = await Promise.all([path, dirname(path)].map((each) => stat(each).catch(() => undefined)));
  const kind = found ? (found.isDirectory() ? 'folder' : 'file') : parent?.isDirectory() ? 'missing' : 'missingFolder';
  return { path, folder: dirname(path), name: basename(path), kind };
}

const fromHome = (path: string) => path.replace(/^~(?=$|[/\\])/, homedir());

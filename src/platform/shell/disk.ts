import type { Dirent } from 'node:fs';
import { mkdir, readdir } from 'node:fs/promises';
import { homedir } from 'node:os';
import { basename, dirname, join, parse, resolve } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { isFileName } from '~/node/output-names';
import { answerWithin, look, NoAnswer } from '~/node/silent-folders';
import { lookForFile } from '~/node/user-files';
import { listHidden } from './places';
import type { FolderEntry, FolderList, FoundPath } from './wire';

/** What the file dialogs see of the disk. */

const WORDS: Record<string, string> = {
  EACCES: 'You have no permission to open this folder.',
  EPERM: 'You have no permission to open this folder.',
  ENOENT: 'This folder does not exist any more.',
  ENOTDIR: 'This is not a folder.',
};

/** Nobody looks at an empty dialog for longer. */
const LONGEST_WAIT_MS = 3_000;

const NO_ANSWER = 'This folder does not answer.';
/** Before a program may look into the user's documents, macOS asks the user, and keeps the program waiting. */
const ASKS_USER = ' If macOS asks for your permission, give it, then open the folder again.';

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
    const [found, hidden] = await Promise.all([
      answerWithin(LONGEST_WAIT_MS, folder, () => readdir(folder, { withFileTypes: true })),
      listHidden(folder),
    ]);
    const hiddenNames = new Set(hidden);
    const late = sleep(LONGEST_WAIT_MS, undefined, { ref: false });
    list.entries = await Promise.all(found.map((entry) => describe(folder, entry, hiddenNames, late)));
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException;
    if (error instanceof NoAnswer) list.failure = NO_ANSWER + (process.platform === 'darwin' ? ASKS_USER : '');
    else list.failure = WORDS[code ?? ''] ?? `This folder can't be opened: ${message}`;
  }
  return list;
}

async function describe(
  folder: string,
  entry: Dirent,
  hidden: Set<string>,
  late: Promise<undefined>,
): Promise<FolderEntry> {
  const { name } = entry;
  const path = join(folder, name);
  // A link to nowhere is shown like an empty file, so that its name is not taken by mistake. One to a server that is off
  // must not keep the others waiting.
  const { isSilent, answer } = look(path);
  const found = isSilent ? undefined : await Promise.race([answer, late]);
  return {
    name,
    path,
    isFolder: (found ?? entry).isDirectory(),
    isHidden: name.startsWith('.') || hidden.has(name),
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

/** Answers the new folder's path; fails with a readable text. */
export async function makeFolder(parent: string, name: string) {
  const path = join(parent, name);
  if (dirname(path) !== resolve(parent)) throw new Error('A folder name has no "/" or "\\" in it.');
  if (!isFileName(name)) throw new Error(`Windows allows no name like “${name}”.`);
  try {
    await answerWithin(LONGEST_WAIT_MS, path, () => mkdir(path));
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException;
    if (code === 'EEXIST') throw new Error(`"${name}" exists already.`);
    if (code === 'EACCES' || code === 'EPERM') throw new Error('You have no permission to make a folder here.');
    throw new Error(message);
  }
  return path;
}

export async function findPath(folder: string, typed: string): Promise<FoundPath> {
  const path = resolve(fromHome(folder), fromHome(withoutQuotes(typed)));
  const name = basename(path);
  const kind = await findKind(path, name).catch((error): FoundPath['kind'] => {
    if (error instanceof NoAnswer) return 'silentFolder';
    throw error;
  });
  return { path, folder: dirname(path), name, kind };
}

async function findKind(path: string, name: string): Promise<FoundPath['kind']> {
  const [found, parent] = await Promise.all([path, dirname(path)].map((each) => lookForFile(each, LONGEST_WAIT_MS)));
  if (found) return found.isDirectory() ? 'folder' : 'file';
  if (!parent?.isDirectory()) return 'missingFolder';
  return isFileName(name) ? 'missing' : 'impossible';
}

/** Windows copies a path with them, and allows none in a name. */
const withoutQuotes = (path: string) => (process.platform === 'win32' ? path.replace(/^"(.*)"$/, '$1') : path);

const fromHome = (path: string) => path.replace(/^~(?=$|[/\\])/, homedir());

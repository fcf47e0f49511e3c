import { execFile } from 'node:child_process';
import { readFile } from 'node:fs/promises';
import { homedir } from 'node:os';
import { join, resolve } from 'node:path';
import { answerWithin } from '~/node/silent-folders';
import type { Place } from './wire';

/** The folders that file dialogs offer, and what the system hides in others. Nothing here may keep a dialog waiting. */

const LONGEST_WAIT_MS = 2_000;

const FOLDERS = ['Desktop', 'Documents', 'Downloads'] as const;
type Folders = Partial<Record<(typeof FOLDERS)[number], string>>;

export async function listPlaces(): Promise<Place[]> {
  const home = homedir();
  const moved = await findMovedFolders();
  const folders = FOLDERS.map((label): Place => ({ label, path: moved[label] ?? join(home, label), icon: 'folder' }));
  const own = folders.filter(({ path }) => path !== home); // a system without such a folder names the home folder in its place
  const [existing, disks] = await Promise.all([filterExisting(own), listDisks()]);
  return [{ label: 'Home', path: home, icon: 'home' }, ...existing, ...disks];
}

async function listDisks(): Promise<Place[]> {
  if (process.platform !== 'win32') return [{ label: 'Computer', path: '/', icon: 'drive' }];
  // Those on the network are not touched: each whose server is off would keep one of the four threads that serve all files.
  const mapped: string[] = (await ask('net use')).toString('latin1').match(/\b[A-Z]:(?=\s+\\\\)/g) ?? [];
  const disks: Place[] = [];
  for (const letter of 'ABCDEFGHIJKLMNOPQRSTUVWXYZ') {
    const disk: Place = { label: `${letter}:`, path: `${letter}:\\`, icon: 'drive' };
    if (mapped.includes(disk.label) || (await exists(disk))) disks.push(disk);
  }
  return disks;
}

async function filterExisting(places: Place[]) {
  const exist = await Promise.all(places.map(exists));
  return places.filter((_place, index) => exist[index]);
}

/** What does not answer in time counts as there: it may only be offline. */
function exists({ path }: Place) {
  return answerWithin(LONGEST_WAIT_MS, path, (found) => !!found).catch(() => true);
}

/** Where the user, a cloud service or another language has put them. */
function findMovedFolders(): Promise<Folders> {
  if (process.platform === 'win32') return readRegistry();
  return process.platform === 'linux' ? readUserDirectories() : Promise.resolve({});
}

async function readUserDirectories() {
  const home = homedir();
  const folder = process.env.XDG_CONFIG_HOME || join(home, '.config');
  const text = await readFile(join(folder, 'user-dirs.dirs'), 'utf8').catch(() => '');
  const read = (key: string) => {
    const path = new RegExp(`^XDG_${key}_DIR="(.+)"`, 'm').exec(text)?.[1];
    return path && resolve(path.replace(/^\$HOME/, home));
  };
  return { Desktop: read('DESKTOP'), Documents: read('DOCUMENTS'), Downloads: read('DOWNLOAD') };
}

async function readRegistry() {
  const key = 'HKCU\\Software\\Microsoft\\Windows\\CurrentVersion\\Explorer\\User Shell Folders';
  const text = (await ask(`chcp 65001 >nul & reg query "${key}"`)).toString();
  const read = (name: string) => {
    const line = text.split(/\r?\n/).find((each) => each.trim().startsWith(`${name} `));
    return /REG_\w+\s+(.+)$/
      .exec(line ?? '')?.[1]
      ?.replace(/%(\w+)%/g, (all, variable) => process.env[variable] ?? all);
  };
  // The last one has only the number that Windows knows it by.
  return {
    Desktop: read('Desktop'),
    Documents: read('Personal'),
    Downloads: read('{374DE290-123F-4565-9164-39C4925E467B}'),
  };
}

/** Names that the system's own file manager does not show either, apart from those with a leading dot. */
export async function listHidden(folder: string): Promise<string[]> {
  if (process.platform === 'darwin') return folder === homedir() ? ['Library'] : [];
  if (process.platform !== 'win32') return [];
  // The folder comes as a variable, since the command line would read signs in its name as its own.
  const names = await ask('dir /b /a:h "%LISTED_FOLDER%"', { LISTED_FOLDER: folder });
  return names.toString('utf16le').split(/\r?\n/).filter(Boolean);
}

/** What a command of Windows says, in two bytes a sign if it is one of the command line itself; nothing if it fails. */
function ask(command: string, variables: NodeJS.ProcessEnv = {}) {
  return new Promise<Buffer>((resolve) => {
    execFile(
      process.env.ComSpec || 'cmd.exe',
      ['/d', '/u', '/s', '/c', `"${command}"`],
      {
        env: { ...process.env, ...variables },
        encoding: 'buffer',
        timeout: LONGEST_WAIT_MS,
        maxBuffer: 2 ** 24,
        windowsHide: true,
        windowsVerbatimArguments: true,
      },
      (_error, output) => resolve(output),
    );
  });
}

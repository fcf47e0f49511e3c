import { existsSync, lstatSync, mkdtempSync, readdirSync, readlinkSync, rmSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { hostname, tmpdir } from 'node:os';
import { join } from 'node:path';
import { makeFolder, makeWritableFolder } from '~/node/make-folder';

/** Folders in which the browser keeps what it stores for a window. */

/** The lasting folder of a partition ("persist:name"); undefined when it can't be written, or another computer has it. */
export function partitionFolder(dataFolder: string, partition: string) {
  const folder = join(dataFolder, 'window', partition.replace(/^persist:/, '').replace(/[^\w-]/g, '_'));
  try {
    makeWritableFolder(folder);
    return isTakenElsewhere(folder) ? undefined : folder;
  } catch {
    return undefined;
  }
}

/**
 * Browsers lock their folder by a link to "computer-process", which stays after a crash. That of another computer they
 * respect, and show a bare box of their own in place of the window.
 */
function isTakenElsewhere(folder: string) {
  try {
    return readlinkSync(join(folder, 'SingletonLock')).replace(/-\d+$/, '') !== hostname();
  } catch {
    return false;
  }
}

/** Its name says which process needs it, and on which computer: several may share the folder around it. */
export function temporaryFolder() {
  makeFolder(tmpdir()); // it may be named and missing
  return mkdtempSync(join(tmpdir(), `vexa-window-${process.pid}-${hostname()}-`));
}

export async function removeTemporaryFolder(folder: string) {
  // The browser's last helpers may still be writing when its main process has ended.
  await rm(folder, { recursive: true, force: true, maxRetries: 10, retryDelay: 100 }).catch(() => {});
}

/**
 * Removes what killed runs of this user have left. Another user could put links into a folder of his own while it is being
 * removed, and have it go on with our files.
 */
export function removeLeftFolders() {
  for (const name of existsSync(tmpdir()) ? readdirSync(tmpdir()) : []) {
    const [, owner, computer] = /^vexa-window-(\d+)-(.+)-/.exec(name) ?? [];
    if (computer !== hostname() || isRunning(Number(owner))) continue;
    const folder = join(tmpdir(), name);
    try {
      const isOurs = lstatSync(folder).uid === (process.getuid?.() ?? 0); // Windows numbers no users, and all is 0
      if (isOurs) rmSync(folder, { recursive: true, force: true });
    } catch {
      // Another run removes it at this moment, or the browser's last helper still writes there.
    }
  }
}

function isRunning(pid: number) {
  try {
    process.kill(pid, 0);
    return true;
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

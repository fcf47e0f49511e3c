import type { Stats } from 'node:fs';
import { access, chmod, chown, constants, readFile, realpath, rename, rm, stat, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { getErrorMessage } from '~/node/error-message';

/** A folder that doesn't answer for that long is taken for gone, such as one on a server that was switched off. */
const LONGEST_WRITE_MS = 15_000;

/**
 * Writes a user's file. A full disk or a crash while writing must not cost the user the file as it was. It keeps owner and
 * permissions, and one that is protected against writing stays as it is. A failure says what the user can do about it.
 */
export async function replaceFile(path: string, text: string, longestWriteMs = LONGEST_WRITE_MS) {
  const timeLimit = new AbortController();
  const late = sleep(longestWriteMs, undefined, { signal: timeLimit.signal }).then(() => {
    timeLimit.abort();
    throw new Error(`The folder ${dirname(path)} does not answer.`);
  });
  late.catch(() => {}); // also when nobody waits for it any more
  try {
    await Promise.race([write(path, text, timeLimit.signal), late]);
  } catch (error) {
    throw new Error(explainFileError(error, path, dirname(path)), { cause: error });
  } finally {
    timeLimit.abort();
  }
}

async function write(path: string, text: string, timeLimit: AbortSignal) {
  const target = await realpath(path).catch(() => path);
  const before = await stat(target).catch(() => undefined);
  if (before) await access(target, constants.W_OK);
  const draft = `${target}.new`;
  try {
    await writeFile(draft, text);
    if (before) await takeOver(draft, before);
    timeLimit.throwIfAborted(); // the user has been told that it failed
    await rename(draft, target);
  } catch (error) {
    await rm(draft, { force: true }).catch(() => {});
    const isRefused = /^E(ACCES|PERM|ROFS)$/.test((error as NodeJS.ErrnoException).code ?? '');
    if (!before || !isRefused) throw error;
    await writeInPlace(target, text);
  }
}

async function takeOver(file: string, { mode, uid, gid }: Stats) {
  const own = await stat(file);
  if (own.uid !== uid || own.gid !== gid) await chown(file, uid, gid);
  await chmod(file, mode);
}

/** Where the folder takes no new files, or a new one could not belong to the owner of the old. */
async function writeInPlace(path: string, text: string) {
  const before = await readFile(path);
  try {
    await writeFile(path, text);
  } catch (error) {
    await writeFile(path, before).catch(() => {}); // there was room for it before
    throw error;
  }
}

/** In words for the user. `needed` has to be there already. */
export function explainFileError(error: unknown, path: string, needed = path) {
  const noPermission = `You have no permission for ${path}.`;
  const texts: Record<string, string> = {
    ENOENT: `There is no ${needed}.`,
    EACCES: noPermission,
    EPERM: noPermission,
    EROFS: noPermission,
    ENOSPC: 'The disk is full.',
  };
  return texts[(error as NodeJS.ErrnoException).code ?? ''] ?? getErrorMessage(error);
}

import { readFileSync, type Stats, statSync } from 'node:fs';
import {
  access,
  chmod,
  chown,
  constants,
  open,
  readdir,
  readFile,
  realpath,
  rename,
  rm,
  stat,
  writeFile,
} from 'node:fs/promises';
import { dirname } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { getErrorMessage } from './error-message';
import { answerWithin, NoAnswer } from './silent-folders';

/** A folder that doesn't answer for that long is taken for gone, such as one on a server that was switched off. */
const LONGEST_WAIT_MS = 15_000;

/** For files of the analyzer service, whose other requests wait meanwhile. After ten seconds it would no longer let them. */
export const SHORT_WAIT_MS = 5_000;

export interface ReadOptions {
  longestWaitMs?: number;
  mostBytes?: number;
}

/** Fails with the system's own error, which `explainFileError` puts into words. */
export function readUserFile(
  path: string,
  { longestWaitMs = LONGEST_WAIT_MS, mostBytes = Number.POSITIVE_INFINITY }: ReadOptions = {},
) {
  return answerWithin(longestWaitMs, path, (found) => {
    requireFile(path, found);
    if (found && found.size > mostBytes) throw new Error(`${path} is too large.`);
    return readFile(path);
  });
}

export async function readUserText(path: string, options?: ReadOptions) {
  return decodeText(await readUserFile(path, options));
}

/** Stops the whole process until the file has been read, so make sure before that its folder answers. */
export function readUserTextAtOnce(path: string) {
  requireFile(path, statSync(path));
  return decodeText(readFileSync(path));
}

/**
 * Refuses pipes and devices. Opening a pipe waits until another program writes into it, a device may have no end, and saving
 * would put an ordinary file in their place.
 */
function requireFile(path: string, found: Stats | undefined) {
  if (found && !found.isFile()) throw new Error(`${path} is not a file.`);
}

/** The names of what lies in the folder. */
export function listUserFolder(path: string) {
  return answerWithin(LONGEST_WAIT_MS, path, () => readdir(path));
}

/** Without the mark that some editors put in front of a text, and that no parser knows. */
export function decodeText(content: Buffer, encoding?: BufferEncoding) {
  return content.toString(encoding).replace(/^\uFEFF/, '');
}

/** What is there. Fails only where nobody answers, with `NoAnswer`. */
export async function lookForFile(path: string, longestWaitMs = LONGEST_WAIT_MS) {
  if (path === '') return undefined; // else the running folder
  return answerWithin(longestWaitMs, path, (found) => found).catch((error) => {
    if (error instanceof NoAnswer) throw error;
    return undefined;
  });
}

/** What is there; nothing also where nobody answers. */
export function findFile(path: string, longestWaitMs?: number) {
  return lookForFile(path, longestWaitMs).catch(() => undefined);
}

/**
 * Writes a user's file. A full disk or a crash while writing must not cost the user the file as it was. It keeps owner and
 * permissions, and one that is protected against writing stays as it is. A failure says what the user can do about it.
 */
export async function replaceFile(path: string, content: string | Uint8Array, longestWaitMs = LONGEST_WAIT_MS) {
  try {
    await answerWithin(longestWaitMs, path, (_found, timeLimit) => write(path, content, timeLimit));
  } catch (error) {
    throw new Error(explainFileError(error, path, dirname(path)), { cause: error });
  }
}

async function write(path: string, content: string | Uint8Array, timeLimit: AbortSignal) {
  const target = await realpath(path).catch(() => path);
  const before = await stat(target).catch(() => undefined);
  requireFile(path, before);
  if (before) await access(target, constants.W_OK);
  const draft = `${target}.${process.pid}.new`; // another copy of the application may be writing the same file
  try {
    await writeFile(draft, content);
    await flushFile(draft);
    if (before) await takeOver(draft, before);
    await onceFree(() => rename(draft, target), timeLimit); // not once the user has been told that it failed
    await flushFolder(dirname(target));
  } catch (error) {
    void onceFree(() => rm(draft, { force: true })).catch(() => {});
    const isRefused = /^E(ACCES|PERM|ROFS)$/.test((error as NodeJS.ErrnoException).code ?? '');
    if (!before || !isRefused || timeLimit.aborted) throw error;
    await writeInPlace(target, content);
  }
}

async function takeOver(file: string, { mode, uid, gid }: Stats) {
  const own = await stat(file);
  if (own.uid !== uid || own.gid !== gid) await chown(file, uid, gid);
  await chmod(file, mode);
}

/** Where the folder takes no new files, or a new one could not belong to the owner of the old. */
async function writeInPlace(path: string, content: string | Uint8Array) {
  const before = await readFile(path);
  try {
    await writeFile(path, content);
    await flushFile(path);
  } catch (error) {
    await writeFile(path, before).catch(() => {}); // there was room for it before
    throw error;
  }
}

/**
 * Comes back once the disk has the file. Until then the system may hold the content alone, for half a minute as a rule, and
 * a power cut leaves an empty file under a name that is already there.
 */
export async function flushFile(path: string) {
  try {
    await flush(path, 'r+');
  } catch (error) {
    // These codes say that there is no disk to wait for.
    if (!/^E(INVAL|NOSYS|NOTSUP)$/.test((error as NodeJS.ErrnoException).code ?? '')) throw error;
  }
}

/** Comes back once the disk has the names in the folder, where the system can tell. */
export function flushFolder(path: string) {
  return flush(path, 'r').catch(() => {});
}

async function flush(path: string, flags: string) {
  const file = await open(path, flags);
  try {
    await file.sync();
  } finally {
    await file.close();
  }
}

const LONGEST_HOLD_MS = 3_000;
const LONGEST_PAUSE_MS = 400;

/**
 * Virus scanners and cloud folders open what was just written, and Windows neither moves nor deletes a file that somebody
 * has open. It tells this by the same codes as a missing permission.
 */
export function isHeld(error: unknown) {
  const { code = '' } = error as NodeJS.ErrnoException;
  return code === 'EBUSY' || (process.platform === 'win32' && /^E(ACCES|PERM)$/.test(code));
}

/** Tries again for a while where another program holds the file. */
export async function onceFree(change: () => Promise<void>, timeLimit?: AbortSignal) {
  const endMs = performance.now() + LONGEST_HOLD_MS;
  for (let pauseMs = 25; ; pauseMs = Math.min(2 * pauseMs, LONGEST_PAUSE_MS)) {
    timeLimit?.throwIfAborted();
    try {
      return await change();
    } catch (error) {
      if (!isHeld(error) || performance.now() > endMs) throw error;
    }
    await sleep(pauseMs);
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
    ENAMETOOLONG: 'The name is too long.',
    EBUSY: `Another program uses ${path}.`,
  };
  return texts[(error as NodeJS.ErrnoException).code ?? ''] ?? getErrorMessage(error);
}

import type { Stats } from 'node:fs';
import { stat } from 'node:fs/promises';
import { dirname, resolve } from 'node:path';
import { waitAwake } from './wait-awake';

/**
 * What has been asked of the disk and not been answered yet, by path. A folder on a server that was switched off may never
 * answer. Work there can't be called off and keeps one of the four threads that serve all files. So everybody begins at the
 * top of the disk and waits together with those who have come before.
 */
const asked = new Map<string, { sinceMs: number; answer: Promise<Stats | undefined> }>();

/** Who has been silent for that long is not waited for any more. */
const SILENT_AFTER_MS = 2_000;

export class NoAnswer extends Error {
  constructor(folder: string) {
    super(`The folder ${folder} does not answer.`);
  }
}

/**
 * Waits for work with a file or folder, but only so long. Then the work is told to stop where it still can: whoever asked
 * has heard that it failed. The work gets what is there, if anything. Where others have waited in vain it fails at
 * once, unless `isPatient` is set.
 */
export async function answerWithin<Result>(
  longestMs: number,
  path: string,
  work: (found: Stats | undefined, timeLimit: AbortSignal) => Promise<Result> | Result,
  { isPatient = false } = {},
) {
  const target = resolve(path);
  const timeLimit = new AbortController();
  let hasBegun = false;
  const working = reach(target, target, isPatient).then((found) => {
    timeLimit.signal.throwIfAborted();
    hasBegun = true;
    return work(found, timeLimit.signal);
  });
  return waitAtMost(longestMs, target, working, () => {
    timeLimit.abort();
    if (hasBegun)
      ask(
        target,
        working.then(() => undefined),
        Number.NEGATIVE_INFINITY, // silent from now on, for everybody
      );
  });
}

/** For work whose steps have their own limits: it goes on when nobody waits for it any more, unless `giveUp` ends it. */
export async function waitAtMost<Result>(longestMs: number, path: string, work: Promise<Result>, giveUp = () => {}) {
  let stopWaiting = () => {};
  const late = new Promise<never>((_resolve, reject) => {
    stopWaiting = waitAwake(longestMs, () => {
      giveUp();
      reject(new NoAnswer(dirname(resolve(path))));
    });
  });
  try {
    return await Promise.race([work, late]);
  } finally {
    stopWaiting();
  }
}

/** Looks down to the path, and comes back once everything there has answered. */
async function reach(path: string, target: string, isPatient: boolean): Promise<Stats | undefined> {
  const above = dirname(path);
  if (above !== path) await reach(above, target, isPatient);
  const { isSilent, answer } = look(path);
  if (isSilent && !isPatient) throw new NoAnswer(path === target ? above : path);
  return answer;
}

/** Looks at the path alone, not at the folders above it: for the many files of a folder that has just answered. */
export function look(path: string) {
  const { sinceMs, answer } = asked.get(path) ?? ask(path, stat(path));
  return { isSilent: performance.now() - sinceMs > SILENT_AFTER_MS, answer };
}

function ask(path: string, work: Promise<Stats | undefined>, sinceMs = performance.now()) {
  const forget = () => void asked.delete(path);
  void work.then(forget, forget);
  const question = { sinceMs, answer: work.catch(() => undefined) };
  asked.set(path, question);
  return question;
}

const LONGEST_LOOK_MS = 2_000;

/** For a folder before work that nothing can interrupt. Fails when it does not answer, not when it is missing. */
export function expectAnswer(folder: string) {
  return answerWithin(LONGEST_LOOK_MS, folder, () => {});
}

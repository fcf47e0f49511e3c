import { access } from 'node:fs/promises';
import { dirname, sep } from 'node:path';

/**
 * Paths with work that has not come back, as on a server that was switched off. Such work can't be called off, and keeps
 * one of the four threads that serve all files.
 */
const silent = new Set<string>();

/** Two silent files are enough to know what the others in their folder will do. */
function isSilent(path: string) {
  const others = [...silent];
  return (
    others.some((other) => path === other || path.startsWith(other.endsWith(sep) ? other : other + sep)) ||
    others.filter((other) => dirname(other) === dirname(path)).length > 1
  );
}

export class NoAnswer extends Error {
  constructor(path: string) {
    super(`The folder ${dirname(path)} does not answer.`);
  }
}

/**
 * Waits for work with a file or folder, but only so long. Then the work is told to stop where it still can: whoever asked
 * has heard that it failed.
 */
export async function answerWithin<Result>(
  longestMs: number,
  path: string,
  work: (timeLimit: AbortSignal) => Promise<Result>,
) {
  if (isSilent(path)) throw new NoAnswer(path);
  const timeLimit = new AbortController();
  const working = work(timeLimit.signal);
  let timer: NodeJS.Timeout | undefined;
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      silent.add(path);
      const answers = () => silent.delete(path);
      working.then(answers, answers);
      timeLimit.abort();
      reject(new NoAnswer(path));
    }, longestMs);
  });
  try {
    return await Promise.race([working, late]);
  } finally {
    clearTimeout(timer);
  }
}

const LONGEST_LOOK_MS = 2_000;

/** For a folder before work that nothing can interrupt. Fails when it does not answer, not when it is missing. */
export function expectAnswer(folder: string) {
  return answerWithin(LONGEST_LOOK_MS, folder, () => access(folder).catch(() => {}));
}

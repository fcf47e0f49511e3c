import { isSeen } from '~/ui/bridge/bridge';

/**
 * Work after which another project may be open, or the same one under another file, and all that scripts ask of the
 * window: one piece after the other, so that each finds the project as the one before has left it.
 */
let last: Promise<unknown> | undefined;

/** How to give up each work that waits for its turn, but not for the user. */
const waiting = new Set<() => void>();
let isUserAsked = false;

/** Runs the work when all before it is done, whatever became of that; at once when there is none. */
export async function inTurn<Result>(work: () => Result | Promise<Result>) {
  const result = last ? last.then(work, work) : (async () => work())();
  last = result;
  try {
    return await result;
  } finally {
    if (last === result) last = undefined;
  }
}

/**
 * For a question in the middle of such work: all that follows stands still until the user has answered. Where nobody sees
 * it, the answer comes by itself and the work goes on.
 */
export async function askUser<Answer>(ask: () => Promise<Answer>) {
  if (!isSeen) return ask();
  isUserAsked = true;
  for (const giveUp of waiting) giveUp();
  waiting.clear();
  try {
    return await ask();
  } finally {
    isUserAsked = false;
  }
}

/**
 * Runs the work in its turn, and completes with true; with false, and never runs it, when it would stand still because the
 * user is asked: his answer may take hours.
 */
export function unlessUserIsAsked(work: () => void) {
  return new Promise<boolean>((resolve, reject) => {
    const giveUp = () => resolve(false);
    if (isUserAsked) return giveUp();
    waiting.add(giveUp);
    inTurn(() => {
      if (!waiting.delete(giveUp)) return;
      work();
      resolve(true);
    }).catch(reject);
  });
}

/** Completes when all work so far is done, with true, or stands still because the user is asked. */
export const workDone = () => unlessUserIsAsked(() => {});

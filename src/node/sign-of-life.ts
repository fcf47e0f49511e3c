import { Worker } from 'node:worker_threads';

/** What hangs can't say so: each process gives signs of life, and the one above it misses them. */

/** A healthy process on a busy machine is silent for some seconds now and then. */
const LONGEST_SILENCE_S = 30;

/** Signs in the longest silence. Each one wakes two processes, also on a laptop that does nothing else. */
const SIGNS = 6;

const intervalOf = (longestSilenceS = LONGEST_SILENCE_S) => (longestSilenceS * 1000) / SIGNS;

/** From the process's own loop: the signs stop with it. */
export function giveSigns(give: () => void, longestSilenceS?: number) {
  setInterval(give, intervalOf(longestSilenceS)).unref();
}

/** For a process that may work for minutes in one go: the signs stop only when all of it stands still. */
export function giveSignsFromThread(descriptor: number, longestSilenceS?: number) {
  const program = `setInterval(() => {
    try {
      require('node:fs').writeSync(${descriptor}, '.');
    } catch {} // nobody is left to read it
  }, ${intervalOf(longestSilenceS)})`;
  new Worker(program, { eval: true }).unref();
}

/**
 * Calls back when no sign has come for too long. It counts the signs that are missing and doesn't look at the clock: what
 * suspends all of the application, or the machine, suspends the count too.
 */
export function missSigns(onSilence: () => void, longestSilenceS?: number) {
  let missing = 0;
  const count = setInterval(() => {
    missing += 1;
    if (missing === SIGNS) onSilence();
  }, intervalOf(longestSilenceS));
  return {
    sign() {
      missing = 0;
    },
    stop: () => clearInterval(count),
  };
}

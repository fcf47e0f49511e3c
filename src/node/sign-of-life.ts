import { Worker } from 'node:worker_threads';

/** What hangs can't say so: each process gives a sign of life every second, and the one above it misses them. */

const SIGN_INTERVAL_MS = 1000;

/** A healthy process on a busy machine is silent for some seconds now and then. */
const LONGEST_SILENCE_S = 30;

/** From the process's own loop: the signs stop with it. */
export function giveSigns(give: () => void) {
  setInterval(give, SIGN_INTERVAL_MS).unref();
}

/** For a process that may work for minutes in one go: they stop only when all of it stands still. */
export function giveSignsFromThread(descriptor: number) {
  const program = `setInterval(() => {
    try {
      require('node:fs').writeSync(${descriptor}, '.');
    } catch {} // nobody is left to read it
  }, ${SIGN_INTERVAL_MS})`;
  new Worker(program, { eval: true }).unref();
}

/**
 * Calls back when no sign has come for too long, and again each time that this long has passed without one. It counts its
 * own seconds and not those of the clock: what suspends all of the application, or the machine, suspends the count too.
 */
export function missSigns(onSilence: () => void, longestSilenceS = LONGEST_SILENCE_S) {
  let silentS = 0;
  const count = setInterval(() => {
    silentS += 1;
    if (silentS % longestSilenceS === 0) onSilence();
  }, 1000);
  return {
    sign() {
      silentS = 0;
    },
    stop: () => clearInterval(count),
  };
}

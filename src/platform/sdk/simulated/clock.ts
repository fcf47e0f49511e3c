/** A process that hangs is replaced before: only together with the computer can it have stood still for so long. */
const LONGEST_HANG_MS = 30_000;

/** Two clocks may differ by less without any sleep. */
const LEAST_SLEEP_MS = 1_000;

let sleptMs = 0;
let lastMs: number | undefined;

/**
 * The clock of the simulated analyzers. It stands still while the computer sleeps, and their buses with it: nobody could
 * catch up with the events of a night. The process's own clock goes on then on some systems.
 */
export function simulatedMs() {
  const atMs = performance.now();
  if (lastMs !== undefined) {
    if (atMs - lastMs > LONGEST_HANG_MS) sleptMs += atMs - lastMs;
    lastMs = atMs;
  }
  return atMs - sleptMs;
}

/** Watches for a sleep until the returned function is called. */
export function watchSleep() {
  lastMs = performance.now();
  const looks = setInterval(simulatedMs, LONGEST_HANG_MS / 3).unref();
  return () => {
    clearInterval(looks);
    lastMs = undefined;
  };
}

/** Tells what the clock on the wall has gained on this one since the call: times that users read go by that. */
export function followWall() {
  const aheadMs = () => Date.now() - simulatedMs();
  const startMs = aheadMs();
  let gainedMs = 0;
  return () => {
    const gained = aheadMs() - startMs;
    if (Math.abs(gained - gainedMs) > LEAST_SLEEP_MS) gainedMs = Math.max(gained, 0); // nothing is older than the start
    return gainedMs;
  };
}

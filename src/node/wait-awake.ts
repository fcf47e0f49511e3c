/** More than one, so that who is waited for has time left when the computer has slept, or the process was busy. */
const STEPS = 5;

/** Unlike a single timer, which is due at once after a sleep on some systems. The answer stops it. */
export function waitAwake(ms: number, then: () => void) {
  let steps = 0;
  const timer = setInterval(() => {
    steps += 1;
    if (steps < STEPS) return;
    clearInterval(timer);
    then();
  }, ms / STEPS);
  return () => clearInterval(timer);
}

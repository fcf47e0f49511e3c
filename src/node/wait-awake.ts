/** More than one, so that who is waited for has time left when the computer has slept, or the process was busy. */
const STEPS = 5;

/**
 * Calls `then` after this time. On some systems a single timer would be due at once when the computer has slept. The
 * answer stops the wait.
 */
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

import { useEffect } from 'react';

/**
 * Looks at something outside the window: at once, with every new `look` or `reason`, and whenever the user comes back to the
 * window, perhaps from mending it. What `look` returns drops its answer, if that is still to come.
 */
export function useLookAgain(look: () => (() => void) | undefined, reason?: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reason itself doesn't matter
  useEffect(() => {
    let drop = look();
    function lookAgain() {
      drop?.();
      drop = look();
    }
    window.addEventListener('focus', lookAgain);
    return () => {
      drop?.();
      window.removeEventListener('focus', lookAgain);
    };
  }, [look, reason]);
}

/** Hands on an answer that takes a while, unless the returned function has been called by then. */
export function takeUnlessDropped<Answer>(asked: Promise<Answer>, take: (answer: Answer) => void) {
  let isDropped = false;
  asked.then((answer) => {
    if (!isDropped) take(answer);
  });
  return () => {
    isDropped = true;
  };
}

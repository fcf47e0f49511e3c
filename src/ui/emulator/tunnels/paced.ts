import { useEffect, useRef, useState } from 'react';

/** The latest value, but no more often than that: whoever reads along sees no difference, and the page has time left. */
export function usePaced<Value>(value: Value, everyMs: number) {
  const [paced, setPaced] = useState(value);
  const nextMs = useRef(0);
  useEffect(() => {
    const show = () => {
      nextMs.current = performance.now() + everyMs;
      setPaced(value);
    };
    const waitMs = nextMs.current - performance.now();
    if (waitMs <= 0) return show();
    const timer = setTimeout(show, waitMs);
    return () => clearTimeout(timer);
  }, [value, everyMs]);
  return paced;
}

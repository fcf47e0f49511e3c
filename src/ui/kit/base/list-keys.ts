/** Where a key leads in a list of so many entries, from the current one or from outside (-1). */
export const listKeys: Record<string, ((count: number, current: number) => number) | undefined> = {
  ArrowDown: (count, current) => (current === count - 1 ? 0 : current + 1),
  ArrowUp: (count, current) => (current > 0 ? current : count) - 1,
  Home: () => 0,
  End: (count) => count - 1,
};

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** The entry that an arrow key leads to from the one that has the focus, round the ends; undefined for all other keys. */
export function arrowTarget<T extends Element>(entries: readonly T[], { target, code }: KeyboardEvent): T | undefined {
  const current = entries.indexOf(target as T);
  return current >= 0 && code in STEPS ? entries.at((current + STEPS[code]) % entries.length) : undefined;
}

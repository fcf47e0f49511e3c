/** Where a key leads in a list of so many entries, from the current one or from outside (-1). */
export const listKeys: Record<string, ((count: number, current: number) => number) | undefined> = {
  ArrowDown: (count, current) => (current === count - 1 ? 0 : current + 1),
  ArrowUp: (count, current) => (current > 0 ? current : count) - 1,
  Home: () => 0,
  End: (count) => count - 1,
};

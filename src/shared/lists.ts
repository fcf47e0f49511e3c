/** Whether two lists hold equal plain values in the same order, so that a store may keep the one that it has. */
export function areArraysEqual(a: readonly unknown[], b: readonly unknown[]): boolean {
  return a.length === b.length && a.every((value, index) => isEqual(value, b[index]));
}

function isEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;
  if (Array.isArray(a) || Array.isArray(b)) return Array.isArray(a) && Array.isArray(b) && areArraysEqual(a, b);
  const [entries, other] = [Object.entries(a), new Map(Object.entries(b))];
  return (
    entries.length === other.size && entries.every(([key, value]) => other.has(key) && isEqual(value, other.get(key)))
  );
}

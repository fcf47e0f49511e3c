/** The numbers of a slider: where they lie on the track, what the pointer means, and the marks below. */
export interface Scale {
  min: number;
  max: number;
  step: number;
}

export function percentOf(value: number, { min, max }: Scale) {
  return max === min ? 0 : ((value - min) / (max - min)) * 100;
}

export function limit(value: number, { min, max }: Scale) {
  return Math.max(min, Math.min(value, max));
}

/** The value at a place on the track, from 0 at its left end to 1, on the nearest step. */
export function valueAt(place: number, { min, max, step }: Scale) {
  const value = min + Math.min(Math.max(place, 0), 1) * (max - min);
  return step > 0 ? onGrid(min, Math.round((value - min) / step), step) : value;
}

/** From `min` in equal intervals, and `max` at the end. */
export function marksOf(scale: Scale, wantedInterval: number) {
  const { min, max, step } = scale;
  if (!(max > min)) return [max];
  const interval = [wantedInterval, step].find((wanted) => wanted > 0) ?? (max - min) / 10;
  const marks: number[] = [];
  for (let count = 0; onGrid(min, count, interval) <= max; count++) marks.push(onGrid(min, count, interval));
  if (marks.at(-1) !== max) marks.push(max);
  return marks;
}

function onGrid(min: number, count: number, interval: number) {
  return withoutTail(min + count * interval);
}

/** Takes off what binary fractions leave behind, as in 0.1 + 0.2. */
export function withoutTail(value: number) {
  return Number(value.toPrecision(12));
}

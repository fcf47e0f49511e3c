import { expect, it } from 'vitest';
import { marksOf, percentOf, valueAt } from './slider-values';

it.each([
  { min: 0, max: 9, step: 1, interval: 3, marks: [0, 3, 6, 9] },
  { min: 0, max: 10, step: 1, interval: 3, marks: [0, 3, 6, 9, 10] },
  { min: 1, max: 10, step: 2, interval: 0, marks: [1, 3, 5, 7, 9, 10] },
  { min: 0, max: 1, step: 0.1, interval: 0, marks: [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1] },
  { min: 0, max: 20, step: 0, interval: 0, marks: [0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20] },
  { min: 5, max: 5, step: 1, interval: 0, marks: [5] },
])('marks $min to $max at $marks', ({ interval, marks, ...scale }) => {
  expect(marksOf(scale, interval)).toEqual(marks);
});

it.each([
  { place: -1, value: 1 },
  { place: 0.2, value: 3 },
  { place: 1 / 3, value: 5 }, // half-way between 3 and 5
  { place: 2, value: 11 }, // the slider limits it
  { place: 0.2, step: 0, value: 2.8 },
])('is $value at $place of the track', ({ place, value, step = 2 }) => {
  expect(valueAt(place, { min: 1, max: 10, step })).toBeCloseTo(value, 9);
});

it('lies at the left end when there is no range', () => {
  expect(percentOf(5, { min: 5, max: 5, step: 1 })).toBe(0);
});

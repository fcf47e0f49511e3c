/*
 * Checks how a level lights up the segments of a meter, by counting what is drawn in each colour
 * rather than comparing places. The cases use 30 segments, which begin 100 / 30 = 3.33 percent
 * apart, so the sixteenth begins at 50.
 */
import { expect, it } from 'vitest';
import { generateBands, getNumSegments, getResponsiveGradient } from './level-bands';

it('has fewer segments where more rows stand above each other', () => {
  expect([0, 1, 2, 5, 7].map(getNumSegments)).toEqual([35, 30, 25, 10, 10]);
});

it.each([
  { level: 'silence', percent: 1.36, lit: { green: 1 }, lines: 29 },
  { level: '-40 dB', percent: 50.617, lit: { green: 12, orange: 4 }, lines: 14 },
  { level: 'full scale', percent: 100, lit: { green: 12, orange: 6, red: 13 }, lines: 0 }, // the strip above the last segment too
  { level: 'the lower edge of a segment', percent: 50, lit: { green: 12, orange: 3 }, lines: 14 },
])('lights its segments up to $level', ({ percent, lit, lines }) => {
  const names = { success: 'green', warning: 'orange', danger: 'red', subtle: 'lines' };
  // Rounding can leave a sliver of a lit run at an edge, which must not count as a segment.
  const drawn = getResponsiveGradient(percent, generateBands(30)).filter(
    ({ color, from, to }) => color && to - from > 0.01,
  );
  const counts: Record<string, number> = {};
  for (const { color } of drawn) {
    const [, name] = Object.entries(names).find(([part]) => color!.includes(part))!;
    counts[name] = (counts[name] ?? 0) + 1;
  }
  expect(counts).toEqual({ ...lit, ...(lines > 0 && { lines }) });
});

import { add, both, type Corner, cut, disc, line, rect, ring, type Shape, turn } from '~/ui/kit/icons/kernel/shapes';
import { curve, type Grid, M, perGrid, S } from './signs';

const axes = perGrid(
  line([
    [4, 3],
    [4, 20],
    [21, 20],
  ]),
  line([
    [3, 2],
    [3, 13],
    [14, 13],
  ]),
);

/** The solid charts leave the axes out and stand over their place. */
const square = perGrid(rect(3, 3, 18, 18, 1), rect(2, 2, 12, 12, 1));

const chart = (grid: Grid, data: Shape) => add(axes(grid), data);
const solidChart = (grid: Grid, data: Shape) => cut(square(grid), data);

const bars = perGrid(
  add(rect(7, 14, 2, 3), rect(12, 7, 2, 10), rect(17, 11, 2, 6)),
  add(rect(5, 8, 2, 3), rect(8, 4, 2, 7), rect(11, 6, 2, 5)),
);

const input: Corner[] = [
  [5, 19],
  [9.5, 6],
  [13, 16],
  [16, 11],
  [22, 11],
];
const zigzagM: Corner[] = [
  [7, 15],
  [11, 9.5],
  [14.5, 13],
  [21.5, 5],
];
const zigzagS: Corner[] = [
  [5, 10],
  [7.5, 6.5],
  [10, 8.7],
  [14.5, 3.5],
];

const noise = add(rect(6, 4, 2, 14), rect(9, 9, 2, 4), rect(12, 7, 2, 8), rect(15, 10, 2, 4), rect(18, 6, 2, 8));

const spokes = add(...[-90, 0, 45].map((degrees) => turn(rect(12, 11, 12, 2), degrees, 12, 12)), disc(12, 12, 1));

const pulse: Corner[] = [
  [1, 12],
  [6, 12],
  [9.5, 3.5],
  [14.5, 20.5],
  [18, 12],
  [23, 12],
];
const smallPulse: Corner[] = [
  [1.5, 10.5],
  [6.5, 10.5],
  [8.8, 6],
  [12, 14.5],
  [13.8, 10.5],
  [16.5, 10.5],
];
const handle = line([
  [16, 16],
  [21.3, 21.3],
]);

const wave = curve(
  Array.from({ length: 25 }, (_, step) => [3 + step * 0.75, 12 + 7 * Math.cos((step / 24) * 3 * Math.PI)] as const),
  2,
  2,
);
const level = add(rect(1, 18, 2.2, 2), rect(20.8, 4, 2.2, 2));
const sound = add(rect(3, 10, 2, 4), rect(7, 6, 2, 12), rect(11, 8, 2, 8), rect(15, 3, 2, 18), rect(19, 10, 2, 4));

export const charts = {
  'bar-chart-active-m': solidChart(M, bars(M)),
  'bar-chart-active-s': solidChart(S, bars(S)),
  'bar-chart-m': chart(M, bars(M)),
  'bar-chart-s': chart(S, bars(S)),
  'input-chart-active-m': solidChart(M, line([[2, 22], ...input.slice(1)])),
  'input-chart-m': chart(M, line(input)),
  'line-chart-active-m': solidChart(M, line(zigzagM)),
  'line-chart-active-s': solidChart(S, line(zigzagS)),
  'line-chart-m': chart(M, line(zigzagM)),
  'line-chart-s': chart(S, line(zigzagS)),
  'noise-chart-active-m': solidChart(M, noise),
  'noise-chart-m': chart(M, noise),
  'pie-chart-active-m': cut(disc(12, 12, 10), spokes),
  'pie-chart-m': add(ring(12, 12, 10), both(spokes, disc(12, 12, 9))),
  'pulse-active-m': solidChart(M, line(pulse.map(([x, y]): Corner => [x, y === 3.5 ? 0 : y === 20.5 ? 24 : y]))),
  'pulse-m': line(pulse),
  'search-pulse-active-m': add(cut(disc(10.5, 10.5, 9), line(smallPulse)), handle),
  'search-pulse-m': add(ring(10.5, 10.5, 9), line(smallPulse.map(([x, y]): Corner => [Math.min(x, 15.8), y])), handle),
  'sin-wave-active-m': cut(square(M), wave, level),
  'sin-wave-m': add(wave, level),
  'sound-wave-active-m': cut(square(M), sound),
  'sound-wave-m': sound,
};

import { add, type Corner, disc, line, mirror, rect, type Shape, turn } from '../kernel/shapes';
import { arrow, cross, curve } from './signs';

/** The radical sign, with its top bar to the right. */
const radical = (x: number, top: number, width: number, height: number, thickness = 2) =>
  line(
    [
      [x, top + height * 0.55],
      [x + width * 0.12, top + height * 0.55],
      [x + width * 0.3, top + height],
      [x + width * 0.5, top],
      [x + width, top],
    ],
    thickness,
  );

const tangent = curve([
  [4, 22],
  [4.3, 17],
  [6, 13.6],
  [12, 12],
  [18, 10.4],
  [19.7, 7],
  [20, 2],
]);

const falling: Corner[] = [
  [1, 4],
  [8, 4],
  [8, 20],
  [23, 20],
];
const fall = add(line(falling), arrow(16, 4, 16, 4.5));

const sigma = line([
  [14.5, 5],
  [3.5, 5],
  [9, 13],
  [3.5, 21],
  [14.5, 21],
]);
const two = line(
  [
    [16, 4],
    [16, 2.6],
    [20.5, 2.6],
    [20.5, 5.2],
    [16.4, 9],
    [21.5, 9],
  ],
  1.6,
);

export const functions: Record<string, Shape> = {
  'absolute-value-m': add(cross(12, 12, 6.5), rect(2, 3, 2, 18), rect(20, 3, 2, 18)),
  'atangent-m': mirror(tangent, 12),
  'buffer-gate-m': add(cross(12, 15.5, 7), rect(4, 2, 16, 2), rect(4, 6, 16, 2)),
  'cos-m': curve([
    [1, 20],
    [3.5, 19.7],
    [6.2, 16],
    [9, 7],
    [12, 4],
    [15, 7],
    [17.8, 16],
    [20.5, 19.7],
    [23, 20],
  ]),
  'divide-m': add(rect(3, 11, 18, 2), disc(12, 6, 2), disc(12, 18, 2)),
  'equal-m': add(rect(3, 7, 18, 2), rect(3, 15, 18, 2)),
  'inverse-square-root-m': add(
    line([
      [2.5, 5.2],
      [5.5, 3],
      [5.5, 11],
    ]),
    line([
      [4, 21],
      [17, 3],
    ]),
    radical(11, 14, 12, 7.5, 1.8),
  ),
  'one-shot-fall-m': fall,
  'one-shot-rise-m': add(mirror(line(falling), 12), turn(arrow(8, 4, 16, 4.5), 180, 8, 10)),
  'square-root-m': radical(2, 4, 20, 16),
  'square-sum-m': add(sigma, two),
  'tan-m': tangent,
  'zero-comparator-m': add(cross(12, 14, 7.5), rect(4, 3, 16, 2)),
};

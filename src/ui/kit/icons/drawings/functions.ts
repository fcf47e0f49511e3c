/*
 * Draws mathematical signs and small signal symbols as single shapes for the larger grid, without
 * active forms. Pictures that are related share a drawing: `tangent`, `falling` and `arrow` are
 * reused mirrored or turned, and `barred` and `radical` take their measures as arguments.
 */
import { add, disc, line, mirror, rect, type Shape, turn } from '~/ui/kit/icons/kernel/shapes';
import { cross, curve, solidArrow } from './signs';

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

/**
 * Symmetrical about (12, 12): opposite points add up to 24 in both directions, as (4, 22) and (20,
 * 2) do.
 */
const tangent = curve([
  [4, 22],
  [4.3, 17],
  [6, 13.6],
  [12, 12],
  [18, 10.4],
  [19.7, 7],
  [20, 2],
]);

const falling = line([
  [2, 4],
  [8, 4],
  [8, 20],
  [22, 20],
]);
/**
 * For the rising form it is turned about (12, 10), which moves it from x 16 to 8 and keeps its
 * span of 4 to 16, clear of the mirrored step.
 */
const arrow = solidArrow(16, 4, 16, 5, 5);

/** A diagonal cross under bars. */
const barred = (middle: number, ...tops: number[]) =>
  add(cross(12, middle, 7), ...tops.map((top) => rect(5, top, 14, 2)));

const sigma = line([
  [14.5, 5],
  [3.5, 5],
  [9, 13],
  [3.5, 21],
  [14.5, 21],
]);
/**
 * Thinner than the sigma, so that it fits to the right of it: its ink starts at 15.2, the sigma's
 * ends at 14.5.
 */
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
  'absolute-value-m': add(cross(12, 12, 7.5), rect(2, 5, 2, 14), rect(20, 5, 2, 14)),
  'atangent-m': mirror(tangent, 12),
  'buffer-gate-m': barred(16, 2, 6),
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
  'one-shot-fall-m': add(falling, arrow),
  'one-shot-rise-m': add(mirror(falling, 12), turn(arrow, 180, 12, 10)),
  'square-root-m': radical(2, 4, 20, 15),
  'square-sum-m': add(sigma, two),
  'tan-m': tangent,
  'zero-comparator-m': barred(15, 5),
};

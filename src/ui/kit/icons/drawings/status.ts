import { add, type Corner, cut, disc, frame, line, polygon, rect, ring, turn } from '../kernel/shapes';

const triangle = (middle: number, top: number, bottom: number, reach: number): Corner[] => [
  [middle, top, 1],
  [middle + reach, bottom, 1],
  [middle - reach, bottom, 1],
];

export const status = {
  'check-circle-s': cut(
    disc(8, 8, 7),
    line([
      [4, 7.5],
      [7.2, 10.7],
      [15, 2.9],
    ]),
  ),
  'check-round-m': add(
    ring(12, 12, 10),
    line([
      [7.5, 12],
      [11, 15.5],
      [17, 9.5],
    ]),
  ),
  'circle-outline-xs': ring(6, 6, 5),
  'circle-xs': disc(6, 6, 5),
  'error-s': cut(turn(rect(2.5, 2.5, 11, 11, 1), 45, 8, 8), rect(7, 4, 2, 5), rect(7, 10, 2, 2)),
  'highlight-s': add(
    polygon([
      [7, 4],
      [15, 1],
      [15, 13],
      [7, 10],
    ]),
    rect(1, 4, 5, 6, 1),
    polygon([
      [2, 9],
      [5, 9],
      [6, 15],
      [3, 15],
    ]),
  ),
  'info-m': add(ring(12, 12, 10), rect(11, 7, 2, 2), rect(11, 11, 2, 6)),
  'info-s': cut(disc(8, 8, 7), rect(7, 4, 2, 2), rect(7, 7, 2, 5)),
  'info-xs': cut(disc(6, 6, 5), rect(5, 2, 2, 2), rect(5, 5, 2, 7)),
  'warning-m': add(frame(triangle(12, 1.5, 21, 11.5)), rect(11, 9, 2, 5), rect(11, 15, 2, 2)),
  'warning-s': cut(polygon(triangle(8, 0.5, 15, 8)), rect(7, 5, 2, 5), rect(7, 11, 2, 2)),
};

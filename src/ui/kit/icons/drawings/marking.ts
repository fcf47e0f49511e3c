import { add, arc, type Corner, cut, inset, polygon, rect, type Shape, turn } from '../kernel/shapes';
import { funnel } from './actions';
import { type Body, type Grid, M, pair, S, scaled, solid, star } from './signs';

const bookmark = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [5, 2, 1],
        [19, 2, 1],
        [19, 22],
        [12, 17],
        [5, 22],
      ]
    : [
        [3, 1, 1],
        [13, 1, 1],
        [13, 15],
        [8, 11.5],
        [3, 15],
      ];

/** The upright bar reaches beyond the frame above and below. */
const compared = rect(11, 1, 2, 22);

const flag = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [4, 3],
        [21, 3],
        [17, 9],
        [21, 15],
        [4, 15],
      ]
    : [
        [2, 1],
        [15, 1],
        [12, 5.5],
        [15, 10],
        [2, 10],
      ];

const padlock = ({ size }: Grid, isOpen = false) => {
  const isLarge = size === 24;
  const [left, top, width, height] = isLarge ? [4, 10, 16, 12] : [2, 7, 12, 8];
  const [middle, radius] = isLarge ? [12, 5] : [8, 4];
  const y = isLarge ? 7 : 5;
  const legs = [rect(middle - radius, y, 2, top - y + 1), rect(middle + radius - 2, y, 2, top - y + 1)];
  return {
    body: solid([
      [left, top, 1],
      [left + width, top, 1],
      [left + width, top + height, 1],
      [left, top + height, 1],
    ]),
    marks: rect(middle - 1, top + height / 2 - (isLarge ? 2 : 1), 2, isLarge ? 4 : 2),
    keep: add(arc(middle, y, radius, 180, isOpen ? 335 : 360), ...legs.slice(0, isOpen ? 1 : 2)),
  };
};

/** Drawn upright and then turned, the point to the lower left. */
const pin = ({ size, middle, unit }: Grid) => {
  const head: Corner[] =
    size === 24
      ? [
          [7, 1],
          [17, 1],
          [17, 4],
          [15, 5],
          [15, 9],
          [19, 13],
          [19, 16],
          [5, 16],
          [5, 13],
          [9, 9],
          [9, 5],
          [7, 4],
        ]
      : [
          [4.3, 0.7],
          [11.7, 0.7],
          [12, 3],
          [11, 4],
          [11, 6],
          [13.5, 8],
          [13.5, 11],
          [2.5, 11],
          [2.5, 8],
          [5, 6],
          [5, 4],
          [4, 3],
        ];
  const body: Body = (distance) => turn(polygon(distance ? inset(head, distance) : head), 45, middle, middle);
  return { body, keep: turn(rect(middle - 1, 15 * unit + 0.5, 2, 8 * unit), 45, middle, middle) };
};

const thumb = ({ unit, size }: Grid, isDown: boolean) => {
  const isSmall = size === 16;
  const hand: Corner[] = scaled(
    isSmall
      ? [
          [7.5, 10],
          [11, 1.5],
          [17.5, 2.5, 1],
          [16.5, 8],
          [22.5, 8, 1.5],
          [20.5, 21.5, 1.5],
          [7.5, 21.5],
        ]
      : [
          [7.5, 10],
          [12.5, 1.5],
          [16, 3.5, 1],
          [15, 9],
          [22, 9, 1.5],
          [20, 21.5, 1.5],
          [7.5, 21.5],
        ],
    unit,
  );
  const shown = (corners: readonly Corner[]) =>
    polygon(isDown ? corners.map(([x, y, radius]): Corner => [x, size - y, radius]) : corners);
  const body: Body = (distance) => shown(distance ? inset(hand, distance) : hand);
  const top = isDown ? size - 21.5 * unit : 10 * unit;
  return { body, keep: rect(2 * unit, top, 3.5 * unit, 11.5 * unit) };
};

const halved = (shape: Shape) => cut(shape, rect(9, 0, 6, 24));

export const marking = {
  ...pair('bookmark', (grid) => ({ body: solid(bookmark(grid)) })),
  'compare-active-m': add(halved(rect(2, 4, 20, 16, 1)), compared),
  'compare-m': add(cut(rect(2, 4, 20, 16, 1), rect(4, 6, 16, 12)), compared),
  ...pair('filter', (grid) => ({ body: solid(funnel(grid)) })),
  ...pair('flag', (grid) => {
    const corners = flag(grid);
    const [[x, y]] = corners as [Corner];
    return { body: solid(corners), keep: rect(x, y - 1, 2, grid.size - 2 * y + 2) };
  }),
  ...pair('lock', (grid) => padlock(grid)),
  ...pair('pin', pin),
  'star-active-m': polygon(star(12, 12.8, 11)),
  'star-active-s': polygon(star(8, 8.5, 7.8)),
  ...pairOfStars(),
  ...pair('thumb-down', (grid) => thumb(grid, true)),
  ...pair('thumb-up', (grid) => thumb(grid, false)),
  ...pair('unlock', (grid) => padlock(grid, true), [M]),
};

/** A line as wide as elsewhere would leave nothing of the small star's inside. */
function pairOfStars() {
  const ofStar = (corners: Corner[], width: number) => cut(polygon(corners), polygon(inset(corners, width)));
  return { 'star-m': ofStar(star(12, 12.8, 11), 2), 'star-s': ofStar(star(8, S.middle + 0.5, 7.8), 1.5) };
}

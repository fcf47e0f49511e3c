import { add, both, type Corner, cut, disc, line, polygon, rect, ring, type Shape, turn } from '../kernel/shapes';
import {
  type Body,
  check,
  ellipse,
  filled,
  type Grid,
  M,
  outlined,
  pair,
  questionMark,
  S,
  scaled,
  solid,
  struck,
} from './signs';

const house: Corner[] = [
  [12, 2],
  [21, 9.5],
  [21, 21, 1],
  [3, 21, 1],
  [3, 9.5],
];
const door = rect(10, 14, 4, 8);

const TEETH = 6;
const cog: Corner[] = Array.from({ length: TEETH }, (_, tooth) =>
  [
    [-18, 7.3],
    [-12, 10.3],
    [12, 10.3],
    [18, 7.3],
  ].map(([degrees, radius]): Corner => {
    const angle = ((tooth * 360) / TEETH + degrees!) * (Math.PI / 180);
    return [12 + radius! * Math.sin(angle), 12 - radius! * Math.cos(angle)];
  }),
).flat();
const smallCog = scaled(cog, 0.7).map(([x, y]): Corner => [x - 0.4, y - 0.4]);

export const box = (x: number, y: number, width: number, height: number, radius = 1): Body =>
  solid([
    [x, y, radius],
    [x + width, y, radius],
    [x + width, y + height, radius],
    [x, y + height, radius],
  ]);

export const round =
  (x: number, y: number, radius: number): Body =>
  (inset) =>
    disc(x, y, radius - inset);

/** A frame with lines inside; its solid form shows the panes between them. */
const divided = (name: string, lines: (grid: Grid) => Shape, grids: readonly Grid[] = [M]) =>
  pair(name, (grid) => ({ body: frameOf(grid), marks: both(lines(grid), frameOf(grid)(1)) }), grids);
const frameOf = ({ size, from }: Grid) => box(from - 1, from - 1, size - 2 * from + 2, size - 2 * from + 2);

/** One whole pane; the side that faces down is split. */
const splitBelow = add(rect(2, 11, 20, 2), rect(11, 12, 2, 10));
const split = (degrees: number) => () => turn(splitBelow, degrees, 12, 12);

const lamp = ({ unit, middle }: Grid) => ({
  body: solid(
    scaled(
      [
        [6, 19],
        [6, 8, 6],
        [18, 8, 6],
        [18, 19],
      ],
      unit,
    ),
  ),
  keep: add(
    rect(3 * unit, 19 * unit, 18 * unit, 2),
    ...[-50, 0, 50].map((degrees) => turn(rect(middle - 1, unit, 2, 4 * unit), degrees, middle, 14 * unit)),
  ),
});

const bell = ({ middle }: Grid) => ({
  body: solid([
    [5, 18],
    [5, 3, 7],
    [19, 3, 7],
    [19, 18],
  ]),
  keep: add(rect(3, 17, 18, 2), rect(middle - 2.5, 20.5, 5, 2)),
});

const globe = ({ middle, from }: Grid) => {
  const radius = middle - from + 1;
  const meridian = cut(
    ellipse(middle, middle, radius + 1, 2 * radius),
    ellipse(middle, middle, radius - 3, 2 * radius - 2),
  );
  const marks = add(meridian, rect(middle - radius, middle - 1, 2 * radius, 2));
  return { body: round(middle, middle, radius), marks: both(marks, disc(middle, middle, radius - 0.5)) };
};

const clock = ({ middle, from, unit }: Grid) => ({
  body: round(middle, middle, middle - from + 1),
  marks: line([
    [middle, middle - 6 * unit],
    [middle, middle],
    [middle + 5 * unit, middle],
  ]),
});

const bolt = polygon([
  [13, 8],
  [8.5, 14.5],
  [11.5, 14.5],
  [11, 19],
  [15.5, 12.5],
  [12.5, 12.5],
]);
const stopwatch = (face: Shape) => ({ body: round(12, 13.5, 9), marks: face, keep: rect(9, 1, 6, 2) });

const PETALS = 8;
/** A rosette with a scalloped edge. */
const rosette: Body = (inset) =>
  add(
    disc(12, 12, 8.6 - inset),
    ...Array.from({ length: PETALS }, (_, petal) => turn(disc(12, 5, 4 - inset), (petal * 360) / PETALS, 12, 12)),
  );

const shield = solid([
  [12, 1.5],
  [20.5, 4.5],
  [20.5, 13, 7],
  [12, 22.5],
  [3.5, 13, 7],
  [3.5, 4.5],
]);

const halves = ({ middle, from, size }: Grid) => {
  const radius = middle - from + 1;
  const right = rect(middle, 0, size, size);
  return {
    plain: add(ring(middle, middle, radius), both(disc(middle, middle, radius - 1), right)),
    active: cut(disc(middle, middle, radius), both(disc(middle, middle, radius - 3.5), right)),
  };
};

const tiles =
  (sizes: readonly (readonly [number, number, number, number])[]): Body =>
  (inset) =>
    add(...sizes.map(([x, y, width, height]) => box(x, y, width, height)(inset)));

export const system = {
  ...pair('alarm-warning', lamp),
  'apps-m': add(...[5, 12, 19].flatMap((x) => [5, 12, 19].map((y) => disc(x, y, 2)))),
  ...pair('calendar', ({ from, size, unit }) => {
    const width = size - 2 * from + 2;
    return {
      body: box(from - 1, from, width, width - 1),
      marks: rect(from + 1, from + 5 * unit, width - 4, 2),
      keep: add(rect(7 * unit - 1, unit - 0.5, 2, 4 * unit), rect(17 * unit - 1, unit - 0.5, 2, 4 * unit)),
    };
  }),
  ...pair(
    'dashboard',
    () => ({
      body: tiles([
        [2, 2, 9, 12],
        [2, 16, 9, 6],
        [13, 2, 9, 6],
        [13, 10, 9, 12],
      ]),
    }),
    [M],
  ),
  ...pair('global', globe),
  ...pair(
    'grid',
    () => ({
      body: tiles([
        [2, 2, 9, 9],
        [13, 2, 9, 9],
        [2, 13, 9, 9],
        [13, 13, 9, 9],
      ]),
    }),
    [M],
  ),
  'home-active-m': cut(polygon(house), door),
  'home-m': add(
    outlined({ body: solid(house) }),
    line([
      [9, 20],
      [9, 13],
      [15, 13],
      [15, 20],
    ]),
  ),
  ...divided('layout-bottom', () => rect(2, 15, 20, 2)),
  ...divided('layout-column', ({ middle }) => rect(middle - 1, 1, 2, 22), [M, S]),
  ...divided('layout-row', ({ middle }) => rect(1, middle - 1, 22, 2), [M, S]),
  ...divided('layout-split-bottom', split(0)),
  ...divided('layout-split-left', split(90)),
  ...divided('layout-split-right', split(-90)),
  ...divided('layout-split-top', split(180)),
  'layout-top-active-m': filled({ body: frameOf(M), marks: rect(4, 7, 16, 2) }),
  'layout-top-line-m': outlined({ body: frameOf(M), marks: rect(4, 7, 16, 2) }),
  ...pair('notification', bell, [M]),
  'notification-off-active-m': struck(filled(bell(M)), M),
  'notification-off-m': struck(outlined(bell(M)), M),
  'settings-active-m': cut(polygon(cog), disc(12, 12, 3)),
  'settings-active-s': cut(polygon(smallCog), disc(8, 8, 2)),
  'settings-m': add(cut(polygon(cog), disc(12, 12, 5.2)), disc(12, 12, 2)),
  'settings-s': add(cut(polygon(smallCog), disc(8, 8, 4)), disc(8, 8, 1.5)),
  ...pair('shield-check', () => ({ body: shield, marks: check(12, 12, 10) }), [M]),
  'system-default-active-m': halves(M).active,
  'system-default-active-s': halves(S).active,
  'system-default-m': halves(M).plain,
  'system-default-s': halves(S).plain,
  ...divided('table', () => add(rect(2, 7, 20, 2), rect(8, 8, 2, 14), rect(14, 8, 2, 14))),
  ...pair('time', clock),
  ...pair('timer', () => stopwatch(rect(11, 9, 2, 5)), [M]),
  ...pair('timer-flash', () => stopwatch(bolt), [M]),
  'unverified-badge-active-m': struck(filled({ body: rosette }), M),
  'unverified-badge-m': struck(outlined({ body: rosette }), M),
  ...pair('verified-badge', () => ({ body: rosette, marks: check(12, 12, 10) }), [M]),
  ...pair('verified-unknown-badge', () => ({ body: rosette, marks: questionMark(12, 6.5) }), [M]),
};

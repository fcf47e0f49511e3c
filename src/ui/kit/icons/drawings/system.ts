/*
 * Draws the icons for layout, settings, time, notices and badges, and spreads them into one record
 * keyed by picture name. The helpers return a figure or a shape; `pair` and `forms` call them for
 * each grid and form and add the "-active" and size suffixes. This happens while `system` is being
 * built, so the constants that the helpers read have to be initialised above it.
 */
import {
  add,
  both,
  type Corner,
  cut,
  disc,
  line,
  polygon,
  rect,
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import {
  type Body,
  bolt,
  box,
  check,
  drawn,
  ellipse,
  filled,
  forms,
  type Grid,
  gear,
  M,
  outlined,
  pair,
  perGrid,
  questionMark,
  round,
  S,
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
/** The door is a hole in the solid house, and framed in the outlined one. */
const home = (isActive: boolean) => {
  // The inner edges of this line leave an opening from x 10 to 14 and from y 14 down, in step with
  // the hole that is cut in the solid house. Its legs end at y 20, inside the bottom wall, which
  // runs from 19 to 21.
  const door = line([
    [9, 20],
    [9, 13],
    [15, 13],
    [15, 20],
  ]);
  return isActive ? cut(polygon(house), rect(10, 14, 4, 8)) : add(outlined({ body: solid(house) }), door);
};

/** A frame with lines inside; its solid form shows the panes between them. */
const divided = (name: string, lines: (grid: Grid) => Shape, grids: readonly Grid[] = [M]) =>
  pair(name, (grid) => ({ body: frameOf(grid), marks: both(lines(grid), frameOf(grid)(1)) }), grids);
/**
 * The edge lies one unit outside `from`, which is the middle of a line: 2 to 22 on the large grid,
 * 1 to 15 on the small one. `divided` clips its lines to this frame moved in by 1, so they run
 * into the outline's border, while the solid form keeps an unbroken rim 1 wide.
 */
const frameOf = ({ size, from }: Grid) => box(from - 1, from - 1, size - 2 * from + 2, size - 2 * from + 2);

/** One whole pane; the side that faces down is split. */
const splitBelow = add(rect(2, 11, 20, 2), rect(11, 12, 2, 10));
const split = (degrees: number) => () => turn(splitBelow, degrees, 12, 12);

const dome = perGrid<Corner[]>(
  [
    [6, 20],
    [6, 8, 6],
    [18, 8, 6],
    [18, 20],
  ],
  [
    [4, 13],
    [4, 5, 4],
    [12, 5, 4],
    [12, 13],
  ],
);
/**
 * `px` rounds the lengths to whole pixels: the base begins at x 3 and y 20 on the large grid, and
 * at x 2 and y 13 on the small one, where 4 becomes 3. The three rays are one bar turned about a
 * point inside the dome.
 */
const lamp = (grid: Grid) => {
  const { middle, size, px } = grid;
  const ray = rect(middle - 1, 1, 2, px(4));
  return {
    body: solid(dome(grid)),
    keep: add(
      rect(px(3), size - px(4), size - 2 * px(3), 2),
      ...[-50, 0, 50].map((degrees) => turn(ray, degrees, middle, px(14))),
    ),
  };
};

const bell = ({ middle }: Grid) => ({
  body: solid([
    [5, 18],
    [5, 3, 7],
    [19, 3, 7],
    [19, 18],
  ]),
  keep: add(rect(3, 17, 18, 2), rect(middle - 2, 20, 4, 2)),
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

const clock = ({ middle, from, px }: Grid) => ({
  body: round(middle, middle, middle - from + 1),
  marks: line([
    [middle, middle - px(6)],
    [middle, middle],
    [middle + px(5), middle],
  ]),
});

const stopwatch = (face: Shape) => ({ body: round(12, 13, 9), marks: face, keep: rect(9, 1, 6, 2) });

/**
 * Eight petals stand 45 degrees apart. At inset 2 they have a radius of 2 and their middles are
 * about 5.4 apart, so they no longer touch; the central disc, then 6.6 in radius, holds the hollow
 * together. Changing the count means checking these radii again.
 */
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

/** Which half is filled differs between the two. */
const halves = (isActive: boolean, { middle, from, size }: Grid) => {
  // The active picture is a disc whose right half is hollow inside a wall of 3; the plain one is a
  // ring with its right half filled. That fill has a radius 1 less than the ring's, so the two
  // overlap and no gap shows.
  const radius = middle - from + 1;
  const right = rect(middle, 0, size, size);
  return isActive
    ? cut(disc(middle, middle, radius), both(disc(middle, middle, radius - 3), right))
    : add(ring(middle, middle, radius), both(disc(middle, middle, radius - 1), right));
};

const calendar = perGrid(
  { body: box(2, 3, 20, 19), marks: rect(4, 8, 16, 2), keep: add(rect(6, 1, 2, 4), rect(16, 1, 2, 4)) },
  { body: box(1, 3, 14, 12), marks: rect(3, 7, 10, 2), keep: add(rect(4, 1, 2, 3), rect(10, 1, 2, 3)) },
);

const tiles =
  (sizes: readonly (readonly [number, number, number, number])[]): Body =>
  (inset) =>
    add(...sizes.map(([x, y, width, height]) => box(x, y, width, height)(inset)));

export const system = {
  ...pair('alarm-warning', lamp),
  'apps-m': add(...[5, 12, 19].flatMap((x) => [5, 12, 19].map((y) => disc(x, y, 2)))),
  ...pair('calendar', calendar),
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
  ...forms('home', home),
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
  ...forms('notification-off', (isActive) => {
    // Beside the bar nothing but a crumb would be left of the rim's end.
    return struck(cut(drawn(bell(M), isActive), rect(20, 16, 4, 4)), M);
  }),
  'settings-active-m': gear(12, 12, 10.3, 3),
  'settings-active-s': gear(8, 8, 7.2, 2),
  'settings-m': add(gear(12, 12, 10.3, 5.2), disc(12, 12, 2)),
  'settings-s': add(gear(8, 8, 7.2, 3.8), disc(8, 8, 1.5)),
  ...pair('shield-check', () => ({ body: shield, marks: check(12, 12, 10) }), [M]),
  ...forms('system-default', halves, [M, S]),
  ...divided('table', () => add(rect(2, 7, 20, 2), rect(8, 8, 2, 14), rect(14, 8, 2, 14))),
  ...pair('time', clock),
  ...pair('timer', () => stopwatch(rect(11, 8, 2, 6)), [M]),
  ...pair('timer-flash', () => stopwatch(bolt(12, 13, 11)), [M]),
  ...forms('unverified-badge', (isActive) => struck(drawn({ body: rosette }, isActive), M)),
  ...pair('verified-badge', () => ({ body: rosette, marks: check(12, 12, 10) }), [M]),
  ...pair('verified-unknown-badge', () => ({ body: rosette, marks: questionMark(12, 6.5) }), [M]),
};

/*
 * Draws arrows that enter, leave, shrink, spread, turn back or sort, often combined with a box,
 * door, tray or screen. Small builders return one arrow, corner or container for a grid, and the
 * table at the end joins them. Opposite signs come from the same parts: they are mirrored, turned
 * by 180 degrees, or have the ends of their arrows exchanged.
 */
import {
  add,
  arc,
  type Corner,
  cut,
  disc,
  line,
  mirror,
  move,
  type Point,
  polygon,
  rect,
  rectFrame,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { opposed } from './navigation';
import { andOpposite, arrow, bars, fourTimes, type Grid, M, S, sized, triangle } from './signs';

/** Actions that bring something in or out, back or to another size or order. */

const rightArrow = (y: number, from: number, to: number, reach: number) =>
  move(turn(arrow(0, 0, to - from, reach), -90, 0, 0), from, y);

/** An arrow along a diagonal; the two sides of its head run level and upright. */
function slanting([x, y]: Point, [tipX, tipY]: Point, head: number): Shape {
  // `Math.sign` lays the sides back towards the start, so the head fits all four diagonals: from
  // (3, 3) to (8, 8) with head 4 they end at (4, 8) and (8, 4). Start and tip must differ in both
  // x and y, or a side is laid out wrongly.
  const sides: Corner[] = [
    [tipX - Math.sign(tipX - x) * head, tipY],
    [tipX, tipY],
    [tipX, tipY - Math.sign(tipY - y) * head],
  ];
  const shaft: Corner[] = [
    [x, y],
    [tipX, tipY],
  ];
  return add(line(sides), line(shaft));
}

/** Four corners about the middle; with a negative arm they point inwards. */
function brackets(grid: Grid, reach: number, arm: number): Shape {
  // `reach` is the distance from the middle to the corner, along both axes. In the large picture,
  // 8 with arm 5 puts the corner at (4, 4) with its arms towards the middle lines; 4 with arm -5
  // puts it at (8, 8) with its arms going outwards to 3.
  const near = grid.middle - reach;
  const corner = line([
    [near, near + arm],
    [near, near],
    [near + arm, near],
  ]);
  return fourTimes(corner, grid);
}

/** The end of an arc round the middle, with a solid head that runs on clockwise. */
function runner(middle: number, radius: number, head: number, from: number, to: number): Shape {
  // `radius` is the outer edge of a stroke 2 wide, so the head is centred one unit further in.
  const centreLine = radius - 1;
  const tip = polygon([
    [middle + centreLine - head, middle],
    [middle + centreLine + head, middle],
    [middle + centreLine, middle + head * 1.25],
  ]);
  // The head is drawn at 0 degrees, pointing down, which is clockwise there, and then turned to
  // the end of the arc. The arc runs 2 degrees further, under the head, to hide the joint.
  return add(arc(middle, middle, radius, from, to + 2), turn(tip, to - 360, middle, middle));
}

/**
 * Either arc covers 125 degrees, from 200 to 325, which leaves 55 between them for the heads and
 * the gaps.
 */
const refresh = (grid: Grid, radius: number, head: number) =>
  andOpposite(runner(grid.middle, radius, head, 200, 325), grid);

/**
 * `runner` goes clockwise, so mirroring makes this one go back. Its arc covers 275 degrees.
 */
const reset = ({ middle, size }: Grid) => {
  const radius = size * 0.37;
  return mirror(runner(middle, radius, radius * 0.4, -75, 200), middle);
};

/** A box whose right side is open in the middle. */
const openBox = ({ from, to, px }: Grid) => {
  const side = from + px(12);
  return line([
    [side, from + px(3)],
    [side, from],
    [from, from],
    [from, to],
    [side, to],
    [side, to - px(3)],
  ]);
};

/** A doorway whose closed side is at `wall`. */
const door = ({ from, to, middle }: Grid, wall: number) =>
  line([
    [middle, from],
    [wall, from],
    [wall, to],
    [middle, to],
  ]);

/** A screen on its foot, its upper edge open in the middle. */
const screen = ({ size, middle }: Grid, gap: number) => {
  const [top, height] = size === 24 ? [4, 13] : [3, 9];
  const margin = size === 24 ? 2 : 1;
  const bottom = top + height;
  // The slot reaches through the border and no deeper. The post fills what is left between screen
  // and foot: 3 units in the large picture, from 17 to 20, and 1 in the small one.
  return add(
    cut(rectFrame(margin, top, size - 2 * margin, height), rect(middle - gap / 2, 0, gap, top + 2)),
    rect(middle - 1, bottom, 2, size - margin - 2 - bottom),
    rect(middle - size / 4, size - margin - 2, size / 2, 2),
  );
};

const sorted = (grid: Grid, isUp: boolean) => {
  const { from, to, middle, head, px } = grid;
  // `reverse` changes the array in place, so it has to be made anew in every call; a shared one
  // would swap its order with each upward sign.
  const lengths = [px(11), px(8), px(5)];
  const x = to + 1 - head;
  const down = arrow(x, from, to, head);
  return add(bars(grid, px(8), isUp ? lengths.reverse() : lengths), isUp ? turn(down, 180, x, middle) : down);
};

/** An open tray with an arrow above it. */
const tray = ({ size, from, to }: Grid, isUp: boolean) => {
  const [x, tail, tip, reach, edge, bottom] = size === 24 ? [12, 2, 16, 6, 15, 20] : [8, 1, 11, 5, 11, 14];
  // For the upward sign the arrow is turned about its own middle, y 9 in the large picture, so it
  // covers the same span from 2 to 16 and keeps its distance from the tray.
  const down = arrow(x, tail, tip, reach);
  return add(
    isUp ? turn(down, 180, x, (tail + tip) / 2) : down,
    line([
      [from, edge],
      [from, bottom],
      [to, bottom],
      [to, edge],
    ]),
  );
};

/**
 * The screens of `uninstall` have wider openings than a shaft needs, because the turned arrow has
 * its head at the top, where the upper edge is. The turning points 7 and 4.75 are the middles of
 * the arrows, which keeps their spans unchanged.
 */
export const movement = {
  'center-m': add(disc(12, 12, 2), fourTimes(slanting([3, 3], [8, 8], 4), M)),
  'center-s': add(disc(8, 8, 1.5), fourTimes(slanting([2, 2], [5, 5], 2.5), S)),
  'collapse-all-m': andOpposite(arrow(12, 2, 10.5, 5), M),
  ...sized('download', (grid) => tray(grid, false)),
  'expand-all-m': andOpposite(arrow(12, 13.5, 22, 5), M),
  ...sized('expand', (grid) => {
    const { from, to, middle, px } = grid;
    // Starting 1.5 from the middle along both axes keeps the arrow apart from its opposite copy,
    // whose start lies 3 away along each axis.
    return andOpposite(slanting([middle + 1.5, middle - 1.5], [to, from], px(6)), grid);
  }),
  ...sized('export', (grid) => {
    const { middle, size, head, px } = grid;
    return add(openBox(grid), rightArrow(middle, px(9), size - px(2), head));
  }),
  'fullscreen-exit-m': brackets(M, 4, -5),
  'fullscreen-exit-s': brackets(S, 3, -4),
  'fullscreen-m': brackets(M, 8, 5),
  'fullscreen-s': brackets(S, 6, 3),
  ...sized('history', (grid) => {
    const { middle, px } = grid;
    // One bent line for both hands, so they join at the middle without a gap.
    const hands: Corner[] = [
      [middle, middle - px(5)],
      [middle, middle],
      [middle + px(3.5), middle + px(2.5)],
    ];
    return add(reset(grid), line(hands));
  }),
  ...sized('import', (grid) => {
    const { middle, head, px } = grid;
    // The box is mirrored so that its opening faces left, but the arrow is not, so it still points
    // right and enters through the opening.
    return add(mirror(openBox(grid), middle), rightArrow(middle, px(2), px(18), head));
  }),
  'install-m': add(screen(M, 6), arrow(12, 1, 13, 4.5)),
  'install-s': add(screen(S, 6), arrow(8, 0.5, 9, 3.5)),
  'link-external-m': add(
    line([
      [11, 5],
      [3, 5],
      [3, 21],
      [19, 21],
      [19, 13],
    ]),
    slanting([11, 13], [21, 3], 6),
  ),
  'link-external-s': add(
    line([
      [7, 3],
      [2, 3],
      [2, 14],
      [13, 14],
      [13, 9],
    ]),
    slanting([7, 9], [14, 2], 4),
  ),
  ...sized('log-in', (grid) =>
    add(door(grid, grid.to), rightArrow(grid.middle, grid.from - 1, grid.px(17), grid.head)),
  ),
  ...sized('log-out', (grid) =>
    add(door(grid, grid.from), rightArrow(grid.middle, grid.px(7), grid.to + 1, grid.head)),
  ),
  ...sized('minimize', (grid) => {
    const { from, to, middle, px } = grid;
    // Start and tip are exchanged compared with `expand`; the tips stop 2 from the middle along
    // both axes, so the two heads do not touch.
    return andOpposite(slanting([to, from], [middle + 2, middle - 2], px(6)), grid);
  }),
  'refresh-m': refresh(M, 9, 3.5),
  'refresh-s': refresh(S, 7, 3),
  ...sized('reset', reset),
  ...sized('sort-down', (grid) => sorted(grid, false)),
  'sort-m': opposed(M),
  'sort-s': andOpposite(polygon(triangle(8, 2, 7, 4)), S),
  ...sized('sort-up', (grid) => sorted(grid, true)),
  'uninstall-m': add(screen(M, 12), turn(arrow(12, 1, 13, 4.5), 180, 12, 7)),
  'uninstall-s': add(screen(S, 8), turn(arrow(8, 0.5, 9, 3.5), 180, 8, 4.75)),
  ...sized('upload', (grid) => tray(grid, true)),
};

/*
 * Draws the signs for marking, locking, filtering, rating and comparing. `perGrid` holds the
 * corners for the large picture first and the small one second, and the drawing functions pick
 * theirs by the grid they are given. Solid signs hand `pair` a body that can be drawn at an inset,
 * plus marks and parts to keep, whereas the star and the comparison build both forms themselves.
 */
import {
  add,
  arc,
  type Corner,
  cut,
  inset,
  mirror,
  move,
  polygon,
  rect,
  rectFrame,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { funnel } from './actions';
import { type Body, box, forms, type Grid, M, pair, perGrid, S, solid, star } from './signs';

const bookmark = perGrid<Corner[]>(
  [
    [5, 2, 1],
    [19, 2, 1],
    [19, 22],
    [12, 17],
    [5, 22],
  ],
  [
    [3, 1, 1],
    [13, 1, 1],
    [13, 15],
    [8, 11.5],
    [3, 15],
  ],
);

const flag = perGrid<Corner[]>(
  [
    [4, 3],
    [21, 3],
    [17, 9],
    [21, 15],
    [4, 15],
  ],
  [
    [2, 2],
    [15, 2],
    [12, 6],
    [15, 10],
    [2, 10],
  ],
);
/**
 * Apart from the cloth, which ends at y 15 in the large picture while the pole goes on to 22.
 */
const pole = perGrid(rect(4, 2, 2, 20), rect(2, 1, 2, 14));

/**
 * The closed shackle is a half circle with two legs. The open one stops at 335 degrees, 25 short
 * of the right side, and has no right leg.
 */
const padlock = (grid: Grid, isOpen: boolean) => {
  const { middle } = grid;
  const [body, keyhole, top, radius, y] =
    grid === M ? [box(4, 10, 16, 12), rect(11, 14, 2, 4), 10, 5, 7] : [box(2, 7, 12, 8), rect(7, 10, 2, 2), 7, 4, 5];
  // Runs one unit into the body, so no gap shows between them: in the large picture from y 7 to
  // 11, with the body starting at 10.
  const leg = rect(middle - radius, y, 2, top + 1 - y);
  const shackle = add(arc(middle, y, radius, 180, isOpen ? 335 : 360), leg);
  return { body, marks: keyhole, keep: isOpen ? shackle : add(shackle, mirror(leg, middle)) };
};

/** Drawn upright and then turned, the point to the lower left. */
const pin = (grid: Grid) => {
  const { middle } = grid;
  // The shift happens before the turn, so 1.2 down becomes about 0.85 to the left and 0.85 down.
  const tilted = (shape: Shape) => turn(move(shape, 0, 1.2), 45, middle, middle);
  const body: Body = (distance) => tilted(solid(pinHead(grid))(distance));
  return { body, keep: tilted(grid === M ? rect(11, 15.5, 2, 8) : rect(7, 10.5, 2, 5.5)) };
};
/**
 * `pin` reads this when it is called, so it may stand below that function but must be set before
 * the first call.
 */
const pinHead = perGrid<Corner[]>(
  [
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
  ],
  [
    [4, 0.7],
    [12, 0.7],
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
  ],
);

const hand = perGrid<Corner[]>(
  [
    [7, 10],
    [12, 1.5],
    [15.5, 3.3, 1],
    [14.5, 9],
    [22, 9, 1.5],
    [20, 21, 1.5],
    [7, 21],
  ],
  [
    [5, 7],
    [7.5, 1],
    [11.5, 2, 1],
    [11, 6],
    [15, 6, 1],
    [13.7, 14, 1],
    [5, 14],
  ],
);
const cuff = perGrid(rect(2, 10, 3, 11), rect(1, 7, 2, 7));
/**
 * The half turn and the mirroring together flip the hand top to bottom and leave the cuff at the
 * left: (12, 1.5) goes to (12, 22.5). Body and cuff need the same treatment to stay aligned.
 */
const thumb = (isDown: boolean) => (grid: Grid) => {
  const { middle } = grid;
  const shown = (shape: Shape) => (isDown ? mirror(turn(shape, 180, middle, middle), middle) : shape);
  const body: Body = (distance) => shown(solid(hand(grid))(distance));
  return { body, keep: shown(cuff(grid)) };
};

const favourite = (isActive: boolean, grid: Grid) => {
  const corners = grid === M ? star(12, 12.8, 11) : star(8, 8.5, 7.8);
  // A line as wide as elsewhere would leave nothing of the small star's inside.
  const width = grid === M ? 2 : 1.5;
  // The plain star is a border: the same corners, moved inwards by `width`, are cut out of the
  // solid star.
  return isActive ? polygon(corners) : cut(polygon(corners), polygon(inset(corners, width)));
};

/** The upright bar reaches beyond the frame above and below. */
const compared = (isActive: boolean) =>
  add(isActive ? cut(rect(2, 4, 20, 16, 1), rect(9, 0, 6, 24)) : rectFrame(2, 4, 20, 16), rect(11, 1, 2, 22));

export const marking = {
  ...pair('bookmark', (grid) => ({ body: solid(bookmark(grid)) })),
  ...forms('compare', compared),
  ...pair('filter', (grid) => ({ body: solid(funnel(grid)) })),
  ...pair('flag', (grid) => ({ body: solid(flag(grid)), keep: pole(grid) })),
  ...pair('lock', (grid) => padlock(grid, false)),
  ...pair('pin', pin),
  ...forms('star', favourite, [M, S]),
  ...pair('thumb-down', thumb(true)),
  ...pair('thumb-up', thumb(false)),
  ...pair('unlock', (grid) => padlock(grid, true), [M]),
};

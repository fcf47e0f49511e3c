/*
 * Draws the weather icons, with fire, flashlight and sparkles among them. Several are built as
 * bodies, functions that return the shape shrunk by an inset, so each part of such a body has to
 * move by the same amount. Finished shapes and helper results meet in the closing table, where an
 * entry may also be a list of shapes that become separate paths.
 */
import { add, both, type Corner, cut, disc, polygon, rect, type Shape, turn } from '~/ui/kit/icons/kernel/shapes';
import { type Body, blob, drawn, forms, type Grid, M, outlined, pair, round, S, solid, sparkle } from './signs';

/**
 * The tip is a right angle whose sides touch the disc at 45 degrees, so every number follows from
 * the radius: 13 - 9 * √2 = 0.272 for the tip. An inset of 2 gives radius 7 and a tip at 3.1, and
 * the sides still touch.
 */
const drop: Body = (inset) =>
  add(
    disc(12, 13, 9 - inset),
    polygon([
      [12, 0.272 + inset * Math.SQRT2],
      [18.364 - inset * Math.SQRT1_2, 6.636 + inset * Math.SQRT1_2],
      [12, 13],
      [5.636 + inset * Math.SQRT1_2, 6.636 + inset * Math.SQRT1_2],
    ]),
  );

const flame = blob([
  [11, 1.5],
  [12.8, 5],
  [15.8, 8.4],
  [17, 10.6],
  [18, 9.2],
  [19.6, 14.5],
  [18.3, 19.8],
  [12, 23],
  [5.7, 19.8],
  [4.4, 14.5],
  [6.6, 9.5],
  [9.7, 6],
]);
const tongue = blob([
  [10.8, 7],
  [13, 11],
  [15.2, 13.5],
  [16.3, 16.5],
  [14.5, 20],
  [12, 20.9],
  [8.4, 19.3],
  [6.8, 15.5],
  [8.6, 11.2],
]);

const bolt: Corner[] = [
  [13, 0],
  [13, 9],
  [21, 9],
  [11, 24],
  [11, 15],
  [4, 15],
];
const smallBolt: Corner[] = [
  [13, 1],
  [13, 10],
  [20, 10],
  [11, 23],
  [11, 14],
  [4, 14],
];

const crescent = ({ size }: Grid): Body => {
  const [middle, radius, x, y, bite] = size === 24 ? [12, 10, 17, 7, 7] : [8, 7, 12, 4, 5];
  // The inset shrinks the disc but widens the bite, so the crescent gets thinner from both flanks.
  return (inset) => cut(disc(middle, middle, radius - inset), disc(x, y, bite + inset));
};

/** One large star with small ones to its right. */
const sparks = (isActive: boolean, grid: Grid) => {
  const [large, ...small] =
    grid === M
      ? [sparkle(8, 12, 14, 2), sparkle(17, 5, 6), sparkle(18, 18, 8)]
      : [sparkle(6, 10, 10, 2), sparkle(12, 4, 6)];
  const pieces = [drawn({ body: large }, isActive), ...small.map((star) => star(0))];
  // The large grid joins the stars into one path; the small one keeps a path for each.
  return grid === M ? add(...pieces) : pieces;
};

const sun = (isActive: boolean, grid: Grid) => {
  const { middle } = grid;
  const [radius, ray] = grid === M ? [6, rect(11, 1, 2, 3)] : [4, rect(7, 1, 2, 2)];
  // The ray stands above the disc and is turned about the middle, so index 2 is the one at 3
  // o'clock. The gap to the disc is 2 on the large grid and 1 on the small one.
  const rays = Array.from({ length: 8 }, (_, index) => turn(ray, index * 45, middle, middle));
  const pieces = [drawn({ body: round(middle, middle, radius) }, isActive), ...rays];
  return grid === M ? add(...pieces) : pieces;
};

/**
 * A radius of 4 on a tube 8 wide makes its top a half circle. Tube and bulb take the same inset,
 * so they stay joined.
 */
const thermometer: Body = (inset) =>
  add(
    solid([
      [8, 1, 4],
      [16, 1, 4],
      [16, 17],
      [8, 17],
    ])(inset),
    disc(12, 16, 7 - inset),
  );
const glass: Shape = outlined({ body: thermometer });

export const weather = {
  ...pair('drop', () => ({ body: drop }), [M]),
  'fire-active-m': flame,
  'fire-m': cut(flame, tongue),
  'flashlight-active-m': polygon(smallBolt),
  'flashlight-m': outlined({ body: solid(bolt) }),
  ...pair('moon', (grid) => ({ body: crescent(grid) })),
  ...forms('sparkling', sparks, [M, S]),
  ...forms('sun', sun, [M, S]),
  'temp-cold-m': add(glass, both(disc(12, 16, 4), rect(0, 16, 24, 8))),
  'temp-hot-m': add(glass, disc(12, 16, 4), rect(11, 5, 2, 11)),
};

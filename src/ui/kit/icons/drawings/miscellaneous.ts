/*
 * Draws signs that fit no other group, such as tools, a key, a bulb, a plug and placeholders.
 * Slanting objects are drawn upright or level and then turned, so their coordinates may lie
 * outside the field before the turn. Entries are either one joined shape or a list of separate
 * pieces.
 */
import {
  add,
  both,
  cut,
  disc,
  line,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { bolt, cross, type Grid, M, outlined, S } from './signs';

/** Both tools are drawn upright about the middle and then turned: head up, handle down. */
const wrench = cut(add(disc(12, 3.5, 5), rect(10.5, 4, 3, 19.5, 1.5)), rect(10.5, -3, 3, 7));
const screwdriver = add(
  rect(9.5, 15, 5, 9, 1.5),
  rect(11, 2, 2, 14),
  polygon([
    [10, -1.5],
    [14, -1.5],
    [13, 3],
    [11, 3],
  ]),
);

const gavel = turn(add(rectFrame(3.9, 1, 5.6, 8.5), rect(9, 4, 8, 2)), 45, 7, 5);

/**
 * The inner diamond is 2.3 lower at the top but 4.2 further in at the sides; as the edges slope 6
 * in 11, both leave a border about 2 wide.
 */
const cap = add(
  cut(
    polygon([
      [12, 3],
      [23, 9],
      [12, 15],
      [1, 9],
    ]),
    polygon([
      [12, 5.3],
      [18.8, 9],
      [12, 12.7],
      [5.2, 9],
    ]),
  ),
  line([
    [6, 11],
    [6, 16, 2],
    [12, 19.5, 4],
    [18, 16, 2],
    [18, 11],
  ]),
  rect(21, 9, 2, 8),
);

/**
 * Turned about the ring's centre, so the ring stays in place while the shaft swings to the upper
 * right. The shaft starts at 12, inside the ring's ink, which reaches 13.
 */
const key = add(
  ring(7.5, 16.5, 5.5),
  turn(add(rect(12, 15.5, 14, 2), rect(19, 17, 2, 3.5), rect(23, 17, 2, 3.5)), -45, 7.5, 16.5),
);

/** A bulb above its foot; the slot between them is narrower in the small picture. */
const bulb = ({ size, middle }: Grid) => {
  const [y, radius, half, neck, foot] = size === 24 ? [9, 8, 4, 18, 20] : [6.5, 5.5, 3, 12, 13];
  // The inset narrows the neck on both sides and raises its lower end, so that outline and inside
  // keep the same distance all round.
  const body = (inset: number): Shape =>
    add(disc(middle, y, radius - inset), rect(middle - half + inset, y, 2 * (half - inset), neck - y - inset));
  return add(outlined({ body }), rect(middle - half, foot, 2 * half, 2));
};

/**
 * The cross is clipped midway in the ring's border, so its arms join the ring without passing it.
 */
const crossed = (middle: number, radius: number) =>
  add(ring(middle, middle, radius), both(cross(middle, middle, radius), disc(middle, middle, radius - 1)));
/** The disc without the cross: four pieces. */
const wedges = ({ middle, from }: Grid) => {
  // The square's corner lands 1 unit straight below the middle, with its sides 0.71 from the
  // diagonals. The four turned copies therefore leave gaps about 1.4 wide.
  const quarter = turn(rect(middle + Math.SQRT1_2, middle + Math.SQRT1_2, middle, middle), 45, middle, middle);
  const wedge = both(disc(middle, middle, middle - from + 1), quarter);
  return [0, 90, 180, 270].map((degrees) => turn(wedge, degrees, middle, middle));
};

const plug = add(
  rect(3, 1, 2, 4),
  rect(9, 1, 2, 4),
  rectFrame(1, 4, 12, 7),
  line([
    [7, 10.5],
    [7, 14, 1.5],
    [15, 14],
  ]),
);

/**
 * In `tools-m` a strip of 6 along the wrench is cut from the screwdriver, which leaves 1.5 free on
 * either side of the handle of 3.
 */
export const miscellaneous = {
  'auction-s': [rect(1, 13, 8, 2), gavel],
  'graduation-cap-m': cap,
  'key-m': key,
  'lightbulb-flash-m': add(bulb(M), bolt(12, 9, 11)),
  'lightbulb-m': add(bulb(M), rect(11, 10, 2, 7)),
  'lightbulb-s': add(bulb(S), rect(7, 7, 2, 4)),
  'placeholder-active-m': wedges(M),
  'placeholder-active-s': wedges(S),
  'placeholder-m': crossed(12, 10),
  'placeholder-s': crossed(8, 7),
  'placeholder-xs': crossed(6, 5),
  'plug-s': [disc(7, 7.5, 1), plug],
  'resize-handle-s': [
    line([
      [2, 14],
      [14, 2],
    ]),
    line([
      [8, 14],
      [14, 8],
    ]),
  ],
  'tools-m': add(turn(wrench, -45, 12, 12), cut(turn(screwdriver, 45, 12, 12), turn(rect(9, 0, 6, 24), -45, 12, 12))),
};

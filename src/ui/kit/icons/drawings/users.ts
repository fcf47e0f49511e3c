/*
 * Draws the icons of people, a robot, a card and a wheelchair from discs, rings and boxes. The
 * user figures share one builder that returns head, shoulders and a mask; its callers trim these
 * to fit a sign or to set a second figure behind the first. The closing table files the results
 * under their icon keys.
 */
import { add, both, cut, disc, line, rect, ring, type Shape, turn } from '~/ui/kit/icons/kernel/shapes';
import { box, check, cross, forms, type Grid, gear, M, pair, plus, S } from './signs';

/** A head above shoulders that are open at the bottom, or a solid disc above a half disc. */
const bust = (isActive: boolean, { size }: Grid, x = size / 2, reach = size === 24 ? 8 : 6) => {
  const [headY, head, bottom] = size === 24 ? [7, 5, 22] : [4.5, 3.5, 15];
  const part = isActive ? disc : ring;
  /** What covers the part of a figure behind this one, with a gap. */
  const cover = (gap: number) => add(disc(x, headY, head + gap), disc(x, bottom, reach + gap));
  // The shoulders are the upper half of a circle centred on the bottom line. On the 24 grid that
  // is y 22 with reach 8, so they rise to y 14 and stay 2 below the head, which ends at 12.
  return { head: part(x, headY, head), shoulders: both(part(x, bottom, reach), rect(0, 0, size, bottom)), cover };
};
const user = (isActive: boolean, grid: Grid) => {
  const { head, shoulders } = bust(isActive, grid);
  return add(head, shoulders);
};

/** The right half of the shoulders makes room for a sign. */
const userWith = (sign: Shape, stub = 13, isActive = false) => {
  // `stub` is the x where the shoulders stop. The ring of the forbid sign starts at x 12, so its
  // stub of 11 leaves a gap of 1.
  const { head, shoulders } = bust(isActive, M);
  return add(head, both(shoulders, rect(0, 0, stub, 24)), sign);
};

const userGroup = (isActive: boolean, grid: Grid) => {
  // Both figures keep one unit from the grid's sides: x 1 to 17 and 7 to 23 on the large grid, 1
  // to 11 and 5 to 15 on the small one.
  const [x, behind, reach, gap] = grid === M ? [9, 15, 8, 2] : [6, 10, 5, 1.5];
  const front = bust(isActive, grid, x, reach);
  const rear = bust(isActive, grid, behind, reach);
  const hidden = add(front.cover(gap), rect(0, 0, x + 2, grid.middle));
  return add(front.head, front.shoulders, cut(add(rear.head, rear.shoulders), hidden));
};

const card = {
  body: box(1, 4, 22, 16),
  marks: add(disc(8, 9.8, 2.3), both(disc(8, 17, 4), rect(0, 0, 24, 16.5)), rect(14, 9, 6, 2), rect(14, 13, 4, 2)),
};

const robot = {
  body: box(4, 7, 16, 14, 3),
  marks: add(disc(9, 14, 1.5), disc(15, 14, 1.5)),
  keep: add(rect(11, 4, 2, 4), disc(12, 3, 2), rect(0, 11, 3, 6), rect(21, 11, 3, 6)),
};

/**
 * The cut takes the upper right quarter out of the wheel alone, so the seated figure passes
 * through the opening uncut.
 */
const wheelchair = (isActive: boolean) =>
  add(
    disc(15, 4, 2.5),
    line([
      [14.3, 7.5],
      [12.5, 14],
      [18, 14],
      [20, 21],
    ]),
    line([
      [14, 8.5],
      [10.8, 10.5],
    ]),
    cut(isActive ? disc(9, 16, 6) : ring(9, 16, 6), rect(9, 0, 15, 16)),
  );

/**
 * The bar reaches 4.5 from the centre, between the ring's inner radius of 3 and its outer 5, so
 * its ends merge into the band without sticking out.
 */
const prohibition = add(ring(17, 17, 5), turn(rect(12.5, 16, 9, 2), -45, 17, 17));

export const users = {
  ...pair('robot', () => robot, [M]),
  ...forms('user', user, [M, S]),
  'user-add-m': userWith(plus(18, 18, 4)),
  ...pair('user-card', () => card, [M]),
  'user-check-m': userWith(check(17.5, 18, 8.5)),
  'user-forbid-m': userWith(prohibition, 11),
  ...forms('user-group', userGroup, [M, S]),
  'user-remove-m': userWith(cross(18, 18, 5)),
  ...forms('user-settings', (isActive) => userWith(gear(17, 17, 5.6, isActive ? 1 : 1.5), 10, isActive)),
  ...forms('wheelchair', wheelchair),
};

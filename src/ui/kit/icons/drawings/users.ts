import { add, both, cut, disc, line, rect, ring, type Shape, turn } from '../kernel/shapes';
import { check, cross, filled, type Grid, gear, M, outlined, pair, plus, S, sized } from './signs';
import { box } from './system';

/** A head above shoulders that are open at the bottom, or a solid disc above a half disc. */
const bust = ({ size }: Grid, isActive: boolean, x = size / 2): { head: Shape; shoulders: Shape } => {
  const [headY, head, shoulderY, reach, bottom] = size === 24 ? [7, 5, 22, 8, 22] : [4.5, 3.5, 15, 6, 15];
  const arch = isActive ? disc(x, shoulderY, reach) : ring(x, shoulderY, reach);
  return {
    head: isActive ? disc(x, headY, head) : ring(x, headY, head),
    shoulders: both(arch, rect(0, 0, size, bottom)),
  };
};
const user = (isActive: boolean) => (grid: Grid) => {
  const { head, shoulders } = bust(grid, isActive);
  return add(head, shoulders);
};

/** The right half of the shoulders makes room for a sign. */
const userWith = (sign: Shape, isActive = false, stub = 13) => {
  const { head, shoulders } = bust(M, isActive, 11);
  return add(head, both(shoulders, rect(0, 0, stub, 24)), sign);
};

const userGroup = (isActive: boolean) => (grid: Grid) => {
  const isLarge = grid.size === 24;
  const [x, behind] = isLarge ? [9, 15] : [6, 10];
  const front = bust(grid, isActive, x);
  const rear = bust(grid, isActive, behind);
  const gap = isLarge ? 2 : 1.5;
  const [headY, head, shoulderY, reach] = isLarge ? [7, 5, 22, 8] : [4.5, 3.5, 15, 6];
  return add(
    front.head,
    front.shoulders,
    cut(rear.head, disc(x, headY, head + gap), rect(0, 0, x + 2, 12)),
    cut(rear.shoulders, disc(x, shoulderY, reach + gap)),
  );
};

const card = {
  body: box(1, 4, 22, 16),
  marks: add(disc(8, 9.8, 2.3), both(disc(8, 17, 4), rect(0, 0, 24, 16.5)), rect(14, 9, 6, 2), rect(14, 13, 4, 2)),
};

const robot = {
  body: box(5, 7, 14, 14, 3),
  marks: add(disc(9.3, 14, 1.6), disc(14.7, 14, 1.6)),
  keep: add(rect(11, 4, 2, 4), disc(12, 3, 2), rect(1, 11, 3, 6), rect(20, 11, 3, 6)),
};

const wheelchair = (isActive: boolean) => {
  const wheel = isActive ? disc(9, 15.5, 7) : ring(9, 15.5, 7);
  return add(
    disc(14.5, 3, 2.5),
    line([
      [13.5, 6.5],
      [11.5, 13],
      [18, 13],
      [20, 20.5],
    ]),
    line([
      [13, 8],
      [7.5, 8.5],
      [6, 11],
    ]),
    cut(wheel, rect(9, 0, 15, 15.5), turn(rect(9, 15.5, 12, 2), 0, 9, 15.5)),
  );
};

const prohibition = add(ring(17.5, 17.5, 5.5), turn(rect(12.5, 16.5, 10, 2), -45, 17.5, 17.5));

export const users = {
  'robot-active-m': filled(robot),
  'robot-m': outlined(robot),
  'user-active-m': user(true)(M),
  'user-active-s': user(true)(S),
  'user-add-m': userWith(plus(18, 18, 5)),
  ...pair('user-card', () => card, [M]),
  'user-check-m': userWith(check(18, 18, 10)),
  'user-forbid-m': userWith(prohibition, false, 10),
  'user-group-active-m': userGroup(true)(M),
  'user-group-active-s': userGroup(true)(S),
  ...sized('user-group', userGroup(false)),
  ...sized('user', user(false)),
  'user-remove-m': userWith(cross(18, 18, 5.5)),
  'user-settings-active-m': userWith(gear(17.5, 17.5, 5.8, 1, 6), true, 10.5),
  'user-settings-m': userWith(gear(17.5, 17.5, 5.8, 1.5, 6), false, 10.5),
  'wheelchair-active-m': wheelchair(true),
  'wheelchair-m': wheelchair(false),
};

import { add, cut, disc, polygon, rect, turn } from '../kernel/shapes';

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

export const miscellaneous = {
  'tools-m': add(turn(wrench, -45, 12, 12), cut(turn(screwdriver, 45, 12, 12), turn(rect(9, 0, 6, 24), -45, 12, 12))),
};

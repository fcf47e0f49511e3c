import { add, both, cut, disc, line, polygon, rect, rectFrame, ring, type Shape, turn } from '../kernel/shapes';
import { cross, type Grid, M, outlined, S } from './signs';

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

const key = add(
  ring(7.5, 16.5, 5.5),
  turn(add(rect(12, 15.5, 14, 2), rect(19, 17, 2, 3.5), rect(23, 17, 2, 3.5)), -45, 7.5, 16.5),
);

const bulb = ({ size, middle }: Grid) => {
  const [y, radius, neck, foot] = size === 24 ? [9, 8, 18, 22] : [6, 5.5, 11.5, 15];
  const half = size === 24 ? 4 : 3;
  const body = (inset: number): Shape =>
    add(disc(middle, y, radius - inset), rect(middle - half + inset, y, 2 * half - 2 * inset, neck - y - inset));
  return add(
    outlined({ body }),
    cut(
      rect(middle - half, neck - 0.5, 2 * half, foot - neck + 0.5, 1),
      rect(middle - half, neck + (size === 24 ? 1 : 0.8), 2 * half, size === 24 ? 1 : 0.8),
    ),
  );
};
const filament = ({ size, middle }: Grid) =>
  size === 24 ? rect(middle - 1, 10, 2, 7) : rect(middle - 0.75, 7, 1.5, 4);
const bolt = polygon([
  [13, 4],
  [8.5, 10.5],
  [11.3, 10.5],
  [11, 15],
  [15.5, 8.5],
  [12.7, 8.5],
]);

const crossed = (size: number) => {
  const [middle, radius, width] = size === 24 ? [12, 10, 2] : size === 16 ? [8, 7, 1.7] : [6, 5, 1.2];
  return add(
    ring(middle, middle, radius, width),
    both(cross(middle, middle, radius, width), disc(middle, middle, radius - width / 2)),
  );
};
const wedges = ({ middle, from }: Grid) => cut(disc(middle, middle, middle - from + 1), cross(middle, middle, 20));

const plug = add(
  rect(3.5, 1, 2, 4),
  rect(8.5, 1, 2, 4),
  rectFrame(1.5, 4, 11, 7),
  disc(7, 7.5, 1),
  line([
    [7, 10.5],
    [7, 14, 1.5],
    [15, 14],
  ]),
);

export const miscellaneous = {
  'auction-s': add(rect(1, 13, 8, 2), gavel),
  'graduation-cap-m': cap,
  'key-m': key,
  'lightbulb-flash-m': add(bulb(M), bolt),
  'lightbulb-m': add(bulb(M), filament(M)),
  'lightbulb-s': add(bulb(S), filament(S)),
  'placeholder-active-m': wedges(M),
  'placeholder-active-s': wedges(S),
  'placeholder-m': crossed(24),
  'placeholder-s': crossed(16),
  'placeholder-xs': crossed(12),
  'plug-s': plug,
  'resize-handle-s': add(
    line([
      [2, 14],
      [14, 2],
    ]),
    line([
      [8, 14],
      [14, 8],
    ]),
  ),
  'tools-m': add(turn(wrench, -45, 12, 12), cut(turn(screwdriver, 45, 12, 12), turn(rect(9, 0, 6, 24), -45, 12, 12))),
};

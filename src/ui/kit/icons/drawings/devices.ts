import { add, cut, disc, rect, type Shape } from '../kernel/shapes';

/** Three puffs on a flat base, each drawn in by `inset`. */
function cloud(inset: number): Shape {
  return add(
    disc(7, 14, 6 - inset),
    disc(12, 10, 7 - inset),
    disc(18, 15, 5 - inset),
    rect(7, 11 + inset, 11, 9 - 2 * inset),
  );
}

export const devices = {
  'cloud-m': cut(cloud(0), cloud(2)),
};

/*
 * Draws the medical and laboratory icons on the 24-unit grid and gathers them in one record keyed
 * by picture name. Where a figure has a body that can be inset, marks and a part kept in both
 * forms, `pair` makes the outlined picture and its solid "-active" twin from it. The pulse and
 * stethoscope pictures are put together by hand from the same building blocks.
 */
import {
  add,
  arc,
  both,
  type Corner,
  cut,
  disc,
  line,
  mirror,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { type Body, box, M, outlined, pair, plus, solid } from './signs';

const flask = {
  body: solid([
    [10, 8],
    [14, 8],
    [21, 22, 2],
    [3, 22, 2],
  ]),
  keep: add(
    rect(8, 2, 8, 2),
    rect(9, 3, 2, 6),
    rect(13, 3, 2, 6),
    polygon([
      [9.5, 8],
      [14.5, 8],
      [15.5, 11],
      [8.5, 11],
    ]),
  ),
};

/** Two lobes above a point. Inside, the notch between them is rounder than outside. */
const heart: Body = (inset) => {
  const [x, y, radius] = [7.5, 8.5, 5.5 - inset];
  const lobe = disc(x, y, radius);
  // Here, at 45 degrees down the lobe, its tangent slopes by 45 degrees too, so the straight side
  // leaves the circle without a kink. The tip is at y 20.78 with inset 0 and at 17.95 with inset
  // 2, which keeps the border 2 wide.
  const [edgeX, edgeY] = [x - radius * Math.SQRT1_2, y + radius * Math.SQRT1_2];
  const point = polygon([
    [edgeX, edgeY],
    [12, edgeY + 12 - edgeX],
    [24 - edgeX, edgeY],
    [24 - x, y],
    [12, 5.4 + inset * 1.2],
    [x, y],
  ]);
  return add(lobe, mirror(lobe, 12), point);
};
/** Its lower sides are curved. */
const roundHeart: Body = (inset) =>
  both(
    add(heart(inset), rect(0, 8.5, 24, 14)),
    add(rect(0, 0, 24, 8.5), both(disc(15.45, 8.5, 13.45 - inset), disc(8.55, 8.5, 13.45 - inset))),
  );
const pulse: Corner[] = [
  [1, 12],
  [6, 12],
  [8.5, 7.5],
  [11.5, 16.5],
  [13.5, 12],
  [17, 12],
];

const tilted = (shape: Shape) => turn(shape, -30, 12, 8);
/**
 * What is kept is drawn over the hollow body as well, so the arm is cut back by the tube and by a
 * disc of 4.5. That is half a unit less than the base's radius of 5, so the arm still joins its
 * rim.
 */
const microscope = {
  body: ((inset) =>
    add(tilted(box(9, 1, 6, 10)(inset)), both(disc(8, 19, 5 - inset), rect(0, 0, 24, 20 - inset)))) as Body,
  keep: add(
    tilted(rect(10.5, 11, 3, 2.5)),
    cut(arc(12.5, 13, 9.5, 120, 215), tilted(rect(9, 1, 6, 10)), disc(8, 19, 4.5)),
    turn(rect(13, 15.5, 9, 2), -30, 17, 16),
    rect(4, 20, 17, 2),
  ),
};

const stethoscope = {
  body: ((inset) => disc(19, 15, 3 - inset)) as Body,
  keep: add(
    line([
      [8, 4],
      [5, 4, 1],
      [5, 14, 5],
      [15, 14, 5],
      [15, 4, 1],
      [12, 4],
    ]),
    line([
      [10, 13],
      [10, 21, 4.5],
      [19, 21, 4.5],
      [19, 17.5],
    ]),
  ),
};

export const science = {
  ...pair(
    'first-aid-kit',
    () => ({ body: box(2, 5, 20, 16), marks: plus(12, 13, 4), keep: cut(rectFrame(7, 1, 10, 6), rect(9, 3, 6, 9)) }),
    [M],
  ),
  ...pair('flask', () => flask, [M]),
  ...pair('heart', () => ({ body: heart }), [M]),
  'heart-pulse-active-m': cut(roundHeart(0), line(pulse)),
  'heart-pulse-m': add(
    cut(
      outlined({ body: roundHeart }),
      line(
        [
          [0, 12],
          [6, 12],
        ],
        5.5,
      ),
    ),
    line(pulse),
  ),
  ...pair('microscope', () => microscope, [M]),
  'stethoscope-active-m': add(stethoscope.body(0), stethoscope.keep),
  'stethoscope-m': add(cut(stethoscope.keep, disc(19, 15, 2.5)), ring(19, 15, 3)),
};

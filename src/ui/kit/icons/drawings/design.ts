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
} from '../kernel/shapes';
import { arrow, type Body, type Grid, M, pair, plus, solid, spokes, triangle } from './signs';
import { box, round } from './system';

/** A guide line at the left with two bars against it. */
const alignedLeft = add(rect(1, 1, 2, 14), rect(5, 3, 10, 4), rect(5, 9, 6, 4));

const corner = add(rect(2, 2, 9, 9, 1), rect(13, 13, 9, 9, 1));
const middleSquare = rectFrame(7, 7, 10, 10, 0);

const canvas = ({ size, unit }: Grid) => {
  const [from, side] = size === 24 ? [5, 14] : [4, 8];
  const to = from + side;
  const reach = 3 * unit;
  const marks = [from, to - 2].flatMap((at) => [
    rect(at, from - 1 - reach, 2, reach),
    rect(at, to + 1, 2, reach),
    rect(from - 1 - reach, at, reach, 2),
    rect(to + 1, at, reach, 2),
  ]);
  return { body: box(from, from, side, side, 0), keep: add(...marks) };
};

/** Drawn upright, bristles down, and then turned. */
const brush = ({ size, middle }: Grid) => {
  const tilted = (shape: Shape) => turn(shape, 45, middle, middle);
  const [reach, top, band, bottom] = size === 24 ? [7.5, 8, 12, 21] : [5, 5, 8, 14.2];
  return {
    body: ((inset) => tilted(box(middle - reach, band - 2, 2 * reach, bottom - band + 2, 0)(inset))) as Body,
    keep: tilted(
      add(
        rectFrame(middle - reach, top - 2, 2 * reach, band - top + 2, 0),
        rectFrame(
          middle - (size === 24 ? 3 : 2.5),
          size === 24 ? 0 : -0.5,
          size === 24 ? 6 : 5,
          top + (size === 24 ? 0 : 0.5),
          0,
        ),
      ),
    ),
  };
};

const palette = {
  body: ((inset) => cut(disc(12, 12, 10 - inset), disc(19.5, 18.5, 5 + inset))) as Body,
  marks: add(disc(6.8, 11.5, 1.7), disc(11.5, 6.8, 1.7), disc(16.8, 10, 1.7)),
};

const compasses = (isActive: boolean) => {
  const leg = line([
    [12, 8],
    [5.5, 20.5],
    [3.5, 21.5],
  ]);
  return add(
    rect(11, 1, 2, 4),
    cut(add(leg, mirror(leg, 12)), disc(12, 7, 1.2)),
    isActive ? disc(12, 7, 3) : ring(12, 7, 3),
    arc(12, 7, 10.5, 10, 130),
  );
};

const crop = (isActive: boolean) => {
  const angle = line([
    [6, 1],
    [6, 18, 1],
    [16, 18],
  ]);
  const rest = rect(17.5, 17, 5.5, 2);
  const other = line([
    [8, 6],
    [18, 6, 1],
    [18, 23],
  ]);
  return add(angle, rest, rect(1, 5, 5, 2), other, ...(isActive ? [rect(5, 5, 14, 14)] : []));
};

const flipped = (() => {
  const dashes = add(...[2, 6.5, 11, 15.5, 20].map((y) => rect(11, y, 2, 2)));
  const wing: Corner[] = [
    [1.5, 4],
    [9.5, 12],
    [1.5, 20],
  ];
  const left = cut(polygon(wing), solid(wing)(2));
  return add(dashes, left, mirror(left, 12));
})();

const fourWay = add(
  plus(12, 12, 8),
  ...[0, 90, 180, 270].map((degrees) => turn(polygon(triangle(12, 2, 6.5, 4)), degrees, 12, 12)),
);

const rotation = add(
  rectFrame(2, 10, 12, 12),
  line([
    [8, 5],
    [18, 5, 3],
    [18, 11],
  ]),
  polygon([
    [13.5, 10],
    [22.5, 10],
    [18, 15],
  ]),
);

const ruler = solid([
  [2, 2, 1],
  [9, 2, 1],
  [9, 15],
  [22, 15, 1],
  [22, 22, 1],
  [2, 22, 1],
]);
const rule = {
  body: ruler,
  marks: both(
    ruler(0),
    add(
      ...[5.5, 9.5, 13.5].map((y, index) => rect(2, y, index === 1 ? 4.5 : 3.2, 1.5)),
      ...[9, 13, 17].map((x, index) => rect(x, index === 1 ? 17.5 : 18.8, 1.5, 5)),
    ),
  ),
};

const eyedropper = (isActive: boolean) => {
  const tube: Corner[] = [
    [8.5, 9],
    [15.5, 9],
    [15.5, 19],
    [12, 24],
    [8.5, 19],
  ];
  const shaft = isActive
    ? polygon(tube.map(([x, y]): Corner => [x, y === 9 ? 10 : y]))
    : cut(polygon(tube), solid(tube)(2));
  return turn(add(rect(8.5, -2, 7, 8, 3), rect(6, 5, 12, 3.5), shaft), 45, 12, 12);
};

const scaled = add(
  line([
    [8, 3],
    [3, 3, 1],
    [3, 21, 1],
    [21, 21, 1],
    [21, 16],
  ]),
  line([
    [8.5, 15.5],
    [19, 5],
  ]),
  polygon([
    [22, 2],
    [22, 9],
    [15, 2],
  ]),
  polygon([
    [6.5, 17.5],
    [6.5, 10.5],
    [13.5, 17.5],
  ]),
);

const scissors = add(
  cut(disc(4, 4, 3), disc(4, 4, 1)),
  cut(disc(4, 12, 3), disc(4, 12, 1)),
  line([
    [6, 10.3],
    [15, 3],
  ]),
  cut(
    line([
      [6, 5.7],
      [15, 13],
    ]),
    line(
      [
        [3, 12.8],
        [18, 0.6],
      ],
      4,
    ),
  ),
  line([
    [6, 5.7],
    [7.5, 6.9],
  ]),
);

const shapes = {
  body: ((inset) =>
    add(solid(triangle(12, 1.5, 10.5, 5.5))(inset), round(6.5, 17.5, 4.7)(inset), box(13, 13, 9, 9, 0)(inset))) as Body,
};

const swapped = {
  body: ((inset) => add(round(6.5, 6.5, 4.7)(inset), box(13, 13, 9, 9)(inset))) as Body,
  keep: (() => {
    const right = turn(arrow(18, 1, 9.5, 4), -90, 18, 6);
    return add(right, turn(right, 180, 12, 12));
  })(),
};

export const design = {
  'align-bottom-s': turn(alignedLeft, -90, 8, 8),
  'align-left-s': alignedLeft,
  'align-right-s': mirror(alignedLeft, 8),
  'align-top-s': turn(mirror(alignedLeft, 8), -90, 8, 8),
  'bring-to-front-m': add(cut(corner, rect(7, 7, 10, 10)), middleSquare),
  ...pair('canvas', canvas),
  ...pair('clean', brush),
  ...pair('color', () => palette, [M]),
  'compasses-active-m': compasses(true),
  'compasses-m': compasses(false),
  'crop-active-m': crop(true),
  'crop-m': crop(false),
  'flip-horizontal-m': flipped,
  'flip-vertical-m': turn(flipped, 90, 12, 12),
  'line-m': line([
    [3, 21],
    [21, 3],
  ]),
  'move-m': fourWay,
  ...pair('pentagon', () => ({ body: solid(spokes(12, 12.8, 5, [11], 1)) }), [M]),
  'rotate-clockwise-m': rotation,
  'rotate-counter-m': mirror(rotation, 12),
  ...pair('ruler', () => rule, [M]),
  'sample-color-active-m': eyedropper(true),
  'sample-color-m': eyedropper(false),
  'scale-m': scaled,
  'scissors-s': scissors,
  'send-to-back-m': add(corner, cut(middleSquare, corner)),
  ...pair('shape', () => shapes, [M]),
  ...pair('square', () => ({ body: box(2, 2, 20, 20) }), [M]),
  ...pair('swap', () => swapped, [M]),
  ...pair('text', () => ({ body: box(2, 2, 20, 20), marks: add(rect(7, 7, 10, 2), rect(11, 7, 2, 10)) }), [M]),
  ...pair('triangle', () => ({ body: solid(triangle(12, 2, 20.5, 10.7, 1)) }), [M]),
};

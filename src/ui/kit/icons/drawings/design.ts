/*
 * Composes the drawings of the design tools from kernel shapes, on a 24-unit grid and for some
 * icons also on a 16-unit one. Parts are built once as constants, in the order they depend on each
 * other, and the exported record turns, mirrors or cuts them into its entries. Where an icon has a
 * `body`, it is a function of an inset, so that one contour can be drawn again further in, while
 * `marks` and `keep` are finished shapes.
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
  move,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import {
  andOpposite,
  arrow,
  type Body,
  box,
  forms,
  fourTimes,
  type Grid,
  M,
  pair,
  plus,
  round,
  solid,
  spokes,
  triangle,
} from './signs';

/** A guide line at the left with two bars against it. */
const alignedLeft = add(rect(2, 2, 2, 12), rect(6, 5, 8, 2), rect(6, 9, 5, 2));

/**
 * The middle square spans 7 to 17 and overlaps both corner squares. Bringing it to the front
 * clears its whole area from them first, because its frame alone would let them show through.
 */
const corner = add(rect(2, 2, 9, 9, 1), rect(13, 13, 9, 9, 1));
const middleSquare = rectFrame(7, 7, 10, 10, 0);

const canvas = ({ size, px }: Grid) => {
  const [from, side] = size === 24 ? [5, 14] : [4, 8];
  const to = from + side;
  const reach = px(3);
  // Eight marks carry the box's edges on past its corners, 1 unit away from it. With `from` 5 and
  // `to` 19 they start at 5 and 17, since `to - 2` puts a 2-wide mark flush with the far edge.
  const marks = [from, to - 2].flatMap((at) => [
    rect(at, from - 1 - reach, 2, reach),
    rect(at, to + 1, 2, reach),
    rect(from - 1 - reach, at, reach, 2),
    rect(to + 1, at, reach, 2),
  ]);
  return { body: box(from, from, side, side, 0), keep: add(...marks) };
};

/** Drawn upright, bristles down, and then turned. */
const brush = (grid: Grid) => {
  const { middle } = grid;
  const tilted = (shape: Shape) => turn(shape, 45, middle, middle);
  // Neighbouring parts overlap so that no seam opens: on the large grid the handle ends at 8, the
  // band runs from 6 to 12 and the bristles start at 10.
  const [bristles, band, handle] =
    grid === M
      ? [box(5, 10, 14, 10.5, 0), rectFrame(5, 6, 14, 6, 0), rectFrame(9, 0, 6, 8, 0)]
      : [box(3.3, 6, 9.4, 7.7, 0), rectFrame(3.3, 3, 9.4, 5, 0), rectFrame(5.5, 0, 5, 5, 0)];
  return { body: ((inset) => tilted(bristles(inset))) as Body, keep: tilted(add(band, handle)) };
};

/**
 * The bite grows as the disc shrinks, which keeps the rim even along the notch: an inset of 2
 * gives radii 8 and 7.
 */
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
    arc(12, 7, 10.5, 0, 130),
  );
};

const crop = (isActive: boolean) => {
  const angle = line([
    [6, 1],
    [6, 18, 1],
    [15, 18],
  ]);
  const rest = rect(18, 17, 5, 2);
  const other = line([
    [9, 6],
    [18, 6, 1],
    [18, 23],
  ]);
  return add(angle, rest, rect(1, 5, 5, 2), other, ...(isActive ? [rect(5, 5, 14, 14)] : []));
};

const flipped = (() => {
  const dashes = add(...[3, 7, 11, 15, 19].map((y) => rect(11, y, 2, 2)));
  const wing: Corner[] = [
    [1.5, 4],
    [9.5, 12],
    [1.5, 20],
  ];
  const left = cut(polygon(wing), solid(wing)(2));
  return add(dashes, left, mirror(left, 12));
})();

const fourWay = add(plus(12, 12, 8), fourTimes(polygon(triangle(12, 2, 6.5, 4)), M));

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
  [10, 2, 1],
  [10, 14],
  [22, 14, 1],
  [22, 22, 1],
  [2, 22, 1],
]);
/**
 * Ticks along the foot reach down to 23, past the ruler's edge at 22, so `both` trims them to the
 * L shape. The middle tick of each side is one unit longer.
 */
const rule = {
  body: ruler,
  marks: both(
    ruler(0),
    add(
      ...[5, 9, 13].map((y, index) => rect(2, y, index === 1 ? 5 : 4, 2)),
      ...[9, 13, 17].map((x, index) => rect(x, index === 1 ? 17 : 18, 2, 5)),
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
  // Drawn upright it is taller than the grid and fits only along the diagonal: the tip lands at
  // 25.4, which is 13.4 from the middle, and the turn brings it to about (2.5, 21.5).
  const upright = add(rect(8.5, -2, 7, 8, 3), rect(6, 5, 12, 3.5), shaft);
  return turn(move(upright, 0, 1.4), 45, 12, 12);
};

const scale = add(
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

/**
 * The second blade is cut by a wider line along the path of the first, so the first seems to pass
 * over it. The last short line then narrows that gap on the handle side.
 */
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
    add(solid(triangle(12, 1.5, 10.5, 5.5))(inset), round(6.5, 17.5, 4.5)(inset), box(13, 13, 9, 9, 0)(inset))) as Body,
};

const swapped = {
  body: ((inset) => add(round(6.5, 6.5, 4.5)(inset), box(13, 13, 9, 9)(inset))) as Body,
  keep: (() => {
    // The arrow is drawn pointing down and turned about (18, 6), which lays it along y = 6 from x
    // = 13 to 21.5, in the corner the disc and the box leave free.
    const right = turn(arrow(18, 1, 9.5, 4), -90, 18, 6);
    return andOpposite(right, M);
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
  ...forms('compasses', compasses),
  ...forms('crop', crop),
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
  ...forms('sample-color', eyedropper),
  'scale-m': scale,
  'scissors-s': scissors,
  'send-to-back-m': add(corner, cut(middleSquare, corner)),
  ...pair('shape', () => shapes, [M]),
  ...pair('square', () => ({ body: box(2, 2, 20, 20) }), [M]),
  ...pair('swap', () => swapped, [M]),
  ...pair('text', () => ({ body: box(2, 2, 20, 20), marks: add(rect(7, 7, 10, 2), rect(11, 7, 2, 10)) }), [M]),
  ...pair('triangle', () => ({ body: solid(triangle(12, 2.5, 21, 10.7, 1)) }), [M]),
};

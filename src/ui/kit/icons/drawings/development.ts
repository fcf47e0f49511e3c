/*
 * Composes the drawings for code, version control, data and windows. Small builders take a state,
 * a grid or plain measures, and the exported record calls them with the numbers for each icon.
 * Outlines come about in two ways: a contour goes to `outlined` or `pair` as a `body`, or a
 * builder cuts the inset contour out of the full one itself. Whatever is cut away must be cut
 * before the parts that should stay whole are added.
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
import { type Body, box, ellipse, filled, type Grid, M, outlined, pair, perGrid, S, solid, spokes } from './signs';

const at = ({ size, middle }: Grid) => {
  const [outer, inner, width] = size === 24 ? [10, 4.5, 2] : [7, 3.5, 1.7];
  // The stem stands on the right edge of the inner ring. The last arc is fitted between the stem
  // and the outer arc: on the large grid the stem starts at 14.5 and the outer edge is 22, so its
  // centre is 18.25 and its radius 3.75.
  const stem = middle + inner - width;
  return add(
    arc(middle, middle, outer, 50, 360, width),
    ring(middle, middle, inner, width),
    rect(stem, middle - inner, width, inner),
    arc((stem + middle + outer) / 2, middle, (middle + outer - stem) / 2, 0, 180, width),
  );
};

/**
 * The corners lie 11 from the middle, which sets the lengths passed to `fork`: 14 overshoots the
 * edge so that a cut goes right through, 11 is trimmed to the hexagon, and 6.5 ends inside.
 */
const hexagon = solid(spokes(12, 12, 6, [11], 0.5));
/** From the middle to every second corner. */
const fork = (length: number) =>
  add(...[60, 180, 300].map((degrees) => turn(rect(11, 12 - length, 2, length), degrees, 12, 12)), disc(12, 12, 1.15));

/** Three legs a side; the outer ones start `apart` from the middle one and slant away from it. */
const legs = (slant: number, apart: number) => {
  const leg = rect(17, 12, 5, 2);
  // The pivot lies on the leg's own centre line near its inner end, so the foot swings out while
  // the joint stays at the body.
  const outer = turn(move(leg, 0, apart), slant, 18, 13 + apart);
  const side = add(leg, outer, turn(move(leg, 0, -apart), -slant, 18, 13 - apart));
  return add(side, mirror(side, 12));
};
const shell = solid([
  [6, 8, 1],
  [18, 8, 1],
  [18, 22, 6],
  [6, 22, 6],
]);
/**
 * The head is the part of a disc above y = 9 and overlaps the shell, which starts at 8. At an
 * inset of 2 the shell starts at 10, so a strip is left between head and shell.
 */
const beetle: Body = (inset) => add(both(disc(12, 8, 5 - inset), rect(0, 0, 24, 9)), shell(inset));
const bug = (isActive: boolean) => {
  const middleLine = rect(11, 14, 2, 8);
  const body = isActive
    ? cut(beetle(0), middleLine)
    : add(cut(beetle(0), beetle(2)), both(add(rect(6, 8, 12, 2), middleLine), beetle(0)));
  return add(body, legs(30, 4.5));
};

/** The bar runs from leg to leg, with a gap on its upper side. */
const deBug = (isActive: boolean) => {
  const bar = line([
    [3, 4],
    [21, 22],
  ]);
  const body = isActive ? beetle(0) : cut(beetle(0), beetle(2));
  // The strip first lies on the bar, whose line passes through (12, 13). Moving it by √2 right and
  // up shifts it 2 units across the bar, so it clears a band on the upper side only.
  const gap = move(turn(rect(-4, 12, 32, 2), 45, 12, 13), Math.SQRT2, -Math.SQRT2);
  return add(cut(add(body, legs(45, 6)), gap), bar);
};

const codeSign = (x: number, y: number, reach: number, half: number) => {
  const right = line([
    [x + reach - half, y - half],
    [x + reach, y],
    [x + reach - half, y + half],
  ]);
  return add(
    right,
    mirror(right, x),
    line([
      [x + 0.9, y - half - 0.8],
      [x - 0.9, y + half + 0.8],
    ]),
  );
};

/** A cylinder of two bands under an elliptical top. */
const cylinder = ({ size, middle }: Grid) => {
  const [width, height, top, step] = size === 24 ? [18, 6, 5, 6.5] : [13, 4.4, 3.3, 4.6];
  // `shrink` is taken off the full width, and less off the height, to keep the ellipse flat. A
  // column is a rectangle closed below by such a face.
  const face = (y: number, shrink = 0) => ellipse(middle, y, width - shrink, height - shrink * 0.8);
  const column = (from: number, to: number, shrink = 0) =>
    add(rect(middle - (width - shrink) / 2, from, width - shrink, to - from), face(to, shrink));
  const bottom = top + 2 * step;
  const outside = add(face(top), column(top, bottom));
  // Two columns that differ by 2 in length leave a curved band centred on `y`.
  const rim = (y: number) => cut(column(top, y + 1), column(top, y - 1));
  return { outside, face, column, rim, top, step, bottom };
};
const database = (grid: Grid) => {
  const { outside, face, column, rim, top, step } = cylinder(grid);
  // The hollow leaves out the top face, so the rim of the lid survives; the lid's own opening is
  // cut separately.
  const inside = cut(column(top, top + 2 * step - 0.2, 4), face(top, -0.01));
  return add(cut(outside, inside, face(top, 4)), both(rim(top + step), outside));
};
const solidDatabase = (grid: Grid) => {
  const { outside, rim, top, step } = cylinder(grid);
  return cut(outside, both(rim(top + 1), rect(0, top, 24, 24)), rim(top + step));
};

const branches = (isActive: boolean) => {
  const end = (x: number, y: number) => (isActive ? disc(x, y, 3) : ring(x, y, 3));
  // The stem runs into both of its end circles. The side branch loses everything left of x = 6, so
  // it ends within the stem and doesn't stick out beyond it.
  return add(
    end(6, 5),
    end(6, 19),
    end(18, 6),
    rect(5, 7.5, 2, 9),
    cut(
      line([
        [18, 8.5],
        [18, 13, 4],
        [6, 13],
      ]),
      rect(0, 0, 6, 24),
    ),
  );
};

const tree = {
  body: ((inset) => add(box(2, 2, 8, 6)(inset), box(13, 8, 9, 6)(inset), box(13, 16, 9, 6)(inset))) as Body,
  keep: add(
    line([
      [13.5, 19],
      [6, 19],
      [6, 7],
    ]),
    rect(6, 10, 7.5, 2),
  ),
};

const layer = (y: number): Corner[] => [
  [12, y - 6],
  [22.5, y],
  [12, y + 6],
  [1.5, y],
];
const lowerLayer = (y: number) =>
  line([
    [2, y],
    [12, y + 5.7],
    [22, y],
  ]);

const prompt = (x: number, y: number, half: number, bar: number) =>
  add(
    line([
      [x, y - half],
      [x + half, y],
      [x, y + half],
    ]),
    rect(x + half + 1, y + half - 1, bar, 2),
  );
const terminal = perGrid(
  { body: box(2, 3, 20, 18), marks: prompt(7.5, 11.5, 3.5, 5) },
  { body: box(1, 1, 14, 14), marks: prompt(5, 6, 2, 4) },
);

const titleMarks: Shape = add(rect(5, 6, 2, 2), rect(8, 6, 2, 2));

export const development = {
  'at-m': at(M),
  'at-s': at(S),
  'box-active-m': cut(hexagon(0), fork(14)),
  'box-m': outlined({ body: hexagon, marks: both(fork(11), hexagon(1)) }),
  'bug-active-m': bug(true),
  'bug-m': bug(false),
  'code-active-s': cut(rect(1, 1, 14, 14, 1), codeSign(8, 8, 5.3, 2.1)),
  ...pair('code-box', () => ({ body: box(2, 3, 20, 18), marks: codeSign(12, 12, 7.5, 3.2) }), [M]),
  'code-s': codeSign(8, 8, 6, 2.9),
  'database-active-m': solidDatabase(M),
  'database-active-s': add(database(S), cylinder(S).face(cylinder(S).top)),
  'database-m': database(M),
  'database-s': database(S),
  'de-bug-active-m': deBug(true),
  'de-bug-m': deBug(false),
  'git-branch-active-m': branches(true),
  'git-branch-m': branches(false),
  'instance-active-m': filled({ body: hexagon, marks: fork(6.5) }),
  'instance-m': outlined({ body: hexagon, marks: fork(6.5) }),
  ...pair('node-tree', () => tree, [M]),
  'stack-active-m': add(polygon(layer(8)), lowerLayer(12), lowerLayer(16)),
  'stack-m': add(outlined({ body: solid(layer(8)) }), lowerLayer(12), lowerLayer(16)),
  ...pair('terminal-box', terminal),
  'window-active-m': add(rectFrame(2, 3, 20, 18), cut(rect(2, 3, 20, 7, 1), titleMarks)),
  'window-m': add(rectFrame(2, 3, 20, 18), rect(3, 9, 18, 2), titleMarks),
};

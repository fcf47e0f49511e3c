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
import { type Body, ellipse, filled, type Grid, M, outlined, pair, S, solid, spokes } from './signs';
import { box } from './system';

const at = ({ size, middle }: Grid) => {
  const [outer, inner, width] = size === 24 ? [10, 4.5, 2] : [7, 3.5, 1.7];
  const stem = middle + inner - width;
  return add(
    arc(middle, middle, outer, 50, 360, width),
    ring(middle, middle, inner, width),
    rect(stem, middle - inner, width, inner),
    arc((stem + middle + outer) / 2, middle, (middle + outer - stem) / 2, 0, 180, width),
  );
};

const hexagon = solid(spokes(12, 12, 6, [11], 0.5));
/** From the middle to every second corner. */
const fork = (length: number) =>
  add(...[60, 180, 300].map((degrees) => turn(rect(11, 12 - length, 2, length), degrees, 12, 12)), disc(12, 12, 1.15));

const legs = (slant: number, onBody = 6.5) => {
  const side = add(
    ...[
      [-slant, 9],
      [0, 13.5],
      [slant, 18],
    ].map(([degrees, y]) => turn(rect(12 + onBody - 1, y! - 1, 5, 2), degrees!, 12 + onBody, y!)),
  );
  return add(side, mirror(side, 12));
};
const beetle: Body = (inset) => add(both(disc(12, 7, 5 - inset), rect(0, 0, 24, 8)), box(6, 7, 12, 15, 5.9)(inset));
const bug = (isActive: boolean) =>
  isActive
    ? add(cut(beetle(0), rect(11, 14, 2, 12)), legs(30))
    : add(cut(beetle(0), beetle(2)), both(add(rect(6, 8, 12, 2), rect(11, 14, 2, 8)), beetle(0)), legs(30));
const strike = line([
  [2.8, 5],
  [21.2, 22],
]);
const strikeGap = line(
  [
    [5.5, 3],
    [25, 21],
  ],
  3,
);
const deBug = (isActive: boolean) => {
  const body = isActive ? beetle(0) : cut(beetle(0), beetle(2));
  return add(cut(add(body, legs(45)), strikeGap), strike);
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
      [x + 1.3, y - half - 0.8],
      [x - 1.3, y + half + 0.8],
    ]),
  );
};

/** A cylinder of two bands under an elliptical top. */
const cylinder = ({ size, middle }: Grid) => {
  const [width, height, top, step] = size === 24 ? [18, 6, 5, 6.5] : [13, 4.4, 3.3, 4.6];
  const face = (y: number, shrink = 0) => ellipse(middle, y, width - shrink, height - shrink * 0.8);
  const column = (from: number, to: number, shrink = 0) =>
    add(rect(middle - (width - shrink) / 2, from, width - shrink, to - from), face(to, shrink));
  const bottom = top + 2 * step;
  const outside = add(face(top), column(top, bottom));
  const rim = (y: number) => cut(column(top, y + 1), column(top, y - 1));
  return { outside, face, column, rim, top, step, bottom };
};
const database = (grid: Grid) => {
  const { outside, face, column, rim, top, step } = cylinder(grid);
  const inside = cut(column(top, top + 2 * step - 0.2, 4), face(top, -0.01));
  return add(cut(outside, inside, face(top, 4)), both(rim(top + step), outside));
};
const solidDatabase = (grid: Grid) => {
  const { outside, rim, top, step } = cylinder(grid);
  return cut(outside, both(rim(top + 1), rect(0, top, 24, 24)), rim(top + step));
};

const branches = (isActive: boolean) => {
  const end = (x: number, y: number) => (isActive ? disc(x, y, 3) : ring(x, y, 3));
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
  keep: line([
    [13.5, 19],
    [6, 19],
    [6, 7],
  ]),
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
const terminal = ({ size }: Grid) =>
  size === 24
    ? { body: box(2, 3, 20, 18), marks: prompt(7.5, 11.5, 3.5, 5) }
    : { body: box(1, 1, 14, 14), marks: prompt(4.2, 6.3, 2.2, 3.4) };

const titleMarks: Shape = add(rect(5, 6, 2, 2), rect(8, 6, 2, 2));

export const development = {
  'at-m': at(M),
  'at-s': at(S),
  'box-active-m': cut(hexagon(0), fork(14)),
  'box-m': outlined({ body: hexagon, marks: both(fork(11), hexagon(1)) }),
  'bug-active-m': bug(true),
  'bug-m': bug(false),
  'code-active-s': cut(rect(1, 1, 14, 14, 1), codeSign(8, 8, 5.2, 2.6)),
  ...pair('code-box', () => ({ body: box(2, 3, 20, 18), marks: codeSign(12, 12, 7.5, 3.2) }), [M]),
  'code-s': codeSign(8, 8, 6, 3.6),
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

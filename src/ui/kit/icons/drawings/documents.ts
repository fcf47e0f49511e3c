import type { Drawings } from '../kernel/picture';
import {
  add,
  arc,
  both,
  type Corner,
  cut,
  disc,
  frame,
  line,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '../kernel/shapes';
import { arrow, cross, type Grid, gear, M, outlined, pair, plus, S, solid } from './signs';
import { box } from './system';

/** What stands on pages and folders, about a middle. */
const SIGNS: Record<string, (x: number, y: number) => Shape> = {
  chart: (x, y) => add(rect(x - 4, y - 0.5, 2, 4.5), rect(x - 1, y - 4, 2, 8), rect(x + 2, y - 2, 2, 6)),
  download: (x, y) => arrow(x, y - 4, y + 4.5, 4),
  excel: (x, y) => cross(x, y, 4.5),
  new: (x, y) => plus(x, y, 4),
  pdf: (x, y) =>
    add(...[0, 120, 240].map((degrees) => turn(arc(x + 1.9, y - 1.6, 3.2, 130, 330, 1.6), degrees, x, y + 0.5))),
  search: (x, y) =>
    add(
      ring(x - 0.8, y - 0.8, 3.6, 1.8),
      line([
        [x + 1.3, y + 1.3],
        [x + 4.2, y + 4.2],
      ]),
    ),
  settings: (x, y) => gear(x, y, 4.6, 1.6, 6),
  transfer: (x, y) => turn(arrow(x, y - 4, y + 4.5, 4), -90, x, y),
  upload: (x, y) => turn(arrow(x, y - 4, y + 4.5, 4), 180, x, y),
};

const page = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [4, 2, 1],
        [14, 2],
        [20, 8],
        [20, 22, 1],
        [4, 22, 1],
      ]
    : [
        [2, 1, 1],
        [9, 1],
        [14, 6],
        [14, 15, 1],
        [2, 15, 1],
      ];
const fold = ({ size }: Grid) =>
  size === 24
    ? line([
        [13, 3],
        [13, 9],
        [19, 9],
      ])
    : line([
        [8.5, 2],
        [8.5, 6.5],
        [13, 6.5],
      ]);
const text = ({ size }: Grid) => (size === 24 ? add(rect(8, 12, 8, 2), rect(8, 16, 8, 2)) : rect(5, 10, 6, 2));

const documentWith = (name: string): Drawings =>
  pair(`document-${name}`, (grid) => ({ body: solid(page(grid)), marks: add(fold(grid), SIGNS[name]!(12, 15)) }), [M]);

const folder = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [2, 3, 1],
        [9.5, 3],
        [11.5, 5],
        [22, 5, 1],
        [22, 21, 1],
        [2, 21, 1],
      ]
    : [
        [1, 2, 1],
        [6.5, 2],
        [8, 3.5],
        [15, 3.5, 1],
        [15, 14, 1],
        [1, 14, 1],
      ];
const folderWith = (name: string): Drawings =>
  pair(`folder-${name}`, (grid) => ({ body: solid(folder(grid)), marks: SIGNS[name]!(12, 13) }), [M]);

/** The rear of a folder with its tab, and the front flap that hangs open over it. */
function openFolder(rear: Corner[], flap: Corner[], left: number, top: number, bottom: number) {
  const roundedAtLeft = rect(left, top, 24, bottom - top, 1);
  const back = line(rear);
  return {
    plain: both(add(back, frame(flap)), roundedAtLeft),
    active: both(
      add(
        cut(
          back,
          frame(
            flap.map(([x, y]): Corner => [x, y]),
            0.01,
          ),
        ),
        polygon(flap),
      ),
      roundedAtLeft,
    ),
  };
}

const openM = openFolder(
  [
    [3, 20],
    [3, 4],
    [9.5, 4],
    [11.5, 6],
    [19, 6],
    [19, 10],
  ],
  [
    [6, 9],
    [23, 9],
    [20, 20, 1],
    [2, 20],
  ],
  2,
  3,
  20,
);
const openS = openFolder(
  [
    [2, 14],
    [2, 3],
    [6, 3],
    [7, 4],
    [12, 4],
    [12, 7],
  ],
  [
    [4, 6],
    [16, 6],
    [13.5, 14, 1],
    [1, 14],
  ],
  1,
  2,
  14,
);

/** Of the rear folder only the left and the upper edge show. */
const folders = ({ size, unit }: Grid) => {
  const front = folder({ size } as Grid).map(
    ([x, y, radius]): Corner => [x * 0.85 + 3.4 * unit, y * 0.8 + 0.2, radius],
  );
  const behind = line([
    [2 * unit + 0.7, 8 * unit],
    [2 * unit + 0.7, size - 2.3 * unit - 0.5],
    [18 * unit, size - 2.3 * unit - 0.5],
  ]);
  return { body: solid(front), keep: behind };
};

/** Two pages that meet in the middle. */
const book = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [2, 3],
        [12, 6],
        [22, 3],
        [22, 19],
        [12, 22],
        [2, 19],
      ]
    : [
        [1, 1.5],
        [8, 4],
        [15, 1.5],
        [15, 12],
        [8, 14.5],
        [1, 12],
      ];
const openBook = (grid: Grid) => ({
  body: solid(book(grid)),
  marks: grid.size === 24 ? rect(11, 6, 2, 15) : rect(7, 4, 2, 10),
});
const solidBook = (grid: Grid) => cut(polygon(book(grid)), rect(grid.middle - 1, 0, 2, grid.size));

const list = ({ size }: Grid, isActive: boolean) => {
  const isLarge = size === 24;
  const square = isLarge ? rect(2, 2, 6, 6) : rect(1, 1, 4, 4);
  const circle: [x: number, y: number, radius: number] = isLarge ? [5, 19, 3] : [3, 13, 2.2];
  const lines = isLarge
    ? add(rect(11, 4, 11, 2), rect(11, 11, 11, 2), rect(11, 18, 11, 2))
    : add(rect(7, 2, 8, 2), rect(7, 7, 8, 2), rect(7, 12, 8, 2));
  if (isActive) return add(square, disc(...circle), lines);
  const hole = isLarge ? rect(4, 4, 2, 2) : rect(2.2, 2.2, 1.6, 1.6);
  return add(cut(square, hole), ring(...circle, isLarge ? 2 : 1.3), lines);
};

const clip = rect(8, 2, 8, 4);

const merged = (drawings: Drawings[]): Drawings =>
  Object.fromEntries(drawings.flatMap((group) => Object.entries(group)));

export const documents = {
  ...pair(
    'archive',
    () => ({
      body: (inset) => add(box(2, 3, 20, 6)(inset), box(4, 7, 16, 14)(inset)),
      marks: add(rect(4, 7, 16, 2), rect(9, 12, 6, 2)),
    }),
    [M],
  ),
  'clipboard-active-m': add(cut(rect(4, 4, 16, 18, 1), rect(7, 3, 10, 4), text(M)), clip),
  'clipboard-m': add(rectFrame(4, 4, 16, 18), text(M), clip),
  ...pair('document', (grid) => ({ body: solid(page(grid)), marks: add(fold(grid), text(grid)) })),
  ...merged(Object.keys(SIGNS).map(documentWith)),
  ...pair('folder', (grid) => ({ body: solid(folder(grid)) })),
  ...merged(['chart', 'download', 'settings', 'transfer', 'upload'].map(folderWith)),
  'folder-open-active-m': openM.active,
  'folder-open-active-s': openS.active,
  'folder-open-m': openM.plain,
  'folder-open-s': openS.plain,
  ...pair('folders', folders),
  'library-active-m': solidBook(M),
  'library-active-s': solidBook(S),
  'library-open-m': outlined(openBook(M)),
  'library-s': outlined(openBook(S)),
  'list-indefinite-active-m': list(M, true),
  'list-indefinite-active-s': list(S, true),
  'list-indefinite-m': list(M, false),
  'list-indefinite-s': list(S, false),
};

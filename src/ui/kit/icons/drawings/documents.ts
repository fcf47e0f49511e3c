/*
 * Composes the drawings of pages, folders, books and lists. The table of signs holds functions of
 * a middle point, so one sign can stand on a page or on a folder. Contours are stored as corner
 * lists for each grid and become shapes only when an entry needs them, filled, framed or as a
 * `body`. Every key of the table yields a document icon on the large grid, while folders get only
 * the signs named in the exported record.
 */
import type { Drawings } from '~/ui/kit/icons/kernel/picture';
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
} from '~/ui/kit/icons/kernel/shapes';
import { arrow, box, cross, forms, type Grid, gear, M, outlined, pair, perGrid, plus, S, solid } from './signs';

/** What stands on pages and folders, about a middle. */
const SIGNS: Record<string, (x: number, y: number) => Shape> = {
  // All three bars end at y + 4, so they share a base line.
  chart: (x, y) => add(rect(x - 4, y - 0.5, 2, 4.5), rect(x - 1, y - 4, 2, 8), rect(x + 2, y - 2, 2, 6)),
  download: (x, y) => arrow(x, y - 4, y + 4.5, 4),
  excel: (x, y) => cross(x, y, 4.5),
  new: (x, y) => plus(x, y, 4),
  // One open loop, turned three times about a point slightly below the middle.
  pdf: (x, y) =>
    add(...[0, 120, 240].map((degrees) => turn(arc(x + 1.9, y - 1.6, 3.2, 130, 330, 1.6), degrees, x, y + 0.5))),
  // The ring sits up and to the left, and the handle starts within its band, so the two join and
  // the sign as a whole stays centred.
  search: (x, y) =>
    add(
      ring(x - 0.8, y - 0.8, 3.6, 1.8),
      line([
        [x + 1.3, y + 1.3],
        [x + 4.2, y + 4.2],
      ]),
    ),
  settings: (x, y) => gear(x, y, 4.6, 1.6),
  // The download arrow, turned to point right; `upload` turns the same arrow to point up.
  transfer: (x, y) => turn(arrow(x, y - 4, y + 4.5, 4), -90, x, y),
  upload: (x, y) => turn(arrow(x, y - 4, y + 4.5, 4), 180, x, y),
};

const page = perGrid<Corner[]>(
  [
    [4, 2, 1],
    [14, 2],
    [20, 8],
    [20, 22, 1],
    [4, 22, 1],
  ],
  [
    [2, 1, 1],
    [9, 1],
    [14, 6],
    [14, 15, 1],
    [2, 15, 1],
  ],
);
const fold = perGrid(
  line([
    [13, 3],
    [13, 9],
    [19, 9],
  ]),
  line([
    [8.5, 2],
    [8.5, 6.5],
    [13, 6.5],
  ]),
);
const text = perGrid(add(rect(8, 12, 8, 2), rect(8, 16, 8, 2)), rect(5, 10, 6, 2));

/**
 * `name` must be a key of `SIGNS`: the `!` only quiets the type check, and an unknown name would
 * throw here. The middle (12, 15) keeps the signs below the fold; the chart, for one, covers y 11
 * to 19.
 */
const documentWith = (name: string): Drawings =>
  pair(`document-${name}`, (grid) => ({ body: solid(page(grid)), marks: add(fold(grid), SIGNS[name]!(12, 15)) }), [M]);

const folder = perGrid<Corner[]>(
  [
    [2, 3, 1],
    [9.5, 3],
    [11.5, 5],
    [22, 5, 1],
    [22, 21, 1],
    [2, 21, 1],
  ],
  [
    [1, 2, 1],
    [6.5, 2],
    [8.5, 4],
    [15, 4, 1],
    [15, 14, 1],
    [1, 14, 1],
  ],
);
/**
 * The signs stand higher than on a page, at the middle of the folder's front, which runs from y 5
 * to 21.
 */
const folderWith = (name: string): Drawings =>
  pair(`folder-${name}`, (grid) => ({ body: solid(folder(grid)), marks: SIGNS[name]!(12, 13) }), [M]);

/** The rear of a folder with its tab, and the front flap that hangs open over it. */
const openFolder = (rear: Corner[], flap: Corner[], left: number, bottom: number) => (isActive: boolean) =>
  both(add(line(rear), isActive ? polygon(flap) : frame(flap)), rect(left, 0, 24, bottom, 1));

/**
 * The last two numbers place the clip, whose left and lower edges trim the lines and round the
 * corner there. At 24 wide it reaches past the flap's right end. The rear's open end stops just
 * below the flap's upper edge, so the two meet.
 */
const folderOpen = perGrid(
  openFolder(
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
    20,
  ),
  openFolder(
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
    14,
  ),
);

/** Of the rear folder only the left and the lower edge show. */
const folders = perGrid(
  {
    body: solid([
      [6, 2, 1],
      [12, 2],
      [14, 4],
      [22, 4, 1],
      [22, 18, 1],
      [6, 18, 1],
    ]),
    keep: line([
      [3, 7],
      [3, 21],
      [18, 21],
    ]),
  },
  {
    body: solid([
      [4, 1, 1],
      [8, 1],
      [10, 3],
      [15, 3, 1],
      [15, 12, 1],
      [4, 12, 1],
    ]),
    keep: line([
      [2, 5],
      [2, 14],
      [12, 14],
    ]),
  },
);

/** Two pages that meet in the middle. */
const book = perGrid<Corner[]>(
  [
    [2, 3],
    [12, 6],
    [22, 3],
    [22, 19],
    [12, 22],
    [2, 19],
  ],
  [
    [1, 1.5],
    [8, 4],
    [15, 1.5],
    [15, 12],
    [8, 14.5],
    [1, 12],
  ],
);
const openBook = (grid: Grid) => ({
  body: solid(book(grid)),
  marks: grid.size === 24 ? rect(11, 6, 2, 15) : rect(7, 4, 2, 10),
});
/**
 * The strip is as tall as the grid, so it parts the book into two separate pages.
 */
const solidBook = (grid: Grid) => cut(polygon(book(grid)), rect(grid.middle - 1, 0, 2, grid.size));

/**
 * Bullets and lines share their centres: on the large grid the square and the first line are
 * centred on 5, the circle and the last line on 19.
 */
const list = (isActive: boolean, grid: Grid) => {
  const [square, hole, lines] =
    grid === M
      ? [rect(2, 2, 6, 6), rect(4, 4, 2, 2), [4, 11, 18].map((y) => rect(11, y, 11, 2))]
      : [rect(1, 1, 4, 4), rect(2, 2, 2, 2), [2, 7, 12].map((y) => rect(7, y, 8, 2))];
  const [circle, pinhole] = grid === M ? [disc(5, 19, 3), disc(5, 19, 1)] : [disc(3, 13, 2), disc(3, 13, 1)];
  const bullets = add(square, circle);
  return add(isActive ? bullets : cut(bullets, hole, pinhole), ...lines);
};

/**
 * The active clipboard is cut 1 unit wider than the clip on each side and below, which leaves a
 * gap around it; otherwise clip and board would merge into one solid.
 */
const clip = rect(8, 2, 8, 4);

export const documents = {
  ...pair(
    'archive',
    () => ({
      // Lid and chest overlap from y 7 to 9. An inset of 2 leaves that strip standing between
      // them, and the first mark covers the same strip.
      body: (inset) => add(box(2, 3, 20, 6)(inset), box(4, 7, 16, 14)(inset)),
      marks: add(rect(4, 7, 16, 2), rect(9, 12, 6, 2)),
    }),
    [M],
  ),
  'clipboard-active-m': add(cut(rect(4, 4, 16, 18, 1), rect(7, 3, 10, 4), text(M)), clip),
  'clipboard-m': add(rectFrame(4, 4, 16, 18), text(M), clip),
  ...pair('document', (grid) => ({ body: solid(page(grid)), marks: add(fold(grid), text(grid)) })),
  ...Object.assign({}, ...Object.keys(SIGNS).map(documentWith)),
  ...pair('folder', (grid) => ({ body: solid(folder(grid)) })),
  ...Object.assign({}, ...['chart', 'download', 'settings', 'transfer', 'upload'].map(folderWith)),
  ...forms('folder-open', (isActive, grid) => folderOpen(grid)(isActive), [M, S]),
  ...pair('folders', folders),
  'library-active-m': solidBook(M),
  'library-active-s': solidBook(S),
  'library-open-m': outlined(openBook(M)),
  'library-s': outlined(openBook(S)),
  ...forms('list-indefinite', list, [M, S]),
};

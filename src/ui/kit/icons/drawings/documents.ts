import { add, both, type Corner, cut, disc, frame, line, rect, ring, type Shape } from '../kernel/shapes';

/** The rear of a folder with its tab, and the front flap that hangs open over it. */
function openFolder(rear: Corner[], flap: Corner[], left: number, top: number, bottom: number): Shape {
  const roundedAtLeft = rect(left, top, 24, bottom - top, 1);
  return both(add(line(rear), frame(flap)), roundedAtLeft);
}

const listLines = add(rect(11, 4, 11, 2), rect(11, 11, 11, 2), rect(11, 18, 11, 2));

export const documents = {
  'document-m': add(
    frame([
      [4, 2, 1],
      [14, 2],
      [20, 8],
      [20, 22, 1],
      [4, 22, 1],
    ]),
    line([
      [13, 3],
      [13, 9],
      [19, 9],
    ]),
    rect(8, 12, 8, 2),
    rect(8, 16, 8, 2),
  ),
  'folder-open-m': openFolder(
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
  ),
  'folder-open-s': openFolder(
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
  ),
  'library-s': add(
    frame([
      [1, 1.5],
      [8, 4],
      [15, 1.5],
      [15, 12],
      [8, 14.5],
      [1, 12],
    ]),
    rect(7, 4, 2, 10),
  ),
  'list-indefinite-active-m': add(rect(2, 2, 6, 6), disc(5, 19, 3), listLines),
  'list-indefinite-m': add(cut(rect(2, 2, 6, 6), rect(4, 4, 2, 2)), ring(5, 19, 3), listLines),
};

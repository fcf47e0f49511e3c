import {
  add,
  arc,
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
import { arrow } from './navigation';

function plus(middle: number, reach: number): Shape {
  const bar = rect(middle - reach, middle - 1, 2 * reach, 2);
  return add(bar, turn(bar, 90, middle, middle));
}

/** Two crossed diagonal bars; `reach` is half a bar's length. */
export function cross(x: number, y: number, reach: number, width = 2): Shape {
  const bar = rect(x - reach, y - width / 2, 2 * reach, width);
  return add(turn(bar, 45, x, y), turn(bar, -45, x, y));
}

/** Two sheets of the same size, the rear one up and to the right. */
function sheets(front: Corner, rear: Corner, width: number, height: number): Shape {
  const hidden = rect(front[0], front[1], width, height);
  return add(rectFrame(front[0], front[1], width, height), cut(rectFrame(rear[0], rear[1], width, height), hidden));
}

/** The ends of two arcs round a circle, each with a solid head that runs after the other. */
function circling(middle: number, radius: number, head: number): Shape {
  const from = 200;
  const to = 325;
  const centreLine = radius - 1;
  const tip: Shape = polygon([
    [middle + centreLine - head, middle],
    [middle + centreLine + head, middle],
    [middle + centreLine, middle + head * 1.25],
  ]);
  const half = add(arc(middle, middle, radius, from, to + 2), turn(tip, to - 360, middle, middle));
  return add(half, turn(half, 180, middle, middle));
}

/** A frame with its upper right corner cut off, a shutter at the top and a label that stands on the bottom. */
function floppy(from: number, to: number, corner: number, shutter: Shape, label: Corner[]): Shape {
  const body = frame([
    [from, from, 1],
    [to - corner, from],
    [to, from + corner],
    [to, to, 1],
    [from, to, 1],
  ]);
  return add(body, shutter, line(label));
}

function questionMark(x: number, top: number): Shape {
  return add(arc(x, top + 3, 3, 180, 450), rect(x - 1, top + 4, 2, 3), rect(x - 1, top + 8.5, 2, 2));
}

const corners = (reach: number, arm: number, size: number): Shape => {
  const middle = size / 2;
  const far = middle - reach;
  const angle = line([
    [far, far + arm],
    [far, far],
    [far + arm, far],
  ]);
  return add(...[0, 90, 180, 270].map((degrees) => turn(angle, degrees, middle, middle)));
};

const pencil: Corner[] = [
  [1, 15],
  [1, 10],
  [10, 1, 1],
  [15, 6, 1],
  [6, 15],
];

export const actions = {
  'add-m': plus(12, 7),
  'add-s': plus(8, 6),
  'check-m': line([
    [6, 11.9],
    [10, 15.9],
    [18, 7.9],
  ]),
  'check-s': line([
    [3, 7.9],
    [6.5, 11.4],
    [13, 4.9],
  ]),
  'close-circle-s': cut(disc(8, 8, 7), cross(8, 8, 4)),
  'close-m': cross(12, 12, 8),
  'close-s': cross(8, 8, 6.5),
  'copy-m': sheets([4, 7], [8, 2], 12, 15),
  'copy-s': sheets([2, 5], [5, 1], 9, 10),
  'delete-m': add(
    line([
      [8, 7],
      [8, 3],
      [16, 3],
      [16, 7],
    ]),
    rect(2, 6, 20, 2),
    rectFrame(4, 6, 16, 16),
    rect(9, 11, 2, 6),
    rect(13, 11, 2, 6),
  ),
  'delete-s': add(rect(5, 1, 6, 2), rect(1, 4, 14, 2), rectFrame(3, 4, 10, 11), rect(6, 8, 1, 3), rect(9, 8, 1, 3)),
  'download-m': add(
    arrow(12, 2, 16, 6),
    line([
      [3, 15],
      [3, 20],
      [21, 20],
      [21, 15],
    ]),
  ),
  'download-s': add(
    arrow(8, 1, 11, 5),
    line([
      [2, 11],
      [2, 14],
      [14, 14],
      [14, 11],
    ]),
  ),
  'edit-s': add(
    frame(pencil),
    line(
      [
        [8.5, 3.5],
        [12.5, 7.5],
      ],
      2,
    ),
  ),
  'focus-m': add(
    ring(12, 12, 8),
    disc(12, 12, 2),
    ...[0, 90, 180, 270].map((degrees) => turn(rect(11, 1, 2, 6), degrees, 12, 12)),
  ),
  'fullscreen-exit-m': corners(4, -5, 24),
  'fullscreen-m': corners(8, 5, 24),
  'mail-support-m': add(
    cut(
      add(
        rectFrame(2, 3, 20, 17),
        line([
          [3, 5.5],
          [12, 12],
          [21, 5.5],
        ]),
      ),
      rect(13, 10, 11, 14),
    ),
    questionMark(18, 12),
  ),
  'power-m': add(arc(12, 13, 9, -55, 235), rect(11, 2, 2, 10)),
  'refresh-m': circling(12, 9, 3.5),
  'refresh-s': circling(8, 7, 3),
  'save-m': floppy(3, 21, 5, rect(7, 7, 7, 2), [
    [8, 20],
    [8, 14],
    [16, 14],
    [16, 20],
  ]),
  'save-s': floppy(1, 15, 4, rect(5, 4, 4, 2), [
    [5, 14],
    [5, 9],
    [11, 9],
    [11, 14],
  ]),
  'search-s': add(
    ring(7, 7, 6),
    line([
      [10.5, 10.5],
      [14.2, 14.2],
    ]),
  ),
  'subtract-m': rect(5, 11, 14, 2),
};

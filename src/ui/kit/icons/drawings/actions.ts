import {
  add,
  arc,
  both,
  type Corner,
  cut,
  disc,
  frame,
  line,
  mirror,
  move,
  type Point,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import {
  andOpposite,
  angle,
  bars,
  cross,
  exclamationMark,
  fourTimes,
  type Grid,
  gear,
  M,
  perGrid,
  plus,
  questionMark,
  S,
  sized,
  sparkle,
  struck,
  triangle,
} from './signs';

/** Two sheets of the same size, the rear one up and to the right. */
function sheets(front: Point, rear: Point, width: number, height: number): Shape {
  const hidden = rect(...front, width, height);
  return add(rectFrame(...front, width, height), cut(rectFrame(...rear, width, height), hidden));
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

function pencil(from: number, to: number, eraser: Corner[]): Shape {
  const body = frame([
    [from, to],
    [from, to - 5],
    [to - 5, from, 1],
    [to, from + 5, 1],
    [from + 5, to],
  ]);
  return add(body, line(eraser));
}

function bubble(x: number, y: number, width: number, height: number, tail: number): Corner[] {
  return [
    [x, y, 1],
    [x + width, y, 1],
    [x + width, y + height, 1],
    [x + tail * 2.4, y + height],
    [x + tail, y + height + tail],
    [x + tail, y + height],
    [x, y + height, 1],
  ];
}

const speech = perGrid(frame(bubble(2, 2, 20, 15, 4)), frame(bubble(1, 1, 14, 11, 3)));

const dialogue = (grid: Grid) => {
  const { size } = grid;
  const [x, width, height, tail] = size === 24 ? [2, 14, 10, 3] : [1, 10, 7, 2];
  const [rearWidth, rearHeight] = size === 24 ? [12, 9] : [9, 7];
  const front = bubble(x, x, width, height, tail);
  const rear = bubble(x, size - x - tail - rearHeight, rearWidth, rearHeight, tail);
  const hidden = rect(0, 0, x + width + 1, x + height + 1);
  return add(frame(front), cut(mirror(frame(rear), grid.middle), hidden));
};

export const funnel = perGrid<Corner[]>(
  [
    [2, 3, 1],
    [22, 3, 1],
    [22, 6],
    [15, 13.5],
    [15, 18.5],
    [9, 21.5],
    [9, 13.5],
    [2, 6],
  ],
  [
    [1, 2, 1],
    [15, 2, 1],
    [15, 4.5],
    [10.5, 9.5],
    [10.5, 13],
    [5.5, 15],
    [5.5, 9.5],
    [1, 4.5],
  ],
);

/** Cut open at the lower right, where a sign stands. */
const openFunnel = perGrid(
  cut(frame(funnel(M)), rect(12.5, 13.2, 12, 12)),
  cut(frame(funnel(S)), rect(8.5, 8.7, 8, 8)),
);

const wheels = perGrid(add(disc(9, 20, 2), disc(17.5, 20, 2)), add(disc(6, 13.5, 1.5), disc(12, 13.5, 1.5)));

/** The handle and the left side of the basket, down to its floor. */
const cartHandle = perGrid<Corner[]>(
  [
    [1, 3],
    [4.5, 3],
    [7.5, 15],
  ],
  [
    [0.5, 2],
    [3, 2],
    [5, 10],
  ],
);

/** The other sides of the basket, from its floor on. */
const basket = perGrid<Corner[]>(
  [
    [8, 15],
    [19, 15],
    [21.5, 7],
    [5.6, 7],
  ],
  [
    [5.5, 10],
    [12.5, 10],
    [14, 5],
    [4, 5],
  ],
);

const cart = (grid: Grid) => {
  const [floor, right] = basket(grid) as [Corner, Corner];
  return add(line([...cartHandle(grid), [(floor[0] + right[0]) / 2, floor[1]]]), line(basket(grid)), wheels(grid));
};

/** One half of a chain along the diagonal, and the same opposite. */
const chain = (grid: Grid, away: number, opening: number) => {
  const { middle, size } = grid;
  const radius = size === 24 ? 4.2 : 3.2;
  const link = rectFrame(middle + away, middle - radius, size * 0.52, 2 * radius, radius);
  const open = cut(link, rect(0, 0, middle + opening, size));
  return andOpposite(turn(open, -45, middle, middle), grid);
};

/** An envelope whose flap hangs down to `depth`. */
const envelope = (grid: Grid, depth: number) => {
  const [body, left, top] = grid === M ? [rectFrame(2, 3, 20, 18), 3, 5.5] : [rectFrame(1, 2, 14, 12), 2, 4];
  const flap: Corner[] = [
    [left, top],
    [grid.middle, depth],
    [grid.size - left, top],
  ];
  return add(body, line(flap));
};

/** A frame with a pane at its left and a chevron in the rest. */
const pane = ({ size, middle }: Grid, isOpening: boolean) => {
  const [body, left, x, reach] =
    size === 24
      ? [rectFrame(2, 2, 20, 20), rect(7, 3, 2, 18), 14.5, 4]
      : [rectFrame(1, 1, 14, 14), rect(2, 2, 3, 12), 9, 3.2];
  const head = turn(angle(0, reach / 2 + 0.5, reach), isOpening ? -90 : 90, 0, 0);
  return add(body, left, move(head, x, middle));
};

const sidebar = (grid: Grid, degrees: number) => {
  const { from, to, middle, px } = grid;
  const width = to - from + 2;
  const head = polygon(triangle(0, -px(2.5), px(2.5), px(4)));
  return add(bars(grid, px(8), [width, px(10), width]), move(turn(head, degrees, 0, 0), to + 1 - px(2.5), middle));
};

const eyelids = ({ middle, size }: Grid) => {
  const [radius, away] = size === 24 ? [13, 7] : [8.5, 4.5];
  const lens = (inset: number) =>
    both(disc(middle, middle + away, radius - inset), disc(middle, middle - away, radius - inset));
  return cut(lens(0), lens(2));
};

/** A magnifying glass with a sign in its lens. */
const magnifier = (sign: (middle: number, reach: number) => Shape[]) => (grid: Grid) => {
  const [middle, radius, end] = grid.size === 24 ? [11, 9, 21.5] : [7, 6, 14.2];
  const rim = middle + radius * 0.6;
  const handle: Corner[] = [
    [rim, rim],
    [end, end],
  ];
  return add(ring(middle, middle, radius), line(handle), ...sign(middle, radius === 9 ? 4 : 2.5));
};

const dots = (radius: number, places: readonly Point[]) => add(...places.map(([x, y]) => disc(x, y, radius)));

/** The sheet above goes in, the one below comes out. */
const printer = (above: Corner[], body: Shape, below: Shape, inside: Shape) =>
  add(line(above), cut(body, below), cut(below, inside));

const paperPlane = perGrid(
  add(
    frame([
      [2, 2.5],
      [22.5, 12],
      [2, 21.5],
      [5.5, 12],
    ]),
    rect(5.5, 11, 9, 2),
  ),
  cut(
    polygon([
      [1, 1.5],
      [15, 8],
      [1, 14.5],
      [3, 8],
    ]),
    rect(2, 7, 7, 2),
  ),
);

export const actions = {
  'add-m': plus(12, 12, 7),
  'add-s': plus(8, 8, 6),
  'attachment-m': turn(
    line([
      [16.5, 8],
      [16.5, 21.5, 4.5],
      [7.5, 21.5, 4.5],
      [7.5, 2.5, 2.5],
      [12.5, 2.5, 2.5],
      [12.5, 16],
    ]),
    35,
    12,
    12,
  ),
  'attachment-s': line([
    [12, 5],
    [12, 14, 4],
    [4, 14, 4],
    [4, 2, 2],
    [8, 2, 2],
    [8, 10],
  ]),
  'cart-add-m': add(line([...cartHandle(M), [19, 15], [20, 12]]), wheels(M), plus(15.5, 6, 4)),
  'cart-add-s': add(line([...cartHandle(S), [13, 10]]), wheels(S), plus(11, 4, 3)),
  ...sized('cart', cart),
  'cast-m': add(
    line([
      [3, 8],
      [3, 4],
      [21, 4],
      [21, 20],
      [15, 20],
    ]),
    ...[3, 7, 11].map((radius) => arc(2, 21, radius, 270, 360, radius === 3 ? 3 : 2)),
  ),
  'cast-s': add(
    line([
      [2, 5],
      [2, 3],
      [14, 3],
      [14, 13],
      [10, 13],
    ]),
    ...[2, 5, 8].map((radius) => arc(1, 14, radius, 270, 360)),
  ),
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
  'double-check-m': add(
    line([
      [1.5, 11.7],
      [6, 16.2],
      [14.7, 7.5],
    ]),
    line([
      [11.3, 14.5],
      [13, 16.2],
      [21.7, 7.5],
    ]),
  ),
  'double-check-s': add(
    line([
      [1.3, 7.7],
      [4.3, 10.7],
      [9.5, 5.5],
    ]),
    line([
      [8.2, 9.6],
      [9.3, 10.7],
      [14.5, 5.5],
    ]),
  ),
  ...sized('drag', ({ middle, px, size }) =>
    dots(
      size / 12,
      [-px(6), 0, px(6)].flatMap((y) =>
        [-size / 8 - 0.5, size / 8 + 0.5].map((x) => [middle + x, middle + y] as const),
      ),
    ),
  ),
  'edit-m': pencil(2, 22, [
    [13.5, 5.5],
    [18.5, 10.5],
  ]),
  'edit-s': pencil(1, 15, [
    [8.5, 3.5],
    [12.5, 7.5],
  ]),
  'feedback-m': add(speech(M), exclamationMark(12, 5, 9)),
  'feedback-s': add(speech(S), rect(7, 4, 2, 3), rect(7, 8, 2, 1)),
  'filter-ai-m': add(openFunnel(M), sparkle(18.5, 17.5, 9)(0)),
  'filter-ai-s': add(openFunnel(S), sparkle(12.5, 12.5, 6)(0)),
  'filter-off-m': add(openFunnel(M), cross(18.5, 17.5, 4.5)),
  'filter-off-s': add(openFunnel(S), cross(12, 12.5, 3.3)),
  ...sized('focus', (grid) => {
    const { middle, px } = grid;
    return add(
      ring(middle, middle, px(8)),
      disc(middle, middle, px(2)),
      fourTimes(rect(middle - 1, 1, 2, px(6)), grid),
    );
  }),
  ...sized('forbidden', ({ middle, from }) => {
    const radius = middle - from + 1;
    const bar = rect(middle - radius + 1, middle - 1, 2 * radius - 2, 2);
    return add(ring(middle, middle, radius), turn(bar, 45, middle, middle));
  }),
  'indeterminate-s': rect(2, 7, 12, 2),
  ...sized('link', (grid) => {
    const { middle, px } = grid;
    const joint = rect(middle - px(3.5), middle - 1, 2 * px(3.5), 2);
    return add(chain(grid, 0, px(2.5)), turn(joint, -45, middle, middle));
  }),
  ...sized('link-unlink', (grid) => chain(grid, 0.8, grid.px(5))),
  'list-settings-m': add(bars(M, 9, [20, 7, 7]), gear(16.5, 16.5, 5.7, 2)),
  'list-settings-s': add(bars(S, 6, [14, 5, 5]), gear(11, 11, 4, 1.3)),
  'mail-m': envelope(M, 12),
  'mail-s': envelope(S, 8.5),
  'mail-support-m': add(cut(envelope(M, 10.5), rect(13.5, 11, 12, 14)), questionMark(18, 12.5, 9.5)),
  'mail-support-s': add(cut(envelope(S, 6.5), rect(9, 7.7, 8, 10)), questionMark(12.5, 8.7, 6.5)),
  ...sized('menu', (grid) => bars(grid, grid.px(7), Array(3).fill(grid.to - grid.from + 2))),
  ...sized('message', speech),
  ...sized('more-ios', ({ middle, px, size }) =>
    dots(
      size / 12,
      [-px(7), 0, px(7)].map((x) => [middle + x, middle]),
    ),
  ),
  ...sized('more', ({ middle, px, size }) =>
    dots(
      size / 12,
      [-px(7), 0, px(7)].map((y) => [middle, middle + y]),
    ),
  ),
  ...sized('panel-collapse', (grid) => pane(grid, false)),
  ...sized('panel-open', (grid) => pane(grid, true)),
  'power-m': add(arc(12, 13, 9, -55, 235), rect(11, 2, 2, 10)),
  'power-s': add(arc(8, 9, 6, -50, 230), rect(7, 1, 2, 7)),
  'printer-m': printer(
    [
      [7, 8],
      [7, 3],
      [17, 3],
      [17, 8],
    ],
    rectFrame(2, 7, 20, 11),
    rect(6, 13, 12, 9, 1),
    rect(8, 15, 8, 5),
  ),
  'printer-s': printer(
    [
      [5, 6],
      [5, 2],
      [11, 2],
      [11, 6],
    ],
    rectFrame(1, 5, 14, 7),
    rect(4, 9, 8, 6, 1),
    rect(6, 11, 4, 2),
  ),
  ...sized('question-answer', dialogue),
  'question-m': add(ring(12, 12, 10), questionMark(12, 6.5)),
  'question-s': add(ring(8, 8, 7), questionMark(8, 4, 8)),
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
  ...sized(
    'search',
    magnifier(() => []),
  ),
  ...sized('send', paperPlane),
  ...sized('share', ({ size }) => {
    const ends: Point[] =
      size === 24
        ? [
            [18, 5],
            [6, 12],
            [18, 19],
          ]
        : [
            [12, 3.5],
            [4, 8],
            [12, 12.5],
          ];
    return add(line(ends), dots(size === 24 ? 3.5 : 2.5, ends));
  }),
  ...sized('sidebar-fold', (grid) => sidebar(grid, -90)),
  ...sized('sidebar-unfold', (grid) => sidebar(grid, 90)),
  'subtract-m': rect(5, 11, 14, 2),
  ...sized('visibility-off', (grid) => struck(eyelids(grid), grid)),
  'visibility-on-m': add(eyelids(M), ring(12, 12, 3, 1.7)),
  'visibility-s': add(eyelids(S), disc(8, 8, 2)),
  ...sized(
    'zoom-in',
    magnifier((middle, reach) => [plus(middle, middle, reach)]),
  ),
  ...sized(
    'zoom-out',
    magnifier((middle, reach) => [rect(middle - reach, middle - 1, 2 * reach, 2)]),
  ),
};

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
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '../kernel/shapes';
import { opposed } from './navigation';
import {
  angle,
  arrow,
  check,
  cross,
  exclamationMark,
  type Grid,
  gear,
  M,
  plus,
  questionMark,
  S,
  sized,
  sparkle,
  struck,
  triangle,
} from './signs';

/** Two sheets of the same size, the rear one up and to the right. */
function sheets(front: Corner, rear: Corner, width: number, height: number): Shape {
  const hidden = rect(front[0], front[1], width, height);
  return add(rectFrame(front[0], front[1], width, height), cut(rectFrame(rear[0], rear[1], width, height), hidden));
}

/** The end of an arc round a point, with a solid head that runs on clockwise. */
function runner(middle: number, radius: number, head: number, from: number, to: number): Shape {
  const centreLine = radius - 1;
  const tip = polygon([
    [middle + centreLine - head, middle],
    [middle + centreLine + head, middle],
    [middle + centreLine, middle + head * 1.25],
  ]);
  return add(arc(middle, middle, radius, from, to + 2), turn(tip, to - 360, middle, middle));
}

function circling(middle: number, radius: number, head: number): Shape {
  const half = runner(middle, radius, head, 200, 325);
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

const corners = (reach: number, arm: number, size: number): Shape => {
  const middle = size / 2;
  const far = middle - reach;
  const corner = line([
    [far, far + arm],
    [far, far],
    [far + arm, far],
  ]);
  return add(...[0, 90, 180, 270].map((degrees) => turn(corner, degrees, middle, middle)));
};

const pencil = (from: number, to: number): Corner[] => [
  [from, to],
  [from, to - 5],
  [to - 5, from, 1],
  [to, from + 5, 1],
  [from + 5, to],
];

/** A drawing that points down, pointing up and to the right from the middle outwards, and the same opposite. */
const diagonal = ({ middle, from, to }: Grid, isInwards: boolean) => {
  const length = (to - from) / 2;
  const out = turn(arrow(middle, middle + 2, middle + length * 1.41 + 1, length * 0.62), -135, middle, middle);
  const one = isInwards
    ? turn(arrow(middle, middle - length * 1.41, middle - 1.5, length * 0.62), 45, middle, middle)
    : out;
  return add(one, turn(one, 180, middle, middle));
};

/** A box that is open on the right, with or without the way through there. */
const openBox = ({ from, to, unit }: Grid, gap = 5 * unit) =>
  line([
    [to - gap, from],
    [from, from],
    [from, to],
    [to - gap, to],
  ]);

const rightArrow = (y: number, from: number, to: number, reach: number) =>
  move(turn(arrow(0, 0, to - from, reach), -90, 0, 0), from, y);

const leaving = (grid: Grid) =>
  add(openBox(grid, 8 * grid.unit), rightArrow(grid.middle, 8 * grid.unit, grid.size - grid.unit, 5 * grid.unit + 0.5));
const entering = (grid: Grid) => {
  const { middle, unit, size } = grid;
  return add(mirror(openBox(grid, 8 * unit), middle), rightArrow(middle, unit, size - 7 * unit, 5 * unit + 0.5));
};

/** A screen on its foot. */
const computer = ({ from, to, middle, unit }: Grid, slot: Shape) =>
  add(
    cut(rectFrame(from - 1, from - 1 + 2 * unit, to - from + 2, 14 * unit + 0.5), slot),
    rect(middle - 5 * unit, to - 1, 10 * unit, 2),
    rect(middle - 1, to - 4 * unit, 2, 4 * unit),
  );

const bubble = (x: number, y: number, width: number, height: number, tail: number): Corner[] => [
  [x, y, 1],
  [x + width, y, 1],
  [x + width, y + height, 1],
  [x + tail * 2.4, y + height],
  [x + tail, y + height + tail],
  [x + tail, y + height],
  [x, y + height, 1],
];
const speech = ({ from, to, unit }: Grid) => frame(bubble(from - 1, from - 1, to - from + 2, 15 * unit, 4 * unit));

export const funnel = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [2, 3, 1],
        [22, 3, 1],
        [22, 6],
        [15, 13.5],
        [15, 18.5],
        [9, 21.5],
        [9, 13.5],
        [2, 6],
      ]
    : [
        [1, 2, 1],
        [15, 2, 1],
        [15, 4.5],
        [10.5, 9.5],
        [10.5, 13],
        [5.5, 15],
        [5.5, 9.5],
        [1, 4.5],
      ];

const cart = ({ unit }: Grid) =>
  add(
    line([
      [unit, 3 * unit],
      [4.5 * unit, 3 * unit],
      [7.5 * unit, 15.5 * unit],
      [19 * unit, 15.5 * unit],
      [21.5 * unit, 7 * unit],
    ]),
    rect(5 * unit, 7 * unit - 1, 17 * unit, 2),
    disc(9 * unit, 20.5 * unit, 2 * unit + 0.1),
    disc(17.5 * unit, 20.5 * unit, 2 * unit + 0.1),
  );

/** One link of a chain, lying along the diagonal. */
const link = ({ middle, unit }: Grid, away: number) => {
  const [length, radius] = [12.5 * unit, 3 * unit + 1.2];
  const body = rectFrame(middle + away, middle - radius, length, 2 * radius, radius);
  return turn(body, -45, middle, middle);
};
const chain = (grid: Grid, away: number, opening: number) => {
  const { middle } = grid;
  const gap = turn(rect(middle - 20, middle - 20, 20 + opening, 40), -45, middle, middle);
  const half = cut(link(grid, away), gap);
  return add(half, turn(half, 180, middle, middle));
};

const envelope = ({ from, to, middle, unit }: Grid) =>
  add(
    rectFrame(from - 1, from, to - from + 2, to - from),
    line([
      [from, from + 2.5 * unit],
      [middle, middle + unit],
      [to, from + 2.5 * unit],
    ]),
  );

const lines = ({ from, middle, to }: Grid, lengths: readonly number[]) =>
  add(...[from, middle, to].map((y, index) => rect(from - 1, y - 1, lengths[index]!, 2)));

const pane = ({ from, to, middle, unit }: Grid, isOpening: boolean) => {
  const head = turn(angle(0, 2 * unit, 3.5 * unit + 0.4), isOpening ? -90 : 90, 0, 0);
  return add(
    rectFrame(from - 1, from - 1, to - from + 2, to - from + 2),
    rect(from + 4 * unit, from, 2, to - from),
    move(head, middle + 3.5 * unit, middle),
  );
};

const sidebar = ({ from, to, middle, unit, size }: Grid, direction: 'left' | 'right') => {
  const head = triangle(0, -2.5 * unit - 0.5, 2.5 * unit, 4 * unit);
  return add(
    rect(from - 1, from, size - 2 * from + 2, 2),
    rect(from - 1, middle - 1, 10 * unit, 2),
    rect(from - 1, to - 2, size - 2 * from + 2, 2),
    move(turn(polygon(head), direction === 'left' ? -90 : 90, 0, 0), to - 1.5 * unit, middle),
  );
};

const sorted = (grid: Grid, isUp: boolean) => {
  const { from, to, middle, unit } = grid;
  const lengths = [11, 8, 5].map((length) => length * unit);
  const bars = [from + 1, middle, to - 1].map((y, index) =>
    rect(from - 1, y - 1, lengths[isUp ? 2 - index : index]!, 2),
  );
  const down = arrow(to - 3 * unit, from, to, 4 * unit + 0.4);
  return add(...bars, isUp ? turn(down, 180, to - 3 * unit, middle) : down);
};

const eye = ({ middle, unit }: Grid) => {
  const radius = 13 * unit;
  const lens = (shrink: number) =>
    both(disc(middle, middle + 7 * unit, radius - shrink), disc(middle, middle - 7 * unit, radius - shrink));
  return add(cut(lens(0), lens(2)), disc(middle, middle, 3 * unit));
};

const lens = ({ unit }: Grid) =>
  add(
    ring(10.5 * unit, 10.5 * unit, 9 * unit),
    line([
      [16 * unit, 16 * unit],
      [21.3 * unit, 21.3 * unit],
    ]),
  );

const upright = (grid: Grid, shape: Shape) => turn(shape, 180, grid.middle, grid.middle);

const tray = ({ from, to, unit }: Grid) =>
  line([
    [from, to - 5 * unit],
    [from, to - 1],
    [to, to - 1],
    [to, to - 5 * unit],
  ]);

const dots = (positions: readonly (readonly [number, number])[], radius: number) =>
  add(...positions.map(([x, y]) => disc(x, y, radius)));

const paperclip = ({ size }: Grid) => {
  const isSmall = size === 16;
  const [outer, inner, top, bottom] = isSmall ? [4, 1.5, 2, 14] : [5, 2, 3, 21];
  const x = size / 2;
  const path: Corner[] = [
    [x + outer, top + outer],
    [x + outer, bottom, outer],
    [x - outer, bottom, outer],
    [x - outer, top, (outer + inner) / 2],
    [x + inner, top, (outer + inner) / 2],
    [x + inner, bottom - outer],
  ];
  return turn(line(path), isSmall ? 0 : 35, x, x);
};

export const actions = {
  ...{ 'add-m': plus(12, 12, 7), 'add-s': plus(8, 8, 6) },
  ...sized('attachment', paperclip),
  ...sized('cart-add', (grid) => {
    const { unit } = grid;
    const [x, y] = [16.5 * unit, 5.5 * unit];
    return add(cut(cart(grid), disc(x, y, 7.5 * unit)), plus(x, y, 5 * unit));
  }),
  ...sized('cart', cart),
  ...sized('cast', ({ from, to, unit }) =>
    add(
      line([
        [from, from + 4 * unit],
        [from, from],
        [to, from],
        [to, to - 1],
        [to - 6 * unit, to - 1],
      ]),
      disc(from, to - 1, 2 * unit),
      arc(from - 1, to, 7.5 * unit, -90, 0),
      arc(from - 1, to, 12 * unit, -90, 0),
    ),
  ),
  ...sized('center', ({ middle, to, size }) => {
    const length = (to - middle) * 1.35;
    const head = polygon(triangle(middle, middle + 3, middle + 7.5, 2.8));
    const inwards = turn(
      size === 16 ? head : arrow(middle, middle - length, middle - 4, length * 0.32 + 0.4),
      45,
      middle,
      middle,
    );
    return add(
      disc(middle, middle, 1.6),
      ...[0, 90, 180, 270].map((degrees) => turn(inwards, degrees, middle, middle)),
    );
  }),
  ...{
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
  },
  'close-circle-s': cut(disc(8, 8, 7), cross(8, 8, 4)),
  ...{ 'close-m': cross(12, 12, 8), 'close-s': cross(8, 8, 6.5) },
  'collapse-all-m': add(arrow(12, 1, 10, 5), turn(arrow(12, 1, 10, 5), 180, 12, 12)),
  ...{ 'copy-m': sheets([4, 7], [8, 2], 12, 15), 'copy-s': sheets([2, 5], [5, 1], 9, 10) },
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
  ...sized('double-check', ({ middle, unit }) => {
    const width = 12 * unit + 1.5;
    const front = middle - 3.5 * unit;
    return add(
      check(front, middle, width),
      cut(check(front + 7 * unit, middle, width), check(front, middle, width + 9, unit === 1 ? 5 : 4)),
    );
  }),
  ...sized('download', (grid) =>
    add(tray(grid), arrow(grid.middle, grid.from - 1, 16 * grid.unit, 6 * grid.unit + 0.5)),
  ),
  ...sized('drag', ({ middle, unit }) =>
    dots(
      [-1, 1].flatMap((column) =>
        [-1, 0, 1].map((row) => [middle + column * 3.5 * unit, middle + row * 6 * unit] as const),
      ),
      1.5 * unit + 0.4,
    ),
  ),
  'edit-m': add(
    frame(pencil(2, 22)),
    line([
      [13.5, 5.5],
      [18.5, 10.5],
    ]),
  ),
  'edit-s': add(
    frame(pencil(1, 15)),
    line([
      [8.5, 3.5],
      [12.5, 7.5],
    ]),
  ),
  'expand-all-m': add(arrow(12, 14, 23, 5), turn(arrow(12, 14, 23, 5), 180, 12, 12)),
  ...sized('expand', (grid) => diagonal(grid, false)),
  ...sized('export', leaving),
  ...sized('feedback', (grid) =>
    add(speech(grid), exclamationMark(grid.middle, grid.from + 2 * grid.unit + 0.3, 9 * grid.unit + 0.5)),
  ),
  ...sized('filter-ai', (grid) => {
    const { unit } = grid;
    return add(
      cut(frame(funnel(grid)), disc(18.5 * unit, 16.5 * unit, 6.5 * unit)),
      sparkle(18 * unit, 17 * unit, 5.8 * unit),
    );
  }),
  ...sized('filter-off', (grid) => struck(frame(funnel(grid)), grid)),
  ...sized('focus', ({ middle, unit }) =>
    add(
      ring(middle, middle, 8 * unit),
      disc(middle, middle, 2 * unit),
      ...[0, 90, 180, 270].map((degrees) => turn(rect(middle - 1, unit, 2, 6 * unit), degrees, middle, middle)),
    ),
  ),
  ...sized('forbidden', ({ middle, from }) => {
    const radius = middle - from + 1;
    return add(
      ring(middle, middle, radius),
      turn(rect(middle - radius + 1, middle - 1, 2 * radius - 2, 2), 45, middle, middle),
    );
  }),
  ...{ 'fullscreen-exit-m': corners(4, -5, 24), 'fullscreen-exit-s': corners(2.5, -4.5, 16) },
  ...{ 'fullscreen-m': corners(8, 5, 24), 'fullscreen-s': corners(6, 3.5, 16) },
  ...sized('history', ({ middle, unit }) =>
    add(
      mirror(runner(middle, 9.5 * unit, 3.7 * unit, -70, 200), middle),
      line([
        [middle, middle - 5 * unit],
        [middle, middle],
        [middle + 4 * unit, middle + 2.5 * unit],
      ]),
    ),
  ),
  ...sized('import', entering),
  'indeterminate-s': rect(2, 7, 12, 2),
  ...sized('install', (grid) => {
    const { middle, unit } = grid;
    return add(
      computer(grid, rect(middle - 4 * unit, 0, 8 * unit, 6 * unit)),
      arrow(middle, 0, 13 * unit, 4 * unit + 0.5),
    );
  }),
  ...sized('link-external', ({ from, to, middle, unit, size }) =>
    add(
      line([
        [middle - unit, from + 2],
        [from, from + 2],
        [from, to],
        [to - 2, to],
        [to - 2, middle + unit],
      ]),
      turn(arrow(0, -10 * unit, 0, 0.8), 0, 0, 0) &&
        cut(
          line([
            [middle - unit, middle + unit],
            [size - from, from],
          ]),
          rect(size, 0, 4, 4),
        ),
      line([
        [to - 6 * unit, from],
        [to, from],
        [to, from + 6 * unit],
      ]),
    ),
  ),
  ...sized('link', (grid) =>
    add(
      chain(grid, 0, 2.5 * grid.unit),
      turn(rect(grid.middle - 3.5 * grid.unit, grid.middle - 1, 7 * grid.unit, 2), -45, grid.middle, grid.middle),
    ),
  ),
  ...sized('link-unlink', (grid) => chain(grid, 0.8, 5 * grid.unit)),
  ...sized('list-settings', (grid) => {
    const { from, middle, to, unit } = grid;
    const wheel = [to - 3 * unit, to - 3.5 * unit] as const;
    const bars = lines(grid, [20 * unit, 9 * unit, 7 * unit]);
    return add(
      cut(bars, disc(...wheel, 7 * unit)),
      gear(...wheel, 5.5 * unit + 0.4, 1.8 * unit, 6),
      rect(from - 1, middle - 1, 2, 2),
    );
  }),
  ...sized('log-in', (grid) => {
    const { from, to, middle, unit } = grid;
    const door = line([
      [middle, from],
      [to, from],
      [to, to],
      [middle, to],
    ]);
    return add(door, rightArrow(middle, from - 1, to - 4 * unit, 4.5 * unit + 0.5));
  }),
  ...sized('log-out', (grid) => {
    const { from, to, middle, unit } = grid;
    const door = line([
      [middle, from],
      [from, from],
      [from, to],
      [middle, to],
    ]);
    return add(door, rightArrow(middle, from + 4 * unit, to + 1, 4.5 * unit + 0.5));
  }),
  ...sized('mail', envelope),
  ...sized('mail-support', (grid) => {
    const isSmall = grid.size === 16;
    const [x, top] = isSmall ? [12.5, 6.5] : [18, 12];
    return add(
      cut(envelope(grid), rect(x - (isSmall ? 3.7 : 5), top - 2, 20, 24)),
      questionMark(x, top, isSmall ? 9 : 10.5),
    );
  }),
  ...sized('menu', (grid) => lines(grid, Array(3).fill(grid.to - grid.from + 2))),
  ...sized('message', speech),
  ...sized('minimize', (grid) => diagonal(grid, true)),
  ...sized('more-ios', ({ middle, unit }) =>
    dots(
      [-7, 0, 7].map((x) => [middle + x * unit, middle] as const),
      1.5 * unit + 0.5,
    ),
  ),
  ...sized('more', ({ middle, unit }) =>
    dots(
      [-7, 0, 7].map((y) => [middle, middle + y * unit] as const),
      1.5 * unit + 0.5,
    ),
  ),
  ...sized('panel-collapse', (grid) => pane(grid, false)),
  ...sized('panel-open', (grid) => pane(grid, true)),
  ...sized('power', ({ middle, unit }) =>
    add(arc(middle, middle + unit, 9 * unit, -55, 235), rect(middle - 1, 2 * unit, 2, 10 * unit)),
  ),
  ...sized('printer', ({ from, to, middle, unit }) =>
    add(
      line([
        [middle - 5 * unit, from + 5 * unit],
        [middle - 5 * unit, from],
        [middle + 5 * unit, from],
        [middle + 5 * unit, from + 5 * unit],
      ]),
      cut(
        rectFrame(from - 1, from + 4 * unit, to - from + 2, 11 * unit),
        rect(middle - 6 * unit, middle + 2 * unit, 12 * unit, 12),
      ),
      rectFrame(middle - 6 * unit, middle + unit, 12 * unit, 9 * unit),
    ),
  ),
  ...sized('question-answer', ({ unit }) => {
    const front = bubble(unit, unit, 15 * unit, 10 * unit, 3 * unit + 0.5);
    const rear = bubble(0, 0, 12 * unit, 9 * unit, 3 * unit + 0.5);
    const behind = mirror(move(frame(rear), -23 * unit, 10 * unit), 0);
    return add(frame(front), cut(behind, rect(0, 0, 17 * unit, 12 * unit)));
  }),
  ...sized('question', ({ middle, from, unit }) =>
    add(ring(middle, middle, middle - from + 1), questionMark(middle, middle - 5.5 * unit, 10.5 * unit + 0.5)),
  ),
  ...{ 'refresh-m': circling(12, 9, 3.5), 'refresh-s': circling(8, 7, 3) },
  ...sized('reset', ({ middle, unit }) => mirror(runner(middle, 9.5 * unit, 4 * unit, -80, 200), middle)),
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
  ...sized('search', lens),
  ...sized('send', ({ unit }) => {
    const plane: Corner[] = [
      [2, 2.5],
      [22.5, 12],
      [2, 21.5],
      [5.5, 12],
    ].map(([x, y]) => [x! * unit, y! * unit]);
    return add(frame(plane), rect(5.5 * unit, 12 * unit - 1, 9 * unit, 2));
  }),
  ...sized('share', ({ unit }) => {
    const [one, two, three] = [
      [6, 12],
      [18, 5],
      [18, 19],
    ].map(([x, y]): Corner => [x! * unit, y! * unit]);
    return add(
      line([two!, one!, three!]),
      dots(
        [one!, two!, three!].map(([x, y]) => [x, y] as const),
        3.5 * unit,
      ),
    );
  }),
  ...sized('sidebar-fold', (grid) => sidebar(grid, 'left')),
  ...sized('sidebar-unfold', (grid) => sidebar(grid, 'right')),
  ...sized('sort-down', (grid) => sorted(grid, false)),
  'sort-m': opposed(M),
  'sort-s': add(polygon(triangle(8, 2, 7, 4)), turn(polygon(triangle(8, 2, 7, 4)), 180, 8, 8)),
  ...sized('sort-up', (grid) => sorted(grid, true)),
  'subtract-m': rect(5, 11, 14, 2),
  ...sized('uninstall', (grid) => {
    const { middle, unit } = grid;
    const up = turn(arrow(middle, 0, 13 * unit, 4 * unit + 0.5), 180, middle, 6.5 * unit);
    return add(computer(grid, rect(middle - 6 * unit, 0, 12 * unit, 6 * unit)), up);
  }),
  ...sized('upload', (grid) =>
    add(
      tray(grid),
      upright(
        { ...grid, middle: grid.middle },
        move(
          arrow(grid.middle, grid.from - 1, 16 * grid.unit, 6 * grid.unit + 0.5),
          0,
          grid.size - 17 * grid.unit - 0.3,
        ),
      ),
    ),
  ),
  ...sized('visibility-off', (grid) => struck(eye(grid), grid)),
  'visibility-on-m': cut(eye(M), disc(12, 12, 1.3)),
  'visibility-s': eye(S),
  ...sized('zoom-in', (grid) =>
    add(lens(grid), plus(10.5 * grid.unit, 10.5 * grid.unit, 4 * grid.unit, grid.unit === 1 ? 2 : 1.5)),
  ),
  ...sized('zoom-out', (grid) =>
    add(
      lens(grid),
      rect(6.5 * grid.unit, 10.5 * grid.unit - (grid.unit === 1 ? 1 : 0.75), 8 * grid.unit, grid.unit === 1 ? 2 : 1.5),
    ),
  ),
};

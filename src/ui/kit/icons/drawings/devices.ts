/*
 * Composes the drawings of devices, connections and sensors. Pieces used by several entries, such
 * as the battery case, the clouds or the headphone, are built first; the exported record then adds
 * a charge, a sign or a stroke to them. `perGrid` holds one set of measures for the large grid and
 * one for the small, and the two are drawn separately, not scaled. Entries limited to `[M]` have
 * coordinates that suit only the 24-unit grid.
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
  polygon,
  rect,
  rectFrame,
  ring,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { type Body, bolt, box, cross, type Grid, M, outlined, pair, perGrid, round, S, solid, struck } from './signs';

/**
 * The case spans x 1 to 21 and y 6 to 18. Charge levels start at (4, 9), which keeps them off the
 * frame, and differ only in width: 14 for full, 3 for low.
 */
const battery = add(rectFrame(1, 6, 20, 12), rect(21, 10, 2, 4));

/** Three puffs on a flat base, each drawn in by `inset`. */
const cloud =
  (puffs: readonly (readonly [x: number, y: number, radius: number])[], base: number): Body =>
  (inset) => {
    // The base needs exactly three puffs, from left to right: it runs between the centres of the
    // outer two and starts at the height of the middle one.
    const [[left], [, middle], [right]] = [puffs[0], puffs[1], puffs[2]];
    return add(
      ...puffs.map(([x, y, radius]) => disc(x, y, radius - inset)),
      rect(left, middle, right - left, base - middle - inset),
    );
  };
/**
 * The outer puffs must touch the base line: 14 + 6 and 15 + 5 both give 20. With an inset of 2 the
 * puffs and the base all end at 18, so the lower edge stays straight.
 */
const largeCloud = cloud(
  [
    [7, 14, 6],
    [12, 10, 7],
    [18, 15, 5],
  ],
  20,
);
const smallCloud = cloud(
  [
    [4.5, 9.5, 3.5],
    [8, 7, 5],
    [11.7, 9.7, 3.3],
  ],
  13,
);

/** The rune with its stem at `x`, in two parts, since a line must not cross itself. */
const bluetooth = (x: number) =>
  add(
    line([
      [x - 5, 7.5],
      [x + 4.4, 16.4],
      [x, 20.8],
      [x, 3.2],
      [x + 4.4, 7.6],
    ]),
    line([
      [x + 5.1, 6.9],
      [x - 5, 16.5],
    ]),
  );
/**
 * `strength` is the number of arcs, from 0 to 2, taken from the inside out. Only the right half of
 * the small disc is kept, facing the arcs.
 */
const signal = (strength: number) =>
  add(
    bluetooth(8),
    both(disc(15, 12, 2), rect(15, 0, 9, 24)),
    ...[5, 8.5].slice(0, strength).map((radius) => arc(14.5, 12, radius, -45, 45)),
  );

const keys = (rows: readonly number[], columns: readonly number[]) =>
  add(...rows.flatMap((y) => columns.map((x) => rect(x, y, 2, 2))));

const camera = perGrid(
  {
    body: solid([
      [2, 6, 1],
      [7, 6],
      [9, 3],
      [15, 3],
      [17, 6],
      [22, 6, 1],
      [22, 21, 1],
      [2, 21, 1],
    ]),
    marks: ring(12, 13, 4.5),
  },
  {
    body: solid([
      [1, 4, 1],
      [4.5, 4],
      [6, 2],
      [10, 2],
      [11.5, 4],
      [15, 4, 1],
      [15, 14, 1],
      [1, 14, 1],
    ]),
    marks: disc(8, 9, 2),
  },
);

/**
 * The post runs 1 unit into both the screen and the foot, so the parts join without a seam.
 */
const computer = perGrid(
  { body: box(2, 3, 20, 14), keep: add(rect(11, 16, 2, 5), rect(8, 20, 8, 2)) },
  { body: box(1, 2, 14, 9), keep: add(rect(7, 10, 2, 4), rect(5, 13, 6, 2)) },
);

/**
 * `from` and `to` are the tops of the first and the last possible row, 4 units apart. From 6 to 18
 * gives four rows; from 12 to 18 gives two, at 12 and 16, because the count is rounded down.
 */
const windows = (x: number, from: number, to: number) =>
  add(...Array.from({ length: Math.floor((to - from) / 4) + 1 }, (_, row) => rect(x, from + row * 4, 3, 2)));

const headphone = (grid: Grid) => {
  const { middle, size } = grid;
  const [muff, y, radius] = grid === M ? [box(2, 13, 5, 8), 12, 10] : [box(1, 8, 5, 6), 8, 7];
  // A straight piece leads the arch down into the muff: on the large grid it covers y 12 to 16,
  // and the muff starts at 13.
  const end = rect(middle - radius, y, 2, size / 6);
  return {
    body: ((inset) => add(muff(inset), mirror(muff(inset), middle))) as Body,
    keep: add(arc(middle, y, radius, 180, 360), end, mirror(end, middle)),
  };
};
const boom = line([
  [20, 20],
  [20, 22, 1],
  [13, 22],
]);

const microphone = perGrid(
  { body: box(8, 2, 8, 13, 4), keep: add(arc(12, 11, 8, 0, 180), rect(11, 18, 2, 4)) },
  { body: box(5, 1, 6, 9, 3), keep: add(arc(8, 7, 6, 0, 180), rect(7, 12, 2, 3)) },
);

/**
 * The outline is symmetric about the diagonal from the lower left to the upper right: each corner
 * (x, y) has a partner at (24 - y, 24 - x), such as (9, 2.5) and (21.5, 15). Move both together.
 */
const handset = solid([
  [2.5, 2.5, 1],
  [9, 2.5],
  [11, 9],
  [8.8, 10.8],
  [13.2, 15.2],
  [15, 13],
  [21.5, 15],
  [21.5, 21.5, 1],
  [14.5, 21.5, 3],
  [2.5, 9.5, 3],
]);

/**
 * The bowl is the half of a disc that lies on one side of a slanted edge through its centre. The
 * rectangle is far larger than the disc, so only that edge cuts, and the inset moves it along with
 * the radius.
 */
const dish = {
  body: ((inset) => both(disc(13.5, 8.5, 9.5 - inset), turn(rect(-10, 8.5 + inset, 47, 20), 45, 13.5, 8.5))) as Body,
  keep: add(
    line([
      [13.5, 8.5],
      [18, 4],
    ]),
    disc(18, 4, 2),
    line([
      [7.5, 17],
      [4, 21],
      [14, 21],
    ]),
  ),
};

/** A point between two arcs on each side. */
const waves = (grid: Grid) => {
  const { middle } = grid;
  // The first number is the radius of the point, the others are those of the arcs.
  const [point, ...radii] = grid === M ? [2, 6, 10] : [1.2, 4.2, 7.2];
  const right = add(...radii.map((radius) => arc(middle, middle, radius, -45, 45)));
  return add(disc(middle, middle, point), right, mirror(right, middle));
};

/**
 * The three prongs start on the stem or overlap it, and the whole sign stays inside the disc of
 * radius 11 that it marks.
 */
const trident = add(
  rect(11, 5.5, 2, 12),
  polygon([
    [12, 3.5],
    [14.5, 7],
    [9.5, 7],
  ]),
  line(
    [
      [12, 15.5],
      [8, 13],
      [8, 10],
    ],
    1.6,
  ),
  line(
    [
      [12, 14],
      [16, 11.5],
      [16, 9.5],
    ],
    1.6,
  ),
  disc(8, 9.8, 1.6),
  rect(14.6, 7.6, 2.8, 2.8),
  disc(12, 18, 2),
);

/** A ridge of a fingertip: an arch that goes on in two straight ends. */
const ridge = (radius: number, left: number, right: number) =>
  add(
    arc(12, 11.5, radius, 180, 360, 1.5),
    rect(12 - radius, 11, 1.5, left - 11),
    rect(12 + radius - 1.5, 11, 1.5, right - 11),
  );

const sim: Corner[] = [
  [4, 2, 1],
  [15, 2],
  [20, 7],
  [20, 22, 1],
  [4, 22, 1],
];

/** Arcs above a small wedge. */
const fan = add(...[15, 11, 7, 3].map((radius) => arc(12, 20, radius, 225, 315, radius === 3 ? 3 : 2)));
/** The arcs run into the bar from the lower left and stop short of it on the other side. */
const fanOff = add(
  cut(
    fan,
    line(
      [
        [-2, -4],
        [27, 25],
      ],
      3,
    ),
  ),
  line([
    [3, 3],
    [21, 21],
  ]),
);

/**
 * Order matters where one part is set into another: the charging battery loses a broad slanted
 * strip before the bolt is added, or the case would run through the bolt. `fingerprint-m` gives
 * each ridge two different lower ends, so the lines stop at uneven heights.
 */
export const devices = {
  'battery-charge-m': add(
    cut(
      battery,
      line(
        [
          [15.5, 2],
          [8, 22],
        ],
        9,
      ),
    ),
    bolt(11, 12, 16),
  ),
  'battery-full-m': add(battery, rect(4, 9, 14, 6)),
  'battery-full-s': add(rectFrame(1, 4, 12, 8), rect(4, 7, 6, 2), rect(13, 6, 2, 4)),
  'battery-low-m': add(battery, rect(4, 9, 3, 6)),
  'battery-off-m': struck(battery, M),
  'bluetooth-m': bluetooth(12),
  'bluetooth-signal-high-m': signal(2),
  'bluetooth-signal-low-m': signal(0),
  'bluetooth-signal-medium-m': signal(1),
  'bluetooth-signal-off-m': add(bluetooth(8), cross(18.5, 12, 4)),
  ...pair(
    'calculator',
    () => ({ body: box(4, 2, 16, 20), marks: add(rect(7, 5, 10, 3), keys([11, 14.5, 18], [7, 11, 15])) }),
    [M],
  ),
  ...pair('camera', camera),
  ...pair('cloud', () => ({ body: largeCloud }), [M]),
  'cloud-off-m': struck(outlined({ body: largeCloud }), M),
  'cloud-s': outlined({ body: smallCloud }),
  ...pair('computer', computer),
  ...pair(
    'datacenter',
    () => ({
      // Both buildings cover x 11 to 13. Drawn in by 2, they leave just that strip between them as
      // a shared wall, and the last mark lies on the same strip.
      body: (inset) => add(box(2, 2, 11, 20)(inset), box(11, 8, 11, 14)(inset)),
      marks: add(windows(6, 6, 18), windows(15.5, 12, 18), rect(11, 9, 2, 12)),
    }),
    [M],
  ),
  'fingerprint-m': add(
    arc(12, 11.5, 10, 205, 335, 1.5),
    ridge(7, 15, 19),
    ridge(4, 19, 20.5),
    rect(11.25, 10.5, 1.5, 12),
  ),
  ...pair('headphone', headphone),
  ...pair(
    'headset-mic',
    (grid) => {
      // The headphone is taken over whole, and the boom starts inside its right muff.
      const { body, keep } = headphone(grid);
      return { body, keep: add(keep, boom) };
    },
    [M],
  ),
  ...pair('mic', microphone),
  ...pair('phone', () => ({ body: handset }), [M]),
  ...pair('radar', () => dish, [M]),
  'rfid-m': waves(M),
  'rfid-off-s': struck(waves(S), S),
  'rfid-s': waves(S),
  ...pair(
    'sensor',
    () => ({
      body: box(4, 12, 16, 10),
      marks: disc(12, 17, 2),
      keep: add(arc(12, 12, 6, 215, 325), arc(12, 12, 10.5, 215, 325)),
    }),
    [M],
  ),
  ...pair(
    'sim-card',
    () => ({ body: solid(sim), marks: cut(rect(8, 11, 8, 8), rect(11.2, 13, 1.6, 8), rect(8, 14.2, 8, 1.6)) }),
    [M],
  ),
  ...pair(
    'smartphone',
    perGrid(
      { body: box(5, 1, 14, 22), marks: rect(10, 18, 4, 2) },
      { body: box(3, 1, 10, 14), marks: rect(7, 11, 2, 1) },
    ),
  ),
  ...pair(
    'tv',
    () => ({
      body: box(2, 7, 20, 14),
      keep: line([
        [7, 2],
        [12, 7.5],
        [17, 2],
      ]),
    }),
    [M],
  ),
  ...pair('usb', () => ({ body: round(12, 12, 11), marks: trident }), [M]),
  'wifi-m': fan,
  'wifi-off-m': fanOff,
};

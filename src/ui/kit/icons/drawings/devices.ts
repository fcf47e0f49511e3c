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
} from '../kernel/shapes';
import { type Body, cross, filled, type Grid, M, outlined, pair, S, scaled, solid, struck } from './signs';
import { box, round } from './system';

/** Three puffs on a flat base, each drawn in by `inset`. */
const cloud: Body = (inset) =>
  add(disc(7, 14, 6 - inset), disc(12, 10, 7 - inset), disc(18, 15, 5 - inset), rect(7, 11 + inset, 11, 9 - 2 * inset));
const cloudS: Body = (inset) =>
  add(
    disc(5, 9, 4 - inset),
    disc(8.4, 6.4, 4.4 - inset),
    disc(11.5, 9.5, 3.5 - inset),
    rect(5, 8 + inset, 6.5, 5 - 2 * inset),
  );

const battery = add(rectFrame(1, 6, 20, 12), rect(21, 10, 2, 4));
const bolt = polygon([
  [13, 3],
  [6.5, 13],
  [10.5, 13],
  [9, 21],
  [15.5, 11],
  [11.5, 11],
]);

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
const signal = (strength: number) =>
  add(
    bluetooth(8),
    both(disc(15, 12, 2), rect(15, 0, 9, 24)),
    ...[5, 8.5].slice(0, strength).map((radius) => arc(14.5, 12, radius, -45, 45)),
  );

const keys = (rows: readonly number[], columns: readonly number[]) =>
  add(...rows.flatMap((y) => columns.map((x) => rect(x, y, 2, 2))));

const camera = ({ unit, size, middle }: Grid) => ({
  body: solid(
    scaled(
      [
        [2, 6, 1],
        [7, 6],
        [9, 3],
        [15, 3],
        [17, 6],
        [22, 6, 1],
        [22, 21, 1],
        [2, 21, 1],
      ],
      unit,
    ),
  ),
  marks: size === 24 ? ring(middle, 13, 4.5) : disc(middle, 13 * unit, 2.2),
});

const computer = ({ from, size, middle, unit }: Grid) => ({
  body: box(from - 1, from, size - 2 * from + 2, 14 * unit),
  keep: add(rect(middle - 1, from + 13 * unit, 2, 4 * unit), rect(middle - 4 * unit, size - from - 1, 8 * unit, 2)),
});

const windows = (x: number, from: number, to: number) =>
  add(...Array.from({ length: Math.floor((to - from) / 4) + 1 }, (_, row) => rect(x, from + row * 4, 3, 2)));

const muffs = ({ size, unit }: Grid): Body => {
  const [width, top] = size === 24 ? [5, 13] : [4.5, 8.5];
  const bottom = size - 2 * unit - 0.5;
  return (inset) => {
    const left = box(2 * unit, top, width, bottom - top)(inset);
    return add(left, mirror(left, size / 2));
  };
};
const headphone = (grid: Grid) => {
  const { middle, unit } = grid;
  const radius = middle - 2 * unit;
  return {
    body: muffs(grid),
    keep: add(
      arc(middle, middle + unit, radius, 180, 360),
      rect(2 * unit, middle + unit, 2, 4),
      rect(grid.size - 2 * unit - 2, middle + unit, 2, 4),
    ),
  };
};
const boom = line([
  [20, 20],
  [20, 22, 1],
  [13, 22],
]);

const microphone = ({ unit, middle }: Grid) => {
  const [width, top, bottom] = unit === 1 ? [8, 1, 15] : [6, 0.5, 10];
  return {
    body: box(middle - width / 2, top, width, bottom - top, width / 2),
    keep: add(
      arc(middle, bottom - width / 2, width / 2 + 3.5, 0, 180, unit === 1 ? 2 : 1.6),
      rect(middle - 1, bottom + 2.4, 2, unit === 1 ? 5.5 : 3),
    ),
  };
};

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

const dish = {
  body: ((inset) => both(disc(13.5, 7.5, 10.6 - inset), turn(rect(-10, 7.5 + inset, 47, 20), 45, 13.5, 7.5))) as Body,
  keep: add(
    line([
      [13.5, 7.5],
      [18, 3],
    ]),
    disc(18.5, 3.8, 2),
    line([
      [7, 17],
      [4, 21],
      [14, 21],
    ]),
  ),
};

const waves = ({ middle, unit }: Grid) => {
  const right = add(...[5.5, 10].map((radius) => arc(middle, middle, radius * unit + 0.6, -45, 45)));
  return add(disc(middle, middle, 2 * unit), right, mirror(right, middle));
};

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

const ridge = (radius: number, from: number, to: number, top = 11) => add(arc(12, top, radius, from, to, 1.5));

const sim: Corner[] = [
  [4, 2, 1],
  [15, 2],
  [20, 7],
  [20, 22, 1],
  [4, 22, 1],
];

const fan = add(disc(12, 19, 2), ...[7, 11.5, 16].map((radius) => arc(12, 19.5, radius, 225, 315)));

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
    bolt,
  ),
  'battery-full-m': add(battery, rect(4, 9, 14, 6)),
  'battery-full-s': add(rectFrame(0.5, 4, 13, 8), rect(3.5, 7, 7, 2), rect(14, 6.5, 1.5, 3)),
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
  ...pair('cloud', () => ({ body: cloud }), [M]),
  'cloud-off-m': struck(outlined({ body: cloud }), M),
  'cloud-s': outlined({ body: cloudS }),
  ...pair('computer', computer),
  ...pair(
    'datacenter',
    () => ({
      body: (inset) => add(box(2, 2, 11, 20)(inset), box(11, 8, 11, 14)(inset)),
      marks: add(windows(6, 6, 18), windows(15.5, 12, 18), rect(11, 9, 2, 12)),
    }),
    [M],
  ),
  'fingerprint-m': add(
    ridge(10, 200, 340),
    ridge(7, 180, 400),
    ridge(4, 180, 360),
    rect(5, 11, 1.5, 4),
    rect(8, 11, 1.5, 8),
    rect(14.5, 11, 1.5, 7),
    rect(11.25, 10, 1.5, 12),
    rect(17.5, 15, 1.5, 4),
  ),
  ...pair('headphone', headphone),
  ...pair(
    'headset-mic',
    (grid) => {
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
  ...pair('smartphone', ({ size, middle, unit }) => ({
    body: box(unit === 1 ? 5 : 3, unit, size - (unit === 1 ? 10 : 6), size - 2 * unit),
    marks: rect(middle - (unit === 1 ? 1.5 : 1), size - 6 * unit, unit === 1 ? 3 : 2, unit === 1 ? 2 : 1.2),
  })),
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
  'usb-active-m': filled({ body: round(12, 12, 11), marks: trident }),
  'usb-m': outlined({ body: round(12, 12, 11), marks: trident }),
  'wifi-m': fan,
  'wifi-off-m': add(
    cut(
      fan,
      polygon([
        [3, 0],
        [24, 0],
        [24, 24],
        [21.5, 20],
      ]),
    ),
    line([
      [2, 3],
      [20, 21],
    ]),
  ),
};

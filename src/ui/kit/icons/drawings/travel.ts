/*
 * Draws vehicles, maps, gauges and other travel icons, mostly on the 24-unit grid, and collects
 * them in one record keyed by picture name. Symmetric figures are drawn on one side and mirrored.
 * Simple ones are handed to `pair` as body, marks and kept parts; those whose two forms differ in
 * more than fill are functions of `isActive` that `forms` calls twice. Overlapping parts are cut
 * back before they are added, because adding can't reopen a hole.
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
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { type Body, bolt, box, curve, forms, type Grid, M, pair, round, S, solid } from './signs';

const symmetric = (shape: Shape) => add(shape, mirror(shape, 12));

const cyclist = add(
  disc(15.5, 4, 2),
  line([
    [19, 9.5],
    [15, 9.5],
    [12.5, 6.5],
    [8.5, 10],
    [12, 13],
    [12, 18],
  ]),
);
const bicycle = { body: ((inset) => symmetric(disc(5.5, 16.5, 4.5 - inset))) as Body, keep: cyclist };

const lamps = symmetric(disc(7.5, 15.5, 1.5));
/** The front of a vehicle: glass above, lamps below. The solid form keeps the glass open. */
const front =
  (outline: Body, glass: (bottom: number) => Shape, outside: Shape) =>
  (isActive: boolean): Shape => {
    // The outlined vehicle has two openings, the glass down to y 11 and this panel from y 13, so a
    // bar 2 high is left between them. The lamps are taken out of the panel and therefore stay
    // solid inside it, whereas the solid form cuts them as holes and lets the glass reach y 12.
    const panel = cut(rect(5, 13, 14, 5), lamps);
    return add(isActive ? cut(outline(0), glass(12), lamps) : cut(outline(0), glass(11), panel), outside);
  };
const feet = symmetric(rect(4, 19, 4, 3));

const bus = front(
  solid([
    [3, 3, 2],
    [21, 3, 2],
    [21, 20, 1],
    [3, 20, 1],
  ]),
  (bottom) => rect(5, 5, 14, bottom - 5),
  add(feet, symmetric(rect(1, 8, 1, 4))),
);
const car = front(
  solid([
    [6, 4, 1],
    [18, 4, 1],
    [21, 11, 1],
    [21, 20, 1],
    [3, 20, 1],
    [3, 11, 1],
  ]),
  (bottom) =>
    polygon([
      [7.3, 6],
      [16.7, 6],
      [18.8, bottom],
      [5.2, bottom],
    ]),
  feet,
);
const train = front(
  box(3, 3, 18, 17, 2),
  (bottom) => symmetric(rect(5, 5, 6, bottom - 5)),
  symmetric(
    polygon([
      [12, 19],
      [6, 19],
      [3.5, 22],
      [12, 22],
    ]),
  ),
);

const charger = {
  body: box(3, 3, 11, 17),
  marks: bolt(8.5, 11, 9.5),
  keep: add(
    rect(2, 19, 13, 2),
    line([
      [14, 13],
      [17, 13, 1],
      [17, 19, 2],
      [21, 19, 2],
      [21, 8.5],
      [16.5, 4],
    ]),
  ),
};

const needle = turn(
  polygon([
    [12, 5.6],
    [14.8, 12],
    [12, 18.4],
    [9.2, 12],
  ]),
  45,
  12,
  12,
);

/** Three panels between two folds. */
const map = (isActive: boolean, { size }: Grid) => {
  // The first four numbers run across, the last four down. The upper edge alternates between `low`
  // and `high`, the lower one between `bottom` and `top`, and the panels' upright edges are
  // equally long: 16.5 on the large grid (5.5 to 22, 2 to 18.5) and 10.5 on the small one. A
  // change to one level has to keep that difference.
  const [left, first, second, right, high, low, top, bottom] =
    size === 24 ? [2, 9, 15, 22, 2, 5.5, 18.5, 22] : [1, 6, 10, 15, 1.5, 4, 12, 14.5];
  const sheet = solid([
    [left, low],
    [first, high],
    [second, low],
    [right, high, 1],
    [right, top],
    [second, bottom],
    [first, top],
    [left, bottom, 1],
  ]);
  const whole = sheet(0);
  const folds = both(add(rect(first - 1, 0, 2, size), rect(second - 1, 0, 2, size)), whole);
  // These strips cover what lies outside the two folds. The active map fills them, clipped to the
  // sheet, and leaves the middle panel hollow.
  const outside = add(rect(0, 0, first, size), rect(second, 0, size, size));
  return add(cut(whole, sheet(2)), folds, ...(isActive ? [both(whole, outside)] : []));
};

/**
 * A disc with a point whose sides touch it at 45 degrees: 9 * √½ is 6.364, which gives the corner
 * (18.364, 17.364), and the tip is 9 * √2 below the middle, at 23.728. The inset moves the corners
 * and the tip by different factors, so that the slanting sides move in by just the inset.
 */
const pin: Body = (inset) =>
  add(
    disc(12, 11, 9 - inset),
    polygon([
      [18.364 - inset * Math.SQRT1_2, 17.364 - inset * Math.SQRT1_2],
      [12, 23.728 - inset * Math.SQRT2],
      [5.636 + inset * Math.SQRT1_2, 17.364 - inset * Math.SQRT1_2],
      [12, 11],
    ]),
  );

const scooter = (isActive: boolean) => {
  const arch = solid([
    [5, 21, 1],
    [5, 8, 7],
    [19, 8, 7],
    [19, 21, 1],
  ]);
  const slot = rect(11, 14, 2, 7);
  // A cap of the disc below y 21, the foot of the arch, so that it sticks out by 2, down to y 23.
  const bump = both(disc(12, 19.5, 3.5), rect(0, 21, 24, 4));
  const handlebar = cut(rect(5, 4, 14, 2), disc(12, 5, 3));
  const guard = cut(
    line([
      [9, 22],
      [9, 12, 3],
      [15, 12, 3],
      [15, 22],
    ]),
    rect(0, 21, 24, 4),
  );
  const body = isActive ? cut(arch(0), slot) : add(cut(arch(0), arch(2)), guard, slot);
  return add(ring(12, 5, 4), handlebar, cut(body, disc(12, 5, 4.01)), bump);
};

const plane = (width: number) => {
  const half: Corner[] = [
    [12.5, 2],
    [12.5 + width / 2, 4.5],
    [12.5 + width / 2, 9],
    [22, 14.5],
    [22, 16.8],
    [12.5 + width / 2, 14],
    [12.5 + width / 2, 18],
    [17, 20.5],
    [17, 22],
    [12.5, 20.8],
  ];
  return add(polygon(half), mirror(polygon(half), 12.5), rect(11.5, 5, 2, 14));
};

/**
 * The nose is where two large discs overlap. At y 13 they leave x 6 to 18 free, or 8 to 16 with
 * inset 2, just the width of the rectangle below, so the sides go on without a step. Changing a
 * disc's middle or radius means changing the rectangle as well.
 */
const rocket = {
  body: ((inset) =>
    add(
      both(disc(20, 13, 14 - inset), disc(4, 13, 14 - inset), rect(0, 0, 24, 13)),
      rect(6 + inset, 13, 12 - 2 * inset, 5 - inset),
    )) as Body,
  marks: disc(12, 9, 2),
  keep: add(
    symmetric(
      polygon([
        [6.5, 12],
        [4, 16],
        [4, 19],
        [12, 19],
        [12, 17],
        [6.5, 17],
      ]),
    ),
  ),
};
const flame = (isActive: boolean) => {
  const lens = both(disc(12, 18, 5.5), rect(7.5, 20, 9, 5));
  return isActive ? lens : cut(lens, both(disc(12, 17.6, 3.8), rect(0, 19.9, 24, 3)));
};

const sweep = (isActive: boolean) => {
  const slot = turn(rect(-2, 11, 14, 2), 45, 12, 12);
  if (isActive) return cut(add(ring(12, 12, 10, 3), disc(12, 12, 5)), turn(rect(-2, 11, 15, 2), 45, 12, 12));
  const above = turn(rect(-2, 9, 14, 2), 45, 12, 12);
  return add(cut(add(ring(12, 12, 10), ring(12, 12, 6)), above), both(slot, disc(12, 12, 10)));
};

const water = curve([
  [1, 20.5],
  [4.5, 19.5],
  [8, 21],
  [12, 19.8],
  [16, 21],
  [19.5, 19.5],
  [23, 20.5],
]);
const hull: Corner[] = [
  [12, 9.5],
  [22, 13],
  [18.5, 21],
  [5.5, 21],
  [2, 13],
];
const ship = (isActive: boolean) => {
  const cabin = line([
    [5, 12],
    [5, 4],
    [19, 4],
    [19, 12],
  ]);
  const deck = line([
    [2.5, 12.8],
    [12, 9.3],
    [21.5, 12.8],
  ]);
  const sides = add(
    line([
      [2.8, 12.8],
      [5.5, 19],
    ]),
    line([
      [21.2, 12.8],
      [18.5, 19],
    ]),
  );
  // The hull is cut by a wave 4.5 wide that runs half a unit above the water line. As the water is
  // 2 wide, a gap of about 1.75 stays open between them. The rectangle removes what the wave
  // leaves of the hull below y 21.
  const above = cut(
    isActive ? polygon(hull) : sides,
    curve(
      [
        [0, 20],
        [4.5, 19],
        [8, 20.5],
        [12, 19.3],
        [16, 20.5],
        [19.5, 19],
        [24, 20],
      ],
      4.5,
    ),
    rect(0, 21, 24, 3),
  );
  return add(rect(10, 1, 4, 2), cabin, deck, above, water);
};

const gaugeNeedle = turn(rect(12, 11, 7, 2), -45, 12, 12);
/**
 * The dial is open from 295 to 335 degrees, and the needle, turned by -45, points to 315, the
 * middle of that gap. Turn the needle and the ends of both arcs have to move with it.
 */
const gauge = {
  body: round(12, 12, 10),
  marks: add(arc(12, 12, 7, 135, 295), arc(12, 12, 7, 335, 405), disc(12, 12, 2), gaugeNeedle),
};

const cab: Corner[] = [
  [16, 8],
  [20, 8],
  [23, 12],
  [23, 18],
  [16, 18],
];
const wheels = [5.5, 17.5];
const truck = (isSolid: boolean) => {
  const window = polygon([
    [17.5, 9.8],
    [19.3, 9.8],
    [21, 12.2],
    [17.5, 12.2],
  ]);
  const load = box(1, 5, 16, 13);
  if (isSolid) return add(cut(add(load(0), polygon(cab)), window), ...wheels.map((x) => disc(x, 17.5, 3.5)));
  // The frames of load and cab are hollowed one by one, and the ledge under the window is clipped
  // to the cab. The wheels are then cut out with 3.4 instead of 3.5, so the frames meet the rims
  // but don't show inside them.
  const frames = add(cut(load(0), load(2)), cut(polygon(cab), solid(cab)(2)), both(rect(16, 12, 6, 2), polygon(cab)));
  return add(cut(frames, ...wheels.map((x) => disc(x, 17.5, 3.4))), ...wheels.map((x) => ring(x, 17.5, 3.5)));
};

export const travel = {
  ...pair('bicycle', () => bicycle, [M]),
  ...forms('bus', bus),
  ...forms('car', car),
  ...pair('charging-pile', () => charger, [M]),
  'compass-active-m': add(cut(disc(12, 12, 10), needle), disc(12, 12, 1)),
  'compass-m': add(ring(12, 12, 10), cut(needle, disc(12, 12, 1))),
  ...forms('map', map, [M, S]),
  ...pair('map-pin', () => ({ body: pin, marks: disc(12, 11, 2) }), [M]),
  ...forms('motorbike', scooter),
  ...forms('plane', (isActive) => plane(isActive ? 5 : 3)),
  'rocket-active-m': add(cut(rocket.body(0), rocket.marks), cut(rocket.keep, rocket.body(0)), flame(true)),
  'rocket-m': add(cut(rocket.body(0), rocket.body(2)), rocket.marks, rocket.keep, flame(false)),
  ...forms('scan', sweep),
  ...forms('ship', ship),
  'shipment-active-m': truck(true),
  ...pair('speed', () => gauge, [M]),
  ...forms('train', train),
  'truck-m': truck(false),
};

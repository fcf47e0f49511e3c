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
} from '~/ui/kit/icons/kernel/shapes';
import { type Body, box, forms, type Grid, M, pair, plus, S, solid, sparkle } from './signs';

/** Symbols of circuits: converters, amplifiers, chips and filter stages. */

const TRIANGLE_SIDE = 2 * Math.sin(Math.PI / 3) * 10;

/** Equilateral, pointing right, with its upright side at `x`. */
export const pointer = (x: number, y: number, side: number): Corner[] => [
  [x, y - side / 2],
  [x + side * Math.sin(Math.PI / 3), y],
  [x, y + side / 2],
];
const amplifier = pointer(5, 12, TRIANGLE_SIDE);
const lead = (from: number, to: number, y = 12) => rect(from, y - 1, to - from, 2);

/** Leads end at the figure, so that they don't show inside it. */
const wired = (body: Body, leads: Shape) => ({ body, keep: cut(leads, body(0)) });

const amplifierWith = (left: readonly number[], right: readonly number[]) =>
  wired(
    solid(amplifier),
    add(
      ...left.map((y) => lead(left.length === 2 && right.length === 2 ? 3 : 2, 6, y)),
      ...right.map((y) => lead(10, 22, y)),
    ),
  );

/** A tag that points left from its square end at `end`. */
const tag = (end: number, length: number) =>
  solid([
    [end, 5, 1],
    [end, 19, 1],
    [end - length + 4.77, 19, 1],
    [end - length, 12],
    [end - length + 4.77, 5, 1],
  ]);
const mirrored =
  (body: Body): Body =>
  (inset) =>
    mirror(body(inset), 12);

const loop = line([
  [15, 16],
  [18, 16],
  [18, 8, 2],
  [15.9, 8],
  [14.8, 5],
  [13.4, 5],
  [12, 9.8],
  [9.5, 4],
  [8.2, 4],
  [7, 8],
  [4, 8, 2],
  [4, 16, 2],
  [7.5, 16],
]);

const binary = {
  body: ((inset) =>
    add(...[box(3, 3, 6, 8, 3), box(15, 3, 6, 8, 3), box(9, 13, 6, 8, 3)].map((zero) => zero(inset)))) as Body,
  keep: add(rect(11, 3, 2, 8), rect(5, 13, 2, 8), rect(17, 13, 2, 8)),
};

/** A tile with the symbol cut out. */
export const tile = (symbol: Shape, x = 2, y = 3, width = 20, height = 18) => cut(rect(x, y, width, height, 1), symbol);

const capacitor = add(rect(9, 5, 2, 14), rect(13, 5, 2, 14), lead(0, 9), lead(15, 24));
const withinField = (symbol: Shape) => both(symbol, rect(2, 0, 20, 24));

const pins = ({ size }: Grid) => {
  const [near, far, places] = size === 24 ? [2, 20, [8, 14]] : [1, 13, [5, 9]];
  return add(
    ...places.flatMap((at) => [rect(at, near, 2, 2), rect(at, far, 2, 2), rect(near, at, 2, 2), rect(far, at, 2, 2)]),
  );
};
const die = (from: number, to: number): Corner[] => [
  [from, from],
  [to - 2, from],
  [to, from + 2],
  [to, to],
  [from, to],
];
const chip = (grid: Grid) =>
  grid.size === 24
    ? { body: box(4, 4, 16, 16), marks: cut(polygon(die(8, 16)), rect(10, 10, 4, 4)), keep: pins(grid) }
    : { body: box(3, 3, 10, 10), marks: polygon(die(6, 10)), keep: pins(grid) };

const largeSparkle = sparkle(12, 12, 8)(0);
const smallSparkle = sparkle(19, 5, 6)(0);
const aiPins = cut(pins(M), rect(13, 0, 11, 3.9), rect(20.1, 0, 4, 11));
const aiChip = add(cut(rectFrame(4, 4, 16, 16), rect(14, 0, 12, 10)), aiPins, largeSparkle, smallSparkle);
const aiChipActive = add(cut(rect(4, 4, 16, 16, 1), largeSparkle, disc(19, 5, 5)), aiPins, smallSparkle);

const circuit = wired(
  solid(pointer(8, 8, 12)),
  add(
    lead(2, 9, 6),
    lead(15, 22, 8),
    line([
      [19, 8],
      [19, 19, 2],
      [14, 19],
    ]),
    line([
      [10, 19],
      [5, 19, 2],
      [5, 10, 2],
      [9, 10],
    ]),
    rect(9, 16, 2, 6),
    rect(13, 16, 2, 6),
  ),
);

const inner = solid(pointer(8, 12, 10));
const innerWired = cut(add(inner(0), lead(5, 19)), inner(2));
const internalPins = add(
  rect(8, 2, 2, 2),
  rect(2, 7, 2, 2),
  rect(2, 15, 2, 2),
  rect(20, 11, 2, 2),
  rect(8, 20, 2, 2),
  rect(14, 20, 2, 2),
);

const notched: Body = (inset) => cut(box(4, 3, 16, 18)(inset), disc(12, 3, 2 + inset), disc(12, 21, 2 + inset));
const component = {
  body: notched,
  marks: polygon(pointer(9, 12, 6.93)),
  keep: add(...[6, 11, 16].flatMap((y) => [rect(2, y, 2, 2), rect(20, y, 2, 2)])),
};

const connection = (isActive: boolean) =>
  add(
    isActive ? disc(12.5, 11.5, 2.5) : ring(12.5, 11.5, 2.5),
    line([
      [10.5, 11.5],
      [8, 11.5, 1],
      [8, 5, 1],
      [4.5, 5],
    ]),
    polygon([
      [1.09, 5],
      [5, 1.09],
      [5, 8.91],
    ]),
  );

const band: Corner[] = [
  [12, 3],
  [21, 9],
  [21, 15],
  [12, 21],
  [3, 15],
  [3, 9],
];
const plot = {
  frame: rectFrame(3, 3, 18, 18),
  band: cut(solid(band)(0), solid(band)(2)),
  ring: cut(rect(8, 8, 8, 8), rect(10, 10, 4, 4)),
};

const diode = wired(solid(amplifier), add(lead(2, 6), lead(19, 22), rect(17, 3, 2, 18)));

const plates = add(rect(11, 5, 2, 14), arc(-1, 12, 10, -45, 45), lead(0, 9.2));
const electrolytic = add(plates, lead(13, 19));
const electrolyticActive = add(cut(tile(add(plates, lead(13, 24))), disc(20, 4, 5)), plus(20, 4, 3));

const fet = (reach: number) =>
  add(
    rect(3, 14, 18, 2),
    ...[0, 1].map((side) => {
      const leadIn = line([
        [-reach, 5],
        [6, 5, 1],
        [6, 15],
      ]);
      return side ? mirror(leadIn, 12) : leadIn;
    }),
    rect(11, 10, 2, 4),
    rect(7, 18, 10, 2),
    rect(11, 19, 2, 3 + reach),
  );

const clipped = (shape: Shape, top: number, bottom: number) => both(shape, rect(0, top, 24, bottom - top));
const lowPassMark = clipped(
  line([
    [8, 8],
    [12.85, 8],
    [15.6, 18.3],
  ]),
  7,
  17,
);
const MARKS: Record<string, Shape> = {
  bp: clipped(
    line([
      [6.6, 20],
      [10.6, 9, 0.5],
      [13.4, 9, 0.5],
      [17.4, 20],
    ]),
    8,
    16,
  ),
  hp: mirror(lowPassMark, 12.15),
  lp: lowPassMark,
};
const LEADS: Record<string, [left: number[], right: number[]]> = {
  diff: [
    [8, 16],
    [8, 16],
  ],
  sd: [[12], [8, 16]],
  se: [[12], [12]],
};
const stages = Object.entries(LEADS).flatMap(([leads, [left, right]]) =>
  Object.entries(MARKS).map(([mark, marks]) =>
    pair(
      `filterstage-${leads}${mark}-ee`,
      () => ({
        body: box(4, 2, 16, 20),
        marks,
        keep: add(...left.map((y) => lead(2, 4, y)), ...right.map((y) => lead(20, 22, y))),
      }),
      [M],
    ),
  ),
);

const response = line([
  [5, 6],
  [14.5, 6],
  [19.6, 25],
]);

const bead: Body = (inset) => turn(box(7, 12 - TRIANGLE_SIDE / 2, 10, TRIANGLE_SIDE)(inset), 30, 12, 12);

export const converters = {
  ...pair('adc-diff-ee', () => wired(tag(21.78, 17.78), add(lead(2, 9, 9), lead(2, 9, 15))), [M]),
  ...pair('adc-ee', () => ({ body: tag(21, 18.78) }), [M]),
  ...pair('adc-se-ee', () => wired(tag(21.78, 17.78), lead(2, 6)), [M]),
  ...pair('amplifier-cv-ee', () => wired(solid(pointer(7, 16, 12)), add(loop, lead(14, 21, 16))), [M]),
  ...pair('amplifier-dd-ee', () => amplifierWith([9, 15], [9, 15]), [M]),
  ...pair('amplifier-ee', () => amplifierWith([9, 15], [12]), [M]),
  ...pair('amplifier-se-ee', () => amplifierWith([12], [12]), [M]),
  ...pair('amplifier-sed-ee', () => amplifierWith([12], [9, 15]), [M]),
  ...pair('bead-ee', () => wired(bead, add(lead(2, 8), lead(16, 22))), [M]),
  ...pair('binary', () => binary, [M]),
  'capacitor-ee-active-m': tile(capacitor),
  'capacitor-ee-m': withinField(capacitor),
  ...pair('chip', chip),
  'chip-ai-active-m': aiChipActive,
  'chip-ai-m': aiChip,
  ...pair('circuit-ee', () => circuit, [M]),
  ...pair('circuit-internal-ee', () => ({ body: box(4, 4, 16, 16), marks: innerWired, keep: internalPins }), [M]),
  ...pair('component-ee', () => component, [M]),
  ...forms('connection-left', connection, [S]),
  ...forms('connection-right', (isActive) => mirror(connection(isActive), 8), [S]),
  ...pair('dac-ee', () => ({ body: mirrored(tag(21, 18.78)) }), [M]),
  'diamond-plot-ee-active-m': cut(rect(3, 3, 18, 18, 1), plot.band, plot.ring),
  'diamond-plot-ee-m': add(plot.frame, plot.band, plot.ring),
  ...pair('diode-ee', () => diode, [M]),
  'electrolytic-capacitor-ee-active-m': electrolyticActive,
  'electrolytic-capacitor-ee-m': add(withinField(electrolytic), plus(20, 4, 3)),
  'fet-rds-ee-active-m': tile(fet(2), 1, 2, 22, 20),
  'fet-rds-ee-m': both(fet(0), rect(1, 0, 22, 22)),
  'filter-ee-active-m': tile(response, 3, 3, 18, 18),
  'filter-ee-m': clipped(response, 0, 21),
  ...Object.assign({}, ...stages),
};

/*
 * Builds pictures of circuit parts and flow diagrams from bars, lines, discs and polygons on a
 * field of 24 units, with `wire-ee` on the smaller grid too. Functions given to `forms` take
 * `isActive` and return the finished shape, while those given to `pair` return a body with
 * optional marks and parts to keep. Wires run to the centres of their nodes, and `wiring` opens
 * them there before it adds the nodes. The table at the end calls some of these functions while
 * the module loads, so the constants they use must stand above it.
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
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { pointer, tile } from './converters';
import { type Body, box, forms, type Grid, M, pair, plus, round, S, solid, solidArrow, triangle } from './signs';

/** Components of circuits, their contacts and their wiring. */

const square = (x: number, y: number, size: number) => rect(x - size / 2, y - size / 2, size, size);
/**
 * `size` is the side before the turn, so the corners reach 0.71 times as far from the centre: size
 * 6 at x 18 spans about 13.8 to 22.2, not 15 to 21.
 */
const diamond = (x: number, y: number, size: number) => turn(square(x, y, size), 45, x, y);
/**
 * `from` is the left end, as the width is `to - from`; `y` is the centre of the bar, so `lead(2,
 * 4)` fills x 2 to 4 and y 11 to 13.
 */
const lead = (from: number, to: number, y = 12) => rect(from, y - 1, to - from, 2);

/** Nodes are rings round a small hole, or solid. */
const node = (isActive: boolean, x: number, y: number, radius = 3) =>
  isActive ? disc(x, y, radius) : ring(x, y, radius);
/** Wires end at the nodes, whose holes stay open. */
const wiring = (isActive: boolean, wires: Shape, places: readonly (readonly [number, number])[]) =>
  add(cut(wires, ...places.map(([x, y]) => disc(x, y, 2.5))), ...places.map(([x, y]) => node(isActive, x, y)));

/**
 * The connectors overlap the nodes and are trimmed by the full nodes, not by the hollow ones, so
 * that no wire shows in a hole. The upper one is drawn from x 7 to 16 and stays visible from the
 * square's edge at 8 to the diamond's corner near 13.8.
 */
const flowChart = (isActive: boolean) => {
  const nodes = add(square(5, 5, 6), diamond(18, 5, 6), square(18, 18, 6), disc(5, 18, 3.5));
  const holes = add(square(5, 5, 2), diamond(18, 5, 2), square(18, 18, 2), disc(5, 18, 1.5));
  const connectors = add(lead(7, 16, 5), rect(17, 7, 2, 9), lead(7, 16, 18));
  return add(isActive ? nodes : cut(nodes, holes), cut(connectors, nodes));
};

const flowSearch = (isActive: boolean) => {
  const nodes = add(square(5, 5, 6), diamond(19, 5, 6), disc(5, 16, 3.5));
  const holes = add(square(5, 5, 2), diamond(19, 5, 2), disc(5, 16, 1.5));
  /** The connectors stop short of the lens and start at the edges of the nodes. */
  const connectors = cut(
    add(rect(7, 4, 9, 2), rect(18, 8, 2, 8), rect(7, 15, 9, 2)),
    disc(16, 16, 6),
    both(nodes, holes),
  );
  // Starts about 3.5 from the lens's centre, within the ink of its ring (2 to 4), so that ring and
  // handle join without a gap.
  const handle = line([
    [18.5, 18.5],
    [22, 22],
  ]);
  return add(isActive ? nodes : cut(nodes, holes), connectors, ring(16, 16, 4), handle);
};

/**
 * Fit a box from x 4 to 20, as `fuse-ee` and `resistor-alt-ee` have; another width there needs
 * other stubs.
 */
const boxLeads = add(lead(2, 4), lead(20, 22));

/**
 * Ends at (16, 13), the centre of the dot and of the arc in `sensor`, so these three have to move
 * together.
 */
const sensorLine: Corner[] = [
  [2, 12],
  [4.2, 12],
  [6.2, 18],
  [7.6, 18],
  [11.4, 6],
  [12.6, 6],
  [14.7, 13],
  [16, 13],
];
/** What lies between a line and the line that it swings about, with a small notch where both meet. */
const swings = (path: readonly Corner[], middle: number) => {
  // Goes back along the middle from the last x to the first, so that the outline closes under the
  // path. The path must not be empty, or reading its first and last corners throws.
  const ends: Corner[] = [
    [path.at(-1)![0], middle],
    [path[0]![0], middle],
  ];
  return polygon([...path, ...ends]);
};
const sensor = (isActive: boolean) =>
  add(line(sensorLine), disc(16, 13, 2), arc(16, 13, 6, -90, 90), ...(isActive ? [swings(sensorLine, 12)] : []));

/**
 * Begins and ends on y 12 and swings 6 to either side, so the area filled in the active form has
 * equal peaks and the leads continue it level.
 */
const zigzag: Corner[] = [
  [4, 12],
  [5.4, 6],
  [6.6, 6],
  [9.4, 18],
  [10.6, 18],
  [13.4, 6],
  [14.6, 6],
  [17.4, 18],
  [18.6, 18],
  [20, 12],
];
const resistor = (isActive: boolean) =>
  add(line([[1, 12], ...zigzag, [23, 12]]), ...(isActive ? [swings(zigzag, 12)] : []));

/**
 * A half circle that hangs from two legs. It is 8 wide but placed every 6, so neighbours share a
 * leg of 2: the turn at 2 ends with the leg from 8 to 10, where the next one begins.
 */
const turnOfCoil = (x: number) => add(rect(x, 10, 2, 3), rect(x + 6, 10, 2, 3), arc(x + 4, 12, 4, 0, 180));
/**
 * `from` and `to` are the outer ends of the leads, at most 4 and at least 20, or a width turns
 * negative. The active form passes 0 and 24, one unit further out at both ends than the plain one.
 */
const inductor = (from: number, to: number) =>
  add(
    turnOfCoil(2),
    turnOfCoil(8),
    turnOfCoil(14),
    rect(8, 9, 2, 3),
    rect(14, 9, 2, 3),
    disc(9, 9, 1),
    disc(15, 9, 1),
    rect(from, 10, 4 - from, 2),
    rect(20, 10, to - 20, 2),
  );

const upMark = (y: number) => add(rect(9, y - 3, 6, 2), polygon(triangle(12, y - 1.5, y + 3, 3)));
/**
 * One list of heights places the marks and their leads, which keeps them in line: `[8, 16]` gives
 * two rows, `[12]` a single one in the middle.
 */
const inputBox = (marks: readonly number[]) => ({
  body: box(4, 2, 16, 20),
  marks: add(...marks.map(upMark)),
  keep: add(...marks.flatMap((y) => [lead(2, 4, y), lead(20, 22, y)])),
});

/**
 * The circle spans 3 to 21, where the stubs above and below meet it.
 */
const source = (marks: Shape) => ({ body: round(12, 12, 9), marks, keep: add(rect(11, 1, 2, 2), rect(11, 21, 2, 2)) });

const trapezoid = solid([
  [5, 3, 1],
  [19, 9, 1],
  [19, 15, 1],
  [5, 21, 1],
]);
/**
 * The leads start inside the body and are trimmed by its full outline, `trapezoid(0)`, so they
 * follow the slanting edge. The lower one is drawn from y 15 but appears from about 17 on.
 */
const multiplexer = {
  body: trapezoid,
  keep: cut(add(lead(3, 6, 8), lead(3, 6, 16), lead(18, 21), rect(13, 15, 2, 6)), trapezoid(0)),
};

/**
 * `reach` lengthens the three outer leads: with 0 they end at x 1, x 23 and y 22, with 1 a unit
 * further out. The half with the arrow's lead is drawn at the left and mirrored if needed, while
 * the other half gets the bare leg. Head, channel and gate are symmetrical about x 12 and need no
 * mirroring.
 */
const transistor = (isN: boolean, arrowAtRight: boolean, reach: number) => {
  const leg = line([
    [1 - reach, 5],
    [6, 5, 1],
    [6, 15],
  ]);
  const shaftFromLead = line([
    [1 - reach, 5],
    [12, 5, 1],
    [12, 10],
  ]);
  const joined = isN ? shaftFromLead : rect(1 - reach, 4, 11 + reach, 2);
  // The n form points down and ends on the channel at y 14. The other is turned about 10.5,
  // halfway between 6 and 15, so it points up within the same span.
  const head = isN ? solidArrow(12, 9, 14, 4, 5) : turn(solidArrow(12, 6, 15, 4, 5), 180, 12, 10.5);
  const left = add(leg, joined, rect(5, 5, 2, 10));
  return add(
    arrowAtRight ? mirror(left, 12) : left,
    arrowAtRight ? leg : mirror(leg, 12),
    head,
    rect(3, 14, 18, 2),
    rect(7, 18, 10, 2),
    rect(11, 19, 2, 3 + reach),
  );
};
const transistors = (name: string, isN: boolean, arrowAtRight: boolean) => ({
  [`${name}-active-m`]: tile(transistor(isN, arrowAtRight, 1), 1, 2, 22, 20),
  [`${name}-m`]: transistor(isN, arrowAtRight, 0),
});

/**
 * Drawn level and then turned about (10, y), which lifts the left end: for y 10, the point (2, 10)
 * moves to about (3.1, 6).
 */
const ray = (y: number) => turn(add(rect(2, y - 1, 4, 2), polygon(pointer(4.8, y, 6))), 30, 10, y);
const photodiode = {
  body: solid(triangle(17, 9.5, 17, 5)),
  keep: add(rect(12, 8, 10, 2), rect(16, 2, 2, 6), rect(16, 17, 2, 5), ray(10), ray(17)),
};

/**
 * The contacts sit on the centre lines of the frame's sides. The gaps of radius 2.5 are wider than
 * the holes but narrower than the nodes of 3, so the holes stay open and no seam shows.
 */
const regulator = (isActive: boolean, letters: readonly Shape[] = []) =>
  add(
    cut(rectFrame(4, 3, 16, 18), disc(5, 12, 2.5), disc(19, 12, 2.5)),
    node(isActive, 5, 12),
    node(isActive, 19, 12),
    ...letters,
  );
/** Written upward, in lines half as wide as elsewhere. */
const ldo = [
  line(
    [
      [10, 16.5],
      [13.5, 16.5],
      [13.5, 14.5],
    ],
    1,
  ),
  cut(
    polygon([
      [10, 13.5],
      [10, 10.5, 1.5],
      [14, 10.5, 1.5],
      [14, 13.5],
    ]),
    rect(11, 11.5, 2, 1),
  ),
  cut(rect(10, 7, 4, 3, 1.5), rect(11, 8, 2, 1)),
];

/**
 * Both pieces get the same inset, so they shrink together. The line runs on to y 18 and is clipped
 * at 16, which gives it a level end instead of one square to its slope.
 */
const chain = {
  body: ((inset) =>
    add(
      solid(pointer(1, 12, 9))(inset),
      solid([
        [23, 8, 1],
        [23, 16, 1],
        [18.5, 16],
        [15, 12],
        [18.5, 8],
      ])(inset),
    )) as Body,
  keep: both(
    line([
      [8, 9],
      [11.5, 9],
      [14.6, 18],
    ]),
    rect(0, 0, 24, 16),
  ),
};

/**
 * Turned about its own start, so that end stays on the node: length 8 from (7, 12) ends near
 * (12.7, 6.3).
 */
const lever = (from: readonly [number, number], length: number) =>
  turn(rect(from[0], from[1] - 1, length, 2), -45, from[0], from[1]);

/** A place on the line that runs level and then bends down, or on one that runs beside it at a distance. */
const along = (length: number, beside: number): Corner => {
  // The slope (0.6, 0.8) has length 1, so `length` is measured along the line. Moving the bend
  // back by half of `beside` keeps the lines parallel: at 4 it lies at (9, 12), exactly 4 from the
  // middle line. Without an offset, length 12 gives (11 + 1.8, 8 + 2.4).
  const level = 9 - beside / 2;
  const [x, y] = [2 + level, 8 + beside];
  return length <= level ? [2 + length, y] : [x + (length - level) * 0.6, y + (length - level) * 0.8];
};
const bent = (beside: number, from: number, to: number, width = 2) => {
  // The same formula as `level` in `along`; both must change together. The bend is added just to
  // pieces that cross it: beside 4 it lies at 7, so the piece from 4 to 10 gets a corner and the
  // one from 12 to 14 stays straight.
  const bend = 9 - beside / 2;
  const middle = from < bend && to > bend ? [along(bend, beside)] : [];
  return line([along(from, beside), ...middle, along(to, beside)], width);
};
/**
 * The active band is 10 wide, which matches the outer edges of the dashes at 4 to either side. Its
 * slit runs from -1 to 22, past both ends, so that no ink closes it.
 */
const tolerance = (isActive: boolean) =>
  isActive
    ? cut(bent(0, 0, 21, 10), bent(0, -1, 22))
    : add(
        bent(0, 0, 21),
        ...[bent(-4, 0, 6), bent(-4, 8, 10), bent(-4, 12, 18), bent(-4, 20, 23)],
        ...[bent(4, 0, 2), bent(4, 4, 10), bent(4, 12, 14), bent(4, 16, 19)],
      );

const wire = (isActive: boolean, { size, middle }: Grid) => {
  // The first and last step must stay equal to the places given to `wiring`, which opens the line
  // and sets a node there.
  const [near, far, top, bottom, bend] = size === 24 ? [5, 19, 5, 19, 2] : [3.5, 12.5, 4, 12, 0.1];
  const steps: Corner[] = [
    [near, top],
    [middle, top, bend],
    [middle, bottom, bend],
    [far, bottom],
  ];
  return wiring(isActive, line(steps), [
    [near, top],
    [far, bottom],
  ]);
};

/**
 * Spread entries share one flat object, so a later entry with the same name replaces an earlier
 * one.
 */
export const electronics = {
  ...forms('flow-chart', flowChart),
  ...forms('flow-search', flowSearch),
  ...pair('fuse-ee', () => ({ body: box(4, 6, 16, 12), marks: lead(6, 18), keep: boxLeads }), [M]),
  ...pair(
    'ground-ee',
    () => ({
      body: solid([
        [3, 10],
        [21, 10],
        [12, 21],
      ]),
      keep: add(rect(8, 3, 8, 2), rect(11, 4, 2, 6)),
    }),
    [M],
  ),
  ...forms('image-sensor', sensor),
  'inductor-ee-active-m': tile(inductor(0, 24), 1, 3, 22, 18),
  'inductor-ee-m': inductor(1, 23),
  ...forms('input-output', (isActive) =>
    add(
      rect(1, 7, 2, 10),
      line([
        [5, 19],
        [9.5, 5],
      ]),
      isActive ? disc(17, 12, 6) : ring(17, 12, 6),
    ),
  ),
  ...pair('inputconfig-diff-ee', () => inputBox([8, 16]), [M]),
  ...pair('inputconfig-se-ee', () => inputBox([12]), [M]),
  ...pair('load-ee', () => source(solidArrow(12, 8, 17, 4.5, 5)), [M]),
  ...pair('multiplexer-ee', () => multiplexer, [M]),
  ...forms('mux-ee', (isActive) =>
    wiring(isActive, add(lead(1, 7), lead(17, 23, 5), lead(17, 23, 19), lever([7, 12], 8)), [
      [7, 12],
      [17, 5],
      [17, 19],
    ]),
  ),
  ...forms('net-ee', (isActive) =>
    wiring(isActive, add(lead(5, 19, 6), rect(11, 6, 2, 12)), [
      [5, 6],
      [19, 6],
      [12, 18],
    ]),
  ),
  ...transistors('nfet-alt-ee', true, false),
  ...transistors('nfet-ee', true, true),
  ...transistors('pfet-alt-ee', false, true),
  ...transistors('pfet-ee', false, false),
  ...pair('photodiode-ee', () => photodiode, [M]),
  ...pair('power-dc-ee', () => source(add(plus(12, 8.5, 3), rect(9, 14.5, 6, 2))), [M]),
  ...forms('regulator-converter-ee', (isActive) => regulator(isActive)),
  ...forms('regulator-ldo-ee', (isActive) => regulator(isActive, ldo)),
  ...pair('resistor-alt-ee', () => ({ body: box(4, 6, 16, 12), keep: boxLeads }), [M]),
  ...forms('resistor-ee', resistor),
  ...pair('signalchain-ee', () => chain, [M]),
  ...forms('switch-ee', (isActive) =>
    wiring(isActive, add(lead(1, 7), lead(17, 23), lever([7, 12], 10.5)), [
      [7, 12],
      [17, 12],
    ]),
  ),
  ...forms('tolerance-ee', tolerance),
  ...forms('wire-ee', wire, [M, S]),
};

/*
 * Draws unit symbols from stroked letters, and two small signs for the 12-unit size. `strokes`
 * turns lines given in parts of a box into a letter function, which `units` calls with a position
 * and size for each use; the symbol is the sum of its letters. Round letters are built from
 * ellipses or a smooth curve instead, but most take the same arguments. Strokes keep their width
 * whatever the size of the box, so crowded symbols pass a thinner one.
 */
import { add, both, type Corner, cut, disc, line, polygon, rect, type Shape } from '~/ui/kit/icons/kernel/shapes';
import { curve, ellipse, spokes } from './signs';

/** Two tiny signs, and the symbols of units, whose letters are drawn as strokes. */

const STROKE = 1.7;

/** A letter fills its box: `x` and `y` of its upper left corner, width and height. */
type Letter = (x: number, y: number, width: number, height: number, stroke?: number) => Shape;

/** Corners in parts of the box, brought in by half a stroke. */
const strokes =
  (...lines: Corner[][]): Letter =>
  (x, y, width, height, stroke = STROKE) => {
    // Points from 0 to 1 land on the middle of the stroke, half a stroke inside the box. For
    // `A(7.5, 7, 9, 10)` with a stroke of 1.7, the top [0.5, 0] becomes (12, 7.85) and the feet
    // stand at y 16.15. The corner radius is scaled by the width alone.
    const at = ([px, py, radius = 0]: Corner): Corner => [
      x + stroke / 2 + px * (width - stroke),
      y + stroke / 2 + py * (height - stroke),
      radius * (width - stroke),
    ];
    // Pointed bends would reach beyond the box.
    return both(
      add(...lines.map((points) => line(extended(points.map(at), stroke / 2), stroke))),
      rect(x, y, width, height),
    );
  };

/** Square ends reach to the edge of the box. */
function extended(points: Corner[], by: number): Corner[] {
  // Moves an end of the line away from its neighbour by `by`. The two points must differ, as the
  // length between them is a divisor. A rounding on an end point is dropped, since there is no
  // bend there.
  const end = (tip: Corner, next: Corner): Corner => {
    const length = Math.hypot(tip[0] - next[0], tip[1] - next[1]);
    return [tip[0] + ((tip[0] - next[0]) / length) * by, tip[1] + ((tip[1] - next[1]) / length) * by];
  };
  return [end(points[0], points[1]), ...points.slice(1, -1), end(points.at(-1)!, points.at(-2)!)];
}

const A = strokes(
  [
    [0, 1],
    [0.5, 0],
    [1, 1],
  ],
  [
    [0.25, 0.68],
    [0.75, 0.68],
  ],
);
const V = strokes([
  [0, 0],
  [0.5, 1],
  [1, 0],
]);
const H = strokes(
  [
    [0, 0],
    [0, 1],
  ],
  [
    [1, 0],
    [1, 1],
  ],
  [
    [0, 0.5],
    [1, 0.5],
  ],
);
const F = strokes(
  [
    [1, 0],
    [0, 0],
    [0, 1],
  ],
  [
    [0, 0.5],
    [0.8, 0.5],
  ],
);
const k = strokes(
  [
    [0, 0],
    [0, 1],
  ],
  [
    [1, 0.35],
    [0, 0.75],
  ],
  [
    [0.35, 0.62],
    [1, 1],
  ],
);
const z = strokes([
  [0, 0],
  [1, 0],
  [0, 1],
  [1, 1],
]);
const slash = strokes([
  [0, 1],
  [1, 0],
]);
const two = strokes([
  [0, 0.1],
  [0, 0],
  [1, 0],
  [1, 0.45],
  [0, 1],
  [1, 1],
]);
/**
 * The first corner is sharp and the second rounded, like a stem with a shoulder. For `m` two
 * arches share the stem at 0.5, where the first one ends and the second begins.
 */
const arch = (from: number, to: number): Corner[] => [
  [from, 1],
  [from, 0],
  [to, 0, 0.2],
  [to, 1],
];
const n = strokes(arch(0, 1));
const m = strokes(arch(0, 0.5), arch(0.5, 1));
const mu = strokes(
  [
    [0, 0],
    [0, 1],
  ],
  [
    [0, 0.7],
    [0.8, 0.7],
    [0.8, 0],
  ],
  [
    [0.8, 0.7],
    [1, 0.7],
  ],
);
const s: Letter = (x, y, width, height, stroke = STROKE) =>
  curve(
    [
      [x + width - 0.4, y + height * 0.16],
      [x + width * 0.5, y + stroke / 2],
      [x + stroke / 2, y + height * 0.28],
      [x + width * 0.5, y + height * 0.5],
      [x + width - stroke / 2, y + height * 0.72],
      [x + width * 0.5, y + height - stroke / 2],
      [x + 0.4, y + height * 0.84],
    ],
    stroke,
  );
/**
 * The opening begins at 0.62 of the width and takes the middle 40 percent of the height. The
 * rectangle is as wide as the letter itself, so it reaches past the right edge and leaves no
 * sliver there.
 */
const C: Letter = (x, y, width, height) =>
  cut(oval(x, y, width, height), rect(x + width * 0.62, y + height * 0.3, width, height * 0.4));
const ohm: Letter = (x, y, width, height) => {
  const feet = (from: number) => rect(from, y + height - STROKE, width * 0.4, STROKE);
  return add(
    cut(
      oval(x + width * 0.04, y, width * 0.92, height * 0.95),
      rect(x + width * 0.36, y + height * 0.6, width * 0.28, height),
    ),
    feet(x),
    feet(x + width * 0.6),
  );
};
const oval = (x: number, y: number, width: number, height: number, stroke = STROKE) =>
  cut(
    ellipse(x + width / 2, y + height / 2, width, height),
    ellipse(x + width / 2, y + height / 2, width - 2 * stroke, height - 2 * stroke),
  );

/**
 * `spokes` puts its first corner at the top, so the corners are turned by 22.5 degrees to bring
 * flat sides to the top, bottom, left and right. Dividing 5 by the cosine of 22.5 degrees gives
 * corners about 5.41 from the middle and sides exactly 5 from it, the radius of the round
 * "pause-xs" sign.
 */
const octagon = spokes(6, 6, 8, [5 / Math.cos(Math.PI / 8)]).map(([x, y]): Corner => {
  const [dx, dy] = [x - 6, y - 6];
  const [cos, sin] = [Math.cos(Math.PI / 8), Math.sin(Math.PI / 8)];
  return [6 + dx * cos - dy * sin, 6 + dx * sin + dy * cos];
});

export const units = {
  'error-xs': cut(polygon(octagon), rect(5.5, 3, 1, 3), rect(5.5, 7.5, 1, 1)),
  'pause-xs': cut(disc(6, 6, 5), rect(4, 3, 1, 6), rect(7, 3, 1, 6)),
  'unit-a-per-us': add(A(0.5, 7, 7, 8.5), slash(7, 6.5, 5, 10), mu(12.7, 9, 5.3, 8.5, 1.5), s(18.9, 9, 4.6, 6.5, 1.5)),
  'unit-amp': A(7.5, 7, 9, 10),
  'unit-celcius': add(oval(4.5, 6.7, 4.4, 4.4, 1.3), C(10, 6.7, 9.6, 10.4)),
  'unit-khz': add(k(1, 7.5, 6, 9), H(8.5, 7.5, 7, 9), z(17.3, 10.2, 5.7, 6.3)),
  'unit-m-ohm': add(m(1.5, 10, 9.5, 7), ohm(12, 7, 10.5, 10)),
  'unit-mm': add(m(1.5, 8.5, 9.7, 7), m(12.8, 8.5, 9.7, 7)),
  'unit-mm-squared': add(m(1, 10, 8.6, 6.5, 1.5), m(10.4, 10, 8.6, 6.5, 1.5), two(19.8, 7.5, 3.2, 4.5, 1)),
  'unit-nh': add(n(4, 10, 6.3, 7), H(12, 7, 8, 10)),
  'unit-percent': add(oval(7.5, 7, 4, 4.4, 1.2), oval(12.5, 12.6, 4, 4.4, 1.2), slash(8.6, 7, 6.8, 10, 1.4)),
  'unit-u-ohm': add(mu(3.5, 9.5, 6, 9), ohm(10.5, 5.5, 10, 10)),
  'unit-uf': add(mu(4.5, 9, 6.3, 9.5), F(13, 5, 6.5, 10)),
  'unit-volt': V(7.5, 7, 9, 10),
};

import type { Drawings } from '../kernel/picture';
import {
  add,
  arc,
  type Corner,
  cut,
  disc,
  inset,
  line,
  move,
  type Point,
  polygon,
  rect,
  type Shape,
  turn,
} from '../kernel/shapes';

/** What many pictures have in common: the grids that they are drawn on, and the signs that they carry. */

/** The two grids of a picture. Lines are 2 wide on both, so a small picture has less between them, not thinner ones. */
export interface Grid {
  size: number;
  middle: number;
  /** Where the middle of a line runs whose ink ends at the margin: left and top, right and bottom. */
  from: number;
  to: number;
  /** The length that is 1 on the large grid. */
  unit: number;
}

export const M: Grid = { size: 24, middle: 12, from: 3, to: 21, unit: 1 };
export const S: Grid = { size: 16, middle: 8, from: 2, to: 14, unit: 2 / 3 };

/** The large and the small picture of one drawing. */
export function sized(name: string, draw: (grid: Grid) => Shape): Drawings {
  return { [`${name}-m`]: draw(M), [`${name}-s`]: draw(S) };
}

/** A figure with a border all round: as a whole, or moved inwards by the width of its line. */
export type Body = (inset: number) => Shape;

export const solid =
  (corners: readonly Corner[]): Body =>
  (distance) =>
    polygon(distance ? inset(corners, distance) : corners);

interface Figure {
  body: Body;
  /** Lines on the figure; its solid form has them cut out. */
  marks?: Shape;
  /** What is the same in both forms. */
  keep?: Shape;
}

const nothing = polygon([]);

export const outlined = ({ body, marks = nothing, keep = nothing }: Figure): Shape =>
  add(cut(body(0), body(2)), marks, keep);
export const filled = ({ body, marks = nothing, keep = nothing }: Figure): Shape => add(cut(body(0), marks), keep);

/** The outlined picture and its solid "-active" twin, on both grids or on those given. */
export function pair(name: string, draw: (grid: Grid) => Figure, grids: readonly Grid[] = [M, S]): Drawings {
  return Object.fromEntries(
    grids.flatMap((grid) => {
      const suffix = grid.size === 24 ? 'm' : 's';
      const figure = draw(grid);
      return [
        [`${name}-active-${suffix}`, filled(figure)],
        [`${name}-${suffix}`, outlined(figure)],
      ];
    }),
  );
}

export const scaled = (corners: readonly Corner[], by: number): Corner[] =>
  corners.map(([x, y, radius = 0]) => [x * by, y * by, radius * by]);

export function plus(x: number, y: number, reach: number, width = 2): Shape {
  const bar = rect(x - reach, y - width / 2, 2 * reach, width);
  return add(bar, turn(bar, 90, x, y));
}

/** Two crossed diagonal bars; `reach` is half a bar's length. */
export function cross(x: number, y: number, reach: number, width = 2): Shape {
  return turn(plus(x, y, reach, width), 45, x, y);
}

/** A check mark `width` wide about a point. */
export function check(x: number, y: number, width: number, line2 = 2): Shape {
  const step = width / 3;
  return line(
    [
      [x - 1.5 * step, y],
      [x - 0.5 * step, y + step],
      [x + 1.5 * step, y - step],
    ],
    line2,
  );
}

/** An arrow pointing down with its tip at `tip`, its head `2 * reach` wide. */
export function arrow(x: number, tail: number, tip: number, reach: number): Shape {
  const elbow = tip - Math.SQRT2;
  const shaft: Corner[] = [
    [x, tail],
    [x, elbow],
  ];
  return add(line(shaft), angle(x, tip, reach));
}

/** The head alone: an open angle pointing down. */
export function angle(x: number, tip: number, reach: number): Shape {
  const arm = reach - Math.SQRT1_2;
  const elbow = tip - Math.SQRT2;
  return line([
    [x - arm, elbow - arm],
    [x, elbow],
    [x + arm, elbow - arm],
  ]);
}

/** An upright triangle with its tip up. */
export function triangle(x: number, top: number, bottom: number, reach: number, radius = 0): Corner[] {
  return [
    [x, top, radius],
    [x + reach, bottom, radius],
    [x - reach, bottom, radius],
  ];
}

export function questionMark(x: number, top: number, height = 10.5): Shape {
  const unit = height / 10.5;
  const width = Math.max(1.5, 2 * unit);
  const bar = (y: number, length: number) => rect(x - width / 2, top + y * unit, width, length * unit);
  return add(arc(x, top + 3 * unit, 3 * unit, 180, 450, width), bar(4, 3), bar(8.5, 2));
}

export function exclamationMark(x: number, top: number, height: number): Shape {
  return add(rect(x - 1, top, 2, height - 3), rect(x - 1, top + height - 2, 2, 2));
}

/** Four points with hollow sides. */
export function sparkle(x: number, y: number, radius: number): Shape {
  return polygon(spokes(x, y, 4, [radius, radius * 0.3]));
}

export function star(x: number, y: number, radius: number, points = 5, waist = 0.47): Corner[] {
  return spokes(x, y, points, [radius, radius * waist]);
}

/** Corners round a point, from the top clockwise; the radii take turns. */
export function spokes(x: number, y: number, count: number, radii: readonly number[], rounding = 0): Corner[] {
  const corners = count * radii.length;
  return Array.from({ length: corners }, (_, index) => {
    const angle = (index * 2 * Math.PI) / corners;
    const radius = radii[index % radii.length]!;
    return [x + radius * Math.sin(angle), y - radius * Math.cos(angle), rounding];
  });
}

/** A cog wheel with a round hole. */
export function gear(x: number, y: number, radius: number, hole = radius * 0.45, teeth = 8): Shape {
  const half = 180 / teeth;
  const corners = Array.from({ length: teeth }, (_, tooth) =>
    [
      [-half * 0.62, radius * 0.76],
      [-half * 0.42, radius],
      [half * 0.42, radius],
      [half * 0.62, radius * 0.76],
    ].map(([degrees, distance]): Corner => {
      const angle = ((tooth * 360) / teeth + degrees!) * (Math.PI / 180);
      return [x + distance! * Math.sin(angle), y - distance! * Math.cos(angle)];
    }),
  ).flat();
  return cut(polygon(corners), disc(x, y, hole));
}

/** Struck through from the upper left to the lower right, with a gap on both sides of the bar. */
export function struck(shape: Shape, { size, from, to }: Grid): Shape {
  const bar: Corner[] = [
    [from, from],
    [to, to],
  ];
  const band: Corner[] = [
    [-4, -4],
    [size + 4, size + 4],
  ];
  return add(cut(shape, line(band, 5)), line(bar));
}

/** A closed outline that runs smoothly through the points. */
export function blob(points: readonly Point[], steps = 8): Shape {
  return polygon(smooth(points, steps, true));
}

/** A smooth line through the points. */
export function curve(points: readonly Point[], width = 2, steps = 8): Shape {
  return line(smooth(points, steps, false), width);
}

function smooth(points: readonly Point[], steps: number, isClosed: boolean): Corner[] {
  const count = points.length;
  const at = (index: number): Point =>
    isClosed ? points[(index + count) % count]! : points[Math.min(Math.max(index, 0), count - 1)]!;
  const spans = isClosed ? count : count - 1;
  const corners: Corner[] = Array.from({ length: spans }, (_, span) =>
    Array.from(
      { length: steps },
      (_, step): Corner => between(at(span - 1), at(span), at(span + 1), at(span + 2), step / steps),
    ),
  ).flat();
  return isClosed ? corners : [...corners, at(count - 1)];
}

/** The way from the second to the third point on a curve that passes all four. */
function between(before: Point, from: Point, to: Point, after: Point, t: number): Corner {
  const mix = (a: number, b: number, c: number, d: number) =>
    b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
  return [mix(before[0], from[0], to[0], after[0]), mix(before[1], from[1], to[1], after[1])];
}

export function ellipse(x: number, y: number, width: number, height: number): Shape {
  return polygon(
    Array.from({ length: 48 }, (_, index): Corner => {
      const angle = (index * Math.PI) / 24;
      return [x + (width / 2) * Math.cos(angle), y + (height / 2) * Math.sin(angle)];
    }),
  );
}

/** The drawing once more, moved. */
export const twice = (shape: Shape, dx: number, dy: number): Shape => add(shape, move(shape, dx, dy));

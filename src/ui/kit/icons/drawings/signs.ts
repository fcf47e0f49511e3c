import type { Drawing, Drawings } from '~/ui/kit/icons/kernel/picture';
import {
  add,
  arc,
  type Corner,
  cut,
  disc,
  inset,
  line,
  type Point,
  polygon,
  rect,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';

/** What many pictures have in common: the grids that they are drawn on, and the signs that they carry. */

/** The two grids of a picture. Lines are 2 wide on both, so a small picture has less between them, not thinner ones. */
export interface Grid {
  size: number;
  middle: number;
  /** Where the middle of a line runs whose ink ends at the margin: left and top, right and bottom. */
  from: number;
  to: number;
  /** How far the head of an arrow reaches to both sides. */
  head: number;
  /** A length of the large grid on this one, in whole pixels, so that level and upright edges stay sharp. */
  px: (length: number) => number;
}

export const M: Grid = { size: 24, middle: 12, from: 3, to: 21, head: 5, px: (length) => length };
export const S: Grid = { size: 16, middle: 8, from: 2, to: 14, head: 4, px: (length) => Math.round((length * 2) / 3) };

/** What is drawn anew for the small grid. */
export const perGrid =
  <T>(large: T, small: T) =>
  (grid: Grid): T =>
    grid === M ? large : small;

const suffixOf = (grid: Grid) => (grid === M ? 'm' : 's');

/** The large and the small picture of one drawing. */
export function sized(name: string, draw: (grid: Grid) => Shape): Drawings {
  return { [`${name}-m`]: draw(M), [`${name}-s`]: draw(S) };
}

/** The plain picture and its "-active" twin where they are more than the outline and the solid form of one figure. */
export function forms(
  name: string,
  draw: (isActive: boolean, grid: Grid) => Drawing,
  grids: readonly Grid[] = [M],
): Drawings {
  return Object.assign(
    {},
    ...grids.map((grid) => ({
      [`${name}-active-${suffixOf(grid)}`]: draw(true, grid),
      [`${name}-${suffixOf(grid)}`]: draw(false, grid),
    })),
  );
}

/** A figure with a border all round: as a whole, or moved inwards by the width of its line. */
export type Body = (inset: number) => Shape;

export const solid =
  (corners: readonly Corner[]): Body =>
  (distance) =>
    polygon(distance ? inset(corners, distance) : corners);

export const box = (x: number, y: number, width: number, height: number, radius = 1): Body =>
  solid([
    [x, y, radius],
    [x + width, y, radius],
    [x + width, y + height, radius],
    [x, y + height, radius],
  ]);

export const round =
  (x: number, y: number, radius: number): Body =>
  (distance) =>
    disc(x, y, radius - distance);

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

/** A figure in one of its two forms. */
export const drawn = (figure: Figure, isActive: boolean) => (isActive ? filled(figure) : outlined(figure));

/** The outlined picture and its solid "-active" twin, on both grids or on those given. */
export function pair(name: string, draw: (grid: Grid) => Figure, grids: readonly Grid[] = [M, S]): Drawings {
  return forms(name, (isActive, grid) => drawn(draw(grid), isActive), grids);
}

export function plus(x: number, y: number, reach: number, width = 2): Shape {
  const bar = rect(x - reach, y - width / 2, 2 * reach, width);
  return add(bar, turn(bar, 90, x, y));
}

/** Two crossed diagonal bars; `reach` is half a bar's length. */
export function cross(x: number, y: number, reach: number, width = 2): Shape {
  return turn(plus(x, y, reach, width), 45, x, y);
}

/** A check mark `width` wide about a point. */
export function check(x: number, y: number, width: number, thickness = 2): Shape {
  const step = width / 3;
  return line(
    [
      [x - 1.5 * step, y],
      [x - 0.5 * step, y + step],
      [x + 1.5 * step, y - step],
    ],
    thickness,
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

/** An arrow pointing down with a solid head `2 * reach` wide. */
export function solidArrow(x: number, tail: number, tip: number, reach: number, depth: number): Shape {
  const head = polygon([
    [x - reach, tip - depth],
    [x + reach, tip - depth],
    [x, tip],
  ]);
  return add(rect(x - 1, tail, 2, tip - depth - tail), head);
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

/** A lightning bolt about a point. */
export function bolt(x: number, y: number, height: number): Shape {
  const corners = [
    [1, -5.5],
    [-3.5, 1],
    [-0.5, 1],
    [-1, 5.5],
    [3.5, -1],
    [0.5, -1],
  ];
  return polygon(corners.map(([dx, dy]): Corner => [x + (dx * height) / 11, y + (dy * height) / 11]));
}

export function exclamationMark(x: number, top: number, height: number): Shape {
  return add(rect(x - 1, top, 2, height - 3), rect(x - 1, top + height - 2, 2, 2));
}

/** A star of four points with hollow sides and flat tips. */
export const sparkle =
  (x: number, y: number, size: number, tip = size * 0.187): Body =>
  (distance) => {
    const half = size / 2;
    const corners = [-half, half].flatMap((dx) => [-half, half].map((dy) => [x + dx, y + dy] as const));
    return cut(
      rect(x - half, y - half, size, size),
      ...corners.map(([cornerX, cornerY]) => disc(cornerX, cornerY, half - tip / 2 + distance)),
    );
  };

export function star(x: number, y: number, radius: number): Corner[] {
  return spokes(x, y, 5, [radius, radius * 0.47]);
}

/** Corners round a point, from the top clockwise; the radii take turns. */
export function spokes(x: number, y: number, count: number, radii: readonly number[], rounding = 0): Corner[] {
  const corners = count * radii.length;
  return Array.from({ length: corners }, (_, index) => {
    const angle = (index * 2 * Math.PI) / corners;
    const radius = radii[index % radii.length];
    return [x + radius * Math.sin(angle), y - radius * Math.cos(angle), rounding];
  });
}

/** A cog wheel with a round hole. */
export function gear(x: number, y: number, radius: number, hole: number): Shape {
  const teeth = 6;
  const corners = Array.from({ length: teeth }, (_, tooth) =>
    [
      [-18, radius * 0.71],
      [-12, radius],
      [12, radius],
      [18, radius * 0.71],
    ].map(([degrees, reach]): Corner => {
      const angle = ((tooth * 360) / teeth + degrees) * (Math.PI / 180);
      return [x + reach * Math.sin(angle), y - reach * Math.cos(angle)];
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
  const diagonal: Corner[] = [
    [-4, -4],
    [size + 4, size + 4],
  ];
  return add(cut(shape, line(diagonal, 5)), line(bar));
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
    isClosed ? points[(index + count) % count] : points[Math.min(Math.max(index, 0), count - 1)];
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

/** The drawing once more, turned by half about the middle. */
export const andOpposite = (shape: Shape, { middle }: Grid) => add(shape, turn(shape, 180, middle, middle));

/** The drawing in all four directions. */
export const fourTimes = (shape: Shape, { middle }: Grid) =>
  add(...[0, 90, 180, 270].map((degrees) => turn(shape, degrees, middle, middle)));

/** Bars from the left margin, one below the other. */
export const bars = ({ from, middle }: Grid, apart: number, lengths: readonly number[]) =>
  add(...lengths.map((length, row) => rect(from - 1, middle + (row - 1) * apart - 1, length, 2)));

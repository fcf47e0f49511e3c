/**
 * The shapes that icon drawings are made of: closed outlines of straight sides and circle arcs, placed, joined and
 * cut. Lengths are units of the picture's grid, y points down, angles run clockwise from 3 o'clock in degrees.
 */

export type Point = readonly [x: number, y: number];
/** A corner of an outline; the third number rounds it with that radius. */
export type Corner = readonly [x: number, y: number, radius?: number];

/** One piece of an outline from `a` to `b`: straight, or an arc of at most a half circle. */
export interface Side {
  a: Point;
  b: Point;
  arc?: { centre: Point; radius: number; clockwise: boolean };
}

export interface Shape {
  sides: readonly Side[];
  /** Whether the point lies inside. */
  has(x: number, y: number): boolean;
}

/** Lines are this wide on every grid. */
const LINE = 2;
const RADIANS = Math.PI / 180;

export function polygon(corners: readonly Corner[]): Shape {
  return closed(corners.flatMap((_, index) => cornerSides(corners, index)));
}

export function disc(x: number, y: number, radius: number): Shape {
  const points: Point[] = [
    [x + radius, y],
    [x, y + radius],
    [x - radius, y],
    [x, y - radius],
  ];
  const arc = { centre: [x, y] as const, radius, clockwise: true };
  return closed(points.map((a, index) => ({ a, b: points[(index + 1) % 4], arc })));
}

export function rect(x: number, y: number, width: number, height: number, radius = 0): Shape {
  return polygon(rectCorners(x, y, width, height, radius));
}

/** The outline of a polygon, drawn inwards as a line. */
export function frame(corners: readonly Corner[], width = LINE): Shape {
  return cut(polygon(corners), polygon(inset(corners, width)));
}

export function rectFrame(x: number, y: number, width: number, height: number, radius = 1): Shape {
  return frame(rectCorners(x, y, width, height, radius));
}

export function ring(x: number, y: number, radius: number, width = LINE): Shape {
  return cut(disc(x, y, radius), disc(x, y, radius - width));
}

/** The part of a ring between two angles, clockwise. */
export function arc(x: number, y: number, radius: number, from: number, to: number, width = LINE): Shape {
  return both(ring(x, y, radius, width), sector(x, y, radius * 2, from, to));
}

/** A line through the points with square ends; a point's radius rounds the middle of the line at that bend. */
export function line(points: readonly Corner[], width = LINE): Shape {
  const there = alongside(points, width / 2);
  const back = alongside([...points].reverse(), width / 2);
  return polygon([...there, ...back]);
}

export function add(...shapes: Shape[]): Shape {
  return combine(shapes, (x, y) => shapes.some((shape) => shape.has(x, y)));
}

export function cut(body: Shape, ...holes: Shape[]): Shape {
  return combine([body, ...holes], (x, y) => body.has(x, y) && !holes.some((hole) => hole.has(x, y)));
}

export function both(...shapes: Shape[]): Shape {
  return combine(shapes, (x, y) => shapes.every((shape) => shape.has(x, y)));
}

export function move(shape: Shape, dx: number, dy: number): Shape {
  return place(
    shape,
    ([x, y]) => [x + dx, y + dy],
    ([x, y]) => [x - dx, y - dy],
  );
}

/** Turned clockwise about a point. */
export function turn(shape: Shape, degrees: number, x: number, y: number): Shape {
  const by = (angle: number) => {
    const [cos, sin] = [Math.cos(angle * RADIANS), Math.sin(angle * RADIANS)];
    return ([px, py]: Point): Point => [x + (px - x) * cos - (py - y) * sin, y + (px - x) * sin + (py - y) * cos];
  };
  return place(shape, by(degrees), by(-degrees));
}

/** Mirrored left to right about the upright line at `x`. */
export function mirror(shape: Shape, x: number): Shape {
  const swap = ([px, py]: Point): Point => [2 * x - px, py];
  return place(shape, swap, swap, true);
}

/** The corners moved inwards by `distance`, so that both outlines run parallel. */
export function inset(corners: readonly Corner[], distance: number): Corner[] {
  const inwards = Math.sign(area(corners)) * distance;
  return corners.map((corner, index) => {
    const before = corners.at(index - 1)!;
    const after = corners[(index + 1) % corners.length];
    return parallelCorner(before, corner, after, inwards);
  });
}

function rectCorners(x: number, y: number, width: number, height: number, radius: number): Corner[] {
  return [
    [x, y, radius],
    [x + width, y, radius],
    [x + width, y + height, radius],
    [x, y + height, radius],
  ];
}

function sector(x: number, y: number, radius: number, from: number, to: number): Shape {
  const steps = Math.ceil((to - from) / 45);
  const rim = Array.from({ length: steps + 1 }, (_, step): Corner => {
    const angle = (from + ((to - from) * step) / steps) * RADIANS;
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
  });
  return polygon([[x, y], ...rim]);
}

/** One edge of a line: its points moved to the right-hand side as seen along the line. */
function alongside(points: readonly Corner[], distance: number): Corner[] {
  return points.map((point, index) => {
    const before = points[index - 1];
    const after = points[index + 1];
    if (before && after) return parallelCorner(before, point, after, distance);
    const [dx, dy] = before ? direction(before, point) : direction(point, after);
    return [point[0] - dy * distance, point[1] + dx * distance];
  });
}

function parallelCorner(before: Corner, corner: Corner, after: Corner, distance: number): Corner {
  const [inX, inY] = direction(before, corner);
  const [outX, outY] = direction(corner, after);
  const cos = inX * outX + inY * outY;
  const reach = distance / (1 + cos);
  const bend = Math.sign(inX * outY - inY * outX);
  const radius = corner[2] ? Math.max(0, corner[2] - bend * distance) : 0;
  return [corner[0] - (inY + outY) * reach, corner[1] + (inX + outX) * reach, radius];
}

/** The rounding of a corner, if any, and the straight side to the next one. */
function cornerSides(corners: readonly Corner[], index: number): Side[] {
  const corner = corners[index];
  const next = corners[(index + 1) % corners.length];
  const here = rounding(corners.at(index - 1)!, corner, next);
  const there = rounding(corner, next, corners[(index + 2) % corners.length]);
  const straight = { a: here.b, b: there.a };
  return here.arc ? [here, straight] : [straight];
}

function rounding(before: Corner, corner: Corner, after: Corner): Side {
  const [x, y, radius = 0] = corner;
  const [inX, inY] = direction(before, corner);
  const [outX, outY] = direction(corner, after);
  const bend = inX * outY - inY * outX;
  if (radius === 0 || Math.abs(bend) < 1e-9) return { a: [x, y], b: [x, y] };
  const length = (radius * Math.abs(bend)) / (1 + inX * outX + inY * outY);
  const a: Point = [x - inX * length, y - inY * length];
  const b: Point = [x + outX * length, y + outY * length];
  const side = Math.sign(bend) * radius;
  return { a, b, arc: { centre: [a[0] - inY * side, a[1] + inX * side], radius, clockwise: bend > 0 } };
}

function direction(from: Corner, to: Corner): Point {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  return [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
}

function area(corners: readonly Corner[]) {
  return corners.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = corners[(index + 1) % corners.length];
    return sum + (x * nextY - nextX * y) / 2;
  }, 0);
}

function closed(sides: Side[]): Shape {
  const steps = sides.flatMap(splitAtTurningPoints);
  return { sides, has: (x, y) => steps.filter((side) => isCrossed(side, x, y)).length % 2 === 1 };
}

/** Arcs cut where they turn back up or down, so that a level line meets each piece once at most. */
function splitAtTurningPoints(side: Side): Side[] {
  if (!side.arc) return [side];
  const { centre, radius } = side.arc;
  const turning = [-radius, radius]
    .map((dy): Point => [centre[0], centre[1] + dy])
    .filter((point) => Math.min(distance(point, side.a), distance(point, side.b)) > 1e-9 && isOnArc(side, point))
    .sort((one, other) => distance(one, side.a) - distance(other, side.a));
  const points = [side.a, ...turning, side.b];
  return points.slice(1).map((b, index) => ({ ...side, a: points[index], b }));
}

/** Whether a level ray from the point to the right crosses the side. */
function isCrossed({ a, b, arc }: Side, x: number, y: number) {
  if (a[1] <= y === b[1] <= y) return false;
  if (!arc) return x < a[0] + ((y - a[1]) / (b[1] - a[1])) * (b[0] - a[0]);
  const half = Math.sqrt(Math.max(0, arc.radius ** 2 - (y - arc.centre[1]) ** 2));
  const isRight = b[1] > a[1] === arc.clockwise;
  return x < arc.centre[0] + (isRight ? half : -half);
}

/** Whether a point of the arc's circle lies between its ends. */
export function isOnArc({ a, b, arc }: Side, point: Point) {
  if (!arc) return false;
  const total = sweep(arc.centre, a, b, arc.clockwise);
  return sweep(arc.centre, a, point, arc.clockwise) <= total + 1e-9;
}

/** The angle in radians from `a` to `b` round the centre, in the given direction. */
export function sweep(centre: Point, a: Point, b: Point, clockwise: boolean) {
  const angle = Math.atan2(b[1] - centre[1], b[0] - centre[0]) - Math.atan2(a[1] - centre[1], a[0] - centre[0]);
  const turned = clockwise ? angle : -angle;
  return turned < -1e-9 ? turned + 2 * Math.PI : turned;
}

export function distance(a: Point, b: Point) {
  return Math.hypot(a[0] - b[0], a[1] - b[1]);
}

function combine(shapes: Shape[], has: Shape['has']): Shape {
  return { sides: shapes.flatMap((shape) => shape.sides), has };
}

function place(shape: Shape, to: (point: Point) => Point, back: (point: Point) => Point, isMirrored = false): Shape {
  const sides = shape.sides.map(({ a, b, arc }) => ({
    a: to(a),
    b: to(b),
    arc: arc && { ...arc, centre: to(arc.centre), clockwise: arc.clockwise !== isMirrored },
  }));
  return { sides, has: (x, y) => shape.has(...back([x, y])) };
}

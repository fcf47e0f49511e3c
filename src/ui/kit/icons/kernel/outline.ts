/**
 * Turns a shape into the data of one filled path. Every side is cut where it meets another; a piece belongs to the
 * outline when exactly one of its flanks lies inside the shape. The pieces are then chained into closed loops, all with
 * the inside on the same hand, so that holes run against the contour around them.
 */
import { distance, isOnArc, type Point, type Shape, type Side, sweep } from './shapes';

/** Points closer than this are one point. */
const SAME = 1e-5;
/** How far beside a piece its flanks are probed. */
const HAIR = 1e-3;

export interface Outline {
  data: string;
  /**
   * Tells the picture writer to add the even-odd fill rule.
   */
  hasHoles: boolean;
}

/**
 * Joined and cut shapes merely list the sides of their parts, so a side's own direction does not
 * tell a contour from a hole. `shape.has` decides that for each piece; only then can doubles be
 * found and loops chained. Contours end up with positive area and holes with negative, so two
 * different signs mean there are holes.
 */
export function outlineOf(shape: Shape): Outline {
  const pieces = shape.sides.flatMap((side) => cutAtMeetings(side, shape.sides));
  const loops = chain(withoutDoubles(pieces.flatMap((piece) => towardsInside(piece, shape)))).map(merge);
  return { data: loops.map(write).join(''), hasHoles: new Set(loops.map((loop) => Math.sign(area(loop)))).size > 1 };
}

/**
 * The ends of other sides are tried as well as the crossings, because sides on the same line or
 * circle have no computed crossing. A side from 0 to 10 overlapped by one from 4 to 6 falls into
 * 0–4, 4–6 and 6–10.
 */
function cutAtMeetings(side: Side, others: readonly Side[]): Side[] {
  const points = [side.a, side.b];
  for (const other of others) {
    if (other === side) continue;
    for (const point of [other.a, other.b, ...meetings(side, other)]) {
      // `meetings` ignores where sides end, so the point must be confirmed on both. Known points
      // are skipped, or pieces of no length would arise.
      if (isOn(side, point) && isOn(other, point) && !points.some((known) => distance(known, point) < SAME)) {
        points.push(point);
      }
    }
  }
  points.sort((one, other) => progress(side, one) - progress(side, other));
  return points
    .slice(1)
    .map((b, index) => ({ ...side, a: points[index], b }))
    .filter(({ a, b }) => distance(a, b) >= SAME);
}

/** Where the endless lines or full circles of two sides meet. */
function meetings(one: Side, other: Side): Point[] {
  if (one.arc && other.arc) return circlesMeet(one.arc, other.arc);
  if (one.arc) return lineMeetsCircle(other, one.arc);
  if (other.arc) return lineMeetsCircle(one, other.arc);
  const [dx, dy] = [one.b[0] - one.a[0], one.b[1] - one.a[1]];
  const [ex, ey] = [other.b[0] - other.a[0], other.b[1] - other.a[1]];
  const cross = dx * ey - dy * ex;
  if (Math.abs(cross) < 1e-9) return [];
  // The fraction of `one` at which the lines cross; it may fall outside 0 to 1. From 0 0 to 4 0,
  // met by the upright from 1 -1 to 1 1, it is 2 / 8 = 0.25, the point 1 0.
  const along = ((other.a[0] - one.a[0]) * ey - (other.a[1] - one.a[1]) * ex) / cross;
  return [[one.a[0] + dx * along, one.a[1] + dy * along]];
}

type Circle = NonNullable<Side['arc']>;

function lineMeetsCircle({ a, b }: Side, { centre, radius }: Circle): Point[] {
  const length = distance(a, b);
  const [dx, dy] = [(b[0] - a[0]) / length, (b[1] - a[1]) / length];
  const along = (centre[0] - a[0]) * dx + (centre[1] - a[1]) * dy;
  const foot: Point = [a[0] + dx * along, a[1] + dy * along];
  const halfSquared = radius ** 2 - distance(foot, centre) ** 2;
  // Slightly negative values pass as touching, so rounding errors do not lose the contact. The
  // point then comes twice, and the caller drops the second.
  if (halfSquared < -SAME) return [];
  const half = Math.sqrt(Math.max(0, halfSquared));
  return [-half, half].map((step) => [foot[0] + dx * step, foot[1] + dy * step]);
}

function circlesMeet(one: Circle, other: Circle): Point[] {
  const apart = distance(one.centre, other.centre);
  // Circles about one centre have no single crossing, and the division below would fail. Arcs on
  // the same circle are still cut at each other's ends.
  if (apart < SAME) return [];
  // Distance from the first centre to the chord shared by both circles. Two radii of 5 set 6 apart
  // give 3, and half the chord is 4.
  const along = (apart ** 2 + one.radius ** 2 - other.radius ** 2) / (2 * apart);
  const halfSquared = one.radius ** 2 - along ** 2;
  if (halfSquared < -SAME) return [];
  const half = Math.sqrt(Math.max(0, halfSquared));
  const [dx, dy] = [(other.centre[0] - one.centre[0]) / apart, (other.centre[1] - one.centre[1]) / apart];
  const foot: Point = [one.centre[0] + dx * along, one.centre[1] + dy * along];
  return [-half, half].map((step) => [foot[0] - dy * step, foot[1] + dx * step]);
}

function isOn(side: Side, point: Point) {
  // The ends are settled first, within the tolerance, since the strict bounds below leave them
  // out.
  if (distance(side.a, point) < SAME || distance(side.b, point) < SAME) return true;
  if (side.arc) {
    return Math.abs(distance(side.arc.centre, point) - side.arc.radius) < SAME && isOnArc(side, point);
  }
  const [dx, dy] = [side.b[0] - side.a[0], side.b[1] - side.a[1]];
  const [px, py] = [point[0] - side.a[0], point[1] - side.a[1]];
  const length = Math.hypot(dx, dy);
  const along = (px * dx + py * dy) / length;
  return Math.abs(px * dy - py * dx) / length < SAME && along > 0 && along < length;
}

/** How far along the side a point on it lies. */
function progress({ a, b, arc }: Side, point: Point) {
  if (distance(point, b) < SAME) return Number.POSITIVE_INFINITY;
  return arc ? sweep(arc.centre, a, point, arc.clockwise) : distance(a, point);
}

/** The piece turned so that the shape lies on its right; nothing when it runs through the inside or the outside. */
function towardsInside(piece: Side, shape: Shape): Side[] {
  const { a, b, arc } = piece;
  let middle: Point = [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];
  let [dx, dy] = [b[0] - a[0], b[1] - a[1]];
  if (arc) {
    // With y pointing down, a positive angle turns clockwise. Turning the first spoke by half the
    // sweep finds the middle of the arc itself, not of its chord.
    const half = (sweep(arc.centre, a, b, arc.clockwise) / 2) * (arc.clockwise ? 1 : -1);
    const [x, y] = [a[0] - arc.centre[0], a[1] - arc.centre[1]];
    const spoke = [x * Math.cos(half) - y * Math.sin(half), x * Math.sin(half) + y * Math.cos(half)];
    middle = [arc.centre[0] + spoke[0], arc.centre[1] + spoke[1]];
    [dx, dy] = arc.clockwise ? [-spoke[1], spoke[0]] : [spoke[1], -spoke[0]];
  }
  const hair = HAIR / Math.hypot(dx, dy);
  // Right of the direction 1 0 is 0 1, which is downwards here. One probe at the middle speaks for
  // the whole piece, as it has already been cut wherever another side meets it.
  const isInsideRight = shape.has(middle[0] - dy * hair, middle[1] + dx * hair);
  const isInsideLeft = shape.has(middle[0] + dy * hair, middle[1] - dx * hair);
  if (isInsideRight === isInsideLeft) return [];
  // An arc's sense must flip together with its ends, or it would run round the other part of the
  // circle.
  return [isInsideRight ? piece : { a: b, b: a, arc: arc && { ...arc, clockwise: !arc.clockwise } }];
}

/**
 * Edges shared by two parts appear twice, and a spare copy would leave `chain` with a piece it
 * cannot close. Copies run the same way only after `towardsInside`, so this must follow it. The
 * arc checks keep an arc apart from its chord.
 */
function withoutDoubles(pieces: Side[]) {
  return pieces.filter(
    (piece, index) =>
      !pieces.slice(0, index).some((known) => {
        const isSameWay = distance(known.a, piece.a) < SAME && distance(known.b, piece.b) < SAME;
        return isSameWay && Boolean(known.arc) === Boolean(piece.arc) && known.arc?.clockwise === piece.arc?.clockwise;
      }),
  );
}

/**
 * Takes pieces out of `left` until the loop returns to its start, so each is used once. Where
 * loops touch in a point, the first piece found that starts there is taken.
 */
function chain(pieces: Side[]): Side[][] {
  const left = [...pieces];
  const loops: Side[][] = [];
  while (left.length > 0) {
    const loop = [left.shift()!];
    while (distance(loop.at(-1)!.b, loop[0].a) >= SAME) {
      const next = left.findIndex((piece) => distance(piece.a, loop.at(-1)!.b) < SAME);
      // A gap stops the writing here instead of giving an open path.
      if (next < 0) throw new Error(`The outline breaks off at ${loop.at(-1)!.b}`);
      loop.push(...left.splice(next, 1));
    }
    loops.push(loop);
  }
  return loops;
}

/** Joins pieces that go on in the same line or on the same circle, also across the loop's start. */
function merge(loop: Side[]): Side[] {
  // Finds a true corner to start from, so that no side is split by the seam. On a full circle
  // every piece goes on and the result is -1, which leaves the order as it is.
  const start = loop.findIndex((side, index) => !goesOn(loop.at(index - 1)!, side));
  const merged: Side[] = [];
  for (const side of [...loop.slice(Math.max(0, start)), ...loop.slice(0, Math.max(0, start))]) {
    const last = merged.at(-1);
    // Joining the last piece of a circle would make both ends equal, which reads as a sweep of
    // zero. Four quarters therefore become an arc of three quarters and one of a quarter.
    if (last && goesOn(last, side) && !(side.arc && isFullTurn(last, side)))
      merged[merged.length - 1] = { ...last, b: side.b };
    else merged.push(side);
  }
  return merged;
}

function goesOn(one: Side, next: Side) {
  if (one.arc && next.arc) {
    return (
      distance(one.arc.centre, next.arc.centre) < SAME &&
      Math.abs(one.arc.radius - next.arc.radius) < SAME &&
      one.arc.clockwise === next.arc.clockwise
    );
  }
  if (one.arc || next.arc) return false;
  const [dx, dy] = [one.b[0] - one.a[0], one.b[1] - one.a[1]];
  const [ex, ey] = [next.b[0] - next.a[0], next.b[1] - next.a[1]];
  // The positive dot product rules out a side that doubles back on the same line.
  return Math.abs(dx * ey - dy * ex) < SAME && dx * ex + dy * ey > 0;
}

function isFullTurn(one: Side, next: Side) {
  return distance(one.a, next.b) < SAME;
}

/**
 * The signed sum over the chords, plus the segment between each arc and its chord. A half circle
 * of radius 2 adds 4 * π / 2 = 6.28. Clockwise loops come out positive.
 */
function area(loop: Side[]) {
  return loop.reduce((sum, side) => {
    const chord = (side.a[0] * side.b[1] - side.b[0] * side.a[1]) / 2;
    if (!side.arc) return sum + chord;
    const { centre, radius, clockwise } = side.arc;
    const angle = sweep(centre, side.a, side.b, clockwise);
    return sum + chord + ((clockwise ? 1 : -1) * radius ** 2 * (angle - Math.sin(angle))) / 2;
  }, 0);
}

function write(loop: Side[]) {
  const start = loop[0].a.map(round);
  let [x, y] = start;
  let data = `M${x} ${y}`;
  loop.forEach((side, index) => {
    // The last straight side is left out because Z draws it; a last arc must still be written.
    const isLast = index === loop.length - 1;
    if (side.arc) {
      data += curves(side, side.arc);
    } else if (!isLast) {
      const [toX, toY] = side.b.map(round);
      // Sides that shrink to nothing in rounding are skipped. Comparing rounded values also lets H
      // and V stand for sides that are level or upright only after rounding.
      if (toX === x && toY === y) return;
      if (toY === y) data += `H${toX}`;
      else if (toX === x) data += `V${toY}`;
      else data += `L${toX} ${toY}`;
    }
    [x, y] = side.b.map(round);
  });
  return `${data}Z`;
}

/** An arc as cubic curves of a quarter circle at most. */
function curves({ a, b }: Side, { centre, radius, clockwise }: Circle) {
  const total = sweep(centre, a, b, clockwise);
  // The small allowance keeps a quarter with a rounding error at one curve instead of two.
  const count = Math.ceil(total / (Math.PI / 2) - 1e-6);
  const step = (total / count) * (clockwise ? 1 : -1);
  // Length of the control handles as a share of the radius, about 0.552 for a quarter. It turns
  // negative with `step`, so anticlockwise arcs need no case of their own.
  const pull = (4 / 3) * Math.tan(step / 4);
  const from = Math.atan2(a[1] - centre[1], a[0] - centre[0]);
  const at = (angle: number) => [Math.cos(angle) * radius, Math.sin(angle) * radius];
  return Array.from({ length: count }, (_, index) => {
    const [x1, y1] = at(from + step * index);
    const [x2, y2] = at(from + step * (index + 1));
    const points = [x1 - y1 * pull, y1 + x1 * pull, x2 + y2 * pull, y2 - x2 * pull, x2, y2];
    // `points` alternates x and y, so the parity of the place picks the matching coordinate of the
    // centre.
    return `C${points.map((value, place) => round(value + centre[place % 2])).join(' ')}`;
  }).join('');
}

function round(value: number) {
  return Number(value.toFixed(3)) + 0; // "+ 0" turns -0 into 0
}

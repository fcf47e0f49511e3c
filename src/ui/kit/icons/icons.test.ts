/*
 * Checks the written picture files against the drawings they come from. The first test compares
 * the file texts, the next two look at the form and the filled area of each picture, and the last
 * guards the keys of the map. The helpers at the end read path data back into polygons without
 * using the kernel, so a fault there cannot hide itself.
 */
import { expect, it } from 'vitest';
import { groups } from './drawings';
import { groupFile, sizeOf } from './kernel/picture';
import { add } from './kernel/shapes';
import { iconsMap } from './map';

const files = import.meta.glob<string>('./pictures/*.ts', { query: '?raw', import: 'default', eager: true });
const drawings = Object.assign({}, ...Object.values(groups)) as (typeof groups)[string];

it('keeps the written pictures in step with the drawings', () => {
  // Whole objects are compared, so a missing file or a leftover one fails as well as a changed
  // one.
  const written = Object.entries(groups).map(([group, shapes]) => [`./pictures/${group}.ts`, groupFile(group, shapes)]);
  expect(files, 'run `npm run icons`').toEqual(Object.fromEntries(written));
  // The map may hold further keys; only those of the drawings are required.
  expect([...iconsMap.keys()]).toEqual(expect.arrayContaining(Object.keys(drawings)));
});

it('writes every picture in the common form, within its grid', () => {
  const faults = Object.keys(drawings).filter((key) => {
    const size = sizeOf(key);
    const form = new RegExp(
      `^<svg width="${size}" height="${size}" viewBox="0 0 ${size} ${size}" fill="none" xmlns="http://www.w3.org/2000/svg">\n` +
        '(<path (fill-rule="evenodd" clip-rule="evenodd" )?d="[MLHVCZ\\d. -]+" fill="currentColor"/>\n){1,9}</svg>\n$',
    );
    const picture = iconsMap.get(key)!;
    // Control points of curves count too, so a curve may not even be steered from beyond the 0.1
    // margin.
    const numbers = dataOf(picture)
      .match(/-?[\d.]+/g)!
      .map(Number);
    return !form.test(picture) || Math.min(...numbers) < -0.1 || Math.max(...numbers) > size + 0.1;
  });
  expect(faults).toEqual([]);
});

// The written paths are read back and compared with the shape they came from, so that a fault in the kernel shows at once.
it('fills the same points as the drawings', () => {
  const faults: string[] = [];
  for (const [key, drawing] of Object.entries(drawings)) {
    // A drawing of several pieces is tested as their union, while the loops are counted together
    // by even-odd. A point under two paths would count as empty, so the pieces must not overlap.
    const shape = add(...[drawing].flat());
    const loops = loopsOf(iconsMap.get(key)!);
    // The odd start keeps the samples off whole and half units, where many edges lie.
    for (let x = 0.37; x < sizeOf(key); x += 1) {
      for (let y = 0.37; y < sizeOf(key); y += 1) {
        const isInside = shape.has(x, y);
        if (isFilled(loops, x, y) === isInside) continue;
        // Rounded numbers and curves in place of arcs shift edges slightly, so a mismatch is
        // excused when the shape changes within 0.03 on a diagonal.
        const isNearEdge = [-0.03, 0.03].some(
          (d) => shape.has(x + d, y + d) !== isInside || shape.has(x - d, y + d) !== isInside,
        );
        if (!isNearEdge) faults.push(`${key} at ${x.toFixed(2)} ${y.toFixed(2)}`);
      }
    }
  }
  expect(faults).toEqual([]);
});

it('gives every key a picture of its own, but for one sign with two names, and none to other names', () => {
  const keys = new Map<string, string[]>();
  for (const [key, picture] of iconsMap) keys.set(picture, [...(keys.get(picture) ?? []), key]);
  expect([...keys.values()].filter(({ length }) => length > 1)).toEqual([['arrow-up-down-m', 'sort-m']]);
  // This count has to be changed whenever a key is added or removed.
  expect(iconsMap.size).toBe(793);
  expect(['constructor', 'check-xs', 'Check-m', ' check-m', ''].filter((name) => iconsMap.has(name))).toEqual([]);
});

type Point = [x: number, y: number];

function loopsOf(picture: string): Point[][] {
  return dataOf(picture).split('Z').filter(Boolean).map(pointsOf);
}

function dataOf(picture: string) {
  return [...picture.matchAll(/ d="([^"]+)"/g)].map(([, data]) => data).join('');
}

/**
 * Reads absolute commands only. H and V carry one number and take the other from the last point:
 * M2 3H5V7 gives 2 3, 5 3 and 5 7.
 */
function pointsOf(data: string): Point[] {
  const points: Point[] = [];
  for (const [, command, text] of data.matchAll(/([MLHVC])([^MLHVC]*)/g)) {
    const values = text.trim().split(' ').map(Number);
    const [x, y] = points.at(-1) ?? [0, 0];
    if (command === 'H') points.push([values[0], y]);
    else if (command === 'V') points.push([x, values[0]]);
    else if (command === 'C') points.push(...curve([x, y], values));
    else points.push([values[0], values[1]]);
  }
  return points;
}

function curve(start: Point, [x1, y1, x2, y2, x3, y3]: number[]): Point[] {
  return Array.from({ length: 16 }, (_, step) => {
    // Starts at 1/16 because the start point is already in the list, and ends at 1, exactly on the
    // end point.
    const t = (step + 1) / 16;
    const mix = (a: number, b: number, c: number, d: number) =>
      a * (1 - t) ** 3 + 3 * b * t * (1 - t) ** 2 + 3 * c * t ** 2 * (1 - t) + d * t ** 3;
    return [mix(start[0], x1, x2, x3), mix(start[1], y1, y2, y3)];
  });
}

/**
 * Counts the sides that a ray to the right crosses; an odd count is inside. In a square from 2 to
 * 6, the point 4 4 crosses one side and 1 4 crosses two.
 */
function isFilled(loops: Point[][], x: number, y: number) {
  const crossings = loops.flatMap((loop) =>
    loop.filter(([bx, by], index) => {
      // Index 0 wraps to the last point, which gives the closing side. The half-open test on y
      // counts a shared corner once and skips level sides before the division by zero.
      const [ax, ay] = loop.at(index - 1)!;
      return ay <= y !== by <= y && x < ax + ((y - ay) / (by - ay)) * (bx - ax);
    }),
  );
  return crossings.length % 2 === 1;
}

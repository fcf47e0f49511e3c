/*
 * Draws the controls of a player along with pictures, notes and speakers, in one or both sizes.
 * Shapes shared by several signs are kept as corners or per grid: `picture` frames both the image
 * and the video, `speaker` serves the volume signs, and `equilateral` makes the triangles of play,
 * skip and video. Signs with two like halves draw one and add its turned or flipped copy.
 */
import {
  add,
  arc,
  both,
  type Corner,
  disc,
  frame,
  line,
  mirror,
  move,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { andOpposite, box, cross, curve, forms, type Grid, M, pair, perGrid, S, sized } from './signs';

/** Pointing right, with its upright side at `x`. */
function equilateral(x: number, y: number, side: number, radius = 1): Corner[] {
  // The tip lies 0.866 of the side from `x`: a side of 19 from x 5 puts it near 21.5, before
  // rounding.
  return [
    [x, y - side / 2, radius],
    [x + side * Math.sin(Math.PI / 3), y, radius],
    [x, y + side / 2, radius],
  ];
}

/** The knob of a track hangs on its short end and stands clear of the long one. */
const equalizer = (isActive: boolean, grid: Grid) => {
  const { size } = grid;
  const [left, x, y] = size === 24 ? [2, 8, 7] : [1, 6, 4];
  const knob = isActive ? disc(x, y, 3) : ring(x, y, 3);
  // In the large picture the knob spans x 5 to 11. The short bar runs from 2 to 6, one unit into
  // it, and the long one from 12 to 22, one unit clear.
  const track = add(knob, rect(left, y - 1, x - left - 2, 2), rect(x + 4, y - 1, size - left - x - 4, 2));
  return andOpposite(track, grid);
};

const picture = perGrid({ x: 2, y: 3, width: 20, height: 18 }, { x: 1, y: 2, width: 14, height: 12 });
const pictureFrame = (grid: Grid) => {
  const { x, y, width, height } = picture(grid);
  return rectFrame(x, y, width, height);
};
const mountains = perGrid<Corner[]>(
  [
    [4, 19.5],
    [14, 9.5],
    [21, 16],
  ],
  [
    [4.5, 13],
    [10, 7.5],
    [14, 11],
  ],
);
const image = (isActive: boolean, grid: Grid) => {
  const { x, y, width, height } = picture(grid);
  // Its edge lies midway in the frame's border, so the ridge ends under the frame and does not
  // stick out.
  const inside = rect(x + 1, y + 1, width - 2, height - 2);
  const ridge = mountains(grid);
  // Closes the ridge along the bottom of the frame; the corners outside `inside` are clipped
  // afterwards.
  const ground = polygon([...ridge, [x + width, y + height], [ridge[0]![0], y + height]]);
  const sun = grid.size === 24 ? disc(8, 9, 2) : disc(5, 6, 1.5);
  return add(pictureFrame(grid), sun, both(isActive ? add(line(ridge), ground) : line(ridge), inside));
};

/**
 * The stems' right edges at 9 and 20 touch the right edges of the heads, and the stems end level
 * with the heads' centres.
 */
const notes = (isActive: boolean) => {
  const head = (x: number, y: number) => (isActive ? disc(x, y, 3.5) : ring(x, y, 3.5));
  return add(head(5.5, 18), head(16.5, 16), rect(7, 3, 2, 15), rect(18, 3, 2, 13), rect(7, 3, 13, isActive ? 3 : 2));
};

/**
 * One half of the sign. The line starts one unit inside the arrowhead, which hides the joint.
 */
const repeated = perGrid<Shape>(
  add(
    line([
      [7, 6],
      [20, 6],
      [20, 11],
    ]),
    polygon([
      [2, 6],
      [8, 1.5],
      [8, 10.5],
    ]),
  ),
  add(
    line([
      [4, 4],
      [13, 4],
      [13, 8],
    ]),
    polygon([
      [1, 4],
      [5, 0.5],
      [5, 7.5],
    ]),
  ),
);

/**
 * The second strand is mirrored and then turned by 180 degrees, which amounts to a flip top to
 * bottom, so both heads point right.
 */
const crossing = add(
  curve([
    [2, 18],
    [5, 18],
    [9, 15],
    [13, 9],
    [16, 6.2],
    [18.5, 6],
  ]),
  polygon([
    [17.5, 2],
    [22.5, 6],
    [17.5, 10],
  ]),
);

/** The tip touches the bar. */
const skipForward = perGrid(
  add(frame(equilateral(3.5, 12, 18)), rect(18, 3, 2, 18)),
  add(frame(equilateral(2, 8, 13)), rect(12, 2, 2, 12)),
);

const video = (grid: Grid) => {
  const { x, y, width, height } = picture(grid);
  const side = grid.size === 24 ? 9 : 6;
  // Starting 0.32 of the side left of the middle puts the centre of gravity near it: a side of 9
  // runs from about 9.1 to 16.9.
  const triangle = polygon(equilateral(grid.middle - side * 0.32, grid.middle, side, 0));
  return { body: box(x, y, width, height), marks: triangle };
};

const speaker = perGrid<Corner[]>(
  [
    [1, 8],
    [5, 8],
    [11, 3],
    [11, 21],
    [5, 16],
    [1, 16],
  ],
  [
    [1, 5],
    [3.5, 5],
    [8, 1],
    [8, 15],
    [3.5, 11],
    [1, 11],
  ],
);
const waves = ({ size }: Grid, count: number) => {
  // Radii must stay in ascending order, because `count` takes them from the front: 1 keeps the
  // inner wave.
  const [x, y, ...radii] = size === 24 ? [11, 12, 6, 11] : [7.3, 8, 4.7, 7.8];
  return add(...radii.slice(0, count).map((radius) => arc(x, y, radius, -45, 45)));
};
const loud = (isActive: boolean, grid: Grid) =>
  add(isActive ? polygon(speaker(grid)) : frame(speaker(grid)), waves(grid, 2));

/**
 * The large `volume-down` lacks the outer wave and spans 1 to 17, so it is moved by 3 to sit in
 * the middle, at 4 to 20.
 */
export const media = {
  ...forms('equalizer', equalizer, [M, S]),
  ...forms('image', image, [M, S]),
  ...forms('music', notes),
  'pause-m': add(rect(7, 4, 3, 16), rect(14, 4, 3, 16)),
  'pause-s': add(rect(4, 2, 3, 12), rect(9, 2, 3, 12)),
  'play-m': frame(equilateral(5, 12, 19)),
  'play-s': frame(equilateral(3, 8, 13)),
  ...sized('repeat', (grid) => andOpposite(repeated(grid), grid)),
  'shuffle-m': add(crossing, turn(mirror(crossing, 12), 180, 12, 12)),
  ...sized('skip-back', (grid) => mirror(skipForward(grid), grid.middle)),
  ...sized('skip-forward', skipForward),
  'stop-m': rectFrame(4, 4, 16, 16),
  'stop-s': rectFrame(2, 2, 12, 12),
  ...pair('video', video),
  'volume-down-m': move(add(frame(speaker(M)), waves(M, 1)), 3, 0),
  'volume-down-s': add(frame(speaker(S)), waves(S, 1)),
  'volume-mute-m': add(frame(speaker(M)), cross(17.5, 12, 5.5)),
  'volume-mute-s': add(frame(speaker(S)), cross(12, 8, 3.3)),
  ...forms('volume-up', loud, [M, S]),
};

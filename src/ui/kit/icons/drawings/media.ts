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
} from '../kernel/shapes';
import { cross, curve, filled, type Grid, M, outlined, S, sized } from './signs';
import { box } from './system';

/** Pointing right, with its upright side at `x`. */
function equilateral(x: number, y: number, side: number): Corner[] {
  return [
    [x, y - side / 2, 1],
    [x + side * Math.sin(Math.PI / 3), y, 1],
    [x, y + side / 2, 1],
  ];
}

/** The knob stands clear of the long end of its track. */
const track = ({ size, unit }: Grid, isActive: boolean): Shape => {
  const y = size === 24 ? 7 : 4;
  const x = size === 24 ? 8 : 6;
  const knob = isActive ? disc(x, y, 3) : ring(x, y, 3);
  return add(
    knob,
    rect(unit === 1 ? 2 : 1, y - 1, x - (unit === 1 ? 4.5 : 3.5), 2),
    rect(x + 4, y - 1, size - x - 4 - (unit === 1 ? 2 : 1), 2),
  );
};
const equalizer = (isActive: boolean) => (grid: Grid) => {
  const upper = track(grid, isActive);
  return add(upper, turn(upper, 180, grid.middle, grid.middle));
};

const picture = ({ size }: Grid) =>
  size === 24 ? { x: 2, y: 3, width: 20, height: 18 } : { x: 1, y: 2, width: 14, height: 12 };
const pictureFrame = (grid: Grid) => {
  const { x, y, width, height } = picture(grid);
  return rectFrame(x, y, width, height);
};
const mountains = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [4, 19.5],
        [14, 9.5],
        [21, 16],
      ]
    : [
        [4.5, 13],
        [10, 7.5],
        [14, 11],
      ];
const image = (isActive: boolean) => (grid: Grid) => {
  const { x, y, width, height } = picture(grid);
  const inside = rect(x + 1, y + 1, width - 2, height - 2);
  const ridge = mountains(grid);
  const ground = polygon([...ridge, [x + width, y + height], [ridge[0]![0], y + height]]);
  const sun = grid.size === 24 ? disc(8, 9, 2) : disc(5, 6, 1.5);
  return add(pictureFrame(grid), sun, both(isActive ? add(line(ridge), ground) : line(ridge), inside));
};

const notes = (isActive: boolean) => {
  const head = (x: number, y: number) => (isActive ? disc(x, y, 3.5) : ring(x, y, 3.5));
  return add(head(5.5, 18), head(16.5, 16), rect(7, 3, 2, 15), rect(18, 3, 2, 13), rect(7, 3, 13, isActive ? 3 : 2));
};

const repeated = ({ size }: Grid): Shape =>
  size === 24
    ? add(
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
      )
    : add(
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
      );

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

const skipForward = ({ size }: Grid) =>
  size === 24
    ? add(frame(equilateral(3, 12, 18)), rect(19, 3, 2, 18))
    : add(frame(equilateral(2, 8, 13)), rect(12, 2, 2, 12));

const video = (isActive: boolean) => (grid: Grid) => {
  const { x, y, width, height } = picture(grid);
  const side = grid.size === 24 ? 9 : 6;
  const mark = polygon(equilateral(grid.middle - side * 0.32, grid.middle, side).map(([px, py]): Corner => [px, py]));
  return (isActive ? filled : outlined)({ body: box(x, y, width, height), marks: mark });
};

const speaker = ({ size }: Grid): Corner[] =>
  size === 24
    ? [
        [1, 8],
        [5, 8],
        [11, 3],
        [11, 21],
        [5, 16],
        [1, 16],
      ]
    : [
        [1, 5],
        [3.5, 5],
        [8, 1],
        [8, 15],
        [3.5, 11],
        [1, 11],
      ];
const waves = ({ size }: Grid, count: number) => {
  const [x, y, ...radii] = size === 24 ? [11, 12, 6, 10.5] : [8, 8, 4, 7.5];
  return add(...radii.slice(0, count).map((radius) => arc(x!, y!, radius, -50, 50)));
};

export const media = {
  'equalizer-active-m': equalizer(true)(M),
  'equalizer-active-s': equalizer(true)(S),
  ...sized('equalizer', equalizer(false)),
  'image-active-m': image(true)(M),
  'image-active-s': image(true)(S),
  ...sized('image', image(false)),
  'music-active-m': notes(true),
  'music-m': notes(false),
  'pause-m': add(rect(7, 4, 3, 16), rect(14, 4, 3, 16)),
  'pause-s': add(rect(4, 2, 3, 12), rect(9, 2, 3, 12)),
  'play-m': frame(equilateral(5, 12, 19)),
  'play-s': frame(equilateral(3, 8, 13)),
  ...sized('repeat', (grid) => add(repeated(grid), turn(repeated(grid), 180, grid.middle, grid.middle))),
  'shuffle-m': add(crossing, turn(mirror(crossing, 12), 180, 12, 12)),
  ...sized('skip-back', (grid) => mirror(skipForward(grid), grid.middle)),
  ...sized('skip-forward', skipForward),
  'stop-m': rectFrame(4, 4, 16, 16),
  'stop-s': rectFrame(2, 2, 12, 12),
  'video-active-m': video(true)(M),
  'video-active-s': video(true)(S),
  ...sized('video', video(false)),
  'volume-down-m': move(add(frame(speaker(M)), waves(M, 1)), 3, 0),
  'volume-down-s': add(frame(speaker(S)), waves(S, 1)),
  'volume-mute-m': add(frame(speaker(M)), cross(17.5, 12, 5.5)),
  'volume-mute-s': add(frame(speaker(S)), cross(12.2, 8, 3.6)),
  'volume-up-active-m': add(polygon(speaker(M)), waves(M, 2)),
  'volume-up-active-s': add(polygon(speaker(S)), waves(S, 2)),
  ...sized('volume-up', (grid) => add(frame(speaker(grid)), waves(grid, 2))),
};

import {
  add,
  arc,
  type Corner,
  frame,
  line,
  mirror,
  polygon,
  rect,
  rectFrame,
  ring,
  type Shape,
  turn,
} from '../kernel/shapes';
import { cross } from './actions';

/** Pointing right, with its upright side at `x`. */
function equilateral(x: number, y: number, side: number): Corner[] {
  return [
    [x, y - side / 2, 1],
    [x + side * Math.sin(Math.PI / 3), y, 1],
    [x, y + side / 2, 1],
  ];
}

const skipForwardS = add(frame(equilateral(2, 8, 13)), rect(12, 2, 2, 12));

const speakerM: Corner[] = [
  [1, 8],
  [5, 8],
  [11, 3],
  [11, 21],
  [5, 16],
  [1, 16],
];
const wavesM = add(arc(11, 12, 6, -50, 50), arc(11, 12, 10.5, -50, 50));

const speakerS: Corner[] = [
  [1, 5],
  [3.5, 5],
  [8, 1],
  [8, 15],
  [3.5, 11],
  [1, 11],
];

const track: Shape = add(ring(6, 4, 3), rect(1, 3, 2.5, 2), rect(10, 3, 5, 2));
const repeated: Shape = add(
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

export const media = {
  'equalizer-s': add(track, turn(track, 180, 8, 8)),
  'play-m': frame(equilateral(5, 12, 19)),
  'play-s': frame(equilateral(3, 8, 13)),
  'repeat-s': add(repeated, turn(repeated, 180, 8, 8)),
  'skip-back-s': mirror(skipForwardS, 8),
  'skip-forward-s': skipForwardS,
  'stop-s': rectFrame(2, 2, 12, 12),
  'volume-mute-s': add(frame(speakerS), cross(12.2, 8, 3.6)),
  'volume-up-active-m': add(polygon(speakerM), wavesM),
  'volume-up-m': add(frame(speakerM), wavesM),
  'volume-up-s': add(frame(speakerS), arc(8, 8, 4, -50, 50), arc(8, 8, 7.5, -50, 50)),
};

import {
  add,
  both,
  type Corner,
  cut,
  disc,
  line,
  mirror,
  move,
  polygon,
  rect,
  rectFrame,
  ring,
  turn,
} from '~/ui/kit/icons/kernel/shapes';
import { ellipse } from './signs';

/** Marks of others, for links that lead to them. */

const tilted = (x: number, y: number, width: number, height: number, degrees: number) =>
  turn(ellipse(x, y, width, height), degrees, x, y);

const antenna = line(
  [
    [6.5, 4.5],
    [9, 9],
  ],
  1.5,
);
const robotHead = cut(both(disc(12, 17, 10), rect(0, 0, 24, 17)), ellipse(8, 13, 1.8, 2.4), ellipse(16, 13, 1.8, 2.4));

const bitten = cut(
  add(disc(8.5, 12.5, 6), disc(15.5, 12.5, 6), ellipse(12, 17, 13, 11)),
  disc(22.5, 11.5, 4),
  disc(12, 5, 2.2),
);
const leaf = turn(both(disc(10, 3.5, 3.6), disc(15, 3.5, 3.6)), 35, 12.5, 3.5);

const letterF = add(
  line(
    [
      [17, 8],
      [14, 8, 1],
      [14, 26],
    ],
    3,
  ),
  rect(9.5, 11.5, 7, 3),
);

const cat = add(
  ellipse(12, 11, 11, 8.6),
  polygon([
    [6.8, 5],
    [10.5, 7],
    [7, 11],
  ]),
  polygon([
    [17.2, 5],
    [13.5, 7],
    [17, 11],
  ]),
  rect(9.4, 14, 5.2, 10),
  line(
    [
      [5, 16],
      [7, 16.3, 1],
      [8, 19, 1],
      [10.5, 19],
    ],
    1.6,
  ),
);

const bigG = add(
  cut(
    ring(12, 12, 10, 4),
    polygon([
      [12, 12],
      [26, 12],
      [26, -2],
      [20, 4],
    ]),
  ),
  rect(12, 10, 10, 4),
);

const belly = ellipse(12, 15.5, 8, 11);
const penguin = add(
  cut(
    add(
      ellipse(12, 7, 8.6, 11),
      ellipse(12, 15, 14, 14),
      tilted(5.43, 14.9, 3.1, 9.3, 21),
      tilted(18.57, 14.9, 3.1, 9.3, -21),
      ellipse(7.5, 21, 7, 3.4),
      ellipse(16.5, 21, 7, 3.4),
    ),
    belly,
    ellipse(10.3, 5.5, 2.2, 2.8),
    ellipse(13.7, 5.5, 2.2, 2.8),
    ellipse(12, 8.6, 4, 2),
    ellipse(7.3, 21, 4.6, 1.6),
    ellipse(16.7, 21, 4.6, 1.6),
  ),
  disc(10.5, 5.7, 0.6),
  disc(13.5, 5.7, 0.6),
  rect(10.6, 8.5, 2.8, 0.4),
);

const band: Corner[] = [
  [2, 2],
  [8.2, 2],
  [22, 22],
  [15.8, 22],
];
const slot: Corner[] = [
  [5.1, 3.6],
  [7.3, 3.6],
  [18.9, 20.4],
  [16.7, 20.4],
];
const arms = line(
  [
    [2.5, 23],
    [21, 1],
  ],
  1.7,
);
const letterX = cut(add(polygon(band), both(arms, rect(0, 2, 24, 20))), polygon(slot));

export const brands = {
  'android-m': move(add(robotHead, cut(add(antenna, mirror(antenna, 12)), disc(12, 17, 9.9))), 0, 2),
  'apple-m': add(bitten, leaf),
  'facebook-m': cut(disc(12, 12, 10), letterF),
  'github-m': cut(disc(12, 12, 10), cat),
  'google-m': bigG,
  'instagram-m': add(rectFrame(2, 2, 20, 20, 5), ring(12, 12, 5), disc(17.3, 6.7, 1.3)),
  'linkedin-m': cut(
    rect(2, 2, 20, 20, 2),
    disc(7, 7, 1.6),
    rect(5.7, 10, 2.6, 8),
    line(
      [
        [11.5, 18],
        [11.5, 11.3, 1],
        [16.7, 11.3, 2.6],
        [16.7, 18],
      ],
      2.6,
    ),
  ),
  'linux-m': penguin,
  'twitter-x-m': letterX,
  'windows-m': add(
    polygon([
      [2, 5],
      [10, 3.9],
      [10, 11],
      [2, 11],
    ]),
    polygon([
      [11, 3.7],
      [22, 2],
      [22, 11],
      [11, 11],
    ]),
    polygon([
      [2, 12],
      [10, 12],
      [10, 19.1],
      [2, 18],
    ]),
    polygon([
      [11, 12],
      [22, 12],
      [22, 21],
      [11, 19.3],
    ]),
  ),
  'youtube-m': cut(
    rect(1, 4, 22, 16, 4),
    polygon([
      [10, 8.5],
      [16, 12],
      [10, 15.5],
    ]),
  ),
};

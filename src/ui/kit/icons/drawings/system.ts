import { add, type Corner, cut, disc, frame, line, polygon, rect, rectFrame, ring } from '../kernel/shapes';

const house: Corner[] = [
  [12, 2],
  [21, 9.5],
  [21, 21, 1],
  [3, 21, 1],
  [3, 9.5],
];
const door = rect(10, 14, 4, 8);

const TEETH = 6;
const cog: Corner[] = Array.from({ length: TEETH }, (_, tooth) =>
  [
    [-18, 7.3],
    [-12, 10.3],
    [12, 10.3],
    [18, 7.3],
  ].map(([degrees, radius]): Corner => {
    const angle = ((tooth * 360) / TEETH + degrees) * (Math.PI / 180);
    return [12 + radius * Math.sin(angle), 12 - radius * Math.cos(angle)];
  }),
).flat();

export const system = {
  'home-active-m': cut(polygon(house), door),
  'home-m': add(
    frame(house),
    line([
      [9, 20],
      [9, 13],
      [15, 13],
      [15, 20],
    ]),
  ),
  'layout-column-s': add(rectFrame(1, 1, 14, 14), rect(7, 2, 2, 12)),
  'layout-row-s': add(rectFrame(1, 1, 14, 14), rect(2, 7, 12, 2)),
  'settings-m': add(cut(polygon(cog), disc(12, 12, 5.2)), disc(12, 12, 2)),
  'time-m': add(
    ring(12, 12, 10),
    line([
      [12, 6],
      [12, 12],
      [17, 12],
    ]),
  ),
};

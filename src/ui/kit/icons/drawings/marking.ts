import { type Corner, frame, polygon } from '../kernel/shapes';

const star: Corner[] = Array.from({ length: 10 }, (_, index) => {
  const radius = index % 2 === 0 ? 7.8 : 3.7;
  const angle = (index * Math.PI) / 5;
  return [8 + radius * Math.sin(angle), 8.5 - radius * Math.cos(angle)];
});

export const marking = {
  'filter-m': frame([
    [2, 3, 1],
    [22, 3, 1],
    [22, 6],
    [15, 13.5],
    [15, 18.5],
    [9, 21.5],
    [9, 13.5],
    [2, 6],
  ]),
  'star-active-s': polygon(star),
  'star-s': frame(star, 1.5),
};

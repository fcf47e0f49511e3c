import { add, line, rect } from '../kernel/shapes';

export const charts = {
  'bar-chart-m': add(
    line([
      [4, 3],
      [4, 20],
      [21, 20],
    ]),
    rect(7, 14, 2, 3),
    rect(12, 7, 2, 10),
    rect(17, 11, 2, 6),
  ),
};

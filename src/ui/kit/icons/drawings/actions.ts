import { line, rect } from '../kernel/shapes';

export const actions = {
  'check-m': line([
    [6, 11.9],
    [10, 15.9],
    [18, 7.9],
  ]),
  'subtract-m': rect(5, 11, 14, 2),
};

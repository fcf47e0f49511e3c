import { add, type Corner, line, mirror, move, polygon, rect, type Shape, turn } from '../kernel/shapes';
import { arrow, type Grid, M, S, sized } from './signs';

/** An open angle pointing down whose ink is `2 * reach` wide, centred on the grid so that it can turn in place. */
function chevron({ middle }: Grid, reach: number): Shape {
  const arm = reach - Math.SQRT1_2;
  // The ink reaches 0.707 above the arms' ends and 1.414 below the tip.
  const top = middle - (arm + Math.SQRT1_2) / 2;
  return line([
    [middle - arm, top],
    [middle, top + arm],
    [middle + arm, top],
  ]);
}

const chevronXs = polygon([
  [4, 2],
  [8, 6],
  [4, 10],
]);

/** A drawing that points down, in all four directions. */
function directions(prefix: string, suffix: string, down: Shape, middle: number) {
  return {
    [`${prefix}-down${suffix}`]: down,
    [`${prefix}-left${suffix}`]: turn(down, 90, middle, middle),
    [`${prefix}-right${suffix}`]: turn(down, -90, middle, middle),
    [`${prefix}-up${suffix}`]: turn(down, 180, middle, middle),
  };
}

const arrowM = arrow(12, 4, 20, 7);
const arrowS = arrow(8, 2, 14, 6);

/** Two arrows side by side that point in opposite directions. */
export const opposed = ({ middle, size, unit }: Grid) => {
  const one = move(arrow(middle, 3 * unit, size - 3 * unit, 4.5 * unit + 0.5), 5 * unit, 0);
  return add(one, turn(one, 180, middle, middle));
};

const doubled = ({ middle, unit }: Grid) => {
  const half = turn(chevron({ middle } as Grid, 7 * unit), 90, middle, middle);
  return add(move(half, -3 * unit - 0.5, 0), move(half, 3 * unit + 0.5, 0));
};

/** An arrow to the left whose shaft comes back in a hook. */
const hooked = ({ from, to, unit }: Grid) => {
  const y = from + 5 * unit;
  const shaft: Corner[] = [
    [from + 1, y],
    [to - 6 * unit, y],
    [to, y, 5 * unit],
    [to, to - 1, 5 * unit],
    [from + 3 * unit, to - 1],
  ];
  const head = turn(arrow(0, -3, 0, 5 * unit + 0.5), 90, 0, 0);
  return add(line(shaft), move(head, from - 1, y));
};

const skipLeft = ({ middle, from, unit }: Grid) => {
  const half = turn(chevron({ middle } as Grid, 7 * unit), 90, middle, middle);
  return add(move(half, 2 * unit, 0), rect(from + 2 * unit, middle - 7 * unit, 2, 14 * unit));
};

const flipped = (draw: (grid: Grid) => Shape) => (grid: Grid) => mirror(draw(grid), grid.middle);

export const navigation = {
  ...sized('arrow-backward', hooked),
  ...directions('arrow', '-m', arrowM, 12),
  ...directions('arrow', '-s', arrowS, 8),
  ...sized('arrow-forward', flipped(hooked)),
  ...sized('arrow-left-double', doubled),
  ...sized('arrow-left-right', (grid) => turn(opposed(grid), 90, grid.middle, grid.middle)),
  ...sized('arrow-right-double', flipped(doubled)),
  ...sized('arrow-up-down', opposed),
  ...directions('chevron', '-m', chevron(M, 7), 12),
  ...directions('chevron', '-s', chevron(S, 5), 8),
  ...directions('chevron', '-xs', turn(chevronXs, 90, 6, 6), 6),
  'next-step-m': turn(add(arrow(12, 3, 21, 6), move(arrow(12, 12, 21, 6), 0, -6)), -90, 12, 12),
  ...sized('skip-left', skipLeft),
  ...sized('skip-right', flipped(skipLeft)),
};

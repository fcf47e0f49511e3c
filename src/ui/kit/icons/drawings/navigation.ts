import { add, type Corner, line, mirror, move, polygon, rect, type Shape, turn } from '~/ui/kit/icons/kernel/shapes';
import { andOpposite, arrow, type Grid, M, S, sized } from './signs';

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

const solidChevron = polygon([
  [2, 4],
  [10, 4],
  [6, 8],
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

/** Two arrows side by side that point in opposite directions. */
export const opposed = (grid: Grid) => {
  const { middle, from, to, head, px } = grid;
  return andOpposite(arrow(middle + px(5), from, to, head), grid);
};

const chevronLeft = (grid: Grid) => turn(chevron(grid, grid.px(7)), 90, grid.middle, grid.middle);

const doubleLeft = (grid: Grid) => {
  const apart = grid.px(3) + 0.5;
  return add(move(chevronLeft(grid), -apart, 0), move(chevronLeft(grid), apart, 0));
};

const skipLeft = (grid: Grid) => {
  const { middle, from, px } = grid;
  return add(move(chevronLeft(grid), 2, 0), rect(from + px(2), middle - px(7), 2, 2 * px(7)));
};

/** An arrow to the left whose shaft comes back in a hook. */
const hooked = ({ from, to, px }: Grid) => {
  const y = from + px(5);
  const bend = (to - 1 - y) / 2;
  const shaft: Corner[] = [
    [from + 1, y],
    [to, y, bend],
    [to, to - 1, bend],
    [from + px(3), to - 1],
  ];
  const head = turn(arrow(0, -3, 0, px(5) + 0.5), 90, 0, 0);
  return add(line(shaft), move(head, from - 1, y));
};

const flipped = (draw: (grid: Grid) => Shape) => (grid: Grid) => mirror(draw(grid), grid.middle);

export const navigation = {
  ...sized('arrow-backward', hooked),
  ...directions('arrow', '-m', arrow(12, 4, 20, 7), 12),
  ...directions('arrow', '-s', arrow(8, 2, 14, 6), 8),
  ...sized('arrow-forward', flipped(hooked)),
  ...sized('arrow-left-double', doubleLeft),
  ...sized('arrow-left-right', (grid) => turn(opposed(grid), 90, grid.middle, grid.middle)),
  ...sized('arrow-right-double', flipped(doubleLeft)),
  ...sized('arrow-up-down', opposed),
  ...directions('chevron', '-m', chevron(M, 7), 12),
  ...directions('chevron', '-s', chevron(S, 5), 8),
  ...directions('chevron', '-xs', solidChevron, 6),
  'next-step-m': turn(add(arrow(12, 3, 21, 6), arrow(12, 6, 15, 6)), -90, 12, 12),
  ...sized('skip-left', skipLeft),
  ...sized('skip-right', flipped(skipLeft)),
};

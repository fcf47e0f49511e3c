import { add, type Corner, line, mirror, move, polygon, type Shape, turn } from '../kernel/shapes';

/** An open angle pointing down whose ink is `2 * reach` wide, centred on the grid so that it can turn in place. */
function chevron(size: number, reach: number): Shape {
  const middle = size / 2;
  const arm = reach - Math.SQRT1_2;
  // The ink reaches 0.707 above the arms' ends and 1.414 below the tip.
  const top = middle - (arm + Math.SQRT1_2) / 2;
  return line([
    [middle - arm, top],
    [middle, top + arm],
    [middle + arm, top],
  ]);
}

/** An arrow pointing down with its tip at `tip`, its head `2 * reach` wide. */
export function arrow(x: number, tail: number, tip: number, reach: number): Shape {
  const arm = reach - Math.SQRT1_2;
  const elbow = tip - Math.SQRT2;
  const head: Corner[] = [
    [x - arm, elbow - arm],
    [x, elbow],
    [x + arm, elbow - arm],
  ];
  const shaft: Corner[] = [
    [x, tail],
    [x, elbow],
  ];
  return add(line(shaft), line(head));
}

const chevronM = chevron(24, 7);
const chevronS = chevron(16, 5);
const arrowS = arrow(8, 2, 14, 6);
const longArrow = turn(arrow(12, 3, 21, 5), -90, 12, 12);

export const navigation = {
  'arrow-down-s': arrowS,
  'arrow-left-right-m': add(move(longArrow, 0, 5), turn(move(longArrow, 0, 5), 180, 12, 12)),
  'arrow-right-m': turn(arrow(12, 4, 20, 7), -90, 12, 12),
  'arrow-up-s': turn(arrowS, 180, 8, 8),
  'chevron-down-m': chevronM,
  'chevron-down-s': chevronS,
  'chevron-left-s': turn(chevronS, 90, 8, 8),
  'chevron-right-s': mirror(turn(chevronS, 90, 8, 8), 8),
  'chevron-right-xs': polygon([
    [4, 2],
    [8, 6],
    [4, 10],
  ]),
  'chevron-up-m': turn(chevronM, 180, 12, 12),
  'chevron-up-s': turn(chevronS, 180, 8, 8),
};

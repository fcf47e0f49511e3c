import { add, both, cut, disc, line, rect, ring, type Shape, turn } from '../kernel/shapes';

const square = (x: number, y: number, size: number) => rect(x - size / 2, y - size / 2, size, size);
const diamond = (x: number, y: number, size: number) => turn(square(x, y, size), 45, x, y);

const nodes = add(square(5, 5, 6), diamond(19, 5, 6), disc(5, 16, 3.5));
const nodeHoles = add(square(5, 5, 2), diamond(19, 5, 2), disc(5, 16, 1.5));
/** The connectors stop short of the lens and start at the edges of the nodes. */
const connectors: Shape = cut(
  add(rect(7, 4, 9, 2), rect(18, 8, 2, 8), rect(7, 15, 9, 2)),
  disc(16, 16, 6),
  both(nodes, nodeHoles),
);
const lens = add(
  ring(16, 16, 4),
  line([
    [18.5, 18.5],
    [22, 22],
  ]),
);

export const electronics = {
  'flow-search-active-m': add(nodes, connectors, lens),
  'flow-search-m': add(cut(nodes, nodeHoles), connectors, lens),
};

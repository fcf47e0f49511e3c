/*
 * Holds status icons as finished shapes, keyed by name and size; the coordinates lie on a square
 * of 12 units for "xs", 16 for "s" and 24 for "m". Error, warning and info are outlines with the
 * sign drawn inside at "m", and solid shapes with the sign cut out below that.
 */
import { add, cut, disc, line, polygon, rect, ring, turn } from '~/ui/kit/icons/kernel/shapes';
import { type Body, box, check, exclamationMark, outlined, solid, triangle } from './signs';

/**
 * The inset is taken before the turn, so the border is equally wide on the four slanting sides.
 * Half the diagonal is about 11.3, and the corner radius of 1 keeps the tips about 1.1 from the
 * edge of the grid.
 */
const diamond: Body = (inset) => turn(box(4, 4, 16, 16)(inset), 45, 12, 12);

export const status = {
  'check-circle-s': cut(
    disc(8, 8, 7),
    line([
      [4, 7.5],
      [7.2, 10.7],
      [15, 2.9],
    ]),
  ),
  'check-round-m': add(ring(12, 12, 10), check(12.25, 12.5, 9.5)),
  'circle-outline-xs': ring(6, 6, 5),
  'circle-xs': disc(6, 6, 5),
  'dot-xs': disc(6, 6, 3),
  'error-m': outlined({ body: diamond, marks: exclamationMark(12, 7, 10) }),
  'error-s': cut(turn(rect(2.5, 2.5, 11, 11, 1), 45, 8, 8), exclamationMark(8, 4, 8)),
  'highlight-m': outlined({
    body: solid([
      [8, 7],
      [21, 2.5],
      [21, 18.5],
      [8, 14],
      [3, 14, 1],
      [3, 7, 1],
    ]),
    keep: line([
      [6, 13],
      [7.5, 21],
      [12, 21],
      [10.8, 14.5],
    ]),
  }),
  'highlight-s': add(
    polygon([
      [7, 4],
      [15, 1],
      [15, 13],
      [7, 10],
    ]),
    rect(1, 4, 5, 6, 1),
    polygon([
      [2, 9],
      [5, 9],
      [6, 15],
      [3, 15],
    ]),
  ),
  'info-m': add(ring(12, 12, 10), rect(11, 7, 2, 2), rect(11, 11, 2, 6)),
  'info-s': cut(disc(8, 8, 7), rect(7, 4, 2, 2), rect(7, 7, 2, 5)),
  'info-xs': cut(disc(6, 6, 5), rect(5, 2, 2, 2), rect(5, 5, 2, 7)),
  'warning-m': outlined({ body: solid(triangle(12, 1.5, 21, 11.5, 1)), marks: exclamationMark(12, 9, 8) }),
  'warning-s': cut(polygon(triangle(8, 0.5, 15, 8, 1)), rect(7, 5, 2, 5), rect(7, 11, 2, 2)),
};

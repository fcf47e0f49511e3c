/** Pictures for the headers of tables, in the colour of their text. */

const UP = 'v-11m-3 3 3-3 3 3';
const DOWN = 'v11m-3-3 3 3 3-3';

const draw = (path: string) =>
  `<svg viewBox="0 0 16 16" width="16" height="16" fill="none" stroke="currentColor" stroke-width="1.5"><path d="${path}"/></svg>`;

export const sortIcons = {
  sortUnSort: draw(`M4.5 13.5${UP}M11.5 2.5${DOWN}`),
  /** Bars that grow, then an arrow up. */
  sortAscending: draw(`M1 4h3M1 8h5M1 12h7M12 13.5${UP}`),
  sortDescending: draw(`M1 4h7M1 8h5M1 12h3M12 2.5${DOWN}`),
};

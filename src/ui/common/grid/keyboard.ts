/**
 * The keyboard in tables. Cells take no focus, and without it the grid's own ways lead round and round in its header.
 *
 * - Tab goes from the headers to the controls of the rows that are wholly in view, and then on behind the table. Further
 *   rows would come into view at each step, and the way behind the table would be as long as the table.
 * - Arrow and page keys, Home and End go to another row: to the same control there, if one has the focus. They select the
 *   row where a click would.
 * - The left and right arrow keys go from header to header, and Enter sorts, as the grid has it.
 */
import type { GridApi } from 'ag-grid-community';
import type { KeyboardEvent } from 'react';
import { flushSync } from 'react-dom';
import { findControls, focusedElement } from '~/ui/kit/base/focus';

const TEXT_FIELDS = 'input:not([type="checkbox"]), textarea, cvn-input-field';

/** By how many rows a key moves. */
const STEPS: Record<string, (page: number) => number> = {
  ArrowUp: () => -1,
  ArrowDown: () => 1,
  PageUp: (page) => -page,
  PageDown: (page) => page,
  Home: () => -Infinity,
  End: () => Infinity,
};

/** Whether the headers of the grid are to leave a key alone. */
export const isForTable = ({ event: { key } }: { event: { key: string } }) => key === 'Tab' || key in STEPS;

/** Takes the focus that comes from before the table, or backwards from behind it. */
export function enterTable(table: HTMLElement, isBackwards: boolean) {
  const stop = findTabStops(table).at(isBackwards ? -1 : 0);
  if (stop) stop.focus();
  else focusRows(table);
}

/** All rows together, since each of them may go at any time. */
export function focusRows(table: HTMLElement) {
  const rows = table.querySelector<HTMLElement>('.ag-grid-scrolling-rows')!;
  rows.tabIndex = -1;
  rows.focus({ preventScroll: true });
}

export function handleKey(press: KeyboardEvent<HTMLElement>, grid: GridApi) {
  const isInside = press.currentTarget.contains(press.target as Node); // and not in a dialog that a cell has opened
  if (!isInside || press.defaultPrevented || press.ctrlKey || press.altKey || press.metaKey) return;
  if (press.key === 'Tab') moveByTab(press);
  else if (press.key in STEPS && !press.shiftKey) moveToRow(press, grid);
}

function moveByTab(press: KeyboardEvent<HTMLElement>) {
  const table = press.currentTarget;
  const stops = findTabStops(table);
  const next = stops[stops.indexOf(focusedElement()!) + (press.shiftKey ? -1 : 1)];
  if (next) {
    next.focus();
    press.preventDefault();
  } else {
    // From there the browser finds the way. It has to be a stop for the while: from any other element in a dialog's slot the
    // browser would begin that slot anew.
    const edge = press.shiftKey ? table : table.querySelector<HTMLElement>(':scope > [data-end]')!;
    edge.tabIndex = 0;
    edge.focus({ preventScroll: true });
    setTimeout(() => {
      edge.tabIndex = -1;
    });
  }
}

function moveToRow(press: KeyboardEvent<HTMLElement>, grid: GridApi) {
  const table = press.currentTarget;
  const target = press.target as Element;
  const inView = findRowsInView(table).map(getIndex);
  if (inView.length === 0 || (target.matches(TEXT_FIELDS) && !press.key.startsWith('Page'))) return;
  press.preventDefault();

  const [first, last] = [inView[0]!, inView.at(-1)!];
  const step = STEPS[press.key]!(Math.max(last - first, 1));
  const isSelecting = grid.getGridOption('rowSelection') !== undefined;
  const row = target.closest('.ag-row');
  const selected = grid.getSelectedNodes()[0]?.rowIndex ?? undefined;
  // Without either, the first key selects a row in view. Where none can be selected, it brings the next one into view.
  const [above, below] = isSelecting ? [first - 1, last + 1] : [last, first];
  const from = row ? getIndex(row) : (selected ?? (step > 0 ? above : below));
  const to = Math.min(Math.max(from + step, 0), grid.getDisplayedRowCount() - 1);
  if (to === from) return;
  const focusSameControl = rememberControl();
  flushSync(() => grid.ensureIndexVisible(to));
  const next = table.querySelector<HTMLElement>(`.ag-row[row-index="${to}"]`)!;
  if (isSelecting) next.click();
  // At once, or a quick press of the space bar would still tick the row before. Only elements of the kit in a row that has
  // just come into view draw themselves a little later.
  if (row && !focusSameControl(next)) setTimeout(() => focusSameControl(next) || focusFirst(next));
}

/** Answers with a function that focuses the same control in another row, if that has it. */
function rememberControl() {
  const cell = document.activeElement!.closest('.ag-cell');
  const place = cell ? findControls(cell).indexOf(focusedElement()!) : -1;
  return (row: HTMLElement) => {
    const sameCell = cell && row.querySelector(`.ag-cell[col-id="${cell.getAttribute('col-id')}"]`);
    const control = sameCell && findControls(sameCell)[place];
    control?.focus({ preventScroll: true });
    return !!control;
  };
}

const focusFirst = (row: HTMLElement) => (findControls(row)[0] ?? row).focus({ preventScroll: true });

const getIndex = (row: Element) => Number(row.getAttribute('row-index'));

/** In their order, with the one that has the focus wherever it is. */
function findRowsInView(table: HTMLElement) {
  const top = table.querySelector('.ag-header')!.getBoundingClientRect().bottom;
  const { bottom } = table.querySelector('.ag-grid-viewport')!.getBoundingClientRect();
  const rows = [...table.querySelectorAll<HTMLElement>('.ag-row')].filter((row) => {
    const box = row.getBoundingClientRect();
    return (box.top > top - 1 && box.bottom < bottom + 1) || row.matches(':focus-within');
  });
  return rows.sort((one, other) => getIndex(one) - getIndex(other));
}

function findTabStops(table: HTMLElement) {
  const headers = [...table.querySelectorAll<HTMLElement>('.ag-header-cell')].filter(
    ({ offsetHeight }) => offsetHeight,
  );
  const header = headers.find(hasFocus) ?? headers[0];
  const rows = table.querySelector<HTMLElement>('.ag-grid-scrolling-rows')!;
  return [
    ...(header ? [header] : []),
    ...headers.flatMap(findControls),
    ...[rows].filter(hasFocus),
    ...findRowsInView(table).flatMap((row) => [...[row].filter(hasFocus), ...findControls(row)]),
  ];
}

const hasFocus = (element: Element) => element === document.activeElement;

import type { GridApi, IRowNode } from 'ag-grid-community';
import { useEffect, useRef } from 'react';

interface Wishes {
  /** Of the element around the table. */
  tableId: string;
  grid: GridApi | undefined;
  /** The shown rows; another list whenever they change. */
  rows: readonly unknown[];
  /** New rows are to leave the view alone. */
  isHeld: boolean;
  /** Id of a row that is to come into the middle of the view. */
  scrollTo: string | undefined;
  onScrolledTo: () => void;
}

/** Where the table ended when its rows last changed, and where a row stood that was in view. */
interface Place {
  end: number;
  row: IRowNode | undefined;
  rowTop: number;
}

/**
 * Moves the view of a growing table along with the newest row. Who scrolls back to read keeps the same rows in view, though
 * old ones may go from above them, until he is at the end again.
 */
export function useView({ tableId, grid, rows, isHeld, scrollTo, onScrolledTo }: Wishes) {
  const place = useRef<Place>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows move the view
  useEffect(() => {
    if (!grid) return;
    if (scrollTo !== undefined) {
      const row = grid.getRowNode(scrollTo);
      if (row) grid.ensureNodeVisible(row, 'middle');
      onScrolledTo();
    } else if (!isHeld) {
      place.current = moveView(tableId, grid, place.current);
    }
  }, [tableId, grid, rows, isHeld, scrollTo]);
}

function moveView(tableId: string, grid: GridApi, before: Place | undefined): Place | undefined {
  const newest = grid.getDisplayedRowAtIndex(grid.getDisplayedRowCount() - 1);
  if (!newest) return undefined;
  const end = newest.rowTop!;
  if (!before || grid.getVerticalPixelRange().bottom >= Math.min(before.end, end)) {
    grid.ensureNodeVisible(newest);
  } else if (before.row?.displayed && before.row.rowTop !== before.rowTop) {
    const viewport = document.querySelector(`#${tableId} .ag-grid-viewport`)!;
    viewport.scrollTop += before.row.rowTop! - before.rowTop;
  }
  const row = grid.getDisplayedRowAtIndex(Math.floor(grid.getVerticalPixelRange().top / newest.rowHeight!));
  return { end, row, rowTop: row?.rowTop ?? 0 };
}

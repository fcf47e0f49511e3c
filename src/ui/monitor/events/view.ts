import type { GridApi } from 'ag-grid-community';
import { useEffect, useRef } from 'react';

interface Wishes {
  grid: GridApi | undefined;
  /** The shown rows; another list whenever they change. */
  rows: readonly unknown[];
  /** New rows are to leave the view alone. */
  isHeld: boolean;
  /** Id of a row that is to come into the middle of the view. */
  scrollTo: string | undefined;
  onScrolledTo: () => void;
}

/**
 * Moves the view of a growing table along with the newest row, until the user scrolls back to read; at the end of the
 * table he follows again. The answer is to be told of every scrolling.
 */
export function useView({ grid, rows, isHeld, scrollTo, onScrolledTo }: Wishes) {
  const top = useRef(0);
  const isReading = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows move the view
  useEffect(() => {
    if (!grid) return;
    if (scrollTo !== undefined) {
      const row = grid.getRowNode(scrollTo);
      if (row) grid.ensureNodeVisible(row, 'middle');
      onScrolledTo();
    } else if (!isHeld && !isReading.current && rows.length > 0) {
      grid.ensureIndexVisible(rows.length - 1);
    }
  }, [grid, rows, isHeld, scrollTo]);

  return () => {
    const view = grid!.getVerticalPixelRange();
    const newest = grid!.getDisplayedRowAtIndex(grid!.getDisplayedRowCount() - 1);
    const isAtEnd = !newest || view.bottom > newest.rowTop!;
    isReading.current = !isAtEnd && (isReading.current || view.top < top.current);
    top.current = view.top;
  };
}

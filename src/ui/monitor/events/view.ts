import type { GridApi } from 'ag-grid-community';
import { useEffect, useRef, useState } from 'react';

interface Wishes<Row> {
  /** Of the element around the table. */
  tableId: string;
  grid: GridApi | undefined;
  rows: Row[];
  /** Another value when the table is filled anew, as by other filters. */
  content: unknown;
  /** New rows are to leave the view alone. */
  isHeld: boolean;
  /** Id of a row that is to come into the middle of the view. */
  scrollTo: string | undefined;
  onScrolledTo: () => void;
}

/**
 * Lets a growing table follow its newest row until the user scrolls back. What he reads then stands still, however many
 * events arrive, and however soon they have to go again. At its end the table goes on with the latest rows.
 *
 * Answers with the rows to draw, and wants to hear of every scrolling.
 */
export function useView<Row>({ tableId, grid, rows, content, isHeld, scrollTo, onScrolledTo }: Wishes<Row>) {
  const [read, setRead] = useState<{ rows: Row[]; content: unknown }>();
  if (read && read.content !== content) setRead(undefined);
  const drawn = read?.rows ?? rows;
  const followed = useRef({ top: 0, bottom: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows move the view
  useEffect(() => {
    if (!grid) return;
    if (scrollTo !== undefined) {
      const row = grid.getRowNode(scrollTo);
      if (row) grid.ensureNodeVisible(row, 'middle');
      onScrolledTo();
    } else if (!read && !isHeld && !startReading()) {
      const newest = grid.getDisplayedRowCount() - 1;
      if (newest >= 0) grid.ensureIndexVisible(newest);
      alignScrollbar(tableId);
      followed.current = look(tableId);
    }
  }, [grid, drawn, isHeld, scrollTo]);

  /** Also to be asked before the view moves: the grid tells of a scrolling some time after it. */
  function startReading() {
    const { top, bottom, isAtEnd } = look(tableId);
    // A table that is made higher or lower moves only one of them.
    const isScrolledBack = top < followed.current.top && bottom < followed.current.bottom && !isAtEnd;
    if (isScrolledBack) setRead({ rows, content });
    return isScrolledBack;
  }

  function handleScroll() {
    if (!read) startReading();
    else if (look(tableId).isAtEnd) setRead(undefined);
  }
  return { drawn, handleScroll };
}

/**
 * The grid draws a scrollbar of its own. When rows went and came between two frames, it would take the view back to where
 * that was in between.
 */
function alignScrollbar(tableId: string) {
  const scrollbar = document.querySelector(`#${tableId} .ag-body-vertical-scroll-viewport`)!;
  scrollbar.scrollTop = look(tableId).top;
}

function look(tableId: string) {
  const { scrollTop, clientHeight, scrollHeight } = document.querySelector(`#${tableId} .ag-grid-viewport`)!;
  const bottom = scrollTop + clientHeight;
  return { top: scrollTop, bottom, isAtEnd: bottom >= scrollHeight - 2 };
}

import type { GridApi, IRowNode, SortChangedEvent } from 'ag-grid-community';
import { useEffect, useRef, useState } from 'react';
import { getEventRowId } from '~/ui/state/event-rows';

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

/** They grow from row to row. */
const TIME_COLUMNS = ['timestamp', 'frame', 'standaloneTimestamp'];

/**
 * Lets a growing table follow its newest row until the user scrolls away. What he reads then stands still, however many
 * events arrive, and however soon they have to go again. Back at that end the table goes on with the latest rows.
 *
 * The newest row is the last one, or the first one when the user has turned the order round. A table that he has sorted by
 * anything else stays at its beginning.
 *
 * Answers with the rows to draw, and wants to hear of every scrolling, sorting and change of size.
 */
export function useFollowNewest<Row>({ tableId, grid, rows, content, isHeld, scrollTo, onScrolledTo }: Wishes<Row>) {
  const [read, setRead] = useState<{ rows: Row[]; content: unknown }>();
  const [home, setHome] = useState<Home>('end');
  if (read && read.content !== content) setRead(undefined);
  const drawn = read?.rows ?? rows;
  const followed = useRef({ top: 0, height: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows move the view
  useEffect(() => {
    if (!grid) return;
    if (findHome(grid) !== home) {
      handleSort({ api: grid }); // the column by which it was sorted has gone
    } else if (scrollTo !== undefined) {
      const row = findRow(grid, scrollTo);
      if (row) grid.ensureNodeVisible(row, 'middle');
      onScrolledTo();
    } else if (!read && !isHeld && !startReading()) {
      const last = grid.getDisplayedRowCount() - 1;
      if (last >= 0) grid.ensureIndexVisible(home === 'end' ? last : 0);
      alignScrollbar(tableId);
      followed.current = look(tableId, home);
    }
  }, [grid, drawn, isHeld, scrollTo, home]);

  /** Also to be asked before the view moves: the grid tells of a scrolling some time after it. */
  function startReading() {
    const { top, height, isAtHome } = look(tableId, home);
    const isScrolled = home === 'end' ? top < followed.current.top : top > followed.current.top;
    // A table that is made higher or lower moves by itself, and tells of it a moment later.
    const isScrolledAway = isScrolled && !isAtHome && height === followed.current.height;
    if (isScrolledAway) setRead({ rows, content });
    return isScrolledAway;
  }

  function handleScroll() {
    if (!read) startReading();
    else if (look(tableId, home).isAtHome) setRead(undefined);
  }

  function handleResize() {
    followed.current = look(tableId, home);
  }

  function handleSort({ api }: Pick<SortChangedEvent, 'api'>) {
    const next = findHome(api);
    followed.current = look(tableId, next);
    setHome(next);
    setRead(undefined);
  }
  return { drawn, handleScroll, handleResize, handleSort };
}

/** The row that an event has now. */
export function findRow(grid: GridApi, id: string) {
  let found: IRowNode | undefined;
  grid.forEachNode((row) => {
    if (getEventRowId(row, '') === id) found = row;
  });
  return found;
}

/** Where the view stays while the user lets the table run. */
type Home = 'start' | 'end';

function findHome(grid: GridApi): Home {
  const [first] = grid
    .getColumnState()
    .filter(({ sort }) => sort)
    .sort((one, other) => one.sortIndex! - other.sortIndex!);
  const isOldestFirst = !first || (first.sort === 'asc' && TIME_COLUMNS.includes(first.colId));
  return isOldestFirst ? 'end' : 'start';
}

/**
 * The grid draws a scrollbar of its own. When rows went and came between two frames, it would take the view back to where
 * that was in between.
 */
function alignScrollbar(tableId: string) {
  const scrollbar = document.querySelector(`#${tableId} .ag-body-vertical-scroll-viewport`)!;
  scrollbar.scrollTop = getViewport(tableId).scrollTop;
}

function look(tableId: string, home: Home) {
  const { scrollTop: top, clientHeight: height, scrollHeight } = getViewport(tableId);
  return { top, height, isAtHome: home === 'end' ? top + height >= scrollHeight - 2 : top <= 2 };
}

function getViewport(tableId: string) {
  return document.querySelector(`#${tableId} .ag-grid-viewport`)!;
}

import type { GridApi, SelectionChangedEvent } from 'ag-grid-community';
import { useEffect, useMemo, useState } from 'react';
import type { NetworkType } from '~/shared/enums';
import { compileFilters, type FilterArray, getCategoryFilters } from '~/shared/event-filters';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import type { DataGridTableProps } from '~/ui/common/grid/options';
import { filterNewRows, getEventRowId, hasEvents } from '~/ui/state/event-rows';
import { changeEventTable, EVENT_TABLES, type EventTableKey, useEventTable } from '~/ui/state/events';
import type { EventKind, EventRow, RowOfKind } from './event-kind';
import { findRow, useFollowNewest } from './follow-newest';

interface Properties {
  kind: EventKind;
  id: string;
  table: EventTableKey;
  eventFormat: NetworkType | undefined;
  columnPersistence?: Pick<
    DataGridTableProps<RowOfKind>,
    'columnWidth' | 'columnOrder' | 'onColumnWidthChange' | 'onColumnOrderChange'
  >;
}

/** The rows that pass the filters. */
export function EventTable({ kind, id, table, eventFormat, columnPersistence }: Properties) {
  const { rows, filters, selected, isScrollWanted } = useEventTable(table);
  const [grid, setGrid] = useState<GridApi>();
  const filter = useMemo(
    () => filterNewRows(compileEventFilters(table, filters, eventFormat)),
    [table, filters, eventFormat],
  );

  useEffect(() => {
    if (grid) showSelection(grid, selected);
  }, [grid, selected]);
  const isHeld = Boolean(kind.selectionHoldsView && selected);
  const { drawn, handleScroll, handleResize, handleSort } = useFollowNewest({
    tableId: id,
    grid,
    rows: filter(rows),
    content: hasEvents(rows) && filter,
    isHeld,
    scrollTo: isScrollWanted ? selected : undefined,
    onScrolledTo: () => changeEventTable(table, { isScrollWanted: false }),
  });

  return (
    <DataGridTable<RowOfKind>
      id={id}
      rowData={drawn}
      columnDefs={kind.getColumns(rows)}
      rowHeight={kind.rowHeight}
      getRowId={getRowId}
      overlayNoRowsTemplate="<span>No event matches the filters.</span>"
      suppressRowClickSelection={false}
      isRowSelectable={isSelectable}
      onSelectionChanged={({ selectedNodes }: SelectionChangedEvent) =>
        changeEventTable(table, { selected: selectedNodes?.[0] ? getEventRowId(selectedNodes[0], '') : '' })
      }
      onGridReady={({ api }) => {
        setGrid(api);
        // The side panel came or went, and the table was made anew under the user's eyes.
        if (isHeld) changeEventTable(table, { isScrollWanted: true });
      }}
      onBodyScroll={handleScroll}
      onGridSizeChanged={handleResize}
      onSortChanged={handleSort}
      {...columnPersistence}
    />
  );
}

/** The test that a row has to pass. */
export function compileEventFilters(table: EventTableKey, filters: FilterArray, eventFormat?: NetworkType) {
  return compileFilters<EventRow>(
    EVENT_TABLES[table].filters.flatMap(({ column, matchesPart, read }, category) =>
      getCategoryFilters<RowOfKind>(filters[category], column, { matchExactly: !matchesPart, eventFormat, read }),
    ),
  );
}

/** The placeholder is alone in its table. */
const getRowId = (row: { data?: EventRow }) => getEventRowId(row, 'placeholder');

const isSelectable = ({ data }: { data?: EventRow }) => data?.__uid !== undefined;

/** The selection outlives the grid, and ends without a click when the table is full. */
function showSelection(grid: GridApi, selected: string) {
  const row = findRow(grid, selected);
  if (row) row.setSelected(true);
  else grid.deselectAll();
}

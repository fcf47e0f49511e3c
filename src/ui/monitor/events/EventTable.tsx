import type { GridApi, SelectionChangedEvent } from 'ag-grid-community';
import { produce } from 'immer';
import { useEffect, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import type { FunctionId, NetworkType } from '../../../shared/enums';
import type { FilterArray } from '../../../shared/event-filters';
import { DataGridTable } from '../../common/grid/DataGridTable';
import { filterNewRows, getEventRowId, hasEvents } from '../../state/event-rows';
import { type EventTableSelection, NO_EVENT_DATA } from '../../state/monitor/defaults';
import { monitorStore } from '../../state/monitor/store';
import { useColumnPersistence } from './column-persistence';
import { compileEventFilters, type EventKind, type EventRow, type RowOfKind } from './event-kind';
import { usePaced } from './paced';
import { useView } from './view';

/** Events arrive ten times a second. */
const DRAW_EVERY_MS = 250;

interface Properties {
  kind: EventKind;
  id: FunctionId;
  rows: EventRow[];
  filters: FilterArray;
  eventFormat: NetworkType;
}

/** The rows that pass the filters. */
export function EventTable({ kind, id, rows: latest, filters, eventFormat }: Properties) {
  const rows = usePaced(latest, DRAW_EVERY_MS);
  const [grid, setGrid] = useState<GridApi>();
  const filter = useMemo(
    () => filterNewRows(compileEventFilters(kind, filters, eventFormat)),
    [kind, filters, eventFormat],
  );

  const { eventTrafficRowSelected: selected, eventTrafficRowScrollTo: isScrollWanted } = useStore(
    monitorStore,
    ({ monitorStatus }) => monitorStatus[kind.selection],
  );
  useEffect(() => {
    if (grid) showSelection(grid, selected);
  }, [grid, selected]);
  const tableId = `${kind.gridId}${id}`;
  const isHeld = Boolean(kind.selectionHoldsView && selected);
  const { drawn, handleScroll } = useView({
    tableId,
    grid,
    rows: filter(rows),
    content: hasEvents(rows) && filter,
    isHeld,
    scrollTo: isScrollWanted ? selected : undefined,
    onScrolledTo: () => changeSelection(kind, { eventTrafficRowScrollTo: false }),
  });

  const columns = useColumnPersistence(kind.columnsKey);
  return (
    <DataGridTable<RowOfKind>
      id={tableId}
      rowData={drawn}
      columnDefs={kind.getColumns(rows)}
      rowHeight={kind.rowHeight}
      getRowId={getRowId}
      suppressRowClickSelection={false}
      isRowSelectable={isSelectable}
      onSelectionChanged={({ selectedNodes }: SelectionChangedEvent) =>
        changeSelection(kind, { eventTrafficRowSelected: selectedNodes?.[0]?.id ?? '' })
      }
      onGridReady={({ api }) => {
        setGrid(api);
        // The side panel came or went, and the table was made anew under the user's eyes.
        if (isHeld) changeSelection(kind, { eventTrafficRowScrollTo: true });
      }}
      onBodyScroll={handleScroll}
      columnWidth={columns.columnWidth}
      onColumnWidthChange={columns.handleColumnWidthChange}
      columnOrder={columns.columnOrder}
      onColumnOrderChange={columns.handleColumnOrderChange}
    />
  );
}

/** The placeholder is alone in its table. */
const getRowId = (row: { data?: EventRow }) => getEventRowId(row, NO_EVENT_DATA);

const isSelectable = ({ data }: { data?: EventRow }) => data?.message !== NO_EVENT_DATA;

/** The selection outlives the grid, and ends without a click when the table is full. */
function showSelection(grid: GridApi, selected: string) {
  const row = grid.getRowNode(selected);
  if (row) row.setSelected(true);
  else grid.deselectAll();
}

export function changeSelection(kind: EventKind, changes: Partial<EventTableSelection>) {
  monitorStore.getState().setMonitorStatus(produce((status) => void Object.assign(status[kind.selection], changes)));
}

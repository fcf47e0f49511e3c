import type { GridApi } from 'ag-grid-community';
import { useEffect, useRef } from 'react';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import type { DataGridTableProps } from '~/ui/common/grid/options';

interface SelectableTableProps<Row> extends DataGridTableProps<Row> {
  rowData: Row[];
  getId: (row: Row) => string;
  selectedId?: string;
  onSelect: (row: Row) => void;
}

/** A table that marks the row which the state names. A click anywhere in a row, its controls included, selects it. */
export function SelectableTable<Row>({ getId, selectedId, onSelect, ...properties }: SelectableTableProps<Row>) {
  const grid = useRef<GridApi<Row>>(null);
  const { rowData } = properties;

  function mark() {
    const row = grid.current?.getRowNode(selectedId ?? '');
    if (row) row.setSelected(true, true);
    else grid.current?.deselectAll();
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a row may have come back
  useEffect(mark, [selectedId, rowData]);

  return (
    <DataGridTable
      {...properties}
      suppressRowClickSelection={false}
      gridOptions={{ rowSelection: { mode: 'singleRow', enableClickSelection: false, checkboxes: false } }}
      getRowId={({ data }) => getId(data)}
      onGridReady={(event) => {
        grid.current = event.api;
        mark();
        properties.onGridReady?.(event);
      }}
      onRowClicked={({ data }) => data && onSelect(data)}
    />
  );
}

import type { GridApi, GridOptions, IRowNode } from 'ag-grid-community';

export type Identify<Row> = (params: { data: Row }) => string;

/**
 * The grid knows no rows, only places ("the 17th row"), whose texts change. When rows come and go, as they do all the time
 * in a full table, nothing has to be built. A selection follows its row, and a sorted table is sorted again.
 */
export class RecycledRows<Row> {
  /** Of the rows that the grid is just making places for, or whose places it takes away. */
  readonly #places = new Map<Row, string>();

  constructor(private readonly identify?: Identify<Row>) {}

  readonly options: GridOptions<Row> = { rowData: [], getRowId: ({ data }) => this.#places.get(data)! };

  show(grid: GridApi<Row>, rows: readonly Row[]) {
    const [selected] = grid.getSelectedRows();
    const surplus: IRowNode<Row>[] = [];
    let count = 0;
    grid.forEachNode((node, place) => {
      if (place < rows.length) node.data = rows[place];
      else surplus.push(node);
      count++;
    });

    for (const { data, id } of surplus) this.#places.set(data!, id!);
    const added = rows.slice(count);
    for (const [index, row] of added.entries()) this.#places.set(row, String(count + index));
    if (surplus.length > 0) grid.applyTransaction({ remove: surplus.map(({ data }) => data!) });
    else if (added.length > 0) grid.applyTransaction({ add: added });
    else if (grid.getColumnState().some(({ sort }) => sort)) grid.refreshClientSideRowModel('sort');
    this.#places.clear();

    for (const node of grid.getRenderedNodes()) node.updateData(node.data!);
    if (selected) this.#moveSelection(grid, rows, selected);
  }

  #moveSelection(grid: GridApi<Row>, rows: readonly Row[], selected: Row) {
    const identify = this.identify ?? (({ data }) => data);
    const id = identify({ data: selected });
    const isSelected = (row?: Row) => row !== undefined && identify({ data: row }) === id;
    const [node] = grid.getSelectedNodes();
    if (isSelected(node?.data)) return;
    const place = rows.findIndex(isSelected);
    if (place >= 0) grid.getRowNode(String(place))!.setSelected(true, true);
    else grid.deselectAll();
  }
}

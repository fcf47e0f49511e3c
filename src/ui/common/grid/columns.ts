import type { ColDef } from 'ag-grid-community';

export type DataGridColumn<Row> = ColDef<Row> & {
  /** Shows more than the cell does while the pointer is on it. Without a text the cell's own is the hover title. */
  cellTooltip?: (row: Row) => string | undefined;
  /** Beside the cell it hides no other row of the column. */
  tooltipPlacement?: 'top' | 'right';
};

/** The user's widths by column, in pixels; 0 leaves a column as it is defined, as one that takes the rest. */
export type ColumnWidths = Record<string, number>;

/** Narrower, a column that takes the rest of the width would vanish. */
const MIN_FLEX_WIDTH = 60;

/** The columns as the user has left them: what the saved order does not name follows at the end. */
export function arrangeColumns<Row>(columns: DataGridColumn<Row>[], widths: ColumnWidths, order: string[]) {
  const arranged = columns.map(
    ({ cellTooltip, tooltipPlacement, checkboxSelection, headerCheckboxSelection, ...column }): ColDef<Row> => {
      const width = widths[keyOf(column)];
      const minWidth = column.minWidth ?? (column.flex === 1 ? MIN_FLEX_WIDTH : undefined);
      return { ...column, ...(width && { width, flex: undefined }), ...(minWidth && { minWidth }) };
    },
  );
  const ranks = new Map(order.map((key, index) => [key, index]));
  const rankOf = (column: ColDef<Row>) => ranks.get(keyOf(column)) ?? order.length;
  return arranged.sort((one, other) => rankOf(one) - rankOf(other));
}

export function keyOf<Row>({ colId, field }: ColDef<Row>): string {
  return colId ?? field ?? '';
}

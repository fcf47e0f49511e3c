import type { ColDef } from 'ag-grid-community';

export type DataGridColumn<Row> = ColDef<Row> & {
  /** Shows more than the cell does while the pointer is on it. Without a text the cell's own is the hover title. */
  cellTooltip?: (row: Row) => string | undefined;
  /** Beside the cell it hides no other row of the column. */
  tooltipPlacement?: 'top' | 'right';
  /** In a table without room for all columns this one gives some of its width, down to here. */
  narrowest?: number;
};

/** The user's widths by column, in pixels; 0 leaves a column as it is defined, as one that takes the rest. */
export type ColumnWidths = Record<string, number>;

/** Narrower, a column that takes the rest of the width would vanish. */
const MIN_FLEX_WIDTH = 60;

/**
 * The columns as the user has left them: what the saved order does not name follows at the end. `room` is what they may take
 * together.
 */
export function arrangeColumns<Row>(
  columns: DataGridColumn<Row>[],
  widths: ColumnWidths,
  order: string[],
  room = Number.POSITIVE_INFINITY,
) {
  const fitted = fitWidths(columns, widths, room);
  const arranged = columns.map(
    ({
      cellTooltip,
      tooltipPlacement,
      narrowest,
      checkboxSelection,
      headerCheckboxSelection,
      ...column
    }): ColDef<Row> => {
      const width = fitted[keyOf(column)];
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

/** Makes room where it lacks. Widths that the user has chosen stay. */
function fitWidths<Row>(columns: DataGridColumn<Row>[], widths: ColumnWidths, room: number): ColumnWidths {
  const wanted = columns.map((column) => widths[keyOf(column)] || column.width || MIN_FLEX_WIDTH);
  const lack = sum(wanted) - room;
  const giving = columns.flatMap(({ width = 0, narrowest, ...column }) =>
    narrowest && !widths[keyOf(column)] ? [{ key: keyOf(column), width, spare: width - narrowest }] : [],
  );
  if (lack <= 0 || giving.length === 0) return widths;
  const share = Math.min(lack / sum(giving.map(({ spare }) => spare)), 1);
  const fitted = giving.map(({ key, width, spare }) => [key, Math.floor(width - spare * share)]);
  return { ...widths, ...Object.fromEntries(fitted) };
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

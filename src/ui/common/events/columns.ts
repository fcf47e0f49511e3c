import type { DataGridColumn } from '~/ui/common/grid/columns';

const LONGEST_TIP = 800;

/** The whole text of a cell that may be too narrow for it; none for texts below a length, which always fit. */
export function tip(value: string | number, shortest = 1, longest = LONGEST_TIP) {
  const text = String(value ?? '');
  if (text.length < shortest) return undefined;
  return text.length > longest ? `${text.slice(0, longest)}...` : text;
}

/** The analyzer may leave fields out. */
export function withUnknowns<Row>(columns: DataGridColumn<Row>[]): DataGridColumn<Row>[] {
  return columns.map((column) => ({ valueFormatter: ({ value }) => String(value ?? 'Unknown'), ...column }));
}

import type { DataGridColumn } from '~/ui/common/grid/columns';
import type { Numbered } from '~/ui/state/event-rows';

const LONGEST_TIP = 800;

/** The whole text of a cell that may be too narrow for it; none for texts below a length, which always fit. */
export function tip(value: string | number, shortest = 1, longest = LONGEST_TIP) {
  const text = String(value ?? '');
  if (text.length < shortest) return undefined;
  return text.length > longest ? `${text.slice(0, longest)}...` : text;
}

/** For a table without events: its one row has a message, and else nothing but "--" and "0". */
export function whileEmpty<Row>(columns: DataGridColumn<Row>[]): DataGridColumn<Row>[] {
  return columns.map((column) => (column.narrowest ? { ...column, narrowest: 50 } : column));
}

interface EventNode {
  data?: Numbered<object>;
}

/** For columns of times: the time of day begins anew at midnight, and as texts "9.5" comes after "10". */
export const sortedByArrival = {
  comparator: (_time: unknown, _otherTime: unknown, row: EventNode, otherRow: EventNode) =>
    (row.data?.__uid ?? 0) - (otherRow.data?.__uid ?? 0),
};

/** For columns of nodes: as texts "10: Sub10" comes before "2: Sub2". */
export const sortedByNumber = { comparator: new Intl.Collator('en', { numeric: true }).compare };

/** The analyzer may leave fields out. */
export function withUnknowns<Row>(columns: DataGridColumn<Row>[]): DataGridColumn<Row>[] {
  return columns.map((column) => ({ valueFormatter: ({ value }) => String(value ?? 'Unknown'), ...column }));
}

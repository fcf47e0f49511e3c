import type { CellClassParams } from 'ag-grid-community';
import type { DataGridColumn } from '../../common/grid/columns';
import { NO_EVENT_DATA } from '../../state/monitor/defaults';
import styles from './columns.module.css';

const LONGEST_TIP = 800;

/** The whole text of a cell that may be too narrow for it; none for texts below a length, which always fit. */
export function tip(value: string | number, shortest = 1) {
  const text = String(value ?? '');
  if (text.length < shortest) return undefined;
  return text.length > LONGEST_TIP ? `${text.slice(0, LONGEST_TIP)}...` : text;
}

export function tipOfMessage(message: string) {
  return message === NO_EVENT_DATA ? undefined : tip(message);
}

/** Sets off the times of marker rows. */
export function mark(...messages: string[]) {
  return ({ data }: CellClassParams) =>
    messages.some((message) => data?.message.includes(message)) ? styles.marked : undefined;
}

/** The analyzer may leave fields out. */
export function withUnknowns<Row>(columns: DataGridColumn<Row>[]): DataGridColumn<Row>[] {
  return columns.map((column) => ({ valueFormatter: ({ value }) => String(value ?? 'Unknown'), ...column }));
}

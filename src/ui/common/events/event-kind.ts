import type { NetworkType } from '~/shared/enums';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import type { Numbered } from '~/ui/state/event-rows';

export type EventRow = Numbered<object>;

/** Columns name the fields that only the rows of their own table have. */
// biome-ignore lint/suspicious/noExplicitAny: which one it is depends on the kind
export type RowOfKind = any;

/** All tables of events work alike; this is what sets one apart from the others on screen. */
export interface EventKind {
  title: string;
  /** What the notice about dropped rows calls them. */
  noun: string;
  getColumns(rows: EventRow[]): DataGridColumn<RowOfKind>[];
  /** The generation of the network that the rows come from, where filters depend on it. */
  getEventFormat?(rows: EventRow[]): NetworkType;
  /** In px. */
  rowHeight: number;
  /** New rows don't move the view while a row is selected. */
  selectionHoldsView?: boolean;
  filterTitle: string;
  clearTitle: string;
  exportTitle: string;
  /** What the ids of its elements start with; the function's id ends them. */
  ids: Record<
    'table' | 'layout' | 'filters' | 'exportDialog' | `${'scroll' | 'clear' | 'export' | 'filter'}Button`,
    string
  >;
}

import {
  type Column,
  type ColumnMovedEvent,
  type ColumnResizedEvent,
  type ColumnState,
  createTheme,
  type GridApi,
  type GridOptions,
} from 'ag-grid-community';
import type { RefObject } from 'react';
import { type ColumnWidths, type DataGridColumn, keyOf } from './columns';
import { enterTable, isForTable } from './keyboard';
import { sortIcons } from './sort-icons';

/** Besides these, all options and events of the grid underneath. */
export interface DataGridTableProps<Row> extends Omit<GridOptions<Row>, 'columnDefs'> {
  id?: string;
  className?: string;
  columnDefs: DataGridColumn<Row>[];
  /** What the rows are about. When that changes, the table shows its first rows. */
  subject?: string | number;
  /** True leaves rows without selection. */
  suppressRowClickSelection?: boolean;
  rowSelectionMode?: 'singleRow' | 'multiRow';
  /** The user's widths and order of an earlier table; looked at when this one is made. */
  columnWidth?: ColumnWidths;
  columnOrder?: string[];
  onColumnWidthChange?: (widths: ColumnWidths) => void;
  onColumnOrderChange?: (order: string[]) => void;
  enableZebraTheme?: boolean;
  /** Win over everything that the table sets itself; looked at when it is made. */
  gridOptions?: GridOptions<Row>;
}

/** What belongs to one table and is no state: a resized column must not draw the table again. */
export interface TableWorkings<Row> {
  widths: ColumnWidths;
  order: string[];
  grid: GridApi<Row> | null;
  /** Around the grid. */
  element: HTMLElement | null;
}

/** How the user has sorted each table, by its id. Screens make their tables anew when a panel or a page comes or goes. */
export const sortings = new Map<string, ColumnState[]>();

/** Only the structure; the style sheet gives the look. */
const theme = createTheme();

/**
 * What the grid underneath is made with. The functions call what the table was given last, so that a screen may write them
 * in place without the grid taking each drawing for a change.
 */
export function makeOptions<Row>(
  latest: RefObject<DataGridTableProps<Row>>,
  workings: TableWorkings<Row>,
): GridOptions<Row> {
  const {
    id,
    className,
    columnDefs,
    subject,
    rowData,
    suppressRowClickSelection = true,
    rowSelectionMode = 'singleRow',
    isRowSelectable,
    columnWidth,
    columnOrder,
    onColumnWidthChange,
    onColumnOrderChange,
    enableZebraTheme,
    gridOptions,
    ...given
  } = latest.current;

  return {
    theme,
    icons: sortIcons,
    rowHeight: 28,
    headerHeight: 32,
    suppressCellFocus: true,
    suppressMenuHide: true,
    suppressDragLeaveHidesColumns: true,
    suppressRowHoverHighlight: suppressRowClickSelection,
    enableBrowserTooltips: true,
    unSortIcon: true,
    // The grid's own text stays behind for screen readers once there are rows.
    overlayNoRowsTemplate: '<span class="ag-overlay-no-rows-center">No Rows To Show</span>',
    // Rows appear at once where the user scrolls to, and lists that open in a cell are not caught in its row.
    suppressAnimationFrame: true,
    suppressRowTransform: true,
    rowBuffer: 3, // rows out of sight cost as much as visible ones, whenever new ones arrive
    animateRows: false,
    // Columns keep their widths when a scrollbar comes or goes.
    alwaysShowVerticalScroll: latest.current.domLayout !== 'autoHeight',
    defaultColDef: {
      cellDataType: false,
      comparator: compareValues,
      suppressKeyboardEvent: () => true,
      suppressHeaderKeyboardEvent: isForTable,
    },
    focusGridInnerElement({ fromBottom }) {
      enterTable(workings.element!, fromBottom);
      return true;
    },
    ...(!suppressRowClickSelection && {
      rowSelection: {
        mode: rowSelectionMode,
        enableClickSelection: true,
        enableSelectionWithoutKeys: true, // a second click ends the selection
        checkboxes: false,
        headerCheckbox: false,
        isRowSelectable: (node) => latest.current.isRowSelectable?.(node) ?? true,
      },
    }),
    ...callLatest(given, latest),
    getRowId: given.getRowId,
    onGridReady(event) {
      workings.grid = event.api;
      const sorting = sortings.get(id ?? '');
      if (sorting) event.api.applyColumnState({ state: sorting });
      latest.current.onGridReady?.(event);
    },
    onSortChanged(event) {
      const sorting = event.api.getColumnState().map(({ colId, sort, sortIndex }) => ({ colId, sort, sortIndex }));
      if (id) sortings.set(id, sorting);
      latest.current.onSortChanged?.(event);
    },
    onColumnResized(event) {
      if (isByUser(event)) {
        const { columnDefs: columns } = latest.current;
        const givesWay = (key: string) => columns.some((column) => column.narrowest && keyOf(column) === key);
        const getChosenWidth = (column: Column) => {
          const key = column.getColId();
          const isUntouched = column !== event.column && !workings.widths[key];
          return column.getFlex() || (isUntouched && givesWay(key)) ? 0 : column.getActualWidth();
        };
        workings.widths = Object.fromEntries(
          event.api.getAllGridColumns().map((column) => [column.getColId(), getChosenWidth(column)]),
        );
        latest.current.onColumnWidthChange?.(workings.widths);
      }
      latest.current.onColumnResized?.(event);
    },
    onColumnMoved(event) {
      if (isByUser(event)) {
        workings.order = event.api.getAllGridColumns().map((column) => column.getColId());
        latest.current.onColumnOrderChange?.(workings.order);
      }
      latest.current.onColumnMoved?.(event);
    },
    ...gridOptions,
    pagination: false,
    popupParent: document.body,
  };
}

/** The grid's own order scatters texts such as "--" among the numbers of a column, and these with them. */
export function compareValues(one: unknown, other: unknown) {
  const [rank, otherRank] = [rankOf(one), rankOf(other)];
  if (rank !== otherRank) return rank - otherRank;
  if (one === other || rank === 0) return 0;
  return (one as string) < (other as string) ? -1 : 1;
}

function rankOf(value: unknown) {
  if (value === undefined || value === null) return 0;
  return typeof value === 'string' ? 1 : 2;
}

function callLatest<Row>(given: GridOptions<Row>, latest: RefObject<GridOptions<Row>>): GridOptions<Row> {
  const entries = Object.entries(given).map(([name, value]) => {
    if (typeof value !== 'function') return [name, value];
    const call = (...args: unknown[]) =>
      (latest.current[name as keyof GridOptions<Row>] as typeof value | undefined)?.(...args);
    return [name, call];
  });
  return Object.fromEntries(entries);
}

const isByUser = ({ finished, source }: ColumnResizedEvent | ColumnMovedEvent) =>
  finished && source.startsWith('uiColumn');

import { AllCommunityModule, type GridOptions, ModuleRegistry } from 'ag-grid-community';
import { AgGridReact } from 'ag-grid-react';
import { useMemo, useRef, useState } from 'react';
import { arrangeColumns, type ColumnWidths, type DataGridColumn } from './columns';
import styles from './grid.module.css';
import { makeOptions, type TableWorkings } from './options';
import { TextGrid } from './TextGrid';
import { useCellTooltip } from './useCellTooltip';

ModuleRegistry.registerModules([AllCommunityModule]);

/** Besides these, all options and events of the grid underneath. */
export interface DataGridTableProps<Row> extends Omit<GridOptions<Row>, 'columnDefs'> {
  id?: string;
  className?: string;
  columnDefs: DataGridColumn<Row>[];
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

/**
 * Every table of the application.
 *
 * A table whose rows arrive ten times a second should leave `cellRenderer` and `headerComponent` alone: React then keeps
 * out of its cells, which halves the work. Text comes from `field`, `valueGetter` or `valueFormatter`, marks from
 * `cellClass`, longer texts from `cellTooltip`. Give such a table `getRowId`, and pass rows that stay as they are.
 *
 * Build `columnDefs` once, not at each drawing.
 */
export function DataGridTable<Row>(properties: DataGridTableProps<Row>) {
  const { id, className = '', columnDefs, rowData, columnWidth = {}, columnOrder = [] } = properties;
  const { headerHeight, domLayout, suppressRowClickSelection = true, enableZebraTheme = true } = properties;
  const latest = useRef(properties);
  latest.current = properties;
  const workings = useRef<TableWorkings<Row>>({ widths: columnWidth, order: columnOrder, grid: null });
  const [options] = useState(() => makeOptions(latest, workings.current));
  const columns = useMemo(
    () => arrangeColumns(columnDefs, workings.current.widths, workings.current.order),
    [columnDefs],
  );
  const [hasComponents] = useState(() => columnDefs.some((column) => column.cellRenderer ?? column.headerComponent));
  const { tooltip, pointerHandlers } = useCellTooltip(columnDefs, workings);

  const looks = [
    styles.table,
    !suppressRowClickSelection && styles.selectable,
    headerHeight !== 0 && styles.headed,
    enableZebraTheme ? styles.zebra : styles.lined,
    hasComponents && styles.components,
    domLayout === 'autoHeight' && styles.autoHeight,
    className,
  ];
  const Grid = hasComponents ? AgGridReact<Row> : TextGrid<Row>;
  return (
    <div id={id} className={looks.filter(Boolean).join(' ')} {...pointerHandlers}>
      <Grid {...options} columnDefs={columns} rowData={rowData} />
      {tooltip}
    </div>
  );
}

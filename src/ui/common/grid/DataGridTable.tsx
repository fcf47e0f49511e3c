import {
  CellStyleModule,
  ClientSideRowModelApiModule,
  ColumnApiModule,
  CustomEditorModule,
  ModuleRegistry,
  RowApiModule,
  RowSelectionModule,
  ScrollApiModule,
  TooltipModule,
} from 'ag-grid-community';
import { AgGridReact } from 'ag-grid-react';
import { type RefObject, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { arrangeColumns, type DataGridColumn } from './columns';
import styles from './grid.module.css';
import { handleKey } from './keyboard';
import { type DataGridTableProps, makeOptions, type TableWorkings } from './options';
import { TextGrid } from './TextGrid';
import { useCellTooltip } from './useCellTooltip';

/** The parts of the package that are used, beyond those that every grid has. The console names one that is missing. */
ModuleRegistry.registerModules([
  CellStyleModule,
  ClientSideRowModelApiModule,
  ColumnApiModule,
  CustomEditorModule,
  RowApiModule,
  RowSelectionModule,
  ScrollApiModule,
  TooltipModule,
]);

/**
 * Every table of the application.
 *
 * A table whose rows come and go all the time should leave `cellRenderer` and `headerComponent` alone: React then keeps out
 * of its cells, and the elements of a row are used again for others. Text comes from `field`, `valueGetter` or
 * `valueFormatter`, marks from `cellClassRules`, longer texts from `cellTooltip`. `getRowId` tells which row is which, for
 * the selection; the ids of the grid are those of places.
 *
 * Build `columnDefs` once, not at each drawing.
 */
export function DataGridTable<Row>(properties: DataGridTableProps<Row>) {
  const { id, className = '', columnDefs, rowData, columnWidth = {}, columnOrder = [] } = properties;
  const { headerHeight, domLayout, suppressRowClickSelection = true, enableZebraTheme = true } = properties;
  const latest = useRef(properties);
  latest.current = properties;
  const workings = useRef<TableWorkings<Row>>({ widths: columnWidth, order: columnOrder, grid: null, element: null });
  const [options] = useState(() => makeOptions(latest, workings.current));
  const room = useRoom(workings, columnDefs);
  const columns = useMemo(
    () => arrangeColumns(columnDefs, workings.current.widths, workings.current.order, room),
    [columnDefs, room],
  );
  const [hasComponents] = useState(() => columnDefs.some((column) => column.cellRenderer ?? column.headerComponent));
  const { tooltip, pointerHandlers } = useCellTooltip(properties, workings);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says when
  useEffect(() => {
    const { grid } = workings.current;
    if (grid?.getDisplayedRowCount()) grid.ensureIndexVisible(0, 'top');
  }, [properties.subject]);

  const looks = [
    styles.table,
    !suppressRowClickSelection && styles.selectable,
    headerHeight !== 0 && styles.headed,
    !enableZebraTheme && styles.lined,
    hasComponents && styles.components,
    domLayout === 'autoHeight' && styles.autoHeight,
    className,
  ];
  const Grid = hasComponents ? AgGridReact<Row> : TextGrid<Row>;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: what it holds has the roles
    <div
      id={id}
      ref={(element) => {
        workings.current.element = element;
      }}
      className={looks.filter(Boolean).join(' ')}
      tabIndex={-1}
      onKeyDown={(press) => workings.current.grid && handleKey(press, workings.current.grid)}
      {...pointerHandlers}
    >
      <Grid {...options} columnDefs={columns} rowData={rowData} />
      <span data-end tabIndex={-1} />
      {tooltip}
    </div>
  );
}

/** What the columns of a table may take together, where some of them would give way. */
function useRoom<Row>(workings: RefObject<TableWorkings<Row>>, columnDefs: DataGridColumn<Row>[]) {
  const [room, setRoom] = useState<number>();
  const isFitted = columnDefs.some(({ narrowest }) => narrowest);
  useLayoutEffect(() => {
    if (!isFitted) return;
    const table = workings.current.element!;
    const scrollbar = table.querySelector<HTMLElement>('.ag-body-vertical-scroll')!;
    const measure = () => setRoom(table.clientWidth - scrollbar.offsetWidth);
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(table);
    return () => observer.disconnect();
  }, [isFitted, workings]);
  return room;
}

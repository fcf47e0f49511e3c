import { createGrid, type GridApi, type GridOptions } from 'ag-grid-community';
import { useLayoutEffect, useRef } from 'react';
import { focusRows } from './keyboard';
import { type Identify, RecycledRows } from './recycled-rows';

/** A grid that draws all cells by itself, without React. */
export function TextGrid<Row>({ rowData, getRowId, ...options }: GridOptions<Row>) {
  const box = useRef<HTMLDivElement>(null);
  const grid = useRef<GridApi<Row>>(null);
  const rows = useRef<RecycledRows<Row>>(null);
  const shown = useRef(options);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the grid is made once
  useLayoutEffect(() => {
    const element = box.current!;
    rows.current = new RecycledRows(getRowId as Identify<Row> | undefined);
    grid.current = createGrid(element, { ...shown.current, ...rows.current.options });
    // A click leaves the focus on its row, which may soon be gone.
    element.addEventListener('focusin', ({ target }) => (target as Element).matches('.ag-row') && focusRows(element));
    return () => grid.current?.destroy();
  }, []);

  useLayoutEffect(() => {
    const previous = shown.current;
    shown.current = options;
    const changes = Object.entries(options).filter(([name, value]) => value !== previous[name as keyof typeof options]);
    if (changes.length > 0) grid.current!.updateGridOptions(Object.fromEntries(changes));
  });

  useLayoutEffect(() => rows.current!.show(grid.current!, rowData ?? []), [rowData]);

  return <div ref={box} style={{ height: '100%' }} />;
}

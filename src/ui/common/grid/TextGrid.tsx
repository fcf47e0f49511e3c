import { createGrid, type GridApi, type GridOptions } from 'ag-grid-community';
import { useLayoutEffect, useRef } from 'react';
import { focusRows } from './keyboard';

/** A grid that draws all cells by itself, without React. */
export function TextGrid<Row>(options: GridOptions<Row>) {
  const box = useRef<HTMLDivElement>(null);
  const grid = useRef<GridApi<Row>>(null);
  const shown = useRef(options);

  useLayoutEffect(() => {
    const element = box.current!;
    grid.current = createGrid(element, shown.current);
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

  return <div ref={box} style={{ height: '100%' }} />;
}

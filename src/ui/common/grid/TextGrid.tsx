import { createGrid, type GridApi, type GridOptions } from 'ag-grid-community';
import { useLayoutEffect, useRef } from 'react';

/** A grid that draws all cells by itself, without React. */
export function TextGrid<Row>(options: GridOptions<Row>) {
  const box = useRef<HTMLDivElement>(null);
  const grid = useRef<GridApi<Row>>(null);
  const shown = useRef(options);

  useLayoutEffect(() => {
    grid.current = createGrid(box.current!, shown.current);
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

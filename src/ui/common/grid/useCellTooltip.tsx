import { type PointerEvent, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { keyOf } from './columns';
import type { DataGridTableProps, TableWorkings } from './options';

let cellCount = 0;

interface Shown<Row> {
  cell: HTMLElement;
  row: Row;
  text: string;
  placement?: 'top' | 'right';
}

/**
 * One tooltip for all cells of a table, drawn while it shows: a hundred new rows ten times a second have no time for their
 * own. Cells and headers without one tell their whole text as a hover title.
 */
export function useCellTooltip<Row>(
  { columnDefs, getRowId }: DataGridTableProps<Row>,
  workings: RefObject<TableWorkings<Row>>,
) {
  const [shown, setShown] = useState<Shown<Row>>();
  const titled = useRef<HTMLElement>(null);

  // Cells get the texts of other rows while the pointer rests on them. A tooltip goes along with its row.
  useLayoutEffect(() => {
    if (titled.current) tellWholeText(titled.current);
    const latest = shown && findAgain(shown);
    if (latest?.cell !== shown?.cell || latest?.text !== shown?.text) setShown(latest);
  });

  function followPointer({ target }: PointerEvent) {
    const cell = (target as Element).closest<HTMLElement>('.ag-cell');
    if (cell && cell === shown?.cell) return;
    const tooltip = cell ? describe(cell) : undefined;
    titled.current = !tooltip && isWholeText(target as HTMLElement) ? (target as HTMLElement) : null;
    if (titled.current) tellWholeText(titled.current);
    setShown(tooltip);
  }

  function describe(cell: HTMLElement): Shown<Row> | undefined {
    const column = columnDefs.find((each) => keyOf(each) === cell.getAttribute('col-id'));
    const row = workings.current.grid?.getRowNode(cell.closest('.ag-row')?.getAttribute('row-id') ?? '')?.data;
    const text = row && column?.cellTooltip?.(row);
    if (!text) return undefined;
    cell.id ||= `table-cell-${++cellCount}`;
    return { cell, row, text, placement: column?.tooltipPlacement };
  }

  function findAgain({ cell, row }: Shown<Row>) {
    const identify = (data: Row) => getRowId?.({ data } as Parameters<typeof getRowId>[0]) ?? data;
    const { grid, element } = workings.current;
    const place = grid?.getRenderedNodes().find(({ data }) => data && identify(data) === identify(row));
    const [rowId, column] = [place?.id ?? '', cell.getAttribute('col-id') ?? ''];
    const found = element?.querySelector<HTMLElement>(
      `.ag-row[row-id="${CSS.escape(rowId)}"] .ag-cell[col-id="${CSS.escape(column)}"]`,
    );
    return found ? describe(found) : undefined;
  }

  const tooltip = shown && (
    <CVNPortalTooltip triggerId={shown.cell.id} placement={shown.placement ?? 'top'} isOpen longText>
      {shown.text}
    </CVNPortalTooltip>
  );
  return { tooltip, pointerHandlers: { onPointerOver: followPointer, onPointerLeave: () => setShown(undefined) } };
}

function isWholeText(element: HTMLElement) {
  const isText = element.matches('.ag-cell, .ag-cell > div, .ag-header-cell-text') && element.childElementCount === 0;
  return isText && !element.parentElement!.closest('[title]');
}

function tellWholeText(element: HTMLElement) {
  if (element.title !== element.textContent) element.title = element.textContent;
}

import { type PointerEvent, type RefObject, useLayoutEffect, useState } from 'react';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { type DataGridColumn, keyOf } from './columns';
import type { TableWorkings } from './options';

let cellCount = 0;

interface Shown {
  cell: HTMLElement;
  text: string;
  placement?: 'top' | 'right';
}

/**
 * One tooltip for all cells of a table, drawn while it shows: a hundred new rows ten times a second have no time for their
 * own. Cells and headers without one tell their whole text as a hover title.
 */
export function useCellTooltip<Row>(columnDefs: DataGridColumn<Row>[], workings: RefObject<TableWorkings<Row>>) {
  const [shown, setShown] = useState<Shown>();

  useLayoutEffect(() => {
    // New rows may have taken the cell away from under the pointer.
    if (shown && !shown.cell.isConnected) setShown(undefined);
  });

  function followPointer({ target }: PointerEvent) {
    const cell = (target as Element).closest<HTMLElement>('.ag-cell');
    if (cell && cell === shown?.cell) return;
    const tooltip = cell ? describe(cell) : undefined;
    if (tooltip) tooltip.cell.id ||= `table-cell-${++cellCount}`;
    else tellWholeText(target as HTMLElement);
    setShown(tooltip);
  }

  function describe(cell: HTMLElement): Shown | undefined {
    const column = columnDefs.find((each) => keyOf(each) === cell.getAttribute('col-id'));
    const row = workings.current.grid?.getRowNode(cell.closest('.ag-row')?.getAttribute('row-id') ?? '')?.data;
    const text = row && column?.cellTooltip?.(row);
    return text ? { cell, text, placement: column?.tooltipPlacement } : undefined;
  }

  const tooltip = shown && (
    <CVNPortalTooltip triggerId={shown.cell.id} placement={shown.placement ?? 'top'} isOpen longText>
      {shown.text}
    </CVNPortalTooltip>
  );
  return { tooltip, pointerHandlers: { onPointerOver: followPointer, onPointerLeave: () => setShown(undefined) } };
}

function tellWholeText(element: HTMLElement) {
  const isText = element.matches('.ag-cell, .ag-cell > div, .ag-header-cell-text') && element.childElementCount === 0;
  if (isText && !element.parentElement!.closest('[title]')) element.title = element.textContent;
}

import type { ICellRendererParams } from 'ag-grid-community';
import { EllipsisText } from '~/ui/common/layout';

/** Draws the text of a column's cells as elements with ids, which are made of the row and the column's field. */
export function textCell<Row>(getId: (row: Row, field: string) => string) {
  return ({ data, value, valueFormatted, colDef }: ICellRendererParams<Row>) =>
    data && <EllipsisText id={getId(data, colDef!.field!)}>{valueFormatted ?? value}</EllipsisText>;
}

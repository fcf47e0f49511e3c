import type { CustomCellRendererProps, CustomHeaderProps } from 'ag-grid-react';
import { createContext, use, useMemo } from 'react';
import type { FunctionId } from '~/shared/enums';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnCheckbox2, CvnIcon2 } from '~/ui/kit/react';
import styles from './channels.module.css';

export interface ChannelRow {
  streamId: number;
  name: string;
  /** Stands for all channels of the stream. */
  box?: Box;
  /** By channel; those of the shown columns will do. */
  cells: Readonly<Record<number, ChannelCell>>;
}

export interface ChannelCell {
  isAssigned: boolean;
  /** Why the stream can't have the channel, or can't give it away. */
  obstacle?: string;
  onToggle?: () => void;
}

/** A box that stands for several cells. */
interface Box {
  id: string;
  isChecked: boolean;
  isIndeterminate: boolean;
  isDisabled: boolean;
  title: string;
  onChange: (isChecked: boolean) => void;
}

interface Properties {
  /** Of the table; the ids in it begin with `cellPrefix`. */
  tableId: string;
  cellPrefix: string;
  id: FunctionId;
  rows: readonly ChannelRow[];
  /** Those that have a column. */
  channels: readonly number[];
  /** By channel; without one it goes by its number. */
  labels?: readonly string[];
  columnWidth: number;
  /** By channel, for columns that can be filled as a whole. */
  headerBoxes?: Readonly<Record<number, Box>>;
  className?: string;
}

const NO_LABELS: readonly string[] = [];

/** Headers can't be given anything new once they are drawn. */
const HeaderBoxes = createContext<NonNullable<Properties['headerBoxes']>>({});

/** Streams against channels: a check mark where a stream has the channel, a cross where it can't. */
export function ChannelTable({
  tableId,
  cellPrefix,
  id,
  rows,
  channels,
  labels = NO_LABELS,
  columnWidth,
  headerBoxes = {},
  className = '',
}: Properties) {
  const shown = channels.join(' ');
  const hasBoxes = Object.keys(headerBoxes).length > 0;
  const columnDefs = useMemo(
    (): DataGridColumn<ChannelRow>[] => [
      {
        field: 'name',
        headerName: 'Stream',
        flex: 1,
        minWidth: 120,
        resizable: false,
        suppressHeaderMenuButton: true,
        cellRenderer: ({ data }: CustomCellRendererProps<ChannelRow>) =>
          data && <StreamCell row={data} id={id} idPrefix={cellPrefix} />,
        equals: () => false,
      },
      ...shown.split(' ').map((colId): DataGridColumn<ChannelRow> => {
        const channel = Number(colId);
        const label = labels[channel] ?? colId;
        return {
          colId,
          headerName: label,
          width: columnWidth,
          resizable: false,
          sortable: false,
          suppressHeaderMenuButton: true,
          cellClass: styles.cell,
          headerClass: styles.header,
          ...(hasBoxes && { headerComponent: BoxHeader }),
          cellTooltip: ({ cells }) => (cells[channel]?.isAssigned ? undefined : cells[channel]?.obstacle),
          cellRenderer: ({ data }: CustomCellRendererProps<ChannelRow>) => {
            const cell = data?.cells[channel];
            if (!cell) return null;
            const cellId = `${cellPrefix}-${data.streamId}-${channel}-${id}`;
            return <Channel id={cellId} label={`${label}, ${data.name}`} {...cell} />;
          },
          equals: () => false,
        };
      }),
    ],
    [id, cellPrefix, shown, labels, columnWidth, hasBoxes],
  );
  return (
    <HeaderBoxes value={headerBoxes}>
      <div className={`${styles.table} ${className}`}>
        <DataGridTable<ChannelRow>
          id={tableId}
          rowData={[...rows]}
          columnDefs={columnDefs}
          getRowId={({ data }) => String(data.streamId)}
          suppressMovableColumns
          suppressHorizontalScroll
        />
      </div>
    </HeaderBoxes>
  );
}

function StreamCell({ row, id, idPrefix }: { row: ChannelRow; id: FunctionId; idPrefix: string }) {
  const { streamId, name, box } = row;
  const nameId = `${idPrefix}-stream-name-${streamId}-${id}`;
  return (
    <>
      {box && <BoxForMany label={`All channels, ${name}`} {...box} />}
      <span id={nameId} className={styles.name}>
        {name}
      </span>
      <CVNPortalTooltip triggerId={nameId} placement="top">
        {name}
      </CVNPortalTooltip>
    </>
  );
}

function BoxForMany({ label, onChange, ...box }: Box & { label: string }) {
  return <CvnCheckbox2 size="xs" aria-label={label} {...box} onChanged={({ detail }) => onChange(detail.checked)} />;
}

function BoxHeader({ displayName, column }: CustomHeaderProps) {
  const box = use(HeaderBoxes)[Number(column.getColId())];
  return (
    <div className={styles.boxHeader}>
      {box && <BoxForMany label={`All streams, ${displayName}`} {...box} />}
      <b>{displayName}</b>
    </div>
  );
}

function Channel({ id, label, isAssigned, obstacle, onToggle }: ChannelCell & { id: string; label: string }) {
  const icon = isAssigned ? 'check-m' : obstacle && 'close-m';
  return (
    // biome-ignore lint/a11y/useSemanticElements: the native box can't show a cross
    <button
      id={id}
      type="button"
      role="checkbox"
      aria-checked={isAssigned}
      aria-disabled={obstacle !== undefined}
      aria-label={label}
      className={styles.channel}
      onClick={onToggle}
    >
      {icon && <CvnIcon2 name={icon} />}
    </button>
  );
}

import type { CustomCellRendererProps } from 'ag-grid-react';
import type { ComponentType } from 'react';
import type { AudioStream } from '../../../shared/audio';
import type { NetworkType } from '../../../shared/enums';
import type { DataGridColumn } from '../../common/grid/columns';
import { InputControlCell } from './InputControlCell';
import { InputStreamNameCell } from './InputStreamNameCell';
import { LevelMeterCell } from './LevelMeter';
import { ToolTipCells } from './ToolTipCells';

/** A stream as the table shows it: under the name that the user knows, with what its function's transceiver allows. */
export interface StreamRow extends AudioStream {
  networkType: NetworkType;
  streamAliasSupported: boolean;
}

/** A cell with controls. It is drawn again whenever anything about its stream has changed. */
function controls(Cell: ComponentType<{ stream: StreamRow }>): Partial<DataGridColumn<StreamRow>> {
  return {
    cellRenderer: ({ data }: CustomCellRendererProps<StreamRow>) => data && <Cell stream={data} />,
    equals: () => false,
  };
}

const name: DataGridColumn<StreamRow> = {
  field: 'name',
  headerName: 'Stream Name',
  minWidth: 160,
  cellTooltip: (stream) => stream.name,
  ...controls(InputStreamNameCell),
};
const info: DataGridColumn<StreamRow> = {
  colId: 'info',
  headerName: '',
  width: 30,
  sortable: false,
  ...controls(ToolTipCells),
};
const direction: DataGridColumn<StreamRow> = { field: 'direction', headerName: 'Direction', width: 100 };
const level: DataGridColumn<StreamRow> = {
  colId: 'level',
  headerName: 'Level (dB RMS)',
  minWidth: 120,
  flex: 1,
  sortable: false,
  ...controls(LevelMeterCell),
};

const select = (headerName: string): DataGridColumn<StreamRow> => ({
  field: 'streamId',
  headerName,
  width: 160,
  sortable: false,
  ...controls(InputControlCell),
});

export const columnsMonitor: DataGridColumn<StreamRow>[] = [
  select('Out Select'),
  name,
  info,
  direction,
  { field: 'busSlots', headerName: 'Bus Slot', width: 100 },
  { field: 'type', headerName: 'Type', width: 80 },
  level,
];

export const columnsEmulator: DataGridColumn<StreamRow>[] = [
  select('In/Out Select'),
  name,
  info,
  direction,
  { field: 'channelNum', headerName: 'Channel #', width: 100 },
  { field: 'type', headerName: 'Type', width: 100 },
  level,
];

import type { CustomCellRendererProps } from 'ag-grid-react';
import type { ComponentType } from 'react';
import type { AudioStream } from '~/shared/audio';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { InputControlCell } from './InputControlCell';
import { InputStreamNameCell } from './InputStreamNameCell';
import { LevelMeterCell } from './LevelMeter';
import { ToolTipCells } from './ToolTipCells';

/** A cell with controls. It is drawn again whenever anything about its stream has changed. */
function controls(Cell: ComponentType<{ stream: AudioStream }>): Partial<DataGridColumn<AudioStream>> {
  return {
    cellRenderer: ({ data }: CustomCellRendererProps<AudioStream>) => data && <Cell stream={data} />,
    equals: () => false,
  };
}

const name: DataGridColumn<AudioStream> = {
  field: 'name',
  headerName: 'Stream Name',
  minWidth: 160,
  cellTooltip: (stream) => stream.name,
  ...controls(InputStreamNameCell),
};
const info: DataGridColumn<AudioStream> = {
  colId: 'info',
  headerName: '',
  width: 30,
  sortable: false,
  ...controls(ToolTipCells),
};
const direction: DataGridColumn<AudioStream> = { field: 'direction', headerName: 'Direction', width: 100 };
const level: DataGridColumn<AudioStream> = {
  colId: 'level',
  headerName: 'Level (dB RMS)',
  minWidth: 120,
  flex: 1,
  sortable: false,
  ...controls(LevelMeterCell),
};

const select = (headerName: string): DataGridColumn<AudioStream> => ({
  field: 'streamId',
  headerName,
  width: 160,
  sortable: false,
  ...controls(InputControlCell),
});

export const columnsMonitor: DataGridColumn<AudioStream>[] = [
  select('Out Select'),
  name,
  info,
  direction,
  { field: 'busSlots', headerName: 'Bus Slot', width: 100 },
  { field: 'type', headerName: 'Type', width: 80 },
  level,
];

export const columnsEmulator: DataGridColumn<AudioStream>[] = [
  select('In/Out Select'),
  name,
  info,
  direction,
  { field: 'channelNum', headerName: 'Channel #', width: 100 },
  { field: 'type', headerName: 'Type', width: 100 },
  level,
];

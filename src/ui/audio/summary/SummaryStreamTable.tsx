import { useMemo } from 'react';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { useAudioStreams, useStreamRows } from '~/ui/audio/function';
import type { DataGridColumn } from '~/ui/common/grid/columns';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { useAudioSide } from '~/ui/state/audio/store';
import { useStandaloneMode } from '~/ui/state/monitor/standalone';
import { useMonitorConnectedStatus, useStandalone } from '~/ui/state/monitor/store';
import { describeUse, type StreamUse } from './stream-use';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

const ROW_HEIGHT = 40;

/** All streams of a function on one side, each with what it is used for. */
export function SummaryStreamTable({ id, side }: { id: FunctionId; side: AudioFunctionType }) {
  const streams = useStreamRows(id, side);
  const partners = useAudioStreams(id, side === SinkAudioData ? SourceAudioData : SinkAudioData);
  const audio = useAudioSide(id, side);
  const { standaloneEn } = useMonitorConnectedStatus().monitorConnectedStatus.transceiver;
  const { standalone: record } = useStandalone();
  const isStandaloneMode = useStandaloneMode();
  const rows = useMemo(() => {
    const names = new Map(partners.map(({ streamId, name }) => [streamId, name]));
    const standalone = standaloneEn ? record : undefined;
    const surroundings = { side, audio, partners: names, standalone, isStandaloneMode };
    return streams.map((stream) => describeUse(stream, surroundings));
  }, [streams, partners, side, audio, standaloneEn, record, isStandaloneMode]);
  return (
    <DataGridTable<StreamUse>
      id={`stream-info-table-${id}-${side}`}
      rowData={rows}
      columnDefs={
        isMonitor(id) ? streamMonitorColumns[isStandaloneMode ? 'recording' : 'ready'] : streamEmulatorColumns
      }
      rowHeight={ROW_HEIGHT}
      getRowId={({ data }) => String(data.streamId)}
    />
  );
}

const name: DataGridColumn<StreamUse> = {
  field: 'name',
  headerName: 'Stream Name',
  headerTooltip: 'Stream Name',
  flex: 1,
  sortable: false,
  cellTooltip: (use) => use.name,
};

function column(
  field: keyof StreamUse,
  headerName: string,
  width: number,
  headerTooltip: string,
  cellTooltip?: (use: StreamUse) => string | undefined,
): DataGridColumn<StreamUse> {
  return { field, headerName, width, headerTooltip, sortable: false, cellTooltip };
}

const ports = (width: number) => [
  column('line', 'Line', width, 'Channel'),
  column('spdif', 'SPDIF', width, 'Channel'),
  column('usb', 'USB', width, 'Channel', ({ usb }) => usb),
  column('file', 'File', width, 'Channel', ({ file }) => file),
];

/** While the monitor records standalone, its choice of streams is made. */
const streamMonitorColumns = {
  ready: [name, ...ports(80), column('standalone', 'BMSA', 120, 'Will be saved')],
  recording: [name, ...ports(80), column('standalone', 'BMSA', 120, 'Was saved')],
};

const streamEmulatorColumns = [
  name,
  ...ports(60),
  column('testTones', 'Test Tone', 100, 'Tone Type'),
  column('loopback', 'Loopback', 100, 'Stream Name', ({ partner }) => partner),
];

import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { getAnalyzerByType } from '../../../shared/analyzers';
import type { AudioStream } from '../../../shared/audio';
import { getStreamName } from '../../../shared/audio-streams';
import { type AudioFunctionType, FunctionId } from '../../../shared/enums';
import { DataGridTable } from '../../common/grid/DataGridTable';
import { useAudioControls } from '../../state/audio/controls-status';
import { useFunctionState } from '../../state/audio/function-state';
import { AudioSinkStatus } from '../../state/audio/sink-status';
import { getStreamAliases } from '../../state/audio/streams';
import { AudioChannelsStatus } from '../../state/device/audio-channels';
import { deviceStore } from '../../state/device/store';
import { useMonitorAudioTraffic } from '../../state/monitor/store';
import { projectStore } from '../../state/project/store';
import { applyAudioStreamFilters } from '../filters/filter-streams';
import { useIsActive, useTransceiver } from '../function';
import { columnsEmulator, columnsMonitor, type StreamRow } from './columns';
import { closeListAtPress, RoutesContext } from './InputControlCell';
import { getRouteBoxes } from './route-boxes';

const ROW_HEIGHT = 40;
const WAV_SAMPLE_RATE_96KHZ = 96_000;

interface Properties {
  streams: AudioStream[];
  id: FunctionId;
  audioFunctionId: AudioFunctionType;
}

/** The streams of a function in one direction that pass its filters, each with its routes, its name and its level. */
export function AudioTrafficTable({ streams, id, audioFunctionId }: Properties) {
  const rows = useRows({ streams, id, audioFunctionId });
  const routes = useRoutes({ streams, id, audioFunctionId });
  useEffect(() => {
    document.addEventListener('pointerdown', closeListAtPress);
    return () => document.removeEventListener('pointerdown', closeListAtPress);
  }, []);
  return (
    <RoutesContext value={routes}>
      <DataGridTable
        id={`audio-traffic-table-${id}-${audioFunctionId}`}
        rowData={rows}
        columnDefs={id === FunctionId.BusMonitor ? columnsMonitor : columnsEmulator}
        rowHeight={ROW_HEIGHT}
        getRowId={getRowId}
      />
    </RoutesContext>
  );
}

/** Streams up and down the bus may have the same number. */
const getRowId = ({ data }: { data: StreamRow }) => `${data.direction}-${data.streamId}`;

function useRows({ streams, id, audioFunctionId }: Properties) {
  const { networkType, streamAliasSupported } = useTransceiver(id);
  const aliases = useStore(projectStore, ({ projectState }) => getStreamAliases(projectState, id, audioFunctionId));
  const rows = useMemo(
    () =>
      streams.map(
        (stream): StreamRow => ({
          ...stream,
          functionId: id,
          audioFunctionId,
          name: getStreamName(stream, aliases),
          networkType,
          streamAliasSupported,
        }),
      ),
    [streams, id, audioFunctionId, aliases, networkType, streamAliasSupported],
  );
  const { audioTrafficState } = useMonitorAudioTraffic();
  return useMemo(
    () => applyAudioStreamFilters(rows, id, audioFunctionId, audioTrafficState).matchedStreams,
    [rows, id, audioFunctionId, audioTrafficState],
  );
}

function useRoutes({ streams, id, audioFunctionId }: Properties) {
  const controls = useAudioControls(id, audioFunctionId);
  const sinks = new AudioSinkStatus(useFunctionState().audioSinks, id);
  const channels = new AudioChannelsStatus(useStore(deviceStore, ({ audioChannels }) => audioChannels));
  const { sampleRateHz, usbResolution } = useStore(deviceStore, ({ deviceState }) => deviceState.audioProps);
  const { routesSupported } = getAnalyzerByType(
    useStore(projectStore, ({ projectState }) => projectState.analyzerType),
  );
  const { fileInSupported } = useTransceiver(id);
  const isActive = useIsActive(id);
  const isSpdifAvailable = sampleRateHz > 0 && sampleRateHz <= WAV_SAMPLE_RATE_96KHZ;
  const boxes = getRouteBoxes({
    ...{ streams, controls, sinks, channels, routesSupported },
    ...{ isSpdifAvailable, fileInSupported, sampleRateHz, usbResolution },
  });
  return { ...boxes, controls, isActive, isSpdifAvailable };
}

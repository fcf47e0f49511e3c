import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { getAnalyzerByType } from '~/shared/analyzers';
import type { AudioStream } from '~/shared/audio';
import { type AudioFunctionType, FunctionId } from '~/shared/enums';
import { applyAudioStreamFilters } from '~/ui/audio/filters/filter-streams';
import { useAudioStreams, useIsActive, useTransceiver } from '~/ui/audio/function';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { useAudioControls } from '~/ui/state/audio/controls-status';
import { useFunctionState } from '~/ui/state/audio/function-state';
import { AudioSinkStatus } from '~/ui/state/audio/sink-status';
import { AudioChannelsStatus } from '~/ui/state/device/audio-channels';
import { deviceStore } from '~/ui/state/device/store';
import { useMonitorAudioTraffic } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { columnsEmulator, columnsMonitor } from './columns';
import { closeList, closeListAtPress, RoutesContext } from './InputControlCell';
import { getRouteBoxes } from './route-boxes';

const ROW_HEIGHT = 40;
const WAV_SAMPLE_RATE_96KHZ = 96_000;

interface Properties {
  id: FunctionId;
  audioFunctionId: AudioFunctionType;
}

/** The streams of a function in one direction that pass its filters, each with its routes, its name and its level. */
export function AudioTrafficTable({ id, audioFunctionId }: Properties) {
  const streams = useAudioStreams(id, audioFunctionId);
  const { audioTrafficState } = useMonitorAudioTraffic();
  const { matchedStreams } = useMemo(
    () => applyAudioStreamFilters(streams, id, audioFunctionId, audioTrafficState),
    [streams, id, audioFunctionId, audioTrafficState],
  );
  const routes = useRoutes(streams, { id, audioFunctionId });
  useEffect(() => {
    document.addEventListener('pointerdown', closeListAtPress);
    return () => {
      document.removeEventListener('pointerdown', closeListAtPress);
      closeList();
    };
  }, []);
  return (
    <RoutesContext value={routes}>
      <DataGridTable
        id={`audio-traffic-table-${id}-${audioFunctionId}`}
        rowData={matchedStreams}
        columnDefs={id === FunctionId.BusMonitor ? columnsMonitor : columnsEmulator}
        rowHeight={ROW_HEIGHT}
        getRowId={getRowId}
        onBodyScroll={closeList}
      />
    </RoutesContext>
  );
}

const getRowId = ({ data }: { data: AudioStream }) => String(data.streamId);

function useRoutes(streams: AudioStream[], { id, audioFunctionId }: Properties) {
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
    streams,
    controls,
    sinks,
    channels,
    routesSupported,
    isSpdifAvailable,
    fileInSupported,
    sampleRateHz,
    usbResolution,
  });
  return { ...boxes, controls, isActive, isSpdifAvailable };
}

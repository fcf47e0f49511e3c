import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { getAnalyzerByType } from '~/shared/analyzers';
import type { AudioStream } from '~/shared/audio';
import { WAV_SAMPLE_RATE_96KHZ } from '~/shared/constants';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { applyAudioStreamFilters } from '~/ui/audio/filters/filter-streams';
import { useIsActive, useStreamRows, useTransceiver } from '~/ui/audio/function';
import { DataGridTable } from '~/ui/common/grid/DataGridTable';
import { useStreamFilters } from '~/ui/state/audio/filters';
import { audioStore, useAudioSide } from '~/ui/state/audio/store';
import { getTakenOutputs, ROUTES } from '~/ui/state/audio/uses';
import { deviceStore } from '~/ui/state/device/store';
import { projectStore } from '~/ui/state/project/store';
import { columnsEmulator, columnsMonitor } from './columns';
import { closeList, closeListAtPress, RoutesContext } from './InputControlCell';

const ROW_HEIGHT = 40;

interface Properties {
  id: FunctionId;
  side: AudioFunctionType;
}

/** The streams of a function on one side that pass its filters, each with its routes, its name and its level. */
export function AudioTrafficTable({ id, side }: Properties) {
  const streams = useStreamRows(id, side);
  const { streamFilters } = useStreamFilters();
  const shown = useMemo(() => {
    const isEmpty = streams[0]!.streamId === -1; // which its one row says, whatever the filters are
    return isEmpty ? streams : applyAudioStreamFilters(streams, id, side, streamFilters).matchedStreams;
  }, [streams, id, side, streamFilters]);
  const situation = useSituation({ id, side });
  useEffect(() => {
    document.addEventListener('pointerdown', closeListAtPress);
    return () => {
      document.removeEventListener('pointerdown', closeListAtPress);
      closeList();
    };
  }, []);
  return (
    <RoutesContext value={situation}>
      <DataGridTable
        id={`audio-traffic-table-${id}-${side}`}
        rowData={shown}
        columnDefs={id === FunctionId.BusMonitor ? columnsMonitor : columnsEmulator}
        rowHeight={ROW_HEIGHT}
        getRowId={getRowId}
        overlayNoRowsTemplate="<span>No stream matches the filters.</span>"
        onBodyScroll={closeList}
      />
    </RoutesContext>
  );
}

const getRowId = ({ data }: { data: AudioStream }) => String(data.streamId);

function useSituation({ id, side }: Properties) {
  const audio = useAudioSide(id, side);
  const taken = useStore(audioStore, useShallow(countTakenOutputs));
  const { sampleRateHz } = useStore(deviceStore, ({ deviceState }) => deviceState.audioProps);
  const { line, spdif, usb } = getAnalyzerByType(
    useStore(projectStore, ({ projectState }) => projectState.analyzerType),
  ).routesSupported;
  const { fileInSupported } = useTransceiver(id);
  const isActive = useIsActive(id);
  const isSpdifAvailable = spdif && sampleRateHz > 0 && sampleRateHz <= WAV_SAMPLE_RATE_96KHZ;
  const isFileAvailable = side === AudioFunctionType.SinkAudioData || fileInSupported;
  return { side, audio, supported: [line, isSpdifAvailable, usb, isFileAvailable], taken, isActive };
}

const countTakenOutputs = () => ROUTES.map(({ route }) => getTakenOutputs(route).length);

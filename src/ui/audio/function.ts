import { useMemo } from 'react';
import { type StoreApi, useStore } from 'zustand';
import type { AudioStream } from '~/shared/audio';
import { getStreamName } from '~/shared/audio-streams';
import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { audioStore } from '~/ui/state/audio/store';
import { getStreamAliases } from '~/ui/state/audio/streams';
import { emulatorStore, getEmulatorIndex, getEmulatorStatus, isEmulatorRunning } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { isFunctionRunning } from '~/ui/state/running';

/** What the audio screens ask of a function, be it the monitor or an emulator. */

export function getTransceiver(id: FunctionId) {
  if (isMonitor(id)) return monitorStore.getState().monitorConnectedStatus.transceiver;
  return emulatorStore.getState().emulatorStatus[getEmulatorIndex(id)].transceiver;
}

export function useTransceiver(id: FunctionId) {
  return useFunction(id, () => getTransceiver(id));
}

/** Whether streams can be put on routes: the monitor sees its bus, the emulator is connected. */
export function useIsActive(id: FunctionId) {
  return useFunction(id, () => (isMonitor(id) ? monitorStore.getState().monitorStatus.active : isEmulatorRunning(id)));
}

export function useIsConnected(id: FunctionId) {
  return useFunction(id, () => isFunctionRunning(id));
}

/** The monitor sees its bus, or the emulator's node takes part in it. */
export function useIsOnBus(id: FunctionId) {
  return useFunction(id, () =>
    isMonitor(id) ? monitorStore.getState().monitorStatus.active : getEmulatorStatus(id).active,
  );
}

/** The streams under the names that the user knows them by. They stay the same while only the levels change. */
export function useAudioStreams(id: FunctionId, side: AudioFunctionType): AudioStream[] {
  const streams = useStore(audioStore, ({ sides }) => sides[id]![side]!.streams);
  const aliases = useStore(projectStore, ({ projectState }) => getStreamAliases(projectState, id, side));
  return useMemo(
    () => streams.map((stream) => ({ ...stream, name: getStreamName(stream, aliases) })),
    [streams, aliases],
  );
}

/** For tables, which show a row that says so where there are no streams. */
export function useStreamRows(id: FunctionId, side: AudioFunctionType) {
  const streams = useAudioStreams(id, side);
  return useMemo(() => (streams.length > 0 ? streams : [getPlaceholder(id, side)]), [streams, id, side]);
}

function getPlaceholder(functionId: FunctionId, side: AudioFunctionType): AudioStream {
  const name = isMonitor(functionId) ? 'No data available' : 'No audio data available';
  const nothing = { streamId: -1, streamHandle: 0, direction: '--', type: '--', slotsUsed: 0 };
  return { ...nothing, functionId, audioFunctionId: side, name, busSlots: 0, channelNum: 0 };
}

function useFunction<Answer>(id: FunctionId, ask: () => Answer) {
  const store: Pick<StoreApi<unknown>, 'getState' | 'getInitialState' | 'subscribe'> = isMonitor(id)
    ? monitorStore
    : emulatorStore;
  return useStore(store, ask);
}

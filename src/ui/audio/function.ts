import { useMemo } from 'react';
import { type StoreApi, useStore } from 'zustand';
import type { AudioStream } from '~/shared/audio';
import { getStreamName } from '~/shared/audio-streams';
import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { getAudioStreams, getStreamAliases } from '~/ui/state/audio/streams';
import { emulatorStore, getEmulatorIndex, getEmulatorStatus, isEmulatorRunning } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';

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

/** The monitor sees its bus, or the emulator plays its node. */
export function useIsConnected(id: FunctionId) {
  return useFunction(id, () =>
    isMonitor(id) ? monitorStore.getState().monitorConnectedStatus.isConnected : isEmulatorRunning(id),
  );
}

/** The monitor sees its bus, or the emulator's node takes part in it. */
export function useIsOnBus(id: FunctionId) {
  return useFunction(id, () =>
    isMonitor(id) ? monitorStore.getState().monitorStatus.active : getEmulatorStatus(id).active,
  );
}

/** The streams under the names that the user knows them by. They stay the same while only the levels change. */
export function useAudioStreams(id: FunctionId, direction: AudioFunctionType): AudioStream[] {
  const { streams, aliases } = useReportedStreams(id, direction);
  return useMemo(
    () =>
      streams.map((stream) => ({
        ...stream,
        functionId: id,
        audioFunctionId: direction, // the placeholders of all emulators are the same
        name: getStreamName(stream, aliases),
      })),
    [streams, aliases, id, direction],
  );
}

/** The streams as the analyzer names them, and the names that the user has given to some. */
export function useReportedStreams(id: FunctionId, direction: AudioFunctionType) {
  const streams = useFunction(id, () => getAudioStreams(id, direction));
  const aliases = useStore(projectStore, ({ projectState }) => getStreamAliases(projectState, id, direction));
  return { streams, aliases };
}

function useFunction<Answer>(id: FunctionId, ask: () => Answer) {
  const store: Pick<StoreApi<unknown>, 'getState' | 'getInitialState' | 'subscribe'> = isMonitor(id)
    ? monitorStore
    : emulatorStore;
  return useStore(store, ask);
}

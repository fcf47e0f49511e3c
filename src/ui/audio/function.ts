import { type StoreApi, useStore } from 'zustand';

import type { AudioFunctionType, FunctionId } from '../../shared/enums';
import { isMonitor } from '../../shared/names';
import { getAudioStreams } from '../state/audio/streams';
import { getEmulatorIndex } from '../state/emulator/accessor';
import { emulatorStore } from '../state/emulator/store';
import { monitorStore } from '../state/monitor/store';

/** What the audio screens ask of a function, be it the monitor or an emulator. */
function useFunction<Answer>(id: FunctionId, ask: { monitor: () => Answer; emulator: (index: number) => Answer }) {
  const store: Pick<StoreApi<unknown>, 'getState' | 'getInitialState' | 'subscribe'> = isMonitor(id)
    ? monitorStore
    : emulatorStore;
  return useStore(store, () => (isMonitor(id) ? ask.monitor() : ask.emulator(getEmulatorIndex(id))));
}

export function useTransceiver(id: FunctionId) {
  return useFunction(id, {
    monitor: () => monitorStore.getState().monitorConnectedStatus.transceiver,
    emulator: (index) => emulatorStore.getState().emulatorStatus[index].transceiver,
  });
}

/** Whether streams can be put on routes: the monitor sees its bus, the emulator is connected. */
export function useIsActive(id: FunctionId) {
  return useFunction(id, {
    monitor: () => monitorStore.getState().monitorStatus.active,
    emulator: (index) => emulatorStore.getState().emulatorConnectedStatus[index].isConnected,
  });
}

/** They stay the same while only the levels change. */
export function useAudioStreams(id: FunctionId, direction: AudioFunctionType) {
  const read = () => getAudioStreams(id, direction);
  return useFunction(id, { monitor: read, emulator: read });
}

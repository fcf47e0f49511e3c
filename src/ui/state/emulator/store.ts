import { defaultEmulatorAudioStreams } from '../../../shared/audio-streams';
import { FunctionId } from '../../../shared/enums';
import { createSliceStore, sliceHook } from '../slices';
import { getEmulatorIndex } from './accessor';
import { defaultEmulatorConnectedStatus } from './connected-status';
import { defaultDataTunnelsState } from './data-tunnel-status';
import { defaultEthernetTunnelsAddressBridge, defaultEthernetTunnelsInfo } from './ethernet-tunnel-status';
import { defaultEmulatorLogState } from './log-status';
import { defaultPeriProgramState } from './peripheral-status';
import { defaultEmulatorRegStatus } from './register-status';
import { defaultEmulatorStatus } from './status-record';

/** Both emulators. Every slice is a list with one entry for each; see `EmulatorAccessor`. */
export const emulatorStore = createSliceStore({
  emulatorStatus: defaultEmulatorStatus,
  emulatorConnectedStatus: defaultEmulatorConnectedStatus,
  emulatorRegStatus: defaultEmulatorRegStatus,
  emulatorAudioStreams: defaultEmulatorAudioStreams,
  emulatorLogStatus: defaultEmulatorLogState,
  periProgramStatus: defaultPeriProgramState,
  dataTunnels: defaultDataTunnelsState,
  ethernetTunnelsInfo: defaultEthernetTunnelsInfo,
  ethernetTunnelsAddressBridgeStatus: defaultEthernetTunnelsAddressBridge,
  /** How much of the played file has been heard, in whole percent. */
  fileInPlaybackProgress: [0, 0],
});

/** Everything. Draws again with every row of a log, so prefer the hooks below. */
export const useEmulatorState = sliceHook(
  emulatorStore,
  'emulatorStatus',
  'emulatorConnectedStatus',
  'emulatorRegStatus',
  'emulatorAudioStreams',
  'emulatorLogStatus',
  'periProgramStatus',
  'dataTunnels',
  'ethernetTunnelsInfo',
  'ethernetTunnelsAddressBridgeStatus',
  'fileInPlaybackProgress',
);

export const useEmulatorStatus = sliceHook(emulatorStore, 'emulatorStatus');
export const useEmulatorConnectedStatus = sliceHook(emulatorStore, 'emulatorConnectedStatus');
export const useEmulatorRegister = sliceHook(emulatorStore, 'emulatorRegStatus');
export const useEmulatorAudio = sliceHook(emulatorStore, 'emulatorAudioStreams');
export const useEmulatorLog = sliceHook(emulatorStore, 'emulatorLogStatus');
export const useEmulatorPeriProgram = sliceHook(emulatorStore, 'periProgramStatus');
export const useEmulatorDataTunnels = sliceHook(emulatorStore, 'dataTunnels');
export const useEmulatorEthernetTunnelsInfo = sliceHook(emulatorStore, 'ethernetTunnelsInfo');
export const useEmulatorEthernetAddressBridgeStatus = sliceHook(emulatorStore, 'ethernetTunnelsAddressBridgeStatus');
export const useEmulatorFileInPlaybackProgress = sliceHook(emulatorStore, 'fileInPlaybackProgress');

export const EMULATORS: readonly FunctionId[] = [FunctionId.Emulator1, FunctionId.Emulator2];

export function isEmulatorRunning(id: FunctionId) {
  return emulatorStore.getState().emulatorConnectedStatus[getEmulatorIndex(id)]!.isConnected;
}

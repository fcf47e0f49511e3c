import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultBMSA, defaultMonitorConnectedStatus, defaultMonitorStatus } from './defaults';
import { defaultAudioTrafficState } from './filters';

/** The bus monitor, and the audio filters of all functions. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  monitorBMSAStatus: defaultBMSA,

  audioTrafficState: defaultAudioTrafficState,
});

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useMonitorBMSA = sliceHook(monitorStore, 'monitorBMSAStatus');
export const useMonitorAudioTraffic = sliceHook(monitorStore, 'audioTrafficState');

import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultMonitorConnectedStatus, defaultMonitorStatus, defaultStandalone } from './defaults';
import { defaultAudioTrafficState } from './filters';

/** The bus monitor, and the audio filters of all functions. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  standalone: defaultStandalone,

  audioTrafficState: defaultAudioTrafficState,
});

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useStandalone = sliceHook(monitorStore, 'standalone');
export const useMonitorAudioTraffic = sliceHook(monitorStore, 'audioTrafficState');

import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultBMSA, defaultErrorEvents, defaultMonitorConnectedStatus, defaultMonitorStatus } from './defaults';
import { defaultAudioTrafficState } from './filters';

/** The bus monitor, and the audio filters of all functions. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  monitorBMSAStatus: defaultBMSA,

  /** Over all bus events since their table was last empty. */
  errorEvents: defaultErrorEvents,

  audioTrafficState: defaultAudioTrafficState,
});

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useMonitorBMSA = sliceHook(monitorStore, 'monitorBMSAStatus');
export const useMonitorErrorEvents = sliceHook(monitorStore, 'errorEvents');
export const useMonitorAudioTraffic = sliceHook(monitorStore, 'audioTrafficState');

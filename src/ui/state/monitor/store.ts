import { defaultAudioStreams } from '~/shared/audio-streams';
import { defaultAudioControlsStates } from '~/ui/state/audio/controls-record';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultBMSA, defaultErrorEvents, defaultMonitorConnectedStatus, defaultMonitorStatus } from './defaults';
import { defaultAudioTrafficState } from './filters';

/** The bus monitor, and the audio settings and filters of all functions. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  monitorBMSAStatus: defaultBMSA,

  /** Over all bus events since their table was last empty. */
  errorEvents: defaultErrorEvents,

  audioStreams: defaultAudioStreams,
  /** By function id: bus monitor, emulator 1, emulator 2. */
  audioControls: defaultAudioControlsStates,

  audioTrafficState: defaultAudioTrafficState,
});

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useMonitorBMSA = sliceHook(monitorStore, 'monitorBMSAStatus');
export const useMonitorErrorEvents = sliceHook(monitorStore, 'errorEvents');
export const useMonitorAudioStreams = sliceHook(monitorStore, 'audioStreams');
export const useMonitorAudioControls = sliceHook(monitorStore, 'audioControls');
export const useMonitorAudioTraffic = sliceHook(monitorStore, 'audioTrafficState');

import { createSliceStore, sliceHook } from '../slices';
import { defaultAudioChannels } from './audio-channels';
import { defaultDeviceState } from './device-status';

/** The connection to the analyzer, the audio channels in use, and the text of the status bar. */
export const deviceStore = createSliceStore({
  deviceState: defaultDeviceState,
  statusText: '',
  audioChannels: defaultAudioChannels,
});

export const useDeviceState = sliceHook(deviceStore, 'deviceState', 'statusText', 'audioChannels');

import { produce } from 'immer';
import type { BackendProcessInfo } from '~/shared/host-channels';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { AudioChannelsStatus, defaultAudioChannels } from './audio-channels';
import { defaultDeviceState } from './device-status';

/** The connection to the analyzer, the audio channels in use, and the text of the status bar. */
export const deviceStore = createSliceStore({
  deviceState: defaultDeviceState,
  statusText: '',
  audioChannels: defaultAudioChannels,
  // Dialogs that the menu opens
  aboutOpen: false,
  exportSdk: false,
  /** What the About dialog lists. */
  processInfo: undefined as BackendProcessInfo | undefined,
});

export function getAudioChannels() {
  return new AudioChannelsStatus(deviceStore.getState().audioChannels);
}

export function updateAudioChannels(change: (channels: AudioChannelsStatus) => void) {
  deviceStore.getState().setAudioChannels(produce((draft) => change(new AudioChannelsStatus(draft))));
}

export const useDeviceState = sliceHook(deviceStore, 'deviceState', 'statusText', 'audioChannels');
/** Without the text of the status bar, which changes often. */
export const useDevice = sliceHook(deviceStore, 'deviceState');
export const useMenuDialogs = sliceHook(deviceStore, 'aboutOpen', 'exportSdk', 'processInfo');

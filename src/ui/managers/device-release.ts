import { produce } from 'immer';
import { AudioChannelsStatus } from '../state/device/audio-channels';
import { deviceStore } from '../state/device/store';
import { clearSequence, forgetEmulators } from '../state/emulator/reset';
import { EMULATORS } from '../state/emulator/store';
import { forgetMonitor } from '../state/monitor/reset';

const { setAudioChannels } = deviceStore.getState();

/** Monitor and emulators end with the connection to the analyzer, and nothing is left in use. */
export function releaseAnalyzer() {
  forgetMonitor();
  forgetEmulators();
  setAudioChannels(produce((channels) => new AudioChannelsStatus(channels).resetChannelStates()));
  for (const id of EMULATORS) clearSequence(id);
}

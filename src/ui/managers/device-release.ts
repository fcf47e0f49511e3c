import { updateAudioChannels } from '../state/device/store';
import { forgetEmulators } from '../state/emulator/reset';
import { forgetMonitor } from '../state/monitor/reset';

/** Monitor and emulators end with the connection to the analyzer, and nothing is left in use. */
export function releaseAnalyzer() {
  forgetMonitor();
  forgetEmulators();
  updateAudioChannels((channels) => channels.resetChannelStates());
}

import { updateAudioChannels } from '~/ui/state/device/store';
import { forgetEmulators } from '~/ui/state/emulator/reset';
import { forgetMonitor } from '~/ui/state/monitor/reset';

/** Monitor and emulators end with the connection to the analyzer, and nothing is left in use. */
export function releaseAnalyzer() {
  forgetMonitor();
  forgetEmulators();
  updateAudioChannels((channels) => channels.resetChannelStates());
}

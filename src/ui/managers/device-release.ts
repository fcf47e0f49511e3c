import { updateAudioChannels } from '../state/device/store';
import { clearSequence, forgetEmulators } from '../state/emulator/reset';
import { EMULATORS } from '../state/emulator/store';
import { forgetMonitor } from '../state/monitor/reset';

/** Monitor and emulators end with the connection to the analyzer, and nothing is left in use. */
export function releaseAnalyzer() {
  forgetMonitor();
  forgetEmulators();
  updateAudioChannels((channels) => channels.resetChannelStates());
  for (const id of EMULATORS) clearSequence(id);
}

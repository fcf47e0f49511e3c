import { produce } from 'immer';
import { defaultAudioStreamDbs, defaultAudioStreams } from '~/shared/audio-streams';
import { audioLevelStore } from '~/ui/state/audio/function-state';
import { MonitorStatus } from './monitor-status';
import { updateStandalone } from './standalone-status';
import { monitorStore } from './store';

export function resetMonitorStreams() {
  monitorStore.getState().setAudioStreams(defaultAudioStreams);
  audioLevelStore.getState().setMonitorAudioStreamDbs(defaultAudioStreamDbs);
}

/** When the analyzer is gone, or the service that drives it. What was captured stays for the user to read. */
export function forgetMonitor() {
  monitorStore
    .getState()
    .setMonitorConnectedStatus((status) => ({ ...status, isConnected: false, isCommunicating: false, play: true }));
  monitorStore.getState().setMonitorStatus(produce((status) => new MonitorStatus(status).resetStatus()));
  updateStandalone((standalone) => standalone.clearBMSA());
  resetMonitorStreams();
}

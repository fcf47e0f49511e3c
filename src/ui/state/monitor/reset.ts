import { defaultAudioStreamDbs, defaultAudioStreams } from '~/shared/audio-streams';
import { audioLevelStore } from '~/ui/state/audio/function-state';
import { monitorStore } from './store';

export function resetMonitorStreams() {
  monitorStore.getState().setAudioStreams(defaultAudioStreams);
  audioLevelStore.getState().setMonitorAudioStreamDbs(defaultAudioStreamDbs);
}

import { produce } from 'immer';
import { clearStreamsUsed } from '~/shared/audio-streams';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { updateAudioControls } from '~/ui/state/audio/controls-status';
import { releaseAudio } from '~/ui/state/audio/release';
import { updateAudioChannels } from '~/ui/state/device/store';
import { monitorStore } from '~/ui/state/monitor/store';

/** The monitor's audio settings follow its life. */

const { BusMonitor } = FunctionId;
const { SinkAudioData } = AudioFunctionType;

export function resetMonitorAudioSinks() {
  releaseAudio([BusMonitor], [SinkAudioData]);
  releaseMonitorChannels();
}

export function releaseMonitorChannels() {
  updateAudioChannels((channels) => channels.resetChannels(BusMonitor));
}

/** Standalone capture and emulators exclude each other, so all channels are free again. */
export function clearAudioUse() {
  updateAudioControls(BusMonitor, SinkAudioData, (controls) => {
    if (controls.isAudioControlEnabled()) controls.reset();
  });
  updateAudioChannels((channels) => channels.resetChannelStates());
  monitorStore.getState().setAudioStreams(produce(clearStreamsUsed));
}

/** The streams stay on offer for standalone recording. */
export function deselectRecordedStreams() {
  updateAudioControls(BusMonitor, SinkAudioData, (controls) => controls.addBmsaStreams([]));
}

import { produce } from 'immer';
import { clearStreamsUsed } from '../../shared/audio-streams';
import { FunctionId } from '../../shared/enums';
import { AudioChannelsStatus } from '../state/device/audio-channels';
import { deviceStore } from '../state/device/store';
import { monitorStore } from '../state/monitor/store';

/** The monitor's audio settings follow its life. */

const { setAudioChannels } = deviceStore.getState();

export function resetMonitorAudioSinks() {
  releaseMonitorChannels();
}

export function releaseMonitorChannels() {
  setAudioChannels(produce((channels) => new AudioChannelsStatus(channels).resetChannels(FunctionId.BusMonitor)));
}

/** Standalone capture and emulators exclude each other, so all channels are free again. */
export function clearAudioUse() {
  setAudioChannels(produce((channels) => new AudioChannelsStatus(channels).resetChannelStates()));
  monitorStore.getState().setAudioStreams(produce(clearStreamsUsed));
}

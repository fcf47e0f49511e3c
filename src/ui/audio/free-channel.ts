import { getRouteMaxChannels } from '../../shared/audio-streams';
import { AudioFunctionType, type FunctionId, type RouteTypes } from '../../shared/enums';
import { AudioControlsStatus } from '../state/audio/controls-status';
import { getAudioStreams } from '../state/audio/streams';
import { AudioChannelsStatus } from '../state/device/audio-channels';
import { deviceStore } from '../state/device/store';
import { EMULATORS, isEmulatorRunning } from '../state/emulator/store';
import { monitorStore } from '../state/monitor/store';

/** How many channels the route has with the analyzer's audio properties. */
export function getChannelLimit(route: RouteTypes, direction: AudioFunctionType) {
  const { sampleRateHz, usbResolution } = deviceStore.getState().deviceState.audioProps;
  return getRouteMaxChannels(route, sampleRateHz, usbResolution, direction === AudioFunctionType.SinkAudioData);
}

/** The channel for one more stream of this function on the route; -1 when all are taken, by whatever function. */
export function findFreeChannel(id: FunctionId, direction: AudioFunctionType, route: RouteTypes) {
  const { audioControls, audioStreams } = monitorStore.getState();
  return new AudioControlsStatus(audioControls, id, direction).getAvailableChannel(
    route,
    getChannelLimit(route, direction),
    new AudioChannelsStatus(deviceStore.getState().audioChannels).getUsedChannels(route),
    audioStreams,
    EMULATORS.filter(isEmulatorRunning).flatMap((emulator) => getAudioStreams(emulator, direction)),
  );
}

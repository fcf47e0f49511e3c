import { getRouteMaxChannels } from '~/shared/audio-streams';
import { AudioFunctionType, FunctionId, type RouteTypes } from '~/shared/enums';
import { getAudioControls } from '~/ui/state/audio/controls-status';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { deviceStore, getAudioChannels } from '~/ui/state/device/store';
import { EMULATORS, isEmulatorRunning } from '~/ui/state/emulator/store';

/** How many channels the route has with the analyzer's audio properties. */
export function getChannelLimit(route: RouteTypes, direction: AudioFunctionType) {
  const { sampleRateHz, usbResolution } = deviceStore.getState().deviceState.audioProps;
  return getRouteMaxChannels(route, sampleRateHz, usbResolution, direction === AudioFunctionType.SinkAudioData);
}

/** The channel for one more stream of this function on the route; -1 when all are taken, by whatever function. */
export function findFreeChannel(id: FunctionId, direction: AudioFunctionType, route: RouteTypes) {
  return getAudioControls(id, direction).getAvailableChannel(
    route,
    getChannelLimit(route, direction),
    getAudioChannels().getUsedChannels(route),
    getAudioStreams(FunctionId.BusMonitor, direction),
    EMULATORS.filter(isEmulatorRunning).flatMap((emulator) => getAudioStreams(emulator, direction)),
  );
}

import { useStore } from 'zustand';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isMonitor } from '~/shared/names';
import { getChannelLimit } from '~/ui/audio/free-channel';
import { socket } from '~/ui/bridge/bridge';
import { getAudioControls, updateAudioControls, useAudioControls } from '~/ui/state/audio/controls-status';
import type { StartedRoute } from '~/ui/state/audio/route-request';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { AudioChannelsStatus } from '~/ui/state/device/audio-channels';
import { deviceStore, updateAudioChannels } from '~/ui/state/device/store';
import { EMULATORS, useEmulatorAudio, useEmulatorsRunning } from '~/ui/state/emulator/store';
import { useMonitorAudioStreams } from '~/ui/state/monitor/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { assignChannels, type EditedStream, type Edits, getChannels, sendChannels } from './edits';

const { USB } = RouteTypes;
const { SinkAudioData } = AudioFunctionType;
const { BusMonitor } = FunctionId;

/** The streams on the route, and who can have which of its channels. A channel carries one stream, of whatever function. */
export function useSinkRoute(id: FunctionId, route: StartedRoute, edits: Edits) {
  const controls = useAudioControls(id, SinkAudioData);
  const foreign = useForeignChannels(id, route);
  const limit = getChannelLimit(route, SinkAudioData);
  const listed = controls.getAllSelectedStreams(route).filter(({ isChecked }) => isChecked);
  const isEdited = (streamId: number) => edits.channels?.has(streamId) ?? false;
  const kept = listed.filter(({ streamId }) => !isEdited(streamId)).flatMap(getChannels);
  const streams = listed.map((stream): EditedStream => {
    const { streamId, name } = stream;
    const edited = edits.channels?.get(streamId);
    // Somebody else may have got the channel since the user chose it.
    const channels = edited?.filter((channel) => !foreign.has(channel) && !kept.includes(channel));
    return { streamId, name, channels: channels ?? getChannels(stream) };
  });
  const isLocked = route === USB && controls.getFileEnable(); // files are recorded by way of USB

  /** Why the stream can neither get the channel nor give it away. */
  function findObstacle({ streamId }: EditedStream, channel: number) {
    if (foreign.has(channel)) return isMonitor(id) ? 'Used by Emulator' : 'Used by Monitor';
    const isTaken = streams.some((each) => each.streamId !== streamId && each.channels.includes(channel));
    return isTaken || isLocked ? 'Channel already in use' : undefined;
  }

  return { streams, channels: Array.from({ length: limit }, (_, channel) => channel), findObstacle };
}

/** What other functions have of the route. A recording takes USB channels by itself; only the analyzer tells of them. */
function useForeignChannels(id: FunctionId, route: StartedRoute) {
  const used = new AudioChannelsStatus(useStore(deviceStore, ({ audioChannels }) => audioChannels));
  useMonitorAudioStreams();
  useEmulatorAudio();
  const running = useEmulatorsRunning();
  const others = [BusMonitor, ...EMULATORS.filter((_, index) => running[index])].filter((other) => other !== id);
  const reported = others
    .flatMap((other) => getAudioStreams(other, SinkAudioData))
    .flatMap(({ streamUsed }) => (route === USB && streamUsed?.USB.Channel) || []);
  const taken = used.getUsedChannels(route).filter((channel) => used.isSameChannelUsed(route, channel, id));
  return new Set([...taken, ...reported]);
}

export function applySinkChannels(id: FunctionId, route: StartedRoute, streams: readonly EditedStream[]) {
  updateAudioChannels((channels) => {
    channels.resetRouteChannel(route, id);
    for (const channel of streams.flatMap((stream) => stream.channels)) channels.setUsedChannels(route, channel, id);
  });
  updateAudioControls(id, SinkAudioData, (controls) => {
    for (const stream of streams) assignChannels(controls, route, stream);
  });
  sendChannels(id, SinkAudioData, route);
}

/** Has the monitor save exactly these streams in standalone sessions. */
export function applyStandaloneStreams(streamIds: readonly number[]) {
  updateAudioControls(BusMonitor, SinkAudioData, (controls) => controls.addBmsaStreams(streamIds));
  const rows = new Map(getAudioStreams(BusMonitor, SinkAudioData).map((stream) => [stream.streamId, stream]));
  const selected = getAudioControls(BusMonitor, SinkAudioData)
    .getBmsaSelectedStreams()
    .flatMap(({ isChecked, streamId }) => (isChecked && rows.get(streamId)) || []);
  const getHandles = (isUp: boolean) =>
    selected.filter(({ direction }) => (direction === 'UP') === isUp).map(({ streamHandle }) => streamHandle);
  const [up, down] = [getHandles(true), getHandles(false)];
  socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_SETUP, getCurrentPM(BusMonitor), up, down, up.length, down.length);
}

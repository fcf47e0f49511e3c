import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isMonitor } from '~/shared/names';
import { useAudioStreams } from '~/ui/audio/function';
import { socket } from '~/ui/bridge/bridge';
import {
  audioStore,
  FUNCTIONS_WITH_AUDIO,
  getAudioSide,
  type StartedRoute,
  useAudioSide,
} from '~/ui/state/audio/store';
import { findUse, getChannelLimit, getTakenOutputs } from '~/ui/state/audio/uses';
import { changeStandalone } from '~/ui/state/monitor/standalone';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import type { EditedStream, Edits } from './edits';

const { USB } = RouteTypes;
const { SinkAudioData } = AudioFunctionType;
const { BusMonitor } = FunctionId;

/** The streams on the route, and who can have which of its channels. A channel carries one stream, of whatever function. */
export function useSinkRoute(id: FunctionId, route: StartedRoute, edits: Edits) {
  const audio = useAudioSide(id, SinkAudioData);
  const others = FUNCTIONS_WITH_AUDIO.filter((other) => other !== id);
  const foreign = useStore(
    audioStore,
    useShallow(() => getTakenOutputs(route, others)),
  );
  const limit = getChannelLimit(route);
  const listed = useAudioStreams(id, SinkAudioData).flatMap(({ streamId, name }) => {
    const use = findUse(audio, route, streamId);
    return use ? [{ streamId, name, channels: use.channels }] : [];
  });
  const kept = listed.filter(({ streamId }) => !edits.channels?.has(streamId)).flatMap(({ channels }) => channels);
  const streams = listed.map((stream): EditedStream => {
    // Somebody else may have got the channel since the user chose it.
    const isFree = (channel: number) => !foreign.includes(channel) && !kept.includes(channel);
    return { ...stream, channels: edits.channels?.get(stream.streamId)?.filter(isFree) ?? stream.channels };
  });
  const isLocked = route === USB && audio.file.isRunning; // files are recorded by way of USB

  /** Why the stream can neither get the channel nor give it away. */
  function findObstacle({ streamId }: EditedStream, channel: number) {
    if (foreign.includes(channel)) return isMonitor(id) ? 'Used by Emulator' : 'Used by Monitor';
    const isTaken = streams.some((each) => each.streamId !== streamId && each.channels.includes(channel));
    return isTaken || isLocked ? 'Channel already in use' : undefined;
  }

  return { streams, channels: Array.from({ length: limit }, (_, channel) => channel), findObstacle };
}

/** Has the monitor save exactly these streams in standalone sessions. */
export function applyStandaloneStreams(streamIds: readonly number[]) {
  changeStandalone({ streams: streamIds });
  const selected = getAudioSide(BusMonitor, SinkAudioData).streams.filter(({ streamId }) =>
    streamIds.includes(streamId),
  );
  const getHandles = (isUp: boolean) =>
    selected.filter(({ direction }) => (direction === 'UP') === isUp).map(({ streamHandle }) => streamHandle);
  const [up, down] = [getHandles(true), getHandles(false)];
  socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_SETUP, getCurrentPM(BusMonitor), up, down, up.length, down.length);
}

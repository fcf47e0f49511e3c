import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { CONTROLS_TAG } from '~/ui/state/audio/controls-record';
import { type AudioControlsStatus, updateAudioControls, useAudioControls } from '~/ui/state/audio/controls-status';
import type { StartedRoute } from '~/ui/state/audio/route-request';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { assignChannels, type EditedStream, type Edits, getChannels, sendChannels } from './edits';

const { LINE_IN_OUT, SPDIF, USB } = RouteTypes;
const { SourceAudioData } = AudioFunctionType;

const CARRIERS = [LINE_IN_OUT, SPDIF, USB] as const;

/** All streams that the route could feed, and which can have what. A stream takes one channel of one route, or another use. */
export function useSourceRoute(id: FunctionId, route: StartedRoute, edits: Edits) {
  const controls = useAudioControls(id, SourceAudioData);
  const listed = controls.getAllSelectedStreams(route);
  const usedElsewhere = getUsedElsewhere(controls, route);
  const streams = listed.map((stream): EditedStream => {
    const { streamId, name } = stream;
    const held = getChannels(stream);
    const edited = edits.channels?.get(streamId) ?? held;
    // Something else may feed the stream since the user gave it a channel.
    return {
      streamId,
      name,
      channels: usedElsewhere.has(streamId) ? edited.filter((each) => held.includes(each)) : edited,
    };
  });

  /** Why the stream can't have the channel. */
  function findObstacle({ streamId, channels }: EditedStream, channel: number) {
    if (channels.length > 0 && !channels.includes(channel)) return 'Stream already assigned to another channel';
    return usedElsewhere.has(streamId) ? 'Stream already assigned to a different audio interface' : undefined;
  }

  return {
    streams,
    isCarrying: listed.some(({ isChecked }) => isChecked),
    findObstacle,
    isUsed: ({ streamId, channels }: EditedStream) => channels.length > 0 || usedElsewhere.get(streamId) === true,
  };
}

/** By stream: whether the use counts as one for "Hide used streams", which a tone that is still being set up does not. */
function getUsedElsewhere(controls: AudioControlsStatus, route: StartedRoute) {
  const routed = CARRIERS.filter((other) => other !== route)
    .flatMap((other) => controls.getAllSelectedStreams(other))
    .filter((stream) => getChannels(stream).length > 0);
  const played = controls.getFileCheckedSelectedStreams();
  return new Map([
    ...controls.getAllToneStreams().map(({ streamId, channel }) => [streamId, channel !== -1] as const),
    ...controls.getAllLoopbackSourceStreams().map((streamId) => [streamId, true] as const),
    ...[...routed, ...played].map(({ streamId }) => [streamId, true] as const),
  ]);
}

/** Puts the streams that have got a channel on the route, and takes off those that have lost theirs. */
export function applySourceChannels(id: FunctionId, route: StartedRoute, streams: readonly EditedStream[]) {
  const names = new Map(getAudioStreams(id, SourceAudioData).map(({ streamId, name }) => [streamId, name]));
  updateAudioControls(id, SourceAudioData, (controls) => {
    const carried = controls.getAllSelectedStreams(route).filter(({ isChecked }) => isChecked);
    const before = new Set(carried.map(({ streamId }) => streamId));
    for (const stream of streams) {
      const { streamId, channels } = stream;
      if (channels.length > 0) {
        const isKnown = assignChannels(controls, route, stream);
        const name = names.get(streamId) ?? `Stream ${streamId}`;
        if (!isKnown) controls.addUserSelectedStream(streamId, name, CONTROLS_TAG[route]!, channels[0], route);
      } else if (before.has(streamId)) {
        controls.removeUserSelectedStream(streamId, route);
        controls.removeStreams(route, streamId);
      }
    }
  });
  sendChannels(id, SourceAudioData, route);
}

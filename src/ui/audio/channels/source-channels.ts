import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { useAudioStreams } from '~/ui/audio/function';
import { type StartedRoute, useAudioSide } from '~/ui/state/audio/store';
import { findFeed } from '~/ui/state/audio/uses';
import type { EditedStream, Edits } from './edits';

const { SourceAudioData } = AudioFunctionType;

/** All streams that the route could feed, and which can have what. A stream takes one channel of one route, or another use. */
export function useSourceRoute(id: FunctionId, route: StartedRoute, edits: Edits) {
  const audio = useAudioSide(id, SourceAudioData);
  const uses = audio.uses.filter((use) => use.route === route); // without those of a file, which is played by way of USB
  const findOwnUse = (streamId: number) => uses.find((use) => use.streamId === streamId);
  const isFedElsewhere = ({ streamId }: Pick<EditedStream, 'streamId'>) =>
    !findOwnUse(streamId) && findFeed(audio, streamId) !== undefined;
  const streams = useAudioStreams(id, SourceAudioData).map(({ streamId, name }): EditedStream => {
    const held = findOwnUse(streamId)?.channels ?? [];
    // Something else may feed the stream since the user gave it a channel.
    const edited = isFedElsewhere({ streamId }) ? undefined : edits.channels?.get(streamId);
    return { streamId, name, channels: edited ?? held };
  });

  /** Why the stream can't have the channel. */
  function findObstacle({ streamId, channels }: EditedStream, channel: number) {
    if (channels.length > 0 && !channels.includes(channel)) return 'Stream already assigned to another channel';
    return isFedElsewhere({ streamId }) ? 'Stream already assigned to a different audio interface' : undefined;
  }

  return {
    streams,
    isCarrying: uses.length > 0,
    findObstacle,
    isUsed: (stream: EditedStream) => stream.channels.length > 0 || isFedElsewhere(stream),
  };
}

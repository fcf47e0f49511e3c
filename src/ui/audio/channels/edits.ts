import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { requestRoute } from '~/ui/state/audio/route-request';
import { type StartedRoute, updateAudioSide } from '~/ui/state/audio/store';
import { setUse } from '~/ui/state/audio/uses';

/** The channels of line and SPDIF; those of USB go by number. */
export const STEREO = ['Left', 'Right'];

/** Most channels that one route can give away. */
export const MAX_TOTAL_STREAMS = 119;

/**
 * What the user has done on the shown route since it was applied last. It lies over what the stores have, so that the table
 * shows the truth for all streams that the user has left alone, whatever answers come in meanwhile.
 */
export interface Edits {
  /** By stream; in the order in which the user gave them. None while nothing was changed. */
  channels?: ReadonlyMap<number, readonly number[]>;
  /** The last try to add something met the limit. */
  isFull: boolean;
  /** Place of the first USB channel in the table. */
  firstShown: number;
}

export const NO_EDITS: Edits = { isFull: false, firstShown: 0 };

/** A stream that can have channels of the route, with those that it has or is to get. */
export interface EditedStream {
  streamId: number;
  name: string;
  channels: readonly number[];
}

export function countChannels(streams: readonly EditedStream[]) {
  return streams.reduce((count, { channels }) => count + channels.length, 0);
}

export function changeChannels(edits: Edits, changed: readonly Omit<EditedStream, 'name'>[]): Edits {
  const changes = changed.map(({ streamId, channels }) => [streamId, channels] as const);
  return { ...edits, channels: new Map([...(edits.channels ?? []), ...changes]), isFull: false };
}

/** Gives the stream the channel or takes it away; `streams` are all of the route. */
export function toggleChannel(
  edits: Edits,
  streams: readonly EditedStream[],
  { streamId, channels }: EditedStream,
  channel: number,
): Edits {
  if (channels.includes(channel)) {
    return changeChannels(edits, [{ streamId, channels: channels.filter((each) => each !== channel) }]);
  }
  if (countChannels(streams) >= MAX_TOTAL_STREAMS) return { ...edits, isFull: true };
  return changeChannels(edits, [{ streamId, channels: [...channels, channel] }]);
}

/** Gives the streams exactly these channels. Without any a stream leaves the route. */
export function applyChannels(
  id: FunctionId,
  side: AudioFunctionType,
  route: StartedRoute,
  streams: readonly EditedStream[],
) {
  updateAudioSide(id, side, (audio) => {
    for (const { streamId, channels } of streams) {
      setUse(audio, route, streamId, channels.length > 0 ? channels : undefined);
    }
  });
  requestRoute(id, side, route);
}

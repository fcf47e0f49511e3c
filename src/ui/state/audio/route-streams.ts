import type { AudioSelectedStreamInfo, AudioStream } from '~/shared/audio';
import { getStreamName } from '~/shared/audio-streams';
import { RouteTypes } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import type { StreamAlias } from '~/shared/project';

/**
 * Every route has a list of the streams that can be put on it. These functions keep it in step with what the analyzer
 * reports, and answer with the same list when nothing is different.
 */

type RouteStreams = AudioSelectedStreamInfo[];

/** The rows of a stream table by id, with the names that the user knows them by. */
type OfferedStreams = ReadonlyMap<number, { stream: AudioStream; name: string }>;

/** What the analyzer calls the routes. It does not report standalone recording here. */
const USES: Partial<Record<RouteTypes, 'Line' | 'SPDIF' | 'USB' | 'File'>> = {
  [RouteTypes.LINE_IN_OUT]: 'Line',
  [RouteTypes.SPDIF]: 'SPDIF',
  [RouteTypes.USB]: 'USB',
  [RouteTypes.FILE]: 'File',
};

export function getOfferedStreams(streams: readonly AudioStream[], aliases: readonly StreamAlias[]): OfferedStreams {
  const rows = streams.filter(({ streamId }) => streamId !== -1).sort((a, b) => a.streamId - b.streamId);
  return new Map(rows.map((stream) => [stream.streamId, { stream, name: getStreamName(stream, aliases) }]));
}

/** Drops the streams that are gone, and adds new ones as the analyzer uses them. The others stay as the user has put them. */
export function updateRouteStreams(listed: RouteStreams, route: RouteTypes, offered: OfferedStreams) {
  const kept = listed.flatMap((entry) => {
    const found = offered.get(entry.streamId);
    if (!found) return [];
    const { name, stream } = found;
    const isSame = entry.name === name && entry.streamHandle === stream.streamHandle;
    return [isSame ? entry : { ...entry, name, streamHandle: stream.streamHandle }];
  });
  const known = new Set(listed.map(({ streamId }) => streamId));
  const added = [...offered.values()]
    .filter(({ stream }) => !known.has(stream.streamId))
    .map(({ stream, name }) => toRouteStream(stream, name, getUsedChannels(stream, route)));
  return keepSame(listed, [...kept, ...added]);
}

/** A recording takes and frees USB channels by itself. */
export function takeUsbChannels(listed: RouteStreams, offered: OfferedStreams) {
  const taken = listed.map((entry) => {
    const channels = offered.get(entry.streamId)?.stream.streamUsed?.USB.Channel;
    const isSame = !channels || (entry.channel === (channels[0] ?? -1) && areArraysEqual(entry.allChannel, channels));
    return isSame ? entry : { ...entry, ...select(channels) };
  });
  return keepSame(listed, taken);
}

export function toRouteStream(stream: AudioStream, name: string, channels: readonly number[]): AudioSelectedStreamInfo {
  const { streamId, streamHandle, direction, busSlots, channelNum } = stream;
  const slotNum = busSlots ?? channelNum ?? -1;
  return { streamId, name, streamHandle, direction: direction === 'DOWN' ? 0 : 1, slotNum, ...select(channels) };
}

function select(channels: readonly number[]) {
  return { isChecked: channels.length > 0, channel: channels[0] ?? -1, allChannel: [...channels] };
}

function getUsedChannels({ streamUsed }: AudioStream, route: RouteTypes) {
  const use = USES[route];
  if (!use || !streamUsed) return [];
  const isRecorded = streamUsed.File.Channel.length > 0;
  return use === 'USB' && isRecorded ? [] : streamUsed[use].Channel;
}

function keepSame(listed: RouteStreams, next: RouteStreams) {
  return next.length === listed.length && next.every((entry, index) => entry === listed[index]) ? listed : next;
}

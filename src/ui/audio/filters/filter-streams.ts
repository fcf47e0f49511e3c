import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, type FunctionId, streamTypes } from '~/shared/enums';
import {
  audioFilterCategories,
  type ColumnFilter,
  compileFilters,
  type FilterArray,
  getCategoryFilters,
} from '~/shared/event-filters';
import type { streamFilterStore } from '~/ui/state/audio/filters';

const { DIRECTION, BUS_SLOT, CHANNEL, TYPE, CONTROLS, NAME } = audioFilterCategories;
const { SinkAudioData, SinkAndSource } = AudioFunctionType;

/** In the order of their filters. */
const TYPES = [streamTypes.AUDIO, streamTypes.DATA, streamTypes.ETHERNET, streamTypes.MAILBOX];

/**
 * The streams that pass the filters of their function and side, and the ids of the others. `name` has to be the one that
 * the user sees. Sinks and sources together go by the filters of the sinks.
 */
export function applyAudioStreamFilters<Stream extends AudioStream>(
  streams: Stream[],
  id: FunctionId,
  side: AudioFunctionType,
  streamFilters: ReturnType<typeof streamFilterStore.getState>['streamFilters'],
) {
  const filtered = side === SinkAndSource ? SinkAudioData : side;
  const { filters } = streamFilters[id][filtered];
  const matchedStreams = streams.filter(compileFilters(getColumnFilters(filters, filtered)));
  const matchedIds = new Set(matchedStreams.map(({ streamId }) => streamId));
  const filteredStreamIds = streams.map(({ streamId }) => streamId).filter((streamId) => !matchedIds.has(streamId));
  return { matchedStreams, filteredStreamIds };
}

function getColumnFilters(filters: FilterArray, side: AudioFunctionType): ColumnFilter<AudioStream>[] {
  return [
    ...getCategoryFilters<AudioStream>(filters[DIRECTION], 'direction', { side, matchExactly: true }),
    ...getCategoryFilters<AudioStream>(filters[BUS_SLOT], 'busSlots'),
    ...getCategoryFilters<AudioStream>(filters[CHANNEL], 'channelNum'),
    ...getCategoryFilters<AudioStream>(filters[NAME], 'name'),
    ...getCategoryFilters<AudioStream>(filters[CONTROLS], 'usedIn', { side }),
    // Unlike the others, all types together still leave out what has none.
    { column: 'type', texts: TYPES.filter((_type, index) => filters[TYPE][index].filterEnabled) },
  ];
}

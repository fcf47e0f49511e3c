import { expect, it } from 'vitest';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { audioFilterCategories } from '~/shared/event-filters';
import { makeStream } from '~/ui/audio/streams.fake';
import { streamFilterStore } from '~/ui/state/audio/filters';
import { applyAudioStreamFilters } from './filter-streams';

const { DIRECTION, BUS_SLOT, TYPE, CONTROLS, NAME, CHANNEL } = audioFilterCategories;
const { SinkAudioData: SINK, SourceAudioData: SOURCE, SinkAndSource: BOTH } = AudioFunctionType;

const streams = [
  makeStream(1, {}, { name: 'Left mic', direction: 'UP', usedIn: '\n\tLine, USB' }),
  makeStream(2, {}, { direction: 'UPDOWN', usedIn: 'Tone' }),
  makeStream(3, {}, { type: 'Data' }),
  makeStream(11, {}, { type: 'Mailbox' }),
  makeStream(-1, {}, { direction: '--', type: '--', name: 'No data available', busSlots: 0 }),
];

it.each([
  { what: 'nothing', on: {}, passes: [1, 2, 3, 11, -1] },
  { what: 'up, and not what goes both ways', on: { [DIRECTION]: [0] }, passes: [1] },
  { what: 'every direction, which is no filter', on: { [DIRECTION]: [0, 1, 2] }, passes: [1, 2, 3, 11, -1] },
  { what: 'every type, which a placeholder has not', on: { [TYPE]: [0, 1, 2, 3] }, passes: [1, 2, 3, 11] },
  { what: 'two types', on: { [TYPE]: [1, 3] }, passes: [3, 11] },
  { what: 'a part of the slot', on: { [BUS_SLOT]: [0] }, text: '1', passes: [1, 11] },
  { what: 'a range of slots', on: { [BUS_SLOT]: [0] }, text: '1-3', passes: [1, 2, 3] },
  { what: 'channels, which the monitor has not', on: { [CHANNEL]: [0] }, text: '1', passes: [] as number[] },
  { what: 'a name', on: { [NAME]: [0] }, text: 'MIC', passes: [1] },
  { what: 'a route', on: { [CONTROLS]: [0] }, passes: [1] },
  { what: 'no route', on: { [CONTROLS]: [6] }, passes: [3, 11, -1] },
  { what: 'test tones among sinks', on: { [CONTROLS]: [4] }, passes: [1, 2, 3, 11, -1] },
  { what: 'test tones among sources', on: { [CONTROLS]: [4] }, direction: SOURCE, passes: [2] },
  { what: 'sinks and sources, by the filters of the sinks', on: { [TYPE]: [1] }, direction: BOTH, passes: [3] },
])('filters by $what', ({ on, text, direction = SINK, passes }) => {
  const state = structuredClone(streamFilterStore.getInitialState().streamFilters);
  const { filters } = state[FunctionId.Emulator1]![direction === BOTH ? SINK : direction]!;
  for (const [category, entries] of Object.entries(on)) {
    for (const entry of entries) {
      const filter = filters[Number(category)]![entry]!;
      Object.assign(filter, { filterEnabled: true, filterText: text ?? filter.filterText });
    }
  }
  const result = applyAudioStreamFilters(streams, FunctionId.Emulator1, direction, state);
  expect(result.matchedStreams.map(({ streamId }) => streamId)).toEqual(passes);
  const others = streams.map(({ streamId }) => streamId).filter((streamId) => !passes.includes(streamId));
  expect(result.filteredStreamIds).toEqual(others);
});

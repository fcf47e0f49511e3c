import { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { FilterArray } from '~/shared/event-filters';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { entry, RANGE, type TableFilters, tableFilters } from '~/ui/state/table-filters';
import { FUNCTIONS_WITH_AUDIO } from './store';

/** The filters of the stream tables. */

const OF_MONITOR = { supportedFunctionIds: [FunctionId.BusMonitor, FunctionId.BusMonitor2] };
const OF_EMULATORS = { supportedFunctionIds: [FunctionId.Emulator1, FunctionId.Emulator2] };

/** By `audioFilterCategories`. */
export const defaultAudioFilter: FilterArray = [
  [entry('Up', 'up'), entry('Down', 'down'), entry('Up/Down', 'updown')],
  [entry('Bus Slots', '0', { ...RANGE, ...OF_MONITOR })],
  [entry('Channel #', '0', { ...RANGE, ...OF_EMULATORS })],
  [
    entry('Audio', 'audio', OF_MONITOR),
    entry('Data', 'data', OF_MONITOR),
    entry('Ethernet', 'ethernet', OF_MONITOR),
    entry('Mailbox', 'mailbox', OF_MONITOR),
  ],
  [
    entry('Line', 'line'),
    entry('SPDIF', 'spdif'),
    entry('USB', 'usb'),
    entry('File', 'file'),
    entry('Test Tone', 'tone', { supportedAudioFunctionTypes: [AudioFunctionType.SourceAudioData] }),
    entry('Loopback', 'loopback', OF_EMULATORS),
    entry('None', 'none'),
  ],
  [entry('Stream Name', 'Stream 0')],
];

interface StreamFilters extends TableFilters {
  /** They stand beside the table. */
  isOpen: boolean;
}

const ofOneSide: StreamFilters = { ...tableFilters(defaultAudioFilter), isOpen: false };

export const streamFilterStore = createSliceStore({
  /** By function, then sinks and sources. */
  streamFilters: FUNCTIONS_WITH_AUDIO.map(() => [ofOneSide, ofOneSide]),
});

export const useStreamFilters = sliceHook(streamFilterStore, 'streamFilters');

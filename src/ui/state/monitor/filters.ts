import { AudioFunctionType, FunctionId, NetworkType } from '../../../shared/enums';
import type { FilterArray, FilterEntry } from '../../../shared/event-filters';

/** The filters that tables start with and go back to. The records are shared: never change one in place. */

// ------------------------------------------------------------------------------------------------------- event tables

const RANGE = { allowsRangeList: true } as const;
const ONLY_VEXA_10 = { supportedNetworks: [NetworkType.Vexa_10] };
const ONLY_VEXA_20 = { supportedNetworks: [NetworkType.Vexa_20] };

export function entry(filterLabel: string, filterText: string, limits: Partial<FilterEntry> = {}): FilterEntry {
  return { filterLabel, filterEnabled: false, filterText, ...limits };
}

/** Check boxes that are labelled with what they look for. */
function choices(...texts: string[]) {
  return texts.map((text) => entry(text, text));
}

/** By `monitorEventFilterCategories`. */
export const defaultEventTrafficTableFilters: FilterArray = [
  [entry('Frame', '19-2000', RANGE)],
  [
    entry('Up', 'up'),
    entry('Down', 'down'),
    entry('Up/Down', 'updown', ONLY_VEXA_20),
    entry('Other', 'other', ONLY_VEXA_20),
  ],
  [entry('Read', 'read'), entry('Write', 'write'), entry('Other', 'other', ONLY_VEXA_20)],
  [entry('Node', 'Sub')],
  [entry('Node position', '-1-4', RANGE)],
  [
    entry('I2C OD', 'i2c', ONLY_VEXA_20),
    entry('Interrupt OD', 'interrupt', ONLY_VEXA_20),
    entry('Other', 'other', ONLY_VEXA_20),
    entry('Remote Register', 'remote register', ONLY_VEXA_20),
    entry('Node', 'node', ONLY_VEXA_10),
    entry('Peripheral', 'peri', ONLY_VEXA_10),
  ],
  [entry('Reg Address', 'CTL')],
  [entry('Message', 'Error')],
  [entry('Standalone time', 'N/A', ONLY_VEXA_10)],
];

/** By `spiEventFilterCategories`. */
export const defaultSpiEventTrafficTableFilters: FilterArray = [
  [entry('Frame', '19-2000', RANGE)],
  [entry('Tunnel name', 'SPI tunnel')],
  choices('Owner', 'Responder'),
  [entry('Tunnel length', '1')],
  choices(
    'Atomic Read',
    'Atomic Write',
    'Full Duplex',
    'Full Duplex Extended',
    'Full Duplex Unlimited',
    'Bulk Write',
    'Bulk Write Extended',
    'Abort',
    'Continue',
    'End',
    'Write Complete ACK',
    'Read',
  ),
  [entry('Node', 'Sub')],
  [entry('Node position', '-1-4', RANGE)],
  [entry('Target select', '1')],
  [entry('Data length', '1')],
  [entry('Data', '0x13,0x14')],
  [entry('Message', 'Error')],
];

/** By `enetEventFilterCategories`. */
export const defaultEnetEventTrafficTableFilters: FilterArray = [
  [entry('Frame', '19-2000', RANGE)],
  [entry('Tunnel Name', 'Tunnel 0')],
  [entry('Tunnel length', '1', RANGE)],
  choices('Full Duplex', 'Half Duplex'),
  choices('Transmit', 'Invalid'),
  [entry('Node', 'Sub')],
  [entry('Node Position', '-1-4', RANGE)],
  [entry('Data Length', '1', RANGE)],
  [entry('Data', '0x13,0x14')],
  [entry('Message', 'Error')],
];

/** By `mailboxEventFilterCategories`. */
export const defaultMailboxEventTrafficTableFilters: FilterArray = [
  [entry('Frame', '19-2000', RANGE)],
  [entry('Tunnel name', 'Mailbox tunnel')],
  choices('Write', 'ACK'),
  [entry('Node', 'Sub'), entry('Broadcast', 'Broadcast')],
  [entry('Node position', '-1-4', RANGE)],
  [entry('Data length', '1')],
  [entry('Data', '0x13,0x14')],
  [entry('Message', 'Error')],
];

/** What a filter panel shows and edits. */
export interface TableFilters {
  filters: FilterArray;
  /** Which categories are expanded. */
  accordionsOpen: boolean[];
}

export function tableFilters(filters: FilterArray): TableFilters {
  return { filters, accordionsOpen: filters.map(() => false) };
}

/** At most one of the two side panels is open. */
export const defaultEventTrafficFilters = {
  ...tableFilters(defaultEventTrafficTableFilters),
  eventFilterOpen: false,
  eventStatisticsOpen: false,
};
export const defaultSpiEventTrafficFilters = {
  ...tableFilters(defaultSpiEventTrafficTableFilters),
  spiFilterOpen: false,
};
export const defaultEnetEventTrafficFilters = {
  ...tableFilters(defaultEnetEventTrafficTableFilters),
  enetFilterOpen: false,
};
export const defaultMailboxEventTrafficFilters = {
  ...tableFilters(defaultMailboxEventTrafficTableFilters),
  mailboxFilterOpen: false,
};

// By function id: the bus monitor alone
export const defaultEventTrafficState = [{ eventsFilters: defaultEventTrafficFilters }];
export const defaultSpiEventTrafficState = [{ eventsFilters: defaultSpiEventTrafficFilters }];
export const defaultEnetEventTrafficState = [{ eventsFilters: defaultEnetEventTrafficFilters }];
export const defaultMailboxEventTrafficState = [{ eventsFilters: defaultMailboxEventTrafficFilters }];

// ------------------------------------------------------------------------------------------------------ stream tables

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

export interface AudioTableFilters extends TableFilters {
  audioFilterOpen: boolean;
}

const audioTableFilters: AudioTableFilters = { ...tableFilters(defaultAudioFilter), audioFilterOpen: false };

// By direction; the monitor only listens
export const defaultAudioTrafficFilters = [audioTableFilters];
export const defaultSinkSourceAudioTrafficFilters = [audioTableFilters, audioTableFilters, audioTableFilters];

/** By function id. */
export const defaultAudioTrafficState = [
  { audioFilters: defaultAudioTrafficFilters },
  { audioFilters: defaultSinkSourceAudioTrafficFilters },
  { audioFilters: defaultSinkSourceAudioTrafficFilters },
];

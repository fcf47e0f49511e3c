import { expect, it } from 'vitest';
import { NetworkType } from '~/shared/enums';
import {
  defaultBusEvents,
  defaultEnetBusEvents,
  defaultMailboxBusEvents,
  defaultSpiBusEvents,
  newCaptureBusEvent,
  newCaptureSpiBusEvent,
} from '~/shared/events';
import { compileEventFilters } from '~/ui/common/events/EventTable';
import type { EventRow } from '~/ui/common/events/event-kind';
import { defaultLogEvents } from '~/ui/state/emulator/log-rows';
import { EVENT_TABLES, type EventTableKey } from '~/ui/state/events';
import { traceEvents } from './bus-table';

const { Vexa_10, Vexa_20 } = NetworkType;

/** By category: the text that is typed, or the labels that are ticked. */
type Wanted = Record<string, string | string[]>;

function rowsShown(table: EventTableKey, eventFormat: NetworkType, wanted: Wanted, rows: EventRow[]) {
  const filters = EVENT_TABLES[table].filters.map(({ label, entries }) =>
    entries.map((entry) => {
      const choice = wanted[label];
      if (typeof choice === 'string') return { ...entry, filterEnabled: true, filterText: choice };
      return { ...entry, filterEnabled: choice?.includes(entry.filterLabel) ?? false };
    }),
  );
  return rows.filter(compileEventFilters(table, filters, eventFormat));
}

const trace = (field: string, value: string | number) => ({ ...defaultBusEvents[0], [field]: value });
const traceAt = (nodePosition: string, frame: string) => ({ ...defaultBusEvents[0], nodePosition, frame });
const log = (field: string, value: string) => ({ ...defaultLogEvents[0], [field]: value });
const spi = (field: string, value: string | number) => ({ ...defaultSpiBusEvents[0], [field]: value });
const enet = (field: string, value: string) => ({ ...defaultEnetBusEvents[0], [field]: value });
const mailbox = (field: string, value: string) => ({ ...defaultMailboxBusEvents[0], [field]: value });

it.each<{
  name: string;
  table: EventTableKey;
  format?: NetworkType;
  wanted: Wanted;
  shown: EventRow[];
  hidden: EventRow[];
}>([
  {
    name: 'whole directions, in any case',
    table: 'busEvents',
    wanted: { Direction: ['Up'] },
    shown: [trace('direction', 'UP')],
    hidden: [trace('direction', 'UPDOWN'), trace('direction', 'DOWN'), newCaptureBusEvent],
  },
  {
    name: 'every direction but the unticked ones',
    table: 'busEvents',
    wanted: { Direction: ['Up', 'Up/Down', 'Other'] },
    shown: [trace('direction', 'UP'), trace('direction', 'UPDOWN'), newCaptureBusEvent],
    hidden: [trace('direction', 'DOWN')],
  },
  {
    name: 'types by a part of them',
    table: 'busEvents',
    wanted: { Type: ['I2C OD'] },
    shown: [trace('type', 'I2C Over Distance')],
    hidden: [trace('type', 'Remote Register')],
  },
  {
    name: 'types of the other generation as if they were not ticked',
    table: 'busEvents',
    format: Vexa_10,
    wanted: { Type: ['I2C OD', 'Peripheral'] },
    shown: [trace('type', 'PERI')],
    hidden: [trace('type', 'I2C Over Distance'), trace('type', 'NODE')],
  },
  {
    name: 'positions from the main node on, and frames in a list',
    table: 'busEvents',
    wanted: { 'Node Position': '-1-4', Frame: '7, 10-12' },
    shown: [traceAt('-1', '7'), traceAt('4', '12')],
    hidden: [traceAt('5', '7'), traceAt('0', '70')],
  },
  {
    name: 'positions in a log, also where they are written in hexadecimal',
    table: 'emulator1Log',
    wanted: { 'Node Position': '10' },
    shown: [log('nodePosition', '0A'), log('nodePosition', '10')],
    hidden: [log('nodePosition', '01'), log('nodePosition', '0B')],
  },
  {
    name: 'a range and a list of such positions',
    table: 'emulator1Log',
    wanted: { 'Node Position': '-1-4, 0C' },
    shown: [log('nodePosition', '-1'), log('nodePosition', '04'), log('nodePosition', '12')],
    hidden: [log('nodePosition', '0A'), log('nodePosition', '5')],
  },
  {
    name: 'whole SPI commands',
    table: 'spiEvents',
    wanted: { Command: ['Full Duplex'] },
    shown: [spi('command', 'Full Duplex')],
    hidden: [spi('command', 'Full Duplex Extended'), newCaptureSpiBusEvent],
  },
  {
    name: 'Ethernet commands by their short names',
    table: 'enetEvents',
    wanted: { Command: ['Transmit'] },
    shown: [enet('commandStr', 'ENET Transmit')],
    hidden: [enet('commandStr', 'Invalid/Corrupt')],
  },
  {
    name: 'a length that holds the typed one, where no range is allowed',
    table: 'spiEvents',
    wanted: { 'Tunnel Length': '1', Message: '' },
    shown: [spi('tunnelLength', 1), spi('tunnelLength', 21)],
    hidden: [spi('tunnelLength', 2)],
  },
  {
    name: 'mailbox events of single nodes, whatever their names are',
    table: 'mailboxEvents',
    wanted: { Node: ['Node'] },
    shown: [mailbox('nodeName', '2: Sub2'), mailbox('nodeName', 'Amplifier')],
    hidden: [mailbox('nodeName', '128: Broadcast')],
  },
  {
    name: 'mailbox broadcasts',
    table: 'mailboxEvents',
    wanted: { Node: ['Broadcast'] },
    shown: [mailbox('nodeName', '128: Broadcast')],
    hidden: [mailbox('nodeName', '2: Sub2')],
  },
])('filters $name', ({ table, format = Vexa_20, wanted, shown, hidden }) => {
  expect(rowsShown(table, format, wanted, [...shown, ...hidden])).toEqual(shown);
});

it('offers the filters for the newest capture', () => {
  const playedBehind = [1, 1, 0, 2, 0].map((formatType) => trace('formatType', formatType));
  expect(traceEvents.getEventFormat!(playedBehind)).toBe(Vexa_20);
});

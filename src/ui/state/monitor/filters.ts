import { NetworkType } from '~/shared/enums';
import type { BusEventRow, EnetEventRow, MailboxEventRow, SpiEventRow } from '~/shared/events';
import { choices, entry, RANGE, type TableFilter } from '~/ui/state/table-filters';

const ONLY_VEXA_10 = { supportedNetworks: [NetworkType.Vexa_10] };
const ONLY_VEXA_20 = { supportedNetworks: [NetworkType.Vexa_20] };
const oneColumn = () => 1;

export const busEventFilters: TableFilter<BusEventRow>[] = [
  { label: 'Frame', column: 'frame', entries: [entry('Frame', '19-2000', RANGE)] },
  {
    label: 'Direction',
    column: 'direction',
    entries: [
      entry('Up', 'up'),
      entry('Down', 'down'),
      entry('Up/Down', 'updown', ONLY_VEXA_20),
      entry('Other', 'other', ONLY_VEXA_20),
    ],
  },
  {
    label: 'Access',
    column: 'access',
    entries: [entry('Read', 'read'), entry('Write', 'write'), entry('Other', 'other', ONLY_VEXA_20)],
    gridColumns: (eventFormat) => (eventFormat === NetworkType.Vexa_20 ? 3 : 2),
  },
  { label: 'Node', column: 'nodeId', entries: [entry('Node', 'Sub')] },
  { label: 'Node Position', column: 'nodePosition', entries: [entry('Node position', '-1-4', RANGE)] },
  {
    label: 'Type',
    column: 'type',
    entries: [
      entry('I2C OD', 'i2c', ONLY_VEXA_20),
      entry('Interrupt OD', 'interrupt', ONLY_VEXA_20),
      entry('Other', 'other', ONLY_VEXA_20),
      entry('Remote Register', 'remote register', ONLY_VEXA_20),
      entry('Node', 'node', ONLY_VEXA_10),
      entry('Peripheral', 'peri', ONLY_VEXA_10),
    ],
    matchesPart: true,
  },
  { label: 'Reg Address', column: 'address', entries: [entry('Reg Address', 'CTL')] },
  { label: 'Message', column: 'message', entries: [entry('Message', 'Error')] },
  {
    label: 'Standalone Time',
    column: 'standaloneTimestamp',
    entries: [entry('Standalone time', 'N/A', ONLY_VEXA_10)],
  },
];

export const spiEventFilters: TableFilter<SpiEventRow>[] = [
  { label: 'Frame', column: 'frame', entries: [entry('Frame', '19-2000', RANGE)] },
  { label: 'Tunnel Name', column: 'tunnelName', entries: [entry('Tunnel name', 'SPI tunnel')] },
  { label: 'Source', column: 'source', entries: choices('Owner', 'Responder') },
  { label: 'Tunnel Length', column: 'tunnelLength', entries: [entry('Tunnel length', '1')] },
  {
    label: 'Command',
    column: 'command',
    entries: choices(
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
    gridColumns: oneColumn,
  },
  { label: 'Node', column: 'nodeName', entries: [entry('Node', 'Sub')] },
  { label: 'Node Position', column: 'nodeNumber', entries: [entry('Node position', '-1-4', RANGE)] },
  { label: 'Target Select', column: 'targetSelect', entries: [entry('Target select', '1')] },
  { label: 'Data Length', column: 'dataLength', entries: [entry('Data length', '1')] },
  { label: 'Data', column: 'data', entries: [entry('Data', '0x13,0x14')] },
  { label: 'Message', column: 'message', entries: [entry('Message', 'Error')] },
];

export const enetEventFilters: TableFilter<EnetEventRow>[] = [
  { label: 'Frame', column: 'frame', entries: [entry('Frame', '19-2000', RANGE)] },
  { label: 'Tunnel Name', column: 'tunnelName', entries: [entry('Tunnel Name', 'Tunnel 0')] },
  { label: 'Tunnel Length', column: 'tunnelLength', entries: [entry('Tunnel length', '1', RANGE)] },
  {
    label: 'Tunnel Mode',
    column: 'tunnelMode',
    entries: choices('Full Duplex', 'Half Duplex'),
    gridColumns: oneColumn,
  },
  {
    label: 'Command',
    column: 'commandStr',
    entries: choices('Transmit', 'Invalid'),
    matchesPart: true, // "ENET Transmit"
    gridColumns: oneColumn,
  },
  { label: 'Node', column: 'nodeName', entries: [entry('Node', 'Sub')] },
  { label: 'Node Position', column: 'nodeNumber', entries: [entry('Node Position', '-1-4', RANGE)] },
  { label: 'Data Length', column: 'payloadLen', entries: [entry('Data Length', '1', RANGE)] },
  { label: 'Data', column: 'data', entries: [entry('Data', '0x13,0x14')] },
  { label: 'Message', column: 'message', entries: [entry('Message', 'Error')] },
];

export const mailboxEventFilters: TableFilter<MailboxEventRow>[] = [
  { label: 'Frame', column: 'frame', entries: [entry('Frame', '19-2000', RANGE)] },
  { label: 'Tunnel Name', column: 'tunnelName', entries: [entry('Tunnel name', 'Mailbox tunnel')] },
  { label: 'Command', column: 'commandType', entries: choices('Write', 'ACK'), gridColumns: oneColumn },
  {
    label: 'Node',
    column: 'nodeName',
    entries: [entry('Node', 'other'), entry('Broadcast', 'Broadcast')], // network files give nodes any name
    matchesPart: true,
  },
  { label: 'Node Position', column: 'nodeNumber', entries: [entry('Node position', '-1-4', RANGE)] },
  { label: 'Data Length', column: 'payloadLen', entries: [entry('Data length', '1')] },
  { label: 'Data', column: 'data', entries: [entry('Data', '0x13,0x14')] },
  { label: 'Message', column: 'message', entries: [entry('Message', 'Error')] },
];

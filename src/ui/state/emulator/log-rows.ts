import { FunctionId } from '~/shared/enums';
import type { EmulatorLogRow } from '~/shared/events';
import { entry, RANGE, type TableFilter } from '~/ui/state/table-filters';

/** The configuration log of an emulator: what its network's registers and peripherals were asked. */

/** The data of the row that an empty log shows. */
export const NO_LOG_DATA = 'No log data available';

export const defaultLogEvents: EmulatorLogRow[] = [
  {
    functionId: FunctionId.Emulator1,
    logNum: 0,
    date: 0,
    timestamp: '0',
    timeUs: 0,
    protocol: '--',
    access: '--',
    node: '--',
    nodePosition: '--',
    type: '--',
    address: '--',
    periAddress: '--',
    bytes: '--',
    data: NO_LOG_DATA,
    status: '--',
  },
];

/** Rows of an emulated sub node hold two hexadecimal digits, "0A" for node 10, and those of a main node decimals. */
function toDecimal(position: string) {
  return /^0[\da-f]$/i.test(position) ? String(Number.parseInt(position, 16)) : position;
}

export const logEventFilters: TableFilter<EmulatorLogRow>[] = [
  { label: 'Time', column: 'timestamp', entries: [entry('Timestamp', '0')] },
  { label: 'Protocol', column: 'protocol', entries: [entry('I2C', 'i2c'), entry('SPI', 'spi')] },
  { label: 'Access', column: 'access', entries: [entry('Read', 'read'), entry('Write', 'write')], matchesPart: true },
  { label: 'Node', column: 'node', entries: [entry('Node', 'Main')] },
  {
    label: 'Node Position',
    column: 'nodePosition',
    entries: [entry('Node position', '-1-4', RANGE)],
    read: toDecimal,
  },
  { label: 'Type', column: 'type', entries: [entry('Node', 'node'), entry('Peripheral', 'peri')], matchesPart: true },
  { label: 'Reg Address', column: 'address', entries: [entry('Reg Address', 'CTL')] },
  { label: 'Bytes', column: 'bytes', entries: [entry('Bytes', '1')] },
  { label: 'Data', column: 'data', entries: [entry('Data', '0x00')] },
  { label: 'Status', column: 'status', entries: [entry('Status', 'SUCCESS')] },
];

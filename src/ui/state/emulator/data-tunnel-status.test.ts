import { expect, it } from 'vitest';
import {
  countActiveFilters,
  defaultDataTunnelsState,
  getOwnerControl,
  getResponderControl,
} from './data-tunnel-status';

const initial = defaultDataTunnelsState[0]!;

it.each([
  { bytes: '0x1,0x2,0xFf', writeData: [1, 2, 255] },
  { bytes: ' 0x01 0x02  3', writeData: [1, 2, 3] },
  { bytes: 'A0B1', writeData: [160, 177] },
  { bytes: 'ABC', writeData: [10, 188] },
])('sends $bytes as $writeData', ({ bytes, writeData }) => {
  const { transaction } = getOwnerControl({ ...initial, bytes });
  expect(transaction).toMatchObject({ writeData, numWriteBytes: writeData.length });
});

it('asks for transfers in the words of the analyzer', () => {
  const settings = { transferMode: 'bulk-extended', asserted: true, spiPeriSelect: '12', numReadBytes: '' };
  expect(getOwnerControl({ ...initial, ...settings }).transaction).toMatchObject({
    transactionMode: 'bulk',
    ssPeri: 12,
    numReadBytes: 0,
    config: { ssStayAsserted: 1, writeMode: 'write' },
  });
  expect(getResponderControl(initial)).toMatchObject({ patternLength: 8, pattern: [1, 2, 3, 4, 5, 6, 7, 8] });
});

it('counts the filters that hide something', () => {
  const count = (filters: object) => countActiveFilters({ ...initial.dataTunnelFilters, ...filters });
  expect(count({})).toBe(0);
  expect(count({ directionUp: false, busSlotsEnable: true, busSlot: '3' })).toBe(2);
  expect(count({ busSlotsEnable: true, busSlot: '' })).toBe(0);
});

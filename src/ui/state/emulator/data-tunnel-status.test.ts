import { produce } from 'immer';
import { expect, it } from 'vitest';
import { FunctionId } from '~/shared/enums';
import { DataTunnelsStatus, defaultDataTunnelsState } from './data-tunnel-status';

const { Emulator2 } = FunctionId;

function tunnel(change: (draft: DataTunnelsStatus) => void = () => {}) {
  const records = produce(defaultDataTunnelsState, (draft) => {
    change(new DataTunnelsStatus(draft, Emulator2));
  });
  return new DataTunnelsStatus(records, Emulator2);
}

it.each([
  { bytes: '0x1,0x2,0xFf', writeData: [1, 2, 255] },
  { bytes: ' 0x01 0x02  3', writeData: [1, 2, 3] },
  { bytes: 'A0B1', writeData: [160, 177] },
  { bytes: 'ABC', writeData: [10, 188] },
])('sends $bytes as $writeData', ({ bytes, writeData }) => {
  const { transaction } = tunnel((draft) => draft.setBytes(bytes)).getOwnerControl();
  expect(transaction).toMatchObject({ writeData, numWriteBytes: writeData.length });
});

it('asks for transfers in the words of the analyzer', () => {
  const owner = tunnel((draft) => {
    draft.setTransferMode('bulk-extended');
    draft.setAsserted(true);
    draft.setSpiPeriSelect('12');
    draft.setNumReadBytes('');
  });
  expect(owner.getOwnerControl().transaction).toMatchObject({
    transactionMode: 'bulk',
    ssPeri: 12,
    numReadBytes: 0,
    config: { ssStayAsserted: 1, writeMode: 'write' },
  });
  expect(tunnel().getResponderControl()).toMatchObject({ patternLength: 8, pattern: [1, 2, 3, 4, 5, 6, 7, 8] });
});

it('counts the filters that hide something', () => {
  const count = (filters: object) =>
    tunnel((draft) => Object.assign(draft.getFilters(), filters)).getActiveFilterCount();
  expect(count({})).toBe(0);
  expect(count({ directionUp: false, busSlotsEnable: true, busSlot: '3' })).toBe(2);
  expect(count({ busSlotsEnable: true, busSlot: '' })).toBe(0);
});

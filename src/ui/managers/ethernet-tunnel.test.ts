import { afterAll, beforeEach, expect, it } from 'vitest';
import { defaultMacStatistics } from '~/shared/emulator';
import { FunctionId, PersonalityModule } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import { NO_TUNNEL } from '~/ui/state/emulator/ethernet-tunnel';
import { changeEthernetTunnel, emulatorStore, getEthernetTunnel } from '~/ui/state/emulator/store';
import { resetStore } from '~/ui/state/slices';
import { startEthernetTunnel } from './ethernet-tunnel';

const { Emulator2: id } = FunctionId;
afterAll(startEthernetTunnel());

const rows = ['00-01', '00-02', '00-03'].map((macAddr) => {
  return { functionId: FunctionId.BusMonitor, macAddr, mask: 'FF-FF', acceptFrames: 1 as const, enabled: 0 as const };
});

beforeEach(() => {
  resetStore(emulatorStore);
  const data = { retcode: 0, addressFilterTable: rows };
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS', { data, id });
  takeNotices();
});

const tunnel = () => getEthernetTunnel(id);
const statusText = () => deviceStore.getState().statusText;

it('keeps the address filter of an emulator beside what the user changes in it', () => {
  const read = rows.map((row) => ({ ...row, functionId: id }));
  expect(tunnel()).toMatchObject({ filter: read, editedFilter: read });
  const edited = read.with(1, { ...read[1]!, mask: 'FF-00' });
  changeEthernetTunnel(id, { editedFilter: edited });

  const write = (...written: object[]) =>
    hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS', {
      data: { retcode: 0, addressFilterTableRow: written as never },
      id,
    });
  write({ ...rows[1], mask: 'FF-00', filterIdx: 1 }, { ...rows[0], filterIdx: -1 }, { ...rows[0], filterIdx: 3 });
  expect(tunnel().filter).toEqual(edited);
  expect(statusText()).toBe('Emulator PM2 Ethernet Address Filter Table write successful');

  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE', { rc: 1, id });
  expect(tunnel()).toMatchObject({ filter: [], editedFilter: [] });
  expect(takeNotices()).toEqual([{ kind: 'error', message: 'Ethernet Address Filter Table retrieve failed' }]);
});

it('follows the rows that another program writes or reads, but for what the user has changed', () => {
  const [first, second, third] = rows.map((row) => ({ ...row, functionId: id }));
  changeEthernetTunnel(id, { editedFilter: [first!, { ...second!, mask: 'FF-00' }, { ...third!, enabled: 1 }] });
  const askedBy = 'script';
  const written = rows.slice(0, 2).map((row, filterIdx) => ({ ...row, macAddr: '00-09', mask: '00-00', filterIdx }));
  const answer = { data: { retcode: 0, addressFilterTableRow: written }, id, askedBy };
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS', answer);
  const filter = [first!, second!].map((row) => ({ ...row, macAddr: '00-09', mask: '00-00' }));
  const edited = [filter[0], { ...filter[1], mask: 'FF-00' }];
  expect(tunnel()).toMatchObject({
    filter: [...filter, third],
    editedFilter: [...edited, { ...third, enabled: 1 }],
  });

  const read = { retcode: 0, addressFilterTable: [...filter, { ...third!, macAddr: '00-07' }] };
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS', { data: read, id, askedBy });
  expect(tunnel().editedFilter).toEqual([...edited, { ...third, macAddr: '00-07', enabled: 1 }]);
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS', { data: read, id });
  expect(tunnel().editedFilter).toEqual(read.addressFilterTable);
});

it.each([
  {
    by: 'the user',
    end: () => hub.emit('VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS', { rtn: { retcode: 0 }, id }),
    notices: [],
  },
  {
    by: 'a new discovery',
    end: () => hub.emit('VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING', PersonalityModule.PM2, id),
    notices: [expect.stringContaining('bridge has ended')],
  },
])('bridges until $by ends it, with the filter as the analyzer has it', ({ end, notices }) => {
  const edit = () => changeEthernetTunnel(id, { editedFilter: [] });
  edit();
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS', { rtn: { retcode: 0 }, id });
  expect(tunnel().isBridging).toBe(true);
  expect(tunnel().editedFilter).toEqual(tunnel().filter);
  edit();
  end();
  expect(tunnel().isBridging).toBe(false);
  expect(tunnel().editedFilter).toEqual(tunnel().filter);
  expect(statusText()).toBe('Emulator PM2 Ethernet Bridge stop successful');
  expect(takeNoticeTexts()).toEqual(notices);
});

it('takes properties and counters in, and leaves open panels open', () => {
  changeEthernetTunnel(id, { sidePanel: 'mac' });
  const macStatistics = { ...defaultMacStatistics, numRxFrames: 5 };
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS', { data: { retcode: 0, macStatistics }, id });
  expect(tunnel()).toMatchObject({ macStatistics, sidePanel: 'mac' });

  const enetInfo = { ...NO_TUNNEL, tunnelEnabled: true, role: 'hub' };
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED', { data: { retcode: 0, enetInfo }, id });
  expect(tunnel().properties).toEqual(enetInfo);
  // A node that has none
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED', { data: { retcode: 0 }, id });
  expect(tunnel().properties).toEqual(NO_TUNNEL);

  takeNotices();
  hub.emit('VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_FAILURE', { rc: 1, id });
  expect(takeNotices()).toEqual([]);
  expect(statusText()).toBe('Emulator PM2 Ethernet Bridge Statistics refresh failed');
});

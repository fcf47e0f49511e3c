import { describe, expect, it } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { DiscStatusValues, FunctionId, PersonalityModule } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { PartNumber } from '~/shared/transceivers';
import { answerAll, emulatorBench, mainNode, pass, statusOf } from './bench.fake';

const { hub, connect } = emulatorBench();
const id = FunctionId.Emulator1;
const SECOND = 1010; // and the moment in which the analyzer answers
const {
  QEL_ANALYZER_DISCOVERY_SUCCESS: DISCOVERED,
  QEL_ANALYZER_DISCOVERY_IN_PROGRESS: SEARCHING,
  QEL_ANALYZER_DISCOVERY_FAILED: FAILED,
} = DiscStatusValues;

/** Lets the analyzer report this from now on, and the poller hear it. */
function report(discoveryStatus: DiscStatusValues) {
  controls.answer('vexaa2_sdk_emulator_status', statusOf(discoveryStatus));
  return pass(SECOND);
}

/** What has been sent about tunnels since the last look; all of it goes to everybody. */
function tunnelMessages() {
  const about = hub.sent.filter(([, key]) => /_(ENET|SPI)_/.test(key));
  hub.sent.length = 0;
  return about.map(([to, key, ...args]) => {
    expect(to).toBe('all');
    return [key.replace('VEXA_ANALYZER_EMULATOR_', ''), ...args];
  });
}

describe('after a discovery', () => {
  it('asks once for the tunnels, whatever else is reported', async () => {
    controls.answer('vexaa2_sdk_emulator_enet_info', { tunnelEnabled: false });
    await connect();
    for (const status of [SEARCHING, DISCOVERED, DISCOVERED]) await report(status);
    controls.answer('vexaa2_sdk_emulator_status', { result: 3 }); // says nothing about the network
    await pass(SECOND);
    await report(DISCOVERED);
    const found = ['ENET_PROPS_RETRIEVED', { data: { retcode: 0 }, id }];
    expect(tunnelMessages()).toEqual([found]);
    for (const status of [FAILED, DISCOVERED]) await report(status);
    expect(tunnelMessages()).toEqual([found]);
  });

  it('asks again when another start finds its network before the next look', async () => {
    controls.answer('vexaa2_sdk_emulator_enet_info', { tunnelEnabled: false });
    await connect();
    await report(DISCOVERED);
    tunnelMessages();
    await connect();
    expect(tunnelMessages()).toEqual([['ENET_PROPS_RETRIEVED', { data: { retcode: 0 }, id }]]);
  });

  it('reads table and counters of an Ethernet tunnel', async () => {
    const enetInfo = { tunnelEnabled: true, tunnelName: 'Camera' };
    const row = { macAddr: '00-1A-2B-3C-4D-5E', acceptFrames: 1, enabled: 1 };
    answerAll({
      vexaa2_sdk_emulator_enet_info: enetInfo,
      vexaa2_sdk_emulator_enet_mac_addr_filter_table_read: { addrFilters: [row] },
      vexaa2_sdk_emulator_enet_mac_stats: { numRxFrames: 5 },
    });
    await connect();
    await report(DISCOVERED);
    const table = { retcode: 0, addressFilterTable: [{ ...row, mask: '', functionId: id }] };
    expect(tunnelMessages()).toEqual([
      ['ENET_PROPS_RETRIEVED', { data: { retcode: 0, enetInfo }, id }],
      ['ENET_ADDR_FILTER_READ_SUCCESS', { data: table, id }],
      ['ENET_MAC_STATS_REFRESH_SUCCESS', { data: { retcode: 0, macStatistics: { numRxFrames: 5 } }, id }],
    ]);
  });

  it.each([
    { slots: [3, 0, 2, 5], rows: ['0 Data stream 1 DOWN 0, 1, 2', '1 Data stream 2 UP 5, 6'] },
    { slots: [0, 0, 2, 5], rows: ['0 Data stream 1 UP 5, 6'] },
    { slots: [0, 0, 0, 0], rows: ['-1 No data available -- 0'] },
  ])('lists the SPI data streams $rows', async ({ slots: [numDownSlots, downOffset, numUpSlots, upOffset], rows }) => {
    const instance = { tunnelEn: 1, tunnelType: 'initiator', numDownSlots, downOffset, numUpSlots, upOffset };
    controls.answer('vexaa2_sdk_emulator_spi_info', { numSpi: 1, spiInstances: [instance] });
    await connect({ ...mainNode, vexaTransceiver: PartNumber.QN132 });
    await report(DISCOVERED);
    const [[key, answer], ...others] = tunnelMessages() as [string, { data: { role: string; info: object[] } }][];
    expect([key, answer.data.role, others]).toEqual(['SPI_INFO_RETRIEVED', 'initiator', []]);
    const shown = answer.data.info as { [field: string]: unknown }[];
    expect(shown.map((row) => `${row.streamId} ${row.name} ${row.direction} ${row.busSlot}`)).toEqual(rows);
  });

  it.each([
    { how: 'fail' as const, messages: [['SPI_INFO_RETRIEVED', { data: { retcode: 12, role: 'unknown' }, id }]] },
    { how: 'refuse' as const, messages: [['SPI_INFO_NOT_RETRIEVED', { rc: 12, id }]] },
  ])('says what became of the SPI streams when they $how', async ({ how, messages }) => {
    controls[how]('vexaa2_sdk_emulator_spi_info', 12);
    await connect({ ...mainNode, vexaTransceiver: PartNumber.QN132 });
    await report(DISCOVERED);
    expect(tunnelMessages()).toMatchObject(messages);
  });
});

it('reports the counters of a bridge until a new discovery ends it', async () => {
  answerAll({
    vexaa2_sdk_emulator_enet_info: { tunnelEnabled: false },
    vexaa2_sdk_emulator_enet_bridge_start: undefined,
    vexaa2_sdk_emulator_enet_bridge_stats: {},
  });
  await connect();
  await report(DISCOVERED);
  void hub.request('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING', PersonalityModule.PM1, id);
  await report(FAILED);
  const counters = ['ENET_BRIDGE_STATS_SUCCESS', { data: { retcode: 0, bridgeStats: {} }, id }];
  expect(tunnelMessages().slice(1)).toEqual([['ENET_START_BRIDGING_SUCCESS', { rtn: { retcode: 0 }, id }], counters]);

  await report(DISCOVERED);
  await pass(2 * SECOND);
  expect(tunnelMessages()).toEqual([
    counters,
    ['ENET_STOP_BRIDGING', 0, id],
    ['ENET_PROPS_RETRIEVED', { data: { retcode: 0 }, id }],
  ]);
});

it('leaves a bridge alone that was started before the discovery had shown', async () => {
  answerAll({ vexaa2_sdk_emulator_enet_bridge_start: undefined, vexaa2_sdk_emulator_enet_bridge_stats: {} });
  await connect();
  void hub.request('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING', PersonalityModule.PM1, id);
  await report(DISCOVERED);
  await report(DISCOVERED);
  const messages = tunnelMessages().map(([key]) => key);
  expect(messages).not.toContain('ENET_STOP_BRIDGING');
  expect(messages.at(-1)).toBe('ENET_BRIDGE_STATS_SUCCESS');
});

it('tells a refused status from a failed one, and goes on', async () => {
  await connect();
  hub.sent.length = 0;
  controls.refuse('vexaa2_sdk_emulator_status', SDKCodes.QEL_SDK_NOT_CONNECTED);
  await pass(SECOND);
  controls.answer('vexaa2_sdk_emulator_status', { result: 3 });
  await pass(SECOND);
  const status = { retcode: 8, active: 0, discoveryStatus: 1, nodeNum: 254, emulatorType: 2 };
  expect(hub.sent.filter(([, key]) => key.endsWith('_STATUS'))).toEqual([
    ['all', 'VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id, state: { result: 8, status } }],
    ['all', 'VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS', { id, state: { result: 3 } }],
  ]);
});

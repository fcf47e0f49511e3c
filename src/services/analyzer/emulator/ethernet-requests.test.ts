import { afterEach, describe, expect, it, vi } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import type { EthernetAddressFilterWrite } from '~/shared/emulator';
import { FunctionId, PersonalityModule, PowerMode } from '~/shared/enums';
import { answerAll, callsOf, emulatorBench, mainNode, pass } from './bench.fake';

const { hub, send, connect, disconnect } = emulatorBench();
const id = FunctionId.Emulator2;
const pm = PersonalityModule.PM2;
const row: EthernetAddressFilterWrite = {
  macAddr: '00-DD-00-DD-00-DD',
  mask: '',
  acceptFrames: 1,
  enabled: 1,
  functionId: id,
  filterIdx: 4,
};

const read = () => send('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ', pm, id);
const write = () => send('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE', pm, id, [row]);
const refresh = () => send('VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH', pm, id);
const stopBridge = () => send('VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING', pm, id);
const TABLE_READ = 'vexaa2_sdk_emulator_enet_mac_addr_filter_table_read';
const TABLE_WRITE = 'vexaa2_sdk_emulator_enet_mac_addr_filter_table_write';

it.each<{
  ask: () => Promise<void>;
  call: keyof AnalyzerSdk;
  how: 'answer' | 'fail' | 'refuse';
  value?: unknown;
  sent: unknown[];
}>([
  {
    ask: read,
    call: TABLE_READ,
    how: 'answer',
    value: { addrFilters: [] },
    sent: ['ADDR_FILTER_READ_FAILURE', { rc: { retcode: 0, addressFilterTable: [] }, id }],
  },
  {
    ask: read,
    call: TABLE_READ,
    how: 'fail',
    value: 3,
    sent: ['ADDR_FILTER_READ_FAILURE', { rc: { retcode: 3, addressFilterTable: [] }, id }],
  },
  { ask: read, call: TABLE_READ, how: 'refuse', value: 8, sent: ['ADDR_FILTER_READ_FAILURE', { rc: 8, id }] },
  {
    ask: write,
    call: TABLE_WRITE,
    how: 'answer',
    value: [{ ...row, mask: undefined }],
    sent: ['ADDR_FILTER_WRITE_SUCCESS', { data: { retcode: 0, addressFilterTableRow: [row] }, id }],
  },
  { ask: write, call: TABLE_WRITE, how: 'answer', value: [], sent: ['ADDR_FILTER_WRITE_FAILURE', { rc: 0, id }] },
  {
    ask: refresh,
    call: 'vexaa2_sdk_emulator_enet_mac_stats',
    how: 'answer',
    sent: ['MAC_STATS_REFRESH_FAILURE', { rc: 0, id }],
  },
  {
    ask: stopBridge,
    call: 'vexaa2_sdk_emulator_enet_bridge_stop',
    how: 'fail',
    value: 3,
    sent: ['STOP_BRIDGING_FAILURE', { rc: 3, id }],
  },
])('answers everybody with $sent.0 when the analyzer does $how', async ({ ask, call, how, value, sent }) => {
  (controls[how] as (name: string, value: unknown) => void)(call, value);
  await ask();
  expect(callsOf(call)[0]![0]).toBe(pm);
  const [key, answer] = sent;
  expect(hub.sent).toEqual([['all', `VEXA_ANALYZER_EMULATOR_ENET_${key}`, answer]]);
});

it('reads no counters for a bridge that was answered after the stop of its emulator', async () => {
  const bridge = { ...mainNode, powerMode: PowerMode.HIGH };
  answerAll({ vexaa2_sdk_emulator_enet_bridge_start: undefined, vexaa2_sdk_emulator_enet_bridge_stats: {} });
  await connect(bridge, { id });
  const answer = controls.hold('vexaa2_sdk_emulator_enet_bridge_start');
  await send('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING', pm, id);
  await disconnect(id);
  answer.release();
  await connect(bridge, { id });
  await pass(2000);
  expect(callsOf('vexaa2_sdk_emulator_enet_bridge_stats')).toEqual([]);
});

describe('a switch of the environment', () => {
  const load = async (...switches: string[]) => {
    for (const name of switches) vi.stubEnv(name, 'true');
    vi.resetModules();
    return import('./ethernet-tunnel');
  };
  afterEach(() => {
    vi.unstubAllEnvs();
  });

  it('puts a filter table in the place of the analyzer', async () => {
    vi.stubEnv('MOCK_EMULATOR_ENET_MAC_STATISTICS', 'True'); // is off
    const tunnel = await load('MOCK_EMULATOR_ENET_ADDRESS_TABLE');
    const { addressFilterTable } = await tunnel.readAddressFilterTable(pm, id);
    expect(addressFilterTable).toHaveLength(16);
    expect(addressFilterTable[2]).toEqual({
      macAddr: 'FF-FF-FF-FF-FF-FF',
      mask: '',
      acceptFrames: 0,
      enabled: 0,
      functionId: id,
    });
    const writing = tunnel.writeAddressFilterTable(pm, [row]);
    await expect(writing).resolves.toEqual({ retcode: 0, addressFilterTableRow: [row] });
    await expect(tunnel.readMacStatistics(pm)).rejects.toMatchObject({ isRefused: true });
  });

  it('refuses one address, but only in that table', async () => {
    const { writeAddressFilterTable: writeRows } = await load(
      'MOCK_EMULATOR_ENET_ADDRESS_TABLE',
      'MOCK_ENET_ADDRESS_TABLE_REJECT_MAC_WRITE',
    );
    await expect(writeRows(pm, [row])).rejects.toMatchObject({ code: 1 });
    await expect(writeRows(pm, [{ ...row, macAddr: 'DE-AD-BE-EF-00-00' }])).resolves.toMatchObject({ retcode: 0 });
  });
});

import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';

const hub = new FakeHub();
const [withEthernet, withoutEthernet] = controls.analyzers.map(({ device }) => device);

beforeEach(() => {
  vi.useFakeTimers();
  controls.reset();
  controls.recordCalls();
  controls.answer('vexaa2_sdk_device_connect_props', 0);
  controls.answer('vexa_analyzer_device_disconnect', undefined);
  controls.answer('vexa_analyzer_device_cpu_usage', 42);
});
afterEach(async () => {
  await disconnect();
  vi.useRealTimers();
  hub.sent.length = 0;
});

async function connect(device = withoutEthernet!) {
  await hub.send('VEXA_ANALYZER_DEVICE_CONNECT', device);
}

async function disconnect() {
  await hub.send('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
}

const callsOf = (name: string) => controls.calls.filter((call) => call.name === name).length;

it('is read once a second, also after a reconnect and a second connect', async () => {
  await connect();
  expect(hub.of('VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND')).toEqual([['all', 'VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND', 42]]);
  await disconnect();
  await connect();
  await connect(withEthernet); // takes the place of the other one
  await vi.advanceTimersByTimeAsync(3000);
  expect(callsOf('vexa_analyzer_device_cpu_usage')).toBe(1 + 1 + 4);
});

it.each([
  { how: 'fail' as const, code: 1, reported: false, readings: 4 }, // only this reading failed
  { how: 'fail' as const, code: 8, reported: true, readings: 1 }, // the analyzer is gone
  { how: 'refuse' as const, code: 1, reported: 0, readings: 1 },
])('reports $reported when the SDK says $code ($how)', async ({ how, code, reported, readings }) => {
  controls[how]('vexa_analyzer_device_cpu_usage', code);
  await connect();
  await vi.advanceTimersByTimeAsync(3100);
  expect(hub.of('VEXA_ANALYZER_DEVICE_CPU_USAGE_NOT_FOUND')).toEqual(
    Array(readings).fill(['all', 'VEXA_ANALYZER_DEVICE_CPU_USAGE_NOT_FOUND', reported]),
  );
  expect(callsOf('vexa_analyzer_device_cpu_usage')).toBe(readings);
});

it('brings the network configuration along until the analyzer has its address', async () => {
  const asking = { DHCPStatus: 'In progress', IPMode: 'Dynamic' };
  controls.answer('vexaa2_sdk_device_network_config_get', asking);
  await connect(withEthernet);
  controls.fail('vexaa2_sdk_device_network_config_get', 3);
  await vi.advanceTimersByTimeAsync(1005);
  const done = { DHCPStatus: 'Dynamic', IPMode: 'Dynamic' };
  controls.answer('vexaa2_sdk_device_network_config_get', done);
  await vi.advanceTimersByTimeAsync(3000);
  expect(hub.sent.filter(([, key]) => key.includes('NETWORK_CONFIG'))).toEqual([
    ['all', 'VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS', { data: { rtn: 0, config: asking } }],
    ['all', 'VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_FAILURE', { rc: 3 }],
    ['all', 'VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS', { data: { rtn: 0, config: done } }],
  ]);
});

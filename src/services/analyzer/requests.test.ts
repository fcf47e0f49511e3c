import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { FunctionId, PowerMode } from '~/shared/enums';
import type { HubReports, HubRequests } from '~/shared/hub-events';
import { FakeHub } from './hub.fake';

const { Emulator1 } = FunctionId;
const hub = new FakeHub();

beforeEach(() => {
  for (const output of ['log', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
  controls.reset();
  controls.recordCalls();
  hub.sent.length = 0;
});

it.each<{ request: keyof HubRequests; args: unknown[]; report?: keyof HubReports; passed?: unknown[] }>([
  { request: 'VEXA_ANALYZER_DBASE_EVENT_DELETE', args: [], report: 'DATABASE_CONTENT_EVENT_DELETE' },
  {
    request: 'VEXA_ANALYZER_DBASE_EVENT_EXPORT',
    args: [{}, 'My bus', 0, 2, 2, 1],
    report: 'DATABASE_CONTENT_EVENT_EXPORT',
  },
  {
    request: 'DATABASE_CONTENT_EXPORT_LOG_RESULT',
    args: [Emulator1, 'Failure', 'No room'],
    report: 'VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT',
  },
  { request: 'VEXA_ANALYZER_REGS_FILE_LOADED', args: [0, Emulator1], passed: [0] },
  { request: 'VEXA_ANALYZER_REGS_FILE_NOT_LOADED', args: [1, Emulator1, 'No such file'] },
  { request: 'API_UI_PROJECT_SAVE', args: [] },
  {
    request: 'API_COMMON_BUS_CONFIG',
    args: [PowerMode.HIGH, 1, 0, '/bus.dat'],
    report: 'API_COMMON_BUS_CONFIG_PATH',
  },
])('$request goes on to everybody', async ({ request, args, report = request as keyof HubReports, passed = args }) => {
  await hub.request(request, ...(args as never));
  expect(hub.sent).toEqual([['all', report, ...passed]]);
});

it('names who has asked in the answers, but not in ends, nor in what goes on afterwards', async () => {
  const { client } = hub;
  client.id = 'script';
  onTestFinished(() => {
    client.id = undefined;
  });
  const power = PowerMode.STANDARD;
  const transaction = { power, nodeId: 0, periAddress: 0x50, numTransactions: 0, transactions: [] };
  controls.answer('vexa_analyzer_emulator_peri_transaction', { readBuffer: [1] });
  controls.answer('vexaa2_sdk_monitor_stop', undefined);
  await hub.request('VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION', transaction);
  await hub.request('VEXA_ANALYZER_MONITOR_FULL_STOP', FunctionId.BusMonitor, 0);
  const rc = { rtn: 0, outTransaction: { readBuffer: [1] } };
  expect(hub.sent).toEqual([
    ['all', 'VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE', { rc, askedBy: 'script' }],
    ['all', 'VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: 0 }],
  ]);
});

it('drops a request that can not be handled, and goes on', async () => {
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', null as never);
  await hub.request('SET_NODE_NAME_PREFERENCES', undefined as never);
  await hub.request('VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND', { toString: 3 } as never, '/sdk.log', 1);
  await hub.request('API_UI_LOAD', JSON.parse('['.repeat(200) + ']'.repeat(200)));
  expect(hub.sent).toEqual([]);
  expect(vi.mocked(console.error).mock.calls.map(([text]) => text)).toEqual([
    'Request VEXA_ANALYZER_DEVICE_CONNECT dropped:',
    'Request SET_NODE_NAME_PREFERENCES dropped:',
    'Request VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND dropped:',
    'Request API_UI_LOAD dropped:',
  ]);
  await hub.request('API_UI_LOAD', 'home');
  expect(hub.sent).toHaveLength(1);
});

it('takes an argument that was left out for one that never came', async () => {
  controls.refuse('vexaa2_sdk_monitor_standalone_disable', 3);
  await hub.request('VEXA_ANALYZER_BMSA_DISABLE', 0, null);
  expect(hub.sent).toEqual([['all', 'VEXA_ANALYZER_BMSA_NOT_DISABLED', { rc: 3, isRest: false }]]);
});

it('sets the trace of the SDK, and moves the event database only when told where', async () => {
  controls.answer('vexaa2_sdk_device_sdk_trace', undefined);
  await hub.request('VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND', 3, '/sdk.log', 1);
  await hub.request('VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND', 3, '/sdk.log', 0, '/events.sqlite');
  expect(controls.calls.map(({ args }) => args)).toEqual([
    [3, '/sdk.log', 1],
    [3, '/sdk.log', 0],
  ]);
  expect(hub.sent).toEqual([['all', 'DATABASE_CONTENT_SETUP', '/events.sqlite']]);
});

import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { type currentConnection, noteConnection } from '~/services/analyzer/device/session';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { AnalyzerType, AudioFunctionType, FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { PM1, PM2 } = PersonalityModule;
const { BusMonitor } = FunctionId;
const hub = new FakeHub();
const settings = {
  pm: PM1,
  nextNodeId: 3,
  mode: 1,
  networkCfgFileLocation: '',
  projectBasePath: '/p',
} as MonitorSettings;
const running = { result: 0, status: 1, bias: 1, locked: 1 };
const idle = { ...running, status: 0 };

beforeEach(() => {
  vi.useFakeTimers();
  for (const output of ['log', 'warn', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
  controls.reset();
  controls.recordCalls();
  controls.answer('vexaa2_sdk_monitor_stop', undefined);
  controls.answer('vexaa2_sdk_monitor_status', idle);
});
afterEach(async () => {
  await hub.send('VEXA_ANALYZER_MONITOR_FULL_STOP', BusMonitor, PM1);
  vi.useRealTimers();
  hub.sent.length = 0;
});

async function start(answer: unknown = 0, changes: Partial<MonitorSettings> = {}, network = NetworkType.Vexa_10) {
  controls.answer('vexaa2_sdk_monitor_start_props', answer);
  await hub.send('VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, { ...settings, ...changes }, network, true);
}
const argsOf = (name: string) => controls.calls.filter((call) => call.name === name).map(({ args }) => args);

describe('a start', () => {
  it.each([0, { rc: 0, hasProps: false }, { rc: 768, warnMsg: 'Some streams' }])('succeeds with %j', async (rc) => {
    await start(rc);
    expect(hub.sent).toEqual([
      ['all', 'DATABASE_CONTENT_EVENT_DELETE'],
      ['all', 'DATABASE_CONTENT_SPI_EVENT_DELETE'],
      ['all', 'DATABASE_CONTENT_ENET_EVENT_DELETE'],
      ['all', 'DATABASE_CONTENT_MAILBOX_EVENT_DELETE'],
      [
        'all',
        'VEXA_ANALYZER_MONITOR_FULL_STARTED',
        { run: expect.any(String), rc, id: BusMonitor, monitor: settings, isRest: true },
      ],
      ['all', 'VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS', idle],
    ]);
    expect(argsOf('vexaa2_sdk_monitor_start_props')).toEqual([[PM1, { position: 3, mode: 1 }, '']]);
  });

  it.each(['refuse', 'fail'] as const)('that goes wrong (%s) starts no poller and deletes no event', async (how) => {
    controls[how]('vexaa2_sdk_monitor_start_props', 9);
    void hub.request('VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, settings, NetworkType.Vexa_20);
    await vi.advanceTimersByTimeAsync(2000);
    expect(hub.sent).toEqual([['all', 'VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED', { rc: 9, isRest: false }]]);
  });

  it.each([
    { file: join('networks', 'a.json'), resolved: join('/p', 'networks', 'a.json') },
    { file: '/other/a.json', resolved: '/other/a.json' },
  ])('finds the network file $file', async ({ file, resolved }) => {
    await start(0, { networkCfgFileLocation: file });
    expect(argsOf('vexaa2_sdk_monitor_start_props')[0]![2]).toBe(resolved);
  });

  it.each([
    { network: NetworkType.Vexa_20, answer: 0, fetched: ['spi', 'enet', 'mbox'] },
    { network: NetworkType.Vexa_10, answer: 0, fetched: [] },
    {
      network: NetworkType.Vexa_10,
      answer: { rc: 0, hasProps: true, props: { hasSpiTunnels: true } },
      fetched: ['spi'],
    },
    { network: NetworkType.Vexa_10, answer: { rc: 0, hasProps: false, props: { hasSpiTunnels: true } }, fetched: [] },
    {
      network: NetworkType.Vexa_20,
      fetched: ['spi', 'mbox'],
      answer: { rc: 0, hasProps: true, props: { hasEnetTunnels: false } },
    },
  ])('fetches the tunnels $fetched of network $network after $answer', async ({ network, answer, fetched }) => {
    controls.answer('vexaa2_sdk_monitor_status', running);
    for (const kind of ['', 'spi_', 'enet_', 'mbox_'] as const)
      controls.answer(`vexaa2_sdk_monitor_${kind}log_get`, []);
    await start(answer, {}, network);
    const kinds = controls.calls.flatMap(({ name }) => /^vexaa2_sdk_monitor_(\w+)_log_get$/.exec(name)?.[1] ?? []);
    expect(kinds).toEqual(fetched);
  });
});

it('tells everybody that a second start has ended a recording', async () => {
  controls.answer('vexaa2_sdk_monitor_status', running);
  controls.answer('vexaa2_sdk_monitor_audio_file_out_start', undefined);
  controls.answer('vexaa2_sdk_monitor_audio_file_out_status', { active: 1 });
  await start();
  const recording = { fileStreamName: '/a.wav', sampleRate: 48_000, enable: true, selectedStreams: [] };
  const { SinkAudioData: audioFunctionId } = AudioFunctionType;
  await hub.send('VEXA_ANALYZER_AUDIO_DATA_CONTROL', BusMonitor, PM1, audioFunctionId, recording as never);
  hub.sent.length = 0;
  await start();
  await start();
  expect(hub.of('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED')).toEqual([
    [
      ...['all', 'VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED'],
      { id: BusMonitor, pm: PM1, audioFunctionId, rc: { rtn: 0, fileControl: 1 } },
    ],
  ]);
});

it('fetches nothing of a second start before the first capture is cleared away', async () => {
  controls.answer('vexaa2_sdk_monitor_status', running);
  await start();
  await vi.advanceTimersByTimeAsync(150);
  const starting = controls.hold('vexaa2_sdk_monitor_start_props');
  await start();
  controls.calls.length = 0;
  await vi.advanceTimersByTimeAsync(500);
  expect(argsOf('vexaa2_sdk_monitor_log_get')).toEqual([]);
  starting.release();
  await vi.advanceTimersByTimeAsync(110);
  expect(argsOf('vexaa2_sdk_monitor_log_get')).not.toEqual([]);
});

describe('the status poller', () => {
  it('asks once a second, after a second start about the other module', async () => {
    await start();
    await start(0, { pm: PM2 });
    await vi.advanceTimersByTimeAsync(2010);
    expect(argsOf('vexaa2_sdk_monitor_status')).toEqual([[PM1], [PM2], [PM2], [PM2]]);
  });

  it('goes on after failures, and mentions every tenth in a row', async () => {
    controls.answer('vexaa2_sdk_monitor_status', { result: 3 });
    await start();
    controls.refuse('vexaa2_sdk_monitor_status', 8);
    await vi.advanceTimersByTimeAsync(1010);
    const [failed, refused] = hub.sent.slice(5);
    expect(failed).toEqual(['all', 'VEXA_ANALYZER_MONITOR_NOT_RETRIEVED_STATUS', { result: 3 }]);
    const blank = { result: 8, bias: 0, locked: 0, status: 0 };
    expect(refused).toEqual(['all', 'VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS', blank]);

    await vi.advanceTimersByTimeAsync(19_000);
    const mentioned = () => vi.mocked(console.error).mock.calls.map(([text]) => text);
    const [ten, twenty] = [10, 20].map((count) => `Monitor Status Consecutive errors: ${count}`);
    expect(mentioned()).toEqual([ten, twenty]);
    controls.answer('vexaa2_sdk_monitor_status', idle);
    await vi.advanceTimersByTimeAsync(1010);
    controls.refuse('vexaa2_sdk_monitor_status', 8);
    await vi.advanceTimersByTimeAsync(9090);
    expect(mentioned()).toEqual([ten, twenty]);
  });
});

it.each(['accept', 'refuse', 'fail'] as const)(
  'a stop ends both pollers whatever the analyzer says (%s)',
  async (how) => {
    controls.answer('vexaa2_sdk_monitor_status', running);
    await start();
    if (how !== 'accept') controls[how]('vexaa2_sdk_monitor_stop', 3);
    hub.sent.length = 0;
    void hub.request('VEXA_ANALYZER_MONITOR_FULL_STOP', BusMonitor, PM1, true);
    controls.calls.length = 0;
    await vi.advanceTimersByTimeAsync(2000);
    expect(hub.sent).toEqual([
      how === 'accept'
        ? ['all', 'VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM1 }]
        : ['all', 'VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', { rc: 3, isRest: true }],
    ]);
    expect(controls.calls.map(({ name }) => name)).toEqual(['vexaa2_sdk_monitor_stop']);
  },
);

it.each([
  { analyzerType: AnalyzerType.VexaA_20, ends: false },
  { analyzerType: AnalyzerType.VexaA_10, ends: true },
])('a stop of the other module ends the monitor of analyzer $analyzerType: $ends', async ({ analyzerType, ends }) => {
  noteConnection({ device: { analyzerType } } as ReturnType<typeof currentConnection>);
  onTestFinished(() => noteConnection(undefined));
  controls.answer('vexaa2_sdk_monitor_status', running);
  await start(0, { pm: PM2 });
  hub.sent.length = 0;
  void hub.request('VEXA_ANALYZER_MONITOR_FULL_STOP', BusMonitor, PM1);
  await vi.advanceTimersByTimeAsync(2000);
  const answer = { rc: 0, pm: PM1 };
  expect(hub.sent[0]).toEqual([ends ? 'all' : 'sender', 'VEXA_ANALYZER_MONITOR_FULL_STOPPED', answer]);
  expect(hub.of('VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS').length > 0).toBe(!ends);
});

it('tells everybody when a reset has ended the capture', async () => {
  await start();
  hub.sent.length = 0;
  controls.answer('vexa_analyzer_monitor_reset', undefined);
  void hub.request('VEXA_ANALYZER_MONITOR_RESET', 0);
  await vi.advanceTimersByTimeAsync(2000);
  expect(hub.sent).toEqual([
    ['sender', 'VEXA_ANALYZER_MONITOR_RESETTING', 0],
    ['all', 'VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM1 }],
  ]);
});

it('answers a reset to the sender only', async () => {
  const reset = () => hub.send('VEXA_ANALYZER_MONITOR_RESET', 2);
  controls.answer('vexa_analyzer_monitor_reset', undefined);
  await reset();
  controls.fail('vexa_analyzer_monitor_reset', 8);
  await reset();
  controls.refuse('vexa_analyzer_monitor_reset', 8);
  await reset();
  expect(hub.sent).toEqual([
    ['sender', 'VEXA_ANALYZER_MONITOR_RESETTING', 0],
    ['sender', 'VEXA_ANALYZER_MONITOR_NOT_RESET', 1],
    ['sender', 'VEXA_ANALYZER_MONITOR_NOT_RESET', 8],
  ]);
});

it.each([
  { answer: { isValid: true }, sent: ['VEXA_ANALYZER_MONITOR_IS_JSON_VALID_TRUE', BusMonitor, PM2] },
  {
    answer: { isValid: false, errStr: 'No nodes' },
    sent: ['VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE', BusMonitor, PM2, 'No nodes'],
  },
  {
    answer: { isValid: false },
    sent: ['VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE', BusMonitor, PM2, 'Invalid network configuration file'],
  },
  { answer: 1, sent: ['VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE', BusMonitor, PM2, 'Unknown error'] },
])('calls a network file valid or says why not: $answer', async ({ answer, sent }) => {
  controls.answer('vexaa2_sdk_is_valid_json_monitor', answer);
  await hub.request('VEXA_ANALYZER_MONITOR_IS_JSON_VALID', '/a.json', BusMonitor, PM2);
  expect(hub.sent).toEqual([['sender', ...sent]]);
});

it('reads node names', async () => {
  const names = { numNodes: 1, mainName: 'Head', subNames: ['Amp'] };
  controls.answer('vexaa2_sdk_node_name_info_get', names);
  await hub.send('VEXA_ANALYZER_NODE_NAMES_GET', '/a.json', BusMonitor);
  controls.fail('vexaa2_sdk_node_name_info_get');
  await hub.send('VEXA_ANALYZER_NODE_NAMES_GET', '/a.json', BusMonitor);
  expect(hub.sent).toEqual([
    ['sender', 'VEXA_ANALYZER_NODE_NAMES_RETRIEVED', { rtn: 0, names }, BusMonitor],
    ['sender', 'VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED', BusMonitor],
  ]);
});

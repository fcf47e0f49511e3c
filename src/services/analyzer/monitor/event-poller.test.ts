import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { isDatabaseBehind } from '~/services/analyzer/database-feed';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { FunctionId, MonitorEventMarker, MonitorOperationModes, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EventBlock, RawMonitorEvent } from '~/shared/sdk-records';
import { monitorEvents } from './event-poller';

vi.mock('~/services/analyzer/database-feed', { spy: true });

const { TRIGGER_MARKER, NEW_CAPTURE_MARKER, NO_MARKER } = MonitorEventMarker;
const { PM1, PM2 } = PersonalityModule;
const PASS_MS = 110;
const NOON = new Date(2025, 2, 5, 12).getTime();
const hub = new FakeHub(); // one for all: the poller keeps the hub that it was made with

beforeEach(() => {
  vi.useFakeTimers({ now: NOON });
  controls.reset();
  controls.recordCalls();
  controls.answer('vexaa2_sdk_monitor_start_props', 0);
  controls.answer('vexaa2_sdk_monitor_stop', undefined);
  controls.answer('vexaa2_sdk_monitor_status', { result: 0, status: 1, bias: 1, locked: 1 });
  controls.answer('vexaa2_sdk_monitor_audio_level', { sessionID: 7, dnSlot: [], upSlot: [] });
  for (const kind of ['', 'spi_', 'enet_', 'mbox_'] as const) controls.answer(`vexaa2_sdk_monitor_${kind}log_get`, []);
});

afterEach(async () => {
  await stop();
  vi.useRealTimers();
  hub.sent.length = 0;
});

const monitor = {
  pm: PM1,
  nextNodeId: 0,
  mode: MonitorOperationModes.QEL_ANALYZER_NORMAL,
  networkCfgFileLocation: '',
  projectBasePath: '',
} as MonitorSettings;

async function start(networkType = NetworkType.Vexa_10, pm = PM1) {
  // Then the first status is there, and has started the poller.
  await hub.send('VEXA_ANALYZER_MONITOR_FULL_START', FunctionId.BusMonitor, { ...monitor, pm }, networkType);
}

async function stop() {
  await hub.send('VEXA_ANALYZER_MONITOR_FULL_STOP', FunctionId.BusMonitor, PM1);
}

const nextPass = () => vi.advanceTimersByTimeAsync(PASS_MS);
const callsOf = (name: string) => controls.calls.filter((call) => call.name === name).length;

const event = { formatType: 2, timeUs: 1500, frameNum: 3, nodeId: 1, dataValid: 0, message: '' } as RawMonitorEvent;
const block = (sessionID: number, events: object[] | undefined, more: Partial<EventBlock<unknown>> = {}) => ({
  sessionID,
  numEvents: events?.length ?? 0,
  pendingEvents: 0,
  startTimeUs: 0,
  startFrameNum: 0,
  events,
  ...more,
});

/** Session and messages of the rows, and the raw events that went out right after them. */
function busEvents() {
  const sent = hub.sent.filter(([, key]) => key.startsWith('VEXA_ANALYZER_MONITOR_EVENT_DATA'));
  hub.sent.length = 0;
  return sent.map(([to, key, ...args]) => {
    expect(to).toBe('all');
    return key === 'VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED'
      ? [args[0], (args[1] as { message: string }[]).map(({ message }) => message)]
      : args[0];
  });
}

describe('bus events', () => {
  it('open with a marker once a capture has more than one event', async () => {
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event])]);
    await start();
    expect(busEvents()[0]).toEqual([-1, ['']]);

    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event])]);
    await nextPass();
    const [rows, raw] = busEvents();
    expect(rows).toEqual([4, ['Capture started', '', '']]);
    expect(raw).toMatchObject([{ marker: NEW_CAPTURE_MARKER }, { marker: NO_MARKER }, { marker: NO_MARKER }]);

    await nextPass();
    expect(busEvents()[0]).toEqual([4, ['', '']]);

    await stop();
    await start();
    expect(busEvents()[0]).toEqual([4, ['Capture started', '', '']]);
  });

  it('have the time of day, and triggers stand before the events of their block', async () => {
    const trigger = { marker: TRIGGER_MARKER, startTimeUs: 1000, standaloneTimeUs: 9000 };
    controls.answer('vexaa2_sdk_monitor_log_get', [block(-1, [event, event], trigger), block(-1, undefined, trigger)]);
    await start();
    const [rows, raw] = busEvents();
    expect(rows).toEqual([-1, ['Trigger detected', '', '', 'Trigger detected']]);
    const startMs = (raw as RawMonitorEvent[])[0]!.timeMs! - 1;
    expect(startMs).toBeGreaterThanOrEqual(NOON);
    const noStandalone = { standaloneTimeUs: -1, standaloneTimeMs: -1 };
    expect(raw).toMatchObject([
      { marker: TRIGGER_MARKER, formatType: 0, timeUs: 1000, timeMs: startMs + 1, ...noStandalone },
      { marker: NO_MARKER, timeMs: startMs + 1.5, frameNum: 3, ...noStandalone },
      { marker: NO_MARKER, timeMs: startMs + 1.5 },
      { marker: TRIGGER_MARKER, timeMs: startMs + 1, standaloneTimeMs: -1 },
    ]);
  });

  it.each([
    { waiting: 1023, isBehind: false, calls: 1 },
    { waiting: 1024, isBehind: false, calls: 4 },
    { waiting: 1024, isBehind: true, calls: 1 },
  ])('are fetched $calls times in a pass where $waiting wait (database behind: $isBehind)', async (row) => {
    vi.mocked(isDatabaseBehind).mockReturnValue(row.isBehind);
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event], { pendingEvents: row.waiting })], 3);
    await start();
    await vi.advanceTimersByTimeAsync(50);
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBe(row.calls);
    vi.mocked(isDatabaseBehind).mockReset();
  });

  it('are silent while there are none, and after a failure', async () => {
    await start();
    controls.fail('vexaa2_sdk_monitor_log_get', 3, 1);
    await nextPass();
    controls.refuse('vexaa2_sdk_monitor_log_get', 3, 1);
    await nextPass();
    expect(busEvents()).toEqual([]);
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBe(3);
  });
});

describe('tunnel events', () => {
  const tunnelEvent = { timeUs: 2000, tunnelName: 'Tunnel 1', nodeNum: 1, payloadLen: 0, marker: TRIGGER_MARKER };

  it('keep clear of the markers of their block, and go out row by row', async () => {
    // One event tells of a new capture for Ethernet and mailbox, not for SPI.
    const answer = [block(4, [tunnelEvent], { marker: NEW_CAPTURE_MARKER })];
    for (const kind of ['spi', 'enet', 'mbox'] as const)
      controls.answer(`vexaa2_sdk_monitor_${kind}_log_get`, answer, 1);
    await start(NetworkType.Vexa_20);
    const sent = hub.sent.filter(([, key]) => /(SPI|ENET|MAILBOX)_EVENT_DATA/.test(key));
    expect(sent.map(([, key]) => key.replace(/VEXA_ANALYZER_MONITOR_|EVENT_DATA_/g, ''))).toEqual([
      ...['SPI_RETRIEVED', 'SPI_RAW', 'ENET_RETRIEVED', 'ENET_RAW', 'MAILBOX_RETRIEVED', 'MAILBOX_RAW'],
    ]);
    const [[, , spiSession], [, , spi], [, , enetSession], [, , enet]] = sent;
    expect([spiSession, enetSession]).toEqual([-1, 4]);
    expect(spi).toMatchObject([{ marker: NO_MARKER }]);
    expect(enet).toMatchObject([{ marker: NEW_CAPTURE_MARKER }, { marker: NO_MARKER }]);
    expect((spi as { timeMs: number }[])[0]!.timeMs).toBeGreaterThanOrEqual(NOON + 2);
  });

  it('are fetched until none waits, and one that never ends keeps neither the bus nor other tunnels waiting', async () => {
    const busy = [block(4, [tunnelEvent], { pendingEvents: 1 })];
    controls.answer('vexaa2_sdk_monitor_spi_log_get', busy);
    controls.answer('vexaa2_sdk_monitor_mbox_log_get', busy);
    const slow = controls.hold('vexaa2_sdk_monitor_spi_log_get');
    await start(NetworkType.Vexa_20);
    for (let ms = 0; ms < 300; ms += 20) {
      if (ms === 60) controls.answer('vexaa2_sdk_monitor_mbox_log_get', [block(4, [tunnelEvent])]);
      slow.release();
      await vi.advanceTimersByTimeAsync(20);
    }
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBe(3);
    expect(callsOf('vexaa2_sdk_monitor_mbox_log_get')).toBe(6);
  });

  it.each([
    { kinds: ['spi_', 'mbox_'] as const, waiting: [24, 24], calls: [7, 6] },
    { kinds: ['spi_', 'mbox_'] as const, waiting: [1, 24], calls: [5, 8] },
    { kinds: ['', 'mbox_'] as const, waiting: [1024, 24], calls: [7, 6] }, // the bus itself
  ])('take turns where a pause has time for one, full answers first: $kinds with $waiting', async (row) => {
    const busy = row.kinds.map((kind) => `vexaa2_sdk_monitor_${kind}log_get` as const);
    for (const [index, name] of busy.entries()) {
      controls.answer(name, [block(4, [tunnelEvent], { pendingEvents: row.waiting[index]! })]);
    }
    const held = busy.map((name) => controls.hold(name));
    await start(NetworkType.Vexa_20);
    for (let answers = 0; answers < 12; answers++) {
      held.find(({ waiting }) => waiting > 0)!.release();
      await vi.advanceTimersByTimeAsync(100);
    }
    expect(busy.map(callsOf)).toEqual(row.calls);
  });

  it('of a kind that fails are not fetched again until the next start', async () => {
    controls.fail('vexaa2_sdk_monitor_spi_log_get', 3);
    controls.fail('vexaa2_sdk_monitor_enet_log_get', 3);
    controls.refuse('vexaa2_sdk_monitor_mbox_log_get', 13);
    await start(NetworkType.Vexa_20);
    await nextPass();
    await nextPass();
    expect(hub.sent.filter(([, key]) => /_EVENT_DATA_NOT/.test(key))).toEqual([
      ['all', 'VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_NOT_RETRIEVED', SDKCodes.QEL_SDK_FAILED],
      ['all', 'VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_NOT_RETRIEVED', 3],
      ['all', 'VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_NOT_RETRIEVED', 13],
    ]);
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBe(3);
    await stop();
    await start(NetworkType.Vexa_20);
    expect(callsOf('vexaa2_sdk_monitor_spi_log_get')).toBe(2);
  });
});

describe('a session of the SD card', () => {
  beforeEach(() => {
    controls.answer('vexaa2_sdk_monitor_standalone_control', undefined);
    controls.answer('vexaa2_sdk_monitor_standalone_time', '2500ms');
  });

  async function play() {
    await hub.send('VEXA_ANALYZER_BMSA_CONTROL_START', PM1, 0, NetworkType.Vexa_10);
    await start();
  }

  it('tells its time, and its events count from the start of the capture', async () => {
    const recorded = { ...event, standaloneTimeUs: 9500 };
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [recorded, recorded])]);
    await play();
    expect(hub.of('VEXA_ANALYZER_BMSA_TIME_FOUND')).toEqual([['all', 'VEXA_ANALYZER_BMSA_TIME_FOUND', 2500]]);
    const [[, , , rows]] = hub.of('VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED');
    expect(rows[1]).toMatchObject({ timestamp: 1.5, standaloneTimestamp: '9.5' });
    expect(busEvents()[1]).toMatchObject([{}, { timeMs: 1.5, standaloneTimeUs: 9500, standaloneTimeMs: 9.5 }, {}]);
  });

  it.each([
    { answer: 0, ending: 'accept' as const, sent: [['CONTROL_STOPPED', 0]], first: ['TIME_FOUND', 0] },
    { answer: 'none', ending: 'refuse' as const, sent: [['TIME_FOUND', 0]], first: ['CONTROL_NOT_STOPPED', 3] },
  ])('ends the capture with the time $answer ($ending)', async ({ answer, ending, sent, first }) => {
    await play();
    hub.sent.length = 0;
    controls.answer('vexaa2_sdk_monitor_standalone_time', answer);
    if (ending === 'refuse') controls.refuse('vexaa2_sdk_monitor_standalone_control', 3);
    const fetches = callsOf('vexaa2_sdk_monitor_log_get') + 1; // of what came last
    await nextPass();
    await nextPass();
    const ended = hub.sent.filter(([, key]) => key.startsWith('VEXA_ANALYZER_BMSA'));
    expect(ended.map(([, key, code]) => [key.replace('VEXA_ANALYZER_BMSA_', ''), code])).toEqual([first, ...sent]);
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBe(fetches); // nothing is fetched after the end
    expect(controls.calls.at(-1)).toMatchObject({ name: 'vexaa2_sdk_monitor_standalone_control', args: [PM1, 1, 0] });

    await vi.advanceTimersByTimeAsync(1000); // the monitor runs on: its live events follow
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBeGreaterThan(fetches);
  });

  it('is played to its last event', async () => {
    await play();
    hub.sent.length = 0;
    controls.answer('vexaa2_sdk_monitor_standalone_time', 0);
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event], { pendingEvents: 2 })]);
    await nextPass();
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event])]);
    await nextPass();
    await nextPass();
    const [, , ...told] = hub.sent.map(([, key]) => key).filter((key) => !/LEVELS|STATUS/.test(key));
    expect(told).toEqual([
      'VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED',
      'VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW',
      'VEXA_ANALYZER_BMSA_TIME_FOUND',
      'VEXA_ANALYZER_BMSA_CONTROL_STOPPED',
    ]);
  });

  it('that is left before its playback begins has no part in the next capture', async () => {
    const late = controls.hold('vexaa2_sdk_monitor_standalone_control');
    void hub.request('VEXA_ANALYZER_BMSA_CONTROL_START', PM1, 0, NetworkType.Vexa_10);
    await stop();
    late.release();
    await vi.advanceTimersByTimeAsync(5);
    await start();
    expect(callsOf('vexaa2_sdk_monitor_log_get')).toBe(1);
    expect(callsOf('vexaa2_sdk_monitor_standalone_time')).toBe(0);
  });

  it('whose time can not be read ends the run, and the status poller begins the next', async () => {
    await play();
    controls.fail('vexaa2_sdk_monitor_standalone_time', 3, 1);
    const times = callsOf('vexaa2_sdk_monitor_standalone_time');
    await nextPass();
    await nextPass();
    expect(busEvents()).toEqual([SDKCodes.QEL_SDK_FAILED]);
    expect(callsOf('vexaa2_sdk_monitor_standalone_time')).toBe(times + 1);
    await vi.advanceTimersByTimeAsync(1000);
    expect(callsOf('vexaa2_sdk_monitor_standalone_time')).toBeGreaterThan(times + 1);
  });
});

it('reports once that the analyzer has ended a recording by itself', async () => {
  controls.answer('vexaa2_sdk_monitor_audio_file_out_status', { active: 255 });
  controls.fail('vexaa2_sdk_monitor_audio_file_out_stop', 3);
  await start();
  expect(callsOf('vexaa2_sdk_monitor_audio_file_out_status')).toBe(0); // not armed
  for (let recording = 1; recording <= 2; recording++) {
    monitorEvents.fileOut.start();
    await nextPass();
    await nextPass();
    expect(hub.of('VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED')).toHaveLength(recording);
    expect(callsOf('vexaa2_sdk_monitor_audio_file_out_stop')).toBe(recording);
  }
});

it('ends no recording that has begun while the end of the one before it was reported', async () => {
  controls.answer('vexaa2_sdk_monitor_audio_file_out_status', { active: 255 });
  await start();
  const late = controls.hold('vexaa2_sdk_monitor_audio_file_out_status');
  monitorEvents.fileOut.start();
  await nextPass();
  monitorEvents.fileOut.start();
  late.release();
  await vi.advanceTimersByTimeAsync(5);
  expect(callsOf('vexaa2_sdk_monitor_audio_file_out_stop')).toBe(0);
});

it('sends levels four times a second, each followed by its session', async () => {
  controls.fail('vexaa2_sdk_monitor_audio_level', 3);
  await start();
  controls.answer('vexaa2_sdk_monitor_audio_level', { sessionID: 7 });
  await vi.advanceTimersByTimeAsync(3 * 251);
  const levels = hub.sent.filter(([, key]) => key.includes('AUDIO_LEVELS'));
  expect(levels).toEqual(
    Array(3)
      .fill([
        ['all', 'VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED', { streams: [], dbs: [] }, PM1],
        ['all', 'VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID', 7],
      ])
      .flat(),
  );
});

describe('a second start', () => {
  const fetched = () =>
    controls.calls.flatMap(({ name, args }) => {
      const kind = /^vexaa2_sdk_monitor_(.*)log_get$/.exec(name)?.[1];
      return kind === undefined ? [] : [`${kind || 'bus_'}${args[0]}`];
    });

  it('is followed to the other module, and what the first still answers is dropped', async () => {
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event])]);
    const late = controls.hold('vexaa2_sdk_monitor_log_get');
    await start();
    controls.calls.length = 0;
    await start(NetworkType.Vexa_10, PM2);
    await nextPass();
    expect(fetched()).toEqual([`bus_${PM2}`]);
    late.release(0);
    expect(busEvents()).toEqual([]);
    late.release(0);
    await vi.advanceTimersByTimeAsync(5);
    expect(busEvents()[0]).toEqual([4, ['Capture started', '', '']]);
  });

  it('brings its own kinds of tunnels, and loses nothing that is on its way', async () => {
    controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event])]);
    await start();
    const late = controls.hold('vexaa2_sdk_monitor_log_get');
    controls.answer('vexaa2_sdk_monitor_log_get', [block(5, [event, event])]);
    await nextPass();
    busEvents();
    const props = { hasSpiTunnels: true, hasEnetTunnels: false, hasMboxTunnels: true };
    controls.answer('vexaa2_sdk_monitor_start_props', { rc: 0, hasProps: true, props });
    await start(NetworkType.Vexa_20);
    late.release();
    controls.calls.length = 0;
    await vi.advanceTimersByTimeAsync(5);
    expect(busEvents()[0]).toEqual([5, ['Capture started', '', '']]);
    expect(fetched()).toEqual([`spi_${PM1}`, `mbox_${PM1}`]);
  });
});

it('leaves one loop of each kind behind a stop that is followed at once by a start', async () => {
  const late = controls.hold('vexaa2_sdk_monitor_log_get');
  controls.answer('vexaa2_sdk_monitor_log_get', [block(4, [event, event])]);
  await start();
  await stop();
  await start();
  expect(late.waiting).toBe(2);
  late.release(1);
  late.release(0); // of the stopped run: dropped
  await vi.advanceTimersByTimeAsync(5);
  expect(busEvents()).toHaveLength(2);

  controls.reset(); // completions flow again; what the poller gets now no longer matters
  controls.recordCalls();
  controls.answer('vexaa2_sdk_monitor_status', { result: 0, status: 1, bias: 1, locked: 1 });
  controls.answer('vexaa2_sdk_monitor_stop', undefined);
  await vi.advanceTimersByTimeAsync(1000);
  expect(callsOf('vexaa2_sdk_monitor_log_get')).toBeLessThanOrEqual(10);
  expect(callsOf('vexaa2_sdk_monitor_audio_level')).toBeLessThanOrEqual(4);
  expect(callsOf('vexaa2_sdk_monitor_status')).toBe(1);
});

import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import type { HubRequests } from '~/shared/hub-events';
import type { MonitorSettings } from '~/shared/project';
import { monitorEvents } from './event-poller';
import { stopStatusPoller } from './status-poller';

const { PM1, PM2 } = PersonalityModule;
const { Vexa_10 } = NetworkType;
const hub = new FakeHub();

const card = { schema: 1, numSessions: 1, sessionsDuration: ['1000'], error: {} };
const session = { error: {}, triggers: [] };

beforeEach(() => {
  stopStatusPoller();
  controls.reset();
  controls.recordCalls();
  for (const call of ['enable', 'disable', 'disconnect', 'control', 'setup'] as const) {
    controls.answer(`vexaa2_sdk_monitor_standalone_${call}`, undefined);
  }
  controls.answer('vexaa2_sdk_monitor_standalone_info', card);
  controls.answer('vexaa2_sdk_monitor_standalone_connect', session);
  controls.answer('vexa_analyzer_monitor_reset', undefined);
  controls.answer('vexaa2_sdk_monitor_status', { result: 0, status: 0 });
  hub.sent.length = 0;
});

const calls = () => controls.calls.map(({ name, args }) => [name.replace('vexaa2_sdk_monitor_', ''), ...args]);
const messages = () => hub.sent.map(([to, key, ...args]) => [to, key.replace('VEXA_ANALYZER_BMSA_', ''), ...args]);

describe('an enable', () => {
  const enable = () => hub.request('VEXA_ANALYZER_BMSA_ENABLE', PM1, true);

  it.each([
    { name: 'a card', info: card, told: card },
    { name: 'a full card', info: { ...card, error: { fullCard: true } }, told: { ...card, error: { fullCard: true } } },
    { name: 'no word about the card', info: undefined, told: 0 },
  ])('succeeds with $name', async ({ info, told }) => {
    controls.answer('vexaa2_sdk_monitor_standalone_info', info);
    await enable();
    expect(messages()).toEqual([['all', 'ENABLED', 0, told]]);
  });

  it('is taken back when the card is no use, or can not be read', async () => {
    const error = { undetectedCard: true };
    controls.answer('vexaa2_sdk_monitor_standalone_info', { ...card, error });
    await enable();
    controls.refuse('vexaa2_sdk_monitor_standalone_info', 3);
    controls.fail('vexaa2_sdk_monitor_standalone_disable'); // nobody needs to know
    await enable();
    expect(messages()).toEqual([
      ['all', 'NOT_ENABLED', { rc: 0, isRest: true, bmsaErrors: error }],
      ['all', 'NOT_ENABLED', { rc: 3, isRest: true }],
    ]);
    const taken = [
      ['standalone_enable', PM1],
      ['standalone_info', PM1],
      ['standalone_disable', PM1],
    ];
    expect(calls()).toEqual([...taken, ...taken]);
  });

  it('has the last word before a disable that follows at once', async () => {
    const reading = controls.hold('vexaa2_sdk_monitor_standalone_info');
    const both = [enable(), hub.request('VEXA_ANALYZER_BMSA_DISABLE', PM1)];
    await vi.waitFor(() => expect(reading.waiting).toBe(1));
    reading.release();
    await Promise.all(both);
    expect(messages()).toEqual([
      ['all', 'ENABLED', 0, card],
      ['all', 'DISABLED', 0],
    ]);
  });

  it('that is over leaves requests that come together in their order', async () => {
    await enable();
    controls.calls.length = 0;
    await Promise.all([
      hub.request('VEXA_ANALYZER_BMSA_DISABLE', PM1),
      hub.request('VEXA_ANALYZER_MONITOR_FULL_START', FunctionId.BusMonitor, { pm: PM1 } as MonitorSettings, Vexa_10),
      hub.request('VEXA_ANALYZER_MONITOR_FULL_STOP', FunctionId.BusMonitor, PM1),
    ]);
    expect(calls().map(([name]) => name)).toEqual(['standalone_disable', 'start_props', 'stop']);
  });

  it('that is refused reads no card', async () => {
    controls.refuse('vexaa2_sdk_monitor_standalone_enable', 517);
    await enable();
    expect(messages()).toEqual([['all', 'NOT_ENABLED', { rc: 517, isRest: true }]]);
    expect(controls.calls).toHaveLength(1);
  });

  it('is left for everybody when the next one is refused, and goes on when another client asks for one in vain', async () => {
    controls.refuse('vexaa2_sdk_monitor_standalone_connect', 14);
    const refused = ['all', 'SESSION_NOT_CONNECTED', { sdkRtn: 14 }];
    await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM1, 9, 2);
    expect(messages()).toEqual([['all', 'SESSION_DISCONNECTED', 0], refused]);
    hub.sent.length = 0;
    await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM1, 9, -1);
    expect(messages()).toEqual([refused]);
  });
});

describe('a session', () => {
  it.each([
    { newSession: 3, oldSession: -1, disconnects: false },
    { newSession: 3, oldSession: 2, disconnects: true },
    { newSession: 2, oldSession: 2, disconnects: false },
  ])('$newSession is connected after session $oldSession', async ({ newSession, oldSession, disconnects }) => {
    await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM2, newSession, oldSession);
    expect(calls()).toEqual([
      ...(disconnects ? [['standalone_disconnect', PM2]] : []),
      ['standalone_connect', PM2, newSession],
      ['status', PM1], // the status poller follows, on the module that plays sessions back
    ]);
    expect(messages()).toEqual([['all', 'SESSION_CONNECTED', 0, newSession, session]]);
  });

  it('has the event tables to itself, from when it is connected until another one is', async () => {
    await hub.request('VEXA_ANALYZER_BMSA_ENABLE', PM1);
    const emptied = [];
    for (const session of [0, 0, 1]) {
      hub.sent.length = 0;
      await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM1, session, -1);
      emptied.push(hub.sent.some(([, key]) => key === 'DATABASE_CONTENT_EVENT_DELETE'));
    }
    await hub.request('VEXA_ANALYZER_BMSA_DISABLE', PM1);
    expect(emptied).toEqual([true, false, true]);
  });

  it('stays where it is when the old one can not be left', async () => {
    controls.fail('vexaa2_sdk_monitor_standalone_disconnect', 3);
    await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM1, 3, 2);
    expect(messages()).toEqual([['all', 'SESSION_NOT_CONNECTED', { sdkRtn: 3 }]]);
    expect(controls.calls).toHaveLength(1);
  });

  it('and a live capture are followed until they are stopped themselves', async () => {
    const stopMonitor = () => hub.request('VEXA_ANALYZER_MONITOR_FULL_STOP', FunctionId.BusMonitor, PM1);
    const isFollowed = async () => {
      controls.calls.length = 0;
      await vi.waitFor(() => expect(calls()).toContainEqual(['status', PM1]), 10_000); // asked once a second
    };
    await hub.request('VEXA_ANALYZER_BMSA_ENABLE', PM1);
    await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM1, 0, -1);
    await stopMonitor();
    await isFollowed();
    await hub.request('VEXA_ANALYZER_BMSA_DISABLE', PM1);

    controls.answer('vexaa2_sdk_monitor_start_props', 0);
    const settings = { pm: PM1 } as MonitorSettings;
    await hub.request('VEXA_ANALYZER_MONITOR_FULL_START', FunctionId.BusMonitor, settings, Vexa_10);
    await hub.request('VEXA_ANALYZER_BMSA_SESSION_DISCONNECT', PM1);
    await isFollowed();
    await stopMonitor();
  });
});

/** Requests that only pass one call on to the analyzer. */
const control = 'vexaa2_sdk_monitor_standalone_control';
it.each<{ request: keyof HubRequests; args: unknown[]; call: keyof AnalyzerSdk; passed: unknown[]; sent: unknown[][] }>(
  [
    {
      request: 'VEXA_ANALYZER_BMSA_DISABLE',
      args: [PM1, true],
      call: 'vexaa2_sdk_monitor_standalone_disable',
      passed: [PM1],
      sent: [
        ['all', 'DISABLED', 0],
        ['all', 'NOT_DISABLED', { rc: 8, isRest: true }],
      ],
    },
    {
      request: 'VEXA_ANALYZER_BMSA_SESSION_DISCONNECT',
      args: [PM1],
      call: 'vexaa2_sdk_monitor_standalone_disconnect',
      passed: [PM1],
      sent: [
        ['all', 'SESSION_DISCONNECTED', 0],
        ['all', 'SESSION_NOT_DISCONNECTED', { rc: 8, isRest: false }],
      ],
    },
    {
      request: 'VEXA_ANALYZER_BMSA_CONTROL_START',
      args: [PM1, 500, Vexa_10],
      call: control,
      passed: [PM1, 0, 500],
      sent: [
        ['all', 'CONTROL_STARTED', 0],
        ['sender', 'CONTROL_NOT_STARTED', 1],
      ],
    },
    {
      request: 'VEXA_ANALYZER_BMSA_CONTROL_STOP',
      args: [PM1, Vexa_10],
      call: control,
      passed: [PM1, 1, 0],
      sent: [
        ['all', 'CONTROL_STOPPED', 0],
        ['all', 'CONTROL_NOT_STOPPED', 1],
      ],
    },
    {
      request: 'VEXA_ANALYZER_BMSA_SETUP',
      args: [PM1, [7], [8, 9], 1, 2],
      call: 'vexaa2_sdk_monitor_standalone_setup',
      passed: [PM1, { upStream: [7], dnStream: [8, 9], numUpStreams: 1, numDnStreams: 2 }],
      sent: [
        ['sender', 'SETUP_SUCCESS', 0],
        ['sender', 'SETUP_FAILED', 8],
      ],
    },
  ],
)('$request is answered either way', async ({ request, args, call, passed, sent }) => {
  await hub.request(request, ...(args as never));
  controls.fail(call, 8);
  await hub.request(request, ...(args as never));
  expect(controls.calls).toEqual(Array(2).fill({ name: call, args: passed }));
  expect(messages()).toEqual(sent);
});

describe('clearing the card', () => {
  const clear = (isStandalone: boolean) => hub.request('VEXA_ANALYZER_BMSA_SD_CARD_CLEAR', PM1, isStandalone);

  it('leaves the standalone mode as well, after the answer', async () => {
    await clear(false);
    await clear(true);
    controls.refuse('vexaa2_sdk_monitor_standalone_disable', 3);
    await clear(true);
    expect(messages()).toEqual([
      ['all', 'SD_CARD_CLEARED', 0],
      ['all', 'SD_CARD_CLEARED', 0],
      ['all', 'SESSION_DISCONNECTED', 0],
      ['all', 'SD_CARD_CLEARED', 0],
      ['all', 'SESSION_NOT_DISCONNECTED', { disconnectRc: 3, isRest: false }],
    ]);
    expect(controls.calls[0]).toEqual({ name: 'vexa_analyzer_monitor_reset', args: [0, 1] });
  });

  it('that fails changes nothing', async () => {
    controls.fail('vexa_analyzer_monitor_reset', 3);
    await clear(true);
    expect(messages()).toEqual([['sender', 'SD_CARD_NOT_CLEARED', 3]]);
    expect(controls.calls).toHaveLength(1);
    expect(monitorEvents.isRunning).toBe(false);
  });
});

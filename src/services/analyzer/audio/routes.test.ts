import { beforeEach, describe, expect, it } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { AudioFunctionType, ControlConstants, FunctionId, PersonalityModule, PowerMode } from '~/shared/enums';
import type { HubRequests } from '~/shared/hub-events';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;
const { BusMonitor, Emulator2 } = FunctionId;
const [LINE, SPDIF, USB] = [0, 1, 2];
const routes = { numRoutes: 1, routes: [{ streamId: 5, channelId: 0 }], sources: [] };
const emulator = { powerMode: PowerMode.HIGH };

let hub: FakeHub;
beforeEach(() => {
  hub = new FakeHub();
  controls.reset();
  controls.recordCalls();
  for (const owner of ['monitor', 'emulator'] as const) {
    for (const action of ['start', 'stop', 'volume'] as const)
      controls.answer(`vexaa2_sdk_${owner}_audio_sink_${action}`, undefined);
  }
  for (const action of ['start', 'stop', 'volume'] as const)
    controls.answer(`vexaa2_sdk_emulator_audio_source_${action}`, undefined);
});

type Request = HubRequests['VEXA_ANALYZER_AUDIO_CONTROL'];
const calls = () => controls.calls.map(({ name, args }) => [name.replace(/^vexaa2_sdk_|audio_/g, ''), ...args]);

describe('a route of the monitor', () => {
  const control = (mode: ControlConstants, route: number, isRunning: unknown = false, running = -1) =>
    hub.request(
      'VEXA_ANALYZER_AUDIO_CONTROL',
      ...([
        BusMonitor,
        PersonalityModule.PM2,
        SinkAudioData,
        mode,
        routes,
        route,
        isRunning,
        running,
        70,
      ] as unknown as Request),
    );

  it.each<{ request: string; args: Parameters<typeof control>; sdk: unknown[]; rc: object }>([
    {
      request: 'starts a line with its volume',
      args: [START, LINE],
      sdk: [
        ['monitor_sink_start', 1, LINE, routes],
        ['monitor_sink_volume', 1, LINE, 70],
      ],
      rc: { rtn: 0, rtnGain: 0, sinkRouteType: LINE, routeStarted: true },
    },
    {
      request: 'replaces the route that runs',
      args: [START, USB, true, LINE],
      sdk: [
        ['monitor_sink_stop', 1, LINE],
        ['monitor_sink_start', 1, USB, routes],
      ],
      rc: { rtn: 0, rtnGain: 0, sinkRouteType: USB, routeStarted: true },
    },
    {
      request: 'stops the route that runs, whatever route it names',
      args: [STOP, USB, true, SPDIF],
      sdk: [['monitor_sink_stop', 1, SPDIF]],
      rc: { rtn: 0, sinkRouteType: SPDIF, routeStarted: false },
    },
    {
      request: 'has nothing to stop unless told so by a plain true',
      args: [STOP, USB, 1, SPDIF],
      sdk: [],
      rc: { rtn: 0, sinkRouteType: USB, route: -1, routeStarted: false },
    },
  ])('$request', async ({ args, sdk, rc }) => {
    await control(...args);
    expect(calls()).toEqual(sdk);
    expect(hub.sent).toEqual([
      ['sender', 'VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED', { rc, id: BusMonitor, audioFunctionId: SinkAudioData }],
    ]);
  });

  it.each<{ name: keyof AnalyzerSdk; how: 'refuse' | 'fail'; rc: object; after: number }>([
    { name: 'vexaa2_sdk_monitor_audio_sink_start', how: 'refuse', rc: { rc: 514, sinkRouteType: SPDIF }, after: 2 },
    { name: 'vexaa2_sdk_monitor_audio_sink_start', how: 'fail', rc: { rtn: 514, sinkRouteType: SPDIF }, after: 2 },
    { name: 'vexaa2_sdk_monitor_audio_sink_stop', how: 'refuse', rc: { rc: 514, sinkRouteType: USB }, after: 1 },
    {
      name: 'vexaa2_sdk_monitor_audio_sink_stop',
      how: 'fail',
      after: 1,
      rc: { rtn: 514, sinkRouteType: USB, routeStarted: false },
    },
  ])('ends a restart with the step that goes wrong: $how $name', async ({ name, how, rc, after }) => {
    controls[how](name, 514);
    await control(START, SPDIF, true, USB);
    expect(controls.calls).toHaveLength(after);
    expect(hub.sent).toEqual([
      [
        'sender',
        'VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED',
        { rc, id: BusMonitor, audioFunctionId: SinkAudioData },
      ],
    ]);
  });

  it('runs without its volume', async () => {
    controls.refuse('vexaa2_sdk_monitor_audio_sink_volume', 3);
    await control(START, LINE);
    expect(hub.sent).toMatchObject([
      ['sender', 'VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED', { rc: { rtn: 0, rtnGain: 3, routeStarted: true } }],
    ]);
  });
});

it('drives the source of the emulator that the request names', async () => {
  await hub.request(
    'VEXA_ANALYZER_AUDIO_CONTROL',
    ...([Emulator2, 0, SourceAudioData, STOP, routes, LINE, true, LINE, 70, emulator] as Request),
  );
  expect(calls()).toEqual([['emulator_source_stop', PowerMode.HIGH, LINE]]);
  const rc = { rtn: 0, sourceRouteType: LINE, route: -1, routeStarted: false };
  expect(hub.sent).toEqual([
    ['sender', 'VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED', { rc, id: Emulator2, audioFunctionId: SourceAudioData }],
  ]);
});

it('lets no emulator stand in for one that the request leaves open', async () => {
  await hub.request('VEXA_ANALYZER_AUDIO_CONTROL_GAIN', Emulator2, 0, SinkAudioData, LINE, 30);
  expect(calls()).toEqual([['emulator_sink_volume', undefined, LINE, 30]]);
});

it.each([
  { audioFunctionId: SinkAudioData, name: 'SINK' as const, call: 'vexaa2_sdk_emulator_audio_sink_volume' as const },
  {
    audioFunctionId: SourceAudioData,
    name: 'SOURCE' as const,
    call: 'vexaa2_sdk_emulator_audio_source_volume' as const,
  },
])('sets the volume of a $name, or says why not', async ({ audioFunctionId, name, call }) => {
  const setGain = () =>
    hub.request('VEXA_ANALYZER_AUDIO_CONTROL_GAIN', Emulator2, 0, audioFunctionId, -1, 30, emulator);
  await setGain();
  controls.refuse(call, 3);
  await setGain();
  expect(controls.calls).toEqual(Array(2).fill({ name: call, args: [PowerMode.HIGH, -1, 30] }));
  const answer = { id: Emulator2, audioFunctionId };
  expect(hub.sent).toEqual([
    ['sender', `VEXA_ANALYZER_AUDIO_${name}_GAIN_SET`, { rc: 0, ...answer, volume: 30 }],
    ['sender', `VEXA_ANALYZER_AUDIO_${name}_GAIN_NOT_SET`, { rc: 3, ...answer }],
  ]);
});

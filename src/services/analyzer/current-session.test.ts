import { join } from 'node:path';
import { afterEach, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import type { EmulatorRequest } from '~/shared/emulator';
import {
  AnalyzerType,
  AudioFunctionType,
  ControlConstants,
  EmulatorType,
  FunctionId,
  NetworkType,
  PersonalityModule,
  PowerMode,
  RouteTypes,
} from '~/shared/enums';
import { hubMessages } from '~/shared/messages';
import type { MonitorSettings } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import { FakeHub } from './hub.fake';

const { BusMonitor, Emulator1 } = FunctionId;
const { PM1, PM2 } = PersonalityModule;
const examples = join(import.meta.dirname, '../../../extras/vxsdk/examples');
const hub = new FakeHub();
const mainNode: EmulatorRequest = {
  powerMode: PowerMode.STANDARD,
  emulatorType: EmulatorType.MAIN,
  vexaTransceiver: PartNumber.QN201,
  projectBasePath: examples,
  datFileLocation: 'network.json',
};
const [second, first] = controls.analyzers.map(({ device }) => device);

afterEach(async () => {
  await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
  hub.sent.length = 0;
});

/** What a client is told that joins now. */
async function joinNow() {
  await hub.request('VEXA_ANALYZER_DEVICE_SESSION');
  const [to, , session] = hub.of('VEXA_ANALYZER_DEVICE_SESSION_FOUND').at(-1)!;
  expect(to).toBe('sender');
  return session;
}

const nothing = { serviceRun: expect.any(String), emulators: [], audio: [], reports: [] };

it('tells a client that joins what runs, as the others were told, and what audio it carries', async () => {
  expect(await joinNow()).toEqual(nothing);
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', second!);
  const monitor = {
    pm: PM2,
    nextNodeId: 1,
    mode: 0,
    networkCfgFileLocation: 'network.json',
    projectBasePath: examples,
  } as MonitorSettings;
  await hub.request('VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, monitor, NetworkType.Vexa_20);
  await hub.request('VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_20, Emulator1, mainNode, true);
  await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED')).not.toEqual([]));
  const [, , levels] = hub.of('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED')[0]!;
  const { streamHandle: streamId, busSlots } = levels.streams.find(({ type }) => type === 'Audio')!;
  const route = { numRoutes: 1, routes: [{ streamId, channelId: 1 }], sources: [] };
  await hub.request(
    'VEXA_ANALYZER_AUDIO_CONTROL',
    ...([
      BusMonitor,
      PM2,
      AudioFunctionType.SinkAudioData,
      ControlConstants.QEL_ANALYZER_CONTROL_START,
      route,
    ] as const),
    ...([RouteTypes.LINE_IN_OUT, false, -1, 40] as const),
  );

  const session = await joinNow();
  expect(session).toMatchObject({
    device: hub.of('VEXA_ANALYZER_DEVICE_CONNECTED')[0]![2],
    monitor: hub.of('VEXA_ANALYZER_MONITOR_FULL_STARTED')[0]![2],
    emulators: [hub.of('VEXA_ANALYZER_EMULATOR_CONNECTED')[0]![2]],
    audio: [
      {
        id: BusMonitor,
        isAudioInterfaceEmpty: false,
        audioInterface: { Line: { Volume: 40, Streams: [{ StreamInfo: { StreamId: busSlots }, ChannelList: [1] }] } },
      },
      { id: Emulator1, isAudioInterfaceEmpty: true, audioInterface: { sink: { Line: {} }, source: { Tone: [] } } },
    ],
  });

  await hub.request('VEXA_ANALYZER_MONITOR_FULL_STOP', BusMonitor, PM2);
  await hub.request('VEXA_ANALYZER_EMULATOR_DISCONNECT', Emulator1, mainNode);
  expect(await joinNow()).toEqual({ ...nothing, device: session.device });
});

it('tells it of standalone mode and of the session that is played back', async () => {
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', first!);
  await hub.request('VEXA_ANALYZER_BMSA_ENABLE', PM1);
  await hub.request('VEXA_ANALYZER_BMSA_SESSION_CONNECT', PM1, 1, -1);
  await hub.request('VEXA_ANALYZER_BMSA_CONTROL_START', PM1, 0, NetworkType.Vexa_10);
  await hub.request('VEXA_ANALYZER_BMSA_ENABLE', PM1, true); // of a script, which changes nothing
  const [[, , , card]] = hub.of('VEXA_ANALYZER_BMSA_ENABLED') as [[unknown, unknown, unknown, object]];
  expect(await joinNow()).toMatchObject({
    standalone: { card, connected: { sessionNum: 1, session: { triggers: expect.anything() } }, isPlaying: true },
    audio: [{ id: BusMonitor }],
  });

  await hub.request('VEXA_ANALYZER_BMSA_SESSION_DISCONNECT', PM1);
  expect((await joinNow()).standalone).toEqual({ card, isPlaying: false });
  await hub.request('VEXA_ANALYZER_BMSA_DISABLE', PM1);
  expect(await joinNow()).toMatchObject(nothing);
  expect(await joinNow()).not.toHaveProperty('standalone');
});

it('tells it how things stand: the last report on each matter, until the function begins anew', async () => {
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', second!);
  const start = () => hub.request('VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_20, Emulator1, mainNode, true);
  const listReports = async () => (await joinNow()).reports!.map(([event, ...args]) => [event, args]);
  await start();
  const discovered = () => expect(hub.of('VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS')).toHaveLength(1);
  await vi.waitFor(discovered, { timeout: 10_000 });
  await hub.request('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING', PM1, Emulator1);
  await hub.request('VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING', PM1, Emulator1);
  for (const client of ['window', 'script']) {
    hub.client.id = client;
    await hub.request('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', Emulator1, mainNode, [], 0);
  }
  hub.client.id = undefined;

  const reports = await listReports();
  const last = (
    [
      'VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED',
      'VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS',
      'VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS',
      'VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS',
    ] as const
  ).map((key) => [hubMessages[key], hub.of(key).at(-1)!.slice(2)]);
  const sequences = hub
    .of('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE')
    .map((message) => [hubMessages.VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE, message.slice(2)]);
  const told = [...last, ...sequences];
  expect(sequences).toHaveLength(2); // each client waits for its own
  expect(reports).toHaveLength(told.length);
  expect(reports).toEqual(expect.arrayContaining(told));

  await hub.request('VEXA_ANALYZER_EMULATOR_DISCONNECT', Emulator1, mainNode);
  expect(await listReports()).toEqual(sequences); // a script may still save what the sequence has read
  await start();
  expect(await listReports()).toEqual([]);
});

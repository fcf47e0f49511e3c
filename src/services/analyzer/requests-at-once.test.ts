import { devNull } from 'node:os';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import type { AudioStreamFileInfo } from '~/shared/audio';
import type { EmulatorRequest } from '~/shared/emulator';
import {
  AnalyzerType,
  AudioFunctionType,
  ControlConstants,
  EmulatorType,
  FunctionId,
  NetworkType,
  PeriFileType,
  PersonalityModule,
  PowerMode,
  ResetAction,
} from '~/shared/enums';
import type { HubRequests } from '~/shared/hub-events';
import type { MonitorSettings } from '~/shared/project';
import { DELAY } from '~/shared/registers/model';
import type { AudioInterface } from '~/shared/sdk-records';
import { PartNumber } from '~/shared/transceivers';
import { FakeHub } from './hub.fake';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { BusMonitor, Emulator1 } = FunctionId;
const { PM1 } = PersonalityModule;
const { SinkAudioData } = AudioFunctionType;
const { VexaA_10 } = AnalyzerType;
const hub = new FakeHub();
const [{ device: otherDevice }, analyzer] = controls.analyzers as [
  (typeof controls.analyzers)[0],
  (typeof controls.analyzers)[0],
];
const { device } = analyzer;

const monitor = { pm: PM1, nextNodeId: 0, mode: 0, networkCfgFileLocation: '' } as MonitorSettings;
const emulator: EmulatorRequest = {
  powerMode: PowerMode.STANDARD,
  emulatorType: EmulatorType.SUB,
  emulatorNodeNumber: 0,
  vexaTransceiver: PartNumber.QN132,
};

const recording = {
  fileStreamName: devNull,
  sampleRate: 48_000,
  enable: true,
  selectedStreams: [{ isChecked: true, streamHandle: analyzer.network.streams[0]!.handle }],
} as AudioStreamFileInfo;

const REQUESTS: { [Key in keyof HubRequests]?: HubRequests[Key][] } = {
  VEXA_ANALYZER_DEVICE_CONNECT: [[device], [device], [{ ...device, serialNumber: 'unknown' }]],
  VEXA_ANALYZER_DEVICE_FORCE_CONNECT: [[device], [otherDevice]],
  VEXA_ANALYZER_DEVICE_DISCONNECT: [[{ unplugged: false }]],
  VEXA_ANALYZER_DEVICE_RESET: [[device], [{ ...device, serialNumber: 'unknown' }]],
  VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET: [[VexaA_10, 48_000, 16, ResetAction.RESET_DEVICE]],
  VEXA_ANALYZER_MONITOR_FULL_START: Array(3).fill([BusMonitor, monitor, NetworkType.Vexa_10]),
  VEXA_ANALYZER_MONITOR_FULL_STOP: [[BusMonitor, PM1]],
  VEXA_ANALYZER_EMULATOR_CONNECT: Array(2).fill([VexaA_10, Emulator1, emulator, false]),
  VEXA_ANALYZER_EMULATOR_DISCONNECT: [[Emulator1, emulator]],
  VEXA_ANALYZER_BMSA_ENABLE: [[PM1], [PM1]],
  VEXA_ANALYZER_BMSA_DISABLE: [[PM1]],
  VEXA_ANALYZER_AUDIO_DATA_CONTROL: [
    [BusMonitor, PM1, SinkAudioData, recording],
    [BusMonitor, PM1, SinkAudioData, recording],
    [BusMonitor, PM1, SinkAudioData, { ...recording, enable: false }],
  ],
};
const choices = Object.entries(REQUESTS).flatMap(([key, all]) => all.map((args) => [key, args] as const));

/** What a client believes that follows the messages. */
const NOTHING = { device: false, monitor: false, emulator: false, standalone: false, recording: false };
const NEWS: { [Key: string]: Partial<typeof NOTHING> } = {
  VEXA_ANALYZER_DEVICE_CONNECTED: { device: true },
  VEXA_ANALYZER_DEVICE_DISCONNECTED: NOTHING,
  VEXA_ANALYZER_MONITOR_FULL_STARTED: { monitor: true },
  VEXA_ANALYZER_MONITOR_FULL_STOPPED: { monitor: false, recording: false },
  VEXA_ANALYZER_EMULATOR_CONNECTED: { emulator: true },
  VEXA_ANALYZER_EMULATOR_DISCONNECTED: { emulator: false },
  VEXA_ANALYZER_BMSA_ENABLED: { standalone: true },
  VEXA_ANALYZER_BMSA_DISABLED: { standalone: false },
};

it('leaves every client with what is true, however many ask for whatever at once', async () => {
  for (let round = 1; round <= 150; round++) {
    hub.sent.length = 0;
    const random = randomNumbers(round);
    const asked: string[] = [];
    const answers: Promise<void>[] = [];
    for (let i = 0; i < 15; i++) {
      const [key, args] = choices[Math.floor(random() * choices.length)]!;
      asked.push(key);
      answers.push(hub.request(key as keyof HubRequests, ...(args as never)));
      const patience = random();
      if (patience > 0.6) await Promise.all(answers);
      else if (patience > 0.4) await new Promise(setImmediate);
    }
    await Promise.all(answers);

    const heard = Object.assign({}, NOTHING, ...hub.sent.map(newsOf));
    await hub.request('VEXA_ANALYZER_DEVICE_SESSION');
    const [, , session] = hub.of('VEXA_ANALYZER_DEVICE_SESSION_FOUND').at(-1)!;
    const told = {
      device: session.device !== undefined,
      monitor: session.monitor !== undefined,
      emulator: session.emulators.length > 0,
      standalone: session.standalone !== undefined,
      recording: session.audio.some(({ audioInterface }) => 'FileSave' in audioInterface && isFilled(audioInterface)),
    };
    const atWork = controls.analyzers.find(({ isConnected }) => isConnected);
    const truth = {
      device: atWork !== undefined,
      monitor: atWork?.monitor.pm !== undefined,
      emulator: atWork?.emulators[PowerMode.STANDARD].running !== undefined,
      standalone: atWork?.card.isEnabled === true,
      recording: atWork?.monitor.recorder !== undefined,
    };
    expect({ heard, told }, `round ${round}: ${asked.join(', ')}`).toEqual({ heard: truth, told: truth });
    await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
    expect(controls.analyzers.some(({ isConnected }) => isConnected)).toBe(false);
  }
});

function newsOf([, key, answer]: (typeof hub.sent)[0]): Partial<typeof NOTHING> | undefined {
  if (key !== 'VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED') return NEWS[key];
  return { recording: answer.rc.fileControl === ControlConstants.QEL_ANALYZER_CONTROL_START };
}

function isFilled({ FileSave }: AudioInterface) {
  return FileSave?.Streams !== undefined;
}

/** The same ones for the same seed. */
function randomNumbers(seed: number) {
  let state = seed;
  return () => {
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return state / 2 ** 31;
  };
}

it.each([
  ['vexaa2_sdk_monitor_start_props', 'VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, monitor, NetworkType.Vexa_10],
  ['vexaa2_sdk_device_reset', 'VEXA_ANALYZER_DEVICE_RESET', device],
] as const)('gives the analyzer up for a new session when %s is not answered for long', async (call, key, ...args) => {
  vi.useFakeTimers();
  const connect = () => hub.request('VEXA_ANALYZER_DEVICE_CONNECT', device);
  await Promise.all([connect(), vi.advanceTimersByTimeAsync(5)]);
  controls.hold(call);
  void hub.request(key, ...(args as never));
  void hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
  void connect();
  hub.sent.length = 0;
  await vi.advanceTimersByTimeAsync(9_900);
  expect(hub.of('VEXA_ANALYZER_DEVICE_DISCONNECTED')).toEqual([]);
  await vi.advanceTimersByTimeAsync(200);
  expect(hub.of('VEXA_ANALYZER_DEVICE_CONNECTED')).toHaveLength(1);
  hub.sent.length = 0;
  await vi.advanceTimersByTimeAsync(2_000);
  expect(hub.of('VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND')).toHaveLength(2);
  controls.reset();
  vi.useRealTimers();
});

describe('in line', () => {
  const LINE = 0;
  const { QEL_ANALYZER_CONTROL_START: START } = ControlConstants;
  const routes = { numRoutes: 0, routes: [], sources: [] };
  const volumes = () =>
    controls.calls.filter(({ name }) => name === 'vexaa2_sdk_monitor_audio_sink_volume').map(({ args }) => args[2]);
  const setVolume = (volume: number) =>
    hub.request('VEXA_ANALYZER_AUDIO_CONTROL_GAIN', BusMonitor, PM1, SinkAudioData, LINE, volume);
  const read = () =>
    hub.request('VEXA_ANALYZER_DEVICE_GET_REGISTERS', Emulator1, emulator, 0, [{ regAddr: 1, width: 8 }]);

  beforeEach(() => {
    vi.useFakeTimers();
    controls.recordCalls();
    for (const action of ['start', 'volume'] as const)
      controls.answer(`vexaa2_sdk_monitor_audio_sink_${action}`, undefined);
    return () => {
      controls.reset();
      vi.useRealTimers();
    };
  });

  it('a change waits for the start that it is about', async () => {
    const { release } = controls.hold('vexaa2_sdk_monitor_audio_sink_start');
    const args = [START, routes, LINE, false, -1, 70] as const;
    void hub.request('VEXA_ANALYZER_AUDIO_CONTROL', BusMonitor, PM1, SinkAudioData, ...args);
    void setVolume(20);
    await vi.advanceTimersByTimeAsync(500);
    release();
    await vi.advanceTimersByTimeAsync(10);
    expect(volumes()).toEqual([70, 20]);
  });

  it.each<{ call: Parameters<typeof controls.hold>[0]; ask: () => Promise<void>; longestMs: number }>([
    {
      call: 'vexaa2_sdk_register_access',
      ask: () => {
        const pause = { power: PowerMode.STANDARD, nodeNum: 0, accessType: DELAY, regAddr: 0, width: 8, value: 60_000 };
        return hub.request('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', Emulator1, emulator, [pause], 0);
      },
      longestMs: 10,
    },
    {
      call: 'vexaa2_sdk_peri_file',
      ask: () =>
        hub.request('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START', Emulator1, PeriFileType.JSON, 0, 'in', 'out'),
      longestMs: 10,
    },
    {
      call: 'vexaa2_sdk_monitor_audio_file_out_start',
      ask: () => hub.request('VEXA_ANALYZER_AUDIO_DATA_CONTROL', BusMonitor, PM1, SinkAudioData, recording),
      longestMs: 1_010,
    },
    {
      call: 'vexaa2_sdk_device_audio_props_set',
      ask: () => hub.request('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET', VexaA_10, 48_000, 16, ResetAction.NO_RESET),
      longestMs: 1_010,
    },
  ])('nobody waits long for $call', async ({ call, ask, longestMs }) => {
    const held = controls.hold(call);
    void ask();
    void setVolume(20);
    await vi.advanceTimersByTimeAsync(longestMs);
    expect(held.waiting).toBe(1);
    expect(volumes()).toEqual([20]);
  });

  it('a long line does not add up its waits for an analyzer that is silent', async () => {
    controls.hold('vexaa2_sdk_register_access');
    for (let i = 0; i < 5; i++) void read();
    void setVolume(20);
    await vi.advanceTimersByTimeAsync(9_900);
    expect(volumes()).toEqual([]);
    await vi.advanceTimersByTimeAsync(4_200);
    expect(volumes()).toEqual([20]);
  });
});

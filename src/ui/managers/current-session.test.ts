import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, EndpointType, FunctionId, PersonalityModule } from '~/shared/enums';
import type { AnalyzerSession } from '~/shared/hub-reports';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { audioStore, getAudioSide } from '~/ui/state/audio/store';
import { connectionStore } from '~/ui/state/device/connection';
import { empty } from '~/ui/state/device/device-status';
import { deviceStore } from '~/ui/state/device/store';
import { emulatorStore, isEmulatorRunning } from '~/ui/state/emulator/store';
import { hasEvents } from '~/ui/state/event-rows';
import { changeEventTable, eventStore } from '~/ui/state/events';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startManagers } from '.';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;

afterAll(startManagers());

beforeEach(() => {
  resetStore(audioStore, connectionStore, deviceStore, emulatorStore, monitorStore, projectStore);
  takeNotices();
  hub.forget();
});

const session: AnalyzerSession = {
  serviceRun: 'first',
  device: {
    rc: {
      rc: 0,
      extraInfo: '',
      audioProps: {},
      networkConfig: {},
      versionResult: {
        analyzerBoxType: '2',
        pm1Device: 'QN201',
        pm1MonSupported: 1,
        pm1EmuMainSupported: 1,
        pm1EmuSubSupported: 1,
        pm2Device: 'QN201',
        pm2MonSupported: 1,
        pm2EmuMainSupported: 1,
        pm2EmuSubSupported: 1,
      },
    },
    device: { ...empty, endpointType: EndpointType.ENDPOINT_TYPE_USB, product: 'Analyzer', serialNumber: '7' },
  },
  monitor: { rc: 0, id: BusMonitor, monitor: { ...defaultProjectState.monitorDevice, pm: PersonalityModule.PM2 } },
  emulators: [{ rc: 0, id: Emulator1, emulator: defaultProjectState.emulatorDevice[0]!, logEnabled: true }],
  audio: [
    {
      rc: 0,
      id: Emulator1,
      audioFunctionId: AudioFunctionType.SourceAudioData,
      isAudioInterfaceEmpty: false,
      audioInterface: { Tone: [{ ToneType: 'Sine', Freq: 440, ToneId: 7, StreamInfo: [] }] },
      audioLevels: {},
    },
  ],
};
const tones = () => getAudioSide(Emulator1, AudioFunctionType.SourceAudioData).tones.map(({ frequency }) => frequency);

const running = () => [
  deviceStore.getState().deviceState.isConnected,
  monitorStore.getState().monitorConnectedStatus.isConnected,
  isEmulatorRunning(Emulator1),
  isEmulatorRunning(Emulator2),
];

it('asks what runs whenever the window joins the hub, and shows it', () => {
  hub.setConnected(true);
  expect(hub.sent('VEXA_ANALYZER_DEVICE_SESSION')).toHaveLength(1);
  const { projectState } = projectStore.getState();
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', session);
  expect([running(), tones()]).toEqual([[true, true, true, false], [440]]);
  expect(deviceStore.getState().deviceState).toMatchObject({ selectedDevice: { product: 'Analyzer (7)' } });
  expect(projectStore.getState().projectState).toBe(projectState); // it may be another one than that of the start
  expect([deviceStore.getState().statusText, takeNotices()]).toEqual(['', []]);
});

it.each<{ what: string; found: AnalyzerSession; runs: boolean[]; told: number }>([
  { what: 'goes on', found: session, runs: [true, true, true, false], told: 0 },
  {
    what: 'has ended in part',
    found: { ...session, monitor: undefined, emulators: [] },
    runs: [true, false, false, false],
    told: 0,
  },
  {
    what: 'is lost',
    found: { serviceRun: 'next', emulators: [], audio: [] },
    runs: [false, false, false, false],
    told: 1,
  },
])('shows after a short break that the session $what', ({ found, runs, told }) => {
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', session);
  hub.setConnected(false);
  expect(running()).toEqual([true, true, true, false]);
  hub.setConnected(true);
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', found);
  expect(running()).toEqual(runs);
  expect(takeNotices()).toHaveLength(told);
});

it.each([
  { what: 'keeps the events of a capture that goes on', serviceRun: 'first', left: 2 },
  { what: 'clears those of before when a script was faster after a restart', serviceRun: 'next', left: 0 },
])('$what', ({ serviceRun, left }) => {
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', session);
  for (const key of ['busEvents', 'emulator1Log'] as const) changeEventTable(key, { rows: [{ __uid: 1 }] });
  hub.setConnected(false);
  hub.setConnected(true);
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', { ...session, serviceRun });
  const { busEvents, emulator1Log } = eventStore.getState();
  expect([busEvents, emulator1Log].filter(({ rows }) => hasEvents(rows))).toHaveLength(left);
  expect(running()).toEqual([true, true, true, false]);
});

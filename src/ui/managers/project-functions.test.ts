import { hub } from '~/ui/bridge/bridge.fake';
import { joinStops } from '~/ui/bridge/listen';
import '~/ui/notices/notices.fake';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, ControlConstants, FunctionId, PersonalityModule } from '~/shared/enums';
import type { ActiveFeatures } from '~/shared/project';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { getAudioSide, updateAudioSide } from '~/ui/state/audio/store';
import { getVerticalSelectedRoute, setVerticalSelectedRoute } from '~/ui/state/audio/vertical-route';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { getResponderControl } from '~/ui/state/emulator/data-tunnel-status';
import {
  changeEmulatorDataTunnels,
  emulatorStore,
  getEmulatorDataTunnels,
  isEmulatorLogging,
  setEmulatorLogging,
  setFileProgress,
} from '~/ui/state/emulator/store';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startAudioFiles } from './audio-files';
import { startAudioInterfaces } from './audio-interfaces';
import { startDataTunnel } from './data-tunnel';
import { startEmulatorConnection } from './emulator-connection';
import { startEndings } from './endings';
import { startMonitorConnection } from './monitor-connection';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;
afterAll(
  joinStops([
    startEndings(),
    startMonitorConnection(),
    startEmulatorConnection(),
    startAudioFiles(),
    startAudioInterfaces(),
    startDataTunnel(),
  ]),
);

const all = { monitor: true, emulator1: true, emulator2: true };
const use = (activeFeatures: ActiveFeatures) =>
  projectStore.getState().setProjectState((project) => ({ ...project, activeFeatures }));
const close = () => projectStore.setState({ isProjectOpen: false, projectState: defaultProjectState });

beforeEach(() => {
  resetStore(deviceStore, emulatorStore, monitorStore, projectStore);
  changeDevice({ isConnected: true });
  projectStore.setState({ isProjectOpen: true });
  use(all);
  hub.emit('VEXA_ANALYZER_MONITOR_FULL_STARTED', {
    run: 'a',
    rc: 0,
    id: BusMonitor,
    monitor: defaultProjectState.monitorDevice,
  });
  for (const id of [Emulator1, Emulator2]) {
    const emulator = defaultProjectState.emulatorDevice[id - 1]!;
    hub.emit('VEXA_ANALYZER_EMULATOR_CONNECTED', { run: 'a', rc: 0, id, emulator, logEnabled: true });
  }
  hub.forget();
});

const stopped = () => [
  ...hub.sent('VEXA_ANALYZER_MONITOR_FULL_STOP').map(([id]) => id),
  ...hub.sent('VEXA_ANALYZER_EMULATOR_DISCONNECT').map(([id]) => id),
];

it.each([
  { what: 'ends', change: close, ends: [BusMonitor, Emulator1, Emulator2] },
  { what: 'goes on without the monitor', change: () => use({ ...all, monitor: false }), ends: [BusMonitor] },
  { what: 'goes on without an emulator', change: () => use({ ...all, emulator2: false }), ends: [Emulator2] },
  { what: 'goes on with them', change: () => use({ ...all }), ends: [] },
])('stops functions $ends once when their project $what', async ({ change, ends }) => {
  change();
  projectStore.setState({ isProjectOpen: true }); // the next one, before the answers are there
  hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PersonalityModule.PM2 });
  await Promise.resolve();
  expect(stopped()).toEqual(ends);
});

it('ends with what was about its files, its network and its analyzer', () => {
  const read = () => ({
    file: getAudioSide(Emulator1, SourceAudioData).file.path,
    received: getEmulatorDataTunnels(Emulator1).outFileName,
    progress: emulatorStore.getState().fileInPlaybackProgress[0],
    route: getVerticalSelectedRoute(Emulator1),
    mainName: monitorStore.getState().monitorConnectedStatus.mainName,
    isLogging: isEmulatorLogging(Emulator1),
  });
  const fresh = read();
  updateAudioSide(Emulator1, SourceAudioData, ({ file }) => {
    file.path = '/doors/horn.wav';
  });
  changeEmulatorDataTunnels(Emulator1, { outFileName: '/doors/received.dat' });
  setFileProgress(Emulator1, 40);
  setVerticalSelectedRoute(Emulator1, VerticalSelectedRoute.SPDIF);
  changeMonitorConnectedStatus({ mainName: 'Head Unit' });
  setEmulatorLogging(Emulator1, false);

  close();
  hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { rc: 0, id: Emulator1, isRest: false });
  projectStore.setState({ isProjectOpen: true });
  expect(read()).toEqual(fresh);
});

it('leaves the files of recordings that have begun too late out of the next one', () => {
  const read = () => [
    ...[BusMonitor, Emulator1].map((id) => getAudioSide(id, SinkAudioData).file.path),
    getEmulatorDataTunnels(Emulator1).outFileName,
  ];
  const fresh = read();
  close();
  projectStore.setState({ isProjectOpen: true });
  hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', {
    id: BusMonitor,
    pm: PersonalityModule.PM2,
    rc: { fileControl: ControlConstants.QEL_ANALYZER_CONTROL_START },
    audioFunctionId: SinkAudioData,
    fileStream: { fileStreamName: '/doors/a.wav', sampleRate: 1, enable: true, repeat: false, selectedStreams: [] },
  });
  const ofEmulator = { rc: 0, id: Emulator1 };
  hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', {
    ...ofEmulator,
    audioFunctionId: SinkAudioData,
    audioInterface: { FileSave: { Streams: [{ StreamId: 0, Channel: 0 }], Location: '/doors/b.wav' } },
    isAudioInterfaceEmpty: false,
    audioLevels: {},
  });
  const control = { ...getResponderControl(getEmulatorDataTunnels(Emulator1)), outFileName: '/doors/c.dat' };
  hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED', { ...ofEmulator, control });
  hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PersonalityModule.PM2 });
  hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { ...ofEmulator, isRest: false });
  expect(read()).toEqual(fresh);
});

import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import type { EmulatorRequest } from '~/shared/emulator';
import { AnalyzerType, EmulatorType, FunctionId, PowerMode, RouteTypes } from '~/shared/enums';
import type { EmulatorStartAnswer, NetworkFileInfo } from '~/shared/sdk-records';
import { PartNumber } from '~/shared/transceivers';
import { DataFunctionType } from '~/shared/ui-constants';
import { makeStream } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { joinStops } from '~/ui/bridge/listen';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { audioStore } from '~/ui/state/audio/store';
import { getTakenOutputs } from '~/ui/state/audio/uses';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { createDelay, getRegisters } from '~/ui/state/emulator/register-status';
import { getEmulatorSettings, updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { stopOwnerTransfer } from '~/ui/state/emulator/spi-tunnel';
import { startEmulator } from '~/ui/state/emulator/start';
import {
  changeEmulatorDataTunnels,
  changeEmulatorRegister,
  changeEthernetTunnel,
  emulatorStore,
  getEmulatorRegister,
  isEmulatorLogging,
  isEmulatorRunning,
  updateEmulatorDataTunnels,
} from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectStateVexaA1, defaultProjectStateVexaA2Mini } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { takeLevels } from './audio-levels';
import { startCurrentSession } from './current-session';
import { startDeviceConnection } from './device-connection';
import { startEmulatorConnection } from './emulator-connection';
import { startEndings } from './endings';

const { Emulator1, Emulator2 } = FunctionId;
const { getState } = emulatorStore;

/** What the user was told, in order: the texts of the status bar. */
let told: string[];
const stopFollowing = deviceStore.subscribe(
  ({ statusText }) => statusText,
  (text) => text && told.push(text),
);
// In the order of the window: the end of the one is the end of the other.
afterAll(
  joinStops([startEndings(), startDeviceConnection(), startEmulatorConnection(), startCurrentSession(), stopFollowing]),
);

beforeEach(() => {
  resetStore(emulatorStore, monitorStore, projectStore, deviceStore, audioStore);
  changeDevice({ isConnected: true, analyzerType: AnalyzerType.VexaA_20 });
  told = [];
  takeNotices();
  hub.forget();
});

const settings: EmulatorRequest = {
  vexaTransceiver: PartNumber.QN201,
  emulatorType: EmulatorType.MAIN,
  emulatorNodeNumber: -1,
  datFileLocation: 'net.json',
  regsFileLocation: '',
  powerMode: PowerMode.STANDARD,
};
const start = (id = Emulator1, rc: number | EmulatorStartAnswer = 0) =>
  hub.emit('VEXA_ANALYZER_EMULATOR_CONNECTED', {
    run: 'a',
    id,
    rc,
    logEnabled: false,
    emulator: { ...settings, powerMode: id - 1 },
  });

const node = { vendor: 1, device: 'QN201', siRev: 2, pwrSrc: 'local', powerCfg: 'high' };
const datInfo = {
  nodeCount: 2,
  mainNodeAddress: 104,
  hostInfo: {},
  discoveryInfo: { mode: 1 },
  faultInfo: {},
  mainInfo: { ...node, nodeName: 'Head unit' },
  subNodes: [{ ...node, nodeName: 'Amplifier' }],
} as unknown as NetworkFileInfo;

describe('a start', () => {
  it('shows an emulator as running with the settings that it was started with, also by a script', () => {
    start();
    expect(told).toEqual(['Emulator PM1 enabled', 'Emulator PM1  - Capturing audio and log data']);
    expect(takeNoticeTexts()).toEqual([]);
    expect(projectStore.getState().projectState.emulatorDevice[0]).toMatchObject(settings);
    expect(getState()).toMatchObject({
      emulatorConnectedStatus: [{ isConnected: true }, { isConnected: false }],
      emulatorStatus: [{ nodeNum: -1, hasDatInfo: false, transceiver: { displayName: 'QN201' } }, {}],
      isLogging: [false, true],
    });
    expect(getRegisters(getEmulatorRegister(Emulator1).model)[0]).toMatchObject({ width: 16, functionId: Emulator1 });
  });

  it('keeps the files of the project that it has not named, and the whole project where it is for another analyzer', () => {
    updateEmulatorSettings(Emulator1, { datFileLocation: 'own.json', regsFileLocation: 'own.xml' });
    const emulator = { ...settings, emulatorType: EmulatorType.SUB, datFileLocation: '', regsFileLocation: '' };
    hub.emit('VEXA_ANALYZER_EMULATOR_CONNECTED', { run: 'a', id: Emulator1, rc: 0, logEnabled: true, emulator });
    const { projectState } = projectStore.getState();
    expect(projectState.emulatorDevice[0]).toMatchObject({
      emulatorType: EmulatorType.SUB,
      datFileLocation: 'own.json',
      regsFileLocation: 'own.xml',
    });
    changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
    start();
    hub.emit('API_COMMON_BUS_CONFIG_PATH', PowerMode.STANDARD, 0x74, EmulatorType.SUB, '/next.dat');
    expect(projectStore.getState().projectState).toBe(projectState);
  });

  it('shows the log as everybody has it, however fast it is switched after the start', () => {
    start();
    hub.emit('VEXA_ANALYZER_EMULATOR_LOG_START', Emulator1);
    expect(getState().isLogging).toEqual([true, true]);
    hub.emit('VEXA_ANALYZER_EMULATOR_LOG_STOP', Emulator1);
    expect(getState().isLogging).toEqual([false, true]);
  });

  it('ends the audio routes and the sequence of the run before it, as the analyzer does', () => {
    start();
    changeEmulatorRegister(Emulator1, { isSequenceRunning: true });
    takeLevels(Emulator1, { streams: [{ stream: [makeStream(1, { USB: [3] })] }, { stream: [] }], dbs: [] });
    expect(getTakenOutputs(RouteTypes.USB)).toEqual([3]);
    start();
    expect(getTakenOutputs(RouteTypes.USB)).toEqual([]);
    expect(getEmulatorRegister(Emulator1).isSequenceRunning).toBe(false);
  });

  it('can be prepared by a script, whatever page is shown', () => {
    changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
    projectStore.setState({ projectState: defaultProjectStateVexaA1 });
    hub.emit('API_COMMON_BUS_CONFIG_PATH', PowerMode.HIGH, 0x75, EmulatorType.SUB, '/bus.dat');
    const prepared = { vexaTransceiver: PartNumber.QN133, emulatorType: EmulatorType.SUB, emulatorNodeNumber: 0 };
    const { emulatorDevice } = projectStore.getState().projectState;
    expect(emulatorDevice[1]).toMatchObject({ ...prepared, datFileLocation: '/bus.dat' });
    expect(emulatorDevice[0]).toBe(defaultProjectStateVexaA1.emulatorDevice[0]);
  });

  it('keeps its role, part and file until it ends, whatever is prepared for the next one', () => {
    changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
    projectStore.setState({ projectState: defaultProjectStateVexaA1 });
    start();
    hub.emit('API_COMMON_BUS_CONFIG_PATH', PowerMode.STANDARD, 0x74, EmulatorType.SUB, '/next.dat');
    const { exportFileLocation } = defaultProjectStateVexaA1.emulatorDevice[0]!;
    expect(getEmulatorSettings(Emulator1)).toMatchObject({ ...settings, exportFileLocation });
    hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { id: Emulator1, rc: 0 });
    const next = { vexaTransceiver: PartNumber.QN132, emulatorType: EmulatorType.SUB, emulatorNodeNumber: 0 };
    expect(getEmulatorSettings(Emulator1)).toMatchObject({ ...next, datFileLocation: '/next.dat' });
  });

  it('that is answered after the analyzer has gone changes nothing', () => {
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, true);
    const before = getState();
    start();
    expect(getState()).toBe(before);
  });

  it('with a warning runs, and knows the names of the network', () => {
    start(Emulator1, {
      rc: 0,
      warnMsg: 'Node 3 is missing',
      props: { datInfo, nodeNames: { mainName: 'Head unit', subNames: ['Amplifier'] } },
    });
    expect(told[1]).toBe('Emulator PM1 Node 3 is missing');
    expect(takeNoticeTexts()).toEqual(['warning: Node 3 is missing']);
    const known = getState().emulatorStatus[0];
    expect(known).toMatchObject({
      hasDatInfo: true,
      mainName: 'Head unit',
      subNames: ['Amplifier'],
      datInfo: { mainAddress: 104, discInfo: { mode: 1 }, subInfo: [{ nodeName: 'Amplifier', powerSrc: 'local' }] },
    });

    hub.emit('VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED', Emulator1, {
      ...getState().emulatorStatus[0]!.datInfo,
      mainNodeAddress: 7,
    });
    expect(getState().emulatorStatus[0]).toBe(known);
  });

  it('learns of the network later when the file was not read yet', () => {
    start(Emulator1, { rc: 0, props: { datInfo: { ...datInfo, nodeCount: 0 } } });
    expect(getState().emulatorStatus[0]!.hasDatInfo).toBe(false);
    const { datInfo: summary } = getState().emulatorStatus[0]!;
    hub.emit('VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED', Emulator1, { ...summary, nodeCount: 4, mainNodeAddress: 7 });
    expect(getState().emulatorStatus[0]).toMatchObject({ hasDatInfo: true, datInfo: { nodeCount: 4, mainAddress: 7 } });
  });

  it('that fails says whether the other emulator is in the way, but not to the script that asked', () => {
    start(Emulator1);
    const before = getState();
    hub.emit('VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: 1, id: Emulator2, isRest: true, askedBy: 'script' });
    expect(getState()).toBe(before);
    hub.emit('VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: 1, id: Emulator2, isRest: false });
    expect(takeNoticeTexts()).toEqual([
      'error: could not be enabled! Enabling both Emulators not currently supported.',
    ]);
    expect(getState().emulatorStatus[0]).toBe(before.emulatorStatus[0]);
    expect(isEmulatorRunning(Emulator2)).toBe(false);
  });

  it('a second time, which is refused, goes on', () => {
    start(Emulator1);
    const running = getState();
    hub.emit('VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: 14, id: Emulator1, isRest: false });
    expect(getState()).toEqual(running);
  });

  it.each([{ rc: 14 }, { rc: { rc: 14 } }])('that is refused with $rc tells why', ({ rc }) => {
    hub.emit('VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc, id: Emulator1, isRest: false });
    expect(takeNoticeTexts()).toEqual(['error: could not be enabled!\nInvalid file type']);
  });
});

/** Both emulators run, and each has something that only a running one has. */
function runBoth() {
  for (const id of [Emulator1, Emulator2]) {
    start(id);
    const streams = [makeStream(1, { USB: [id] })];
    const dbs = [{ streamId: 1, streamHandle: 101, level: -12 }];
    takeLevels(id, { streams: [{ stream: streams }, { stream: streams }], dbs });
    changeEmulatorRegister(id, { steps: [createDelay(id, -1)] });
    changeEmulatorDataTunnels(id, { role: DataFunctionType.Responder, dataTunnels: [] });
    changeEthernetTunnel(id, { isBridging: true });
  }
  told = [];
}
const isCleared = (id: FunctionId) => {
  const index = id - 1;
  const { dataTunnels, ethernetTunnels } = getState();
  const { sides, levels } = audioStore.getState();
  const cleared = [
    !getTakenOutputs(RouteTypes.USB).includes(id),
    sides[id]!.every(({ streams }) => streams.length === 0),
    dataTunnels[index]!.role === 0,
    !ethernetTunnels[index]!.isBridging,
    levels[id]!.length === 0,
  ];
  if (new Set(cleared).size > 1) throw new Error(`Cleared in part: ${cleared}`);
  return cleared[0];
};

describe('the end of a run', () => {
  it.each([
    {
      by: 'a stop',
      end: () => hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { rc: 0, id: Emulator2, isRest: true }),
      text: 'disabled',
    },
    {
      by: 'a failed stop',
      end: () => hub.emit('VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED', { rc: 1, id: Emulator2, isRest: false }),
      text: 'Could not stop Emulator Personality Module 2!',
    },
  ])('by $by clears that emulator alone', ({ end, text }) => {
    runBoth();
    changeEmulatorRegister(Emulator2, { isSequenceRunning: true });
    end();
    expect(told).toEqual([`Emulator PM2 ${text}`]);
    expect([isEmulatorRunning(Emulator1), isEmulatorRunning(Emulator2)]).toEqual([true, false]);
    expect([isCleared(Emulator1), isCleared(Emulator2)]).toEqual([false, true]);
    expect(getState().emulatorStatus[1]).toMatchObject({ nodeNum: 254, active: false });
    expect(getEmulatorRegister(Emulator2)).toMatchObject({ isSequenceRunning: false, steps: [{}] });
  });

  it('by an unplugged analyzer clears both', () => {
    runBoth();
    hub.emit('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, true);
    expect([isCleared(Emulator1), isCleared(Emulator2)]).toEqual([true, true]);
  });

  it('by a lost service lets both start again, and keeps what the user has built', () => {
    runBoth();
    changeEmulatorRegister(Emulator1, { isSequenceRunning: true });
    hub.restartService();
    expect(getState()).toMatchObject({
      emulatorConnectedStatus: [{ isConnected: false }, { isConnected: false }],
      emulatorStatus: [{ nodeNum: 254 }, { nodeNum: 254 }],
      ethernetTunnels: [{ isBridging: false }, { isBridging: false }],
    });
    expect(getEmulatorRegister(Emulator1)).toMatchObject({ isSequenceRunning: false, steps: [{}] });
  });
});

it('waits for no answer that a short break of the connection has taken', () => {
  runBoth();
  updateEmulatorDataTunnels(Emulator1, ({ transfer }) => {
    transfer.sendState = 'Downloading';
  });
  stopOwnerTransfer(Emulator1);
  hub.setConnected(false);
  hub.setConnected(true);
  expect(isEmulatorRunning(Emulator1)).toBe(true);
  stopOwnerTransfer(Emulator1);
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP')).toHaveLength(2);
});

it.each([{ project: defaultProjectStateVexaA1 }, { project: defaultProjectStateVexaA2Mini }])(
  'asks the emulators to stop when a project with $project.emulatorDevice.length emulators is opened',
  ({ project }) => {
    runBoth();
    projectStore.setState({ isProjectOpen: true, projectState: project });
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_DISCONNECT')).toEqual([
      [Emulator1, expect.objectContaining({ ...settings, powerMode: PowerMode.STANDARD }), false],
      [Emulator2, expect.objectContaining({ ...settings, powerMode: PowerMode.HIGH }), false],
    ]);
    expect(isEmulatorRunning(Emulator1)).toBe(true);
  },
);

it.each([
  { id: Emulator1, other: Emulator2 },
  { id: Emulator2, other: Emulator1 },
])('ends emulator $id, which the project before asked for, once it has started', ({ id, other }) => {
  const requested = () => hub.sent('VEXA_ANALYZER_EMULATOR_CONNECT').map(([, emulator]) => emulator);
  const stopped = () => hub.sent('VEXA_ANALYZER_EMULATOR_DISCONNECT').map(([emulator]) => emulator);
  startEmulator(id);
  changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
  projectStore.setState({ isProjectOpen: true, projectState: defaultProjectStateVexaA1 });
  startEmulator(id); // too early: the analyzer still works on the first start
  startEmulator(other);
  expect([requested(), stopped()]).toEqual([[id, other], []]);

  start(id);
  expect(stopped()).toEqual([id]);
  expect(projectStore.getState().projectState).toBe(defaultProjectStateVexaA1);
  expect(isEmulatorLogging(id)).toBe(true);
  start(other);
  expect(stopped()).toEqual([id]);
  expect(projectStore.getState().projectState.emulatorDevice[other - 1]).toMatchObject({ datFileLocation: 'net.json' });

  hub.emit('VEXA_ANALYZER_EMULATOR_DISCONNECTED', { rc: 0, id, isRest: false });
  startEmulator(id);
  start(id);
  expect([requested(), stopped()]).toEqual([[id, other, id], [id]]);
});

it.each([
  { role: EmulatorType.MAIN, part: PartNumber.QN132, sent: 'net.json' },
  { role: EmulatorType.SUB, part: PartNumber.QN201, sent: 'net.json' },
  { role: EmulatorType.SUB, part: PartNumber.QN110, sent: undefined }, // the analyzer refuses what it can't use
])('starts part $part in role $role with network file $sent', ({ role: emulatorType, part: vexaTransceiver, sent }) => {
  updateEmulatorSettings(Emulator1, { emulatorType, vexaTransceiver, datFileLocation: 'net.json' });
  startEmulator(Emulator1);
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_CONNECT').map(([, , emulator]) => emulator.datFileLocation)).toEqual([sent]);
});

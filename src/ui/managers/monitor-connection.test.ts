import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import {
  AnalyzerType,
  AudioFunctionType,
  FunctionId,
  MonitorOperationModes,
  PersonalityModule,
  RouteTypes,
} from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import { makeStream } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { joinStops } from '~/ui/bridge/listen';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { audioStore, changeAudioSide, getAudioSide } from '~/ui/state/audio/store';
import { getTakenOutputs } from '~/ui/state/audio/uses';
import { unknownModule } from '~/ui/state/device/device-status';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { defaultStandalone } from '~/ui/state/monitor/defaults';
import { changeStandalone } from '~/ui/state/monitor/standalone';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { defaultMonitorDevice, defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { takeLevels } from './audio-levels';
import { startCurrentSession } from './current-session';
import { startEndings } from './endings';
import { startMonitorConnection } from './monitor-connection';

const { BusMonitor } = FunctionId;
const { PM1, PM2 } = PersonalityModule;
const { QEL_ANALYZER_NORMAL, QEL_ANALYZER_POST_DISCOVERY, QEL_ANALYZER_STANDALONE } = MonitorOperationModes;
const { getState } = monitorStore;

const IDLE = { isConnected: false, isCommunicating: false, isCapturing: false };
const RUNNING = { isConnected: true, isCommunicating: false, isCapturing: true };
const PENDING = { isConnected: true, isCommunicating: true, isCapturing: true };
const READY = { isConnected: true, isCommunicating: false, isCapturing: false };
const NO_ERRORS = {
  undetectedCard: false,
  incorrectCardFormat: false,
  incompatibleCard: false,
  fullCard: false,
  maxSessionsReached: false,
};

/** What the user was told, in order: the status bar's texts, and the notices marked by their kind. */
let told: string[];
const stopFollowing = deviceStore.subscribe(
  ({ statusText }) => statusText,
  (text) => text && told.push(text.replace(/^Bus Monitor (PM\d )?/, '')),
);
afterAll(joinStops([startEndings(), startMonitorConnection(), startCurrentSession(), stopFollowing]));

/** A monitor in the middle of things: it hears streams, and uses a channel. */
beforeEach(() => {
  resetStore(deviceStore, projectStore, monitorStore, audioStore);
  changeDevice({
    isConnected: true,
    analyzerType: AnalyzerType.VexaA_20,
    pmType1: { ...unknownModule, Transceiver: PartNumber.QN132 },
    pmType2: { ...unknownModule, Transceiver: PartNumber.QN201 },
  });
  takeLevels(BusMonitor, { streams: [makeStream(5, { USB: [3] })], dbs: [] });
  told = [];
  takeNotices();
  hub.forget();
});

const settings: MonitorSettings = { ...defaultMonitorDevice, nextNodeId: 3, networkCfgFileLocation: 'net.json' };
const start = (monitor: Partial<MonitorSettings> = {}, rc: object | 0 = 0) =>
  hub.emit('VEXA_ANALYZER_MONITOR_FULL_STARTED', {
    run: 'a',
    rc: rc as 0,
    id: BusMonitor,
    monitor: { ...settings, ...monitor },
    isRest: true,
  });
const hasStreams = () => getAudioSide(BusMonitor, AudioFunctionType.SinkAudioData).streams.length > 0;
const usedChannels = () => getTakenOutputs(RouteTypes.USB);

describe('a start', () => {
  it('begins without any use of the streams, also where it follows another', () => {
    start();
    expect([hasStreams(), usedChannels()]).toEqual([false, []]);
  });

  it.each([
    { mode: QEL_ANALYZER_NORMAL, text: 'Started' },
    { mode: QEL_ANALYZER_POST_DISCOVERY, text: 'Started mode Post-Discovery' },
    { mode: QEL_ANALYZER_STANDALONE, text: 'Started mode Standalone' },
  ])('tells "$text"', ({ mode, text }) => {
    start({ mode });
    expect(told).toEqual([text]);
    expect(takeNoticeTexts()).toEqual([]);
    expect(getState().monitorConnectedStatus).toMatchObject(RUNNING);
  });

  it('by a script puts its settings into the project, and shows the module that it runs on', () => {
    const { nextNodeId: _, ...rest } = settings;
    start({ ...rest, nextNodeId: undefined, pm: PM1 });
    const monitorDevice = { pm: PM1, nextNodeId: 0, networkCfgFileLocation: 'net.json' };
    expect(projectStore.getState().projectState.monitorDevice).toMatchObject(monitorDevice);
    expect(getState().monitorConnectedStatus).toMatchObject({
      pm: PM1,
      transceiver: { partNumber: PartNumber.QN132 },
    });
  });

  it('on another analyzer than that of the project leaves the project as it is', () => {
    const { projectState } = projectStore.getState();
    changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
    start({ pm: PM1, networkCfgFileLocation: '' });
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, 0);
    expect(projectStore.getState().projectState).toBe(projectState);
  });

  it('with a warning runs', () => {
    start({}, { rc: 0, warnMsg: 'Node 3 is missing' });
    expect(told).toEqual(['Node 3 is missing', 'Started']);
    expect(takeNoticeTexts()).toEqual(['warning: Node 3 is missing']);
    expect(getState().monitorConnectedStatus).toMatchObject(RUNNING);
  });
});

/** An answer while a session of the card is played back, or a live capture runs: what it tells, and what it leaves. */
it.each<{
  isLive?: true;
  send: () => void;
  texts: string[];
  notice?: 'error' | 'info';
  monitor: object;
  left: ('streams' | 'channel')[];
}>([
  {
    isLive: true,
    send: () => hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM2 }),
    texts: ['Stopped'],
    monitor: IDLE,
    left: [],
  },
  {
    isLive: true,
    send: () => hub.emit('VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', { rc: 1 }),
    texts: ['- Could not stop!'],
    notice: 'error',
    monitor: IDLE,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM2 }),
    texts: ['Stopped'],
    monitor: RUNNING,
    left: ['streams', 'channel'],
  },
  {
    isLive: true,
    send: () => hub.emit('VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED', 1),
    texts: ['- Unable to stop capturing audio and event traffic data'],
    monitor: PENDING,
    left: ['streams', 'channel'],
  },
  {
    isLive: true,
    send: () => hub.emit('VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED', 0),
    texts: ['Standalone Session disconnected'],
    monitor: PENDING,
    left: ['streams', 'channel'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED', { rc: 1 }),
    texts: ['Could not start Bus Monitor!'],
    notice: 'error',
    monitor: RUNNING,
    left: ['streams', 'channel'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED', { rc: 8 }),
    texts: ['Could not start Bus Monitor!\nThe analyzer is not connected'],
    notice: 'error',
    monitor: RUNNING,
    left: ['streams', 'channel'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_DISABLED', 0),
    texts: ['Standalone disabled'],
    monitor: IDLE,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_NOT_DISABLED', { rc: 1 }),
    texts: ['- Could not disable standalone!'],
    notice: 'error',
    monitor: IDLE,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED', 0),
    texts: ['Standalone Session disconnected'],
    monitor: PENDING,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED', { disconnectRc: 1, isRest: false }),
    texts: ['Standalone Session - Could not disconnect!'],
    notice: 'error',
    monitor: PENDING,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_SESSION_NOT_CONNECTED', { sdkRtn: 1 }),
    texts: ['Could not connect to Standalone Session!'],
    notice: 'error',
    monitor: PENDING,
    left: ['streams', 'channel'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_SD_CARD_CLEARED', 0),
    texts: ['SD Card Cleared'],
    notice: 'info',
    monitor: IDLE,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_SD_CARD_NOT_CLEARED', 1),
    texts: ['SD Card Failed to clear'],
    notice: 'error',
    monitor: IDLE,
    left: [],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_CONTROL_STARTED', 0),
    texts: ['- Capturing audio and event traffic data'],
    monitor: RUNNING,
    left: ['streams', 'channel'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_CONTROL_NOT_STARTED', 1),
    texts: ['- Unable to capture audio and event traffic data'],
    monitor: READY,
    left: ['streams', 'channel'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_CONTROL_STOPPED', 0),
    texts: ['- Stopped capturing audio and event traffic data'],
    monitor: READY,
    left: ['streams'],
  },
  {
    send: () => hub.emit('VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED', 1),
    texts: ['- Unable to stop capturing audio and event traffic data'],
    monitor: READY,
    left: ['streams'],
  },
])('tells $texts', ({ isLive, send, texts, notice, monitor, left }) => {
  changeMonitorConnectedStatus({ ...PENDING, isStandalone: !isLive });
  send();

  expect(told).toEqual(texts);
  expect(takeNoticeTexts()).toEqual(notice ? texts.map((text) => `${notice}: ${text}`) : []);
  expect(getState().monitorConnectedStatus).toMatchObject(monitor);
  expect({ streams: hasStreams(), channel: usedChannels().includes(3) }).toEqual({
    streams: left.includes('streams'),
    channel: left.includes('channel'),
  });
});

it.each([
  { failed: 'VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED', runs: true },
  { failed: 'VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', runs: false }, // the service no longer asks for its events
  { failed: 'VEXA_ANALYZER_BMSA_NOT_DISABLED', runs: true },
  { failed: 'VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED', runs: true },
] as const)('leaves it to the script to tell of $failed', ({ failed, runs }) => {
  start();
  told = [];
  hub.emit(failed, { rc: 1, isRest: true, askedBy: 'script' });
  expect([getState().monitorConnectedStatus.isConnected, told]).toEqual([runs, []]);
});

describe('the SD card', () => {
  const card = { schema: 2, numSessions: 3, sessionsDuration: ['1000', 'long', '2500'], error: NO_ERRORS };

  it('shows its sessions in the mode that goes with them, and warns when it is full', () => {
    changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
    projectStore.setState({ projectState: defaultProjectStateVexaA1 });
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, {
      ...card,
      error: { ...NO_ERRORS, fullCard: true, maxSessionsReached: true },
    });
    expect(told).toEqual(['Standalone enabled']);
    expect(projectStore.getState().projectState.monitorDevice.mode).toBe(QEL_ANALYZER_STANDALONE);
    expect(takeNoticeTexts()).toEqual([
      'warning: Card Full. No more data can be recorded\nMaximum number of sessions reached in SD card',
    ]);
    expect(getState().monitorConnectedStatus).toMatchObject(READY);
    const { schema, numSessions, sessions, errors } = getState().standalone;
    expect({ schema, numSessions, sessions }).toEqual({ schema: 2, numSessions: 3, sessions: [1000, 0, 2500] });
    expect(errors).toMatchObject({ fullCard: true, undetectedCard: false });
  });

  it('that cannot be used tells why, and can be tried again', () => {
    changeMonitorConnectedStatus({ isCommunicating: true });
    hub.emit('VEXA_ANALYZER_BMSA_NOT_ENABLED', {
      rc: 0,
      bmsaErrors: { ...NO_ERRORS, undetectedCard: true, incompatibleCard: true },
    });
    const text =
      'Could not enable Bus Monitor Standalone! No SD card detected. SD card not compatible with installed FW.';
    expect(told).toEqual([text]);
    expect(takeNoticeTexts()).toEqual([`error: ${text}`]);
    expect(getState().standalone.errors).toMatchObject({ undetectedCard: true, fullCard: false });
    expect(getState().monitorConnectedStatus).toMatchObject(IDLE);
  });

  it('that is refused during a capture leaves it running', () => {
    start();
    const before = getState();
    told.length = 0;
    hub.emit('VEXA_ANALYZER_BMSA_NOT_ENABLED', { rc: 517, isRest: true, askedBy: 'script' });
    expect(getState()).toBe(before);
    expect(told).toEqual([]); // the script hears of it
  });

  it('plays a session with its triggers', () => {
    hub.emit('VEXA_ANALYZER_BMSA_SESSION_CONNECTED', 0, 2, {
      error: { powerOff: true, maxTriggersReached: false, maxDiscoveries: true },
      triggers: [{ Start: '10' }, { Start: 'soon', End: '30' }] as never,
    });
    expect(takeNoticeTexts()).toEqual([
      'warning: Power off detected in session\nMaximum number of discoveries reached in session\n',
    ]);
    expect(getState().standalone.currSession).toMatchObject({
      sessionNum: 2,
      enabled: true,
      time: 0,
      triggers: [
        { start: 10, end: -1 },
        { start: -1, end: 30 },
      ],
    });
  });

  it('is taken without information, and then nothing is said against it', () => {
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, 0);
    hub.emit('VEXA_ANALYZER_BMSA_SESSION_CONNECTED', 0, 1, 0);
    expect(told).toEqual(['Standalone enabled', 'Standalone Session Connected']);
    expect(takeNoticeTexts()).toEqual([]);
    expect(getState().standalone).toMatchObject({ sessions: [], currSession: { sessionNum: 1, triggers: [] } });
  });

  it('plays on when a script asks for standalone mode once more', () => {
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, card);
    hub.emit('VEXA_ANALYZER_BMSA_SESSION_CONNECTED', 0, 0, 0);
    expect(getState().monitorConnectedStatus).toMatchObject(READY);
    hub.emit('VEXA_ANALYZER_BMSA_CONTROL_STARTED', 0);
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, card);
    expect(getState().monitorConnectedStatus).toMatchObject(RUNNING);
  });

  it('is forgotten when it was cleared, and a live capture goes on', () => {
    hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, card);
    start();
    hub.emit('VEXA_ANALYZER_BMSA_SD_CARD_CLEARED', 0);
    expect(getState().standalone).toEqual(defaultStandalone);
    expect(getState().monitorConnectedStatus).toMatchObject(RUNNING);
  });
});

it('leaves the choice of standalone streams alone when it stops', () => {
  start();
  changeStandalone({ streams: [5] });
  hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM2 });
  expect(getState().standalone.streams).toEqual([5]);
});

describe('another project', () => {
  const asked = () => hub.sent('VEXA_ANALYZER_MONITOR_FULL_STOP');
  const open = () => {
    const { setIsProjectOpen, setProjectState } = projectStore.getState();
    setProjectState((project) => ({ ...project, monitorDevice: { ...settings, pm: PM2 } }));
    setIsProjectOpen(true);
  };

  it.each([{ standalone: false }, { standalone: true }])(
    'stops the monitor where it runs (standalone: $standalone)',
    ({ standalone }) => {
      start({ pm: PM1 });
      changeMonitorConnectedStatus({ isStandalone: standalone });
      open();
      expect(hub.sent('VEXA_ANALYZER_BMSA_DISABLE')).toEqual(standalone ? [[PM1]] : []);
      expect(asked()).toEqual(standalone ? [] : [[BusMonitor, PM1, false]]);
      expect(getState().monitorConnectedStatus.isCommunicating).toBe(true);
    },
  );

  it.each([
    { standalone: false, answer: () => start({ pm: PM1 }) },
    { standalone: true, answer: () => hub.emit('VEXA_ANALYZER_BMSA_ENABLED', 0, 0) },
  ])('ends what was asked for before, once it has begun (standalone: $standalone)', async ({ standalone, answer }) => {
    changeDevice({ analyzerType: AnalyzerType.VexaA_10 });
    projectStore.setState({ projectState: defaultProjectStateVexaA1 });
    changeMonitorConnectedStatus({ isCommunicating: true });
    open();
    expect(asked()).toEqual([]);

    const { projectState } = projectStore.getState();
    answer();
    await Promise.resolve();
    expect(hub.sent('VEXA_ANALYZER_BMSA_DISABLE')).toEqual(standalone ? [[PM1]] : []);
    expect(asked()).toEqual(standalone ? [] : [[BusMonitor, PM1, false]]);
    expect(projectStore.getState().projectState).toBe(projectState);

    hub.emit('VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: PM1 });
    start({ pm: PM1 });
    await Promise.resolve();
    expect(getState().monitorConnectedStatus).toMatchObject(RUNNING);
    expect(projectStore.getState().projectState.monitorDevice.pm).toBe(PM1);
  });

  it('has nothing to do with a file that could not be applied', () => {
    projectStore.getState().setIsProjectOpen(true);
    changeAudioSide(BusMonitor, AudioFunctionType.SinkAudioData, { applyStatus: 515 });
    projectStore.getState().setIsProjectOpen(false);
    expect(getAudioSide(BusMonitor, AudioFunctionType.SinkAudioData).applyStatus).toBe(0);
  });

  it('asks once for a new project, and not at all for an idle monitor', () => {
    open();
    expect(asked()).toEqual([]);
    start();
    projectStore.getState().setIsProjectNew(true);
    projectStore.getState().setIsProjectOpen(false);
    open();
    expect(asked()).toHaveLength(1);
  });
});

it('has no streams to show once the analyzer is unplugged', () => {
  start();
  changeDevice({ isConnected: false });
  expect(hasStreams()).toBe(false);
});

it('has stopped when the analyzer service is gone, also in the middle of a request', () => {
  start();
  changeMonitorConnectedStatus({ isCommunicating: true });
  hub.restartService();
  expect(getState().monitorConnectedStatus).toMatchObject(IDLE);
  expect(hasStreams()).toBe(false);
});

import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { type DatInfo, type EthernetAddressFilter, progressOf } from '~/shared/emulator';
import {
  AnalyzerType,
  AudioFunctionType,
  EmulatorType,
  EndpointType,
  FunctionId,
  InOutType,
  LogLevels,
  MonitorOperationModes,
  PersonalityModule,
} from '~/shared/enums';
import type { AnalyzerSession, HubReports, LastReport } from '~/shared/hub-reports';
import { hubMessages } from '~/shared/messages';
import type { StandaloneInfo } from '~/shared/sdk-records';
import { makeStream, startEmulator } from '~/ui/audio/streams.fake';
import { host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { audioStore, changeAudioSide, getAudioSide, newTone } from '~/ui/state/audio/store';
import { connectionStore } from '~/ui/state/device/connection';
import { defaultNetworkConfig, empty } from '~/ui/state/device/device-status';
import { FirmwareDownloadState, firmwareStore } from '~/ui/state/device/firmware-update';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { getRegisters, typeValue } from '~/ui/state/emulator/register-status';
import {
  changeEmulatorPeriProgram,
  changeEthernetTunnel,
  emulatorStore,
  getEmulatorDataTunnels,
  getEmulatorRegister,
  getEmulatorStatus,
  getEthernetTunnel,
  isEmulatorLogging,
  isEmulatorRunning,
  updateEmulatorRegister,
} from '~/ui/state/emulator/store';
import { hasEvents } from '~/ui/state/event-rows';
import { changeEventTable, eventStore } from '~/ui/state/events';
import { changeSession } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startManagers } from '.';
import { takeLevels } from './audio-levels';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;

afterAll(startManagers());

beforeEach(() => {
  resetStore(audioStore, connectionStore, deviceStore, emulatorStore, monitorStore, projectStore);
  takeNotices();
  hub.forget();
});

const mainNode = { ...defaultProjectState.emulatorDevice[0]!, emulatorType: EmulatorType.MAIN, emulatorNodeNumber: -1 };
const session: AnalyzerSession = {
  serviceRun: 'first',
  device: {
    run: 'connection',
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
  monitor: {
    run: 'capture',
    rc: 0,
    id: BusMonitor,
    monitor: { ...defaultProjectState.monitorDevice, pm: PersonalityModule.PM2 },
  },
  emulators: [{ run: 'emulator', rc: 0, id: Emulator1, emulator: mainNode, logEnabled: true }],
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
  reports: [],
};
const tones = () => getAudioSide(Emulator1, AudioFunctionType.SourceAudioData).tones.map(({ frequency }) => frequency);

/** The names of what the window shows as running. */
function findRunning() {
  const runs = {
    analyzer: deviceStore.getState().deviceState.isConnected,
    monitor: monitorStore.getState().monitorConnectedStatus.isConnected,
    'emulator 1': isEmulatorRunning(Emulator1),
    'emulator 2': isEmulatorRunning(Emulator2),
  };
  return Object.keys(runs).filter((name) => runs[name as keyof typeof runs]);
}

const ALL_OF_SESSION = ['analyzer', 'monitor', 'emulator 1'];

/** The connection to the hub breaks, and comes back when this is what runs. */
function breakUntil(found: AnalyzerSession) {
  hub.setConnected(false);
  expect(findRunning()).toEqual(ALL_OF_SESSION);
  hub.setConnected(true);
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', found);
}

it('asks what runs whenever the window joins the hub, and shows it', () => {
  hub.setConnected(true);
  expect(hub.sent('VEXA_ANALYZER_DEVICE_SESSION')).toHaveLength(1);
  hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', session);
  expect(findRunning()).toEqual(ALL_OF_SESSION);
  expect(tones()).toEqual([440]);
  expect(deviceStore.getState().deviceState).toMatchObject({ selectedDevice: { product: 'Analyzer (7)' } });
  expect(projectStore.getState().projectState.emulatorDevice[0]).toMatchObject({ emulatorNodeNumber: -1 });
  expect([deviceStore.getState().statusText, takeNotices()]).toEqual(['', []]);
});

describe('after a break', () => {
  const events = () =>
    (['busEvents', 'emulator1Log'] as const).filter((key) => hasEvents(eventStore.getState()[key].rows));

  beforeEach(() => {
    hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', session);
    for (const key of ['busEvents', 'emulator1Log'] as const) changeEventTable(key, { rows: [{ __uid: 1 }] });
    updateEmulatorRegister(Emulator1, ({ model }) => typeValue(model, getRegisters(model)[0]!.address, 7));
  });
  const isTyped = () => getRegisters(getEmulatorRegister(Emulator1).model).some((register) => register.isTyped);

  it('what goes on is as it was, with what has changed meanwhile', () => {
    changeDevice({ pendingNetworkConfig: { ...defaultNetworkConfig, port: 4000 } });
    const { device, emulators } = session;
    breakUntil({
      ...session,
      device: { ...device!, rc: { ...device!.rc, networkConfig: { IPAddress: '10.0.0.7' } } },
      emulators: [{ ...emulators[0]!, logEnabled: false }],
    });
    expect(findRunning()).toEqual(ALL_OF_SESSION);
    expect(events()).toEqual(['busEvents', 'emulator1Log']);
    expect({ isTyped: isTyped(), isLogging: isEmulatorLogging(Emulator1) }).toEqual({
      isTyped: true,
      isLogging: false,
    });
    expect(deviceStore.getState().deviceState).toMatchObject({
      networkConfig: { ipAddress: '10.0.0.7' },
      pendingNetworkConfig: { port: 4000 },
    });
  });

  it('what was started anew begins anew, with the settings of that start', () => {
    const subNode = { ...mainNode, emulatorType: EmulatorType.SUB, emulatorNodeNumber: 2 };
    breakUntil({
      ...session,
      monitor: { ...session.monitor!, run: 'next' },
      emulators: [{ ...session.emulators[0]!, run: 'next', emulator: subNode }],
      audio: [],
    });
    expect(findRunning()).toEqual(ALL_OF_SESSION);
    expect({ events: events(), isTyped: isTyped() }).toEqual({ events: [], isTyped: false });
    expect(eventStore.getState().emulator1Log.wasCleared).toBe(false); // what is stored can be exported
    expect(tones()).toEqual([1000]); // the row to begin with
    expect(projectStore.getState().projectState.emulatorDevice[0]).toMatchObject({ emulatorNodeNumber: 2 });
  });

  it.each<{ what: string; found: AnalyzerSession; runs: string[]; told: number }>([
    { what: 'in part', found: { ...session, monitor: undefined, emulators: [] }, runs: ['analyzer'], told: 0 },
    {
      what: 'as a whole',
      found: { serviceRun: 'next', emulators: [], audio: [], reports: [] },
      runs: [],
      told: 1,
    },
  ])('what has ended $what has ended there too, and its events stay', ({ found, runs, told }) => {
    breakUntil(found);
    expect(findRunning()).toEqual(runs);
    expect(events()).toEqual(['busEvents', 'emulator1Log']);
    expect(takeNotices()).toHaveLength(told);
  });

  describe('what the hub has said meanwhile is handled as if it came just now', () => {
    const say = <Key extends keyof HubReports>(key: Key, ...args: HubReports[Key]): LastReport => {
      return [hubMessages[key as keyof typeof hubMessages], ...args];
    };
    const pieces = (transferred: number) => progressOf(100, transferred);
    const file = { id: Emulator1, pm: PersonalityModule.PM1, audioFunctionId: AudioFunctionType.SinkAudioData };
    const filter: EthernetAddressFilter[] = [
      { macAddr: '02-00-00-00-00-01', mask: '', acceptFrames: 1, enabled: 1, functionId: Emulator1 },
    ];
    const networkFile = { mainNodeAddress: 104, nodeCount: 2 } as DatInfo;
    const known = [
      say('VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED', Emulator1, networkFile),
      say('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS', {
        id: Emulator1,
        data: { retcode: 0, addressFilterTable: filter },
      }),
    ];

    it('the ends of transfers, recordings and tones, with their reasons', () => {
      hub.emit('UPDATE_FIRMWARE_DOWNLOADING', pieces(65));
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', { ...file, rc: { fileControl: 0 } });
      hub.emit('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS', { id: Emulator1, rtn: { retcode: 0 } });
      hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED', { id: Emulator1, rc: 0 });
      breakUntil({
        ...session,
        audio: [{ ...session.audio[0]!, audioInterface: {} }],
        reports: [
          say('UPDATE_FIRMWARE_DOWNLOADED', pieces(100)),
          say('VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED', Emulator1, 0),
          say('VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING', PersonalityModule.PM1, Emulator1),
          ...['0x01', '0x02'].map((received, place) =>
            say('VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION', {
              ...{ id: Emulator1, received, outputType: InOutType.TEXT, progress: pieces(50 * (place + 1)), now: '' },
            }),
          ),
          say('VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED', { id: Emulator1, rc: 0, progress: pieces(100), err: '' }),
        ],
      });
      expect(firmwareStore.getState().downloadState).toBe(FirmwareDownloadState.Downloaded);
      expect(takeNotices().map(({ message }) => message)).toEqual([
        'The firmware has been written. Reset the analyzer to start it.',
        'File Out stopped - Wav file reached max size',
        'The Ethernet bridge has ended, since the network was found anew.',
      ]);
      expect(getAudioSide(Emulator1, AudioFunctionType.SinkAudioData).file.isRunning).toBe(false);
      expect(getAudioSide(Emulator1, AudioFunctionType.SourceAudioData).tones).toMatchObject([{ generatorId: -1 }]);
      expect(getEthernetTunnel(Emulator1).isBridging).toBe(false);
      expect(getEmulatorDataTunnels(Emulator1)).toMatchObject({
        receiveBytes: '0x01\n0x02',
        transfer: { sendState: 'Available' },
      });
    });

    it('the end of the connection by a reset, which the analyzer comes back from as the one that it was', () => {
      changeDevice({ pendingNetworkConfig: { ...defaultNetworkConfig, port: 4000 } });
      const ended: AnalyzerSession = { serviceRun: 'first', emulators: [], audio: [], reports: [] };
      breakUntil({ ...ended, reports: [say('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false, true)] });
      expect(deviceStore.getState().deviceState).toMatchObject({
        isConnected: false,
        analyzerType: AnalyzerType.VexaA_20,
        pendingNetworkConfig: defaultNetworkConfig,
      });
      expect(takeNotices()).toEqual([]);
    });

    it('the results of a register sequence, also when the analyzer has gone since', () => {
      updateEmulatorRegister(Emulator1, (registers) => {
        registers.isSequenceRunning = true;
      });
      const answer = { rc: { rtn: 0, accessInfo: { accessInfo: [] } }, id: Emulator1, now: '9:00', firstGlbIdx: 0 };
      const done = say('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE', Emulator1, false, answer);
      const ended = say('VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false);
      breakUntil({ serviceRun: 'first', emulators: [], audio: [], reports: [done, ended] });
      expect(host.sent('LOG_MESSAGE')).toContainEqual([
        LogLevels.INFO,
        expect.stringContaining('Register sequence run'),
      ]);
    });

    it('firmware that is being written over the next connection', () => {
      breakUntil({
        ...session,
        device: { ...session.device!, run: 'next' },
        reports: [say('UPDATE_FIRMWARE_DOWNLOADING', pieces(40))],
      });
      expect(firmwareStore.getState().downloadState).toBe(FirmwareDownloadState.Downloading);
      expect(takeNotices()).toEqual([]);
    });

    it('how commands that went on have ended, also when it was so before', () => {
      const fail = (now: string) =>
        say('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE', { rc: 14, id: Emulator1, now });
      const isRunning = () => emulatorStore.getState().periProgramStatus[0]!.running;
      breakUntil({ ...session, reports: [fail('9:00')] });
      changeEmulatorPeriProgram(Emulator1, { running: true });
      breakUntil({ ...session, reports: [fail('9:00')] });
      expect(isRunning()).toBe(true);
      breakUntil({ ...session, reports: [fail('9:05')] });
      expect([isRunning(), takeNotices()]).toMatchObject([false, [{}, {}]]);
    });

    it('in its order, also where the window is back for the end of it', () => {
      const started = { ...file, rc: { fileControl: 0 } };
      const { SinkAudioData: audioFunctionId } = AudioFunctionType;
      hub.setConnected(false);
      hub.setConnected(true);
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', started); // clicked in the break, and sent after it
      expect(getAudioSide(Emulator1, audioFunctionId).file.isRunning).toBe(true);
      const reports = [
        say('VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED', { id: Emulator1, audioFunctionId, rc: 0, audioLevels: {} }),
        say('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', started),
      ];
      hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', { ...session, reports });
      expect(getAudioSide(Emulator1, audioFunctionId).file.isRunning).toBe(true);
    });

    it('and pieces only once, also where the window is back for the end of it', () => {
      const piece = (place: number, now: string): HubReports['VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION'] => [
        { id: Emulator1, received: `0x0${place}`, outputType: InOutType.TEXT, progress: pieces(place), now },
      ];
      const sayAll = (now: string) =>
        [1, 2, 3].map((place) => say('VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION', ...piece(place, now)));
      hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION', ...piece(1, '9:00'));
      hub.setConnected(false);
      hub.setConnected(true);
      hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION', ...piece(3, '9:00'));
      hub.emit('VEXA_ANALYZER_DEVICE_SESSION_FOUND', { ...session, reports: sayAll('9:00') });
      expect(getEmulatorDataTunnels(Emulator1).receiveBytes).toBe('0x01\n0x02\n0x03');
      breakUntil({ ...session, reports: sayAll('9:05') }); // the same bytes were sent again
      expect(getEmulatorDataTunnels(Emulator1).receiveBytes).toBe('0x01\n0x02\n0x03\n0x01\n0x02\n0x03');
    });

    it('but nothing that the window has heard, unless it belongs to a new run', () => {
      breakUntil({ ...session, reports: known });
      expect(getEthernetTunnel(Emulator1).filter).toEqual(filter);
      changeEthernetTunnel(Emulator1, { editedFilter: [] });
      breakUntil({ ...session, reports: known });
      expect(getEthernetTunnel(Emulator1).editedFilter).toEqual([]);
      const emulators = ['next', 'the one after'].map((run) => [{ ...session.emulators[0]!, run }]);
      breakUntil({ ...session, emulators: emulators[0]!, reports: known });
      expect(getEthernetTunnel(Emulator1).editedFilter).toEqual(filter);
      expect(getEmulatorStatus(Emulator1)).toMatchObject({ hasDatInfo: true, datInfo: { nodeCount: 2 } });

      hub.emit('VEXA_ANALYZER_EMULATOR_CONNECTED', emulators[1]![0]!); // and only then the break
      breakUntil({ ...session, emulators: emulators[1]!, reports: known });
      expect(getEthernetTunnel(Emulator1).filter).toEqual(filter);
      expect(getEmulatorStatus(Emulator1).hasDatInfo).toBe(true);
    });
  });

  it('what another program has set up beside the user is shown, and each thing once', () => {
    startEmulator(Emulator1, [makeStream(1)], [makeStream(1), makeStream(2)]);
    const inStream = { streams: [{ streamId: 1, streamHandle: 201 }] };
    const others = { ...newTone(), ...inStream, generatorId: 7, frequency: 440 };
    const halfChosen = { sinkId: 1 };
    changeAudioSide(Emulator1, AudioFunctionType.SourceAudioData, {
      tones: [{ ...newTone(), ...inStream }, others],
      loopbacks: [{}, halfChosen],
    });
    const play = (ToneId: number, Freq: number) => ({ ToneType: 'Sine', ToneId, Freq, StreamInfo: [{ StreamId: 1 }] });
    const source = {
      Tone: [play(7, 440), play(8, 1000)],
      Loopback: [{ From: { StreamId: 1 }, To: { StreamId: 2 } }],
    };
    const sink = { Line: { Volume: 20 } };
    const audio = [
      { ...session.audio[0]!, audioFunctionId: AudioFunctionType.SinkAndSource, audioInterface: { sink, source } },
    ];
    for (const _ of ['the answers to both were lost', 'all is known']) {
      breakUntil({ ...session, audio });
      expect(getAudioSide(Emulator1, AudioFunctionType.SourceAudioData)).toMatchObject({
        tones: [
          { generatorId: 8, frequency: 1000 },
          { generatorId: 7, frequency: 440 },
        ],
        areLoopbacksRunning: true,
        loopbacks: [{ sinkId: 1, sourceId: 2 }, halfChosen],
      });
      expect(getAudioSide(Emulator1, AudioFunctionType.SinkAudioData).volume).toBe(20);
    }
  });

  it.each([
    { what: 'turned down to the end', volume: 0, isMuted: false },
    { what: 'muted', volume: 30, isMuted: true },
  ])('a line that was $what is as it was', (line) => {
    changeAudioSide(Emulator1, AudioFunctionType.SinkAudioData, line);
    const answer = { ...session.audio[0]!, audioFunctionId: AudioFunctionType.SinkAudioData };
    breakUntil({ ...session, audio: [{ ...answer, audioInterface: { Line: { Volume: 0 } } }] });
    const { volume, isMuted } = getAudioSide(Emulator1, AudioFunctionType.SinkAudioData);
    expect({ volume, isMuted }).toEqual({ volume: line.volume, isMuted: line.isMuted });
  });

  it('a session of the SD card goes on where the user has put it, and another one begins', () => {
    const card = {
      schema: 1,
      numSessions: 2,
      sessionsDuration: ['1000', '1000'],
      error: {},
    } as unknown as StandaloneInfo;
    const playing = (sessionNum: number, isPlaying = false) => {
      const standalone = { card, connected: { sessionNum, session: 0 as const }, isPlaying };
      return { ...session, monitor: undefined, standalone };
    };
    const shown = () => monitorStore.getState().standalone.currSession;
    breakUntil(playing(1));
    expect([shown(), events()]).toEqual([expect.objectContaining({ sessionNum: 1, time: 0 }), ['emulator1Log']]);
    const { monitorDevice } = projectStore.getState().projectState;
    expect(monitorDevice.mode).toBe(MonitorOperationModes.QEL_ANALYZER_STANDALONE);
    changeSession({ time: 500 });
    changeEventTable('busEvents', { rows: [{ __uid: 1 }] });
    breakUntil(playing(1));
    expect([shown(), events()]).toMatchObject([{ sessionNum: 1, time: 500 }, ['busEvents', 'emulator1Log']]);
    breakUntil(playing(0));
    expect([shown(), events()]).toMatchObject([{ sessionNum: 0, time: 0 }, ['emulator1Log']]);

    const audio = () => {
      const { streams, uses } = getAudioSide(BusMonitor, AudioFunctionType.SinkAudioData);
      return [streams.length, uses.length];
    };
    breakUntil(playing(0, true));
    takeLevels(BusMonitor, { streams: [makeStream(1, { Line: [0] })], dbs: [] });
    breakUntil(playing(0, true));
    expect(audio()).toEqual([1, 1]);
    breakUntil(playing(0));
    expect(audio()).toEqual([1, 0]);
    breakUntil({ ...session, monitor: undefined, standalone: { card, isPlaying: false } });
    expect([shown().sessionNum, ...audio()]).toEqual([-1, 0, 0]);
  });
});

import { isValidElement } from 'react';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import type { EmulatorLevelsPayload } from '~/shared/audio';
import { AnalyzerType, AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import type { AppliedAudioInterface } from '~/shared/hub-reports';
import type { AudioInterface } from '~/shared/sdk-records';
import { ToneTypeValue } from '~/shared/ui-constants';
import { answerRoute, makeStream, resetAudio, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { socket } from '~/ui/bridge/bridge';
import { fakeBridge, files, host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { setStreamRoute, setVolume } from '~/ui/state/audio/route-request';
import {
  audioStore,
  changeAudioSide,
  getAudioSide,
  newTone,
  type Route,
  updateAudioSide,
} from '~/ui/state/audio/store';
import { requestTone } from '~/ui/state/audio/tone-request';
import { findFeed, getTakenOutputs, getUses, setUse } from '~/ui/state/audio/uses';
import { deviceStore } from '~/ui/state/device/store';
import { changeStandalone } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { startAudioInterfaces } from './audio-interfaces';
import { startAudioRoutes } from './audio-routes';
import { startAudioTones } from './audio-tones';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE, SinkAndSource: BOTH } = AudioFunctionType;
const { LINE_IN_OUT: LINE, USB, FILE } = RouteTypes;

afterAll(startAudioInterfaces());
afterAll(startAudioRoutes());
afterAll(startAudioTones());
beforeEach(() => {
  resetAudio();
  startEmulator(Emulator1, []);
  projectStore
    .getState()
    .setProjectState({ ...structuredClone(defaultProjectStateVexaA1), analyzerType: AnalyzerType.VexaA_20 });
  files.clear();
  host.forget();
  host.on('SHELL_OPEN_PATH', () => ({ success: true }));
  takeNotices();
});

const getProject = () => projectStore.getState().projectState;

describe('a saved file', () => {
  const save = (id: FunctionId, audioFunctionId: AudioFunctionType, userPath: string, askedBy?: string) =>
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_SAVED', { rc: 0, id, audioFunctionId, userPath, outFilename: '', askedBy });

  it('is that of the project from then on', () => {
    save(BusMonitor, SINK, 'monitor.json');
    save(Emulator1, BOTH, 'both.json');
    save(Emulator1, SINK, 'sink.json');
    save(Emulator2, SOURCE, 'source.json');
    expect(getProject()).toMatchObject({
      monitorDevice: { audioInterfaceFileLocation: 'monitor.json' },
      emulatorDevice: [
        { sinkAudioInterfaceFileLocation: 'sink.json', sourceAudioInterfaceFileLocation: 'both.json' },
        { sinkAudioInterfaceFileLocation: '', sourceAudioInterfaceFileLocation: 'source.json' },
      ],
    });
    const project = getProject();
    takeNotices();
    save(Emulator1, SINK, 'sink.json');
    expect(getProject()).toBe(project);
    expect(takeNoticeTexts()).toEqual(['info: Audio Interfaces saved successfully']);
  });

  it('of a script is that of the project only where that names none yet', () => {
    save(Emulator1, SINK, 'mine.json');
    takeNotices();
    save(Emulator1, BOTH, 'snapshot.json', 'script');
    const files = { sinkAudioInterfaceFileLocation: 'mine.json', sourceAudioInterfaceFileLocation: 'snapshot.json' };
    expect([getProject().emulatorDevice[0], takeNoticeTexts()]).toMatchObject([files, []]);
  });

  it('that could not be written leaves the project as it is', () => {
    const project = getProject();
    const failure = { rc: 14, id: Emulator1, audioFunctionId: SINK, outFilename: '' };
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED', failure);
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_SAVED', { ...failure, userPath: 'x.json' });
    expect(getProject()).toBe(project);
    expect(takeNoticeTexts()).toEqual(Array(2).fill(expect.stringMatching(/^error: Audio Interfaces not saved - \w/)));
  });
});

/** The levels that come with the answer: three streams on each side. */
const streams = [0, 1, 2].map((streamId) => makeStream(streamId));
const audioLevels: EmulatorLevelsPayload = { streams: [{ stream: streams }, { stream: streams }], dbs: [] };

const results = `${fakeBridge.userDirectory}/car-output.json`;
function apply(audioInterface: AppliedAudioInterface, { side = SINK, rc = 0, askedBy = '' } = {}) {
  const about = { id: Emulator1, audioFunctionId: side, ...(askedBy && { askedBy }) };
  const answer = { ...about, rc, isAudioInterfaceEmpty: false, outFilename: results };
  hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { ...answer, audioInterface, audioLevels });
}
const read = (side = SINK) => getAudioSide(Emulator1, side);
const on = (route: Route, side = SINK, id = Emulator1) =>
  getUses(getAudioSide(id, side), route).map(({ streamId, channels }) => `${streamId} on ${channels}`);

const sink: AudioInterface = {
  Line: { Volume: 60, Streams: [{ StreamInfo: { StreamId: 1 }, ChannelList: [0, 1] }] },
  USB: {
    Streams: [
      { StreamInfo: { StreamId: 2 }, ChannelList: [4] },
      { StreamInfo: { StreamId: 9 }, ChannelList: [5] }, // not among the streams
    ],
  },
  FileSave: { Streams: [{ StreamId: 0, Channel: 3 }], Location: '/tmp/take.wav' },
};
const source: AudioInterface = {
  Line: { Streams: [{ StreamInfo: { StreamId: 0 }, ChannelList: [0] }] },
  Tone: [
    { ToneType: 'Pink Noise', Gain: -1200, Freq: 440, ToneId: 7, StreamInfo: [{ StreamId: 1 }] },
    { ToneType: 'Sine', StreamInfo: [] },
  ],
  Loopback: [{ From: { StreamId: 1 }, To: { StreamId: 2 } }],
};

describe('an applied file', () => {
  it('is what the window shows, and what it does not name is off', () => {
    audioStore.getState().setAwaitsInterface({ [Emulator1]: [] });
    changeAudioSide(Emulator1, SINK, { running: { [RouteTypes.SPDIF]: true } });
    apply(sink);
    expect([on(LINE), on(USB), on(FILE)]).toEqual([
      ['1 on 0,1'],
      ['2 on 4', 'undefined on 5', '0 on '], // what is recorded is on USB too
      ['0 on 3'],
    ]);
    expect(read()).toMatchObject({ volume: 60, file: { isRunning: true, path: '/tmp/take.wav' } });
    expect(read().running).toEqual({ [LINE]: true, [USB]: true });
    expect([getTakenOutputs(LINE), getTakenOutputs(USB)]).toEqual([
      [0, 1],
      [4, 5],
    ]);
    expect(audioStore.getState().awaitsInterface[Emulator1]).toBeUndefined();
    expect(deviceStore.getState().statusText).toBe('Emulator PM1 Audio Interfaces applied - Success');
    expect(takeNoticeTexts()).toEqual(['info: Audio Interfaces applied - Success']);
  });

  it('sets up both sides with tones and loopbacks', () => {
    apply({ sink, source }, { side: BOTH });
    expect([on(LINE), on(LINE, SOURCE)]).toEqual([['1 on 0,1'], ['0 on 0']]);
    expect(read(SOURCE).tones).toMatchObject([
      { type: ToneTypeValue.PINK, gain: -12, frequency: 440, generatorId: 7, streams: [{ streamHandle: 101 }] },
      { type: ToneTypeValue.SINE, gain: 0, frequency: 20, generatorId: -1, streams: [] },
    ]);
    expect(read(SOURCE).loopbacks).toEqual([{ sinkId: 1, sourceId: 2 }]);
    expect([1, 2].map((streamId) => findFeed(read(SOURCE), streamId))).toEqual(['Tone', 'Loopback']);
  });

  it('right behind a start names streams that are listed later', () => {
    const audioInterface = { sink, source };
    const answer = { rc: 0, id: Emulator1, audioFunctionId: BOTH, isAudioInterfaceEmpty: false, audioInterface };
    const none: EmulatorLevelsPayload = { streams: [{ stream: [] }, { stream: [] }], dbs: [] };
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { ...answer, audioLevels: none });
    startEmulator(Emulator1, streams, streams);
    expect(read(SOURCE).tones[0]!.streams).toEqual([{ streamId: 1, streamHandle: 201 }]);
    expect(read(SOURCE)).toMatchObject({ loopbacks: [{ sinkId: 1, sourceId: 2 }], areLoopbacksRunning: true });
  });

  it('leaves out the loopbacks of streams that are not there', () => {
    const loop = (from: number, to: number) => ({ From: { StreamId: from }, To: { StreamId: to } });
    apply({ sink, source: { Loopback: [loop(1, 2), loop(9, 9), loop(2, 1)] } }, { side: BOTH });
    expect(read(SOURCE).loopbacks.map(({ sinkId }) => sinkId)).toEqual([1, 2]);
  });

  it('mutes a route without volume, which then gets back the one that it had', () => {
    changeAudioSide(Emulator1, SINK, { volume: 30, isMuted: true });
    apply({ Line: { ...sink.Line, Volume: 0 } });
    expect(read()).toMatchObject({ volume: 30, isMuted: true });
  });

  it('is set up for good when the user has changed a route in the meantime', () => {
    startEmulator(Emulator1, streams);
    setStreamRoute(Emulator1, SINK, USB, { streamId: 0, isOn: true });
    apply(sink);
    answerRoute();
    const [, { routes }] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL').map((request) => request[4]);
    expect(routes).toEqual([{ streamId: 102, channelId: 4 }]);
    answerRoute();
    expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')).toHaveLength(2);
  });

  it('shows the volume and the tones that the user has set since it was sent', () => {
    startEmulator(Emulator1, streams, streams);
    changeAudioSide(Emulator1, SOURCE, { tones: [{ ...newTone(), streams: [{ streamId: 0, streamHandle: 200 }] }] });
    setVolume(Emulator1, SINK, 10, false);
    setVolume(Emulator1, SINK, 20, false);
    requestTone(Emulator1, read(SOURCE).tones[0]!.key);
    apply({ sink, source }, { side: BOTH });

    for (const volume of [10, 20]) {
      expect(read().volume).toBe(60);
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_GAIN_SET', { rc: 0, id: Emulator1, audioFunctionId: SINK, volume });
    }
    expect(read().volume).toBe(20);

    const [, , toneInfo, toneIdx] = hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE')[0]!;
    const answer = { id: Emulator1, toneInfo, toneIdx, askedBy: socket.id! };
    const started = { ...answer, rc: { rtn: 0, toneId: 8 } };
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED', started);
    const playing = () => read(SOURCE).tones.map(({ generatorId, frequency }) => [generatorId, frequency]);
    expect(playing()).toEqual([
      [7, 440],
      [-1, 20],
      [8, 1000],
    ]);
    // It was meant for a tone that had the same generator.
    const changed = { ...toneInfo, toneId: 7, tone: [{ ...toneInfo.tone[0]!, frequency: 500 }] };
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED', { ...answer, rc: 0, toneInfo: changed });
    expect(playing()[0]).toEqual([7, 500]);
  });

  it('that records has none of the streams that the user has ticked for a recording since', () => {
    startEmulator(Emulator1, streams);
    audioStore.getState().setAwaitsInterface({ [Emulator1]: [] });
    setStreamRoute(Emulator1, SINK, FILE, { streamId: 2, isOn: true });
    apply(sink);
    expect(on(FILE)).toEqual(['0 on 3']);
  });

  it('finds the streams of the monitor by slot and direction', () => {
    startMonitor(
      makeStream(1, {}, { busSlots: 3 }),
      makeStream(2, {}, { busSlots: 3, direction: 'UP' }),
      makeStream(3),
    );
    const Line = { Streams: [{ StreamInfo: { StreamId: 3, Direction: 'Up' }, ChannelList: [1] }] };
    const answer = { rc: 0, id: BusMonitor, audioFunctionId: BOTH, isAudioInterfaceEmpty: false, audioLevels: {} };
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { ...answer, audioInterface: { Line } });
    expect(on(LINE, SINK, BusMonitor)).toEqual(['2 on 1']);
  });

  it.each([
    { what: 'applied in part', isEmpty: false, hasResults: true, kind: 'warning' },
    { what: 'applied in part, without results', isEmpty: false, hasResults: false, kind: 'warning' },
    { what: 'refused', isEmpty: true, hasResults: true, kind: 'error' },
    { what: 'refused, without results', isEmpty: true, hasResults: false, kind: 'error' },
  ])('$what says why, and leads to the results', ({ isEmpty, hasResults, kind }) => {
    if (hasResults) files.set(results, '{}');
    changeAudioSide(Emulator1, SINK, { volume: 30 });
    const refusal = { rc: 515, id: Emulator1, audioFunctionId: SINK, audioLevels: {}, outFilename: results };
    if (isEmpty) hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED', { ...refusal, isAudioInterfaceEmpty: true });
    else apply(sink, { rc: 515 });

    expect(read()).toMatchObject({ applyStatus: 515, volume: isEmpty ? 30 : 60 });
    const [notice, ...others] = takeNotices();
    expect([notice, others]).toMatchObject([
      { kind, message: expect.stringMatching(/^Audio Interfaces not applied - \w/) },
      [],
    ]);
    const button = isValidElement<{ onClick: (event: object) => void }>(notice!.content) && notice!.content;
    expect(Boolean(button)).toBe(hasResults);
    if (button) button.props.onClick({ preventDefault() {} });
    expect(host.sent('SHELL_OPEN_PATH')).toEqual(hasResults ? [[results]] : []);
  });
});

it('shows what a script has applied, and goes on waiting for the answer to the user', () => {
  const { setAwaitsInterface } = audioStore.getState();
  setAwaitsInterface({ [Emulator1]: [] });
  changeAudioSide(Emulator1, SINK, { applyStatus: 14 });
  for (const rc of [0, 515]) apply(sink, { rc, askedBy: 'script' });
  expect([on(LINE), read().applyStatus, takeNoticeTexts()]).toEqual([['1 on 0,1'], 14, []]);
  expect(audioStore.getState().awaitsInterface[Emulator1]).toEqual([]);
});

it('lets the user prepare a file while a script applies others', () => {
  startEmulator(Emulator1, streams, streams);
  updateAudioSide(Emulator1, SOURCE, (audio) => {
    Object.assign(audio.file, { path: 'mine.wav', isRepeated: true });
    for (const streamId of [0, 1, 2]) setUse(audio, FILE, streamId, [0]);
  });
  const script = { side: SOURCE, askedBy: 'script' };
  apply({ FileStream: { Streams: [{ StreamId: 0, Channel: 3 }], Location: '/tmp/tones.wav' } }, script);
  expect([read(SOURCE).file, on(FILE, SOURCE)]).toMatchObject([{ path: '/tmp/tones.wav' }, ['0 on 3']]);
  apply({ Line: { Streams: [{ StreamInfo: { StreamId: 0 }, ChannelList: [0] }] } }, script);
  expect([read(SOURCE).file, on(LINE, SOURCE), on(FILE, SOURCE)]).toEqual([
    { path: 'mine.wav', isRunning: false, isRepeated: true },
    ['0 on 0'],
    ['1 on 0', '2 on 0'], // a source takes its audio from one place
  ]);
});

const stop = (rc = 0) =>
  hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED', { rc, id: Emulator1, audioFunctionId: SINK, audioLevels });
const failToStop = () =>
  hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED', { rc: 1, id: Emulator1, audioFunctionId: SINK });

it.each([
  { what: 'a stop', answer: () => stop(), lines: ['2 on 0'] },
  { what: 'a stop that fails', answer: () => failToStop(), lines: ['0 on 0', '2 on 1'] },
  {
    what: 'an apply',
    answer: () => apply({ Line: { Streams: [{ StreamInfo: { StreamId: 1 }, ChannelList: [0] }] } }),
    lines: ['1 on 0', '2 on 1'],
  },
])('keeps what the user switches before the answer to $what, and asks for it then', ({ answer, lines }) => {
  const sources = streams.map((stream) => ({ ...stream, streamUsed: undefined }));
  startEmulator(Emulator1, [makeStream(0, { Line: [0] }), makeStream(1), makeStream(2)], sources);
  audioStore.getState().setAwaitsInterface({ [Emulator1]: [] });
  setStreamRoute(Emulator1, SINK, LINE, { streamId: 2, isOn: true });
  setStreamRoute(Emulator1, SOURCE, USB, { streamId: 1, isOn: true });
  expect([on(LINE), hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')]).toEqual([['0 on 0', '2 on 1'], []]);
  answer();
  expect([on(LINE), on(USB, SOURCE)]).toEqual([lines, ['1 on 0']]);
  const asked = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL').map(([, , side, , { numRoutes }]) => [side, numRoutes]);
  expect(asked).toEqual([
    [SINK, lines.length],
    [SOURCE, 1],
  ]);
});

describe('a stop', () => {
  it('turns off one side, and frees what it used', () => {
    apply({ sink, source }, { side: BOTH });
    takeNotices();
    stop(0);
    expect([on(LINE), getTakenOutputs(USB), read().volume, read().streams.length]).toEqual([[], [], 100, 3]);
    expect(on(LINE, SOURCE)).toEqual(['0 on 0']);
    expect(takeNoticeTexts()).toEqual([]);
    expect(deviceStore.getState().statusText).toBe('Emulator PM1 Audio Interfaces stopped successfully');
  });

  it('of the monitor leaves the choice of standalone streams alone, as an applied file does', () => {
    changeStandalone({ streams: [1] });
    const monitor = { rc: 0, id: BusMonitor, audioFunctionId: SINK, isAudioInterfaceEmpty: false, audioLevels: {} };
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { ...monitor, audioInterface: sink });
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED', monitor);
    expect(monitorStore.getState().standalone.streams).toEqual([1]);
  });

  it('that fails changes nothing, and ends the wait for its answer', () => {
    apply(sink);
    takeNotices();
    for (const end of [() => stop(1), failToStop]) {
      audioStore.getState().setAwaitsInterface({ [Emulator1]: [] });
      end();
      expect([audioStore.getState().awaitsInterface[Emulator1], on(LINE)]).toEqual([undefined, ['1 on 0,1']]);
    }
    expect(takeNoticeTexts()).toEqual(
      Array(2).fill(expect.stringMatching(/^error: Audio Interfaces not stopped - \w/)),
    );
  });
});

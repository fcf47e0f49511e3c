import { produce } from 'immer';
import { isValidElement } from 'react';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import type { AudioStream, EmulatorLevelsPayload } from '~/shared/audio';
import { defaultAudioStreams } from '~/shared/audio-streams';
import { AnalyzerType, AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import type { AppliedAudioInterface } from '~/shared/hub-reports';
import type { AudioInterface } from '~/shared/sdk-records';
import { ToneTypeValue } from '~/shared/ui-constants';
import { fakeBridge, files, host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { AudioControlsStatus, updateAudioControls } from '~/ui/state/audio/controls-status';
import { functionStore } from '~/ui/state/audio/function-state';
import { AudioSinkProps, AudioSinkStatus } from '~/ui/state/audio/sink-status';
import { AudioChannelsStatus } from '~/ui/state/device/audio-channels';
import { deviceStore } from '~/ui/state/device/store';
import { emulatorStore } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startAudioInterfaces } from './audio-interfaces';
import { startRouteStreams } from './audio-route-streams';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE, SinkAndSource: BOTH } = AudioFunctionType;
const { LINE_IN_OUT: LINE, USB, FILE } = RouteTypes;

const stops = [startAudioInterfaces(), startRouteStreams()];
afterAll(() => {
  for (const stop of stops) stop();
});
beforeEach(() => {
  resetStore(projectStore, monitorStore, emulatorStore, functionStore, deviceStore);
  projectStore
    .getState()
    .setProjectState({ ...structuredClone(defaultProjectStateVexaA1), analyzerType: AnalyzerType.VexaA_20 });
  files.clear();
  host.forget();
  host.on('SHELL_OPEN_PATH', () => ({ success: true }));
  takeNotices();
});

const getProject = () => projectStore.getState().projectState;
const notices = () => takeNotices().map(({ kind, message }) => `${kind}: ${message}`);

describe('a saved file', () => {
  const save = (id: FunctionId, audioFunctionId: AudioFunctionType, userPath: string) =>
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_SAVED', { rc: 0, id, audioFunctionId, userPath, outFilename: '' });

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
    expect(notices()).toEqual(['info: Audio Interfaces saved successfully']);
  });

  it('that could not be written leaves the project as it is', () => {
    const project = getProject();
    const failure = { rc: 14, id: Emulator1, audioFunctionId: SINK, outFilename: '' };
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED', failure);
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_SAVED', { ...failure, userPath: 'x.json' });
    expect(getProject()).toBe(project);
    expect(notices()).toEqual(Array(2).fill(expect.stringMatching(/^error: Audio Interfaces not saved - \w/)));
  });
});

function stream(streamId: number, more: Partial<AudioStream> = {}): AudioStream {
  const row = { ...defaultAudioStreams[0]!, streamId, name: `S${streamId}`, streamHandle: 100 + streamId };
  return { ...row, direction: 'DOWN', ...more };
}
/** The levels that come with the answer: three streams each way. */
const audioLevels: EmulatorLevelsPayload = {
  streams: [{ stream: [stream(0), stream(1), stream(2)] }, { stream: [stream(0), stream(1), stream(2)] }],
  dbs: [],
};

function apply(audioInterface: AppliedAudioInterface, { direction = SINK, rc = 0 } = {}) {
  const answer = { rc, id: Emulator1, audioFunctionId: direction, isAudioInterfaceEmpty: false };
  hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { ...answer, audioInterface, audioLevels });
}
const read = (direction = SINK, id = Emulator1) =>
  new AudioControlsStatus(monitorStore.getState().audioControls, id, direction);
const selected = (route: RouteTypes, direction = SINK, id = Emulator1) =>
  read(direction, id)
    .getAllSelectedStreams(route)
    .flatMap(({ isChecked, name, allChannel }) => (isChecked ? `${name} on ${allChannel}` : []));
const usedChannels = (route: RouteTypes) =>
  new AudioChannelsStatus(deviceStore.getState().audioChannels).getUsedChannels(route);
const inUse = (direction = SINK) => {
  const status = new AudioSinkStatus(functionStore.getState().audioSinks, Emulator1);
  const sides = direction === SINK ? status.getActiveSinks() : status.getActiveSources();
  return sides.filter((side) => side.inUse).map((side) => side.id);
};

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
    functionStore.getState().setAwaitingUpdatedStreams((latest) => ({ ...latest, [Emulator1]: true }));
    updateAudioControls(Emulator1, SINK, (controls) => controls.setRoutes(RouteTypes.SPDIF, true));
    apply(sink);
    expect([LINE, USB, FILE].map((route) => selected(route))).toEqual([['S1 on 0,1'], ['S2 on 4'], ['S0 on 3']]);
    expect(read().getAllSelectedStreams(USB)).toHaveLength(3);
    expect(read().getUserSelectedStreams(LINE)).toMatchObject([{ streamId: 1, inUseId: 'Line', channel: 0 }]);
    const { line, spdif, usb } = monitorStore.getState().audioControls[Emulator1]!.audioControls[SINK]!;
    expect([line, spdif, usb].map(({ routeStarted }) => routeStarted)).toEqual([true, false, true]);
    expect([read().getGain(), read().getFileEnable(), read().getFileStreamPath()]).toEqual([60, true, '/tmp/take.wav']);
    expect([usedChannels(LINE), usedChannels(USB), usedChannels(FILE)]).toEqual([[0, 1], [4, 5], []]);
    expect(inUse()).toEqual([AudioSinkProps.CODEC, AudioSinkProps.USB_ASIO]);
    expect(functionStore.getState().awaitingUpdatedStreams[Emulator1]).toBe(false);
    expect(deviceStore.getState().statusText).toBe('Emulator PM1 Audio Interfaces applied - Success');
    expect(notices()).toEqual(['info: Audio Interfaces applied - Success']);
  });

  it('sets up both directions with tones and loopbacks', () => {
    apply({ sink, source }, { direction: BOTH });
    const controls = read(SOURCE);
    expect([selected(LINE), selected(LINE, SOURCE), inUse(SOURCE)]).toEqual([
      ['S1 on 0,1'],
      ['S0 on 0'],
      [AudioSinkProps.CODEC],
    ]);
    expect(controls.getAllTones()).toMatchObject([
      { tone: ToneTypeValue.PINK, gain: -12, frequency: 440, toneId: 7, toneStream: [{ streamHandle: 101 }] },
      { tone: ToneTypeValue.SINE, gain: 0, frequency: 20, toneId: -1, enabled: true, toneStream: [] },
    ]);
    expect(controls.getLoopbackStreams()).toEqual([
      { numId: 1, sinkStream: 101, sinkId: 1, sourceStream: 102, sourceId: 2 },
    ]);
    expect([1, 2].map((streamId) => controls.getUserStreamTitle(streamId))).toEqual([
      'Used by Tone',
      'Used by Loopback',
    ]);
  });

  it('numbers the loopbacks that it finds', () => {
    const loop = (from: number, to: number) => ({ From: { StreamId: from }, To: { StreamId: to } });
    apply({ sink, source: { Loopback: [loop(1, 2), loop(9, 9), loop(2, 1)] } }, { direction: BOTH });
    expect(
      read(SOURCE)
        .getLoopbackStreams()
        .map(({ numId, sinkId }) => [numId, sinkId]),
    ).toEqual([
      [1, 1],
      [2, 2],
    ]);
  });

  it('finds the streams of the monitor by slot and direction', () => {
    monitorStore
      .getState()
      .setAudioStreams([stream(1, { busSlots: 3 }), stream(2, { busSlots: 3, direction: 'UP' }), stream(3)]);
    const Line = { Streams: [{ StreamInfo: { StreamId: 3, Direction: 'Up' }, ChannelList: [1] }] };
    const answer = { rc: 0, id: BusMonitor, audioFunctionId: BOTH, isAudioInterfaceEmpty: false, audioLevels: {} };
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { ...answer, audioInterface: { Line } });
    expect(selected(LINE, SINK, BusMonitor)).toEqual(['S2 on 1']);
  });

  it.each([
    { what: 'applied in part', isEmpty: false, hasResults: true, kind: 'warning' },
    { what: 'applied in part, without results', isEmpty: false, hasResults: false, kind: 'warning' },
    { what: 'refused', isEmpty: true, hasResults: true, kind: 'error' },
    { what: 'refused, without results', isEmpty: true, hasResults: false, kind: 'error' },
  ])('$what says why, and leads to the results', ({ isEmpty, hasResults, kind }) => {
    const results = `${fakeBridge.userDirectory}/car-output.json`;
    if (hasResults) files.set(results, '{}');
    projectStore.getState().setProjectState(
      produce(({ emulatorDevice }) => {
        emulatorDevice[0]!.sinkAudioInterfaceFileLocation = 'audio/car.json';
      }),
    );
    updateAudioControls(Emulator1, SINK, (controls) => controls.setGain(30));
    const refusal = { rc: 515, id: Emulator1, audioFunctionId: SINK, audioLevels: {}, isAudioInterfaceEmpty: true };
    if (isEmpty) hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED', { ...refusal, isAudioInterfaceEmpty: true });
    else apply(sink, { rc: 515 });

    expect([read().getAudioInterfaceApplyStatus(), read().getGain()]).toEqual([515, isEmpty ? 30 : 60]);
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

describe('a stop', () => {
  const stop = (rc: number) =>
    hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED', { rc, id: Emulator1, audioFunctionId: SINK, audioLevels });

  it('turns off one direction, and frees what it used', () => {
    apply({ sink, source }, { direction: BOTH });
    takeNotices();
    stop(0);
    expect([selected(LINE), inUse(), usedChannels(USB), read().getGain()]).toEqual([[], [], [], 100]);
    expect([selected(LINE, SOURCE), inUse(SOURCE)]).toEqual([['S0 on 0'], [AudioSinkProps.CODEC]]);
    expect(read().getAllSelectedStreams(LINE)).toHaveLength(3);
    expect(notices()).toEqual([]);
    expect(deviceStore.getState().statusText).toBe('Emulator PM1 Audio Interfaces stopped successfully');
  });

  it('that fails changes nothing, and ends the wait for its answer, as the loss of service or analyzer does', () => {
    apply(sink);
    takeNotices();
    const isAwaited = () => functionStore.getState().awaitingUpdatedStreams[Emulator1];
    const fail = () =>
      hub.emit('VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED', { rc: 1, id: Emulator1, audioFunctionId: SINK });
    const setAnalyzer = (isConnected: boolean) =>
      deviceStore.getState().setDeviceState((device) => ({ ...device, isConnected }));
    setAnalyzer(true);
    for (const end of [() => stop(1), fail, () => hub.setConnected(false), () => setAnalyzer(false)]) {
      functionStore.getState().setAwaitingUpdatedStreams((latest) => ({ ...latest, [Emulator1]: true }));
      end();
      expect([isAwaited(), selected(LINE)]).toEqual([false, ['S1 on 0,1']]);
    }
    hub.setConnected(true);
    expect(notices()).toEqual(Array(2).fill(expect.stringMatching(/^error: Audio Interfaces not stopped - \w/)));
  });
});

import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import {
  answerRoute,
  makeStream,
  resetAudio,
  startAudioManagers,
  startEmulator,
  startMonitor,
} from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { type AudioSide, getAudioSide, updateAudioSide } from '~/ui/state/audio/store';
import { getTakenOutputs, getUses, setUse } from '~/ui/state/audio/uses';
import { assignStream } from './bar-click';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { NONE, LINE, SPDIF, USB, FILE } = VerticalSelectedRoute;

afterAll(startAudioManagers());
beforeEach(() => {
  resetAudio();
  takeNotices();
});

const requests = () => hub.sent('VEXA_ANALYZER_AUDIO_CONTROL');
/** Clicks the bar, and lets the analyzer do what it is asked for. */
function click(id: FunctionId, side: AudioFunctionType, streamId: number, route: VerticalSelectedRoute) {
  const before = requests().length;
  assignStream(getAudioSide(id, side).streams.find((stream) => stream.streamId === streamId)!, route);
  if (requests().length > before) answerRoute();
}
const clickSink = (streamId: number, route: VerticalSelectedRoute) => click(BusMonitor, SINK, streamId, route);
/** Mode, routes or sources, and volume of each request. */
const asked = () =>
  requests().map(([, , , mode, { routes, sources }, , , , volume]) => ({
    mode,
    streams: [...routes, ...sources].map(({ streamId, channelId }) => `${streamId} on ${channelId}`),
    volume,
  }));
const errors = () => takeNotices().map(({ message }) => message);

it('puts streams on the selected route, and takes them off again', () => {
  startMonitor(makeStream(1), makeStream(2));
  clickSink(1, NONE);
  clickSink(1, LINE);
  clickSink(2, LINE);
  clickSink(1, LINE);
  clickSink(2, LINE);
  expect(asked()).toEqual([
    { mode: 0, streams: ['101 on 0'], volume: 100 },
    { mode: 0, streams: ['101 on 0', '102 on 1'], volume: 100 },
    { mode: 0, streams: ['102 on 1'], volume: 100 },
    { mode: 1, streams: [], volume: 100 },
  ]);
  expect(requests().map(([, , , , , , isStarted]) => isStarted)).toEqual([false, true, true, true]);
  expect(getTakenOutputs(RouteTypes.LINE_IN_OUT)).toEqual([]);
  expect(errors()).toEqual([]);
});

it('takes off a stream that the analyzer has on the route already', () => {
  startMonitor(makeStream(1, { Line: [0, 1] }));
  clickSink(1, LINE);
  expect(asked()).toMatchObject([{ mode: 1, streams: [] }]);
});

it('has free again what streams had that left the bus', () => {
  startMonitor(makeStream(1), makeStream(2));
  clickSink(1, LINE);
  clickSink(2, LINE);
  startMonitor(makeStream(3));
  clickSink(3, LINE);
  expect(asked().at(-1)).toMatchObject({ mode: 0, streams: ['103 on 0'] });
});

it('asks for one thing at a time, so that a hasty second click stops what the first has started', () => {
  startMonitor(makeStream(1));
  const [stream] = getAudioSide(BusMonitor, SINK).streams;
  assignStream(stream!, USB);
  assignStream(stream!, USB);
  expect(asked()).toMatchObject([{ mode: 0 }]);
  answerRoute();
  expect(asked()).toMatchObject([{ mode: 0 }, { mode: 1, streams: [] }]);
  expect(requests()[1]![6]).toBe(true); // it runs
  answerRoute();
  expect(requests()).toHaveLength(2);
});

it('keeps the channels that a stream has on USB, and goes round those that the analyzer reports', () => {
  startMonitor(makeStream(1), makeStream(2));
  startEmulator(Emulator1, [makeStream(1, { File: [0], USB: [0] })]);
  updateAudioSide(BusMonitor, SINK, (audio) => setUse(audio, RouteTypes.USB, 1, [4, 5]));
  clickSink(2, USB);
  expect(asked()).toEqual([{ mode: 0, streams: ['101 on 4', '101 on 5', '102 on 1'], volume: 71 }]);
});

it('gives every further source the first channel of a stereo input', () => {
  startEmulator(
    Emulator1,
    [],
    [1, 2, 3, 4].map((streamId) => makeStream(streamId)),
  );
  for (const streamId of [1, 2, 3, 4]) click(Emulator1, SOURCE, streamId, LINE);
  expect(asked().at(-1)!.streams).toEqual(['201 on 0', '202 on 1', '203 on 0', '204 on 0']);
});

describe('says why a stream', () => {
  it('of the monitor can not go on a route', () => {
    startMonitor(makeStream(1, {}, { type: 'Data' }), makeStream(2), makeStream(3), makeStream(4));
    clickSink(1, LINE);
    clickSink(2, LINE);
    startEmulator(Emulator1, [makeStream(1), makeStream(2)]);
    click(Emulator1, SINK, 1, LINE);
    click(Emulator1, SINK, 2, LINE); // the monitor has the other channel
    updateAudioSide(BusMonitor, SINK, ({ file }) => {
      file.isRunning = true;
    });
    clickSink(3, USB);
    clickSink(3, FILE);
    expect(errors()).toEqual([
      'Data streams cannot be assigned to any routes.',
      'Cannot add more streams to Line route. Maximum of 2 channels allowed.',
      'Cannot modify USB route while File route is active.',
      'Cannot modify File route while File route is active.',
    ]);
    expect(requests()).toHaveLength(2);
  });

  it.each([
    { name: 'Loopback', feed: (audio: AudioSide) => audio.loopbacks.push({ sinkId: 3, sourceId: 1 }) },
    { name: 'Test Tone', feed: ({ tones }: AudioSide) => tones[0]!.streams.push({ streamId: 1, streamHandle: 201 }) },
    { name: 'USB', feed: (audio: AudioSide) => setUse(audio, RouteTypes.USB, 1, [7]) },
    { name: 'File', feed: (audio: AudioSide) => setUse(audio, RouteTypes.FILE, 1, [0]) },
  ])('that takes its audio from $name can not take it from S/PDIF', ({ name, feed }) => {
    startEmulator(Emulator1, [], [makeStream(1)]);
    updateAudioSide(Emulator1, SOURCE, (audio) => {
      feed(audio);
    });
    click(Emulator1, SOURCE, 1, SPDIF);
    expect(errors()).toEqual([
      `Stream "Stream 1" is already assigned to ${name}. A stream can only be assigned to one route at a time.`,
    ]);
    expect(getUses(getAudioSide(Emulator1, SOURCE), RouteTypes.SPDIF)).toEqual([]);
    expect(requests()).toEqual([]);
  });
});

it('selects streams for a file without a request', () => {
  startMonitor(makeStream(1), makeStream(2));
  clickSink(1, FILE);
  clickSink(2, FILE);
  clickSink(1, FILE);
  expect(getUses(getAudioSide(BusMonitor, SINK), RouteTypes.FILE).map(({ streamId }) => streamId)).toEqual([2]);
  expect(requests()).toEqual([]);
});

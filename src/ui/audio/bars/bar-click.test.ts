import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { getAudioChannels } from '~/ui/state/device/store';
import { assignStream } from './bar-click';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { NONE, LINE, SPDIF, USB, FILE } = VerticalSelectedRoute;

const stop = startAudioManagers();
afterAll(stop);
beforeEach(() => {
  resetAudio();
  takeNotices();
});

const click = (id: FunctionId, direction: AudioFunctionType, streamId: number, route: VerticalSelectedRoute) =>
  assignStream(getAudioStreams(id, direction).find((stream) => stream.streamId === streamId)!, route);
const clickSink = (streamId: number, route: VerticalSelectedRoute) => click(BusMonitor, SINK, streamId, route);
/** Mode, routes or sources, and volume of each request. */
const requests = () =>
  hub.sent('VEXA_ANALYZER_AUDIO_CONTROL').map(([, , , mode, { routes, sources }, , , , volume]) => ({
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
  expect(requests()).toEqual([
    { mode: 0, streams: ['101 on 0'], volume: 100 },
    { mode: 0, streams: ['101 on 0', '102 on 1'], volume: 100 },
    { mode: 0, streams: ['102 on 1'], volume: 100 },
    { mode: 1, streams: [], volume: 100 },
  ]);
  expect(getAudioChannels().getUsedChannels(RouteTypes.LINE_IN_OUT)).toEqual([]);
  expect(errors()).toEqual([]);
});

it('repeats the last of several hasty requests, which may have overtaken each other', () => {
  hub.setConnected(false); // nothing is awaited from earlier tests
  hub.setConnected(true);
  startMonitor(makeStream(1));
  const answer = (routeStarted: boolean) =>
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED', {
      id: BusMonitor,
      audioFunctionId: SINK,
      rc: { rtn: 0, sinkRouteType: RouteTypes.LINE_IN_OUT, routeStarted },
    });
  clickSink(1, LINE);
  clickSink(1, LINE);
  answer(false); // there was nothing to stop yet
  expect(requests()).toHaveLength(2);
  answer(true);
  const [, , repeated] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL');
  expect([requests()[2], repeated![6]]).toEqual([{ mode: 1, streams: [], volume: 100 }, true]);
  answer(false);
  expect(requests()).toHaveLength(3);
});

it('keeps the channels that a stream has on USB', () => {
  startMonitor(makeStream(1), makeStream(2));
  clickSink(1, USB);
  updateAudioControls(BusMonitor, SINK, (controls) => controls.updateStream(RouteTypes.USB, 1, [4, 5]));
  clickSink(2, USB);
  expect(requests().at(-1)).toEqual({ mode: 0, streams: ['101 on 4', '101 on 5', '102 on 1'], volume: 71 });
  expect(getAudioChannels().getUsedChannels(RouteTypes.USB)).toEqual([4, 5, 1]);
});

it('gives every further source the first channel of a stereo input', () => {
  startEmulator(
    Emulator1,
    [],
    [1, 2, 3, 4].map((streamId) => makeStream(streamId, {}, { audioFunctionId: SOURCE, functionId: Emulator1 })),
  );
  for (const streamId of [1, 2, 3, 4]) click(Emulator1, SOURCE, streamId, LINE);
  expect(requests().at(-1)!.streams).toEqual(['201 on 0', '202 on 1', '203 on 0', '204 on 0']);
});

describe('says why a stream', () => {
  const source = { audioFunctionId: SOURCE, functionId: Emulator1 };

  it('of the monitor can not go on a route', () => {
    startMonitor(makeStream(1, {}, { type: 'Data' }), makeStream(2), makeStream(3), makeStream(4));
    clickSink(1, LINE);
    clickSink(2, LINE);
    startEmulator(Emulator1, [
      makeStream(1, {}, { functionId: Emulator1 }),
      makeStream(2, {}, { functionId: Emulator1 }),
    ]);
    click(Emulator1, SINK, 1, LINE);
    click(Emulator1, SINK, 2, LINE); // the monitor has the other channel
    updateAudioControls(BusMonitor, SINK, (controls) => controls.setFileEnable(true));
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
    { use: { Loopback: [3], Tone: [1] }, name: 'Loopback' },
    { use: { Tone: [1] }, name: 'Test Tone' },
    { use: { Line: [0], USB: [7] }, name: 'USB' },
  ])('that takes its audio from $name can not take it from S/PDIF', ({ use, name }) => {
    startEmulator(Emulator1, [], [makeStream(1, use, source)]);
    const before = getAudioControls(Emulator1, SOURCE).getUserSelectedStreams(RouteTypes.SPDIF);
    click(Emulator1, SOURCE, 1, SPDIF);
    expect(errors()).toEqual([
      `Stream "Stream 1" is already assigned to ${name}. A stream can only be assigned to one route at a time.`,
    ]);
    expect(getAudioControls(Emulator1, SOURCE).getUserSelectedStreams(RouteTypes.SPDIF)).toEqual(before);
    expect(requests()).toEqual([]);
  });
});

it('selects streams for a file without a request', () => {
  startMonitor(makeStream(1), makeStream(2));
  clickSink(1, FILE);
  clickSink(2, FILE);
  clickSink(1, FILE);
  const selected = getAudioControls(BusMonitor, SINK).getFileCheckedSelectedStreams();
  expect(selected.map(({ streamId }) => streamId)).toEqual([2]);
  expect(requests()).toEqual([]);
});

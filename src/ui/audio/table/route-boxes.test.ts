import '~/ui/bridge/bridge.fake';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import { getAudioSide, type Route, updateAudioSide } from '~/ui/state/audio/store';
import { takeStreams } from '~/ui/state/audio/streams';
import { findUse, getTakenOutputs, ROUTES } from '~/ui/state/audio/uses';
import { isDisabled } from './route-boxes';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB, FILE } = RouteTypes;

afterAll(startAudioManagers());
beforeEach(() => {
  resetAudio();
  startMonitor(...[1, 2, 3].map((streamId) => makeStream(streamId)), makeStream(4, {}, { dataAvailable: false }));
  const streams = [1, 2, 3].map((streamId) => makeStream(streamId));
  startEmulator(Emulator1, streams, streams);
});

const tick = (id: FunctionId, side: AudioFunctionType, streamId: number, route: Route) =>
  setStreamRoute(id, side, route, { streamId, isOn: true });
const runFile = (side: AudioFunctionType, isRunning = true) =>
  updateAudioSide(Emulator1, side, ({ file }) => {
    file.isRunning = isRunning;
  });

/** The boxes of each stream in the order line, S/PDIF, USB, file: x for a tick, small letters for what can't be changed. */
function draw(id: FunctionId, side: AudioFunctionType, supported = [true, true, true, true]) {
  const audio = getAudioSide(id, side);
  const taken = ROUTES.map(({ route }) => getTakenOutputs(route).length);
  return audio.streams.map((stream) =>
    ROUTES.map(({ route }) => {
      const [on, off] = isDisabled({ side, audio, supported, taken }, stream, route) ? ['x', '-'] : ['X', 'O'];
      return findUse(audio, route, stream.streamId) ? on : off;
    }).join(''),
  );
}

it.each([
  { what: 'without any use', use: () => {}, boxes: ['OOOO', 'OOOO', 'OOOO'] },
  {
    what: 'whose outputs another function has taken',
    use: () => [1, 2].map((streamId) => tick(BusMonitor, SINK, streamId, LINE)),
    boxes: ['-OOO', '-OOO', '-OOO'],
  },
  {
    what: 'on several routes',
    use: () => ([LINE, USB, FILE] as const).map((route) => tick(Emulator1, SINK, 2, route)),
    boxes: ['OOOO', 'XOXX', 'OOOO'],
  },
  {
    what: 'that are recorded, by way of USB',
    use: () => {
      tick(Emulator1, SINK, 2, FILE);
      runFile(SINK);
    },
    boxes: ['OO--', 'OOxx', 'OO--'],
  },
])('offers the routes of sinks $what', ({ use, boxes }) => {
  use();
  expect(draw(Emulator1, SINK)).toEqual(boxes);
});

it.each([
  { what: 'without any use', use: () => {}, boxes: ['OOOO', 'OOOO', 'OOOO'] },
  { what: 'on one route', use: () => tick(Emulator1, SOURCE, 2, SPDIF), boxes: ['OOOO', '-X--', 'OOOO'] },
  {
    what: 'that are played from a file',
    use: () => {
      tick(Emulator1, SOURCE, 2, FILE);
      runFile(SOURCE);
    },
    boxes: ['OO--', '--xx', 'OO--'],
  },
  {
    what: 'that a tone or a loopback has, also an unfinished one',
    use: () =>
      updateAudioSide(Emulator1, SOURCE, ({ tones, loopbacks }) => {
        tones[0]!.streams = [{ streamId: 1, streamHandle: 201 }];
        loopbacks.push({ sinkId: 1, sourceId: 3 }, { sourceId: 2 });
      }),
    boxes: ['----', '----', '----'],
  },
])('offers the routes of sources $what', ({ use, boxes }) => {
  use();
  expect(draw(Emulator1, SOURCE)).toEqual(boxes);
});

it('offers only what there is', () => {
  expect(draw(BusMonitor, SINK)).toEqual(['OOOO', 'OOOO', 'OOOO', '----']); // the last stream brings no data
  expect(draw(Emulator1, SOURCE, [true, false, true, false])).toEqual(Array(3).fill('O-O-'));
  expect(draw(Emulator1, SINK, [false, false, true, true])).toEqual(Array(3).fill('--OO'));
});

it.each([
  { first: 'levels', reports: [{}, {}] },
  { first: 'answer', reports: [{ File: [0], USB: [0] }, {}] },
])('has no USB ticks left after a recording, with the $first first', ({ reports }) => {
  tick(Emulator1, SINK, 2, FILE);
  runFile(SINK);
  const report = (use: object) => takeStreams(Emulator1, SINK, [makeStream(1), makeStream(2, use), makeStream(3)]);
  report({ File: [0], USB: [0] });
  expect(draw(Emulator1, SINK)).toEqual(['OO--', 'OOxx', 'OO--']);
  report(reports[0]!);
  runFile(SINK, false);
  report(reports[1]!);
  expect(draw(Emulator1, SINK)).toEqual(['OOOO', 'OOOX', 'OOOO']);
});

import '~/ui/bridge/bridge.fake';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { functionStore } from '~/ui/state/audio/function-state';
import { AudioSinkStatus } from '~/ui/state/audio/sink-status';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { getAudioChannels } from '~/ui/state/device/store';
import { getRouteBoxes, type OfferedRoute, type Situation } from './route-boxes';
import { setStreamRoute } from './route-click';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB, FILE } = RouteTypes;

const stop = startAudioManagers();
afterAll(stop);
beforeEach(() => {
  resetAudio();
  startMonitor(...[1, 2, 3].map((streamId) => makeStream(streamId)), makeStream(4, {}, { dataAvailable: false }));
  const streams = [1, 2, 3].map((streamId) => makeStream(streamId));
  startEmulator(Emulator1, streams, streams);
});

const tick = (id: FunctionId, direction: AudioFunctionType, streamId: number, route: OfferedRoute) =>
  setStreamRoute({ id, direction, streamId, name: `Stream ${streamId}` }, route, true);
const runFile = (direction: AudioFunctionType) =>
  updateAudioControls(Emulator1, direction, (controls) => controls.setFileEnable(true));

/** The boxes of each stream in the order line, S/PDIF, USB, file: x for a tick, small letters for what can't be changed. */
function draw(id: FunctionId, direction: AudioFunctionType, changes: Partial<Situation> = {}) {
  const { controlChecked, controlDisable } = getRouteBoxes({
    streams: getAudioStreams(id, direction),
    controls: getAudioControls(id, direction),
    sinks: new AudioSinkStatus(functionStore.getState().audioSinks, id),
    channels: getAudioChannels(),
    routesSupported: { line: true, spdif: true, usb: true },
    isSpdifAvailable: true,
    fileInSupported: true,
    sampleRateHz: 48_000,
    usbResolution: 16,
    ...changes,
  });
  return getAudioStreams(id, direction).map(({ streamId }) =>
    [LINE, SPDIF, USB, FILE]
      .map((route) => {
        const [on, off] = controlDisable[route]!.has(streamId) ? ['x', '-'] : ['X', 'O'];
        return controlChecked[route]!.has(streamId) ? on : off;
      })
      .join(''),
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
    what: 'that a tone or a loopback feeds',
    use: () =>
      updateAudioControls(Emulator1, SOURCE, (controls) => {
        controls.setToneStream(0, { direction: 0, streamHandle: 201, slotNum: 0, channel: 0, streamId: 1 });
        controls.setToneEnabled(0, true);
        controls.updateToLoopbackStream(0, 203, 3);
        controls.updateFromLoopbackStream(0, 101, 1);
      }),
    boxes: ['----', 'OOOO', '----'],
  },
])('offers the routes of sources $what', ({ use, boxes }) => {
  use();
  expect(draw(Emulator1, SOURCE)).toEqual(boxes);
});

it('offers only what there is', () => {
  expect(draw(BusMonitor, SINK)).toEqual(['OOOO', 'OOOO', 'OOOO', '----']); // the last stream brings no data
  expect(draw(Emulator1, SOURCE, { fileInSupported: false, isSpdifAvailable: false })).toEqual(Array(3).fill('O-O-'));
  const routesSupported = { line: false, spdif: false, usb: true };
  expect(draw(Emulator1, SINK, { routesSupported })).toEqual(Array(3).fill('--OO'));
});

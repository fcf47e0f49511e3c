import { produce } from 'immer';
import { beforeEach, describe, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import '~/ui/bridge/bridge.fake';
import { monitorStore } from '~/ui/state/monitor/store';
import { resetStore } from '~/ui/state/slices';
import { AudioControlsStatus } from './controls-status';
import { functionStore } from './function-state';
import { releaseAudio } from './release';
import { AudioSinkProps, AudioSinkStatus } from './sink-status';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { CODEC, SPDIF, USB_ASIO, LOOPBACK } = AudioSinkProps;

const { setAudioSinks } = functionStore.getState();
function change(id: FunctionId, act: (sinks: AudioSinkStatus) => void) {
  setAudioSinks(produce((draft) => act(new AudioSinkStatus(draft, id))));
}
/** The outputs, then the inputs that a function uses. */
function inUse(id: FunctionId) {
  const status = new AudioSinkStatus(functionStore.getState().audioSinks, id);
  return [status.getActiveSinks(), status.getActiveSources()].map((list) =>
    list.filter((each) => each.inUse).map((each) => each.id),
  );
}

beforeEach(() => {
  resetStore(functionStore);
  resetStore(monitorStore);
});

describe('outputs and inputs', () => {
  it('are used side by side as outputs, one at a time as inputs', () => {
    change(Emulator1, (sinks) => {
      sinks.setActiveInfoSink(CODEC, true);
      sinks.setActiveInfoSink(USB_ASIO, true);
      sinks.setActiveInfoSink(LOOPBACK, true);
      sinks.setActiveInfo(SOURCE, CODEC);
      sinks.setActiveInfo(SOURCE, SPDIF);
    });
    expect([inUse(Emulator1), inUse(Emulator2)]).toEqual([
      [[CODEC, USB_ASIO], [SPDIF]],
      [[], []],
    ]);
    change(Emulator1, (sinks) => sinks.setActiveInfo(SOURCE, USB_ASIO));
    expect(inUse(Emulator1)).toEqual([[CODEC, USB_ASIO], []]);
  });

  it('tell which function holds an output', () => {
    const holder = () =>
      new AudioSinkStatus(functionStore.getState().audioSinks, BusMonitor).getActiveSinkControl(CODEC);
    expect(holder()).toBe(-1);
    for (const id of [Emulator1, Emulator2]) change(id, (sinks) => sinks.setActiveInfoSink(CODEC, true));
    expect(holder()).toBe(Emulator2);
  });
});

it('frees what a function used when it ends, and leaves the others alone', () => {
  const { setAudioControls } = monitorStore.getState();
  for (const id of [Emulator1, Emulator2]) {
    change(id, (sinks) => {
      sinks.setActiveInfoSink(CODEC, true);
      sinks.setActiveInfo(SOURCE, SPDIF);
    });
    for (const direction of [SINK, SOURCE]) {
      setAudioControls(
        produce((draft) => new AudioControlsStatus(draft, id, direction).setRoutes(RouteTypes.USB, true)),
      );
    }
  }
  const runs = (id: FunctionId) =>
    [SINK, SOURCE].map((direction) =>
      new AudioControlsStatus(monitorStore.getState().audioControls, id, direction).getUsbRouteStarted(),
    );

  releaseAudio([Emulator1], [SINK]);
  expect([inUse(Emulator1), runs(Emulator1)]).toEqual([
    [[], [SPDIF]],
    [false, true],
  ]);
  releaseAudio([Emulator1]);
  expect([inUse(Emulator1), runs(Emulator1)]).toEqual([
    [[], []],
    [false, false],
  ]);
  expect([inUse(Emulator2), runs(Emulator2)]).toEqual([
    [[CODEC], [SPDIF]],
    [true, true],
  ]);
});

import { produce } from 'immer';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { AnalyzerType, AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { AudioControlsStatus, updateAudioControls } from '~/ui/state/audio/controls-status';
import { functionStore } from '~/ui/state/audio/function-state';
import { AudioSinkStatus } from '~/ui/state/audio/sink-status';
import { AudioChannelsStatus } from '~/ui/state/device/audio-channels';
import { deviceStore } from '~/ui/state/device/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startAudioRoutes } from './audio-routes';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB } = RouteTypes;

afterAll(startAudioRoutes());

/** The monitor and emulator 1 have put a stream on every route, and wait for the analyzer. */
beforeEach(() => {
  resetStore(projectStore, monitorStore, functionStore, deviceStore);
  projectStore.getState().setProjectState((project) => ({ ...project, analyzerType: AnalyzerType.VexaA_20 }));
  for (const id of [BusMonitor, Emulator1]) {
    for (const route of [LINE, SPDIF, USB]) {
      for (const direction of [SINK, SOURCE]) {
        updateAudioControls(id, direction, (controls) => controls.addUserSelectedStream(1, 'S1', 'Line', 0, route));
      }
      const { setAudioChannels } = deviceStore.getState();
      setAudioChannels(produce((draft) => new AudioChannelsStatus(draft).setUsedChannels(route, id, id)));
      const { setAudioSinks } = functionStore.getState();
      setAudioSinks(produce((draft) => new AudioSinkStatus(draft, id).setActiveInfoSink(route, true)));
    }
  }
  takeNotices();
});

const read = (id: FunctionId, direction = SINK) =>
  new AudioControlsStatus(monitorStore.getState().audioControls, id, direction);
const isInUse = (id: FunctionId, route: RouteTypes) =>
  new AudioSinkStatus(functionStore.getState().audioSinks, id).getActiveSinks()[route]!.inUse;
const told = () => deviceStore.getState().statusText;

const answerSink = (id: FunctionId, route: RouteTypes, routeStarted = true) =>
  hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED', {
    id,
    audioFunctionId: SINK,
    rc: { rtn: 0, sinkRouteType: route, routeStarted },
  });

describe('a route', () => {
  it('of a sink runs until it is stopped, and is in use as long as a stream is on it', () => {
    answerSink(Emulator1, USB);
    expect([told(), read(Emulator1).getUsbRouteStarted()]).toEqual([
      'Emulator PM1 Audio route setup for USB Out',
      true,
    ]);
    answerSink(Emulator1, USB, false);
    expect([read(Emulator1).getUsbRouteStarted(), isInUse(Emulator1, USB)]).toEqual([false, true]);
    updateAudioControls(Emulator1, SINK, (controls) => controls.removeUserSelectedStream(1, USB));
    answerSink(Emulator1, USB, false);
    expect([told(), isInUse(Emulator1, USB), isInUse(Emulator1, LINE), isInUse(BusMonitor, USB)]).toEqual([
      'Emulator PM1 Audio route setup for USB Out is OFF',
      ...[false, true, true],
    ]);
  });

  it('of a sink that is refused gives up its streams and channels, and those of nobody else', () => {
    const rc = { rtn: 1, sinkRouteType: SPDIF };
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED', { id: BusMonitor, audioFunctionId: SINK, rc });
    expect(takeNotices()).toMatchObject([{ kind: 'error', message: 'Audio output could not be set!' }]);
    const channels = new AudioChannelsStatus(deviceStore.getState().audioChannels);
    expect([SPDIF, LINE].map((route) => channels.getUsedChannels(route))).toEqual([
      [Emulator1],
      [BusMonitor, Emulator1],
    ]);
    expect([SPDIF, LINE].map((route) => read(BusMonitor).getUserSelectedStreams(route).length)).toEqual([0, 1]);
    expect([isInUse(BusMonitor, SPDIF), isInUse(Emulator1, SPDIF)]).toEqual([false, true]);
  });

  it('of a source follows its answers too', () => {
    const answer = { id: Emulator1, audioFunctionId: SOURCE };
    const rc = { rtn: 0, sourceRouteType: SPDIF, routeStarted: true };
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED', { ...answer, rc });
    expect([told(), read(Emulator1, SOURCE).getSpdifRouteStarted(), read(Emulator1).getSpdifRouteStarted()]).toEqual([
      'Emulator PM1 Audio route setup for SPDIF In',
      ...[true, false],
    ]);
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_NOT_STARTED', { ...answer, rc: { rtn: 1, sourceRouteType: SPDIF } });
    expect(read(Emulator1, SOURCE).getSpdifRouteStarted()).toBe(false);
    expect([SOURCE, SINK].map((side) => read(Emulator1, side).getUserSelectedStreams(SPDIF).length)).toEqual([0, 1]);
  });
});

it('tells the volume that is heard', () => {
  const set = (volume: number) =>
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_GAIN_SET', { rc: 0, id: Emulator2, audioFunctionId: SINK, volume });
  set(75);
  expect(told()).toBe('Emulator PM2 Audio volume set: 75');
  updateAudioControls(Emulator2, SINK, (controls) => controls.setMuted(true));
  set(75);
  expect(told()).toBe('Emulator PM2 Audio volume set: 0');
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET', { rc: 1, id: Emulator2, audioFunctionId: SOURCE });
  expect(takeNotices()).toMatchObject([{ kind: 'error', message: 'Audio volume could not be set!' }]);
});

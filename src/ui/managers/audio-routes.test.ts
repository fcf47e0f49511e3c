/*
 * Plays the analyzer's answers about routes and volume through the fake hub, and checks the
 * running flags, the uses, the status text and the notices. The setup gives two functions a stream
 * on the same three routes, so that a change to one function or side can be seen to spare the
 * other. Two tests end a function's audio before the answer arrives, which is where a late answer
 * could bring back a route that is gone.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { AnalyzerType, AudioFunctionType, ControlConstants, FunctionId, RouteTypes } from '~/shared/enums';
import { makeStream, resetAudio, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { requestRoute } from '~/ui/state/audio/route-request';
import { changeAudioSide, endAudio, getAudioSide, type StartedRoute } from '~/ui/state/audio/store';
import { getTakenOutputs, getUses } from '~/ui/state/audio/uses';
import { deviceStore } from '~/ui/state/device/store';
import { changeEmulatorConnectedStatus } from '~/ui/state/emulator/store';
import { projectStore } from '~/ui/state/project/store';
import { startAudioRoutes } from './audio-routes';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB } = RouteTypes;
const { QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;

afterAll(startAudioRoutes());

/** The monitor and emulator 1 have a stream on every route, each on a channel of its own. */
beforeEach(() => {
  resetAudio();
  // The analyzer type is set before the functions start, so that they start under it.
  projectStore.getState().setProjectState((project) => ({ ...project, analyzerType: AnalyzerType.VexaA_20 }));
  // The monitor sits on channel 0 of each route and emulator 1 on channel 1, so a list of taken
  // outputs tells whose streams are left.
  startMonitor(makeStream(1, { Line: [0], SPDIF: [0], USB: [0] }));
  const stream = makeStream(1, { Line: [1], SPDIF: [1], USB: [1] });
  startEmulator(Emulator1, [stream], [stream]);
  // Clears whatever notices the setup has raised, so that a test finds only its own.
  takeNotices();
});

const isRunning = (id: FunctionId, route: StartedRoute, side = SINK) => getAudioSide(id, side).running[route];
const countUses = (id: FunctionId, route: StartedRoute, side = SINK) => getUses(getAudioSide(id, side), route).length;
const told = () => deviceStore.getState().statusText;
/**
 * Gives the answer to a sink request that has succeeded; routeStarted tells whether the route is
 * now on or off.
 */
const answerSink = (id: FunctionId, route: RouteTypes, routeStarted = true) =>
  hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED', {
    id,
    audioFunctionId: SINK,
    rc: { rtn: 0, sinkRouteType: route, routeStarted },
  });

describe('a route', () => {
  it('of a sink runs until it is stopped', () => {
    answerSink(Emulator1, USB);
    expect([told(), isRunning(Emulator1, USB)]).toEqual(['Emulator PM1 Audio route setup for USB Out', true]);
    // An answer can succeed and still report the route as off, which clears the flag without any
    // error.
    answerSink(Emulator1, USB, false);
    expect([told(), isRunning(Emulator1, USB)]).toEqual(['Emulator PM1 Audio route setup for USB Out is OFF', false]);
  });

  it('of a sink that is refused gives up its streams and channels, and those of nobody else', () => {
    const rc = { rtn: 1, sinkRouteType: SPDIF };
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED', { id: BusMonitor, audioFunctionId: SINK, rc });
    expect(takeNotices()).toMatchObject([{ kind: 'error', message: 'Audio output could not be set!' }]);
    // Channel 0 of the monitor is free again on SPDIF, while channel 1 of the emulator stays
    // taken. The line route keeps both.
    expect(([SPDIF, LINE] as const).map((route) => getTakenOutputs(route))).toEqual([[1], [0, 1]]);
  });

  it('of a source follows its answers too', () => {
    const answer = { id: Emulator1, audioFunctionId: SOURCE };
    const rc = { rtn: 0, sourceRouteType: SPDIF, routeStarted: true };
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED', { ...answer, rc });
    expect([told(), isRunning(Emulator1, SPDIF, SOURCE)]).toEqual([
      'Emulator PM1 Audio route setup for SPDIF In',
      true,
    ]);
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_NOT_STARTED', { ...answer, rc: { rtn: 1, sourceRouteType: SPDIF } });
    // Both sides have used SPDIF. Only the source was refused, so the sink still runs and, as
    // checked next, keeps its one use.
    expect([SOURCE, SINK].map((side) => isRunning(Emulator1, SPDIF, side))).toEqual([false, true]);
    expect([SOURCE, SINK].map((side) => countUses(Emulator1, SPDIF, side))).toEqual([0, 1]);
  });

  it('does not live on where the answer comes after the end of its function', () => {
    // The function has to be disconnected as well as emptied: the late answer is dropped because
    // the function no longer runs.
    changeEmulatorConnectedStatus(Emulator1, { isConnected: false });
    endAudio(Emulator1);
    answerSink(Emulator1, USB);
    // The flag is undefined, not false, which shows that the late answer has written nothing at
    // all.
    expect([isRunning(Emulator1, USB), countUses(Emulator1, USB)]).toEqual([undefined, 0]);
  });

  it('is stopped where the user chose it before the window had heard of a new start', () => {
    // The request is still open when endAudio takes the streams away, and the emulator stays
    // connected, so its answer is not ignored.
    requestRoute(Emulator1, SINK, USB);
    endAudio(Emulator1);
    // Drops the messages sent so far, so that the expectation below counts only what follows the
    // answer.
    hub.forget();
    // The analyzer reports USB as running, though nothing is on it any more. The overdue request
    // is made anew and now asks for a stop.
    answerSink(Emulator1, USB);
    answerSink(Emulator1, USB, false);
    const asked = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL');
    // One message in all: the second answer, which reports the route as off, must not set off
    // another request.
    expect(asked.map(([, , , mode, , route, isStarted]) => [mode, route, isStarted])).toEqual([[STOP, USB, true]]);
    expect(isRunning(Emulator1, USB)).toBe(false);
  });
});

it('tells the volume that is heard', () => {
  const set = (volume: number) =>
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_GAIN_SET', { rc: 0, id: Emulator2, audioFunctionId: SINK, volume });
  set(75);
  expect(told()).toBe('Emulator PM2 Audio volume set: 75');
  changeAudioSide(Emulator2, SINK, { isMuted: true });
  set(75);
  // The analyzer still answers with 75, but a muted side is not heard, so the text says 0.
  expect(told()).toBe('Emulator PM2 Audio volume set: 0');
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET', { rc: 1, id: Emulator2, audioFunctionId: SOURCE });
  expect(takeNotices()).toMatchObject([{ kind: 'error', message: 'Audio volume could not be set!' }]);
});

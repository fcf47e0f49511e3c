/*
 * Sends made-up level polls through the fake hub and checks what they leave in the audio and
 * monitor stores. startAudioLevels listens for the whole run, while resetAudio gives each test a
 * fresh start. The tests cover repeated polls, numbering of streams, separation of functions,
 * streams on routes and the streams saved by standalone sessions. Several depend on the order of
 * polls, since a poll is compared with what the previous one has left in the store.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { AudioStream, SinkSourceStreams } from '~/shared/audio';
import { AudioFunctionType, ControlConstants, FunctionId, PersonalityModule, RouteTypes } from '~/shared/enums';
import { makeStream, resetAudio } from '~/ui/audio/streams.fake';
import { hub } from '~/ui/bridge/bridge.fake';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import {
  audioStore,
  endAudio,
  forgetAudioRequests,
  getAudioSide,
  type Route,
  updateAudioSide,
} from '~/ui/state/audio/store';
import { getUses, setUse } from '~/ui/state/audio/uses';
import { changeStandalone, isSaved } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { startAudioLevels } from './audio-levels';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { PM1, PM2 } = PersonalityModule;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB, FILE } = RouteTypes;

// startAudioLevels runs right here, when the file is loaded; what afterAll gets is the function
// that ends the listening.
afterAll(startAudioLevels());
beforeEach(resetAudio);

/**
 * Builds fresh objects on each call, so two polls with the same streams are equal in content but
 * not identical.
 */
const silence = (streams: AudioStream[]) =>
  streams.map(({ streamId, streamHandle }) => ({ streamId, streamHandle, level: -80 }));

/**
 * PM2 is the module that the monitor counts as its own in these tests; a poll under another one is
 * ignored.
 */
const poll = (streams: AudioStream[], dbs = silence(streams), pm = PM2) =>
  hub.emit('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED', { streams, dbs }, pm);
const pollEmulator = (id: FunctionId, sinks: AudioStream[], sources: AudioStream[] = []) => {
  // An emulator reports its streams as two lists, sinks first, but its levels as one list for both
  // sides.
  const streams: SinkSourceStreams = [{ stream: sinks }, { stream: sources }];
  hub.emit('VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED', { streams, dbs: silence([...sinks, ...sources]) }, id);
};
const names = (id: FunctionId, side = SINK) => getAudioSide(id, side).streams.map(({ name }) => name);
const levels = (id: FunctionId) => audioStore.getState().levels[id]!.map(({ level }) => level);

describe('streams and levels', () => {
  it('of the monitor change in the store only where they say something new', () => {
    poll([makeStream(1), makeStream(2)]);
    // Kept to compare by identity later: a poll that only changes levels must leave this very
    // object in place.
    const { sides } = audioStore.getState();
    expect([names(BusMonitor), levels(BusMonitor)]).toEqual([
      ['Stream 1', 'Stream 2'],
      [-80, -80],
    ]);

    const onChange = vi.fn();
    const unsubscribe = audioStore.subscribe(onChange);
    poll([makeStream(1), makeStream(2)]);
    // The second poll consists of new but equal objects, so this holds only if contents are
    // compared, not references.
    expect(onChange).not.toHaveBeenCalled();
    // Only the levels differ now. The new list replaces the old one as a whole, which is why a
    // single level, -12, is left for two streams.
    poll([makeStream(1), makeStream(2)], [{ streamId: 1, streamHandle: 101, level: -12 }]);
    expect(onChange).toHaveBeenCalledOnce();
    unsubscribe();
    expect(audioStore.getState().sides).toBe(sides);
    expect(levels(BusMonitor)).toEqual([-12]);
  });

  it('are there again in the next capture, also when nothing has changed on a silent bus', () => {
    poll([makeStream(1)]);
    endAudio(BusMonitor);
    expect([names(BusMonitor), levels(BusMonitor)]).toEqual([[], []]);
    // The same poll as before the end must fill the store again. It would not if polls were
    // compared with a remembered last poll instead of with the emptied store.
    poll([makeStream(1)]);
    expect(names(BusMonitor)).toEqual(['Stream 1']);
  });

  it('up and down the bus have numbers of their own', () => {
    // Streams up get handles from 200, so that the expected pairs show which stream has received
    // which number.
    const up = (streamId: number, streamHandle: number) => makeStream(streamId, {}, { streamHandle, direction: 'UP' });
    poll([makeStream(0), makeStream(2), up(2, 200), up(3, 201)]);
    const ids = getAudioSide(BusMonitor, SINK).streams.map(({ streamId, streamHandle }) => [streamId, streamHandle]);
    // The highest number is 3, so the first free one is 4. Up stream 2 meets a number already
    // taken by the one down and becomes 4, while up stream 3 clashes with nothing and stays 3.
    expect(ids).toEqual([
      [0, 100],
      [2, 102],
      [4, 200],
      [3, 201],
    ]);
  });

  it('of an emulator leave the other one alone', () => {
    pollEmulator(Emulator1, [makeStream(1)], [makeStream(2)]);
    // The second entry is that of emulator 1. A poll of emulator 2 must leave it the same object,
    // so that its subscribers are not disturbed.
    const [, first] = audioStore.getState().sides;
    pollEmulator(Emulator2, [], [makeStream(3)]);
    expect([names(Emulator2), names(Emulator2, SOURCE)]).toEqual([[], ['Stream 3']]);
    expect(audioStore.getState().sides[Emulator1]).toBe(first);
    // Emulator 1 has one sink and one source and thus two levels in its single list; emulator 2
    // has only a source.
    expect([levels(Emulator1).length, levels(Emulator2).length]).toEqual([2, 1]);
  });

  it('of another module are not those of the monitor, and none are taken while newer ones are awaited', () => {
    poll([makeStream(1)], [], PM1);
    // An empty list is enough to count as waiting, because only its presence is tested. Emulator 2
    // has no entry and still takes its poll.
    audioStore.getState().setAwaitsInterface({ [BusMonitor]: [], [Emulator1]: [] });
    poll([makeStream(1)]);
    pollEmulator(Emulator1, [makeStream(1)]);
    pollEmulator(Emulator2, [makeStream(1)]);
    expect([BusMonitor, Emulator1, Emulator2].map((id) => names(id))).toEqual([[], [], ['Stream 1']]);
  });
});

describe('the streams on routes', () => {
  // Gives text such as "2 on 0,1", as an array in a template is joined with commas.
  const on = (route: Route) =>
    getUses(getAudioSide(BusMonitor, SINK), route).map(({ streamId, channels }) => `${streamId} on ${channels}`);

  it('are those that the analyzer has there when they come, and can be taken off', () => {
    poll([makeStream(2, { Line: [0, 1] }), makeStream(1, { File: [3], USB: [5] })]);
    // USB stays empty although stream 1 reports channel 5 there: such channels are not taken over
    // from a plain poll.
    expect(([LINE, SPDIF, USB, FILE] as const).map(on)).toEqual([['2 on 0,1'], [], [], ['1 on 3']]);
    setStreamRoute(BusMonitor, SINK, LINE, { streamId: 2, isOn: false });
    // Stream 2 was the only one on the line route, so taking it off asks the analyzer to stop the
    // route instead of setting it up with nothing.
    const [, , , mode, , route, isRunning] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL').at(-1)!;
    expect([mode, route, isRunning]).toEqual([ControlConstants.QEL_ANALYZER_CONTROL_STOP, LINE, true]);
  });

  it('stay as the user has put them, until they leave the bus', () => {
    poll([makeStream(1), makeStream(2), makeStream(3)]);
    updateAudioSide(BusMonitor, SINK, (audio) => {
      setUse(audio, LINE, 2, [0]);
      setUse(audio, LINE, 3, [1]);
    });
    // Stream 2 comes back with another handle and keeps its place, because uses go by streamId.
    // Stream 3 is gone and loses its use.
    poll([makeStream(4), makeStream(2, {}, { streamHandle: 900 })]); // the network has been discovered anew
    expect(on(LINE)).toEqual(['2 on 0']);
  });

  it('are those that another program has put there, unless the user is about to change them', () => {
    poll([makeStream(1), makeStream(2)]);
    // The first poll had nothing on the line, so this is a change that the user did not ask for,
    // and it is taken over.
    poll([makeStream(1, { Line: [0, 1] }), makeStream(2)]);
    expect([on(LINE), getAudioSide(BusMonitor, SINK).running[LINE]]).toEqual([['1 on 0,1'], true]);

    setStreamRoute(BusMonitor, SINK, LINE, { streamId: 1, isOn: false });
    setStreamRoute(BusMonitor, SINK, LINE, { streamId: 2, isOn: true });
    // The analyzer reports an empty route, but the user's requests are still open. His choice of
    // stream 2 has to survive this.
    poll([makeStream(1), makeStream(2)]); // the route stops before it starts anew
    expect(on(LINE)).toEqual(['2 on 0']);
    forgetAudioRequests();
    // With the requests forgotten, reports count again. Stream 2 is first reported on the line, so
    // that its absence in the next poll is a change.
    poll([makeStream(1), makeStream(2, { Line: [0] })]);
    poll([makeStream(1), makeStream(2)]);
    expect([on(LINE), getAudioSide(BusMonitor, SINK).running[LINE]]).toEqual([[], false]);
  });
});

it('shows which streams standalone sessions save, as chosen here or by another program', () => {
  const isSavedNow = (...saved: boolean[]) => {
    // The position of each flag becomes the streamId: (true, false) means that stream 0 is saved
    // and stream 1 is not.
    poll(saved.map((bmsaSaved, streamId) => makeStream(streamId, {}, { bmsaSaved })));
    const { standalone } = monitorStore.getState();
    return getAudioSide(BusMonitor, SINK).streams.map((stream) => isSaved(standalone, stream));
  };
  expect(isSavedNow(true, false)).toEqual([true, false]);
  changeStandalone({ streams: [1] });
  // The analyzer repeats its old report, so nothing new speaks against the user's choice of stream
  // 1.
  expect(isSavedNow(true, false)).toEqual([false, true]); // the analyzer is about to follow
  // The report now differs from the stored one and the choice is dropped; the picture stays the
  // same because the analyzer has followed it.
  expect(isSavedNow(false, true)).toEqual([false, true]);
  // No choice is left to hide this report, so a stream added by another program shows at once.
  expect(isSavedNow(true, true)).toEqual([true, true]);
});

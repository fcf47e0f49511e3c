/*
 * Tests AudioControlsStatus, the wrapper through which the audio record of one function and
 * direction is read and changed, against the real monitor store. A test writes with change, which
 * commits one immer update, and then looks at the outcome through read, so it sees only what
 * reached the store. Before each test the store is reset and Emulator1 gets five unchecked streams
 * per route in both directions; the other functions get none. Two lists matter throughout: the
 * stream records of a route, read by selected, and the user's own selections, read by chosen. They
 * are filled by separate calls, which put makes together.
 */
import { produce } from 'immer';
import { beforeEach, describe, expect, it } from 'vitest';
import type { AudioSelectedStreamInfo, AudioStream } from '~/shared/audio';
import { defaultAudioStreams } from '~/shared/audio-streams';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { fakeBridge } from '~/ui/bridge/bridge.fake';
import { monitorStore } from '~/ui/state/monitor/store';
import { resetStore } from '~/ui/state/slices';
import { AudioControlsStatus } from './controls-status';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB, FILE, BMSA } = RouteTypes;

/**
 * Wraps the current state anew at each call. A wrapper kept from before a change would go on
 * showing the old state, since immer leaves that untouched.
 */
const read = (direction = SINK, id = Emulator1) =>
  new AudioControlsStatus(monitorStore.getState().audioControls, id, direction);

function change(act: (controls: AudioControlsStatus) => void, direction = SINK, id = Emulator1) {
  // The recipe passes on what act returns, and immer throws when a recipe both changes its draft
  // and returns another value. So a method called in a short arrow function here must return
  // nothing.
  monitorStore.getState().setAudioControls(produce((draft) => act(new AudioControlsStatus(draft, id, direction))));
}

/** Every route offers the streams 1 to 5, none chosen. */
beforeEach(() => {
  resetStore(monitorStore);
  for (const direction of [SINK, SOURCE]) change(offerStreams, direction);
});
function offerStreams(controls: AudioControlsStatus) {
  for (const route of [LINE, SPDIF, USB, FILE, BMSA]) {
    // The push reaches the store only because the getter hands out the draft's own array; with a
    // copy the streams would be lost. Each route gets new records, so checking a stream on one
    // route leaves the others alone.
    for (const streamId of [1, 2, 3, 4, 5]) controls.getAllSelectedStreams(route).push(offered(streamId));
  }
}
function offered(streamId: number): AudioSelectedStreamInfo {
  // The handle follows from the id: stream 1 has handle 101, which the loopback in setUp refers
  // to.
  const stream = { streamId, name: `Stream ${streamId}`, streamHandle: 100 + streamId, direction: 0, slotNum: 7 };
  return { ...stream, isChecked: false, channel: -1, allChannel: [] };
}

/** What the user does to put streams on a route, with their channels. */
function put(route: RouteTypes, channels: Partial<Record<number, number>>) {
  return (controls: AudioControlsStatus) => {
    // Object.entries gives whole-number keys as strings in ascending order, so lower stream ids go
    // first, and an empty object puts nothing on the route.
    for (const [key, channel] of Object.entries(channels)) {
      // The use is called 'Line' whatever the route is, so tests that use put tell selections
      // apart by route and not by this name.
      controls.addUserSelectedStream(Number(key), `Stream ${key}`, 'Line', channel, route);
      controls.addStreams(route, Number(key), channel);
    }
  };
}

/** The streams of a route with their first and all channels. */
const selected = (route: RouteTypes, direction = SINK) =>
  read(direction)
    .getAllSelectedStreams(route)
    .flatMap(({ isChecked, streamId, channel, allChannel }) => (isChecked ? [[streamId, channel, allChannel]] : []));
const chosen = (route: RouteTypes, direction = SINK) =>
  read(direction)
    .getUserSelectedStreams(route)
    .map(({ streamId }) => streamId);

describe('a route', () => {
  it('keeps the streams and channels of one function and direction', () => {
    change((controls) => {
      // Stream 9 is not among the five offered, so it finds no record on the route: it is absent
      // from the selected streams and its channels read as an empty list.
      put(LINE, { 1: 0, 2: 1, 9: 1 })(controls);
      // Adding a channel twice keeps both entries, giving [1, 1], whereas updateStream below
      // reduces [4, 4, 5] to [4, 5]. With no channels at all a stream stays checked and has
      // channel -1.
      controls.addStreams(LINE, 2, 1);
      controls.updateStream(USB, 3, [4, 4, 5]);
      controls.updateStream(USB, 4, []);
    });
    expect(selected(LINE)).toEqual([
      [1, 0, [0]],
      [2, 1, [1, 1]],
    ]);
    expect(selected(USB)).toEqual([
      [3, 4, [4, 5]],
      [4, -1, []],
    ]);
    expect([read().getAllChannels(USB, 3), read().getAllChannels(LINE, 9)]).toEqual([[4, 5], []]);
    expect([selected(SPDIF), selected(LINE, SOURCE)]).toEqual([[], []]);
    expect(read(SINK, Emulator2).getLineSelectedStreams()).toEqual([]);

    change((controls) => controls.removeStreams(USB, 3));
    expect(selected(USB)).toEqual([[4, -1, []]]);
  });

  it.each([
    { route: LINE, isStarted: () => read().getLineRouteStarted(), running: () => read().getLineRouteRunning() },
    { route: SPDIF, isStarted: () => read().getSpdifRouteStarted(), running: () => read().getSpdifRouteRunning() },
    { route: USB, isStarted: () => read().getUsbRouteStarted(), running: () => USB },
  ])('$route follows the answers, and loses its streams when it is refused', ({ route, isStarted, running }) => {
    const others = [LINE, SPDIF, USB].filter((each) => each !== route);
    change((controls) => {
      for (const each of [LINE, SPDIF, USB]) put(each, { 1: 0, 2: 1 })(controls);
      controls.setRoutes(route, true);
    });
    expect([isStarted(), running()]).toEqual([true, route]);
    change((controls) => controls.setRoutes(route, false));
    expect([isStarted(), running()]).toEqual([false, route]);

    change((controls) => {
      controls.setRoutes(route, true);
      // The refused route loses its checks and the user's selections, but the five records stay on
      // offer, so the user can choose again.
      controls.resetAllStreams(route);
    });
    expect([isStarted(), selected(route), chosen(route)]).toEqual([false, [], []]);
    expect(read().getAllSelectedStreams(route)).toHaveLength(5);
    for (const other of others) expect([selected(other).length, chosen(other)]).toEqual([2, [1, 2]]);
  });
});

describe('a free channel', () => {
  // The first entry is the plain default and the second carries the channels, so channels in use
  // have to be gathered beyond the first entry.
  const reported = (...channels: number[]): AudioStream[] => [
    defaultAudioStreams[0]!,
    { ...defaultAudioStreams[0]!, streamUsed: { USB: { Channel: channels } } as AudioStream['streamUsed'] },
  ];

  it.each([
    { on: 'an empty input', route: FILE, taken: {}, max: 0, free: 0 },
    { on: 'Line with its right channel taken', route: LINE, taken: { 1: 1 }, max: 2, free: 0 },
    { on: 'Line with its left channel taken', route: LINE, taken: { 1: 0 }, max: 2, free: 1 },
    { on: 'Line with both channels taken', route: LINE, taken: { 1: 0, 2: 1 }, max: 2, free: 0 },
    { on: 'USB', route: USB, taken: { 1: 0, 2: 1, 3: 2 }, max: 32, free: 3 },
    { on: 'USB with every channel taken', route: USB, taken: { 1: 0, 2: 1, 3: 2 }, max: 3, free: -1 },
  ])('for a source on $on', ({ route, taken, max, free }) => {
    change(put(route, taken), SOURCE);
    // The last argument lists channels 0 to 3 as used, yet Line with only channel 1 taken gives 0:
    // for a source the streams put on the route decide, not this list. A full Line gives 0, a full
    // USB -1.
    expect(read(SOURCE).getAvailableChannel(route, max, [0, 1, 2, 3])).toBe(free);
  });

  it.each([
    { on: 'Line', route: LINE, used: [0], max: 2, free: 1 },
    { on: 'a full Line', route: LINE, used: [0, 1], max: 2, free: -1 },
    { on: 'USB, where the analyzer reports more in use', route: USB, used: [0], max: 32, free: 5 },
  ])('for a sink on $on', ({ route, used, max, free }) => {
    // Nothing is put on the route here; the used list decides. For USB, 0 is used and the two
    // reports add 1, 2 and 3, 4, which leaves 5. Line gives 1 although that channel is reported
    // for USB, so those reports do not count for it.
    expect(read().getAvailableChannel(route, max, used, reported(1, 2), reported(3, 4))).toBe(free);
  });
});

describe('a stream in use', () => {
  const use = (controls: AudioControlsStatus) => {
    controls.addUserSelectedStream(1, 'One', 'File', 0, FILE);
    controls.addUserSelectedStream(1, 'One', 'Tone');
    controls.addUserSelectedStream(1, 'One', 'Loopback');
  };

  it('is closed to other uses as a source, and open as a sink', () => {
    const answers = (direction: AudioFunctionType) => {
      const controls = read(direction);
      return [
        controls.getUserStreamTitle(1),
        controls.isUserSelectedStreamDisabled(1),
        controls.isStreamDisabled(1, 'File'),
        controls.isStreamDisabled(2, 'File'),
      ];
    };
    for (const direction of [SINK, SOURCE]) change(use, direction);
    expect(answers(SOURCE)).toEqual(['Used by File', true, true, false]);
    expect(answers(SINK)).toEqual(['', false, false, false]);
  });

  it('gives up tones and loopbacks one by one, and its route only by name', () => {
    const left = () => monitorStore.getState().audioControls[Emulator1]!.audioControls[SINK]!.userSelectedStreams;
    change((controls) => {
      use(controls);
      // Without a route only the first use that has none goes, here the tone. File comes earlier
      // in the list but has a route, so it stays until FILE is named.
      controls.removeUserSelectedStream(1);
    });
    expect(left().map(({ inUseId }) => inUseId)).toEqual(['File', 'Loopback']);
    change((controls) => controls.removeUserSelectedStream(1, FILE));
    expect(left().map(({ inUseId }) => inUseId)).toEqual(['Loopback']);
  });

  // A stream put on the file counts once, and twice while recording. With USB added the count
  // stays 2, so recording does not come on top of two selections.
  it.each([
    { isRecording: false, onUsb: false, count: 1 },
    { isRecording: true, onUsb: false, count: 2 },
    { isRecording: true, onUsb: true, count: 2 },
  ])('counts $count (recording: $isRecording, on USB: $onUsb)', ({ isRecording, onUsb, count }) => {
    change((controls) => {
      put(FILE, { 1: 0 })(controls);
      if (onUsb) put(USB, { 1: 0 })(controls);
      controls.setFileEnable(isRecording);
    });
    expect(read().getNumSelectedControl(1)).toBe(count);
  });
});

describe('a file', () => {
  it('is asked for with the channels that the user chose', () => {
    change((controls) => {
      put(FILE, { 1: 6 })(controls);
      controls.addStreams(FILE, 2, 3);
      // This changes the route's record of stream 1 to channel 9 but not the user's selection,
      // which keeps 6. The draft reads the selections, hence 6 and -1 for stream 2, which the user
      // never selected; the checked streams read the records, hence 9 and 3, in the order offered.
      controls.addStreams(FILE, 1, 9);
    });
    const { selectedStreams, ...file } = read().getDraftFileStream();
    expect(file.fileStreamName).toBe(`${fakeBridge.userDirectory}/audio-stream.wav`);
    expect(selectedStreams.map(({ channel }) => channel)).toEqual([6, -1, -1, -1, -1]);
    expect(
      read()
        .getFileCheckedSelectedStreams()
        .map(({ channel }) => channel),
    ).toEqual([9, 3]);
  });

  it('that is refused can be tried again with the same streams', () => {
    change((controls) => {
      put(FILE, { 1: 6 })(controls);
      controls.setFileEnable(true);
      // For FILE the same call only ends the recording; unlike on the other routes, the checks and
      // the user's selections survive.
      controls.resetAllStreams(FILE);
    });
    expect([read().getFileEnable(), selected(FILE), chosen(FILE)]).toEqual([false, [[1, 6, [6]]], [1]]);
  });
});

it('records exactly the streams chosen for standalone', () => {
  change((controls) => controls.addBmsaStreams([1, 4]));
  // The second list replaces the first: stream 1 drops out, 4 stays and 5 joins.
  change((controls) => controls.addBmsaStreams([4, 5]));
  const saved = read()
    .getBmsaSelectedStreams()
    .filter(({ isChecked, bmsaSaved }) => isChecked && bmsaSaved);
  expect(saved.map(({ streamId }) => streamId)).toEqual([4, 5]);
});

describe('a reset', () => {
  const setUp = (controls: AudioControlsStatus) => {
    for (const route of [LINE, SPDIF, USB, FILE]) put(route, { 1: 0 })(controls);
    controls.setGain(20);
    controls.setMuted(true);
    controls.addTone();
    controls.updateFromLoopbackStream(0, 101, 1);
    controls.setFileStreamPath('/tmp/take.wav');
    controls.setFileStreamRate(96_000);
    controls.setHasCustomFilePath(true);
    controls.setFileStreamRepeat(true);
    controls.setFileEnable(true);
  };

  it('clears everything but the file and its sample rate', () => {
    const [fresh] = monitorStore.getInitialState().audioControls[Emulator1]!.audioControls;
    change((controls) => {
      setUp(controls);
      controls.reset();
    });
    // The whole record is compared, so any leftover of setUp fails the test. The offered streams
    // are gone as well, and of the file settings repeat and enable return to their defaults.
    expect(monitorStore.getState().audioControls[Emulator1]!.audioControls[SINK]).toEqual({
      ...fresh,
      fileStream: { ...fresh!.fileStream, fileStreamName: '/tmp/take.wav', sampleRate: 96_000, customPath: true },
    });
  });

  it('leaves routes that can be set up in the same update, each for itself', () => {
    // Immer does not draft a plain object that was assigned within the same update. If reset
    // assigned the shared defaults themselves, the calls after it would write into them, and Line,
    // SPDIF and both emulators could change together.
    change((controls) => {
      controls.reset();
      // The reset has emptied the lists, and put can only check streams that are on offer.
      offerStreams(controls);
      put(LINE, { 1: 0 })(controls);
      controls.setRoutes(LINE, true);
    });
    expect([selected(LINE), selected(SPDIF)]).toEqual([[[1, 0, [0]]], []]);
    expect([read().getLineRouteStarted(), read().getSpdifRouteStarted()]).toEqual([true, false]);
    expect(read(SINK, Emulator2).getLineSelectedStreams()).toEqual([]);
  });

  // The two errors about the file outlast the reset, while QEL_SDK_FAILED falls back to the
  // default, success. Gain and selections are reset in all three cases.
  it.each([
    { status: SDKCodes.QEL_SDK_WRONG_JSON_FORMAT, kept: SDKCodes.QEL_SDK_WRONG_JSON_FORMAT },
    { status: SDKCodes.QEL_SDK_INVALID_FILE, kept: SDKCodes.QEL_SDK_INVALID_FILE },
    { status: SDKCodes.QEL_SDK_FAILED, kept: SDKCodes.QEL_SDK_SUCCESS },
  ])('at the end of a function turns the apply status $status into $kept', ({ status, kept }) => {
    change((controls) => {
      setUp(controls);
      controls.setAudioInterfaceApplyStatus(status);
      controls.resetBasedOnInterfaceStatus();
    });
    expect([read().getAudioInterfaceApplyStatus(), read().getGain(), chosen(LINE)]).toEqual([kept, 100, []]);
  });

  it('is due unless there is nothing but streams on Line', () => {
    expect(read(SINK, BusMonitor).isAudioControlEnabled()).toBe(true);
    change((controls) => {
      put(LINE, { 1: 0 })(controls);
      // The default list holds one unfilled loopback, with numId 1. Once it is gone, the checked
      // stream on Line is all that was set up; streams merely offered on USB do not count until
      // one is checked below.
      controls.removeLoopbackStream(1);
    });
    expect(read().isAudioControlEnabled()).toBe(false);
    change((controls) => controls.updateStream(USB, 1, [0]));
    expect(read().isAudioControlEnabled()).toBe(true);
  });
});

/*
 * Replays what a user does with test tones and loopbacks on an emulator's source side, and checks
 * what the audio controls answer afterwards. The cases start from the shared default state, run
 * their steps through `source` and read the result from the wrapper it returns. Two records have
 * to stay in step: the streams a tone or loopback holds, and the selection that disables a stream
 * for other uses. Several cases therefore check both after a removal or reset.
 */
import { produce } from 'immer';
import { describe, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { ToneTypeValue } from '~/shared/ui-constants';
import '~/ui/bridge/bridge.fake';
import { defaultAudioControlsStates } from './controls-record';
import { AudioControlsStatus } from './controls-status';

const { Emulator2 } = FunctionId;
const { SourceAudioData } = AudioFunctionType;

/** The source of an emulator after these changes, each an update of its own. */
function source(...changes: ((controls: AudioControlsStatus) => void)[]) {
  // Immer revokes a draft once `produce` returns, so the steps can't share one wrapper: each gets
  // a new one around the latest slice. The defaults stay untouched, which keeps the cases
  // independent.
  const slice = changes.reduce(
    (latest, change) => produce(latest, (draft) => change(new AudioControlsStatus(draft, Emulator2, SourceAudioData))),
    defaultAudioControlsStates,
  );
  return new AudioControlsStatus(slice, Emulator2, SourceAudioData);
}

/**
 * The handle differs from the id so that a mix-up shows: stream 3 must be sent as 103. A channel
 * of -1 means that it has none.
 */
const stream = (streamId: number, channel = streamId) => ({
  streamId,
  channel,
  direction: 1,
  streamHandle: 100 + streamId,
  slotNum: 0,
});

/** What the user does to play the tone at a position into streams. */
function play(position: number, ...streamIds: number[]) {
  return (controls: AudioControlsStatus) => {
    for (const streamId of streamIds) {
      controls.setToneStream(position, stream(streamId));
      controls.addUserSelectedStream(streamId, '', 'Tone');
    }
  };
}

describe('a test tone', () => {
  it('is asked for with the streams that have a channel', () => {
    const controls = source((draft) => {
      draft.addTone();
      draft.updateTone(1, ToneTypeValue.PINK, -3.5, 440, 6);
      // Stream 2 has no channel, so only the handles 101 and 103 are expected and the count is 2.
      for (const each of [stream(1), stream(2, -1), stream(3)]) draft.setToneStream(1, each);
    });
    expect(controls.getToneRoutes(1)).toEqual({
      numStreams: 2,
      streamId: [101, 103],
      numTones: 1,
      toneId: 6,
      tone: [{ type: ToneTypeValue.PINK, index: 0, amplitude: -350, frequency: 440 }],
    });
    expect([controls.getTempToneGain(1), controls.getTempToneFrequency(1)]).toEqual(['-3.5', '440']);
    // Nothing stands at position 5: the answer is an empty record, not an exception.
    expect(controls.getToneRoutes(5)).toEqual({ numStreams: 0, streamId: [], numTones: 0, toneId: -1, tone: [] });
    expect(controls.getToneInfo(5)).toEqual({ type: -1, index: 0, amplitude: 0, frequency: 0 });
  });

  // Amplitude is in hundredths of a dB. The last row pins the rounding: -0.125 gives -12.5, which
  // becomes -12, not -13.
  it.each([
    { gain: 0, amplitude: 0 },
    { gain: -0.5, amplitude: -50 },
    { gain: -0.125, amplitude: -12 },
  ])('of $gain dB has the amplitude $amplitude', ({ gain, amplitude }) => {
    expect(source((draft) => draft.setToneGain(0, gain)).getToneInfo(0).amplitude).toBe(amplitude);
  });

  // Leading blanks and trailing letters are ignored. A frequency loses its fraction towards zero,
  // so -12.5 becomes -12. Text without a number falls back to 1 for gain and -1 for frequency.
  it.each([
    { text: '-12.5', gain: -12.5, frequency: -12 },
    { text: ' 1000.7', gain: 1000.7, frequency: 1000 },
    { text: '440Hz', gain: 440, frequency: 440 },
    { text: '-', gain: 1, frequency: -1 },
    { text: '', gain: 1, frequency: -1 },
  ])('reads "$text" as $gain dB and $frequency Hz', ({ text, gain, frequency }) => {
    const controls = source((draft) => {
      draft.setTempToneGain(0, text);
      draft.setTempToneFrequency(0, text);
    });
    expect([controls.getTempToneGainNum(0), controls.getTempToneFrequencyNum(0)]).toEqual([gain, frequency]);
  });

  it('gives its streams free when it goes, and the tones behind it move up', () => {
    const tones = source(
      (draft) => draft.addTone(),
      play(0, 1, 2),
      play(1, 3),
      (draft) => draft.setToneEnabled(1, true),
      (draft) => draft.removeTone(0),
    );
    expect(tones.getAllToneStreams().map(({ streamId }) => streamId)).toEqual([3]);
    // The tone was enabled by its position, 1, but is asked about by its stream, 3: the flag has
    // moved with it to position 0.
    expect([tones.isStreamTones(1), tones.isStreamTones(3), tones.isToneEnabled(3)]).toEqual([false, true, true]);
    expect([1, 2, 3].map((id) => tones.isUserSelectedStreamDisabled(id))).toEqual([false, false, true]);
  });

  it('can be added after the last one was removed', () => {
    const none = source((draft) => draft.removeTone(0));
    expect(none.getAllTones()).toEqual([]);
    const tones = source(
      (draft) => draft.removeTone(0),
      (draft) => draft.addTone(),
      play(0, 1),
      (draft) => draft.addTone(),
    );
    expect(tones.getAllTones().map(({ toneStream }) => toneStream.length)).toEqual([1, 0]);
  });
});

describe('loopbacks', () => {
  // Numbers count from 1, positions from 0. The first row exists by default, so only later ones
  // are added, and the calls must come in ascending order.
  const lead = (numId: number, sourceId: number) => (controls: AudioControlsStatus) => {
    if (numId > 1) controls.addLoopbackStream({ numId, sinkStream: -1, sinkId: -1, sourceStream: -1, sourceId: -1 });
    controls.updateFromLoopbackStream(numId - 1, 200, 0);
    controls.updateToLoopbackStream(numId - 1, 100 + sourceId, sourceId);
    controls.addUserSelectedStream(sourceId, '', 'Loopback');
  };
  const numbers = (controls: AudioControlsStatus) => controls.getLoopbackStreams().map(({ numId }) => numId);

  it('are numbered anew when one goes, and its source stream is free', () => {
    // The argument is the number, not the position: source 5 goes, and rows 2 and 3 become 1 and
    // 2.
    const controls = source(lead(1, 5), lead(2, 6), lead(3, 7), (draft) => draft.removeLoopbackStream(1));
    expect([numbers(controls), controls.getAllLoopbackSourceStreams()]).toEqual([
      [1, 2],
      [6, 7],
    ]);
    expect([5, 6].map((id) => controls.isUserSelectedStreamDisabled(id))).toEqual([false, true]);
  });

  it('are all undone when the analyzer refuses them', () => {
    const controls = source(
      (draft) => draft.addUserSelectedStream(4, '', 'Line', 0, RouteTypes.LINE_IN_OUT),
      lead(1, 5),
      lead(2, 6),
      (draft) => draft.setLoopbackRouteStarted(true),
      (draft) => draft.resetLoopback('Loopback'),
    );
    expect([controls.getLoopbackRouteStarted(), numbers(controls)]).toEqual([false, [1]]);
    expect(controls.getAllLoopbackSourceStreams()).toEqual([]);
    // Stream 4 was selected for the line route, so resetting the loopbacks must leave it taken.
    expect([4, 5, 6].map((id) => controls.isUserSelectedStreamDisabled(id))).toEqual([true, false, false]);
  });
});

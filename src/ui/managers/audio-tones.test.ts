import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { AudioToneInfo } from '~/shared/sdk-records';
import { ToneTypeValue } from '~/shared/ui-constants';
import { makeStream, resetAudio, startEmulator } from '~/ui/audio/streams.fake';
import { deleteTone } from '~/ui/audio/tones/tone-changes';
import { socket } from '~/ui/bridge/bridge';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { changeAudioSide, getAudioSide, newTone } from '~/ui/state/audio/store';
import { requestLoopbacks, requestTone, requestToneUpdate } from '~/ui/state/audio/tone-request';
import { findFeed } from '~/ui/state/audio/uses';
import { changeEmulatorConnectedStatus } from '~/ui/state/emulator/store';
import { startAudioTones } from './audio-tones';

const { Emulator2 } = FunctionId;
const { SourceAudioData: SOURCE } = AudioFunctionType;

afterAll(startAudioTones());

const audio = () => getAudioSide(Emulator2, SOURCE);
const generators = () => audio().tones.map(({ generatorId }) => generatorId);
const request = (position: number) => requestTone(Emulator2, audio().tones[position]!.key);
const describeTone = (toneId: number, frequency = 1000): AudioToneInfo => {
  const tone = [{ type: ToneTypeValue.SINE, index: 0, amplitude: -600, frequency }];
  return { numStreams: 1, streamId: [202], numTones: 1, toneId, tone };
};
const answerTone = (toneIdx: number, toneId: number, askedBy = socket.id!, toneInfo = describeTone(-1)) => {
  const answer = { id: Emulator2, toneIdx, toneInfo, askedBy };
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED', { ...answer, rc: { rtn: 0, toneId } });
};
const answerLoopbacks = (routeStarted: boolean) =>
  hub.emit('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED', {
    id: Emulator2,
    rc: { rtn: 0, routeStarted },
    audioFunctionId: SOURCE,
  });
const deleted = () => hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE').map(([, generatorId]) => generatorId);

/** Emulator 2 has a tone for stream 1, two silent ones, and a loopback into stream 2. */
beforeEach(() => {
  resetAudio();
  const streams = [1, 2].map((streamId) => makeStream(streamId));
  startEmulator(Emulator2, streams, streams);
  changeAudioSide(Emulator2, SOURCE, {
    tones: [{ ...newTone(), streams: [{ streamId: 1, streamHandle: 201 }] }, newTone(), newTone()],
    loopbacks: [{ sinkId: 1, sourceId: 2 }],
  });
  takeNotices();
});

it('gives a tone its generator, and takes the streams of one that is refused', () => {
  request(0);
  answerTone(0, 7);
  expect(generators()).toEqual([7, -1, -1]);

  request(0);
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED', { id: Emulator2, toneIdx: 0, rc: 1 });
  expect([generators()[0], findFeed(audio(), 1)]).toEqual([-1, undefined]);
  expect(takeNotices().map(({ message }) => message)).toEqual(['Audio Controls - Could not output Test Tone 0']);
});

it('finds a tone that has moved up before its start was answered, and silences the one that has gone', () => {
  for (const position of [0, 1, 2]) request(position);
  deleteTone(Emulator2, audio().tones[1]!);
  for (const position of [0, 1, 2]) answerTone(position, 5 + position);
  expect([generators(), deleted()]).toEqual([[5, 7], [6]]);
});

it('asks once more for a tone that was changed before its start was answered', () => {
  request(0);
  requestToneUpdate(Emulator2, audio().tones[0]!.key);
  request(0);
  answerTone(0, 7);
  const started = hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE').map(([, , { toneId }]) => toneId);
  expect(started).toEqual([-1, 7]); // the second start ends what the first has begun
  answerTone(0, 8);
  expect([generators()[0], deleted()]).toEqual([8, []]);
});

it('shows the tones of another program, and lets them play', () => {
  request(0);
  const script = 'script';
  answerTone(0, 7, script);
  expect(audio().tones).toMatchObject([
    { generatorId: -1, streams: [{ streamId: 1 }] }, // its own answer is still to come
    {},
    {},
    { generatorId: 7, gain: -6, frequency: 1000, streams: [{ streamId: 2, streamHandle: 202 }] },
  ]);
  const toneInfo = describeTone(7, 500);
  const updated = { rc: 0, id: Emulator2, toneIdx: 0, toneInfo, askedBy: script };
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED', updated);
  expect(audio().tones[3]).toMatchObject({ generatorId: 7, frequency: 500 });
  answerTone(0, 8, script, toneInfo);
  expect(generators()).toEqual([-1, -1, -1, 8]);
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETED', { rc: { rtn: 0, toneId: -1 }, id: Emulator2, toneId: 8 });
  expect([generators(), findFeed(audio(), 2), deleted()]).toEqual([[-1, -1, -1, -1], 'Loopback', []]);
});

it('lists a tone that is being started apart from that of another program in its stream', () => {
  request(0);
  answerTone(0, 7, 'script', { ...describeTone(-1, 500), streamId: [201] });
  answerTone(0, 8);
  expect(audio().tones).toMatchObject([
    { generatorId: 8, frequency: 1000 },
    {},
    {},
    { generatorId: 7, frequency: 500 },
  ]);
});

it('resets loopbacks that are refused', () => {
  requestLoopbacks(Emulator2);
  answerLoopbacks(true);
  expect(audio().areLoopbacksRunning).toBe(true);
  const refusal = { id: Emulator2, rc: { rc: 1 }, audioFunctionId: SOURCE };
  hub.emit('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED', refusal);
  expect(audio().areLoopbacksRunning).toBe(false);
  expect([1, 2].map((stream) => findFeed(audio(), stream))).toEqual(['Tone', undefined]);
});

it('stops loopbacks that the user has removed before their start was answered', () => {
  requestLoopbacks(Emulator2);
  changeAudioSide(Emulator2, SOURCE, { loopbacks: [] });
  requestLoopbacks(Emulator2);
  answerLoopbacks(true);
  answerLoopbacks(false);
  const asked = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK');
  expect(asked.map(([, , mode, , , isStarted, running]) => [mode, isStarted, running])).toEqual([
    [0, false, -1],
    [1, true, 3],
  ]);
});

it('goes on with loopbacks after a bus drop during which the user has removed one', () => {
  const streams = [1, 2].map((streamId) => makeStream(streamId));
  changeAudioSide(Emulator2, SOURCE, {
    loopbacks: [
      { sinkId: 1, sourceId: 2 },
      { sinkId: 2, sourceId: 1 },
    ],
  });
  requestLoopbacks(Emulator2);
  answerLoopbacks(true);
  hub.forget();
  const asked = () =>
    hub.sent('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK').map(([, , mode, { sources }]) => [mode, sources]);

  startEmulator(Emulator2, []);
  changeAudioSide(Emulator2, SOURCE, { loopbacks: [{ sinkId: 2, sourceId: 1 }] });
  requestLoopbacks(Emulator2);
  expect(asked()).toEqual([]);
  startEmulator(Emulator2, streams, streams);
  answerLoopbacks(true);
  startEmulator(Emulator2, []);
  startEmulator(Emulator2, streams, streams);
  expect(asked()).toEqual([[0, [{ streamId: 102, channelId: 201 }]]]);
});

it('shows the loopbacks of another program, which have ended those of the user', () => {
  const report = (Loopback: number[][]) =>
    startEmulator(
      Emulator2,
      [1, 2].map((streamId) => makeStream(streamId)),
      [1, 2].map((streamId, place) => makeStream(streamId, { Loopback: Loopback[place]! })),
    );
  const begun = { sinkId: 2 };
  changeAudioSide(Emulator2, SOURCE, { loopbacks: [{ sinkId: 1, sourceId: 2 }, begun] });
  requestLoopbacks(Emulator2);
  answerLoopbacks(true);
  report([[], [1]]);
  expect(audio().loopbacks).toEqual([{ sinkId: 1, sourceId: 2 }, begun]);
  report([[2], []]);
  expect(audio()).toMatchObject({ loopbacks: [begun, { sinkId: 2, sourceId: 1 }], areLoopbacksRunning: true });

  changeAudioSide(Emulator2, SOURCE, { loopbacks: [{ sinkId: 1, sourceId: 1 }] });
  requestLoopbacks(Emulator2);
  report([[], []]); // they start anew
  expect(audio().loopbacks).toEqual([{ sinkId: 1, sourceId: 1 }]);
  answerLoopbacks(true);
  report([[1], []]);
  report([[], []]);
  expect(audio()).toMatchObject({ loopbacks: [{}], areLoopbacksRunning: false });
});

it('leaves an emulator alone that has stopped', () => {
  request(0);
  changeEmulatorConnectedStatus(Emulator2, { isConnected: false });
  answerTone(0, 7);
  answerLoopbacks(true);
  expect([generators()[0], audio().areLoopbacksRunning]).toEqual([-1, false]);
});

import { afterAll, beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { requestTone } from '~/ui/state/audio/tone-request';
import { changeEmulatorConnectedStatus, emulatorStore } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { resetStore } from '~/ui/state/slices';
import { startAudioTones } from './audio-tones';

const { Emulator1, Emulator2 } = FunctionId;
const { SourceAudioData: SOURCE } = AudioFunctionType;

const stop = startAudioTones();
afterAll(stop);

const setRunning = (id: FunctionId, isRunning: boolean) =>
  changeEmulatorConnectedStatus(id, { isConnected: isRunning, play: !isRunning });
const controls = () => getAudioControls(Emulator2, SOURCE);
const startTone = (toneIdx: number, toneId: number) =>
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED', { id: Emulator2, toneIdx, rc: { rtn: 0, toneId } });
const startLoopbacks = (routeStarted: boolean) =>
  hub.emit('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED', {
    id: Emulator2,
    rc: { rtn: 0, routeStarted },
    audioFunctionId: SOURCE,
  });

/** Emulator 2 has a tone on stream 1 and a loopback into stream 2. */
beforeEach(() => {
  resetStore(monitorStore);
  resetStore(emulatorStore);
  setRunning(Emulator2, true);
  updateAudioControls(Emulator2, SOURCE, (latest) => {
    latest.setToneStream(0, { streamId: 1, streamHandle: 101, direction: 0, slotNum: 1, channel: 0 });
    latest.addUserSelectedStream(1, 'Music', 'Tone');
    latest.updateFromLoopbackStream(0, 103, 3);
    latest.updateToLoopbackStream(0, 102, 2);
    latest.addUserSelectedStream(2, 'Voice', 'Loopback');
  });
  hub.forget();
  takeNotices();
});

it('gives a tone its generator, and takes the streams of one that is refused', () => {
  startTone(0, 7);
  expect(controls().getToneGeneratorId(0)).toBe(7);
  expect(getAudioControls(Emulator1, SOURCE).getToneGeneratorId(0)).toBe(-1);

  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED', { id: Emulator2, toneIdx: 0, rc: 1 });
  expect(controls().getToneGeneratorId(0)).toBe(-1);
  expect(controls().getToneStream(0)).toEqual([]);
  expect(controls().getUserStreamTitle(1)).toBe('');
  expect(takeNotices().map(({ message }) => message)).toEqual(['Audio Controls - Could not output Test Tone 0']);
});

it('finds a tone that has moved up before its start was answered', () => {
  updateAudioControls(Emulator2, SOURCE, (latest) => {
    latest.addTone();
    latest.addTone();
  });
  for (const position of [0, 1, 2]) requestTone(Emulator2, position);
  updateAudioControls(Emulator2, SOURCE, (latest) => latest.removeTone(1));
  for (const position of [0, 1, 2]) startTone(position, 5 + position);
  expect([0, 1].map((position) => controls().getToneGeneratorId(position))).toEqual([5, 7]);
  expect(hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE')).toMatchObject([[Emulator2, 6, {}]]);
});

it('keeps only the last generator of a tone that was changed before its start was answered', () => {
  requestTone(Emulator2, 0);
  requestTone(Emulator2, 0);
  startTone(0, 7);
  startTone(0, 8);
  expect(controls().getToneGeneratorId(0)).toBe(8);
  expect(hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE')).toMatchObject([[Emulator2, 7, {}]]);
});

it('resets loopbacks that are refused', () => {
  startLoopbacks(true);
  expect(controls().getLoopbackRouteStarted()).toBe(true);
  const refusal = { id: Emulator2, rc: { rc: 1 }, audioFunctionId: SOURCE };
  hub.emit('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED', refusal);
  expect(controls().getLoopbackRouteStarted()).toBe(false);
  expect(controls().getLoopbackRoutes()).toEqual([]);
  expect([1, 2].map((stream) => controls().getUserStreamTitle(stream))).toEqual(['Used by Tone', '']);
});

it('silences what the user has removed before its start was answered', () => {
  requestTone(Emulator2, 0);
  updateAudioControls(Emulator2, SOURCE, (latest) => {
    latest.removeTone(0);
    latest.setTestToneDefault();
    latest.removeLoopbackStream(1);
  });
  startTone(0, 7);
  expect(controls().getToneGeneratorId(0)).toBe(-1);
  expect(hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE')).toMatchObject([[Emulator2, 7, {}]]);
  startLoopbacks(true);
  const [[, , mode, , , isStarted, running]] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK');
  expect([mode, isStarted, running]).toEqual([1, true, 3]);
  startLoopbacks(false);
  expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK')).toHaveLength(1);
});

it('leaves an emulator alone that has stopped', () => {
  setRunning(Emulator2, false);
  startTone(0, 7);
  startLoopbacks(true);
  expect(controls().getToneGeneratorId(0)).toBe(-1);
  expect(controls().getLoopbackRouteStarted()).toBe(false);
});

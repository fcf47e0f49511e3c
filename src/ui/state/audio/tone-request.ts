import { AudioFunctionType, ControlConstants, type FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { AudioToneInfo } from '~/shared/sdk-records';
import { socket } from '~/ui/bridge/bridge';
import { getEmulatorSettings } from '~/ui/state/emulator/settings';
import { isEmulatorRunning } from '~/ui/state/emulator/store';
import { awaitAnswer, postpone } from './awaited';
import { changeAudioSide, getAudioSide, type Tone } from './store';
import { isCompleteLoopback } from './uses';

const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** Of loopbacks, among the routes into sources. */
const LOOPBACK = 3;

export const LOOPBACKS_REFUSED = 'Audio loopback could not be set!';

/**
 * Asks the analyzer for the test tones and loopbacks of an emulator as they now stand in the store. `audio-tones.ts` takes
 * the answers. Nothing is sent while the emulator does not run.
 */

/** Plays the tone into its streams; without any it stops. */
export function requestTone(id: FunctionId, key: Tone['key']) {
  if (!isEmulatorRunning(id) || postpone(id, SourceAudioData, `tone ${key}`)) return;
  const { tone, position } = find(id, key);
  awaitAnswer(id, SourceAudioData, { about: `tone ${key}`, position });
  const mode = tone.streams.length > 0 ? START : STOP;
  const settings = getEmulatorSettings(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE, id, mode, describe(tone), position, settings);
}

/** Takes over another gain or frequency while the tone plays on. */
export function requestToneUpdate(id: FunctionId, key: Tone['key']) {
  const { tone, position } = find(id, key);
  if (!isEmulatorRunning(id) || postpone(id, SourceAudioData, `tone ${key}`) || tone.generatorId === -1) return;
  const settings = getEmulatorSettings(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATE, id, describe(tone), position, settings);
}

/** The tone is no longer in the list, so only its generator can name it. */
export function requestToneDelete(id: FunctionId, generatorId: number) {
  if (!isEmulatorRunning(id) || generatorId === -1) return;
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE, id, generatorId, getEmulatorSettings(id));
}

function find(id: FunctionId, key: Tone['key']) {
  const { tones } = getAudioSide(id, SourceAudioData);
  const position = tones.findIndex((tone) => tone.key === key);
  return { tone: tones[position]!, position };
}

function describe({ type, gain, frequency, generatorId, streams }: Tone): AudioToneInfo {
  return {
    numStreams: streams.length,
    streamId: streams.map(({ streamHandle }) => streamHandle),
    numTones: 1,
    toneId: generatorId,
    tone: [{ type, index: 0, amplitude: Math.round(gain * 100), frequency }],
  };
}

/** Runs exactly the complete loopbacks; without any they stop. Those without their streams follow when these are back. */
export function requestLoopbacks(id: FunctionId) {
  if (!isEmulatorRunning(id) || postpone(id, SourceAudioData, 'loopbacks')) return;
  const { loopbacks, areLoopbacksRunning, streams } = getAudioSide(id, SourceAudioData);
  const sinks = getAudioSide(id, SinkAudioData).streams;
  const wanted = loopbacks.filter(isCompleteLoopback);
  const sources = wanted.flatMap(({ sinkId, sourceId }) => {
    const sink = sinks.find(({ streamId }) => streamId === sinkId);
    const source = streams.find(({ streamId }) => streamId === sourceId);
    return sink && source ? [{ streamId: sink.streamHandle, channelId: source.streamHandle }] : [];
  });
  changeAudioSide(id, SourceAudioData, { doLoopbacksLackStreams: sources.length < wanted.length });
  if (sources.length === 0 && (wanted.length > 0 || !areLoopbacksRunning)) return;
  awaitAnswer(id, SourceAudioData, { about: 'loopbacks' });
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK,
    id,
    SourceAudioData,
    sources.length > 0 ? START : STOP,
    { numRoutes: sources.length, routes: [], sources },
    LOOPBACK,
    areLoopbacksRunning,
    areLoopbacksRunning ? LOOPBACK : -1,
    0,
    getEmulatorSettings(id),
  );
}

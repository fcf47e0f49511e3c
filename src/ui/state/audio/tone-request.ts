import { AudioFunctionType, ControlConstants, type FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { getEmulatorSettings } from '~/ui/state/emulator/settings';
import { getEmulatorConnectedStatus } from '~/ui/state/emulator/store';
import { getAudioControls, updateAudioControls } from './controls-status';
import { AudioSinkProps } from './sink-status';

const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;
const { SourceAudioData } = AudioFunctionType;

/**
 * Asks the analyzer for the test tones and loopbacks of an emulator as they now stand in the store. `audio-tones.ts` takes
 * the answers. Nothing is sent while the emulator does not run.
 */

/** Plays the tone into its streams; without any it stops. */
export function requestTone(id: FunctionId, position: number) {
  if (!isRunning(id)) return;
  const controls = getAudioControls(id, SourceAudioData);
  const mode = controls.getToneStream(position).length > 0 ? START : STOP;
  updateAudioControls(id, SourceAudioData, (latest) => latest.awaitTone(position));
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE,
    id,
    mode,
    controls.getToneRoutes(position),
    position,
    getEmulatorSettings(id),
  );
}

/** Takes over another gain or frequency while the tone plays on. */
export function requestToneUpdate(id: FunctionId, position: number) {
  const tone = getAudioControls(id, SourceAudioData).getToneRoutes(position);
  if (!isRunning(id) || tone.toneId === -1) return;
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATE, id, tone, position, getEmulatorSettings(id));
}

/** The tone is no longer in the list, so only its generator can name it. */
export function requestToneDelete(id: FunctionId, generatorId: number) {
  if (!isRunning(id) || generatorId === -1) return;
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE, id, generatorId, getEmulatorSettings(id));
}

/** Runs exactly the complete loopbacks; without any they stop. */
export function requestLoopbacks(id: FunctionId) {
  const controls = getAudioControls(id, SourceAudioData);
  const sources = controls.getLoopbackRoutes();
  const isStarted = controls.getLoopbackRouteStarted();
  if (!isRunning(id) || (sources.length === 0 && !isStarted)) return;
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK,
    id,
    SourceAudioData,
    sources.length > 0 ? START : STOP,
    { numRoutes: sources.length, routes: [], sources },
    AudioSinkProps.LOOPBACK,
    isStarted,
    isStarted ? AudioSinkProps.LOOPBACK : -1,
    0,
    getEmulatorSettings(id),
  );
}

function isRunning(id: FunctionId) {
  return !getEmulatorConnectedStatus(id).play;
}

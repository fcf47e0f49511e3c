import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { getAudioStreams } from '~/ui/state/audio/streams';
import { requestTone, requestToneDelete, requestToneUpdate } from '~/ui/state/audio/tone-request';
import { CONTROLS_TAG, hasFrequencyError, hasGainError, needsRestart, type ToneChoice } from './tone-rules';

const { SourceAudioData } = AudioFunctionType;

export function editGain(id: FunctionId, position: number, text: string) {
  updateAudioControls(id, SourceAudioData, (controls) => {
    controls.setTempToneGain(position, text);
    controls.setToneGainError(position, hasGainError(text));
  });
}

export function editFrequency(id: FunctionId, position: number, text: string) {
  updateAudioControls(id, SourceAudioData, (controls) => {
    controls.setTempToneFrequency(position, text);
    controls.setToneFrequencyError(position, hasFrequencyError(text));
  });
}

export function addTone(id: FunctionId) {
  updateAudioControls(id, SourceAudioData, (controls) => controls.addTone());
}

/** Starts the tone, updates it, or stops it when it has no streams left. */
export function applyTone(id: FunctionId, position: number, choice: ToneChoice) {
  const isNew = needsRestart(getAudioControls(id, SourceAudioData), position, choice);
  const names = new Map(getAudioStreams(id, SourceAudioData).map(({ streamId, name }) => [streamId, name]));
  updateAudioControls(id, SourceAudioData, (controls) => {
    const frequency = Number.parseFloat(controls.getTempToneFrequency(position));
    const gain = Number.parseFloat(controls.getTempToneGain(position));
    if (Number.isFinite(frequency)) controls.setToneFrequency(position, frequency);
    if (Number.isFinite(gain)) controls.setToneGain(position, gain);
    controls.setToneEnabled(position, true);
    if (!isNew) return;

    for (const { streamId } of controls.getToneStream(position)) controls.removeUserSelectedStream(streamId);
    controls.resetToneStream(position);
    if (choice.streams.length > 0) controls.setToneType(position, choice.type);
    for (const stream of choice.streams) {
      controls.setToneStream(position, stream);
      controls.addUserSelectedStream(stream.streamId, names.get(stream.streamId) ?? '', CONTROLS_TAG);
    }
  });
  if (isNew) requestTone(id, position);
  else requestToneUpdate(id, position);
}

export function deleteTone(id: FunctionId, position: number) {
  const generatorId = getAudioControls(id, SourceAudioData).getToneGeneratorId(position);
  updateAudioControls(id, SourceAudioData, (controls) => controls.removeTone(position));
  requestToneDelete(id, generatorId);
}

/** Forgets what was typed and not applied. There is always a tone to begin with. */
export function discardEdits(id: FunctionId) {
  updateAudioControls(id, SourceAudioData, (controls) => {
    if (controls.getAllTones().length === 0) controls.setTestToneDefault();
    controls.getAllTones().forEach(({ gain, frequency }, position) => {
      controls.setTempToneGain(position, String(gain));
      controls.setTempToneFrequency(position, String(frequency));
      controls.setToneGainError(position, false);
      controls.setToneFrequencyError(position, false);
    });
  });
}

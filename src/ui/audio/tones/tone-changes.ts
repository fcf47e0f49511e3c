import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { postpone } from '~/ui/state/audio/awaited';
import { changeAudioSide, getAudioSide, type Tone, updateAudioSide } from '~/ui/state/audio/store';
import { requestTone, requestToneDelete, requestToneUpdate } from '~/ui/state/audio/tone-request';
import { needsRestart, type ToneChoice } from './tone-rules';

const { SourceAudioData } = AudioFunctionType;

/** Starts the tone, updates it, or stops it when it has no streams left. */
export function applyTone(id: FunctionId, tone: Tone, { type, streams, gain, frequency }: ToneChoice) {
  const isNew = needsRestart(tone, { type, streams, gain, frequency });
  updateAudioSide(id, SourceAudioData, ({ tones }) => {
    const applied = tones.find(({ key }) => key === tone.key)!;
    applied.gain = Number.parseFloat(gain);
    applied.frequency = Number.parseFloat(frequency) || applied.frequency; // noise needs none
    applied.streams = [...streams];
    if (streams.length > 0) applied.type = type;
  });
  if (isNew) requestTone(id, tone.key);
  else requestToneUpdate(id, tone.key);
}

export function deleteTone(id: FunctionId, { key, generatorId }: Tone) {
  const { tones } = getAudioSide(id, SourceAudioData);
  changeAudioSide(id, SourceAudioData, { tones: tones.filter((tone) => tone.key !== key) });
  // While it is being started, only the answer can name what is to fall silent.
  if (!postpone(id, SourceAudioData, `tone ${key}`)) requestToneDelete(id, generatorId);
}

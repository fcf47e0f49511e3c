import { AudioFunctionType, type FunctionId, LogLevels } from '~/shared/enums';
import type { AudioToneInfo } from '~/shared/sdk-records';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { isAwaited, isOverdue, takeAnswer } from '~/ui/state/audio/awaited';
import { changeAudioSide, getAudioSide, newTone, type Tone, updateAudioSide } from '~/ui/state/audio/store';
import { LOOPBACKS_REFUSED, requestLoopbacks, requestTone, requestToneDelete } from '~/ui/state/audio/tone-request';
import { showTone, silenceTones } from '~/ui/state/audio/tones';
import { isEmulatorRunning } from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';

const { ERROR, INFO } = LogLevels;
const { SourceAudioData } = AudioFunctionType;

/** Follows the test tones and loopbacks that feed the sources of the emulators. */
export function startAudioTones() {
  return listenToHub({
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED({ id, toneIdx, rc: { toneId }, toneInfo, askedBy }) {
      report(id, INFO, ` Audio Controls - Test Tones ${toneIdx} ${toneId === -1 ? 'disabled' : 'enabled'}`);
      if (!isEmulatorRunning(id)) return; // it has stopped meanwhile, and begins afresh the next time
      const { tone, isOutdated = false } = askedBy === socket.id ? takeToneAnswer(id, toneIdx) : {};
      if (tone) {
        changeTone(id, tone, { generatorId: toneId });
        if (isOutdated) requestTone(id, tone.key);
      } else if (toneId === -1 || isOutdated) {
        silence(id, toneInfo.toneId);
        requestToneDelete(id, toneId); // the user has deleted the tone meanwhile, and nobody could name its generator yet
      } else showToneOfOther(id, toneInfo, toneId);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED({ id, toneIdx }) {
      report(id, ERROR, `Audio Controls - Could not output Test Tone ${toneIdx}`);
      const { tone } = takeToneAnswer(id, toneIdx);
      if (tone) changeTone(id, tone, { generatorId: -1, streams: [] });
    },
    VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED({ id, toneInfo, askedBy }) {
      report(id, INFO, ' Audio Controls - Test Tone Updated');
      if (!isEmulatorRunning(id)) return;
      // A change by this window stands in the store already, unless an audio interface has been applied since.
      if (askedBy !== socket.id || isSettled(id, toneInfo.toneId)) showToneOfOther(id, toneInfo, toneInfo.toneId);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_NOT_UPDATED: ({ id }) =>
      report(id, ERROR, 'Audio Controls - Could not update Test Tone'),
    VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETED({ id, toneId }) {
      report(id, INFO, ' Audio Controls - Test Tone deleted');
      silence(id, toneId);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_TONE_NOT_DELETED: ({ id }) =>
      report(id, ERROR, ' Audio Controls - Could not delete Test Tone'),

    VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED({ id, rc: { routeStarted } }) {
      report(id, INFO, `Audio route setup for loopback. route started ${routeStarted}`, { statusBar: false });
      if (!isEmulatorRunning(id)) return;
      changeAudioSide(id, SourceAudioData, { areLoopbacksRunning: routeStarted });
      if (isOverdue(takeLoopbackAnswer(id))) requestLoopbacks(id);
    },
    VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED({ id }) {
      report(id, ERROR, LOOPBACKS_REFUSED);
      takeLoopbackAnswer(id);
      changeAudioSide(id, SourceAudioData, { areLoopbacksRunning: false, loopbacks: [{}] });
    },
  });
}

/** The answer names the tone by the place where it stood then. */
function takeToneAnswer(id: FunctionId, toneIdx: number) {
  const request = takeAnswer(id, SourceAudioData, ({ position }) => position === toneIdx);
  const { tones } = getAudioSide(id, SourceAudioData);
  return { tone: tones.find(({ key }) => request?.about === `tone ${key}`), isOutdated: request?.isOutdated };
}

/** The generator plays a tone of the list, which nobody is about to change. */
function isSettled(id: FunctionId, toneId: number) {
  const audio = getAudioSide(id, SourceAudioData);
  return audio.tones.some(({ key, generatorId }) => generatorId === toneId && !isAwaited(audio, `tone ${key}`));
}

const takeLoopbackAnswer = (id: FunctionId) => takeAnswer(id, SourceAudioData, ({ about }) => about === 'loopbacks');

function silence(id: FunctionId, toneId: number) {
  updateAudioSide(id, SourceAudioData, (audio) => silenceTones(audio, (generatorId) => generatorId === toneId));
}

function showToneOfOther(id: FunctionId, { toneId: before, streamId, tone }: AudioToneInfo, generatorId: number) {
  updateAudioSide(id, SourceAudioData, (audio) => {
    const [sound] = tone;
    const playing = {
      ...newTone(),
      ...(sound && { type: sound.type, gain: sound.amplitude / 100, frequency: sound.frequency }),
      generatorId,
      streams: audio.streams
        .filter(({ streamHandle }) => streamId.includes(streamHandle))
        .map(({ streamId, streamHandle }) => ({ streamId, streamHandle })),
    };
    showTone(audio, playing, before);
  });
}

function changeTone(id: FunctionId, { key }: Tone, changes: Partial<Tone>) {
  updateAudioSide(id, SourceAudioData, ({ tones }) => {
    const tone = tones.find((each) => each.key === key);
    if (tone) Object.assign(tone, changes);
  });
}

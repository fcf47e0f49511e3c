import { AudioFunctionType, type FunctionId, LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { type AudioControlsStatus, getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { requestLoopbacks, requestToneDelete } from '~/ui/state/audio/tone-request';
import { isEmulatorRunning } from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';

const { ERROR, INFO } = LogLevels;
const { SourceAudioData } = AudioFunctionType;

/** Follows the test tones and loopbacks that feed the sources of the emulators. */
export function startAudioTones() {
  return listenToHub({
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED({ id, toneIdx, rc: { toneId } }) {
      report(id, INFO, ` Audio Controls - Test Tones ${toneIdx} ${toneId === -1 ? 'disabled' : 'enabled'}`);
      let position = -1;
      change(id, (controls) => {
        position = controls.takeAwaitedTone(toneIdx);
        controls.setToneGeneratorId(position, toneId);
      });
      // The user has deleted or changed the tone meanwhile, and no request could name this generator yet: silence it.
      if (position === -1) requestToneDelete(id, toneId);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED({ id, toneIdx }) {
      report(id, ERROR, `Audio Controls - Could not output Test Tone ${toneIdx}`);
      change(id, (controls) => {
        const position = controls.takeAwaitedTone(toneIdx);
        controls.stopTone(position);
        controls.resetToneStream(position);
      });
    },
    VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED: ({ id }) => report(id, INFO, ' Audio Controls - Test Tone Updated'),
    VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_NOT_UPDATED: ({ id }) =>
      report(id, ERROR, 'Audio Controls - Could not update Test Tone'),
    VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETED: ({ id }) => report(id, INFO, ' Audio Controls - Test Tone deleted'),
    VEXA_ANALYZER_AUDIO_SOURCE_TONE_NOT_DELETED: ({ id }) =>
      report(id, ERROR, ' Audio Controls - Could not delete Test Tone'),

    VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED({ id, rc: { routeStarted } }) {
      report(id, INFO, `Audio route setup for loopback. route started ${routeStarted}`, { statusBar: false });
      change(id, (controls) => controls.setLoopbackRouteStarted(routeStarted));
      // Likewise for the last loopback, which then had nothing to stop yet.
      const isEmpty = getAudioControls(id, SourceAudioData).getLoopbackRoutes().length === 0;
      if (routeStarted && isEmpty) requestLoopbacks(id);
    },
    VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED({ id }) {
      report(id, ERROR, 'Audio loopback could not be set!');
      change(id, (controls) => controls.resetLoopback('Loopback'));
    },
  });
}

/** An emulator that has stopped meanwhile starts afresh the next time. */
function change(id: FunctionId, edit: (controls: AudioControlsStatus) => void) {
  if (isEmulatorRunning(id)) updateAudioControls(id, SourceAudioData, edit);
}

import type { AudioLevelsPayload, EmulatorLevelsPayload, MonitorLevelsPayload } from '~/shared/audio';
import { AudioFunctionType, type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isEmulator } from '~/shared/names';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { fs, ipc, path } from '~/ui/bridge/bridge';
import { listenToHub, onAnswersLost } from '~/ui/bridge/listen';
import { CvnButton2 } from '~/ui/kit/react';
import { takeAppliedInterface } from '~/ui/state/audio/applied-interface';
import { updateAudioControls } from '~/ui/state/audio/controls-status';
import { defaultAwaitingUpdatedStreams, functionStore, updateAudioSinks } from '~/ui/state/audio/function-state';
import {
  getAudioInterfaceFileLocation,
  getResultFilePath,
  setAudioInterfaceFileLocation,
} from '~/ui/state/audio/interface-file';
import { getDirections } from '~/ui/state/audio/streams';
import { deviceStore, updateAudioChannels } from '~/ui/state/device/store';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';
import { takeEmulatorLevels, takeMonitorLevels } from './audio-levels';

const { ERROR, WARN, INFO } = LogLevels;
const { SinkAudioData } = AudioFunctionType;

const { setAwaitingUpdatedStreams } = functionStore.getState();

/** Follows what becomes of audio interface files, whoever has them saved, applied or stopped. */
export function startAudioInterfaces() {
  const stops = [
    listenToHub({
      VEXA_ANALYZER_AUDIO_INTERFACE_SAVED({ rc, id, audioFunctionId, userPath }) {
        if (rc !== SDKCodes.QEL_SDK_SUCCESS) return reportFailure(id, 'saved', rc);
        setAudioInterfaceFileLocation(id, audioFunctionId, userPath);
        report(id, INFO, 'Audio Interfaces saved successfully', { notice: true });
      },
      VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED: ({ rc, id }) => reportFailure(id, 'saved', rc),

      VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED(answer) {
        const { rc, id, audioFunctionId, audioInterface, isAudioInterfaceEmpty, audioLevels } = answer;
        if (rc === SDKCodes.QEL_SDK_SUCCESS) {
          report(id, INFO, `Audio Interfaces applied - ${getSdkErrStr(rc)}`, { notice: true });
        } else {
          reportNotApplied(id, audioFunctionId, rc, isAudioInterfaceEmpty ? ERROR : WARN);
        }
        takeLevels(id, audioLevels); // with the streams that the interface names
        for (const direction of getDirections(id, audioFunctionId)) {
          const side = direction === SinkAudioData ? 'sink' : 'source';
          const ofSide = 'sink' in audioInterface ? audioInterface[side] : audioInterface;
          takeAppliedInterface({ id, direction, audioInterface: ofSide }, rc);
        }
        endWait(id);
      },
      VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED({ rc, id, audioFunctionId }) {
        reportNotApplied(id, audioFunctionId, rc, ERROR);
        for (const direction of getDirections(id, audioFunctionId)) {
          updateAudioControls(id, direction, (controls) => controls.setAudioInterfaceApplyStatus(rc));
        }
        endWait(id);
      },

      VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED({ rc, id, audioFunctionId, audioLevels }) {
        takeLevels(id, audioLevels);
        if (rc === SDKCodes.QEL_SDK_SUCCESS) {
          report(id, INFO, 'Audio Interfaces stopped successfully');
          for (const direction of getDirections(id, audioFunctionId)) releaseSide(id, direction);
        } else {
          reportFailure(id, 'stopped', rc);
        }
        endWait(id);
      },
      VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED({ rc, id }) {
        reportFailure(id, 'stopped', rc);
        endWait(id);
      },
    }),
    onAnswersLost(endAllWaits),
    deviceStore.subscribe(
      ({ deviceState }) => deviceState.isConnected,
      (isConnected) => {
        if (!isConnected) endAllWaits();
      },
    ),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}

/** Also where nobody here has waited: the streams that can be put on the routes are listed anew after each answer. */
function endWait(id: FunctionId) {
  setAwaitingUpdatedStreams((latest) => ({ ...latest, [id]: false }));
}

/** No answer will come. */
function endAllWaits() {
  setAwaitingUpdatedStreams(defaultAwaitingUpdatedStreams);
}

/** Nothing, when the analyzer could not read them. */
function takeLevels(id: FunctionId, levels: Partial<AudioLevelsPayload>) {
  if (!levels.streams) return;
  if (isEmulator(id)) takeEmulatorLevels(levels as EmulatorLevelsPayload, id);
  else takeMonitorLevels(levels as MonitorLevelsPayload);
}

function releaseSide(id: FunctionId, direction: AudioFunctionType) {
  updateAudioControls(id, direction, (controls) => controls.reset());
  updateAudioSinks(id, (sinks) => sinks.resetInfo(direction));
  if (direction === SinkAudioData) updateAudioChannels((channels) => channels.resetChannels(id));
}

// ------------------------------------------------------------------------------------------------------------- reports

function reportFailure(id: FunctionId, what: 'saved' | 'stopped', rc: number) {
  report(id, ERROR, `Audio Interfaces not ${what} - ${getSdkErrStr(rc)}`);
}

/** The analyzer may have written down what was wrong with each entry. */
function reportNotApplied(id: FunctionId, direction: AudioFunctionType, rc: number, level: LogLevels) {
  const file = getResultFilePath(getAudioInterfaceFileLocation(id, direction, projectStore.getState().projectState));
  const hasResults = path.extname(file) === '.json' && fs.exists(file); // a project may name any other file
  report(id, level, `Audio Interfaces not applied - ${getSdkErrStr(rc)}`, {
    notice: true,
    content: hasResults && (
      <CvnButton2
        id={`audio-interface-apply-toastie-button-${id}-${direction}`}
        size="xs"
        kind="tertiary"
        title={file}
        onClick={(event) => {
          event.preventDefault();
          void openResults(file);
        }}
      >
        View Results
      </CvnButton2>
    ),
  });
}

async function openResults(file: string) {
  try {
    const { success, error } = await ipc.invoke(ipcMessage.SHELL_OPEN_PATH, file);
    if (!success) console.error('Failed to open file:', error);
  } catch (error) {
    console.error('Error opening file:', error);
  }
}

import { useStore } from 'zustand';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { getChannelLimit } from '~/ui/audio/free-channel';
import { useFileCheck } from '~/ui/common/use-file-check';
import { useAudioControls } from '~/ui/state/audio/controls-status';
import { useDevice } from '~/ui/state/device/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { useWavValidation } from './wav-validation';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

const ANY_FILE = ['*'];
const WAV_FILE = ['.wav'];

/** Whether a function can record into its file or play it, and what speaks against it. */
export function useFileState(id: FunctionId, direction: AudioFunctionType) {
  const isSource = direction === SourceAudioData;
  const controls = useAudioControls(id, direction);
  const path = controls.getFileStreamPath();
  const { sampleRateHz, usbResolution } = useDevice().deviceState.audioProps;
  const { errorString, warningString } = useWavValidation(path, sampleRateHz, usbResolution, direction);
  const found = useFileCheck(`${id}-${direction}`, path, id, direction, isSource ? WAV_FILE : ANY_FILE);
  const isPathOkay = Boolean(found.directoryExists && (isSource ? found.fileExists : found.isFile));
  const isInUse = useIsFileInUse(id, direction, path);

  const isUsbStarted = isSource && controls.getUsbRouteStarted();
  const maxStreams = getChannelLimit(RouteTypes.FILE, direction);
  const numStreams = controls.getNumFileCheckedSelectedStreams();
  const isTooMany = numStreams > maxStreams;

  /** About the file that is to be played. */
  function findProblem() {
    if (!isSource) return undefined;
    if (isUsbStarted) return 'To start File In, USB Source must be disabled';
    return isPathOkay ? (errorString ?? warningString) : 'File does not exist';
  }

  /** About what else keeps the file from starting. */
  function findObstacle() {
    if (isTooMany) return `Only ${maxStreams} stream(s) can be ${isSource ? 'sourced' : 'sinked'}`;
    return isInUse ? 'Another function uses this file' : undefined;
  }

  return {
    isPathOkay,
    isRecordDisabled:
      isUsbStarted ||
      errorString !== undefined ||
      path === '' ||
      numStreams === 0 ||
      isTooMany ||
      !isPathOkay ||
      isInUse,
    problem: findProblem(),
    obstacle: findObstacle(),
  };
}

/** Two recordings into one file would leave neither whole, and all functions begin with the same file. */
function useIsFileInUse(id: FunctionId, direction: AudioFunctionType, path: string) {
  return useStore(monitorStore, ({ audioControls }) =>
    audioControls.some((each, otherId) =>
      each.audioControls.some(({ fileStream }, otherDirection) => {
        const isOther = otherId !== id || otherDirection !== direction;
        return direction === SinkAudioData && isOther && fileStream.enable && fileStream.fileStreamName === path;
      }),
    ),
  );
}

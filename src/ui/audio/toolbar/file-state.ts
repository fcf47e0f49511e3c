import { useStore } from 'zustand';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { useFileCheck } from '~/ui/common/use-file-check';
import { type AudioSide, audioStore, useAudioSide } from '~/ui/state/audio/store';
import { getChannelLimit, getUses } from '~/ui/state/audio/uses';
import { useDevice } from '~/ui/state/device/store';
import { useWavValidation } from './wav-validation';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const { USB, FILE } = RouteTypes;

const ANY_FILE = ['*'];
const WAV_FILE = ['.wav'];

/** A file that runs can always be stopped, also when its streams have left the bus. */
export function hasFileControls(audio: AudioSide) {
  return audio.file.isRunning || getUses(audio, FILE).length > 0;
}

/** Whether a function can record into its file or play it, and what speaks against it. */
export function useFileState(id: FunctionId, side: AudioFunctionType) {
  const isSource = side === SourceAudioData;
  const audio = useAudioSide(id, side);
  const { path } = audio.file;
  const { sampleRateHz, usbResolution } = useDevice().deviceState.audioProps;
  const { errorString, warningString } = useWavValidation(path, sampleRateHz, usbResolution, side);
  const found = useFileCheck(`${id}-${side}`, path, id, side, isSource ? WAV_FILE : ANY_FILE);
  const isPathOkay = Boolean(found.directoryExists && (isSource ? found.fileExists : found.isFile));
  const isInUse = useIsFileInUse(id, side, path);

  const isUsbStarted = isSource && audio.running[USB] === true;
  const maxStreams = getChannelLimit(FILE);
  const numStreams = getUses(audio, FILE).length;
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
function useIsFileInUse(id: FunctionId, side: AudioFunctionType, path: string) {
  return useStore(audioStore, ({ sides }) =>
    sides.some((each, otherId) =>
      each.some(({ file }, otherSide) => {
        const isOther = otherId !== id || otherSide !== side;
        return side === SinkAudioData && isOther && file.isRunning && file.path === path;
      }),
    ),
  );
}

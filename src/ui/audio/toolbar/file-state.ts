import { useStore } from 'zustand';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { useFileCheck } from '~/ui/common/use-file-check';
import { type AudioSide, useAudioSide } from '~/ui/state/audio/store';
import { getChannelLimit, getUses } from '~/ui/state/audio/uses';
import { useDevice } from '~/ui/state/device/store';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { projectStore } from '~/ui/state/project/store';
import { useWavValidation } from './wav-validation';

const { SourceAudioData } = AudioFunctionType;
const { USB, FILE } = RouteTypes;

const ANY_FILE = ['*'];

/** A file that runs can always be stopped, also when its streams have left the bus. */
export function hasFileControls(audio: AudioSide) {
  return audio.file.isRunning || getUses(audio, FILE).length > 0;
}

/** Whether a function can record into its file or play it, and what speaks against it. */
export function useFileState(id: FunctionId, side: AudioFunctionType) {
  const isSource = side === SourceAudioData;
  const audio = useAudioSide(id, side);
  const path = useStore(projectStore, ({ projectState }) => locateTypedFile(audio.file.path, projectState));
  const { sampleRateHz, usbResolution } = useDevice().deviceState.audioProps;
  const { errorString, warningString } = useWavValidation(path, sampleRateHz, usbResolution, side);
  const found = useFileCheck(`${id}-${side}`, path, id, side, ANY_FILE);
  const isPlayable = found.fileExists === true && path.toLowerCase().endsWith('.wav');
  const isPathOkay = found.isFile === true && (!isSource || isPlayable);

  const isUsbStarted = isSource && audio.running[USB] === true;
  const maxStreams = getChannelLimit(FILE);
  const numStreams = getUses(audio, FILE).length;
  const isTooMany = numStreams > maxStreams;

  /** About the file that is to be played. */
  function findProblem() {
    if (!isSource) return undefined;
    if (isUsbStarted) return 'To start File In, USB Source must be disabled';
    return isPathOkay ? (errorString ?? warningString) : (found.silence ?? 'File does not exist');
  }

  return {
    isPathOkay,
    isRecordDisabled:
      isUsbStarted || errorString !== undefined || path === '' || numStreams === 0 || isTooMany || !isPathOkay,
    problem: findProblem(),
    obstacle: isTooMany ? `Only ${maxStreams} stream(s) can be ${isSource ? 'sourced' : 'sinked'}` : undefined,
  };
}

import { AudioFunctionType, type FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isEmulator } from '~/shared/names';
import type { ProjectFile } from '~/shared/project';
import { SDKCodes } from '~/shared/sdk-codes';
import { fs, socket } from '~/ui/bridge/bridge';
import { checkFilePath } from '~/ui/bridge/dialogs';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { functionStore } from '~/ui/state/audio/function-state';
import {
  getAudioInterfaceFileLocation,
  getResultFilePath,
  setAudioInterfaceFileLocation,
} from '~/ui/state/audio/interface-file';
import { getDirections } from '~/ui/state/audio/streams';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { locateFile } from '~/ui/state/project/locate-file';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';

/**
 * An audio interface file holds all that a function does with its audio. The analyzer writes and applies it; the answers go to
 * everybody, and `audio-interfaces.tsx` takes them.
 */

/** Whose audio a file is about. An emulator may have one for both directions. */
export interface Side {
  id: FunctionId;
  direction: AudioFunctionType;
}

export async function applyAudioInterface({ id, direction }: Side, file: string) {
  awaitStreams(id);
  const interfaceFile = locate(id, file);
  const results = getResultFilePath(interfaceFile);
  // What is left of an earlier apply must not be taken for the results of this one.
  await new Promise<void>((resolve) => fs.removeFile(results, () => resolve()));
  const pm = getCurrentPM(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_APPLY, id, pm, direction, interfaceFile, results);
}

export function stopAudioInterfaces({ id, direction }: Side) {
  awaitStreams(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_STOP, id, getCurrentPM(id), direction);
}

/** `replaced` is a file whose other contents the analyzer keeps; the monitor's is always its own. */
export function saveAudioInterface({ id, direction }: Side, file: string, isReplaced: boolean) {
  warnOfIdleFile({ id, direction });
  const output = locate(id, file);
  const input = isReplaced || !isEmulator(id) ? output : '';
  const pm = getCurrentPM(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_SAVE, id, pm, direction, input, output, file);
}

/** Whether the file that the project names can be saved to once more. */
export async function hasInterfaceFile(id: FunctionId, file: string) {
  if (!file) return false;
  const { fileExists } = await checkFilePath('export', locate(id, file), false);
  return fileExists;
}

/** Sinks and sources together go by the file of the sinks. */
export function getInterfaceFile({ id, direction }: Side, project: ProjectFile) {
  const { SinkAudioData, SinkAndSource } = AudioFunctionType;
  return getAudioInterfaceFileLocation(id, direction === SinkAndSource ? SinkAudioData : direction, project);
}

/** Makes a file that of the project; an empty text takes it out. An earlier failure was about another file. */
export function setInterfaceFile({ id, direction }: Side, file: string) {
  if (file === getInterfaceFile({ id, direction }, projectStore.getState().projectState)) return;
  setAudioInterfaceFileLocation(id, direction, file);
  for (const each of getDirections(id, direction)) {
    updateAudioControls(id, each, (controls) => controls.setAudioInterfaceApplyStatus(SDKCodes.QEL_SDK_SUCCESS));
  }
}

export function locate(id: FunctionId, file: string) {
  const { monitorDevice, emulatorDevice } = projectStore.getState().projectState;
  const { projectBasePath = '' } = (isEmulator(id) ? emulatorDevice[getEmulatorIndex(id)] : monitorDevice) ?? {};
  return locateFile(file, projectBasePath);
}

/** The analyzer writes down only what runs. */
function warnOfIdleFile({ id, direction }: Side) {
  const isIdle = getDirections(id, direction).some((each) => {
    const controls = getAudioControls(id, each);
    return controls.getNumFileCheckedSelectedStreams() > 0 && !controls.getFileEnable();
  });
  if (!isIdle) return;
  const text = 'File record/play information will not be saved because the interface is inactive.';
  report(id, LogLevels.WARN, text, { notice: true });
}

/** Until the answer, what is polled of the function's streams is out of date. */
function awaitStreams(id: FunctionId) {
  functionStore.getState().setAwaitingUpdatedStreams((latest) => ({ ...latest, [id]: true }));
}

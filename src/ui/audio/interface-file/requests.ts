import { AudioFunctionType, type FunctionId, LogLevels, RouteTypes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getSideName, isEmulator } from '~/shared/names';
import type { ProjectFile } from '~/shared/project';
import { SDKCodes } from '~/shared/sdk-codes';
import { fs, path, socket } from '~/ui/bridge/bridge';
import { checkFilePath } from '~/ui/bridge/dialogs';
import {
  getAudioInterfaceFileLocation,
  getResultFilePath,
  setAudioInterfaceFileLocation,
} from '~/ui/state/audio/interface-file';
import { audioStore, changeAudioSide, getAudioSide } from '~/ui/state/audio/store';
import { getSides } from '~/ui/state/audio/streams';
import { getUses } from '~/ui/state/audio/uses';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';
import { getAppliedSide, hasSettings, readInterfaceFile } from './content';

/**
 * An audio interface file holds all that a function does with its audio. The analyzer writes and applies it; the answers go to
 * everybody, and `audio-interfaces.tsx` takes them.
 */

/** Whose audio a file is about. An emulator may have one for both sides. */
export interface AudioTarget {
  id: FunctionId;
  side: AudioFunctionType;
}

export async function applyAudioInterface({ id, side }: AudioTarget, file: string) {
  const interfaceFile = locateTypedFile(file);
  const content = readInterfaceFile(interfaceFile);
  if (content && !hasSettings(content, side)) {
    const text = `“${path.basename(file)}” holds no ${getSideName(side)} interfaces. Nothing was changed.`;
    report(id, LogLevels.WARN, text, { notice: true });
    return;
  }
  awaitStreams(id);
  const results = getResultFilePath(interfaceFile, projectStore.getState().projectState);
  // What is left of an earlier apply must not be taken for the results of this one.
  await new Promise<void>((resolve) => fs.removeFile(results, () => resolve()));
  const appliedSide = content ? getAppliedSide(content, side) : side; // one of another kind is refused
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_APPLY,
    id,
    getCurrentPM(id),
    appliedSide,
    interfaceFile,
    results,
  );
}

export function stopAudioInterfaces({ id, side }: AudioTarget) {
  awaitStreams(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_STOP, id, getCurrentPM(id), side);
}

/** `replaced` is a file whose other contents the analyzer keeps; the monitor's is always its own. */
export function saveAudioInterface({ id, side }: AudioTarget, file: string, isReplaced: boolean) {
  warnOfIdleFile({ id, side });
  const output = locateTypedFile(file);
  const input = isReplaced || !isEmulator(id) ? output : '';
  const pm = getCurrentPM(id);
  socket.emit(ipcMessage.VEXA_ANALYZER_AUDIO_INTERFACE_SAVE, id, pm, side, input, output, file);
}

/** Whether the file that the project names can be saved to once more. */
export async function hasInterfaceFile(file: string) {
  if (!file) return false;
  const { fileExists } = await checkFilePath('audio-interface-save', locateTypedFile(file), false);
  return fileExists && readInterfaceFile(locateTypedFile(file)) !== undefined;
}

/** Both sides together go by the file of the sinks. */
export function getInterfaceFile({ id, side }: AudioTarget, project: ProjectFile) {
  const { SinkAudioData, SinkAndSource } = AudioFunctionType;
  return getAudioInterfaceFileLocation(id, side === SinkAndSource ? SinkAudioData : side, project);
}

/** Makes a file that of the project; an empty text takes it out. An earlier failure was about another file. */
export function setInterfaceFile({ id, side }: AudioTarget, file: string) {
  if (file === getInterfaceFile({ id, side }, projectStore.getState().projectState)) return;
  setAudioInterfaceFileLocation(id, side, file);
  for (const each of getSides(id, side)) changeAudioSide(id, each, { applyStatus: SDKCodes.QEL_SDK_SUCCESS });
}

/** The analyzer writes down only what runs. */
function warnOfIdleFile({ id, side }: AudioTarget) {
  const isIdle = getSides(id, side).some((each) => {
    const audio = getAudioSide(id, each);
    return getUses(audio, RouteTypes.FILE).length > 0 && !audio.file.isRunning;
  });
  if (!isIdle) return;
  const text = 'File record/play information will not be saved because the interface is inactive.';
  report(id, LogLevels.WARN, text, { notice: true });
}

/** Until the answer, what is polled of the function's streams is out of date. */
function awaitStreams(id: FunctionId) {
  audioStore.getState().setAwaitsInterface((latest) => ({ ...latest, [id]: latest[id] ?? [] }));
}

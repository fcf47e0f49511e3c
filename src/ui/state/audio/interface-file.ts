import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import type { ProjectFile } from '~/shared/project';
import { path, userDirectory } from '~/ui/bridge/bridge';
import { updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { updateMonitorSettings } from '~/ui/state/monitor/settings';
import { findFreePath, isSameFile, listFiles, locateTypedFile } from '~/ui/state/project/locate-file';

/** As the project has it: absolute, relative to the project, or empty. */
export function getAudioInterfaceFileLocation(
  id: FunctionId,
  side: AudioFunctionType,
  { monitorDevice, emulatorDevice }: ProjectFile,
) {
  if (!isEmulator(id)) return monitorDevice.audioInterfaceFileLocation;
  const emulator = emulatorDevice[getEmulatorIndex(id)];
  const isSink = side === AudioFunctionType.SinkAudioData;
  return (isSink ? emulator?.sinkAudioInterfaceFileLocation : emulator?.sourceAudioInterfaceFileLocation) ?? '';
}

export function setAudioInterfaceFileLocation(id: FunctionId, side: AudioFunctionType, file: string) {
  if (isEmulator(id)) {
    updateEmulatorSettings(id, {
      ...(side !== AudioFunctionType.SourceAudioData && { sinkAudioInterfaceFileLocation: file }),
      ...(side !== AudioFunctionType.SinkAudioData && { sourceAudioInterfaceFileLocation: file }),
    });
  } else {
    updateMonitorSettings({ audioInterfaceFileLocation: file });
  }
}

/**
 * Where the analyzer tells what became of each entry of an interface file that it was to apply. It replaces what is there,
 * so a file of the project is left alone.
 */
export function getResultFilePath(interfaceFile: string, project: ProjectFile) {
  const extension = path.extname(interfaceFile);
  const results = path.join(userDirectory, `${path.basename(interfaceFile, extension)}-output${extension}`);
  const files = listFiles(project).map(({ file }) => locateTypedFile(file, project));
  return findFreePath(results, (taken) => files.some((file) => isSameFile(file, taken)));
}

import type { FunctionId } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import { userDirectory } from '~/ui/bridge/bridge';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { locateFile } from '~/ui/state/project/locate-file';
import { projectStore } from '~/ui/state/project/store';

/** Recordings, played files and interface files lie beside the project, unless the user names another folder. */
export function locateAudioFile(id: FunctionId, file: string, project = projectStore.getState().projectState) {
  const { monitorDevice, emulatorDevice } = project;
  const { projectBasePath } = (isEmulator(id) ? emulatorDevice[getEmulatorIndex(id)] : monitorDevice) ?? {};
  return locateFile(file, projectBasePath || userDirectory);
}

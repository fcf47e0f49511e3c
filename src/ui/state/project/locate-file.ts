import { path, userDirectory } from '~/ui/bridge/bridge';
import { projectStore } from './store';

/** The absolute place of a file as the user names it in a project: a relative one lies beside the project's file. */
export function locateFile(file: string, projectBasePath: string) {
  return file === '' || path.isAbsolute(file) ? file : path.join(projectBasePath, file);
}

/** The same for files that the project does not keep, such as recordings: they lie beside the open one. */
export function locateTypedFile(file: string, { monitorDevice } = projectStore.getState().projectState) {
  return locateFile(file, monitorDevice.projectBasePath || userDirectory);
}

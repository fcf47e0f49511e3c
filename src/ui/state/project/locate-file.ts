import type { ProjectFile } from '~/shared/project';
import { path, userDirectory } from '~/ui/bridge/bridge';
import { projectStore } from './store';

/** The absolute place of a file as the user names it in a project: a relative one lies beside the project's file. */
export function locateFile(file: string, projectBasePath: string) {
  return file === '' || path.isAbsolute(file) ? file : path.join(projectBasePath, file);
}

/** The place of a file that no project keeps, such as a recording: a relative one lies beside the open project. */
export function locateTypedFile(file: string, { monitorDevice } = projectStore.getState().projectState) {
  return locateFile(file, monitorDevice.projectBasePath || userDirectory);
}

/** All files that a project names, with the settings that each stands in. */
export function listFiles({ monitorDevice, emulatorDevice }: ProjectFile) {
  return [monitorDevice, ...emulatorDevice].flatMap((settings) =>
    Object.entries(settings).flatMap(([field, file]) =>
      typeof file === 'string' && field.endsWith('FileLocation') ? [{ settings, field, file }] : [],
    ),
  );
}

/** For absolute paths. Many systems take upper and lower case for the same, and the others lose nothing by it. */
export function isSameFile(a: string, b: string) {
  return a !== '' && path.normalize(a).toLowerCase() === path.normalize(b).toLowerCase();
}

/** The path itself, or the next number before its extension that is not taken, as in "take-2.wav". */
export function findFreePath(wanted: string, isTaken: (path: string) => boolean) {
  const extension = path.extname(wanted);
  const start = wanted.slice(0, wanted.length - extension.length);
  let free = wanted;
  for (let next = 2; isTaken(free); next++) free = `${start}-${next}${extension}`;
  return free;
}

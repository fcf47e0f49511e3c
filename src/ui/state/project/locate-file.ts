import { path } from '~/ui/bridge/bridge';

/** The absolute place of a file as the user names it in a project: a relative one lies beside the project's file. */
export function locateFile(file: string, projectBasePath: string) {
  return file === '' || path.isAbsolute(file) ? file : path.join(projectBasePath, file);
}

import { produce } from 'immer';
import { FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { ProjectFile } from '~/shared/project';
import { fs, ipc, path } from '~/ui/bridge/bridge';
import { messageBox } from '~/ui/bridge/dialogs';
import { listenToHost } from '~/ui/bridge/listen';
import { report } from '~/ui/state/report';
import { keepStored } from './later-version';
import { addProjectPaths } from './loading';
import { findFreePath, isSameFile, listFiles, locateFile } from './locate-file';
import { addRecentProject } from './recent';
import { isModified, projectStore } from './store';
import { askUser, inTurn } from './turns';

const { getState, setState } = projectStore;

/**
 * Writes a new project; an empty path lets the user choose the file. The project is open from then on: the caller need
 * not put it into the store. Gives nothing when the user cancelled or the file could not be written.
 */
export function saveProject(path: string, project: ProjectFile) {
  return inTurn(async () => {
    if (getState().isProjectOpen) return undefined; // a script was faster
    const written = await writeToNewFile(path, project).catch((error) => void reportFailedSave(error));
    if (written) setState({ isProjectNew: false });
    return written;
  });
}

/** Saves the open project, to its file or to one that the user chooses. Tells what went wrong. */
export function save(options?: { toNewFile: boolean }) {
  return inTurn(async () => {
    if (!getState().isProjectOpen) return undefined; // perhaps closed while this waited
    setState({ isProjectNew: false });
    return writeProject(options).then(() => undefined, reportFailedSave);
  });
}

/**
 * For work that has its turn. Gives nothing when the user was to choose a file and cancelled; fails when the file could
 * not be written.
 */
export function writeProject({ toNewFile } = { toNewFile: !getState().projectPath }) {
  return toNewFile ? writeToNewFile('', getState().projectState) : writeToFile();
}

async function writeToFile(): Promise<string | undefined> {
  const { projectPath, projectState } = getState();
  const saving = ipc.invoke(ipcMessage.PROJECT_SAVE, projectPath, toFile(projectState));
  const stopListening = listenToHost({ PROJECT_SAVE_ASKS: () => askUser(() => saving.catch(() => {})) });
  const written = await saving.finally(stopListening);
  // The user may have chosen another file rather than overwrite what somebody else has changed.
  if (written && written !== projectPath) return moveTo(written, projectState);
  if (written) setState({ savedProject: projectState });
  correctTitle();
  return written;
}

async function writeToNewFile(path: string, written: ProjectFile) {
  const write = () => ipc.invoke(ipcMessage.PROJECT_SAVE, path, toFile(written));
  const projectPath = await (path ? write() : askUser(write));
  return projectPath && moveTo(projectPath, written);
}

function toFile(project: ProjectFile) {
  const { laterProject } = getState();
  return laterProject ? keepStored(project, laterProject) : project;
}

/** A new project becomes the open one with its first file; an open one moves to the new file. */
function moveTo(projectPath: string, written: ProjectFile) {
  const { isProjectOpen, projectState } = getState();
  const project = isProjectOpen ? projectState : written;
  const kept = keepFiles(project, path.dirname(projectPath));
  const moved = addProjectPaths(kept, projectPath);
  const savedProject = kept === written ? moved : written;
  setState({ projectPath, projectState: moved, savedProject, isProjectOpen: true });
  addRecentProject(moved.projectName, projectPath);
  correctTitle();
  return kept === project ? projectPath : writeToFile(); // the user has chosen the folder only after the first writing
}

/**
 * What the project names relative to its old folder stays the same file, unless the new folder has one of that name. To audio
 * interface files it also writes: those in its old folder go along as copies, and nobody else's is taken for its own.
 */
function keepFiles(project: ProjectFile, folder: string) {
  const { projectBasePath } = project.monitorDevice;
  if (folder === projectBasePath) return project;
  const copies = new Map<string, string>(); // both sides may share a file
  return produce(project, (draft) => {
    for (const { settings, field, file } of listFiles(draft)) {
      if (path.isAbsolute(file)) continue;
      const isFound = !isWrittenTo(field) && fs.exists(locateFile(file, folder));
      if (!isFound) Object.assign(settings, { [field]: locateFile(file, projectBasePath) });
    }
    // Only now, or a network file of the same name would take the fresh copy for itself.
    for (const { settings, field, file } of listFiles(draft)) {
      if (!isWrittenTo(field) || !isInside(file, projectBasePath)) continue;
      const original = path.normalize(file);
      if (!copies.has(original)) copies.set(original, copyInto(folder, original, draft));
      Object.assign(settings, { [field]: copies.get(original) });
    }
  });
}

const isWrittenTo = (field: string) => /audioInterface/i.test(field);

const isInside = (file: string, folder: string) =>
  path.normalize(file).toLowerCase().startsWith(path.join(folder, path.sep).toLowerCase());

/** Gives the name of the copy, also where there is none: the user can still put the file there. */
function copyInto(folder: string, file: string, project: ProjectFile) {
  const isNamed = (copy: string) => listFiles(project).some((each) => isSameFile(locateFile(each.file, folder), copy));
  const isTaken = (copy: string) => fs.exists(copy) || isNamed(copy);
  const copy = findFreePath(path.join(folder, path.basename(file)), isTaken);
  try {
    fs.writeFileContent(copy, fs.readFileContent(file));
  } catch (error) {
    warn(`${file} could not be copied to ${copy}. ${(error as Error).message}`);
  }
  return path.basename(copy);
}

/** The host takes a project for saved that was changed while it was written. */
function correctTitle() {
  if (isModified(getState())) showModified();
}

/** Tells the host, which shows it in the window's title. */
export function showModified() {
  const state = getState();
  ipc.send(ipcMessage.PROJECT_MODIFIED, state.projectState.projectName, state.projectPath, isModified(state));
}

/** No button of the question: the user has closed it, or nobody can see it. */
const CLOSED = 2;
const UNSEEN = 3;

/** Asks only about unsaved work. Whoever leaves the question open would rather go on working. */
export async function askToSave(): Promise<'save' | 'discard' | 'stay'> {
  if (!isModified(getState())) return 'discard';
  const question = {
    type: 'question',
    title: 'Save Project Before Closing?',
    buttons: ['Yes', 'No'],
    cancelId: CLOSED,
    unseenId: UNSEEN,
    message: 'The project has unsaved data. Would you like to save the project before closing?',
  } as const;
  const answer = await askUser(() => messageBox('save-project-before-closing', question, true));
  if (answer === UNSEEN) {
    const { projectState, projectPath } = getState();
    const project = `${projectState.projectName} (${projectPath})`;
    log(LogLevels.WARN, `Nobody could be asked: changes to the project ${project} were not saved.`);
    return 'discard';
  }
  return (['save', 'discard'] as const)[answer] ?? 'stay';
}

/**
 * Saves unsaved work if the user wants it. True once the project can be closed: all that the user wants is in the file.
 * False when he goes on working or chose no file; fails when the file could not be written.
 */
export async function offerToSave() {
  const wish = await askToSave();
  if (wish === 'stay') return false;
  if (wish === 'discard') return true;
  do {
    if (!(await writeProject())) return false;
  } while (isModified(getState())); // changed while the file was written
  return true;
}

export function reportFailedSave(error: unknown) {
  return reportFailure('Failed to save project.', error);
}

/** Gives the text that the user sees. */
export function reportFailure(what: string, error: unknown) {
  const text = `${what} ${error instanceof Error ? error.message : String(error)}`;
  log(LogLevels.ERROR, text);
  return text;
}

export function warn(text: string) {
  log(LogLevels.WARN, text, true);
}

/** The user sees errors in any case. */
function log(level: LogLevels, text: string, notice = false) {
  report(FunctionId.AllFunction, level, text, { notice, statusBar: false });
}

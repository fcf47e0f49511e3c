import { AnalyzerType, FunctionId, LogLevels, PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { ProjectFile } from '~/shared/project';
import { ipc } from '~/ui/bridge/bridge';
import { messageBox } from '~/ui/bridge/dialogs';
import { processStatusUpdate } from '~/ui/notices/report';
import { addProjectPaths } from './loading';
import { addRecentProject } from './recent';
import { isModified, projectStore } from './store';

const { getState, setState } = projectStore;

/** Runs one piece of work after the other, whatever became of the one before. */
function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: () => Promise<Result>) => {
    const result = last.then(work, work);
    last = result;
    return result;
  };
}

/**
 * For work after which another project may be open, or the same one under another file. Each piece finds the project as
 * the one before has left it, also when a script asks while the user is still answering a question.
 */
export const inTurn = createQueue();

/** Two writes to one file must not overtake each other. */
const writeInTurn = createQueue();
const writesDone = () => writeInTurn(async () => {});

/**
 * Writes a new project; an empty path lets the user choose the file. The project is open from then on: the caller need
 * not put it into the store. Gives nothing when the user cancelled or the file could not be written.
 */
export function saveProject(path: string, project: ProjectFile) {
  return inTurn(async () => {
    if (getState().isProjectOpen) return undefined; // a script was faster
    const written = await writeToNewFile(path, project).catch(reportFailedSave);
    if (written) setState({ isProjectNew: false });
    return written;
  });
}

/** Saves the open project, to its file or to one that the user chooses. */
export function save({ toNewFile = !getState().projectPath } = {}) {
  const work = async () => {
    if (!getState().isProjectOpen) return; // perhaps closed while this waited
    setState({ isProjectNew: false });
    await writeProject({ toNewFile }).catch(reportFailedSave);
  };
  return toNewFile ? inTurn(work) : work(); // a file that is known waits for no question to the user
}

/** Gives nothing when the user was to choose a file and cancelled; fails when the file could not be written. */
export function writeProject({ toNewFile = !getState().projectPath } = {}) {
  return toNewFile ? writeToNewFile('', getState().projectState) : writeInTurn(writeToFile);
}

async function writeToFile() {
  const { projectPath, projectState } = getState();
  if (!projectPath) return undefined; // closed while it waited
  const written = await ipc.invoke(ipcMessage.PROJECT_SAVE, projectPath, projectState);
  if (written) setState({ savedProject: projectState });
  correctTitle();
  return written;
}

/** A new project becomes the open one with its first file; an open one moves to the new file. */
async function writeToNewFile(path: string, written: ProjectFile) {
  const projectPath = await ipc.invoke(ipcMessage.PROJECT_SAVE, path, written);
  if (!projectPath) return undefined;
  const { isProjectOpen, projectState } = getState();
  const project = isProjectOpen ? projectState : written;
  const moved = addProjectPaths(project, projectPath);
  const savedProject = project === written ? moved : written;
  setState({ projectPath, projectState: moved, savedProject, isProjectOpen: true });
  addRecentProject(moved.projectName, projectPath);
  correctTitle();
  return projectPath;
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

/** Asks only about unsaved work. Whoever leaves the question open would rather go on working. */
export async function askToSave(): Promise<'save' | 'discard' | 'stay'> {
  await writesDone(); // may leave nothing to ask for
  if (!isModified(getState())) return 'discard';
  const answer = await messageBox(
    'save-project-before-closing',
    {
      type: 'question',
      title: 'Save Project Before Closing?',
      buttons: ['Yes', 'No'],
      cancelId: 2, // no button
      message: 'The project has unsaved data. Would you like to save the project before closing?',
    },
    true,
  );
  return (['save', 'discard'] as const)[answer] ?? 'stay';
}

/**
 * Saves unsaved work if the user wants it. True once the project can be closed: all that the user wants is in the file,
 * and nothing is being written any more. False when he goes on working or chose no file; fails when the file could not be
 * written.
 */
export async function offerToSave() {
  const wish = await askToSave();
  if (wish === 'stay') return false;
  const isWanted = wish === 'save';
  do {
    if (isWanted && !(await writeProject())) return false;
    await writesDone(); // a script may have saved meanwhile
  } while (isWanted && isModified(getState())); // changed while the file was written
  return true;
}

export function reportFailedSave(error: unknown): undefined {
  reportFailure('Failed to save project.', error);
}

export function reportFailure(what: string, error: unknown) {
  const reason = error instanceof Error ? error.message : String(error);
  const { AllFunction } = FunctionId;
  processStatusUpdate(
    AllFunction,
    AnalyzerType.VexaA_UNKNOWN,
    PersonalityModule.PM1,
    LogLevels.ERROR,
    `${what} ${reason}`,
  );
}

import { produce } from 'immer';
import { getAnalyzerByType } from '~/shared/analyzers';
import { APP_NAME, PROJECT_EXT } from '~/shared/constants';
import { AnalyzerType } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { type ActiveFeatures, isRequested, type ProjectFile, type ProjectRequest } from '~/shared/project';
import { QUIT_REFUSED, QUIT_WORK_DONE } from '~/shared/quit-work';
import { ipc, socket } from '~/ui/bridge/bridge';
import { commonDialog, messageBox } from '~/ui/bridge/dialogs';
import { joinStops, listenToHost, listenToHub } from '~/ui/bridge/listen';
import { settleUnsavedSteps } from '~/ui/state/emulator/sequence-file';
import { defaultProjectState, defaultProjectStateVexaA1 } from './defaults';
import { isOfLaterVersion, type LaterProject } from './later-version';
import { addProjectPaths, loadProject } from './loading';
import { findPage, PAGES } from './pages';
import { addRecentProject, loadRecentProjects, removeRecentProject } from './recent';
import {
  askToSave,
  offerToSave,
  reportFailedSave,
  reportFailure,
  save,
  showModified,
  warn,
  writeProject,
} from './saving';
import { isModified, projectStore } from './store';
import { inTurn, workDone } from './turns';

const { getState, setState } = projectStore;

const LOST_WINDOW = 'The window of the application has ended during the request and was opened anew.';

/** Serves the menu, the home page, scripts and the end of the application. */
export function startProjectState() {
  let isSettling = false;
  /**
   * The last one of a script: brings what went wrong. A question that comes before any request is about one to an earlier
   * window, which has died over it.
   */
  let request: Promise<string | undefined> = Promise.resolve(LOST_WINDOW);

  const stops = [
    listenToHost({
      PROJECT_NEW: () => inTurn(startNewProject),
      PROJECT_REQUEST_OPEN: (path) => openAndReport(path),
      PROJECT_RECENT_OPEN: openRecent,
      PROJECT_REQUEST_SAVE: () => save(),
      PROJECT_REQUEST_SAVE_AS: () => save({ toNewFile: true }),
      PROJECT_SETTINGS: () => setState({ isProjectNew: false, showProjectSettings: true }),
      PROJECT_CLOSE: () => inTurn(closeProject),
      async APP_QUIT() {
        if (isSettling) return; // asked once, however often the user closes
        isSettling = true;
        const isSettled = await inTurn(settleUnsavedWork).finally(() => {
          isSettling = false;
        });
        if (isSettled) ipc.send(QUIT_WORK_DONE, 'project');
        else ipc.send(QUIT_REFUSED);
      },
    }),
    listenToHub({
      API_UI_PROJECT(wanted) {
        if (!isProjectRequest(wanted)) return;
        request = wanted.mode === 'create' ? createFor(wanted) : openAndReport(wanted.projectPath);
      },
      API_UI_PROJECT_SAVE() {
        request = save();
      },
      API_UI_LOAD: (id) => inTurn(() => showPage(id)),
      async API_UI_AWAIT(question) {
        const asked = request; // the next one may come while this waits
        const isDone = await workDone();
        socket.emit(ipcMessage.API_UI_READY, question, isDone, isDone ? await asked : undefined);
      },
    }),
    projectStore.subscribe(
      (state) => isModified(state) && state.projectState.projectName,
      () => getState().isProjectOpen && showModified(),
    ),
  ];
  inTurn(async () => getState().setRecentProjects(await loadRecentProjects())); // before a script adds to them
  return joinStops(stops);
}

/**
 * Any program can send one. All scripts would wait while the user is asked for a missing path, and pages fail over a project
 * whose name is no text. What opens a project may hold any name: it is not read.
 */
function isProjectRequest(wanted: unknown) {
  const { mode, projectPath, projectName } = (wanted ?? {}) as Partial<Record<keyof ProjectRequest, unknown>>;
  const hasPath = typeof projectPath === 'string' && projectPath !== '';
  return hasPath && (mode !== 'create' || typeof (projectName ?? '') === 'string');
}

/** False when the project stays open, because it could not be saved or the user thought better of it. */
async function closeProject() {
  try {
    if (!(await offerToSave())) return false;
  } catch (error) {
    reportFailure('Failed to close project.', error);
    return false;
  }
  setState({
    isProjectOpen: false,
    isProjectNew: false,
    projectPath: '',
    projectState: defaultProjectState,
    savedProject: defaultProjectState,
    laterProject: undefined,
    showProjectSettings: false,
  });
  ipc.send(ipcMessage.PROJECT_CLOSED);
  return true;
}

async function makeRoom() {
  return !getState().isProjectOpen || (await closeProject());
}

/** The settings dialog makes the project and saves it. */
async function startNewProject() {
  if (await makeRoom()) setState({ isProjectNew: true, showProjectSettings: true });
}

function takeProject(project: ProjectFile, projectPath: string, laterProject?: LaterProject) {
  setState({
    isProjectOpen: true,
    isProjectNew: false,
    projectPath,
    projectState: project,
    savedProject: project,
    laterProject,
    showProjectSettings: false, // it belongs to what was open before
  });
  addRecentProject(project.projectName, projectPath);
}

const LATER_VERSION =
  'A later version of the application has saved this project. What this version can not read of it stays in the file.';

async function openProjectFile(path: string) {
  if (!(await makeRoom())) return;
  const opened = await ipc.invoke(ipcMessage.PROJECT_OPEN, path);
  try {
    const stored: unknown = opened.data;
    const loaded = loadProject(stored, opened.path);
    takeProject(loaded, opened.path, isOfLaterVersion(stored) ? { stored, loaded } : undefined);
    if (isOfLaterVersion(stored)) warn(LATER_VERSION);
  } catch (error) {
    ipc.send(ipcMessage.PROJECT_CLOSED); // the host takes it for open since it has read the file
    throw error;
  }
}

async function openAndReport(path: string) {
  const chosen = path || (await chooseProject());
  if (!chosen) return undefined;
  const opening = inTurn(() => openProjectFile(chosen));
  return opening.then(
    () => undefined,
    (error) => reportFailure('Failed to open project.', error),
  );
}

async function chooseProject() {
  const { path } = await commonDialog('open-project', {
    title: 'Open Project',
    filters: [{ name: `${APP_NAME} Projects`, extensions: [PROJECT_EXT] }],
    properties: ['openFile'],
  });
  return path;
}

async function openRecent(path: string) {
  try {
    await inTurn(() => openProjectFile(path));
  } catch {
    const { response } = await messageBox(
      'failed-open-project',
      {
        type: 'question',
        title: 'Failed to Open Project',
        buttons: ['Yes', 'No'],
        cancelId: 1,
        message:
          'The project could not be opened. This could be because the files is damaged or is no longer in this location.\n\nWould you like to remove this entry from the recent projects list?',
      },
      false,
    );
    if (response === 0) removeRecentProject(path);
  }
}

function createFor({ projectPath, projectName, activeFeatures, vexaaVersion = AnalyzerType.VexaA_10 }: ProjectRequest) {
  return inTurn(async () => {
    if (!(await makeRoom())) return undefined;
    const base = vexaaVersion === AnalyzerType.VexaA_10 ? defaultProjectStateVexaA1 : defaultProjectState;
    const wanted = {
      ...base,
      projectName: projectName ?? base.projectName,
      activeFeatures: activeFeatures ? readFeatures(activeFeatures, base.analyzerType) : base.activeFeatures,
    };
    takeProject(addProjectPaths(wanted, projectPath), projectPath);
    return writeProject().then(
      () => undefined,
      (error) => {
        setState({ savedProject: undefined });
        return reportFailedSave(error);
      },
    );
  });
}

/** Scripts may ask for functions that the analyzer lacks. */
function readFeatures(asked: ActiveFeatures, analyzerType: AnalyzerType): ActiveFeatures {
  const { monitorSupported, emulatorSupported } = getAnalyzerByType(analyzerType);
  return {
    monitor: isRequested(asked.monitor) && monitorSupported.length > 0,
    emulator1: isRequested(asked.emulator1) && emulatorSupported.length > 0,
    emulator2: isRequested(asked.emulator2) && emulatorSupported.length > 1,
  };
}

/** A page of a function that the project does not use stays closed. */
function showPage(id: string) {
  const { projectState, setProjectState } = getState();
  const page = findPage((each) => each.id === id);
  const { id: foundId, feature } = PAGES[page];
  if (!id || foundId !== id || (feature && !projectState.activeFeatures[feature])) return;
  setProjectState(
    produce((project) => {
      project.activePage = page;
    }),
  );
}

/** The question returns until the work is in a file or given up. False when the user goes on working. */
async function settleUnsavedWork() {
  if (!(await settleUnsavedSteps())) return false; // before the project, which keeps the path of their file
  let options: { toNewFile: boolean } | undefined;
  for (;;) {
    const wish = await askToSave();
    if (wish !== 'save') return wish === 'discard';
    await writeProject(options).catch((error) => {
      reportFailedSave(error);
      options = { toNewFile: true }; // the old place may be gone for good
    });
  }
}

import { basename, dirname, join } from 'node:path';
import { findDamagedLine } from '~/node/json-damage';
import { toFileName } from '~/node/output-names';
import { explainFileError, readUserText, replaceFile } from '~/node/user-files';
import type { Shell, ShellWindow } from '~/platform/shell/interface';
import { APP_NAME, PROJECT_EXT } from '~/shared/constants';
import { LogLevels } from '~/shared/enums';
import type { Preferences } from '~/shared/preferences';
import type { ProjectFile, RecentProject } from '~/shared/project';
import { type Handlers, sendTo } from './channels';
import type { MainWindow } from './main-window';
import type { ApplicationMenu } from './menu';
import type { PageQuitWork } from './quit-work';
import type { Settings, SettingsKey } from './settings';

export interface ProjectTools {
  shell: Pick<Shell, 'messageBox' | 'saveDialog'>;
  mainWindow: MainWindow;
  menu: ApplicationMenu;
  settings: Settings;
  quitWork: PageQuitWork;
}

/** The answer to a question that nobody can see: no button was pressed. */
const UNSEEN = -1;

const NAMES: Record<SettingsKey, string> = { preferences: 'settings', recentProjects: 'recent projects' };

/** The page owns the project and the preferences; the host reads and writes their files. */
export function projectChannels({ shell, mainWindow, menu, settings, quitWork }: ProjectTools) {
  /** The open project's file as it was last read or written here. Times would not do: clocks differ, and files are moved. */
  let known: { path: string; text: string } | undefined;

  function showOpenProject(projectName: string, path: string, isModified = false) {
    mainWindow.updateTitle(projectName, path, isModified);
    menu.enableProjectItems(true);
  }

  async function save(path: string, project: ProjectFile) {
    const { window } = mainWindow;
    if (!window) return undefined;
    const target = path ? await askBeforeOverwriting(window, path, project) : await chooseFile(window, project);
    if (!target) return undefined;
    const text = JSON.stringify(project, null, 2);
    await replaceFile(target, text);
    known = { path: target, text };
    showOpenProject(project.projectName, target);
    if (target !== path) mainWindow.send('PROJECT_PATH_UPDATED', target);
    return target;
  }

  /** Projects lie together, wherever the last file dialog has been. */
  function chooseFile(window: ShellWindow, { projectName }: ProjectFile) {
    const { lastProject } = settings;
    const name = `${toFileName(projectName) || 'untitled'}.${PROJECT_EXT}`;
    return shell.saveDialog(window, {
      title: 'Save Project',
      filters: [{ name: `${APP_NAME} Projects`, extensions: [PROJECT_EXT] }],
      defaultPath: lastProject ? join(dirname(lastProject), name) : name,
    });
  }

  /** Answers the file to write, if any: what somebody else has put there since is not ours to replace. */
  async function askBeforeOverwriting(window: ShellWindow, path: string, project: ProjectFile) {
    if (known?.path !== path) return path;
    const present = await readUserText(path).catch(() => undefined); // the writing tells what is wrong, if anything is
    if (present === undefined || present === known.text) return path;
    mainWindow.send('PROJECT_SAVE_ASKS');
    const { response } = await shell.messageBox(window, {
      type: 'warning',
      title: 'Overwrite Project?',
      message: `“${basename(path)}” was changed by somebody else since it was opened or saved here.`,
      detail: 'Overwriting it loses those changes.',
      buttons: ['Overwrite', 'Save As...', 'Cancel'],
      defaultId: 1,
      cancelId: 2,
      unseenId: UNSEEN,
    });
    if (response === UNSEEN) throw new Error(`${path} was changed by somebody else and was not overwritten.`);
    if (response === 0) return path;
    return response === 1 ? chooseFile(window, project) : undefined;
  }

  function store(key: SettingsKey, value: unknown) {
    try {
      settings.write(key, value);
    } catch (error) {
      tellFailure(`The ${NAMES[key]} could not be saved.`, error);
    }
    tellOfDamage();
  }

  function load(key: SettingsKey) {
    try {
      return settings.read(key);
    } catch (error) {
      tellFailure(`The ${NAMES[key]} could not be read.`, error);
      return {};
    } finally {
      tellOfDamage();
    }
  }

  function tellFailure(text: string, error: unknown) {
    const notice = `${text} ${explainFileError(error, settings.folder)}`;
    console.error(notice);
    mainWindow.notify(LogLevels.ERROR, notice);
  }

  function tellOfDamage() {
    const file = settings.takeDamagedFile();
    if (!file) return;
    const text = `The file with your settings and recent projects is damaged. Both begin anew; the damaged file is now ${file}.`;
    mainWindow.notify(LogLevels.ERROR, text);
  }

  return {
    PROJECT_SAVE: (_page, path, project) => quitWork.during(() => save(path, project)),
    PROJECT_OPEN: async (_page, path) => {
      if (!mainWindow.window || !path) throw new Error('Invalid project path.');
      const text = await quitWork.during(() => readProject(path)); // the page sees to unsaved work only after it
      const data = parseProject(text, path);
      known = { path, text };
      showOpenProject(data?.projectName, path); // whether it is a project at all is for the page to judge
      return { path, data };
    },
    // Also the first sign of a project that a script made and that could not be written: the user may save it elsewhere
    PROJECT_MODIFIED: (_page, projectName, path, isModified) => showOpenProject(projectName, path, isModified),
    PROJECT_CLOSED: () => {
      known = undefined;
      menu.showNoProject();
    },

    // The page's buttons and the menu reach the page's project handlers the same way
    PROJECT_NEW: () => mainWindow.send('PROJECT_NEW'),
    PROJECT_REQUEST_OPEN: (_page, path) => mainWindow.send('PROJECT_REQUEST_OPEN', path),
    PROJECT_REQUEST_SAVE: () => mainWindow.send('PROJECT_REQUEST_SAVE'),
    PROJECT_RECENT_OPEN: (_page, path) => mainWindow.send('PROJECT_RECENT_OPEN', path),

    PROJECT_RECENT_SAVE: (_page, projects) => store('recentProjects', projects),
    PROJECT_RECENT_LOAD: (page) => {
      const projects = load('recentProjects');
      settings.isShown('recentProjects', projects);
      sendTo(page, 'PROJECT_RECENT_LOADED', Array.isArray(projects) ? (projects as RecentProject[]) : []);
    },
    PREFERENCES_SAVE: (_page, preferences) => store('preferences', preferences),
    PREFERENCES_LOAD: (page) => {
      mainWindow.listens(); // the first thing that a page asks for when it is up
      sendTo(page, 'PREFERENCES_LOADED', load('preferences') as Partial<Preferences>);
    },
  } satisfies Partial<Handlers>;
}

async function readProject(path: string) {
  try {
    return await readUserText(path);
  } catch (error) {
    throw new Error(explainFileError(error, path), { cause: error });
  }
}

function parseProject(text: string, path: string) {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new Error(`${path} is damaged from line ${findDamagedLine(text)} on.`, { cause: error });
  }
}

import { readFile } from 'node:fs/promises';
import { getErrorMessage } from '~/node/error-message';
import type { Shell } from '~/platform/shell/interface';
import { APP_NAME, PROJECT_EXT } from '~/shared/constants';
import { LogLevels } from '~/shared/enums';
import type { Preferences } from '~/shared/preferences';
import type { ProjectFile, RecentProject } from '~/shared/project';
import { type Handlers, sendTo } from './channels';
import type { MainWindow } from './main-window';
import type { ApplicationMenu } from './menu';
import type { PageQuitWork } from './quit-work';
import { explainFileError, replaceFile } from './replace-file';
import type { Settings, SettingsKey } from './settings';

export interface ProjectTools {
  shell: Pick<Shell, 'saveDialog'>;
  mainWindow: MainWindow;
  menu: ApplicationMenu;
  settings: Settings;
  quitWork: PageQuitWork;
}

const NAMES: Record<SettingsKey, string> = { preferences: 'settings', recentProjects: 'recent projects' };

/** The page owns the project and the preferences; the host reads and writes their files. */
export function projectChannels({ shell, mainWindow, menu, settings, quitWork }: ProjectTools) {
  function showOpenProject(projectName: string, path: string, isModified = false) {
    mainWindow.updateTitle(projectName, path, isModified);
    menu.enableProjectItems(true);
  }

  async function save(path: string, project: ProjectFile) {
    const { window } = mainWindow;
    if (!window) return undefined;
    const target =
      path ||
      (await shell.saveDialog(window, {
        title: 'Save Project',
        filters: [{ name: `${APP_NAME} Projects`, extensions: [PROJECT_EXT] }],
        defaultPath: proposedName(project.projectName),
      }));
    if (!target) return undefined;
    await replaceFile(target, JSON.stringify(project, null, 2));
    showOpenProject(project.projectName, target);
    if (!path) mainWindow.send('PROJECT_PATH_UPDATED', target);
    return target;
  }

  function store(key: SettingsKey, value: unknown) {
    try {
      settings.write(key, value);
    } catch (error) {
      const text = `The ${NAMES[key]} could not be saved. ${explainFileError(error, settings.folder)}`;
      console.error(text);
      mainWindow.notify(LogLevels.ERROR, text);
    }
  }

  function load(key: SettingsKey) {
    try {
      return settings.read(key);
    } catch (error) {
      console.error(`The settings "${key}" could not be read:`, getErrorMessage(error));
      return {};
    }
  }

  return {
    PROJECT_SAVE: (_page, path, project) => quitWork.during(() => save(path, project)),
    PROJECT_OPEN: async (_page, path) => {
      if (!mainWindow.window || !path) throw new Error('Invalid project path.');
      const data = JSON.parse(await readWhole(path));
      showOpenProject(data?.projectName, path); // whether it is a project at all is for the page to judge
      return { path, data };
    },
    // Also the first sign of a project that a script made and that could not be written: the user may save it elsewhere
    PROJECT_MODIFIED: (_page, projectName, path, isModified) => showOpenProject(projectName, path, isModified),
    PROJECT_CLOSED: () => menu.showNoProject(),

    // The page's buttons and the menu reach the page's project handlers the same way
    PROJECT_NEW: () => mainWindow.send('PROJECT_NEW'),
    PROJECT_REQUEST_OPEN: (_page, path) => mainWindow.send('PROJECT_REQUEST_OPEN', path),
    PROJECT_REQUEST_SAVE: () => mainWindow.send('PROJECT_REQUEST_SAVE'),
    PROJECT_RECENT_OPEN: (_page, path) => mainWindow.send('PROJECT_RECENT_OPEN', path),

    PROJECT_RECENT_SAVE: (_page, projects) => store('recentProjects', projects),
    PROJECT_RECENT_LOAD: (page) => {
      const projects = load('recentProjects');
      sendTo(page, 'PROJECT_RECENT_LOADED', Array.isArray(projects) ? (projects as RecentProject[]) : []);
    },
    PREFERENCES_SAVE: (_page, preferences) => store('preferences', preferences),
    PREFERENCES_LOAD: (page) => {
      mainWindow.listens(); // the first thing that a page asks for when it is up
      sendTo(page, 'PREFERENCES_LOADED', load('preferences') as Partial<Preferences>);
    },
  } satisfies Partial<Handlers>;
}

function proposedName(projectName: string | undefined) {
  const name = projectName?.replace(/\s+/g, '-').replace(/[/\\]/g, '-').toLowerCase();
  return `${name || 'untitled'}.${PROJECT_EXT}`;
}

async function readWhole(path: string) {
  try {
    return await readFile(path, 'utf8');
  } catch (error) {
    throw new Error(explainFileError(error, path), { cause: error });
  }
}

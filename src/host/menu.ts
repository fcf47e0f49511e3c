/*
 * Describes the application's menu bar and keeps its project items in step with whether a project
 * is open. createMenu hands the shell a tree of items; later changes and clicks look an item up in
 * shell.menu(), by id to enable it and by labels when the page names it. Project items only send
 * the page a message, and the page's reports through the project channels then enable or disable
 * them. A reload goes through the quit work first.
 */
import type { MenuItem, MenuItemOptions, Shell } from '~/platform/shell/interface';
import type { Documents } from './documents';
import type { MainWindow } from './main-window';
import type { PageQuitWork } from './quit-work';

const MenuID = {
  FILE_PROJECT_NEW: 'file-new-project',
  FILE_PROJECT_OPEN: 'file-open-project',
  FILE_PROJECT_SAVE: 'file-save-project',
  FILE_PROJECT_SAVEAS: 'file-save-project-as',
  FILE_PROJECT_SETTINGS: 'file-project-settings',
  FILE_PROJECT_CLOSE: 'file-close',
} as const;

/** These need an open project. */
const PROJECT_ITEMS = [
  MenuID.FILE_PROJECT_SAVE,
  MenuID.FILE_PROJECT_SAVEAS,
  MenuID.FILE_PROJECT_SETTINGS,
  MenuID.FILE_PROJECT_CLOSE,
];

const SEPARATOR: MenuItemOptions = { type: 'separator' };
const ZOOM_STEP = 0.5;

export interface MenuTools {
  shell: Pick<Shell, 'info' | 'setMenu' | 'menu' | 'handle'>;
  mainWindow: MainWindow;
  documents: Documents;
  quitWork: PageQuitWork;
  /** The update check of the Help menu. */
  checkForUpdates: (item: MenuItem | undefined) => Promise<void>;
}

const CHECK_FOR_UPDATES = 'Check for Updates...';

/** The menu bar acts through the page, so that it and the page's own buttons share one path. */
export class ApplicationMenu {
  constructor(private readonly tools: MenuTools) {
    const { shell } = tools;
    // The page names an item by the labels on the way down to it, such as ['File', 'Save
    // Project'], so a changed label also changes the path to ask for.
    shell.handle('get-menu-item', (_page, path: string[]) => this.getMenuItem(path));
    shell.handle('click-menu', (_page, path: string[]) => this.clickMenu(path));
  }

  createMenu() {
    this.tools.shell.setMenu(describeMenu(this.tools, (ignoreCache) => this.reload(ignoreCache)));
  }

  /** The new page knows neither project nor analyzer, so the old one takes its leave of both first. */
  async reload(ignoreCache: boolean) {
    const { mainWindow, quitWork } = this.tools;
    const { window } = mainWindow;
    if (!window) return;
    // False means that the user would rather go on. Title and project items must not change before
    // this answer, or a refused reload would leave an open project with its save items disabled.
    if (!(await quitWork.finish(window))) return;
    this.showNoProject();
    mainWindow.reload(ignoreCache);
  }

  showNoProject() {
    this.tools.mainWindow.updateTitle('', '', false);
    this.enableProjectItems(false);
  }

  /** Nothing happens before the menu exists. */
  enableMenu(id: string, enabled: boolean) {
    const item = allItems(this.tools.shell.menu()).find((other) => other.id === id);
    if (item) item.enabled = enabled;
  }

  enableProjectItems(enabled: boolean) {
    for (const id of PROJECT_ITEMS) this.enableMenu(id, enabled);
  }

  getMenuItem(path: string[]) {
    const item = findItem(this.tools.shell.menu(), path);
    // A path that leads nowhere gets an empty label here, whereas clickMenu throws for it.
    if (!item) return { label: '' };
    const { checked, enabled, label, visible } = item;
    return { checked, enabled, label, visible };
  }

  clickMenu(path: string[]) {
    const { window } = this.tools.mainWindow;
    // describeMenu gives the zoom items a role but no click, so the window's zoom is changed
    // directly: from 0, two clicks on Zoom In and one on Zoom Out give 0.5. Without a window, the
    // path is looked up like any other.
    if (window && path.includes('Zoom In')) window.zoom += ZOOM_STEP;
    else if (window && path.includes('Zoom Out')) window.zoom -= ZOOM_STEP;
    else {
      const item = findItem(this.tools.shell.menu(), path);
      if (!item) throw new Error(`The menu has no item "${path.join(' > ')}".`);
      item.click();
    }
  }
}

/**
 * For ['Help', 'User Guide'], the first round finds Help and the second searches its submenu. A
 * label missing on the way, or an item without a submenu, gives undefined.
 */
function findItem(items: readonly MenuItem[], [label, ...rest]: readonly string[]): MenuItem | undefined {
  const item = items.find((other) => other.label === label);
  return rest.length === 0 ? item : item?.submenu && findItem(item.submenu, rest);
}

/**
 * Flattens the tree, a parent before its children, so that enableMenu finds an id at any depth.
 */
function allItems(items: readonly MenuItem[]): MenuItem[] {
  return items.flatMap((item) => [item, ...allItems(item.submenu ?? [])]);
}

function describeMenu(
  { shell, mainWindow, documents, checkForUpdates }: MenuTools,
  reload: (ignoreCache: boolean) => void,
): MenuItemOptions[] {
  // An installed application gets only the zoom items in its View menu; one that runs beside its
  // sources also gets the reloads, the developer tools and full screen.
  const { name, isMac, installed } = shell.info;
  const about = { label: `About ${name}`, click: () => mainWindow.send('HELP_OPEN_ABOUT') };
  const quit: MenuItemOptions = { role: 'quit', label: `Quit ${name}` };
  const openPreferences = () => mainWindow.send('PREFERENCES_OPEN');
  // On a Mac, the application menu holds quit, preferences and about. On other platforms this
  // spreads them, with their separators, into File, Edit and Help instead; on a Mac it adds
  // nothing there.
  const elsewhere = (...items: MenuItemOptions[]) => (isMac ? [] : items);

  const applicationMenu = {
    label: name,
    submenu: [
      about,
      SEPARATOR,
      { label: 'Preferences...', accelerator: 'Cmd+,', click: openPreferences },
      SEPARATOR,
      quit,
    ],
  };
  const zoomItems: MenuItemOptions[] = [
    { role: 'resetZoom' },
    { role: 'zoomIn', label: 'Zoom In' },
    { role: 'zoomOut', label: 'Zoom Out' },
  ];

  return [
    ...(isMac ? [applicationMenu] : []),
    {
      label: 'File',
      submenu: [
        {
          label: 'New Project...',
          accelerator: 'CmdOrCtrl+N',
          id: MenuID.FILE_PROJECT_NEW,
          click: () => mainWindow.send('PROJECT_NEW'),
        },
        {
          label: 'Open Project...',
          accelerator: 'CmdOrCtrl+O',
          id: MenuID.FILE_PROJECT_OPEN,
          click: () => mainWindow.send('PROJECT_REQUEST_OPEN', ''),
        },
        SEPARATOR,
        {
          label: 'Save Project',
          accelerator: 'CmdOrCtrl+S',
          id: MenuID.FILE_PROJECT_SAVE,
          enabled: false,
          click: () => mainWindow.send('PROJECT_REQUEST_SAVE'),
        },
        {
          label: 'Save Project As...',
          accelerator: 'Shift+CmdOrCtrl+S',
          id: MenuID.FILE_PROJECT_SAVEAS,
          enabled: false,
          click: () => mainWindow.send('PROJECT_REQUEST_SAVE_AS'),
        },
        SEPARATOR,
        {
          label: 'Project Settings...',
          id: MenuID.FILE_PROJECT_SETTINGS,
          enabled: false,
          click: () => mainWindow.send('PROJECT_SETTINGS'),
        },
        SEPARATOR,
        {
          label: 'Close Project',
          id: MenuID.FILE_PROJECT_CLOSE,
          enabled: false,
          // The items are not disabled here, since the page may still keep its project. That
          // happens once it reports PROJECT_CLOSED, which leads to showNoProject.
          click: () => mainWindow.send('PROJECT_CLOSE'),
        },
        ...elsewhere(SEPARATOR, quit),
      ],
    },
    {
      label: 'Edit',
      submenu: [
        { role: 'undo' },
        { role: 'redo' },
        SEPARATOR,
        { role: 'cut' },
        { role: 'copy' },
        { role: 'paste' },
        ...elsewhere(SEPARATOR, { label: 'Settings...', click: openPreferences }),
      ],
    },
    {
      label: 'View',
      submenu: installed
        ? zoomItems
        : [
            { role: 'reload', click: () => reload(false) },
            { role: 'forceReload', click: () => reload(true) },
            { role: 'toggleDevTools' },
            SEPARATOR,
            ...zoomItems,
            SEPARATOR,
            { role: 'toggleFullScreen' },
          ],
    },
    {
      label: 'Sdk',
      submenu: [
        { label: 'Export User-Accessible SDK...', click: () => mainWindow.send('VEXA_ANALYZER_EXPORT_SDK') },
        SEPARATOR,
        { label: 'SDK User Guide in wiki...', click: () => documents.openPage('sdkUserGuide') },
        { label: 'Documentation...', click: () => documents.openVXSDKHTML('docs', 'vxsdk_docs.html') },
      ],
    },
    {
      label: 'Help',
      submenu: [
        { label: 'Quick Start Guide', click: () => documents.openPage('quickStartGuide') },
        { label: 'User Guide', click: () => documents.openUserGuide() },
        { label: 'Release Notes', click: () => documents.openReleaseNotes() },
        SEPARATOR,
        {
          label: CHECK_FOR_UPDATES,
          // Looked up at the time of the click, because the item does not exist yet while the menu
          // is being described. The shared constant keeps label and path the same.
          click: () => checkForUpdates(findItem(shell.menu(), ['Help', CHECK_FOR_UPDATES])),
        },
        { label: 'Contact Support...', click: () => mainWindow.send('SUPPORT_OPEN') },
        ...elsewhere(SEPARATOR, about),
      ],
    },
  ];
}

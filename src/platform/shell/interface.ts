/** The desktop shell as the host calls it. What draws the window stays behind this interface. */

export interface ShellOptions {
  /** Application name, as titles and system items show it. */
  name: string;
  version: string;
  /** Folder of the application itself. */
  appPath: string;
  /** An installed build; otherwise a development build. */
  installed: boolean;
  /** The system's per-user data folder of the application; page data of every partition lies below it. */
  dataFolder: string;
  /** Folder with the built page (`index.html`); nothing else is served to the window. */
  pageFolder: string;
  /** The built bridge, run in the page before its own scripts. */
  bridgeScript: string;
  /** Picture for the window, as PNG. */
  icon: string;
  /** Called as the last step of a quit; ends the process unless told otherwise. */
  exit?: (code: number) => void;
}

export interface ShellInfo {
  name: string;
  version: string;
  /** The runtime under the host. */
  shellVersion: string;
  /** The browser engine; empty until the first window is up. */
  engineVersion: string;
  appPath: string;
  installed: boolean;
  isMac: boolean;
  /** Why no window can be seen, as a sentence for the console; absent with a display. Everything else works the same. */
  headless?: string;
}

export interface Shell {
  readonly info: ShellInfo;
  /** Origin of the page, final from the start: services accept requests from it. */
  readonly origin: string;

  /**
   * Cancels open file dialogs, runs the before-quit functions one after the other, closes every window and ends the
   * process. Further calls while it runs join the first. SIGINT, SIGTERM and SIGHUP end up here too.
   */
  quit(exitCode?: number): Promise<void>;
  /**
   * In order of registration; each is awaited, a failing one is written to the console. One that answers false ends
   * the quit, and the application goes on. Returns its removal.
   */
  onBeforeQuit(listener: () => unknown): () => void;
  /**
   * The last window has gone, however it ended. macOS is no exception: the icon in the Dock belongs to the browser and
   * goes with it, so a host that stayed could never be activated again. `hasDied`: nobody has closed it.
   */
  onAllWindowsClosed(listener: (hasDied: boolean) => void): void;

  /** macOS only; elsewhere granted at once. */
  askMicrophone(): Promise<boolean>;
  /** Works while a window of the application has the focus. Returns its removal. */
  globalShortcut(keys: string, listener: () => void): () => void;
  setTheme(theme: 'dark' | 'light'): void;
  /** Opens a web or mail address with the system's program; fails with a readable text. */
  openExternal(address: string): Promise<void>;
  /** Opens a file or folder with the system's program; the answer is empty, or the system's failure text. */
  openPath(path: string): Promise<string>;

  /**
   * Opens a window that shows an empty page until `load`, so that it may start while the services still do.
   * Fails with a sentence that says what to do when no browser is there or it doesn't start.
   */
  createWindow(options: WindowOptions): Promise<ShellWindow>;

  /** Replaces the menu bar of every window. */
  setMenu(menu: readonly MenuItemOptions[]): void;
  /** The menu bar's live items: changing `enabled`, `checked`, `visible` or `label` shows at once. */
  menu(): readonly MenuItem[];

  /** The chosen path; undefined when cancelled. Asks before an existing file is replaced. */
  saveDialog(window: ShellWindow | null, options: FileDialogOptions): Promise<string | undefined>;
  /** The chosen path; undefined when cancelled. */
  openDialog(window: ShellWindow | null, options: FileDialogOptions): Promise<string | undefined>;
  /**
   * `response` is the number of the pressed button; Escape and closing give `cancelId`.
   * Without a window the box gets a small one of its own. Where nobody can answer (no display), the text goes to the
   * console and `cancelId` is answered. `closing` closes a box that has a window of its own, as cancelled.
   */
  messageBox(
    window: ShellWindow | null,
    options: MessageBoxOptions,
    closing?: AbortSignal,
  ): Promise<{ response: number }>;
  /** An error with one button. The text goes to the console too, and that is enough where no window can be shown. */
  errorBox(title: string, text: string): Promise<void>;

  /** Answers requests and one-way messages of a page. A failure reaches the page with its own text. */
  handle(channel: string, handler: (sender: Page, ...args: never[]) => unknown): void;
}

export interface WindowOptions {
  title: string;
  width: number;
  height: number;
  minWidth: number;
  /** Pages of the same partition share their stored data, across starts. */
  partition: string;
}

export interface ShellWindow {
  readonly page: Page;
  /** The window and its page still exist. */
  alive(): boolean;
  /** Shows the application's page. The environment that the page reads is that of this moment. */
  load(): Promise<void>;
  setTitle(title: string): void;
  focus(): void;
  toggleDevTools(): void;
  /** Loads the page anew, without asking it. A window whose page hangs dies instead. */
  reload(ignoreCache: boolean): void;
  /** Zoom level: 0 is 100%, each whole step a factor of 1.2. */
  zoom: number;
  /** Closes the window at once, without asking its page. */
  close(): Promise<void>;
  /** Returns the listener's removal. */
  on(event: WindowEvent, listener: () => void): () => void;
}

/**
 * `close`: the user wants to close the window. It stays open until `close()` is called.
 * `reload`: somebody wants to load the page anew, such as the developer tools. It stays until `reload()` is called.
 * `closed`: it has gone. `pageGone`: its page has crashed. `unresponsive`: the page answers no more.
 * `responsive`: it does again.
 */
export type WindowEvent = 'close' | 'reload' | 'closed' | 'pageGone' | 'unresponsive' | 'responsive' | 'devToolsOpened';

export interface Page {
  /** One-way message to the page; throws when the page has gone. */
  send(channel: string, ...args: unknown[]): void;
}

/** Items of the system: label, shortcut and action come from the shell unless given. */
export type MenuRole =
  | 'quit'
  | 'undo'
  | 'redo'
  | 'cut'
  | 'copy'
  | 'paste'
  | 'reload'
  | 'forceReload'
  | 'toggleDevTools'
  | 'resetZoom'
  | 'zoomIn'
  | 'zoomOut'
  | 'toggleFullScreen';

export interface MenuItemOptions {
  type?: 'normal' | 'separator';
  id?: string;
  label?: string;
  /** Such as "Shift+CmdOrCtrl+S". */
  accelerator?: string;
  role?: MenuRole;
  enabled?: boolean;
  visible?: boolean;
  checked?: boolean;
  submenu?: readonly MenuItemOptions[];
  click?: () => void;
}

export interface MenuItem {
  readonly type: 'normal' | 'separator';
  readonly id: string | undefined;
  label: string;
  readonly accelerator: string | undefined;
  readonly role: MenuRole | undefined;
  enabled: boolean;
  visible: boolean;
  checked: boolean;
  readonly submenu: readonly MenuItem[] | undefined;
  /** The same effect as a click by the user. */
  click(): void;
}

export interface FileFilter {
  name: string;
  /** Without the dot; "*" takes every file. */
  extensions: readonly string[];
}

export interface FileDialogOptions {
  title?: string;
  /** A folder, a file, or for saving a proposed name. */
  defaultPath?: string;
  filters?: readonly FileFilter[];
  properties?: readonly (
    | 'openFile'
    | 'openDirectory'
    /** Nothing is asked about a file that exists already: what is saved goes into another one. */
    | 'neverReplaces'
  )[];
}

export interface MessageBoxOptions {
  message: string;
  detail?: string;
  type?: 'none' | 'info' | 'error' | 'question' | 'warning';
  title?: string;
  /** "OK" when absent. */
  buttons?: readonly string[];
  /** The button that Enter presses at first; the first one when absent. */
  defaultId?: number;
  cancelId?: number;
  /** The answer where nobody can see the box; a button "No" or "Cancel" when absent, else `cancelId`. */
  unseenId?: number;
}

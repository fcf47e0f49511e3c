import { basename } from 'node:path';
import type { MessageBoxOptions, Shell, ShellWindow } from '~/platform/shell/interface';
import { APP_NAME, DEFAULT_API_PORT } from '~/shared/constants';
import type { LogLevels } from '~/shared/enums';
import type { HostToPage } from '~/shared/host-channels';
import { sendTo } from './channels';

/** The one window of the application, which comes and goes while the host runs. */
export class MainWindow {
  #shown: ShellWindow | undefined;
  /** Its page is up. */
  isListening = false;
  hasUnsavedChanges = false;
  /** Changes went with a window that has died, and the user has not read it yet. */
  hasLostChanges = false;
  /** What the next page is to show. */
  readonly #waiting: (() => void)[] = [];

  constructor(private readonly shell: Pick<Shell, 'createWindow' | 'messageBox'>) {}

  /** Absent before the first window is up and after it has been closed. */
  get window() {
    return this.#shown?.alive() ? this.#shown : undefined;
  }

  /** Shows an empty page until it is told to load. */
  async create() {
    const partition = `persist:vexa-${process.env.VEXA_API_PORT || DEFAULT_API_PORT}`;
    const window = await this.shell.createWindow({
      title: APP_NAME,
      width: 1365,
      height: 768,
      minWidth: 952,
      partition,
    });
    this.#shown = window;
    window.on('pageGone', () => {
      console.error('The window has crashed.');
      this.isListening = false;
    });
    window.on('unresponsive', () => console.error('The window has become unresponsive.'));
    window.on('closed', () => {
      this.#shown = undefined;
      this.isListening = false;
    });
    window.on('devToolsOpened', () => {
      window.focus();
      setImmediate(() => window.focus());
    });
    return { window, partition };
  }

  /** One-way message to the window's page; dropped without a window. */
  send<Key extends keyof HostToPage>(key: Key, ...args: HostToPage[Key]) {
    if (this.window) sendTo(this.window.page, key, ...args);
  }

  /** Shows the user a notice as soon as there is a page to show it. */
  notify(level: LogLevels, text: string) {
    this.#whenListening(() => this.send('HOST_NOTICE', level, text));
  }

  /** Shows the user a box as soon as there is a page. It stays until he has read it, or until its window dies. */
  tell(box: MessageBoxOptions, whenRead: () => void) {
    this.#whenListening(async () => {
      await this.shell.messageBox(null, box);
      if (this.isListening) whenRead();
    });
  }

  #whenListening(show: () => void) {
    if (this.window && this.isListening) show();
    else this.#waiting.push(show);
  }

  /** The page has begun to listen. */
  listens() {
    this.isListening = true;
    for (const show of this.#waiting.splice(0)) this.#whenListening(show);
  }

  reload(ignoreCache: boolean) {
    this.isListening = false;
    this.window?.reload(ignoreCache);
  }

  updateTitle(projectName: string, path: string, isModified: boolean) {
    this.hasUnsavedChanges = isModified;
    this.#shown?.setTitle(
      projectName ? `${APP_NAME} - ${projectName} - ${basename(path)}${isModified ? ' *' : ''}` : APP_NAME,
    );
  }
}

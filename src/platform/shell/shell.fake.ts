import type {
  MenuItem,
  MenuItemOptions,
  MessageBoxOptions,
  Shell,
  ShellWindow,
  WindowEvent,
} from '~/platform/shell/interface';
import type { PageToHost } from '~/shared/host-channels';
import { hostMessages } from '~/shared/messages';

/** A desktop shell without a screen: the test plays the page and the user. */
export class FakeShell {
  readonly info = { name: 'Vexa Analyzer Studio', version: '1.2.0', appPath: '', installed: true, isMac: false };
  /** What the page got, as [channel, ...arguments]. */
  readonly sent: unknown[][] = [];
  readonly boxes: MessageBoxOptions[] = [];
  readonly opened: string[] = [];
  readonly errors: string[] = [];
  readonly quitHooks = new Set<() => unknown>();
  title = '';
  theme = '';
  /** The user's answers to the next dialogs. */
  chosenPath: string | undefined;
  pressedButton = 0;

  readonly #handlers = new Map<string, (...args: never[]) => unknown>();
  readonly #listeners = new Map<WindowEvent, Set<() => void>>();
  #items: MenuItem[] = [];

  readonly page = { send: (channel: string, ...args: unknown[]) => void this.sent.push([channel, ...args]) };
  readonly window = {
    page: this.page,
    zoom: 0,
    alive: () => true,
    setTitle: (title: string) => {
      this.title = title;
    },
    on: (event: WindowEvent, listener: () => void) => {
      this.#listeners.set(event, (this.#listeners.get(event) ?? new Set()).add(listener));
      return () => this.#listeners.get(event)?.delete(listener);
    },
  } as unknown as ShellWindow;

  /** As the host sees it. */
  readonly shell = {
    info: this.info,
    createWindow: async () => this.window,
    handle: (channel: string, handler: (...args: never[]) => unknown) => void this.#handlers.set(channel, handler),
    setMenu: (menu: readonly MenuItemOptions[]) => {
      this.#items = menu.map(toItem);
    },
    menu: () => this.#items,
    setTheme: (theme: string) => {
      this.theme = theme;
    },
    saveDialog: async () => this.chosenPath,
    openDialog: async () => this.chosenPath,
    messageBox: async (_window: unknown, options: MessageBoxOptions) => {
      this.boxes.push(options);
      return { response: this.pressedButton };
    },
    errorBox: async (_title: string, text: string) => void this.errors.push(text),
    openExternal: async (address: string) => void this.opened.push(address),
    openPath: async (path: string) => {
      this.opened.push(path);
      return '';
    },
    onBeforeQuit: (hook: () => unknown) => {
      this.quitHooks.add(hook);
      return () => this.quitHooks.delete(hook);
    },
    quit: async () => {
      for (const hook of this.quitHooks) if ((await hook()) === false) return;
    },
  } as unknown as Shell;

  /** A request of the page. */
  async request<Key extends keyof PageToHost>(key: Key, ...args: Parameters<PageToHost[Key]>) {
    return this.call(hostMessages[key], ...args) as Awaited<ReturnType<PageToHost[Key]>>;
  }

  async call(channel: string, ...args: unknown[]) {
    return await this.#handlers.get(channel)!(...([this.page, ...args] as never[]));
  }

  fire(event: WindowEvent) {
    for (const listener of this.#listeners.get(event) ?? []) listener();
  }
}

function toItem(options: MenuItemOptions): MenuItem {
  return {
    type: 'normal',
    id: undefined,
    label: '',
    accelerator: undefined,
    role: undefined,
    enabled: true,
    visible: true,
    checked: false,
    click() {},
    ...options,
    submenu: options.submenu?.map(toItem),
  };
}

import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { userDirectory } from '~/node/data-folder';
import { type Browser, type BrowserOptions, BrowserStartError, isUnderTest, startBrowser } from './browser';
import type { ShellOptions, WindowOptions } from './interface';
import type { AnswerPage, Bridge } from './page-link';
import { BOX_PAGE, EMPTY_PAGE, ICON } from './page-server';
import { partitionFolder } from './profiles';
import { AppWindow, type WindowSetup } from './window';
import type { BridgeSetup, ShellMessages } from './wire';

/** Environment values that the page may read; each is empty when not set. */
const PAGE_ENVIRONMENT = [
  'VEXA_ANALYZER_PORT',
  'VEXA_API_PORT',
  'SUPPORT_ALL_PMS',
  'MOCK_ENET_DATA',
  'MOCK_MAILBOX_DATA',
  'MOCK_EMULATOR_ENET_INFO',
  'MOCK_EMULATOR_ENET_ADDRESS_TABLE',
  'MOCK_ENET_ADDRESS_TABLE_REJECT_MAC_WRITE',
  'ALLOW_UNLIMITED_LOOPBACK',
  'MOCK_EMULATOR_ENET_MAC_STATISTICS',
  'MOCK_EMULATOR_ENET_BRIDGE_STATISTICS',
];

const SYSTEMS: Partial<Record<NodeJS.Platform, 'windows' | 'mac'>> = { win32: 'windows', darwin: 'mac' };

/** The page of a lone message box tells how high it is; this is what it starts with. */
const BOX_SIZE = { width: 460, height: 200 };

const NO_DISPLAY =
  'No display was found, so the application window stays invisible. Services and REST API work as usual. ' +
  'To see the window, start from a desktop session or set DISPLAY.';

interface Needs {
  options: ShellOptions;
  origin: string;
  answer: AnswerPage;
  state: WindowSetup['state'];
}

/** All windows of the application. */
export class Windows {
  readonly #open = new Set<AppWindow>();
  readonly #boxes = new Set<AppWindow>();
  readonly #whenEmpty = new Set<(hasDied: boolean) => void>();
  /** The system's until the host sets one. */
  #theme: 'dark' | 'light' | undefined;
  #opened!: (window: AppWindow) => void;
  readonly #first = new Promise<AppWindow>((resolve) => {
    this.#opened = resolve;
  });
  /** Why no window can be seen; undefined when they can. */
  headless = hasDisplay() ? undefined : NO_DISPLAY;
  engineVersion = '';
  /** There is no browser that may draw them, and so none for a message box either. */
  #areImpossible = false;

  constructor(private readonly needs: Needs) {}

  /** Nobody presses a button of an invisible window, apart from tests. */
  get isSeen() {
    return !this.#areImpossible && (!this.headless || isUnderTest);
  }

  /** The newest window that can show a dialog. */
  get front() {
    return [...this.#open].filter((window) => window.isReady).at(-1);
  }

  async open({ title, width, height, minWidth, partition }: WindowOptions) {
    const { options, origin } = this.needs;
    if (!existsSync(join(options.pageFolder, 'index.html'))) {
      throw new Error(`The application's page is missing in ${options.pageFolder}. Build the application again.`);
    }
    const profile = partitionFolder(options.dataFolder, partition);
    const look = { address: `${origin}/`, title };
    const window = await this.#start({ width, height, profile }, look, { minWidth }).catch((error: Error) => {
      this.#areImpossible = error instanceof BrowserStartError && error.reason === 'impossible';
      throw error;
    });
    this.#keep(this.#open, window);
    window.on('closed', () => {
      if (!this.#open.size) for (const listener of this.#whenEmpty) listener(window.hasDied);
    });
    this.#opened(window);
    return window;
  }

  /** A small window that holds a message box and nothing else. */
  async openBox(title: string) {
    const look = { address: this.needs.origin + BOX_PAGE, title };
    const window = await this.#start(BOX_SIZE, look, { isBox: true });
    this.#keep(this.#boxes, window);
    await window.load();
    return window;
  }

  /** Only macOS asks its user which program may listen, and it does so at the first use. */
  async askMicrophone() {
    if (process.platform !== 'darwin') return true;
    return (await this.#first).tryMicrophone();
  }

  setTheme(theme: 'dark' | 'light') {
    this.#theme = theme;
    for (const window of this.#open) window.setTheme(theme);
  }

  tellAll<C extends keyof ShellMessages>(channel: C, ...args: ShellMessages[C]) {
    for (const window of this.#open) window.tell(channel, ...args);
  }

  whenEmpty(listener: (hasDied: boolean) => void) {
    this.#whenEmpty.add(listener);
  }

  async closeAll() {
    await Promise.all([...this.#open, ...this.#boxes].map((window) => window.close()));
  }

  #keep(windows: Set<AppWindow>, window: AppWindow) {
    windows.add(window);
    window.on('closed', () => windows.delete(window));
  }

  async #start(
    size: Pick<BrowserOptions, 'width' | 'height' | 'profile'>,
    look: Pick<WindowSetup, 'address' | 'title'>,
    kind: Pick<BridgeSetup, 'isBox' | 'minWidth'>,
  ) {
    const { origin, answer, state } = this.needs;
    const browser = await this.#startBrowser({ ...size, address: origin + EMPTY_PAGE, dark: this.#theme === 'dark' });
    const { product } = await browser.connection.browser.send('Browser.getVersion');
    this.engineVersion = product.split('/').at(-1) ?? product;
    const bridge = () => this.#bridge({ ...kind, address: look.address });
    const window = await AppWindow.open({ browser, answer, state, bridge, ...look }).catch(async (error: Error) => {
      await browser.close();
      throw error;
    });
    if (this.#theme) window.setTheme(this.#theme);
    return window;
  }

  async #startBrowser(options: Omit<BrowserOptions, 'headless'>): Promise<Browser> {
    try {
      return await startBrowser({ ...options, headless: this.headless !== undefined });
    } catch (error) {
      const reason = error instanceof BrowserStartError ? error.reason : 'other';
      if (reason === 'noDisplay') {
        this.headless = NO_DISPLAY;
        console.log(NO_DISPLAY);
        return this.#startBrowser(options);
      }
      // What the page keeps there is a convenience, so an empty folder is better than no window.
      if (reason === 'profileInUse' && options.profile) return this.#startBrowser({ ...options, profile: undefined });
      throw error;
    }
  }

  #bridge(page: Pick<BridgeSetup, 'address' | 'isBox' | 'minWidth'>): Bridge {
    return {
      source: readFileSync(this.needs.options.bridgeScript, 'utf8'),
      setup: {
        filesAddress: `${this.needs.origin}/host-files`,
        iconAddress: this.needs.origin + ICON,
        system: SYSTEMS[process.platform] ?? 'linux',
        currentFolder: process.cwd(),
        userDirectory,
        environment: Object.fromEntries(PAGE_ENVIRONMENT.map((name) => [name, process.env[name] ?? ''])),
        shellVersion: process.versions.node,
        engineVersion: this.engineVersion,
        isSeen: this.isSeen,
        ...page,
      },
    };
  }
}

function hasDisplay() {
  return process.platform !== 'linux' || !!(process.env.DISPLAY || process.env.WAYLAND_DISPLAY);
}

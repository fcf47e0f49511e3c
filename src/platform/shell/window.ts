import { type Browser, refusedBrowser } from './browser';
import { BrowserWindow } from './browser-window';
import type { Page, ShellWindow, WindowEvent } from './interface';
import { type AnswerPage, type Bridge, PageLink } from './page-link';
import { type Session, unawaited } from './protocol';
import type { Answers, Dialog, DialogAnswer, MenuView, ShellMessages, WindowRequests } from './wire';

/** A page that has not answered for that long counts as unresponsive. */
const PATIENCE_MS = 7_000;
const QUESTION_INTERVAL_MS = 2_000;

export interface WindowSetup {
  browser: Browser;
  /** The page that `load` shows. */
  address: string;
  title: string;
  /** The bridge for the next page, with the environment of that moment. */
  bridge: () => Bridge;
  /** Answers every channel but those of this window itself. */
  answer: AnswerPage;
  /** What the page draws beside its own things. */
  state: () => { menu: MenuView[]; shortcuts: string[] };
}

interface OpenDialog {
  dialog: Dialog;
  settle: (answer: DialogAnswer) => void;
}

/** A window of the application. It has a browser of its own and ends with it. */
export class AppWindow extends BrowserWindow implements ShellWindow {
  readonly page: PageLink;
  readonly #listeners = new Map<WindowEvent, Set<() => void>>();
  readonly #dialogs = new Map<number, OpenDialog>();
  #lastDialogId = 0;
  #title: string;
  #isReady = false;
  #hasCrashed = false;
  /** Why the page is being left; the browser asks it the same question before a reload and before it closes. */
  #leaving: 'reload' | 'elsewhere' | undefined;
  /** The host has asked for the reload itself. */
  #isReloading = false;
  /** The page answers no more. */
  #isHung = false;
  /** The browser ended by itself, and not in an orderly way. */
  hasDied = false;

  static async open(setup: WindowSetup) {
    const { connection } = setup.browser;
    await connection.browser.send('Target.setDiscoverTargets', { discover: true });
    const { targetInfos } = await connection.browser.send('Target.getTargets');
    const target = targetInfos.find(({ type }) => type === 'page');
    if (!target) throw new Error('The browser opened no window.');
    const { targetId } = target;
    const { sessionId } = await connection.browser
      .send('Target.attachToTarget', { targetId, flatten: true })
      .catch((error: Error) => {
        throw error.message === 'Not allowed' ? refusedBrowser() : error;
      });
    const session = connection.session(sessionId);
    await session.send('Page.enable');
    return new AppWindow(connection.browser, session, targetId, setup);
  }

  private constructor(
    browser: Session,
    session: Session,
    targetId: string,
    private readonly setup: WindowSetup,
  ) {
    super(browser, session, targetId);
    this.#title = setup.title;
    this.page = new PageLink(session, (sender, channel, args) => this.#answer(sender, channel, args));
    this.#watchPage();
    this.#watchBrowser();
  }

  alive() {
    return !this.#hasCrashed && !this.setup.browser.connection.closed;
  }

  /** Whether dialogs can be drawn in it. */
  get isReady() {
    return this.#isReady && !this.#isHung && this.alive();
  }

  async load() {
    await this.page.install(this.setup.bridge());
    const loaded = new Promise<void>((resolve) => {
      // The empty page before it may still be loading.
      this.session.on('Page.loadEventFired', () => this.#isReady && resolve());
      this.on('closed', resolve);
    });
    const { errorText } = await this.session.send('Page.navigate', { url: this.setup.address });
    if (errorText) throw new Error(`The application's page could not be shown: ${errorText}`);
    await loaded;
    await this.session.send('Page.resetNavigationHistory'); // or a mouse's "back" button would leave the application
  }

  close() {
    return this.setup.browser.close();
  }

  on(event: WindowEvent, listener: () => void) {
    const listeners = this.#listeners.get(event) ?? new Set();
    this.#listeners.set(event, listeners.add(listener));
    return () => void listeners.delete(listener);
  }

  setTitle(title: string) {
    this.#title = title;
    this.tell('shell:title', title);
  }

  reload(ignoreCache: boolean) {
    if (this.#isHung) return this.setup.browser.kill(); // it follows no command, so the host has to open another one
    this.#isReloading = true;
    unawaited(this.session.send('Page.reload', { ignoreCache }));
  }

  /** Undefined when the window went before the user answered. */
  ask(dialog: Dialog): Promise<DialogAnswer> {
    return new Promise((settle) => {
      const id = ++this.#lastDialogId;
      this.#dialogs.set(id, { dialog, settle });
      this.tell('shell:dialog', id, dialog);
      if (!this.alive()) this.#settleDialog(id, undefined);
    });
  }

  tell<C extends keyof ShellMessages>(channel: C, ...args: ShellMessages[C]) {
    if (this.alive()) this.page.send(channel, ...args);
  }

  #watchPage() {
    const leaves = (frameId: string, how: string) => {
      if (frameId !== this.targetId || how === 'sameDocument') return; // a frame in the page, or a part of it
      this.#leaving = how.startsWith('reload') ? 'reload' : 'elsewhere';
    };
    this.session.on('Page.frameScheduledNavigation', ({ frameId, reason }) => leaves(frameId, reason)); // by the page
    this.session.on('Page.frameStartedNavigating', ({ frameId, navigationType }) => leaves(frameId, navigationType));
    this.session.on('Page.javascriptDialogOpening', async ({ type }) => {
      if (type !== 'beforeunload') return;
      const wish = this.#isReloading ? undefined : (this.#leaving ?? 'close');
      this.#leaving = undefined;
      this.#isReloading = false;
      unawaited(this.session.send('Page.handleJavaScriptDialog', { accept: !wish }));
      if (wish) await this.session.send('Runtime.evaluate', { expression: '0' }).catch(() => {}); // it has stayed by then
      if (wish === 'close') this.#offer('close', () => void this.close());
      if (wish === 'reload') this.#offer('reload', () => this.reload(false));
    });
    this.session.on('Page.loadEventFired', () => {
      this.#leaving = undefined;
      this.#isReloading = false;
      // The browser asks only a page that somebody has touched.
      unawaited(this.session.send('Runtime.evaluate', { expression: '0', userGesture: true }));
    });
    this.#watchLife();
  }

  #watchBrowser() {
    this.browser.on('Target.targetCrashed', ({ targetId }) => {
      if (targetId !== this.targetId) return;
      this.#hasCrashed = true;
      this.#settleAllDialogs();
      this.#emit('pageGone');
    });
    this.browser.on('Target.targetCreated', ({ targetInfo }) => {
      if (targetInfo.url.startsWith('devtools://')) void this.#devToolsOpen();
    });
    this.browser.on('Target.targetDestroyed', ({ targetId }) => {
      if (targetId === this.targetId) void this.close(); // on some systems the browser stays without a window
    });
    void this.setup.browser.ended.then((hasDied) => {
      this.hasDied = hasDied;
      this.page.end();
      this.#settleAllDialogs();
      this.#emit('closed');
    });
  }

  /** The developer tools have opened once their window takes the focus from the page, a while after its creation. */
  async #devToolsOpen() {
    const expression = `new Promise((done) => {
      addEventListener('blur', done, { once: true });
      setTimeout(done, 5000);
    })`;
    await this.session.send('Runtime.evaluate', { expression, awaitPromise: true }).catch(() => {});
    this.#emit('devToolsOpened');
  }

  #watchLife() {
    let isWaiting = false;
    const timer = setInterval(async () => {
      if (isWaiting || !this.isReady) return;
      isWaiting = true;
      const late = setTimeout(() => {
        if (!this.isReady) return;
        this.#isHung = true;
        this.#emit('unresponsive');
      }, PATIENCE_MS);
      await this.session.send('Runtime.evaluate', { expression: '0' }).catch(() => {});
      clearTimeout(late);
      const wasHung = this.#isHung;
      this.#isHung = false;
      isWaiting = false;
      if (wasHung && this.alive()) this.#emit('responsive');
    }, QUESTION_INTERVAL_MS);
    void this.setup.browser.ended.then(() => clearInterval(timer));
  }

  /** What the user wants is up to the host, if it listens. */
  #offer(event: 'close' | 'reload', act: () => void) {
    if (this.#listeners.get(event)?.size) this.#emit(event);
    else act();
  }

  #emit(event: WindowEvent) {
    for (const listener of [...(this.#listeners.get(event) ?? [])]) listener();
  }

  #answer(sender: Page, channel: string, args: unknown[]) {
    const own = this.#requests[channel as keyof WindowRequests] as ((...args: unknown[]) => unknown) | undefined;
    return own ? own(...args) : this.setup.answer(sender, channel, args);
  }

  readonly #requests: Answers<WindowRequests> = {
    'shell:ready': () => {
      this.#isReady = true;
      this.#hasCrashed = false; // the user has loaded it again
      const { menu, shortcuts } = this.setup.state();
      this.tell('shell:title', this.#title);
      this.tell('shell:menu', menu);
      this.tell('shell:shortcuts', shortcuts);
      for (const [id, { dialog }] of this.#dialogs) this.tell('shell:dialog', id, dialog);
    },
    'shell:dialog-done': (id, answer) => this.#settleDialog(id, answer),
  };

  /** As cancelled: nobody can answer them any more. */
  #settleAllDialogs() {
    for (const id of [...this.#dialogs.keys()]) this.#settleDialog(id, undefined);
  }

  #settleDialog(id: number, answer: DialogAnswer) {
    const open = this.#dialogs.get(id);
    this.#dialogs.delete(id);
    open?.settle(answer);
  }
}

import type Protocol from 'devtools-protocol/types/protocol';
import { type Session, unawaited } from './protocol';

const ZOOM_STEP = 0.5;

/** How the debugging protocol writes a held Cmd or Ctrl key. */
const MAIN_KEY = process.platform === 'darwin' ? 4 : 2;
const ZOOM_KEYS = {
  in: { key: '=', code: 'Equal', virtualKey: 187 },
  out: { key: '-', code: 'Minus', virtualKey: 189 },
  reset: { key: '0', code: 'Digit0', virtualKey: 48 },
};

/** What the browser's own window can do. */
export class BrowserWindow {
  #zoom = 0;

  constructor(
    protected readonly browser: Session,
    protected readonly session: Session,
    protected readonly targetId: string,
  ) {}

  /** In steps of 0.5; the browser rounds each to the next of its own, such as 110% and 125%. */
  get zoom() {
    return this.#zoom;
  }

  set zoom(level) {
    this.stepZoom(Math.round((level - this.#zoom) / ZOOM_STEP));
  }

  /** Positive for larger. */
  stepZoom(steps: number) {
    this.#zoom += steps * ZOOM_STEP;
    for (let step = 0; step < Math.abs(steps); step++) this.#pressZoomKey(steps > 0 ? 'in' : 'out');
  }

  resetZoom() {
    this.#zoom = 0;
    this.#pressZoomKey('reset');
  }

  setTheme(theme: 'dark' | 'light') {
    const features = [{ name: 'prefers-color-scheme', value: theme }];
    unawaited(this.session.send('Emulation.setEmulatedMedia', { features }));
  }

  focus() {
    unawaited(this.session.send('Page.bringToFront'));
  }

  /** An editing command on the field that has the focus, with the rights of a pressed key. */
  edit(command: 'undo' | 'redo' | 'cut' | 'copy' | 'paste') {
    unawaited(this.session.send('Input.dispatchKeyEvent', { type: 'keyDown', commands: [command] }));
  }

  /** Whether the system lets the window listen. */
  async tryMicrophone() {
    await this.browser.send('Browser.grantPermissions', { permissions: ['audioCapture'] });
    const { result } = await this.session.send('Runtime.evaluate', {
      expression: `navigator.mediaDevices.getUserMedia({ audio: true })
        .then((stream) => (stream.getTracks().forEach((track) => track.stop()), true), () => false)`,
      awaitPromise: true,
    });
    return result.value === true;
  }

  toggleDevTools() {
    unawaited(this.#toggleDevTools());
  }

  toggleFullScreen() {
    unawaited(
      this.#changeBounds(({ windowState }) => ({
        windowState: windowState === 'fullscreen' ? 'normal' : 'fullscreen',
      })),
    );
  }

  async #changeBounds(change: (bounds: Protocol.Browser.Bounds) => Protocol.Browser.Bounds) {
    const { windowId, bounds } = await this.browser.send('Browser.getWindowForTarget', { targetId: this.targetId });
    await this.browser.send('Browser.setWindowBounds', { windowId, bounds: change(bounds) });
  }

  async #toggleDevTools() {
    const { targetId } = this;
    const open = await this.browser.send('Target.getDevToolsTarget', { targetId });
    if (open.targetId) await this.browser.send('Target.closeTarget', { targetId: open.targetId });
    else await this.browser.send('Target.openDevTools', { targetId });
  }

  /** The protocol has no command for the zoom, but the browser follows its own shortcuts. */
  #pressZoomKey(name: keyof typeof ZOOM_KEYS) {
    const { virtualKey, ...key } = ZOOM_KEYS[name];
    const pressed = {
      ...key,
      modifiers: MAIN_KEY,
      windowsVirtualKeyCode: virtualKey,
      nativeVirtualKeyCode: virtualKey,
    };
    for (const type of ['rawKeyDown', 'keyUp'] as const) {
      unawaited(this.session.send('Input.dispatchKeyEvent', { type, ...pressed }));
    }
  }
}

import type Protocol from 'devtools-protocol/types/protocol';
import { type Session, unawaited } from './protocol';

const ZOOM_STEP = 0.5;

/** How the debugging protocol writes these keys while they are held. */
const CTRL = 2;
const CMD = 4;

const ZOOM_KEYS = {
  in: { key: '=', code: 'Equal', virtualKey: 187, macKey: 24 },
  out: { key: '-', code: 'Minus', virtualKey: 189, macKey: 27 },
  reset: { key: '0', code: 'Digit0', virtualKey: 48, macKey: 29 },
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
    // Not `grantPermissions`, which takes away all that it doesn't name, such as the clipboard.
    await this.browser.send('Browser.setPermission', { permission: { name: 'microphone' }, setting: 'granted' });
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
    const { key, code, virtualKey, macKey } = ZOOM_KEYS[name];
    // On macOS the shortcuts belong to the browser's menu, which knows a key by its sign and by that system's number.
    const system =
      process.platform === 'darwin'
        ? { modifiers: CMD, nativeVirtualKeyCode: macKey, text: key, unmodifiedText: key }
        : { modifiers: CTRL, nativeVirtualKeyCode: virtualKey };
    const pressed = { key, code, windowsVirtualKeyCode: virtualKey, ...system };
    for (const type of ['rawKeyDown', 'keyUp'] as const) {
      unawaited(this.session.send('Input.dispatchKeyEvent', { type, ...pressed }));
    }
  }
}

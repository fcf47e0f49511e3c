import type { FileDialogOptions, MessageBoxOptions, ShellWindow } from './interface';
import { AppWindow } from './window';
import type { Windows } from './windows';

/** Message boxes and file dialogs, drawn in a window of the application where there is one. */
export class Dialogs {
  constructor(
    private readonly windows: Windows,
    private readonly applicationName: string,
  ) {}

  async messageBox(window: ShellWindow | null, options: MessageBoxOptions, closing?: AbortSignal) {
    const asked = await this.#askMessage(window, options, closing);
    if (!asked.seen) console.log([options.title, options.message, options.detail].filter(Boolean).join('\n'));
    return { response: asked.response };
  }

  async errorBox(title: string, text: string) {
    console.error(`${title}\n${text}`);
    await this.#askMessage(null, { type: 'error', title, message: text });
  }

  async file(kind: 'open' | 'save', window: ShellWindow | null, options: FileDialogOptions) {
    const answer = await this.#findWindow(window)?.ask({ kind, options });
    return typeof answer === 'string' ? answer : undefined;
  }

  async #askMessage(window: ShellWindow | null, options: MessageBoxOptions, closing?: AbortSignal) {
    const buttons = options.buttons?.length ? options.buttons : ['OK'];
    const usualCancel = buttons.findIndex((label) => /^(cancel|no)$/i.test(label));
    const cancelId = options.cancelId ?? Math.max(0, usualCancel);

    const title = options.title || this.applicationName;

    const own = this.#findWindow(window);
    const place = own ?? (await this.#openBox(title));
    // Where nobody can answer, nobody can change his mind either.
    if (!place) return { seen: false, response: options.unseenId ?? (usualCancel < 0 ? cancelId : usualCancel) };
    const asking = place.ask({ kind: 'message', options: { ...options, title, buttons, cancelId } });
    const closeBox = () => !own && void place.close();
    if (closing?.aborted) closeBox();
    else closing?.addEventListener('abort', closeBox);
    const answer = await asking;
    closeBox();
    return { seen: true, response: typeof answer === 'number' ? answer : cancelId };
  }

  #findWindow(window: ShellWindow | null) {
    if (!this.windows.isSeen) return undefined;
    return window instanceof AppWindow && window.isReady ? window : this.windows.front;
  }

  async #openBox(title: string) {
    if (!this.windows.isSeen) return undefined;
    return this.windows.openBox(title).catch((error: Error) => {
      console.error(error.message);
      return undefined;
    });
  }
}

import type { MessageBoxOptions, Shell } from '~/platform/shell/interface';

/**
 * Asks the user about a window that does not react. Each box needs a browser of its own, so there is one at a time: a newer
 * question takes the place of the older one, which then counts as cancelled.
 */
export class HangBox {
  #shown = new AbortController();

  constructor(private readonly shell: Pick<Shell, 'messageBox'>) {}

  ask(box: MessageBoxOptions) {
    this.close();
    this.#shown = new AbortController();
    return this.shell.messageBox(null, box, this.#shown.signal);
  }

  /** The window reacts again, or has gone. */
  close() {
    this.#shown.abort();
  }
}

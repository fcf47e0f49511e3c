import { getErrorMessage } from '../node/error-message';
import type { Shell, ShellWindow } from '../platform/shell/interface';
import { hostMessages } from '../shared/messages';
import { QUIT_WORK_DONE, type QuitWork } from '../shared/quit-work';

/** A page that waits for nobody and stays silent this long will not finish any more. */
const LONGEST_SILENCE_MS = 5000;

const REQUESTS = { device: 'APP_QUIT_DEVICE', project: 'APP_QUIT' } as const;

/**
 * Lets the page finish what would be lost with its window: the analyzer is disconnected, and the question whether to
 * save is settled.
 */
export class PageQuitWork {
  private readonly unfinished = new Set<QuitWork>();
  private finishing: Promise<void> | undefined;
  private goOn = () => {};
  private questions = 0;
  private silence: NodeJS.Timeout | undefined;

  constructor(
    shell: Pick<Shell, 'handle'>,
    private readonly longestSilenceMs = LONGEST_SILENCE_MS,
  ) {
    shell.handle(QUIT_WORK_DONE, (_page, work: QuitWork) => this.finished(work));
  }

  /** Nothing hurries while the user is asked on the page's behalf. */
  async during<Answer>(ask: () => Answer | Promise<Answer>) {
    this.questions += 1;
    this.watchSilence();
    try {
      return await ask();
    } finally {
      this.questions -= 1;
      this.watchSilence();
    }
  }

  /** Further calls join the first. */
  finish(window: ShellWindow) {
    this.finishing ??= this.askPage(window);
    return this.finishing;
  }

  private async askPage(window: ShellWindow) {
    const settled = new Promise<void>((resolve) => {
      this.goOn = resolve;
    });
    const listening = [window.on('pageGone', this.goOn), window.on('closed', this.goOn)];
    this.unfinished.add('device').add('project');
    for (const work of ['device', 'project'] as const) {
      try {
        window.page.send(hostMessages[REQUESTS[work]]);
      } catch (error) {
        console.log(`Could not send ${REQUESTS[work]} (window already closing):`, getErrorMessage(error));
        this.finished(work);
      }
    }
    this.watchSilence();
    await settled;
    for (const stopListening of listening) stopListening();
    clearTimeout(this.silence);
    this.finishing = undefined;
  }

  private finished(work: QuitWork) {
    this.unfinished.delete(work);
    if (this.unfinished.size === 0) this.goOn();
  }

  private watchSilence() {
    clearTimeout(this.silence);
    if (this.unfinished.size > 0 && this.questions === 0) {
      this.silence = setTimeout(this.goOn, this.longestSilenceMs);
    }
  }
}

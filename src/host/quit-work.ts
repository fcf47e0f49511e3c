import { getErrorMessage } from '~/node/error-message';
import type { Shell, ShellWindow } from '~/platform/shell/interface';
import { hostMessages } from '~/shared/messages';
import { QUIT_REFUSED, QUIT_WORK_DONE, QUIT_WORK_GOES_ON, type QuitWork } from '~/shared/quit-work';
import { HangBox } from './hang-box';
import { disconnectAnalyzer } from './hub';
import type { MainWindow } from './main-window';

/**
 * A page that waits for nobody and stays silent this long may not finish any more. It stands still for up to five seconds while
 * it writes to a folder that does not answer, and then asks its user where else to save.
 */
const LONGEST_SILENCE_MS = 7000;

const REQUESTS = { project: 'APP_QUIT', device: 'APP_QUIT_DEVICE' } as const;

/** `unanswered`: the page has gone, or hangs. */
type Outcome = 'done' | 'refused' | 'unanswered';

/**
 * Lets the page finish what would be lost with its window: the question whether to save is settled, and then the analyzer
 * is disconnected. In this order, since the user may answer that he would rather go on, with what he records.
 */
export class PageQuitWork {
  readonly hangBox: HangBox;
  #unfinished: QuitWork | undefined;
  #finishing: Promise<boolean> | undefined;
  #goOn = (_outcome: Outcome) => {};
  #questions = 0;
  #isGivenUp = false;
  #silence: NodeJS.Timeout | undefined;

  constructor(
    shell: Pick<Shell, 'handle' | 'messageBox'>,
    private readonly mainWindow: Pick<MainWindow, 'hasUnsavedChanges' | 'isListening'>,
    private readonly longestSilenceMs = LONGEST_SILENCE_MS,
    private readonly disconnect: () => Promise<unknown> = disconnectAnalyzer,
  ) {
    this.hangBox = new HangBox(shell);
    shell.handle(QUIT_WORK_DONE, (_page, work: QuitWork) => this.#unfinished === work && this.#goOn('done'));
    shell.handle(QUIT_WORK_GOES_ON, () => this.#watchSilence());
    shell.handle(QUIT_REFUSED, () => this.#unfinished === 'project' && this.#goOn('refused'));
  }

  /** Nothing hurries while the user is asked on the page's behalf. */
  async during<Answer>(ask: () => Answer | Promise<Answer>) {
    this.#questions += 1;
    this.#watchSilence();
    try {
      return await ask();
    } finally {
      this.#questions -= 1;
      this.#watchSilence();
    }
  }

  /** The user won't wait for the page any more. */
  giveUp() {
    this.#isGivenUp = true;
    this.#goOn('unanswered');
  }

  /** The application goes on after all, and the page may have recovered before the next quit. */
  callOff() {
    this.#isGivenUp = false;
  }

  /** False when the user would rather go on. Further calls join the first. */
  finish(window: ShellWindow) {
    this.#finishing ??= this.#finishAll(window).finally(() => {
      this.#finishing = undefined;
    });
    return this.#finishing;
  }

  async #finishAll(window: ShellWindow) {
    if ((await this.#askPage(window, 'project')) === 'refused') return false;
    if ((await this.#askPage(window, 'device')) === 'unanswered') {
      await this.disconnect().catch((error) => console.error('Analyzer not disconnected:', getErrorMessage(error)));
    }
    return true;
  }

  async #askPage(window: ShellWindow, work: QuitWork): Promise<Outcome> {
    // A page that is still loading has nothing to finish, and would not hear of it.
    if (this.#isGivenUp || !this.mainWindow.isListening) return 'unanswered';
    const settled = new Promise<Outcome>((resolve) => {
      this.#goOn = resolve;
    });
    const goOn = () => this.#goOn('unanswered');
    const listening = [window.on('pageGone', goOn), window.on('closed', goOn)];
    this.#unfinished = work;
    try {
      window.page.send(hostMessages[REQUESTS[work]]);
    } catch (error) {
      console.log(`Could not send ${REQUESTS[work]} (window already closing):`, getErrorMessage(error));
      goOn();
    }
    this.#watchSilence();
    const outcome = await settled;
    for (const stopListening of listening) stopListening();
    clearTimeout(this.#silence);
    this.#unfinished = undefined;
    return outcome;
  }

  #watchSilence() {
    clearTimeout(this.#silence);
    if (this.#unfinished && this.#questions === 0) {
      this.#silence = setTimeout(() => void this.#askUser(), this.longestSilenceMs);
    }
  }

  /** The page may only be busy, and then the work in it is the user's to give up. */
  async #askUser() {
    const { hangBox, mainWindow } = this;
    if (this.#unfinished !== 'project' || !mainWindow.hasUnsavedChanges) return this.#goOn('unanswered');
    const { response } = await this.during(() =>
      hangBox.ask({
        type: 'warning',
        message: 'The window does not react.',
        detail: 'Changes to the project that have not been saved are lost unless you wait.',
        buttons: ['Wait', 'Quit without saving'],
        cancelId: 0,
        unseenId: 1,
      }),
    );
    if (response === 1) this.giveUp();
  }
}

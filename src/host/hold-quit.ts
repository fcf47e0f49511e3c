import { setTimeout as sleep } from 'node:timers/promises';
import type { MessageBoxOptions, Shell } from '~/platform/shell/interface';

/** Work that is done sooner needs no box. */
const SHORT_MS = 500;

/** Where nobody can be asked, a quit waits this long. A service that hangs has been replaced by then, and has caught up. */
const LONGEST_UNSEEN_WORK_MS = 60_000;

/** Holds a quit for work that would be lost with the services, done or failed. False when the user would rather go on. */
export async function holdQuit(
  shell: Pick<Shell, 'info' | 'messageBox'>,
  work: Promise<unknown>,
  words: Pick<MessageBoxOptions, 'message' | 'detail'>,
) {
  const isDone = work.then(
    () => true,
    () => true,
  );
  if (await Promise.race([isDone, sleep(SHORT_MS, false)])) return true;
  if (shell.info.headless) return Promise.race([isDone, sleep(LONGEST_UNSEEN_WORK_MS, true, { ref: false })]);
  const closing = new AbortController();
  const box: MessageBoxOptions = { type: 'info', ...words, buttons: ['Quit now', 'Go on working'], cancelId: 1 };
  const answer = shell.messageBox(null, box, closing.signal).then(({ response }) => response === 0);
  return Promise.race([isDone, answer]).finally(() => closing.abort());
}

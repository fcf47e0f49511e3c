import { randomUUID } from 'node:crypto';
import type { HubClient } from '~/node/hub-client';
import { ipcMessage } from '~/shared/messages';

/** No script waits longer for a window that is up, done or not. */
const LONGEST_WORK_MS = 10_000;

/** The window comes last when the application starts, and a busy machine takes its time. */
const LONGEST_START_MS = 60_000;

/** The longest time that a timer can take. */
const FOREVER_MS = 2 ** 31 - 1;

/** Between questions, since the first may come before the window. */
const PAUSE_MS = 100;

/** True once the window has done all that it was asked for, or asks its user something unless that has to be done too. */
export function isWindowReady(hub: HubClient, longestMs = LONGEST_WORK_MS, { whenDone = false } = {}) {
  const question = randomUUID();
  return new Promise<boolean>((resolve) => {
    const ask = () => hub.emit(ipcMessage.API_UI_AWAIT, question);
    const hear = (answered: string, isDone: boolean) => answered === question && (isDone || !whenDone) && end(true);
    const giveUp = () => end(false);
    const questions = setInterval(ask, PAUSE_MS);
    const limit = setTimeout(giveUp, longestMs);
    hub.on(ipcMessage.API_UI_READY, hear);
    hub.on('disconnect', giveUp); // what is asked then would come later, and all at once
    ask();

    function end(isReady: boolean) {
      clearInterval(questions);
      clearTimeout(limit);
      hub.off(ipcMessage.API_UI_READY, hear);
      hub.off('disconnect', giveUp);
      resolve(isReady);
    }
  });
}

/** The same for a window that may still be on its way, because the application has only just started. */
export function isWindowThere(hub: HubClient) {
  return isWindowReady(hub, Math.max(LONGEST_WORK_MS, LONGEST_START_MS - performance.now()));
}

/** Completes when the window, or the one in its place, has done all that it was asked for, or the hub is gone. */
export function windowIsIdle(hub: HubClient) {
  return isWindowReady(hub, FOREVER_MS, { whenDone: true });
}

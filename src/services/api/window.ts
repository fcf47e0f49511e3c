import { randomUUID } from 'node:crypto';
import type { HubClient } from '~/node/hub-client';
import { ipcMessage } from '~/shared/messages';

/** A window that is up may be at work for so long. */
const LONGEST_WORK_MS = 10_000;

/** The window comes last when the application starts, and a busy machine takes its time. */
const LONGEST_START_MS = 60_000;

/** The longest time that a timer can take. */
const FOREVER_MS = 2 ** 31 - 1;

/** Between questions, since the first may come before the window. */
const PAUSE_MS = 100;

interface WindowAnswer {
  /** False while the window asks its user something: all that it was asked for since then stands still. */
  isDone: boolean;
  /** What went wrong with the last request about the project. */
  failure?: string | null;
}

/**
 * Answers once the window has done all that it was asked for, or asks its user something unless that has to be done too.
 * Without an answer the window or the hub is gone, or the work takes longer.
 */
export function awaitWindow(hub: HubClient, longestMs: number, { whenDone = false } = {}) {
  const question = randomUUID();
  return new Promise<WindowAnswer | undefined>((resolve) => {
    const ask = () => hub.emit(ipcMessage.API_UI_AWAIT, question);
    const hear = (answered: string, isDone: boolean, failure?: string | null) =>
      answered === question && (isDone || !whenDone) && end({ isDone, failure });
    const giveUp = () => end();
    const questions = setInterval(ask, PAUSE_MS);
    const limit = setTimeout(giveUp, longestMs);
    hub.on(ipcMessage.API_UI_READY, hear);
    hub.on('disconnect', giveUp); // what is asked then would come later, and all at once
    ask();

    function end(answer?: WindowAnswer) {
      clearInterval(questions);
      clearTimeout(limit);
      hub.off(ipcMessage.API_UI_READY, hear);
      hub.off('disconnect', giveUp);
      resolve(answer);
    }
  });
}

/** It may still be on its way, because the application has only just started. */
export async function isWindowThere(hub: HubClient) {
  return Boolean(await awaitWindow(hub, Math.max(LONGEST_WORK_MS, LONGEST_START_MS - performance.now())));
}

/** Completes when the window, or the one in its place, has done all that it was asked for, or the hub is gone. */
export function windowIsIdle(hub: HubClient) {
  return awaitWindow(hub, FOREVER_MS, { whenDone: true });
}

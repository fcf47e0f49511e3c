import { findAsker, isForAsker } from '~/shared/asked-by';
import type { FunctionId } from '~/shared/enums';
import type { HostToPage } from '~/shared/host-channels';
import type { HubReports, LastReport } from '~/shared/hub-reports';
import { findMatter, isPiece, LastReports } from '~/shared/last-reports';
import { hostMessages, hubMessages } from '~/shared/messages';
import { ipc, socket } from './bridge';

type Handlers<Messages extends Record<keyof Messages, unknown[]>> = {
  [Key in keyof Messages]?: (...args: Messages[Key]) => void;
};
type AnyHandler = (...args: unknown[]) => void;

/** All that listen to the hub. */
const listeners = new Set<{ event: string; listener: AnyHandler }>();

const heard = new LastReports();

/** The window is back at the hub, and has not heard yet what it has missed. */
let isCatchingUp = false;

/** The hub knows the window by another id after each break, and may still tell of what was asked before. */
const ownIds = new Set<string | undefined>();

/** False too where nobody in particular has asked. */
export function isOfOther(askedBy: unknown) {
  return askedBy !== undefined && askedBy !== socket.id && !ownIds.has(askedBy as string);
}

/**
 * Handles events of the hub by their keys until the returned function is called, which takes off exactly these handlers. One
 * that fails keeps none of the others from its event. What concerns only another client is passed over.
 */
export function listenToHub(handlers: Handlers<HubReports>) {
  const stops = Object.entries(handlers).map(([key, handler]) => {
    const event = hubMessages[key as keyof HubReports];
    const handle = guard(key, handler as AnyHandler);
    const listener: AnyHandler = (...args) => {
      if (isCatchingUp && isPiece([event, ...args])) return;
      heard.keep([event, ...args]);
      if (!isForAsker(key as keyof HubReports) || !isOfOther(findAsker(args))) handle(...args);
    };
    const own = { event, listener };
    socket.on(event, listener);
    listeners.add(own);
    return () => {
      socket.off(event, listener);
      listeners.delete(own);
    };
  });
  return joinStops(stops);
}

/** Pieces of something longer are left to `takeMissedReports` from now on, which brings them behind those that were missed. */
export function awaitMissedReports() {
  isCatchingUp = true;
  ownIds.add(socket.id);
}

/**
 * Has the window handle what was told of a function while it was away as if it came just now. Of a run that is new to the
 * window it has missed everything.
 */
export function takeMissedReports(reports: LastReport[], id: FunctionId, isNewRun = false) {
  isCatchingUp = false;
  if (isNewRun) heard.forget(id);
  const own = reports.filter((report) => findMatter(report)?.[0] === id);
  const firstMissed = own.findIndex((report) => !heard.has(report));
  if (firstMissed === -1) return;
  // What it has heard since it is back comes once more: that is newer than what was missed.
  for (const [missed, ...args] of own.slice(firstMissed)) {
    for (const { event, listener } of [...listeners]) if (event === missed) listener(...args);
  }
}

/** Runs at every break of the connection to the hub: what was asked until then stays without an answer. */
export function onAnswersLost(handler: () => void) {
  socket.on('disconnect', handler);
  return () => socket.off('disconnect', handler);
}

/** Like `listenToHub`, for messages of the host; the event record stays away. */
export function listenToHost(handlers: Handlers<HostToPage>) {
  const stops = Object.entries(handlers).map(([key, handler]) => {
    const channel = hostMessages[key as keyof HostToPage];
    const handle = guard(key, handler as AnyHandler);
    const listener = (_event: unknown, ...args: unknown[]) => handle(...args);
    ipc.on(channel, listener);
    return () => ipc.removeListener(channel, listener);
  });
  return joinStops(stops);
}

function guard(key: string, handler: AnyHandler): AnyHandler {
  return (...args) => {
    try {
      handler(...args);
    } catch (error) {
      console.error(`The message ${key} could not be handled:`, error);
    }
  };
}

/** One stop for all that was started together. */
export function joinStops(stops: (() => void)[]) {
  return () => {
    for (const stop of stops) stop();
  };
}

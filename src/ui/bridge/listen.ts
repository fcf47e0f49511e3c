import type { HostToPage } from '~/shared/host-channels';
import type { HubReports } from '~/shared/hub-events';
import { hostMessages, hubMessages } from '~/shared/messages';
import { ipc, socket } from './bridge';

type Handlers<Messages extends Record<keyof Messages, unknown[]>> = {
  [Key in keyof Messages]?: (...args: Messages[Key]) => void;
};
type AnyHandler = (...args: unknown[]) => void;

/**
 * Handles events of the hub by their keys until the returned function is called, which takes off exactly these
 * handlers. One that fails keeps none of the others from its event.
 */
export function listenToHub(handlers: Handlers<HubReports>) {
  const listeners = Object.entries(handlers).map(([key, handler]) => {
    const event = hubMessages[key as keyof HubReports];
    const listener = guard(key, handler as AnyHandler);
    socket.on(event, listener);
    return () => socket.off(event, listener);
  });
  return () => stopAll(listeners);
}

/** Runs at every break of the connection to the hub: what was asked until then stays without an answer. */
export function onAnswersLost(handler: () => void) {
  socket.on('disconnect', handler);
  return () => socket.off('disconnect', handler);
}

/** Like `listenToHub`, for messages of the host; the event record stays away. */
export function listenToHost(handlers: Handlers<HostToPage>) {
  const listeners = Object.entries(handlers).map(([key, handler]) => {
    const channel = hostMessages[key as keyof HostToPage];
    const handle = guard(key, handler as AnyHandler);
    const listener = (_event: unknown, ...args: unknown[]) => handle(...args);
    ipc.on(channel, listener);
    return () => ipc.removeListener(channel, listener);
  });
  return () => stopAll(listeners);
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

function stopAll(stops: (() => void)[]) {
  for (const stop of stops) stop();
}

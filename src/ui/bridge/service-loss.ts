import { ipcMessage } from '~/shared/messages';
import { socket } from './bridge';
import { listenToHub } from './listen';

/** A service that has died takes twice as long until it is back. */
const LONGEST_BREAK_MS = 5000;

const handlers = new Set<() => void>();
let stopWatching = () => {};

/**
 * Runs when the analyzer service has ended, and all that it drove with it. A short break of the connection, as on a
 * machine that has slept, changes nothing there: then the service is asked whether it still has its analyzer.
 */
export function onServiceLost(handler: () => void) {
  if (handlers.size === 0) stopWatching = watchConnection();
  handlers.add(handler);
  return () => {
    handlers.delete(handler);
    if (handlers.size === 0) stopWatching();
  };
}

function watchConnection() {
  let limit: ReturnType<typeof setTimeout> | undefined;
  let stopAsking = () => {};

  function endBreak(isServiceLost: boolean) {
    clearTimeout(limit);
    limit = undefined;
    stopAsking();
    if (isServiceLost) for (const handler of [...handlers]) handler();
  }

  function startBreak() {
    limit ??= setTimeout(endBreak, LONGEST_BREAK_MS, true);
  }

  function ask() {
    if (limit === undefined) return;
    stopAsking();
    stopAsking = listenToHub({
      VEXA_ANALYZER_DEVICE_VERSIONS_FOUND: ({ vexaaVersion }) => endBreak(vexaaVersion === 'Unknown'),
    });
    socket.emit(ipcMessage.VEXA_ANALYZER_DEVICE_VERSIONS, '', true);
  }

  socket.on('disconnect', startBreak);
  socket.on('connect', ask);
  return () => {
    socket.off('disconnect', startBreak);
    socket.off('connect', ask);
    endBreak(false);
  };
}

import { socket } from './bridge';
import { listenToHub } from './listen';

/** A service that has died takes twice as long until it is back. */
const LONGEST_BREAK_MS = 5000;

const handlers = new Set<() => void>();
let stopWatching = () => {};

/**
 * Runs when the analyzer service has ended, and all that it drove with it. A short break of the connection, as on a
 * machine that has slept, changes nothing there: then the service says that it still has its analyzer.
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
  let lastRun: string | undefined;

  function endBreak(isServiceLost: boolean) {
    if (limit === undefined) return;
    clearTimeout(limit);
    limit = undefined;
    if (isServiceLost) for (const handler of [...handlers]) handler();
  }

  function startBreak() {
    limit ??= setTimeout(endBreak, LONGEST_BREAK_MS, true);
  }

  socket.on('disconnect', startBreak);
  const stopListening = listenToHub({
    /** The window asks for it whenever it is connected. A script may have connected the analyzer again by then. */
    VEXA_ANALYZER_DEVICE_SESSION_FOUND({ device, serviceRun }) {
      endBreak(!device || serviceRun !== lastRun);
      lastRun = serviceRun;
    },
  });
  return () => {
    socket.off('disconnect', startBreak);
    stopListening();
    endBreak(false);
  };
}

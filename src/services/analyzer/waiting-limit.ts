import { waitAwake } from '~/node/wait-awake';
import type { Client } from './requests';

/** Far more than a program needs between two polls. */
const LONGEST_PAUSE_MS = 10 * 60_000;

/**
 * Whoever stops reading, such as a suspended script, is cut off before what waits for it takes the service's memory. It
 * can come back when it reads again. A program that polls for its messages may also have ended between two polls, which
 * nothing else tells.
 */
export function limitWaiting({ id, conn }: Client, mostBytes: number, longestPauseMs = LONGEST_PAUSE_MS) {
  let waitingBytes = 0;
  let stopWaiting: (() => void) | undefined;
  function drop() {
    console.warn(`Client ${id} dropped: it has stopped reading, with ${waitingBytes} bytes waiting`);
    conn.close(true); // without waiting for the rest to be sent
  }
  function endPause() {
    stopWaiting?.();
    stopWaiting = undefined;
  }
  conn.on('packetCreate', ({ data }: { data?: string | Buffer }) => {
    waitingBytes += data?.length ?? 0;
    if (waitingBytes > mostBytes) drop();
    else if (conn.transport.name === 'polling') stopWaiting ??= waitAwake(longestPauseMs, drop);
  });
  conn.on('flush', () => {
    waitingBytes = 0; // everything has been handed to a connection that was ready for it
    endPause();
  });
  conn.on('close', endPause);
}

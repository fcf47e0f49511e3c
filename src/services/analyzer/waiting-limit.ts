import type { Client } from './requests';

/**
 * Whoever stops reading, such as a suspended script, is cut off before what waits for it takes the service's memory. It
 * can come back when it reads again.
 */
export function limitWaiting(client: Client, mostBytes: number) {
  let waitingBytes = 0;
  client.conn.on('packetCreate', ({ data }: { data?: string | Buffer }) => {
    waitingBytes += data?.length ?? 0;
    if (waitingBytes <= mostBytes) return;
    console.warn(`Client ${client.id} dropped: it has stopped reading, with ${waitingBytes} bytes waiting`);
    client.conn.close(true); // without waiting for the rest to be sent
  });
  client.conn.on('flush', () => {
    waitingBytes = 0; // everything has been handed to a connection that was ready for it
  });
}

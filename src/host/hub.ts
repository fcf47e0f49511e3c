import { io, type Socket } from 'socket.io-client';
import { STORE_EVENTS } from '~/shared/event-storage';
import type { ClientToHubEvents, HubToClientEvents } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';

const LONGEST_CONNECT_MS = 3000;

/** The analyzer may be busy with something that it finishes first. */
const LONGEST_DISCONNECT_MS = 5000;

/**
 * The host is no lasting client of the hub: it connects for one message. Fails when the hub is out of reach. What is given
 * up then is never delivered later, when it would overrule newer messages.
 */
export async function talkToHub(
  talk: (client: Socket<HubToClientEvents, ClientToHubEvents>) => unknown,
  longestConnectMs = LONGEST_CONNECT_MS,
) {
  const client = io(`http://127.0.0.1:${process.env.VEXA_ANALYZER_PORT}`, {
    forceNew: true,
    transports: ['websocket'],
    reconnection: false,
    timeout: longestConnectMs,
  });
  await new Promise<void>((resolve, reject) => {
    client.once('connect', resolve);
    client.once('connect_error', () => reject(new Error('The analyzer service could not be reached.')));
  });
  try {
    await talk(client);
  } finally {
    // Sends what is waiting first. A `disconnect` would reach the hub together with the event, which it then ignores.
    client.io.engine.close();
  }
}

/** The event database may be busy with gigabytes, or have to be replaced first. */
const LONGEST_STORING_MS = 10 * 60_000;

/** Completes when the event database has written all events that the hub still had for it. */
export function storeEvents() {
  return talkToHub((client) => (client as Socket).timeout(LONGEST_STORING_MS).emitWithAck(STORE_EVENTS));
}

/** Ends the connection to the analyzer in place of a page that can't do it any more. */
export function disconnectAnalyzer() {
  return talkToHub((client) =>
    client
      .timeout(LONGEST_DISCONNECT_MS)
      .emitWithAck(hubMessages.VEXA_ANALYZER_DEVICE_DISCONNECT, { unplugged: false }),
  );
}

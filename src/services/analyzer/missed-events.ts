import type { Socket } from 'socket.io';
import type { HubClientInfo } from '~/shared/hub-events';
import type { Client, Hub } from './requests';

/** Messages; enough for the ten seconds at the full rate in which a dead event database is surely back. */
const MOST_KEPT = 300;

/** Keeps for the event database what it has missed between two connections. */
export function keepMissedEvents(hub: Hub) {
  let database: Client | undefined;
  let stored: readonly string[] = [];
  const missed: [event: string, ...args: unknown[]][] = [];

  const { adapter } = hub.sockets;
  const broadcast = adapter.broadcast.bind(adapter);
  adapter.broadcast = (packet, options) => {
    if (!database && stored.includes(packet.data[0])) missed.push(packet.data);
    if (missed.length > MOST_KEPT) missed.shift();
    broadcast(packet, options);
  };

  hub.on('connection', (client) => {
    const { storesEvents }: HubClientInfo = client.handshake.auth;
    if (!storesEvents) return;
    database = client;
    stored = storesEvents;
    for (const [event, ...args] of missed.splice(0)) (client as Socket).emit(event, ...args);
    client.on('disconnect', () => {
      if (database === client) database = undefined;
    });
  });
}

import type { Server } from 'socket.io';
import type { ClientToHubEvents, HubToClientEvents } from '../../shared/hub-events';

export type Hub = Server<ClientToHubEvents, HubToClientEvents>;

/**
 * The hub: every other process talks to the analyzer through its events. Each client gets the full set of handlers;
 * they all act on the service's one state.
 */
export function registerHub(hub: Hub) {
  hub.on('connection', (client) => {
    console.log('New client connected');
    client.on('disconnect', () => console.log('Client disconnected'));
  });
}

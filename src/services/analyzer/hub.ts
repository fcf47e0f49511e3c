import type { Server } from 'socket.io';

/**
 * The hub: every other process talks to the analyzer through its events. Each client gets the full set of handlers;
 * they all act on the service's one state.
 */
export function registerHub(hub: Server) {
  hub.on('connection', (client) => {
    console.log('New client connected');
    client.on('disconnect', () => console.log('Client disconnected'));
  });
}

import { audioRouteHandlers } from './audio/routes';
import { emulatorHandlers } from './emulator';
import { type Hub, handleRequests, type RequestHandlers } from './requests';

const handlers: Partial<RequestHandlers> = { ...audioRouteHandlers, ...emulatorHandlers };

/**
 * The hub: every other process talks to the analyzer through its events. Each client gets the full set of handlers;
 * they all act on the service's one state.
 */
export function registerHub(hub: Hub) {
  hub.on('connection', (client) => {
    console.log('New client connected');
    handleRequests(hub, client, handlers);
    client.on('disconnect', () => console.log('Client disconnected'));
  });
}

import { audioRouteHandlers } from './audio/routes';
import { deviceHandlers } from './device/handlers';
import { emulatorHandlers } from './emulator';
import { monitorHandlers } from './monitor/handlers';
import { standaloneHandlers } from './monitor/standalone';
import { relayHandlers } from './relays';
import { type Hub, handleRequests, type RequestHandlers } from './requests';
import { sdkSettingsHandlers } from './sdk-settings';

const handlers: Partial<RequestHandlers> = {
  ...sdkSettingsHandlers,
  ...deviceHandlers,
  ...monitorHandlers,
  ...standaloneHandlers,
  ...audioRouteHandlers,
  ...emulatorHandlers,
  ...relayHandlers,
};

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

import { fileStreamHandlers } from './audio/file-streams';
import { audioInterfaceHandlers } from './audio/interfaces';
import { audioRouteHandlers } from './audio/routes';
import { toneHandlers } from './audio/tones';
import { currentSessionHandlers } from './current-session';
import { deviceHandlers } from './device/handlers';
import { emulatorHandlers } from './emulator';
import { monitorHandlers } from './monitor/handlers';
import { standaloneHandlers } from './monitor/standalone';
import { relayHandlers } from './relays';
import { type Hub, handleRequests, type RequestHandlers } from './requests';
import { sdkSettingsHandlers } from './sdk-settings';

const handlers: RequestHandlers = {
  ...sdkSettingsHandlers,
  ...deviceHandlers,
  ...currentSessionHandlers,
  ...monitorHandlers,
  ...standaloneHandlers,
  ...audioRouteHandlers,
  ...toneHandlers,
  ...fileStreamHandlers,
  ...audioInterfaceHandlers,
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

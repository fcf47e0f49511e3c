import { fileStreamHandlers } from './audio/file-streams';
import { audioInterfaceHandlers } from './audio/interfaces';
import { audioRouteHandlers } from './audio/routes';
import { toneHandlers } from './audio/tones';
import { currentSessionHandlers } from './current-session';
import { deviceHandlers } from './device/handlers';
import { emulatorHandlers } from './emulator';
import { keepLastReports } from './last-reports';
import { monitorHandlers } from './monitor/handlers';
import { standaloneHandlers } from './monitor/standalone';
import { relayHandlers } from './relays';
import { atOnce, type Hub, handleRequests, inTurn, type RequestHandlers } from './requests';
import { sdkSettingsHandlers } from './sdk-settings';

const analyzerHandlers: Omit<RequestHandlers, keyof typeof relayHandlers> = {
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
};

/**
 * The hub: every other process talks to the analyzer through its events. Each client gets the full set of handlers;
 * they all act on the service's one state.
 */
export function registerHub(hub: Hub) {
  keepLastReports(hub);
  hub.on('connection', (client) => {
    console.log('New client connected');
    handleRequests(hub, client, analyzerHandlers, inTurn);
    handleRequests(hub, client, relayHandlers, atOnce);
    client.on('disconnect', () => console.log('Client disconnected'));
  });
}

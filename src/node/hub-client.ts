import { io, type Socket } from 'socket.io-client';
import { DEFAULT_ANALYZER_PORT } from '~/shared/constants';
import type { ClientToHubEvents, HubToClientEvents } from '~/shared/hub-events';

export type HubClient = Socket<HubToClientEvents, ClientToHubEvents>;

/** The analyzer service's hub. The host names the port before it starts a service. */
export const ENDPOINT = `http://127.0.0.1:${process.env.VEXA_ANALYZER_PORT || DEFAULT_ANALYZER_PORT}`;

/**
 * What the hub says while a service is away is lost to it. After a restart the event database has to be back before
 * anybody can have started a capture, and asking often costs next to nothing on the same machine.
 */
const RECONNECT_PAUSE_MS = 50;

/**
 * This process's connection to the hub. It opens when this file is first imported, comes back by itself
 * after every restart of the analyzer service, and keeps its listeners.
 */
export const socket: HubClient = io(ENDPOINT, {
  transports: ['websocket'], // what waits for a client that comes back would take minutes by HTTP
  reconnectionDelay: RECONNECT_PAUSE_MS,
  reconnectionDelayMax: RECONNECT_PAUSE_MS,
});

import type { Server, Socket } from 'socket.io';
import type { ClientToHubEvents, HubAcknowledgements, HubRequests, HubToClientEvents } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { endOf } from './job';

export type Hub = Server<ClientToHubEvents, HubToClientEvents>;
export type Client = Socket<ClientToHubEvents, HubToClientEvents>;

/** Where answers go: `hub.emit` reaches every client, the sender included, `sender.emit` only the one that asked. */
export interface Request {
  hub: Hub;
  sender: Client;
  /** Only for a sender that waits for an acknowledgement. */
  acknowledge?: (answer: HubAcknowledgements[keyof HubAcknowledgements]) => void;
}

/** An argument that was left out before another one arrives as null. */
type WithoutNull<Args extends unknown[]> = { [Place in keyof Args]: Exclude<Args[Place], null> };

/** What the service does on each request, by its key. A part of the service hands in a table of some of them. */
export type RequestHandlers = {
  [Key in keyof HubRequests]: (request: Request, ...args: WithoutNull<HubRequests[Key]>) => unknown;
};

/**
 * Requests that start or stop something. Each is carried out and answered before the next one begins, whoever sent them:
 * otherwise they overtake each other in the analyzer, and clients hear of an end before they hear of its beginning.
 */
const IN_TURN: ReadonlySet<string> = new Set<keyof HubRequests>([
  'VEXA_ANALYZER_DEVICE_CONNECT',
  'VEXA_ANALYZER_DEVICE_FORCE_CONNECT',
  'API_COMMON_DEVICE_CONNECT',
  'VEXA_ANALYZER_DEVICE_DISCONNECT',
  'VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET',
  'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET',
  'VEXA_ANALYZER_DEVICE_RESET',
  'VEXA_ANALYZER_DEVICE_SESSION', // about all that runs, so that nothing may change meanwhile
  'VEXA_ANALYZER_MONITOR_FULL_START',
  'VEXA_ANALYZER_MONITOR_FULL_STOP',
  'VEXA_ANALYZER_MONITOR_RESET',
  'VEXA_ANALYZER_BMSA_ENABLE',
  'VEXA_ANALYZER_BMSA_DISABLE',
  'VEXA_ANALYZER_BMSA_SESSION_CONNECT',
  'VEXA_ANALYZER_BMSA_SESSION_DISCONNECT',
  'VEXA_ANALYZER_BMSA_SD_CARD_CLEAR',
  'VEXA_ANALYZER_BMSA_CONTROL_START',
  'VEXA_ANALYZER_BMSA_CONTROL_STOP',
  'VEXA_ANALYZER_EMULATOR_CONNECT',
  'VEXA_ANALYZER_EMULATOR_DISCONNECT',
  'VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START',
  'VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP',
  'VEXA_ANALYZER_EMULATOR_SPI_OWNER_START',
  'VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP',
  'VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING',
  'VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING',
  'VEXA_ANALYZER_AUDIO_CONTROL',
  'VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK',
  'VEXA_ANALYZER_AUDIO_DATA_CONTROL',
  'VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE',
  'VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE',
  'VEXA_ANALYZER_AUDIO_INTERFACE_APPLY',
  'VEXA_ANALYZER_AUDIO_INTERFACE_STOP',
]);

let lastTurn: Promise<unknown> = Promise.resolve();

function inTurn(work: () => unknown): Promise<unknown> {
  const before = lastTurn;
  const turn = before.then(work);
  lastTurn = before.then(() => endOf(turn));
  return turn;
}

export function handleRequests(hub: Hub, sender: Client, handlers: Partial<RequestHandlers>) {
  for (const [key, handle] of Object.entries(handlers) as [keyof HubRequests, (...args: unknown[]) => unknown][]) {
    sender.on(hubMessages[key], async (...args: unknown[]) => {
      const acknowledge = typeof args.at(-1) === 'function' ? args.pop() : undefined;
      try {
        const work = () => handle({ hub, sender, acknowledge }, ...args.map((value) => value ?? undefined));
        await (IN_TURN.has(key) ? inTurn(work) : work());
      } catch (error) {
        // One malformed request must not end the worker, and with it everybody's hardware session.
        console.error(`Request ${key} dropped:`, error);
      }
    });
  }
}

import type { Server, Socket } from 'socket.io';
import type { ClientToHubEvents, HubAcknowledgements, HubRequests, HubToClientEvents } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';

export type Hub = Server<ClientToHubEvents, HubToClientEvents>;
export type Client = Socket<ClientToHubEvents, HubToClientEvents>;

/**
 * The room of the application's page. Raw events keep away from it: it shows the decoded rows, and at the full rate the
 * others would take a good part of its time.
 */
export const PAGE = 'page';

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

export function handleRequests(hub: Hub, sender: Client, handlers: Partial<RequestHandlers>) {
  for (const [key, handle] of Object.entries(handlers) as [keyof HubRequests, (...args: unknown[]) => unknown][]) {
    sender.on(hubMessages[key], async (...args: unknown[]) => {
      const acknowledge = typeof args.at(-1) === 'function' ? args.pop() : undefined;
      try {
        await handle({ hub, sender, acknowledge }, ...args.map((value) => value ?? undefined));
      } catch (error) {
        // One malformed request must not end the worker, and with it everybody's hardware session.
        console.error(`Request ${key} dropped:`, error);
      }
    });
  }
}

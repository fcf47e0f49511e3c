/*
 * Clients that connect with the role `rest-api` are gathered in one room, and the adapter's
 * broadcast is wrapped so that packets of the listed monitor events skip that room.
 */
import type { HubClientInfo } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import type { Hub } from './requests';

const ROOM = 'rest-api';

const events: ReadonlySet<string> = new Set([
  hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED,
  hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW,
  hubMessages.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED,
  hubMessages.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW,
  hubMessages.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED,
  hubMessages.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW,
  hubMessages.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED,
  hubMessages.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW,
]);

/** The REST API waits for answers only. Reading the events of a busy bus would cost it as much as the analyzer's service. */
export function keepEventsFromApi(hub: Hub) {
  hub.on('connection', (client) => {
    const { role }: HubClientInfo = client.handshake.auth;
    if (role === 'rest-api') void client.join(ROOM);
  });
  const { adapter } = hub.sockets;
  // Bound to the adapter, because the wrapper below calls it as a plain function.
  const broadcast = adapter.broadcast.bind(adapter);
  adapter.broadcast = (packet, options) => {
    // A packet carries its event's name as the first item of `data`. For a listed event the room
    // joins a copy of the exclusions, so those that the sender asked for still hold.
    const except = events.has(packet.data[0]) ? new Set([...(options.except ?? []), ROOM]) : options.except;
    broadcast(packet, { ...options, except });
  };
}

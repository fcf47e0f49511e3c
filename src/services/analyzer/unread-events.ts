import type { HubClientInfo } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { leaveOut } from './leave-out';
import type { Hub } from './requests';

/** Events as the analyzer gives them: for the event database, and for other programs. */
const RAW_EVENTS: string[] = [
  hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW,
  hubMessages.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW,
  hubMessages.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW,
  hubMessages.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW,
];

/** What clients are spared, by their role. Reading the events of a busy bus would cost one as much as the analyzer's service. */
const UNREAD: Partial<Record<NonNullable<HubClientInfo['role']>, ReadonlySet<string>>> = {
  /** It shows the decoded rows. */
  window: new Set(RAW_EVENTS),
  /** It waits for answers only. */
  'rest-api': new Set([
    ...RAW_EVENTS,
    hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED,
    hubMessages.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED,
    hubMessages.VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED,
    hubMessages.VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED,
  ]),
};

/** Spares our own clients the events that they never look at. */
export function keepUnreadEvents(hub: Hub) {
  hub.on('connection', (client) => {
    const { role }: HubClientInfo = client.handshake.auth;
    if (typeof role === 'string' && Object.hasOwn(UNREAD, role)) void client.join(role);
  });
  leaveOut(hub, ([name]) => Object.entries(UNREAD).flatMap(([role, events]) => (events.has(name) ? role : [])));
}

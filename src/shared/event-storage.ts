import type { HubReports } from './hub-events';

/** How the hub and the event database see to it that no event is lost between them. */

/** What the event database stores and carries out. The hub keeps each of them until the database has taken it. */
export const eventsToStore = [
  'VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW',
  'VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW',
  'VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW',
  'VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW',
  'VEXA_ANALYZER_EMULATOR_LOG_TO_DATABASE',
  'VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ',
  'VEXA_ANALYZER_EMULATOR_LOG_REGISTER_WRITE',
  'VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS',
  'DATABASE_CONTENT_SETUP',
  'DATABASE_CONTENT_EVENT_DELETE',
  'DATABASE_CONTENT_SPI_EVENT_DELETE',
  'DATABASE_CONTENT_ENET_EVENT_DELETE',
  'DATABASE_CONTENT_MAILBOX_EVENT_DELETE',
  'DATABASE_CONTENT_LOG_DELETE',
  'DATABASE_CONTENT_EVENT_EXPORT',
  'DATABASE_CONTENT_MONITOR_SPI_EVENT_EXPORT',
  'DATABASE_CONTENT_MONITOR_ENET_EVENT_EXPORT',
  'DATABASE_CONTENT_MONITOR_MAILBOX_EVENT_EXPORT',
  'DATABASE_CONTENT_LOG_EXPORT',
] as const satisfies (keyof HubReports)[];

export type EventToStore = (typeof eventsToStore)[number];

/** From the database: it has dealt with the oldest event that is on its way. */
export const EVENT_TAKEN = 'event-taken';

/** To the database, with the name of an event: that many had to wait for it that this one was given up. */
export const EVENTS_LOST = 'events-lost';

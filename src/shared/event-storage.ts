import type { HubReports } from './hub-events';
import { hubMessages } from './messages';

/** How the hub and the event database see to it that no event is lost between them. */

/** What the event database stores, each with the command that deletes it again. */
const events = {
  VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW: 'DATABASE_CONTENT_EVENT_DELETE',
  VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW: 'DATABASE_CONTENT_SPI_EVENT_DELETE',
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW: 'DATABASE_CONTENT_ENET_EVENT_DELETE',
  VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW: 'DATABASE_CONTENT_MAILBOX_EVENT_DELETE',
  VEXA_ANALYZER_EMULATOR_LOG_TO_DATABASE: 'DATABASE_CONTENT_LOG_DELETE',
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ: 'DATABASE_CONTENT_LOG_DELETE',
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_WRITE: 'DATABASE_CONTENT_LOG_DELETE',
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS: 'DATABASE_CONTENT_LOG_DELETE',
} as const satisfies Partial<Record<keyof HubReports, keyof HubReports>>;

/** What the event database carries out. */
const commands = [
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

export type StorageKey = keyof typeof events | (typeof commands)[number];

/** The messages that the hub keeps until the event database has taken them. */
export const storageKeys = [...(Object.keys(events) as (keyof typeof events)[]), ...commands];

/**
 * To the hub, which acknowledges it once the event database has written everything that was sent until then; and on from
 * the hub to the database.
 */
export const STORE_EVENTS = 'store-events';

/**
 * To the database, with the name of a message that brings events: the hub had too many of them to keep, and has dropped the
 * oldest. The next export says so.
 */
export const EVENTS_LOST = 'events-lost';

/**
 * From the database: it has dealt with a message. Both sides count those that go to the database over one connection, and
 * this is its number.
 */
export const MESSAGE_TAKEN = 'message-taken';

/** From the database: the oldest event that it has not taken finds no room, as in a full or locked file. */
export const NO_ROOM = 'no-room';

/** To the database, ahead of a command that passes by events: the hub still has them, even if there is room by now. */
export const EVENTS_BEHIND = 'events-behind';

export type StorageMessage = [name: string, ...args: unknown[]];

const clears: ReadonlyMap<string, string> = new Map(
  Object.entries(events).map(([key, clear]) => [hubMessages[key as StorageKey], hubMessages[clear]]),
);

/** Waits its turn behind the events before it. The others pass by events that find no room: a clear may be what makes it. */
export function needsRoom([name]: StorageMessage) {
  return clears.has(name) || name === STORE_EVENTS;
}

/** Whether the command deletes the event, also when it has overtaken it. */
export function isClearedBy([name, content]: StorageMessage, [command, emulator]: StorageMessage) {
  return clears.get(name) === command && (emulator === undefined || emulatorOf(content) === emulator);
}

/** A batch comes from one emulator. */
function emulatorOf(log: unknown) {
  return Array.isArray(log) ? log[0]?.functionId : (log as { id?: unknown } | null)?.id;
}

import type { HubReports, HubRequests } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import type { Hub, Request, RequestHandlers } from './requests';

/**
 * Messages between clients: the hub sends them on to everybody, the sender included, with the arguments that came.
 * On the left what comes in, on the right what goes out.
 */
const RELAYS = {
  // From the window to the event database, and back
  VEXA_ANALYZER_DBASE_EVENT_DELETE: 'DATABASE_CONTENT_EVENT_DELETE',
  VEXA_ANALYZER_DBASE_EVENT_EXPORT: 'DATABASE_CONTENT_EVENT_EXPORT',
  DATABASE_CONTENT_EXPORT_EVENT_RESULT: 'VEXA_ANALYZER_DBASE_EXPORT_EVENT_RESULT',
  VEXA_ANALYZER_DBASE_SPI_EVENT_DELETE: 'DATABASE_CONTENT_SPI_EVENT_DELETE',
  VEXA_ANALYZER_DBASE_SPI_EVENT_EXPORT: 'DATABASE_CONTENT_MONITOR_SPI_EVENT_EXPORT',
  DATABASE_CONTENT_EXPORT_MONITOR_SPI_EVENT_RESULT: 'VEXA_ANALYZER_DBASE_EXPORT_SPI_EVENT_RESULT',
  VEXA_ANALYZER_DBASE_ENET_EVENT_DELETE: 'DATABASE_CONTENT_ENET_EVENT_DELETE',
  VEXA_ANALYZER_DBASE_ENET_EVENT_EXPORT: 'DATABASE_CONTENT_MONITOR_ENET_EVENT_EXPORT',
  DATABASE_CONTENT_EXPORT_MONITOR_ENET_EVENT_RESULT: 'VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT',
  VEXA_ANALYZER_DBASE_MAILBOX_EVENT_DELETE: 'DATABASE_CONTENT_MAILBOX_EVENT_DELETE',
  VEXA_ANALYZER_DBASE_MAILBOX_EVENT_EXPORT: 'DATABASE_CONTENT_MONITOR_MAILBOX_EVENT_EXPORT',
  DATABASE_CONTENT_EXPORT_MONITOR_MAILBOX_EVENT_RESULT: 'VEXA_ANALYZER_DBASE_EXPORT_MAILBOX_EVENT_RESULT',
  VEXA_ANALYZER_DBASE_LOG_DELETE: 'DATABASE_CONTENT_LOG_DELETE',
  VEXA_ANALYZER_DBASE_LOG_EXPORT: 'DATABASE_CONTENT_LOG_EXPORT',
  DATABASE_CONTENT_EXPORT_LOG_RESULT: 'VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT',

  // Between scripts and the window
  VEXA_ANALYZER_REGS_FILE_LOAD: 'VEXA_ANALYZER_REGS_FILE_LOAD',
  VEXA_ANALYZER_REGS_FILE_NOT_LOADED: 'VEXA_ANALYZER_REGS_FILE_NOT_LOADED',
  VEXA_ANALYZER_REGS_FILE_APPLY: 'VEXA_ANALYZER_REGS_FILE_APPLY',
  VEXA_ANALYZER_REGS_FILE_NOT_APPLIED: 'VEXA_ANALYZER_REGS_FILE_NOT_APPLIED',
  VEXA_ANALYZER_REGS_FILE_SAVE: 'VEXA_ANALYZER_REGS_FILE_SAVE',
  VEXA_ANALYZER_REGS_FILE_NOT_SAVED: 'VEXA_ANALYZER_REGS_FILE_NOT_SAVED',
  API_UI_PROJECT: 'API_UI_PROJECT',
  API_UI_PROJECT_SAVE: 'API_UI_PROJECT_SAVE',
  API_UI_LOAD: 'API_UI_LOAD',
  API_UI_AWAIT: 'API_UI_AWAIT',
  API_UI_READY: 'API_UI_READY',
  API_COMMON_NETWORK_POSITION: 'API_COMMON_NETWORK_POSITION',
  API_COMMON_BUS_CONFIG: 'API_COMMON_BUS_CONFIG_PATH',
} as const satisfies { [Key in keyof HubRequests]?: ReportLike<HubRequests[Key]> };

/** The messages that take the same arguments. */
type ReportLike<Args> = { [Key in keyof HubReports]: Args extends HubReports[Key] ? Key : never }[keyof HubReports];

/** Of these only the code goes on. */
const CODE_ONLY = [
  'VEXA_ANALYZER_REGS_FILE_LOADED',
  'VEXA_ANALYZER_REGS_FILE_APPLIED',
  'VEXA_ANALYZER_REGS_FILE_SAVED',
] as const;

export const relayHandlers = Object.fromEntries([
  ...Object.entries(RELAYS).map(([from, to]) => [from, ({ hub }: Request, ...args: unknown[]) => send(hub, to, args)]),
  ...CODE_ONLY.map((key) => [key, ({ hub }: Request, rc: number) => send(hub, key, [rc])]),
]) as Pick<RequestHandlers, keyof typeof RELAYS | (typeof CODE_ONLY)[number]>;

function send(hub: Hub, key: keyof HubReports, args: unknown[]) {
  (hub.emit as (text: string, ...args: unknown[]) => void).call(hub, hubMessages[key], ...args);
}

import type { HubReports } from './hub-reports';
import { isRecord } from './is-record';
import { hubMessages } from './messages';

/**
 * The answers to everybody in which the hub names who has asked.
 * 'asker': a refusal, or work of one client, which is nothing to the others.
 * 'all': everybody shows what has changed, but only who has asked takes it for his answer.
 *
 * All other messages, ends above all, answer everybody who waits for them.
 */
const CONCERNED: { [Key in keyof HubReports]?: 'asker' | 'all' } = {
  VEXA_ANALYZER_DEVICE_NOT_CONNECTED: 'asker',
  VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED: 'all',

  VEXA_ANALYZER_MONITOR_FULL_STARTED: 'all',
  VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED: 'asker',
  VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED: 'all',
  VEXA_ANALYZER_BMSA_NOT_ENABLED: 'all',
  VEXA_ANALYZER_BMSA_NOT_DISABLED: 'all',
  VEXA_ANALYZER_BMSA_SESSION_NOT_CONNECTED: 'asker',
  VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED: 'all',

  VEXA_ANALYZER_EMULATOR_CONNECTED: 'all',
  VEXA_ANALYZER_EMULATOR_NOT_CONNECTED: 'asker',
  VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED: 'all',

  VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE: 'all',
  VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE: 'asker',
  VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE: 'all',
  VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE: 'asker',
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE: 'all',
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE: 'asker',
  VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE: 'asker',
  VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_NOT_DONE: 'asker',
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE: 'asker',
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE: 'asker',

  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED: 'all',
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED: 'all',

  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS: 'all',
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE: 'asker',
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS: 'all',
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_FAILURE: 'asker',
  VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_FAILURE: 'asker',
  VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_FAILURE: 'asker',
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_FAILURE: 'asker',

  VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED: 'all',
  VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED: 'all',
  VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED: 'all',
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED: 'all',
  VEXA_ANALYZER_AUDIO_INTERFACE_SAVED: 'all',
  VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED: 'asker',
  VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED: 'all',
  VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED: 'asker',
  VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED: 'all',
  VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED: 'asker',
};

const answers = new Set<string>(Object.keys(CONCERNED).map((key) => hubMessages[key as keyof HubReports]));

/** The arguments of a message as the hub sends them while it carries out a request. */
export function nameAsker(event: string, args: unknown[], askedBy: string) {
  return answers.has(event) ? args.map((arg) => (isRecord(arg) ? { ...arg, askedBy } : arg)) : args;
}

/** Undefined where the answer counts for everybody. */
export function findAsker(args: unknown[]) {
  return args.map((arg) => (isRecord(arg) ? arg.askedBy : undefined)).find((asker) => asker !== undefined);
}

export function isForAsker(key: keyof HubReports) {
  return CONCERNED[key] === 'asker';
}

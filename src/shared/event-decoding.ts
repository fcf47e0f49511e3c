import { EventTableKind, type FunctionId, MonitorEventMarker } from './enums';
import {
  type BusEventRow,
  type EmulatorLogRow,
  type EnetEventRow,
  type MailboxEventRow,
  newCaptureBusEvent,
  newCaptureEnetBusEvent,
  newCaptureMailboxBusEvent,
  newCaptureSpiBusEvent,
  type SpiEventRow,
  triggerBusEvent,
} from './events';
import { hex } from './hex';
import { getLocalDate, getLocalTimestamp, timeOfDay } from './local-time';
import { getNodeNumber, getShortNodeName, NO_NODE } from './names';
import { RegisterStateStrings } from './registers/model';
import type {
  EmulatorLog,
  EmulatorLogTransaction,
  RawEnetEvent,
  RawMailboxEvent,
  RawMonitorEvent,
  RawSpiEvent,
} from './sdk-records';

/**
 * Turns the analyzer's records into rows for the tables. Bus events are also exported as these rows, and thousands of them
 * pass through here a second.
 */

/** Names of stream directions, by the SDK's number. */
export const DIRECTION = ['DOWN', 'UP', 'UPDOWN'] as const;

const { NEW_CAPTURE_MARKER, TRIGGER_MARKER } = MonitorEventMarker;
const DAY_MS = 24 * 60 * 60 * 1000;

interface Kinds {
  [EventTableKind.MONITOR_EVENT]: { event: RawMonitorEvent; row: BusEventRow };
  [EventTableKind.SPI]: { event: RawSpiEvent; row: SpiEventRow };
  [EventTableKind.ENET]: { event: RawEnetEvent; row: EnetEventRow };
  [EventTableKind.MAILBOX]: { event: RawMailboxEvent; row: MailboxEventRow };
}

const DECODERS: { [Kind in EventTableKind]: (event: Kinds[Kind]['event']) => Kinds[Kind]['row'] } = {
  [EventTableKind.MONITOR_EVENT]: decodeBusEvent,
  [EventTableKind.SPI]: decodeSpiEvent,
  [EventTableKind.ENET]: decodeEnetEvent,
  [EventTableKind.MAILBOX]: decodeMailboxEvent,
};

/** One row an event, in the same order. */
export function mapEventToTableFormat<Kind extends EventTableKind>(
  events: readonly Kinds[Kind]['event'][],
  kind: Kind,
): Kinds[Kind]['row'][] {
  const decode = DECODERS[kind];
  return decode ? events.map(decode) : [];
}

/**
 * The fields stand in the order of the export. Events of a standalone recording have the milliseconds that it counted, in
 * place of the time of day.
 */
function decodeBusEvent(event: RawMonitorEvent): BusEventRow {
  if (event.marker === NEW_CAPTURE_MARKER) return { ...newCaptureBusEvent };
  const standaloneMs = event.standaloneTimeMs ?? -1;
  const isRecorded = standaloneMs !== -1;
  const timestamp = isRecorded ? (event.timeMs ?? -1) : getFrameTime(event);
  const standaloneTimestamp = isRecorded ? String(standaloneMs) : 'N/A';
  if (event.marker === TRIGGER_MARKER) return { ...triggerBusEvent, timestamp, standaloneTimestamp };
  return {
    formatType: event.formatType,
    timestamp,
    standaloneTimestamp,
    frame: event.frameNum,
    direction: event.direction,
    access: event.access,
    nodePosition: String(getNodeNumber(event.nodeId)),
    nodeId: getNodeName(event.nodeName, event.nodeId),
    type: event.eventType,
    address: event.address,
    data: getData(event),
    message: event.message,
  };
}

function decodeSpiEvent(event: RawSpiEvent): SpiEventRow {
  if (event.marker === NEW_CAPTURE_MARKER) return { ...newCaptureSpiBusEvent };
  return {
    timestamp: getTunnelTime(event),
    frame: event.frameNum,
    tunnelName: event.tunnelName,
    tunnelNumber: event.tunnelNumber,
    tunnelLength: event.tunnelLength,
    source: event.tunnelType,
    command: event.commandType,
    nodeNumber: String(getNodeNumber(event.nodeNum)),
    nodeName: getNodeName(event.nodeName, event.nodeNum),
    targetSelect: event.targetSelect,
    dataLength: event.payloadLen,
    data: getPayload(event),
    message: event.message ?? '',
  };
}

function decodeEnetEvent(event: RawEnetEvent): EnetEventRow {
  if (event.marker === NEW_CAPTURE_MARKER) return { ...newCaptureEnetBusEvent };
  return {
    timestamp: getTunnelTime(event),
    frame: event.frameNum,
    tunnelName: event.tunnelName,
    tunnelLength: event.tunnelLength,
    tunnelMode: event.tunnelMode,
    commandStr: event.commandStr,
    nodeNumber: String(getNodeNumber(event.nodeNum)),
    nodeName: getNodeName(event.nodeName, event.nodeNum),
    payloadLen: event.payloadLen,
    data: getPayload(event),
    message: event.message ?? '',
  };
}

function decodeMailboxEvent(event: RawMailboxEvent): MailboxEventRow {
  if (event.marker === NEW_CAPTURE_MARKER) return { ...newCaptureMailboxBusEvent };
  return {
    timestamp: getTunnelTime(event),
    frame: event.frameNum,
    tunnelName: event.tunnelName,
    commandType: event.commandType,
    header: event.header,
    nodeNumber: String(getNodeNumber(event.nodeNum)),
    nodeName: getNodeName(event.nodeName, event.nodeNum),
    payloadLen: event.payloadLen,
    data: getPayload(event),
    message: event.message ?? '',
  };
}

/** The configuration log of an emulator whose log counts its time from `start`. */
export function mapLogEventsToTableFormat(log: EmulatorLog, functionId: FunctionId, start: Date): EmulatorLogRow[] {
  return log.transactions.map((transaction) => {
    const instant = new Date(start.getTime() + transaction.timeUs / 1000);
    const { address, periAddress } = getLogAddresses(transaction);
    return {
      functionId,
      logNum: transaction.logNum,
      date: getLocalDate(instant),
      timestamp: getLocalTimestamp(instant, transaction.timeUs % 1000),
      timeUs: transaction.timeUs,
      protocol: transaction.protocol,
      access: transaction.access,
      node: transaction.nodeName ?? getLogNode(transaction.nodeNum),
      nodePosition: transaction.nodeNum === undefined ? '--' : String(getNodeNumber(transaction.nodeNum)),
      type: transaction.destination,
      address,
      periAddress,
      bytes: transaction.numBytes,
      data: transaction.data.map((byte) => hex(byte, 2)).join(', '),
      status: transaction.retcode === undefined ? 'UNKNOWN' : (RegisterStateStrings[transaction.retcode] ?? ''),
    };
  });
}

function getLogAddresses({ destination, data, regName, regAddr, peripheralAddr }: EmulatorLogTransaction) {
  if (destination !== 'NODE') {
    const peripheral = `-- (${hex(peripheralAddr, 4)})`;
    return { address: peripheral, periAddress: peripheral };
  }
  return { address: data.length > 0 ? `${regName} (${hex(regAddr, 4)})` : '--', periAddress: '--' };
}

/** Unlike the event tables, the log calls the nodes 254 and 128 by their meaning alone. */
function getLogNode(nodeNum: number | undefined) {
  if (nodeNum === undefined) return '--';
  if (nodeNum === NO_NODE) return 'Unknown';
  if (nodeNum === 128) return 'Broadcast';
  return getShortNodeName(nodeNum);
}

/** Without an instant the time counts from the start of the capture. */
function getFrameTime({ timeMs, timeUs }: RawMonitorEvent) {
  if (timeMs !== undefined) return getLocalTimestamp(new Date(timeMs), timeUs % 1000);
  const ms = Math.floor(timeUs / 1000) % DAY_MS;
  return timeOfDay(
    Math.floor(ms / 3_600_000),
    Math.floor(ms / 60_000) % 60,
    Math.floor(ms / 1000) % 60,
    ms % 1000,
    timeUs % 1000,
  );
}

/** The SDK leaves out the time of some tunnel events. */
export function getTunnelTime({ timeMs = -1, timeUs = 0 }: { timeMs?: number; timeUs?: number }) {
  return getLocalTimestamp(new Date(timeMs), timeUs % 1000);
}

function getData({ data, dataValid, numDataDigits }: RawMonitorEvent) {
  if (dataValid !== 1) return '--';
  if (typeof data === 'number') return hex(data, numDataDigits);
  if (typeof data === 'string') return data;
  return Array.isArray(data) ? data.map((value) => hex(value, numDataDigits)).join(',') : '--';
}

function getPayload({ payload, payloadLen }: { payload?: number[] | string; payloadLen: number | string }) {
  if (typeof payloadLen !== 'number' || !(payloadLen > 0)) return '--';
  if (typeof payload === 'string') return payload;
  return Array.isArray(payload) ? payload.map((byte) => hex(byte)).join(',') : '--';
}

function getNodeName(name: string | undefined, nodeNum: number) {
  return name || getShortNodeName(nodeNum);
}

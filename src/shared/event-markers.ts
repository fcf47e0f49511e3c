/*
 * Supplies the placeholder records that mark a new capture among raw bus, SPI, Ethernet and
 * mailbox events. Each has the full shape of its event kind, so it fits into the same arrays;
 * `marker` and `message` set it apart, and the other fields are fillers. The display rows in
 * `events.ts` reuse the same message texts.
 */
import { MonitorEventMarker } from './enums';
import { NO_NODE } from './names';
import type { RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from './sdk-records';

/** Markers open a capture or tell of a trigger. Tables know their rows by these messages. */
export const NEW_EVENT_SESSION = 'Capture started';
export const TRIGGER_MSG = 'Trigger detected';
/** The message of the row that an empty event table shows. */
export const NO_EVENT_DATA = 'No event data available';

/** Also the pattern of a trigger's record. */
export const newCaptureEvent: Readonly<RawMonitorEvent> = {
  marker: MonitorEventMarker.NEW_CAPTURE_MARKER,
  formatType: 0,
  timeMs: 0,
  timeUs: 0,
  standaloneTimeMs: 0,
  standaloneTimeUs: 0,
  frameNum: 0,
  direction: '--',
  dataValid: 0,
  numDataDigits: 2,
  data: 0,
  address: '--',
  access: '',
  nodeName: '',
  eventType: '',
  nodeId: NO_NODE,
  message: NEW_EVENT_SESSION,
};

/**
 * `Readonly` is shallow and a spread copies only the reference, so copies share this `payload`
 * array unless given their own.
 */
export const newCaptureSpiEvent: Readonly<RawSpiEvent> = {
  marker: MonitorEventMarker.NEW_CAPTURE_MARKER,
  timeUs: 0,
  timeMs: 0,
  frameNum: 0,
  tunnelNumber: 0,
  tunnelName: '--',
  tunnelType: '--',
  targetSelect: 0,
  commandType: '--',
  nodeNum: 0,
  nodeName: '--',
  tunnelLength: 0,
  frameOffset: 0,
  payloadLen: 0,
  payload: [],
  message: NEW_EVENT_SESSION,
};

/**
 * `payloadLen` is text here but 0 in the SPI record: check `marker` before calculating with it.
 */
export const newCaptureEnetEvent: Readonly<RawEnetEvent> = {
  marker: MonitorEventMarker.NEW_CAPTURE_MARKER,
  timeUs: 0,
  timeMs: 0,
  frameNum: 0,
  tunnelName: '--',
  tunnelLength: 0,
  tunnelMode: '--',
  commandStr: '--',
  nodeNum: 0,
  nodeName: '--',
  payloadLen: '--',
  payload: [],
  message: NEW_EVENT_SESSION,
};

/**
 * `header` stays numeric, so its 0 alone does not identify a marker.
 */
export const newCaptureMailboxEvent: Readonly<RawMailboxEvent> = {
  marker: MonitorEventMarker.NEW_CAPTURE_MARKER,
  timeUs: 0,
  timeMs: 0,
  frameNum: 0,
  tunnelName: '--',
  commandType: '--',
  header: 0,
  nodeNum: 0,
  nodeName: '--',
  payloadLen: '--',
  payload: [],
  message: NEW_EVENT_SESSION,
};

import type { FunctionId } from './enums';
import { NEW_EVENT_SESSION, NO_EVENT_DATA, TRIGGER_MSG } from './event-markers';

/**
 * Rows of the event tables, and beside each kind the rows that are no events: markers, which open a capture or tell of a
 * trigger, and what an empty table shows. Those hold texts where events have numbers.
 */

export interface BusEventRow {
  /** Network generation of the event; 0 in marker rows. */
  formatType: number;
  /** Time of day, or plain milliseconds while a standalone recording is replayed. */
  timestamp: string | number;
  standaloneTimestamp: string;
  frame: number | string;
  direction: string;
  access: string;
  nodePosition: string;
  nodeId: string;
  type: string;
  address: string | number;
  data: string;
  message: string;
}

/** As a rule the first row of an export: the columns of a CSV file are its fields, in this order. */
export const newCaptureBusEvent: Readonly<BusEventRow> = {
  formatType: 0,
  timestamp: '',
  standaloneTimestamp: '',
  frame: '',
  direction: '',
  access: '',
  nodePosition: '',
  nodeId: '',
  type: '',
  address: '',
  data: '',
  message: NEW_EVENT_SESSION,
};

export const triggerBusEvent: Readonly<BusEventRow> = { ...newCaptureBusEvent, message: TRIGGER_MSG };

export const defaultBusEvents: BusEventRow[] = [
  {
    formatType: 0,
    timestamp: '0',
    standaloneTimestamp: '0',
    frame: '0',
    direction: '--',
    access: '--',
    nodePosition: '--',
    nodeId: '--',
    type: '--',
    address: '--',
    data: '--',
    message: NO_EVENT_DATA,
  },
];

/** What the empty tables of all tunnels have in common. */
const noTunnelEvent = {
  timestamp: '0',
  frame: '0',
  tunnelName: '--',
  nodeNumber: '--',
  nodeName: '--',
  data: '--',
  message: NO_EVENT_DATA,
};

export interface SpiEventRow {
  timestamp: string;
  frame: number | string;
  tunnelName: string;
  tunnelNumber: number | string;
  tunnelLength: number | string;
  source: string;
  command: string;
  nodeNumber: string;
  nodeName: string;
  targetSelect: number | string;
  dataLength: number | string;
  data: string;
  message: string;
}

export const newCaptureSpiBusEvent: Readonly<SpiEventRow> = {
  timestamp: '',
  frame: 0,
  tunnelName: '',
  tunnelNumber: '',
  tunnelLength: '',
  source: '',
  command: '',
  nodeNumber: '',
  nodeName: '',
  targetSelect: '',
  dataLength: '',
  data: '',
  message: NEW_EVENT_SESSION,
};

export const defaultSpiBusEvents: SpiEventRow[] = [
  {
    ...noTunnelEvent,
    tunnelNumber: '0',
    tunnelLength: '0',
    source: '--',
    command: '--',
    targetSelect: '--',
    dataLength: '--',
  },
];

export interface EnetEventRow {
  timestamp: string;
  frame: number | string;
  tunnelName: string;
  tunnelLength: number | string;
  tunnelMode: string;
  commandStr: string;
  nodeNumber: string;
  nodeName: string;
  payloadLen: number | string;
  data: string;
  message: string;
}

export const newCaptureEnetBusEvent: Readonly<EnetEventRow> = {
  timestamp: '',
  frame: 0,
  tunnelName: '',
  tunnelLength: '',
  tunnelMode: '',
  commandStr: '',
  nodeNumber: '',
  nodeName: '',
  payloadLen: '',
  data: '',
  message: NEW_EVENT_SESSION,
};

export const defaultEnetBusEvents: EnetEventRow[] = [
  { ...noTunnelEvent, tunnelLength: '0', tunnelMode: '--', commandStr: '--', payloadLen: '--' },
];

export interface MailboxEventRow {
  timestamp: string;
  frame: number | string;
  tunnelName: string;
  commandType: string;
  header: number;
  nodeNumber: string;
  nodeName: string;
  payloadLen: number | string;
  data: string;
  message: string;
}

export const newCaptureMailboxBusEvent: Readonly<MailboxEventRow> = {
  timestamp: '',
  frame: 0,
  tunnelName: '',
  commandType: '',
  header: 0,
  nodeNumber: '',
  nodeName: '',
  payloadLen: '',
  data: '',
  message: NEW_EVENT_SESSION,
};

export const defaultMailboxBusEvents: MailboxEventRow[] = [
  { ...noTunnelEvent, commandType: '--', header: 0, payloadLen: '--' },
];

/** One entry of an emulator's configuration log. */
export interface EmulatorLogRow {
  functionId: FunctionId;
  logNum: number;
  date: string | number;
  timestamp: string;
  timeUs: number;
  protocol: string;
  access: string;
  node: string;
  nodePosition: string;
  type: string;
  address: string;
  periAddress: string;
  bytes: number | string;
  data: string;
  status: string;
}

/** Counters over the bus events of a capture. */
export interface BusEventStatistics {
  EVENTFORMAT: number;
  TRIGGERS: number;
  NUMDISCOVERY: number;
  NUMBROADCAST: number;
  NUMREMOTEREGS: number;
  NUMI2COD: number;
  NUMIRQOD: number;
  SCFMISSES: number;
  SRFMISSES: number;
  HDCNTERRS: number;
  CRCERRS: number;
  ICRCERRS: number;
  IRQS: number;
  IRQNODES: number;
  NUMNODES: number;
  NODELIST: string[];
  NUMEVENTS: number;
  UPSRFERRORS: number;
  I2CERRORS: number;
  I2CNACK: number;
  IRQNACK: number;
  RETRY: number;
  SUBERROR: number;
  INVALIDCMD: number;
  UPHEADERCRC: number;
  UPPAYLOADCRC: number;
  UPINVALIDFRAME: number;
  DNMISSEDFRAME: number;
  DNHEADERCRC: number;
  DNPAYLOADCRC: number;
  DNINVALIDFRAME: number;
  UPFRAMEINVALIDCRC: number;
}

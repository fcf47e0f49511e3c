import type { FunctionId } from './enums';

/**
 * Rows of the event tables. The order of the fields is part of the export format: JSON keys and CSV columns follow it.
 * Marker and placeholder rows hold texts where event rows hold numbers.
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

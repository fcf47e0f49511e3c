import {
  type EmulatorType,
  type FileType,
  FunctionId,
  type InOutType,
  type PeriFileType,
  type PowerMode,
} from './enums';
import type {
  MacAddressFilter,
  MacStatistics,
  NetworkFileInfo,
  NetworkFileNode,
  RegisterAccess,
  SpiTransaction,
} from './sdk-records';
import type { PartNumber } from './transceivers';

/**
 * The project's settings of one emulator; they travel whole with the requests that concern it.
 * File locations may be relative to `projectBasePath`.
 */
export interface EmulatorSettings {
  projectBasePath: string;
  exportFileLocation: string;
  /** Register access sequence. */
  advancedRegisterFileLocation: string;
  /** Network configuration of an emulated main node. */
  datFileLocation: string;
  /** Register writes of an emulated sub node. */
  regsFileLocation: string;
  sinkAudioInterfaceFileLocation: string;
  sourceAudioInterfaceFileLocation: string;
  vexaTransceiver: PartNumber;
  emulatorType: EmulatorType;
  /** -1 for a main node. */
  emulatorNodeNumber: number;
  /** Selects the emulator in every call to the analyzer. */
  powerMode: PowerMode;
  /** `AudioTableType` texts. */
  audioChips: string[];
}

/** An emulator as a request names it: scripts send only what they know of it. */
export type EmulatorRequest = Partial<EmulatorSettings> & Pick<EmulatorSettings, 'powerMode'>;

export interface DatNodeInfo {
  nodeName: string;
  vendor: NetworkFileNode['vendor'];
  device: NetworkFileNode['device'];
  siRev: NetworkFileNode['siRev'];
  powerSrc: NetworkFileNode['pwrSrc'];
  powerCfg: NetworkFileNode['powerCfg'];
}

/** Summary of an emulated main node's network configuration file. */
export interface DatInfo {
  hostInfo: NetworkFileInfo['hostInfo'];
  discInfo: NetworkFileInfo['discoveryInfo'];
  faultInfo: NetworkFileInfo['faultInfo'];
  mainNodeAddress: number;
  nodeCount: number;
  mainInfo: DatNodeInfo;
  /** By position. */
  subInfo: DatNodeInfo[];
}

/** One data stream of the SPI data tunnel. */
export interface DataTunnelRow {
  functionId: FunctionId;
  streamId: number;
  name: string;
  /** "DOWN" or "UP"; "--" in the placeholder row. */
  direction: string;
  slotsUsed: number;
  /** The slot numbers, joined by ", ". */
  busSlot: string;
  type: string;
  dataRate: number;
}

/** What the table of data streams shows while there is nothing to list. */
export const defaultDataTunnels: DataTunnelRow[] = [
  {
    functionId: FunctionId.BusMonitor,
    streamId: -1,
    name: 'No data available',
    direction: '--',
    slotsUsed: 0,
    busSlot: '0',
    type: '--',
    dataRate: 0,
  },
];

/** What the emulated node has to do with the SPI data tunnel. */
export interface SpiTunnelInfo {
  retcode: number;
  /** "initiator", "responder" or "spectator"; "unknown" without a tunnel. */
  role: string;
  info: DataTunnelRow[];
}

/** Starts a transfer over the SPI data tunnel that the emulated node owns. */
export interface OwnerControl {
  nodeNum: number;
  /** Whether bytes that are read back go to `outFileName`. */
  outputType: InOutType;
  outFileName: string;
  inFileName: string;
  /** Whether the data to send stand in the transaction or in `inFileName`. */
  inputType: InOutType;
  fileType: FileType;
  transaction: SpiTransaction;
}

/** In bytes; `percent` is rounded. */
export interface TransferProgress {
  total: number;
  transferred: number;
  percent: number;
  remaining: number;
}

export function progressOf(total: number, transferred: number): TransferProgress {
  const percent = total > 0 ? Math.round((transferred * 100) / total) : 0;
  return { total, transferred, percent, remaining: total - transferred };
}

/** One row of an emulator's MAC address filter table. */
export interface EthernetAddressFilter extends MacAddressFilter {
  functionId: FunctionId;
  /** Empty for none. */
  mask: string;
}

/** A row to be written into the analyzer's table. */
export interface EthernetAddressFilterWrite extends EthernetAddressFilter {
  /** Position in the table. */
  filterIdx: number;
}

/** No frame yet, in either direction. */
export const defaultMacStatistics: Readonly<MacStatistics> = {
  numRxFrames: 0,
  numRxBroadcastFrames: 0,
  numRxMulticastFrames: 0,
  numRxUnicastFrames: 0,
  numRxCrcErrors: 0,
  numRxAlignmentErrors: 0,
  numRxOversizeErrors: 0,
  numRxUndersizeErrors: 0,
  numTxFrames: 0,
  numTxBroadcastFrames: 0,
  numTxMulticastFrames: 0,
  numTxUnicastFrames: 0,
  numRxDroppedHostFull: 0,
  numRxDroppedFiltered: 0,
};

export interface RegisterAddress {
  regAddr: number;
  /** Bits. */
  width: number;
}

export interface RegisterWrite extends RegisterAddress {
  value: number;
}

/** What became of one register access. */
export interface RegisterResult extends RegisterWrite {
  /** `RegisterStates`: 0 success, 1 error, 2 invalid address. None when the analyzer said nothing of the register. */
  status?: number;
}

/** A list of register results, as reads and writes answer it. */
export interface RegisterResults {
  numRegs: number;
  regInfo: RegisterResult[];
}

/** The end of a register access sequence; after a failure with the results up to there. */
export interface RegisterSequenceResult {
  rtn: number;
  accessInfo: { accessInfo: RegisterAccess[] };
}

/** Files of a peripheral command run: what was asked, and where the results went. */
export interface PeripheralFiles {
  fileType: PeriFileType;
  inFile: string;
  outFile: string;
}

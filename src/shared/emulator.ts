import type { EmulatorType, FileType, FunctionId, InOutType, PeriFileType, PowerMode } from './enums';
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

/** An emulator as a request names it: scripts send only the fields that they know. */
export type EmulatorRequest = Partial<EmulatorSettings>;

export interface DatHostInfo {
  interface: string;
  sampleRate: number;
  speed: number;
}

export interface DatDiscoveryInfo {
  mode: number;
  discStartDelayMs: number;
  reDiscWaitTimeMs: number;
  overrideSelfDisc: number;
  crossTalkFixEn: number;
}

export interface DatFaultInfo {
  lineFaultDiagEn: number;
  reDiscoveryEn: number;
  partialDiscoveryEn: number;
  numAttempts: number;
  discIntervalMs: number;
}

export interface DatNodeInfo {
  nodeName: string;
  vendor: number;
  device: string;
  siRev: number;
  powerSrc: string;
  powerCfg: string;
}

/** Summary of an emulated main node's network configuration file. */
export interface DatInfo {
  hostInfo: DatHostInfo;
  discInfo: DatDiscoveryInfo;
  faultInfo: DatFaultInfo;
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

/** What the emulated node has to do with the SPI data tunnel. */
export interface SpiTunnelInfo {
  retcode: number;
  /** "initiator", "responder" or "spectator"; "unknown" without a tunnel. */
  role: string;
  info: DataTunnelRow[];
}

/** Starts an emulated node as the responder of the SPI data tunnel. */
export interface ResponderControl {
  sdkPatternEn: number;
  patternLength: number;
  pattern: number[];
  /** Takes what the responder receives. */
  outFileName: string;
  fileType: FileType;
}

export interface SpiTransaction {
  /** "atomic", "full-duplex" or "bulk". */
  transactionMode: string;
  ssPeri: number;
  config: {
    /** 1 keeps the peripheral select asserted between the pieces of a transfer. */
    ssStayAsserted: number;
    /** "write" or "write-read". */
    writeMode: string;
  };
  numReadBytes: number;
  numWriteBytes: number;
  writeData: number[];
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

/** Ethernet tunnel of the emulated node. */
export interface EnetTunnelInfo {
  tunnelEnabled: boolean;
  tunnelName: string;
  tunnelMode: string;
  tunnelLength: number;
  role: string;
  spiInterface: string;
  dnOffset: number;
  upOffset: number;
}

/** One row of the MAC address filter table. */
export interface EthernetAddressFilter {
  functionId: FunctionId;
  /** Six pairs of hexadecimal digits, as typed or as the analyzer writes them. */
  macAddr: string;
  /** In the same form; empty for none. */
  mask: string;
  acceptFrames: number;
  enabled: number;
}

/** A row on its way to or from the analyzer's table. */
export interface EthernetAddressFilterWrite extends EthernetAddressFilter {
  /** Position in the table. */
  filterIdx: number;
}

export interface MacStatistics {
  numRxFrames: number;
  numRxBroadcastFrames: number;
  numRxMulticastFrames: number;
  numRxUnicastFrames: number;
  numRxCrcErrors: number;
  numRxAlignmentErrors: number;
  numRxOversizeErrors: number;
  numRxUndersizeErrors: number;
  numTxFrames: number;
  numTxBroadcastFrames: number;
  numTxMulticastFrames: number;
  numTxUnicastFrames: number;
  numRxDroppedHostFull: number;
  numRxDroppedFiltered: number;
}

/** As the analyzer gives them: numbers or decimal texts. */
export interface BridgeCounters {
  framesReceived: number | string;
  framesForwarded: number | string;
  framesDropped: number | string;
}

/** Frames that passed between the tunnel and the computer's Ethernet. */
export interface BridgeStatistics {
  ethernetToTunnel: BridgeCounters;
  tunnelToEthernet: BridgeCounters;
}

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
  /** `RegisterStates`: 0 success, 1 error, 2 invalid address. */
  status: number;
}

/** A list of register results, as reads and writes answer it. */
export interface RegisterResults {
  numRegs: number;
  regInfo: RegisterResult[];
}

/** One step of a register access sequence. */
export interface RegisterAccess extends RegisterWrite {
  power: PowerMode;
  /** -1 for the main node. */
  nodeNum: number;
  /** "read", "write", or the name of a delay step, whose `value` is in milliseconds. */
  accessType: string;
  status?: number;
}

/** I2C accesses to a peripheral behind a sub node. */
export interface PeripheralTransaction {
  power: PowerMode;
  nodeId: number;
  periAddress: number;
  numTransactions: number;
  transactions: { numWriteBytes: number; numReadBytes: number; writeBuffer: number[] }[];
}

/** Files of a peripheral command run: what was asked, and where the results went. */
export interface PeripheralFiles {
  fileType: PeriFileType;
  inFile: string;
  outFile: string;
}

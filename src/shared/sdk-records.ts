/**
 * Records exactly as the analyzer SDK takes and delivers them. Flags are 0 or 1, levels are dB, and a field marked
 * optional may be missing from an answer. What the analyzer says about itself stands in `device.ts`.
 */

import type { ReportedAudioProps, ReportedNetworkConfig } from './device';
import type {
  DiscStatusValues,
  EmulatorType,
  MonitorEventMarker,
  MonitorOperationModes,
  PersonalityModule,
  PortAudioFileType,
  PowerMode,
  streamTypes,
} from './enums';

export type Flag = 0 | 1;

// ---------------------------------------------------------------------------------------------- analyzer and versions

export interface ConnectAnswer {
  rc: number;
  extraInfo?: string;
  audioProps?: ReportedAudioProps;
  networkConfig?: ReportedNetworkConfig;
}

/** One piece of a firmware image. */
export interface FlashChunk {
  fileHandler: number;
  offset: number;
  seekOption: number;
  bytes: ArrayLike<number>;
}

/** Answer of the two checks of a network configuration file. */
export interface JsonValidity {
  isValid: boolean;
  errStr?: string;
}

// ------------------------------------------------------------------------------------------------------------ monitor

export interface MonitorPosition {
  position: number;
  mode: MonitorOperationModes;
}

export interface MonitorStartProps {
  hasMboxTunnels?: boolean;
  hasEnetTunnels?: boolean;
  hasSpiTunnels?: boolean;
  nJsonDnStream?: number;
  nJsonUpStream?: number;
}

export interface MonitorStartAnswer {
  rc: number;
  /** Present only when the monitor started with warnings, whatever `rc` says. */
  warnMsg?: string;
  hasProps?: boolean;
  props?: MonitorStartProps;
}

export interface MonitorStatusPayload {
  /** Result of the query, 0 = success. */
  result: number;
  /** 1 = the monitor runs. */
  status: Flag;
  bias: Flag;
  locked: Flag;
  valid?: Flag;
  upEn?: Flag;
  dnEn?: Flag;
  dataOnMonitorEn?: Flag;
}

export interface NodeNames {
  numNodes: number;
  mainName: string;
  subNames: string[];
}

/** Events of one stretch of a capture. */
export interface EventBlock<Event> {
  /** A new id for every capture. */
  sessionID: number;
  numEvents: number;
  /** Events that still wait in the analyzer. */
  pendingEvents: number;
  marker?: MonitorEventMarker;
  startTimeUs: number;
  startFrameNum: number;
  /** Bus events only. */
  standaloneTimeUs?: number;
  /** Tunnel events only. */
  retcode?: number;
  events?: Event[];
}

/** `marker` and `timeMs` are added on the way to the decoder. */
interface RawEvent {
  marker?: MonitorEventMarker;
  timeMs?: number;
  /** Microseconds from the start of the capture. */
  timeUs: number;
  frameNum: number;
}

export interface RawMonitorEvent extends RawEvent {
  /** Generation of the trace format, 1 or 2; 0 in markers. */
  formatType: number;
  standaloneTimeUs?: number;
  standaloneTimeMs?: number;
  direction: string;
  access: string;
  /** 255 main node, 128 broadcast, 254 unknown, else a sub node. */
  nodeId: number;
  nodeName?: string;
  eventType: string;
  address: string | number;
  dataValid: Flag;
  /** Hexadecimal digits of a data value. */
  numDataDigits?: number;
  data?: number | number[] | string;
  message: string;
}

export interface RawSpiEvent extends RawEvent {
  frameOffset: number;
  tunnelName: string;
  tunnelNumber: number;
  tunnelLength: number;
  /** "Owner" or "Responder". */
  tunnelType: string;
  commandType: string;
  nodeNum: number;
  nodeName?: string;
  targetSelect: number;
  payloadLen: number;
  payload?: number[] | string;
  message?: string;
}

export interface RawEnetEvent extends RawEvent {
  tunnelName: string;
  tunnelLength: number;
  tunnelMode: string;
  commandStr: string;
  nodeNum: number;
  nodeName?: string;
  /** "--" for an event without payload. */
  payloadLen: number | string;
  payload?: number[] | string;
  message?: string;
}

export interface RawMailboxEvent extends RawEvent {
  tunnelName: string;
  /** "Write" or "ACK". */
  commandType: string;
  /** 32 bits, unsigned. */
  header: number;
  nodeNum: number;
  nodeName?: string;
  payloadLen: number | string;
  payload?: number[] | string;
  message?: string;
}

// --------------------------------------------------------------------------------------------------- levels and routes

interface TimesUsed {
  TotalTimesUsed: number;
  TimesUsed: number;
}

/** What the analyzer uses a bus stream for. */
export interface AudioStreamUsedInfo {
  File: TimesUsed & { Channel: number[] };
  /** Channel 0 is the left one, 1 the right one; S/PDIF likewise. */
  Line: TimesUsed & { Channel: number[] };
  /** Rows (`streamId`) of streams of the other side. */
  Loopback: TimesUsed & { StreamId: number[] };
  SPDIF: TimesUsed & { Channel: number[] };
  Tone: TimesUsed & { ToneId: number[] };
  USB: TimesUsed & { Channel: number[] };
}

export interface MonitorSlot {
  /** The stream handle. */
  id: number;
  name: string;
  type: streamTypes;
  /** 1 = inside the monitor's measuring window; only such slots have levels. */
  windowed?: Flag;
  slotUsed: number;
  slotNum: number;
  slotSize?: number;
  streamUsed: AudioStreamUsedInfo;
  /** Among the streams that a standalone recording takes. */
  bmsaSaved?: Flag;
  dataAvailable?: Flag;
  enabled?: Flag;
  contribute?: Flag;
  passThrough?: Flag;
  consume?: Flag;
  first?: Flag;
  middle?: Flag;
  last?: Flag;
  i2sPort?: number;
  tunnelMode?: string;
  numParticipants?: number;
  participantNodes?: number[];
  /** kHz */
  sampleRate?: number;
  sourceNode?: number;
  destinationNodes?: number[];
  levelDB: number;
}

export interface MonitorAudioLevels {
  sessionID: number;
  dnSlot?: MonitorSlot[];
  upSlot?: MonitorSlot[];
}

export interface EmulatorSlot {
  /** The stream handle. */
  id: number;
  name: string;
  streamUsed: AudioStreamUsedInfo;
  /** 0 down, 1 up, 2 both. */
  direction: 0 | 1 | 2;
  channelNum: number;
  slotNum: number;
  slotSize: number;
  i2sPort?: number;
  sampleRateKHz: number;
  channelLevelDB: number;
}

export interface EmulatorAudioLevels {
  numChannels: number;
  slots: EmulatorSlot[];
}

/** In a loopback `streamId` is the sink's handle and `channelId` the source's; everywhere else a handle and a port channel. */
export interface AudioRoute {
  streamId: number;
  channelId: number;
}

/** Streams to connect: `routes` for a sink, `sources` for a source. */
export interface AudioControlRoutesInfo {
  numRoutes: number;
  routes: AudioRoute[];
  sources: AudioRoute[];
}

export interface AudioToneInfo {
  /** May count more than `streamId` lists: go by the list. */
  numStreams: number;
  /** Stream handles. */
  streamId: number[];
  numTones: number;
  toneId: number;
  /** `type`: 0 sine, 1 white noise, 2 pink noise; `amplitude`: hundredths of a dB; `frequency`: Hz. */
  tone: { type: number; index: number; amplitude: number; frequency: number }[];
}

export interface RecordingFile {
  fileName: string;
  fileType: PortAudioFileType;
  /** Hz */
  sampleRate: number;
}

export interface RecordingStreams {
  numStreams: number;
  /** Stream handles. */
  stream: number[];
}

/** `active` 255 = the SDK ended the recording by itself. */
export interface FileOutStatus {
  active: number;
}

export interface Playback {
  filePath: string;
  audioControl: { numStreams: number; stream: AudioRoute[] };
}

export interface PlaybackNotice {
  logLevel: number;
  message: string;
}

export interface FileInStatus {
  /** "stopped" = the playback has ended. */
  state: string;
  elapsedSeconds: number;
  durationSeconds: number;
}

// ----------------------------------------------------------------------------------------------- audio interface files

/** For the monitor `StreamId` is the bus slot and `Direction` counts; for an emulator it is the row in the list of its side. */
export interface InterfaceStream {
  StreamId: number;
  Direction?: string;
}

export interface InterfaceRoute {
  Streams?: { StreamInfo: InterfaceStream; ChannelList: number[] }[];
}

export interface InterfaceLine extends InterfaceRoute {
  Volume?: number;
}

export interface InterfaceFile {
  Streams?: (InterfaceStream & { Channel: number })[];
  Location?: string;
  /** Playback only. */
  Repeat?: boolean;
}

export interface InterfaceTone {
  ToneType: string;
  /** Hundredths of a dB. */
  Gain?: number;
  /** Hz */
  Freq?: number;
  ToneId?: number;
  StreamInfo: InterfaceStream[];
}

export interface InterfaceLoopback {
  From: InterfaceStream;
  To: InterfaceStream;
}

export interface SinkInterface {
  Line: InterfaceLine;
  SPDIF: InterfaceRoute;
  USB: InterfaceRoute;
  FileSave: InterfaceFile;
}

export interface SourceInterface {
  Line: InterfaceLine;
  SPDIF: InterfaceRoute;
  USB: InterfaceRoute;
  FileStream: InterfaceFile;
  Tone: InterfaceTone[];
  Loopback: InterfaceLoopback[];
}

/** Either side, as read from a file: any member may be missing. */
export type AudioInterface = Partial<SinkInterface & SourceInterface>;

/** `AudioInterfaces` is JSON text. */
export interface InterfaceApplyAnswer {
  rc: number;
  AudioInterfaces?: string;
}

/** An apply of both sides of an emulator. */
export interface InterfaceApplyBothAnswer {
  rc: number;
  'Output/Sink'?: { 'Output/Sink': string };
  'Input/Source'?: { 'Input/Source': string };
}

// ------------------------------------------------------------------------------------------------- standalone recording

export interface StandaloneInfo {
  schema: number;
  numSessions: number;
  /** Milliseconds as decimal text. */
  sessionsDuration: string[];
  error: {
    fullCard: boolean;
    maxSessionsReached: boolean;
    incompatibleCard: boolean;
    incorrectCardFormat: boolean;
    undetectedCard: boolean;
  };
}

export interface StandaloneSession {
  error: { powerOff: boolean; maxTriggersReached: boolean; maxDiscoveries: boolean };
  /** Milliseconds as decimal text. */
  triggers: { Start: string; End: string }[];
}

/** Handles of the streams that a standalone recording takes. */
export interface StandaloneStreams {
  upStream: number[];
  dnStream: number[];
  numUpStreams: number;
  numDnStreams: number;
}

// ------------------------------------------------------------------------------------------------------------ emulator

/** `power` is -1 on second-generation analyzers, `pm` on the first generation. */
export interface EmulatorStartInfo {
  /** Product id of the transceiver. */
  device: number;
  power: PowerMode | -1;
  pm: PersonalityModule | -1;
  subNode: number;
}

export interface NetworkFileNode {
  nodeName?: string;
  vendor: number | string;
  device: number | string;
  siRev: number | string;
  pwrSrc: number | string;
  powerCfg: number | string;
}

export interface NetworkFileInfo {
  /** 0 = not read yet: ask again. */
  nodeCount: number;
  mainInfo: NetworkFileNode;
  subNodes: NetworkFileNode[];
  hostInfo: { interface: number | string; sampleRate: number; speed: number };
  discoveryInfo: {
    mode: number | string;
    discStartDelayMs: number;
    reDiscWaitTimeMs: number;
    overrideSelfDisc: number | boolean;
    crossTalkFixEn: number | boolean;
  };
  faultInfo: {
    lineFaultDiagEn: number | boolean;
    reDiscoveryEn: number | boolean;
    partialDiscoveryEn: number | boolean;
    numAttempts: number;
    discIntervalMs: number;
  };
  mainNodeAddress: number;
}

export interface EmulatorStartAnswer {
  rc: number;
  /** Present = the emulator started, with warnings. */
  warnMsg?: string;
  props?: { datInfo?: NetworkFileInfo; nodeNames?: { mainName: string; subNames: string[] } };
}

export interface EmulatorStatus {
  /** Result of the query, 0 = success. */
  result: number;
  status: {
    retcode: number;
    active: Flag;
    discoveryStatus: DiscStatusValues;
    nodeNum: number;
    emulatorType: EmulatorType;
    /** Bits; the one of value 2 is the voltage warning. */
    warning?: number;
    txPins?: number;
    rxPins?: number;
    pdmPins?: number;
  };
  mainStatus?: {
    numDiscSubNodes: number;
    totalNodes: number;
    faultNodeNum: number;
    mainDevice: string;
    mainSiRev: number | string;
    mainPwr: number | string;
    errCode: number;
    lineFaultErr: number;
    hostInterface: number | string;
    discoveryRetry: number;
    discRetryCnt: number;
    SPIOverride: number;
    subDevices: unknown[];
  };
}

export interface EmulatorLogTransaction {
  logNum: number;
  timeUs: number;
  protocol: string;
  /** "READ" or "WRITE". */
  access: string;
  /** 255 main node, 254 unknown, 128 broadcast, else a sub node. */
  nodeNum?: number;
  /** Shown whenever it is there, even empty. */
  nodeName?: string;
  /** "NODE" for a node's register, anything else a peripheral. */
  destination: string;
  regAddr: number;
  regName: string;
  peripheralAddr: number;
  numBytes: number;
  data: number[];
  retcode?: number;
}

export interface EmulatorLog {
  transactions: EmulatorLogTransaction[];
}

export interface EmulatorIrqs {
  numIrqs: number;
  /** `nodeNum` 254 or -2 = no node. */
  irqs: { type: number; nodeNum: number; count: number }[];
}

// ---------------------------------------------------------------------------------------------- registers, peripherals

export interface RegisterAccess {
  power: number;
  /** -1 main node, 0 and up a sub node. */
  nodeNum: number;
  /** "read", "write" or "** DELAY(ms) **". */
  accessType: string;
  regAddr: number;
  /** bits */
  width: number;
  /** 0 done, 1 error, 2 invalid address. */
  status?: number;
  /** Of a pause: its milliseconds. */
  value: number;
}

export interface PeripheralTransaction {
  power: number;
  nodeId: number;
  periAddress: number;
  numTransactions: number;
  transactions: { numWriteBytes: number; numReadBytes: number; writeBuffer: number[] }[];
}

// ------------------------------------------------------------------------------------------------------------- tunnels

export interface SpiInstance {
  tunnelEn: number | boolean;
  /** "initiator", "responder" or "spectator". */
  tunnelType: string;
  numDownSlots: number;
  numUpSlots: number;
  /** First bus slot of each direction. */
  downOffset: number;
  upOffset: number;
}

export interface SpiInfo {
  numSpi: number;
  spiInstances: SpiInstance[];
}

export interface SpiResponderControl {
  sdkPatternEn: number;
  patternLength: number;
  pattern: number[];
  outFileName: string;
  fileType: number;
}

export interface SpiTransaction {
  /** "atomic", "full-duplex" or "bulk". */
  transactionMode: string;
  ssPeri: number;
  /** `writeMode`: "write" or "write-read". */
  config: { ssStayAsserted: number; writeMode: string };
  numReadBytes: number;
  numWriteBytes: number;
  writeData: number[];
}

export interface SpiBytes {
  bytesRead: number;
  readData: number[];
}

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

export interface MacAddressFilter {
  macAddr: string;
  mask?: string;
  acceptFrames: Flag;
  enabled: Flag;
}

export interface MacAddressFilterWrite extends MacAddressFilter {
  functionId?: number;
  /** Table entry to write. */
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

/** Counters are numbers or decimal texts. */
export interface BridgeCounters {
  framesReceived: number | string;
  framesForwarded: number | string;
  framesDropped: number | string;
}

export interface BridgeStatistics {
  ethernetToTunnel: BridgeCounters;
  tunnelToEthernet: BridgeCounters;
}

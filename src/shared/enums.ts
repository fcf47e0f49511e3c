/** Numbers and texts that travel in messages, SDK calls, files and the event database: never renumber them. */

/** What a message, a store, a poller or a log row is about. Lists with one entry per emulator are indexed by the id less 1. */
export enum FunctionId {
  BusMonitor = 0,
  Emulator1 = 1,
  Emulator2 = 2,
  /** The monitor on the second module of a second-generation analyzer. */
  BusMonitor2 = 3,
  /** A status that belongs to no single function. */
  AllFunction = 4,
}

/** The analyzer's two module slots. */
export enum PersonalityModule {
  PM1 = 0,
  PM2 = 1,
}

/** Power class of an emulator and of a transceiver; emulator 1 is STANDARD, emulator 2 HIGH. */
export enum PowerMode {
  STANDARD = 0,
  HIGH = 1,
}

/** Analyzer hardware by the box type that it reports. */
export enum AnalyzerType {
  VexaA_10 = 1,
  VexaA_20 = 2,
  VexaA_20_MINI = 3,
  VexaA_UNKNOWN = 254,
}

/** Bus generation. */
export enum NetworkType {
  Vexa_10 = 1,
  Vexa_20 = 2,
  Vexa_UNKNOWN = 254,
}

/** Role of a node. ANY asks for the registers of every role, UNKNOWN is a role that could not be read. */
export enum EmulatorType {
  MAIN = 0,
  SUB = 1,
  UNKNOWN = 2,
  ANY = 3,
}

/** How an analyzer is reached. */
export enum EndpointType {
  ENDPOINT_TYPE_USB = 1,
  ENDPOINT_TYPE_TCP = 2,
}

export enum ResetAction {
  NO_RESET = 0,
  RESET_DEVICE = 1,
}

export enum IpMode {
  DYNAMIC = 'Dynamic',
  STATIC = 'Static',
}

/** The analyzer reports a finished address request with the text of the mode, not with "Success". */
export enum DhcpStatus {
  SUCCESS = 'Dynamic',
  INPROGRESS = 'In progress',
  FAILED = 'Failed',
}

/** From discovery on, attached to a network that runs already, or recording alone on the SD card. */
export enum MonitorOperationModes {
  QEL_ANALYZER_NORMAL = 0,
  QEL_ANALYZER_POST_DISCOVERY = 1,
  QEL_ANALYZER_STANDALONE = 2,
}

export enum DiscStatusValues {
  QEL_ANALYZER_DISCOVERY_SUCCESS = 0,
  QEL_ANALYZER_DISCOVERY_NOT_STARTED = 1,
  QEL_ANALYZER_DISCOVERY_IN_PROGRESS = 2,
  QEL_ANALYZER_DISCOVERY_FAILED = 3,
}

/** What a block of raw events begins with. */
export enum MonitorEventMarker {
  NO_MARKER = 0,
  NEW_CAPTURE_MARKER = 1,
  TRIGGER_MARKER = 2,
}

export enum ControlConstants {
  QEL_ANALYZER_CONTROL_START = 0,
  QEL_ANALYZER_CONTROL_STOP = 1,
}

/** Where a sink sends its audio. */
export enum RouteTypes {
  LINE_IN_OUT = 0,
  SPDIF = 1,
  USB = 2,
  FILE = 3,
  BMSA = 4,
  HIGHEST = BMSA,
}

/** Sink and source, each under two names. */
export enum AudioDirection {
  INPUT = 0,
  SINK = INPUT,
  OUTPUT = 1,
  SOURCE = OUTPUT,
}

export enum AudioFunctionType {
  SinkAudioData = 0,
  SourceAudioData = 1,
  SinkAndSource = 2,
}

export enum streamTypes {
  AUDIO = 'Audio',
  DATA = 'Data',
  ETHERNET = 'Ethernet',
  MAILBOX = 'Mailbox',
  UNKNOWN = 'Unknown',
}

export enum PortAudioFileType {
  RAW = 0,
  WAV = 1,
  CSV = 2,
}

/** Numbers that the page sends with a line for the host's log. */
export enum LogLevels {
  ERROR = 0,
  WARN = 1,
  INFO = 2,
  VERBOSE = 3,
  DEBUG = 4,
  SILLY = 5,
}

export enum PeriFileType {
  XML = 0,
  JSON = 1,
}

/** Files of the SPI tunnels: text or bytes. */
export enum FileType {
  DAT = 0,
  BIN = 1,
}

export enum InOutType {
  TEXT = 0,
  FILE = 1,
}

export enum EventTableKind {
  MONITOR_EVENT = 0,
  SPI = 1,
  ENET = 2,
  MAILBOX = 3,
}

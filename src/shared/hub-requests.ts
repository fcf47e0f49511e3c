import type { AudioStreamFileInfo } from './audio';
import type { Device, DeviceDisconnectError, DeviceDisconnectRequest, DeviceProps, VersionInfo } from './device';
import type {
  EmulatorRequest,
  EthernetAddressFilterWrite,
  OwnerControl,
  RegisterAddress,
  RegisterSequenceResult,
  RegisterWrite,
} from './emulator';
import type {
  AnalyzerType,
  AudioFunctionType,
  ControlConstants,
  EmulatorType,
  FunctionId,
  NetworkType,
  PeriFileType,
  PersonalityModule,
  PowerMode,
  ResetAction,
} from './enums';
import type { Preferences } from './preferences';
import type { MonitorSettings, NamePreferences, ProjectRequest } from './project';
import type {
  AudioControlRoutesInfo,
  AudioToneInfo,
  PeripheralTransaction,
  RegisterAccess,
  SpiResponderControl,
} from './sdk-records';

/** An argument that may be left out. One that is missing before another argument arrives as null. */
type Maybe<Value> = Value | null | undefined;

/** `isRest`, the last argument of many requests, is true for a script; the window then stays silent about a failure. */
export interface HubRequests {
  SET_NODE_NAME_PREFERENCES: [preferences: NamePreferences];
  VEXA_ANALYZER_TRACE: [tracingLevel: number, sdkLogFile: string, dbLogFile: string];
  /** `append` 0 begins the trace file anew, 1 goes on with it. */
  VEXAA2_SDK_SET_SDK_TRACE_WITH_APPEND: [
    tracingLevel: number,
    sdkLogFile: string,
    append: number,
    dbLogFile?: Maybe<string>,
  ];

  // Analyzer
  VEXA_ANALYZER_DEVICE_FIND: [];
  VEXA_ANALYZER_DEVICE_CONNECT: [device: Device];
  VEXA_ANALYZER_DEVICE_FORCE_CONNECT: [device: Device];
  /** An empty serial number takes the first analyzer found. */
  API_COMMON_DEVICE_CONNECT: [serial: string];
  VEXA_ANALYZER_DEVICE_DISCONNECT: [request: DeviceDisconnectRequest];
  VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET: [
    analyzerType: AnalyzerType,
    sampleRateHz: number,
    usbResolution: number,
    resetAfterSet: ResetAction,
  ];
  VEXA_ANALYZER_DEVICE_ALL_PROPS_SET: [analyzerType: AnalyzerType, allProps: DeviceProps, reset: ResetAction];
  VEXA_ANALYZER_DEVICE_VERSIONS: [appPath: string, deviceConnected?: Maybe<boolean>];
  VEXA_ANALYZER_DEVICE_RESET: [device: Device];
  /** For whoever joins: what runs already. */
  VEXA_ANALYZER_DEVICE_SESSION: [];
  UPDATE_FIRMWARE_DOWNLOAD: [fwPath: string];
  UPDATE_FIRMWARE_DOWNLOAD_CANCEL: [];

  // Monitor
  VEXA_ANALYZER_MONITOR_FULL_START: [
    id: FunctionId,
    monitor: MonitorSettings,
    networkType: NetworkType,
    isRest?: Maybe<boolean>,
  ];
  VEXA_ANALYZER_MONITOR_FULL_STOP: [id: FunctionId, pm: PersonalityModule, isRest?: Maybe<boolean>];
  VEXA_ANALYZER_MONITOR_RESET: [mode: number];
  VEXA_ANALYZER_MONITOR_IS_JSON_VALID: [cfgFilePath: string, id: FunctionId, pm: PersonalityModule];
  VEXA_ANALYZER_NODE_NAMES_GET: [cfgFilePath: string, id: FunctionId];

  // Standalone recording; sessions count from 0, -1 is none
  VEXA_ANALYZER_BMSA_ENABLE: [pm: PersonalityModule, isRest?: Maybe<boolean>];
  VEXA_ANALYZER_BMSA_DISABLE: [pm: PersonalityModule, isRest?: Maybe<boolean>];
  VEXA_ANALYZER_BMSA_SESSION_CONNECT: [pm: PersonalityModule, newSession: number, oldSession: number];
  VEXA_ANALYZER_BMSA_SESSION_DISCONNECT: [pm: PersonalityModule, isRest?: Maybe<boolean>];
  VEXA_ANALYZER_BMSA_SD_CARD_CLEAR: [pm: PersonalityModule, isStandalone: boolean];
  VEXA_ANALYZER_BMSA_CONTROL_START: [
    pm: PersonalityModule,
    timeMs: number,
    networkType: NetworkType,
    isRest?: Maybe<boolean>,
  ];
  VEXA_ANALYZER_BMSA_CONTROL_STOP: [pm: PersonalityModule, networkType: NetworkType, isRest?: Maybe<boolean>];
  VEXA_ANALYZER_BMSA_SETUP: [
    pm: PersonalityModule,
    upStreams: number[],
    dnStreams: number[],
    numUpStreams: number,
    numDnStreams: number,
  ];

  // Emulators
  VEXA_ANALYZER_EMULATOR_CONNECT: [
    analyzerType: AnalyzerType,
    id: FunctionId,
    emulator: EmulatorRequest,
    logEnabled: boolean,
    isRest?: Maybe<boolean>,
  ];
  VEXA_ANALYZER_EMULATOR_DISCONNECT: [id: FunctionId, emulator: EmulatorRequest, isRest?: Maybe<boolean>];
  VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH: [id: FunctionId, emulator: EmulatorRequest];
  VEXA_ANALYZER_EMULATOR_IS_JSON_VALID: [
    cfgFilePath: string,
    id: FunctionId,
    pm: PersonalityModule,
    emulatedNode: number,
  ];
  VEXA_ANALYZER_EMULATOR_LOG_START: [id: FunctionId];
  VEXA_ANALYZER_EMULATOR_LOG_STOP: [id: FunctionId];

  // Registers and peripherals; node -1 is the main node
  VEXA_ANALYZER_DEVICE_GET_REGISTERS: [
    id: FunctionId,
    emulator: EmulatorRequest,
    nodeNum: number,
    regs: RegisterAddress[],
  ];
  VEXA_ANALYZER_DEVICE_SET_REGISTERS: [
    id: FunctionId,
    emulator: EmulatorRequest,
    nodeNum: number,
    regs: RegisterWrite[],
  ];
  /** `firstGlbIdx` comes back with the answer: the place of the first access in the caller's list. */
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS: [
    id: FunctionId,
    emulator: EmulatorRequest,
    regs: RegisterAccess[],
    firstGlbIdx: number,
    isRest?: Maybe<boolean>,
  ];
  VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION: [transaction: PeripheralTransaction];
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START: [
    id: FunctionId,
    fileType: PeriFileType,
    node: number,
    inFile: string,
    outFile: string,
  ];

  // Tunnels
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START: [id: FunctionId, emulator: EmulatorRequest, control: SpiResponderControl];
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP: [id: FunctionId, emulator: EmulatorRequest];
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_START: [id: FunctionId, emulator: EmulatorRequest, control: OwnerControl];
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP: [id: FunctionId, emulator: EmulatorRequest];
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ: [pm: PersonalityModule, id: FunctionId];
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE: [
    pm: PersonalityModule,
    id: FunctionId,
    rows: EthernetAddressFilterWrite[],
  ];
  VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH: [pm: PersonalityModule, id: FunctionId];
  VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING: [pm: PersonalityModule, id: FunctionId];
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING: [pm: PersonalityModule, id: FunctionId];

  // Audio; routes have the numbers of `RouteTypes`, loopbacks 3, -1 is none; the monitor names no emulator
  VEXA_ANALYZER_AUDIO_CONTROL: [
    id: FunctionId,
    pm: PersonalityModule,
    side: AudioFunctionType,
    mode: ControlConstants,
    control: AudioControlRoutesInfo,
    routeType: number,
    routeStarted: boolean,
    runningRoute: number,
    volume: number,
    emulator?: Maybe<EmulatorRequest>,
  ];
  VEXA_ANALYZER_AUDIO_CONTROL_GAIN: [
    id: FunctionId,
    pm: PersonalityModule,
    side: AudioFunctionType,
    routeType: number,
    volume: number,
    emulator?: Maybe<EmulatorRequest>,
  ];
  VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK: [
    id: FunctionId,
    side: AudioFunctionType,
    mode: ControlConstants,
    control: AudioControlRoutesInfo,
    routeType: number,
    routeStarted: boolean,
    runningRoute: number,
    gain: number,
    emulator: EmulatorRequest,
  ];
  /** `enable` of the file stream starts or stops it. */
  VEXA_ANALYZER_AUDIO_DATA_CONTROL: [
    id: FunctionId,
    pm: PersonalityModule,
    side: AudioFunctionType,
    fileStream: AudioStreamFileInfo,
  ];
  VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE: [
    id: FunctionId,
    mode: ControlConstants,
    toneInfo: AudioToneInfo,
    toneIdx: number,
    emulator: EmulatorRequest,
  ];
  VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATE: [
    id: FunctionId,
    toneInfo: AudioToneInfo,
    toneIdx: number,
    emulator: EmulatorRequest,
  ];
  VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE: [id: FunctionId, toneId: number, emulator: EmulatorRequest];
  VEXA_ANALYZER_AUDIO_INTERFACE_APPLY: [
    id: FunctionId,
    pm: PersonalityModule,
    side: AudioFunctionType,
    inFilename: string,
    outFilename: string,
  ];
  /** `userPath` is the file as the user names it; it comes back with the answer. */
  VEXA_ANALYZER_AUDIO_INTERFACE_SAVE: [
    id: FunctionId,
    pm: PersonalityModule,
    side: AudioFunctionType,
    inFilename: string,
    outFilename: string,
    userPath: string,
  ];
  VEXA_ANALYZER_AUDIO_INTERFACE_STOP: [id: FunctionId, pm: PersonalityModule, side: AudioFunctionType];

  // Passed on to the event database
  VEXA_ANALYZER_DBASE_EVENT_DELETE: [];
  VEXA_ANALYZER_DBASE_SPI_EVENT_DELETE: [];
  VEXA_ANALYZER_DBASE_ENET_EVENT_DELETE: [];
  VEXA_ANALYZER_DBASE_MAILBOX_EVENT_DELETE: [];
  VEXA_ANALYZER_DBASE_LOG_DELETE: [id: FunctionId];
  VEXA_ANALYZER_DBASE_EVENT_EXPORT: BusEventExport;
  VEXA_ANALYZER_DBASE_SPI_EVENT_EXPORT: TunnelEventExport;
  VEXA_ANALYZER_DBASE_ENET_EVENT_EXPORT: TunnelEventExport;
  VEXA_ANALYZER_DBASE_MAILBOX_EVENT_EXPORT: TunnelEventExport;
  VEXA_ANALYZER_DBASE_LOG_EXPORT: LogExport;

  // Answers of the event database, passed on to the window
  DATABASE_CONTENT_EXPORT_EVENT_RESULT: ExportResult;
  DATABASE_CONTENT_EXPORT_MONITOR_SPI_EVENT_RESULT: ExportResult;
  DATABASE_CONTENT_EXPORT_MONITOR_ENET_EVENT_RESULT: ExportResult;
  DATABASE_CONTENT_EXPORT_MONITOR_MAILBOX_EVENT_RESULT: ExportResult;
  DATABASE_CONTENT_EXPORT_LOG_RESULT: ExportResult;

  // Between scripts and the window
  VEXA_ANALYZER_REGS_FILE_LOAD: [id: FunctionId, sequencePath: string];
  VEXA_ANALYZER_REGS_FILE_LOADED: [rc: number, id?: FunctionId];
  VEXA_ANALYZER_REGS_FILE_NOT_LOADED: SequenceFailure;
  VEXA_ANALYZER_REGS_FILE_APPLY: [id: FunctionId];
  VEXA_ANALYZER_REGS_FILE_APPLIED: [rc: number];
  VEXA_ANALYZER_REGS_FILE_NOT_APPLIED: SequenceFailure;
  VEXA_ANALYZER_REGS_FILE_SAVE: [id: FunctionId, outPath: string];
  VEXA_ANALYZER_REGS_FILE_SAVED: [rc: number, id?: FunctionId];
  VEXA_ANALYZER_REGS_FILE_NOT_SAVED: SequenceFailure;
  API_UI_PROJECT: [request: ProjectRequest];
  API_UI_PROJECT_SAVE: [request?: Maybe<ProjectRequest>];
  /** `HOME` and the other page ids. */
  API_UI_LOAD: [page: string];
  /** Whether the window has done what was asked of it before, or is asking its user something: then it is ready. */
  API_UI_AWAIT: [question: string];
  /**
   * With the text of the question; not done is what stands still until the user has answered. `failure` tells why the
   * project was not opened, created or saved as the last script before the question wanted.
   */
  API_UI_READY: [question: string, isDone: boolean, failure?: Maybe<string>];
  API_COMMON_NETWORK_POSITION: [mainNodes: number[], subNodes: number[], monitorNodes: number[]];
  API_COMMON_BUS_CONFIG: BusConfiguration;
}

export type BusEventExport = [
  prefs: Preferences,
  projectName: string,
  id: FunctionId,
  networkType: NetworkType,
  analyzerType: AnalyzerType,
  pm: PersonalityModule,
];

export type TunnelEventExport = [
  prefs: Preferences,
  projectName: string,
  id: FunctionId,
  analyzerType: AnalyzerType,
  pm: PersonalityModule,
];

export type LogExport = [prefs: Preferences, projectName: string, id: FunctionId, analyzerType: AnalyzerType];

/** The text says why a "Failure" happened, or what a file lacks that has been written. */
export type ExportResult = [id: FunctionId, status: 'Success' | 'Failure', text?: Maybe<string>];

/** One that passes says nothing against the request, which may be tried again later. */
export type SequenceFailure = [
  rc: number | RegisterSequenceResult,
  id: FunctionId,
  message: string,
  isPassing?: boolean,
];

/** `deviceNum` is the product id of the transceiver. */
export type BusConfiguration = [powerMode: PowerMode, deviceNum: number, nodeType: EmulatorType, busConfigPath: string];

/** Answers to the requests that take one straight back. */
export interface HubAcknowledgements {
  VEXA_ANALYZER_DEVICE_DISCONNECT: { success: true; rc: number } | ({ success: false } & DeviceDisconnectError);
  VEXA_ANALYZER_DEVICE_VERSIONS: VersionInfo;
}

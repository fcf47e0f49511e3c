import type {
  AudioFileControlResult,
  AudioLevelsPayload,
  AudioRouteError,
  AudioRouteResult,
  AudioStreamFileInfo,
  EmulatorLevelsPayload,
  MonitorLevelsPayload,
  ToneControlResult,
} from './audio';
import type {
  Device,
  DeviceConnectError,
  DeviceConnectResult,
  DeviceDisconnectError,
  DeviceProps,
  PropsSetResult,
  ReportedNetworkConfig,
  VersionInfo,
} from './device';
import type {
  DatInfo,
  EmulatorRequest,
  EthernetAddressFilter,
  EthernetAddressFilterWrite,
  PeripheralFiles,
  RegisterResults,
  RegisterSequenceResult,
  SpiTunnelInfo,
  TransferProgress,
} from './emulator';
import type {
  AnalyzerType,
  AudioFunctionType,
  FunctionId,
  InOutType,
  NetworkType,
  PersonalityModule,
  ResetAction,
} from './enums';
import type { BusEventRow, EmulatorLogRow, EnetEventRow, MailboxEventRow, SpiEventRow } from './events';
import type {
  BusConfiguration,
  BusEventExport,
  ExportResult,
  HubRequests,
  LogExport,
  SequenceFailure,
  TunnelEventExport,
} from './hub-requests';
import type { MonitorSettings } from './project';
import type {
  AudioInterface,
  AudioToneInfo,
  BridgeStatistics,
  EmulatorIrqs,
  EmulatorStartAnswer,
  EmulatorStatus,
  EnetTunnelInfo,
  MacStatistics,
  MonitorStartAnswer,
  MonitorStatusPayload,
  NodeNames,
  RawEnetEvent,
  RawMailboxEvent,
  RawMonitorEvent,
  RawSpiEvent,
  SpiResponderControl,
  StandaloneInfo,
  StandaloneSession,
} from './sdk-records';

/** What the hub sends. `code` and `rc` are `SDKCodes` values, `now` is the time of the request in ISO 8601. */
export interface HubReports {
  // Analyzer
  VEXA_ANALYZER_DEVICE_FOUND: [answer: { rtn: number; devices: Device[] }];
  VEXA_ANALYZER_DEVICE_NOT_FOUND: [code: number];
  API_COMMON_DEVICE_NOT_FOUND: [];
  VEXA_ANALYZER_DEVICE_VERSIONS_FOUND: [versions: VersionInfo];
  VEXA_ANALYZER_DEVICE_CONNECTED: [answer: Named & { rc: DeviceConnectResult; device: Device }];
  /** An earlier session goes on. */
  VEXA_ANALYZER_DEVICE_NOT_CONNECTED: [answer: Asked & { rc: DeviceConnectError; isRest: boolean }];
  /** The session has ended, whatever ended it, and with it all that ran: monitor, emulators, audio and transfers. */
  VEXA_ANALYZER_DEVICE_DISCONNECTED: [code: number, unplugged: boolean, isReset?: boolean];
  VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED: [error: Asked & DeviceDisconnectError, unplugged: boolean];
  VEXA_ANALYZER_DEVICE_SESSION_FOUND: [session: AnalyzerSession];
  VEXA_ANALYZER_DEVICE_RESETTING: [code: number];
  VEXA_ANALYZER_DEVICE_NOT_RESET: [code: number];
  VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS: [
    answer: { rc: PropsSetResult; resetAfterSet: ResetAction; sampleRateHz: number; usbResolution: number },
  ];
  VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_FAILURE: [code: number];
  VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS: [
    answer: { rc: PropsSetResult; resetAfterSet: ResetAction; allProps: DeviceProps },
  ];
  VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE: [code: number];
  VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND: [cpu: number];
  /** True: the analyzer is gone. False: this reading failed. 0: the SDK refuses to read, and no reading follows. */
  VEXA_ANALYZER_DEVICE_CPU_USAGE_NOT_FOUND: [deviceDisconnected: boolean | 0];
  VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS: [
    answer: { data: { rtn: number; config: Partial<ReportedNetworkConfig> } },
  ];
  VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_FAILURE: [answer: { rc: number }];
  UPDATE_FIRMWARE_DOWNLOADING: [progress: TransferProgress];
  UPDATE_FIRMWARE_DOWNLOAD_COMMIT: [];
  UPDATE_FIRMWARE_DOWNLOADED: [progress: TransferProgress];
  UPDATE_FIRMWARE_ERROR: [message: string];
  UPDATE_FIRMWARE_DOWNLOAD_CANCELED: [progress: TransferProgress];

  // Monitor
  VEXA_ANALYZER_MONITOR_FULL_STARTED: [
    answer: Named &
      Asked & { rc: number | MonitorStartAnswer; id: FunctionId; monitor: MonitorSettings; isRest?: boolean },
  ];
  VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED: [answer: RestOutcome];
  VEXA_ANALYZER_MONITOR_FULL_STOPPED: [answer: { rc: number; pm: PersonalityModule }];
  VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED: [answer: RestOutcome];
  VEXA_ANALYZER_MONITOR_RESETTING: [code: number];
  VEXA_ANALYZER_MONITOR_NOT_RESET: [code: number];
  VEXA_ANALYZER_MONITOR_IS_JSON_VALID_TRUE: [id: FunctionId, pm: PersonalityModule];
  VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE: [id: FunctionId, pm: PersonalityModule, error: string];
  VEXA_ANALYZER_NODE_NAMES_RETRIEVED: [answer: { rtn: number; names: NodeNames }, id: FunctionId];
  VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED: [id: FunctionId];
  VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS: [status: MonitorStatusPayload];
  /** The bare code says that the status was asked for in vain too often. */
  VEXA_ANALYZER_MONITOR_NOT_RETRIEVED_STATUS: [status: MonitorStatusPayload | number];
  VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED: [levels: MonitorLevelsPayload, pm: PersonalityModule];
  VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_SESSION_ID: [sessionId: number];
  VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED: [sessionId: number, rows: BusEventRow[]];
  VEXA_ANALYZER_MONITOR_EVENT_DATA_NOT_RETRIEVED: [code: number];
  VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RETRIEVED: [sessionId: number, rows: SpiEventRow[]];
  VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_NOT_RETRIEVED: [code: number];
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RETRIEVED: [sessionId: number, rows: EnetEventRow[]];
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_NOT_RETRIEVED: [code: number];
  VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RETRIEVED: [sessionId: number, rows: MailboxEventRow[]];
  VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_NOT_RETRIEVED: [code: number];
  VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW: [events: RawMonitorEvent[]];
  VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW: [events: RawSpiEvent[]];
  VEXA_ANALYZER_MONITOR_ENET_EVENT_DATA_RAW: [events: RawEnetEvent[]];
  VEXA_ANALYZER_MONITOR_MAILBOX_EVENT_DATA_RAW: [events: RawMailboxEvent[]];

  // Standalone recording; 0 stands for a card or session record that the analyzer did not give
  VEXA_ANALYZER_BMSA_ENABLED: [code: number, card: StandaloneInfo | 0];
  VEXA_ANALYZER_BMSA_NOT_ENABLED: [answer: RestOutcome & { bmsaErrors?: StandaloneInfo['error'] }];
  VEXA_ANALYZER_BMSA_DISABLED: [code: number];
  VEXA_ANALYZER_BMSA_NOT_DISABLED: [answer: RestOutcome];
  VEXA_ANALYZER_BMSA_SD_CARD_CLEARED: [code: number];
  VEXA_ANALYZER_BMSA_SD_CARD_NOT_CLEARED: [code: number];
  VEXA_ANALYZER_BMSA_SESSION_CONNECTED: [code: number, sessionNum: number, session: StandaloneSession | 0];
  VEXA_ANALYZER_BMSA_SESSION_NOT_CONNECTED: [answer: Asked & { sdkRtn: number }];
  VEXA_ANALYZER_BMSA_SESSION_DISCONNECTED: [code: number];
  /** The code is in `disconnectRc` when the disconnect belonged to clearing the card. */
  VEXA_ANALYZER_BMSA_SESSION_NOT_DISCONNECTED: [
    answer: RestOutcome | (Asked & { disconnectRc: number; isRest: boolean }),
  ];
  VEXA_ANALYZER_BMSA_CONTROL_STARTED: [code: number];
  VEXA_ANALYZER_BMSA_CONTROL_NOT_STARTED: [code: number];
  VEXA_ANALYZER_BMSA_CONTROL_STOPPED: [code: number];
  VEXA_ANALYZER_BMSA_CONTROL_NOT_STOPPED: [code: number];
  VEXA_ANALYZER_BMSA_SETUP_SUCCESS: [code: number];
  VEXA_ANALYZER_BMSA_SETUP_FAILED: [code: number];
  /** 0 at the end of the session. */
  VEXA_ANALYZER_BMSA_TIME_FOUND: [timeMs: number];

  // Emulators
  VEXA_ANALYZER_EMULATOR_CONNECTED: [
    answer: Named &
      Asked & {
        rc: number | EmulatorStartAnswer;
        id: FunctionId;
        emulator: EmulatorRequest;
        logEnabled: boolean;
      },
  ];
  VEXA_ANALYZER_EMULATOR_NOT_CONNECTED: [
    answer: Asked & { rc: number | EmulatorStartAnswer; id: FunctionId; isRest?: boolean },
  ];
  VEXA_ANALYZER_EMULATOR_DISCONNECTED: [answer: RestOutcome & { id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED: [answer: RestOutcome & { id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_STARTED: [id: FunctionId, code: number];
  VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH_NOT_STARTED: [id: FunctionId, code: number];
  VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_TRUE: [id: FunctionId];
  VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_FALSE: [id: FunctionId, error: string];
  VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS: [status: { id: FunctionId; state: EmulatorStatus }];
  /** Only `result` when the status was asked for in vain too often. */
  VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS: [
    status: { id: FunctionId; state: Partial<EmulatorStatus> & Pick<EmulatorStatus, 'result'> },
  ];
  VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED: [levels: EmulatorLevelsPayload, id: FunctionId];
  /** The log has been switched on or off while the emulator runs. */
  VEXA_ANALYZER_EMULATOR_LOG_START: HubRequests['VEXA_ANALYZER_EMULATOR_LOG_START'];
  VEXA_ANALYZER_EMULATOR_LOG_STOP: HubRequests['VEXA_ANALYZER_EMULATOR_LOG_STOP'];
  VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED: [answer: { events: EmulatorLogRow[]; id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_LOG_DATA_NOT_RETRIEVED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_LOG_TO_DATABASE: [rows: EmulatorLogRow[]];
  VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED: [
    answer: { emuIrqs: EmulatorIrqs; id: FunctionId; analyzerType?: AnalyzerType; networkType: NetworkType },
  ];
  VEXA_ANALYZER_EMULATOR_IRQS_NOT_RETRIEVED: [answer: Outcome & { analyzerType: AnalyzerType }];
  VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED: [id: FunctionId, datInfo: DatInfo];
  VEXA_ANALYZER_EMULATOR_DAT_INFO_NOT_OBTAINED: [id: FunctionId, code: number];

  // Registers and peripherals
  VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE: [answer: RegisterAnswer];
  VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE: [answer: Outcome & { nodeNum: number }];
  VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE: [answer: RegisterAnswer];
  VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE: [answer: Outcome & { nodeNum: number }];
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE: [
    id: FunctionId,
    isRest: boolean,
    answer: OfRun & { rc: RegisterSequenceResult; id: FunctionId; firstGlbIdx: number },
  ];
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE: [
    answer: OfRun & { rc: number | RegisterSequenceResult; id: FunctionId },
  ];
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ: [answer: RegisterAnswer & { emulator: EmulatorRequest }];
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_WRITE: [answer: RegisterAnswer & { emulator: EmulatorRequest }];
  VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS: [
    answer: { rc: number | RegisterSequenceResult; id: FunctionId; now: string; emulator: EmulatorRequest },
  ];
  VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE: [answer: { rc: { rtn: number; outTransaction: unknown } }];
  VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_NOT_DONE: [answer: { rc: number }];
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE: [answer: OfRun & Outcome & { input: PeripheralFiles }];
  VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE: [answer: OfRun & Outcome];

  // SPI tunnel
  VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED: [answer: { data: SpiTunnelInfo; id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_SPI_INFO_NOT_RETRIEVED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED: [answer: Outcome & { control: SpiResponderControl }];
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STARTED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STOPPED: [answer: Outcome];
  /** Sent when bytes begin or cease to come in. */
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_TRANSACTION: [receiving: boolean, id: FunctionId];
  VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_FINISHED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STARTED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOPPED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STOPPED: [answer: Outcome];
  /** `received` lists the bytes that were read back, `outputType` says where those of this transfer go. */
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION: [
    answer: { progress: TransferProgress; received: string; outputType: InOutType; id: FunctionId; now: string },
  ];
  /** The analyzer is ready for the next transfer. */
  VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED: [
    answer: { rc: number; id: FunctionId; progress: TransferProgress; err: string },
  ];

  // Ethernet tunnel
  VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED: [
    answer: { data: { retcode: number; enetInfo?: EnetTunnelInfo }; id: FunctionId },
  ];
  VEXA_ANALYZER_EMULATOR_ENET_PROPS_NOT_RETRIEVED: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS: [answer: Asked & { data: AddressFilterTable; id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE: [
    answer: Asked & { rc: number | AddressFilterTable; id: FunctionId },
  ];
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS: [
    answer: Asked & { data: { retcode: number; addressFilterTableRow: EthernetAddressFilterWrite[] }; id: FunctionId },
  ];
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_FAILURE: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS: [
    answer: { data: { retcode: number; macStatistics: MacStatistics }; id: FunctionId },
  ];
  VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_FAILURE: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS: [answer: { rtn: { retcode: number }; id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_FAILURE: [answer: Outcome];
  /** Bridging ended with a new discovery. */
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING: [pm: PersonalityModule, id: FunctionId];
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS: [answer: { rtn: { retcode: number }; id: FunctionId }];
  VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_FAILURE: [answer: Outcome];
  VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_SUCCESS: [
    answer: { data: { retcode: number; bridgeStats: BridgeStatistics }; id: FunctionId },
  ];
  VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_FAILURE: [answer: Outcome];

  // Audio; a stop is answered as started too, and the result says which it was
  VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED: [answer: RouteAnswer<AudioRouteResult>];
  VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED: [answer: RouteAnswer<AudioRouteError>];
  VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED: [answer: RouteAnswer<AudioRouteResult>];
  VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_NOT_STARTED: [answer: RouteAnswer<AudioRouteError>];
  VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED: [answer: RouteAnswer<AudioRouteResult>];
  VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED: [answer: RouteAnswer<AudioRouteError>];
  VEXA_ANALYZER_AUDIO_SINK_GAIN_SET: [answer: RouteAnswer<number> & { volume: number }];
  VEXA_ANALYZER_AUDIO_SINK_GAIN_NOT_SET: [answer: RouteAnswer<number>];
  VEXA_ANALYZER_AUDIO_SOURCE_GAIN_SET: [answer: RouteAnswer<number> & { volume: number }];
  VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET: [answer: RouteAnswer<number>];
  VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED: [answer: ToneAnswer & { rc: ToneControlResult }];
  VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED: [
    answer: { rc: number | ToneControlResult; toneIdx: number; id: FunctionId },
  ];
  VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATED: [answer: ToneAnswer & { rc: number }];
  VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_NOT_UPDATED: [answer: Outcome & { toneIdx: number }];
  /** `toneId` played it. */
  VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETED: [answer: { rc: ToneControlResult; id: FunctionId; toneId: number }];
  VEXA_ANALYZER_AUDIO_SOURCE_TONE_NOT_DELETED: [answer: { rc: number | ToneControlResult; id: FunctionId }];
  VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED: [answer: FileStreamAnswer<AudioFileControlResult> & RequestedFile];
  VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED: [answer: FileStreamAnswer<number>];
  /** Also sent, without `pm` and followed by false, when a playback has ended by itself. */
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED: [
    answer: Omit<FileStreamAnswer<AudioFileControlResult>, 'pm'> & { pm?: PersonalityModule } & RequestedFile,
    requested?: boolean,
  ];
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_NOT_STARTED: [answer: FileStreamAnswer<number>];
  VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE: [id: FunctionId, percent: number];
  /** A recording ended by itself: with code 0 because its file is full, else because it could not be written any more. */
  VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED: [id: FunctionId, code: number];
  VEXA_ANALYZER_AUDIO_INTERFACE_SAVED: [answer: RouteAnswer<number> & { outFilename: string; userPath: string }];
  VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED: [answer: RouteAnswer<number> & { outFilename: string }];
  /** A code other than 0 says that only a part of the file was applied. */
  VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED: [
    answer: RouteAnswer<number> & {
      audioInterface: AppliedAudioInterface;
      isAudioInterfaceEmpty: boolean;
      audioLevels: Partial<AudioLevelsPayload>;
      /** Where the analyzer tells what became of each entry. */
      outFilename?: string;
    },
  ];
  VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED: [
    answer: RouteAnswer<number> & {
      audioLevels: Record<string, never>;
      isAudioInterfaceEmpty: true;
      outFilename?: string;
    },
  ];
  VEXA_ANALYZER_AUDIO_INTERFACE_STOPPED: [answer: RouteAnswer<number> & { audioLevels: Partial<AudioLevelsPayload> }];
  VEXA_ANALYZER_AUDIO_INTERFACE_NOT_STOPPED: [answer: RouteAnswer<number>];

  // To the event database
  DATABASE_CONTENT_SETUP: [dbLogFile: string];
  DATABASE_CONTENT_EVENT_DELETE: [];
  DATABASE_CONTENT_SPI_EVENT_DELETE: [];
  DATABASE_CONTENT_ENET_EVENT_DELETE: [];
  DATABASE_CONTENT_MAILBOX_EVENT_DELETE: [];
  DATABASE_CONTENT_LOG_DELETE: [id: FunctionId];
  DATABASE_CONTENT_EVENT_EXPORT: BusEventExport;
  DATABASE_CONTENT_MONITOR_SPI_EVENT_EXPORT: TunnelEventExport;
  DATABASE_CONTENT_MONITOR_ENET_EVENT_EXPORT: TunnelEventExport;
  DATABASE_CONTENT_MONITOR_MAILBOX_EVENT_EXPORT: TunnelEventExport;
  DATABASE_CONTENT_LOG_EXPORT: LogExport;
  VEXA_ANALYZER_DBASE_EXPORT_EVENT_RESULT: ExportResult;
  VEXA_ANALYZER_DBASE_EXPORT_SPI_EVENT_RESULT: ExportResult;
  VEXA_ANALYZER_DBASE_EXPORT_ENET_EVENT_RESULT: ExportResult;
  VEXA_ANALYZER_DBASE_EXPORT_MAILBOX_EVENT_RESULT: ExportResult;
  VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT: ExportResult;

  // Between scripts and the window: passed on as they came, but of three answers only the code
  VEXA_ANALYZER_REGS_FILE_LOAD: HubRequests['VEXA_ANALYZER_REGS_FILE_LOAD'];
  VEXA_ANALYZER_REGS_FILE_LOADED: [rc: number];
  VEXA_ANALYZER_REGS_FILE_NOT_LOADED: SequenceFailure;
  VEXA_ANALYZER_REGS_FILE_APPLY: HubRequests['VEXA_ANALYZER_REGS_FILE_APPLY'];
  VEXA_ANALYZER_REGS_FILE_APPLIED: [rc: number];
  VEXA_ANALYZER_REGS_FILE_NOT_APPLIED: SequenceFailure;
  VEXA_ANALYZER_REGS_FILE_SAVE: HubRequests['VEXA_ANALYZER_REGS_FILE_SAVE'];
  VEXA_ANALYZER_REGS_FILE_SAVED: [rc: number];
  VEXA_ANALYZER_REGS_FILE_NOT_SAVED: SequenceFailure;
  API_UI_PROJECT: HubRequests['API_UI_PROJECT'];
  API_UI_PROJECT_SAVE: HubRequests['API_UI_PROJECT_SAVE'];
  API_UI_LOAD: HubRequests['API_UI_LOAD'];
  API_UI_AWAIT: HubRequests['API_UI_AWAIT'];
  API_UI_READY: HubRequests['API_UI_READY'];
  API_COMMON_NETWORK_POSITION: HubRequests['API_COMMON_NETWORK_POSITION'];
  API_COMMON_BUS_CONFIG_PATH: BusConfiguration;

  // No process sends these yet
  VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_FINISHED: unknown[];
  VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_ERROR: [id: FunctionId, error: string];
  VEXA_ANALYZER_BMSA_TIME_NOT_FOUND: unknown[];
}

/** All that runs, each part as everybody was told when it began. */
export interface AnalyzerSession {
  /**
   * Another one after each start of the service, which ends all that ran. For other programs: the window goes by the names of
   * what runs.
   */
  serviceRun: string;
  /** With its present network configuration. */
  device?: HubReports['VEXA_ANALYZER_DEVICE_CONNECTED'][0];
  monitor?: HubReports['VEXA_ANALYZER_MONITOR_FULL_STARTED'][0];
  /** In place of the monitor, while the mode is on. */
  standalone?: {
    card: StandaloneInfo | 0;
    connected?: { sessionNum: number; session: StandaloneSession | 0 };
    isPlaying: boolean;
  };
  emulators: HubReports['VEXA_ANALYZER_EMULATOR_CONNECTED'][0][];
  /** Routes, files, tones and loopbacks of everything that runs, as if they had come from an interface file. */
  audio: HubReports['VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED'][0][];
  /** How all else stands: what everybody was told last of each matter (`last-reports.ts`), oldest first. */
  reports: LastReport[];
}

/** A message as it was sent. */
export type LastReport = [event: string, ...args: unknown[]];

/** A connection, a capture or an emulator. Whoever was away for a while sees by its name whether it is still the same. */
interface Named {
  /** Another one for each, also when everything else is alike. */
  run: string;
}

/** `asked-by.ts` says whom each of these answers concerns. */
interface Asked {
  /** Socket id of the client that has asked, added by the hub. Without it the answer counts for everybody. */
  askedBy?: string;
}

interface Outcome extends Asked {
  rc: number;
  id: FunctionId;
}

/** The answer to something that an emulator does for a while. */
interface OfRun extends Asked {
  /** The emulator has ended since, and may have been started again: this is no answer to what it was asked then. */
  isOutdated?: true;
  /** The time of the request, which also tells the answer from the same one to an earlier request. */
  now: string;
}

interface RestOutcome extends Asked {
  rc: number;
  isRest?: boolean;
}

interface RegisterAnswer extends Asked {
  rc: { rtn: number; regInfo: RegisterResults };
  id: FunctionId;
  now: string;
  /** -1 for the main node. */
  nodeNum: number;
}

/** Empty after a failed read. */
interface AddressFilterTable {
  retcode: number;
  addressFilterTable: EthernetAddressFilter[];
}

interface RouteAnswer<Result> extends Asked {
  rc: Result;
  id: FunctionId;
  audioFunctionId: AudioFunctionType;
}

interface ToneAnswer extends Asked {
  id: FunctionId;
  /** As it was asked for; its `toneId` is the one until then. */
  toneInfo: AudioToneInfo;
  /** Where the client that has asked has it in its list. */
  toneIdx: number;
}

interface FileStreamAnswer<Result> extends RouteAnswer<Result> {
  pm: PersonalityModule;
}

interface RequestedFile {
  /** Missing where nobody has asked: the analyzer has ended it by itself. */
  fileStream?: AudioStreamFileInfo;
}

/** Both sides of an emulator come apart, everything else in one record. */
export type AppliedAudioInterface = AudioInterface | { sink: AudioInterface; source: AudioInterface };

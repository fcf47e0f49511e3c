import type { AnalyzerTypeInfo, Device, DeviceProps, HwVersionInfo, ReportedNetworkConfig } from '~/shared/device';
import type {
  AudioDirection,
  AudioFunctionType,
  ControlConstants,
  EndpointType,
  PeriFileType,
  PersonalityModule,
  PowerMode,
  ResetAction,
} from '~/shared/enums';
import type * as Records from '~/shared/sdk-records';

/**
 * An operation of the analyzer. The call answers at once with a code: 0 = accepted, any other `SDKCodes` value =
 * refused, and then `done` is never called. An accepted call is answered by `done` exactly once, never inside the
 * call, always on the event loop. Answers of calls that overlap may come in any order.
 */
export type Operation<Args extends unknown[], Answer extends unknown[]> = (
  done: (...answer: Answer) => void,
  ...args: Args
) => number;

/** Most operations answer with a status, 0 = success, and then what was asked for; a failure may bring no payload. */
type Asks<Args extends unknown[], Payload> = Operation<Args, [status: number, payload?: Payload]>;
type Does<Args extends unknown[]> = Operation<Args, [status: number]>;

/** Some answer with one value; its status, if it has one, is in there. */
type Returns<Args extends unknown[], Value> = Operation<Args, [value: Value]>;

/** Monitor calls choose by module, emulator calls by power mode: 0 is emulator 1, 1 is emulator 2. */
type Pm = [pm: PersonalityModule];
type Power = [powerMode: PowerMode];
type PmOrPower = [emulator: PersonalityModule | PowerMode];

export interface AnalyzerSdk {
  // Analyzer and versions
  vexaa2_sdk_device_find: Asks<[endpointType: EndpointType], Device[]>;
  vexaa2_sdk_device_connect_props: Returns<
    [device: Device, extended: boolean, force: boolean],
    number | Records.ConnectAnswer
  >;
  vexa_analyzer_device_disconnect: Does<[]>;
  vexaa2_sdk_device_reset: Does<[device: Device]>;
  vexaa2_sdk_device_network_config_get: Asks<[], ReportedNetworkConfig>;
  /** Answers whether the analyzer needs a reset before the new values hold. */
  vexaa2_sdk_device_audio_props_set: Asks<[sampleRateHz: number, usbResolution: number, reset: ResetAction], boolean>;
  vexaa2_sdk_device_all_props_set: Asks<[props: DeviceProps, reset: ResetAction], boolean>;
  vexa_analyzer_device_hw_version: Asks<[], HwVersionInfo>;
  vexaa2_sdk_analyzer_type: Asks<[], AnalyzerTypeInfo>;
  vexa_analyzer_device_fw_version: Returns<[], string>;
  /** Status 1: this reading failed. Any other failure: the analyzer is gone. */
  vexa_analyzer_device_cpu_usage: Asks<[], number>;
  vexa_analyzer_device_sdk_version_str(): string;
  vexa_analyzer_cpu_usage_set_trace_skip(readings: number): void;
  vexa_analyzer_device_sdk_trace(level: number, filePath: string): void;
  /** `append` 0 starts the file anew. */
  vexaa2_sdk_device_sdk_trace(level: number, filePath: string, append: number): void;
  vexaa2_sdk_set_json_name_preferences(
    monitorNode: boolean,
    monitorStream: boolean,
    emulatorNode: boolean,
    emulatorStream: boolean,
  ): number;

  // Flash
  vexa_analyzer_device_flash_lock: Does<[]>;
  vexa_analyzer_device_file_open: Asks<[component: number, file: number, flags: number], number>;
  vexa_analyzer_device_file_write: Does<[component: number, chunk: Records.FlashChunk]>;
  vexa_analyzer_device_file_close: Does<[component: number, fileHandle: number]>;
  vexa_analyzer_device_file_crc: Does<[component: number, file: number, image: ArrayLike<number>]>;
  vexa_analyzer_device_flash_write: Does<[]>;

  // Monitor
  vexaa2_sdk_monitor_start_props: Returns<
    [...Pm, position: Records.MonitorPosition, networkFile: string],
    number | Records.MonitorStartAnswer
  >;
  vexaa2_sdk_monitor_stop: Does<Pm>;
  /** With `standalone` 1 it erases the SD card. */
  vexa_analyzer_monitor_reset: Does<[mode: number, standalone?: number]>;
  vexaa2_sdk_monitor_status: Returns<Pm, Records.MonitorStatusPayload>;
  vexaa2_sdk_node_name_info_get: Asks<[networkFile: string], Records.NodeNames>;
  vexaa2_sdk_is_valid_json_monitor(pm: PersonalityModule, networkFile: string): Records.JsonValidity;
  vexaa2_sdk_monitor_audio_level: Asks<Pm, Records.MonitorAudioLevels>;
  vexaa2_sdk_monitor_log_get: Asks<[...Pm, most: number], Records.EventBlock<Records.RawMonitorEvent>[]>;
  vexaa2_sdk_monitor_spi_log_get: Asks<[...Pm, most: number], Records.EventBlock<Records.RawSpiEvent>[]>;
  vexaa2_sdk_monitor_enet_log_get: Asks<[...Pm, most: number], Records.EventBlock<Records.RawEnetEvent>[]>;
  vexaa2_sdk_monitor_mbox_log_get: Asks<[...Pm, most: number], Records.EventBlock<Records.RawMailboxEvent>[]>;
  vexaa2_sdk_monitor_audio_sink_start: Does<[...Pm, route: number, control: Records.AudioControlRoutesInfo]>;
  vexaa2_sdk_monitor_audio_sink_stop: Does<[...Pm, route: number]>;
  vexaa2_sdk_monitor_audio_sink_volume: Does<[...Pm, route: number, volume: number]>;
  vexaa2_sdk_monitor_audio_file_out_start: Does<
    [...Pm, file: Records.RecordingFile, streams: Records.RecordingStreams]
  >;
  vexaa2_sdk_monitor_audio_file_out_stop: Does<Pm>;
  vexaa2_sdk_monitor_audio_file_out_status: Asks<Pm, Records.FileOutStatus>;
  vexaa2_sdk_monitor_audio_interfaces_save: Does<[...Pm, interfaceFile: string]>;
  vexaa2_sdk_monitor_audio_interfaces_apply: Returns<
    [...Pm, interfaceFile: string, resultFile: string],
    Records.InterfaceApplyAnswer
  >;
  vexaa2_sdk_monitor_audio_interfaces_stop: Does<Pm>;

  // Standalone recording
  vexaa2_sdk_monitor_standalone_enable: Does<Pm>;
  vexaa2_sdk_monitor_standalone_disable: Does<Pm>;
  vexaa2_sdk_monitor_standalone_info: Asks<Pm, Records.StandaloneInfo>;
  vexaa2_sdk_monitor_standalone_connect: Asks<[...Pm, session: number], Records.StandaloneSession>;
  vexaa2_sdk_monitor_standalone_disconnect: Does<Pm>;
  vexaa2_sdk_monitor_standalone_control: Does<[...Pm, control: ControlConstants, timeMs: number]>;
  /** 0 or unreadable = end of the session. */
  vexaa2_sdk_monitor_standalone_time: Asks<Pm, number | string>;
  vexaa2_sdk_monitor_standalone_setup: Does<[...Pm, streams: Records.StandaloneStreams]>;

  // Emulator: life and logs
  vexaa2_sdk_emulator_main_start_props: Returns<
    [analyzerType: number, emulator: Records.EmulatorStartInfo, networkFile: string, log: number],
    number | Records.EmulatorStartAnswer
  >;
  vexaa2_sdk_emulator_sub_start_props: Returns<
    [analyzerType: number, emulator: Records.EmulatorStartInfo, networkFile: string, registerFile: string],
    number | Records.EmulatorStartAnswer
  >;
  vexaa2_sdk_emulator_stop: Does<Power>;
  vexaa2_sdk_emulator_main_enable_monitor_audio: Does<Power>;
  vexaa2_sdk_emulator_status: Returns<Power, Records.EmulatorStatus>;
  vexaa2_sdk_is_valid_json_emulator(pm: PersonalityModule, node: number, networkFile: string): Records.JsonValidity;
  vexaa2_sdk_emulator_network_file_info: Returns<Power, Records.NetworkFileInfo>;
  vexaa2_sdk_emulator_audio_level: Asks<[...Power, side: AudioDirection], Records.EmulatorAudioLevels>;
  /** Only what is new since the last call. */
  vexaa2_sdk_emulator_log_get: Asks<Power, Records.EmulatorLog>;
  vexaa2_sdk_emulator_log_control: Does<[...Power, control: ControlConstants]>;
  vexaa2_sdk_emulator_interrupt_count: Asks<Power, Records.EmulatorIrqs>;

  // Emulator: audio
  vexaa2_sdk_emulator_audio_sink_start: Does<[...Power, route: number, control: Records.AudioControlRoutesInfo]>;
  vexaa2_sdk_emulator_audio_sink_stop: Does<[...Power, route: number]>;
  vexaa2_sdk_emulator_audio_sink_volume: Does<[...Power, route: number, volume: number]>;
  /** Route 3 is a loopback. */
  vexaa2_sdk_emulator_audio_source_start: Does<[...Power, route: number, control: Records.AudioControlRoutesInfo]>;
  vexaa2_sdk_emulator_audio_source_stop: Does<[...Power, route: number]>;
  vexaa2_sdk_emulator_audio_source_volume: Does<[...Power, route: number, volume: number]>;
  /** Answers with the id of the new tone. */
  vexaa2_sdk_emulator_tone_start: Asks<[...Power, tone: Records.AudioToneInfo], number>;
  vexaa2_sdk_emulator_tone_update: Does<[...Power, tone: Records.AudioToneInfo]>;
  vexaa2_sdk_emulator_tone_stop: Does<[...Power, toneId: number]>;
  vexaa2_sdk_emulator_audio_file_out_start: Does<
    [...Power, file: Records.RecordingFile, streams: Records.RecordingStreams]
  >;
  vexaa2_sdk_emulator_audio_file_out_stop: Does<Power>;
  vexaa2_sdk_emulator_audio_file_out_status: Asks<Power, Records.FileOutStatus>;
  vexaa2_sdk_emulator_audio_file_in_wav_start: Operation<
    [...PmOrPower, playback: Records.Playback, repeat: number],
    [status: number, notice: Records.PlaybackNotice | undefined]
  >;
  vexaa2_sdk_emulator_audio_file_in_stop: Does<PmOrPower>;
  vexaa2_sdk_emulator_audio_file_in_status: Asks<Power, Records.FileInStatus>;
  /** `inputFile` "" = none. */
  vexaa2_sdk_emulator_audio_interfaces_save: Does<
    [...PmOrPower, side: AudioFunctionType, inputFile: string, outputFile: string]
  >;
  vexaa2_sdk_emulator_audio_interfaces_apply: Returns<
    [...PmOrPower, side: AudioFunctionType, interfaceFile: string, resultFile: string],
    Records.InterfaceApplyAnswer | Records.InterfaceApplyBothAnswer
  >;
  vexaa2_sdk_emulator_audio_interfaces_stop: Does<[...PmOrPower, side: AudioFunctionType]>;

  // Emulator: tunnels
  vexaa2_sdk_emulator_spi_info: Asks<Power, Records.SpiInfo>;
  /** A stop sends an empty record. */
  vexaa2_sdk_emulator_spi_responder_control: Does<
    [...PmOrPower, spi: number, control: ControlConstants, responder: Partial<Records.SpiResponderControl>]
  >;
  vexaa2_sdk_emulator_spi_responder_read: Asks<[...PmOrPower, spi: number, most: number], Records.SpiBytes>;
  /** A stop names no node. */
  vexaa2_sdk_emulator_spi_initiator_control: Does<
    [...PmOrPower, spi: number, control: ControlConstants, node?: number]
  >;
  vexaa2_sdk_emulator_spi_initiator_transaction: Asks<
    [...PmOrPower, spi: number, transaction: Records.SpiTransaction],
    Records.SpiBytes
  >;
  vexaa2_sdk_emulator_enet_info: Asks<Power, Records.EnetTunnelInfo>;
  vexaa2_sdk_emulator_enet_mac_addr_filter_table_read: Asks<Power, { addrFilters: Records.MacAddressFilter[] }>;
  /** Answers with the rows written. */
  vexaa2_sdk_emulator_enet_mac_addr_filter_table_write: Asks<
    [...PmOrPower, rows: Records.MacAddressFilterWrite[]],
    Records.MacAddressFilterWrite[]
  >;
  vexaa2_sdk_emulator_enet_mac_stats: Asks<PmOrPower, Records.MacStatistics>;
  vexaa2_sdk_emulator_enet_bridge_start: Does<PmOrPower>;
  vexaa2_sdk_emulator_enet_bridge_stop: Does<PmOrPower>;
  vexaa2_sdk_emulator_enet_bridge_stats: Asks<PmOrPower, Records.BridgeStatistics>;

  // Registers and peripherals
  /** Runs the accesses in order, pauses included. A failure brings the results up to there. */
  vexaa2_sdk_register_access: Asks<
    [...Power, count: number, accesses: Records.RegisterAccess[]],
    { accessInfo: Records.RegisterAccess[] }
  >;
  vexa_analyzer_emulator_peri_transaction: Asks<[...Power, transaction: Records.PeripheralTransaction], unknown>;
  vexaa2_sdk_peri_file: Does<
    [pm: PersonalityModule, fileType: PeriFileType, node: number, inputFile: string, outputFile: string]
  >;
}

/** Names, limits and defaults of the screens. Several of the values are stored in project files. */

/** Page id of the monitor's events; the other pages stand in constants.ts, since scripts may ask for them. */
export const MONITOR_EVENT = 'monitor-event';

/** What the connection controls call the endpoint kinds. */
export enum Endpoint {
  ENDPOINT_USB = 'USB',
  ENDPOINT_TCP = 'Ethernet',
}

/** Longest host names, in characters. */
export enum HostnameSize {
  VEXAA2_SDK_DEVICE_HOSTNAME_SIZE = 23,
  VEXAA2_SDK_HOSTNAME_SIZE = 255,
}

/** The analyzer's own name, or the name of any host. */
export enum HostnameType {
  DEVICE = 0,
  GENERAL = 1,
}

/** Event tables of the monitor. */
export enum MonitorEventChipType {
  TRACE = 'trace',
  SPI_TUNNEL = 'spiTunnel',
  ENET_TUNNEL = 'enetTunnel',
  MAILBOX = 'mailbox',
}

/** Most event tables shown at once. */
export const MAX_MONITOR_EVENT_CHIPS = 2;

/** Stream table or level bars. */
export enum AudioTableType {
  HORIZONTAL = 'Horizontal',
  VERTICAL = 'Vertical',
}

/** Most audio layouts shown at once. */
export const MAX_MONITOR_AUDIO_CHIPS = 1;

/** Route chosen above the level bars. */
export enum VerticalSelectedRoute {
  NONE = 'none',
  LINE = 'line',
  USB = 'usb',
  SPDIF = 'spdif',
  FILE = 'file',
}

/** An emulator's role in the SPI data tunnel. */
export enum DataFunctionType {
  Unknown = 0,
  Owner = 1,
  Responder = 2,
  Spectator = 3,
}

/** Kinds of test tones, by the numbers of the SDK. */
export enum ToneTypeValue {
  SINE = 0,
  WHITE = 1,
  PINK = 2,
}

/** The tone kinds as the screens offer them, with their names in audio interface files. */
export const ToneTypes: readonly { value: ToneTypeValue; str: string; jsonStr: string }[] = [
  { value: ToneTypeValue.SINE, str: 'Sine Wave', jsonStr: 'Sine' },
  { value: ToneTypeValue.PINK, str: 'Pink Noise', jsonStr: 'Pink Noise' },
  { value: ToneTypeValue.WHITE, str: 'White Noise', jsonStr: 'White Noise' },
];

export const MAX_TESTTONE = 4;

/** Most streams that one test tone plays into. */
export const MAX_TONE_STREAMS = 32;

export const MIN_TONE_GAIN_DB = -120;
export const MAX_TONE_GAIN_DB = 0;

/** In Hz. */
export const ToneFreqMin = 20;
export const ToneFreqMax = 20_000;

/** Most loopbacks, by generation of the bus. */
export const MAX_LOOPBACK_VEXA1 = 32;
export const MAX_LOOPBACK_VEXA2 = 16;

/** Also the limit of loopbacks when the environment lifts it. */
export const MAX_STREAMS_VEXA2 = 119;

/** Sub nodes of a second-generation network; DEFAULT_SUBNODES holds for the first. */
export const DEFAULT_SUBNODES_VEXA2 = 10;

/** Labels of sub nodes without a name: "0: Sub0" to "15: Sub15". */
export const DEFAULT_SUB_NAMES: readonly string[] = Array.from({ length: 16 }, (_, node) => `${node}: Sub${node}`);

/** Oldest analyzer firmware that runs the monitor and the emulators. */
export const MIN_MONITOR_FW = '4.0.0';
export const MIN_EMULATOR_FW = '4.0.0';

export const REGISTER_DIAGRAM_HEADING = 'Register Bit Breakdown and Reset Value';

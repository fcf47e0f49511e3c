/** Constants that several processes share. */

export { version as APP_VERSION } from '../../package.json';

/** Where the services listen, unless the host has found another port free. */
export const DEFAULT_ANALYZER_PORT = 5006;
export const DEFAULT_API_PORT = 1885;

/** Pages that a script may ask for. */
export const HOME = 'home';
export const MONITOR = 'monitor';
export const EMULATOR1_DEVICE = 'emulator1-device';
export const EMULATOR1_AUDIO = 'emulator1-audio';
export const EMULATOR2_DEVICE = 'emulator2-device';
export const EMULATOR2_AUDIO = 'emulator2-audio';
export const APP_NAME = 'Vexa Analyzer Studio';
export const PROJECT_EXT = 'vexaproj';
export const MAX_RECENT_PROJECTS = 10;

/** Newest schema of register sequence files that is read. */
export const REGISTER_SEQUENCE_SCHEMA = 2;
export const REGISTER_SEQUENCE_JSON_VERSION = '2';
export const WAV_SAMPLE_RATE_48KHZ = 48000;
export const WAV_SAMPLE_RATE_96KHZ = 96000;
export const SUPPORTED_WAV_SAMPLE_RATES = [WAV_SAMPLE_RATE_48KHZ, WAV_SAMPLE_RATE_96KHZ];

/** Integer PCM and floating point. */
export const SUPPORTED_WAV_FORMATS = [1, 3];
export const DEFAULT_SAMPLE_RATE = WAV_SAMPLE_RATE_48KHZ;
export const DEFAULT_MONITOR_EVENT_CHIPS = ['trace'];
export const DEFAULT_MONITOR_AUDIO_CHIPS = ['Horizontal'];
export const DEFAULT_EMULATOR_AUDIO_CHIPS = ['Horizontal'];

/** "Indeterminate fault", until one is reported. */
export const DEFAULT_LINE_FAULT = 15;
export const DEFAULT_SUBNODES = 16;
export const DEFAULT_POWER = 0;

/** The SDK ended a recording or a playback by itself. */
export const VEXAA_SDK_FILE_STOPPED = 255;

/** The analyzer's own port, for addresses typed without one. */
export const DEFAULT_FW_TCP_PORT = '12345';

/** Delays of the pollers, in milliseconds. */
export const WAIT_EVENT_DATA_MS = 100;
export const WAIT_AUDIO_LEVELS_MS = 250;
export const WAIT_EMULATOR_EVENTS_MS = 100;
export const WAIT_AUDIO_DATA_MS = 2;
export const WAIT_STATUS_MS = 1000;
export const WAIT_BRIDGE_STATS_MS = 1000;
export const WAIT_CPU_MS = 1000;

/** Registers that one SDK call reads; larger reads are split. */
export const MAX_REGS_TO_ACCESS = 64;
export const QEL_ANALYZER_CPU_TRACE_IGNORE = 10;

/** Bytes of one step of an SPI transfer, and the milliseconds to the next. */
export const MAX_SPI_WRITE_BYTES = 256;
export const WAIT_SPI_WRITE_DATA_MS = 20;
export const MAX_SPI_READ_BYTES = 480;
export const WAIT_SPI_READ_DATA_MS = 10;

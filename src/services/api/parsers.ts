/** What scripts write for emulators, parts, roles and directions, turned into the system's own values. */
import {
  EMULATOR1_AUDIO,
  EMULATOR1_DEVICE,
  EMULATOR2_AUDIO,
  EMULATOR2_DEVICE,
  HOME,
  MONITOR,
} from '~/shared/constants';
import { AudioFunctionType, EmulatorType, FunctionId, PowerMode } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { Transceivers } from '~/shared/transceivers';

/** The pages that a script may ask for. */
export const UI_FEATURES = [HOME, MONITOR, EMULATOR1_DEVICE, EMULATOR1_AUDIO, EMULATOR2_DEVICE, EMULATOR2_AUDIO];

const POWER_MODES = { std: PowerMode.STANDARD, high: PowerMode.HIGH };
const NODE_TYPES = { main: EmulatorType.MAIN, sub: EmulatorType.SUB };

function isValidPower(power: unknown): power is keyof typeof POWER_MODES {
  return typeof power === 'string' && Object.hasOwn(POWER_MODES, power);
}

export function isValidPm(pm: unknown): pm is 1 | 2 {
  return pm === 1 || pm === 2;
}

function isValidNodeType(nodeType: unknown): nodeType is keyof typeof NODE_TYPES {
  return typeof nodeType === 'string' && Object.hasOwn(NODE_TYPES, nodeType);
}

export const getAcceptedPowerValues = () => "Accepted values for 'power': std, high";
const getAcceptedPmValues = () => "Accepted values for 'pm': 1, 2";
export const getAcceptedUiFeatureValues = () => `Accepted values for 'id': ${UI_FEATURES.join(', ')}`;
export const getAcceptedTransceiverValues = () =>
  `Accepted transceiver part numbers: ${Transceivers.map(({ deviceNum }) => deviceNum).join(', ')}`;

export function parsePowerMode(power: unknown) {
  const missingPower = power === undefined;
  return {
    powerMode: isValidPower(power) ? POWER_MODES[power] : -1,
    invalidPower: !missingPower && !isValidPower(power),
    missingPower,
  };
}

export function parseNodeType(nodeType: unknown) {
  const missingNodeType = nodeType === undefined;
  return {
    nodeType: isValidNodeType(nodeType) ? NODE_TYPES[nodeType] : EmulatorType.UNKNOWN,
    invalidNodeType: !missingNodeType && !isValidNodeType(nodeType),
    missingNodeType,
  };
}

/** Parts are named by their device number, written in decimal or as 0x and hexadecimal digits. */
export function parseTransceiver(partNum: unknown) {
  const missingPartNum = partNum === undefined;
  const wanted = typeof partNum === 'string' ? parseNumber(partNum) : undefined;
  const transceiverIdx = Transceivers.findIndex(({ deviceNum }) => deviceNum === wanted);
  return {
    transceiver: Transceivers[transceiverIdx],
    transceiverIdx,
    invalidPartNum: !missingPartNum && transceiverIdx === -1,
    missingPartNum,
  };
}

/** Takes the number that the text begins with. */
function parseNumber(text: string) {
  return Number.parseInt(text, /^\s*[+-]?0x/i.test(text) ? 16 : 10);
}

/** Emulator 1 is the one of standard power and of the first module, emulator 2 the other. */
export function parsePowerOrPm(power: unknown, pm: unknown) {
  const refuse = (error: string) => ({ functionId: -1, powerMode: -1, error });
  if (power !== undefined && pm !== undefined) {
    return refuse("Invalid argument. 'power' and 'pm' are mutually exclusive.");
  }
  if (pm !== undefined && !isValidPm(pm)) return refuse(`Invalid argument. ${getAcceptedPmValues()}`);
  if (power !== undefined && !isValidPower(power)) return refuse(`Invalid argument. ${getAcceptedPowerValues()}`);
  if (power === undefined && pm === undefined) {
    return refuse("Invalid argument. Either 'power' or 'pm' must be provided.");
  }
  const isFirst = power === 'std' || pm === 1;
  return {
    functionId: isFirst ? FunctionId.Emulator1 : FunctionId.Emulator2,
    powerMode: isFirst ? PowerMode.STANDARD : PowerMode.HIGH,
    error: null,
  };
}

const { SinkAudioData, SourceAudioData, SinkAndSource } = AudioFunctionType;
const DIRECTIONS = new Map([
  ['sink', SinkAudioData],
  ['sinkaudiodata', SinkAudioData],
  ['source', SourceAudioData],
  ['sourceaudiodata', SourceAudioData],
  ['sinkandsource', SinkAndSource],
  ['sink and source', SinkAndSource],
]);

export function parseAudioDirection(direction: unknown): { direction: AudioFunctionType; error?: string } {
  const refuse = (reason: string) => ({ direction: SinkAndSource, error: `Invalid argument. 'direction' ${reason}` });
  if (direction === undefined || direction === null) return { direction: SinkAndSource };
  if (typeof direction === 'number') {
    if (direction in AudioFunctionType) return { direction };
    return refuse('must be 0 (Sink), 1 (Source), or 2 (SinkAndSource).');
  }
  if (typeof direction !== 'string') return refuse('must be a string or number.');
  const found = DIRECTIONS.get(direction.toLowerCase().trim());
  if (found !== undefined) return { direction: found };
  return refuse("must be 'sink', 'source', 'sinkAndSource', or a number (0, 1, 2).");
}

/** The result code in an answer of the analyzer service, wherever that answer has it. */
export function extractErrorCode(payload: unknown): number {
  if (typeof payload === 'number') return payload;
  if (typeof payload === 'object' && payload !== null && 'rc' in payload) {
    const { rc } = payload;
    if (typeof rc === 'object' && rc !== null && 'rc' in rc && typeof rc.rc === 'number') return rc.rc;
    if (typeof rc === 'number') return rc;
  }
  const digits = typeof payload === 'string' ? Number.parseInt(payload, 10) : Number.NaN;
  return Number.isNaN(digits) ? SDKCodes.QEL_SDK_FAILED : digits;
}

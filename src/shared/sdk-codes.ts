/** Result codes of the analyzer SDK and what they say to people. */

import { hex } from './hex';

/** 0 is success, 768 a warning, the rest are failures. */
export enum SDKCodes {
  QEL_SDK_SUCCESS = 0,
  QEL_SDK_FAILED = 1,
  QEL_SDK_INVALID_ARGUMENTS = 2,
  QEL_SDK_COMPONENT_INACTIVE = 3,
  QEL_SDK_NULL_POINTER = 6,
  QEL_SDK_ALREADY_CONNECTED = 7,
  QEL_SDK_NOT_CONNECTED = 8,
  QEL_SDK_MISSING_NETWORK_CFG_FILE = 9,
  /** Status pollers report it too, when they give up. */
  QEL_ANALYZER_SDK_MULTI_USB_ERR = 10,
  QEL_SDK_UNSUPPORTED = 11,
  QEL_SDK_SPI_INVALID = 12,
  QEL_SDK_FEATURE_INACTIVE = 13,
  QEL_SDK_INVALID_FILE = 14,
  QEL_SDK_USB_PD_ERROR = 15,
  QEL_SDK_FW_ALREADY_CONNECTED = 16,
  QEL_SDK_UNKNOWN_ROUTE_TYPE = 512,
  QEL_SDK_INVALID_STREAM_NUMBER = 513,
  QEL_SDK_ROUTE_IN_USE = 514,
  QEL_SDK_INVALID_STREAM_ID = 515,
  QEL_SDK_AUDIO_DATA_NOT_STARTED = 516,
  QEL_SDK_INCOMPATIBLE_FEATURES = 517,
  QEL_SDK_INVALID_REGISTER_NAME = 518,
  QEL_SDK_INVALID_REGISTER = 519,
  QEL_SDK_UNSUPPORTED_FW_VERSION = 520,
  QEL_SDK_INVALID_PERSONALITY_MODULE = 521,
  QEL_SDK_WRONG_JSON_FORMAT = 522,
  QEL_SDK_INVALID_PERMISSION = 523,
  QEL_SDK_INVALID_SAMPLING_RATE = 524,
  QEL_SDK_SAMPLING_RATE_MISMATCH = 525,
  QEL_SDK_WARNING_SAMPLING_RATE_MISMATCH = 768,
}

export interface SDKErrorMessage {
  errorCode: SDKCodes;
  /** As the SDK's manual writes it, for example "0xA". */
  errorCodeHex: string;
  errorStr: string;
  /** Where scripts need another wording than the screens. */
  restApiStr?: string;
}

export const SDKErrorMessages: readonly SDKErrorMessage[] = [
  message(0, 'Success'),
  message(1, 'Generic error'),
  message(2, 'Invalid argument detected'),
  message(3, 'Inactive component'),
  message(
    6,
    'NULL pointer was passed to an API. Check that the right version of the analyzer is connected and that the PM is correct',
    'The analyzer is not connected',
  ),
  message(7, 'The analyzer was already connected'),
  message(8, 'The analyzer is not connected'),
  message(9, 'Network configuration file (.dat/.json) was not available'),
  message(10, 'USB connectivity issues that made the SDK disconnect the device'),
  message(11, 'Unsupported device configuration'),
  message(12, 'Invalid SPI Type.'),
  message(13, 'FW returned an inactive value.'),
  message(14, 'Invalid file type'),
  message(15, 'Device not connected due to insufficient power in analyzer'),
  message(16, 'FW already connected'),
  message(512, 'The route type cannot be found'),
  message(513, 'Number of streams is 0 or more than the route can accommodate'),
  message(514, 'The route is already in use'),
  message(515, 'Invalid stream ID detected'),
  message(516, 'The audio data has not been started before trying to get data.'),
  message(517, 'Cannot enable incompatible features, for example bus monitor standalone retrieval and emulator'),
  message(518, 'The register name is not recognised'),
  message(519, 'The register name is invalid or trying to write to a read-only register'),
  message(520, 'Unsupported FW version'),
  message(521, 'Invalid personality module'),
  message(522, 'Invalid json file format'),
  message(523, 'Invalid permissions, to access audio input devices for example'),
  message(524, 'The sample rate provided is not supported'),
  message(525, 'No streams in a JSON match the device sample rate'),
  message(768, 'Some streams in JSON do not match the device sample rate'),
];

/** Says in words what the SDK reported; takes whatever a message carried and never fails. */
export function getSdkErrStr(sdkError: unknown, useRestApiStr = false): string {
  if (typeof sdkError !== 'number') return `Invalid error code: ${asText(sdkError)} (type: ${typeof sdkError})`;
  const found = SDKErrorMessages.find(({ errorCode }) => errorCode === sdkError);
  if (!found) return `Unknown SDK error code: ${sdkError} (${hex(sdkError)})`;
  return (useRestApiStr && found.restApiStr) || found.errorStr;
}

const CARD_ERRORS = {
  undetectedCard: 'No SD card detected.',
  incorrectCardFormat: 'Incorrectly formatted SD card detected.',
  incompatibleCard: 'SD card not compatible with installed FW.',
};

/** Says in words why the analyzer can't record on its SD card. */
export function getCardErrStr(errors: Record<keyof typeof CARD_ERRORS, boolean>): string {
  return getTextsOfSet(CARD_ERRORS, errors).join(' ');
}

/** The texts of the flags that are set, in the order of the texts. */
export function getTextsOfSet<Name extends string>(
  texts: Record<Name, string>,
  flags: Record<NoInfer<Name>, boolean | number>,
) {
  const names = Object.keys(texts) as Name[];
  return names.filter((name) => flags[name]).map((name) => texts[name]);
}

function message(errorCode: SDKCodes, errorStr: string, restApiStr?: string): SDKErrorMessage {
  return { errorCode, errorCodeHex: hex(errorCode), errorStr, ...(restApiStr && { restApiStr }) };
}

/** Records are written as JSON, so that the reader sees what came instead of a code. */
function asText(value: unknown): string {
  if (typeof value !== 'object' || value === null) return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return Object.prototype.toString.call(value);
  }
}

/*
 * Declares the routes that concern the analyzer as a whole: connecting and disconnecting it, an
 * emulator's bus configuration, and the positions of the nodes. Each `plan` checks the body step
 * by step and stops at the first fault with a 400. If all holds, it returns the request for the
 * hub and, for connecting and disconnecting, a table that turns each possible answer into a reply.
 * The other two name no answers.
 */
import { failure, success } from '~/services/api/answers';
import { getAcceptedPowerValues, parsePowerMode } from '~/services/api/parsers';
import { describeFields, sanitizeLog } from '~/services/api/request-log';
import { check, type Route, refuse } from '~/services/api/route';
import type { Fields, Schema } from '~/services/api/schema';
import { getSdkErrStr } from '~/shared/sdk-codes';
import { checkPath, isInteger, PART, selectPart, selectRole } from './fields';

const SERIAL: Schema = { type: 'string', description: 'Serial number, in digits.', example: '123456' };

/**
 * Used for the description, the list of required fields and the log line alike, so a field added
 * here becomes required and logged too. The plan still has to check it by itself.
 */
const POSITIONS: Fields = {
  mainNodePos: { type: 'array', items: { type: 'integer' }, description: 'Holds only -1.', example: [-1] },
  subNodePos: { type: 'array', items: { type: 'integer' }, description: 'Count from 0.', example: [0, 1] },
  monitorNodePos: {
    type: 'array',
    items: { type: 'integer' },
    description: 'From 0 to the number of sub nodes.',
    example: [2],
  },
};

const BAD_SERIAL = "Invalid argument. 'serial' must be a number sequence, e.g. '123456'";

export const commonRoutes: Route[] = [
  {
    path: '/common/connect',
    operationId: 'connectAnalyzer',
    summary: 'Connect an analyzer',
    description: 'Takes the first analyzer on USB unless a serial number is given. Refused while one is connected.',
    fields: { serial: SERIAL },
    // The user-input mark appears only when the script did send a serial number.
    log: ({ serial }) =>
      serial === undefined
        ? 'API common/connect called'
        : `API common/connect received: [USER_INPUT] ${sanitizeLog('serial', serial)}`,
    // The default stands in for a missing field only; null gets past it and is refused by the
    // check.
    plan({ serial: given = '' }) {
      const text = typeof given === 'number' ? String(given) : given;
      // Accepts an empty text, or digits with blanks around them: ' 900002 ' passes and is trimmed
      // to '900002'. Blanks alone are refused, as are numbers whose text isn't all digits, such as
      // 1.5.
      check(typeof text === 'string' && /^(\s*\d+\s*)?$/.test(text), BAD_SERIAL);
      const serial = text.trim();
      return {
        request: ['API_COMMON_DEVICE_CONNECT', serial],
        answers: {
          // Without a serial number any device will do. With one, a device of another number
          // yields undefined instead of a reply, so it isn't reported as success.
          VEXA_ANALYZER_DEVICE_CONNECTED: ({ device }) =>
            serial && device.serialNumber !== serial ? undefined : success(),
          API_COMMON_DEVICE_NOT_FOUND: () => failure('No Analyzer detected!'),
          VEXA_ANALYZER_DEVICE_NOT_CONNECTED: ({ rc }) => failure(getSdkErrStr(rc.rc, true)),
        },
      };
    },
  },
  {
    path: '/common/disconnect',
    operationId: 'disconnectAnalyzer',
    summary: 'Disconnect the analyzer',
    description: 'With a serial number only if it is that of the connected analyzer.',
    fields: { serial: SERIAL },
    log: false,
    plan({ serial: given }) {
      // A number is taken as its digits, so 900002 and '900002' ask for the same. Trimming comes
      // before the check, so blanks alone count as no serial number here.
      const serial = typeof given === 'string' || typeof given === 'number' ? String(given).trim() : '';
      check(/^\d*$/.test(serial), BAD_SERIAL);
      // Spreading an empty string adds nothing, so without a serial number the key is absent
      // rather than empty.
      return {
        request: ['VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false, ...(serial && { serial }) }],
        answers: {
          VEXA_ANALYZER_DEVICE_DISCONNECTED: () => success(),
          VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED: ({ message }) => failure(message),
        },
      };
    },
  },
  {
    path: '/common/bus-config',
    operationId: 'setBusConfiguration',
    summary: "Set an emulator's bus configuration",
    description:
      'Goes into the settings of the open project, unless that is for another analyzer than the connected one.',
    fields: {
      power: { type: 'string', enum: ['std', 'high'], description: '"std" for emulator 1, "high" for emulator 2.' },
      ...PART,
      busConfigPath: { type: 'string', format: 'path', description: 'An existing .dat file.' },
    },
    required: ['power', 'partNum', 'nodeType', 'busConfigPath'],
    // The order of the checks decides which message a script sees when several fields are wrong:
    // power first, then part, node type, their match, and the path last.
    plan({ power, partNum, nodeType: role, busConfigPath }) {
      const { powerMode, invalidPower, missingPower } = parsePowerMode(power);
      check(!missingPower, "Invalid argument. 'power' is required.");
      check(!invalidPower, `Invalid power argument. ${getAcceptedPowerValues()}`);
      const part = selectPart(partNum, '0x64 and 0x74');
      const nodeType = selectRole(role);
      // Power and part are looked up separately and must agree: 'std' with 0x74 passes, as both
      // give power mode 0.
      check(part.powerMode === powerMode, "Invalid argument. Value for 'powerMode' not supported by 'partNum'");
      check(
        part.emuTypeSupported.includes(nodeType),
        "Invalid argument. Value for 'nodeType' not supported by 'partNum'",
      );
      check(busConfigPath !== undefined, "Invalid argument. 'busConfigPath' not specified.");
      // The returned path is what the hub gets, not the text from the body.
      const path = checkPath("Invalid 'busConfigPath': ", busConfigPath, ['.dat']);
      return {
        doneBy: 'window',
        request: ['API_COMMON_BUS_CONFIG', part.powerMode, part.deviceNum, nodeType, path],
      };
    },
  },
  {
    path: '/common/network-position',
    operationId: 'announceNodePositions',
    summary: 'Announce the positions of the nodes',
    description: 'Passed on to everything that listens to the analyzer service.',
    fields: POSITIONS,
    required: Object.keys(POSITIONS),
    // Three blanks between the parts, where `logLine` would put one.
    log: (body) => ['API common/network-position received:', ...describeFields(body, POSITIONS)].join('   '),
    plan({ mainNodePos, subNodePos, monitorNodePos }) {
      // These come first because the steps below read lengths and flatten the lists, which needs
      // real arrays.
      check(Array.isArray(mainNodePos), "Invalid argument. 'mainNodePos' (array) is required.");
      check(Array.isArray(subNodePos), "Invalid argument. 'subNodePos' (array) is required.");
      check(Array.isArray(monitorNodePos), "Invalid argument. 'monitorNodePos' (array) is required.");
      // Flattens one level, so a list nested inside a position list stays a list and fails as a
      // non-integer.
      check(
        [mainNodePos, subNodePos, monitorNodePos].flat().every((position) => isInteger(position) && position >= -1),
        'Invalid argument, all values must be integers >= -1.',
      );
      // One place more than there are sub nodes: with sub nodes 0 and 1, monitors may be at 0, 1
      // or 2. Without sub nodes there is no place, and any monitor position is refused.
      const monitorPlaces = monitorNodePos.length > 0 && subNodePos.length > 0 ? subNodePos.length + 1 : 0;
      // At most one place, so -1 is the sole value allowed; an empty list passes.
      checkPositions("based on parameters, 'mainNodePos'", mainNodePos, -1, Math.min(mainNodePos.length, 1));
      checkPositions("based on parameters 'subNodePos'", subNodePos, 0, subNodePos.length);
      checkPositions("based on parameters, 'monitorNodePos'", monitorNodePos, 0, monitorPlaces);
      return { request: ['API_COMMON_NETWORK_POSITION', mainNodePos, subNodePos, monitorNodePos] };
    },
  },
];

/** Allowed are `count` positions from the first on. */
function checkPositions(subject: string, positions: number[], first: number, count: number) {
  // An empty list passes whatever the count. With first 0 and count 2, [0, 1] passes, while [0, 2]
  // is refused with the list 0,1.
  if (positions.every((position) => position >= first && position < first + count)) return;
  const allowed = Array.from({ length: count }, (_, index) => first + index);
  refuse(`Invalid argument: ${subject} must be one of: ${allowed.join(',')}.`);
}

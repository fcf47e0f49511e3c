/** Fields that many routes have, with the checks that belong to them. */
import { type Existence, validateFilePath } from '~/services/api/file-paths';
import { parseNodeType, parsePowerOrPm, parseTransceiver } from '~/services/api/parsers';
import { check, refuse } from '~/services/api/route';
import type { Body, Fields } from '~/services/api/schema';
import { EmulatorType, NetworkType, PowerMode } from '~/shared/enums';
import { hex } from '~/shared/hex';
import { type TransceiverRecord, Transceivers } from '~/shared/transceivers';

export const EMULATOR: Fields = {
  power: {
    type: 'string',
    enum: ['std', 'high'],
    description: 'The emulator: "std" for emulator 1, "high" for emulator 2. Either this or `pm` is required.',
  },
  pm: {
    type: 'integer',
    enum: [1, 2],
    description: 'The emulator by its number. Either this or `power` is required.',
  },
};

/** Says which emulator is meant. */
export function selectEmulator({ power, pm }: Body) {
  const emulator = parsePowerOrPm(power, pm);
  if (emulator.error !== null) refuse(emulator.error);
  return emulator;
}

export const NODE: Fields = {
  nodeId: { type: 'integer', minimum: -1, description: '-1 is the main node, sub nodes count from 0.' },
};

export function checkNode(nodeId: unknown): asserts nodeId is number {
  check(nodeId !== undefined, "Invalid argument. 'nodeId' is required.");
  check(isInteger(nodeId) && nodeId >= -1, "Invalid argument. 'nodeId' must be an integer >= -1.");
}

export const DEVICE_NUMBER = 'Device number of the transceiver, in decimal or hexadecimal digits';

/** Names a part to choose it by, and says more of it where that matters. */
function listParts(generation: NetworkType, describe = ({ displayName }: TransceiverRecord) => displayName) {
  const parts = Transceivers.filter(({ networkType }) => networkType === generation);
  return parts.map((part) => `${hex(part.deviceNum)} (${describe(part)})`).join(', ');
}

export const VEXA1_PARTS = listParts(NetworkType.Vexa_10);
export const VEXA2_PARTS = listParts(NetworkType.Vexa_20);

const EMULATED_PARTS = listParts(NetworkType.Vexa_10, ({ displayName, powerMode, emuTypeSupported }) => {
  const roles = emuTypeSupported.map((role) => (role === EmulatorType.MAIN ? 'main' : 'sub'));
  return `${displayName}: ${powerMode === PowerMode.HIGH ? 'high' : 'std'}, ${roles.join(' or ')}`;
});

/** The transceiver that an emulator of a Vexa Bus Analyzer plays, and its role. */
export const PART: Fields = {
  partNum: {
    type: 'string',
    description: `${DEVICE_NUMBER}, with the \`power\` and the \`nodeType\` that it takes: ${EMULATED_PARTS}. A refusal that names \`powerMode\` means \`power\`.`,
    example: '0x74',
  },
  nodeType: { type: 'string', enum: ['main', 'sub'] },
};

export function selectPart(partNum: unknown, examples: string) {
  const { transceiver, missingPartNum } = parseTransceiver(partNum);
  check(!missingPartNum, "Invalid argument. 'partNum' is required.");
  check(transceiver, `Invalid argument. Valid values for 'partNum' are values like ${examples}`);
  return transceiver;
}

export function selectRole(role: unknown) {
  const { nodeType, invalidNodeType, missingNodeType } = parseNodeType(role);
  check(!missingNodeType, "Invalid argument. 'nodeType' is required.");
  check(!invalidNodeType, "Invalid argument. Valid values for 'nodeType' are main and sub");
  return nodeType;
}

export function isInteger(value: unknown): value is number {
  return Number.isInteger(value);
}

/** The path as it is passed on. `complaint` begins the message about one that won't do. */
export function checkPath(complaint: string, path: unknown, extensions: readonly string[], existence?: Existence) {
  const result = validateFilePath(path, extensions, existence);
  if (!result.isValid) refuse(`${complaint}${result.error}`);
  return result.normalizedPath;
}

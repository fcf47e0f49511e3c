import { type Answers, ofEmulator, sdkFailure, success } from '~/services/api/answers';
import { isValidPm } from '~/services/api/parsers';
import { check, logLine, type Route, refuse } from '~/services/api/route';
import type { Body, Fields } from '~/services/api/schema';
import type { EmulatorRequest, EmulatorSettings } from '~/shared/emulator';
import { AnalyzerType, EmulatorType, FunctionId, NetworkType, PowerMode } from '~/shared/enums';
import type { TransceiverRecord } from '~/shared/transceivers';
import {
  checkPath,
  DEVICE_NUMBER,
  EMULATOR,
  isInteger,
  PART,
  selectEmulator,
  selectPart,
  selectRole,
  VEXA2_PARTS,
} from './fields';

const describeBusConfig = (extension: string): Fields => ({
  busConfigPath: {
    type: 'string',
    format: 'path',
    description: `Network configuration, an existing ${extension} file. Required for a main node.`,
  },
});
const REGISTER_FILE: Fields = {
  regsFileLocation: {
    type: 'string',
    format: 'path',
    description: 'A .json or .xml file with the register writes of a sub node.',
  },
};
const CONNECT2: Fields = {
  pm: { type: 'integer', enum: [1] },
  ...PART,
  partNum: { type: 'string', description: `${DEVICE_NUMBER}: ${VEXA2_PARTS}.`, example: '0x92' },
  ...describeBusConfig('.json'),
  emulatedSubNode: {
    type: 'integer',
    minimum: 0,
    maximum: 9,
    description:
      'Number of the emulated sub node, required for one. A refusal that names `emulatorNodeNumber` means this field.',
  },
  ...REGISTER_FILE,
};

const DELETES_LOG = "Deletes the stored log of the emulator's former run: export it first, in the window.";

const ROLE_NOT_SUPPORTED = "Invalid argument. Value for 'nodeType' not supported by 'partNum";

export const emulatorConnectionRoutes: Route[] = [
  {
    path: '/emulator/connect',
    operationId: 'startBusAnalyzerEmulator',
    summary: 'Start an emulator of a Vexa Bus Analyzer',
    description: `Only one of them runs at a time. ${DELETES_LOG}`,
    fields: { ...EMULATOR, ...PART, ...describeBusConfig('.dat'), ...REGISTER_FILE },
    required: ['partNum', 'nodeType'],
    testLog: true,
    plan(body) {
      const { functionId, powerMode } = selectEmulator(body);
      const part = selectPart(body.partNum, '0x64 and 0x74');
      const emulatorType = selectRole(body.nodeType);
      check(part.powerMode === powerMode, "Invalid argument. Value for 'powerMode' not supported by 'partNum");
      check(part.emuTypeSupported.includes(emulatorType), ROLE_NOT_SUPPORTED);
      check(
        part.networkType === NetworkType.Vexa_10,
        "Invalid argument. Only Vexa 1 'partNum' are currently supported in this endpoint. For Vexa Analyzer HP, use the /emulator/connect2 endpoint.",
      );
      const files = checkFiles(body, emulatorType, '.dat');
      const emulatorNodeNumber = emulatorType === EmulatorType.MAIN ? -1 : 0;
      const emulator = describeEmulator(part, { powerMode, emulatorType, emulatorNodeNumber }, files);
      return {
        request: ['VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_10, functionId, emulator, true, true],
        answers: awaitStart(functionId),
      };
    },
  },
  {
    path: '/emulator/connect2',
    operationId: 'startAnalyzerHpEmulator',
    summary: 'Start the emulator of a Vexa Analyzer HP',
    description: DELETES_LOG,
    fields: CONNECT2,
    required: ['pm', 'partNum', 'nodeType'],
    log: (body) =>
      logLine('API emulator/connect2 received for analyzers with personality modules: [USER_INPUT]', body, CONNECT2),
    plan(body) {
      const { pm, emulatedSubNode } = body;
      check(
        isValidPm(pm),
        "Invalid argument: 'pm' must be a number (1 or 2). String values or other types are not accepted. Accepted values: 1, 2.",
      );
      check(pm === 1, "Invalid argument. Currently the only 'pm' supported for emulator is 1");
      const part = selectPart(body.partNum, '0x91 and 0x74');
      check(
        part.networkType === NetworkType.Vexa_20,
        "Invalid argument. Only Vexa 2 'partNum' are currently supported",
      );
      const emulatorType = selectRole(body.nodeType);
      check(part.emuTypeSupported.includes(emulatorType), ROLE_NOT_SUPPORTED);
      const emulatorNodeNumber = emulatorType === EmulatorType.MAIN ? -1 : checkSubNode(emulatedSubNode, part);
      const files = checkFiles(body, emulatorType, '.json');
      const powerMode = PowerMode.STANDARD; // where analyzers with modules have the first one
      const emulator = describeEmulator(part, { powerMode, emulatorType, emulatorNodeNumber }, files);
      return {
        request: ['VEXA_ANALYZER_EMULATOR_CONNECT', AnalyzerType.VexaA_20, FunctionId.Emulator1, emulator, true, true],
        answers: awaitStart(FunctionId.Emulator1),
      };
    },
  },
  {
    path: '/emulator/disconnect',
    operationId: 'stopEmulator',
    summary: 'Stop an emulator',
    fields: EMULATOR,
    testLog: true,
    plan(body) {
      const { functionId, powerMode } = selectEmulator(body);
      return {
        request: ['VEXA_ANALYZER_EMULATOR_DISCONNECT', functionId, { powerMode }, true],
        answers: {
          VEXA_ANALYZER_EMULATOR_DISCONNECTED: ofEmulator(functionId, () => success()),
          VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED: ofEmulator(functionId, sdkFailure),
        },
      };
    },
  },
];

function awaitStart(functionId: FunctionId): Answers {
  return {
    VEXA_ANALYZER_EMULATOR_CONNECTED: ofEmulator(functionId, () => success()),
    VEXA_ANALYZER_EMULATOR_NOT_CONNECTED: ofEmulator(functionId, sdkFailure),
  };
}

function checkSubNode(emulatedSubNode: unknown, { maxSubNodeCount }: TransceiverRecord) {
  check(
    emulatedSubNode !== undefined,
    "emulatorNodeNumber not specified. Required emulatorNodeNumber for Vexa 2 networks and node 'SUB'",
  );
  check(
    isInteger(emulatedSubNode) && emulatedSubNode >= 0,
    "Invalid argument. 'emulatedSubNode' must be an integer >= 0.",
  );
  check(emulatedSubNode < maxSubNodeCount, `Invalid argument. 'emulatedSubNode' must be less than ${maxSubNodeCount}.`);
  return emulatedSubNode;
}

/** Each role has a file of its own. That of the other role is only kept with the project. */
function checkFiles({ busConfigPath, regsFileLocation }: Body, emulatorType: EmulatorType, extension: string) {
  const isMain = emulatorType === EmulatorType.MAIN;
  check(!isMain || busConfigPath !== undefined, "'busConfigPath' required for Main node");
  return {
    datFileLocation: isMain
      ? checkPath("Invalid 'busConfigPath': ", busConfigPath, [extension])
      : readUnused('busConfigPath', busConfigPath),
    regsFileLocation:
      isMain || regsFileLocation === undefined
        ? readUnused('regsFileLocation', regsFileLocation)
        : checkPath("Invalid 'regsFileLocation': ", regsFileLocation, ['.json', '.xml']),
  };
}

function readUnused(name: string, path: unknown) {
  if (path === undefined || path === null) return '';
  if (typeof path !== 'string') refuse(`Invalid '${name}': File path must be a non-empty string`);
  return path;
}

function describeEmulator(
  { partNumber }: TransceiverRecord,
  settings: Pick<EmulatorSettings, 'powerMode' | 'emulatorType' | 'emulatorNodeNumber'>,
  files: Pick<EmulatorSettings, 'datFileLocation' | 'regsFileLocation'>,
): EmulatorRequest {
  return {
    projectBasePath: '', // every path is whole
    ...settings,
    ...files,
    vexaTransceiver: partNumber,
    exportFileLocation: '',
    advancedRegisterFileLocation: '',
  };
}

import { failure, ofEmulator, type Plan, type Reply, sdkFailure, success } from '~/services/api/answers';
import { check, logLine, type Route } from '~/services/api/route';
import type { Fields } from '~/services/api/schema';
import type { FunctionId } from '~/shared/enums';
import {
  type FaultText,
  LineFaultMessages,
  LineFaultMessagesVexa20,
  NetworkErrors,
  StatusErrorCode,
} from '~/shared/interrupts';
import { NO_NODE } from '~/shared/names';
import type { EmulatorStatus } from '~/shared/sdk-records';
import { checkNode, EMULATOR, isInteger, NODE, selectEmulator } from './fields';

/** A running emulator tells its status every second. */
const LONGEST_SILENCE_MS = 10_000;

const UNKNOWN = 255;

/** The rest of the table is about interrupts. */
const LINE_FAULTS = LineFaultMessages.filter(({ errorStr }) => /^Cable|^Indeterminate/.test(errorStr));

const INTEGER = { type: 'integer' } as const;
const FAULT: Fields = {
  faultNodeNum: { type: 'integer', description: `${NO_NODE} for none.` },
  errCode: {
    type: 'integer',
    description: `0 no error, ${listCodes(NetworkErrors)}, ${StatusErrorCode.LINE_FAULT} a line fault, which \`lineFaultErr\` names.`,
  },
  lineFaultErr: {
    type: 'integer',
    description: `No fault unless \`errCode\` is ${StatusErrorCode.LINE_FAULT}. Vexa 1 networks: ${listCodes(LINE_FAULTS)}. Vexa 2 networks: ${listCodes(LineFaultMessagesVexa20)}.`,
  },
};

/** How far emulators have discovered their networks. Nothing is asked for: the next status tells it. */
export const emulatorStatusRoutes: Route[] = [
  {
    path: '/emulator/network-discovery-status',
    operationId: 'getNetworkDiscovery',
    summary: 'Discovery of the whole network',
    fields: EMULATOR,
    reply: {
      nwDiscStat: {
        type: 'object',
        properties: {
          retcode: INTEGER,
          active: { description: 'Whether the emulator runs.' },
          discoveryStatus: { type: 'integer', description: '0 success, 1 not started, 2 in progress, 3 failed.' },
          nodeNum: { type: 'integer', description: 'The emulated node; -1 is the main node.' },
          numDiscSubNode: { type: 'integer', description: `Sub nodes found. ${UNKNOWN} is unknown, here and below.` },
          totalNodes: INTEGER,
          ...FAULT,
          mainDevice: { type: 'string' },
          mainSiRev: {},
          mainPwr: {},
          hostInterface: {},
          discoveryRetry: INTEGER,
          discRetryCnt: INTEGER,
          spiOverride: INTEGER,
          subDevices: { type: 'array', items: {} },
        },
      },
    },
    log: (body) => {
      const name = 'API emulator/network-discovery-status';
      return `${name}\n${logLine(`${name} received: [USER_INPUT]`, body, EMULATOR)}`;
    },
    plan: (body) => awaitStatus(selectEmulator(body).functionId, (state) => success({ nwDiscStat: describe(state) })),
  },
  {
    path: '/emulator/node-discovery-status',
    operationId: 'getNodeDiscovery',
    summary: 'Discovery of one node',
    description:
      'While the search goes on, the last node found so far counts as a failure: wait for /emulator/network-discovery-status first.',
    fields: { ...EMULATOR, ...NODE },
    required: ['nodeId'],
    reply: {
      nodeDiscStat: {
        type: 'object',
        properties: {
          retcode: INTEGER,
          nodeDiscovered: { type: 'boolean' },
          hasAnyFailure: { type: 'boolean', description: 'True for the last node found when others should follow.' },
          ...FAULT,
        },
      },
    },
    plan(body) {
      const { functionId } = selectEmulator(body);
      const { nodeId } = body;
      checkNode(nodeId);
      return awaitStatus(functionId, ({ status, mainStatus }) => {
        const { numDiscSubNodes, totalNodes, faultNodeNum, errCode, lineFaultErr } = mainStatus ?? {};
        if (numDiscSubNodes === undefined || totalNodes === undefined) return failure('Status not available for Node');
        const hasAnyFailure = nodeId === numDiscSubNodes - 1 && numDiscSubNodes < totalNodes - 1;
        const fault = hasAnyFailure
          ? { faultNodeNum, errCode, lineFaultErr }
          : { faultNodeNum: NO_NODE, errCode: 0, lineFaultErr: 0 };
        const nodeDiscovered = nodeId < numDiscSubNodes;
        return success({ nodeDiscStat: { retcode: status.retcode, nodeDiscovered, hasAnyFailure, ...fault } });
      });
    },
  },
  {
    path: '/emulator/peri-discovery-status',
    operationId: 'getPeripheralDiscovery',
    summary: 'Whether the peripherals of a node can be configured',
    fields: { ...EMULATOR, ...NODE, pos: { type: 'integer', description: 'Position of the peripheral.' } },
    required: ['nodeId', 'pos'],
    reply: {
      periDiscStat: { type: 'object', properties: { retcode: INTEGER, periConfigStat: { type: 'boolean' } } },
    },
    plan(body) {
      const { functionId } = selectEmulator(body);
      const { nodeId, pos } = body;
      checkNode(nodeId);
      check(isInteger(pos), "Invalid argument. 'pos' must be an integer.");
      return awaitStatus(functionId, ({ status, mainStatus }) => {
        const { numDiscSubNodes } = mainStatus ?? {};
        if (numDiscSubNodes === undefined) return failure('Status not available for Peripheral');
        return success({ periDiscStat: { retcode: status.retcode, periConfigStat: nodeId < numDiscSubNodes } });
      });
    },
  },
];

function listCodes(faults: readonly FaultText[]) {
  return faults.map(({ errorCode, errorStr }) => `${errorCode} "${errorStr}"`).join(', ');
}

function awaitStatus(functionId: FunctionId, reply: (state: EmulatorStatus) => Reply): Plan {
  return {
    answers: {
      VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS: ofEmulator(functionId, ({ state }) => reply(state)),
      VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS: ofEmulator(functionId, ({ state }) => sdkFailure(state.result)),
    },
    limit: {
      ms: LONGEST_SILENCE_MS,
      reply: failure(`Emulator ${functionId} reports no status. Is it running?`),
    },
  };
}

/** The status as scripts know it: complete, and with other names for two fields. */
function describe({ status, mainStatus }: EmulatorStatus) {
  const {
    numDiscSubNodes: numDiscSubNode = UNKNOWN,
    totalNodes = UNKNOWN,
    faultNodeNum = NO_NODE,
    mainDevice = 'UNKNOWN',
    mainSiRev = 0,
    mainPwr = 0,
    errCode = UNKNOWN,
    lineFaultErr = UNKNOWN,
    hostInterface = 'UNKNOWN',
    discoveryRetry = UNKNOWN,
    discRetryCnt = UNKNOWN,
    SPIOverride: spiOverride = UNKNOWN,
    subDevices,
  }: Partial<NonNullable<EmulatorStatus['mainStatus']>> = mainStatus ?? {};
  return {
    retcode: status.retcode,
    active: status.active,
    discoveryStatus: status.discoveryStatus,
    nodeNum: status.nodeNum,
    numDiscSubNode,
    totalNodes,
    faultNodeNum,
    mainDevice,
    mainSiRev,
    mainPwr,
    errCode,
    lineFaultErr,
    hostInterface,
    discoveryRetry,
    discRetryCnt,
    spiOverride,
    subDevices: Array.isArray(subDevices) ? subDevices : [],
  };
}

import { failure, type Plan, sdkFailure, success } from '~/services/api/answers';
import { validateFilePath } from '~/services/api/file-paths';
import { extractErrorCode, getAcceptedTransceiverValues, isValidPm, parseTransceiver } from '~/services/api/parsers';
import { sanitizeLog } from '~/services/api/request-log';
import { check, logLine, type Route, refuse } from '~/services/api/route';
import type { Body, Fields } from '~/services/api/schema';
import { getAnalyzerByType } from '~/shared/analyzers';
import { DEFAULT_MONITOR_AUDIO_CHIPS, DEFAULT_MONITOR_EVENT_CHIPS } from '~/shared/constants';
import { AnalyzerType, FunctionId, MonitorOperationModes, NetworkType, PersonalityModule } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import type { MonitorSettings } from '~/shared/project';
import { getCardErrStr, getSdkErrStr } from '~/shared/sdk-codes';
import { getNetworkType } from '~/shared/transceivers';
import { DEVICE_NUMBER, isInteger, VEXA1_PARTS, VEXA2_PARTS } from './fields';

const { BusMonitor } = FunctionId;
const { PM1, PM2 } = PersonalityModule;
const { QEL_ANALYZER_NORMAL, QEL_ANALYZER_POST_DISCOVERY } = MonitorOperationModes;

const MODES = new Map<unknown, MonitorOperationModes>([
  ['Normal', QEL_ANALYZER_NORMAL],
  ['Post-Discovery', QEL_ANALYZER_POST_DISCOVERY],
]);

const MESSAGE: Fields = { message: { type: 'string', example: 'Success' } };
const START_MESSAGE: Fields = { message: { type: 'string', description: '"Success", or what the analyzer warns of.' } };

const DELETES_EVENTS = 'Deletes the stored events of the capture before: export them first, in the window.';

const NETWORK: Fields = {
  pm: {
    type: 'integer',
    enum: [1, 2],
    description: 'Module of the monitor: 1 on a Vexa Bus Analyzer, 2 on a Vexa Analyzer HP or Mini.',
  },
  partNum: {
    type: 'string',
    description: `${DEVICE_NUMBER}; that of the main node. Vexa 1 networks: ${VEXA1_PARTS}. Vexa 2 networks: ${VEXA2_PARTS}.`,
    example: '0x74',
  },
  cfgFile: {
    type: 'string',
    format: 'path',
    description: 'Network configuration, an existing .json file. Required for Vexa 2 networks, refused for others.',
  },
};

export const monitorRoutes: Route[] = [
  {
    path: '/monitor/enable',
    operationId: 'startBusAnalyzerMonitor',
    summary: 'Start the monitor of a Vexa Bus Analyzer',
    description: DELETES_EVENTS,
    fields: {
      discovered: {
        type: 'integer',
        enum: [0, 1],
        default: 0,
        description: '0 attaches the monitor to a network that runs already, 1 follows its discovery.',
      },
    },
    reply: START_MESSAGE,
    log: ({ discovered = 'not specified' }) =>
      `API monitor/enable called:   discovered: '${sanitizeLog('discovered', discovered)}'`,
    plan({ discovered = 0 }) {
      check(discovered === 0 || discovered === 1, "Invalid argument. 'discovered' must be 0 or 1.");
      const { defaultPart } = getAnalyzerByType(AnalyzerType.VexaA_10);
      const mode = discovered === 1 ? QEL_ANALYZER_NORMAL : QEL_ANALYZER_POST_DISCOVERY;
      return planStart({ pm: PM1, mode }, getNetworkType(defaultPart));
    },
  },
  {
    path: '/monitor/disable',
    operationId: 'stopBusAnalyzerMonitor',
    summary: 'Stop the monitor of a Vexa Bus Analyzer',
    reply: MESSAGE,
    log: () => 'API monitor/disable called:',
    plan: () => planStop(PM1),
  },
  {
    path: '/monitor/bmsa_enable',
    operationId: 'openStandaloneRecordings',
    summary: 'Open the recordings on the SD card of a Vexa Bus Analyzer',
    description:
      'Those that the analyzer has made by itself. The window can play them; no capture of the bus starts until /monitor/bmsa_disable.',
    reply: MESSAGE,
    log: () => 'API monitor/bmsa_enable called:',
    plan: () => ({
      request: ['VEXA_ANALYZER_BMSA_ENABLE', PM1, true],
      answers: {
        VEXA_ANALYZER_BMSA_ENABLED: replyWithMessage,
        VEXA_ANALYZER_BMSA_NOT_ENABLED: (answer) =>
          answer.bmsaErrors ? failure(getCardErrStr(answer.bmsaErrors)) : sdkFailure(answer),
      },
    }),
  },
  {
    path: '/monitor/bmsa_disable',
    operationId: 'closeStandaloneRecordings',
    summary: 'Close the recordings on the SD card',
    reply: MESSAGE,
    log: () => 'API monitor/bmsa_disable called:',
    plan: () => ({
      request: ['VEXA_ANALYZER_BMSA_DISABLE', PM1, true],
      answers: { VEXA_ANALYZER_BMSA_DISABLED: replyWithMessage, VEXA_ANALYZER_BMSA_NOT_DISABLED: sdkFailure },
    }),
  },
  {
    path: '/monitor/start',
    operationId: 'startMonitorFormerly',
    summary: 'No longer supported: use /monitor/full_start',
    isRetired: true,
    log: () => 'API monitor/start called',
    plan: () => refuse('No longer supported API. Use full_start instead'),
  },
  {
    path: '/monitor/stop',
    operationId: 'stopMonitorFormerly',
    summary: 'No longer supported: use /monitor/full_stop',
    isRetired: true,
    log: () => 'API monitor/stop called:',
    plan: () => refuse('No longer supported API. Use full_stop instead'),
  },
  {
    path: '/monitor/full_start',
    operationId: 'startMonitor',
    summary: 'Start the monitor',
    description: DELETES_EVENTS,
    fields: {
      ...NETWORK,
      position: {
        type: 'integer',
        description:
          'The monitor sits before the sub node of this number. Required for Vexa 2 networks, refused for others.',
      },
      mode: {
        type: 'string',
        enum: [...MODES.keys()],
        description: '"Post-Discovery" attaches the monitor to a Vexa 1 network that runs already.',
      },
      std: { type: 'string', description: 'Without effect.' },
      emulator: { type: 'boolean', description: 'Without effect.' },
    },
    required: ['pm', 'partNum', 'mode'],
    reply: START_MESSAGE,
    log: (body) => logLine('API monitor/full_start called: [USER_INPUT]', body, NETWORK),
    plan(body) {
      // The analyzer refuses it, for want of a network file.
      if (body.pm === undefined) return planStart({ pm: PM2, mode: QEL_ANALYZER_NORMAL }, NetworkType.Vexa_UNKNOWN);
      const { networkType, ...settings } = checkFullStart(body);
      return planStart(settings, networkType);
    },
  },
  {
    path: '/monitor/full_stop',
    operationId: 'stopMonitor',
    summary: 'Stop the monitor',
    fields: { pm: { type: 'integer', enum: [1, 2], default: 2, description: 'Module of the monitor.' } },
    reply: MESSAGE,
    log: () => 'API monitor/full_stop called:',
    plan({ pm = 2 }) {
      check(
        isValidPm(pm),
        "Invalid argument: 'pm' must be number 1 or 2. For Vexa Bus Analyzer, use pm=1. For Analyzer HP, use pm=2.",
      );
      return planStop(pm === 1 ? PM1 : PM2);
    },
  },
];

type ChosenSettings = Pick<MonitorSettings, 'pm' | 'mode'> &
  Partial<Pick<MonitorSettings, 'networkCfgFileLocation' | 'nextNodeId'>>;

function planStart(
  { networkCfgFileLocation = '', nextNodeId = 0, mode, pm }: ChosenSettings,
  networkType: NetworkType,
): Plan {
  const monitor: MonitorSettings = {
    projectBasePath: '', // the path is whole
    networkCfgFileLocation,
    nextNodeId,
    audioInterfaceFileLocation: '',
    mode,
    pm,
    audioChips: [...DEFAULT_MONITOR_AUDIO_CHIPS],
    eventsActiveChips: [...DEFAULT_MONITOR_EVENT_CHIPS],
  };
  return {
    request: ['VEXA_ANALYZER_MONITOR_FULL_START', BusMonitor, monitor, networkType, true],
    answers: {
      VEXA_ANALYZER_MONITOR_FULL_STARTED: ({ rc }) => success({ message: describeStart(rc) }),
      VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED: sdkFailure,
    },
  };
}

function describeStart(rc: HubReports['VEXA_ANALYZER_MONITOR_FULL_STARTED'][0]['rc'] | undefined) {
  if (typeof rc === 'number') return getSdkErrStr(rc, true);
  if (typeof rc?.warnMsg === 'string') return rc.warnMsg;
  return rc?.rc === undefined ? '' : getSdkErrStr(rc.rc, true);
}

function planStop(pm: PersonalityModule): Plan {
  return {
    request: ['VEXA_ANALYZER_MONITOR_FULL_STOP', BusMonitor, pm, true],
    answers: {
      VEXA_ANALYZER_MONITOR_FULL_STOPPED: replyWithMessage,
      VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED: sdkFailure,
    },
  };
}

function replyWithMessage(answer: unknown) {
  return success({ message: getSdkErrStr(extractErrorCode(answer), true) });
}

/** What is wrong later in the list hides what is wrong before it. */
function checkFullStart({ pm, partNum, cfgFile, position, mode, std, emulator }: Body) {
  check(
    isValidPm(pm),
    "Invalid argument: 'pm' must be a number. For Vexa Bus Analyzer, use pm=1. For Analyzer HP, use pm=2. Accepted values: 1, 2.",
  );
  check(
    typeof partNum === 'string',
    `Missing or invalid 'partNum'. Specify the main transceiver part number. Accepted values: ${getAcceptedTransceiverValues()}`,
  );
  const { transceiver: part } = parseTransceiver(partNum);
  const shownPart = sanitizeLog('partNum', partNum);
  const needsFile = part?.monitorCfgNeeded ?? false;
  const file = needsFile && cfgFile !== undefined ? validateFilePath(cfgFile, ['.json']) : undefined;

  const isFirstGeneration = part?.networkType === NetworkType.Vexa_10;
  const problems: (string | false)[] = [
    isFirstGeneration && pm !== 1 && "For Vexa Bus Analyzer, 'pm' must be 1.",
    isFirstGeneration &&
      (cfgFile !== undefined || position !== undefined) &&
      "For Vexa 1.0 networks, 'cfgFile' and 'position' are not required.",
    !part && describeUnknownPart(shownPart, std, emulator),
    needsFile && !file && `Missing 'cfgFile': Configuration file required for ${shownPart}.`,
    file?.isValid === false && `Invalid 'cfgFile': ${file.error}`,
    needsFile && !isInteger(position) && `Missing or invalid 'position': Location number required for ${shownPart}.`,
    part?.hotAttachEn === false &&
      mode === 'Post-Discovery' &&
      `Mode 'Post-Discovery' not supported for partNum ${shownPart}.`,
    !MODES.has(mode) && `Invalid 'mode': Must be "Normal" or "Post-Discovery".`,
  ];
  const problem = problems.findLast(Boolean);
  if (problem) refuse(problem);

  return {
    pm: pm === 1 ? PM1 : PM2,
    mode: MODES.get(mode)!,
    networkCfgFileLocation: file?.isValid ? file.normalizedPath : '',
    nextNodeId: isInteger(position) ? position : 0,
    networkType: part!.networkType,
  };
}

function describeUnknownPart(shownPart: string, std: unknown, emulator: unknown) {
  if (emulator === true && std === 'Vexa2') {
    return "Emulator mode: QN20x devices (Vexa2) detected. 'std' is ignored, only 'pm' is required. Specify pm=2 for Analyzer HP emulation.";
  }
  if (std !== undefined && std !== 'Vexa2') {
    const shownStd = typeof std === 'string' ? std : JSON.stringify(std);
    return `Invalid argument. Only Vexa 1 'partNum' are currently supported with std=${shownStd}. If you want to emulate with Analyzer HP, specify pm only.`;
  }
  return `Invalid 'partNum': ${shownPart} not found. Accepted values: ${getAcceptedTransceiverValues()}`;
}

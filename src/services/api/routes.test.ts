import { mkdirSync, mkdtempSync, realpathSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative, resolve } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type HubAnswer, startTestService } from './test-service';

let service: Awaited<ReturnType<typeof startTestService>>;
let api: Awaited<ReturnType<typeof service.startApi>>;

const folder = realpathSync(mkdtempSync(join(tmpdir(), 'vexa-api-')));
const at = (name: string) => join(folder, name);

beforeAll(async () => {
  service = await startTestService();
  mkdirSync(at('cars'));
  symlinkSync(at('cars'), at('link'));
  for (const name of ['cars/doors.vexaproj', 'bus.dat', 'bus.json', 'regs.XML', 'notes.txt'])
    writeFileSync(at(name), '');
});
beforeEach(async () => {
  api = await service.startApi();
  service.requests.length = 0;
  return () => void api.http.close();
});
afterAll(async () => {
  await service.end();
  rmSync(folder, { recursive: true });
});

/** A request of each route that passes; the cases change some of its fields, and leave out those that are undefined. */
const PASSING: Record<string, object> = {
  '/ui/load': { id: 'home' },
  '/ui/project': {
    projectPath: at('new.vexaproj'),
    mode: 'create',
    projectName: 'New',
    activeFeatures: { monitor: true },
  },
  '/common/connect': {},
  '/common/disconnect': {},
  '/common/bus-config': { power: 'std', partNum: '0x74', nodeType: 'main', busConfigPath: at('bus.dat') },
  '/common/network-position': { mainNodePos: [-1], subNodePos: [0, 1], monitorNodePos: [0, 1, 2] },
  '/emulator/node-regs-read': { pm: 1, nodeId: 0, registers: [{ regAddr: 0, address: 7, width: 8 }] },
  '/emulator/node-regs-write': { power: 'high', nodeId: -1, registers: [{ address: 7, width: 8, value: 1 }] },
  '/emulator/advanced-reg-access': { pm: 1, sequencePath: at('bus.json'), outPath: at('run-OUT.json'), mode: 'load' },
  '/emulator/network-discovery-status': { pm: 2 },
  '/emulator/node-discovery-status': { pm: 1, nodeId: 2 },
  '/emulator/peri-discovery-status': { pm: 1, nodeId: 2, pos: 0 },
  '/emulator/peri-transaction': {
    power: 'high',
    nodeNum: 15,
    periAddress: 80,
    numTransactions: 1,
    transactions: [{ numWriteBytes: 1, numReadBytes: 2, writeBuffer: [16], comment: 'left out' }],
  },
  '/emulator/peri-file': {
    pm: 1,
    nodeNum: 0,
    fileFormat: 'json',
    inPeriFile: at('regs.XML'),
    outPeriFile: at('out.json'),
  },
  '/emulator/connect': { power: 'std', partNum: '116', nodeType: 'main', busConfigPath: at('bus.dat') },
  '/emulator/connect2': {
    pm: 1,
    partNum: '0x91',
    nodeType: 'sub',
    emulatedSubNode: 9,
    regsFileLocation: at('regs.XML'),
  },
  '/emulator/disconnect': { pm: 2 },
  '/emulator/audio-interface-apply': { pm: 1, inFile: at('in.json'), outFile: at('out.json') },
  '/emulator/audio-interface-save': { pm: 2, direction: ' SINK and source', outFile: at('out.json') },
  '/monitor/enable': {},
  '/monitor/full_start': { pm: 2, partNum: '0x91', mode: 'Normal', cfgFile: at('bus.json'), position: 3 },
  '/monitor/full_stop': {},
};

const BAD_PM = "Invalid argument. Accepted values for 'pm': 1, 2";
const BAD_PART = "Invalid argument. Valid values for 'partNum' are values like 0x64 and 0x74";
const BAD_ROLE = "Invalid argument. Valid values for 'nodeType' are main and sub";
const BAD_SERIAL = "Invalid argument. 'serial' must be a number sequence, e.g. '123456'";
const BAD_NODE = "Invalid argument. 'nodeId' must be an integer >= -1.";
const NO_NODE = "Invalid argument. 'nodeId' is required.";
const NO_PAGE =
  "Accepted values for 'id': home, monitor, emulator1-device, emulator1-audio, emulator2-device, emulator2-audio";
const PARTS = 'Accepted transceiver part numbers: 97, 98, 99, 100, 101, 113, 114, 115, 116, 117, 118, 145, 146';
const NOT_TEXT = 'File path must be a non-empty string';

/** The first message counts, except where a line says otherwise. */
const REFUSALS: Record<string, [changes: object, message: string][]> = {
  '/ui/load': [
    [{ id: undefined }, `Invalid argument. 'id' not specified. ${NO_PAGE}`],
    ...['Home', 'monitor-event', 1, null, ['home']].map((id): [object, string] => [
      { id },
      `Invalid argument. 'id' must be one of: home,monitor,emulator1-device,emulator1-audio,emulator2-device,emulator2-audio. ${NO_PAGE}`,
    ]),
  ],
  '/ui/project': [
    [{ projectPath: undefined, mode: undefined }, "Invalid argument. 'projectPath' not specified."],
    [{ projectPath: '', mode: undefined }, "Invalid argument. 'mode' not specified."],
    [{ projectPath: 5 }, `Invalid 'projectPath': ${NOT_TEXT}`],
    [{ projectPath: at('new.json') }, "Invalid 'projectPath': Invalid file extension. Allowed: .vexaproj"],
    [{ projectPath: at('none/new.vexaproj'), mode: 'close' }, "Invalid 'projectPath': Parent folder does not exist"],
    [{ projectPath: at('new.vexaproj'), mode: 'open' }, "Invalid 'projectPath': File does not exist"],
    [{ mode: 'Open' }, "Invalid argument. 'mode' must be 'open' or 'create'."],
    [{ projectName: undefined }, "Invalid argument. 'projectName' is required for 'mode: create'."],
    [{ projectName: ['New'] }, "Invalid argument. 'projectName' is required for 'mode: create'."],
    [{ activeFeatures: undefined }, "Invalid argument. 'activeFeatures' is required for 'mode: create'."],
    [{ activeFeatures: null }, "Invalid argument. 'activeFeatures' is required for 'mode: create'."],
    [
      { activeFeatures: { monitor: false, monitor2: true } },
      "Invalid argument. at least one 'activeFeatures' monitor/emulator1/emulator2 should be enabled for 'mode: create'.",
    ],
    [
      { activeFeatures: { emulator2: true }, vexaaVersion: 2 },
      "Invalid argument. at least one 'activeFeatures' monitor2/emulator1 should be enabled for 'mode: create'.",
    ],
    [
      { activeFeatures: { monitor: true, monitor1: true }, vexaaVersion: 1 },
      "Invalid argument. 'activeFeatures' monitor1/monitor2 cannot be true for Vexa Bus Analyzer.",
    ],
    [
      { activeFeatures: { monitor2: true, emulator2: true }, vexaaVersion: 2 },
      "Invalid argument. 'activeFeatures' monitor/monitor1/emulator2 cannot be true for Vexa Analyzer HP.",
    ],
    [
      { projectPath: at('cars/doors.vexaproj'), vexaaVersion: 3 },
      "Project file already exists, try again with 'mode: open'.",
    ],
    [
      { vexaaVersion: '1' },
      "Invalid argument. 'vexaaVersion' is an optional argument. If 'vexaaVersion' is given as an argument then it must be either 1 or 2. If 'vexaaVersion' is not given as an argument then VexaA 1.0 is assumed.",
    ],
  ],
  '/common/connect': ['12a', '  ', 123456, null].map((serial) => [{ serial }, BAD_SERIAL]),
  '/common/disconnect': [[{ serial: '12a' }, BAD_SERIAL]],
  '/common/bus-config': [
    [{ power: undefined }, "Invalid argument. 'power' is required."],
    [{ power: 'STD' }, "Invalid power argument. Accepted values for 'power': std, high"],
    [{ partNum: undefined }, "Invalid argument. 'partNum' is required."],
    [{ partNum: 116 }, BAD_PART],
    [{ partNum: '74' }, BAD_PART],
    [{ nodeType: undefined }, "Invalid argument. 'nodeType' is required."],
    [{ nodeType: 'MAIN' }, BAD_ROLE],
    [{ power: 'high' }, "Invalid argument. Value for 'powerMode' not supported by 'partNum'"],
    [{ partNum: '0x61' }, "Invalid argument. Value for 'nodeType' not supported by 'partNum'"],
    [{ busConfigPath: undefined }, "Invalid argument. 'busConfigPath' not specified."],
    [{ busConfigPath: at('bus.json') }, "Invalid 'busConfigPath': Invalid file extension. Allowed: .dat"],
    [{ busConfigPath: at('none.DAT') }, "Invalid 'busConfigPath': File does not exist"],
  ],
  '/common/network-position': [
    [{ mainNodePos: undefined, subNodePos: 1 }, "Invalid argument. 'mainNodePos' (array) is required."],
    [{ subNodePos: { 0: 1 } }, "Invalid argument. 'subNodePos' (array) is required."],
    [{ monitorNodePos: '1' }, "Invalid argument. 'monitorNodePos' (array) is required."],
    [{ mainNodePos: [0], subNodePos: [1.5] }, 'Invalid argument, all values must be integers >= -1.'],
    [{ mainNodePos: [[-1]] }, 'Invalid argument, all values must be integers >= -1.'],
    [{ mainNodePos: [0] }, "Invalid argument: based on parameters, 'mainNodePos' must be one of: -1."],
    [{ subNodePos: [0, 2] }, "Invalid argument: based on parameters 'subNodePos' must be one of: 0,1."],
    [{ monitorNodePos: [3] }, "Invalid argument: based on parameters, 'monitorNodePos' must be one of: 0,1,2."],
    [{ subNodePos: [] }, "Invalid argument: based on parameters, 'monitorNodePos' must be one of: ."],
  ],
  '/emulator/node-regs-read': [
    [{ pm: 3, nodeId: undefined }, BAD_PM],
    [{ nodeId: undefined, registers: undefined }, NO_NODE],
    [{ nodeId: 'x', registers: undefined }, "Invalid argument. 'registers' is required."],
    [{ nodeId: -2, registers: {} }, BAD_NODE],
    [{ nodeId: '1' }, BAD_NODE],
    [{ registers: {} }, "Invalid argument. 'registers' must be an array."],
    ...[[], [null], [{ regAddr: 1, width: 8 }, { regAddr: 1 }], [{ width: 8 }]].map((registers): [object, string] => [
      { registers },
      "Invalid argument, each 'register' must have an 'address' (or 'regAddr') and 'width'.",
    ]),
    [{ registers: [{ regAddr: '1', width: 8 }] }, "Invalid argument. Each 'register' must hold integers."],
  ],
  '/emulator/node-regs-write': [
    [{ power: 'low' }, "Invalid argument. Accepted values for 'power': std, high"],
    [{ registers: undefined }, "Invalid argument. 'registers' is required."],
    [
      { registers: [{ regAddr: 1, width: 8 }] },
      "Invalid argument: each 'register' must have an 'address' (or 'regAddr'), 'width', and 'value'.",
    ],
    [{ registers: [{ regAddr: 1, width: 8, value: null }] }, "Invalid argument. Each 'register' must hold integers."],
  ],
  '/emulator/advanced-reg-access': [
    [{ sequencePath: undefined, outPath: undefined }, "Invalid argument. 'sequencePath' not specified."],
    [{ outPath: undefined, mode: undefined }, "Invalid argument. 'outPath' not specified."],
    [{ mode: undefined }, "Invalid argument. 'mode' not specified."],
    [{ sequencePath: at('none.json'), outPath: 1 }, "Invalid 'sequencePath': File does not exist"],
    [{ outPath: at('none/run-out.json'), mode: 1 }, "Invalid 'outPath': Parent folder does not exist"],
    [{ outPath: at('run.json'), mode: 1 }, "Invalid argument. 'outPath' must be a string ending with '-out.json'."],
    [{ mode: 'Load', pm: 3 }, "Invalid argument. 'mode' must be load, apply or save."],
    [{ pm: 3 }, BAD_PM],
  ],
  '/emulator/network-discovery-status': [[{ pm: '1' }, BAD_PM]],
  '/emulator/node-discovery-status': [
    [{ pm: null }, BAD_PM],
    [{ nodeId: undefined }, NO_NODE],
    [{ nodeId: 1.5 }, BAD_NODE],
  ],
  '/emulator/peri-discovery-status': [
    [{ pm: 3 }, BAD_PM],
    [{ nodeId: undefined }, NO_NODE],
    [{ nodeId: -2, pos: undefined }, BAD_NODE],
    [{ pos: undefined }, "Invalid argument. 'pos' must be an integer."],
  ],
  '/emulator/peri-transaction': [
    [{ pm: 1 }, "Invalid argument. 'power' and 'pm' are mutually exclusive."],
    [{ nodeNum: undefined }, "Invalid argument. 'nodeNum' is required."],
    ...[16, -1, 2.5, '3'].map((nodeNum): [object, string] => [
      { nodeNum },
      "Invalid argument. 'nodeNum' must be between 0 and 15.",
    ]),
    [{ periAddress: '0x50' }, "Invalid argument. 'periAddress' must be an integer."],
    [{ numTransactions: 0 }, "Invalid argument. 'numTransactions' must be > 0."],
    [{ transactions: undefined }, "Invalid argument. 'transactions' is required."],
    [{ numTransactions: 2 }, "Invalid payload. Number of transactions does not match 'numTransactions'."],
    [{ transactions: 'x' }, "Invalid payload. Number of transactions does not match 'numTransactions'."],
    [
      { transactions: [{ numWriteBytes: 1, numReadBytes: 0, writeBuffer: '10' }] },
      "Invalid argument. Each transaction must have the numbers 'numWriteBytes' and 'numReadBytes', and a list of integers as 'writeBuffer'.",
    ],
    [
      { transactions: [{ numWriteBytes: 0, numReadBytes: 1e9, writeBuffer: [] }] },
      'Invalid argument. No more than 1048576 bytes can be read at once.',
    ],
  ],
  '/emulator/peri-file': [
    [{ pm: undefined, outPeriFile: undefined }, "'outPeriFile' required"],
    [{ pm: undefined }, "Invalid argument. Either 'power' or 'pm' must be provided."],
    [{ nodeNum: undefined, fileFormat: undefined }, "Invalid argument. 'nodeNum' is required."],
    [{ fileFormat: undefined }, "Invalid argument. 'fileFormat' does not exist."],
    [{ fileFormat: 'JSON' }, "Invalid argument. 'fileFormat' must be 'xml' or 'json'."],
    [{ inPeriFile: undefined }, "'inPeriFile' required"],
    [{ fileFormat: 'xml', inPeriFile: at('bus.json') }, "Invalid 'inPeriFile': Invalid file extension. Allowed: .xml"],
    [{ outPeriFile: at('out.txt') }, "Invalid 'outPeriFile': Invalid file extension. Allowed: .json, .xml"],
    [{ outPeriFile: at('none/out.xml') }, "Invalid 'outPeriFile': Parent folder does not exist"],
  ],
  '/emulator/connect': [
    [{ power: undefined }, "Invalid argument. Either 'power' or 'pm' must be provided."],
    [{ partNum: undefined, nodeType: undefined }, "Invalid argument. 'partNum' is required."],
    [{ partNum: 'none' }, BAD_PART],
    [{ nodeType: undefined }, "Invalid argument. 'nodeType' is required."],
    [{ nodeType: 0 }, BAD_ROLE],
    [{ power: 'high' }, "Invalid argument. Value for 'powerMode' not supported by 'partNum"],
    [{ partNum: '0x61' }, "Invalid argument. Value for 'nodeType' not supported by 'partNum"],
    [
      { partNum: '0x91' },
      "Invalid argument. Only Vexa 1 'partNum' are currently supported in this endpoint. For Vexa Analyzer HP, use the /emulator/connect2 endpoint.",
    ],
    [{ busConfigPath: undefined }, "'busConfigPath' required for Main node"],
    [{ busConfigPath: at('bus.json') }, "Invalid 'busConfigPath': Invalid file extension. Allowed: .dat"],
    [{ regsFileLocation: 5 }, `Invalid 'regsFileLocation': ${NOT_TEXT}`],
    [{ nodeType: 'sub', busConfigPath: {} }, `Invalid 'busConfigPath': ${NOT_TEXT}`],
    [
      { nodeType: 'sub', regsFileLocation: at('notes.txt') },
      "Invalid 'regsFileLocation': Invalid file extension. Allowed: .json, .xml",
    ],
  ],
  '/emulator/connect2': [
    [
      { pm: '1' },
      "Invalid argument: 'pm' must be a number (1 or 2). String values or other types are not accepted. Accepted values: 1, 2.",
    ],
    [{ pm: 2, partNum: undefined }, "Invalid argument. Currently the only 'pm' supported for emulator is 1"],
    [{ partNum: undefined }, "Invalid argument. 'partNum' is required."],
    [{ partNum: '0x10' }, "Invalid argument. Valid values for 'partNum' are values like 0x91 and 0x74"],
    [{ partNum: '0x74', nodeType: undefined }, "Invalid argument. Only Vexa 2 'partNum' are currently supported"],
    [{ nodeType: undefined }, "Invalid argument. 'nodeType' is required."],
    [{ nodeType: 'both' }, BAD_ROLE],
    [{ nodeType: 'main' }, "'busConfigPath' required for Main node"],
    [
      { nodeType: 'main', busConfigPath: at('bus.dat') },
      "Invalid 'busConfigPath': Invalid file extension. Allowed: .json",
    ],
    [
      { emulatedSubNode: undefined },
      "emulatorNodeNumber not specified. Required emulatorNodeNumber for Vexa 2 networks and node 'SUB'",
    ],
    [{ emulatedSubNode: 10 }, "Invalid argument. 'emulatedSubNode' must be less than 10."],
    [{ emulatedSubNode: '1' }, "Invalid argument. 'emulatedSubNode' must be an integer >= 0."],
    [{ regsFileLocation: at('none.xml') }, "Invalid 'regsFileLocation': File does not exist"],
  ],
  '/emulator/disconnect': [[{ pm: 1.5 }, BAD_PM]],
  '/emulator/audio-interface-apply': [
    [{ pm: 0 }, BAD_PM],
    [{ direction: 3 }, "Invalid argument. 'direction' must be 0 (Sink), 1 (Source), or 2 (SinkAndSource)."],
    [
      { direction: 'both' },
      "Invalid argument. 'direction' must be 'sink', 'source', 'sinkAndSource', or a number (0, 1, 2).",
    ],
    [{ direction: true }, "Invalid argument. 'direction' must be a string or number."],
    [{ inFile: ' ', outFile: undefined }, "Invalid argument. 'inFile' must be a valid file path."],
    [{ inFile: 'x.txt', outFile: undefined }, "Invalid argument. 'outFile' must be a valid file path."],
    [{ inFile: 'x.txt' }, "Invalid argument. 'inFile' Invalid file extension. Allowed: .json"],
    [{ outFile: 'x.txt' }, "Invalid argument. 'outFile' Invalid file extension. Allowed: .json"],
    [{ outFile: '\0.json' }, "Invalid argument. 'outFile' Invalid file path: contains null bytes"],
  ],
  '/emulator/audio-interface-save': [
    [{ pm: 0 }, BAD_PM],
    [{ direction: [] }, "Invalid argument. 'direction' must be a string or number."],
    [{ outFile: undefined, inFile: 5 }, "Invalid argument. 'outFile' must be a valid file path."],
    [{ inFile: 5 }, "Invalid argument. 'inFile' must be a string."],
    [{ inFile: 'x', outFile: 'x' }, "Invalid argument. 'inFile' Invalid file extension. Allowed: .json"],
    [{ outFile: 'x' }, "Invalid argument. 'outFile' Invalid file extension. Allowed: .json"],
  ],
  '/monitor/enable': [2, '1', null].map((discovered) => [
    { discovered },
    "Invalid argument. 'discovered' must be 0 or 1.",
  ]),
  '/monitor/start': [[{}, 'No longer supported API. Use full_start instead']],
  '/monitor/stop': [[{}, 'No longer supported API. Use full_stop instead']],
  // After the first two the last message counts.
  '/monitor/full_start': [
    [
      { pm: '2' },
      "Invalid argument: 'pm' must be a number. For Vexa Bus Analyzer, use pm=1. For Analyzer HP, use pm=2. Accepted values: 1, 2.",
    ],
    [
      { partNum: 116, mode: undefined },
      `Missing or invalid 'partNum'. Specify the main transceiver part number. Accepted values: ${PARTS}`,
    ],
    [{ partNum: '0x74' }, "For Vexa 1.0 networks, 'cfgFile' and 'position' are not required."],
    [{ partNum: '0x74', cfgFile: undefined, position: undefined }, "For Vexa Bus Analyzer, 'pm' must be 1."],
    [
      { partNum: '7', std: 'Vexa2', emulator: true },
      "Emulator mode: QN20x devices (Vexa2) detected. 'std' is ignored, only 'pm' is required. Specify pm=2 for Analyzer HP emulation.",
    ],
    [
      { partNum: '7', std: 'Vexa1' },
      "Invalid argument. Only Vexa 1 'partNum' are currently supported with std=Vexa1. If you want to emulate with Analyzer HP, specify pm only.",
    ],
    [
      { partNum: '7"', std: 'Vexa2', position: undefined },
      `Invalid 'partNum': partNum="7\\x22" not found. Accepted values: ${PARTS}`,
    ],
    [{ cfgFile: undefined }, `Missing 'cfgFile': Configuration file required for partNum="0x91".`],
    [{ cfgFile: at('none.json') }, "Invalid 'cfgFile': File does not exist"],
    [
      { cfgFile: undefined, position: '3' },
      `Missing or invalid 'position': Location number required for partNum="0x91".`,
    ],
    [{ position: undefined, mode: 'normal' }, `Invalid 'mode': Must be "Normal" or "Post-Discovery".`],
    [{ mode: 'Post-Discovery' }, `Mode 'Post-Discovery' not supported for partNum partNum="0x91".`],
  ],
  '/monitor/full_stop': [
    [
      { pm: 3 },
      "Invalid argument: 'pm' must be number 1 or 2. For Vexa Bus Analyzer, use pm=1. For Analyzer HP, use pm=2.",
    ],
  ],
};

it.each(Object.entries(REFUSALS))('refuses what is wrong for %s', async (path, refusals) => {
  const replies = refusals.map(([changes]) => api.ask(path, { ...PASSING[path], ...changes }));
  expect(await Promise.all(replies)).toEqual(refusals.map(([, message]) => [400, { error: 400, message }]));
  expect(service.requests).toEqual([]);
});

const emulatorRecord = {
  projectBasePath: '',
  powerMode: 0,
  emulatorType: 0,
  regsFileLocation: '',
  datFileLocation: '',
  vexaTransceiver: 8,
  emulatorNodeNumber: -1,
  exportFileLocation: '',
  advancedRegisterFileLocation: '',
};
const monitorRecord = {
  projectBasePath: '',
  networkCfgFileLocation: '',
  nextNodeId: 0,
  audioInterfaceFileLocation: '',
  mode: 0,
  pm: 0,
  audioChips: ['Horizontal'],
  eventsActiveChips: ['trace'],
};
const newProject = PASSING['/ui/project']!;

/** Answered as soon as the hub has them. */
it.each<[path: string, changes: object, ...request: unknown[]]>([
  ['/ui/load', {}, 'API_UI_LOAD', 'home'],
  ['/ui/project', {}, 'API_UI_PROJECT', newProject],
  [
    '/ui/project',
    { mode: 'open', projectPath: relative('.', at('link/doors.vexaproj')), more: [1] },
    'API_UI_PROJECT',
    { ...newProject, mode: 'open', projectPath: at('cars/doors.vexaproj'), more: [1] },
  ],
  [
    '/ui/project',
    { projectName: 7, projectPath: at('link/7.VexaProj'), vexaaVersion: 2, activeFeatures: { monitor2: true } },
    'API_UI_PROJECT',
    {
      ...{ mode: 'create', projectName: '7', projectPath: at('cars/7.VexaProj'), vexaaVersion: 2 },
      activeFeatures: { monitor: true, monitor2: true },
    },
  ],
  ['/ui/project/save', {}, 'API_UI_PROJECT_SAVE'],
  ['/common/bus-config', {}, 'API_COMMON_BUS_CONFIG', 0, 0x74, 0, at('bus.dat')],
  ['/common/network-position', {}, 'API_COMMON_NETWORK_POSITION', [-1], [0, 1], [0, 1, 2]],
  [
    '/common/network-position',
    { mainNodePos: [], subNodePos: [], monitorNodePos: [] },
    'API_COMMON_NETWORK_POSITION',
    ...[[], [], []],
  ],
])('%s with %j passes on %s', async (path, changes, ...request) => {
  expect(await api.ask(path, { ...PASSING[path], ...changes })).toEqual([200, { status: 'SUCCESS' }]);
  await vi.waitFor(() => expect(service.requests).toEqual([request]));
});

const SUCCESS = { status: 'SUCCESS' };
const registers = { numRegs: 1, regInfo: [{ regAddr: 0, width: 8, status: 0, value: 5 }] };
const accessed = { rc: { rtn: 0, regInfo: registers }, now: '', nodeNum: 0 };
const outTransaction = { transactions: [{ readBuffer: [1] }] };
const status = { retcode: 0, active: 1, discoveryStatus: 0, nodeNum: -1, emulatorType: 0 } as const;
const mainStatus = {
  ...{ numDiscSubNodes: 3, totalNodes: 6, faultNodeNum: 2, mainDevice: 'QN132', mainSiRev: 1, mainPwr: 2 },
  ...{ errCode: 7, lineFaultErr: 8, hostInterface: 'SPI', discoveryRetry: 1, discRetryCnt: 2, SPIOverride: 0 },
  subDevices: ['QN130'],
};
const { SPIOverride, numDiscSubNodes, ...sameNames } = mainStatus;
const { emulatorType: _, ...shownStatus } = status;

type Exchange = [answer: HubAnswer, code: number, reply: object];
const failed = (message: string) => ({ error: 400, message });

/** What the hub is asked for, and how each of its answers is passed on. */
it.each<[path: string, changes: object, request: unknown[] | undefined, ...exchanges: Exchange[]]>([
  [
    '/common/connect',
    { serial: ' 900002 ' },
    ['API_COMMON_DEVICE_CONNECT', '900002'],
    [['VEXA_ANALYZER_DEVICE_CONNECTED', { rc: {}, device: {} } as never], 200, SUCCESS],
    [['API_COMMON_DEVICE_NOT_FOUND'], 400, failed('No Analyzer detected!')],
    [
      ['VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc: { rc: 6, extraInfo: '' }, isRest: true }],
      400,
      failed('The analyzer is not connected'),
    ],
  ],
  [
    '/common/disconnect',
    { serial: 900002 },
    ['VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false }],
    [['VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false], 200, SUCCESS],
    [
      ['VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', { message: 'Its own words' } as never, false],
      400,
      failed('Its own words'),
    ],
  ],
  [
    '/emulator/node-regs-read',
    {},
    ['VEXA_ANALYZER_DEVICE_GET_REGISTERS', 1, { powerMode: 0 }, 0, [{ regAddr: 0, width: 8 }]],
    [
      ['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE', { ...accessed, id: 1 }],
      200,
      { ...SUCCESS, nodeRegisters: registers },
    ],
    [['VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE', { rc: 3, id: 1 }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/node-regs-write',
    {},
    ['VEXA_ANALYZER_DEVICE_SET_REGISTERS', 2, { powerMode: 1 }, -1, [{ regAddr: 7, width: 8, value: 1 }]],
    [
      ['VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE', { ...accessed, id: 2 }],
      200,
      { ...SUCCESS, nodeRegisters: registers },
    ],
    [['VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE', { rc: 3, id: 2 }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/advanced-reg-access',
    {},
    ['VEXA_ANALYZER_REGS_FILE_LOAD', 1, at('bus.json')],
    [['VEXA_ANALYZER_REGS_FILE_LOADED', 0], 200, SUCCESS],
    [['VEXA_ANALYZER_REGS_FILE_NOT_LOADED', 1, 1, 'No sequence. '], 400, failed('No sequence. ')],
  ],
  [
    '/emulator/advanced-reg-access',
    { mode: 'apply' },
    ['VEXA_ANALYZER_REGS_FILE_APPLY', 1],
    [['VEXA_ANALYZER_REGS_FILE_APPLIED', 0], 200, SUCCESS],
    [['VEXA_ANALYZER_REGS_FILE_NOT_APPLIED', 1, 1, null as never], 400, failed('ERROR')],
  ],
  [
    '/emulator/advanced-reg-access',
    { mode: 'save' },
    ['VEXA_ANALYZER_REGS_FILE_SAVE', 1, at('run-OUT.json')],
    [['VEXA_ANALYZER_REGS_FILE_SAVED', 0], 200, SUCCESS],
    [['VEXA_ANALYZER_REGS_FILE_NOT_SAVED', 1, 1, 'Disk full'], 400, failed('Disk full')],
  ],
  [
    '/emulator/network-discovery-status',
    {},
    undefined,
    [
      ['VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id: 2, state: { result: 0, status, mainStatus } }],
      200,
      { ...SUCCESS, nwDiscStat: { ...shownStatus, ...sameNames, numDiscSubNode: 3, spiOverride: 0 } },
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id: 2, state: { result: 0, status } }],
      200,
      {
        ...SUCCESS,
        nwDiscStat: {
          ...shownStatus,
          ...{ numDiscSubNode: 255, totalNodes: 255, faultNodeNum: 254, mainDevice: 'UNKNOWN', mainSiRev: 0 },
          ...{ mainPwr: 0, errCode: 255, lineFaultErr: 255, hostInterface: 'UNKNOWN', discoveryRetry: 255 },
          ...{ discRetryCnt: 255, spiOverride: 255, subDevices: [] },
        },
      },
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS', { id: 2, state: { result: 10 } }],
      400,
      failed('USB connectivity issues that made the SDK disconnect the device'),
    ],
  ],
  ...[
    { nodeId: -1, nodeDiscovered: true, hasAnyFailure: false, faultNodeNum: 254, errCode: 0, lineFaultErr: 0 },
    { nodeId: 1, nodeDiscovered: true, hasAnyFailure: false, faultNodeNum: 254, errCode: 0, lineFaultErr: 0 },
    { nodeId: 2, nodeDiscovered: true, hasAnyFailure: true, faultNodeNum: 2, errCode: 7, lineFaultErr: 8 },
    { nodeId: 3, nodeDiscovered: false, hasAnyFailure: false, faultNodeNum: 254, errCode: 0, lineFaultErr: 0 },
  ].map(({ nodeId, ...nodeDiscStat }): [string, object, undefined, ...Exchange[]] => [
    '/emulator/node-discovery-status',
    { nodeId },
    undefined,
    [
      ['VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id: 1, state: { result: 0, status, mainStatus } }],
      200,
      { ...SUCCESS, nodeDiscStat: { retcode: 0, ...nodeDiscStat } },
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id: 1, state: { result: 0, status } }],
      400,
      failed('Status not available for Node'),
    ],
  ]),
  ...[
    { nodeId: 2, periConfigStat: true },
    { nodeId: 3, periConfigStat: false },
  ].map(({ nodeId, periConfigStat }): [string, object, undefined, ...Exchange[]] => [
    '/emulator/peri-discovery-status',
    { nodeId },
    undefined,
    [
      ['VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id: 1, state: { result: 0, status, mainStatus } }],
      200,
      { ...SUCCESS, periDiscStat: { retcode: 0, periConfigStat } },
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id: 1, state: { result: 0, status } }],
      400,
      failed('Status not available for Peripheral'),
    ],
  ]),
  [
    '/emulator/peri-transaction',
    {},
    [
      'VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION',
      {
        ...{ power: 1, nodeId: 15, periAddress: 80, numTransactions: 1 },
        transactions: [{ numWriteBytes: 1, numReadBytes: 2, writeBuffer: [16] }],
      },
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE', { rc: { rtn: 0, outTransaction } }],
      200,
      { ...SUCCESS, outTransactions: '{"transactions":[{"readBuffer":[1]}]}' },
    ],
    [['VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_NOT_DONE', { rc: 3 }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/peri-file',
    {},
    ['VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START', 1, 1, 0, at('regs.XML'), at('out.json')],
    [['VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE', { rc: 0, id: 1, input: {} as never }], 200, SUCCESS],
    [['VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE', { rc: 3, id: 1 }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/connect',
    { regsFileLocation: 'as it came' },
    [
      ...['VEXA_ANALYZER_EMULATOR_CONNECT', 1, 1],
      { ...emulatorRecord, datFileLocation: at('bus.dat'), regsFileLocation: 'as it came' },
      ...[true, true],
    ],
    [['VEXA_ANALYZER_EMULATOR_CONNECTED', { rc: 0, id: 1, emulator: emulatorRecord, logEnabled: true }], 200, SUCCESS],
    [['VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: 8, id: 1 }], 400, failed('The analyzer is not connected')],
  ],
  [
    '/emulator/connect',
    { nodeType: 'sub', busConfigPath: null },
    ['VEXA_ANALYZER_EMULATOR_CONNECT', 1, 1, { ...emulatorRecord, emulatorType: 1, emulatorNodeNumber: 0 }, true, true],
    [['VEXA_ANALYZER_EMULATOR_NOT_CONNECTED', { rc: { rc: 2 }, id: 1 }], 400, failed('Invalid argument detected')],
  ],
  [
    '/emulator/connect2',
    {},
    [
      ...['VEXA_ANALYZER_EMULATOR_CONNECT', 2, 1],
      {
        ...{ ...emulatorRecord, emulatorType: 1, emulatorNodeNumber: 9, vexaTransceiver: 11 },
        regsFileLocation: at('regs.XML'),
      },
      ...[true, true],
    ],
    [['VEXA_ANALYZER_EMULATOR_CONNECTED', { rc: 0, id: 1, emulator: emulatorRecord, logEnabled: true }], 200, SUCCESS],
  ],
  [
    '/emulator/disconnect',
    {},
    ['VEXA_ANALYZER_EMULATOR_DISCONNECT', 2, { powerMode: 1 }, true],
    [['VEXA_ANALYZER_EMULATOR_DISCONNECTED', { rc: 0, id: 2 }], 200, SUCCESS],
    [['VEXA_ANALYZER_EMULATOR_NOT_DISCONNECTED', { rc: 3, id: 2 }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/audio-interface-apply',
    { inFile: 'in.json' },
    ['VEXA_ANALYZER_AUDIO_INTERFACE_APPLY', 1, 0, 2, resolve('in.json'), at('out.json')],
    [['VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED', { rc: 768, id: 1 } as never], 200, { ...SUCCESS, rc: 768 }],
    [
      ['VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED', { rc: 6, id: 1 } as never],
      400,
      failed(
        'Audio interface apply failed: NULL pointer was passed to an API. Check that the right version of the analyzer is connected and that the PM is correct',
      ),
    ],
  ],
  [
    '/emulator/audio-interface-save',
    { inFile: '' },
    ['VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', 2, 1, 2, '', at('out.json'), at('out.json')],
    [['VEXA_ANALYZER_AUDIO_INTERFACE_SAVED', { rc: 0, id: 2 } as never], 200, { ...SUCCESS, rc: 0 }],
    [
      ['VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED', { rc: 14, id: 2 } as never],
      400,
      failed('Audio interface save failed: Invalid file type'),
    ],
  ],
  ...[
    { path: '/monitor/enable', changes: {}, record: { ...monitorRecord, mode: 1 }, networkType: 1 },
    { path: '/monitor/enable', changes: { discovered: 1 }, record: monitorRecord, networkType: 1 },
    { path: '/monitor/full_start', changes: { pm: undefined }, record: { ...monitorRecord, pm: 1 }, networkType: 254 },
    {
      ...{ path: '/monitor/full_start', changes: {}, networkType: 2 },
      record: { ...monitorRecord, pm: 1, networkCfgFileLocation: at('bus.json'), nextNodeId: 3 },
    },
    {
      path: '/monitor/full_start',
      changes: { pm: 1, partNum: ' 0x74 and so on', cfgFile: undefined, position: undefined, mode: 'Post-Discovery' },
      ...{ record: { ...monitorRecord, mode: 1 }, networkType: 1 },
    },
  ].map(({ path, changes, record, networkType }): [string, object, unknown[], ...Exchange[]] => {
    const started = (rc: unknown): HubAnswer => ['VEXA_ANALYZER_MONITOR_FULL_STARTED', { rc, id: 0 } as never];
    return [
      path,
      changes,
      ['VEXA_ANALYZER_MONITOR_FULL_START', 0, record, networkType, true],
      [started(0), 200, { ...SUCCESS, message: 'Success' }],
      [started({ rc: 2, warnMsg: 'Old file' }), 200, { ...SUCCESS, message: 'Old file' }],
      [started({ rc: 0 }), 200, { ...SUCCESS, message: 'Success' }],
      [started(undefined), 200, { ...SUCCESS, message: '' }],
      [['VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED', { rc: 6 }], 400, failed('The analyzer is not connected')],
    ];
  }),
  ...[
    { path: '/monitor/disable', changes: {}, pm: 0 },
    { path: '/monitor/full_stop', changes: {}, pm: 1 },
    { path: '/monitor/full_stop', changes: { pm: 1 }, pm: 0 },
  ].map(({ path, changes, pm }): [string, object, unknown[], ...Exchange[]] => [
    path,
    changes,
    ['VEXA_ANALYZER_MONITOR_FULL_STOP', 0, pm, true],
    [['VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm }], 200, { ...SUCCESS, message: 'Success' }],
    [['VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', { rc: 3 }], 400, failed('Inactive component')],
  ]),
  [
    '/monitor/bmsa_enable',
    {},
    ['VEXA_ANALYZER_BMSA_ENABLE', 0, true],
    [['VEXA_ANALYZER_BMSA_ENABLED', 0, 0], 200, { ...SUCCESS, message: 'Success' }],
    [['VEXA_ANALYZER_BMSA_NOT_ENABLED', { rc: 6 }], 400, failed('The analyzer is not connected')],
    [
      ['VEXA_ANALYZER_BMSA_NOT_ENABLED', { rc: 0, bmsaErrors: { undetectedCard: true } as never }],
      400,
      failed('No SD card detected.'),
    ],
  ],
  [
    '/monitor/bmsa_disable',
    {},
    ['VEXA_ANALYZER_BMSA_DISABLE', 0, true],
    [['VEXA_ANALYZER_BMSA_DISABLED', 0], 200, { ...SUCCESS, message: 'Success' }],
    [['VEXA_ANALYZER_BMSA_NOT_DISABLED', { rc: 3 }], 400, failed('Inactive component')],
  ],
])('%s with %j asks for %j and passes on the answer', async (path, changes, request, ...exchanges) => {
  for (const [answer, code, body] of exchanges) {
    service.requests.length = 0;
    const reply = api.ask(path, { ...PASSING[path], ...changes });
    await vi.waitFor(() => expect(service.isAwaited(answer[0])).toBe(true), { interval: 1 });
    service.tell(answer);
    expect(await reply).toEqual([code, body]);
    await vi.waitFor(() => expect(service.requests).toEqual(request ? [request] : []), { interval: 1 });
  }
});

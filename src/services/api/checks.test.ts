import { expect, it } from 'vitest';
import { at, hasFileLinks, PASSING } from './requests.fake';
import { api, prepareService, service } from './service.fake';

prepareService();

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
    [
      { projectPath: at('cars/elsewhere.vexaproj'), mode: 'open' },
      `Invalid 'projectPath': ${hasFileLinks ? 'Invalid file path: outside of allowed base directory' : 'File does not exist'}`,
    ],
    [{ mode: 'Open' }, "Invalid argument. 'mode' must be 'open' or 'create'."],
    [{ projectName: undefined }, "Invalid argument. 'projectName' is required for 'mode: create'."],
    [{ projectName: ['New'] }, "Invalid argument. 'projectName' is required for 'mode: create'."],
    [{ activeFeatures: undefined }, "Invalid argument. 'activeFeatures' is required for 'mode: create'."],
    [{ activeFeatures: null }, "Invalid argument. 'activeFeatures' is required for 'mode: create'."],
    [
      { activeFeatures: { monitor: false, emulator1: 'false', monitor2: true } },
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
  '/common/connect': ['12a', '  ', 1.5, null].map((serial) => [{ serial }, BAD_SERIAL]),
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

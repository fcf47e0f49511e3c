/*
 * Sends requests to the routes and compares both what reaches a fake hub and what comes back to
 * the script. The first table covers routes that reply without waiting for the hub, the second
 * those that reply once the hub has answered. Each case starts from the body in PASSING and
 * overrides some of its fields. In the second table a case carries several exchanges, and the test
 * repeats the request for each, waits until the service listens, and only then lets the hub
 * answer.
 */
import { relative, resolve } from 'node:path';
import { expect, it, vi } from 'vitest';
import { at, PASSING } from './requests.fake';
import { api, type HubAnswer, prepareService, SOON, service } from './service.fake';

prepareService();

/**
 * What the connecting routes send for a main node when no files are given; the cases override what
 * differs. A sub node has emulatorType 1, and its emulatorNodeNumber is 0 unless the request names
 * one, as 9 in the connect2 case. The transceiver is 8 for part '116', which is 0x74 in decimal,
 * and 11 for 0x91.
 */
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
/**
 * What the monitor routes send when nothing is chosen. Here `pm` counts from 0, so a request's pm
 * 2 becomes 1, and a full start without pm gives 1 as well. That start also leaves the
 * configuration file and position at their defaults, although the body holds both. `mode` is 0 for
 * 'Normal' and 1 for 'Post-Discovery'; /monitor/enable gives 1, or 0 with `discovered` set.
 */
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
/**
 * Expected unchanged in the plain case and spread into the others. Those show what is adjusted on
 * the way: a relative path through the link becomes the absolute path in `cars`, the name 7
 * becomes '7', and a monitor feature of 'yes' is dropped because it is no boolean.
 */
const newProject = PASSING['/ui/project']!;

/** Answered without an answer of the hub. */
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
      mode: 'create',
      projectName: '7',
      projectPath: at('cars/7.VexaProj'),
      vexaaVersion: 2,
      activeFeatures: { monitor: true, monitor2: true },
    },
  ],
  [
    '/ui/project',
    { vexaaVersion: 2, activeFeatures: { monitor: 'yes', emulator1: true } },
    'API_UI_PROJECT',
    { ...newProject, vexaaVersion: 2, activeFeatures: { emulator1: true } },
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
  // Later spreads win, so `changes` replaces fields of the passing body. A path without an entry,
  // such as /ui/project/save, spreads undefined and sends just the changes. The reply has to come
  // although nothing here plays the hub's answer.
  expect(await api.ask(path, { ...PASSING[path], ...changes })).toEqual([200, { status: 'SUCCESS' }]);
  // Polled, since the reply doesn't prove that the request has reached the hub yet. The whole list
  // is compared, so the request has to be the sole one in it, with its arguments in this order.
  await vi.waitFor(() => expect(service.requests).toEqual([request]), SOON);
});

const SUCCESS = { status: 'SUCCESS' };
/**
 * Stands both in the hub's answer and in the expected reply, so a register report has to come
 * through unchanged, as `nodeRegisters`.
 */
const registers = { numRegs: 1, regInfo: [{ regAddr: 0, width: 8, status: 0, value: 5 }] };
/**
 * Lacks `id`, which the case adds: 1 for a request with pm 1. The registers sit one level down,
 * inside `rc`, next to the return code.
 */
const accessed = { rc: { rtn: 0, regInfo: registers }, now: '', nodeNum: 0 };
/**
 * The writing request names its register by `address` 7 alone, and the hub is asked for regAddr 7.
 * In the reading case `regAddr` 0 stands beside `address` 7 and wins.
 */
const written = { numRegs: 1, regInfo: [{ regAddr: 7, width: 8, status: 0, value: 1 }] };
/**
 * Reaches the script as JSON text in `outTransactions`, not as a nested object.
 */
const outTransaction = { transactions: [{ readBuffer: [1] }] };
/**
 * The part of a status that is there even when the hub knows nothing of the main node. Without
 * `mainStatus` the network route fills in 255, 254, 0 and 'UNKNOWN', while the routes for one node
 * or one peripheral fail with 400.
 */
const status = { retcode: 0, active: 1, discoveryStatus: 0, nodeNum: -1, emulatorType: 0 } as const;
/**
 * Three sub nodes discovered means that nodes 0 to 2 count as found and node 3 doesn't; the main
 * node, -1, does. The fault lies at node 2, so just that node reports errCode 7 and lineFaultErr
 * 8, and the other nodes asked for show 254, 0 and 0. For peripherals, node 2 gives true and node
 * 3 false.
 */
const mainStatus = {
  numDiscSubNodes: 3,
  totalNodes: 6,
  faultNodeNum: 2,
  mainDevice: 'QN132',
  mainSiRev: 1,
  mainPwr: 2,
  errCode: 7,
  lineFaultErr: 8,
  hostInterface: 'SPI',
  discoveryRetry: 1,
  discRetryCnt: 2,
  SPIOverride: 0,
  subDevices: ['QN130'],
};
/**
 * Takes out the two fields that the reply spells differently, `spiOverride` and `numDiscSubNode`.
 * What remains is expected under its own names.
 */
const { SPIOverride, numDiscSubNodes, ...sameNames } = mainStatus;
/**
 * The emulator's type is in the hub's status but not in the reply, so it is split off here.
 */
const { emulatorType: _, ...shownStatus } = status;

/**
 * One answer of the hub, then the HTTP status and the body that the script should get for it. A
 * case may hold several, for instance one success and two failures of the same request.
 */
type Exchange = [answer: HubAnswer, code: number, reply: object];
/**
 * The body repeats the HTTP status as `error`. This covers the 400 replies; the one answer that is
 * passed on as 503 spells out its body.
 */
const failed = (message: string) => ({ error: 400, message });

/** What the hub is asked for, and how each of its answers is passed on. */
it.each<[path: string, changes: object, request: unknown[] | undefined, ...exchanges: Exchange[]]>([
  [
    '/common/connect',
    { serial: ' 900002 ' },
    ['API_COMMON_DEVICE_CONNECT', '900002'],
    [['VEXA_ANALYZER_DEVICE_CONNECTED', { rc: {}, device: { serialNumber: '900002' } } as never], 200, SUCCESS],
    [['API_COMMON_DEVICE_NOT_FOUND'], 400, failed('No Analyzer detected!')],
    [
      ['VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc: { rc: 6, extraInfo: '' }, isRest: true }],
      400,
      failed('The analyzer is not connected'),
    ],
  ],
  [
    '/common/connect',
    { serial: 900002 },
    ['API_COMMON_DEVICE_CONNECT', '900002'],
    [['API_COMMON_DEVICE_NOT_FOUND'], 400, failed('No Analyzer detected!')],
  ],
  [
    '/common/disconnect',
    { serial: 900002 },
    ['VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false, serial: '900002' }],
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
    [['VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE', { rc: 3, id: 1, nodeNum: 0 }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/node-regs-write',
    {},
    ['VEXA_ANALYZER_DEVICE_SET_REGISTERS', 2, { powerMode: 1 }, -1, [{ regAddr: 7, width: 8, value: 1 }]],
    [
      ['VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE', { rc: { rtn: 0, regInfo: written }, now: '', nodeNum: -1, id: 2 }],
      200,
      { ...SUCCESS, nodeRegisters: written },
    ],
    [['VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE', { rc: 3, id: 2, nodeNum: -1 }], 400, failed('Inactive component')],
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
    [['VEXA_ANALYZER_REGS_FILE_NOT_APPLIED', 1, 1, 'Later', true], 503, { error: 503, message: 'Later' }],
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
          numDiscSubNode: 255,
          totalNodes: 255,
          faultNodeNum: 254,
          mainDevice: 'UNKNOWN',
          mainSiRev: 0,
          mainPwr: 0,
          errCode: 255,
          lineFaultErr: 255,
          hostInterface: 'UNKNOWN',
          discoveryRetry: 255,
          discRetryCnt: 255,
          spiOverride: 255,
          subDevices: [],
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
        power: 1,
        nodeId: 15,
        periAddress: 80,
        numTransactions: 1,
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
    [['VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE', { rc: 0, id: 1, now: '', input: {} as never }], 200, SUCCESS],
    [['VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE', { rc: 3, id: 1, now: '' }], 400, failed('Inactive component')],
  ],
  [
    '/emulator/connect',
    { regsFileLocation: 'as it came' },
    [
      ...['VEXA_ANALYZER_EMULATOR_CONNECT', 1, 1],
      { ...emulatorRecord, datFileLocation: at('bus.dat'), regsFileLocation: 'as it came' },
      ...[true, true],
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_CONNECTED', { run: 'a', rc: 0, id: 1, emulator: emulatorRecord, logEnabled: true }],
      200,
      SUCCESS,
    ],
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
        ...emulatorRecord,
        emulatorType: 1,
        emulatorNodeNumber: 9,
        vexaTransceiver: 11,
        regsFileLocation: at('regs.XML'),
      },
      ...[true, true],
    ],
    [
      ['VEXA_ANALYZER_EMULATOR_CONNECTED', { run: 'a', rc: 0, id: 1, emulator: emulatorRecord, logEnabled: true }],
      200,
      SUCCESS,
    ],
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
    [
      [
        'VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED',
        { rc: 768, id: 1, audioInterface: { sink: { FileSave: { Location: '/take-2.wav' } }, source: {} } } as never,
      ],
      200,
      { ...SUCCESS, rc: 768, recording: '/take-2.wav' },
    ],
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
    { inFile: '', outFile: 'out.json' },
    ['VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', 2, 1, 2, '', resolve('out.json'), resolve('out.json')],
    [
      ['VEXA_ANALYZER_AUDIO_INTERFACE_SAVED', { rc: 0, id: 2 } as never],
      200,
      { ...SUCCESS, rc: 0, outFile: resolve('out.json') },
    ],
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
      path: '/monitor/full_start',
      changes: {},
      networkType: 2,
      record: { ...monitorRecord, pm: 1, networkCfgFileLocation: at('bus.json'), nextNodeId: 3 },
    },
    {
      path: '/monitor/full_start',
      changes: { pm: 1, partNum: ' 0x74 and so on', cfgFile: undefined, position: undefined, mode: 'Post-Discovery' },
      record: { ...monitorRecord, mode: 1 },
      networkType: 1,
    },
  ].map(({ path, changes, record, networkType }): [string, object, unknown[], ...Exchange[]] => {
    // Takes any shape of `rc`, which the answer's type wouldn't allow, hence the cast. The
    // exchanges below use a bare code, records with and without a warning, and undefined.
    const started = (rc: unknown): HubAnswer => ['VEXA_ANALYZER_MONITOR_FULL_STARTED', { rc, id: 0 } as never];
    // The same five exchanges for each variant of the request, since the answer is read alike
    // however the start was asked for. A warning replaces 'Success' as the message and still gives
    // 200, even with code 2, while an undefined `rc` gives an empty message.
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
  // One after the other, not in parallel: the exchanges share the fake service and its list of
  // requests, and each needs a new request because a reply ends the one before.
  for (const [answer, code, body] of exchanges) {
    // Emptied in place, so that the service goes on filling the same array. Otherwise the second
    // exchange would find two requests where one is expected.
    service.requests.length = 0;
    // Not awaited yet. The reply depends on the answer that is given further down, so waiting here
    // would block the test until it times out.
    const reply = api.ask(path, { ...PASSING[path], ...changes });
    // An answer given before the route listens for it would be lost. Asking for this very name
    // also shows that the route knows each answer in the table, not just the first.
    await vi.waitFor(() => expect(service.isAwaited(answer[0])).toBe(true), SOON);
    // Cases with an undefined request must leave the hub alone, as the status routes do. An empty
    // list would match at once, before the route has done anything, so this check has to follow
    // the wait above.
    await vi.waitFor(() => expect(service.requests).toEqual(request ? [request] : []), SOON);
    // Plays the hub's part; from here on the reply can settle.
    service.finish(answer);
    // Status and body are compared together, so a failure text sent with 200 would not pass.
    expect(await reply).toEqual([code, body]);
  }
});

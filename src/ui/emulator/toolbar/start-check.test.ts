import '~/ui/bridge/bridge.fake';
import { produce } from 'immer';
import { expect, it } from 'vitest';
import { AnalyzerType, EmulatorType, FunctionId, PersonalityModule } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import { defaultVersionWarning } from '~/ui/state/application/store';
import { defaultDeviceState } from '~/ui/state/device/device-status';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { checkStart, type StartState } from './start-check';

const { assign } = Object;
type Change = (state: StartState) => unknown;

const main: StartState = {
  id: FunctionId.Emulator1,
  project: defaultProjectState,
  device: {
    ...defaultDeviceState,
    isConnected: true,
    analyzerType: AnalyzerType.VexaA_20,
    pmType1: {
      Transceiver: PartNumber.QN201,
      MonitorCapable: true,
      EmulatorMainCapable: true,
      EmulatorSubCapable: true,
    },
  },
  versionWarning: defaultVersionWarning,
  settings: {
    ...defaultProjectState.emulatorDevice[0]!,
    emulatorType: EmulatorType.MAIN,
    emulatorNodeNumber: -1,
    datFileLocation: 'car.json',
  },
  isRunning: false,
  isStandalone: false,
  networkFile: { exists: true, isUsable: true, isValidJson: true, error: '' },
  registerFile: { exists: true, isUsable: true },
};

const sub: StartState = {
  ...main,
  settings: {
    ...main.settings,
    emulatorType: EmulatorType.SUB,
    emulatorNodeNumber: 0,
    datFileLocation: '',
    regsFileLocation: 'writes.xml',
  },
  networkFile: { ...main.networkFile, exists: false, isUsable: false },
};

const withAnalyzer =
  (analyzerType: AnalyzerType): Change =>
  ({ device, project }) => {
    assign(device, { analyzerType });
    assign(project, { analyzerType });
  };

/** In the order in which they are told. */
const common: [reason: string, breaks: Change][] = [
  ['Vexa Analyzer Mini does not support emulator', withAnalyzer(AnalyzerType.VexaA_20_MINI)],
  ['Unknown does not support emulator', withAnalyzer(AnalyzerType.VexaA_UNKNOWN)],
  [
    'Monitor Standalone is running. You cannot run emulator and standalone',
    (state) => assign(state, { isStandalone: true }),
  ],
  [
    'Unsupported Personality Module Version',
    ({ versionWarning }) => assign(versionWarning, { unsupportedPM: [PersonalityModule.PM1] }),
  ],
  [
    'Firmware version does not support emulator.Update your firmware to at least 4.0.0',
    ({ versionWarning }) => assign(versionWarning, { fwVersionLessThanEmulator: true }),
  ],
  ['', (state) => assign(state, { isRunning: true })],
  ['Device is not connected', ({ device }) => assign(device, { isCommunicating: true })],
  ['Device is not connected', ({ device }) => assign(device, { isConnected: false })],
  [
    'The Selected Analyzer in the project (Vexa Bus Analyzer) does not match the connected device.',
    ({ project }) => assign(project, { analyzerType: AnalyzerType.VexaA_10 }),
  ],
  [
    'The device does not have a valid Personality Module',
    ({ device }) => assign(device.pmType1, { Transceiver: PartNumber.UNKNOWN }),
  ],
];
const cannotPlay: Change = ({ device }) =>
  assign(device.pmType1, { EmulatorMainCapable: false, EmulatorSubCapable: false });
const otherGeneration: Change = ({ settings }) => assign(settings, { vexaTransceiver: PartNumber.QN132 });
const NOT_FOUND =
  'The specified file could not be located. Please ensure the file path is correct and the file exists.';

const mainOnly: typeof common = [
  ['The connected Personality Module does not support emulator main', cannotPlay],
  ['Transceiver does not match PM/analyzer', otherGeneration],
  ['Network config file not provided', ({ settings }) => assign(settings, { datFileLocation: '' })],
  [
    'Unsupported network configuration json file detected. \n' +
      'Expected JSON format id com.quellon.vexa.analyzer.networkDefinition minimum version 0,4. ',
    ({ networkFile }) => assign(networkFile, { exists: true, isUsable: false, isValidJson: false }),
  ],
  [
    'The network configuration file format is not supported for the selected emulation version. \n' +
      'For 1.0 devices, the file must be in JSON or DAT format. \n' +
      'For 2.0 devices: only JSON format is accepted.',
    ({ networkFile }) => assign(networkFile, { exists: true, isUsable: false, isValidJson: true }),
  ],
  [NOT_FOUND, ({ networkFile }) => assign(networkFile, { isUsable: false, exists: false })],
  ['Node 3 is missing', ({ networkFile }) => assign(networkFile, { error: 'Node 3 is missing' })],
];

const subOnly: typeof common = [
  ['The connected Personality Module does not support emulator sub', cannotPlay],
  ['Transceiver does not match PM/analyzer', otherGeneration],
  ['Node 3 is missing', ({ networkFile }) => assign(networkFile, { error: 'Node 3 is missing' })],
  [
    'The file format is not supported. Acceptable file types for the register writes file are: XML or JSON.',
    ({ registerFile }) => assign(registerFile, { exists: true, isUsable: false }),
  ],
  [NOT_FOUND, ({ registerFile }) => assign(registerFile, { isUsable: false, exists: false })],
];

const change = (state: StartState, changes: Change[]) =>
  produce(state, (draft) => {
    for (const each of changes) each(draft as StartState);
  });

it.each([
  { ready: main, obstacles: [...common, ...mainOnly] },
  { ready: sub, obstacles: [...common, ...subOnly] },
])('tells the first thing in the way of a start', ({ ready, obstacles }) => {
  expect(checkStart(ready)).toEqual({ isDisabled: false, reason: '' });
  for (const [place, [reason, breaks]] of obstacles.entries()) {
    const later = obstacles.slice(place + 1).map(([, breaksLater]) => breaksLater);
    expect(checkStart(change(ready, [breaks]))).toEqual({ isDisabled: true, reason });
    expect(checkStart(change(ready, [...later.reverse(), breaks]))).toEqual({ isDisabled: true, reason });
  }
});

it.each([
  { part: PartNumber.QN110, ready: main, reason: 'Transceiver not supported for Emulator Main' },
  { part: PartNumber.QN114, ready: sub, reason: 'Transceiver not supported for Emulator Sub' },
])('refuses a part that can not play the role: $reason', ({ part, ready, reason }) => {
  const firstGeneration: Change = ({ project, device, settings }) => {
    assign(project, { analyzerType: AnalyzerType.VexaA_10 });
    assign(device, { analyzerType: AnalyzerType.VexaA_10 });
    assign(settings, { vexaTransceiver: part });
  };
  expect(checkStart(change(ready, [firstGeneration]))).toEqual({ isDisabled: true, reason });
});

it('lets a sub node start that has no use for the network file of its project', () => {
  const firstGeneration: Change = ({ project, device, settings, networkFile }) => {
    assign(project, { analyzerType: AnalyzerType.VexaA_10 });
    assign(device, { analyzerType: AnalyzerType.VexaA_10 });
    assign(settings, { vexaTransceiver: PartNumber.QN110, datFileLocation: 'other.json' });
    assign(networkFile, { error: 'Invalid json file format' });
  };
  expect(checkStart(change(sub, [firstGeneration]))).toEqual({ isDisabled: false, reason: '' });
});

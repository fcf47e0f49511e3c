import '~/ui/bridge/bridge.fake';
import { describe, expect, it } from 'vitest';
import { AnalyzerType, MonitorOperationModes, PersonalityModule } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import { checkStart } from './start-check';
import { type Change, change, firstGeneration, secondGeneration } from './toolbar-state.fake';

const { assign } = Object;

/** In the order in which they are told. */
const live: [reason: string, breaks: Change][] = [
  ['Device is not connected', ({ device }) => assign(device, { isConnected: false })],
  ['Device is not connected', ({ device }) => assign(device, { isCommunicating: true })],
  [
    'The Selected Analyzer in the project (Vexa Bus Analyzer) does not match the connected device.',
    ({ project }) => assign(project, { analyzerType: AnalyzerType.VexaA_10 }),
  ],
  [
    'Firmware version does not support monitoring. Update your firmware to at least version 4.0.0',
    ({ versionWarning }) => assign(versionWarning, { fwVersionLessThanMonitor: true }),
  ],
  ['', ({ connection }) => assign(connection, { isCommunicating: true })],
  ['', ({ connection }) => assign(connection, { isCapturing: true })],
  [
    'The connected Personality Module does not support monitor',
    ({ device }) => assign(device.pmType2, { MonitorCapable: false }),
  ],
  [
    'The device does not have a valid Personality Module',
    ({ device }) => assign(device.pmType2, { Transceiver: PartNumber.UNKNOWN }),
  ],
  [
    'Unsupported Personality Module Version',
    ({ versionWarning }) => assign(versionWarning, { unsupportedPM: [PersonalityModule.PM2] }),
  ],
  [
    'Selected mode is not supported',
    ({ project }) => assign(project.monitorDevice, { mode: MonitorOperationModes.QEL_ANALYZER_POST_DISCOVERY }),
  ],
  [
    'Unsupported network configuration json file detected. \n' +
      'Expected JSON format id com.quellon.vexa.analyzer.networkDefinition minimum version 0,4. ',
    ({ networkFile }) => assign(networkFile, { hasNamesError: true }),
  ],
  [
    'Stream 3 is too wide',
    ({ networkFile }) => assign(networkFile, { hasRateError: true, errorText: 'Stream 3 is too wide' }),
  ],
  [
    'JSON properties do not match current device',
    ({ networkFile }) => assign(networkFile, { hasRateError: true, errorText: '' }),
  ],
  ['Unknown part number detected at Personality Module', ({ device }) => assign(device.pmType2, { Transceiver: 99 })],
  [
    'Required network configuration JSON file is missing',
    ({ project }) => assign(project.monitorDevice, { networkCfgFileLocation: '' }),
  ],
  ['Invalid network configuration JSON file path', ({ networkFile }) => assign(networkFile, { exists: false })],
  ['Invalid network configuration JSON file path', ({ networkFile }) => assign(networkFile, { path: '/car.JSON' })],
  ['Invalid network configuration JSON file path', ({ networkFile }) => assign(networkFile, { path: '' })],
];

const standalone: [reason: string, breaks: Change][] = [
  ['', ({ connection }) => assign(connection, { isCommunicating: true })],
  ['Selected mode is not supported', ({ device }) => assign(device.pmType1, { Transceiver: PartNumber.QN201 })],
  [
    'Monitor is disabled. Toggle enable to start monitoring',
    ({ connection }) => assign(connection, { isConnected: false }),
  ],
  ['Standalone session not selected', ({ standalone }) => assign(standalone.currSession, { sessionNum: -1 })],
  ['Invalid standalone time', ({ standalone }) => assign(standalone.currSession, { timeError: true })],
  ['Invalid network configuration JSON file path', ({ networkFile }) => assign(networkFile, { path: '/car.json' })],
];

describe.each([
  { what: 'a live capture', ready: secondGeneration, obstacles: live },
  { what: 'a session of the card', ready: firstGeneration, obstacles: standalone },
])('the start of $what', ({ ready, obstacles }) => {
  it('is allowed when nothing is in its way', () => {
    expect(checkStart(ready)).toEqual({ isDisabled: false, reason: '' });
  });

  const laterThan = (place: number) => obstacles.slice(place + 1).map(([, breaks]) => breaks);
  it.each(obstacles.map(([reason, breaks], place) => ({ reason, breaks, later: laterThan(place) })))(
    'is refused with "$reason", whatever else is wrong further on',
    ({ reason, breaks, later }) => {
      expect(checkStart(change(ready, breaks))).toEqual({ isDisabled: true, reason });
      expect(checkStart(change(ready, ...later.reverse(), breaks))).toEqual({ isDisabled: true, reason });
    },
  );
});

it('finds nothing wrong with a session that plays', () => {
  const playing = change(firstGeneration, ({ connection }) => assign(connection, { isCapturing: true }));
  expect(checkStart(playing)).toEqual({ isDisabled: false, reason: '' });
});

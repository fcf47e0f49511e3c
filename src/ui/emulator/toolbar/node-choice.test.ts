import '~/ui/bridge/bridge.fake';
import { beforeEach, expect, it } from 'vitest';
import { AnalyzerType, EmulatorType, FunctionId, PowerMode } from '~/shared/enums';
import { Page } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import { defaultDeviceState } from '~/ui/state/device/device-status';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import {
  getEmulatorNodeNumberOptions,
  getTransceiverOptions,
  updateEmulateValue,
  updateTransceiverValue,
} from './node-choice';

const { Emulator1, Emulator2 } = FunctionId;
const { QN110, QN114, QN132, QN200, QN201 } = PartNumber;

beforeEach(() => resetStore(projectStore));

it.each([
  { what: 'a part that is only a sub node', node: -1, part: QN110, becomes: 0 },
  { what: 'a part that is only a main node', node: 0, part: QN114, becomes: -1 },
  { what: 'a network with fewer nodes', node: 12, part: QN201, becomes: 0 },
  { what: 'a part that can play the same node', node: 9, part: QN201, becomes: 9 },
])('turns node $node into $becomes for $what', ({ node, part, becomes }) => {
  updateEmulateValue(Emulator2, String(node));
  updateTransceiverValue(Emulator2, String(part));
  const [untouched, settings] = projectStore.getState().projectState.emulatorDevice;
  expect(settings).toMatchObject({
    vexaTransceiver: part,
    emulatorNodeNumber: becomes,
    emulatorType: becomes === -1 ? EmulatorType.MAIN : EmulatorType.SUB,
  });
  expect(untouched).toBe(projectStore.getInitialState().projectState.emulatorDevice[0]);
});

it.each([
  { part: QN200, page: Page.EmulatorDevice2 },
  { part: QN132, page: Page.EmulatorData2 },
])('leaves the page of the tunnels with a part that has none', ({ part, page }) => {
  projectStore.getState().setProjectState((project) => ({ ...project, activePage: Page.EmulatorData2 }));
  updateTransceiverValue(Emulator2, part);
  expect(projectStore.getState().projectState.activePage).toBe(page);
});

const allowed = (options: { label: string; isDisabled: boolean }[]) =>
  options.filter(({ isDisabled }) => !isDisabled).map(({ label }) => label);

it('offers the parts that the analyzer can play, and the nodes that a part can be', () => {
  const firstGeneration = { ...defaultDeviceState, isConnected: true, analyzerType: AnalyzerType.VexaA_10 };
  expect(allowed(getTransceiverOptions(Emulator2, { powerMode: PowerMode.HIGH }, firstGeneration))).toEqual([
    ...['QN130', 'QN131', 'QN133'],
  ]);
  const secondGeneration = {
    ...firstGeneration,
    analyzerType: AnalyzerType.VexaA_20,
    pmType1: { ...defaultDeviceState.pmType1, Transceiver: QN201 },
  };
  expect(allowed(getTransceiverOptions(Emulator1, { powerMode: PowerMode.STANDARD }, secondGeneration))).toEqual([
    ...['QN200', 'QN201'],
  ]);

  expect(getEmulatorNodeNumberOptions(QN132)).toHaveLength(17);
  expect(getEmulatorNodeNumberOptions(QN201).at(-1)).toEqual({ value: '9', label: 'Sub 9', isDisabled: false });
  expect(allowed(getEmulatorNodeNumberOptions(QN114))).toEqual(['Main']);
  expect(getEmulatorNodeNumberOptions(PartNumber.UNKNOWN)).toEqual([{ value: '-1', label: 'Main', isDisabled: true }]);
});

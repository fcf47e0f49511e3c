import { afterAll, beforeEach, expect, it } from 'vitest';
import { DEFAULT_LINE_FAULT } from '~/shared/constants';
import { AnalyzerType, DiscStatusValues, EmulatorType, FunctionId, LogLevels, NetworkType } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStatus as ReportedStatus } from '~/shared/sdk-records';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import { chooseSequenceNode } from '~/ui/state/emulator/node-registers';
import { changeEmulatorRegister, changeEmulatorStatus, emulatorStore } from '~/ui/state/emulator/store';
import { resetStore } from '~/ui/state/slices';
import { startEmulatorInterrupts } from './emulator-interrupts';
import { startEmulatorStatus } from './emulator-status';

const { Emulator1, Emulator2 } = FunctionId;
const {
  QEL_ANALYZER_DISCOVERY_SUCCESS: SUCCESS,
  QEL_ANALYZER_DISCOVERY_NOT_STARTED: NOT_STARTED,
  QEL_ANALYZER_DISCOVERY_IN_PROGRESS: IN_PROGRESS,
  QEL_ANALYZER_DISCOVERY_FAILED: FAILED,
} = DiscStatusValues;
const { getState } = emulatorStore;

afterAll(startEmulatorStatus());
afterAll(startEmulatorInterrupts());

const setRunning = (...running: boolean[]) =>
  getState().setEmulatorConnectedStatus(running.map((isConnected) => ({ isConnected })));

/** Emulator 1 runs. */
beforeEach(() => {
  resetStore(deviceStore);
  resetStore(emulatorStore);
  changeEmulatorStatus(Emulator1, { transceiver: getTransceiverFromPart(PartNumber.QN132) });
  setRunning(true, false);
  takeNotices();
});

function tell(discoveryStatus: DiscStatusValues, node: object = {}, main?: object, id = Emulator1) {
  const pins = { txPins: 1, rxPins: 1, pdmPins: 0, warning: 0 };
  const status = {
    retcode: 0,
    active: 1,
    discoveryStatus,
    nodeNum: -1,
    emulatorType: EmulatorType.MAIN,
    ...pins,
    ...node,
  };
  const state = { result: 0, status, mainStatus: main } as ReportedStatus;
  hub.emit('VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS', { id, state });
}

it('tells of each discovery once', () => {
  changeEmulatorRegister(Emulator1, { listNode: 1 });
  tell(IN_PROGRESS, {}, { numDiscSubNodes: 0 });
  expect(deviceStore.getState().statusText).toBe('Emulator PM1  status retrieved');
  tell(SUCCESS, { nodeNum: -1 }, { numDiscSubNodes: 3 });
  tell(SUCCESS, {}, { numDiscSubNodes: 3 });
  tell(IN_PROGRESS);
  tell(SUCCESS, {}, { numDiscSubNodes: 1 });
  tell(FAILED);
  tell(SUCCESS);
  expect(takeNoticeTexts()).toEqual([
    'success: Discovery Successful! 3 sub nodes discovered.',
    'success: Discovery Successful! 1 sub node discovered.',
    'success: Discovery Successful!',
  ]);
  expect(getState().emulatorRegStatus[0]).toMatchObject({
    nodeNum: -1,
    listNode: -1,
  });
});

it.each([
  { chosen: 1, shown: 1 },
  { chosen: 4, shown: -1 }, // of another network
])('offers the registers of node $shown after a short loss of the bus when $chosen was chosen', ({ chosen, shown }) => {
  const { datInfo } = getState().emulatorStatus[0]!;
  const subInfo = [0, 1, 2].map(() => ({ ...datInfo.mainInfo, device: 'QN132' }));
  changeEmulatorStatus(Emulator1, { hasDatInfo: true, datInfo: { ...datInfo, subInfo } });
  tell(SUCCESS);
  chooseSequenceNode(Emulator1, chosen);
  tell(IN_PROGRESS);
  tell(SUCCESS);
  expect(getState().emulatorRegStatus[0]!.listNode).toBe(shown);
});

it('keeps what the analyzer says of the network, and only while the emulator runs', () => {
  const main = {
    errCode: 9,
    lineFaultErr: 12,
    faultNodeNum: 2,
    numDiscSubNodes: 2,
    mainDevice: 'QN132',
  };
  tell(FAILED, {}, main);
  const { network } = getState().emulatorStatus[0]!;
  expect(network).toMatchObject({ errorCode: 9, lineFaultCode: 12, lineFaultNode: 2, mainDevice: 'QN132' });
  const before = getState().emulatorStatus;
  tell(FAILED, {}, main);
  expect(getState().emulatorStatus).toBe(before);

  tell(FAILED);
  expect(getState().emulatorStatus[0]!.network).toEqual({
    ...network,
    errorCode: 0,
    lineFaultCode: DEFAULT_LINE_FAULT,
  });
  tell(SUCCESS, {}, main, Emulator2);
  expect(getState().emulatorStatus[1]).toBe(before[1]);
});

it('warns once of the same, whenever the warning comes and however the discoveries end', () => {
  tell(IN_PROGRESS, { txPins: 3, warning: 1 });
  tell(SUCCESS, { txPins: 3, warning: 0 });
  expect(takeNoticeTexts()).toEqual(['success: Discovery Successful!']);
  tell(SUCCESS, { txPins: 3, warning: 1 });
  tell(SUCCESS, { txPins: 3, warning: 1 });
  const text = 'Number of Tx pins enabled = 3 on QN132 node -1: Main (unsupported by Analyzer)';
  expect(takeNoticeTexts()).toEqual([`warning:  - ${text}`]);
  tell(FAILED, { warning: 2 });
  tell(IN_PROGRESS, { warning: 2 });
  tell(SUCCESS, { warning: 2 });
  expect(takeNoticeTexts().filter((text) => text.startsWith('warning'))).toEqual([
    'warning:  - Inadequate Voltage provided by power source on QN132 -1: Main\n',
  ]);
});

it('logs why the network failed, each time', () => {
  host.forget();
  const main = (errCode: number) => ({ errCode, lineFaultErr: 12, faultNodeNum: 1 });
  tell(IN_PROGRESS, {}, main(0));
  tell(FAILED, {}, main(8));
  tell(FAILED, {}, main(8));
  tell(FAILED, {}, main(5));
  tell(SUCCESS, {}, main(0));
  tell(FAILED, {}, main(9));
  tell(IN_PROGRESS, {}, main(0));
  tell(FAILED, {}, main(9));
  tell(FAILED, { nodeNum: 0 });
  const open = 'Cable disconnected or open circuit or wrong port at node 1: Sub1';
  const failures = [open, 'Discovery timed-out', 'Bus drop at 1: Sub1', 'Bus drop at 1: Sub1', 'Failed'];
  expect(host.sent('LOG_MESSAGE').filter(([level]) => level === LogLevels.WARN)).toEqual(
    failures.map((reason) => [LogLevels.WARN, `Emulator PM1 Discovery error - ${reason}!`]),
  );
});

it.each([
  { when: 'it is found again before the next status', told: ['lost', IN_PROGRESS, SUCCESS], logged: 'Node dropped' },
  { when: 'the next status tells why', told: ['lost', FAILED, SUCCESS], logged: 'Discovery error' },
  { when: 'the last status has told why', told: [FAILED, 'lost', IN_PROGRESS], logged: 'Discovery error' },
] as const)('logs a lost node once when $when', ({ told, logged }) => {
  tell(SUCCESS);
  host.forget();
  for (const one of told) {
    if (one !== 'lost') tell(one, {}, { errCode: one === FAILED ? 9 : 0, faultNodeNum: 1 });
    else {
      const emuIrqs = { numIrqs: 1, irqs: [{ type: 4, nodeNum: 1, count: 1 }] };
      const { VexaA_20: analyzerType } = AnalyzerType;
      const interrupts = { emuIrqs, id: Emulator1, analyzerType, networkType: NetworkType.Vexa_20 };
      hub.emit('VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED', interrupts);
    }
  }
  const lines = host.sent('LOG_MESSAGE').filter(([level]) => level === LogLevels.WARN);
  expect(lines).toEqual([[LogLevels.WARN, expect.stringContaining(logged)]]);
});

it('shows nothing of a network whose status can not be read', () => {
  const fail = (result: number, id = Emulator1) =>
    hub.emit('VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS', { id, state: { result } });
  tell(SUCCESS);
  takeNotices();
  fail(SDKCodes.QEL_SDK_FAILED);
  expect(getState().emulatorStatus[0]).toMatchObject({
    active: false,
    nodeNum: 254,
    network: { discoveryStatus: NOT_STARTED, errorCode: 0, lineFaultCode: DEFAULT_LINE_FAULT },
  });
  expect(takeNoticeTexts()).toEqual([]);
  fail(SDKCodes.QEL_ANALYZER_SDK_MULTI_USB_ERR);
  expect(takeNoticeTexts()).toEqual([
    'error: Multiple errors retrieving status. Stop and start your emulator to continue',
  ]);

  tell(SUCCESS);
  expect(deviceStore.getState().statusText).toBe('Emulator PM1  status retrieved');
  fail(SDKCodes.QEL_SDK_FAILED, Emulator2);
  expect(deviceStore.getState().statusText).toBe('Emulator PM2  - Could not retrieve status');
});

it('tells anew in each run that the status is there', () => {
  tell(IN_PROGRESS);
  deviceStore.getState().setStatusText('');
  tell(IN_PROGRESS);
  expect(deviceStore.getState().statusText).toBe('');
  setRunning(false, false);
  setRunning(true, false);
  tell(IN_PROGRESS);
  expect(deviceStore.getState().statusText).toBe('Emulator PM1  status retrieved');
});

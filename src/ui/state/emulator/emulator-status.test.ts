import { produce } from 'immer';
import { describe, expect, it } from 'vitest';
import { DiscStatusValues, FunctionId, NetworkType } from '~/shared/enums';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import {
  getAnyNodeName,
  getDiscoveryText,
  getInterruptText,
  getNodeName,
  getNodeType,
  getWarningText,
} from './emulator-status';
import { defaultEmulatorStatus, type EmulatorNetworkStatus, type EmulatorStatusRecord } from './status-record';

const { Emulator1, Emulator2 } = FunctionId;
const { Vexa_10, Vexa_20 } = NetworkType;

interface Given extends Partial<Omit<EmulatorStatusRecord, 'network' | 'transceiver'>> {
  id?: FunctionId;
  part?: PartNumber;
  network?: Partial<EmulatorNetworkStatus>;
}

function emulator({ id = Emulator1, part = PartNumber.QN132, network, ...fields }: Given = {}) {
  const status = defaultEmulatorStatus[id - 1]!;
  const transceiver = getTransceiverFromPart(part);
  return { ...status, ...fields, transceiver, network: { ...status.network, ...network } };
}

it.each<Given & { txPins: number; rxPins: number; pdmPins: number; voltage?: boolean; text: string }>([
  { txPins: 1, rxPins: 1, pdmPins: 0, text: 'No warning' },
  {
    txPins: 3,
    rxPins: 3,
    pdmPins: 0,
    text: 'Number of Tx pins enabled = 3 on QN132 node -1: Main (unsupported by Analyzer)',
  },
  {
    txPins: 1,
    rxPins: 2,
    pdmPins: 1,
    text: 'Number of Rx pins enabled = 2 on QN132 node -1: Main (unsupported by Analyzer)',
  },
  {
    txPins: 1,
    rxPins: 1,
    pdmPins: 1,
    text: 'Number of PDM pins enabled = 1 on QN132 node -1: Main (unsupported by Analyzer)',
  },
  { txPins: 0, rxPins: 0, pdmPins: 0, text: 'Number of Tx pins enabled = 0 on QN132 node -1: Main' },
  { txPins: 1, rxPins: 0, pdmPins: 0, text: 'Number of Rx pins enabled = 0 on QN132 node -1: Main' },
  {
    txPins: 1,
    rxPins: 1,
    pdmPins: 0,
    voltage: true,
    text: 'Inadequate Voltage provided by power source on QN132 -1: Main\n',
  },
  { part: PartNumber.QN201, txPins: 0, rxPins: 3, pdmPins: 0, text: 'No warning' },
])(
  'warns of $txPins Tx, $rxPins Rx and $pdmPins PDM pins: $text',
  ({ txPins, rxPins, pdmPins, voltage = false, text, ...given }) => {
    const status = emulator({ nodeNum: -1, ...given });
    expect(getWarningText(status, { txPins, rxPins, pdmPins }, voltage)).toBe(text);
  },
);

describe('the label of a node', () => {
  const datInfo = produce(defaultEmulatorStatus[0]!.datInfo, (draft) => {
    draft.mainInfo.nodeName = 'Head unit';
    draft.subInfo = ['Amplifier', 'Microphone'].map((nodeName) => ({ ...draft.mainInfo, nodeName, device: 'QN200' }));
  });

  it.each<Given & { labels: Record<number, string> }>([
    { nodeNum: 3, labels: { 3: '3: Sub3', 5: 'Unknown' } },
    { nodeNum: -1, labels: { [-1]: '-1: Main', 255: '-1: Main', 2: '2: Sub2', 17: '17: Unknown', 128: 'Broadcast' } },
    { nodeNum: -1, useDatNodeNames: true, labels: { [-1]: '-1: Main', 128: 'Broadcast' } },
    { nodeNum: -1, useDatNodeNames: true, mainName: 'A', subNames: ['B'], labels: { [-1]: 'A', 0: 'B', 1: '1: Sub1' } },
    { nodeNum: 4, useDatNodeNames: true, subNames: ['Amplifier'], labels: { 4: 'Amplifier' } },
    { nodeNum: -1, useDatNodeNames: true, hasDatInfo: true, datInfo, labels: { [-1]: 'Head unit', 1: 'Microphone' } },
  ])('of emulated node $nodeNum is $labels', ({ labels, ...given }) => {
    const status = emulator(given);
    const found = Object.keys(labels).map((node) => [node, getNodeName(status, Number(node))]);
    expect(Object.fromEntries(found)).toEqual(labels);
  });

  it('is known for every node in lists, and the part with it', () => {
    expect(getAnyNodeName(emulator({ nodeNum: 3 }), 5)).toBe('5: Sub5');
    const main = emulator({ nodeNum: -1, part: PartNumber.QN201, hasDatInfo: true, datInfo });
    expect([1, 5, -1].map((node) => getNodeType(main, node))).toEqual([
      PartNumber.QN200,
      PartNumber.QN132,
      PartNumber.QN132,
    ]);
    expect(getNodeType(emulator({ part: PartNumber.QN201 }), 7)).toBe(PartNumber.QN201);
  });
});

it.each([
  { code: 41, node: 254, count: 0, network: Vexa_10, text: 'Non-localized short to ground' },
  { code: 200, node: 2, count: 3, network: Vexa_10, text: 'Irq 200 at node 2: Sub2 occurred 3 times' },
  { code: 41, node: 2, count: 1, network: Vexa_10, text: 'Cable shorted to ground at node 2: Sub2 occurred 1 time' },
  { code: 0, node: 254, count: 0, network: Vexa_20, text: '' },
  { code: 0, node: 254, count: 0, network: Vexa_20, isDiscoveryErr: true, text: 'Undetermined TDR error (0)' },
])('says "$text" for interrupt $code', ({ text, ...interrupt }) => {
  expect(getInterruptText(emulator({ nodeNum: -1 }), interrupt)).toBe(text);
});

const { QEL_ANALYZER_DISCOVERY_FAILED: FAILED } = DiscStatusValues;

it.each<Given & { text: string }>([
  { text: 'Discovery not started' },
  { nodeNum: 2, network: { discoveryStatus: FAILED }, text: 'Failed' },
  { nodeNum: -1, network: { discoveryStatus: FAILED }, text: '' },
  { nodeNum: -1, network: { discoveryStatus: FAILED, errorCode: 5 }, text: 'Discovery timed-out' },
  { nodeNum: -1, network: { discoveryStatus: FAILED, errorCode: 9 }, text: 'Bus drop at 0: Sub0' },
  { nodeNum: -1, network: { discoveryStatus: FAILED, errorCode: 8 }, text: 'Indeterminate fault at node 0: Sub0' },
  {
    nodeNum: -1,
    network: { discoveryStatus: FAILED, errorCode: 10, mainDevice: 'QN200' },
    text: 'Main part mismatch. Got QN200 Expected QN132',
  },
  {
    nodeNum: -1,
    network: { discoveryStatus: FAILED, errorCode: 11, mainPwr: 1 },
    text: 'Main power mismatch. Got high Expected standard',
  },
  {
    id: Emulator2,
    nodeNum: -1,
    network: { discoveryStatus: FAILED, errorCode: 11, mainPwr: 7 },
    text: 'Main power mismatch. Got unknown Expected high',
  },
  {
    nodeNum: -1,
    part: PartNumber.QN201,
    network: { discoveryStatus: FAILED, errorCode: 11 },
    text: 'Power mismatch',
  },
  { nodeNum: -1, network: { discoveryStatus: FAILED, errorCode: 12 as 11 }, text: 'Unknown error' },
])('describes a discovery: "$text"', ({ text, ...given }) => {
  expect(getDiscoveryText(emulator(given), given.id ?? Emulator1)).toBe(text);
});

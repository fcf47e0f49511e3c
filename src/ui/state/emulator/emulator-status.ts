import { DEFAULT_SUBNODES } from '~/shared/constants';
import { DiscStatusValues, EmulatorType, type FunctionId, NetworkType } from '~/shared/enums';
import { findFaultText, NetworkErrors, StatusErrorCode } from '~/shared/interrupts';
import { getNodeNameWithJson, getNodeNumber, MAIN_NODE, NO_NODE } from '~/shared/names';
import { getDevicePartNumberFromName } from '~/shared/transceivers';
import { DEFAULT_SUB_NAMES, DEFAULT_SUBNODES_VEXA2 } from '~/shared/ui-constants';
import type { EmulatorStatusRecord } from './status-record';
import { getEmulatorIndex } from './store';

/** What the status of an emulator means, in words. */

/** The warning text of an emulator that has nothing to warn of. */
export const NO_WARNING = 'No warning';

// --------------------------------------------------------------------------------------------------------------- nodes

/** The label of a node. An emulated sub node knows only itself. */
export function getNodeName(status: EmulatorStatusRecord, nodeNum: number) {
  if (!isMain(status) && nodeNum !== status.nodeNum) return 'Unknown';
  return getLabel(status, nodeNum, getKnownSubNames(status));
}

/** The label of a node in a list that offers all of them. */
export function getAnyNodeName(status: EmulatorStatusRecord, nodeNum: number) {
  if (isMain(status)) return getNodeName(status, nodeNum);
  const known = getKnownSubNames(status);
  const names = [...known, ...DEFAULT_SUB_NAMES.slice(known.length)];
  return getLabel(status, nodeNum, names.slice(0, getMostSubNodes(status)));
}

/** As many as the part's generation of the bus allows. */
export function getMostSubNodes({ transceiver }: EmulatorStatusRecord) {
  return transceiver.networkType === NetworkType.Vexa_20 ? DEFAULT_SUBNODES_VEXA2 : DEFAULT_SUBNODES;
}

/** The nodes that the network file describes; none while there is no file. */
export function getDescribedNodes({ hasDatInfo, datInfo }: EmulatorStatusRecord) {
  return hasDatInfo ? [MAIN_NODE, ...datInfo.subInfo.keys()] : [];
}

/** The part that a node has: as the network file says, else the emulated one. */
export function getNodeType({ hasDatInfo, datInfo, transceiver }: EmulatorStatusRecord, nodeNum: number) {
  if (!hasDatInfo) return getDevicePartNumberFromName(transceiver.displayName);
  const { device } = (nodeNum === MAIN_NODE ? datInfo.mainInfo : datInfo.subInfo[nodeNum]) ?? {};
  return getDevicePartNumberFromName(String(device));
}

function isMain({ nodeNum }: EmulatorStatusRecord) {
  return getNodeNumber(nodeNum) === MAIN_NODE;
}

function getKnownSubNames({ hasDatInfo, datInfo, subNames }: EmulatorStatusRecord) {
  return hasDatInfo ? datInfo.subInfo.map(({ nodeName }) => nodeName) : subNames;
}

function getLabel(status: EmulatorStatusRecord, nodeNum: number, subNames: readonly string[]) {
  const mainName = status.hasDatInfo ? status.datInfo.mainInfo.nodeName : status.mainName;
  const role = isMain(status) ? EmulatorType.MAIN : EmulatorType.SUB;
  return getNodeNameWithJson(status.useDatNodeNames, nodeNum, mainName, subNames, role);
}

// -------------------------------------------------------------------------------------------------- warnings and faults

/** How many pins of each kind the emulated node has enabled. */
interface EnabledPins {
  txPins: number;
  rxPins: number;
  pdmPins: number;
}

export function getWarningText(status: EmulatorStatusRecord, pins: EnabledPins, isVoltageLow: boolean) {
  const part = status.transceiver.displayName;
  const label = getNodeName(status, status.nodeNum);
  const aboutPins = findPinWarning(status, pins, `${part} node ${label}`);
  if (!isVoltageLow) return aboutPins || NO_WARNING;
  return `Inadequate Voltage provided by power source on ${part} ${label}\n${aboutPins}`;
}

function findPinWarning({ transceiver }: EmulatorStatusRecord, { txPins, rxPins, pdmPins }: EnabledPins, node: string) {
  const text = (kind: string, count: number) => `Number of ${kind} pins enabled = ${count} on ${node}`;
  const unsupported = (kind: string, count: number) => `${text(kind, count)} (unsupported by Analyzer)`;
  const isSecondGeneration = transceiver.networkType === NetworkType.Vexa_20;
  if (!isSecondGeneration) {
    if (txPins > 2) return unsupported('Tx', txPins);
    if (rxPins > 2 || rxPins + pdmPins > 2) return unsupported('Rx', rxPins);
  }
  if (pdmPins > 0) return unsupported('PDM', pdmPins);
  if (isSecondGeneration) return '';
  if (txPins === 0) return text('Tx', txPins);
  return rxPins === 0 ? text('Rx', rxPins) : '';
}

interface Interrupt {
  code: number;
  /** `NO_NODE` or -2 for an interrupt that belongs to none. */
  node: number;
  count?: number;
  network: NetworkType;
  /** A fault of the line, which has texts of its own. */
  isDiscoveryErr?: boolean;
}

/** Empty when there is nothing to say. */
export function getInterruptText(
  status: EmulatorStatusRecord,
  { code, node, count = 0, network, isDiscoveryErr = false }: Interrupt,
) {
  const hasNode = node !== NO_NODE && node !== -2;
  const text = findFaultText(code, { network, foundByDiscovery: isDiscoveryErr, hasNode });
  if (text === '') return '';
  const where = hasNode ? ` at node ${getNodeName(status, node)}` : '';
  const howOften = count > 0 ? ` occurred ${count} time${count > 1 ? 's' : ''}` : '';
  return `${text ?? `Irq ${code}`}${where}${howOften}`;
}

const POWER_NAMES = ['standard', 'high'];

/** What is wrong with the network; empty when nothing is. */
export function getNetworkErrorText(status: EmulatorStatusRecord, id: FunctionId) {
  const { network, transceiver } = status;
  const { errorCode, lineFaultCode, lineFaultNode } = network;
  const text = NetworkErrors.find((error) => error.errorCode === errorCode)?.errorStr ?? 'Unknown error';
  switch (errorCode) {
    case StatusErrorCode.NO_ERROR:
      return '';
    case StatusErrorCode.LINE_FAULT: {
      const fault = { code: lineFaultCode, node: lineFaultNode, network: transceiver.networkType };
      return getInterruptText(status, { ...fault, isDiscoveryErr: true }) || 'Unknown error';
    }
    case StatusErrorCode.NODE_AUTHENTICATION_FAILURE:
    case StatusErrorCode.BUS_DROP:
      return `${text} at ${getNodeName(status, lineFaultNode)}`;
    case StatusErrorCode.PART_MISMATCH:
      return `${text}. Got ${network.mainDevice} Expected ${transceiver.displayName}`;
    case StatusErrorCode.PWR_MISMATCH: {
      if (transceiver.family !== 'QN13x') return text;
      const found = POWER_NAMES[Number(network.mainPwr)] ?? 'unknown';
      return `Main power mismatch. Got ${found} Expected ${POWER_NAMES[getEmulatorIndex(id)]}`;
    }
    default:
      return text;
  }
}

/** Why the network is not there; undefined unless its discovery has failed, or a node was lost since. */
export function getDiscoveryError(status: EmulatorStatusRecord, id: FunctionId) {
  if (status.network.discoveryStatus !== DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED) return undefined;
  const reason = getNetworkErrorText(status, id) || 'Failed'; // an emulated sub node does not learn why
  return `Discovery error - ${reason}!`;
}

export function getDiscoveryText(status: EmulatorStatusRecord, id: FunctionId) {
  switch (status.network.discoveryStatus) {
    case DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS:
      return 'Discovered';
    case DiscStatusValues.QEL_ANALYZER_DISCOVERY_NOT_STARTED:
      return 'Discovery not started';
    case DiscStatusValues.QEL_ANALYZER_DISCOVERY_IN_PROGRESS:
      return 'Discovery in progress';
    case DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED:
      return status.nodeNum === MAIN_NODE ? getNetworkErrorText(status, id) : 'Failed';
    default:
      return 'Discovery unknown';
  }
}

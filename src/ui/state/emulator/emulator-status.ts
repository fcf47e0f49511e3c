import { DEFAULT_SUBNODES } from '~/shared/constants';
import { DiscStatusValues, EmulatorType, NetworkType, PowerMode } from '~/shared/enums';
import { findFaultText } from '~/shared/interrupts';
import { getNodeNameWithJson } from '~/shared/names';
import { getDevicePartNumberFromName, getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { DEFAULT_SUB_NAMES, DEFAULT_SUBNODES_VEXA2 } from '~/shared/ui-constants';
import { getEmulatorIndex } from './accessor';
import { EmulatorStatusFields } from './status-fields';
import { type EmulatorStatusRecord, NO_NODE, StatusErrorCode } from './status-record';

/** The warning text of an emulator that has nothing to warn of. */
export const NO_WARNING = 'No warning';

const MAIN_NODE = -1;

const POWER_NAMES: Record<number | string, string> = { [PowerMode.STANDARD]: 'standard', [PowerMode.HIGH]: 'high' };

const NETWORK_ERRORS: Record<StatusErrorCode, string | ((status: EmulatorStatus) => string)> = {
  [StatusErrorCode.NO_ERROR]: '',
  [StatusErrorCode.FAILED]: 'Failed',
  [StatusErrorCode.STACK_LOAD_FAILURE]: 'Stack load failure',
  [StatusErrorCode.STACK_ALLOCATION_FAILURE]: 'Stack allocation failure',
  [StatusErrorCode.DISCOVERY_START_FAILURE]: 'Discovery start failure',
  [StatusErrorCode.DISCOVERY_TIMEOUT]: 'Discovery timed-out',
  [StatusErrorCode.MAIN_NOT_RUNNING]: 'Main is not running',
  [StatusErrorCode.NODE_AUTHENTICATION_FAILURE]: (status) =>
    `Node authentication failure at ${status.getLineFaultNode()}`,
  [StatusErrorCode.LINE_FAULT]: (status) => status.getLineFaultStr(status.getNetworkType(), true),
  [StatusErrorCode.BUS_DROP]: (status) => `Bus drop at ${status.getLineFaultNode()}`,
  [StatusErrorCode.PART_MISMATCH]: (status) =>
    `Main part mismatch. Got ${status.getMainDevice()} Expected ${status.getTransceiverDisplayName()}`,
  [StatusErrorCode.PWR_MISMATCH](status) {
    if (status.getTransceiver().family !== 'QN13x') return 'Power mismatch';
    const [found, expected] = [status.getMainPwr(), getEmulatorIndex(status.getId())].map(
      (power) => POWER_NAMES[power] ?? 'unknown',
    );
    return `Main power mismatch. Got ${found} Expected ${expected}`;
  },
};

/** Reads the status of an emulator and puts it into words, or changes a working copy. */
export class EmulatorStatus extends EmulatorStatusFields {
  /** The emulator has stopped. Nothing changes when it is connected. */
  setConnected(connected: boolean) {
    if (connected) return;
    this.setActive(false);
    this.setDiscStatus(DiscStatusValues.QEL_ANALYZER_DISCOVERY_NOT_STARTED);
    this.setNetworkError(StatusErrorCode.NO_ERROR);
    this.setNodeNum(NO_NODE);
    this.setFaultShown(false);
    this.setHasDatInfo(false);
  }

  /** Ends a run. What was last known of the network stays. */
  reset() {
    Object.assign(this.record, {
      active: false,
      warning: 0,
      warningMsg: '',
      transceiver: getTransceiverFromPart(PartNumber.QN110),
      sinkNeeded: false,
      sourceNeeded: false,
      hasDatInfo: false,
      hasNodeNames: false,
      useDatNodeNames: false,
      mainName: '',
      subNames: [],
      jsonError: '',
    } satisfies Partial<EmulatorStatusRecord>);
  }

  // ------------------------------------------------------------------------------------------------------------- nodes

  isNetworkVexa2() {
    return this.getNetworkType() === NetworkType.Vexa_20;
  }

  /** The label of a node. An emulated sub node knows only itself. */
  getNodeName(nodeNum: number) {
    if (!this.isMain() && nodeNum !== this.record.nodeNum) return 'Unknown';
    return this.getLabel(nodeNum, this.getKnownSubNames());
  }

  /** The label of a node in a list that offers all of them. */
  getAnyNodeName(nodeNum: number) {
    if (this.isMain()) return this.getNodeName(nodeNum);
    const count = this.isNetworkVexa2() ? DEFAULT_SUBNODES_VEXA2 : DEFAULT_SUBNODES;
    const known = this.getKnownSubNames();
    return this.getLabel(nodeNum, [...known, ...DEFAULT_SUB_NAMES.slice(known.length)].slice(0, count));
  }

  /** The nodes that the network file describes; none while there is no file. */
  getDescribedNodes() {
    const { hasDatInfo, datInfo } = this.record;
    return hasDatInfo ? [MAIN_NODE, ...datInfo.subInfo.keys()] : [];
  }

  /** The part that a node has: as the network file says, else the emulated one. */
  getNodeType(nodeNum: number) {
    const { hasDatInfo, datInfo, transceiver } = this.record;
    if (!hasDatInfo) return getDevicePartNumberFromName(transceiver.displayName);
    const { device } = (nodeNum === MAIN_NODE ? datInfo.mainInfo : datInfo.subInfo[nodeNum]) ?? {};
    return getDevicePartNumberFromName(String(device));
  }

  private isMain() {
    const { nodeNum } = this.record;
    return nodeNum === MAIN_NODE || nodeNum === 255;
  }

  private getKnownSubNames() {
    const { hasDatInfo, datInfo, subNames } = this.record;
    return hasDatInfo ? datInfo.subInfo.map(({ nodeName }) => nodeName) : subNames;
  }

  private getLabel(nodeNum: number, subNames: readonly string[]) {
    const { useDatNodeNames, hasDatInfo, datInfo, mainName } = this.record;
    const role = this.isMain() ? EmulatorType.MAIN : EmulatorType.SUB;
    return getNodeNameWithJson(
      useDatNodeNames,
      nodeNum,
      hasDatInfo ? datInfo.mainInfo.nodeName : mainName,
      subNames,
      role,
    );
  }

  // ------------------------------------------------------------------------------------------------ warnings and faults

  /** Takes how many pins of each kind the emulated node has enabled. */
  setWarningMsg(
    txPins: number,
    rxPins: number,
    pdmPins: number,
    voltageWarning: boolean,
    nodeNum: number,
    transceiverName: string,
  ) {
    const label = this.getNodeName(nodeNum);
    const aboutPins = this.findPinWarning(txPins, rxPins, pdmPins, `${transceiverName} node ${label}`);
    this.record.warningMsg = voltageWarning
      ? `Inadequate Voltage provided by power source on ${transceiverName} ${label}\n${aboutPins}`
      : aboutPins || NO_WARNING;
  }

  private findPinWarning(txPins: number, rxPins: number, pdmPins: number, node: string) {
    const text = (kind: string, count: number) => `Number of ${kind} pins enabled = ${count} on ${node}`;
    const unsupported = (kind: string, count: number) => `${text(kind, count)} (unsupported by Analyzer)`;
    if (!this.isNetworkVexa2()) {
      if (txPins > 2) return unsupported('Tx', txPins);
      if (rxPins > 2 || rxPins + pdmPins > 2) return unsupported('Rx', rxPins);
    }
    if (pdmPins > 0) return unsupported('PDM', pdmPins);
    if (this.isNetworkVexa2()) return '';
    if (txPins === 0) return text('Tx', txPins);
    return rxPins === 0 ? text('Rx', rxPins) : '';
  }

  /** What an interrupt, or with `isDiscoveryErr` a fault of the line, says; empty when there is nothing to say. */
  getIrqStr(code: number, node: number, count: number, networkType: NetworkType, isDiscoveryErr = false) {
    const hasNode = node !== NO_NODE && node !== -2;
    const text = findFaultText(code, { network: networkType, foundByDiscovery: isDiscoveryErr, hasNode });
    if (text === '') return '';
    const where = hasNode ? ` at node ${this.getNodeName(node)}` : '';
    const howOften = count > 0 ? ` occurred ${count} time${count > 1 ? 's' : ''}` : '';
    return `${text ?? `Irq ${code}`}${where}${howOften}`;
  }

  /** Its label, not its number. */
  getLineFaultNode() {
    return this.getNodeName(this.record.network.lineFaultNode);
  }

  getLineFaultStr(networkType: NetworkType, isDiscovery: boolean) {
    const { lineFaultCode, lineFaultNode } = this.record.network;
    return this.getIrqStr(lineFaultCode, lineFaultNode, -1, networkType, isDiscovery) || 'Unknown error';
  }

  /** What is wrong with the network; empty when nothing is. */
  getNetworkErrorStr() {
    const text = NETWORK_ERRORS[this.record.network.errorCode] ?? 'Unknown error';
    return typeof text === 'string' ? text : text(this);
  }

  getDiscStatusStr() {
    switch (this.getDiscStatus()) {
      case DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS:
        return 'Discovered';
      case DiscStatusValues.QEL_ANALYZER_DISCOVERY_NOT_STARTED:
        return 'Discovery not started';
      case DiscStatusValues.QEL_ANALYZER_DISCOVERY_IN_PROGRESS:
        return 'Discovery in progress';
      case DiscStatusValues.QEL_ANALYZER_DISCOVERY_FAILED:
        return this.record.nodeNum === MAIN_NODE ? this.getNetworkErrorStr() : 'Failed';
      default:
        return 'Discovery unknown';
    }
  }
}

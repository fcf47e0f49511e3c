import type { DiscStatusValues } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import { getTransceiverFromPart, type PartNumber } from '~/shared/transceivers';
import { EmulatorAccessor } from './accessor';
import type { DatInfoRecord, EmulatorNetworkStatus, EmulatorStatusRecord, StatusErrorCode } from './status-record';

/** The plain fields of an emulator's status; `EmulatorStatus` adds what they mean. */
export abstract class EmulatorStatusFields extends EmulatorAccessor<EmulatorStatusRecord> {
  /** For reading. */
  getState() {
    return this.record;
  }

  // ----------------------------------------------------------------------------------------------------- emulated node

  isActive() {
    return this.record.active;
  }

  setActive(active: boolean) {
    this.record.active = active;
  }

  getNodeNum() {
    return this.record.nodeNum;
  }

  setNodeNum(nodeNum: number) {
    this.record.nodeNum = nodeNum;
  }

  getTransceiver() {
    return this.record.transceiver;
  }

  /** A part that no catalogue lists counts as unknown. */
  setTransceiver(part: PartNumber) {
    this.record.transceiver = getTransceiverFromPart(part);
  }

  getTransceiverDisplayName() {
    return this.record.transceiver.displayName;
  }

  getNetworkType() {
    return this.record.transceiver.networkType;
  }

  setSinkNeeded(needed: boolean) {
    this.record.sinkNeeded = needed;
  }

  setSourceNeeded(needed: boolean) {
    this.record.sourceNeeded = needed;
  }

  // ------------------------------------------------------------------------------------------------------ network file

  setValidDat(validDat: boolean) {
    this.record.validDat = validDat;
  }

  setValidJson(validJson: boolean) {
    this.record.validJson = validJson;
  }

  setJsonError(jsonError: string) {
    this.record.jsonError = jsonError;
  }

  getHasDatInfo() {
    return this.record.hasDatInfo;
  }

  setHasDatInfo(hasDatInfo: boolean) {
    this.record.hasDatInfo = hasDatInfo;
  }

  setDatInfo(datInfo: DatInfoRecord) {
    this.record.datInfo = datInfo;
    this.record.hasDatInfo = true;
  }

  // ----------------------------------------------------------------------------------------------------------- network

  setNetwork(network: EmulatorNetworkStatus) {
    this.record.network = { ...network };
  }

  getNewlyDiscovered() {
    return this.record.network.isNewlyDiscovered;
  }

  setNewlyDiscovered(newlyDiscovered: boolean) {
    this.record.network.isNewlyDiscovered = newlyDiscovered;
  }

  getNewWarningsDisplayed() {
    return this.record.network.isNewWarningsDisplayed;
  }

  setNewWarningsDisplayed(displayed: boolean) {
    this.record.network.isNewWarningsDisplayed = displayed;
  }

  getDiscStatus() {
    return this.record.network.discoveryStatus;
  }

  setDiscStatus(discStatus: DiscStatusValues) {
    this.record.network.discoveryStatus = discStatus;
  }

  getFaultShown() {
    return this.record.network.faultShown;
  }

  setFaultShown(shown: boolean) {
    this.record.network.faultShown = shown;
  }

  setNetworkError(errorCode: StatusErrorCode) {
    this.record.network.errorCode = errorCode;
  }

  setLineFault(code: number) {
    this.record.network.lineFaultCode = code;
  }

  setLineFaultNode(nodeNum: number) {
    this.record.network.lineFaultNode = nodeNum;
  }

  getDiscSubNodes() {
    return this.record.network.numDiscSubNodes;
  }

  setDiscSubNodes(numNodes: number) {
    this.record.network.numDiscSubNodes = numNodes;
  }

  getMainPwr() {
    return this.record.network.mainPwr;
  }

  setMainPwr(mainPwr: EmulatorNetworkStatus['mainPwr']) {
    this.record.network.mainPwr = mainPwr;
  }

  getMainDevice() {
    return this.record.network.mainDevice;
  }

  setMainDevice(mainDevice: string) {
    this.record.network.mainDevice = mainDevice;
  }

  setMainRev(rev: EmulatorNetworkStatus['mainSiRev']) {
    this.record.network.mainSiRev = rev;
  }

  /** An equal list leaves the record as it is: it comes every second. */
  setSubNodeType(subnodes: readonly unknown[]) {
    if (!areArraysEqual(this.record.network.subDevices, subnodes)) this.record.network.subDevices = [...subnodes];
  }

  // ------------------------------------------------------------------------------------------------------------- nodes

  setUseDatNodeNames(useDatNodeNames: boolean) {
    this.record.useDatNodeNames = useDatNodeNames;
  }

  setHasNodeNames(hasNodeNames: boolean) {
    this.record.hasNodeNames = hasNodeNames;
  }

  setMainName(mainName: string) {
    this.record.mainName = mainName;
  }

  setSubNames(subNames: readonly string[]) {
    this.record.subNames = [...subNames];
  }

  // ------------------------------------------------------------------------------------------------ warnings and faults

  getWarning() {
    return this.record.warning;
  }

  setWarning(warning: number) {
    this.record.warning = warning;
  }

  getWarningMsg() {
    return this.record.warningMsg;
  }
}

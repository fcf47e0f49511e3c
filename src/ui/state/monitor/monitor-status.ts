import type { PersonalityModule } from '../../../shared/enums';
import { getTransceiverFromPart, type PartNumber } from '../../../shared/transceivers';
import type { EventTableSelection, MonitorConnectedRecord, MonitorStatusRecord } from './defaults';

/** Reads a monitor status record, or changes a working copy. */
export class MonitorStatus {
  constructor(private readonly status: MonitorStatusRecord) {}

  setConnected(connected: boolean) {
    if (connected) return;
    this.resetStatus();
    this.resetRowSelection();
    this.resetMonitorSpiEventTable();
    this.resetMonitorEnetEventTable();
    this.resetMonitorMailboxEventTable();
  }

  // -------------------------------------------------------------------------------------------------------- bus status

  getBias() {
    return this.status.bias;
  }

  getLocked() {
    return this.status.locked;
  }

  getActive() {
    return this.status.active;
  }

  getValid() {
    return this.status.valid;
  }

  getUpEn() {
    return this.status.upEn;
  }

  getDnEn() {
    return this.status.dnEn;
  }

  getDataOutOnMonitorEn() {
    return this.status.dataOutOnMonitorEn;
  }

  getDetectedMonitorState() {
    return this.status.detectedMonitorState;
  }

  setDetectedMonitorState(detected: boolean) {
    this.status.detectedMonitorState = detected;
  }

  setStatus(
    bias: boolean,
    locked: boolean,
    active: boolean,
    valid: boolean,
    upEn: boolean,
    dnEn: boolean,
    dataOutOnMonitorEn: boolean,
  ) {
    Object.assign(this.status, { bias, locked, active, valid, upEn, dnEn, dataOutOnMonitorEn });
  }

  resetStatus() {
    this.status.bias = false;
    this.status.locked = false;
    this.status.active = false;
    this.resetValidCheck();
  }

  /** The slot settings are to be checked once more. */
  resetValidCheck() {
    this.status.valid = false;
    this.status.upEn = false;
    this.status.dnEn = false;
    this.status.dataOutOnMonitorEn = false;
    this.status.detectedMonitorState = false;
  }

  // ------------------------------------------------------------------------------------------------------ event tables

  getSelectedEventRow() {
    return this.status.monitorEventTable.eventTrafficRowSelected;
  }

  setSelectedEventRow(row: string) {
    this.status.monitorEventTable.eventTrafficRowSelected = row;
  }

  getScrollToEventRow() {
    return this.status.monitorEventTable.eventTrafficRowScrollTo;
  }

  setScrollToEventRow(scrollTo: boolean) {
    this.status.monitorEventTable.eventTrafficRowScrollTo = scrollTo;
  }

  resetRowSelection() {
    clearSelection(this.status.monitorEventTable);
  }

  resetMonitorSpiEventTable() {
    clearSelection(this.status.monitorSpiEventTable);
  }

  resetMonitorEnetEventTable() {
    clearSelection(this.status.monitorEnetEventTable);
  }

  resetMonitorMailboxEventTable() {
    clearSelection(this.status.monitorMailboxEventTable);
  }
}

/** In place: full tables lose their selection ten times a second, and nobody is to hear of it when there was none. */
export function clearSelection(table: EventTableSelection) {
  table.eventTrafficRowSelected = '';
  table.eventTrafficRowScrollTo = false;
}

/** Reads a monitor connection record, or changes a working copy. */
export class MonitorConnectedStatus {
  constructor(private readonly status: MonitorConnectedRecord) {}

  isConnected() {
    return this.status.isConnected;
  }

  setConnected(connected: boolean) {
    this.status.isConnected = connected;
  }

  isCommunicating() {
    return this.status.isCommunicating;
  }

  setCommunicating(communicating: boolean) {
    this.status.isCommunicating = communicating;
  }

  isPlayEnabled() {
    return this.status.play;
  }

  setPlay(play: boolean) {
    this.status.play = play;
  }

  isHotAttachEnabled() {
    return this.status.hotattach;
  }

  setHotAttach(hotattach: boolean) {
    this.status.hotattach = hotattach;
  }

  // ------------------------------------------------------------------------------------------------ place on the network

  getPM() {
    return this.status.pm;
  }

  setPM(pm: PersonalityModule) {
    this.status.pm = pm;
  }

  getTransceiver() {
    return this.status.transceiver;
  }

  /** A part that no catalogue lists counts as unknown. */
  setTransceiver(part: PartNumber) {
    this.status.transceiver = getTransceiverFromPart(part);
  }

  getTransceiverDisplayName() {
    return this.status.transceiver.displayName;
  }

  getTransceiverExportName() {
    return this.status.transceiver.exportName;
  }

  getNetworkType() {
    return this.status.transceiver.networkType;
  }

  getNextNodeId() {
    return this.status.nextNodeId;
  }

  setNextNodeId(nextNodeId: number) {
    this.status.nextNodeId = nextNodeId;
  }

  // ---------------------------------------------------------------------------------------------- network configuration

  getCfgFile() {
    return this.status.cfgFile;
  }

  setCfgFile(cfgFile: string) {
    this.status.cfgFile = cfgFile;
  }

  getNumSubNodes() {
    return this.status.numSubNodes;
  }

  setNumSubNodes(numSubNodes: number) {
    this.status.numSubNodes = numSubNodes;
  }

  getSubNames() {
    return this.status.subNames;
  }

  setNumSubNames(subNames: readonly string[]) {
    this.status.subNames = [...subNames];
  }

  getMainName() {
    return this.status.mainName;
  }

  setMainName(mainName: string) {
    this.status.mainName = mainName;
  }

  getUseJsonName() {
    return this.status.useJsonName;
  }

  setUseJsonName(useJsonName: boolean) {
    this.status.useJsonName = useJsonName;
  }

  getNumUpStream() {
    return this.status.numUpStream;
  }

  setNumUpStream(numUpStream: number) {
    this.status.numUpStream = numUpStream;
  }

  getNumDownStream() {
    return this.status.numDownStream;
  }

  setNumDownStream(numDownStream: number) {
    this.status.numDownStream = numDownStream;
  }
}

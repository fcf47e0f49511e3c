import { defaultMacStatistics, type EthernetAddressFilter, type EthernetAddressFilterWrite } from '~/shared/emulator';
import { FunctionId } from '~/shared/enums';
import type { BridgeCounters, BridgeStatistics, EnetTunnelInfo, MacStatistics } from '~/shared/sdk-records';
import { EmulatorAccessor } from './accessor';

// ---------------------------------------------------------------------------------------------------------- properties

export const defaultEthernetTunnelsInfoState: EnetTunnelInfo = {
  tunnelEnabled: false,
  tunnelName: '',
  tunnelMode: 'Unknown',
  tunnelLength: 0,
  role: 'Unknown',
  spiInterface: '',
  dnOffset: 0,
  upOffset: 0,
};

/** Shared, as are all defaults here: never change one in place. */
export const defaultEthernetTunnelsInfo: EnetTunnelInfo[] = [
  defaultEthernetTunnelsInfoState,
  defaultEthernetTunnelsInfoState,
];

/** Reads what the analyzer says about the Ethernet tunnel of an emulated node, or changes a working copy. */
export class EthernetTunnelsInfoStatus extends EmulatorAccessor<EnetTunnelInfo> {
  /** For reading. */
  getState() {
    return this.record;
  }

  /** Properties that are not given stay. */
  setEnetProps(properties: Partial<EnetTunnelInfo>) {
    Object.assign(this.record, properties);
  }
}

// --------------------------------------------------------------------------------------- address filter, bridge, counters

export interface EthernetTunnelsAddressBridgeRecord {
  macStatsProps: { macStatistics: MacStatistics; macStatisticsOpen: boolean };
  /** As the analyzer has it; empty when it could not be read. */
  addressFilterTable: EthernetAddressFilter[];
  /** As the user is editing it. */
  pendingAddressFilterTable: EthernetAddressFilter[];
  /** Frames pass between the tunnel and Ethernet. */
  enableBridging: boolean;
  bridgeStats: BridgeStatistics & { bridgeStatsOpen: boolean };
}

export const defaultEthernetAddressFilterTable: EthernetAddressFilter = {
  functionId: FunctionId.BusMonitor,
  macAddr: '',
  mask: '',
  acceptFrames: 0,
  enabled: 0,
};

export const defaultMacStatisticsProps = { macStatistics: defaultMacStatistics, macStatisticsOpen: false };

const noFrames: BridgeCounters = { framesReceived: '0', framesForwarded: '0', framesDropped: '0' };

export const defaultBridgeStats = { ethernetToTunnel: noFrames, tunnelToEthernet: noFrames, bridgeStatsOpen: false };

export const defaultEthernetTunnelsAddressBridgeState: EthernetTunnelsAddressBridgeRecord = {
  macStatsProps: defaultMacStatisticsProps,
  addressFilterTable: [defaultEthernetAddressFilterTable],
  pendingAddressFilterTable: [defaultEthernetAddressFilterTable],
  enableBridging: false,
  bridgeStats: defaultBridgeStats,
};

export const defaultEthernetTunnelsAddressBridge: EthernetTunnelsAddressBridgeRecord[] = [
  defaultEthernetTunnelsAddressBridgeState,
  defaultEthernetTunnelsAddressBridgeState,
];

/** Reads the address filter and the bridge of an Ethernet tunnel, or changes a working copy. */
export class EthernetTunnelsAddressBridgeStatus extends EmulatorAccessor<EthernetTunnelsAddressBridgeRecord> {
  /** For reading. */
  getState() {
    return this.record;
  }

  /** Also closes the panels with the counters. */
  reset() {
    Object.assign(this.record, structuredClone(defaultEthernetTunnelsAddressBridgeState));
  }

  // ---------------------------------------------------------------------------------------------------- address filter

  setAddressFilterTable(rows: readonly EthernetAddressFilter[], functionId: FunctionId) {
    this.record.addressFilterTable = rows.map((row) => ({ ...row, functionId }));
  }

  getAddressFilterTableRow(position: number) {
    return this.record.addressFilterTable[position];
  }

  /** Takes over what was written to the analyzer. */
  setAddressRow({ filterIdx, macAddr, mask, acceptFrames, enabled }: EthernetAddressFilterWrite) {
    const row = this.getAddressFilterTableRow(filterIdx);
    if (row) Object.assign(row, { functionId: this.getId(), macAddr, mask, acceptFrames, enabled });
  }

  setPendingAddressFilterTable(rows: readonly EthernetAddressFilter[], functionId: FunctionId) {
    this.record.pendingAddressFilterTable = rows.map((row) => ({ ...row, functionId }));
  }

  getPendingAddressFilterTableRow(position: number) {
    return this.record.pendingAddressFilterTable[position];
  }

  setPendingMacAddressOrMaskTableRow(position: number, text: string, field: 'macAddr' | 'mask' = 'macAddr') {
    const row = this.getPendingAddressFilterTableRow(position);
    if (row) row[field] = text;
  }

  setPendingAcceptFrameOrEnablesTableRow(position: number, value: 0 | 1, field: 'acceptFrames' | 'enabled') {
    const row = this.getPendingAddressFilterTableRow(position);
    if (row) row[field] = value;
  }

  /** Discards what the user changed in one row. */
  setPendingAddressRowToCurrent(position: number) {
    const current = this.getAddressFilterTableRow(position);
    if (current && this.getPendingAddressFilterTableRow(position)) {
      this.record.pendingAddressFilterTable[position] = { ...current };
    }
  }

  /** Discards everything that the user changed. */
  setPendingAddressToCurrent() {
    const { addressFilterTable, pendingAddressFilterTable } = this.record;
    if (addressFilterTable.length !== pendingAddressFilterTable.length) return;
    this.record.pendingAddressFilterTable = addressFilterTable.map((row) => ({ ...row }));
  }

  // ----------------------------------------------------------------------------------------------- bridge and counters

  setMacStatistics(macStatistics: MacStatistics) {
    this.record.macStatsProps.macStatistics = macStatistics;
  }

  getBridgeEnabled() {
    return this.record.enableBridging;
  }

  setBridgeEnabled(enabled: boolean) {
    this.record.enableBridging = enabled;
  }

  /** At most one of the panels with the counters is open. */
  toggleStatistics(panel: 'mac' | 'bridge') {
    const { macStatsProps, bridgeStats } = this.record;
    const isMacOpen = panel === 'mac' && !macStatsProps.macStatisticsOpen;
    bridgeStats.bridgeStatsOpen = panel === 'bridge' && !bridgeStats.bridgeStatsOpen;
    macStatsProps.macStatisticsOpen = isMacOpen;
  }

  setBridgeStatistics({ ethernetToTunnel, tunnelToEthernet }: BridgeStatistics) {
    Object.assign(this.record.bridgeStats, { ethernetToTunnel, tunnelToEthernet });
  }
}

import { defaultMacStatistics, type EthernetAddressFilter } from '~/shared/emulator';
import { FunctionId } from '~/shared/enums';
import type { BridgeCounters, BridgeStatistics, EnetTunnelInfo, MacStatistics } from '~/shared/sdk-records';

/** The Ethernet tunnel of an emulated node. */
export interface EthernetTunnelRecord {
  properties: EnetTunnelInfo;
  /** Of which frames the tunnel takes note, as the analyzer has it; empty when it could not be read. */
  filter: EthernetAddressFilter[];
  /** As the user is editing it. */
  editedFilter: EthernetAddressFilter[];
  /** Frames pass between the tunnel and Ethernet. */
  isBridging: boolean;
  macStatistics: MacStatistics;
  bridgeStatistics: BridgeStatistics;
  /** Whose counters stand beside the filter. */
  sidePanel?: 'mac' | 'bridge';
}

export const NO_TUNNEL: EnetTunnelInfo = {
  tunnelEnabled: false,
  tunnelName: '',
  tunnelMode: 'Unknown',
  tunnelLength: 0,
  role: 'Unknown',
  spiInterface: '',
  dnOffset: 0,
  upOffset: 0,
};

const noFilter: EthernetAddressFilter[] = [
  { functionId: FunctionId.BusMonitor, macAddr: '', mask: '', acceptFrames: 0, enabled: 0 },
];

const noFrames: BridgeCounters = { framesReceived: '0', framesForwarded: '0', framesDropped: '0' };

/** Shared: never change one in place. */
export const defaultEthernetTunnel: EthernetTunnelRecord = {
  properties: NO_TUNNEL,
  filter: noFilter,
  editedFilter: noFilter,
  isBridging: false,
  macStatistics: defaultMacStatistics,
  bridgeStatistics: { ethernetToTunnel: noFrames, tunnelToEthernet: noFrames },
  sidePanel: undefined,
};

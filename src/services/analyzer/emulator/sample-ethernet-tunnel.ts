import type { BridgeStatistics, EnetTunnelInfo, Flag, MacAddressFilter, MacStatistics } from '~/shared/sdk-records';

/**
 * An Ethernet tunnel for work on the screens without such hardware. Switches of the environment put it, group by
 * group, in the place of the analyzer's.
 */

const isOn = (name: string) => process.env[name] === 'true';
export const MOCK_EMULATOR_ENET_INFO = isOn('MOCK_EMULATOR_ENET_INFO');
export const MOCK_EMULATOR_ENET_ADDRESS_TABLE = isOn('MOCK_EMULATOR_ENET_ADDRESS_TABLE');
/** Only together with the sample table: one certain address can't be written into it. */
export const MOCK_ENET_ADDRESS_TABLE_REJECT_MAC_WRITE = isOn('MOCK_ENET_ADDRESS_TABLE_REJECT_MAC_WRITE');
export const MOCK_EMULATOR_ENET_MAC_STATISTICS = isOn('MOCK_EMULATOR_ENET_MAC_STATISTICS');
export const MOCK_EMULATOR_ENET_BRIDGE_STATISTICS = isOn('MOCK_EMULATOR_ENET_BRIDGE_STATISTICS');

export const mockEthernetPropertiesData: EnetTunnelInfo = {
  tunnelEnabled: true,
  tunnelName: 'Ethernet Tunnel 1',
  tunnelMode: 'Half Duplex',
  tunnelLength: 17,
  role: 'Hub',
  spiInterface: 'SPI1',
  dnOffset: 17,
  upOffset: 14,
};

export const mockEnetAddressTableRejectMacAddress = '00-DD-00-DD-00-DD';

function filter(macAddr: string, mask: string, acceptFrames: Flag, enabled: Flag): MacAddressFilter {
  return { macAddr, mask, acceptFrames, enabled };
}

export const mockEthernetAddressTableData: MacAddressFilter[] = [
  filter('00-1A-2B-3C-4D-5E', 'FF-FF-FF-FF-FF-FF', 1, 1),
  filter('AA-BB-CC-DD-EE-00', 'FF-FF-FF-FF-FF-FF', 1, 1),
  filter('FF-FF-FF-FF-FF-FF', '', 0, 0),
  filter('01-00-5E-00-00-01', '', 1, 1),
  filter('00-50-F2-00-00-01', '', 1, 1),
  filter('08-00-27-00-00-00', '', 0, 0),
  filter('52-54-00-12-34-56', '', 1, 1),
  filter('00-0C-29-AB-CD-EF', '', 1, 1),
  filter('00-15-17-AB-CD-EF', '', 0, 1),
  filter('54-52-00-00-00-00', '', 1, 0),
  filter('DE-AD-BE-EF-00-00', '', 1, 1),
  ...Array<MacAddressFilter>(5).fill(filter('CA-FE-BA-BE-00-00', '', 0, 1)),
];

export const mockMacStatisticsData: MacStatistics = {
  numRxFrames: 1000,
  numRxBroadcastFrames: 100,
  numRxMulticastFrames: 200,
  numRxUnicastFrames: 700,
  numRxCrcErrors: 5,
  numRxAlignmentErrors: 2,
  numRxOversizeErrors: 1,
  numRxUndersizeErrors: 0,
  numTxFrames: 1200,
  numTxBroadcastFrames: 150,
  numTxMulticastFrames: 250,
  numTxUnicastFrames: 800,
  numRxDroppedHostFull: 10,
  numRxDroppedFiltered: 20,
};

export const mockBridgeStatisticsData: BridgeStatistics = {
  ethernetToTunnel: { framesReceived: '10', framesForwarded: '20', framesDropped: '30' },
  tunnelToEthernet: { framesReceived: '40', framesForwarded: '50', framesDropped: '60' },
};

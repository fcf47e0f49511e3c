import { AnalyzerType, type FunctionId, LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import {
  defaultEthernetTunnelsInfoState,
  type EthernetTunnelsAddressBridgeStatus,
} from '~/ui/state/emulator/ethernet-tunnel-status';
import {
  updateEmulatorEthernetAddressBridgeStatus as update,
  updateEmulatorEthernetTunnelsInfo,
} from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';

const { ERROR, WARN, INFO } = LogLevels;

/** Keeps what the analyzer says of the Ethernet tunnels, whoever asked. */
export function startEthernetTunnel() {
  return listenToHub({
    VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED({ data: { enetInfo }, id }) {
      if (enetInfo) setProperties(id, enetInfo);
    },
    VEXA_ANALYZER_EMULATOR_ENET_PROPS_NOT_RETRIEVED: ({ id }) => setProperties(id, defaultEthernetTunnelsInfoState),

    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS({ data: { addressFilterTable }, id }) {
      if (addressFilterTable) setTables(id, addressFilterTable);
      tell(id, INFO, 'Ethernet Address Filter Table retrieved successfully');
    },
    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE({ id }) {
      setTables(id, []);
      tell(id, ERROR, 'Ethernet Address Filter Table retrieve failed');
    },
    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS({ data: { addressFilterTableRow }, id }) {
      update(id, (tunnel) => {
        for (const row of [addressFilterTableRow ?? []].flat()) tunnel.setAddressRow(row);
      });
      tell(id, INFO, 'Ethernet Address Filter Table write successful');
    },
    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_FAILURE: ({ id }) =>
      tell(id, ERROR, 'Ethernet Address Filter Table write failed'),

    VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS({ data: { macStatistics }, id }) {
      if (macStatistics) update(id, (tunnel) => tunnel.setMacStatistics(macStatistics));
      tell(id, INFO, 'Ethernet MAC Statistics refresh successful');
    },
    VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_FAILURE: ({ id }) =>
      tell(id, ERROR, 'Ethernet MAC Statistics refresh failed'),

    VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS: ({ id }) => takeBridging(id, true),
    VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_FAILURE: ({ id }) => tell(id, ERROR, 'Ethernet Bridge start failed'),
    VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS: ({ id }) => takeBridging(id, false),
    VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING: (_pm, id) => takeBridging(id, false),
    VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_FAILURE: ({ id }) => tell(id, ERROR, 'Ethernet Bridge stop failed'),

    VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_SUCCESS({ data: { bridgeStats }, id }) {
      if (bridgeStats) update(id, (tunnel) => tunnel.setBridgeStatistics(bridgeStats));
    },
    VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_FAILURE: ({ id }) =>
      tell(id, WARN, 'Ethernet Bridge Statistics refresh failed'),
  });
}

/** The address filter can't be edited while frames are bridged, so what was not written is discarded. */
function takeBridging(id: FunctionId, isBridging: boolean) {
  update(id, (tunnel) => {
    tunnel.setBridgeEnabled(isBridging);
    tunnel.setPendingAddressToCurrent();
  });
  tell(id, INFO, `Ethernet Bridge ${isBridging ? 'start' : 'stop'} successful`);
}

function setProperties(id: FunctionId, properties: typeof defaultEthernetTunnelsInfoState) {
  updateEmulatorEthernetTunnelsInfo(id, (tunnel) => tunnel.setEnetProps(properties));
}

function setTables(id: FunctionId, rows: Parameters<EthernetTunnelsAddressBridgeStatus['setAddressFilterTable']>[0]) {
  update(id, (tunnel) => {
    tunnel.setAddressFilterTable(rows, id);
    tunnel.setPendingAddressFilterTable(rows, id);
  });
}

/** Only analyzers of the second generation have these tunnels. */
function tell(id: FunctionId, level: LogLevels, message: string) {
  report(id, level, message, { analyzerType: AnalyzerType.VexaA_20 });
}

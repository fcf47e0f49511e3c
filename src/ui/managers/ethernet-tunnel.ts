import type { EthernetAddressFilter } from '~/shared/emulator';
import { AnalyzerType, type FunctionId, LogLevels } from '~/shared/enums';
import { isOfOther, listenToHub } from '~/ui/bridge/listen';
import { NO_TUNNEL } from '~/ui/state/emulator/ethernet-tunnel';
import { changeEthernetTunnel as change, getEthernetTunnel, updateEthernetTunnel } from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';

const { ERROR, WARN, INFO } = LogLevels;

/** Of a row of the address filter, those that can be edited. */
const FIELDS = ['macAddr', 'mask', 'acceptFrames', 'enabled'] as const;

/** Keeps what the analyzer says of the Ethernet tunnels, whoever asked. */
export function startEthernetTunnel() {
  return listenToHub({
    // A node without a tunnel has no properties.
    VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED: ({ data: { enetInfo }, id }) =>
      change(id, { properties: enetInfo ?? NO_TUNNEL }),
    VEXA_ANALYZER_EMULATOR_ENET_PROPS_NOT_RETRIEVED: ({ id }) => change(id, { properties: NO_TUNNEL }),

    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS({ data: { addressFilterTable }, id, askedBy }) {
      const take = isOfOther(askedBy) ? followFilter : takeFilter; // who reads the table himself discards his changes
      if (addressFilterTable) take(id, addressFilterTable);
      tell(id, INFO, 'Ethernet Address Filter Table retrieved successfully');
    },
    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE({ id }) {
      takeFilter(id, []);
      tell(id, ERROR, 'Ethernet Address Filter Table retrieve failed');
    },
    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS({ data: { addressFilterTableRow }, id }) {
      const written = new Map([addressFilterTableRow ?? []].flat().map(({ filterIdx, ...row }) => [filterIdx, row]));
      followFilter(
        id,
        getEthernetTunnel(id).filter.map((row, index) => written.get(index) ?? row),
      );
      tell(id, INFO, 'Ethernet Address Filter Table write successful');
    },
    VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_FAILURE: ({ id }) =>
      tell(id, ERROR, 'Ethernet Address Filter Table write failed'),

    VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS({ data: { macStatistics }, id }) {
      if (macStatistics) change(id, { macStatistics });
      tell(id, INFO, 'Ethernet MAC Statistics refresh successful');
    },
    VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_FAILURE: ({ id }) =>
      tell(id, ERROR, 'Ethernet MAC Statistics refresh failed'),

    VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS: ({ id }) => takeBridging(id, true),
    VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_FAILURE: ({ id }) => tell(id, ERROR, 'Ethernet Bridge start failed'),
    VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS: ({ id }) => takeBridging(id, false),
    VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING(_pm, id) {
      takeBridging(id, false);
      const text = 'The Ethernet bridge has ended, since the network was found anew.';
      report(id, WARN, text, { analyzerType: AnalyzerType.VexaA_20, notice: true, statusBar: false });
    },
    VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_FAILURE: ({ id }) => tell(id, ERROR, 'Ethernet Bridge stop failed'),

    VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_SUCCESS({ data: { bridgeStats }, id }) {
      if (bridgeStats) change(id, { bridgeStatistics: bridgeStats });
    },
    VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_FAILURE: ({ id }) =>
      tell(id, WARN, 'Ethernet Bridge Statistics refresh failed'),
  });
}

/** The address filter can't be edited while frames are bridged, so what was not written is discarded. */
function takeBridging(id: FunctionId, isBridging: boolean) {
  change(id, { isBridging, editedFilter: getEthernetTunnel(id).filter });
  tell(id, INFO, `Ethernet Bridge ${isBridging ? 'start' : 'stop'} successful`);
}

function takeFilter(id: FunctionId, rows: readonly EthernetAddressFilter[]) {
  const filter = rows.map((row) => ({ ...row, functionId: id }));
  change(id, { filter, editedFilter: filter });
}

/** Shows what the analyzer has now, but for the fields that the user has changed and not written yet. */
function followFilter(id: FunctionId, rows: readonly EthernetAddressFilter[]) {
  const { filter: known, editedFilter: edited } = getEthernetTunnel(id);
  takeFilter(id, rows);
  updateEthernetTunnel(id, ({ editedFilter }) => {
    for (const [index, row] of editedFilter.entries()) {
      const [before, typed] = [known[index], edited[index]];
      if (!before || !typed) continue;
      for (const field of FIELDS) if (typed[field] !== before[field]) Object.assign(row, { [field]: typed[field] });
    }
  });
}

/** Only analyzers of the second generation have these tunnels. */
function tell(id: FunctionId, level: LogLevels, message: string) {
  report(id, level, message, { analyzerType: AnalyzerType.VexaA_20 });
}

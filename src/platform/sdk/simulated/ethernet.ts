/*
 * Answers the SDK's Ethernet calls for a running emulator. Each call finds the run by power mode
 * and then the Ethernet tunnel that its node takes part in. The info call describes a missing
 * tunnel, while the others fail with FEATURE_INACTIVE and otherwise work on the run's own
 * EthernetTunnel, which holds the filter table, the counters and the state of the bridge.
 */
import { streamTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { runOf } from './emulator-run';
import { busNodeOf, type EmulatorRun, isDiscovered } from './emulator-state';
import { Failed } from './failures';
import type { Functions } from './functions';
import { MAIN_NODE } from './network';
import type { SimulatedAnalyzer } from './state';
import { findTunnel } from './tunnel-traffic';

/**
 * The regular answer of enet_info when there is no tunnel, so that callers can ask without
 * handling a failure.
 */
const noTunnel = {
  tunnelEnabled: false,
  tunnelName: '',
  tunnelMode: '',
  tunnelLength: 0,
  role: '',
  spiInterface: '',
  dnOffset: 0,
  upOffset: 0,
};

export const ethernetFunctions = {
  vexaa2_sdk_emulator_enet_info(analyzer, power) {
    const run = runOf(analyzer, power);
    const tunnel = tunnelOf(analyzer, run);
    if (!tunnel) return noTunnel;
    return {
      tunnelEnabled: true,
      tunnelName: tunnel.down.name,
      tunnelMode: 'Full Duplex',
      tunnelLength: tunnel.down.slotsUsed,
      role: busNodeOf(run) === MAIN_NODE ? 'Hub' : 'Node',
      spiInterface: 'SPI1',
      dnOffset: tunnel.down.slot,
      upOffset: tunnel.up.slot,
    };
  },

  vexaa2_sdk_emulator_enet_mac_addr_filter_table_read(analyzer, power) {
    // Rows are copied, so a caller that edits the answer doesn't change the filter table.
    return { addrFilters: ethernetOf(analyzer, power).filters.map((row) => ({ ...row })) };
  },

  vexaa2_sdk_emulator_enet_mac_addr_filter_table_write(analyzer, power, rows) {
    const ethernet = ethernetOf(analyzer, power);
    // All rows are checked before the first is written, so one bad row leaves the table unchanged.
    for (const { filterIdx, macAddr, mask } of rows) {
      // Six groups of exactly two hex digits: 02-00-00-00-00-01 passes, 2-0-0-0-0-1 doesn't.
      const isAddress = (text: string) => /^[\da-f]{2}(?:[-:\s][\da-f]{2}){5}$/i.test(text);
      // The index must hit an existing entry, and the mask may be left empty.
      const isRow = ethernet.filters[filterIdx] && isAddress(macAddr) && (!mask || isAddress(mask));
      if (!isRow) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    }
    for (const row of rows) ethernet.writeFilter(row.filterIdx, row);
    return rows;
  },

  vexaa2_sdk_emulator_enet_mac_stats: (analyzer, power) => ethernetOf(analyzer, power).statistics,

  vexaa2_sdk_emulator_enet_bridge_start(analyzer, power) {
    ethernetOf(analyzer, power).startBridge();
  },

  vexaa2_sdk_emulator_enet_bridge_stop(analyzer, power) {
    ethernetOf(analyzer, power).stopBridge();
  },

  vexaa2_sdk_emulator_enet_bridge_stats(analyzer, power) {
    const { bridgeStatistics } = ethernetOf(analyzer, power);
    // There are no bridge statistics before a start or after a stop.
    if (!bridgeStatistics) throw new Failed(SDKCodes.QEL_SDK_FEATURE_INACTIVE);
    return bridgeStatistics;
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

function ethernetOf(analyzer: SimulatedAnalyzer, power: number) {
  const run = runOf(analyzer, power);
  // Checked on each call, since the tunnel depends on the current network and on finished
  // discovery.
  if (!tunnelOf(analyzer, run)) throw new Failed(SDKCodes.QEL_SDK_FEATURE_INACTIVE);
  return run.ethernet;
}

/** The tunnel that the emulated node takes part in. */
function tunnelOf({ network }: SimulatedAnalyzer, run: EmulatorRun) {
  if (!isDiscovered(run) || !getTransceiverFromPart(run.part).enetTunnelSupported) return undefined;
  const tunnel = findTunnel(network, streamTypes.ETHERNET);
  // Only the downstream side is consulted: its source and its destinations are the participants.
  const isParticipant = tunnel && [tunnel.down.source, ...tunnel.down.destinations].includes(busNodeOf(run));
  return isParticipant ? tunnel : undefined;
}

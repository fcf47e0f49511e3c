import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { Hub } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf, SdkFailure } from '~/services/analyzer/sdk-call';
import type { EthernetAddressFilter, EthernetAddressFilterWrite } from '~/shared/emulator';
import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { BridgeStatistics, EnetTunnelInfo, MacAddressFilter, MacStatistics } from '~/shared/sdk-records';
import * as sample from './sample-ethernet-tunnel';

/**
 * The Ethernet tunnel of an emulated node. `pm` says which emulator: modules and power modes have the same numbers.
 * `retcode` is the SDK's status; whatever does not succeed fails with an `SdkFailure`.
 */

const retcode = SDKCodes.QEL_SDK_SUCCESS;

interface AddressFilterTable {
  retcode: number;
  addressFilterTable: EthernetAddressFilter[];
}

/** Without `enetInfo` the node has no tunnel that could be used. */
export async function readEthernetTunnel(pm: number): Promise<{ retcode: number; enetInfo?: EnetTunnelInfo }> {
  if (sample.MOCK_EMULATOR_ENET_INFO) return { retcode, enetInfo: sample.mockEthernetPropertiesData };
  try {
    const enetInfo = await callSdk(sdk.vexaa2_sdk_emulator_enet_info, pm);
    return enetInfo.tunnelEnabled ? { retcode, enetInfo } : { retcode };
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    if (isRefused) throw error;
    return { retcode: code };
  }
}

export async function readAddressFilterTable(pm: number, id: FunctionId): Promise<AddressFilterTable> {
  const rows = sample.MOCK_EMULATOR_ENET_ADDRESS_TABLE
    ? sample.mockEthernetAddressTableData
    : (await callSdk(sdk.vexaa2_sdk_emulator_enet_mac_addr_filter_table_read, pm)).addrFilters;
  return { retcode, addressFilterTable: mapEthernetAddressTableFormat(filled(rows), id) };
}

function mapEthernetAddressTableFormat(rows: MacAddressFilter[], functionId: FunctionId): EthernetAddressFilter[] {
  return rows.map(({ macAddr, mask, acceptFrames, enabled }) => {
    return { macAddr, mask: mask ?? '', acceptFrames, enabled, functionId };
  });
}

export async function writeAddressFilterTable(
  pm: number,
  rows: EthernetAddressFilterWrite[],
): Promise<{ retcode: number; addressFilterTableRow: EthernetAddressFilterWrite[] }> {
  if (!sample.MOCK_EMULATOR_ENET_ADDRESS_TABLE) {
    const written = await callSdk(sdk.vexaa2_sdk_emulator_enet_mac_addr_filter_table_write, pm, rows);
    // As in a table that is read, the analyzer may leave an empty mask out.
    const addressFilterTableRow = filled(written).map((row) => ({ ...row, mask: row.mask ?? '' }));
    return { retcode, addressFilterTableRow: addressFilterTableRow as EthernetAddressFilterWrite[] };
  }
  const isRejected = rows[0]?.macAddr === sample.mockEnetAddressTableRejectMacAddress;
  if (sample.MOCK_ENET_ADDRESS_TABLE_REJECT_MAC_WRITE && isRejected) {
    throw new SdkFailure(SDKCodes.QEL_SDK_FAILED, true);
  }
  return { retcode, addressFilterTableRow: rows };
}

/** A table always has rows: none means that reading or writing went wrong, whatever the status says. */
function filled<Row>(rows: Row[] | undefined): Row[] {
  if (!rows?.length) throw new SdkFailure(SDKCodes.QEL_SDK_SUCCESS, false);
  return rows;
}

export async function readMacStatistics(pm: number): Promise<{ retcode: number; macStatistics: MacStatistics }> {
  if (sample.MOCK_EMULATOR_ENET_MAC_STATISTICS) return { retcode, macStatistics: sample.mockMacStatisticsData };
  const macStatistics: MacStatistics | undefined = await callSdk(sdk.vexaa2_sdk_emulator_enet_mac_stats, pm);
  if (!macStatistics) throw new SdkFailure(SDKCodes.QEL_SDK_SUCCESS, false);
  return { retcode, macStatistics };
}

export async function startBridging(pm: number): Promise<{ retcode: number }> {
  if (!sample.MOCK_EMULATOR_ENET_INFO) await callSdk(sdk.vexaa2_sdk_emulator_enet_bridge_start, pm);
  return { retcode };
}

export async function stopBridging(pm: number): Promise<{ retcode: number }> {
  if (!sample.MOCK_EMULATOR_ENET_INFO) await callSdk(sdk.vexaa2_sdk_emulator_enet_bridge_stop, pm);
  return { retcode };
}

export async function readBridgeStatistics(pm: number): Promise<{ retcode: number; bridgeStats: BridgeStatistics }> {
  if (sample.MOCK_EMULATOR_ENET_BRIDGE_STATISTICS) return { retcode, bridgeStats: sample.mockBridgeStatisticsData };
  return { retcode, bridgeStats: await callSdk(sdk.vexaa2_sdk_emulator_enet_bridge_stats, pm) };
}

/** Table and counters are read on request and after every discovery, and reported to everybody in the same way. */
export async function reportAddressFilterTable(hub: Hub, id: FunctionId, reading: Promise<AddressFilterTable>) {
  try {
    hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS, { data: await reading, id });
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    // The empty table clears the one on the screen.
    const rc = isRefused ? code : { retcode: code, addressFilterTable: [] };
    hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_FAILURE, { rc, id });
  }
}

export async function reportMacStatistics(hub: Hub, id: FunctionId, reading: ReturnType<typeof readMacStatistics>) {
  try {
    hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_SUCCESS, { data: await reading, id });
  } catch (error) {
    hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH_FAILURE, { rc: codeOf(error), id });
  }
}

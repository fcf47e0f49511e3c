import type { RequestHandlers } from '~/services/analyzer/requests';
import { codeOf } from '~/services/analyzer/sdk-call';
import { ipcMessage } from '~/shared/messages';
import {
  readAddressFilterTable,
  readMacStatistics,
  reportAddressFilterTable,
  reportMacStatistics,
  startBridging,
  stopBridging,
  writeAddressFilterTable,
} from './ethernet-tunnel';
import { emulatorStatus } from './status-poller';

export const ethernetTunnelHandlers = {
  VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ: ({ hub }, pm, id) =>
    reportAddressFilterTable(hub, id, readAddressFilterTable(pm, id)),

  async VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE({ hub }, pm, id, rows) {
    try {
      const data = await writeAddressFilterTable(pm, rows);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS, { data, id });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_FAILURE, { rc: codeOf(error), id });
    }
  },

  VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH: ({ hub }, pm, id) =>
    reportMacStatistics(hub, id, readMacStatistics(pm)),

  async VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING({ hub }, pm, id) {
    try {
      const rtn = await startBridging(pm);
      emulatorStatus.get(id)?.setBridgingEnabled(true);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS, { rtn, id });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_FAILURE, { rc: codeOf(error), id });
    }
  },

  async VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING({ hub }, pm, id) {
    try {
      const rtn = await stopBridging(pm);
      emulatorStatus.get(id)?.setBridgingEnabled(false);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_SUCCESS, { rtn, id });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING_FAILURE, { rc: codeOf(error), id });
    }
  },
} satisfies Partial<RequestHandlers>;

import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { followStatus } from '~/services/analyzer/follow-status';
import { Job, JobsByFunction, type Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdkForValue, codeOf } from '~/services/analyzer/sdk-call';
import { WAIT_BRIDGE_STATS_MS } from '~/shared/constants';
import type { EmulatorRequest } from '~/shared/emulator';
import { DiscStatusValues, EmulatorType, type FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { NO_NODE } from '~/shared/names';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStatus } from '~/shared/sdk-records';
import { getTransceiverFromPart } from '~/shared/transceivers';
import {
  readAddressFilterTable,
  readBridgeStatistics,
  readEthernetTunnel,
  readMacStatistics,
  reportAddressFilterTable,
  reportMacStatistics,
} from './ethernet-tunnel';
import { readSpiInfo } from './spi-info';

export const emulatorStatus = new JobsByFunction<StatusPoller>();

export function startStatusPoller(id: FunctionId, emulator: EmulatorRequest, hub: Hub) {
  const poller = emulatorStatus.get(id) ?? new StatusPoller(id, emulator, hub);
  emulatorStatus.set(id, poller);
  poller.start(emulator);
}

/**
 * Reports every second how an emulator is doing, and after each discovery what tunnels its network has. While Ethernet
 * frames are bridged it also reports their counters.
 */
class StatusPoller {
  readonly #job = new Job();
  #isBridgingEnabled = false;

  constructor(
    private readonly id: FunctionId,
    private emulator: EmulatorRequest,
    private readonly hub: Hub,
  ) {}

  /** A poller that runs begins anew: what it knows of the discovery was about another network. */
  start(emulator: EmulatorRequest) {
    this.#job.stop();
    this.emulator = emulator;
    this.#job.start((run) =>
      Promise.all([run.repeat(() => this.#retrieveBridgeStats(run), WAIT_BRIDGE_STATS_MS), this.#pollStatus(run)]),
    );
  }

  stop() {
    this.#job.stop();
    this.#isBridgingEnabled = false;
  }

  setBridgingEnabled(enabled: boolean) {
    this.#isBridgingEnabled = enabled;
  }

  async #pollStatus(run: Run) {
    let isDiscovered = false;
    let isBridgeLost = this.#isBridgingEnabled;
    await followStatus(run, 'Emulator', async () => {
      const state = await this.#retrieveStatus(run);
      if (!state) return false;
      const wasDiscovered = isDiscovered;
      isDiscovered = state.status.discoveryStatus === DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS;
      if (isDiscovered && !wasDiscovered) this.#retrieveTunnels(run, isBridgeLost);
      isBridgeLost = !isDiscovered && this.#isBridgingEnabled;
      return true;
    });
    this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS, {
      id: this.id,
      state: { result: SDKCodes.QEL_ANALYZER_SDK_MULTI_USB_ERR },
    });
    this.stop();
  }

  /** Undefined when the status could not be read. */
  async #retrieveStatus(run: Run): Promise<EmulatorStatus | undefined> {
    const { id } = this;
    try {
      const state = await run.wait(callSdkForValue(sdk.vexaa2_sdk_emulator_status, this.emulator.powerMode));
      if (state.result === SDKCodes.QEL_SDK_SUCCESS) {
        this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS, { id, state });
        return state;
      }
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS, { id, state });
    } catch (error) {
      const code = codeOf(error);
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS, { id, state: inactive(code) });
    }
    return undefined;
  }

  /** A bridge that a program has started since the discovery, before we have seen that, goes on. */
  #retrieveTunnels(run: Run, isBridgeLost: boolean) {
    const { enetTunnelSupported, dataTunnelEn } = getTransceiverFromPart(this.emulator.vexaTransceiver);
    if (enetTunnelSupported) {
      run.aside(this.#retrieveEthernetTunnel(run));
      if (isBridgeLost && this.#isBridgingEnabled) {
        const pm: number = this.emulator.powerMode;
        this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING, pm, this.id);
        this.#isBridgingEnabled = false;
      }
    }
    if (dataTunnelEn) run.aside(this.#retrieveSpiInfo(run));
  }

  async #retrieveEthernetTunnel(run: Run) {
    const { id, hub } = this;
    const { powerMode } = this.emulator;
    try {
      const data = await run.wait(readEthernetTunnel(powerMode));
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED, { data, id });
      if (!data.enetInfo) return;
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_PROPS_NOT_RETRIEVED, { rc: codeOf(error), id });
      return;
    }
    const table = run.wait(readAddressFilterTable(powerMode, id));
    const statistics = run.wait(readMacStatistics(powerMode));
    await Promise.all([reportAddressFilterTable(hub, id, table), reportMacStatistics(hub, id, statistics)]);
  }

  async #retrieveSpiInfo(run: Run) {
    const { id } = this;
    try {
      const data = await run.wait(readSpiInfo(this.emulator.powerMode));
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED, { data, id });
    } catch (error) {
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_INFO_NOT_RETRIEVED, { rc: codeOf(error), id });
    }
  }

  /** Bridging may have ended while the counters were read; then they interest nobody any more. */
  async #retrieveBridgeStats(run: Run) {
    if (!this.#isBridgingEnabled) return;
    const { id } = this;
    try {
      const data = await run.wait(readBridgeStatistics(this.emulator.powerMode));
      if (!this.#isBridgingEnabled) return;
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_SUCCESS, { data, id });
    } catch (error) {
      const rc = codeOf(error);
      if (!this.#isBridgingEnabled) return;
      this.hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_BRIDGE_STATS_FAILURE, { rc, id });
    }
  }
}

/** Stands in for the status that the analyzer refuses to give. */
function inactive(code: number): EmulatorStatus {
  return {
    result: code,
    status: {
      retcode: code,
      active: 0,
      discoveryStatus: DiscStatusValues.QEL_ANALYZER_DISCOVERY_NOT_STARTED,
      nodeNum: NO_NODE,
      emulatorType: EmulatorType.UNKNOWN,
    },
  };
}

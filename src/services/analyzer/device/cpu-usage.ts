import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { Job, type Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { getAnalyzerByType } from '~/shared/analyzers';
import { WAIT_CPU_MS } from '~/shared/constants';
import { type AnalyzerType, DhcpStatus, IpMode } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import { readNetworkConfig } from './session';

let cpuState: CpuUsage | undefined;

export function startReadingCpuUsage(hub: Hub, analyzerType: AnalyzerType) {
  cpuState ??= new CpuUsage(hub);
  cpuState.start(analyzerType);
}

export function stopReadingCpuUsage() {
  cpuState?.stop();
}

/** Reads the CPU usage while an analyzer is connected, which also tells whether the analyzer is still there. */
class CpuUsage {
  readonly #job = new Job();
  /** The network configuration is read until the analyzer has its address. */
  #shouldPollNtwkGet = false;

  constructor(private readonly hub: Hub) {}

  start(analyzerType: AnalyzerType) {
    if (this.#job.isRunning) return;
    this.#shouldPollNtwkGet = getAnalyzerByType(analyzerType).deviceProps.hasEthernet;
    this.#job.start((run) => run.repeat(() => this.#readCpuUsage(run), WAIT_CPU_MS));
  }

  stop() {
    this.#job.stop();
  }

  async #readCpuUsage(run: Run) {
    try {
      const cpu = await run.wait(callSdk(sdk.vexa_analyzer_device_cpu_usage));
      this.hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND, cpu);
      if (this.#shouldPollNtwkGet) run.aside(this.#readNetworkConfig(run));
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      const isGone = !isRefused && code !== SDKCodes.QEL_SDK_FAILED;
      if (isRefused || isGone) this.stop();
      this.hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_CPU_USAGE_NOT_FOUND, isRefused ? 0 : isGone);
    }
  }

  async #readNetworkConfig(run: Run) {
    try {
      const data = await run.wait(readNetworkConfig());
      const { DHCPStatus, IPMode } = data.config;
      this.#shouldPollNtwkGet = DHCPStatus === DhcpStatus.INPROGRESS && IPMode === IpMode.DYNAMIC;
      this.hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS, { data });
    } catch (error) {
      this.hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_FAILURE, { rc: codeOf(error) });
    }
  }
}

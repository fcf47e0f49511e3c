import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { followStatus } from '~/services/analyzer/follow-status';
import { Job, type Run } from '~/services/analyzer/job';
import type { Hub } from '~/services/analyzer/requests';
import { callSdkForValue, codeOf } from '~/services/analyzer/sdk-call';
import { NetworkType, type PersonalityModule } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { MonitorStartProps, MonitorStatusPayload } from '~/shared/sdk-records';
import { monitorEvents } from './event-poller';
import type { TunnelFlags } from './tunnel-events';

let busMonitorState: StatusPoller | undefined;

/** What everybody was told when the monitor was started, while it runs. */
export const runningMonitor: { start?: HubReports['VEXA_ANALYZER_MONITOR_FULL_STARTED'][0] } = {};

export function startStatusPoller(
  hub: Hub,
  pm: PersonalityModule,
  networkType: NetworkType,
  props?: MonitorStartProps,
) {
  busMonitorState ??= new StatusPoller(hub);
  busMonitorState.start(pm, networkType, props);
}

export function stopStatusPoller() {
  runningMonitor.start = undefined;
  busMonitorState?.stop();
}

/** Tells the clients how the monitor is, and starts the event poller whenever the monitor runs without one. */
class StatusPoller {
  readonly #job = new Job();
  #pm!: PersonalityModule;
  #tunnels!: TunnelFlags;
  /** The event poller doesn't know yet what the last start has brought. */
  #isNewCapture = false;

  constructor(private readonly hub: Hub) {}

  /** A poller that runs begins anew: its next answer is about the capture that has just been started. */
  start(pm: PersonalityModule, networkType: NetworkType, props: MonitorStartProps = {}) {
    this.stop();
    this.#pm = pm;
    const mayHaveTunnels = networkType === NetworkType.Vexa_20;
    this.#tunnels = {
      spi: props.hasSpiTunnels ?? mayHaveTunnels,
      enet: props.hasEnetTunnels ?? mayHaveTunnels,
      mailbox: props.hasMboxTunnels ?? mayHaveTunnels,
    };
    this.#isNewCapture = true;
    this.#job.start(async (run) => {
      await followStatus(run, 'Monitor', () => this.#readStatus(run));
      const { QEL_ANALYZER_SDK_MULTI_USB_ERR } = SDKCodes;
      this.hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_NOT_RETRIEVED_STATUS, QEL_ANALYZER_SDK_MULTI_USB_ERR);
    });
  }

  stop() {
    this.#job.stop();
  }

  /** Answers whether the analyzer told it. */
  async #readStatus(run: Run) {
    try {
      const answer = await run.wait(callSdkForValue(sdk.vexaa2_sdk_monitor_status, this.#pm));
      if (answer.result !== SDKCodes.QEL_SDK_SUCCESS) {
        this.hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_NOT_RETRIEVED_STATUS, answer);
        return false;
      }
      this.hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS, answer);
      if (answer.status === 1 && (this.#isNewCapture || !monitorEvents.isRunning)) {
        this.#isNewCapture = false;
        monitorEvents.start(this.hub, this.#pm, this.#tunnels);
      }
      return true;
    } catch (error) {
      const refused: MonitorStatusPayload = { result: codeOf(error), bias: 0, locked: 0, status: 0 };
      this.hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_RETRIEVED_STATUS, refused);
      return false;
    }
  }
}

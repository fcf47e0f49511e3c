import { randomUUID } from 'node:crypto';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { currentConnection } from '~/services/analyzer/device/session';
import { fetchNothingDuring } from '~/services/analyzer/job';
import { checkInTime, findJsonError } from '~/services/analyzer/network-file-check';
import { locate } from '~/services/analyzer/project-files';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, callSdkForValue, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { AnalyzerType, type PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { MonitorSettings } from '~/shared/project';
import { SDKCodes } from '~/shared/sdk-codes';
import type { MonitorStartAnswer } from '~/shared/sdk-records';
import { clearEvents, monitorEvents } from './event-poller';
import { noteCaptureStart } from './marked-events';
import { standaloneState } from './standalone';
import { runningMonitor, startStatusPoller, stopStatusPoller } from './status-poller';

export const monitorHandlers = {
  async VEXA_ANALYZER_MONITOR_FULL_START({ hub }, id, monitor, networkType, isRest = false) {
    const answer = await fetchNothingDuring(startMonitor(monitor), monitorEvents);
    const { rc, warnMsg, hasProps, props }: MonitorStartAnswer = typeof answer === 'number' ? { rc: answer } : answer;
    if (rc !== SDKCodes.QEL_SDK_SUCCESS && warnMsg === undefined) {
      hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED, { rc, isRest });
      return;
    }
    if (warnMsg !== undefined) console.warn(warnMsg);
    monitorEvents.endRecording(hub);
    // Only now: while the start could still be refused, these were the events of a capture that goes on.
    clearEvents(hub);
    runningMonitor.start = { run: randomUUID(), rc: answer, id, monitor, isRest };
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STARTED, runningMonitor.start);
    noteCaptureStart();
    startStatusPoller(hub, monitor.pm, networkType, hasProps ? props : undefined);
  },

  async VEXA_ANALYZER_MONITOR_FULL_STOP({ hub, sender }, _id, pm, isRest = false) {
    if (runsElsewhere(pm)) {
      sender.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOPPED, { rc: SDKCodes.QEL_SDK_SUCCESS, pm });
      return;
    }
    // In standalone mode the pollers follow the session of the SD card, also to its end.
    if (!standaloneState()) {
      stopStatusPoller();
      monitorEvents.stop();
    }
    try {
      await callSdk(sdk.vexaa2_sdk_monitor_stop, pm);
      hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOPPED, { rc: SDKCodes.QEL_SDK_SUCCESS, pm });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED, { rc: codeOf(error), isRest });
    }
  },

  /** A capture ends with it. Otherwise the status poller goes on, and starts the event poller again where it is needed. */
  async VEXA_ANALYZER_MONITOR_RESET({ hub, sender }, mode) {
    monitorEvents.stop();
    try {
      await callSdk(sdk.vexa_analyzer_monitor_reset, mode);
      const rc = SDKCodes.QEL_SDK_SUCCESS;
      sender.emit(ipcMessage.VEXA_ANALYZER_MONITOR_RESETTING, rc);
      const { start } = runningMonitor;
      if (!start) return;
      stopStatusPoller();
      hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOPPED, { rc, pm: start.monitor.pm });
    } catch (error) {
      const { code, isRefused } = failureOf(error);
      sender.emit(ipcMessage.VEXA_ANALYZER_MONITOR_NOT_RESET, isRefused ? code : SDKCodes.QEL_SDK_FAILED);
    }
  },

  async VEXA_ANALYZER_NODE_NAMES_GET({ sender }, cfgFilePath, id) {
    console.log('Retrieving Node Names from monitor config file');
    try {
      const names = await callSdk(sdk.vexaa2_sdk_node_name_info_get, cfgFilePath);
      const answer = { rtn: SDKCodes.QEL_SDK_SUCCESS, names };
      sender.emit(ipcMessage.VEXA_ANALYZER_NODE_NAMES_RETRIEVED, answer, id);
    } catch (error) {
      codeOf(error);
      sender.emit(ipcMessage.VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED, id);
    }
  },

  async VEXA_ANALYZER_MONITOR_IS_JSON_VALID({ sender }, cfgFilePath, id, pm) {
    const error = findJsonError(
      await checkInTime(cfgFilePath, () => sdk.vexaa2_sdk_is_valid_json_monitor(pm, cfgFilePath)),
    );
    if (error === undefined) sender.emit(ipcMessage.VEXA_ANALYZER_MONITOR_IS_JSON_VALID_TRUE, id, pm);
    else sender.emit(ipcMessage.VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE, id, pm, error);
  },
} satisfies Partial<RequestHandlers>;

/**
 * Whether the monitor runs on another module than the named one, and so goes on. Bus Analyzers have one place for it,
 * whatever module a request names.
 */
function runsElsewhere(pm: PersonalityModule) {
  const analyzerType = currentConnection()?.device.analyzerType;
  const { monitor } = runningMonitor.start ?? {};
  return monitor !== undefined && monitor.pm !== pm && analyzerType !== AnalyzerType.VexaA_10;
}

/** Answers with the code of a refusal, like the SDK with that of a failure. */
async function startMonitor(monitor: MonitorSettings): Promise<number | MonitorStartAnswer> {
  const { pm, nextNodeId, mode, networkCfgFileLocation } = monitor;
  const position = { position: nextNodeId, mode };
  const networkFile = locate(networkCfgFileLocation, monitor);
  return callSdkForValue(sdk.vexaa2_sdk_monitor_start_props, pm, position, networkFile).catch(codeOf);
}

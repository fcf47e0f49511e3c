import { FunctionId, LogLevels, MonitorOperationModes } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { isOfOther, joinStops, listenToHub } from '~/ui/bridge/listen';
import { findSession } from '~/ui/state/device/requests';
import { deviceStore } from '~/ui/state/device/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';
import { endMonitor } from './endings';
import { getTransceiverOn, toWholeNumber, updateMonitor } from './monitor-answers';
import { followProjects, keepInProject } from './monitor-project';
import { listenToStandalone } from './monitor-standalone';

const { BusMonitor } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;
const { QEL_ANALYZER_POST_DISCOVERY, QEL_ANALYZER_STANDALONE } = MonitorOperationModes;

const MODE_TEXTS: Partial<Record<MonitorOperationModes, string>> = {
  [QEL_ANALYZER_POST_DISCOVERY]: ' mode Post-Discovery',
  [QEL_ANALYZER_STANDALONE]: ' mode Standalone',
};

/**
 * Follows the monitor from start to stop, whoever asked for it. What another client asked for in vain is told to
 * that client alone.
 */
export function startMonitorConnection() {
  return joinStops([
    listenToHub({
      VEXA_ANALYZER_MONITOR_FULL_STARTED(answer) {
        // The analyzer has gone meanwhile, or the answer has overtaken that of the connect.
        if (!deviceStore.getState().deviceState.isConnected) return findSession();
        const { rc, id, monitor } = answer;
        beginMonitor(answer);
        if (typeof rc === 'object' && rc.warnMsg) report(id, WARN, rc.warnMsg, { notice: true });
        report(BusMonitor, INFO, `Started${MODE_TEXTS[monitor.mode] ?? ''}`);
      },

      VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED({ rc }) {
        const reason = rc === SDKCodes.QEL_SDK_FAILED ? '' : `\n${getSdkErrStr(rc)}`;
        report(BusMonitor, ERROR, `Could not start Bus Monitor!${reason}`);
        updateMonitor({}); // an earlier capture goes on
      },

      VEXA_ANALYZER_MONITOR_FULL_STOPPED() {
        report(BusMonitor, INFO, 'Stopped');
        endCapture();
      },

      VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED({ askedBy }) {
        if (!isOfOther(askedBy)) report(BusMonitor, ERROR, '- Could not stop!');
        endCapture();
      },
    }),
    listenToStandalone(),
    followProjects(),
  ]);
}

/** Standalone mode goes on: it has an end of its own. */
function endCapture() {
  const { isConnected, isStandalone } = monitorStore.getState().monitorConnectedStatus;
  if (isConnected && isStandalone) updateMonitor({});
  else endMonitor();
}

/** A capture has begun, which ends the one before. */
export function beginMonitor({ run, monitor }: HubReports['VEXA_ANALYZER_MONITOR_FULL_STARTED'][0]) {
  keepInProject(monitor);
  endMonitor();
  updateMonitor({
    run,
    isConnected: true,
    isStandalone: false,
    isCapturing: true,
    pm: monitor.pm,
    position: toWholeNumber(monitor.nextNodeId, 0),
    transceiver: getTransceiverOn(monitor.pm),
  });
}

import { produce } from 'immer';
import { FunctionId, LogLevels, MonitorOperationModes } from '../../shared/enums';
import { ipcMessage } from '../../shared/messages';
import type { MonitorSettings } from '../../shared/project';
import { getSdkErrStr, SDKCodes } from '../../shared/sdk-codes';
import type { MonitorStartAnswer } from '../../shared/sdk-records';
import { socket } from '../state/bridge';
import { deviceStore } from '../state/device/store';
import { listenToHub, onHubLost } from '../state/listen';
import { forgetMonitor, resetMonitorStreams } from '../state/monitor/reset';
import { monitorStore } from '../state/monitor/store';
import { projectStore } from '../state/project/store';
import { report } from '../state/report';
import { getMonitorTransceiver, resetMonitor, toWholeNumber, updateMonitor } from './monitor-answers';
import { listenToStandalone } from './monitor-standalone';

const { BusMonitor } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;
const { QEL_ANALYZER_POST_DISCOVERY, QEL_ANALYZER_STANDALONE } = MonitorOperationModes;

const MODE_TEXTS: Partial<Record<MonitorOperationModes, string>> = {
  [QEL_ANALYZER_POST_DISCOVERY]: ' mode Post-Discovery',
  [QEL_ANALYZER_STANDALONE]: ' mode Standalone',
};

/**
 * Follows the monitor from start to stop, whoever asked for it. What a script asked for in vain is told to the script
 * alone.
 */
export function startMonitorConnection() {
  const stops = [
    listenToHub({
      VEXA_ANALYZER_MONITOR_FULL_STARTED({ rc, id, monitor }) {
        const { warnMsg, hasProps, props }: Partial<MonitorStartAnswer> = typeof rc === 'number' ? {} : rc;
        if (warnMsg) report(id, WARN, warnMsg, { notice: true });
        report(BusMonitor, INFO, `Started${MODE_TEXTS[monitor.mode] ?? ''}`);
        updateMonitor({
          isConnected: true,
          play: false,
          hotattach: monitor.mode === QEL_ANALYZER_POST_DISCOVERY,
          pm: monitor.pm,
          nextNodeId: toWholeNumber(monitor.nextNodeId, 0),
          cfgFile: monitor.networkCfgFileLocation,
          transceiver: getMonitorTransceiver(),
          ...(hasProps && { numDownStream: props?.nJsonDnStream ?? 0, numUpStream: props?.nJsonUpStream ?? 0 }),
        });
        keepInProject(monitor);
      },

      VEXA_ANALYZER_MONITOR_NOT_FULL_STARTED({ rc, isRest }) {
        if (isRest) return;
        const reason = rc === SDKCodes.QEL_SDK_FAILED ? '' : `\n${getSdkErrStr(rc)}`;
        report(BusMonitor, ERROR, `Could not start Bus Monitor!${reason}`);
        updateMonitor({ isConnected: false, play: true });
        resetMonitor({ events: true });
      },

      VEXA_ANALYZER_MONITOR_FULL_STOPPED() {
        report(BusMonitor, INFO, 'Stopped');
        updateMonitor({ isConnected: false, play: true });
        resetMonitor();
      },

      VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED({ isRest }) {
        if (isRest) return;
        report(BusMonitor, ERROR, '- Could not stop!');
        updateMonitor({ isConnected: false, play: true });
        resetMonitor();
      },
    }),
    listenToStandalone(),
    onHubLost(forgetMonitor),
    projectStore.subscribe(({ isProjectNew }) => isProjectNew, stopForProject),
    projectStore.subscribe(({ isProjectOpen }) => isProjectOpen, stopForProject),
    deviceStore.subscribe(({ deviceState }) => deviceState.isConnected, clearLostStreams),
    monitorStore.subscribe(isMonitorRunning, clearLostStreams),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}

/** A script may have chosen other settings than the project. */
function keepInProject({ pm, networkCfgFileLocation, nextNodeId, mode }: MonitorSettings) {
  projectStore.getState().setProjectState(
    produce(({ monitorDevice }) => {
      monitorDevice.pm = pm;
      monitorDevice.networkCfgFileLocation = networkCfgFileLocation;
      monitorDevice.nextNodeId = toWholeNumber(nextNodeId, 0);
      monitorDevice.mode = toWholeNumber(mode, 0);
    }),
  );
}

function isMonitorRunning({ monitorConnectedStatus: { isConnected, isCommunicating } } = monitorStore.getState()) {
  return isConnected && !isCommunicating;
}

/** The monitor ran for the project before, on a module that the new project need not know. */
function stopForProject(hasBegun: boolean) {
  if (!hasBegun || !isMonitorRunning()) return;
  const { monitorConnectedStatus, monitorBMSAStatus, setMonitorConnectedStatus } = monitorStore.getState();
  const { pm } = monitorConnectedStatus;
  setMonitorConnectedStatus({ ...monitorConnectedStatus, isCommunicating: true });
  if (monitorBMSAStatus.enabled) socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_DISABLE, pm);
  else socket.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOP, BusMonitor, pm, false);
}

/** Without its analyzer a running monitor has no streams to show. */
function clearLostStreams() {
  if (!deviceStore.getState().deviceState.isConnected && isMonitorRunning()) resetMonitorStreams();
}

import { FunctionId, type MonitorOperationModes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { MonitorSettings } from '~/shared/project';
import { socket } from '~/ui/bridge/bridge';
import { joinStops } from '~/ui/bridge/listen';
import { isProjectFor } from '~/ui/state/device/device-status';
import { deviceStore } from '~/ui/state/device/store';
import { updateMonitorSettings } from '~/ui/state/monitor/settings';
import { isStandaloneMode } from '~/ui/state/monitor/standalone';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { toWholeNumber } from './monitor-answers';
import { stopWithProject } from './project-functions';

/** The monitor runs for one project, in the mode that it names, and ends with it. */

/** A request of the project before is still without its answer, which may start the monitor for nobody. */
let stopsAfterAnswer = false;

export function followProjects() {
  return joinStops([
    stopWithProject('monitor', stopForProject),
    monitorStore.subscribe(
      ({ monitorConnectedStatus }) => monitorConnectedStatus.isCommunicating,
      // The answer is still being handled.
      (isCommunicating) => !isCommunicating && queueMicrotask(stopOutdated),
    ),
    projectStore.subscribe(({ projectState }) => isStandaloneMode(projectState), takeStandaloneMode),
  ]);
}

/** A script may have started the monitor with other settings than the project has. */
export function keepInProject({ pm, networkCfgFileLocation, nextNodeId, mode }: MonitorSettings) {
  if (isOfOtherProject()) return;
  updateMonitorSettings({
    pm,
    networkCfgFileLocation,
    nextNodeId: toWholeNumber(nextNodeId, 0),
    mode: toWholeNumber(mode, 0),
  });
}

/** A script may also have switched on standalone recording, which says nothing of the other settings. */
export function keepModeInProject(mode: MonitorOperationModes) {
  if (!isOfOtherProject()) updateMonitorSettings({ mode });
}

/** What runs was started for the project before, or on an analyzer that the open one is not for. */
function isOfOtherProject() {
  return stopsAfterAnswer || !isProjectFor(deviceStore.getState().deviceState, projectStore.getState().projectState);
}

/** A session that was still played back ends with standalone mode. */
function takeStandaloneMode(isStandalone: boolean) {
  if (!isStandalone) changeMonitorConnectedStatus({ isCapturing: false });
}

function stopForProject() {
  if (monitorStore.getState().monitorConnectedStatus.isCommunicating) stopsAfterAnswer = true;
  else stopMonitor();
}

function stopOutdated() {
  if (stopsAfterAnswer) stopMonitor();
  stopsAfterAnswer = false;
}

/** On the module where it runs, which the new project need not know. */
function stopMonitor() {
  const { isConnected, isStandalone, pm } = monitorStore.getState().monitorConnectedStatus;
  if (!isConnected) return;
  changeMonitorConnectedStatus({ isCommunicating: true });
  if (isStandalone) socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_DISABLE, pm);
  else socket.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOP, FunctionId.BusMonitor, pm, false);
}

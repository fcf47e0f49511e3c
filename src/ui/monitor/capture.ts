import { getAnalyzerByType } from '~/shared/analyzers';
import { type FunctionId, MonitorOperationModes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { MonitorSettings } from '~/shared/project';
import { getNetworkType, getTransceiverFromPart } from '~/shared/transceivers';
import { socket } from '~/ui/bridge/bridge';
import { getConnectedModule } from '~/ui/state/device/device-status';
import { deviceStore } from '~/ui/state/device/store';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { getNodePosition } from './node-position';

/** Live captures. The answers are handled where everything hears of them, since scripts start and stop the monitor too. */

export function startVexaA2EventDataTraffic(id: FunctionId) {
  const { projectState } = projectStore.getState();
  const { deviceState } = deviceStore.getState();

  const { networkCfgFileLocation = '', mode = MonitorOperationModes.QEL_ANALYZER_NORMAL } = projectState.monitorDevice;
  // The analyzer monitors on one module only, whatever a project file says.
  const pm = getAnalyzerByType(deviceState.analyzerType).pm.defaultMonPm;
  const { monitorConnectedStatus } = monitorStore.getState();
  const nextNodeId = getNodePosition({ project: projectState, connection: monitorConnectedStatus });
  const monitor: MonitorSettings = { ...projectState.monitorDevice, networkCfgFileLocation, nextNodeId, mode, pm };
  const isPartKnown = deviceState.isConnected && !deviceState.isCommunicating;
  const part = isPartKnown
    ? getConnectedModule(deviceState, pm).Transceiver
    : getAnalyzerByType(projectState.analyzerType).defaultPart;

  changeMonitorConnectedStatus({ pm, transceiver: getTransceiverFromPart(part), isCommunicating: true });
  resetValidCheck();
  socket.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_START, id, monitor, getNetworkType(part), false);
}

export function stopVexaA2EventDataTraffic(id: FunctionId) {
  const { isConnected, pm } = monitorStore.getState().monitorConnectedStatus;
  if (!isConnected) return;
  resetValidCheck();
  awaitAnswer();
  socket.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOP, id, pm, false);
}

/** Controls that would ask for something else are disabled until then. */
export function awaitAnswer() {
  changeMonitorConnectedStatus({ isCommunicating: true });
}

/** The slots that the monitor can't see are reported once in every capture. */
export function resetValidCheck() {
  monitorStore.getState().setMonitorStatus((status) => ({ ...status, areSlotsChecked: false }));
}

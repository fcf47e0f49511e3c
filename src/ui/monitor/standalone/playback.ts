import { getAnalyzerByType } from '~/shared/analyzers';
import { FunctionId, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { awaitAnswer, resetValidCheck } from '~/ui/monitor/capture';
import { getMonitorModule } from '~/ui/monitor/monitor-part';
import { endAudio } from '~/ui/state/audio/store';
import { deviceStore } from '~/ui/state/device/store';
import { updateMonitorSettings } from '~/ui/state/monitor/settings';
import { changeSession, isStandaloneMode } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';

/** What the user asks of the recordings on the analyzer's SD card. The answers are handled where everything hears of them. */

const { BusMonitor } = FunctionId;
const { ERROR, INFO } = LogLevels;

export function toggleMonitorEnable() {
  const { pmVisible, defaultMonPm } = getAnalyzerByType(deviceStore.getState().deviceState.analyzerType).pm;
  if (pmVisible === 0) updateMonitorSettings({ pm: defaultMonPm });
  const pm = getProject().monitorDevice.pm;
  const { isConnected } = monitorStore.getState().monitorConnectedStatus;
  awaitAnswer();
  if (isConnected) socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_DISABLE, pm);
  else socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_ENABLE, pm, false);
}

/** Takes the value of an option; -1 is no session. */
export function connectSession(option: unknown) {
  const { monitorConnectedStatus, standalone } = monitorStore.getState();
  if (!monitorConnectedStatus.isConnected || monitorConnectedStatus.isCommunicating) return;
  const pm = getProject().monitorDevice.pm;
  const session = Number.parseInt(String(option), 10);
  if (Number.isNaN(session)) {
    report(BusMonitor, ERROR, 'Invalid session ID selected, not a number.');
    socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_DISCONNECT, pm);
    return;
  }
  changeSession({ sessionNum: session });
  endAudio(BusMonitor);
  if (session === -1) {
    report(BusMonitor, INFO, 'Standalone session disconnected');
    socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_DISCONNECT, pm);
  } else {
    report(BusMonitor, INFO, `- Standalone session ${session} connected`);
    const previous = standalone.currSession.sessionNum;
    socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_SESSION_CONNECT, pm, session, previous);
  }
}

export function startPlayback() {
  const { monitorConnectedStatus, standalone } = monitorStore.getState();
  if (!monitorConnectedStatus.isConnected) return;
  resetValidCheck();
  awaitAnswer();
  const pm = getMonitorModule({ project: getProject() });
  const { time } = standalone.currSession;
  const { networkType } = monitorConnectedStatus.transceiver;
  socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_START, pm, time, networkType, false);
}

export function stopPlayback() {
  const { isConnected, transceiver } = monitorStore.getState().monitorConnectedStatus;
  if (!isConnected) return;
  resetValidCheck();
  awaitAnswer();
  const pm = getMonitorModule({ project: getProject() });
  socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_CONTROL_STOP, pm, transceiver.networkType, false);
}

/** Lets the playback begin where the next trigger does, or the one before. */
export function goToTrigger(isForward: boolean) {
  const { monitorConnectedStatus, standalone } = monitorStore.getState();
  if (!monitorConnectedStatus.isConnected) return;
  const { time, triggers } = standalone.currSession;
  const starts = triggers.map(({ start }) => start).filter((start) => start >= 0); // -1: not known
  const found = isForward ? starts.find((start) => start > time) : starts.findLast((start) => start < time);
  if (found !== undefined) changeSession({ time: found });
}

export function clearSDCard() {
  const project = getProject();
  const isStandalone = monitorStore.getState().monitorConnectedStatus.isConnected && isStandaloneMode(project);
  socket.emit(ipcMessage.VEXA_ANALYZER_BMSA_SD_CARD_CLEAR, project.monitorDevice.pm, isStandalone);
  report(BusMonitor, INFO, 'Clear SD Card for Standalone Mode');
}

const getProject = () => projectStore.getState().projectState;

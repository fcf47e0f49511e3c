import { shallow } from 'zustand/shallow';
import { ipcMessage } from '~/shared/messages';
import type { NamePreferences } from '~/shared/project';
import { socket } from '~/ui/bridge/bridge';
import { joinStops, onAnswersLost } from '~/ui/bridge/listen';
import { EMULATORS, emulatorStore, isEmulatorRunning } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';

/**
 * Tells the analyzer service where node and stream names come from. What runs keeps the names it was started with, so
 * the preferences of monitor and emulators wait until they stop.
 */
export function startNamePreferences() {
  let applied: NamePreferences = projectStore.getState().projectState.namePreferences;
  let isOwed = false;

  function applyIfPossible() {
    const { isProjectOpen, projectState } = projectStore.getState();
    const wanted = projectState.namePreferences;
    if (!isProjectOpen || (shallow(wanted, applied) && !isOwed)) return;
    const isMonitorFree = !monitorStore.getState().monitorConnectedStatus.isConnected;
    const areEmulatorsFree = !EMULATORS.some(isEmulatorRunning);
    if (!isMonitorFree && !areEmulatorsFree) return;

    const { monitorNode, monitorStream } = isMonitorFree ? wanted : applied;
    const { emulatorNode, emulatorStream } = areEmulatorsFree ? wanted : applied;
    applied = { monitorNode, monitorStream, emulatorNode, emulatorStream };
    isOwed = false;
    socket.emit(ipcMessage.SET_NODE_NAME_PREFERENCES, applied);
  }

  /** The service does not know them, even where they are what was sent last. */
  function applyAgain() {
    isOwed = true;
    applyIfPossible();
  }

  return joinStops([
    projectStore.subscribe(({ isProjectOpen }) => isProjectOpen, applyAgain),
    projectStore.subscribe(({ projectState }) => projectState.namePreferences, applyIfPossible),
    monitorStore.subscribe(({ monitorConnectedStatus }) => monitorConnectedStatus.isConnected, applyIfPossible),
    emulatorStore.subscribe(({ emulatorConnectedStatus }) => emulatorConnectedStatus, applyIfPossible),
    onAnswersLost(applyAgain), // reaches the service once it is back
  ]);
}

import { FunctionId, LogLevels } from '~/shared/enums';
import type { AnalyzerSession } from '~/shared/hub-reports';
import { socket } from '~/ui/bridge/bridge';
import { awaitMissedReports, joinStops, listenToHub, takeMissedReports } from '~/ui/bridge/listen';
import { findSession } from '~/ui/state/device/requests';
import { deviceStore } from '~/ui/state/device/store';
import { EMULATORS, getEmulatorConnectedStatus, setEmulatorLogging } from '~/ui/state/emulator/store';
import { changeEventTable, clearEvents, getLogTable, MONITOR_TABLES } from '~/ui/state/events';
import { monitorStore } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';
import { takeInterface, takeInterfaceChanges } from './audio-interfaces';
import { endConnection, takeConnection } from './device-connection';
import { takeNetworkConfig } from './device-properties';
import { beginEmulator } from './emulator-connection';
import { endEmulator, endMonitor } from './endings';
import { beginMonitor } from './monitor-connection';
import { leaveStandalone, takeStandalone } from './monitor-standalone';

/**
 * The hub tells what happens from now on. What runs already, because a script was faster than the window or the connection
 * was broken for a while, the window asks for whenever it joins.
 */
export function startCurrentSession() {
  if (socket.connected) join();
  socket.on('connect', join);
  return joinStops([
    () => socket.off('connect', join),
    listenToHub({ VEXA_ANALYZER_DEVICE_SESSION_FOUND: takeSession }),
  ]);
}

function join() {
  awaitMissedReports();
  findSession();
}

/**
 * A break is no end: what still has the name under which it is shown is left alone, with all that the user has typed and
 * chosen there. Anything else has ended meanwhile, or begins like any start.
 */
function takeSession(session: AnalyzerSession) {
  const { device, audio, reports } = session;
  const { isConnected, run } = deviceStore.getState().deviceState;
  if (!device) {
    // What came before the end too: firmware may have been written, a register sequence run.
    for (const id of [...EMULATORS, FunctionId.AllFunction]) takeMissedReports(reports, id);
    if (deviceStore.getState().deviceState.isConnected) loseConnection();
    return;
  }
  const isOther = !isConnected || run !== device.run;
  if (isOther) {
    if (isConnected) endConnection();
    takeConnection(device);
  } else {
    takeNetworkConfig(device.rc.networkConfig);
  }
  takeMissedReports(reports, FunctionId.AllFunction, isOther);

  const begun = [takeMonitor(session), ...EMULATORS.map((id) => takeEmulator(id, session))];
  for (const [id, hasBegun] of begun.entries()) takeMissedReports(reports, id, hasBegun);
  for (const answer of audio) {
    if (begun[answer.id]) takeInterface(answer);
    else takeInterfaceChanges(answer);
  }
}

/** The service itself has ended, and its successor can't say more. */
function loseConnection() {
  const text = 'The connection to the device was lost. Reset the device and connect again.';
  report(FunctionId.AllFunction, LogLevels.ERROR, text);
  endConnection();
}

/** Answers whether the monitor has begun anew, as `takeEmulator` does for an emulator. */
function takeMonitor({ monitor, standalone }: AnalyzerSession) {
  const { isConnected, isStandalone, run } = monitorStore.getState().monitorConnectedStatus;
  const isLive = isConnected && !isStandalone;
  if (monitor) {
    if (isLive && run === monitor.run) return false;
    if (run !== monitor.run) clearEvents(...MONITOR_TABLES);
    beginMonitor(monitor);
    return true;
  }
  if (isLive) endMonitor();
  if (standalone) return takeStandalone(standalone);
  if (isConnected) leaveStandalone();
  return false;
}

function takeEmulator(id: FunctionId, { emulators }: AnalyzerSession) {
  const { isConnected, run } = getEmulatorConnectedStatus(id);
  const emulator = emulators.find((each) => each.id === id);
  if (!emulator) {
    if (isConnected) endEmulator(id);
    return false;
  }
  if (isConnected && run === emulator.run) {
    setEmulatorLogging(id, emulator.logEnabled);
    return false;
  }
  if (run !== emulator.run) {
    clearEvents(getLogTable(id));
    changeEventTable(getLogTable(id), { wasCleared: false }); // the window has missed what is stored of the new run
  }
  beginEmulator(emulator);
  return true;
}

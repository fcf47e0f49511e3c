import type { AnalyzerSession } from '~/shared/hub-reports';
import { isEmulator } from '~/shared/names';
import { socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { findSession } from '~/ui/state/device/requests';
import { deviceStore } from '~/ui/state/device/store';
import { EMULATORS, isEmulatorRunning } from '~/ui/state/emulator/store';
import { hasEvents } from '~/ui/state/event-rows';
import { clearEvents, EVENT_TABLES, type EventTableKey, eventStore, getLogTable } from '~/ui/state/events';
import { monitorStore } from '~/ui/state/monitor/store';
import { isFunctionRunning } from '~/ui/state/running';
import { takeInterface } from './audio-interfaces';
import { takeConnection } from './device-connection';
import { takeRunningEmulator } from './emulator-connection';
import { endEmulator, endMonitor } from './endings';
import { takeRunningMonitor } from './monitor-connection';
import { takeStandalone } from './monitor-standalone';

const ALL_TABLES = Object.keys(EVENT_TABLES) as EventTableKey[];
const MONITOR_TABLES: EventTableKey[] = ['busEvents', 'spiEvents', 'enetEvents', 'mailboxEvents'];

/**
 * The hub tells what happens from now on. What runs already, because a script was faster than the window or the connection
 * was broken for a while, the window asks for whenever it joins.
 */
export function startCurrentSession() {
  if (socket.connected) join();
  socket.on('connect', join);
  const stopListening = listenToHub({ VEXA_ANALYZER_DEVICE_SESSION_FOUND: takeSession });
  return () => {
    socket.off('connect', join);
    stopListening();
  };
}

/** Tables that held events when the window joined. */
let filledBefore: EventTableKey[] = [];

function join() {
  const tables = eventStore.getState();
  filledBefore = ALL_TABLES.filter((key) => hasEvents(tables[key].rows));
  findSession();
}

/** A start empties the tables of its function in the event database, and the window was not there to hear of it. */
function clearOldEvents({ monitor, emulators }: AnalyzerSession) {
  const started = [...(monitor ? [monitor] : []), ...emulators].filter(({ id }) => !isFunctionRunning(id));
  const emptied = started.flatMap(({ id }) => (isEmulator(id) ? getLogTable(id) : MONITOR_TABLES));
  clearEvents(...emptied.filter((key) => filledBefore.includes(key)));
  filledBefore = [];
}

function takeSession(session: AnalyzerSession) {
  const { device, monitor, standalone, emulators, audio } = session;
  clearOldEvents(session);
  if (!device) {
    deviceStore.getState().setDeviceState((latest) => ({ ...latest, isConnected: false }));
    return;
  }
  takeConnection(device);
  // What the window has seen running has more than that: the tones and loopbacks that are being prepared.
  const unseen = audio.filter(({ id }) => !isFunctionRunning(id));

  if (monitor) takeRunningMonitor(monitor);
  else if (standalone) takeStandalone(standalone);
  else if (monitorStore.getState().monitorConnectedStatus.isConnected) endMonitor();

  for (const id of EMULATORS) {
    const running = emulators.find((emulator) => emulator.id === id);
    if (running) takeRunningEmulator(running);
    else if (isEmulatorRunning(id)) endEmulator(id);
  }

  for (const answer of unseen) takeInterface(answer);
}

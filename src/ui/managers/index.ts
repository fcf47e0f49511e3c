import { startMonitorConnection } from './monitor-connection';
import { startMonitorEvents } from './monitor-events';
import { startMonitorStatusCheck } from './monitor-status';

/** What turns messages of the hub into state. Several may listen to one message, and hear it in this order. */
const MANAGERS = [startMonitorStatusCheck, startMonitorConnection, startMonitorEvents];

/** Starts them for the life of the window; the answer stops them. */
export function startManagers() {
  const stops = MANAGERS.map((start) => start());
  return () => {
    for (const stop of stops) stop();
  };
}

import { startDataTunnel } from './data-tunnel';
import { startEmulatorConnection } from './emulator-connection';
import { startEmulatorInterrupts } from './emulator-interrupts';
import { startEmulatorLog } from './emulator-log';
import { startEmulatorRegisters } from './emulator-registers';
import { startEmulatorStatus } from './emulator-status';
import { startEthernetTunnel } from './ethernet-tunnel';
import { startMonitorConnection } from './monitor-connection';
import { startMonitorEvents } from './monitor-events';
import { startMonitorStatusCheck } from './monitor-status';
import { startNamePreferences } from './name-preferences';

/** What turns messages of the hub into state. Several may listen to one message, and hear it in this order. */
const MANAGERS = [
  startNamePreferences,
  startEmulatorStatus,
  startEmulatorRegisters,
  startMonitorStatusCheck,
  startMonitorConnection,
  startMonitorEvents,
  startEmulatorConnection,
  startEmulatorLog,
  startEmulatorInterrupts,
  startDataTunnel,
  startEthernetTunnel,
];

/** Starts them for the life of the window; the answer stops them. */
export function startManagers() {
  const stops = MANAGERS.map((start) => start());
  return () => {
    for (const stop of stops) stop();
  };
}

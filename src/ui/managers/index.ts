import { joinStops } from '~/ui/bridge/listen';
import { startAudioFiles } from './audio-files';
import { startAudioInterfaces } from './audio-interfaces';
import { startAudioLevels } from './audio-levels';
import { startAudioRoutes } from './audio-routes';
import { startAudioTones } from './audio-tones';
import { startCurrentSession } from './current-session';
import { startDataTunnel } from './data-tunnel';
import { startDeviceConnection } from './device-connection';
import { startDeviceProperties } from './device-properties';
import { startDeviceWatch } from './device-watch';
import { startEmulatorConnection } from './emulator-connection';
import { startEmulatorInterrupts } from './emulator-interrupts';
import { startEmulatorRegisters } from './emulator-registers';
import { startEmulatorStatus } from './emulator-status';
import { startEndings } from './endings';
import { startEthernetTunnel } from './ethernet-tunnel';
import { startEventExports } from './event-exports';
import { startEvents } from './events';
import { startFirmwareUpdateWatch } from './firmware-update';
import { startHostNotices } from './host-notices';
import { startMonitorConnection } from './monitor-connection';
import { startMonitorStatusCheck } from './monitor-status';
import { startNamePreferences } from './name-preferences';
import { startVersionCheck } from './version-check';

/** What turns messages of the hub into state. Several may listen to one message, and hear it in this order. */
const MANAGERS = [
  startEndings,
  startHostNotices,
  startDeviceConnection,
  startDeviceWatch,
  startDeviceProperties,
  startVersionCheck,
  startFirmwareUpdateWatch,
  startNamePreferences,
  startEmulatorStatus,
  startAudioInterfaces,
  startAudioLevels,
  startAudioRoutes,
  startAudioTones,
  startEmulatorRegisters,
  startMonitorStatusCheck,
  startMonitorConnection,
  startEvents,
  startEventExports,
  startEmulatorConnection,
  startAudioFiles,
  startEmulatorInterrupts,
  startDataTunnel,
  startEthernetTunnel,
  startCurrentSession, // last: its answer finds everybody listening
];

/** Starts them for the life of the window; the answer stops them. */
export function startManagers() {
  return joinStops(MANAGERS.map((start) => start()));
}

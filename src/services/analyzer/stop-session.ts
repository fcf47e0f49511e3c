import { stopReadingCpuUsage } from './device/cpu-usage';
import { noteConnection } from './device/session';
import { stopEmulatorJobs } from './emulator/control';
import { monitorEvents } from './monitor/event-poller';
import { forgetStandalone } from './monitor/standalone';
import { stopStatusPoller } from './monitor/status-poller';

/** The session with the analyzer has ended: stops every poller and transfer except a firmware update. */
export function stopSession() {
  noteConnection(undefined);
  stopReadingCpuUsage();
  stopStatusPoller();
  monitorEvents.stop();
  forgetStandalone();
  stopEmulatorJobs();
}

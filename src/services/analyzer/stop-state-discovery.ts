import { stopEmulatorJobs } from './emulator';

/** The session with the analyzer has ended: stops every poller and transfer except a firmware update. */
export function stopStateDiscovery() {
  stopEmulatorJobs();
}

import { vexaAnalyzerCpuStateStop } from './device/cpu-usage';
import { stopEmulatorJobs } from './emulator/control';
import { vexaAnalyzerMonitorEventStop } from './monitor/event-poller';
import { vexaAnalyzerMonitorStateStop } from './monitor/status-poller';

/** The session with the analyzer has ended: stops every poller and transfer except a firmware update. */
export function stopStateDiscovery() {
  vexaAnalyzerCpuStateStop();
  vexaAnalyzerMonitorStateStop();
  vexaAnalyzerMonitorEventStop();
  stopEmulatorJobs();
}

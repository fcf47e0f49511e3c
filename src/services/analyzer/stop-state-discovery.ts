import { vexaAnalyzerCpuStateStop } from './device/cpu-usage';
import { noteConnection } from './device/session';
import { stopEmulatorJobs } from './emulator/control';
import { vexaAnalyzerMonitorEventStop } from './monitor/event-poller';
import { forgetStandalone } from './monitor/standalone';
import { vexaAnalyzerMonitorStateStop } from './monitor/status-poller';

/** The session with the analyzer has ended: stops every poller and transfer except a firmware update. */
export function stopStateDiscovery() {
  noteConnection(undefined);
  vexaAnalyzerCpuStateStop();
  vexaAnalyzerMonitorStateStop();
  vexaAnalyzerMonitorEventStop();
  forgetStandalone();
  stopEmulatorJobs();
}

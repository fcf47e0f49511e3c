import { StatusIndicator } from '~/ui/common/status-indicator';
import { useMonitorConnectedStatus, useMonitorStatus } from '~/ui/state/monitor/store';

/** Whether the monitor sees a bus that is powered, locked and active. */
export function MonitorToolbarStatus() {
  const { bias, locked, active } = useMonitorStatus().monitorStatus;
  const { isConnected } = useMonitorConnectedStatus().monitorConnectedStatus;
  return (
    <StatusIndicator
      id="monitor-status"
      title="Status"
      active={bias && locked && active}
      disabled={!isConnected}
      tooltip={`Bias Detected : ${bias}\nPLL Locked : ${locked}\nActive : ${active}`}
    />
  );
}

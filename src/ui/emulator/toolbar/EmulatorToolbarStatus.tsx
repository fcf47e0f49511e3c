import { useEffect } from 'react';
import { FunctionId } from '~/shared/enums';
import { StatusIndicator, StatusIndicatorBase, StatusIndicatorGroup } from '~/ui/common/status-indicator';
import { getDiscoveryError, getDiscoveryText } from '~/ui/state/emulator/emulator-status';
import { updateEmulatorStatus, useEmulatorConnectedStatus, useEmulatorStatus } from '~/ui/state/emulator/store';
import { notify } from '~/ui/state/report';
import styles from './EmulatorToolbar.module.css';

/** Whether the network has been discovered, and whether the emulated node takes part in it. */
export function EmulatorToolbarStatus({ id }: { id: FunctionId }) {
  const isConnected = useEmulatorConnectedStatus(id).isConnected;
  return (
    <StatusIndicatorGroup>
      <DiscIndicator id={id} />
      <StatusIndicator
        id={`emulator-active-${id}`}
        title="Node Active"
        active={useEmulatorStatus(id).active}
        disabled={!isConnected}
      />
    </StatusIndicatorGroup>
  );
}

/** Tells of a failed discovery once in every run of the emulator. */
function DiscIndicator({ id }: { id: FunctionId }) {
  const status = useEmulatorStatus(id);

  useEffect(() => {
    const error = getDiscoveryError(status, id);
    if (!error || status.network.faultShown) return;
    notify('error', FunctionId.AllFunction, error);
    updateEmulatorStatus(id, ({ network }) => {
      network.faultShown = true;
    });
  }, [id, status]);

  return (
    <StatusIndicatorBase
      id={`emulator-disc-status-${id}`}
      label={<span className={styles.discovery}>Discovery</span>}
      state={status.network.discoveryStatus}
      tooltip={getDiscoveryText(status, id)}
    />
  );
}

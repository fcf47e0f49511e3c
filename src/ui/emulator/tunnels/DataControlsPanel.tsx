import type { FunctionId } from '~/shared/enums';
import { DataTunnelRole } from '~/shared/names';
import { DataFunctionType } from '~/shared/ui-constants';
import { Panel } from '~/ui/common/panel';
import { useEmulatorConnectedStatus, useEmulatorDataTunnels } from '~/ui/state/emulator/store';
import { DataControlsOwner } from './DataControlsOwner';
import styles from './DataControlsPanel.module.css';
import { DataControlsResponder } from './DataControlsResponder';

/** What an emulated node can do with its SPI data tunnel. */
export function DataControlsPanel({ id, name }: { id: FunctionId; name: string }) {
  return (
    <Panel>
      <Panel.Header>{name}</Panel.Header>
      <Panel.Body className={styles.body}>
        <DataControls key={id} id={id} />
      </Panel.Body>
    </Panel>
  );
}

function DataControls({ id }: { id: FunctionId }) {
  const role = useEmulatorDataTunnels(id).role;
  if (!useEmulatorConnectedStatus(id).isConnected) {
    return <p className={styles.disabled}>Data Tunnel Controls Disabled</p>;
  }
  return (
    <>
      <h3 className={styles.role}>Role: {DataTunnelRole[role]}</h3>
      <DataControlsRole id={id} role={role} />
    </>
  );
}

function DataControlsRole({ id, role }: { id: FunctionId; role: DataFunctionType }) {
  if (role === DataFunctionType.Responder) return <DataControlsResponder id={id} />;
  if (role === DataFunctionType.Owner) return <DataControlsOwner id={id} />;
  return <p className={styles.unavailable}>Data Tunnels not available</p>;
}

import { StyledDropdown } from '~/ui/common/toolbar';
import { CvnDropdownOption2 } from '~/ui/kit/react';
import { getNodePosition, listNodePositions } from '~/ui/monitor/node-position';
import type { ToolbarState } from '~/ui/monitor/toolbar-state';
import { updateMonitorSettings } from '~/ui/state/monitor/settings';
import styles from './MonitorToolbar.module.css';

/** The monitor sits in front of one of the network's sub nodes. */
export function NodePositionList({ state }: { state: ToolbarState }) {
  const { project, device, connection } = state;
  const label = describe(getNodePosition(state));
  return (
    <StyledDropdown
      className={styles.list}
      size="xs"
      title={`Select the monitor position with respect to the nodes in the network. \nSelected position: ${label}`}
      placeholder="Select node position..."
      value={String(project.monitorDevice.nextNodeId)}
      selectedText={label}
      isDisabled={connection.isConnected || !device.isConnected}
      onChanged={({ detail }) => setNodePosition(detail.value)}
    >
      {listNodePositions(connection).map((position) => (
        <CvnDropdownOption2 key={position} size="xs" value={String(position)}>
          {describe(position)}
        </CvnDropdownOption2>
      ))}
    </StyledDropdown>
  );
}

function describe(position: number) {
  return `Before Sub ${position}`;
}

function setNodePosition(option: unknown) {
  const nextNodeId = Number.parseInt(String(option), 10);
  if (!Number.isNaN(nextNodeId)) updateMonitorSettings({ nextNodeId });
}

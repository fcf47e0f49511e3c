import { produce } from 'immer';
import { StyledDropdown } from '~/ui/common/toolbar';
import { CvnDropdownOption2 } from '~/ui/kit/react';
import { projectStore } from '~/ui/state/project/store';
import styles from './MonitorToolbar.module.css';
import type { ToolbarState } from './toolbar-state';

/** The monitor sits in front of one of the network's sub nodes. */
export function NodePositionList({ state: { project, device, connection } }: { state: ToolbarState }) {
  const { nextNodeId } = project.monitorDevice;
  const options = getNodePositionOptions(connection.numSubNodes);
  // Another network may have fewer nodes than the one that the position was chosen for.
  const { label } = options[nextNodeId] ?? options[0] ?? { label: '' };
  return (
    <StyledDropdown
      className={styles.list}
      size="xs"
      title={`Select the monitor position with respect to the nodes in the network. \nSelected position: ${label}`}
      placeholder="Select node position..."
      value={String(nextNodeId)}
      selectedText={label}
      isDisabled={connection.isConnected || !device.isConnected}
      onChanged={({ detail }) => setNodePosition(detail.value)}
    >
      {options.map((option) => (
        <CvnDropdownOption2 key={option.value} size="xs" value={option.value}>
          {option.label}
        </CvnDropdownOption2>
      ))}
    </StyledDropdown>
  );
}

function getNodePositionOptions(nodeCount: number) {
  return Array.from({ length: nodeCount }, (_, node) => ({ value: String(node), label: `Before Sub ${node}` }));
}

function setNodePosition(option: unknown) {
  const nextNodeId = Number.parseInt(String(option), 10);
  if (Number.isNaN(nextNodeId)) return;
  projectStore.getState().setProjectState(
    produce(({ monitorDevice }) => {
      monitorDevice.nextNodeId = nextNodeId;
    }),
  );
}

import type { ToolbarState } from './toolbar-state';

/** The sub node in front of which the monitor sits, or will sit. */
export function getNodePosition({ project, connection }: Pick<ToolbarState, 'project' | 'connection'>) {
  if (connection.isConnected) return connection.position;
  const { nextNodeId } = project.monitorDevice;
  // Another network may have fewer nodes than the one that the position was chosen for.
  return listNodePositions(connection).includes(nextNodeId) ? nextNodeId : 0;
}

export function listNodePositions({ numSubNodes }: ToolbarState['connection']) {
  return Array.from({ length: numSubNodes }, (_, node) => node);
}

import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { type DataTunnelsRecord, getOwnerControl, getResponderControl } from './data-tunnel-status';
import { getMostSubNodes } from './emulator-status';
import { getEmulatorSettings } from './settings';
import type { EmulatorStatusRecord } from './status-record';
import { getEmulatorDataTunnels, getEmulatorStatus, updateEmulatorDataTunnels } from './store';

/** What the user can do with an SPI data tunnel. The answers change the record of the emulator. */

/** The nodes that an owner may address: the sub nodes, and the main node where a sub node is emulated. */
export function getTargetNodes(status: EmulatorStatusRecord) {
  const count = status.hasDatInfo ? status.network.numDiscSubNodes : getMostSubNodes(status);
  const subNodes = Array.from({ length: count }, (_, node) => node);
  return subNodes.includes(status.nodeNum) ? [-1, ...subNodes] : subNodes;
}

/** A node that this network lacks is neither shown nor addressed: the first one takes its place. */
export function getTargetNode({ targetNode }: DataTunnelsRecord, status: EmulatorStatusRecord) {
  const nodes = getTargetNodes(status);
  return nodes.includes(targetNode) ? targetNode : (nodes[0] ?? targetNode);
}

export function startOwnerTransfer(id: FunctionId) {
  const tunnel = getEmulatorDataTunnels(id);
  if (tunnel.transfer.sendState === 'Downloading' || tunnel.transfer.request === 'start') return;
  const control = getOwnerControl({ ...tunnel, targetNode: getTargetNode(tunnel, getEmulatorStatus(id)) });
  updateEmulatorDataTunnels(id, ({ transfer }) => {
    transfer.request = 'start';
  });
  socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_START, id, getEmulatorSettings(id), control);
}

/** Also after a transfer has ended by itself: the analyzer stays ready for more until it is told. */
export function stopOwnerTransfer(id: FunctionId) {
  const { sendState, request } = getEmulatorDataTunnels(id).transfer;
  if (sendState !== 'Downloading' || request === 'stop') return;
  updateEmulatorDataTunnels(id, ({ transfer }) => {
    transfer.request = 'stop';
  });
  socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP, id, getEmulatorSettings(id));
}

/** Begins to record what reaches the responder, or ends it. */
export function toggleResponderRecording(id: FunctionId) {
  const tunnel = getEmulatorDataTunnels(id);
  const emulator = getEmulatorSettings(id);
  if (tunnel.working) {
    socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP, id, emulator);
  } else {
    socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START, id, emulator, getResponderControl(tunnel));
  }
}

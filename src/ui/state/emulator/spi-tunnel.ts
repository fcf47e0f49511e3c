import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { type DataTunnelsRecord, getOwnerControl, getResponderControl } from './data-tunnel-status';
import { getMostSubNodes } from './emulator-status';
import { getEmulatorSettings } from './settings';
import type { EmulatorStatusRecord } from './status-record';
import {
  changeEmulatorDataTunnels,
  getEmulatorDataTunnels,
  getEmulatorStatus,
  updateEmulatorDataTunnels,
} from './store';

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
  const { sendState, request } = getEmulatorDataTunnels(id).transfer;
  if (sendState === 'Downloading' || request === 'start') return;
  const tunnel = locateFiles(id);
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
  const emulator = getEmulatorSettings(id);
  if (getEmulatorDataTunnels(id).working) {
    socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP, id, emulator);
  } else {
    const control = getResponderControl(locateFiles(id));
    socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START, id, emulator, control);
  }
}

/** From now on the user sees the whole paths, and so where the files are. */
function locateFiles(id: FunctionId) {
  const { inFileName, outFileName } = getEmulatorDataTunnels(id);
  changeEmulatorDataTunnels(id, {
    inFileName: locateTypedFile(inFileName),
    outFileName: locateTypedFile(outFileName),
  });
  return getEmulatorDataTunnels(id);
}

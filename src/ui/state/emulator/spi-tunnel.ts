import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { getOwnerControl, getResponderControl } from './data-tunnel-status';
import { getEmulatorSettings } from './settings';
import { getEmulatorDataTunnels, updateEmulatorDataTunnels } from './store';

/** What the user can do with an SPI data tunnel. The answers change the record of the emulator. */

export function startOwnerTransfer(id: FunctionId) {
  const tunnel = getEmulatorDataTunnels(id);
  if (tunnel.transfer.sendState === 'Downloading') return;
  const control = getOwnerControl(tunnel);
  socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_OWNER_START, id, getEmulatorSettings(id), control);
}

/** Also after a transfer has ended by itself: the analyzer stays ready for more until it is told. */
export function stopOwnerTransfer(id: FunctionId) {
  const { sendState, isStopping } = getEmulatorDataTunnels(id).transfer;
  if (sendState !== 'Downloading' || isStopping) return;
  updateEmulatorDataTunnels(id, ({ transfer }) => {
    transfer.isStopping = true;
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
    const control = getResponderControl(tunnel);
    socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START, id, emulator, control);
  }
}

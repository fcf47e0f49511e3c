import type { FunctionId } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import { getEmulatorConnectedStatus, isEmulatorRunning } from './emulator/store';
import { monitorStore } from './monitor/store';

/** The monitor captures or stands alone, or the emulator plays its node. */
export function isFunctionRunning(id: FunctionId) {
  return isEmulator(id) ? isEmulatorRunning(id) : monitorStore.getState().monitorConnectedStatus.isConnected;
}

/**
 * The function waits for the answer to its stop. What still begins there is over at once, and may be of a closed
 * project.
 */
export function isFunctionEnding(id: FunctionId) {
  const { isConnected, isCommunicating } = monitorStore.getState().monitorConnectedStatus;
  return isEmulator(id) ? getEmulatorConnectedStatus(id).request === 'stop' : isConnected && isCommunicating;
}

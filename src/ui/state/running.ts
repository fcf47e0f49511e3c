import type { FunctionId } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import { isEmulatorRunning } from './emulator/store';
import { monitorStore } from './monitor/store';

/** The monitor captures or stands alone, or the emulator plays its node. */
export function isFunctionRunning(id: FunctionId) {
  return isEmulator(id) ? isEmulatorRunning(id) : monitorStore.getState().monitorConnectedStatus.isConnected;
}

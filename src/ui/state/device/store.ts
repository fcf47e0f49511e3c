import type { BackendProcessInfo } from '~/shared/host-channels';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { type DeviceRecord, defaultDeviceState } from './device-status';

/** The connection to the analyzer, and the text of the status bar. */
export const deviceStore = createSliceStore({
  deviceState: defaultDeviceState,
  statusText: '',
  // Dialogs that the menu opens
  aboutOpen: false,
  exportSdk: false,
  /** What the About dialog lists. */
  processInfo: undefined as BackendProcessInfo | undefined,
});

export function changeDevice(changes: Partial<DeviceRecord>) {
  deviceStore.getState().setDeviceState((device) => ({ ...device, ...changes }));
}

export const useDevice = sliceHook(deviceStore, 'deviceState');
export const useStatusText = sliceHook(deviceStore, 'statusText');
export const useMenuDialogs = sliceHook(deviceStore, 'aboutOpen', 'exportSdk', 'processInfo');

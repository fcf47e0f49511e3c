import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultMonitorConnectedStatus, defaultMonitorStatus, defaultStandalone } from './defaults';

/** The bus monitor. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  standalone: defaultStandalone,
});

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useStandalone = sliceHook(monitorStore, 'standalone');

import { createSliceStore, sliceHook } from '~/ui/state/slices';
import {
  defaultMonitorConnectedStatus,
  defaultMonitorStatus,
  defaultStandalone,
  type MonitorConnectedRecord,
} from './defaults';

/** The bus monitor. */
export const monitorStore = createSliceStore({
  monitorStatus: defaultMonitorStatus,
  monitorConnectedStatus: defaultMonitorConnectedStatus,
  standalone: defaultStandalone,
});

export function changeMonitorConnectedStatus(changes: Partial<MonitorConnectedRecord>) {
  monitorStore.getState().setMonitorConnectedStatus((status) => ({ ...status, ...changes }));
}

export const useMonitorStatus = sliceHook(monitorStore, 'monitorStatus');
export const useMonitorConnectedStatus = sliceHook(monitorStore, 'monitorConnectedStatus');
export const useStandalone = sliceHook(monitorStore, 'standalone');

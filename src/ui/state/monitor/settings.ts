import { produce } from 'immer';
import type { MonitorSettings } from '~/shared/project';
import { projectStore } from '~/ui/state/project/store';

/** Into the open project, which counts as changed only when a value has. */
export function updateMonitorSettings(changes: Partial<MonitorSettings>) {
  projectStore.getState().setProjectState(
    produce(({ monitorDevice }) => {
      Object.assign(monitorDevice, changes);
    }),
  );
}

import { FunctionId, PersonalityModule } from '~/shared/enums';
import { projectStore } from './store';

/** The module that a function runs on: the monitor's is the user's choice, each emulator has its own. */
export function getCurrentPM(id: FunctionId, { monitorDevice } = projectStore.getState().projectState) {
  if (id === FunctionId.BusMonitor || id === FunctionId.BusMonitor2) return monitorDevice.pm;
  return id === FunctionId.Emulator1 ? PersonalityModule.PM1 : PersonalityModule.PM2;
}

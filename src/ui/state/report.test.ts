import '~/ui/bridge/bridge.fake';
import { beforeEach, expect, it } from 'vitest';
import { AnalyzerType, FunctionId, LogLevels, PersonalityModule } from '~/shared/enums';
import { deviceStore } from './device/store';
import { changeEmulatorConnectedStatus, emulatorStore } from './emulator/store';
import { monitorStore } from './monitor/store';
import { projectStore } from './project/store';
import { report } from './report';
import { resetStore } from './slices';

const { VexaA_10, VexaA_20 } = AnalyzerType;
const { BusMonitor, Emulator1, Emulator2 } = FunctionId;

beforeEach(() => resetStore(deviceStore, emulatorStore, monitorStore, projectStore));

/** Without a project, which would be for an analyzer of the second generation. */
it.each([
  { analyzer: VexaA_10, id: Emulator1, name: 'Standard-Power Emulator' },
  { analyzer: VexaA_10, id: BusMonitor, name: 'Bus Monitor' },
  { analyzer: VexaA_20, id: BusMonitor, name: 'Bus Monitor PM1' },
  { analyzer: VexaA_10, id: Emulator2, name: 'Emulator PM2' }, // does not run
])('names $name by the analyzer that runs it', ({ analyzer, id, name }) => {
  deviceStore.getState().setDeviceState((device) => ({ ...device, isConnected: true, analyzerType: analyzer }));
  changeEmulatorConnectedStatus(Emulator1, { isConnected: true });
  const pm = PersonalityModule.PM1;
  monitorStore.getState().setMonitorConnectedStatus((status) => ({ ...status, isConnected: true, pm }));
  report(id, LogLevels.INFO, 'stopped');
  expect(deviceStore.getState().statusText).toBe(`${name} stopped`);
});

import { beforeEach, expect, it } from 'vitest';
import { AnalyzerType, FunctionId, LogLevels, PersonalityModule } from '~/shared/enums';
import { host } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { changeDevice, deviceStore } from './device/store';
import { changeEmulatorConnectedStatus, emulatorStore } from './emulator/store';
import { changeMonitorConnectedStatus, monitorStore } from './monitor/store';
import { projectStore } from './project/store';
import { report } from './report';
import { resetStore } from './slices';

const { VexaA_10, VexaA_20 } = AnalyzerType;
const { BusMonitor, Emulator1, Emulator2 } = FunctionId;

beforeEach(() => resetStore(deviceStore, emulatorStore, monitorStore, projectStore));

const { ERROR, WARN, INFO, DEBUG } = LogLevels;

it.each([
  { level: ERROR, notice: false, kind: 'error', statusBar: true },
  { level: WARN, notice: true, kind: 'warning', statusBar: true },
  { level: WARN, notice: false, kind: undefined, statusBar: true },
  { level: INFO, notice: true, kind: 'info', statusBar: true },
  { level: INFO, notice: false, kind: undefined, statusBar: true },
  { level: DEBUG, notice: true, kind: undefined, statusBar: false },
])('tells level $level where it belongs, notice wanted: $notice', ({ level, notice, kind, statusBar }) => {
  host.forget();
  report(Emulator1, level, 'stopped', { notice });
  expect(takeNotices()).toEqual(kind ? [{ kind, message: 'stopped' }] : []);
  expect(deviceStore.getState().statusText).toBe(statusBar ? 'Emulator PM1 stopped' : '');
  expect(host.sent('LOG_MESSAGE')).toEqual([[level, 'Emulator PM1 stopped']]);
});

/** The project is for an analyzer of the second generation. Emulator 2 does not run. */
it.each([
  { analyzer: VexaA_10, id: Emulator1, name: 'Standard-Power Emulator', isProjectOpen: true },
  { analyzer: VexaA_10, id: BusMonitor, name: 'Bus Monitor', isProjectOpen: true },
  { analyzer: VexaA_20, id: BusMonitor, name: 'Bus Monitor PM1', isProjectOpen: true },
  { analyzer: VexaA_10, id: Emulator2, name: 'Emulator PM2', isProjectOpen: true },
  { analyzer: VexaA_10, id: Emulator2, name: 'High-Power Emulator', isProjectOpen: false },
])('calls it $name, project open: $isProjectOpen', ({ analyzer, id, name, isProjectOpen }) => {
  projectStore.setState({ isProjectOpen });
  changeDevice({ isConnected: true, analyzerType: analyzer });
  changeEmulatorConnectedStatus(Emulator1, { isConnected: true });
  const pm = PersonalityModule.PM1;
  changeMonitorConnectedStatus({ isConnected: true, pm });
  report(id, INFO, 'stopped');
  expect(deviceStore.getState().statusText).toBe(`${name} stopped`);
});

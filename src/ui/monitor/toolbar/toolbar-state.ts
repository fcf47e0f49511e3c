import type { ProjectFile } from '../../../shared/project';
import { useAppState, type VersionWarning } from '../../state/application/store';
import type { DeviceRecord } from '../../state/device/device-status';
import { deviceStore } from '../../state/device/store';
import { useEmulatorsRunning } from '../../state/emulator/store';
import type { MonitorConnectedRecord, StandaloneRecord } from '../../state/monitor/defaults';
import { useMonitorBMSA, useMonitorConnectedStatus } from '../../state/monitor/store';
import { useProject } from '../../state/project/store';
import { sliceHook } from '../../state/slices';

/** All that the rules of the toolbar decide by. */
export interface ToolbarState {
  project: ProjectFile;
  device: DeviceRecord;
  connection: MonitorConnectedRecord;
  standalone: StandaloneRecord;
  versionWarning: VersionWarning;
  isEmulatorRunning: boolean;
  networkFile: NetworkFile;
}

/** The network configuration file of the project. */
export interface NetworkFile {
  /** Absolute; empty for none. */
  path: string;
  exists: boolean;
  /** It holds no node names that could be read, or too many. */
  hasNamesError: boolean;
  /** The analyzer can't monitor the network that it describes. */
  hasRateError: boolean;
  /** What the analyzer has against it; may be empty. */
  errorText: string;
}

const useDevice = sliceHook(deviceStore, 'deviceState');

export function useToolbarState(networkFile: NetworkFile): ToolbarState {
  return {
    project: useProject().projectState,
    device: useDevice().deviceState,
    connection: useMonitorConnectedStatus().monitorConnectedStatus,
    standalone: useMonitorBMSA().monitorBMSAStatus,
    versionWarning: useAppState().versionWarning,
    isEmulatorRunning: useEmulatorsRunning().includes(true),
    networkFile,
  };
}

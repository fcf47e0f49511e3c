import type { AnalyzerState } from '~/ui/common/start/start-check';
import { useAppState } from '~/ui/state/application/store';
import { useDevice } from '~/ui/state/device/store';
import { useEmulatorsRunning } from '~/ui/state/emulator/store';
import type { MonitorConnectedRecord, StandaloneRecord } from '~/ui/state/monitor/defaults';
import { useMonitorConnectedStatus, useStandalone } from '~/ui/state/monitor/store';
import { useProject } from '~/ui/state/project/store';

/** All that the rules of the toolbar decide by. */
export interface ToolbarState extends AnalyzerState {
  connection: MonitorConnectedRecord;
  standalone: StandaloneRecord;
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

export function useToolbarState(networkFile: NetworkFile): ToolbarState {
  return {
    project: useProject().projectState,
    device: useDevice().deviceState,
    connection: useMonitorConnectedStatus().monitorConnectedStatus,
    standalone: useStandalone().standalone,
    versionWarning: useAppState().versionWarning,
    isEmulatorRunning: useEmulatorsRunning().includes(true),
    networkFile,
  };
}

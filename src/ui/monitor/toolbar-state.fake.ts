import { produce } from 'immer';
import { AnalyzerType, MonitorOperationModes, PersonalityModule } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import { defaultVersionWarning } from '~/ui/state/application/store';
import { defaultDeviceState } from '~/ui/state/device/device-status';
import { defaultMonitorConnectedStatus, defaultStandalone } from '~/ui/state/monitor/defaults';
import { defaultProjectState, defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import type { ToolbarState } from './toolbar-state';

/** Analyzers of both generations, ready to start the monitor. */

export type Change = (state: ToolbarState) => unknown;

const module = (part: PartNumber) => ({
  Transceiver: part,
  MonitorCapable: true,
  EmulatorMainCapable: true,
  EmulatorSubCapable: true,
});

export const secondGeneration: ToolbarState = {
  project: {
    ...defaultProjectState,
    monitorDevice: { ...defaultProjectState.monitorDevice, networkCfgFileLocation: 'car.json' },
  },
  device: {
    ...defaultDeviceState,
    isConnected: true,
    analyzerType: AnalyzerType.VexaA_20,
    pmType2: module(PartNumber.QN201),
  },
  connection: defaultMonitorConnectedStatus,
  standalone: defaultStandalone,
  versionWarning: defaultVersionWarning,
  isEmulatorRunning: false,
  networkFile: {
    path: '/projects/car.json',
    exists: true,
    hasNamesError: false,
    hasRateError: false,
    errorText: '',
  },
};

/** In standalone mode, with a session of the card. */
export const firstGeneration: ToolbarState = {
  ...secondGeneration,
  project: {
    ...defaultProjectStateVexaA1,
    monitorDevice: {
      ...defaultProjectStateVexaA1.monitorDevice,
      mode: MonitorOperationModes.QEL_ANALYZER_STANDALONE,
    },
  },
  device: {
    ...defaultDeviceState,
    isConnected: true,
    analyzerType: AnalyzerType.VexaA_10,
    pmType1: module(PartNumber.QN132),
  },
  connection: { ...defaultMonitorConnectedStatus, isConnected: true, pm: PersonalityModule.PM1 },
  standalone: {
    ...defaultStandalone,
    currSession: { ...defaultStandalone.currSession, sessionNum: 0, enabled: true },
  },
  networkFile: { ...secondGeneration.networkFile, path: '', exists: false },
};

export function change(state: ToolbarState, ...changes: Change[]): ToolbarState {
  return produce(state, (draft) => {
    for (const each of changes) each(draft as ToolbarState);
  });
}

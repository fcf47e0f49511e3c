import {
  defaultEmulatorPartVexaA1Hi,
  defaultEmulatorPartVexaA1Std,
  defaultEmulatorPartVexaA2,
  defaultMonitorPMVexaA1,
  defaultMonitorPMVexaA2,
} from '~/shared/analyzers';
import { defaultAudioTrafficStreams } from '~/shared/audio-streams';
import {
  DEFAULT_EMULATOR_AUDIO_CHIPS,
  DEFAULT_MONITOR_AUDIO_CHIPS,
  DEFAULT_MONITOR_EVENT_CHIPS,
  DEFAULT_SAMPLE_RATE,
} from '~/shared/constants';
import type { EmulatorSettings } from '~/shared/emulator';
import { AnalyzerType, EmulatorType, MonitorOperationModes, PowerMode } from '~/shared/enums';
import {
  type DeviceProjectInfo,
  type MonitorSettings,
  type NamePreferences,
  Page,
  type ProjectFile,
} from '~/shared/project';
import type { PartNumber } from '~/shared/transceivers';

/** New projects, one for each kind of analyzer. The records are shared: never change one in place. */

/** Schema of the project files that this version writes. */
export const ACTIVE_SCHEMA = 17;

export const defaultNamePreferences: NamePreferences = {
  monitorNode: false,
  monitorStream: true,
  emulatorNode: false,
  emulatorStream: true,
};

export const defaultDeviceProjectInfo: DeviceProjectInfo = { sampleRate: DEFAULT_SAMPLE_RATE, usbResolution: 16 };

function newEmulator(powerMode: PowerMode, vexaTransceiver: PartNumber): EmulatorSettings {
  return {
    projectBasePath: '',
    exportFileLocation: '',
    advancedRegisterFileLocation: '',
    datFileLocation: '',
    regsFileLocation: '',
    sinkAudioInterfaceFileLocation: '',
    sourceAudioInterfaceFileLocation: '',
    vexaTransceiver,
    emulatorType: EmulatorType.SUB,
    emulatorNodeNumber: 0,
    powerMode,
    audioChips: DEFAULT_EMULATOR_AUDIO_CHIPS,
  };
}

const defaultEmulatorDevice: EmulatorSettings[] = [
  newEmulator(PowerMode.STANDARD, defaultEmulatorPartVexaA2),
  newEmulator(PowerMode.HIGH, defaultEmulatorPartVexaA2),
];

export const defaultEmulatorDeviceVexaA1: EmulatorSettings[] = [
  newEmulator(PowerMode.STANDARD, defaultEmulatorPartVexaA1Std),
  newEmulator(PowerMode.HIGH, defaultEmulatorPartVexaA1Hi),
];

export const defaultMonitorDevice: MonitorSettings = {
  pm: defaultMonitorPMVexaA2,
  projectBasePath: '',
  networkCfgFileLocation: '',
  audioInterfaceFileLocation: '',
  nextNodeId: 0,
  mode: MonitorOperationModes.QEL_ANALYZER_NORMAL,
  audioChips: DEFAULT_MONITOR_AUDIO_CHIPS,
  eventsActiveChips: DEFAULT_MONITOR_EVENT_CHIPS,
};

export const defaultMonitorDeviceVexaA1: MonitorSettings = { ...defaultMonitorDevice, pm: defaultMonitorPMVexaA1 };

/** Files list the fields in this order. */
export const defaultProjectState: ProjectFile = {
  schema: ACTIVE_SCHEMA,
  analyzerType: AnalyzerType.VexaA_20,
  projectName: 'Untitled_Project',
  activePage: Page.Home,
  activeFeatures: { monitor: false, emulator1: false, emulator2: false },
  namePreferences: defaultNamePreferences,
  deviceProjectInfo: defaultDeviceProjectInfo,
  emulatorDevice: defaultEmulatorDevice,
  monitorDevice: defaultMonitorDevice,
  audioTrafficStreams: defaultAudioTrafficStreams,
  sidebarExpanded: false,
  layout: {},
};

export const defaultProjectStateVexaA1: ProjectFile = {
  ...defaultProjectState,
  analyzerType: AnalyzerType.VexaA_10,
  emulatorDevice: defaultEmulatorDeviceVexaA1,
  monitorDevice: defaultMonitorDeviceVexaA1,
};

export const defaultProjectStateVexaA2Mini: ProjectFile = {
  ...defaultProjectState,
  analyzerType: AnalyzerType.VexaA_20_MINI,
  emulatorDevice: [],
};

import type { EmulatorSettings } from './emulator';
import type { AnalyzerType, MonitorOperationModes, PersonalityModule } from './enums';

/** The page of the window that a project shows. */
export enum Page {
  Home = 0,
  Monitor = 1,
  MonitorEvent = 2,
  EmulatorDevice1 = 3,
  EmulatorAudio1 = 4,
  EmulatorData1 = 5,
  EmulatorDevice2 = 6,
  EmulatorAudio2 = 7,
  EmulatorData2 = 8,
}

/** The functions in use. Scripts may add `monitor1` and `monitor2`, which only the REST API reads. */
export interface ActiveFeatures {
  monitor: boolean;
  emulator1: boolean;
  emulator2: boolean;
  monitor1?: boolean;
  monitor2?: boolean;
}

/** Whether a script asks for a function: by any value but false, which it may write as a text. */
export const isRequested = (feature: unknown) => feature !== undefined && feature !== false && feature !== 'false';

/** Whether node and stream names are taken from the network configuration file. */
export interface NamePreferences {
  monitorNode: boolean;
  monitorStream: boolean;
  emulatorNode: boolean;
  emulatorStream: boolean;
}

/** Audio properties that the project wants the analyzer to have. */
export interface DeviceProjectInfo {
  /** Hz. */
  sampleRate: number;
  /** Bits. */
  usbResolution: number;
}

export interface TableColumnConfig {
  columnWidths: Record<string, number>;
  columnOrder: string[];
}

/** The project's settings of the bus monitor. File locations may be relative to `projectBasePath`. */
export interface MonitorSettings {
  pm: PersonalityModule;
  projectBasePath: string;
  networkCfgFileLocation: string;
  audioInterfaceFileLocation: string;
  /** The monitor sits in front of this sub node. */
  nextNodeId: number;
  mode: MonitorOperationModes;
  /** `AudioTableType` texts. */
  audioChips: string[];
  /** `MonitorEventChipType` texts, in the order chosen. */
  eventsActiveChips: string[];
  /** By table: "busEvents", "spiEvents", "enetEvents", "mailboxEvents". */
  tableColumnConfig?: Record<string, TableColumnConfig>;
}

/** The user's name for an audio stream. */
export interface StreamAlias {
  streamId: number;
  /** The same id once more. */
  idAlias: number;
  nameAlias: string;
}

export interface StreamAliasList {
  streamIdNames: StreamAlias[];
}

/** The stream names of one function: sink first, then source. */
export interface StreamAliases {
  streamAliases: StreamAliasList[];
}

/** The whole of the user's work. The project file is this record as JSON, its fields in this order. */
export interface ProjectFile {
  schema: number;
  analyzerType: AnalyzerType;
  projectName: string;
  activePage: Page;
  activeFeatures: ActiveFeatures;
  namePreferences: NamePreferences;
  deviceProjectInfo: DeviceProjectInfo;
  /** Emulator 1 and emulator 2; none on an analyzer without emulators. */
  emulatorDevice: EmulatorSettings[];
  monitorDevice: MonitorSettings;
  /** By function id: bus monitor, emulator 1, emulator 2. */
  audioTrafficStreams: StreamAliases[];
  sidebarExpanded: boolean;
  /** Window layouts by name, as the docking layout saves them. */
  layout: Record<string, unknown>;
}

/** A script's wish to open or create a project. Further members of the script's record come along. */
export interface ProjectRequest {
  /** "create" makes a project; anything else opens one. */
  mode: string;
  projectPath: string;
  /** This and the rest only to create one. */
  projectName?: string;
  activeFeatures?: ActiveFeatures;
  /** Generation of the analyzer, 1 or 2; 1 when absent. */
  vexaaVersion?: number;
}

export interface RecentProject {
  name: string;
  path: string;
}

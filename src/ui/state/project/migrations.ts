import { Analyzers } from '~/shared/analyzers';
import {
  DEFAULT_EMULATOR_AUDIO_CHIPS,
  DEFAULT_MONITOR_AUDIO_CHIPS,
  DEFAULT_MONITOR_EVENT_CHIPS,
} from '~/shared/constants';
import type { EmulatorSettings } from '~/shared/emulator';
import { AnalyzerType, EmulatorType } from '~/shared/enums';
import type { MonitorSettings, ProjectFile } from '~/shared/project';
import { MonitorEventChipType } from '~/shared/ui-constants';
import { validateAudioChipArray, validateEventChipArray } from '~/shared/validators';
import {
  ACTIVE_SCHEMA,
  defaultDeviceProjectInfo,
  defaultEmulatorDeviceVexaA1,
  defaultMonitorDeviceVexaA1,
  defaultNamePreferences,
} from './defaults';

/** The record of a project file, of any schema. Fields may be missing, and nothing has checked their values. */
export type StoredProject = Partial<ProjectFile> & {
  /** Schema 14 only: the event tables shown. */
  monitorEventsActiveChips?: { trace: boolean; spiTunnel: boolean };
};

/** By schema: the fields that change on the way to the next one. */
const migrations: Record<number, (project: StoredProject) => StoredProject | undefined> = {
  1: () => undefined,
  // Parts were numbered anew, twice
  2: (project) => eachEmulator(project, ({ vexaTransceiver }) => ({ vexaTransceiver: vexaTransceiver + 7 })),
  3: (project) =>
    eachEmulator(project, ({ vexaTransceiver }) => ({
      vexaTransceiver: vexaTransceiver >= 7 ? vexaTransceiver + 1 : vexaTransceiver,
      advancedRegisterFileLocation: '',
    })),
  4: (project) => eachEmulator(project, () => ({ regsFileLocation: '' })),
  // Whatever is older than the second generation of analyzers belongs to the first
  5: ({ monitorDevice = defaultMonitorDeviceVexaA1 }) => ({ analyzerType: AnalyzerType.VexaA_10, monitorDevice }),
  6: () => ({ sidebarExpanded: false }),
  7: () => undefined,
  8: ({ emulatorDevice }) => ({
    emulatorDevice:
      emulatorDevice?.map((emulator) => ({
        ...emulator,
        emulatorNodeNumber: emulator.emulatorType === EmulatorType.MAIN ? -1 : 0,
      })) ?? defaultEmulatorDeviceVexaA1,
  }),
  9: (project) => ({
    ...monitor(project, () => ({ audioInterfaceFileLocation: '' })),
    ...eachEmulator(project, () => ({ sinkAudioInterfaceFileLocation: '', sourceAudioInterfaceFileLocation: '' })),
  }),
  10: () => ({ namePreferences: defaultNamePreferences }),
  11: () => ({ deviceProjectInfo: defaultDeviceProjectInfo }),
  // The monitor's events got a page of their own, in front of the emulators' pages
  12: ({ activePage }) => (activePage && activePage > 1 ? { activePage: activePage + 1 } : undefined),
  13: () => ({ monitorEventsActiveChips: { trace: true, spiTunnel: false } }),
  14: (project) => ({
    monitorEventsActiveChips: undefined,
    ...monitor(project, ({ audioChips, eventsActiveChips }) => ({
      audioChips: validateAudioChipArray(audioChips, DEFAULT_MONITOR_AUDIO_CHIPS),
      eventsActiveChips: validateEventChipArray(eventsActiveChips, eventTablesShown(project)),
    })),
    ...(project.namePreferences && {
      namePreferences: { ...project.namePreferences, monitorStream: true, emulatorStream: true },
    }),
  }),
  15: (project) => eachEmulator(project, validAudioChips),
  16: (project) => monitor(project, ({ tableColumnConfig = {} }) => ({ tableColumnConfig })),
};

function eachEmulator(
  { emulatorDevice }: StoredProject,
  change: (emulator: EmulatorSettings, index: number) => Partial<EmulatorSettings>,
) {
  return (
    emulatorDevice && {
      emulatorDevice: emulatorDevice.map((emulator, index) => ({ ...emulator, ...change(emulator, index) })),
    }
  );
}

function monitor({ monitorDevice }: StoredProject, change: (monitor: MonitorSettings) => Partial<MonitorSettings>) {
  return monitorDevice && { monitorDevice: { ...monitorDevice, ...change(monitorDevice) } };
}

function eventTablesShown({ monitorEventsActiveChips: shown }: StoredProject) {
  if (!shown) return DEFAULT_MONITOR_EVENT_CHIPS;
  const { TRACE, SPI_TUNNEL } = MonitorEventChipType;
  return [...(shown.trace ? [TRACE] : []), ...(shown.spiTunnel ? [SPI_TUNNEL] : [])];
}

const validAudioChips = ({ audioChips }: EmulatorSettings) => ({
  audioChips: validateAudioChipArray(audioChips, DEFAULT_EMULATOR_AUDIO_CHIPS),
});

/** Brings a record to the present schema. One from a later version of the application stays as it is. */
export function checkUpgradeProjectSchema(project: StoredProject): StoredProject {
  const schema = Number.parseInt(String(project.schema), 10);
  if (Number.isNaN(schema) || schema > ACTIVE_SCHEMA) return project;
  if (schema === ACTIVE_SCHEMA) return validateCurrentSchemaProject(project);

  let lifted: StoredProject = { ...project, layout: {} }; // window layouts of earlier versions don't fit the pages
  while (Number(lifted.schema) < ACTIVE_SCHEMA) {
    const from = Number(lifted.schema);
    const migrate = migrations[from];
    if (!migrate) {
      console.warn(`No migration function found for schema ${lifted.schema}`);
      break;
    }
    lifted = { ...lifted, ...migrate(lifted), schema: from + 1 };
  }
  return lifted;
}

/** Mends the lists of views and tables that the pages show, and numbers that no page lets the user correct. */
function validateCurrentSchemaProject(project: StoredProject): StoredProject {
  const isKnown = Analyzers.some(({ analyzerType }) => analyzerType === project.analyzerType);
  return {
    ...project,
    analyzerType: isKnown ? project.analyzerType : undefined,
    ...monitor(project, ({ audioChips, eventsActiveChips }) => ({
      audioChips: validateAudioChipArray(audioChips, DEFAULT_MONITOR_AUDIO_CHIPS),
      eventsActiveChips: validateEventChipArray(eventsActiveChips, DEFAULT_MONITOR_EVENT_CHIPS),
    })),
    ...eachEmulator(project, (emulator, powerMode) => ({ ...validAudioChips(emulator), powerMode })),
  };
}

import * as v from 'valibot';
import { AnalyzerType } from '~/shared/enums';
import { isRecord } from '~/shared/is-record';
import { Page, type ProjectFile } from '~/shared/project';
import { path } from '~/ui/bridge/bridge';
import { fitTo, hollow } from '~/ui/state/fit';
import { defaultProjectState, defaultProjectStateVexaA1, defaultProjectStateVexaA2Mini } from './defaults';
import { checkUpgradeProjectSchema, type StoredProject } from './migrations';
import { PAGES } from './pages';

const column = { columnWidths: {}, columnOrder: [] };
/** Optional in a project. */
const tableColumnConfig = { busEvents: column, spiEvents: column, enetEvents: column, mailboxEvents: column };

const isAlias = (alias: unknown) => v.is(v.looseObject({ streamId: v.number(), nameAlias: v.string() }), alias);

/**
 * Turns the content of a project file into the project; fails with a readable text when it holds none. A single value that
 * is missing or can't be right takes its default, or the pages on which the user could correct it would not open.
 */
export function loadProject(content: unknown, projectPath: string): ProjectFile {
  if (!isRecord(content)) throw new Error('The file does not hold a project.');
  // What an earlier version has written is converted first, and that must not make a number out of nothing.
  const { schema: _, ...sample } = sampleOf(defaultProjectState);
  const lifted = checkUpgradeProjectSchema(fitTo(sample as StoredProject, content, hollow));
  const defaults = getDefaultProject(lifted.analyzerType);
  const project = addProjectPaths(fitTo(sampleOf(defaults) as StoredProject, lifted), projectPath);
  const { activePage = Page.Home, audioTrafficStreams = defaults.audioTrafficStreams } = project;
  return {
    ...fillIn(defaults, project),
    activePage: activePage in PAGES ? activePage : Page.Home,
    // A list for every function and side, also where the file has less of them: the user names streams into these.
    audioTrafficStreams: defaults.audioTrafficStreams.map(({ streamAliases }, id) => ({
      streamAliases: streamAliases.map((_, side) => ({
        streamIdNames: (audioTrafficStreams[id]?.streamAliases?.[side]?.streamIdNames ?? []).filter(isAlias),
      })),
    })),
  };
}

/** Adds what the project and its records lack. */
function fillIn(defaults: ProjectFile, { emulatorDevice, ...project }: StoredProject): ProjectFile {
  const emulators = defaults.emulatorDevice;
  return {
    ...defaults,
    ...project,
    ...(emulatorDevice && {
      emulatorDevice: emulatorDevice.map((emulator, index) => ({ ...(emulators[index] ?? emulators[0]), ...emulator })),
    }),
    activeFeatures: { ...defaults.activeFeatures, ...project.activeFeatures },
    namePreferences: { ...defaults.namePreferences, ...project.namePreferences },
    deviceProjectInfo: { ...defaults.deviceProjectInfo, ...project.deviceProjectInfo },
    monitorDevice: { ...defaults.monitorDevice, ...project.monitorDevice },
  };
}

const sampleOf = (project: ProjectFile): ProjectFile => ({
  ...project,
  monitorDevice: { ...project.monitorDevice, tableColumnConfig },
});

/** Notes the folder of the project's file, from which its relative file locations are resolved. */
export function addProjectPaths<Project extends StoredProject>(project: Project, projectPath: string): Project {
  const projectBasePath = path.dirname(projectPath);
  const { emulatorDevice, monitorDevice } = project;
  return {
    ...project,
    ...(emulatorDevice && { emulatorDevice: emulatorDevice.map((emulator) => ({ ...emulator, projectBasePath })) }),
    ...(monitorDevice && { monitorDevice: { ...monitorDevice, projectBasePath } }),
  };
}

function getDefaultProject(analyzerType: AnalyzerType | undefined) {
  if (analyzerType === AnalyzerType.VexaA_10) return defaultProjectStateVexaA1;
  if (analyzerType === AnalyzerType.VexaA_20_MINI) return defaultProjectStateVexaA2Mini;
  return defaultProjectState;
}

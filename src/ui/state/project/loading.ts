import * as v from 'valibot';
import { AnalyzerType } from '~/shared/enums';
import { Page, type ProjectFile } from '~/shared/project';
import { path } from '~/ui/bridge/bridge';
import { defaultProjectState, defaultProjectStateVexaA1, defaultProjectStateVexaA2Mini } from './defaults';
import { checkUpgradeProjectSchema, type StoredProject } from './migrations';
import { PAGES } from './pages';

/** A list would pass for a record without fields. */
const recordWith = <Fields extends v.ObjectEntries>(fields: Fields) =>
  v.pipe(
    v.custom<object>((value) => !Array.isArray(value)),
    v.looseObject(fields),
  );
const record = recordWith({});
const aliases = recordWith({ streamIdNames: v.array(record) });

/** What the window takes apart as soon as a project is open. All else comes along as it is, also from later versions. */
const storedProject = recordWith({
  projectName: v.optional(v.string()),
  activeFeatures: v.optional(record),
  namePreferences: v.optional(record),
  deviceProjectInfo: v.optional(record),
  emulatorDevice: v.optional(v.array(record)),
  monitorDevice: v.optional(record),
  audioTrafficStreams: v.optional(v.array(recordWith({ streamAliases: v.array(aliases) }))),
  layout: v.optional(record),
});

/** Turns the content of a project file into the project; fails with a readable text when it holds none. */
export function loadProject(content: unknown, projectPath: string): ProjectFile {
  if (!v.is(storedProject, content)) throw new Error('The file does not hold a project.');
  const project = addProjectPaths(checkUpgradeProjectSchema(content as StoredProject), projectPath);
  const { activePage = Page.Home } = project;
  const defaults = getDefaultProject(project.analyzerType);
  return { ...defaults, ...project, activePage: activePage in PAGES ? activePage : Page.Home };
}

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

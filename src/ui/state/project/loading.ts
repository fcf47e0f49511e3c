import { AnalyzerType } from '../../../shared/enums';
import type { ProjectFile } from '../../../shared/project';
import { path } from '../../bridge/bridge';
import { defaultProjectState, defaultProjectStateVexaA1, defaultProjectStateVexaA2Mini } from './defaults';
import { checkUpgradeProjectSchema, type StoredProject } from './migrations';

/** Turns the content of a project file into the project; fails with a readable text when it holds none. */
export function loadProject(content: unknown, projectPath: string): ProjectFile {
  if (!isProject(content)) throw new Error('The file does not hold a project.');
  const project = addProjectPaths(checkUpgradeProjectSchema(content), projectPath);
  return { ...getDefaultProject(project.analyzerType), ...project };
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

/** The records that the window takes apart as soon as the project is open. */
const RECORDS = ['monitorDevice', 'activeFeatures', 'namePreferences', 'deviceProjectInfo', 'layout'];

function isProject(content: unknown): content is StoredProject {
  if (!isRecord(content)) return false;
  const { emulatorDevice = [] } = content;
  const records = RECORDS.map((name) => content[name]).filter((record) => record !== undefined);
  return records.every(isRecord) && Array.isArray(emulatorDevice) && emulatorDevice.every(isRecord);
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

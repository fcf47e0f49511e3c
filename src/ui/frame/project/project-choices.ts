import { getAnalyzerByType } from '~/shared/analyzers';
import { AnalyzerType, FunctionId, PersonalityModule } from '~/shared/enums';
import { type ActiveFeatures, type NamePreferences, Page, type ProjectFile } from '~/shared/project';
import { defaultProjectState, defaultProjectStateVexaA1 } from '~/ui/state/project/defaults';
import { PAGES } from '~/ui/state/project/pages';

/** What the project settings offer to choose, and how a project comes out of it. */
export interface ProjectChoices {
  analyzerType: AnalyzerType;
  projectName: string;
  /** On the first generation any function may be used. */
  functions: ActiveFeatures;
  /** Later ones have a function for each personality module: "none", or a `FunctionId` as text. */
  pm1: string;
  pm2: string;
  namePreferences: NamePreferences;
}

/** A section of the settings: shows the choices and changes some of them. */
export interface SettingsSection {
  choices: ProjectChoices;
  choose: (changes: Partial<ProjectChoices>) => void;
}

const NONE = 'none';
const MONITOR = String(FunctionId.BusMonitor);
const EMULATOR1 = String(FunctionId.Emulator1);
const EMULATOR2 = String(FunctionId.Emulator2);

const pm1RadioList = [
  { value: NONE, label: 'None', isDisabled: false },
  { value: MONITOR, label: 'Monitor', isDisabled: true },
  { value: EMULATOR1, label: 'Emulator', isDisabled: false },
];
const pm2RadioList = [
  { value: NONE, label: 'None', isDisabled: false },
  { value: MONITOR, label: 'Monitor', isDisabled: false },
  { value: EMULATOR2, label: 'Emulator', isDisabled: true },
];

/** The functions for each module. Where the analyzer has a module's function fixed, there is nothing to choose. */
export function getModuleOptions(analyzerType: AnalyzerType) {
  const { pmVisible, pmFixed } = getAnalyzerByType(analyzerType).pm;
  return [pm1RadioList, pm2RadioList].map((options, slot) => {
    const isFree = slot < pmVisible && pmFixed[slot] === -1;
    return options.map((option) => ({ ...option, isDisabled: option.isDisabled || !isFree }));
  });
}

export function readChoices(project: ProjectFile): ProjectChoices {
  const { analyzerType, projectName, activeFeatures, namePreferences, monitorDevice } = project;
  const { monitor, emulator1, emulator2 } = activeFeatures;
  const isMonitorOn = (pm: PersonalityModule) => monitor && monitorDevice.pm === pm;
  const hasModules = analyzerType !== AnalyzerType.VexaA_10;
  const choose = (pm: PersonalityModule, hasEmulator: boolean, emulator: string) => {
    if (!hasModules) return NONE;
    if (isMonitorOn(pm)) return MONITOR;
    return hasEmulator ? emulator : NONE;
  };
  return {
    analyzerType,
    projectName,
    functions: { monitor, emulator1, emulator2 },
    pm1: choose(PersonalityModule.PM1, emulator1, EMULATOR1),
    pm2: choose(PersonalityModule.PM2, emulator2, EMULATOR2),
    namePreferences,
  };
}

export function chooseAnalyzer(choices: ProjectChoices, analyzerType: AnalyzerType): ProjectChoices {
  const { pmVisible, pmFixed } = getAnalyzerByType(analyzerType).pm;
  const takeFixed = (slot: number, chosen: string, emulator: string) => {
    const code = slot < pmVisible ? pmFixed[slot] : -1;
    if (code === undefined || code === -1) return chosen;
    return [NONE, MONITOR][code] ?? emulator;
  };
  const pm1 = takeFixed(0, choices.pm1, EMULATOR1);
  const pm2 = takeFixed(1, choices.pm2, EMULATOR2);
  return { ...choices, analyzerType, pm1, pm2 };
}

/** What the user has yet to do before there can be a project; empty when nothing is missing. */
export function findMissing(choices: ProjectChoices) {
  if (!Object.values(getActiveFeatures(choices)).some(Boolean)) {
    return choices.analyzerType === AnalyzerType.VexaA_10 ? 'Choose a function' : 'Choose a module';
  }
  return choices.projectName ? '' : 'Enter a name';
}

function getActiveFeatures({ analyzerType, functions, pm1, pm2 }: ProjectChoices): ActiveFeatures {
  if (analyzerType === AnalyzerType.VexaA_10) return functions;
  return { monitor: pm1 === MONITOR || pm2 === MONITOR, emulator1: pm1 === EMULATOR1, emulator2: pm2 === EMULATOR2 };
}

export function createProject(choices: ProjectChoices) {
  const isFirstGeneration = choices.analyzerType === AnalyzerType.VexaA_10;
  const project = changeProject(isFirstGeneration ? defaultProjectStateVexaA1 : defaultProjectState, choices);
  return { ...project, activePage: getFirstPage(project.activeFeatures) };
}

function getFirstPage({ monitor, emulator1, emulator2 }: ActiveFeatures) {
  if (monitor) return Page.Monitor;
  if (emulator1) return Page.EmulatorAudio1;
  return emulator2 ? Page.EmulatorAudio2 : Page.Home;
}

/** A page whose function the project no longer uses gives way to the home page. */
export function changeProject(project: ProjectFile, choices: ProjectChoices): ProjectFile {
  const { projectName, analyzerType } = choices;
  const activeFeatures = getActiveFeatures(choices);
  const pm = findMonitorModule(choices) ?? project.monitorDevice.pm;
  const { hasJsonSupport } = getAnalyzerByType(analyzerType);
  return {
    ...project,
    projectName,
    activeFeatures: { ...project.activeFeatures, ...activeFeatures },
    activePage: isAvailable(project.activePage, analyzerType, activeFeatures) ? project.activePage : Page.Home,
    namePreferences: hasJsonSupport ? choices.namePreferences : project.namePreferences,
    monitorDevice: { ...project.monitorDevice, pm },
    analyzerType,
  };
}

/** The first generation has no modules to choose, whatever was chosen before the user changed to it. */
function findMonitorModule({ analyzerType, pm1, pm2 }: ProjectChoices) {
  if (analyzerType === AnalyzerType.VexaA_10) return undefined;
  if (pm1 === MONITOR) return PersonalityModule.PM1;
  return pm2 === MONITOR ? PersonalityModule.PM2 : undefined;
}

function isAvailable(page: Page, analyzerType: AnalyzerType, activeFeatures: ActiveFeatures) {
  const { feature } = PAGES[page];
  if (!feature) return true;
  const { monitorSupported, emulatorSupported } = getAnalyzerByType(analyzerType);
  const labels = feature === 'monitor' ? monitorSupported : emulatorSupported;
  return labels.length > 0 && activeFeatures[feature];
}

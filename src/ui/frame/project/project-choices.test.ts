import { expect, it } from 'vitest';
import { AnalyzerType, PersonalityModule } from '~/shared/enums';
import { Page, type ProjectFile } from '~/shared/project';
import {
  defaultProjectState,
  defaultProjectStateVexaA1,
  defaultProjectStateVexaA2Mini,
} from '~/ui/state/project/defaults';
import {
  changeProject,
  chooseAnalyzer,
  createProject,
  findMissing,
  getModuleOptions,
  type ProjectChoices,
  readChoices,
} from './project-choices';

const { VexaA_10, VexaA_20, VexaA_20_MINI } = AnalyzerType;
const none = { monitor: false, emulator1: false, emulator2: false };
const all = { monitor: true, emulator1: true, emulator2: true };
const fresh = readChoices(defaultProjectState);

it.each<{ choices: Partial<ProjectChoices>; activeFeatures: object; activePage: Page; pm?: PersonalityModule }>([
  { choices: { pm2: '0' }, activeFeatures: { ...none, monitor: true }, activePage: Page.Monitor },
  { choices: { pm1: '1' }, activeFeatures: { ...none, emulator1: true }, activePage: Page.EmulatorAudio1 },
  {
    // The monitor was chosen for a module of the analyzer that the dialog began with.
    choices: { analyzerType: VexaA_10, functions: { ...none, emulator2: true }, pm2: '0' },
    activeFeatures: { ...none, emulator2: true },
    activePage: Page.EmulatorAudio2,
    pm: PersonalityModule.PM1,
  },
])('creates a project that begins on page $activePage', ({ choices, activeFeatures, activePage, pm }) => {
  const project = createProject({ ...fresh, ...choices, projectName: 'Door' });
  expect(project).toMatchObject({ projectName: 'Door', activeFeatures, activePage });
  expect(project.monitorDevice.pm).toBe(pm ?? PersonalityModule.PM2);
  const base = choices.analyzerType === VexaA_10 ? defaultProjectStateVexaA1 : defaultProjectState;
  expect(project.emulatorDevice).toBe(base.emulatorDevice);
});

it.each<{ choices: Partial<ProjectChoices>; missing: string }>([
  { choices: {}, missing: 'Choose a module' },
  { choices: { pm2: '0' }, missing: '' },
  { choices: { pm2: '0', projectName: '' }, missing: 'Enter a name' },
  { choices: { pm2: '0', projectName: ' ' }, missing: '' },
  { choices: { pm2: '0', analyzerType: VexaA_10 }, missing: 'Choose a function' },
])('asks for "$missing" after $choices', ({ choices, missing }) => {
  expect(findMissing({ ...fresh, ...choices })).toBe(missing);
});

it.each<{ project: Partial<ProjectFile>; choices: Partial<ProjectChoices>; activePage: Page }>([
  { project: { activePage: Page.EmulatorAudio1 }, choices: { pm1: 'none' }, activePage: Page.Home },
  { project: { activePage: Page.EmulatorAudio1 }, choices: { pm2: 'none' }, activePage: Page.EmulatorAudio1 },
  { project: { activePage: Page.MonitorEvent }, choices: { pm2: 'none' }, activePage: Page.Home },
  { project: { activePage: Page.EmulatorData2, analyzerType: VexaA_10 }, choices: {}, activePage: Page.EmulatorData2 },
])('leaves page $project.activePage when its function goes', ({ project, choices, activePage }) => {
  const open = { ...defaultProjectState, activeFeatures: all, ...project };
  expect(changeProject(open, { ...readChoices(open), ...choices }).activePage).toBe(activePage);
});

it('reads back what it wrote, and changes nothing else', () => {
  const projects = [
    { ...defaultProjectState, activeFeatures: { ...none, monitor: true, emulator1: true } },
    { ...defaultProjectStateVexaA1, activeFeatures: all },
    { ...defaultProjectStateVexaA2Mini, activeFeatures: { ...none, monitor: true } },
  ];
  for (const project of projects) expect(changeProject(project, readChoices(project))).toEqual(project);
});

it('leaves nothing to choose where the functions of the modules are fixed', () => {
  const disabled = (type: AnalyzerType) =>
    getModuleOptions(type).map((options) => options.map(({ isDisabled }) => isDisabled));
  expect(disabled(VexaA_20)).toEqual([
    [false, true, false],
    [false, false, true],
  ]);
  expect(disabled(VexaA_20_MINI).flat()).toEqual(Array(6).fill(true));
  expect(chooseAnalyzer({ ...fresh, pm1: '1' }, VexaA_20_MINI)).toMatchObject({ pm1: 'none', pm2: '0' });
});

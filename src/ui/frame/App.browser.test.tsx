import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { flushSync } from 'react-dom';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType, PersonalityModule } from '~/shared/enums';
import { Page, type ProjectFile } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { isModified, projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { App } from './App';
import { PAGES } from './pages';
import { startWindow } from './start';

let stopWindow: () => void;
beforeEach(async () => {
  hub.forget();
  host.forget();
  resetStore(projectStore);
  const container = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'app' }));
  await render(<App />, { container });
  stopWindow = startWindow();
});
afterEach(() => {
  stopWindow();
});

function open(changes: Partial<ProjectFile>) {
  const project = { ...defaultProjectState, ...changes };
  flushSync(() => projectStore.setState({ isProjectOpen: true, projectState: project, savedProject: project }));
}

const linksShown = () => [...document.querySelectorAll('nav button')].map((link) => link.textContent);

it('searches for analyzers once everything listens', () => {
  expect(hub.sent('VEXA_ANALYZER_DEVICE_FIND')).toHaveLength(1);
});

const all = { monitor: true, emulator1: true, emulator2: true };
const emulators = (...parts: PartNumber[]) =>
  defaultProjectState.emulatorDevice.map((device, index) => ({ ...device, vexaTransceiver: parts[index] }));

it.each<{ name: string; project: Partial<ProjectFile>; links: string[]; lines: number }>([
  { name: 'no project', project: {}, links: ['Home'], lines: 0 },
  {
    name: 'the monitor on the first module',
    project: {
      analyzerType: AnalyzerType.VexaA_20,
      activeFeatures: { ...all, emulator1: false, emulator2: false },
      monitorDevice: { ...defaultProjectState.monitorDevice, pm: PersonalityModule.PM1 },
    },
    links: ['Home', 'Monitor PM1', 'Audio', 'Events'],
    lines: 1,
  },
  {
    name: 'one emulator whose part has no tunnel',
    project: {
      analyzerType: AnalyzerType.VexaA_20,
      activeFeatures: { ...all, monitor: false, emulator2: false },
      emulatorDevice: emulators(PartNumber.QN121, PartNumber.QN132),
    },
    links: ['Home', 'Emulator PM1', 'Audio', 'Regs and Logs'],
    lines: 1,
  },
  {
    name: 'everything on an analyzer of the first generation',
    project: {
      analyzerType: AnalyzerType.VexaA_10,
      activeFeatures: all,
      emulatorDevice: emulators(PartNumber.QN132, PartNumber.QN121),
    },
    links: [
      ...['Home', 'Monitor', 'Audio', 'Events'],
      ...['Std-Pwr Emulator', 'Audio', 'Regs and Logs', 'Data'],
      ...['Hi-Pwr Emulator', 'Audio', 'Regs and Logs'],
    ],
    lines: 4,
  },
])('leads to the pages of $name', ({ project, links, lines }) => {
  open(project);
  expect(linksShown()).toEqual(links);
  expect(document.querySelectorAll('nav hr')).toHaveLength(lines);
});

it('goes where the user points, and changes the project only then', async () => {
  open({ activeFeatures: all });
  const resized = vi.fn();
  window.addEventListener('resize', resized);
  const current = () => document.querySelector('[aria-current=page]')?.textContent;

  await page.getByRole('button', { name: 'Home' }).click();
  expect(isModified(projectStore.getState())).toBe(false);
  expect(resized).toHaveBeenCalledTimes(1);

  await page.getByRole('button', { name: 'Monitor PM2' }).click();
  expect(projectStore.getState().projectState.activePage).toBe(Page.Monitor);
  expect(current()).toBe('Audio');
  expect(isModified(projectStore.getState())).toBe(true);

  await userEvent.tab(); // "Audio"
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  expect(current()).toBe('Events');
  window.removeEventListener('resize', resized);
});

it('shows what broke a page, and builds it anew at the next visit', async () => {
  open({ activeFeatures: all });
  const monitor = PAGES[Page.Monitor];
  const { component } = monitor;
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  let isBroken = true;
  monitor.component = () => {
    if (isBroken) throw new Error('No such stream');
    return <p>Streams</p>;
  };

  await page.getByRole('button', { name: 'Monitor PM2' }).click();
  await expect.element(page.getByText('Error in Monitor')).toBeVisible();
  await expect.element(page.getByText('No such stream', { exact: true })).toBeVisible();
  expect(report).toHaveBeenCalledWith('Error in Monitor:', expect.any(Error), expect.any(String));

  isBroken = false;
  await page.getByRole('button', { name: 'Events' }).click();
  await expect.element(page.getByText('Error in')).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Monitor PM2' }).click();
  await expect.element(page.getByText('Streams')).toBeVisible();
  monitor.component = component;
  report.mockRestore();
});

it('shows an empty page for one that it does not know', () => {
  open({ activePage: 42 as Page });
  expect(document.querySelector('main')!.textContent).toBe('');
  expect(document.querySelector('[aria-current]')).toBeNull();
});

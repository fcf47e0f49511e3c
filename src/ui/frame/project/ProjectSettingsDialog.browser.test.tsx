import { host } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { beforeEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnalyzerType } from '~/shared/enums';
import { Page } from '~/shared/project';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { isModified, projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { ProjectSettingsDialog } from './ProjectSettingsDialog';

beforeEach(async () => {
  document.documentElement.className = 'light';
  host.forget();
  resetStore(projectStore);
  await render(<ProjectSettingsDialog />);
});

const { getState, setState } = projectStore;
const button = (name: string) => page.getByRole('button', { name, exact: true });

it('creates a project, once the user has chosen a file for it', async () => {
  setState({ isProjectNew: true, showProjectSettings: true });
  await expect.element(button('Create Project')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Project name' }).fill('Door');
  await page.getByRole('combobox', { name: 'Choose Analyzer', exact: true }).click();
  await page.getByRole('option', { name: 'Vexa Bus Analyzer' }).click();
  await page.getByText('High-Power Emulator').click();

  await button('Create Project').click();
  await expect.poll(() => host.sent('PROJECT_SAVE')).toHaveLength(1);
  expect(getState()).toMatchObject({ showProjectSettings: true, isProjectOpen: false }); // no file was chosen

  host.on('PROJECT_SAVE', () => '/work/door.vexaproj');
  await button('Create Project').click();
  await expect.poll(() => getState().showProjectSettings).toBe(false);
  expect(getState()).toMatchObject({
    isProjectOpen: true,
    projectPath: '/work/door.vexaproj',
    projectState: { projectName: 'Door', analyzerType: AnalyzerType.VexaA_10, activePage: Page.EmulatorAudio2 },
  });
});

it('keeps the focus on the analyzer that is chosen by keyboard, and opens where something is missing', async () => {
  setState({ isProjectNew: true, showProjectSettings: true });
  const analyzer = page.getByRole('combobox', { name: 'Choose Analyzer', exact: true });
  await expect.element(analyzer).toBeVisible();
  (analyzer.element() as HTMLElement).focus();
  for (const chosen of ['Vexa Bus Analyzer', 'Vexa Analyzer HP']) {
    await userEvent.keyboard('{ArrowDown}');
    await expect.element(page.getByRole('option').first()).toBeVisible();
    await userEvent.keyboard(chosen === 'Vexa Bus Analyzer' ? '{Home}{Enter}' : '{End}{Enter}');
    await expect.element(analyzer).toHaveTextContent(chosen);
    await expect.poll(() => document.activeElement?.id).toBe('project-device-dropdown');
  }

  const advanced = page.getByRole('button', { name: 'Advanced Settings' });
  (advanced.element() as HTMLElement).focus();
  await userEvent.tab();
  await expect.element(advanced).toHaveAttribute('aria-expanded', 'false');
  await advanced.click();
  await button('Cancel').click();
  setState({ showProjectSettings: true });
  await expect.element(page.getByText('Choose personality module 1')).toBeVisible();
});

it('changes the open project', async () => {
  const monitor = { monitor: true, emulator1: false, emulator2: false };
  const project = { ...defaultProjectState, activeFeatures: monitor, activePage: Page.MonitorEvent };
  setState({ isProjectOpen: true, projectState: project, savedProject: project, showProjectSettings: true });
  await page.getByText('Advanced Settings').click();
  await page.getByText('Node names').click();
  await page.getByText('Mandatory Settings').click();
  await page.getByText('Emulator', { exact: true }).first().click();
  await page.getByText('None', { exact: true }).last().click();
  await button('Apply').click();
  expect(getState().projectState).toMatchObject({
    activeFeatures: { monitor: false, emulator1: true },
    activePage: Page.Home,
    namePreferences: { monitorNode: true, emulatorNode: true },
  });
  expect(isModified(getState())).toBe(true);
  expect(getState().showProjectSettings).toBe(false);

  setState({ showProjectSettings: true });
  await page.getByText('Emulator', { exact: true }).first().click();
  await button('Cancel').click();
  expect(getState().projectState.activeFeatures.emulator1).toBe(true);
});

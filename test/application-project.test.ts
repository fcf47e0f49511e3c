import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { makeSilentFolder } from '~/node/silent-folder.fake';
import { defaultMonitorDevice } from '~/ui/state/project/defaults';
import { type Application, makeHome, PATIENT, startApplication } from './application';

const USB_ANALYZER = 'Simulated Vexa Analyzer HP (900002)';
const ADDRESS = '192.0.2.10';

it('has everything as the user left it, and loses no work to a folder that has gone', async (test) => {
  const home = makeHome(test);
  mkdirSync(join(home, 'cars'));
  await workAndSave(await startApplication(home, test));

  const application = await startApplication(home, test);
  await findEverything(application);
  await rename(application, 'Rear doors');
  renameSync(join(home, 'cars'), join(home, 'archive'));
  await quitAndSaveElsewhere(application, 'archive/rear-doors');
  expect(readProject(join(home, 'archive/doors.vexaproj'))).toMatchObject({ projectName: 'Doors' });
  expect(readProject(join(home, 'archive/rear-doors.vexaproj'))).toMatchObject({ projectName: 'Rear doors' });
});

it('lets two running copies work on one project without losing what either has saved', async (test) => {
  const home = makeHome(test);
  const first = await startApplication(home, test);
  await createProject(first, 'doors');
  const second = await startApplication(home, test);
  await second.press('doors');
  await rename(first, 'Front doors');
  await first.chooseMenu('File', 'Save Project');
  await expect.poll(() => first.page.title(), PATIENT).toBe('Vexa Analyzer Studio - Front doors - doors.vexaproj');

  await rename(second, 'Rear doors');
  await second.chooseMenu('File', 'Save Project');
  await second.page.getByText('was changed by somebody else').waitFor();
  await second.press('Save As...');
  await second.chooseFile('rear-doors');
  await expect.poll(() => second.page.title(), PATIENT).toBe('Vexa Analyzer Studio - Rear doors - rear-doors.vexaproj');
  expect(readProject(join(home, 'doors.vexaproj'))).toMatchObject({ projectName: 'Front doors' });
  expect(readProject(join(home, 'rear-doors.vexaproj'))).toMatchObject({ projectName: 'Rear doors' });
});

it('goes on while a folder that its project needs never answers', async (test) => {
  const home = makeHome(test);
  const folder = join(home, 'server');
  const end = makeSilentFolder(folder);
  test.skip(!end, 'needs the right to mount');
  test.onTestFinished(end!);
  const file = join(home, 'doors.vexaproj');
  const monitorDevice = { ...defaultMonitorDevice, networkCfgFileLocation: join(folder, 'network.json') };
  const activeFeatures = { monitor: true, emulator1: false, emulator2: false };
  writeFileSync(file, JSON.stringify({ schema: 17, projectName: 'Doors', activeFeatures, monitorDevice }));

  const application = await startApplication(home, test);
  await application.chooseMenu('File', 'Open Project...');
  await application.chooseFile('doors.vexaproj');
  await application.press('Events');
  await rename(application, 'Rear doors');
  await application.chooseMenu('File', 'Save Project');
  await expect.poll(() => readProject(file), PATIENT).toMatchObject({ projectName: 'Rear doors' });
});

async function createProject({ page, press, chooseFile }: Application, path: string) {
  await press('Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Monitor', { exact: true }).last().click();
  await press('Create Project');
  await chooseFile(path);
}

async function workAndSave(application: Application) {
  const { page, press, choose, chooseMenu, ended } = application;
  await createProject(application, 'cars/doors');
  await choose('Selected device', USB_ANALYZER);
  await press('Connect to the selected device');
  await press('Device Properties');
  await page.getByRole('menuitem', { name: 'Network' }).click();
  await page.getByText(ADDRESS).waitFor();
  await press('Close');
  await press('Disconnect from the selected device');

  await press('Ethernet');
  await choose('Selected device', 'Add Device');
  await page.getByRole('textbox', { name: 'IP Address or Hostname' }).fill(ADDRESS);
  await press('Add Device');
  await press('Connect to the selected device');

  await press('Home');
  await press('Re-apply Firmware');
  await press('Re-apply');
  await press('Reset and Close');
  await page.getByText('Device reset complete').waitFor();

  await press('Settings');
  await choose('Theme', 'Dark');
  await press('Save');

  await press('Events');
  await chooseMenu('File', 'Save Project');
  await expect.poll(() => page.title(), PATIENT).toBe('Vexa Analyzer Studio - Doors - doors.vexaproj');
  await chooseMenu('File', 'Quit Vexa Analyzer Studio');
  await ended;
}

async function findEverything({ page, button, press }: Application) {
  await page.locator('html.dark').waitFor();
  await press('doors');
  await expect.poll(() => button('Events').getAttribute('aria-current'), PATIENT).toBe('page');
  await press('Ethernet');
  await page.getByRole('combobox', { name: 'Selected device' }).getByText(ADDRESS).waitFor();
}

async function rename({ page, press, chooseMenu }: Application, projectName: string) {
  await chooseMenu('File', 'Project Settings...');
  await page.getByRole('textbox', { name: 'Project name' }).fill(projectName);
  await press('Apply');
}

async function quitAndSaveElsewhere({ page, press, findNotice, chooseFile, ended }: Application, path: string) {
  await page.close({ runBeforeUnload: true });
  await press('Yes');
  await findNotice(/Failed to save project/);
  await press('Yes');
  await chooseFile(path);
  await ended;
}

const readProject = (file: string): unknown => JSON.parse(readFileSync(file, 'utf8'));

import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, it } from 'vitest';
import { type Application, makeHome, PATIENT, startApplication } from './application';

it('lets the user hear streams of the bus, and keep the whole arrangement', async (test) => {
  const home = makeHome(test);
  const application = await startApplication(home, test);
  await startMonitor(application);
  await hearOnLine(application, 'Music Left');
  await saveAndApply(application, join(home, 'car.json'));
});

async function startMonitor({ page, press, choose, chooseFile }: Application) {
  await press('Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Monitor', { exact: true }).last().click();
  await press('Create Project');
  await chooseFile('doors');
  await choose('Selected device', 'Simulated Vexa Analyzer HP');
  await press('Connect to the selected device');
  await press('Select a network configuration file.');
  await chooseFile(resolve('extras/vxsdk/examples/network.json'));
  await press('Start monitor');
}

const routeOf = ({ page }: Application, stream: string) =>
  page.getByRole('button', { name: new RegExp(`routes of ${stream}$`) });

async function hearOnLine(application: Application, stream: string) {
  await routeOf(application, stream).click();
  await application.page.getByText('Line', { exact: true }).last().click();
  await expectRoute(application, stream, 'Line');
}

/** As the analyzer reports it. */
const expectRoute = (application: Application, stream: string, route: string) =>
  expect.poll(() => routeOf(application, stream).textContent(), PATIENT).toBe(route);

async function saveAndApply(application: Application, file: string) {
  const { page, press } = application;
  const chooseOption = async (option: string) => {
    await press('Options');
    await page.getByText(option, { exact: true }).click();
  };
  await chooseOption('Save Audio file as');
  await page.getByLabel('Save your settings file').fill(file);
  await press('Save');
  await page.getByText('Audio Interfaces saved successfully').first().waitFor();
  expect(existsSync(file)).toBe(true);

  await chooseOption('Stop Audio Interfaces');
  await expectRoute(application, 'Music Left', 'None');
  await press('Apply file');
  await expectRoute(application, 'Music Left', 'Line');
}

import { existsSync, readFileSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, it } from 'vitest';
import { type Application, makeHome, openProject, PATIENT, startApplication } from './application';

it('lets the user hear and record streams of the bus, feed it, and keep the whole arrangement', async (test) => {
  const home = makeHome(test);
  const application = await startApplication(home, test);
  await startMonitor(application);
  await putOn(application, 'Music Left', 'Line');
  await expectRoute(application, 'Music Left', 'Line');
  await application.press('Mute');
  await application.page.getByText('Audio volume set: 0').waitFor();
  await application.press('Unmute');
  await saveAndApply(application, join(home, 'car.json'));
  await record(application, join(home, 'heard.wav'));
  await playIntoBus(application);
});

async function startMonitor(application: Application) {
  const { button, press, chooseFile } = application;
  await openProject(application, 'Doors');
  await button('Audio').first().click();
  await press('Select a network configuration file.');
  await chooseFile(resolve('extras/vxsdk/examples/network.json'));
  await press('Start monitor');
}

const routeOf = ({ page }: Application, stream: string) =>
  page.getByRole('button', { name: new RegExp(`routes of ${stream}$`) });

async function putOn(application: Application, stream: string, route: string) {
  const { page } = application;
  await routeOf(application, stream).click();
  await page.locator('[popover]').getByText(route, { exact: true }).click();
  await page.keyboard.press('Escape');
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

async function record(application: Application, file: string) {
  const { page, press } = application;
  const streams = ['Music Left', 'Music Right', 'Center'];
  for (const stream of streams) await putOn(application, stream, 'File');
  await page.getByPlaceholder('Select file...').fill(file);
  await press('Record file');
  await expect.poll(() => existsSync(file) && statSync(file).size, PATIENT).toBeGreaterThan(10_000);
  await press('End Recording');
  await page.getByRole('button', { name: 'Record file' }).waitFor();
  const take = readFileSync(file);
  expect([take.toString('ascii', 8, 12), take.readUInt16LE(22)]).toEqual(['WAVE', streams.length]);

  await press('Record file');
  await expect
    .poll(() => page.getByPlaceholder('Select file...').inputValue(), PATIENT)
    .toBe(file.replace('.wav', '-2.wav'));
  await press('End Recording');
  await page.getByRole('button', { name: 'Record file' }).waitFor();
  expect(readFileSync(file)).toEqual(take);
}

/** The emulator takes the place of a node, which is silent until it gets something to say. */
async function playIntoBus(application: Application) {
  const { page, press, button, choose } = application;
  const stream = 'Front Amplifier Feedback';
  const readLevel = async () =>
    Number(await page.getByRole('row', { name: stream }).getByRole('meter').getAttribute('value'));
  /** What the monitor hears of it. Then the user goes on with the emulator. */
  async function expectLevel(isAsFed: (levelDb: number) => boolean) {
    await button('Audio').first().click();
    await expect.poll(async () => isAsFed(await readLevel()), PATIENT).toBe(true);
    await button('Audio').last().click();
  }
  const isSilent = (levelDb: number) => levelDb === -80;
  const isLoud = (levelDb: number) => levelDb > -40;

  await button('Audio').last().click();
  await press('Start emulator');
  await putOn(application, stream, 'File');
  await expectLevel(isSilent);
  await page.getByPlaceholder('Select file...').fill(resolve('extras/vxsdk/examples/tones.wav'));
  await press("Don't Repeat");
  await press('Play file');
  await expectLevel(isLoud);
  await press('Stop Playing');
  await page.getByRole('button', { name: 'Play file' }).waitFor();
  await putOn(application, stream, 'File'); // takes it off again

  await press('Test Tone');
  await press('No Streams');
  await page.locator('cvn-modal').getByText(stream, { exact: true }).last().click();
  await page.getByLabel('Gain(dB)').last().fill('-7');
  await press('Start');
  await press('Close');
  await expectLevel((levelDb) => levelDb === -10); // RMS
  await press('Test Tone');
  await press('Delete tone');
  await press('Close');
  await expectLevel(isSilent);

  await press('Loopback');
  await choose('Sink of loopback 1', 'Music Left');
  await choose('Source of loopback 1', stream);
  await press('Close');
  await expectLevel(isLoud);
}

import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright';
import { io } from 'socket.io-client';
import { expect, it, type TestContext } from 'vitest';
import { AudioFunctionType, FunctionId, PersonalityModule } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { type Application, makeHome, openProject, PATIENT, startApplication } from './application';

const NETWORK = join(import.meta.dirname, '../extras/vxsdk/examples/network.json');

it('shows all as it was once the connection to the hub is back, but for what has ended meanwhile', async (test) => {
  const application = await startApplication(makeHome(test), test);
  const { page, press, button } = application;
  await startEmulator(application);
  await startMonitor(application);
  await startRecording(application, join(makeHome(test), 'heard.wav'));
  await typeRegister(application);

  await breakConnection(application, () => endRecording(application, test));

  await button('Audio').first().click();
  await button('Record file').waitFor();
  await press('Events');
  await button('Stop monitor').waitFor();
  await seeFirstEvent(page);
  await press('Regs and Logs');
  await button('Stop emulator').waitFor();
  expect(await typedRegister(application).textContent()).toBe('0x005A');
});

async function startEmulator(application: Application) {
  const { page, press, choose, chooseFile } = application;
  await openProject(application, 'Doors');
  await press('Regs and Logs');
  await choose('Select the emulated node position in the network', 'Main');
  await press('Select a network configuration file.');
  await chooseFile(NETWORK);
  await press('Start emulator');
  await page.getByTitle('Discovered', { exact: true }).waitFor();
}

async function startMonitor({ page, press, button, chooseFile }: Application) {
  await press('Events');
  await press('Select a network configuration file.');
  await chooseFile(NETWORK);
  await press('Start monitor');
  await button('Stop monitor').waitFor();
  await seeFirstEvent(page); // what comes during the break never reaches the table
}

async function seeFirstEvent(page: Page) {
  await page.getByRole('grid').hover();
  const findFirstEvent = async () => {
    await page.mouse.wheel(0, -100_000); // rows that come at this very moment move the view once more
    return page.getByRole('row', { name: 'Capture started' }).count();
  };
  await expect.poll(findFirstEvent, PATIENT).toBe(1);
}

async function startRecording({ page, press, button }: Application, file: string) {
  await button('Audio').first().click();
  await page.getByRole('button', { name: /routes of Music Left$/ }).click();
  await page.locator('[popover]').getByText('File', { exact: true }).click();
  await page.keyboard.press('Escape');
  await page.getByPlaceholder('Select file...').fill(file);
  await press('Record file');
  await expect.poll(() => existsSync(file) && statSync(file).size, PATIENT).toBeGreaterThan(10_000);
}

const typedRegister = ({ page }: Application) =>
  page.locator('[id^=emulator-device-config-register-cell-][id*=-value-]').first();

async function typeRegister(application: Application) {
  await application.press('Regs and Logs');
  await typedRegister(application).click();
  await application.page.keyboard.type('5a\n');
  await expect.poll(() => typedRegister(application).textContent(), PATIENT).toBe('0x005A');
}

async function breakConnection({ page }: Application, during: () => Promise<unknown>) {
  const inWindow = (action: 'connect' | 'disconnect') =>
    page.evaluate((name) => Reflect.get(globalThis, 'api').socket[name](), action);
  await inWindow('disconnect');
  await during();
  await inWindow('connect');
}

/** As another program does it. */
async function endRecording({ analyzerPort }: Application, { onTestFinished }: TestContext) {
  const client = io(`http://127.0.0.1:${analyzerPort}`);
  onTestFinished(() => void client.close());
  const stop = { fileStreamName: '', sampleRate: 48_000, enable: false, repeat: false, selectedStreams: [] };
  const { BusMonitor } = FunctionId;
  const { SinkAudioData } = AudioFunctionType;
  const ended = new Promise((resolve) =>
    client.once(ipcMessage.VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED, resolve),
  );
  client.emit(ipcMessage.VEXA_ANALYZER_AUDIO_DATA_CONTROL, BusMonitor, PersonalityModule.PM2, SinkAudioData, stop);
  await ended;
}

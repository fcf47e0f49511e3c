import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { type Application, makeHome, PATIENT, startApplication } from './application';

const EXAMPLES = join(import.meta.dirname, '../extras/vxsdk/examples');
const NETWORK = join(EXAMPLES, 'first-generation/network.dat');

it('lets the user play a main node, with its registers and a sequence of accesses', async (test) => {
  const home = makeHome(test);
  const application = await startApplication(home, test);
  const { press } = application;
  await startEmulator(application);
  await press('Events');
  await press('Start monitor');
  await application.button('Stop monitor').waitFor();
  await press('Regs and Logs');
  await changeRegister(application);
  await runSequence(application, join(home, 'steps.json'));
  await findChangeOnBus(application);
});

async function startEmulator({ page, press, choose, chooseFile }: Application) {
  await press('Create Project');
  await choose('Choose Analyzer', 'Vexa Bus Analyzer');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Bus Monitor').click();
  await page.getByText('Standard-Power Emulator').click();
  await press('Create Project');
  await chooseFile('doors');
  await choose('Selected device', 'Simulated Vexa Bus Analyzer');
  await press('Connect to the selected device');
  await press('Regs and Logs');
  await page.getByRole('toolbar', { name: 'Emulator' }).getByRole('combobox').last().click();
  await page.getByRole('option', { name: 'Main' }).click();
  await press('Select a network configuration file.');
  await chooseFile(NETWORK);
  await press('Start emulator');
  await page.getByTitle('Discovered', { exact: true }).waitFor();
}

const cell = ({ page }: Application, register: string) =>
  page.locator(`#emulator-device-config-register-cell-${register}-value-1`);

async function changeRegister(application: Application) {
  const { page, press, choose } = application;
  await choose('Groups', 'Control');
  await page.getByLabel('Select all registers in the selected group').click();
  await press('Read selected');
  const value = cell(application, 'RESPCYCS');
  await expect.poll(() => value.textContent(), PATIENT).toMatch(/^0x/);
  await value.click();
  await page.keyboard.type('3c\n');
  await press('Write selected');
  await expect.poll(() => value.getAttribute('class'), PATIENT).toContain('reg-access-success');
  expect(await value.textContent()).toBe('0x3C');
  const picture = page.getByRole('img', { name: 'reset value 0x40' });
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth), PATIENT)
    .toBeGreaterThan(0);
}

async function runSequence({ page, press, choose, chooseFile }: Application, file: string) {
  await page.getByText('Regs Any Node').click();
  await choose('Nodes', '1: Sub1');
  await press('Add BECCTL to sequence');
  await page.locator('#emulator-device-config-register-cell-BECCTL-value-0-1').click();
  await page.keyboard.type('a5\n');
  await press('Add CHIPID0 to sequence');
  await press('Add a delay');
  await press('Run');
  const done = page.getByRole('gridcell', { name: 'SUCCESS', exact: true }).and(page.locator('[col-id=accessResult]'));
  await expect.poll(() => done.count(), PATIENT).toBe(3);

  await press('Save the sequence to a file');
  await chooseFile(file);
  await expect.poll(() => existsSync(file), PATIENT).toBe(true);
  await press('Remove all items');
  await press('Yes');
  await press('Load a sequence from a file');
  await chooseFile(file);
  await page.getByRole('gridcell', { name: '** DELAY(ms) **' }).waitFor();
  expect(await done.count()).toBe(0);
}

async function findChangeOnBus({ page, press }: Application) {
  await press('Events');
  await press('Stop monitor');
  await page.getByRole('grid').hover();
  const change = page.getByRole('row', { name: /Write 1: Sub1 Node BECCTL .* 0xA5/ });
  const lookUpwards = async () => {
    await page.mouse.wheel(0, -300);
    return change.count();
  };
  await expect.poll(lookUpwards, PATIENT).toBe(1);
}

it('lets the user send a file through the SPI tunnel, and record what comes through it', async (test) => {
  const home = makeHome(test);
  const application = await startApplication(home, test);
  await startEmulator(application);
  await application.press('Data');
  await sendFile(application, home);
  await record(application, home);
});

/** Bytes that count up, so that a missing one would be seen. */
const countUp = (length: number) => Array.from({ length }, (_, i) => i % 256);

async function sendFile({ page, button, choose }: Application, home: string) {
  writeFileSync(join(home, 'sent.bin'), Uint8Array.from(countUp(1000)));
  await choose('Transfer Mode', 'Full Duplex Extended');
  await page.getByRole('radiogroup', { name: 'Receive Type' }).getByText('File').click();
  await page.getByRole('textbox', { name: 'Receive File' }).fill('received.dat'); // beside the project
  await page.getByRole('radiogroup', { name: 'Send Type' }).getByText('File').click();
  await page.getByRole('textbox', { name: 'Send File' }).fill('sent.bin');
  await page.getByText('BIN', { exact: true }).click();
  await button('Send').press('Enter'); // the notice of the discovery may still cover it
  await page.getByText('SPI Owner - transactions stopped').waitFor();
  const texts = readFileSync(join(home, 'received.dat'), 'utf8').split(',');
  expect(texts.map(Number)).toEqual(countUp(1000)); // the far end sends back what it gets
}

async function record({ page, press, choose }: Application, home: string) {
  const recorded = join(home, 'recorded.bin');
  await press('Stop emulator');
  await choose('Select the emulated node position in the network', 'Sub 2');
  await press('Start emulator');
  await page.getByRole('textbox', { name: 'Receive File' }).fill(recorded);
  const toggle = page.getByRole('switch', { name: 'Enable' });
  await toggle.click();
  await expect.poll(() => existsSync(recorded) && readFileSync(recorded).length, PATIENT).toBeGreaterThan(300);
  await toggle.click();
  await page.getByText('SPI Responder - record to file stopped').waitFor();
  const bytes = [...readFileSync(recorded)];
  expect(bytes).toEqual(countUp(bytes.length));
}

it('lets the user put a wrong network file right, and bridge Ethernet through the network', async (test) => {
  const { page, press, choose, chooseFile } = await startApplication(makeHome(test), test);
  await press('Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Emulator', { exact: true }).first().click();
  await press('Create Project');
  await chooseFile('doors');
  await choose('Selected device', 'Simulated Vexa Analyzer HP');
  await press('Connect to the selected device');

  await choose('Select the emulated node position in the network', 'Main');
  await press('Select a network configuration file.');
  await chooseFile(join(EXAMPLES, 'first-generation/network.json'));
  await page.getByText('Error(s) detected').hover();
  await page.getByText('Head Unit is a QN132, which does not fit this analyzer.').waitFor();
  await press('Select a network configuration file.');
  await chooseFile(join(EXAMPLES, 'network.json'));
  await press('Start emulator');
  await page.getByTitle('Discovered', { exact: true }).waitFor();

  await press('Data');
  await page.getByRole('switch', { name: 'Bridging' }).click();
  await press('Bridge Statistics');
  const received = page
    .getByText(/^Received/)
    .first()
    .locator('..');
  await expect.poll(() => received.textContent(), PATIENT).toMatch(/[1-9]/);
  await press('Stop emulator');
  await page.getByText('Ethernet Tunnel Disabled').waitFor();
});

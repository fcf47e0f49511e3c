import { copyFileSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { it } from 'vitest';
import { type Application, makeHome, openProject, startApplication } from './application';

const root = join(import.meta.dirname, '..');
const PICTURES = join(root, 'extras/docs/pictures');
const SIZE = { width: 1024, height: 640 };

/** `npm run guide`: the pictures of the User Guide, from the running application with the example files. */
it('takes a picture of each page at work', async (test) => {
  const home = makeHome(test);
  for (const file of ['network.json', 'tones.wav'])
    copyFileSync(join(root, 'extras/vxsdk/examples', file), join(home, file));
  mkdirSync(PICTURES, { recursive: true });
  const application = await startApplication(home, test);
  await application.page.setViewportSize(SIZE);
  await openProject(application, 'Car');
  await showEvents(application);
  await showMonitorAudio(application);
  await showRegisters(application);
  await showSequence(application);
  await showEmulatorAudio(application, home);
  await showTunnels(application);
});

async function showEvents(application: Application) {
  const { page, press } = application;
  await press('Events');
  await page.getByPlaceholder('Network config json file...').fill('network.json');
  await press('Start monitor');
  await page.getByRole('row', { name: 'I2C' }).first().waitFor();
  await press('Filter');
  await press('Type');
  await page.getByText('I2C OD').click();
  await page.getByRole('row', { name: 'I2C' }).nth(9).waitFor();
  await page.getByRole('row', { name: 'I2C' }).nth(5).getByRole('gridcell').first().click();
  await takePicture(application, 'events');
}

async function showMonitorAudio(application: Application) {
  const { page, button } = application;
  await button('Audio').first().click();
  await putOn(application, 'Music Left', 'Line');
  await putOn(application, 'Music Right', 'Line');
  await page.getByRole('button', { name: 'routes of Center' }).click();
  await takePicture(application, 'monitor-audio');
  await page.keyboard.press('Escape');
}

async function putOn({ page }: Application, stream: string, route: string) {
  await page.getByRole('button', { name: `routes of ${stream}` }).click();
  await page.locator('[popover]').getByText(route, { exact: true }).click();
  await page.keyboard.press('Escape');
}

async function showRegisters(application: Application) {
  const { page, press, choose } = application;
  await press('Regs and Logs');
  await choose('Select the emulated node position in the network', 'Main');
  await page.getByPlaceholder('Network config file...').fill('network.json');
  await page.keyboard.press('Tab');
  await press('Start emulator');
  await page.getByTitle('Discovered', { exact: true }).waitFor();
  await choose('Groups', 'PWM');
  await page.getByLabel('Select all registers in the selected group').click();
  await press('Read selected');
  const value = page.locator('#register-table-1 [col-id=value] button').nth(1);
  await value.filter({ hasText: '0x' }).click();
  await page.keyboard.type('3c\n');
  await press('Write selected');
  await page.locator('.reg-access-success').first().waitFor();
  await takePicture(application, 'registers');
}

async function showSequence(application: Application) {
  const { page, press, choose } = application;
  await page.getByText('Regs Any Node').click();
  await choose('Nodes', '1: Sub1');
  await press('Switch to register search textbox');
  await page.keyboard.type('NODESTATE');
  await press('Add SYS_NODESTATE to sequence');
  await press('Add a delay');
  await press('Run');
  await page.getByRole('gridcell', { name: 'SUCCESS', exact: true }).nth(1).waitFor();
  await takePicture(application, 'sequence');
}

async function showEmulatorAudio(application: Application, home: string) {
  const { page, press, button } = application;
  await button('Audio').last().click();
  await putOn(application, 'Microphone Driver', 'USB');
  await putOn(application, 'Music Left', 'File');
  await page.getByPlaceholder('Select file...').fill(join(home, 'tones.wav'));
  await press("Don't Repeat");
  await press('Play file');
  await takePicture(application, 'emulator-audio');
}

async function showTunnels(application: Application) {
  await application.press('Data');
  await takePicture(application, 'data');
}

/** As WebP, which takes a fraction of what the browser's own formats take. */
async function takePicture({ page }: Application, name: string) {
  await page.mouse.move(0, SIZE.height - 1);
  for (const notice of await page.locator('.Toastify__close-button').all()) await notice.click().catch(() => {});
  await page.waitForTimeout(700); // until nothing moves any more
  const png = (await page.screenshot()).toString('base64');
  const webp = await page.evaluate(async (data) => {
    const picture = new Image();
    picture.src = `data:image/png;base64,${data}`;
    await picture.decode();
    const canvas = document.createElement('canvas');
    [canvas.width, canvas.height] = [picture.width, picture.height];
    canvas.getContext('2d')!.drawImage(picture, 0, 0);
    return canvas.toDataURL('image/webp', 0.75).split(',')[1]!;
  }, png);
  writeFileSync(join(PICTURES, `${name}.webp`), webp, 'base64');
}

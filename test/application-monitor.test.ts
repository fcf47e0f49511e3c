import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { type Application, makeHome, PATIENT, startApplication } from './application';

it('lets the user read, filter and export what the monitor captures', async (test) => {
  const home = makeHome(test);
  const application = await startApplication(home, test);
  const { press } = application;
  await openMonitor(application);
  await press('Start monitor');
  await readWhileItRuns(application);
  await filterWhileItRuns(application);
  await press('Stop monitor');
  await exportEverything(application, home);
});

async function openMonitor({ page, press, choose, chooseFile }: Application) {
  await press('Create Project');
  await choose('Choose Analyzer', 'Vexa Bus Analyzer');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Bus Monitor').click();
  await press('Create Project');
  await chooseFile('doors');
  await choose('Selected device', 'Simulated Vexa Bus Analyzer');
  await press('Connect to the selected device');
  await press('Events');
}

const countEvents = async ({ page }: Application) => Number(await page.locator('#statistics-num-events').textContent());

async function readWhileItRuns(application: Application) {
  const { page, press } = application;
  const firstRow = page.getByRole('row', { name: 'Capture started' });
  await press('Event Traffic Summary');
  await expect.poll(() => countEvents(application), PATIENT).toBeGreaterThan(40);
  await firstRow.waitFor({ state: 'hidden' }); // newer ones have taken its place

  await page.getByRole('grid').hover();
  const scrollUp = async () => {
    await page.mouse.wheel(0, -100_000); // rows that come at this very moment move the view once more
    return firstRow.isVisible();
  };
  await expect.poll(scrollUp, PATIENT).toBe(true);
  const row = page.getByRole('row', { name: 'VERSION' }).first();
  await row.click();
  const before = await countEvents(application);
  await expect.poll(() => countEvents(application), PATIENT).toBeGreaterThan(before + 20);
  expect(await row.getAttribute('aria-selected')).toBe('true');
}

async function filterWhileItRuns({ page, press }: Application) {
  await press('Filter');
  await press('Type');
  await page.getByText('Peripheral', { exact: true }).last().click();
  const rows = page.getByRole('row').filter({ has: page.getByRole('gridcell') });
  await expect.poll(() => rows.filter({ hasNotText: 'Peripheral' }).count(), PATIENT).toBe(0);
  expect(await rows.count()).toBeGreaterThan(0);
  await press('Clear all');
}

async function exportEverything(application: Application, folder: string) {
  const { page, press } = application;
  await press('Event Traffic Summary');
  await press('Export the event traffic data.');
  await page.getByRole('textbox', { name: 'Export Directory' }).fill(folder);
  await press('Export');
  await page.getByText('Exported audio and event data').waitFor();
  const file = readdirSync(folder).find((name) => name.endsWith('.csv'))!;
  const [, ...events] = readFileSync(join(folder, file), 'utf8').split('\n');
  expect(events).toHaveLength(await countEvents(application));
}

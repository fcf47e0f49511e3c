import { expect, it, vi } from 'vitest';
import type { BackendProcessInfo } from '~/shared/host-channels';
import { ipcMessage } from '~/shared/messages';
import { type Application, findBrowserProcess, makeHome, PATIENT, startApplication } from './application';
import { hasSignals, isAlive } from './processes';

it.concurrent.for<{ way: string; end: (application: Application) => unknown; needsSignals?: boolean }>([
  { way: 'a closed window', end: ({ page }) => page.close({ runBeforeUnload: true }) },
  { way: 'a quit from the menu', end: ({ chooseMenu }) => chooseMenu('File', 'Quit Vexa Analyzer Studio') },
  { way: 'an interrupt while a file is chosen', end: interruptFirstSave, needsSignals: true },
  { way: 'a closed terminal', end: closeTerminal, needsSignals: true },
  { way: 'a quit while a helper of the browser hangs', end: quitWithHungHelper, needsSignals: true },
  { way: 'a killed host', end: ({ host }) => host.kill('SIGKILL') },
])('leaves no process behind $way', async ({ end, needsSignals = false }, test) => {
  test.skip(needsSignals && !hasSignals, 'needs signals');
  const application = await startApplication(makeHome(test), test);
  const { host, browser, page } = application;
  const { processes, workerPIDs } = await page.evaluate(
    (channel): Promise<BackendProcessInfo> => Reflect.get(globalThis, 'api').ipc.invoke(channel),
    ipcMessage.HELP_OPEN_ABOUT_PROCESSES,
  );
  const pids = [host.pid!, ...processes.map(({ pid }) => pid), ...Object.values(workerPIDs).flat()];
  expect(pids.filter(isAlive)).toHaveLength(7);

  const browserEnd = new Promise((resolve) => browser.once('disconnected', resolve));
  await end(application);
  await browserEnd;
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), PATIENT);
});

async function interruptFirstSave({ host, page, press }: Application) {
  await press('Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Monitor', { exact: true }).last().click();
  await press('Create Project');
  await page.getByLabel('Name', { exact: true }).waitFor();
  host.kill('SIGINT');
}

async function quitWithHungHelper({ host, browser }: Application) {
  process.kill(await findBrowserProcess(browser, 'GPU'), 'SIGSTOP');
  host.kill('SIGTERM');
}

/** Nobody takes what the host still has to say. */
function closeTerminal({ host }: Application) {
  host.stdout.destroy();
  host.stderr.destroy();
  host.kill('SIGHUP');
}

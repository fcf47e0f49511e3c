import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { setUp } from '../scripts/setup.mjs';
import type { BackendProcessInfo } from '../src/shared/host-channels';
import { ipcMessage } from '../src/shared/messages';
import { freePort, isAlive } from './processes';

const root = join(import.meta.dirname, '..');
const SOON = { timeout: 60_000, interval: 200 };

const folder = mkdtempSync(join(tmpdir(), 'vexa-application-'));
beforeAll(() => setUp(), 120_000);
afterAll(() => rmSync(folder, { recursive: true, maxRetries: 10 }));

interface Application {
  host: ChildProcess;
  browser: Browser;
  page: Page;
}

it.concurrent.for<{ way: string; end: (application: Application) => unknown }>([
  { way: 'a closed window', end: ({ page }) => page.close({ runBeforeUnload: true }) },
  {
    way: 'a quit from the menu',
    end: ({ page }) => ask(page, 'click-menu', ['File', 'Quit Vexa Analyzer Studio']).catch(() => {}), // it may be gone first
  },
  { way: 'an interrupt', end: ({ host }) => host.kill('SIGINT') },
  { way: 'a killed host', end: ({ host }) => host.kill('SIGKILL') },
])('leaves no process behind $way', { timeout: 120_000 }, async ({ way, end }, { onTestFinished }) => {
  const application = await start(way, onTestFinished);
  const { host, browser, page } = application;
  const { processes, workerPIDs } = await ask<BackendProcessInfo>(page, ipcMessage.HELP_OPEN_ABOUT_PROCESSES);
  const pids = [host.pid!, ...processes.map(({ pid }) => pid), ...Object.values(workerPIDs).flat()];
  expect(pids.filter(isAlive)).toHaveLength(7);

  const browserEnd = new Promise((resolve) => browser.once('disconnected', resolve));
  await end(application);
  await browserEnd;
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), SOON);
});

async function start(name: string, onTestFinished: (clean: () => void) => void): Promise<Application> {
  const [analyzerPort, apiPort, debuggingPort] = await Promise.all([freePort(), freePort(), freePort()]);
  const home = join(folder, name);
  const host = spawn(process.execPath, [join(root, 'dist/host/main.js')], {
    stdio: 'ignore',
    env: {
      ...process.env,
      HOME: home,
      XDG_DATA_HOME: home,
      APPDATA: home,
      VEXA_ANALYZER_PORT: String(analyzerPort),
      VEXA_API_PORT: String(apiPort),
      VEXA_TEST_DEBUGGING_PORT: String(debuggingPort),
    },
  });
  onTestFinished(() => void host.kill('SIGKILL'));
  const browser = await vi.waitFor(() => chromium.connectOverCDP(`http://127.0.0.1:${debuggingPort}`), SOON);
  const page = await vi.waitFor(async () => {
    const [page] = browser.contexts()[0]!.pages();
    expect(await page?.evaluate(() => document.querySelector('#app')?.hasChildNodes())).toBe(true);
    return page!;
  }, SOON);
  page.on('dialog', () => {}); // the host answers them
  return { host, browser, page };
}

/** A request of the page to the host. */
function ask<Answer>(page: Page, channel: string, ...args: unknown[]): Promise<Answer> {
  return page.evaluate(
    ([channel, args]) =>
      (globalThis as unknown as { api: { ipc: { invoke: (...args: unknown[]) => Promise<Answer> } } }).api.ipc.invoke(
        channel,
        ...args,
      ),
    [channel, args] as const,
  );
}

import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { type CDPSession, chromium, type Page } from 'playwright';
import type { Bench } from '../scripts/bench.mjs';
import { freePort } from '../test/processes';

/** Until every list of the window holds all that it may. */
const FILL_MS = 45_000;

/** How long rows are scrolled to count the drawn frames. */
const SCROLL_MS = 3000;

/** The event page of the running application while the bus gives all it can, with two tables open and a filter on. */
const bench: Bench = async ({ seconds = 60 }) => {
  const home = mkdtempSync(join(tmpdir(), 'bench-window-'));
  const application = await start(home);
  const { page } = application;
  try {
    const browser = await page.context().newCDPSession(page);
    await browser.send('Performance.enable');
    await openEvents(page);
    await press(page, 'Start monitor');
    await filterReads(page);
    await pause(FILL_MS);
    const fullFrames = await countFrames(page);
    const [heapBefore, before] = [await usedHeap(browser), await metrics(browser)];
    await pause(seconds * 1000);
    const after = await metrics(browser);
    const heapAfter = await usedHeap(browser);
    await press(page, 'Stop monitor');
    const idleFrames = await countFrames(page);
    const { shown, stored } = await exportEvents(page, home);
    return [
      {
        what: 'time in which the main thread is busy',
        ratio: (after.TaskDuration! - before.TaskDuration!) / (after.Timestamp! - before.Timestamp!),
        atMost: 0.5,
      },
      { what: 'frames drawn while scrolling, of those of an idle table', ratio: fullFrames / idleFrames, atLeast: 0.5 },
      { what: `memory after ${seconds} s, of that before`, ratio: heapAfter / heapBefore, atMost: 1.2 },
      { what: `stored events, of the ${shown} that the window has seen`, ratio: stored / shown, atLeast: 1, atMost: 1 },
    ];
  } finally {
    await application.end();
    rmSync(home, { recursive: true, maxRetries: 10 });
  }
};
export default bench;

async function start(home: string) {
  const [analyzerPort, apiPort, debuggingPort] = await Promise.all([freePort(), freePort(), freePort()]);
  const host = spawn(process.execPath, ['scripts/start.mjs'], {
    stdio: 'ignore',
    env: {
      ...process.env,
      ...{ HOME: home, XDG_DATA_HOME: home, APPDATA: home, DISPLAY: '', WAYLAND_DISPLAY: '' },
      VEXA_ANALYZER_PORT: String(analyzerPort),
      VEXA_API_PORT: String(apiPort),
      VEXA_TEST_DEBUGGING_PORT: String(debuggingPort),
      SIMULATED_BUS_EVENTS_PER_SECOND: 'full',
    },
  });
  const ended = once(host, 'exit');
  const page = await firstPage(debuggingPort);
  page.on('dialog', () => {}); // the host answers them
  await page.getByRole('navigation', { name: 'Pages' }).waitFor();
  const end = async () => {
    host.kill('SIGKILL'); // a capture leaves unsaved work, and nobody is here to answer
    await ended;
    await pause(1000); // the services notice it
  };
  return { page, end };
}

async function firstPage(debuggingPort: number): Promise<Page> {
  for (;;) {
    const browser = await chromium.connectOverCDP(`http://127.0.0.1:${debuggingPort}`).catch(() => undefined);
    const page = browser?.contexts()[0]?.pages()[0];
    if (page) return page;
    await browser?.close();
    await pause(50);
  }
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function chooseFile(page: Page, path: string) {
  await page.getByLabel('Name', { exact: true }).fill(path);
  await page.keyboard.press('Enter');
}

async function openEvents(page: Page) {
  await press(page, 'Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  await page.getByText('Monitor', { exact: true }).last().click();
  await press(page, 'Create Project');
  await chooseFile(page, 'doors');
  await press(page, 'Selected device');
  await page.getByRole('option', { name: 'Analyzer HP' }).click();
  await press(page, 'Connect to the selected device');
  await press(page, 'Events');
  await press(page, 'Select a network configuration file.');
  await chooseFile(page, resolve('extras/vxsdk/examples/network.json'));
  await press(page, 'SPI Tunnel');
}

async function filterReads(page: Page) {
  await page.getByRole('button', { name: 'Filter', exact: true }).first().click();
  await press(page, 'Access');
  await page.getByText('Read', { exact: true }).last().click();
}

/** Frames that the page draws while the user turns the wheel over the trace. */
async function countFrames(page: Page) {
  await page.getByRole('grid').first().hover();
  const frames = page.evaluate(
    (ms) =>
      new Promise<number>((done) => {
        const endMs = performance.now() + ms;
        let count = 0;
        const next = () => {
          if (performance.now() >= endMs) return done(count);
          count++;
          requestAnimationFrame(next);
        };
        requestAnimationFrame(next);
      }),
    SCROLL_MS,
  );
  for (let turn = 0; turn < SCROLL_MS / 100; turn++) {
    await page.mouse.wheel(0, turn % 10 < 5 ? -300 : 300);
    await pause(50);
  }
  await page.mouse.wheel(0, 1_000_000); // to the end, where the table follows again
  return frames;
}

async function metrics(browser: CDPSession) {
  const answer = await browser.send('Performance.getMetrics');
  return Object.fromEntries(answer.metrics.map(({ name, value }) => [name, value]));
}

async function usedHeap(browser: CDPSession) {
  await browser.send('HeapProfiler.collectGarbage');
  return (await metrics(browser)).JSHeapUsedSize!;
}

async function exportEvents(page: Page, folder: string) {
  await press(page, 'Event Traffic Summary');
  await press(page, 'Export the event traffic data.');
  await page.getByRole('textbox', { name: 'Export Directory' }).fill(folder);
  await press(page, 'Export');
  await page.getByText('Exported audio and event data').waitFor({ timeout: 300_000 });
  const file = readdirSync(folder).find((name) => name.endsWith('.csv'))!;
  const stored = readFileSync(join(folder, file), 'utf8').split('\n').length - 1;
  return { shown: Number(await page.locator('#statistics-num-events').textContent()), stored };
}

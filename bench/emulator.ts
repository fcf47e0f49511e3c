import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { Bench } from '../scripts/bench.mjs';
import { freePort } from '../test/processes';
import { startEmulator, startMonitor } from './audio';
import { OpenedWindow } from './opened/window';
import { startApplication } from './start';
import { chooseFile, press } from './window';

/** Until discovery is over and the monitor's table holds all that it may. */
const SETTLE_MS = 10_000;

/** Monitor and emulator at work while the bus gives all it can, with the emulator's registers and log on screen. */
const bench: Bench = async ({ seconds = 30 }) => {
  const folder = mkdtempSync(join(tmpdir(), 'bench-emulator-'));
  const debuggingPort = await freePort();
  const application = startApplication(folder, debuggingPort, {
    SIMULATED_BUS_EVENTS_PER_SECOND: 'full',
    VEXA_ANALYZER_PORT: String(await freePort()),
  });
  try {
    const opened = await OpenedWindow.open(debuggingPort, application);
    const { page } = opened;
    const network = resolve('extras/vxsdk/examples/network.json');
    await startMonitor(page, network);
    await page.getByRole('navigation', { name: 'Pages' }).getByText('Regs and Logs').click();
    await page.getByRole('combobox', { name: 'Select the emulated node position in the network' }).click();
    await page.getByRole('option', { name: 'Main' }).click();
    await press(page, 'Select a network configuration file.');
    await chooseFile(page, network);
    await startEmulator(page);
    await pause(SETTLE_MS);
    const busy = await opened.measure((counters) => counters.busyShare(seconds));
    return [{ what: 'busy time of the page with the log of an emulator at the full rate', ratio: busy, atMost: 0.5 }];
  } finally {
    application.kill('SIGKILL'); // the project has unsaved changes, and nobody is there to answer
    await pause(2000); // services and browser notice it
    rmSync(folder, { recursive: true, maxRetries: 10 });
  }
};
export default bench;

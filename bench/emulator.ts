import { resolve } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { Bench } from '../scripts/bench.mjs';
import { startEmulator, startMonitor } from './audio';
import { withApplication } from './opened/window';
import { chooseFile, press } from './window';

/** Until discovery is over and the monitor's table holds all that it may. */
const SETTLE_MS = 10_000;

/** Monitor and emulator at work while the bus gives all it can, with the emulator's registers and log on screen. */
const bench: Bench = ({ seconds = 30 }) =>
  withApplication({ SIMULATED_BUS_EVENTS_PER_SECOND: 'full' }, async (opened) => {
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
  });
export default bench;

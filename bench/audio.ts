import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright';
import { MAX_STREAMS_VEXA2 } from '~/shared/ui-constants';
import type { Bench } from '../scripts/bench.mjs';
import { withApplication } from './opened/window';
import { chooseFile, createProject, press } from './window';

/** The first polls after a change of the page are not what lasts. */
const SETTLE_MS = 2000;

/** Monitor and emulator at work on the network with the most streams, and their levels on screen. */
const bench: Bench = ({ seconds = 15 }) =>
  withApplication({}, async (opened, folder) => {
    const measure = async () => {
      await pause(SETTLE_MS);
      return opened.measure((counters) => counters.busyShare(seconds));
    };

    await startMonitor(opened.page, writeNetwork(folder));
    await opened.page.getByRole('navigation', { name: 'Pages' }).getByText('Audio').last().click();
    await startEmulator(opened.page);
    await openPage(opened.page, 'Home');
    const idle = await measure();
    await openPage(opened.page, 'Audio');
    const table = await measure();
    await press(opened.page, 'Vertical');
    await opened.page.getByText('Streams 0-23').first().waitFor();
    const bars = await measure();
    const what = (view: string) =>
      `busy time of the page with ${view} of ${MAX_STREAMS_VEXA2} streams, beyond that of Home`;
    return [
      { what: what('a table'), ratio: table - idle, atMost: 0.33 },
      { what: what('level bars'), ratio: bars - idle, atMost: 0.33 },
    ];
  });
export default bench;

const openPage = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Pages' }).getByText(name, { exact: true }).first().click();

/** In a project that has an emulator too. */
export async function startMonitor(page: Page, network: string) {
  await createProject(page, { hasEmulator: true });
  await openPage(page, 'Audio');
  await press(page, 'Select a network configuration file.');
  await chooseFile(page, network);
  await press(page, 'Start monitor');
}

export async function startEmulator(page: Page) {
  await press(page, 'Start emulator');
  await page.getByRole('button', { name: 'Stop emulator' }).waitFor();
}

/** Half of the streams go down the bus, half go up. */
function writeNetwork(folder: string) {
  const id = 'com.quellon.vexa.analyzer.networkDefinition';
  const nodes = Array.from({ length: 7 }, (_, node) => ({ name: `Node ${node}`, device: 'QN201' }));
  const streams = Array.from({ length: MAX_STREAMS_VEXA2 }, (_, index) => {
    const [name, subNode] = [`Stream ${index}`, index % (nodes.length - 1)];
    return index % 2 === 0
      ? { name, direction: 'down', source: -1, destinations: [subNode] }
      : { name, direction: 'up', source: subNode, destinations: [-1] };
  });
  const file = join(folder, 'network.json');
  writeFileSync(file, JSON.stringify({ $id: id, schema: { name: id, version: [0, 4] }, nodes, streams }));
  return file;
}

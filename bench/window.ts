import { createReadStream, readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { createInterface } from 'node:readline';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright';
import { io, type Socket } from 'socket.io-client';
import type { HubToClientEvents } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import type { Bench } from '../scripts/bench.mjs';
import { withApplication } from './opened/window';
import { median } from './start';

/** The newest events stay in the table. */
const TABLE_ROWS = 10_000;

/** Until the lists of the window hold all that they may, the slowest one for tunnels. */
const FILL_MS = 50_000;

const IDLE_SECONDS = 5;

const FRAMES_A_SECOND = 48_000;

/** The running application with two tables open and filters on, while the bus has some 28,500 events a second. */
const bench: Bench = ({ seconds = 60 }) =>
  withApplication({ SIMULATED_BUS_EVENTS_PER_SECOND: '50000' }, async (opened, folder, hubPort) => {
    await openTables(opened.page);
    const captured = recordFrames(hubPort);
    await press(opened.page, 'Start monitor');
    await filter(opened.page, 'Event Traffic', 'Access', 'Read', 'Write');
    await filter(opened.page, 'SPI Tunnel Events', 'Source', 'Owner', 'Responder');
    await pause(FILL_MS);

    const { busy, eventsPerSecond, heapGrowth } = await opened.measure(async (counters) => {
      const [heap, count] = [await counters.usedHeap(), captured.frames.length];
      const busy = await counters.busyShare(seconds);
      const eventsPerSecond = Math.round((captured.frames.length - count) / seconds);
      return { busy, eventsPerSecond, heapGrowth: (await counters.usedHeap()) / heap };
    });
    const behind = await secondsBehind(opened.page, captured.frames);
    const scrolled = await framesWhileScrolling(opened.page);

    await press(opened.page, 'Stop monitor');
    await pause(1000); // what is on its way arrives
    captured.hub.close();
    const scrolledIdle = await framesWhileScrolling(opened.page);
    const busyIdle = await opened.measure((counters) => counters.busyShare(IDLE_SECONDS));
    await opened.page.getByRole('button', { name: 'Clear all' }).first().click();
    const shown = await readTrace(opened.page);
    const exported = await exportTrace(opened.page, folder);
    return [
      { what: `busy time of the page at ${eventsPerSecond} bus events a second`, ratio: busy, atMost: 0.35 },
      { what: 'seconds that the trace is behind the bus', ratio: behind, atMost: 1 },
      { what: 'busy time of the page while nothing arrives', ratio: busyIdle, atMost: 0.05 },
      { what: 'frames while scrolling, of those without new events', ratio: scrolled / scrolledIdle, atLeast: 0.8 },
      { what: `memory of the page after ${seconds} s, of that before`, ratio: heapGrowth, atMost: 1.25 },
      {
        what: `events missing in the table, of the newest ${TABLE_ROWS}`,
        ratio: missing(captured.frames.slice(-TABLE_ROWS), shown),
        atMost: 0,
      },
      {
        what: `events missing in the export, of ${captured.frames.length}`,
        ratio: missing(captured.frames, exported),
        atMost: 0,
      },
    ];
  });
export default bench;

// ---------------------------------------------------------------------------------------------------- what a user does

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

export async function chooseFile(page: Page, path: string) {
  await page.getByLabel('Name', { exact: true }).fill(path);
  await page.keyboard.press('Enter');
}

/** For the monitor, with a connected analyzer. */
export async function createProject(page: Page, { hasEmulator = false } = {}) {
  await press(page, 'Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill('Doors');
  if (hasEmulator) await page.getByText('Emulator', { exact: true }).first().click();
  await page.getByText('Monitor', { exact: true }).last().click();
  await press(page, 'Create Project');
  await chooseFile(page, 'doors');
  await page.getByRole('combobox', { name: 'Selected device' }).click();
  await page.getByRole('option', { name: 'Simulated Vexa Analyzer HP' }).click();
  await press(page, 'Connect to the selected device');
}

async function openTables(page: Page) {
  await createProject(page);
  await press(page, 'Events');
  await press(page, 'Select a network configuration file.');
  await chooseFile(page, resolve('extras/vxsdk/examples/network.json'));
  await press(page, 'SPI Tunnel');
}

async function filter(page: Page, table: string, category: string, ...texts: string[]) {
  const panel = page.getByRole('tabpanel').filter({ hasText: table });
  await panel.getByRole('button', { name: 'Filter', exact: true }).first().click();
  await panel.getByRole('button', { name: category, exact: true }).click();
  for (const text of texts) await panel.getByText(text, { exact: true }).last().click();
}

/** Answers the frame numbers in the exported file. */
async function exportTrace(page: Page, folder: string) {
  await press(page, 'Export the event traffic data.');
  await page.getByRole('textbox', { name: 'Export Directory' }).fill(folder);
  await press(page, 'Export');
  await page.getByText('Exported audio and event data').waitFor({ timeout: 10 * 60_000 });
  const file = readdirSync(folder).find((name) => name.endsWith('.csv'))!;
  const frames: number[] = [];
  let column = -1;
  for await (const line of createInterface(createReadStream(join(folder, file)))) {
    const cells = line.split(',', 5);
    if (column < 0) column = cells.indexOf('frame');
    else frames.push(Number(cells[column]));
  }
  return frames;
}

// ----------------------------------------------------------------------------------------------------------- scrolling

/** Back from the end of the trace, and to it again. */
async function framesWhileScrolling(page: Page) {
  const browser = await page.context().newCDPSession(page);
  const { x, y } = (await page.getByRole('grid').first().boundingBox())!;
  const count = await page.evaluateHandle(() => {
    const counted = { frames: 0, isOver: false };
    const next = () => {
      counted.frames++;
      if (!counted.isOver) requestAnimationFrame(next); // each one is work, also for a page that does nothing else
    };
    requestAnimationFrame(next);
    return counted;
  });
  for (const yDistance of [3000, -3000]) {
    await browser.send('Input.synthesizeScrollGesture', {
      x: x + 200,
      y: y + 100,
      yDistance,
      speed: 1000,
      gestureSourceType: 'mouse',
    });
  }
  return count.evaluate((counted) => {
    counted.isOver = true;
    return counted.frames;
  });
}

// -------------------------------------------------------------------------------------------------------- completeness

/** Numbers of the bus frames that the events stand in: each event has its own. */
function recordFrames(hubPort: number) {
  const hub: Socket<HubToClientEvents> = io(`http://127.0.0.1:${hubPort}`);
  const frames: number[] = [];
  hub.on(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW, (events) => {
    for (const { frameNum } of events) frames.push(frameNum);
  });
  return { hub, frames };
}

/** The table draws only the rows in view. */
async function readTrace(page: Page) {
  await page.setViewportSize({ width: 1920, height: 5000 });
  return page.evaluate(async () => {
    const table = document.querySelector('[id^=events-traffic-table]')!;
    const viewport = table.querySelector('.ag-grid-viewport')!;
    const frames: number[] = [];
    for (viewport.scrollTop = 0; ; viewport.scrollTop += viewport.clientHeight / 2) {
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      for (const row of table.querySelectorAll('.ag-row')) {
        frames[Number(row.getAttribute('row-index'))] = Number(row.querySelector('[col-id=frame]')!.textContent);
      }
      if (viewport.scrollTop + viewport.clientHeight >= viewport.scrollHeight - 1) return frames;
    }
  });
}

async function secondsBehind(page: Page, captured: number[]) {
  const delays: number[] = [];
  for (let look = 0; look < 25; look++) {
    const shown = await page.evaluate(() =>
      [...document.querySelectorAll('[id^=events-traffic-table] .ag-cell[col-id=frame]')].map((cell) =>
        Number(cell.textContent),
      ),
    );
    delays.push((captured.at(-1)! - Math.max(...shown)) / FRAMES_A_SECOND);
    await pause(100);
  }
  return median(delays);
}

function missing(expected: number[], found: number[]) {
  const numbers = new Set(found);
  const lost = expected.filter((number) => !numbers.has(number)).length;
  return (lost + Math.abs(found.length - expected.length)) / expected.length;
}

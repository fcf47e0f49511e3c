import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium } from 'playwright';
import type { Bench } from '../scripts/bench.mjs';
import { findBrowser } from '../scripts/browser.mjs';
import { freePort } from '../test/processes';

const STARTS = 7;

/** After each service with a port of its own, so that it can settle. */
const FIXED_WAITS_MS = 2 * 500;

/**
 * From the command to a drawn page, against what no program of this build could save: a bare browser window and as many bare
 * Node processes, started in the same order. Both windows are invisible, and both know their profile from an earlier start.
 */
const bench: Bench = async () => {
  const folder = mkdtempSync(join(tmpdir(), 'bench-start-'));
  try {
    const times = { application: [] as number[], bare: [] as number[] };
    for (let start = 0; start <= STARTS; start++) {
      times.application.push(await timeOf((port) => startApplication(folder, port), '#app > *'));
      times.bare.push(await timeOf((port) => startBare(folder, port), 'main'));
    }
    const application = median(times.application.slice(1)) - FIXED_WAITS_MS;
    const bare = median(times.bare.slice(1));
    return [
      {
        what: `start, beyond its fixed waits, of that of bare processes (${Math.round(bare)} ms)`,
        ratio: application / bare,
        atMost: 2.3,
      },
    ];
  } finally {
    rmSync(folder, { recursive: true, maxRetries: 10 });
  }
};
export default bench;

async function timeOf(start: (debuggingPort: number) => ChildProcess | Promise<ChildProcess>, drawn: string) {
  const port = await freePort();
  const startMs = performance.now();
  const program = await start(port);
  const ended = once(program, 'exit');
  try {
    const browser = await connect(port, program);
    await browser.contexts()[0]!.pages()[0]!.waitForSelector(drawn);
    return performance.now() - startMs;
  } finally {
    program.kill();
    await ended;
  }
}

export async function connect(port: number, program: ChildProcess) {
  for (;;) {
    try {
      return await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
    } catch (error) {
      if (program.exitCode !== null) throw error;
      await pause(10); // asking all the time would slow down what is measured
    }
  }
}

/** Its first start also builds what is stale. */
export function startApplication(home: string, debuggingPort: number, settings: NodeJS.ProcessEnv = {}) {
  return spawn(process.execPath, ['scripts/start.mjs'], {
    stdio: 'ignore',
    env: {
      ...process.env,
      HOME: home,
      XDG_DATA_HOME: home,
      APPDATA: home,
      DISPLAY: '',
      WAYLAND_DISPLAY: '',
      VEXA_TEST_DEBUGGING_PORT: String(debuggingPort),
      ...settings,
    },
  });
}

/** The host, then service after service, the last one beside the browser. */
async function startBare(home: string, debuggingPort: number) {
  await runNode('');
  for (let service = 0; service < 2; service++) await runNode(SUPERVISOR);
  void runNode(SUPERVISOR);
  return startBrowser(home, debuggingPort);
}

/** Starts another process, and that is all. */
const SUPERVISOR = "require('node:child_process').spawnSync(process.execPath, ['-e', ''])";

function runNode(program: string) {
  return once(spawn(process.execPath, ['-e', program], { stdio: 'ignore' }), 'exit');
}

function startBrowser(home: string, debuggingPort: number) {
  const sandbox = process.getuid?.() === 0 ? ['--no-sandbox'] : []; // it refuses to set one up as root
  return spawn(
    findBrowser()!,
    [
      ...['--headless=new', '--no-first-run', ...sandbox, `--user-data-dir=${join(home, 'browser')}`],
      ...[`--remote-debugging-port=${debuggingPort}`, '--app=data:text/html,<main>Drawn</main>'],
    ],
    { stdio: 'ignore' },
  );
}

export function median(values: number[]) {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
}

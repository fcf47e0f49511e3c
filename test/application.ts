import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { stripVTControlCharacters } from 'node:util';
import { type Browser, chromium, type Page } from 'playwright';
import { expect, type TestContext, vi } from 'vitest';
import { afterOurEnd } from '~/node/after-end.fake';
import { freePort, hasSignals, isAlive } from './processes';

const root = join(import.meta.dirname, '..');

/** What is slow on a busy machine is not wrong. */
export const PATIENT = { timeout: 60_000, interval: 100 };

const LONGEST_QUIT_MS = 20_000;

const BROWSER_PAUSE_MS = 500;

/** By then all that belonged to a killed host has ended, and writes nothing into its user's folder any more. */
const LONGEST_DEATH_S = 15;

export type Application = Awaited<ReturnType<typeof startApplication>>;

// Told to end, Vitest leaves this process behind, which would first finish its test.
process.once('disconnect', () => process.kill(process.pid));

/** A user's folder, which goes with the test. */
export function makeHome({ onTestFinished }: TestContext) {
  const home = mkdtempSync(join(tmpdir(), 'vexa-application-'));
  const isGone = afterOurEnd(`for _ in $(seq ${LONGEST_DEATH_S}); do rm -rf "$1"; sleep 1; done`, home);
  onTestFinished(async () => {
    // A browser that is about to end still writes what it knows, and makes the folder anew for it.
    do {
      await vi.waitFor(() => rmSync(home, { recursive: true, force: true }), PATIENT);
      await setTimeout(BROWSER_PAUSE_MS);
    } while (existsSync(home));
    isGone();
  });
  return home;
}

/** Starts the built application for the user with this folder. It ends with the test, if the test has not ended it. */
export async function startApplication(
  home: string,
  { task, onTestFinished }: TestContext,
  environment: NodeJS.ProcessEnv = {},
) {
  const [analyzerPort, apiPort, debuggingPort] = await Promise.all([freePort(), freePort(), freePort()]);
  const host = spawnHost(home, {
    VEXA_ANALYZER_PORT: String(analyzerPort),
    VEXA_API_PORT: String(apiPort),
    VEXA_TEST_DEBUGGING_PORT: String(debuggingPort),
    ...environment,
  });
  const ended = once(host, 'exit');
  const output: string[] = [];
  for (const stream of [host.stdout, host.stderr]) stream.on('data', (text) => output.push(String(text)));
  let page: Page | undefined;
  onTestFinished(async () => {
    if (task.result?.state === 'fail') await describeFailure(task.name, page, output.join(''));
    await endApplication(host, ended, debuggingPort);
  });

  const browser = await vi.waitFor(() => chromium.connectOverCDP(`http://127.0.0.1:${debuggingPort}`), PATIENT);
  page = await vi.waitFor(() => {
    const [shown] = browser.contexts()[0]!.pages();
    expect(shown).toBeDefined();
    return shown!;
  }, PATIENT);
  page.setDefaultTimeout(PATIENT.timeout);
  page.on('dialog', () => {}); // the host answers them
  page.on('pageerror', ({ stack }) => output.push(`In the window: ${stack}\n`));
  await page.getByRole('navigation', { name: 'Pages' }).waitFor();
  const api = `http://127.0.0.1:${apiPort}`;
  const getLog = () => output.join('');
  /** In the log, where its words stay: the notice itself goes after seconds. */
  const findNotice = (text: RegExp) => vi.waitFor(() => expect(getLog()).toMatch(text), PATIENT);
  return { host, browser, page, ended, analyzerPort, api, getLog, findNotice, ...waysThrough(page) };
}

/** The application as it starts where there is no display. */
export function spawnHost(home: string, environment: NodeJS.ProcessEnv) {
  const host = spawn(process.execPath, [join(root, 'dist/host/main.js')], {
    env: {
      ...process.env,
      HOME: home,
      USERPROFILE: home,
      XDG_DATA_HOME: home,
      APPDATA: home,
      TMPDIR: home, // a killed browser leaves a folder there
      DISPLAY: '',
      WAYLAND_DISPLAY: '', // no window on the developer's desk
      ...environment,
    },
  });
  host.once('exit', afterOurEnd('kill -9 "$1"', host.pid!)); // its browser and services end with it
  return host;
}

/** With its browser, which would write into the folder that is to go. A host may have opened another one meanwhile. */
async function endApplication(host: ChildProcess, ended: Promise<unknown>, debuggingPort: number) {
  const browserPid = await chromium
    .connectOverCDP(`http://127.0.0.1:${debuggingPort}`, { timeout: 5_000 })
    .then((browser) => findBrowserProcess(browser, 'browser'))
    .catch(() => undefined);
  if (browserPid === undefined) {
    host.kill('SIGTERM'); // it alone can end a browser that does not answer
    await Promise.race([ended, setTimeout(LONGEST_QUIT_MS)]);
  }
  host.kill('SIGKILL');
  await ended;
  if (browserPid === undefined) return;
  try {
    process.kill(hasSignals ? -browserPid : browserPid, 'SIGKILL'); // with its helpers
  } catch {
    // It has ended with the host.
  }
  await vi.waitFor(() => expect(isAlive(browserPid)).toBe(false), PATIENT);
}

export async function findBrowserProcess(browser: Browser, type: 'browser' | 'GPU') {
  const { processInfo } = await (await browser.newBrowserCDPSession()).send('SystemInfo.getProcessInfo');
  return processInfo.find((found) => found.type === type)!.id;
}

/** What a user does in many places. */
function waysThrough(page: Page) {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  return {
    button,

    /** The last button of that name belongs to the dialog on top. */
    press: (name: string) => button(name).last().click(),

    /** Takes an option from a list. */
    async choose(list: string, option: string) {
      await page.getByRole('combobox', { name: list, exact: true }).click();
      await page.getByRole('option', { name: option }).click();
    },

    async chooseMenu(menu: string, item: string) {
      await page.getByRole('menuitem', { name: menu, exact: true }).click();
      await page.getByRole('menuitem').getByText(item, { exact: true }).click();
    },

    /** Answers a file dialog; the path starts at the folder that it shows. */
    async chooseFile(path: string) {
      await page.getByLabel('Name', { exact: true }).fill(path);
      await page.keyboard.press('Enter');
    },
  };
}

/** A new project with a monitor and an emulator, connected to the simulated analyzer that runs both at once. */
export async function openProject({ page, press, choose, chooseFile }: Application, name: string) {
  await press('Create Project');
  await page.getByRole('textbox', { name: 'Project name' }).fill(name);
  await page.getByText('Emulator', { exact: true }).first().click();
  await page.getByText('Monitor', { exact: true }).last().click();
  await press('Create Project');
  await chooseFile(name.toLowerCase());
  await choose('Selected device', 'Simulated Vexa Analyzer HP');
  await press('Connect to the selected device');
}

/** What the user saw last, in words and as a picture, and what the application said. */
async function describeFailure(test: string, page: Page | undefined, output: string) {
  const folder = join(root, '.cache/failed');
  const picture = join(folder, `${test.replace(/\W+/g, '-')}.png`);
  mkdirSync(folder, { recursive: true });
  await page?.screenshot({ path: picture, timeout: 5_000 }).catch(() => {});
  const seen = (await page?.ariaSnapshot({ timeout: 5_000 }).catch(String)) ?? 'no window';
  const said = stripVTControlCharacters(output).trim().split('\n').slice(-30).join('\n');
  console.log(`The window at the end of "${test}" (${picture}):
${seen.replace(/^ *- '?gridcell.*\n/gm, '')}
What the application said last:
${said}`);
}

import { type ChildProcess, spawn } from 'node:child_process';
import type { Readable, Writable } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { findBrowser } from '../../../scripts/browser.mjs';
import { removeTemporaryFolder, temporaryFolder } from './profiles';
import { BrowserConnection } from './protocol';

/** Tests connect to the window through this port. Never set it otherwise: it lets any program on this machine in. */
const testPort = process.env.VEXA_TEST_DEBUGGING_PORT;

/** Whether somebody may be looking at a headless window after all. */
export const isUnderTest = testPort !== undefined;

/** A browser that is new to a slow disk takes many seconds. */
const STARTS_WITHIN_MS = 45_000;
const CLOSES_WITHIN_MS = 5_000;
/** Helpers end right after the browser. One that hangs, as with a stuck graphics driver, would hold up a quit. */
const HELPERS_END_WITHIN_MS = 2_000;
/** Lines of the browser's own output that go into the text of a failed start. */
const LAST_WORDS = 3;

const SWITCHES = [
  '--remote-debugging-pipe',
  '--no-first-run',
  '--no-default-browser-check',
  '--hide-crash-restore-bubble',
  '--disable-sync',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-default-apps',
  '--disable-extensions',
  '--disable-domain-reliability',
  '--disable-search-engine-choice-screen',
  '--noerrdialogs', // on a full disk it would cover the window with a box about the user's profile
  '--disable-features=Translate,MediaRouter,OptimizationHints,msForceBrowserSignIn', // the last one is Edge's
  '--no-service-autorun',
  '--password-store=basic', // else the system may ask for the key ring's password
  '--use-mock-keychain',
  '--ozone-platform-hint=auto', // older browsers look for X11 alone
  '--class=vexa-analyzer-studio', // else taskbars put the window to those of the user's browser
  // A covered or minimized window keeps recording at full speed.
  '--disable-background-timer-throttling',
  '--disable-backgrounding-occluded-windows',
  '--disable-renderer-backgrounding',
];

export interface BrowserOptions {
  address: string;
  width: number;
  height: number;
  dark: boolean;
  headless: boolean;
  /** Without one the browser gets a folder that goes when it ends. */
  profile?: string;
}

export interface Browser {
  connection: BrowserConnection;
  /** Resolves when no process of it is left to wait for. True when it crashed or was killed, false when it closed. */
  ended: Promise<boolean>;
  close(): Promise<void>;
  kill(): void;
}

export class BrowserStartError extends Error {
  constructor(
    message: string,
    readonly reason: 'impossible' | 'noDisplay' | 'profileInUse' | 'other',
  ) {
    super(message);
  }
}

/** Companies set policies against such use of a browser for all their computers. */
export const refusedBrowser = () =>
  new BrowserStartError(
    `The administrator of this computer keeps programs from drawing a window with ${findBrowser()}, by the browser's policy ` +
      'RemoteDebuggingAllowed or DeveloperToolsAvailability. Name another browser in the environment variable ' +
      'VEXA_BROWSER, then start again.',
    'impossible',
  );

/** Starts a browser with one window that has neither tabs nor an address bar. */
export async function startBrowser(options: BrowserOptions): Promise<Browser> {
  const program = findBrowser();
  if (!program) {
    throw new BrowserStartError(
      'No browser was found to draw the window. Install Chromium, Google Chrome or Microsoft Edge, ' +
        'or name the program in the environment variable VEXA_BROWSER, then start again.',
      'impossible',
    );
  }
  const profile = options.profile ?? temporaryFolder();
  const child = spawn(program, [...SWITCHES, ...chosenSwitches(options, profile), `--app=${options.address}`], {
    stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'],
    // Before its first page, Linux fills the window in the colour of the desktop's theme.
    env: options.dark ? { ...process.env, GTK_THEME: 'Adwaita:dark' } : process.env,
    // A group of its own: an interrupt in the terminal must not take the window from under the user's unsaved work.
    // It ends with the host all the same, since the pipe closes.
    detached: process.platform !== 'win32',
  });
  const kill = () => killWithHelpers(child);
  process.once('exit', kill); // one that hangs does not notice the pipe
  const lastWords = keepLastWords(child);
  let isClosing = false;
  const ended = new Promise<void>((resolve) => {
    let late: NodeJS.Timeout | undefined;
    const end = () => {
      clearTimeout(late);
      resolve();
    };
    child.once('exit', () => {
      late = setTimeout(() => {
        kill();
        end();
      }, HELPERS_END_WITHIN_MS);
    });
    child.once('close', end);
    child.once('error', end);
  }).then(async () => {
    process.off('exit', kill);
    if (!options.profile) await removeTemporaryFolder(profile);
    return !isClosing && child.exitCode !== 0;
  });

  const connection = new BrowserConnection(child.stdio[3] as Writable, child.stdio[4] as Readable);
  const late = setTimeout(kill, STARTS_WITHIN_MS);
  const readRefusal = () => isRefusal(lastWords) && kill(); // a browser that refuses stays, and never answers
  child.stderr?.on('data', readRefusal);
  try {
    await connection.browser.send('Browser.getVersion');
  } catch {
    await ended;
    throw explainFailedStart(program, lastWords, child.exitCode, options.headless);
  } finally {
    clearTimeout(late);
    child.stderr?.off('data', readRefusal);
  }
  return {
    connection,
    ended,
    close() {
      isClosing = true;
      return close(child, connection, ended);
    },
    kill,
  };
}

function chosenSwitches({ width, height, dark, headless }: BrowserOptions, profile: string) {
  const switches = [`--user-data-dir=${profile}`, `--window-size=${width},${height}`];
  if (headless) switches.push('--headless=new');
  if (dark) switches.push('--force-dark-mode'); // the window's own frame
  if (testPort) switches.push(`--remote-debugging-port=${testPort}`);
  // Chromium refuses to run its sandbox as root, and shows a warning strip without the second switch.
  if (process.getuid?.() === 0) switches.push('--no-sandbox', '--test-type');
  // On Windows a browser may start itself anew, with fewer rights or without our settings, and lose the pipe.
  if (process.platform === 'win32') switches.push('--do-not-de-elevate', '--edge-skip-compat-layer-relaunch');
  return switches;
}

function killWithHelpers(child: ChildProcess) {
  try {
    if (process.platform === 'win32') child.kill('SIGKILL');
    else process.kill(-child.pid!, 'SIGKILL'); // the whole group
  } catch {
    // No process is left.
  }
}

async function close(child: ChildProcess, connection: BrowserConnection, ended: Promise<unknown>) {
  connection.browser.send('Browser.close').catch(() => {}); // it may have gone already
  const timeLimit = new AbortController();
  const late = wait(CLOSES_WITHIN_MS, 'late', { signal: timeLimit.signal }).catch(() => 'cancelled');
  if ((await Promise.race([ended, late])) === 'late') killWithHelpers(child);
  timeLimit.abort();
  await ended;
}

/** What the browser complained about, without the complaints of every start. */
function keepLastWords(child: ChildProcess) {
  const lines: string[] = [];
  child.stderr?.setEncoding('utf8').on('data', (text: string) => {
    lines.push(...text.split('\n').filter((line) => line.trim() && !/dbus|zygote/.test(line)));
    lines.splice(0, lines.length - 20);
  });
  child.on('error', (error) => lines.push(error.message));
  return lines;
}

const isRefusal = (lastWords: string[]) => /remote debugging is disallowed/i.test(lastWords.join('\n'));

function explainFailedStart(program: string, lastWords: string[], exitCode: number | null, headless: boolean) {
  const output = lastWords.join('\n');
  if (isRefusal(lastWords)) return refusedBrowser();
  if (
    !headless &&
    /missing x server|cannot open display|unable to open x display|ozone_platform|wayland display/i.test(output)
  ) {
    return new BrowserStartError('The display can not be opened.', 'noDisplay');
  }
  if (exitCode === 0 || /profile appears to be in use|process_singleton/i.test(output)) {
    return new BrowserStartError('Another browser uses the folder of this window.', 'profileInUse');
  }
  const advice = /no usable sandbox|setuid sandbox/i.test(output)
    ? 'The system keeps it from setting up its sandbox. Install the browser from the system’s own packages, ' +
      'or allow it unprivileged user namespaces.'
    : 'Start the browser on its own to see whether it works, or name another one in the environment variable VEXA_BROWSER.';
  return new BrowserStartError(
    `The browser that draws the window did not start (${program}). ${advice}\n${lastWords.slice(-LAST_WORDS).join('\n')}`,
    'other',
  );
}

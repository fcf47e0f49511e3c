/**
 * Brings a fresh checkout to the point where it runs: packages, a browser, built files.
 * It runs before anything is installed, so it stands on Node's built-ins alone.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { closeSync, existsSync, openSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import './node-version.cjs';
import { findBrowser, findNamedBrowser } from './browser.mjs';
import { root } from './root.mjs';
import { runToEnd } from './run.mjs';
import { inTurn } from './turn.mjs';

/** Each is written last, and says what the packages or the built files are made from. */
const INSTALLED = join(root, 'node_modules/.vexa-installed');
const BUILT = join(root, 'dist/.built-from');

const isWindows = process.platform === 'win32';

/** A likely reason for failures on Windows, where packages only say that "npm has a bug". */
const BLOCKED = isWindows
  ? '\nIf Smart App Control is on (Windows Security, "App & browser control"), it blocks programs without a signature, ' +
    'as some packages bring them. The application can only be built where it is off.'
  : '';

/** A new Debian installs its updates soon after the first start, and lets nobody else install anything meanwhile. */
const LONGEST_APT_WAIT_S = 600;
const APT_RETRY_S = 10;

/** @param {{ build?: boolean, tests?: boolean }} [options] `tests`: the tests run next */
export async function setUp({ build = true, tests = false } = {}) {
  checkFolder(tests);
  const { VEXA_BROWSER } = process.env;
  if (VEXA_BROWSER && !findNamedBrowser()) {
    console.log(`VEXA_BROWSER names no program that can be run: ${VEXA_BROWSER}. Looking for another browser.`);
  }
  const steps = [
    { isDone: isInstalled, run: installPackages },
    { isDone: findBrowser, run: installBrowser },
  ];
  if (build) steps.push({ isDone: isBuilt, run: buildApplication });
  if (steps.every(({ isDone }) => isDone())) return;
  await inTurn(async () => {
    for (const { isDone, run } of steps) if (!isDone()) await run();
  });
}

function checkFolder(tests) {
  const [sign] = /[#?*]/.exec(root) ?? [];
  if (sign) fail(`The application can't be built in ${root}, because of the "${sign}". Move it, then try again.`);
  const [testSign] = (tests && /['%]/.exec(root)) || [];
  if (testSign) fail(`The tests can't run in ${root}, because of the "${testSign}". Move it, then try again.`);
}

const isInstalled = () => isStamped(INSTALLED, fingerprintPackages());
const isBuilt = () => isStamped(BUILT, fingerprintSources());
const isStamped = (stamp, origin) => existsSync(stamp) && readFileSync(stamp, 'utf8') === origin;

async function installPackages() {
  const packages = fingerprintPackages();
  console.log('Installing packages. The first time takes a minute or two.');
  rmSync(INSTALLED, { force: true }); // an interrupt may come when half of the packages are gone
  // Settings of the user or the company may leave out what the build needs, and often forbid packages to run scripts.
  if (!(await npm('ci --ignore-scripts --include=dev --include=optional --no-audit --no-fund'))) {
    fail('The packages could not be installed. The lines above say why: npm needs its registry and writable folders.');
  }
  if (!(await opensDatabase('ignore'))) {
    console.log('Building the event database. This takes a minute or two.');
    const isRebuilt = await npm('rebuild better-sqlite3 --ignore-scripts=false');
    if (!isRebuilt || !(await opensDatabase('inherit'))) fail(explainDatabase());
  }
  writeFileSync(INSTALLED, packages);
}

async function npm(command) {
  const options = {
    shell: true, // Windows starts npm in no other way
    detached: !isWindows, // in a group of its own, which can be ended as a whole
    env: { ...process.env, ...ownHeaders() },
  };
  return (await runToEnd(`npm ${command}`, [], options, killWithHelpers)) === 0;
}

/** Interrupted, npm works on for up to a minute, and so do its compilers. The next set-up begins anew in any case. */
function killWithHelpers({ pid }) {
  if (isWindows) spawnSync('taskkill', ['/pid', `${pid}`, '/t', '/f']);
  else process.kill(-pid, 'SIGKILL');
}

/** In a process of its own, which may crash. */
async function opensDatabase(stdio) {
  const module = pathToFileURL(join(root, 'src/services/database/sqlite.mjs')).href;
  const program = `import Database from ${JSON.stringify(module)}; new Database(':memory:');`;
  return (await runToEnd(process.execPath, ['--input-type=module', '-e', program], { stdio })) === 0;
}

function explainDatabase() {
  const [sign] = /['"()$`]/.exec(root) ?? [];
  const cause = sign
    ? `It can't be built in ${root}, because of the "${sign}". Move the application, then try again.`
    : 'On Node.js 20, and on old systems, it needs github.com, where a ready build lies, or else Python 3, make and a ' +
      'C++ compiler, and nodejs.org if Node.js came without its headers.';
  return `The event database could not be built. ${cause}${BLOCKED}`;
}

/** Most installations of Node bring the headers that native packages are compiled with. Else those are downloaded. */
function ownHeaders() {
  const folder = dirname(dirname(process.execPath));
  return existsSync(join(folder, 'include/node/node.h')) && { npm_package_config_node_gyp_nodedir: folder };
}

async function installBrowser() {
  const isRoot = process.getuid?.() === 0;
  if (isRoot && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium, which draws the window.');
    await apt('update');
    await apt('install', '-y', 'chromium');
    if (findBrowser()) return;
  }
  fail(
    'No browser was found to draw the window. Install Chromium, Google Chrome or Microsoft Edge ' +
      '(on Debian and Ubuntu: sudo apt-get install chromium), or name one in VEXA_BROWSER, then try again.',
  );
}

/** Waits while another program installs something. apt can do so by itself, but not for all of its locks. */
async function apt(...args) {
  const errorFile = join(root, 'node_modules/.apt-errors');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive', LC_ALL: 'C' }; // its errors are read below
  for (let waitedS = 0; ; waitedS += APT_RETRY_S) {
    const output = openSync(errorFile, 'w');
    await runToEnd('apt-get', args, { stdio: ['inherit', 'inherit', output], env });
    closeSync(output);
    const errors = readFileSync(errorFile, 'utf8');
    const [lock] = /Could not get lock.*/.exec(errors) ?? [];
    if (!lock) {
      process.stderr.write(errors);
      return;
    }
    if (waitedS >= LONGEST_APT_WAIT_S) {
      fail(`Chromium can't be installed while another program installs something. Try again later. ${lock}`);
    }
    if (waitedS === 0) console.log(`Waiting until another program has finished its installation. ${lock}`);
    await setTimeout(APT_RETRY_S * 1000);
  }
}

async function buildApplication() {
  const sources = fingerprintSources(); // they may change meanwhile
  // In a process of its own, since the builders would stay in memory beside the application.
  const exitCode = await runToEnd(process.execPath, [join(root, 'scripts/build.mjs')]);
  if (exitCode !== 0) fail(`The application could not be built. The lines above say why.${BLOCKED}`);
  writeFileSync(BUILT, sources);
}

function fingerprintPackages() {
  return createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .update(process.versions.modules) // the native package is built for one version of Node
    .digest('hex');
}

function fingerprintSources() {
  const hash = createHash('sha256');
  const visit = (path) => {
    const entry = statSync(path);
    if (entry.isDirectory()) {
      for (const name of readdirSync(path).sort()) visit(join(path, name));
    } else {
      hash.update(`${path} ${entry.size} ${entry.mtimeMs}\n`);
    }
  };
  for (const path of ['src', 'scripts', 'assets', 'package-lock.json', 'vite.config.ts']) visit(join(root, path));
  return hash.digest('hex');
}

function fail(text) {
  console.error(`\n${text}`);
  process.exit(1);
}

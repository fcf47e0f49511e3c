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
import { findBrowser } from './browser.mjs';
import { root } from './root.mjs';
import { runToEnd } from './run.mjs';

const isWindows = process.platform === 'win32';

/** What the packages' own words for it, "npm has a bug", don't say. */
const BLOCKED = isWindows
  ? '\nIf Smart App Control is on (Windows Security, "App & browser control"), it blocks programs without a signature, ' +
    'as some packages bring them. The application can only be built where it is off.'
  : '';

/** A new Debian installs its updates soon after the first start, and lets nobody else install anything meanwhile. */
const LONGEST_APT_WAIT_S = 600;
const APT_RETRY_S = 10;

/** @param {{ build?: boolean }} [options] */
export async function setUp({ build = true } = {}) {
  checkFolder();
  await installPackages();
  await installBrowser();
  if (build) await buildWhenStale();
}

function checkFolder() {
  const [sign] = /[#?]/.exec(root) ?? [];
  if (sign) fail(`The application can't be built in ${root}, because of the "${sign}". Move it, then try again.`);
}

async function installPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .update(process.versions.modules) // the native package is built for one version of Node
    .digest('hex');
  const stamp = join(root, 'node_modules/.vexa-installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;

  console.log('Installing packages. The first time takes a minute or two.');
  rmSync(stamp, { force: true }); // an interrupt may come when half of the packages are gone
  // Settings of the user or the company may leave out what the build needs, and often forbid packages to run scripts.
  if (!(await npm('ci --ignore-scripts --include=dev --include=optional --no-audit --no-fund'))) {
    fail('The packages could not be installed. Check the connection to the npm registry, then try again.');
  }
  if (!opensDatabase('ignore')) {
    console.log('Building the event database. This takes a minute or two.');
    const isBuilt = await npm('rebuild better-sqlite3 --ignore-scripts=false');
    if (!isBuilt || !opensDatabase('inherit')) fail(explainDatabase());
  }
  writeFileSync(stamp, lock);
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
function opensDatabase(stdio) {
  const module = pathToFileURL(join(root, 'src/services/database/sqlite.mjs')).href;
  const program = `import Database from ${JSON.stringify(module)}; new Database(':memory:');`;
  return spawnSync(process.execPath, ['--input-type=module', '-e', program], { stdio }).status === 0;
}

function explainDatabase() {
  const cause = /[()]/.test(root)
    ? `It can't be built in ${root}, because of the parenthesis. Move the application, then try again.`
    : 'On Node.js 20, and on old systems, it needs github.com, where a ready build lies, or else Python 3, make and a ' +
      'C++ compiler.';
  return `The event database could not be built. ${cause}${BLOCKED}`;
}

/** Most installations of Node bring the headers that native packages are compiled with. Else those are downloaded. */
function ownHeaders() {
  const folder = dirname(dirname(process.execPath));
  return existsSync(join(folder, 'include/node/node.h')) && { npm_package_config_node_gyp_nodedir: folder };
}

async function installBrowser() {
  if (findBrowser()) return;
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

async function buildWhenStale() {
  const stamp = join(root, 'dist/.built-from');
  const sources = fingerprint(['src', 'scripts', 'assets', 'package-lock.json', 'vite.config.ts']);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;
  // In a process of its own, since the builders would stay in memory beside the application.
  const exitCode = await runToEnd(process.execPath, [join(root, 'scripts/build.mjs')]);
  if (exitCode !== 0) fail(`The application could not be built. The lines above say why.${BLOCKED}`);
  writeFileSync(stamp, sources);
}

function fingerprint(paths) {
  const hash = createHash('sha256');
  const visit = (path) => {
    const entry = statSync(path);
    if (entry.isDirectory()) {
      for (const name of readdirSync(path).sort()) visit(join(path, name));
    } else {
      hash.update(`${path} ${entry.size} ${entry.mtimeMs}\n`);
    }
  };
  for (const path of paths) visit(join(root, path));
  return hash.digest('hex');
}

function fail(text) {
  console.error(`\n${text}`);
  process.exit(1);
}

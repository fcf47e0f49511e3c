import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync, statSync, utimes, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { root } from './root.mjs';

/** Names the process that has the turn, which changes the file's time again and again, as a sign of life. */
const lock = join(root, '.cache/set-up.lock');
const SIGN_MS = 1000;

/** A killed command leaves the file behind, and gives no more signs. */
const MOST_MISSING_SIGNS = 5;

/** Runs `work` when no other command of this folder does: two set-ups at once delete each other's files. */
export async function inTurn(work) {
  await takeLock();
  const signs = setInterval(() => utimes(lock, new Date(), new Date(), () => {}), SIGN_MS);
  const end = () => {
    clearInterval(signs);
    rmSync(lock, { force: true });
  };
  process.once('exit', end);
  try {
    await work();
  } finally {
    process.off('exit', end);
    end();
  }
}

async function takeLock() {
  if (createLock()) return;
  console.log('Another command is setting up the application. Waiting until it has finished.');
  let lastSign;
  let missing = 0;
  do {
    const sign = findSign();
    missing = sign === lastSign ? missing + 1 : 0;
    lastSign = sign;
    if (missing === MOST_MISSING_SIGNS) {
      if (await resumed()) missing = 0;
      else if (findSign() === sign) rmSync(lock, { force: true }); // else another one has the turn by now
    }
    await setTimeout(SIGN_MS);
  } while (!createLock());
}

const findSign = () => statSync(lock, { throwIfNoEntry: false })?.mtimeMs;

/** Waits while the other command is suspended, as by Ctrl+Z: its npm works on. False when it wasn't suspended. */
async function resumed() {
  const pid = readFileSync(lock, 'utf8');
  const isSuspended = () => spawnSync('ps', ['-o', 'stat=', '-p', pid], { encoding: 'utf8' }).stdout?.startsWith('T');
  if (!isSuspended()) return false;
  console.log(`The other command, process ${pid}, is suspended. Continue or end it.`);
  while (isSuspended()) await setTimeout(SIGN_MS);
  return true;
}

function createLock() {
  try {
    mkdirSync(dirname(lock), { recursive: true });
    writeFileSync(lock, `${process.pid}`, { flag: 'wx' });
  } catch (error) {
    return error.code !== 'EEXIST'; // where nothing can be written, the set-up itself says so
  }
  return true;
}

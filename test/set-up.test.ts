import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { hasSignals, isAlive, SOON } from './processes';

vi.setConfig({ testTimeout: 2 * SOON.timeout });

/** A project whose packages come from this npm. */
function makeProject(npm: string) {
  const folder = mkdtempSync(join(tmpdir(), 'vexa-setup-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  cpSync(join(import.meta.dirname, '../scripts'), join(folder, 'scripts'), { recursive: true });
  writeFileSync(join(folder, 'package-lock.json'), '{}');
  writeFileSync(join(folder, 'npm'), `#!/bin/sh\n${npm}`, { mode: 0o755 });
  mkdirSync(join(folder, 'src/services/database'), { recursive: true });
  writeFileSync(join(folder, 'src/services/database/sqlite.mjs'), 'export default class {}');
  const startSetUp = () => {
    const setUp = spawn(process.execPath, [join(folder, 'scripts/check.mjs')], {
      env: { ...process.env, PATH: folder + delimiter + process.env.PATH },
    });
    let output = '';
    for (const stream of [setUp.stdout, setUp.stderr]) stream.on('data', (text) => (output += text));
    const findOutput = (text: RegExp) => vi.waitFor(() => text.exec(output)!.slice(1), SOON);
    return { setUp, ended: once(setUp, 'exit'), findOutput, readOutput: () => output };
  };
  return { folder, startSetUp };
}

/** Works on when it is interrupted, as npm does, and has started a program that does the same. */
const STUBBORN_NPM = `
trap '' INT TERM HUP
sleep 60 &
echo "pids $$ $!"
wait
`;

it.skipIf(!hasSignals).each([
  { signal: 'SIGINT', exitCode: 130 },
  { signal: 'SIGTERM', exitCode: 143 },
  { signal: 'SIGHUP', exitCode: 129 },
] as const)('leaves no npm behind that would disturb the next start, at $signal', async ({ signal, exitCode }) => {
  const { setUp, ended, findOutput, readOutput } = makeProject(STUBBORN_NPM).startSetUp();
  const pids = (await findOutput(/pids (\d+) (\d+)/)).map(Number);
  setUp.kill(signal);
  expect(await ended).toEqual([exitCode, null]);
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), SOON);
  expect(readOutput()).not.toContain('registry');
});

/** Small containers come without. */
const hasPs = !spawnSync('ps').error;

const WAITING_NPM = `
until [ -e may-end ]; do sleep 0.1; done
mkdir -p node_modules
echo installed
`;

it
  .skipIf(!hasSignals)
  .each([
    { end: 'has set up everything', isKilled: false },
    { end: 'was killed', isKilled: true },
    ...(hasPs ? [{ end: 'was resumed and has set up everything', isKilled: false, isSuspended: true }] : []),
  ])('lets a second command wait until the first one $end', async ({ isKilled, isSuspended }) => {
  const { folder, startSetUp } = makeProject(WAITING_NPM);
  const first = startSetUp();
  await first.findOutput(/Installing/);
  const second = startSetUp();
  await second.findOutput(/Another command is setting up the application/);
  if (isKilled) first.setUp.kill('SIGKILL');
  if (isSuspended) {
    first.setUp.kill('SIGSTOP');
    await second.findOutput(new RegExp(`process ${first.setUp.pid}, is suspended`));
    first.setUp.kill('SIGCONT');
  }
  writeFileSync(join(folder, 'may-end'), '');
  await second.ended;
  expect(second.readOutput().includes('installed')).toBe(isKilled);
});

/** The first one that looks is slow to learn that the killed command isn't suspended. */
const SLOW_PS = `#!/bin/sh
mkdir "$0-is-asked" && sleep 4
`;

it.skipIf(!hasSignals)('lets those who wait for a killed command begin one after the other', async () => {
  const { folder, startSetUp } = makeProject('sleep 8; mkdir -p node_modules; echo installed');
  writeFileSync(join(folder, 'ps'), SLOW_PS, { mode: 0o755 });
  const first = startSetUp();
  await first.findOutput(/Installing/);
  const others = [startSetUp(), startSetUp()];
  for (const { findOutput } of others) await findOutput(/Another command is setting up the application/);
  first.setUp.kill('SIGKILL');
  await Promise.all(others.map(({ ended }) => ended));
  expect(others.filter(({ readOutput }) => readOutput().includes('installed'))).toHaveLength(1);
});

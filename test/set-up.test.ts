import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { hasSignals, isAlive, SOON } from './processes';

/** Works on when it is interrupted, as npm does, and has started a program that does the same. */
const NPM = `#!/bin/sh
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
  const folder = mkdtempSync(join(tmpdir(), 'vexa-setup-'));
  try {
    cpSync(join(import.meta.dirname, '../scripts'), join(folder, 'scripts'), { recursive: true });
    writeFileSync(join(folder, 'package-lock.json'), '{}');
    writeFileSync(join(folder, 'npm'), NPM, { mode: 0o755 });
    const setUp = spawn(process.execPath, [join(folder, 'scripts/check.mjs')], {
      env: { ...process.env, PATH: folder + delimiter + process.env.PATH },
    });
    let output = '';
    for (const stream of [setUp.stdout, setUp.stderr]) stream.on('data', (text) => (output += text));
    const pids = await vi.waitFor(() => /pids (\d+) (\d+)/.exec(output)!.slice(1).map(Number), 15_000);
    setUp.kill(signal);
    expect(await once(setUp, 'exit')).toEqual([exitCode, null]);
    await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), SOON);
    expect(output).not.toContain('registry');
  } finally {
    rmSync(folder, { recursive: true });
  }
});

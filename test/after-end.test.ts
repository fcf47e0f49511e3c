import { spawnSync } from 'node:child_process';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, it, vi } from 'vitest';
import { bundle } from './bundle';
import { hasSignals } from './processes';

it('cleans up behind a killed process, but for what that has called off', async ({ skip, onTestFinished }) => {
  skip(!hasSignals, 'needs signals');
  const module = await bundle('../src/node/after-end.fake.ts');
  const folder = mkdtempSync(join(tmpdir(), 'after-end-'));
  onTestFinished(() => {
    for (const each of [dirname(module), folder]) rmSync(each, { recursive: true });
  });
  const program = `
    import { afterOurEnd } from '${pathToFileURL(module)}';
    afterOurEnd('touch "$1"', 'called off')();
    afterOurEnd('sleep 0.1; touch "$1"', 'cleaned up');
    process.kill(process.pid, 'SIGKILL');`;
  spawnSync(process.execPath, ['--input-type=module', '-e', program], { cwd: folder });
  await vi.waitFor(() => expect(readdirSync(folder)).toEqual(['cleaned up']), 10_000);
});

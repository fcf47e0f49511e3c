/** Everything that has to hold before a change lands. With arguments: only the tests that they name. */
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { root } from './root.mjs';
import { setUp } from './setup.mjs';

const only = process.argv.slice(2);
setUp();
if (only.length === 0) {
  run('@biomejs/biome/bin/biome', 'check', '--diagnostic-level=warn', '--error-on-warnings');
  run('typescript/bin/tsc', '-p', 'tsconfig.json');
  run('typescript/bin/tsc', '-p', 'tsconfig.page.json');
}
run('vitest/vitest.mjs', 'run', ...only);

function run(program, ...args) {
  const result = spawnSync(process.execPath, [join(root, 'node_modules', program), ...args], {
    cwd: root,
    stdio: 'inherit',
  });
  if (result.status !== 0) process.exit(result.status ?? 1);
}

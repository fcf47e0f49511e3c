/** Lint and types. */
import { join } from 'node:path';
import { root } from './root.mjs';
import { run, runToEnd } from './run.mjs';
import { setUp } from './setup.mjs';

await setUp({ build: false });
const linter = join(root, 'node_modules/@biomejs/biome/bin/biome');
const exitCode = await runToEnd(process.execPath, [linter, 'check', '--diagnostic-level=warn', '--error-on-warnings']);
if (exitCode !== 0) {
  console.error('To mend formatting and imports: npx biome check --write');
  process.exit(1);
}
await run('typescript/bin/tsc', '-p', 'tsconfig.json');
await run('typescript/bin/tsc', '-p', 'tsconfig.page.json');

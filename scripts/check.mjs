/** Lint and types. */
import { run } from './run.mjs';
import { setUp } from './setup.mjs';

await setUp({ build: false });
await run('@biomejs/biome/bin/biome', 'check', '--diagnostic-level=warn', '--error-on-warnings');
await run('typescript/bin/tsc', '-p', 'tsconfig.json');
await run('typescript/bin/tsc', '-p', 'tsconfig.page.json');

/** Lint and types. */
import { run } from './run.mjs';
import { setUp } from './setup.mjs';

setUp({ build: false });
run('@biomejs/biome/bin/biome', 'check', '--diagnostic-level=warn', '--error-on-warnings');
run('typescript/bin/tsc', '-p', 'tsconfig.json');
run('typescript/bin/tsc', '-p', 'tsconfig.page.json');

/** Everything that has to hold before a change lands. With arguments: only the tests that they name. */
import { endWithNpm, run } from './run.mjs';
import { setUp } from './setup.mjs';

const only = process.argv.slice(2);
endWithNpm();
await setUp({ tests: true });
if (only.length === 0) await import('./check.mjs');
await run('vitest/vitest.mjs', 'run', ...only);

import module from 'node:module';
import { join } from 'node:path';
import { root } from './root.mjs';
import { endWithNpm } from './run.mjs';
import { setUp } from './setup.mjs';

endWithNpm();
await setUp();
// Newer versions of Node keep what they have compiled for the next start. The services find the folder by themselves.
process.env.NODE_COMPILE_CACHE ??= join(root, '.cache/compiled');
module.enableCompileCache?.(process.env.NODE_COMPILE_CACHE);
// The host runs in this very process, so that an interrupt or an end of the terminal reaches it directly.
await import('../dist/host/main.js');

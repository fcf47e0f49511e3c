import module from 'node:module';
import { join } from 'node:path';
import { root } from './root.mjs';
import { setUp } from './setup.mjs';

setUp();
endWithNpm();
// Newer versions of Node keep what they have compiled for the next start. The services find the folder by themselves.
process.env.NODE_COMPILE_CACHE ??= join(root, '.cache/compiled');
module.enableCompileCache?.(process.env.NODE_COMPILE_CACHE);
// The host runs in this very process, so that an interrupt or an end of the terminal reaches it directly.
await import('../dist/host/main.js');

/** Told to end, npm ends only the shell between the two of us. */
function endWithNpm() {
  if (!process.env.npm_lifecycle_event) return;
  const shell = process.ppid;
  const timer = setInterval(() => {
    if (process.ppid === shell) return;
    clearInterval(timer);
    process.kill(process.pid, 'SIGTERM');
  }, 1000);
  timer.unref();
}

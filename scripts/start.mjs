import { setUp } from './setup.mjs';

await setUp();
// The host runs in this very process, so that an interrupt or an end of the terminal reaches it directly.
await import('../dist/host/main.js');

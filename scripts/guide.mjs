/** Takes the pictures of the User Guide anew, from the running application. */
import { startVitest } from 'vitest/node';
import { root } from './root.mjs';
import { setUp } from './setup.mjs';

await setUp({ tests: true });
const options = {
  root,
  config: false,
  watch: false,
  include: ['test/guide.ts'],
  testTimeout: 240_000,
};
const vitest = await startVitest('test', [], options, { resolve: { tsconfigPaths: true } });
await vitest.close();

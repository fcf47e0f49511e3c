import { createRequire } from 'node:module';

const load = createRequire(import.meta.url);

/** Version 13 brings ready programs along. Where they don't run, as on Node 20, the set-up has built version 12. */
function loadDatabase() {
  try {
    load.resolve('better-sqlite3/build/Release/better_sqlite3.node');
    return load('better-sqlite3');
  } catch {
    return load('better-sqlite3-13');
  }
}

export default loadDatabase();

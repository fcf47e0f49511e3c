import { mkdirSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { hostname, tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { partitionFolder } from './profiles';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-profiles-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

it.skipIf(process.platform === 'win32').each([
  { whose: 'this computer', lock: `${hostname()}-4711`, isOurs: true },
  { whose: 'another computer', lock: 'elsewhere-4711', isOurs: false },
  { whose: 'a computer with a similar name', lock: `${hostname()}-2-4711`, isOurs: false },
])('knows whether the lock of $whose keeps the browser from its folder', ({ lock, isOurs }) => {
  const own = join(folder, 'window/vexa-1885');
  mkdirSync(own, { recursive: true });
  symlinkSync(lock, join(own, 'SingletonLock'));
  expect(partitionFolder(folder, 'persist:vexa-1885')).toBe(isOurs ? own : undefined);
});

import { mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs';
import { hostname, tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { partitionFolder, removeLeftFolders, temporaryFolder } from './profiles';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-profiles-'));
});
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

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

it('removes what killed runs have left, and nothing of another computer', () => {
  for (const name of ['TMPDIR', 'TEMP']) vi.stubEnv(name, folder);
  const own = basename(temporaryFolder());
  const ownerless = (computer: string) => own.replace(String(process.pid), '99999999').replace(hostname(), computer);
  for (const computer of [hostname(), 'elsewhere']) mkdirSync(join(folder, ownerless(computer)));
  removeLeftFolders();
  expect(readdirSync(folder).sort()).toEqual([own, ownerless('elsewhere')].sort());
});

it.skipIf(process.platform === 'win32')('leaves the folders of other users alone', () => {
  vi.stubEnv('TMPDIR', folder);
  mkdirSync(join(folder, `vexa-window-99999999-${hostname()}-x`));
  const getUser = vi.spyOn(process, 'getuid').mockReturnValue(process.getuid!() + 1);
  removeLeftFolders();
  expect(readdirSync(folder)).toHaveLength(1);
  getUser.mockRestore();
  removeLeftFolders();
  expect(readdirSync(folder)).toEqual([]);
});

import { execFileSync } from 'node:child_process';
import { closeSync, constants, mkdtempSync, openSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { open } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { makeSilentFolder } from './silent-folder.fake';
import { findFile, onceFree, readUserFile, replaceFile } from './user-files';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-files-'));
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  rmSync(folder, { recursive: true });
});

it.skipIf(process.platform === 'win32')('waits for no pipe and for no folder that does not answer', async () => {
  const path = join(folder, 'bus.vexaproj');
  execFileSync('mkfifo', [path, `${path}.${process.pid}.new`]); // nobody is at their other end
  await expect(readUserFile(path)).rejects.toThrow(`${path} is not a file.`);
  await expect(replaceFile(path, 'new')).rejects.toThrow(`${path} is not a file.`);
  rmSync(path);
  await expect(replaceFile(path, 'new', 100)).rejects.toThrow(`The folder ${folder} does not answer.`);
  await expect(replaceFile(path, 'new')).rejects.toThrow('does not answer'); // not asked again while it is silent
  const draft = openSync(`${path}.${process.pid}.new`, constants.O_RDONLY | constants.O_NONBLOCK);
  await vi.waitFor(() => expect(readdirSync(folder)).toEqual([])); // the waiting thread has gone on
  closeSync(draft);
  await replaceFile(path, 'new');
  expect((await readUserFile(path)).toString()).toBe('new');
});

it('does not take the time in which the computer has slept for the silence of a folder', async () => {
  const path = join(folder, 'bus.vexaproj');
  writeFileSync(path, 'old');
  const reading = readUserFile(path, { longestWaitMs: 2_000 });
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 2_500); // nothing runs, and timers fall due
  expect((await reading).toString()).toBe('old');
});

it('has a file on the disk before it takes the place of the old one', async () => {
  const path = join(folder, 'bus.vexaproj');
  writeFileSync(path, 'old');
  const file = await open(path);
  const found: string[] = [];
  vi.spyOn(Object.getPrototypeOf(file), 'sync').mockImplementation(async () => {
    found.push(readFileSync(path, 'utf8'));
  });
  await replaceFile(path, 'new');
  await file.close();
  expect(found).toEqual(['old', 'new']); // the second time for its name
});

it.skipIf(process.platform === 'win32')('says in words why a file could not be written', async () => {
  await expect(replaceFile(join(folder, 'x'.repeat(300)), 'new')).rejects.toThrow(/^The name is too long.$/);
});

it('goes on with other folders while one never answers, whatever is asked of it', async (test) => {
  const silent = join(folder, 'silent');
  const answers = makeSilentFolder(silent);
  test.skip(!answers, 'needs the right to mount');
  const ask = () => Promise.all(['a', 'b', 'c', 'd', 'e', 'f'].map((name) => findFile(join(silent, name), 100)));
  try {
    expect(await ask()).toEqual(Array(6).fill(undefined));
    await ask();
    await replaceFile(join(folder, 'bus.vexaproj'), 'new');
  } finally {
    answers!();
  }
});

it.each([
  { system: 'win32', code: 'EPERM', isHeld: true },
  { system: 'win32', code: 'ENOENT', isHeld: false },
  { system: 'linux', code: 'EPERM', isHeld: false },
  { system: 'linux', code: 'EBUSY', isHeld: true },
])('takes a file with $code on $system for held by another program: $isHeld', async ({ system, code, isHeld }) => {
  vi.stubGlobal('process', Object.create(process, { platform: { value: system } }));
  const rename = vi.fn(async () => {});
  for (const _ of [1, 2]) rename.mockRejectedValueOnce(Object.assign(new Error(code), { code }));
  const result = onceFree(rename);
  if (isHeld) await result;
  else await expect(result).rejects.toThrow(code);
  expect(rename).toHaveBeenCalledTimes(isHeld ? 3 : 1);
});

import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, type TestContext } from 'vitest';
import { OpenFile, OutputFile } from './open-file';
import { makeFailingFolder } from './silent-folder.fake';
import { findFile } from './user-files';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-open-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/** A folder on a server, which the test lets fall silent and ends. */
function mountServer({ skip }: TestContext) {
  const silent = join(folder, 'silent');
  const server = makeFailingFolder(silent) ?? skip('needs the right to mount');
  return { silent, server };
}

it('holds nobody when a folder falls silent under a file that is being written', async (test) => {
  const { silent, server } = mountServer(test);
  try {
    const output = new OutputFile(join(silent, 'bus.dat'), 'w');
    await output.opened;
    await server.fallSilent();
    output.write('1'); // comes back at once
    const others = ['b', 'c', 'd', 'e', 'f'].map((name) => OpenFile.open(join(silent, name), 'w'));
    expect(await Promise.allSettled(others)).toEqual(Array(5).fill(expect.objectContaining({ status: 'rejected' })));

    const other = new OutputFile(join(folder, 'other.dat'), 'w');
    other.write('2');
    await other.end();
    await expect(output.end()).rejects.toThrow(`The folder ${silent} does not answer.`);
  } finally {
    await server.end();
  }
});

it('loses nothing to a short break of the server', async (test) => {
  const { silent, server } = mountServer(test);
  try {
    const output = new OutputFile(join(silent, 'bus.dat'), 'w');
    await output.opened;
    await server.fallSilent();
    output.write('12');
    await expect(OpenFile.open(join(silent, 'bus.dat'), 'r')).rejects.toThrow('does not answer');
    output.write('34');
    server.answerAgain();
    await output.end();
    expect((await findFile(join(silent, 'bus.dat')))?.size).toBe(4);
  } finally {
    await server.end();
  }
});

it('has everything in the file in order once it has ended', async () => {
  const path = join(folder, 'bus.dat');
  const first = new OutputFile(path, 'w');
  for (let line = 0; line < 50; line++) first.write(`${line}\n`);
  const second = new OutputFile(path, 'a', first.end());
  second.write('end');
  await second.end();
  expect(readFileSync(path, 'utf8')).toBe(`${Array.from({ length: 50 }, (_, line) => `${line}\n`).join('')}end`);
});

it.skipIf(process.platform === 'win32')('waits for no pipe', async () => {
  const path = join(folder, 'pipe');
  execFileSync('mkfifo', [path]); // nobody is at its other end
  await expect(OpenFile.open(path, 'w')).rejects.toThrow('is a pipe');
});

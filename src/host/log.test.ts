/*
 * Checks `HostLog` and `LogFile` on real files in a temporary folder that is made for each test
 * and removed after it. Lines reach the disk some time after they are logged, so a test either
 * polls with `vi.waitFor` or ends the log before it reads.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HostLog, type LogLevel } from './log';
import { LogFile } from './log-file';
import { Settings } from './settings';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vexa-log-'));
  vi.stubEnv('VEXA_ANALYZER_PORT', '5007');
  // winston's console output writes to this stream directly, so a spy on `console.log` would not
  // keep the lines out of the test's output.
  vi.spyOn((console as unknown as { _stdout: NodeJS.WriteStream })._stdout, 'write').mockReturnValue(true);
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

const read = (file: string) => readFileSync(join(folder, file), 'utf8');
const UI_LOG = 'vexa-analyzer-studio-5007-ui.txt';

it('changes to the file of the port once that is final, and to the folder of the preferences', async () => {
  const settings = new Settings(folder);
  const log = new HostLog(settings, folder);
  log.info('dropped');
  log.getPreferencesAndSetupLogger();
  log.info('starting');
  settings.write('preferences', { tracingLogDirectory: join(folder, 'a/b') });
  log.portHasBeenChosen();
  log.info('running');
  // The pattern spans the whole file: the line from before the port was final must not be in it.
  await vi.waitFor(() => expect(read(`a/b/${UI_LOG}`)).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d \[info\] running\n$/));
  expect(read('vexa-analyzer-studio-startup-log-ui.txt')).toMatch(/\[info\] starting\n$/);

  writeFileSync(join(folder, 'file'), '');
  // Neither folder can be made, as one lies below a plain file and the other in `/proc`. The log
  // then falls back to the default folder but keeps the port's file name.
  for (const impossible of [join(folder, 'file/c'), ...(process.platform === 'linux' ? ['/proc/none/c'] : [])]) {
    log.setupLogger({ tracingLogDirectory: impossible });
  }
  log.info('still here');
  await vi.waitFor(() => expect(read(UI_LOG)).toContain('still here'));
});

it.each<[tracingLevel: number | undefined, written: LogLevel[]]>([
  [undefined, ['error', 'warn', 'info', 'verbose', 'debug']],
  [0, []],
  [2, ['error', 'warn']],
  [4, ['error', 'warn', 'info', 'verbose']],
  [9, ['error', 'warn', 'info', 'verbose', 'debug', 'silly']],
])('writes at tracing level %s: %s', async (tracingLevel, written) => {
  const log = new HostLog(new Settings(folder), folder);
  log.setupLogger({ tracingLevel });
  for (const level of ['error', 'warn', 'info', 'verbose', 'debug', 'silly'] as const) log.write(level, 'text');
  await log.end();
  // At level 0 no file is ever created, so the folder is read as it is and gives an empty text.
  const text = readdirSync(folder).map(read).join('');
  expect([...text.matchAll(/\[(\w+)\]/g)].map(([, level]) => level)).toEqual(written);
});

// Writes 32 MB, which takes its time on a busy disk.
it('keeps the five newest files without losing a line between them', { timeout: 30_000 }, async () => {
  const file = new LogFile(join(folder, UI_LOG));
  const filler = 'x'.repeat(1_000_000);
  for (let line = 0; line < 32; line++) {
    const writing = new Promise((resolve) => file.write(`${line} ${filler}\n`, resolve));
    if (line % 8 === 7) await writing; // all at once they could take a busy disk longer than a log waits for its folder
  }
  await new Promise<void>((resolve) => void file.end(resolve));
  // Oldest first, so that the line numbers rise across the files when these are read one after
  // another.
  const files = ['.4', '.3', '.2', '.1', ''].map((number) => UI_LOG.replace('.txt', `${number}.txt`));
  expect(readdirSync(folder).sort()).toEqual([...files].sort());
  const numbers = files.flatMap((name) => read(name).trimEnd().split('\n')).map((line) => Number.parseInt(line, 10));
  // A line has about 1,000,004 bytes, so five fit into 5,242,880 and a sixth changes the file. Of
  // 32 lines, 30 and 31 are in the newest file and 10 to 29 in the four numbered ones; 0 to 9 went
  // with the files that were removed.
  expect(numbers).toEqual(Array.from({ length: 22 }, (_, index) => index + 10));
});

import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, it, vi } from 'vitest';
import { createShell } from '.';

/** What browsers do where a company's policy keeps programs from driving them. */
const REFUSALS = {
  RemoteDebuggingAllowed: `
    console.error('DevTools remote debugging is disallowed by the system admin.');
    setInterval(() => {}, 1000);`,
  DeveloperToolsAvailability: `
    const { createReadStream, writeSync } = require('node:fs');
    createReadStream('', { fd: 3, encoding: 'utf8' }).on('end', () => process.exit()).on('data', (text) => {
      for (const { id, method } of text.split('\\0').filter(Boolean).map((each) => JSON.parse(each))) {
        if (method === 'Browser.close') process.exit();
        const result = { product: 'Browser/1', targetInfos: [{ type: 'page', targetId: '1' }] };
        const answer = method === 'Target.attachToTarget' ? { error: { message: 'Not allowed' } } : { result };
        writeSync(4, JSON.stringify({ id, ...answer }) + '\\0');
      }
    });`,
};

afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

it.skipIf(process.platform === 'win32').each(Object.entries(REFUSALS))(
  'says what is in the way where %s forbids the window, and tries no box',
  async (policy, program) => {
    const folder = mkdtempSync(join(tmpdir(), 'vexa-refused-'));
    const browser = join(folder, 'browser');
    writeFileSync(browser, `#!${process.execPath}\n${program}`, { mode: 0o755 });
    mkdirSync(join(folder, 'page'));
    writeFileSync(join(folder, 'page/index.html'), '');
    vi.stubEnv('VEXA_BROWSER', browser);
    vi.stubEnv('DISPLAY', ':1');
    const complaint = vi.spyOn(console, 'error').mockReturnValue();
    const shell = await createShell({
      name: 'Tested',
      version: '1.0.0',
      appPath: folder,
      installed: false,
      dataFolder: folder,
      pageFolder: join(folder, 'page'),
      bridgeScript: '',
      icon: '',
      exit() {},
    });
    const opening = shell.createWindow({ title: '', width: 1, height: 1, minWidth: 1, partition: 'persist:1' });
    await expect(opening).rejects.toThrow(new RegExp(`${browser}.* ${policy}.*VEXA_BROWSER`));
    await shell.errorBox('Error', 'Refused');
    expect(complaint.mock.calls).toEqual([['Error\nRefused']]);
    await shell.quit();
    rmSync(folder, { recursive: true });
  },
);

import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, expect, it, vi } from 'vitest';
import { findBrowser } from './browser.mjs';

const home = mkdtempSync(join(tmpdir(), 'vexa-browser-'));
afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
  rmSync(home, { recursive: true });
});

it("finds a browser among the user's own applications on macOS, and one that is named by its folder or lies on PATH", () => {
  vi.stubGlobal('process', Object.create(process, { platform: { value: 'darwin' } }));
  for (const name of ['HOME', 'USERPROFILE']) vi.stubEnv(name, home);
  vi.stubEnv('PATH', '');
  vi.stubEnv('VEXA_BROWSER', '');
  const install = (name: string) => {
    const program = join(home, `Applications/${name}.app/Contents/MacOS/${name}`);
    mkdirSync(dirname(program), { recursive: true });
    writeFileSync(program, '', { mode: 0o755 });
    return program;
  };
  const chromium = install('Chromium');
  const other = install('Other Browser');
  expect(findBrowser()).toBe(chromium);
  vi.stubEnv('PATH', dirname(other));
  for (const name of [join(home, 'Applications/Other Browser.app/'), 'Other Browser']) {
    vi.stubEnv('VEXA_BROWSER', name);
    expect(findBrowser()).toBe(other);
  }
});

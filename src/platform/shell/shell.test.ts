import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'esbuild';
import { type Browser, chromium, type Page } from 'playwright';
import { Server } from 'socket.io';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { MenuItemOptions, Shell, ShellWindow } from './interface';
import { PageLink } from './page-link';
import type { Session } from './protocol';

/** What the application's page finds; used inside `page.evaluate`. */
declare const api: {
  ipc: Record<'invoke' | 'send' | 'on' | 'once' | 'removeListener', (channel: string, ...args: unknown[]) => unknown>;
  fs: Record<'exists' | 'readFileContent' | 'writeFileContent' | 'removeFile', (...args: unknown[]) => unknown>;
  myEnv: Record<string, string>;
  socket: { connected: boolean };
};

/** As on a busy machine: the application's page takes a while, and meanwhile the browser's first one is complete. */
vi.mock('node:http', async (importOriginal) => {
  const http = await importOriginal<typeof import('node:http')>();
  const createServer = (answer: RequestListener) =>
    http.createServer((request, response) => {
      setTimeout(answer, request.url === '/' ? 300 : 0, request, response);
    });
  return { ...http, createServer };
});

const folder = mkdtempSync(join(tmpdir(), 'shell-test-'));
const exit = vi.fn();
const saved = vi.fn();
let hub: Server;
let shell: Shell;
let window: ShellWindow;
let browser: Browser;
let page: Page;

const MENU: MenuItemOptions[] = [
  {
    label: 'File',
    submenu: [
      { label: 'Save', id: 'save', accelerator: 'CmdOrCtrl+S', enabled: false, click: saved },
      { label: 'Other', click: () => {} },
    ],
  },
  { label: 'Edit', submenu: [{ role: 'cut' }, { role: 'paste' }] },
];

beforeAll(async () => {
  vi.stubEnv('VEXA_TEST_DEBUGGING_PORT', '0'); // the browser takes a free one
  vi.stubEnv('VEXA_API_PORT', '1886');
  hub = new Server(0);
  await once(hub.httpServer, 'listening');
  vi.stubEnv('VEXA_ANALYZER_PORT', String((hub.httpServer.address() as AddressInfo).port));
  vi.stubEnv('DISPLAY', ''); // no window on the developer's desk
  vi.stubEnv('WAYLAND_DISPLAY', '');
  const { createShell } = await import('.');
  await build({
    entryPoints: [join(import.meta.dirname, 'page/bridge.ts')],
    outfile: join(folder, 'bridge.js'),
    bundle: true,
    format: 'iife',
  });
  mkdirSync(join(folder, 'page'));
  writeFileSync(join(folder, 'page/index.html'), '<!doctype html><title>Page</title><input id="field" value="text">');
  shell = await createShell({
    name: 'Tested',
    version: '1.0.0',
    appPath: folder,
    installed: false,
    dataFolder: folder,
    pageFolder: join(folder, 'page'),
    bridgeScript: join(folder, 'bridge.js'),
    icon: join(folder, 'none.png'),
    exit,
  });
  shell.setMenu(MENU);
  bringFirstPageLate();
  window = await shell.createWindow({
    title: 'Tested',
    width: 1200,
    height: 700,
    minWidth: 952,
    partition: 'persist:1',
  });
  await window.load();
  const [port] = readFileSync(join(folder, 'window/1/DevToolsActivePort'), 'utf8').split('\n');
  browser = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  page = browser.contexts()[0]!.pages()[0]!;
  page.on('dialog', () => {}); // left to the shell
}, 60_000);

afterAll(async () => {
  await shell.quit();
  await hub.close();
  rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
});

beforeEach(() => saved.mockClear());

it('carries requests, failures and messages between page and host', async () => {
  shell.handle('echo', (_page, ...args) => args);
  shell.handle('refuse', () => {
    throw new Error('Invalid project path.');
  });
  shell.handle('tell-first', (sender) => {
    sender.send('told', 'first');
    return 'then the answer';
  });
  const seen = await page.evaluate(async () => {
    const heard: unknown[] = [];
    const listener = (_event: unknown, text: unknown) => heard.push(text);
    api.ipc.on('told', listener);
    heard.push(await api.ipc.invoke('tell-first'));
    api.ipc.removeListener('told', listener);
    heard.push(await api.ipc.invoke('tell-first'));
    return {
      heard,
      echo: await api.ipc.invoke('echo', undefined, { list: [1, true] }, ''),
      refusal: await (api.ipc.invoke('refuse') as Promise<unknown>).catch((error: Error) => error.message),
      environment: [api.myEnv.VEXA_API_PORT, api.myEnv.SUPPORT_ALL_PMS],
      globals: Object.keys(globalThis).filter((name) => name.startsWith('host-')),
    };
  });
  expect(seen).toEqual({
    heard: ['first', 'then the answer', 'then the answer'],
    echo: [null, { list: [1, true] }, ''],
    refusal: 'Invalid project path.',
    environment: ['1886', ''],
    globals: [],
  });
});

it('stays with the hub when the computer loses its network', async () => {
  const isConnected = () => page.evaluate(() => api.socket.connected);
  await expect.poll(isConnected).toBe(true);
  await page.evaluate(() => dispatchEvent(new Event('offline')));
  expect(await isConnected()).toBe(true);
});

it('answers file calls before they return', async () => {
  const path = join(folder, 'file.txt');
  const seen = await page.evaluate(async (file) => {
    const { fs } = api;
    fs.writeFileContent(file, '\uFEFFgrün', {});
    const text = fs.readFileContent(file, 'utf8');
    fs.writeFileContent(file, new Uint8Array([0, 255, 128]), {});
    const bytes = Array.from(fs.readFileContent(file) as Uint8Array);
    const existed = fs.exists(file);
    const failure = await new Promise((done) => void fs.removeFile(file, done));
    let refusal = '';
    try {
      fs.readFileContent(file, 'utf8');
    } catch (error) {
      refusal = (error as Error).message;
    }
    return { text, bytes, existed, failure, exists: fs.exists(file), refusal };
  }, path);
  expect(seen).toMatchObject({ text: 'grün', bytes: [0, 255, 128], existed: true, exists: false });
  expect(seen.failure).toBeUndefined();
  expect(seen.refusal).toBe(`There is no ${path}.`);
});

it('runs menu items by shortcut and by click, once they are enabled', async () => {
  await page.keyboard.press('Control+s');
  const item = shell.menu()[0]!.submenu![0]!;
  item.enabled = true;
  await page.getByText('File', { exact: true }).click();
  await page.getByText('Save').click();
  await expect.poll(() => saved.mock.calls.length).toBe(1);
  await page.keyboard.press('Control+s');
  await expect.poll(() => saved.mock.calls.length).toBe(2);
});

it('edits the focused field from the menu', async () => {
  const field = page.locator('#field');
  await field.selectText();
  await page.getByText('Edit', { exact: true }).click();
  await page.getByText('Cut').click();
  await expect.poll(() => field.inputValue()).toBe('');
  for (const _ of [1, 2]) {
    await page.getByText('Edit', { exact: true }).click();
    await page.getByText('Paste').click();
  }
  await expect.poll(() => field.inputValue()).toBe('texttext');
});

it('lets the page copy texts also once the user was asked for the microphone', async () => {
  const copy = () => navigator.clipboard.writeText('copied').then(() => 'done', String);
  await page.bringToFront();
  expect(await page.evaluate(copy)).toBe('done');
  vi.stubGlobal('process', Object.create(process, { platform: { value: 'darwin' } }));
  expect(await shell.askMicrophone().finally(() => vi.unstubAllGlobals())).toBe(false); // there is none
  expect(await page.evaluate(copy)).toBe('done');
});

it('saves where the user says, and asks before it replaces a file', async () => {
  writeFileSync(join(folder, 'old.vexaproj'), '');
  const filters = [{ name: 'Projects', extensions: ['vexaproj'] }];
  const chosen = shell.saveDialog(window, { defaultPath: join(folder, 'old.vexaproj'), filters });
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await page.getByLabel('Name', { exact: true }).fill('new');
  await page.keyboard.press('Enter');
  expect(await chosen).toBe(join(folder, 'new.vexaproj'));
});

it('stays open until the host closes it, and tells a reload from a close', async () => {
  const wantsToClose = vi.fn();
  window.on('close', wantsToClose);
  const answer = shell.messageBox(window, { message: 'Save?', buttons: ['Yes', 'No'], cancelId: 1 });
  const tools = await page.context().newCDPSession(page);
  for (const reload of [() => page.evaluate(() => location.reload()), () => tools.send('Page.reload')]) {
    await Promise.all([page.waitForEvent('load'), reload()]);
    await page.getByText('Save?').waitFor(); // an open question outlives the reload
  }
  expect(wantsToClose).not.toHaveBeenCalled();
  await page.keyboard.press('Escape');
  expect(await answer).toEqual({ response: 1 });

  await page.close({ runBeforeUnload: true });
  await expect.poll(() => wantsToClose.mock.calls.length).toBe(1);
  expect(window.alive()).toBe(true);
  expect(await page.evaluate(() => history.length)).toBe(1); // a mouse's "back" button leads nowhere
});

it('runs the quit hooks in order, then closes the window and ends', async () => {
  const steps: string[] = [];
  const chosen = shell.saveDialog(window, {});
  await page.getByLabel('Name', { exact: true }).waitFor();
  shell.onBeforeQuit(async () => {
    steps.push(`first, window ${window.alive()}, file ${await chosen}`);
    throw new Error('does not stop the others');
  });
  shell.onBeforeQuit(() => void steps.push('second'));
  shell.onBeforeQuit(() => void steps.push('removed'))();
  const complaint = vi.spyOn(console, 'error').mockReturnValue();
  await Promise.all([shell.quit(3), shell.quit()]);
  expect(steps).toEqual(['first, window true, file undefined', 'second']);
  expect(complaint).toHaveBeenCalledOnce();
  expect(window.alive()).toBe(false);
  expect(exit.mock.calls).toEqual([[3]]);
});

/** As on a busy machine: the browser's first page comes when the application's is already being asked for. */
function bringFirstPageLate() {
  const { install } = PageLink.prototype;
  vi.spyOn(PageLink.prototype, 'install').mockImplementation(async function (this: PageLink, bridge) {
    await install.call(this, bridge);
    const { session } = this as unknown as { session: Session };
    const hasCome = new Promise((resolve) => session.on('Page.frameNavigated', resolve));
    await Promise.all([hasCome, session.send('Page.reload')]);
  });
}

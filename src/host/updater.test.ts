import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FakeShell } from '~/platform/shell/shell.fake';
import { MainWindow } from './main-window';
import { type FeedEntry, Updater, type UpdaterTools } from './updater';

const { publicKey, privateKey } = generateKeyPairSync('ed25519');
const INSTALLER = 'the new version';

let folder: string;
let host: FakeShell;
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {}); // the log may be on its way still when its folder goes
  folder = mkdtempSync(join(tmpdir(), 'vexa-update-'));
  host = new FakeShell();
});
afterEach(() => rmSync(folder, { recursive: true, maxRetries: 5 }));

function release(version: string, changes: Partial<FeedEntry> = {}): FeedEntry {
  const sha512 = createHash('sha512').update(INSTALLER).digest('hex');
  const signature = sign(null, Buffer.from(`${version} ${sha512}`), privateKey).toString('base64');
  return { version, path: 'setup.bin', sha512, signature, ...changes };
}

async function createUpdater(entry: FeedEntry, tools: Partial<UpdaterTools> = {}) {
  const mainWindow = new MainWindow(host.shell);
  await mainWindow.create();
  return new Updater({
    shell: host.shell,
    mainWindow,
    log: { info() {} },
    folder,
    feed: 'https://updates.example/studio/',
    publicKey: publicKey.export({ type: 'spki', format: 'pem' }).toString(),
    fetch: async (address) =>
      String(address).endsWith('.json')
        ? Response.json(entry)
        : new Response(INSTALLER, { headers: { 'content-length': String(INSTALLER.length) } }),
    ...tools,
  });
}

it('checks, downloads and installs a genuine update', async () => {
  const entry = release('1.10.0'); // newer than 1.2.0
  const updater = await createUpdater(entry);
  await updater.check();
  await updater.download();
  expect(host.sent).toEqual([
    ['update-app-checking'],
    ['update-app-available', entry],
    ['update-app-downloading', { percent: 100 }],
    ['update-app-downloaded', entry],
  ]);
  await updater.quitAndInstall();
  const installer = join(folder, 'updates/setup.bin');
  await vi.waitFor(() => expect(host.opened).toEqual([installer]));

  vi.spyOn(host.shell, 'openPath').mockResolvedValue('No program opens it.');
  await updater.quitAndInstall();
  await vi.waitFor(() => expect(host.errors).toEqual([`No program opens it. The update lies in ${installer}.`]));
  await vi.waitFor(() => expect(host.quitHooks.size).toBe(0)); // else a later quit would install it too

  writeFileSync(installer, 'changed on the disk');
  await expect(updater.quitAndInstall()).rejects.toThrow('not genuine');
});

it.each([
  { flaw: 'another content', changes: { sha512: createHash('sha512').update('other').digest('hex') } },
  { flaw: 'the signature of an older release', changes: { signature: release('1.1.0').signature } },
  { flaw: 'another site', changes: { path: 'https://elsewhere.example/setup.bin' } },
])('refuses an update with $flaw', async ({ changes }) => {
  const updater = await createUpdater(release('2.0.0', changes));
  await updater.check();
  await expect(updater.download()).rejects.toThrow();
  expect(host.sent.at(-1)).toEqual(['update-app-not-error', expect.any(String)]);
  await expect(updater.quitAndInstall()).rejects.toThrow('No update has been downloaded.');
  expect(host.opened).toEqual([]);
});

it.each([
  { version: '1.2.0', message: 'There are currently no updates available.' },
  { version: '1.1.9', message: 'There are currently no updates available.' },
  {
    version: '1.3.0',
    message: 'A newer version (1.3.0) has been found. You can update to this version from the Home tab.',
  },
  { version: 'no version', message: undefined },
])('answers the menu for version $version', async ({ version, message }) => {
  const item = { enabled: true } as Parameters<Updater['checkForUpdates']>[0] & object;
  const checking = (await createUpdater(release(version))).checkForUpdates(item);
  expect(item.enabled).toBe(false);
  await checking;
  expect(item.enabled).toBe(true);
  expect(host.boxes.map((box) => box.message)).toEqual(message ? [message] : []);
  expect(existsSync(join(folder, 'updates'))).toBe(false);
});

it('tells the menu that there is no feed, and takes that for no error', async () => {
  const updater = await createUpdater(release('1.3.0'), { feed: undefined });
  await updater.checkForUpdates(undefined);
  expect(host.boxes.map((box) => box.message)).toEqual(['No update feed is set for this build.']);
  expect(host.sent).toEqual([]);
});

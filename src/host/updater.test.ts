import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import { existsSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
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
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true, maxRetries: 5 });
});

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

/** Also what has not been received whole. */
function findInstallers() {
  const updates = join(folder, 'updates');
  return readdirSync(updates, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('setup.bin'))
    .map((name) => join(updates, name));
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
  const [installer] = findInstallers();
  expect(host.opened).toEqual([installer]);

  vi.spyOn(host.shell, 'openPath').mockResolvedValue('No program opens it.');
  await updater.quitAndInstall();
  expect(host.errors).toEqual([`No program opens it. The update lies in ${installer}.`]);
  expect(host.quitHooks.size).toBe(0); // else a later quit would install it too

  writeFileSync(installer!, 'changed on the disk');
  await expect(updater.quitAndInstall()).rejects.toThrow('not genuine');
  expect(host.sent.at(-1)).toEqual(['update-app-not-error', expect.any(String), false]);
  await updater.check();
  expect(host.sent.at(-1)).toEqual(['update-app-available', entry]); // to be downloaded again
});

it('keeps what it has downloaded until the feed offers something newer', async () => {
  const entry = release('1.10.0');
  const updater = await createUpdater(entry);
  await updater.check();
  await updater.download();
  await updater.check();
  expect(host.sent.slice(-2)).toEqual([['update-app-checking'], ['update-app-downloaded', entry]]);

  entry.version = 'unreadable';
  await expect(updater.check()).rejects.toThrow();
  expect(host.sent.slice(-2)).toEqual([
    ['update-app-not-error', expect.any(String), true],
    ['update-app-downloaded', release('1.10.0')],
  ]);

  Object.assign(entry, release('1.11.0'));
  await updater.check();
  expect(host.sent.at(-1)).toEqual(['update-app-available', entry]);
});

it('starts the installer once, however often it is asked to, and only when the user lets the application quit', async () => {
  const updater = await createUpdater(release('1.10.0'));
  await updater.check();
  await updater.download();
  host.shell.onBeforeQuit(vi.fn().mockResolvedValueOnce(false));
  const installTwice = () => Promise.all([updater.quitAndInstall(), updater.quitAndInstall()]);
  await installTwice();
  expect(host.opened).toEqual([]);
  await installTwice();
  expect(host.opened).toEqual(findInstallers());
});

it.each([
  { change: 'exchanged', run: (installer: string) => writeFileSync(installer, 'other'), problem: /not genuine/ },
  { change: 'removed', run: (installer: string) => rmSync(installer), problem: /There is no .*setup.bin/ },
])('opens no installer that was $change while the application quits', async ({ run, problem }) => {
  const updater = await createUpdater(release('1.10.0'));
  await updater.check();
  await updater.download();
  host.shell.onBeforeQuit(() => run(findInstallers()[0]!));
  await updater.quitAndInstall();
  expect(host.opened).toEqual([]);
  expect(host.errors).toEqual([expect.stringMatching(problem)]);
});

it('leaves the download of another running copy alone, and keeps none of its own that failed or is old', async () => {
  const entry = release('1.10.0');
  const breakingOff = async (address: unknown) =>
    String(address).endsWith('.json')
      ? Response.json(entry)
      : new Response(new ReadableStream({ pull: (stream) => stream.error(new Error('The connection was lost.')) }));
  const first = await createUpdater(entry);
  const second = await createUpdater(entry, { fetch: breakingOff });
  const download = async (updater: Updater, port: string) => {
    vi.stubEnv('VEXA_ANALYZER_PORT', port);
    await updater.check();
    await updater.download();
  };
  await download(first, '5006');
  await expect(download(second, '5007')).rejects.toThrow('The connection was lost.');
  await expect(second.quitAndInstall()).rejects.toThrow('No update has been downloaded.');
  await first.quitAndInstall();
  expect(host.opened).toEqual(findInstallers());

  entry.path = 'newer-setup.bin';
  await download(first, '5006');
  expect(findInstallers()).toEqual([expect.stringMatching(/newer-setup.bin$/)]);
});

it.each([
  {
    flaw: 'another content',
    changes: { sha512: createHash('sha512').update('other').digest('hex') },
    isFeedAtFault: false,
  },
  {
    flaw: 'the signature of an older release',
    changes: { signature: release('1.1.0').signature },
    isFeedAtFault: false,
  },
  { flaw: 'a file that the disk refuses', changes: { path: 'x'.repeat(300) }, isFeedAtFault: false },
  { flaw: 'another site', changes: { path: 'https://elsewhere.example/setup.bin' }, isFeedAtFault: true },
  { flaw: 'no signature', changes: { signature: undefined }, isFeedAtFault: true },
])('refuses an update with $flaw', async ({ changes, isFeedAtFault }) => {
  const updater = await createUpdater(release('2.0.0', changes));
  await updater.check();
  expect(host.sent.at(-1)).toEqual(['update-app-available', expect.anything()]);
  await expect(updater.download()).rejects.toThrow();
  expect(host.sent.at(-1)).toEqual(['update-app-not-error', expect.any(String), isFeedAtFault]);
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

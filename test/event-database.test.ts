import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import {
  closeSync,
  mkdtempSync,
  openSync,
  readdirSync,
  readFileSync,
  rmSync,
  statfsSync,
  statSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { Server, type Socket } from 'socket.io';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, type TestContext, vi } from 'vitest';
import { FORMER_STATE_VARIABLE, type ServiceProcessMessage } from '~/node/supervisor';
import { feedDatabase } from '~/services/analyzer/database-feed';
import { copyDatabase, openDatabaseFile } from '~/services/database/database-file';
import Database from '~/services/database/sqlite.mjs';
import { AnalyzerType, FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import { NO_ROOM } from '~/shared/event-storage';
import type { ClientToHubEvents, HubToClientEvents } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import { bundle } from './bundle';
import { SOON } from './processes';
import { mountSmallDisk } from './small-disk';

const PAGE_BYTES = 4096;
const DISK_BYTES = 200_000_000;
vi.setConfig({ testTimeout: 2 * SOON.timeout });

let program: string;
let folder: string;
let file: string;
let hub: Server<ClientToHubEvents, HubToClientEvents>;
let client: Socket<ClientToHubEvents, HubToClientEvents>;
let service: ChildProcess;
let worker: number;
let state: string;
let notices: string[];

beforeAll(async () => {
  program = await bundle('../src/services/database/main.ts');
});
afterAll(() => rmSync(dirname(program), { recursive: true }));

beforeEach(async () => {
  notices = [];
  folder = mkdtempSync(join(tmpdir(), 'event-database-'));
  file = join(folder, 'events.sqlite');
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  hub = new Server(server);
  feedDatabase(hub, 300_000);
  const port = String((server.address() as AddressInfo).port);
  // One folder for each system's place of a user's data.
  vi.stubEnv('VEXA_ANALYZER_PORT', port);
  await startService();
  hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, file);
});

async function startService(formerState?: string) {
  const env = { ...process.env, XDG_DATA_HOME: folder, APPDATA: folder, HOME: folder };
  service = fork(program, {
    env: { ...env, [FORMER_STATE_VARIABLE]: formerState },
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  });
  service.on('message', (message: ServiceProcessMessage) => {
    if (message.type === 'WORKER_PID') worker = message.pid;
    if (message.type === 'STATE') state = message.state;
    if (message.type === 'NOTICE') notices.push(message.text);
  });
  [client] = await once(hub, 'connection');
}

afterEach(async () => {
  await quit();
  await hub.close();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

/** Puts the file on a disk of its own, which has gone again when this is over. */
async function withSmallDisk({ skip }: TestContext, bytes: number, use: (disk: string) => Promise<void>) {
  const disk = join(folder, 'disk');
  const unmount = mountSmallDisk(disk, bytes);
  skip(!unmount, 'needs the right to mount');
  file = join(disk, 'events.sqlite');
  try {
    await use(disk);
  } finally {
    unmount!();
  }
}

async function quit() {
  if (service.exitCode !== null) return;
  service.send({ cmd: 'quit', code: false });
  await once(service, 'exit');
}

/** Events with the next numbers, as the hub broadcasts them. */
function broadcast(first: number, count: number) {
  const events = Array.from({ length: count }, (_, index) => ({ eventType: 'Node', frameNum: first + index }));
  hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW, events as RawMonitorEvent[]);
}

function storedNumbers() {
  const database = new Database(file, { fileMustExist: true });
  try {
    expect(database.pragma('integrity_check', { simple: true })).toBe('ok');
    return database.prepare('SELECT frameNum FROM Events ORDER BY rowid').pluck().all() as number[];
  } finally {
    database.close();
  }
}

const numbers = (count: number) => Array.from({ length: count }, (_, number) => number);

async function exportEvents() {
  hub.emit(
    ipcMessage.DATABASE_CONTENT_EVENT_EXPORT,
    { fileExportDirectory: folder, fileExportFormat: '.json' } as Preferences,
    'Bus',
    FunctionId.BusMonitor,
    NetworkType.Vexa_10,
    AnalyzerType.VexaA_10,
    PersonalityModule.PM1,
  );
  return once(client, ipcMessage.DATABASE_CONTENT_EXPORT_EVENT_RESULT);
}

/** Completes when the database has received all that was sent until now, or has no room for it. */
async function arrival() {
  const { VexaA_10 } = AnalyzerType;
  hub.emit(ipcMessage.DATABASE_CONTENT_LOG_EXPORT, {} as Preferences, 'Bus', FunctionId.Emulator1, VexaA_10);
  await once(client, ipcMessage.DATABASE_CONTENT_EXPORT_LOG_RESULT); // there is no log, which is said at once
}

it('stores, exports and clears what the hub broadcasts', async () => {
  broadcast(0, 1000);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success']);
  const [name] = readdirSync(folder).filter((entry) => entry.endsWith('.json'));
  const { events } = JSON.parse(readFileSync(join(folder, name!), 'utf8'));
  expect(events.map(({ frame }: { frame: number }) => frame)).toEqual(numbers(1000));

  hub.emit(ipcMessage.DATABASE_CONTENT_EVENT_DELETE);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Failure', 'Database is empty.']);
});

it('goes on where a dead one was, and says what that has cost', async () => {
  broadcast(0, 1000);
  await exportEvents();
  await vi.waitFor(() => expect(JSON.parse(state)).toEqual({ file, exports: [], unfinishedFiles: [] }), SOON);
  process.kill(worker, 'SIGKILL');
  await once(client, 'disconnect');
  await quit();

  const exports = [['DATABASE_CONTENT_EXPORT_LOG_RESULT', FunctionId.Emulator1]];
  await startService(JSON.stringify({ file, exports }));
  const [id, status] = await once(client, ipcMessage.DATABASE_CONTENT_EXPORT_LOG_RESULT);
  expect([id, status]).toEqual([FunctionId.Emulator1, 'Failure']); // whoever asked for it still waits
  broadcast(1000, 1000);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success', expect.stringContaining('lacks events')]);
  expect(storedNumbers()).toEqual(numbers(2000));
});

it('leaves nothing of an export behind in which it was killed', async () => {
  broadcast(0, 200_000);
  await vi.waitFor(() => expect(storedNumbers()).toHaveLength(200_000), SOON);
  void exportEvents();
  const findUnfinished = () => readdirSync(folder).filter((name) => name.startsWith('unfinished'));
  await vi.waitFor(() => expect(findUnfinished()).toHaveLength(1), { ...SOON, interval: 1 });
  process.kill(worker, 'SIGKILL');
  await once(client, 'disconnect');
  await quit();
  expect(findUnfinished()).toHaveLength(1);

  await startService(state);
  await vi.waitFor(() => expect(findUnfinished()).toEqual([]), SOON);
});

it('says that an export lacks what a dead hub had not sent on', async () => {
  broadcast(0, 1000);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success']);
  const back = once(hub, 'connection');
  broadcast(1000, 1);
  client.conn.close(); // once that is sent
  [client] = await back;
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success', expect.stringContaining('lacks events')]);
});

/** Sends 200,000 events, of which the file holds the first thousand, and the hub what the database has no room for. */
async function fillBehindLock() {
  broadcast(0, 1000);
  await vi.waitFor(() => expect(storedNumbers()).toHaveLength(1000), SOON);
  const lock = new Database(file);
  lock.exec('BEGIN IMMEDIATE');
  const full = once(client, NO_ROOM);
  for (let first = 1000; first < 200_000; first += 1000) broadcast(first, 1000);
  await full;
  return lock;
}

it.each([
  { what: 'loses none of them', isCleared: false, exported: 'Success' },
  { what: 'clears all that it had and was still to get', isCleared: true, exported: 'Failure' },
])('leaves events to the hub while its file is locked, and $what', async ({ isCleared, exported }) => {
  const lock = await fillBehindLock();
  if (isCleared) hub.emit(ipcMessage.DATABASE_CONTENT_EVENT_DELETE);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, exported, expect.any(String)]);
  broadcast(200_000, 1000);
  lock.close();
  const stored = isCleared ? numbers(201_000).slice(200_000) : numbers(201_000);
  await vi.waitFor(() => expect(storedNumbers()).toEqual(stored), SOON);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success']);
});

it('says that an export lacks what the hub still has, also when there is room again', async () => {
  const lock = await fillBehindLock();
  lock.close();
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 3000); // a busy hub does not hear of the room
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success', expect.stringContaining('lacks events')]);
  await vi.waitFor(() => expect(storedNumbers()).toHaveLength(200_000), SOON);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success']);
});

it('denies no loss when its file was locked for too long', async () => {
  const lock = new Database(file);
  lock.exec('BEGIN IMMEDIATE');
  for (let first = 0; first < 500_000; first += 1000) broadcast(first, 1000);
  await vi.waitFor(() => expect(notices).toEqual([expect.stringContaining("can't be stored")]), SOON);
  lock.close();
  await vi.waitFor(() => expect(notices[1]).toBe('Events are stored again. Some have been lost.'), SOON);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success', expect.stringContaining('lacks events')]);
});

/** Sends events, and those of a tunnel, whose rows lie between theirs. */
async function send(batches: number) {
  const message = 'Up Payload CRC Error'.repeat(20);
  for (let batch = 0; batch < batches; batch++) {
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW, Array(5000).fill({ eventType: 'Node', message }));
    hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW, Array(5000).fill({ message }));
    await sleep(60);
  }
}

async function sendUntilFull() {
  let isFull = false;
  void once(client, NO_ROOM).then(() => {
    isFull = true;
  });
  while (!isFull) {
    await send(1);
    await arrival(); // events of the tunnel that still waited would fill the room that a clear of the others makes
  }
}

it.for([
  { filled: 'its events have filled', fill: sendUntilFull },
  ...['once', 'twice'].map((times) => ({
    filled: `its events have filled ${times} while somebody read them`,
    async fill() {
      await send(1);
      await vi.waitFor(() => expect(storedNumbers()).toHaveLength(5000), SOON);
      const reader = new Database(file, { readonly: true }).exec('BEGIN');
      reader.prepare('SELECT * FROM Events').get();
      await sendUntilFull();
      if (times === 'twice') {
        hub.emit(ipcMessage.DATABASE_CONTENT_EVENT_DELETE);
        hub.emit(ipcMessage.DATABASE_CONTENT_SPI_EVENT_DELETE);
        await exportEvents(); // they are gone when this is answered
        await sendUntilFull();
      }
      reader.close();
    },
  })),
  {
    filled: 'another program has filled during a capture',
    async fill() {
      await send(20);
      await exportEvents();
      broadcast(0, 5000);
      await exportEvents(); // they are only in the journal yet
      expect(() => writeFileSync(join(dirname(file), 'filler'), Buffer.alloc(DISK_BYTES))).toThrow('ENOSPC');
    },
  },
  {
    filled: 'long events would fill at once',
    async fill() {
      writeFileSync(join(dirname(file), 'filler'), Buffer.alloc(0.7 * DISK_BYTES));
      broadcast(0, 5000);
      const message = 'Up Payload CRC Error'.repeat(400);
      hub.emit(ipcMessage.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW, Array(5000).fill({ message }));
      await exportEvents();
      await sleep(2000); // the others are written by themselves
    },
  },
])('clears a disk that $filled', ({ fill }, test) =>
  withSmallDisk(test, DISK_BYTES, async (disk) => {
    hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, file);
    await fill();
    hub.emit(ipcMessage.DATABASE_CONTENT_EVENT_DELETE);
    broadcast(0, 1000);
    await vi.waitFor(() => expect(storedNumbers()).toEqual(numbers(1000)), SOON);
    const findRoom = () => statfsSync(disk).bavail * statfsSync(disk).bsize;
    await vi.waitFor(() => expect(findRoom()).toBeGreaterThan(0.15 * DISK_BYTES), SOON);
  }),
);

it.for([
  { deleted: 'file', ending: '', news: 'All events are in a new one' },
  { deleted: 'journal', ending: '-wal', news: 'None has been lost' },
])('waits until the disk has room for a new file where its own $deleted was deleted', ({ ending, news }, test) =>
  withSmallDisk(test, DISK_BYTES, async (disk) => {
    hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, file);
    broadcast(0, 100_000);
    await exportEvents();
    const filler = join(disk, 'filler');
    expect(() => writeFileSync(filler, Buffer.alloc(DISK_BYTES))).toThrow('ENOSPC');
    rmSync(file + ending);
    void exportEvents();
    await vi.waitFor(() => expect(notices).toEqual([expect.stringMatching(/at least \d+ MB too little room/)]), SOON);
    rmSync(filler);
    await vi.waitFor(() => expect(notices[1]).toContain(news), SOON);
    expect(storedNumbers()).toEqual(numbers(100_000));
  }),
);

/** Each at this share of the file. */
function damagePages(...shares: number[]) {
  const content = openSync(file, 'r+');
  const pages = Math.floor(statSync(file).size / PAGE_BYTES);
  for (const share of shares) {
    writeSync(content, Buffer.alloc(PAGE_BYTES, 0xff), 0, PAGE_BYTES, Math.floor(share * pages) * PAGE_BYTES);
  }
  closeSync(content);
}

it('exports all that can be read in a damaged file, and goes on in a new one', async () => {
  broadcast(0, 100_000);
  expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success']);
  await quit();
  damagePages(0.2, 0.21, 0.5);
  await startService(JSON.stringify({ file }));
  for (const _ of [1, 2]) {
    expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success', expect.stringContaining('lacks events')]);
  }
  broadcast(100_000, 1000);
  await vi.waitFor(() => expect(storedNumbers().at(-1)).toBe(100_999), SOON);
  expect(storedNumbers().length).toBeGreaterThan(100_000);
});

it.skipIf(process.platform === 'win32').each([
  { state: 'was deleted', isRead: false, newFiles: 0 },
  { state: 'was deleted while somebody read it', isRead: true, newFiles: 1 }, // does for exports at the same time
])('exports all events after their journal $state', async ({ isRead, newFiles }) => {
  broadcast(0, 500);
  await exportEvents();
  const reader = new Database(file, { readonly: true });
  if (isRead) reader.exec('BEGIN').prepare('SELECT * FROM Events').get();
  broadcast(500, 500); // the journal keeps these for as long as somebody reads
  await exportEvents();
  rmSync(`${file}-wal`);
  void exportEvents();
  for (const _ of [1, 2]) expect(await exportEvents()).toEqual([FunctionId.BusMonitor, 'Success']);
  expect(notices).toHaveLength(newFiles);
  reader.close();
  expect(storedNumbers()).toEqual(numbers(1000));
});

it('rescues all that can be read onto a disk with little more room than that', async (test) => {
  broadcast(0, 100_000);
  await exportEvents();
  await quit();
  const database = openDatabaseFile(file);
  test.onTestFinished(() => void database.close());
  const { size } = statSync(file);
  damagePages(0.5);
  await withSmallDisk(test, size + 3_000_000, async (disk) => {
    expect(copyDatabase(database, file)).toEqual({ damagedTables: ['Events'] });
    expect(readdirSync(disk)).toEqual(['events.sqlite']);
    expect(storedNumbers().length).toBeGreaterThan(99_000);
  });
});

it('outlives a message that makes no sense', async () => {
  hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ, null as never);
  hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, null as never);
  broadcast(0, 1);
  await vi.waitFor(() => expect(storedNumbers()).toEqual([0]), SOON);
});

it('writes what waits when the application ends', async () => {
  broadcast(0, 30_000);
  await arrival();
  await quit();
  expect(storedNumbers()).toEqual(numbers(30_000));
});

it('keeps whole batches when it is killed in the middle of a write', async () => {
  let sent = 0;
  const feed = setInterval(() => {
    broadcast(sent, 20_000);
    sent += 20_000;
  }, 20);
  await vi.waitFor(() => expect(storedNumbers().length).toBeGreaterThan(100_000), SOON);
  process.kill(worker, 'SIGKILL');
  clearInterval(feed);
  await once(client, 'disconnect');
  const stored = storedNumbers();
  expect(stored.length).toBeGreaterThan(100_000);
  expect(stored).toEqual(numbers(stored.length));
});

import { spawnSync } from 'node:child_process';
import {
  linkSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { newCaptureEnetEvent, newCaptureEvent, newCaptureSpiEvent } from '~/shared/event-markers';
import type { EmulatorLogRow } from '~/shared/events';
import { getLocalTimestamp } from '~/shared/local-time';
import type { RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '~/shared/sdk-records';
import { PartNumber } from '~/shared/transceivers';
import { openSnapshot } from './database-file';
import { DatabaseManager, type DatabaseOptions } from './database-manager';
import type { AccessLog, RegisterLog } from './register-rows';
import Database from './sqlite.mjs';

let folder: string;
let defaultFile: string;
let log: string[];
let told: string[];
const managers: DatabaseManager[] = [];

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'database-'));
  defaultFile = join(folder, 'default.sqlite');
  log = [];
  told = [];
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  for (const output of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, output).mockImplementation((...texts) => log.push(texts.join(' ')));
  }
});

afterEach(() => {
  for (const manager of managers.splice(0)) manager.closeDatabase();
  rmSync(folder, { recursive: true });
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function start(options?: DatabaseOptions) {
  const manager = new DatabaseManager(defaultFile, { tell: (text) => told.push(text), ...options });
  managers.push(manager);
  return manager;
}

/** All rows of a table, also of a file that is open. */
function rowsOf(file: string, table: string, columns = '*') {
  const database = new Database(file, { readonly: true });
  try {
    return database.prepare(`SELECT ${columns} FROM ${table} ORDER BY rowid`).raw().all();
  } finally {
    database.close();
  }
}

const busEvent = (event: Partial<RawMonitorEvent>) => ({ eventType: 'Node', ...event }) as RawMonitorEvent;
const messagesOf = (file: string) => rowsOf(file, 'Events').map((row) => (row as unknown[])[15]);

it('begins with an empty file and keeps the rows of others', () => {
  const other = join(folder, 'other.sqlite');
  const first = start();
  first.insertEventData([busEvent({ message: 'a' })]);
  first.setupDatabase(`${folder}/./default.sqlite`); // the same file
  first.setupDatabase('');
  expect(log).toEqual([`Database saved here: ${defaultFile}`, `Database set-up: ${defaultFile}`]);
  first.setupDatabase(other);
  first.insertEventData([busEvent({ message: 'b' })]);
  expect(messagesOf(defaultFile)).toEqual(['a']);
  first.shutdown();
  expect(messagesOf(other)).toEqual(['b']);

  writeFileSync(`${defaultFile}-wal`, 'of a killed run');
  const second = start();
  expect(messagesOf(defaultFile)).toEqual([]);
  second.setupDatabase(other);
  second.insertEventData([busEvent({ message: 'c' })]);
  second.closeDatabase();
  expect(messagesOf(other)).toEqual(['b', 'c']);
});

it('holds what arrives while the file can not be opened, and tries again by itself', () => {
  const blocked = join(folder, 'blocked');
  const path = join(blocked, 'events.sqlite');
  writeFileSync(blocked, '');
  const manager = start();
  manager.insertEventData([busEvent({ message: 'a' })]);
  log = [];
  manager.setupDatabase(path);
  expect(log).toEqual([
    'Closed database.',
    `Database saved here: ${path}`,
    'Error initializing database: unable to open database file',
  ]);
  expect(messagesOf(defaultFile)).toEqual(['a']);

  manager.insertEventData([busEvent({ message: 'b' })]);
  vi.advanceTimersByTime(5000);
  expect(told).toEqual([expect.stringContaining(`Events can't be stored in ${path}: unable to open`)]); // once
  rmSync(blocked);
  vi.advanceTimersByTime(1000);
  expect(messagesOf(path)).toEqual(['b']);
  expect(told.slice(1)).toEqual(['Events are stored again. None has been lost.']);
});

const asideFile = () => readdirSync(folder).find((name) => /^events-damaged-\d{14}\.sqlite$/.test(name))!;

it('sets aside what is no database', () => {
  const path = join(folder, 'events.sqlite');
  writeFileSync(path, 'no database '.repeat(1000));
  const manager = start();
  manager.setupDatabase(path);
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.closeDatabase();
  expect(messagesOf(path)).toEqual(['a']);
  expect(readFileSync(join(folder, asideFile()), 'utf8')).toContain('no database');
  expect(told).toEqual([expect.stringMatching(/^The event database was damaged\..* lies in .*events-damaged/)]);
});

/** There nobody deletes or moves what is open. */
const isWindows = process.platform === 'win32';

function damageOutsideTables(file: string) {
  const other = new Database(file).unsafeMode();
  // Page 2 is part of no table.
  other.exec(`
    CREATE TABLE Damaged (row);
    CREATE TABLE Gone AS SELECT zeroblob(10000000);
    DROP TABLE Gone;
    PRAGMA writable_schema = ON;
    UPDATE sqlite_schema SET rootpage = 2 WHERE name = 'Damaged'`);
  other.close();
}

it.each<{ trouble: string; cause: (file: string) => void }>([
  ...(isWindows
    ? []
    : [
        { trouble: 'its folder is deleted', cause: (file: string) => rmSync(dirname(file), { recursive: true }) },
        { trouble: 'its file alone is deleted', cause: (file: string) => rmSync(file) },
      ]),
  { trouble: 'its file is overwritten', cause: (file) => writeFileSync(file, 'no database') },
  {
    trouble: 'another program has dropped a table',
    cause(file) {
      const other = new Database(file);
      other.exec('DROP TABLE MonitorSpiEvents');
      other.close();
    },
  },
  {
    trouble: 'damage is met only where space is given back',
    cause: damageOutsideTables,
  },
])('keeps a capture when $trouble', ({ cause }) => {
  const path = join(folder, 'captures/events.sqlite');
  const manager = start();
  manager.setupDatabase(path);
  // The journal has begun anew, and a new file has its pages in another order: the two don't fit together.
  manager.insert(manager.enetEventsTable, [{ message: 'a'.repeat(10_000) } as RawEnetEvent]);
  manager.enetEventsTable.flushImmediate();
  const events = Array.from({ length: 20_000 }, (_, number) => busEvent({ message: `event ${number}`.padEnd(500) }));
  manager.insertEventData(events.slice(0, 10_000));
  manager.eventsTable.flushImmediate();
  cause(path);
  manager.insertEventData(events.slice(10_000));
  manager.insert(manager.spiEventsTable, [{ message: 'a' } as RawSpiEvent]);
  vi.advanceTimersByTime(5000);
  expect(messagesOf(path)).toEqual(events.map(({ message }) => message));
  expect(rowsOf(path, 'MonitorSpiEvents')).toHaveLength(1);
  expect(told).toEqual([expect.stringContaining('All events are in a new one')]);
  expect(manager.isIncomplete(manager.eventsTable, FunctionId.BusMonitor)).toBe(false);
});

it.skipIf(isWindows).each(['', ' with its journal'])(
  'leaves a file whole that somebody has put in place of its own%s',
  (journal) => {
    const path = join(folder, 'events.sqlite');
    const manager = start({ file: path });
    manager.insertEventData([busEvent({ message: 'a' })]);
    manager.eventsTable.flushImmediate();
    const other = new Database(join(folder, 'other.sqlite'));
    if (journal) other.pragma('journal_mode = WAL');
    other.exec("CREATE TABLE Notes (text); INSERT INTO Notes VALUES ('mine')");
    if (journal) renameSync(`${other.name}-wal`, `${path}-wal`);
    renameSync(other.name, path);
    vi.advanceTimersByTime(1000);
    expect(messagesOf(path)).toEqual(['a']);
    expect(rowsOf(join(folder, asideFile()), 'Notes')).toEqual([['mine']]);
    other.close();
  },
);

it.skipIf(isWindows)('lets others read its file again soon after somebody has deleted the journal', () => {
  const manager = start();
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.eventsTable.flushImmediate();
  rmSync(`${defaultFile}-wal`);
  expect(() => messagesOf(defaultFile)).toThrow('disk I/O error');
  vi.advanceTimersByTime(1000);
  expect(messagesOf(defaultFile)).toEqual(['a']);
  expect(told).toEqual([]);
});

it('goes on in a damaged file that still takes events, where there can be no new one', () => {
  const manager = start();
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.eventsTable.flushImmediate();
  damageOutsideTables(defaultFile);
  mkdirSync(`${defaultFile}.new`); // in its way
  vi.advanceTimersByTime(5000);
  manager.insertEventData([busEvent({ message: 'b' })]);
  vi.advanceTimersByTime(5000);
  expect(messagesOf(defaultFile)).toEqual(['a', 'b']);
  expect(told).toEqual([]);
});

it('takes no table of another program for damage, though it keeps the file from being written anew', () => {
  const manager = start();
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.eventsTable.flushImmediate();
  const other = new Database(defaultFile);
  other.function('markOf', { deterministic: true }, (text) => text);
  other.exec(`
    CREATE TABLE Notes (text, mark AS (markOf(text)) STORED);
    INSERT INTO Notes VALUES ('mine');
    CREATE TABLE Gone AS SELECT zeroblob(100000);
    DROP TABLE Gone`);
  other.close();
  vi.advanceTimersByTime(5000);
  expect(told).toEqual([]);
  expect(rowsOf(defaultFile, 'Notes', 'text')).toEqual([['mine']]);
});

it('keeps its hold on the file, or a program that looks into it would delete the journal', () => {
  const manager = start();
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.eventsTable.flushImmediate();
  vi.advanceTimersByTime(1000);
  // In a process of its own, since locks are between processes, and under another name, where only those of the file count.
  const link = join(folder, 'link.sqlite');
  linkSync(defaultFile, link);
  const takeOver = `import Database from ${JSON.stringify(import.meta.resolve('./sqlite.mjs'))};
    new Database(process.argv[1], { timeout: 0 }).pragma('journal_mode = DELETE')`;
  const { stderr } = spawnSync(process.execPath, ['--input-type=module', '-e', takeOver, link], { encoding: 'utf8' });
  expect(stderr).toContain('database is locked');
});

it.skipIf(isWindows)('tells of new trouble after its folder has gone and come back', () => {
  const place = join(folder, 'captures');
  const path = join(place, 'events.sqlite');
  const manager = start();
  manager.setupDatabase(path);
  for (let round = 1; round <= 2; round++) {
    renameSync(place, `${place}-away`);
    writeFileSync(place, 'no folder');
    vi.advanceTimersByTime(1000);
    expect(told.splice(0)).toEqual([expect.stringContaining(`Events can't be stored in ${path}`)]);
    rmSync(place);
    renameSync(`${place}-away`, place);
    vi.advanceTimersByTime(1000);
    expect(told.splice(0)).toEqual(['Events are stored again. None has been lost.']);
  }
});

it('goes on with the file of a service that has died', () => {
  const former = join(folder, 'former.sqlite');
  const first = start();
  first.setupDatabase(former);
  first.insertEventData([busEvent({ message: 'a' })]);
  first.insert(first.emulatorLogTable, [{ functionId: FunctionId.Emulator1 } as EmulatorLogRow]);
  first.eventsTable.flushImmediate();

  const second = start({ file: former, isSuccessor: true });
  second.insertEventData([busEvent({ message: 'b' })]);
  second.eventsTable.flushImmediate();
  expect(messagesOf(former)).toEqual(['a', 'b']);
  expect(second.isIncomplete(second.eventsTable, FunctionId.BusMonitor)).toBe(true);
  expect(second.isIncomplete(second.mailboxEventsTable, FunctionId.BusMonitor)).toBe(false); // had none on their way
  second.clear(second.eventsTable);
  expect(second.isIncomplete(second.eventsTable, FunctionId.BusMonitor)).toBe(false);
  second.deleteLogContents(FunctionId.Emulator1);
  expect(second.isIncomplete(second.emulatorLogTable, FunctionId.Emulator1)).toBe(false);
  expect(second.isIncomplete(second.emulatorLogTable, FunctionId.Emulator2)).toBe(true);
});

it('admits losses also after the next start, until they are cleared', () => {
  const path = join(folder, 'captures.sqlite');
  const isIncomplete = (manager: DatabaseManager) => manager.isIncomplete(manager.eventsTable, FunctionId.BusMonitor);
  const first = start({ file: path });
  first.noteLoss(first.eventsTable);
  first.shutdown();
  const second = start({ file: path });
  expect(isIncomplete(second)).toBe(true);
  second.clear(second.eventsTable);
  second.insertEventData([busEvent({ message: 'a' })]);
  expect(second.storeAll()).toBe(true);
  second.shutdown();
  const third = start({ file: path });
  expect(isIncomplete(third)).toBe(false);
  third.insertEventData([busEvent({ message: 'b' })]); // and then the power fails
  expect(isIncomplete(start({ file: path }))).toBe(true);
});

it('does not deny what a dead service has lost', () => {
  const blocked = join(folder, 'blocked');
  writeFileSync(blocked, '');
  const file = join(blocked, 'events.sqlite');
  start({ file, isSuccessor: true }).setupDatabase(file);
  vi.advanceTimersByTime(1000);
  rmSync(blocked);
  vi.advanceTimersByTime(1000);
  expect(told.at(-1)).toBe('Events are stored again. Some have been lost.');
});

it.skipIf(isWindows)('admits that the file of a dead service has gone', () => {
  const file = join(folder, 'former.sqlite');
  start({ file }).closeDatabase();
  rmSync(file);
  const manager = start({ file, isSuccessor: true });
  expect(manager.isIncomplete(manager.eventsTable, FunctionId.BusMonitor)).toBe(true);
  expect(told).toEqual([expect.stringContaining('The old one has gone')]);
});

it.skipIf(isWindows)('has not stored all while its file is deleted, unlike one on a drive that has gone', () => {
  const manager = start();
  expect(manager.storeAll()).toBe(true);
  renameSync(defaultFile, join(folder, 'away.sqlite'));
  expect(manager.storeAll()).toBe(true);
  rmSync(join(folder, 'away.sqlite'));
  expect(manager.storeAll()).toBe(false);
  vi.advanceTimersByTime(1000);
  expect(manager.storeAll()).toBe(true);
});

it('has not stored all while a clear waits for a locked file', () => {
  const manager = start();
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.storeAll();
  const lock = new Database(defaultFile).exec('BEGIN IMMEDIATE');
  manager.clear(manager.eventsTable);
  expect(manager.storeAll()).toBe(false);
  lock.close();
  vi.advanceTimersByTime(1000);
  expect(manager.storeAll()).toBe(true);
  expect(messagesOf(defaultFile)).toEqual([]);
});

it('leaves the next file alone when a clear still waits for a locked one', () => {
  const next = join(folder, 'next.sqlite');
  const manager = start();
  manager.setupDatabase(next);
  manager.insertEventData([busEvent({ message: 'a' })]);
  manager.setupDatabase(defaultFile);
  const lock = new Database(defaultFile).exec('BEGIN IMMEDIATE');
  manager.clear(manager.eventsTable);
  manager.setupDatabase(next);
  lock.close();
  vi.advanceTimersByTime(1000);
  expect(messagesOf(next)).toEqual(['a']);
});

it('goes on without a database when the default file can not be made', () => {
  mkdirSync(defaultFile);
  const manager = start();
  expect(log.at(-1)).toBe('[DB INIT ERROR] Database setup failed: unable to open database file');
  manager.shutdown();
  expect(log.at(-1)).toBe('Database already closed or not initialized');
});

it('takes over a file of an older version', () => {
  const path = join(folder, 'old.sqlite');
  const old = new Database(path);
  const filler = 'x'.repeat(1000);
  old.exec(`
    CREATE TABLE Events (marker INT, formatType INT, timeMs BIGINT, timeUs INT, standaloneTimeMs BIGINT,
      standaloneTimeUs INT, frameNum INT, direction INT, data TEXT, dataValid INT, address INT, access INT, nodeId INT,
      eventType INT, message TEXT);
    CREATE TABLE MonitorMailboxEvents (tunnelName TEXT);
    INSERT INTO MonitorMailboxEvents VALUES ('T1');
    INSERT INTO Events (message) WITH rows AS (SELECT 1 AS row UNION ALL SELECT row + 1 FROM rows WHERE row < 1000)
      SELECT '${filler}' FROM rows`);
  old.close();

  const manager = start();
  manager.setupDatabase(path);
  expect(log).toContain('Migrating Events table: Added nodeName column');
  manager.insert(manager.mailboxEventsTable, [{ tunnelName: 'T2', commandType: 'ACK' } as RawMailboxEvent]);
  manager.insertEventData([busEvent({ nodeName: 'Amp', message: 'new' })]);
  manager.closeDatabase();
  const rows = rowsOf(path, 'Events') as unknown[][];
  expect(rows).toHaveLength(1001);
  expect([rows[0]!.slice(14), rows.at(-1)!.slice(14)]).toEqual([
    [filler, null],
    ['new', 'Amp'],
  ]);
  expect(rowsOf(path, 'MonitorMailboxEvents', 'tunnelName, commandType, header, payload, message')).toEqual([
    ['T1', null, null, null, null],
    ['T2', 'ACK', null, '', '--'],
  ]);

  manager.setupDatabase(path);
  const { size } = statSync(path);
  manager.clear(manager.eventsTable);
  expect(statSync(path).size).toBeLessThan(size / 10);
});

it('gives the space of a clear back to the disk, also when somebody was reading the file', () => {
  const manager = start();
  manager.insertEventData(Array(40_000).fill(busEvent({ message: 'a' })));
  const reader = openSnapshot(defaultFile);
  reader.prepare('SELECT * FROM Events').get();
  manager.clear(manager.eventsTable);
  reader.close();
  vi.advanceTimersByTime(1000);
  expect(statSync(defaultFile).size).toBeLessThan(100_000);
});

const timeMs = new Date(2024, 0, 5, 9, 4, 7, 123).getTime() + 0.25;

it('stores every kind of event in its columns', () => {
  const manager = start();
  manager.insertEventData([
    newCaptureEvent,
    { message: 'no event type' } as RawMonitorEvent,
    null as unknown as RawMonitorEvent,
    {
      marker: 0,
      formatType: 2,
      timeMs,
      timeUs: 250,
      standaloneTimeMs: -1,
      standaloneTimeUs: -1,
      frameNum: 7,
      direction: 'DOWN',
      data: [1, 0xab],
      dataValid: 1,
      address: '007',
      access: 'Write',
      nodeId: 3,
      eventType: 'Node',
      message: '',
    },
    busEvent({ data: 5 }),
    busEvent({ data: 418 }),
    busEvent({ data: 'text' }),
  ]);
  const tunnel = { marker: 0, timeMs, timeUs: 1250, frameNum: 8, tunnelName: 'T1', nodeNum: 3, nodeName: 'Amp' };
  const spi = {
    ...tunnel,
    tunnelLength: 4,
    tunnelNumber: 1,
    tunnelType: 'Owner',
    commandType: 'Write',
    frameOffset: 0,
  };
  manager.insert(manager.spiEventsTable, [
    newCaptureSpiEvent,
    { ...spi, targetSelect: 1, payloadLen: 2, payload: [1, 0xab] },
    { ...spi, targetSelect: 0, payloadLen: 0, message: '' },
  ] satisfies RawSpiEvent[]);
  const enet = { ...tunnel, tunnelLength: 4, tunnelMode: 'Full Duplex', commandStr: 'Frame' };
  manager.insert(manager.enetEventsTable, [
    newCaptureEnetEvent,
    { ...enet, payloadLen: 1, payload: [255], message: 'CRC' },
  ] satisfies RawEnetEvent[]);
  manager.insert(manager.mailboxEventsTable, [
    { ...tunnel, timeMs: undefined, commandType: 'ACK', header: 4_294_967_295, payloadLen: 1, payload: '0x1' },
  ] satisfies RawMailboxEvent[]);
  manager.closeDatabase();

  const time = '09:04:07.123250';
  const nothing = Array(8).fill(null);
  expect(rowsOf(defaultFile, 'Events')).toEqual([
    [1, 0, 0, 0, 0, 0, 0, '--', '0x00', 0, '--', '', 254, '', '', 'Capture started'],
    [0, 2, timeMs, 250, -1, -1, 7, 'DOWN', '0x01, 0xAB', 1, 7, 'Write', 3, null, 'Node', ''],
    [...nothing, '0x05', null, null, null, null, null, 'Node', null],
    [...nothing, '0x1A2', null, null, null, null, null, 'Node', null],
    [...nothing, 'text', null, null, null, null, null, 'Node', null],
  ]);
  expect(rowsOf(defaultFile, 'MonitorSpiEvents')).toEqual([
    ['00:00:00.0000', 0, '--', 0, 0, '--', '--', 0, '--', '0', 0, '', 'Capture started'],
    [time, 8, 'T1', 4, 1, 'Owner', 'Write', 3, 'Amp', '1', 2, '0x1,0xAB', '--'],
    [time, 8, 'T1', 4, 1, 'Owner', 'Write', 3, 'Amp', '0', 0, '', ''],
  ]);
  expect(rowsOf(defaultFile, 'MonitorEnetEvents')).toEqual([
    ['00:00:00.0000', 0, '--', 0, '--', '--', 0, '--', '--', '', 'Capture started'],
    [time, 8, 'T1', 4, 'Full Duplex', 'Frame', 3, 'Amp', 1, '0xFF', 'CRC'],
  ]);
  const beforeMidnight = getLocalTimestamp(new Date(-1), 250);
  expect(rowsOf(defaultFile, 'MonitorMailboxEvents')).toEqual([
    [beforeMidnight, 8, 'T1', 'ACK', 4_294_967_295, 3, 'Amp', 1, '0x1', '--'],
  ]);
});

const now = new Date(2024, 0, 5, 9, 4, 7, 123).toISOString();
const registers = (regInfo: object[]) => ({ rtn: 0, regInfo: { numRegs: regInfo.length, regInfo } });

it('logs register accesses under the names of their registers', () => {
  const manager = start();
  const sub = { powerMode: 0, emulatorType: EmulatorType.SUB, vexaTransceiver: PartNumber.QN200 };
  const first = { id: FunctionId.Emulator1, now, emulator: sub, nodeNum: 3 };
  manager.emulatorInsert(
    {
      ...first,
      rc: registers([
        { regAddr: 0x50, width: 32, status: 0, value: 0x1ff },
        { regAddr: 0xffff, status: 9 },
      ]),
    } as RegisterLog,
    'READ',
  );
  const script = { id: FunctionId.Emulator2, now, emulator: { powerMode: 1 } };
  manager.emulatorInsert(
    { ...script, nodeNum: -1, rc: registers([{ regAddr: 18, value: 5 }]) } as RegisterLog,
    'WRITE',
  );
  const steps = [
    { nodeNum: -1, accessType: 'read', regAddr: 18, status: 1, value: 5 },
    { nodeNum: 2, accessType: 'write', regAddr: 18, status: 0, value: 5 },
  ];
  manager.emulatorInsertAccess({
    ...script,
    rc: { rtn: 0, accessInfo: { accessInfo: steps } },
  } as unknown as AccessLog);
  log = [];
  manager.emulatorInsertAccess({ ...script, rc: -5 } as AccessLog);
  expect(log).toEqual([expect.stringContaining('Invalid data format for emulator access log:')]);
  manager.closeDatabase();

  const rowOf = (id: FunctionId, access: string, node: string, [register, bytes, data]: unknown[], status?: string) => [
    ...[id, '2024-01-05', '09:04:07.123000', '--', '--', 'I2C', access, node, '--', 'NODE', register],
    ...['--', bytes, data, status ?? null],
  ];
  const control = ['CONTROL (0x0012)', 1, '0x05'];
  expect(rowsOf(defaultFile, 'EmulatorLog')).toEqual([
    rowOf(FunctionId.Emulator1, 'READ', 'Sub (3)', ['SYS_MSG[0] (0x0050)', 2, '0x1FF'], 'SUCCESS'),
    rowOf(FunctionId.Emulator1, 'READ', 'Sub (3)', ['-- (0xFFFF)', 0, '0xFF']),
    rowOf(FunctionId.Emulator2, 'WRITE', 'Unknown', control, 'UNKNOWN'),
    rowOf(FunctionId.Emulator2, 'READ', '-1: Main', control, 'ERROR'),
    rowOf(FunctionId.Emulator2, 'WRITE', '2: Sub2', control, 'SUCCESS'),
  ]);
});

it('deletes the log of one emulator, also what still waits', () => {
  const manager = start();
  const row = (functionId: FunctionId) => ({ functionId, address: 'A' }) as EmulatorLogRow;
  manager.insert(manager.emulatorLogTable, [row(FunctionId.Emulator1), row(FunctionId.Emulator2)]);
  log = [];
  manager.deleteLogContents(FunctionId.Emulator1);
  manager.deleteLogContents(FunctionId.Emulator1);
  expect(log).toEqual(['Deleted emulator 1 log', 'Database contents deleted.', 'Deleted emulator 1 log']);
  manager.closeDatabase();
  expect(rowsOf(defaultFile, 'EmulatorLog')).toEqual([
    [FunctionId.Emulator2, ...Array(9).fill(null), 'A', null, null, null, null],
  ]);
});

it('stores the others when another program gets one wrong', () => {
  const manager = start();
  const row = (functionId: unknown) => ({ functionId, address: 'A' }) as EmulatorLogRow;
  expect(() => manager.deleteLogContents([] as never)).toThrow();
  manager.insert(manager.emulatorLogTable, [row([1]), row(FunctionId.Emulator1)]);
  manager.closeDatabase();
  expect(rowsOf(defaultFile, 'EmulatorLog').map((stored) => (stored as unknown[])[0])).toEqual([
    '[1]',
    FunctionId.Emulator1,
  ]);
});

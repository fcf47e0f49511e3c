import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BufferedTable } from './buffered-table';
import Database from './sqlite.mjs';

const INTERVAL_MS = 500;
const ROWS_PER_PASS = 5000;
const table = {
  tableName: 'Notes',
  title: 'Notes',
  columns: [],
  insertSql: 'INSERT INTO Notes VALUES (?)',
  mapToRow: (note: unknown) => [note],
};

let folder: string;
let file: Database.Database;
let isOpen: boolean;
let notes: BufferedTable<unknown>;
let log: string[];

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 0, 5) });
  folder = mkdtempSync(join(tmpdir(), 'buffer-'));
  file = new Database(join(folder, 'notes.sqlite'), { timeout: 0 });
  file.pragma('journal_mode = WAL');
  file.exec('CREATE TABLE Notes (note INT)');
  isOpen = true;
  notes = new BufferedTable(() => (isOpen ? file : undefined), table, INTERVAL_MS, ROWS_PER_PASS);
  log = [];
  for (const output of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, output).mockImplementation((...texts) => log.push(texts.join(' ')));
  }
});

afterEach(() => {
  notes.stopBulkInsert();
  file.close();
  rmSync(folder, { recursive: true });
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const stored = () => file.prepare('SELECT note FROM Notes ORDER BY rowid').pluck().all();
const count = (from: number, length: number) => Array.from({ length }, (_, index) => from + index);

it('writes in passes of a limited size, in order', () => {
  notes.startBulkInsert();
  notes.addToBuffer(count(0, 12_000));
  expect(stored()).toEqual([]);
  vi.advanceTimersToNextTimer();
  expect(stored()).toEqual(count(0, ROWS_PER_PASS));
  vi.advanceTimersByTime(10);
  expect(stored()).toEqual(count(0, 12_000));

  notes.addToBuffer([1]);
  notes.stopBulkInsert();
  vi.advanceTimersByTime(INTERVAL_MS);
  expect(notes.getBufferInfo()).toEqual({ size: 1, capacity: 50_000, percentFull: 0.002 });
});

const WILL_DROP = 'Events will remain buffered; oldest events may be dropped to enforce hard memory limit.';
const KEEPING = '[DB Buffer ERROR] Cannot flush Notes - database unavailable. Keeping';

it.each([
  {
    what: 'many at once',
    batches: [39_999, 1],
    messages: [
      '[DB Buffer Warning] Notes buffer at 40000 events (80.0% full). Triggering immediate flush. Disk I/O may be slow.',
    ],
    waiting: 0,
  },
  {
    what: 'more than there is room for',
    batches: [30_000, 20_001],
    messages: ['[DB Buffer Near-Full] Notes flushing 30000 buffered events to make room for 20001 new events.'],
    waiting: 20_001,
  },
  {
    what: 'more than the buffer ever holds',
    batches: [100_001],
    messages: ['[DB Buffer Near-Full] Notes flushing 0 buffered events to make room for 100001 new events.'],
    waiting: 0,
  },
  {
    what: 'records up to the limit without a database',
    isClosed: true,
    batches: [50_000],
    messages: [
      '[DB Buffer Warning] Notes buffer at 50000 events (100.0% full), but SQLite is unavailable. Immediate flush skipped; events remain buffered.',
      `${KEEPING} 50000 events in buffer.`,
    ],
    waiting: 50_000,
  },
  {
    what: 'no records beyond the limit without a database',
    isClosed: true,
    batches: [30_000, 20_001],
    messages: [
      `[DB Buffer Near-Full] Notes needs room for 20001 new events, but SQLite is unavailable. ${WILL_DROP}`,
      `${KEEPING} 30000 events in buffer.`,
    ],
    waiting: 30_000,
  },
])('takes $what', ({ isClosed = false, batches, messages, waiting }) => {
  isOpen = !isClosed;
  let total = 0;
  for (const size of batches) if (notes.addToBuffer(count(total, size))) total += size;
  expect(log).toEqual(messages);
  expect(notes.getBufferSize()).toBe(waiting);

  isOpen = true;
  notes.flushRemainingItems();
  expect(stored()).toEqual(count(0, total));
});

it('repeats a warning after a minute', () => {
  isOpen = false;
  notes.addToBuffer(count(0, 50_000));
  log = [];
  notes.addToBuffer([50_000]);
  vi.advanceTimersByTime(60_000);
  notes.addToBuffer([50_001]);
  expect(log).toEqual([]);

  vi.advanceTimersByTime(1);
  notes.addToBuffer([50_002]);
  expect(log).toEqual([
    `[DB Buffer FULL] Notes at capacity (50000 events), but SQLite is unavailable. ${WILL_DROP}`,
    `${KEEPING} 50000 events in buffer.`,
  ]);

  isOpen = true;
  vi.advanceTimersByTime(60_001);
  notes.addToBuffer([50_003]);
  expect(log.slice(2)).toEqual([
    '[DB Buffer FULL] Notes at capacity (50000 events). Flushing all 50000 events to database to make room for new events.',
  ]);
  expect(stored()).toEqual(count(0, 50_000));
});

it('drops only the records that the database rejects', () => {
  notes.addToBuffer([...count(0, 6000), { a: 1 }, ...count(6001, 6000)]);
  notes.flushImmediate();
  expect(stored()).toEqual([]);
  expect(log).toEqual([
    expect.stringContaining('Error in immediate flush for Notes: '),
    '[DB Buffer RESTORE] Notes restored 12001 events to buffer after flush failure.',
  ]);

  notes.startBulkInsert();
  vi.advanceTimersByTime(3 * INTERVAL_MS);
  expect(stored()).toEqual(count(0, 12_001).filter((note) => note !== 6000));
  expect(log.at(-1)).toMatch(/^Error inserting Notes: .+ Dropped {"a":1}$/);
});

/** Each answers how the trouble ends. */
const TROUBLES = {
  'disk is full'() {
    file.pragma(`max_page_count = ${file.pragma('page_count', { simple: true })}`);
    return () => file.pragma('max_page_count = 1000000');
  },
  'database is locked'() {
    const other = new Database(file.name);
    other.exec('BEGIN IMMEDIATE');
    return () => other.close();
  },
};

it.each(Object.entries(TROUBLES))('loses and doubles nothing while the %s', (message, begin) => {
  notes.addToBuffer([0]);
  notes.startBulkInsert();
  const end = begin();
  for (let next = 1; next < 45_000; next += 1000) {
    notes.addToBuffer(count(next, 1000));
    vi.advanceTimersByTime(100);
  }
  expect(log[0]).toMatch(new RegExp(`^Error inserting Notes: .*${message}$`));
  expect(log.length).toBeLessThan(4); // however often it was tried

  end();
  vi.advanceTimersByTime(10 * INTERVAL_MS);
  expect(stored()).toEqual(count(0, 45_001));
});

it('clears what is stored and what waits', () => {
  notes.addToBuffer(count(0, 300));
  notes.flushImmediate();
  notes.addToBuffer([300]);
  expect(notes.clear()).toBe(true);
  expect(log).toEqual(['Deleted Notes contents.']);
  notes.flushRemainingItems();
  expect(stored()).toEqual([]);
  expect(notes.clear()).toBe(false);
});

it('is well again when a clear has removed what found no room', () => {
  notes.startBulkInsert();
  TROUBLES['disk is full']();
  notes.addToBuffer(count(0, 10_000));
  vi.advanceTimersByTime(100 * INTERVAL_MS);
  expect(notes.failure).toBeDefined();
  notes.clear();
  vi.advanceTimersByTime(INTERVAL_MS);
  expect(notes.failure).toBeUndefined();
});

it('mixes nothing new with what could not be cleared yet', () => {
  notes.startBulkInsert();
  notes.addToBuffer([0]);
  notes.flushImmediate();
  notes.addToBuffer([1]);
  const end = TROUBLES['database is locked']();
  notes.clear();
  expect(log).toEqual(['Error deleting Notes: database is locked']);
  notes.addToBuffer([2]);
  vi.advanceTimersByTime(INTERVAL_MS);
  expect([notes.hasDeletedRecords, stored()]).toEqual([true, [0]]);
  end();
  vi.advanceTimersByTime(INTERVAL_MS);
  expect([notes.hasDeletedRecords, stored()]).toEqual([false, [2]]);
});

it('deletes some records also while the file is locked, and keeps the others', () => {
  notes.startBulkInsert();
  notes.addToBuffer([0, 1]);
  notes.flushImmediate();
  notes.addToBuffer([0, 2]);
  const end = TROUBLES['database is locked']();
  expect(notes.delete((note) => note === 0, 'note = ?', 0)).toBe(1);
  notes.addToBuffer([0]);
  end();
  vi.advanceTimersByTime(INTERVAL_MS);
  expect(stored()).toEqual([1, 2, 0]);
});

import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { FunctionId } from '~/shared/enums';
import { type BusEventRow, newCaptureBusEvent, triggerBusEvent } from '~/shared/events';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import { defaultLogEvents } from '~/ui/state/emulator/log-rows';
import type { Numbered } from '~/ui/state/event-rows';
import { changeEventTable, clearEvents, eventStore } from '~/ui/state/events';
import { defaultErrorEvents } from '~/ui/state/monitor/defaults';
import { resetStore } from '~/ui/state/slices';
import { startEvents } from './events';

const getStatistics = () => eventStore.getState().busEvents.statistics;
vi.useFakeTimers();
afterAll(startEvents());

beforeEach(() => {
  resetStore(eventStore);
  takeNotices();
});

const event = { ...newCaptureBusEvent, formatType: 2, nodeId: '0: Sub0', message: '' };
const events = (count: number) => Array.from({ length: count }, () => ({ ...event }));
const uids = (rows: Numbered<object>[]) => rows.map(({ __uid }) => __uid as number);

/** Lets the tables take what has come. */
const settle = () => vi.advanceTimersByTime(500);

function receiveLog(id: FunctionId) {
  return (count: number) => {
    const log = Array.from({ length: count }, () => ({ ...defaultLogEvents[0]!, data: '0x01' }));
    hub.emit('VEXA_ANALYZER_EMULATOR_LOG_DATA_RETRIEVED', { events: log, id });
    settle();
  };
}

function receiveKind(kind: `${'' | 'SPI_' | 'ENET_' | 'MAILBOX_'}EVENT`) {
  return (count: number) => {
    hub.emit(`VEXA_ANALYZER_MONITOR_${kind}_DATA_RETRIEVED`, 1, events(count) as never[]);
    settle();
  };
}

it.each([
  { table: 'busEvents', receive: receiveKind('EVENT'), most: 10_000 },
  { table: 'spiEvents', receive: receiveKind('SPI_EVENT'), most: 5_000 },
  { table: 'enetEvents', receive: receiveKind('ENET_EVENT'), most: 10_000 },
  { table: 'mailboxEvents', receive: receiveKind('MAILBOX_EVENT'), most: 10_000 },
  { table: 'emulator1Log', receive: receiveLog(FunctionId.Emulator1), most: 10_000 },
  { table: 'emulator2Log', receive: receiveLog(FunctionId.Emulator2), most: 10_000 },
] as const)('keeps the newest $most of $table', ({ table, receive, most }) => {
  const before = eventStore.getState();
  const get = () => eventStore.getState()[table];
  const selection = { selected: '7', isScrollWanted: true };
  changeEventTable(table, selection);
  receive(0);
  expect(get().rows).toBe(before[table].rows);

  receive(1);
  const [first = 0] = uids(get().rows);
  receive(most - 1);
  expect(get()).toMatchObject({ isDropped: false, ...selection });

  receive(3);
  const kept = uids(get().rows);
  expect([kept.length, kept[0], kept.at(-1)]).toEqual([most, first + 3, first + most + 2]);
  expect(get()).toMatchObject({ isDropped: true, selected: '', isScrollWanted: false });
  expect({ ...eventStore.getState(), [table]: before[table] }).toEqual(before);
});

it.each([
  { table: 'busEvents', kind: 'EVENT' },
  { table: 'spiEvents', kind: 'SPI_EVENT' },
  { table: 'enetEvents', kind: 'ENET_EVENT' },
  { table: 'mailboxEvents', kind: 'MAILBOX_EVENT' },
] as const)(
  'forgets $table with the event database, whoever asked, and leaves filters and panels',
  ({ table, kind }) => {
    const { rows, filters } = eventStore.getState()[table];
    receiveKind(kind)(3);
    changeEventTable(table, { isDropped: true, selected: '2', filters: filters.slice(1), sidePanel: 'filters' });
    hub.emit(`DATABASE_CONTENT_${kind}_DELETE`);
    const empty = { rows, isDropped: false, selected: '' };
    expect(eventStore.getState()[table]).toMatchObject({ ...empty, filters: filters.slice(1), sidePanel: 'filters' });
  },
);

it.each([
  { count: 1, everyMs: 250 },
  { count: 200, everyMs: 500 },
])('fills all tables together, $count events at a time every $everyMs ms, but the first ones at once', (each) => {
  const { count, everyMs } = each;
  const emit = (kind: 'EVENT' | 'SPI_EVENT') =>
    hub.emit(`VEXA_ANALYZER_MONITOR_${kind}_DATA_RETRIEVED`, 1, events(count) as never[]);
  const filled = vi.fn(({ busEvents, spiEvents }) => [busEvents.rows.length, spiEvents.rows.length]);
  settle();
  emit('EVENT');
  const stopFollowing = eventStore.subscribe(filled);
  const messages = everyMs / 50;
  for (let message = 0; message < messages; message++) {
    expect(filled).not.toHaveBeenCalled();
    emit('EVENT');
    emit('SPI_EVENT');
    vi.advanceTimersByTime(50);
  }
  expect(filled.mock.results.map(({ value }) => value)).toEqual([
    [(messages + 1) * count, 1],
    [(messages + 1) * count, messages * count],
  ]);
  stopFollowing();
});

it.each([
  { kind: 'EVENT', text: 'Could not retrieve event data from Bus Monitor!' },
  { kind: 'SPI_EVENT', text: 'Could not retrieve SPI Tunnel event data from Bus Monitor!' },
  { kind: 'ENET_EVENT', text: 'Could not retrieve Ethernet Tunnel event data from Bus Monitor!' },
  { kind: 'MAILBOX_EVENT', text: 'Could not retrieve Mailbox event data from Bus Monitor!' },
] as const)('$text', ({ kind, text }) => {
  hub.emit(`VEXA_ANALYZER_MONITOR_${kind}_DATA_NOT_RETRIEVED`, 1);
  expect(takeNotices()).toEqual([{ kind: 'error', message: text }]);
  expect(deviceStore.getState().statusText).toBe(`Bus Monitor PM2 ${text}`);
});

it('reports a log that can not be read', () => {
  hub.emit('VEXA_ANALYZER_EMULATOR_LOG_DATA_NOT_RETRIEVED', { rc: 1, id: FunctionId.Emulator1 });
  expect(takeNotices()).toEqual([{ kind: 'error', message: 'Could not retrieve log data!' }]);
});

function receive(...rows: Partial<BusEventRow>[]) {
  const complete = rows.map((row) => ({ ...newCaptureBusEvent, message: '', ...row }));
  hub.emit('VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED', 1, complete);
  settle();
}

/** What differs from fresh statistics, apart from the number of events. */
function counted() {
  const { NUMEVENTS, ...statistics } = getStatistics();
  const fresh: Record<string, unknown> = { ...defaultErrorEvents };
  return Object.fromEntries(Object.entries(statistics).filter(([name, value]) => value !== fresh[name]));
}

it.each<{ row: Partial<BusEventRow>; counters: object; isError?: boolean }>([
  { row: { message: 'Interrupt CRC Error' }, counters: { ICRCERRS: 1, CRCERRS: 1 }, isError: true },
  { row: { message: 'Up Header CRC Error' }, counters: { UPHEADERCRC: 1, CRCERRS: 1 }, isError: true },
  { row: { message: 'Up Bad/Invalid Frame' }, counters: { UPINVALIDFRAME: 1 }, isError: true },
  { row: { message: 'I2C NACK, Retry' }, counters: { I2CNACK: 1, RETRY: 1 }, isError: true },
  { row: { message: 'Header Count Error' }, counters: { HDCNTERRS: 1 } },
  { row: { message: 'retry' }, counters: {} },
  { row: { message: 'Node 3 raised IRQ' }, counters: { IRQS: 1, IRQNODES: 1 } },
  { row: { message: 'Interrupt Raised: Raised IRQ' }, counters: { IRQS: 1, IRQNODES: 1 } },
  { row: { type: 'Interrupt Over Distance' }, counters: { IRQS: 1, NUMIRQOD: 1 } },
  { row: { type: 'interrupt over distance' }, counters: { NUMIRQOD: 1 } },
  { row: { type: 'REMOTE REGISTER' }, counters: { NUMREMOTEREGS: 1 } },
])('counts $row', ({ row, counters, isError = false }) => {
  receive({ nodeId: '-1: Main', ...row });
  expect(counted()).toEqual({ ...counters, NODELIST: isError ? [] : ['-1: Main'], ...(!isError && { NUMNODES: 1 }) });
});

it('counts over the whole capture, and afresh once the table was cleared', () => {
  receive(newCaptureBusEvent, triggerBusEvent, { formatType: 2, nodeId: '1: Sub1' }, { nodeId: '-1: Main' });
  receive({ nodeId: '1: Sub1' }, { nodeId: '--' }, { nodeId: 'Broadcast' }, { nodeId: '128: Broadcast' });
  expect(getStatistics()).toEqual({
    ...defaultErrorEvents,
    EVENTFORMAT: 2,
    NUMDISCOVERY: 1,
    TRIGGERS: 1,
    NUMBROADCAST: 2,
    NODELIST: ['1: Sub1', '-1: Main'],
    NUMNODES: 2,
    NUMEVENTS: 8,
  });

  clearEvents('busEvents');
  receive({});
  expect(getStatistics()).toEqual({ ...defaultErrorEvents, NUMEVENTS: 1 });
});

it('leaves filters on for as long as the panel offers them', () => {
  const readActive = () =>
    eventStore
      .getState()
      .busEvents.filters.flat()
      .flatMap(({ filterEnabled, filterLabel }) => (filterEnabled ? [filterLabel] : []));
  const wanted = ['Frame', 'Up', 'Up/Down', 'I2C OD'];
  const { filters } = eventStore.getState().busEvents;
  changeEventTable('busEvents', {
    filters: filters.map((category) =>
      category.map((entry) => ({ ...entry, filterEnabled: wanted.includes(entry.filterLabel) })),
    ),
  });

  receive(newCaptureBusEvent, { formatType: 2 });
  clearEvents('busEvents');
  receive(newCaptureBusEvent);
  expect(readActive()).toEqual(wanted);
  receive({ formatType: 1 });
  expect(readActive()).toEqual(['Frame', 'Up']);
});

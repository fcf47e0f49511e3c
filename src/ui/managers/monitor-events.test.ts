import { afterAll, beforeEach, expect, it } from 'vitest';
import { newCaptureBusEvent, triggerBusEvent } from '~/shared/event-markers';
import type { BusEventRow } from '~/shared/events';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { deviceStore } from '~/ui/state/device/store';
import type { Numbered } from '~/ui/state/event-rows';
import { defaultBusEvents, defaultErrorEvents } from '~/ui/state/monitor/defaults';
import { monitorStore } from '~/ui/state/monitor/store';
import { resetStore } from '~/ui/state/slices';
import { startMonitorEvents } from './monitor-events';

const { getState } = monitorStore;
const stop = startMonitorEvents();
afterAll(stop);

beforeEach(() => {
  resetStore(monitorStore);
  takeNotices();
});

const event = { ...newCaptureBusEvent, formatType: 2, nodeId: '0: Sub0', message: '' };
const events = (count: number) => Array.from({ length: count }, () => ({ ...event }));
const uids = (rows: Numbered<object>[]) => rows.map(({ __uid }) => __uid as number);

it.each([
  { list: 'busEvents', kind: 'EVENT', flag: 'busEventsDropped', table: 'monitorEventTable', most: 10_000 },
  { list: 'busSpiEvents', kind: 'SPI_EVENT', flag: 'spiEventsDropped', table: 'monitorSpiEventTable', most: 5_000 },
  {
    list: 'enetBusEvents',
    kind: 'ENET_EVENT',
    flag: 'enetEventsDropped',
    table: 'monitorEnetEventTable',
    most: 10_000,
  },
  {
    list: 'mailboxBusEvents',
    kind: 'MAILBOX_EVENT',
    flag: 'mailboxEventsDropped',
    table: 'monitorMailboxEventTable',
    most: 10_000,
  },
] as const)('keeps the newest $most of $list', ({ list, kind, flag, table, most }) => {
  const receive = (count: number) =>
    hub.emit(`VEXA_ANALYZER_MONITOR_${kind}_DATA_RETRIEVED`, 1, events(count) as never[]);
  const selection = { eventTrafficRowSelected: '7', eventTrafficRowScrollTo: true };
  const before = getState();
  getState().setMonitorStatus((status) => ({ ...status, [table]: selection }));

  receive(1);
  const [first = 0] = uids(getState()[list]);
  receive(most - 1);
  expect(getState()).toMatchObject({ [flag]: false, monitorStatus: { [table]: selection } });

  receive(3);
  const kept = uids(getState()[list]);
  expect([kept.length, kept[0], kept.at(-1)]).toEqual([most, first + 3, first + most + 2]);
  expect(getState()).toMatchObject({
    [flag]: true,
    monitorStatus: { [table]: { eventTrafficRowSelected: '', eventTrafficRowScrollTo: false } },
  });

  const lists = ['busEvents', 'busSpiEvents', 'enetBusEvents', 'mailboxBusEvents'] as const;
  for (const other of lists) if (other !== list) expect(getState()[other]).toBe(before[other]);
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

const receive = (...rows: Partial<BusEventRow>[]) =>
  hub.emit(
    'VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED',
    1,
    rows.map((row) => ({ ...newCaptureBusEvent, message: '', ...row })),
  );

/** What differs from fresh statistics, apart from the number of events. */
function counted() {
  const { NUMEVENTS, ...statistics } = getState().errorEvents;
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
  expect(getState().errorEvents).toEqual({
    ...defaultErrorEvents,
    EVENTFORMAT: 2,
    NUMDISCOVERY: 1,
    TRIGGERS: 1,
    NUMBROADCAST: 2,
    NODELIST: ['1: Sub1', '-1: Main'],
    NUMNODES: 2,
    NUMEVENTS: 8,
  });

  getState().setBusEvents(defaultBusEvents);
  receive({});
  expect(getState().errorEvents).toEqual({ ...defaultErrorEvents, NUMEVENTS: 1 });
});

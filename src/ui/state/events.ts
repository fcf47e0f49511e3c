import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { FunctionId } from '~/shared/enums';
import {
  type BusEventRow,
  type BusEventStatistics,
  defaultBusEvents,
  defaultEnetBusEvents,
  defaultMailboxBusEvents,
  defaultSpiBusEvents,
} from '~/shared/events';
import { defaultLogEvents, logEventFilters } from '~/ui/state/emulator/log-rows';
import { defaultErrorEvents } from '~/ui/state/monitor/defaults';
import { busEventFilters, enetEventFilters, mailboxEventFilters, spiEventFilters } from '~/ui/state/monitor/filters';
import { processErrorStats } from '~/ui/state/monitor/statistics';
import { appendEvents, type EventCounter, type Numbered } from './event-rows';
import { getDefaultFilters, switchOffOthers, type TableFilter, type TableFilters, tableFilters } from './table-filters';

export const MONITOR_TABLES = ['busEvents', 'spiEvents', 'enetEvents', 'mailboxEvents'] as const;
export type MonitorTableKey = (typeof MONITOR_TABLES)[number];

/** The tables of the monitor, and the configuration logs of both emulators. */
export type EventTableKey = MonitorTableKey | 'emulator1Log' | 'emulator2Log';

/** What a table holds, and how the user has left it. */
export interface EventTable extends TableFilters {
  /** Oldest first. */
  rows: Numbered<object>[];
  /** Over all bus events since the table was last empty, also those that it has no room for any more. */
  statistics: BusEventStatistics;
  /** False while events may be stored that the page has never seen, as after a crash. */
  wasCleared: boolean;
  /** The oldest rows had to go to keep the table within its limit. */
  isDropped: boolean;
  /** Id of the selected row; empty for none. */
  selected: string;
  /** The table is to bring the selected row into view. */
  isScrollWanted: boolean;
  /** What stands beside the table. */
  sidePanel?: SidePanel;
}
export type SidePanel = 'filters' | 'statistics';

interface Definition {
  /** Rows that it keeps: the newest. The event database has them all. */
  most: number;
  /** What it shows while there are no events. */
  placeholder: object[];
  filters: TableFilter<never>[];
  counter: EventCounter;
}

const log: Definition = {
  most: 10_000,
  placeholder: defaultLogEvents,
  filters: logEventFilters,
  counter: 'emu_log',
};

export const EVENT_TABLES: Record<EventTableKey, Definition> = {
  busEvents: {
    most: 10_000,
    placeholder: defaultBusEvents,
    filters: busEventFilters,
    counter: 'mon_trace',
  },
  spiEvents: {
    most: 5_000,
    placeholder: defaultSpiBusEvents,
    filters: spiEventFilters,
    counter: 'mon_spi_event',
  },
  enetEvents: {
    most: 10_000,
    placeholder: defaultEnetBusEvents,
    filters: enetEventFilters,
    counter: 'mon_enet_event',
  },
  mailboxEvents: {
    most: 10_000,
    placeholder: defaultMailboxBusEvents,
    filters: mailboxEventFilters,
    counter: 'mon_mailbox_event',
  },
  emulator1Log: log,
  emulator2Log: log,
};

/** Changed without `produce`, which would walk through all rows. */
export const eventStore = createStore<Record<EventTableKey, EventTable>>(() => ({
  busEvents: createTable('busEvents'),
  spiEvents: createTable('spiEvents'),
  enetEvents: createTable('enetEvents'),
  mailboxEvents: createTable('mailboxEvents'),
  emulator1Log: createTable('emulator1Log'),
  emulator2Log: createTable('emulator2Log'),
}));

export function useEventTable(key: EventTableKey) {
  return useStore(eventStore, (tables) => tables[key]);
}

/** The configuration log of an emulator. */
export function getLogTable(id: FunctionId): EventTableKey {
  return id === FunctionId.Emulator1 ? 'emulator1Log' : 'emulator2Log';
}

export function changeEventTable(key: EventTableKey, changes: Partial<EventTable>) {
  eventStore.setState((tables) => ({ [key]: { ...tables[key], ...changes } }));
}

/**
 * Events arrive ten times a second. Whoever reads along sees no difference when all tables take theirs together, and less
 * often, and the page has time left.
 */
const FILL_EVERY_MS = 250;
/** Nobody reads along when more come at once than a window shows. */
const FILL_WITH_MANY_EVERY_MS = 500;
const MANY = 100;
const waiting = new Map<EventTableKey, object[]>();
let nextFillMs = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Puts events at the end of a table: at once, or with those of all other tables a moment later. */
export function addEvents(key: EventTableKey, events: object[]) {
  if (events.length === 0) return;
  waiting.set(key, (waiting.get(key) ?? []).concat(events));
  const waitMs = nextFillMs - performance.now();
  if (waitMs <= 0) fillTables();
  else timer ??= setTimeout(fillTables, waitMs);
}

function fillTables() {
  clearTimeout(timer);
  timer = undefined;
  const areMany = [...waiting.values()].some(({ length }) => length > MANY);
  nextFillMs = performance.now() + (areMany ? FILL_WITH_MANY_EVERY_MS : FILL_EVERY_MS);
  for (const [key, events] of waiting) fillTable(key, events);
  waiting.clear();
}

/** A full table loses its oldest rows, and its selection, which may be among them. */
function fillTable(key: EventTableKey, events: object[]) {
  const { most, counter } = EVENT_TABLES[key];
  const table = eventStore.getState()[key];
  const { rows, dropped } = appendEvents(table.rows, events, counter, most);
  changeEventTable(key, {
    rows,
    ...(key === 'busEvents' && takeBusEvents(table, events as BusEventRow[])),
    ...(dropped && { isDropped: true, selected: '', isScrollWanted: false }),
  });
}

/** New events may come from the other generation of networks, which has filters of its own. */
function takeBusEvents(table: EventTable, events: BusEventRow[]) {
  const statistics = processErrorStats(events, table.statistics);
  const isSameFormat = statistics.EVENTFORMAT === table.statistics.EVENTFORMAT;
  return { statistics, filters: isSameFormat ? table.filters : switchOffOthers(table.filters, statistics.EVENTFORMAT) };
}

/** Empties tables at once, and drops the events that still wait. Filters and side panel stay as the user has left them. */
export function clearEvents(...keys: EventTableKey[]) {
  for (const key of keys) {
    waiting.delete(key);
    changeEventTable(key, { ...emptyTable(key), wasCleared: true });
  }
  // The next events come into tables that have been seen empty: whoever reads old ones there is to notice.
  nextFillMs = performance.now() + FILL_EVERY_MS;
}

/** Opens a panel in the place of the other one; an open one is closed. */
export function toggleSidePanel(key: EventTableKey, panel: SidePanel) {
  const isOpen = eventStore.getState()[key].sidePanel === panel;
  changeEventTable(key, { sidePanel: isOpen ? undefined : panel });
}

function createTable(key: EventTableKey): EventTable {
  return { ...emptyTable(key), wasCleared: false, ...tableFilters(getDefaultFilters(EVENT_TABLES[key].filters)) };
}

function emptyTable(key: EventTableKey) {
  const { placeholder: rows } = EVENT_TABLES[key];
  return { rows, statistics: defaultErrorEvents, isDropped: false, selected: '', isScrollWanted: false };
}

/**
 * Lists of events that grow while tables show them. Each row gets a number when it enters its list: tables
 * keep selection and scrolling by it, and it tells what is new.
 *
 * A list never stands without a row: before the first event, and after it was cleared, it holds one placeholder without
 * a number.
 */

/** Each kind of event counts from 1 as long as the window lives, through new captures, cleared tables and other projects. */
const nextUids = { mon_trace: 1, mon_spi_event: 1, mon_enet_event: 1, mon_mailbox_event: 1, emu_log: 1 };
export type EventCounter = keyof typeof nextUids;

export type Numbered<Row> = Row & { __uid?: number };

/** Numbers the events themselves, since they come by the thousand; one that has a number keeps it. */
function addUidsToEvents<Row extends object>(events: Numbered<Row>[], counter: EventCounter) {
  for (const event of events) event.__uid ??= nextUids[counter]++;
  return events;
}

/** The row's id in its table. */
export function getEventRowId({ data }: { data?: Numbered<object> }, fallback: string) {
  return data?.__uid === undefined ? fallback : String(data.__uid);
}

/** False for a list that holds only its placeholder. */
export function hasEvents(rows: readonly Numbered<object>[]) {
  return rows.length > 1 || rows[0]?.__uid !== undefined;
}

/** The list with the new events at its end; `dropped` tells that old ones had to go to keep within `most` rows. */
export function appendEvents<Row extends object>(
  rows: Numbered<Row>[],
  events: Numbered<Row>[],
  counter: EventCounter,
  most: number,
) {
  addUidsToEvents(events, counter);
  const all = hasEvents(rows) ? rows.concat(events) : events;
  const dropped = all.length > most;
  return { rows: dropped ? all.slice(-most) : all, dropped };
}

/**
 * For tables: gives the rows that pass, time after time, and tests only those that came since the last time. While
 * nothing changes it gives the same list again. Make a new one when the test changes:
 *
 *     const filter = useMemo(() => filterNewRows(compileFilters(columnFilters)), [columnFilters]);
 *     const shown = filter(busEvents);
 */
export function filterNewRows<Row extends object>(passes: (row: Row) => boolean) {
  let last: readonly Numbered<Row>[] = [];
  let passed: Numbered<Row>[] = [];

  return (rows: readonly Numbered<Row>[]) => {
    if (rows === last) return passed;
    if (hasEvents(rows)) {
      const [oldest, newestSeen] = [uidOf(rows[0]), uidOf(last.at(-1))];
      const added = rows.slice(rows.findLastIndex((row) => uidOf(row) <= newestSeen) + 1).filter(passes);
      let gone = 0;
      while (gone < passed.length && uidOf(passed[gone]) < oldest) gone++;
      if (gone > 0 || added.length > 0) passed = passed.slice(gone).concat(added);
    } else {
      passed = [...rows]; // filters don't hide that there are none
    }
    last = rows;
    return passed;
  };
}

function uidOf(row: Numbered<object> | undefined) {
  return row?.__uid ?? 0;
}

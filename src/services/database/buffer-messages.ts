/** What the log says about a buffer that fills up. Sizes are numbers of records. */

const PREFIX = '[DB Buffer';
const WILL_DROP = 'Events will remain buffered; oldest events may be dropped to enforce hard memory limit.';

export function full(table: string, size: number, capacity: number, isAvailable: boolean) {
  const state = `${PREFIX} FULL] ${table} at capacity (${capacity} events)`;
  return isAvailable
    ? `${state}. Flushing all ${size} events to database to make room for new events.`
    : `${state}, but SQLite is unavailable. ${WILL_DROP}`;
}

export function nearFull(table: string, size: number, added: number, isAvailable: boolean) {
  return isAvailable
    ? `${PREFIX} Near-Full] ${table} flushing ${size} buffered events to make room for ${added} new events.`
    : `${PREFIX} Near-Full] ${table} needs room for ${added} new events, but SQLite is unavailable. ${WILL_DROP}`;
}

export function threshold(table: string, size: number, percentFull: number, isAvailable: boolean) {
  const state = `${PREFIX} Warning] ${table} buffer at ${size} events (${percentFull.toFixed(1)}% full)`;
  return isAvailable
    ? `${state}. Triggering immediate flush. Disk I/O may be slow.`
    : `${state}, but SQLite is unavailable. Immediate flush skipped; events remain buffered.`;
}

export function unavailable(table: string, size: number) {
  return `${PREFIX} ERROR] Cannot flush ${table} - database unavailable. Keeping ${size} events in buffer.`;
}

export function restored(table: string, count: number) {
  return `${PREFIX} RESTORE] ${table} restored ${count} events to buffer after flush failure.`;
}

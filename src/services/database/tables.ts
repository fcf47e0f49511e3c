import type Database from 'better-sqlite3';
import { MonitorEventMarker } from '~/shared/enums';
import { getTunnelTime } from '~/shared/event-decoding';
import type { EmulatorLogRow } from '~/shared/events';
import { hex } from '~/shared/hex';
import type { RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '~/shared/sdk-records';

/** A column added here is added to existing files too, when they are opened. */
interface Column<Item> {
  name: string;
  /** Only converts numbers that come as text: markers have texts such as "--" in columns of numbers. */
  type: 'INT' | 'BIGINT' | 'TEXT';
  /** The field of a record that is kept here, or what is made of the record. An absent value is stored as NULL. */
  from: keyof Item | ((item: Item) => unknown);
  /** The name in export files, where it is another one. */
  exportedAs?: string;
}

/** How records of one kind are stored. */
export interface Table<Item> {
  tableName: string;
  /** What the log calls it when its rows are deleted or exported. */
  title: string;
  /**
   * Their order is that of the fields in export files, which users' scripts rely on. Bus events are the exception: they are
   * exported as the rows that `event-decoding.ts` makes of them.
   */
  columns: readonly Column<Item>[];
  insertSql: string;
  /** Values in the order of the columns. */
  mapToRow(item: Item): unknown[];
}

function defineTable<Item>(tableName: string, title: string, columns: readonly Column<Item>[]): Table<Item> {
  const readers = columns.map(({ from }) => (typeof from === 'function' ? from : (item: Item) => item[from]));
  return {
    tableName,
    title,
    columns,
    insertSql: `INSERT INTO ${tableName} (${columns.map(({ name }) => name)}) VALUES (${columns.map(() => '?')})`,
    mapToRow: (item) => readers.map((read) => toStored(read(item))),
  };
}

/** One record that another program got wrong, such as a function that is a list, would keep all others from the file. */
function toStored(value: unknown) {
  return value !== null && (typeof value === 'object' || typeof value === 'boolean') ? JSON.stringify(value) : value;
}

export const eventsTable = defineTable<RawMonitorEvent>('Events', 'Database', [
  { name: 'marker', type: 'INT', from: 'marker' },
  { name: 'formatType', type: 'INT', from: 'formatType' },
  { name: 'timeMs', type: 'BIGINT', from: 'timeMs' },
  { name: 'timeUs', type: 'INT', from: 'timeUs' },
  { name: 'standaloneTimeMs', type: 'BIGINT', from: 'standaloneTimeMs' },
  { name: 'standaloneTimeUs', type: 'INT', from: 'standaloneTimeUs' },
  { name: 'frameNum', type: 'INT', from: 'frameNum' },
  { name: 'direction', type: 'INT', from: 'direction' },
  { name: 'data', type: 'TEXT', from: ({ data }) => formatData(data) },
  { name: 'dataValid', type: 'INT', from: 'dataValid' },
  { name: 'address', type: 'INT', from: 'address' },
  { name: 'access', type: 'INT', from: 'access' },
  { name: 'nodeId', type: 'INT', from: 'nodeId' },
  { name: 'nodeName', type: 'TEXT', from: 'nodeName' },
  { name: 'eventType', type: 'INT', from: 'eventType' },
  { name: 'message', type: 'TEXT', from: 'message' },
]);

export const spiEventsTable = defineTable<RawSpiEvent>('MonitorSpiEvents', 'Database', [
  { name: 'timeStamp', type: 'TEXT', from: formatTunnelTime, exportedAs: 'timestamp' },
  { name: 'frameNum', type: 'INT', from: 'frameNum', exportedAs: 'frame' },
  { name: 'tunnelName', type: 'TEXT', from: 'tunnelName' },
  { name: 'tunnelLength', type: 'INT', from: 'tunnelLength' },
  { name: 'tunnelNumber', type: 'INT', from: 'tunnelNumber' },
  { name: 'source', type: 'TEXT', from: 'tunnelType' },
  { name: 'command', type: 'TEXT', from: 'commandType' },
  { name: 'nodeNumber', type: 'INT', from: 'nodeNum' },
  { name: 'nodeName', type: 'TEXT', from: 'nodeName' },
  { name: 'targetSelect', type: 'TEXT', from: ({ targetSelect }) => formatTarget(targetSelect) },
  { name: 'dataLength', type: 'INT', from: 'payloadLen' },
  { name: 'data', type: 'TEXT', from: ({ payload }) => formatPayload(payload) },
  { name: 'message', type: 'TEXT', from: ({ message }) => message ?? '--' },
]);

export const enetEventsTable = defineTable<RawEnetEvent>('MonitorEnetEvents', 'ENET database', [
  { name: 'timeStamp', type: 'TEXT', from: formatTunnelTime, exportedAs: 'timestamp' },
  { name: 'frameNum', type: 'INT', from: 'frameNum', exportedAs: 'frame' },
  { name: 'tunnelName', type: 'TEXT', from: 'tunnelName' },
  { name: 'tunnelLength', type: 'INT', from: 'tunnelLength' },
  { name: 'tunnelMode', type: 'TEXT', from: 'tunnelMode' },
  { name: 'commandStr', type: 'TEXT', from: 'commandStr' },
  { name: 'nodeNumber', type: 'INT', from: 'nodeNum' },
  { name: 'nodeName', type: 'TEXT', from: 'nodeName' },
  { name: 'payloadLen', type: 'INT', from: 'payloadLen' },
  { name: 'payload', type: 'TEXT', from: ({ payload }) => formatPayload(payload), exportedAs: 'data' },
  { name: 'message', type: 'TEXT', from: ({ message }) => message ?? '--' },
]);

export const mailboxEventsTable = defineTable<RawMailboxEvent>('MonitorMailboxEvents', 'Mailbox database', [
  { name: 'timeStamp', type: 'TEXT', from: formatTunnelTime, exportedAs: 'timestamp' },
  { name: 'frameNum', type: 'INT', from: 'frameNum', exportedAs: 'frame' },
  { name: 'tunnelName', type: 'TEXT', from: 'tunnelName' },
  { name: 'commandType', type: 'TEXT', from: 'commandType' },
  { name: 'header', type: 'INT', from: 'header' },
  { name: 'nodeNumber', type: 'INT', from: 'nodeNum' },
  { name: 'nodeName', type: 'TEXT', from: 'nodeName' },
  { name: 'payloadLen', type: 'INT', from: 'payloadLen' },
  { name: 'payload', type: 'TEXT', from: ({ payload }) => formatPayload(payload), exportedAs: 'data' },
  { name: 'message', type: 'TEXT', from: ({ message }) => message ?? '--' },
]);

/** Rows of register accesses have texts where the emulator's own log has numbers, and no status for an unknown state. */
export type StoredLogRow = { [Field in keyof EmulatorLogRow]: EmulatorLogRow[Field] | string | undefined };

export const emulatorLogTable = defineTable<StoredLogRow>('EmulatorLog', 'Database', [
  { name: 'emulator', type: 'INT', from: 'functionId', exportedAs: 'functionId' },
  { name: 'date', type: 'TEXT', from: 'date' },
  { name: 'time', type: 'TEXT', from: 'timestamp', exportedAs: 'timestamp' },
  { name: 'timeUs', type: 'INT', from: 'timeUs' },
  { name: 'logNum', type: 'INT', from: 'logNum' },
  { name: 'protocol', type: 'TEXT', from: 'protocol' },
  { name: 'access', type: 'TEXT', from: 'access' },
  { name: 'node', type: 'TEXT', from: 'node' },
  { name: 'nodePosition', type: 'TEXT', from: 'nodePosition' },
  { name: 'type', type: 'TEXT', from: 'type' },
  { name: 'address', type: 'TEXT', from: 'address' },
  { name: 'periAddress', type: 'TEXT', from: 'periAddress' },
  { name: 'bytes', type: 'INT', from: 'bytes' },
  { name: 'data', type: 'TEXT', from: 'data' },
  { name: 'status', type: 'TEXT', from: 'status' },
]);

export const allTables = [eventsTable, spiEventsTable, enetEventsTable, mailboxEventsTable, emulatorLogTable] as const;

/** Rows of an older file stay; their new columns are empty. */
export function createTables(database: Database.Database) {
  database.exec('CREATE TABLE IF NOT EXISTS Losses (place TEXT)'); // see `Losses`
  for (const { tableName, columns } of allTables) {
    const definitions = columns.map(({ name, type }) => ({ name, sql: `${name} ${type}` }));
    database.exec(`CREATE TABLE IF NOT EXISTS ${tableName} (${definitions.map(({ sql }) => sql)})`);
    const present = database.prepare('SELECT name FROM pragma_table_info(?)').pluck().all(tableName);
    for (const { name, sql } of definitions) {
      if (present.includes(name)) continue;
      database.exec(`ALTER TABLE ${tableName} ADD COLUMN ${sql}`);
      console.log(`Migrating ${tableName} table: Added ${name} column`);
    }
  }
}

function formatData(data: RawMonitorEvent['data']) {
  if (typeof data === 'number') return hex(data, 2);
  if (Array.isArray(data)) return data.map((value) => hex(value, 2)).join(', ');
  return data ?? '';
}

function formatPayload(payload: RawSpiEvent['payload']) {
  return Array.isArray(payload) ? payload.map((byte) => hex(byte)).join(',') : (payload ?? '');
}

/** Every number is bound as a real one: as text 1 would read "1.0". */
function formatTarget(target: RawSpiEvent['targetSelect']) {
  return typeof target === 'number' ? String(target) : target;
}

function formatTunnelTime(event: RawSpiEvent | RawEnetEvent | RawMailboxEvent) {
  return event.marker === MonitorEventMarker.NEW_CAPTURE_MARKER ? '00:00:00.0000' : getTunnelTime(event);
}

import type Database from 'better-sqlite3';
import { MonitorEventMarker } from '../../shared/enums';
import { getTunnelTime } from '../../shared/event-decoding';
import type { EmulatorLogRow } from '../../shared/events';
import { hex } from '../../shared/hex';
import type { RawEnetEvent, RawMailboxEvent, RawMonitorEvent, RawSpiEvent } from '../../shared/sdk-records';

/** How records of one kind are stored. */
export interface Table<Item> {
  tableName: string;
  createSql: string;
  insertSql: string;
  /** Values in the order of the columns; an absent one is stored as NULL. */
  mapToRow(item: Item): unknown[];
}

/** The types only convert numbers that come as text: markers have texts such as "--" in columns of numbers. */
export const eventsTable = defineTable(
  'Events',
  `marker INT, formatType INT, timeMs BIGINT, timeUs INT, standaloneTimeMs BIGINT, standaloneTimeUs INT, frameNum INT,
  direction INT, data TEXT, dataValid INT, address INT, access INT, nodeId INT, nodeName TEXT, eventType INT,
  message TEXT`,
  mapEventToRow,
);

export const spiEventsTable = defineTable(
  'MonitorSpiEvents',
  `timeStamp TEXT, frameNum INT, tunnelName TEXT, tunnelLength INT, tunnelNumber INT, source TEXT, command TEXT,
  nodeNumber INT, nodeName TEXT, targetSelect TEXT, dataLength INT, data TEXT, message TEXT`,
  mapSpiEventToRow,
);

export const enetEventsTable = defineTable(
  'MonitorEnetEvents',
  `timeStamp TEXT, frameNum INT, tunnelName TEXT, tunnelLength INT, tunnelMode TEXT, commandStr TEXT, nodeNumber INT,
  nodeName TEXT, payloadLen INT, payload TEXT, message TEXT`,
  mapEnetEventToRow,
);

export const mailboxEventsTable = defineTable(
  'MonitorMailboxEvents',
  `timeStamp TEXT, frameNum INT, tunnelName TEXT, commandType TEXT, header INT, nodeNumber INT, nodeName TEXT,
  payloadLen INT, payload TEXT, message TEXT`,
  mapMailboxEventToRow,
);

export const emulatorLogTable = defineTable(
  'EmulatorLog',
  `emulator INT, date TEXT, time TEXT, timeUs INT, logNum INT, protocol TEXT, access TEXT, node TEXT, nodePosition TEXT,
  type TEXT, address TEXT, periAddress TEXT, bytes INT, data TEXT, status TEXT`,
  mapLogEventToRow,
);

function defineTable<Item>(tableName: string, columns: string, mapToRow: (item: Item) => unknown[]): Table<Item> {
  const names = columns.split(',').map((column) => column.trim().split(' ')[0]);
  return {
    tableName,
    createSql: `CREATE TABLE IF NOT EXISTS ${tableName} (${columns})`,
    insertSql: `INSERT INTO ${tableName} (${names}) VALUES (${names.map(() => '?')})`,
    mapToRow,
  };
}

/** Rows of an older file stay. */
export function createTables(database: Database.Database) {
  database.exec(eventsTable.createSql);
  migrateEvents(database);
  for (const table of [spiEventsTable, enetEventsTable, mailboxEventsTable, emulatorLogTable]) {
    database.exec(table.createSql);
  }
}

/** The first files had no node names. */
function migrateEvents(database: Database.Database) {
  const columns = database.pragma('table_info(Events)') as { name: string }[];
  if (columns.some(({ name }) => name === 'nodeName')) return;
  try {
    database.exec('ALTER TABLE Events ADD COLUMN nodeName TEXT');
    console.log('Migrating Events table: Added nodeName column');
  } catch (error) {
    console.error('Error migrating Events table schema:', error);
  }
}

function mapEventToRow(event: RawMonitorEvent) {
  return [
    event.marker,
    event.formatType,
    event.timeMs,
    event.timeUs,
    event.standaloneTimeMs,
    event.standaloneTimeUs,
    event.frameNum,
    event.direction,
    formatData(event.data),
    event.dataValid,
    event.address,
    event.access,
    event.nodeId,
    event.nodeName,
    event.eventType,
    event.message,
  ];
}

function mapSpiEventToRow(event: RawSpiEvent) {
  return [
    formatTunnelTime(event),
    event.frameNum,
    event.tunnelName,
    event.tunnelLength,
    event.tunnelNumber,
    event.tunnelType,
    event.commandType,
    event.nodeNum,
    event.nodeName,
    // Every number is bound as a real one: as text 1 would read "1.0".
    typeof event.targetSelect === 'number' ? String(event.targetSelect) : event.targetSelect,
    event.payloadLen,
    formatPayload(event.payload),
    event.message ?? '--',
  ];
}

function mapEnetEventToRow(event: RawEnetEvent) {
  return [
    formatTunnelTime(event),
    event.frameNum,
    event.tunnelName,
    event.tunnelLength,
    event.tunnelMode,
    event.commandStr,
    event.nodeNum,
    event.nodeName,
    event.payloadLen,
    formatPayload(event.payload),
    event.message ?? '--',
  ];
}

function mapMailboxEventToRow(event: RawMailboxEvent) {
  return [
    formatTunnelTime(event),
    event.frameNum,
    event.tunnelName,
    event.commandType,
    event.header,
    event.nodeNum,
    event.nodeName,
    event.payloadLen,
    formatPayload(event.payload),
    event.message ?? '--',
  ];
}

/** Rows of register accesses have texts where the emulator's own log has numbers, and no status for an unknown state. */
export type StoredLogRow = { [Field in keyof EmulatorLogRow]: EmulatorLogRow[Field] | string | undefined };

function mapLogEventToRow(row: StoredLogRow) {
  return [
    row.functionId,
    row.date,
    row.timestamp,
    row.timeUs,
    row.logNum,
    row.protocol,
    row.access,
    row.node,
    row.nodePosition,
    row.type,
    row.address,
    row.periAddress,
    row.bytes,
    row.data,
    row.status,
  ];
}

function formatData(data: RawMonitorEvent['data']) {
  if (typeof data === 'number') return hex(data, 2);
  if (Array.isArray(data)) return data.map((value) => hex(value, 2)).join(', ');
  return data ?? '';
}

function formatPayload(payload: RawSpiEvent['payload']) {
  return Array.isArray(payload) ? payload.map((byte) => hex(byte)).join(',') : (payload ?? '');
}

function formatTunnelTime(event: RawSpiEvent | RawEnetEvent | RawMailboxEvent) {
  return event.marker === MonitorEventMarker.NEW_CAPTURE_MARKER ? '00:00:00.0000' : getTunnelTime(event);
}

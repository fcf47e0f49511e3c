import { AnalyzerType, EventTableKind, FunctionId, type PersonalityModule } from '~/shared/enums';
import { mapEventToTableFormat } from '~/shared/event-decoding';
import { getJsonSchema } from '~/shared/json-schemas';
import { isEmulator } from '~/shared/names';
import type { Preferences } from '~/shared/preferences';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import { CHUNK_SIZE, exportRecords, readRecords, type Schema } from './export-files';
import {
  emulatorLogTable,
  enetEventsTable,
  eventsTable,
  mailboxEventsTable,
  spiEventsTable,
  type Table,
} from './tables';

/** The exports, each from the open database file, if there is one. */

/** Bus events are decoded as for the event table. */
export function saveEventsToFile(
  databaseFile: string | undefined,
  prefs: Preferences | undefined,
  projectName: string,
  analyzer: AnalyzerType,
  pm: PersonalityModule,
) {
  return exportRecords(databaseFile, prefs, projectName, {
    prefix: withModule('mon-events', analyzer, pm),
    schema: getJsonSchema('MonitorTrace'),
    *read(database) {
      // One text of many rows is taken over in half the time of their single values, and there may be millions.
      const rowsBetween = database
        .prepare(`
          SELECT json_group_array(json_array(${eventsTable.columns.map(readColumn)}))
          FROM Events WHERE rowid BETWEEN ? AND ?`)
        .pluck();
      const last = database.prepare('SELECT max(rowid) FROM Events').pluck().get() as number | null;
      for (let row = 1; row <= (last ?? 0); row += CHUNK_SIZE) {
        const events = JSON.parse(rowsBetween.get(row, row + CHUNK_SIZE - 1) as string) as unknown[][];
        if (events.length === 0) continue;
        yield mapEventToTableFormat(events.map(toBusEvent), EventTableKind.MONITOR_EVENT);
      }
    },
  });
}

/** Its columns have the names of the fields. Data is text there, which needs no `numDataDigits` any more. */
function toBusEvent(row: unknown[]) {
  const event: Record<string, unknown> = {};
  eventsTable.columns.forEach(({ name }, index) => {
    event[name] = row[index];
  });
  event.timeMs ??= undefined;
  return event as unknown as RawMonitorEvent;
}

export const saveMonitorSpiEventsToFile = tunnelExport(
  'mon-spi-events',
  getJsonSchema('MonitorSpiEventLog'),
  spiEventsTable,
);

export const saveMonitorEnetEventsToFile = tunnelExport(
  'mon-enet-events',
  { id: 'com.quellon.vexa.analyzer.monitorEnetEventLog', currVersion: '1.0.0' },
  enetEventsTable,
);

export const saveMonitorMailboxEventsToFile = tunnelExport(
  'mon-mailbox-events',
  { id: 'com.quellon.vexa.analyzer.monitorMailboxEventLog', currVersion: '1.0.0' },
  mailboxEventsTable,
);

function tunnelExport(prefix: string, schema: Schema, table: StoredTable) {
  return (
    databaseFile: string | undefined,
    prefs: Preferences | undefined,
    projectName: string,
    analyzer: AnalyzerType,
    pm: PersonalityModule,
  ) =>
    exportRecords(databaseFile, prefs, projectName, {
      prefix: withModule(prefix, analyzer, pm),
      schema,
      read: readRecords(`${selectFrom(table)} ORDER BY rowid`),
    });
}

export function saveLogToFile(
  databaseFile: string | undefined,
  prefs: Preferences | undefined,
  projectName: string,
  id: FunctionId,
  analyzer: AnalyzerType,
) {
  const [first, second] = analyzer === AnalyzerType.VexaA_10 ? ['std-power', 'hi-power'] : ['pm1', 'pm2'];
  return exportRecords(databaseFile, prefs, projectName, {
    prefix: `emu-log-${id === FunctionId.Emulator1 ? first : second}`,
    schema: getJsonSchema('EmulatorLog'),
    problem: isEmulator(id) ? undefined : 'Invalid emulator ID.',
    read: readRecords(`${selectFrom(emulatorLogTable)} WHERE emulator = ? ORDER BY rowid`, id),
  });
}

type StoredTable = Pick<Table<never>, 'tableName' | 'columns'>;

function selectFrom({ tableName, columns }: StoredTable) {
  const fields = columns.map((column) => `${readColumn(column)} AS ${column.exportedAs ?? column.name}`);
  return `SELECT ${fields} FROM ${tableName}`;
}

/** In files, blanks alone part the bytes of bus events. */
function readColumn({ name }: { name: string }) {
  if (name === 'data' || name === 'payload') return `replace(${name}, ', ', ' ')`;
  return name === 'nodePosition' ? `coalesce(${name}, '--')` : name;
}

/** Files number the modules from 0, unlike the screens. */
function withModule(prefix: string, analyzer: AnalyzerType, pm: PersonalityModule) {
  return analyzer === AnalyzerType.VexaA_20 ? `${prefix}${pm}` : prefix;
}

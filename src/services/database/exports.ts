import { AnalyzerType, eventType, FunctionId, type PersonalityModule } from '../../shared/enums';
import { mapEventToTableFormat } from '../../shared/event-decoding';
import { type JsonSchemaType, jsonSchemaNames } from '../../shared/file-kinds';
import { isEmulator } from '../../shared/names';
import type { Preferences } from '../../shared/preferences';
import type { RawMonitorEvent } from '../../shared/sdk-records';
import { CHUNK_SIZE, exportRecords, readRecords, type Schema } from './export-files';

/**
 * The exports, each from the open database file, if there is one. The order of the columns is that of the fields in the
 * files, which users' scripts rely on.
 */

/** Bus events are decoded as for the event table. Without conversion their time is plain milliseconds. */
export function saveEventsToFile(
  databaseFile: string | undefined,
  prefs: Preferences | undefined,
  projectName: string,
  analyzer: AnalyzerType,
  pm: PersonalityModule,
  convertTimeToHours: boolean,
) {
  return exportRecords(databaseFile, prefs, projectName, {
    prefix: withModule('mon-events', analyzer, pm),
    schema: schemaOf('MonitorTrace'),
    *read(database) {
      // One text of many rows is taken over in half the time of their single values, and there may be millions.
      const rowsBetween = database
        .prepare(`
          SELECT json_group_array(json_array(marker, formatType, timeMs, timeUs, standaloneTimeMs, frameNum, direction,
            replace(data, ', ', ' '), dataValid, address, access, nodeId, nodeName, eventType, message))
          FROM Events WHERE rowid BETWEEN ? AND ?`)
        .pluck();
      const last = database.prepare('SELECT max(rowid) FROM Events').pluck().get() as number | null;
      for (let row = 1; row <= (last ?? 0); row += CHUNK_SIZE) {
        const events = JSON.parse(rowsBetween.get(row, row + CHUNK_SIZE - 1) as string) as Columns[];
        if (events.length === 0) continue;
        yield mapEventToTableFormat(events.map(toBusEvent), eventType.MONITOR_EVENT, convertTimeToHours);
      }
    },
  });
}

// biome-ignore lint/suspicious/noExplicitAny: a column may hold values of any type
type Columns = any[];

function toBusEvent(row: Columns): RawMonitorEvent {
  return {
    marker: row[0],
    formatType: row[1],
    timeMs: row[2] ?? undefined,
    timeUs: row[3],
    standaloneTimeMs: row[4],
    frameNum: row[5],
    direction: row[6],
    data: row[7],
    dataValid: row[8],
    address: row[9],
    access: row[10],
    nodeId: row[11],
    nodeName: row[12],
    eventType: row[13],
    message: row[14],
  };
}

export const saveMonitorSpiEventsToFile = tunnelExport(
  'mon-spi-events',
  schemaOf('MonitorSpiEventLog'),
  `SELECT timeStamp AS timestamp, frameNum AS frame, tunnelName, tunnelLength, tunnelNumber, source, command, nodeNumber,
    nodeName, targetSelect, dataLength, replace(data, ', ', ' ') AS data, message
  FROM MonitorSpiEvents ORDER BY rowid`,
);

export const saveMonitorEnetEventsToFile = tunnelExport(
  'mon-enet-events',
  { id: 'com.quellon.vexa.analyzer.monitorEnetEventLog', currVersion: '1.0.0' },
  `SELECT timeStamp AS timestamp, frameNum AS frame, tunnelName, tunnelLength, tunnelMode, commandStr, nodeNumber,
    nodeName, payloadLen, replace(payload, ', ', ' ') AS data, message
  FROM MonitorEnetEvents ORDER BY rowid`,
);

export const saveMonitorMailboxEventsToFile = tunnelExport(
  'mon-mailbox-events',
  { id: 'com.quellon.vexa.analyzer.monitorMailboxEventLog', currVersion: '1.0.0' },
  `SELECT timeStamp AS timestamp, frameNum AS frame, tunnelName, commandType, header, nodeNumber, nodeName, payloadLen,
    replace(payload, ', ', ' ') AS data, message
  FROM MonitorMailboxEvents ORDER BY rowid`,
);

function tunnelExport(prefix: string, schema: Schema, sql: string) {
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
      read: readRecords(sql),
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
    schema: schemaOf('EmulatorLog'),
    problem: isEmulator(id) ? undefined : 'Invalid emulator ID.',
    read: readRecords(
      `SELECT emulator AS functionId, date, time AS timestamp, timeUs, logNum, protocol, access, node,
        coalesce(nodePosition, '--') AS nodePosition, type, address, periAddress, bytes,
        replace(data, ', ', ' ') AS data, status
      FROM EmulatorLog WHERE emulator = ? ORDER BY rowid`,
      id,
    ),
  });
}

/** Files number the modules from 0, unlike the screens. */
function withModule(prefix: string, analyzer: AnalyzerType, pm: PersonalityModule) {
  return analyzer === AnalyzerType.VexaA_20 ? `${prefix}${pm}` : prefix;
}

function schemaOf(type: JsonSchemaType): Schema {
  return jsonSchemaNames.find((schema) => schema.type === type)!;
}

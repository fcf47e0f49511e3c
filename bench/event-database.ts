import { type ChildProcess, fork, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { closeSync, mkdtempSync, openSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Server } from 'socket.io';
import { BufferedTable } from '~/services/database/buffered-table';
import { openDatabaseFile } from '~/services/database/database-file';
import { saveEventsToFile } from '~/services/database/exports';
import { eventsTable } from '~/services/database/tables';
import { AnalyzerType, FunctionId, PersonalityModule } from '~/shared/enums';
import type { ClientToHubEvents, HubToClientEvents } from '~/shared/hub-events';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import type { Bench, Figure } from '../scripts/bench.mjs';

const MILLION = 1_000_000;
/** The file has two gigabytes then. */
const MANY_ROWS = 16 * MILLION;

/** What the event database stores, exports and clears. */
const bench: Bench = async () => {
  const folder = mkdtempSync(join(tmpdir(), 'bench-database-'));
  try {
    const million = join(folder, 'million.sqlite');
    return [
      store(million, join(folder, 'bare.sqlite')),
      ...(await exportAll(million, folder)),
      ...(await clear(million, folder)),
    ];
  } finally {
    rmSync(folder, { recursive: true });
  }
};
export default bench;

// ------------------------------------------------------------------------------------------------------------- storing

/** Leaves a million bus events in the file. */
function store(file: string, bareFile: string): Figure {
  const [database, bare] = [openDatabaseFile(file), openDatabaseFile(bareFile)];
  const buffer = new BufferedTable(() => database, eventsTable);
  const insert = bare.prepare(eventsTable.insertSql);
  const insertAll = bare.transaction((rows: unknown[][]) => {
    for (const row of rows) insert.run(row);
  });
  // The same ones again and again: making new ones would leave garbage, at the cost of whoever comes first.
  const batches = Array.from({ length: 40 }, (_, batch) =>
    Array.from({ length: 1000 }, (_, index) => busEvent(batch * 1000 + index)),
  );
  // Copies, or the engine would learn that rows live long and make the buffer's short-lived ones at a high price.
  const rows = batches.flat().map((event) => eventsTable.mapToRow(event).slice());

  let [bufferedMs, bareMs] = [0, 0];
  for (let stored = 0; stored < MILLION; stored += rows.length) {
    bufferedMs += timeOf(() => {
      for (const events of batches) buffer.addToBuffer(events); // the last one fills the buffer: all are written
    });
    bareMs += timeOf(() => insertAll(rows));
  }
  database.close();
  bare.close();
  return { what: 'rows stored a second through the buffer, of bare inserts', ratio: bareMs / bufferedMs, atLeast: 0.5 };
}

function timeOf(work: () => void) {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** An event as a monitor captures it on a second-generation bus. */
function busEvent(number: number): RawMonitorEvent {
  const isI2c = number % 5 === 0;
  return {
    marker: 0,
    formatType: 2,
    timeMs: 1_767_000_000_000 + number / 10,
    timeUs: number * 100,
    standaloneTimeMs: -1,
    standaloneTimeUs: -1,
    frameNum: number * 5,
    direction: number % 2 === 0 ? 'DOWN' : 'UPDOWN',
    access: number % 2 === 0 ? 'Write' : 'Read',
    nodeId: number % 10,
    nodeName: `Amplifier ${number % 10}`,
    eventType: isI2c ? 'I2C Over Distance' : 'Remote Register',
    address: isI2c ? '0x34' : `SYS_MSG[${number % 4}] (0x0050)`,
    dataValid: 1,
    numDataDigits: 4,
    data: isI2c ? [2, number % 256] : number % 65_536,
    message: number % 50 === 0 ? 'Up Payload CRC Error' : '',
  };
}

// ----------------------------------------------------------------------------------------------------------- exporting

interface ExportUsage {
  ms: number;
  memory: number;
}

async function exportAll(file: string, folder: string): Promise<Figure[]> {
  const quarter = join(folder, 'quarter.sqlite');
  fill(quarter, file, MILLION / 4);
  const small = await exportInProcess(quarter);

  let [exportMs, shellMs] = [Infinity, Infinity];
  let memory = 0;
  for (let round = 0; round < 3; round++) {
    const usage = await exportInProcess(file);
    exportMs = Math.min(exportMs, usage.ms);
    memory = Math.max(memory, usage.memory);
    shellMs = Math.min(
      shellMs,
      timeOf(() => dumpWithShell(file, join(folder, 'shell.csv'))),
    );
  }
  const figures: Figure[] = [
    { what: 'memory to export a million events, of a quarter of them', ratio: memory / small.memory, atMost: 1.5 },
  ];
  if (hasShell()) {
    figures.push({ what: "time to export them as CSV, of SQLite's own shell", ratio: exportMs / shellMs, atMost: 3 });
  } else {
    console.log("SQLite's shell (sqlite3) is not installed: the time of an export is compared with nothing.");
  }
  return figures;
}

function dumpWithShell(file: string, csv: string) {
  const output = openSync(csv, 'w');
  spawnSync('sqlite3', ['-csv', '-header', file, 'SELECT * FROM Events'], { stdio: ['ignore', output, 'inherit'] });
  closeSync(output);
}

function hasShell() {
  return spawnSync('sqlite3', ['--version']).status === 0;
}

/** In a process of its own, whose memory shows what the export needs. */
async function exportInProcess(file: string): Promise<ExportUsage> {
  const [usage] = await once(startProgram('export', { BENCH_FILE: file }), 'message');
  return usage;
}

async function exportAndTell(databaseFile: string) {
  const prefs = { fileExportDirectory: dirname(databaseFile), fileExportFormat: '.csv' } as Preferences;
  const start = performance.now();
  await saveEventsToFile(databaseFile, prefs, 'bench', AnalyzerType.VexaA_20, PersonalityModule.PM1);
  const ms = performance.now() - start;
  process.send!({ ms, memory: process.resourceUsage().maxRSS } satisfies ExportUsage);
}

/** Makes a file with so many of the other file's events, over and over if need be. */
function fill(file: string, from: string, count: number) {
  const database = openDatabaseFile(file);
  database.prepare('ATTACH ? AS source').run(from);
  const copy = database.prepare('INSERT INTO Events SELECT * FROM source.Events LIMIT ?');
  for (let rows = 0; rows < count; rows += MILLION) copy.run(count - rows);
  database.close();
}

// ------------------------------------------------------------------------------------------------------------ clearing

async function clear(million: string, folder: string): Promise<Figure[]> {
  const file = join(folder, 'many.sqlite');
  fill(file, million, MANY_ROWS);
  const database = openDatabaseFile(file);
  const rewriteMs = timeOf(() => database.prepare('VACUUM INTO ?').run(join(folder, 'rewritten.sqlite')));
  database.close();

  const server = createServer();
  const hub = new Server<ClientToHubEvents, HubToClientEvents>(server); // patient for less than a minute
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');
  const port = String((server.address() as AddressInfo).port);
  const service = startProgram('service', { VEXA_ANALYZER_PORT: port, XDG_DATA_HOME: folder });
  const [client] = await once(hub, 'connection');
  let lost = 0;
  client.on('disconnect', () => lost++);

  /** How long it takes until the service answers again. */
  const timeOfRequest = async (request: () => void) => {
    const start = performance.now();
    request();
    hub.emit(
      ipcMessage.DATABASE_CONTENT_LOG_EXPORT,
      {} as Preferences,
      '',
      FunctionId.Emulator1,
      AnalyzerType.VexaA_20,
    );
    await once(client, ipcMessage.DATABASE_CONTENT_EXPORT_LOG_RESULT);
    return performance.now() - start;
  };
  await timeOfRequest(() => hub.emit(ipcMessage.DATABASE_CONTENT_SETUP, file));
  const logMs = await timeOfRequest(() => hub.emit(ipcMessage.DATABASE_CONTENT_LOG_DELETE, FunctionId.Emulator1));
  const eventsMs = await timeOfRequest(() => hub.emit(ipcMessage.DATABASE_CONTENT_EVENT_DELETE));
  const losses = lost;
  service.kill();
  await once(service, 'exit');
  await hub.close();
  return [
    { what: 'times that the hub lost the service while it cleared 2 GB', ratio: losses, atMost: 0 },
    { what: 'time to clear a table of 2 GB, of rewriting the file', ratio: eventsMs / rewriteMs, atMost: 0.5 },
    { what: 'time to clear an empty table beside it, likewise', ratio: logMs / rewriteMs, atMost: 0.05 },
  ];
}

// ----------------------------------------------------------------------------------------------------------- processes

/** Starts this file once more: it is the program of the other processes too. */
function startProgram(role: 'export' | 'service', env: NodeJS.ProcessEnv): ChildProcess {
  return fork(fileURLToPath(import.meta.url), {
    env: { ...process.env, ...env, BENCH_ROLE: role },
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  });
}

if (process.env.BENCH_ROLE === 'export') await exportAndTell(process.env.BENCH_FILE!);
if (process.env.BENCH_ROLE === 'service') await import('~/services/database/service');

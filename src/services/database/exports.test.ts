import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { open, rename } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { makeSilentFolder } from '~/node/silent-folder.fake';
import { findFile } from '~/node/user-files';
import { AnalyzerType, FunctionId, PersonalityModule } from '~/shared/enums';
import { newCaptureEvent } from '~/shared/event-markers';
import type { EmulatorLogRow } from '~/shared/events';
import type { Preferences } from '~/shared/preferences';
import type { RawMonitorEvent } from '~/shared/sdk-records';
import { DatabaseManager } from './database-manager';
import { ExportFailure } from './export-files';
import {
  saveEventsToFile,
  saveLogToFile,
  saveMonitorEnetEventsToFile,
  saveMonitorMailboxEventsToFile,
  saveMonitorSpiEventsToFile,
} from './exports';
import Database from './sqlite.mjs';

vi.mock(import('node:fs/promises'), async (load) => {
  const real = await load();
  return { ...real, rename: vi.fn(real.rename) };
});

const { VexaA_10, VexaA_20, VexaA_20_MINI } = AnalyzerType;
const { PM1, PM2 } = PersonalityModule;
const { Emulator1, Emulator2 } = FunctionId;

let folder: string;
let exports: string;
let manager: DatabaseManager;
let file: string | undefined;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 0, 5, 9, 4, 7), toFake: ['Date'] });
  folder = mkdtempSync(join(tmpdir(), 'exports-'));
  exports = join(folder, 'exports');
  mkdirSync(exports);
  manager = new DatabaseManager(join(folder, 'events.sqlite'));
  file = manager.openFile;
});

afterEach(() => {
  manager.closeDatabase();
  rmSync(folder, { recursive: true });
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const into = (fileExportFormat: string, fileExportDirectory = exports) =>
  ({ fileExportDirectory, fileExportFormat }) as Preferences;

/** The one file of the export folder. */
function exported(prefix: string, format: string) {
  const name = `${prefix}-my-bus-20240105-090407${format}`;
  expect(readdirSync(exports)).toEqual([name]);
  return readFileSync(join(exports, name), 'utf8');
}

const timeMs = new Date(2024, 0, 5, 9, 4, 7, 123).getTime() + 0.25;
const busEvent: RawMonitorEvent = {
  marker: 0,
  formatType: 2,
  timeMs,
  timeUs: 250,
  standaloneTimeMs: -1,
  standaloneTimeUs: -1,
  frameNum: 7,
  direction: 'DOWN',
  access: 'Write',
  nodeId: 3,
  nodeName: 'Amp "L", rear',
  eventType: 'Node',
  address: '0x0012',
  dataValid: 1,
  data: [1, 0xab],
  message: 'Retry, then done',
};
const trigger = { ...newCaptureEvent, marker: 2, timeMs, timeUs: 250, standaloneTimeMs: -1 };
const recorded = { ...busEvent, timeMs: 5000.25, standaloneTimeMs: 12.5 };

it('writes bus events as CSV, each with the time that the table shows', async () => {
  manager.insertEventData([
    newCaptureEvent,
    trigger,
    busEvent,
    { ...busEvent, nodeId: 255, nodeName: '', dataValid: 0 },
    { ...recorded, nodeName: '' },
  ]);
  manager.eventsTable.flushImmediate();
  expect(await saveEventsToFile(file, into('.csv'), 'My  Bus', VexaA_20, PM2)).toBe(true);
  expect(exported('mon-events1', '.csv')).toBe(
    [
      'formatType,timestamp,standaloneTimestamp,frame,direction,access,nodePosition,nodeId,type,address,data,message',
      '0,,,,,,,,,,,Capture started',
      '0,09:04:07.123250,N/A,,,,,,,,,Trigger detected',
      '2,09:04:07.123250,N/A,7,DOWN,Write,3,"Amp ""L"", rear",Node,0x0012,0x01 0xAB,"Retry, then done"',
      '2,09:04:07.123250,N/A,7,DOWN,Write,-1,-1: Main,Node,0x0012,--,"Retry, then done"',
      '2,5000.25,12.5,7,DOWN,Write,3,3: Sub3,Node,0x0012,0x01 0xAB,"Retry, then done"',
    ].join('\n'),
  );
});

it('writes bus events as JSON', async () => {
  manager.insertEventData([recorded]);
  manager.eventsTable.flushImmediate();
  await saveEventsToFile(file, into('.json'), 'My  Bus', VexaA_20_MINI, PM2);
  expect(exported('mon-events', '.json')).toBe(`{
  "schema": "1.0.0",
  "$id": "com.quellon.vexa.analyzer.monitorEventTrace",
  "events": [
    {
      "formatType": 2,
      "timestamp": 5000.25,
      "standaloneTimestamp": "12.5",
      "frame": 7,
      "direction": "DOWN",
      "access": "Write",
      "nodePosition": "3",
      "nodeId": "Amp \\"L\\", rear",
      "type": "Node",
      "address": "0x0012",
      "data": "0x01 0xAB",
      "message": "Retry, then done"
    }
  ]
}`);
});

const tunnel = { marker: 0, timeMs, timeUs: 250, frameNum: 8, tunnelName: 'T1', tunnelLength: 4, nodeNum: 3 };

it.each([
  {
    kind: 'SPI events',
    prefix: 'mon-spi-events0',
    save: () => saveMonitorSpiEventsToFile(file, into('.csv'), 'My Bus', VexaA_20, PM1),
    lines: [
      'timestamp,frame,tunnelName,tunnelLength,tunnelNumber,source,command,nodeNumber,nodeName,targetSelect,dataLength,data,message',
      '09:04:07.123250,8,T1,4,1,Owner,Write,3,,1,2,"0x1,0xAB",--',
    ],
  },
  {
    kind: 'Ethernet events',
    prefix: 'mon-enet-events',
    save: () => saveMonitorEnetEventsToFile(file, into('.csv'), 'My Bus', VexaA_10, PM1),
    lines: [
      'timestamp,frame,tunnelName,tunnelLength,tunnelMode,commandStr,nodeNumber,nodeName,payloadLen,data,message',
      '09:04:07.123250,8,T1,4,Full Duplex,Frame,3,,--,,Link up',
    ],
  },
  {
    kind: 'mailbox events',
    prefix: 'mon-mailbox-events1',
    save: () => saveMonitorMailboxEventsToFile(file, into('.csv'), 'My Bus', VexaA_20, PM2),
    lines: [
      'timestamp,frame,tunnelName,commandType,header,nodeNumber,nodeName,payloadLen,data,message',
      '09:04:07.123250,8,T1,ACK,4294967295,3,,1,0x0,--',
    ],
  },
  {
    kind: 'the log of an emulator',
    prefix: 'emu-log-hi-power',
    save: () => saveLogToFile(file, into('.csv'), 'My Bus', Emulator2, VexaA_10),
    lines: [
      'functionId,date,timestamp,timeUs,logNum,protocol,access,node,nodePosition,type,address,periAddress,bytes,data,status',
      '2,,09:04:07.123250,--,1,I2C,READ,,--,NODE,,,2,0x01 0xFF,',
    ],
  },
])('writes $kind as stored', async ({ prefix, save, lines }) => {
  const spi = {
    ...tunnel,
    tunnelNumber: 1,
    tunnelType: 'Owner',
    commandType: 'Write',
    frameOffset: 0,
    targetSelect: 1,
  };
  manager.insert(manager.spiEventsTable, [{ ...spi, payloadLen: 2, payload: [1, 0xab] }]);
  const enet = { ...tunnel, tunnelMode: 'Full Duplex', commandStr: 'Frame', payloadLen: '--', message: 'Link up' };
  manager.insert(manager.enetEventsTable, [enet]);
  manager.insert(manager.mailboxEventsTable, [
    { ...tunnel, commandType: 'ACK', header: 2 ** 32 - 1, payloadLen: 1, payload: [0] },
  ]);
  const entry = {
    timestamp: '09:04:07.123250',
    timeUs: '--',
    logNum: 1,
    protocol: 'I2C',
    access: 'READ',
    type: 'NODE',
  };
  const row = { ...entry, bytes: 2, data: '0x01, 0xFF' } as unknown as EmulatorLogRow;
  manager.insert(manager.emulatorLogTable, [
    { ...row, functionId: Emulator1 },
    { ...row, functionId: Emulator2 },
  ]);
  manager.setupDatabase(join(folder, 'other.sqlite')); // writes what waits
  manager.setupDatabase(file!);

  expect(await save()).toBe(true);
  expect(exported(prefix, '.csv')).toBe(lines.join('\n'));
});

it('writes what was stored at the request, whatever happens to the table meanwhile', async () => {
  const events = Array.from({ length: 1201 }, (_, frameNum) => ({ ...busEvent, frameNum }));
  manager.insertEventData(events);
  manager.eventsTable.flushImmediate();
  const saved = saveEventsToFile(file, into('.json'), 'My Bus', VexaA_10, PM1);
  manager.clear(manager.eventsTable);
  manager.insertEventData([busEvent]);
  manager.closeDatabase();
  await saved;
  const text = exported('mon-events', '.json');
  const content = JSON.parse(text);
  expect(content.events.map(({ frame }: { frame: number }) => frame)).toEqual(events.map(({ frameNum }) => frameNum));
  expect(text).toBe(JSON.stringify(content, null, 2));
});

const emulator1Log = (prefs = into('.csv'), id = Emulator1, project = 'My Bus') =>
  saveLogToFile(manager.openFile, prefs, project, id, VexaA_10);

it.each([
  {
    why: 'without a database',
    save() {
      manager.closeDatabase();
      return emulator1Log();
    },
    message: 'Database could not be initialized.',
  },
  {
    why: 'without preferences',
    save: () => saveLogToFile(file, undefined, 'My Bus', Emulator1, VexaA_10),
    message: 'Database could not be initialized.',
  },
  {
    why: 'into a missing folder',
    save: () => emulator1Log(into('.csv', join(folder, 'missing')), FunctionId.BusMonitor),
    message: 'Export directory not found.',
  },
  {
    why: 'of another function',
    save: () => emulator1Log(into('.csv'), FunctionId.BusMonitor),
    message: 'Invalid emulator ID.',
  },
  {
    why: 'of an emulator without rows',
    save: () => emulator1Log(into('.txt'), Emulator2),
    message: 'Database is empty.',
  },
  {
    why: 'under a name that is too long',
    save: () => emulator1Log(into('.json'), Emulator1, 'x'.repeat(300)),
    message: 'Error exporting .json file from database. The name is too long.',
  },
  {
    why: 'from a damaged database',
    save() {
      const other = new Database(file);
      other.exec('ALTER TABLE EmulatorLog RENAME TO Lost');
      other.close();
      return emulator1Log();
    },
    message: 'Error exporting database data: no such table: EmulatorLog',
  },
])('fails $why and leaves no file behind', async ({ save, message }) => {
  manager.insert(manager.emulatorLogTable, [{ functionId: Emulator1 } as EmulatorLogRow]);
  manager.emulatorLogTable.flushImmediate();
  await expect(save()).rejects.toThrow(new ExportFailure(message));
  expect(readdirSync(exports)).toEqual([]);
});

it('tells an export folder that does not answer from a missing one', async (test) => {
  const silent = join(folder, 'server');
  const end = makeSilentFolder(silent);
  test.skip(!end, 'needs the right to mount');
  try {
    await findFile(silent, 2_100); // nobody waits for it any more
    const failure = new ExportFailure('The export directory does not answer.');
    await expect(emulator1Log(into('.csv', silent))).rejects.toThrow(failure);
  } finally {
    end!();
  }
});

it('writes nothing in a format that does not exist', async () => {
  manager.insert(manager.emulatorLogTable, [{ functionId: Emulator1 } as EmulatorLogRow]);
  manager.emulatorLogTable.flushImmediate();
  expect(await emulator1Log(into('.txt'))).toBe(false);
  expect(readdirSync(exports)).toEqual([]);
});

it('has an export on the disk before it gets its name', async () => {
  manager.insert(manager.emulatorLogTable, [{ functionId: Emulator1 } as EmulatorLogRow]);
  manager.emulatorLogTable.flushImmediate();
  const found: string[][] = [];
  const file = await open(exports);
  vi.spyOn(Object.getPrototypeOf(file), 'sync').mockImplementation(async () => {
    found.push(readdirSync(exports));
  });
  await emulator1Log(into('.csv'));
  await file.close();
  expect(found).toEqual([[expect.stringMatching(/^unfinished/)], [expect.stringMatching(/^emu-log/)]]);
});

it('keeps a finished export that a virus scanner holds', async () => {
  manager.insert(manager.emulatorLogTable, [{ functionId: Emulator1 } as EmulatorLogRow]);
  manager.emulatorLogTable.flushImmediate();
  const real = vi.mocked(rename).getMockImplementation()!;
  vi.mocked(rename).mockRejectedValue(Object.assign(new Error('EBUSY'), { code: 'EBUSY' }));
  expect(await emulator1Log(into('.csv')).finally(() => vi.mocked(rename).mockImplementation(real))).toBe(true);
  await vi.waitFor(() => expect(exported('emu-log-std-power', '.csv')).toContain('\n'));
});

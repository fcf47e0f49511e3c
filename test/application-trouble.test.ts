import { execFileSync, spawnSync } from 'node:child_process';
import { closeSync, openSync, rmSync, writeFileSync, writeSync } from 'node:fs';
import { join } from 'node:path';
import { io } from 'socket.io-client';
import { expect, it, type TestContext, vi } from 'vitest';
import { makeFailingFolder } from '~/node/silent-folder.fake';
import Database from '~/services/database/sqlite.mjs';
import {
  AnalyzerType,
  DiscStatusValues,
  EmulatorType,
  FileType,
  FunctionId,
  NetworkType,
  PersonalityModule,
  PowerMode,
} from '~/shared/enums';
import type { BackendProcessInfo } from '~/shared/host-channels';
import { ipcMessage } from '~/shared/messages';
import { PartNumber } from '~/shared/transceivers';
import { type Application, findBrowserProcess, makeHome, PATIENT, startApplication } from './application';
import { hasSignals } from './processes';
import { mountSmallDisk } from './small-disk';

/** What the full rate brings in a second: the event database writes twice as often. */
const LAST_BATCH = 10_240;

interface Capture extends Application {
  home: string;
  test: TestContext;
  /** The file with the events. */
  file: string;
  /** What the analyzer service has sent to be stored. */
  sent: { count: number };
}

interface Trouble {
  what: string;
  /** Before the application starts. Skips the test where the trouble can't be had. */
  prepare?: (test: TestContext, home: string) => unknown;
  cause: (capture: Capture) => unknown;
  /** Ends the trouble where it does not end by itself. */
  end?: (capture: Capture) => unknown;
  /** The notices that the user reads, in this order. */
  told?: RegExp[];
  /** The message box that the user reads. */
  box?: RegExp;
  /** Where the user reads it, if not in the application of the capture. */
  look?: (capture: Capture) => Promise<Application>;
}

const needSignals = ({ skip }: TestContext) => skip(!hasSignals, 'needs signals');

const TROUBLES: Trouble[] = [
  {
    what: 'a killed event database',
    cause: async (capture) => process.kill((await processesOf(capture)).workerPIDs.Database![0]!, 'SIGKILL'),
    told: [/Database service had stopped and was started again/],
  },
  {
    what: 'a hung event database',
    prepare: needSignals,
    async cause(capture) {
      process.kill((await processesOf(capture)).workerPIDs.Database![0]!, 'SIGSTOP');
      const [, status, text] = await exportEvents(capture);
      expect([status, text]).toEqual(['Success', expect.stringContaining('lacks events')]);
    },
    told: [/Database service had stopped and was started again/],
  },
  {
    what: 'a quit behind a hung event database',
    prepare: needSignals,
    async cause(capture) {
      process.kill((await processesOf(capture)).workerPIDs.Database![0]!, 'SIGSTOP');
      const { count } = capture.sent;
      await vi.waitFor(() => expect(capture.sent.count).toBeGreaterThan(count + 5 * LAST_BATCH), PATIENT);
      capture.host.kill('SIGTERM');
      await capture.press('No'); // the project's changes need not be saved
      await capture.ended;
    },
  },
  {
    what: 'a killed supervisor of the event database',
    cause: (capture) => killSupervisor(capture, 'Database'),
    told: [/Database service had stopped and was started again/],
  },
  {
    what: 'a killed analyzer service',
    cause: async (capture) => process.kill((await processesOf(capture)).workerPIDs.Analyzer![0]!, 'SIGKILL'),
    box: /backend has stopped responding/,
  },
  {
    what: 'a hung analyzer service',
    prepare: needSignals,
    cause: async (capture) => process.kill((await processesOf(capture)).workerPIDs.Analyzer![0]!, 'SIGSTOP'),
    box: /backend has stopped responding/,
  },
  {
    what: 'a killed supervisor of the analyzer service',
    cause: (capture) => killSupervisor(capture, 'Analyzer'),
    box: /backend has failed/,
  },
  {
    what: 'a killed browser',
    async cause({ browser }) {
      process.kill(await findBrowserProcess(browser, 'browser'), 'SIGKILL');
    },
    told: [/The window had crashed and was opened anew/],
  },
  {
    what: 'a killed host',
    async cause({ host, ended }) {
      host.kill('SIGKILL');
      await ended;
    },
    told: [/did not end properly last time/],
    look: ({ home, test, analyzerPort }) =>
      startApplication(home, test, { ...environmentIn(home), VEXA_ANALYZER_PORT: String(analyzerPort) }),
  },
  {
    what: 'another program that reads the database',
    prepare: ({ skip }) => skip(spawnSync('sqlite3', ['--version']).status !== 0, "needs SQLite's shell"),
    async cause(capture) {
      const lookInto = () => Number(execFileSync('sqlite3', [capture.file, 'SELECT count(*) FROM Events']));
      for (let look = 1; look <= 3; look++) {
        const count = lookInto();
        await vi.waitFor(() => expect(lookInto()).toBeGreaterThan(count + LAST_BATCH), PATIENT);
      }
      expect(await exportEvents(capture)).toEqual([FunctionId.BusMonitor, 'Success']);
    },
  },
  {
    what: 'a damaged database',
    cause({ file }) {
      const begin = openSync(file, 'r+');
      writeSync(begin, 'damaged'.repeat(10));
      closeSync(begin);
    },
    told: [/All events are in a new one/],
  },
  {
    what: 'a locked database',
    cause({ file }) {
      lock = new Database(file);
      lock.exec('BEGIN IMMEDIATE');
    },
    end: () => lock.close(),
    told: [/can't be stored in .*: database is locked/, /Events are stored again\. None has been lost/],
  },
  {
    what: 'a full disk',
    prepare({ skip, onTestFinished }, home) {
      const unmount = mountSmallDisk(join(home, FOLDER), DISK_BYTES);
      skip(!unmount, 'needs the right to mount');
      onTestFinished(unmount!);
    },
    cause({ home }) {
      const filler = join(home, FOLDER, 'filler');
      expect(() => writeFileSync(filler, Buffer.alloc(DISK_BYTES))).toThrow('ENOSPC');
    },
    end: ({ home }) => rmSync(join(home, FOLDER, 'filler')),
    told: [/can't be stored in .*: database or disk is full/, /Events are stored again\. None has been lost/],
  },
  {
    what: 'a folder that falls silent under an SPI recording',
    async cause(capture) {
      const folder = join(capture.home, 'server');
      const server = makeFailingFolder(folder);
      capture.test.skip(!server, 'needs the right to mount');
      capture.test.onTestFinished(server!.end);
      await recordSpiData(capture, join(folder, 'received.bin'));
      await server!.fallSilent();
    },
    told: [/SPI Responder - finished recording to file/],
  },
];

/** Unlike the captures, what lies in the application's own folder begins anew at every start. */
const environmentIn = (home: string) => ({
  SIMULATED_BUS_EVENTS_PER_SECOND: 'full',
  XDG_DATA_HOME: join(home, 'data'),
  APPDATA: join(home, 'data'),
});

const FOLDER = 'Vexa Analyzer Studio';
const DISK_BYTES = 60_000_000;
let lock: Database.Database;

it.concurrent.for(TROUBLES)(
  'loses at most the last events to $what, and says so',
  async ({ prepare, cause, end, told = [], box, look }, test) => {
    const home = makeHome(test);
    prepare?.(test, home);
    const application = await startApplication(home, test, environmentIn(home));
    const file = join(home, FOLDER, `vexa-analyzer-studio-${application.analyzerPort}-db.sqlite`);
    const sent = { count: 0 };
    const capture = { ...application, home, test, file, sent };
    await startCapture(capture);
    await vi.waitFor(() => expect(countEvents(file)).toBeGreaterThan(LAST_BATCH), PATIENT);

    await cause(capture);
    const { page, findNotice } = (await look?.(capture)) ?? application;
    if (box) await page.getByText(box).first().waitFor();
    for (const [index, text] of told.entries()) {
      await findNotice(text);
      if (index === 0) await end?.(capture);
    }
    // Where the capture goes on, what comes after the trouble is stored too.
    await vi.waitFor(() => expect(sent.count - countEvents(file)).toBeLessThan(LAST_BATCH), PATIENT);
    expect(sent.count).toBeGreaterThan(LAST_BATCH);
  },
);

async function startCapture({ page, press, choose, chooseFile, analyzerPort, test, sent }: Capture) {
  const client = io(`http://127.0.0.1:${analyzerPort}`);
  test.onTestFinished(() => void client.close());
  client.on(ipcMessage.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW, (events: unknown[]) => {
    sent.count += events.length;
  });
  await new Promise<void>((resolve) => client.once('connect', resolve));
  await press('Create Project');
  await choose('Choose Analyzer', 'Vexa Bus Analyzer');
  await page.getByText('Bus Monitor').click();
  await press('Create Project');
  await chooseFile('doors');
  await choose('Selected device', 'Simulated Vexa Bus Analyzer');
  await press('Connect to the selected device');
  await press('Events');
  await press('Start monitor');
}

function countEvents(file: string) {
  const database = new Database(file, { readonly: true });
  try {
    return database.prepare('SELECT count(*) FROM Events').pluck().get() as number;
  } finally {
    database.close();
  }
}

/** While the capture goes on. The answer is that of the event database. */
async function exportEvents({ analyzerPort, home, test }: Capture) {
  const client = io(`http://127.0.0.1:${analyzerPort}`, { transports: ['websocket'] });
  test.onTestFinished(() => void client.close());
  client.emit(
    ipcMessage.VEXA_ANALYZER_DBASE_EVENT_EXPORT,
    { fileExportDirectory: home, fileExportFormat: '.csv' },
    'doors',
    FunctionId.BusMonitor,
    NetworkType.Vexa_10,
    AnalyzerType.VexaA_10,
    PersonalityModule.PM1,
  );
  return new Promise<unknown[]>((resolve) =>
    client.once(ipcMessage.VEXA_ANALYZER_DBASE_EXPORT_EVENT_RESULT, (...answer) => resolve(answer)),
  );
}

/** Comes back once bytes come in. */
async function recordSpiData({ analyzerPort, test }: Capture, outFileName: string) {
  const client = io(`http://127.0.0.1:${analyzerPort}`);
  test.onTestFinished(() => void client.close());
  const id = FunctionId.Emulator1;
  const emulator = {
    powerMode: PowerMode.STANDARD,
    emulatorType: EmulatorType.SUB,
    vexaTransceiver: PartNumber.QN132,
    emulatorNodeNumber: 0,
  };
  client.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_CONNECT, AnalyzerType.VexaA_10, id, emulator, false, true);
  await new Promise<void>((resolve) =>
    client.on(ipcMessage.VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS, ({ state }) => {
      if (state.status.discoveryStatus === DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS) resolve();
    }),
  );
  const control = { sdkPatternEn: 0, patternLength: 0, pattern: [], outFileName, fileType: FileType.BIN };
  client.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START, id, emulator, control);
  await new Promise((resolve) => client.once(ipcMessage.VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_TRANSACTION, resolve));
}

const processesOf = ({ page }: Capture) =>
  page.evaluate(
    (channel): Promise<BackendProcessInfo> => Reflect.get(globalThis, 'api').ipc.invoke(channel),
    ipcMessage.HELP_OPEN_ABOUT_PROCESSES,
  );

async function killSupervisor(capture: Capture, service: string) {
  const { processes } = await processesOf(capture);
  process.kill(processes.find(({ name }) => name === service)!.pid, 'SIGKILL');
}

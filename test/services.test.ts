import { spawn } from 'node:child_process';
import { rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { createServer, type Server } from 'node:net';
import { dirname } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ANALYZER_PORT, spawnOnFreePort } from '~/host/port-search';
import { ServiceProcesses } from '~/host/service-start';
import type { MessageBoxOptions } from '~/platform/shell/interface';
import { bundle } from './bundle';
import { freePort, hasSignals, isAlive } from './processes';

/** Processes take their time to start on a busy machine. */
const SOON = { timeout: 20_000 };
vi.setConfig({ testTimeout: 40_000 });

let program: string;
let hostProgram: string;
beforeAll(async () => {
  [program, hostProgram] = await Promise.all([bundle('fixtures/service.ts'), bundle('fixtures/host.ts')]);
});
afterAll(() => {
  for (const file of [program, hostProgram]) rmSync(dirname(file), { recursive: true });
});

let boxes: MessageBoxOptions[];
let quit: ReturnType<typeof vi.fn>;
let logged: string[];
let notices: string[];
let answerBox: () => Promise<{ response: number }>;
let processes: ServiceProcesses;

beforeEach(() => {
  for (const output of ['log', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
  boxes = [];
  quit = vi.fn();
  logged = [];
  const shell = {
    info: { name: 'Test', version: '1.0.0' },
    messageBox(_window: null, options: MessageBoxOptions) {
      boxes.push(options);
      return answerBox();
    },
    quit,
  } as unknown as ConstructorParameters<typeof ServiceProcesses>[0];
  notices = [];
  answerBox = async () => ({ response: 0 });
  processes = new ServiceProcesses(
    shell,
    { write: (level, text) => logged.push(`${level}: ${text}`) },
    (_level, text) => notices.push(text),
    1000,
    5,
  );
});

afterEach(async () => {
  await processes.end();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

const service = () => ({ name: 'Analyzer', program, restarts: true }) as const;

it('moves on to the next port when one is taken', async () => {
  const { server, port } = await takePort();
  vi.stubEnv('VEXA_ANALYZER_PORT', String(port));
  await spawnOnFreePort(
    { ...ANALYZER_PORT, service: service() },
    { tell: (box) => boxes.push(box), spawnService: (wanted) => processes.spawnService(wanted) },
  );

  const used = Number(process.env.VEXA_ANALYZER_PORT);
  expect(used).toBeGreaterThan(port);
  expect((await fetch(`http://127.0.0.1:${used}/nothing`)).status).toBe(404);
  expect(console.error).toHaveBeenCalledWith(expect.stringContaining(`because port ${port} is already in use`));
  expect(boxes.map(({ detail }) => detail)).toEqual([
    expect.stringContaining(`The service instead started on ${used}.`),
  ]);
  server.close();
});

it('moves on from ports that the system has reserved, and then names the variable that helps', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '5006');
  vi.stubEnv('SERVICE_PORT_ERROR', 'EACCES');
  const search = { tell: () => {}, spawnService: () => processes.spawnService(service()) };
  await expect(spawnOnFreePort({ ...ANALYZER_PORT, service: service() }, search)).rejects.toThrow(
    /^Tried ports 5006 to 5010 .* VEXA_ANALYZER_PORT/,
  );
  expect(boxes).toEqual([]);
});

it('restarts a crashed worker, and gives up with the application when crashes go on', async () => {
  const port = await freePort();
  vi.stubEnv('VEXA_ANALYZER_PORT', String(port));
  await processes.spawnService(service());
  const [first] = processes.getBackendProcessInfo().workerPIDs.Analyzer;

  for (let crash = 1; crash <= 3; crash++) {
    await vi.waitFor(() => fetch(`http://127.0.0.1:${port}/`), SOON); // up again
    await fetch(`http://127.0.0.1:${port}/crash`).catch(() => {});
    await vi.waitFor(() => expect(boxes.length).toBeGreaterThanOrEqual(crash), SOON);
  }

  await vi.waitFor(() => expect(quit).toHaveBeenCalledOnce(), SOON);
  expect(boxes.map(({ title }) => title)).toEqual([
    ...Array(3).fill('Vexa Analyzer Studio Backend Restarting'),
    'Vexa Analyzer Studio Backend Failed',
  ]);
  expect(logged).toContainEqual(
    expect.stringContaining(`error: Analyzer server: stopped. Error: Worker ${first} died with code: 3`),
  );
  expect(processes.getBackendProcessInfo()).toMatchObject({
    processes: [],
    workerPIDs: {},
  });
});

it.each([
  { service: 'that stays away', restarts: false },
  { service: 'whose restarts are used up', restarts: true },
])('fails the start with the last error text of a worker $service', async ({ restarts }) => {
  vi.stubEnv('SERVICE_FAILS', 'No room on the disk.');
  await expect(processes.spawnService({ ...service(), restarts })).rejects.toThrow('No room on the disk.');
  expect(boxes).toEqual([]);
});

it('fails the start of a service that hangs', async () => {
  vi.stubEnv('SERVICE_HANGS', 'yes');
  vi.stubEnv('SERVICE_STAYS_DOWN', 'yes');
  const start = processes.spawnService({ name: 'Analyzer', program });
  await expect(start).rejects.toThrow('Test Worker has stopped reacting.');
});

it('says that a service with a dead supervisor has failed', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '0');
  await processes.spawnService(service());
  process.kill(processes.getBackendProcessInfo().processes[0]!.pid, 'SIGKILL');
  await vi.waitFor(() => expect(quit).toHaveBeenCalledOnce(), SOON);
  expect(boxes.map(({ title }) => title)).toEqual(['Vexa Analyzer Studio Backend Failed']);
});

it.for<{ what: string; supervisor?: NodeJS.Signals; worker?: NodeJS.Signals }>([
  { what: 'killed supervisor', supervisor: 'SIGKILL' },
  { what: 'killed worker', worker: 'SIGKILL' },
  { what: 'hung worker', worker: 'SIGSTOP' },
  { what: 'hung supervisor and worker', supervisor: 'SIGSTOP', worker: 'SIGSTOP' },
  { what: 'killed supervisor and a hung worker', supervisor: 'SIGKILL', worker: 'SIGSTOP' },
])('brings back a service with a $what', async ({ supervisor, worker }, test) => {
  test.skip([supervisor, worker].includes('SIGSTOP') && !hasSignals, 'needs signals');
  vi.stubEnv('VEXA_ANALYZER_PORT', '0');
  vi.stubEnv('SERVICE_STAYS_DOWN', 'yes');
  vi.stubEnv('SERVICE_BUSY_NOTICE', 'Busy.');
  await processes.spawnService({ name: 'Analyzer', program, gap: 'Something is missing.' });
  const before = allPids();
  if (worker) process.kill(before[1]!, worker);
  if (supervisor) process.kill(before[0]!, supervisor);
  const expected = ['Goes on after: the first', expect.stringContaining('started again. Something is missing.')];
  await vi.waitFor(() => expect(notices).toEqual(expected), SOON);
  expect(before.filter(isAlive)).toEqual([]);
  expect(allPids().filter(isAlive)).toHaveLength(2);
});

it('leaves a service alone that is busy for long, and says so', async () => {
  const port = await freePort();
  vi.stubEnv('VEXA_ANALYZER_PORT', String(port));
  vi.stubEnv('SERVICE_BUSY_NOTICE', 'Busy.');
  await processes.spawnService(service());
  const before = allPids();
  expect((await fetch(`http://127.0.0.1:${port}/work`)).ok).toBe(true);
  expect(allPids()).toEqual(before);
  expect(boxes).toEqual([]);
  expect(notices).toEqual(['Busy.']);
});

it.each([
  { answer: 'has not answered yet', response: undefined, busyMs: 3000, isQuitting: true },
  { answer: "won't wait", response: 0, busyMs: 60_000, isQuitting: true },
  { answer: 'goes on working', response: 1, busyMs: 60_000, isQuitting: false },
])(
  'holds a quit for a file that is being written, while the user $answer',
  async ({ response, busyMs, isQuitting }) => {
    vi.stubEnv('VEXA_ANALYZER_PORT', '0');
    vi.stubEnv('SERVICE_BUSY_MS', String(busyMs));
    answerBox = () => (response === undefined ? new Promise(() => {}) : Promise.resolve({ response }));
    await processes.spawnService(service());
    expect(await processes.finishExports()).toBe(isQuitting);
    expect(boxes).toMatchObject([{ message: 'An export is still being written.' }]);
    if (response === undefined) expect(await processes.finishExports()).toBe(true); // nothing to wait for any more
  },
);

it.runIf(hasSignals)('ends suspended services', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '0');
  await processes.spawnService(service());
  const pids = allPids();
  for (const pid of pids) process.kill(pid, 'SIGSTOP');
  await processes.end();
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([])); // a killed process lets go of its output first
});

it('leaves no process behind a quit', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '0');
  await processes.spawnService(service());
  const pids = allPids();
  expect(pids).toHaveLength(2);
  await processes.end();
  expect(pids.filter(isAlive)).toEqual([]);
  expect(boxes).toEqual([]);
});

it('leaves no process behind a killed host', async () => {
  const { host, pids } = await startHost();
  expect(pids.filter(isAlive)).toHaveLength(2);
  host.kill('SIGKILL');
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), SOON);
});

it.runIf(hasSignals)('takes nobody for hung when the whole application was suspended', async () => {
  const { host, pids } = await startHost();
  const all = [host.pid!, ...pids];
  for (const pid of all.toReversed()) process.kill(pid, 'SIGSTOP');
  await setTimeout(8_000);
  for (const pid of all) process.kill(pid, 'SIGCONT');
  await setTimeout(2_000);
  expect(pids.filter(isAlive)).toHaveLength(2);
  host.kill('SIGKILL');
});

async function startHost() {
  const host = spawn(process.execPath, [hostProgram, program], {
    env: { ...process.env, VEXA_ANALYZER_PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const pids = await new Promise<number[]>((resolve) => {
    host.stdout.on('data', (text: Buffer) => {
      const found = /PIDS (.*)/.exec(text.toString());
      if (found) resolve(JSON.parse(found[1]));
    });
  });
  return { host, pids };
}

function allPids() {
  const info = processes.getBackendProcessInfo();
  return [...info.processes.map(({ pid }) => pid), ...Object.values(info.workerPIDs).flat()];
}

function takePort() {
  return new Promise<{ server: Server; port: number }>((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      resolve({ server, port: (server.address() as AddressInfo).port });
    });
  });
}

import { spawn } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { rmSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { connect, createServer, type Server } from 'node:net';
import { basename, dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterAll, beforeAll, expect, it, type TestContext, vi } from 'vitest';
import { ANALYZER_PORT, spawnOnFreePort } from '~/host/port-search';
import { ServiceProcesses } from '~/host/service-processes';
import type { Service } from '~/host/service-run';
import type { MessageBoxOptions } from '~/platform/shell/interface';
import { bundle } from './bundle';
import { freePort, hasSignals, isAlive, LONGEST_SILENCE_S, SOON } from './processes';

vi.setConfig({ testTimeout: 2 * SOON.timeout });

let program: string;
let hostProgram: string;
beforeAll(async () => {
  [program, hostProgram] = await Promise.all([bundle('fixtures/service.ts'), bundle('fixtures/host.ts')]);
  for (const output of ['log', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
});
afterAll(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
  for (const file of [program, hostProgram]) rmSync(dirname(file), { recursive: true });
});

/** What a host has of its services, with a shell that keeps what the user would see. They end with the test. */
function makeHost({ onTestFinished }: TestContext) {
  const boxes: MessageBoxOptions[] = [];
  const logged: string[] = [];
  const notices: string[] = [];
  const quit = vi.fn();
  const answerBox = vi.fn(async () => ({ response: 0 }));
  const shell = {
    info: { name: 'Test', version: '1.0.0' },
    messageBox(_window: null, options: MessageBoxOptions) {
      boxes.push(options);
      return answerBox();
    },
    quit,
  } as unknown as ConstructorParameters<typeof ServiceProcesses>[0];
  const processes = new ServiceProcesses(
    shell,
    { write: (level, text) => logged.push(`${level}: ${text}`) },
    (_level, text) => notices.push(text),
    1000,
    LONGEST_SILENCE_S,
  );
  onTestFinished(() => processes.end());
  return { boxes, logged, notices, quit, answerBox, processes };
}

/** The service as it behaves with these variables, which reach no other test. */
function service(environment: NodeJS.ProcessEnv = {}) {
  const file = join(dirname(program), `${randomUUID()}.mjs`);
  const lines = [
    `Object.assign(process.env, ${JSON.stringify(environment)});`,
    `await import('./${basename(program)}');`,
  ];
  writeFileSync(file, lines.join('\n'));
  return { name: 'Analyzer', program: file, restarts: true } as const;
}

const ANY_PORT = { VEXA_ANALYZER_PORT: '0' };

it('moves on to the next port when one is taken', async (test) => {
  const { boxes, processes } = makeHost(test);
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

it('moves on from ports that the system has reserved, and then names the variable that helps', async (test) => {
  const { boxes, processes } = makeHost(test);
  vi.stubEnv('VEXA_ANALYZER_PORT', '5006');
  const search = { ...ANALYZER_PORT, service: service({ SERVICE_PORT_ERROR: 'EACCES' }) };
  const tools = { tell: () => {}, spawnService: (wanted: Service) => processes.spawnService(wanted) };
  await expect(spawnOnFreePort(search, tools)).rejects.toThrow(/^Tried ports 5006 to 5010 .* VEXA_ANALYZER_PORT/);
  expect(boxes).toEqual([]);
});

it.concurrent('leaves it to scripts how long they keep a connection', async (test) => {
  const { processes } = makeHost(test);
  const port = await freePort();
  await processes.spawnService(service({ VEXA_ANALYZER_PORT: String(port) }));
  const { headers } = await fetch(`http://127.0.0.1:${port}/`);
  expect(headers.get('connection')).toBe('keep-alive');
  expect(headers.get('keep-alive')).toBeNull(); // it would name a time
});

it.runIf(process.platform === 'linux').concurrent('answers scripts here, whatever others keep open', async (test) => {
  const { processes } = makeHost(test);
  const port = await freePort();
  await processes.spawnService(service({ VEXA_ANALYZER_PORT: String(port) }));
  const open = (count: number, text: string) => {
    const connections = Array.from({ length: count }, () => {
      const connection = connect({ port, host: '127.0.0.1', localAddress: '127.0.0.2' }); // as from another computer
      test.onTestFinished(() => void connection.destroy());
      connection.on('error', () => {}).write(text);
      return connection.resume();
    });
    return () => connections.filter(({ closed }) => !closed).length;
  };
  const countIdle = open(500, 'GET / HTTP/1.1\r\nHost: localhost\r\n\r\n');
  const countUnfinished = open(1000, 'GET / HTTP/1.1\r\n');
  await vi.waitFor(() => expect(countIdle()).toBeLessThan(100), SOON);
  await vi.waitFor(() => expect(countUnfinished()).toBeLessThan(900), SOON);
  expect((await fetch(`http://127.0.0.1:${port}/`)).status).toBe(404);
});

it.concurrent('restarts a crashed worker, and gives up with the application when crashes go on', async (test) => {
  const { boxes, logged, quit, processes } = makeHost(test);
  const port = await freePort();
  await processes.spawnService(service({ VEXA_ANALYZER_PORT: String(port) }));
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

it.concurrent.for([
  { worker: 'that stays away', restarts: false },
  { worker: 'whose restarts are used up', restarts: true },
])('fails the start with the last error text of a worker $worker', async ({ restarts }, test) => {
  const { boxes, processes } = makeHost(test);
  const failing = service({ SERVICE_FAILS: 'No room on the disk.' });
  await expect(processes.spawnService({ ...failing, restarts })).rejects.toThrow('No room on the disk.');
  expect(boxes).toEqual([]);
});

it.concurrent('fails the start of a service that hangs', async (test) => {
  const hanging = service({ SERVICE_HANGS: 'yes', SERVICE_STAYS_DOWN: 'yes' });
  const start = makeHost(test).processes.spawnService({ ...hanging, restarts: false });
  await expect(start).rejects.toThrow('Test Worker has stopped reacting.');
});

it.concurrent('says that a service with a dead supervisor has failed', async (test) => {
  const { boxes, quit, processes } = makeHost(test);
  await processes.spawnService(service(ANY_PORT));
  process.kill(processes.getBackendProcessInfo().processes[0]!.pid, 'SIGKILL');
  await vi.waitFor(() => expect(quit).toHaveBeenCalledOnce(), SOON);
  expect(boxes.map(({ title }) => title)).toEqual(['Vexa Analyzer Studio Backend Failed']);
});

it.concurrent.for<{ what: string; supervisor?: NodeJS.Signals; worker?: NodeJS.Signals; busyMs?: number }>([
  { what: 'killed supervisor', supervisor: 'SIGKILL' },
  { what: 'killed worker', worker: 'SIGKILL' },
  { what: 'hung worker', worker: 'SIGSTOP' },
  { what: 'worker that was busy before it hung', worker: 'SIGSTOP', busyMs: 2000 },
  { what: 'hung supervisor and worker', supervisor: 'SIGSTOP', worker: 'SIGSTOP' },
  { what: 'killed supervisor and a hung worker', supervisor: 'SIGKILL', worker: 'SIGSTOP' },
])('brings back a service with a $what', async ({ supervisor, worker, busyMs }, test) => {
  test.skip([supervisor, worker].includes('SIGSTOP') && !hasSignals, 'needs signals');
  const { notices, processes } = makeHost(test);
  const port = await freePort();
  const lasting = service({
    VEXA_ANALYZER_PORT: String(port),
    SERVICE_STAYS_DOWN: 'yes',
    SERVICE_BUSY_NOTICE: 'Busy.',
  });
  await processes.spawnService({ ...lasting, restarts: false, gap: 'Something is missing.' });
  const before = allPids(processes);
  if (busyMs) {
    fetch(`http://127.0.0.1:${port}/work`).catch(() => {});
    await setTimeout(busyMs);
  }
  if (worker) process.kill(before[1]!, worker);
  if (supervisor) process.kill(before[0]!, supervisor);
  const expected = ['Goes on after: the first', expect.stringContaining('started again. Something is missing.')];
  await vi.waitFor(() => expect(notices).toEqual(expected), SOON);
  expect(before.filter(isAlive)).toEqual([]);
  expect(allPids(processes).filter(isAlive)).toHaveLength(2);
});

it.concurrent('leaves a service alone that is busy for long, and says so', async (test) => {
  const { boxes, notices, processes } = makeHost(test);
  const port = await freePort();
  await processes.spawnService(service({ VEXA_ANALYZER_PORT: String(port), SERVICE_BUSY_NOTICE: 'Busy.' }));
  const before = allPids(processes);
  expect((await fetch(`http://127.0.0.1:${port}/work`)).ok).toBe(true);
  expect(allPids(processes)).toEqual(before);
  expect(boxes).toEqual([]);
  expect(notices).toEqual(['Busy.']);
});

it.concurrent.for([
  { answer: 'has not answered yet', response: undefined, busyMs: 8000, isQuitting: true },
  { answer: "won't wait", response: 0, busyMs: 60_000, isQuitting: true },
  { answer: 'goes on working', response: 1, busyMs: 60_000, isQuitting: false },
])(
  'holds a quit for a file that is being written, while the user $answer',
  async ({ response, busyMs, isQuitting }, test) => {
    const { answerBox, boxes, processes } = makeHost(test);
    answerBox.mockReturnValue(response === undefined ? new Promise(() => {}) : Promise.resolve({ response }));
    await processes.spawnService(service({ ...ANY_PORT, SERVICE_BUSY_MS: String(busyMs) }));
    expect(await processes.finishExports()).toBe(isQuitting);
    expect(boxes).toMatchObject([{ message: 'An export is still being written.' }]);
    if (response === undefined) expect(await processes.finishExports()).toBe(true); // nothing to wait for any more
  },
);

it.runIf(hasSignals).concurrent('ends suspended services', async (test) => {
  const { processes } = makeHost(test);
  await processes.spawnService(service(ANY_PORT));
  const pids = allPids(processes);
  for (const pid of pids) process.kill(pid, 'SIGSTOP');
  await processes.end();
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), SOON); // a killed process lets go of its output first
});

it.concurrent('leaves no process behind a quit', async (test) => {
  const { boxes, processes } = makeHost(test);
  await processes.spawnService(service(ANY_PORT));
  const pids = allPids(processes);
  expect(pids).toHaveLength(2);
  await processes.end();
  expect(pids.filter(isAlive)).toEqual([]);
  expect(boxes).toEqual([]);
});

it.concurrent('ends a service in the middle of its start without an error', async (test) => {
  const { logged, processes } = makeHost(test);
  const start = processes.spawnService(service(ANY_PORT)).catch(() => {});
  await vi.waitFor(() => expect(logged.join()).toContain('Started analyzer worker'), SOON);
  await Promise.all([start, processes.end()]);
  expect(logged.filter((line) => !line.startsWith('info'))).toEqual([]);
});

it.concurrent('leaves no process behind a killed host', async () => {
  const { host, pids } = await startHost();
  expect(pids.filter(isAlive)).toHaveLength(2);
  host.kill('SIGKILL');
  await vi.waitFor(() => expect(pids.filter(isAlive)).toEqual([]), SOON);
});

it.runIf(hasSignals).concurrent('takes nobody for hung when the whole application was suspended', async () => {
  const { host, pids } = await startHost();
  const all = [host.pid!, ...pids];
  for (const pid of all.toReversed()) process.kill(pid, 'SIGSTOP');
  await setTimeout((LONGEST_SILENCE_S + 3) * 1000);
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

function allPids(processes: ServiceProcesses) {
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

import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { dirname } from 'node:path';
import { io, type Socket } from 'socket.io-client';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import type { ServiceProcessMessage } from '../src/node/supervisor';
import type { Device } from '../src/shared/device';
import { AnalyzerType, FunctionId, NetworkType, PersonalityModule } from '../src/shared/enums';
import type { ClientToHubEvents, HubReports, HubToClientEvents } from '../src/shared/hub-events';
import { ipcMessage } from '../src/shared/messages';
import type { MonitorSettings } from '../src/shared/project';
import { bundle } from './bundle';

let program: string;
let service: ChildProcess;
let client: Socket<HubToClientEvents, ClientToHubEvents>;
const workers: number[] = [];
const { PM1 } = PersonalityModule;

beforeAll(async () => {
  program = await bundle('fixtures/analyzer-service.ts');
});
afterAll(() => rmSync(dirname(program), { recursive: true }));

beforeEach(async () => {
  const port = await freePort(); // a worker that comes back would get another one if it were to choose
  const env = { ...process.env, VEXA_ANALYZER_PORT: String(port), SIMULATED_BUS_EVENTS_PER_SECOND: '1000' };
  service = fork(program, { env, stdio: ['ignore', 'pipe', 'inherit', 'ipc'] });
  service.on('message', (message: ServiceProcessMessage) => {
    if (message.type === 'analyzer-online') workers.push(message.pid);
  });
  await new Promise<void>((resolve) => {
    service.stdout!.on('data', (text: Buffer) => {
      if (text.toString().includes('listening on port')) resolve();
    });
  });
  client = io(`http://127.0.0.1:${port}`, { reconnectionDelayMax: 50 });
});

afterEach(async () => {
  client.close();
  const ended = once(service, 'exit');
  service.send({ cmd: 'quit', code: false });
  await ended;
});

async function freePort() {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  await once(server, 'close');
  return port;
}

/** The next message of this kind, whatever the service was asked for last. */
function next<Key extends keyof HubReports>(key: Key): Promise<HubReports[Key]> {
  return new Promise((resolve) => {
    client.once(ipcMessage[key] as never, ((...args: HubReports[Key]) => resolve(args)) as never);
  });
}

async function connect() {
  const found = next('VEXA_ANALYZER_DEVICE_FOUND');
  client.emit(ipcMessage.VEXA_ANALYZER_DEVICE_FIND);
  const [{ devices }] = await found;
  const device = devices.find(({ analyzerType }) => analyzerType === AnalyzerType.VexaA_10) as Device;
  const connected = next('VEXA_ANALYZER_DEVICE_CONNECTED');
  client.emit(ipcMessage.VEXA_ANALYZER_DEVICE_CONNECT, device);
  return connected;
}

async function startMonitor() {
  const settings = { pm: PM1, nextNodeId: 0, mode: 0, networkCfgFileLocation: '', projectBasePath: '' };
  const events = Promise.all([
    next('VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED'),
    next('VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW'),
  ]);
  const started = next('VEXA_ANALYZER_MONITOR_FULL_STARTED');
  client.emit(
    ipcMessage.VEXA_ANALYZER_MONITOR_FULL_START,
    FunctionId.BusMonitor,
    settings as MonitorSettings,
    NetworkType.Vexa_10,
  );
  await started;
  return events;
}

it('takes a plain client from finding an analyzer to its events and back', async () => {
  const [{ rc, device }] = await connect();
  expect(rc).toMatchObject({ rc: 0, versionResult: { analyzerBoxType: '1' } });

  const [[sessionId, rows], [raw]] = await startMonitor();
  expect(sessionId).toBeGreaterThan(0);
  expect(rows[0]!.message).toBe('Capture started');
  expect(rows.length).toBeGreaterThan(2);
  expect(raw.map(({ frameNum }) => frameNum).slice(1)).toEqual(rows.map(({ frame }) => frame).slice(1));
  await next('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED');

  const stopped = next('VEXA_ANALYZER_MONITOR_FULL_STOPPED');
  client.emit(ipcMessage.VEXA_ANALYZER_MONITOR_FULL_STOP, FunctionId.BusMonitor, PM1);
  expect(await stopped).toEqual([{ rc: 0, pm: PM1 }]);

  const request = { unplugged: false, serial: device.serialNumber };
  const answer = new Promise((resolve) => client.emit(ipcMessage.VEXA_ANALYZER_DEVICE_DISCONNECT, request, resolve));
  expect(await answer).toEqual({ success: true, rc: 0 });
}, 15_000);

it('comes back after a crash in the middle of a capture', async () => {
  await connect();
  await startMonitor();
  const lost = new Promise((resolve) => client.once('disconnect', resolve));
  process.kill(workers.at(-1)!, 'SIGKILL');
  await lost;
  await new Promise<void>((resolve) => client.once('connect', resolve));

  expect(await connect()).toMatchObject([{ rc: { rc: 0 } }]);
  expect(await startMonitor()).toHaveLength(2);
}, 15_000);

import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { io, type Socket } from 'socket.io-client';
import { afterAll, afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { PAGE_ORIGIN_VARIABLE } from '~/node/origin';
import type { ServiceProcessMessage } from '~/node/supervisor';
import type { Device } from '~/shared/device';
import { type AnalyzerType, EmulatorType, PowerMode } from '~/shared/enums';
import type { ClientToHubEvents, HubReports, HubRequests, HubToClientEvents } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { PartNumber } from '~/shared/transceivers';
import { bundle } from './bundle';
import { freePort, SOON } from './processes';

/** The page that the host would have named. */
export const PAGE = 'http://127.0.0.1:9999';

/** For an emulator: the main node of a network of four sub nodes. */
export const mainNode = {
  powerMode: PowerMode.STANDARD,
  emulatorType: EmulatorType.MAIN,
  vexaTransceiver: PartNumber.QN201,
  projectBasePath: join(import.meta.dirname, '../extras/vxsdk'),
  datFileLocation: 'examples/network.json',
};

/** Runs the analyzer service with its real processes, anew for every test, and a plain client of its hub. */
export function analyzerClient() {
  let program: string;
  let service: ChildProcess;
  let address: string;
  let client: Socket<HubToClientEvents, ClientToHubEvents>;
  const workers: number[] = [];
  vi.setConfig({ testTimeout: 2 * SOON.timeout });

  beforeAll(async () => {
    program = await bundle('fixtures/analyzer-service.ts');
  });
  afterAll(() => rmSync(dirname(program), { recursive: true }));

  beforeEach(async () => {
    const port = await freePort(); // a worker that comes back would get another one if it were to choose
    const env = {
      ...process.env,
      VEXA_ANALYZER_PORT: String(port),
      SIMULATED_BUS_EVENTS_PER_SECOND: '1000',
      [PAGE_ORIGIN_VARIABLE]: PAGE,
    };
    service = fork(program, { env, stdio: ['ignore', 'pipe', 'inherit', 'ipc'] });
    service.on('message', (message: ServiceProcessMessage) => {
      if (message.type === 'analyzer-online') workers.push(message.pid);
    });
    await new Promise<void>((resolve) => {
      service.stdout!.on('data', (text: Buffer) => {
        if (text.toString().includes('listening on port')) resolve();
      });
    });
    address = `http://127.0.0.1:${port}`;
    client = io(address, { reconnectionDelayMax: 50 });
  });

  afterEach(async () => {
    client.close();
    const ended = once(service, 'exit');
    service.send({ cmd: 'quit', code: false });
    await ended;
  });

  function send<Key extends keyof HubRequests>(key: Key, ...args: HubRequests[Key]) {
    client.emit(hubMessages[key] as never, ...(args as never));
  }

  /** The next message of this kind that fits, whatever the service was asked for last. */
  function next<Key extends keyof HubReports>(key: Key, fits: (...args: HubReports[Key]) => boolean = () => true) {
    return new Promise<HubReports[Key]>((resolve) => {
      const listener = (...args: HubReports[Key]) => {
        if (!fits(...args)) return;
        client.off(hubMessages[key] as never, listener as never);
        resolve(args);
      };
      client.on(hubMessages[key] as never, listener as never);
    });
  }

  async function connect(type: AnalyzerType) {
    const found = next('VEXA_ANALYZER_DEVICE_FOUND');
    send('VEXA_ANALYZER_DEVICE_FIND');
    const [{ devices }] = await found;
    const connected = next('VEXA_ANALYZER_DEVICE_CONNECTED');
    send('VEXA_ANALYZER_DEVICE_CONNECT', devices.find(({ analyzerType }) => analyzerType === type)!);
    return connected;
  }

  function disconnect({ serialNumber: serial }: Device) {
    return new Promise((resolve) => {
      client.emit(hubMessages.VEXA_ANALYZER_DEVICE_DISCONNECT, { unplugged: false, serial }, resolve);
    });
  }

  /** Kills the worker as a crash would, and waits until the service is back. */
  async function crash() {
    const lost = new Promise((resolve) => client.once('disconnect', resolve));
    process.kill(workers.at(-1)!, 'SIGKILL');
    await lost;
    await new Promise<void>((resolve) => client.once('connect', resolve));
  }

  /** Whether the hub lets a page in whose browser sends these headers. */
  async function isPageLetIn(headers: Record<string, string>, transport: 'websocket' | 'polling') {
    const page = io(address, {
      extraHeaders: headers,
      transports: [transport],
      reconnection: false,
      forceNew: true,
    });
    const isIn = await new Promise<boolean>((resolve) => {
      page.on('connect', () => resolve(true));
      page.on('connect_error', () => resolve(false));
    });
    page.close();
    return isIn;
  }

  /** Whether the hub takes messages of this origin from a client that named none when it came. */
  async function isPageLetInLater(origin: string) {
    const hub = `${address}/socket.io/?EIO=4&transport=polling`;
    const { sid } = JSON.parse((await (await fetch(hub)).text()).slice(1));
    const { ok } = await fetch(`${hub}&sid=${sid}`, { method: 'POST', headers: { origin }, body: '40' });
    return ok;
  }

  return { getSocket: () => client, send, next, connect, disconnect, crash, isPageLetIn, isPageLetInLater };
}

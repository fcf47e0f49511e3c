import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { io } from 'socket.io-client';
import { beforeAll, beforeEach, vi } from 'vitest';
import type { HubClient } from '~/node/hub-client';
import type { HubReports } from '~/shared/hub-events';
import { type HubMessageKey, hubMessages } from '~/shared/messages';
import { createApi } from './application';
import { makeFiles } from './requests.fake';

/** For what comes over the network: soon, but on a busy machine not at once. */
export const SOON = { interval: 1, timeout: 15_000 };

/** An event of the hub by its key. */
export type HubAnswer = { [Key in keyof HubReports]: [key: Key, ...args: HubReports[Key]] }[keyof HubReports];

const keysByText = new Map(Object.entries(hubMessages).map(([key, text]) => [text as string, key as HubMessageKey]));

type Service = Awaited<ReturnType<typeof startTestService>>;

export let service: Service;
export let api: Awaited<ReturnType<Service['startApi']>>;

/** Gives all tests of a file one service and the files of the requests, and each test an API with full rate limits. */
export function prepareService() {
  beforeAll(async () => {
    const removeFiles = makeFiles();
    service = await startTestService();
    return async () => {
      await service.end();
      removeFiles();
    };
  });
  beforeEach(async () => {
    service.requests.length = 0;
    api = await service.startApi();
    return () => void api.http.close();
  });
}

/** The API as scripts meet it, with a hub behind it that only notes what it is asked for. */
export async function startTestService() {
  for (const output of ['log', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
  vi.spyOn(process.stdout, 'write').mockReturnValue(true);

  const requests: unknown[][] = [];
  const acknowledgements: (() => void)[] = [];
  const window = { isReady: true, isSlow: false, isDone: true, failure: '' };
  const hubServer = await listen();
  const hub = new Server(hubServer.http);
  hub.on('connection', (client) =>
    client.onAny((text, ...args) => {
      const key = keysByText.get(text);
      if (key === 'API_UI_AWAIT') {
        if (window.isReady) hub.emit(hubMessages.API_UI_READY, ...args, window.isDone, window.failure);
        return;
      }
      if (typeof args.at(-1) === 'function') acknowledgements.push(args.pop());
      requests.push([key, ...args]);
      if (window.isSlow) window.isReady = false;
    }),
  );
  const client: HubClient = io(hubServer.address, { reconnectionDelay: 10, reconnectionDelayMax: 10 });
  await vi.waitFor(() => client.connected || Promise.reject(), SOON);

  /** Tells every client something. */
  const tell = ([key, ...args]: HubAnswer) => void hub.emit(hubMessages[key], ...args);

  return {
    /** What the hub was asked for. */
    requests,
    /** The application's window, which carries out a part of the requests. A slow one has to be told when it is ready. */
    window,
    client,
    hub,
    tell,
    /** Says that all requests until now are done, with this answer to the last one. */
    finish(answer?: HubAnswer) {
      if (answer) tell(answer);
      for (const acknowledge of acknowledgements.splice(0)) acknowledge();
    },
    isAwaited: (key: keyof HubReports) => client.hasListeners(hubMessages[key]),
    /** Each has its own rate limits. */
    startApi: () => listen(createApi(client)),
    async end() {
      client.close();
      await hub.close();
      vi.restoreAllMocks();
    },
  };
}

async function listen(application?: RequestListener) {
  const http = createServer(application);
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));
  const address = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
  return {
    http,
    address,
    async ask(path: string, body?: unknown) {
      const response = await fetch(address + path, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
      return [response.status, await response.json()];
    },
  };
}

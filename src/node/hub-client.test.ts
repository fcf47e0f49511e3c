import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { afterEach, expect, it, vi } from 'vitest';
import { ipcMessage } from '~/shared/messages';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.resetModules();
});

it('connects to the hub at the port that the host named', async () => {
  const http = createServer();
  const hub = new Server(http);
  await new Promise<void>((listening) => http.listen(0, '127.0.0.1', listening));
  vi.stubEnv('VEXA_ANALYZER_PORT', String((http.address() as AddressInfo).port));

  const request = new Promise((resolve) => {
    hub.on('connection', (client) => client.on(ipcMessage.API_COMMON_DEVICE_CONNECT, (...args) => resolve(args)));
  });
  const { socket } = await import('./hub-client');
  socket.emit(ipcMessage.API_COMMON_DEVICE_CONNECT, '1234');
  expect(await request).toEqual(['1234']);

  socket.close();
  await hub.close();
});

it('is back right after the hub, however long that was away', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }); // a busy machine makes no pause longer
  const http = createServer((_request, response) => response.writeHead(503).end()).listen(0, '127.0.0.1');
  await once(http, 'listening');
  vi.stubEnv('VEXA_ANALYZER_PORT', String((http.address() as AddressInfo).port));
  const { socket } = await import('./hub-client');
  const attempts = vi.fn();
  socket.io.on('reconnect_attempt', attempts);
  for (let attempt = 1; attempt <= 10; attempt++) {
    await new Promise<void>((resolve) => socket.io.once('error', () => resolve()));
    vi.advanceTimersByTime(100);
    expect(attempts).toHaveBeenCalledTimes(attempt);
  }

  const hub = new Server(http);
  await new Promise<void>((resolve) => socket.once('connect', resolve));
  socket.close();
  await hub.close();
});

it('falls back to the usual port', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '');
  const { ENDPOINT, socket } = await import('./hub-client');
  socket.close();
  expect(ENDPOINT).toBe('http://127.0.0.1:5006');
});

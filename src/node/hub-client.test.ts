import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { Server } from 'socket.io';
import { afterEach, expect, it, vi } from 'vitest';
import { ipcMessage } from '~/shared/messages';

afterEach(() => {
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
  const http = createServer().listen(0, '127.0.0.1');
  await once(http, 'listening');
  const { port } = http.address() as AddressInfo;
  const hub = new Server(http);
  vi.stubEnv('VEXA_ANALYZER_PORT', String(port));
  const { socket } = await import('./hub-client');
  await new Promise<void>((resolve) => socket.once('connect', resolve));
  await hub.close();
  await setTimeout(2_000);

  const again = createServer().listen(port, '127.0.0.1');
  const hubAgain = new Server(again);
  const startedMs = performance.now();
  await new Promise<void>((resolve) => socket.once('connect', resolve));
  expect(performance.now() - startedMs).toBeLessThan(900);
  socket.close();
  await hubAgain.close();
});

it('falls back to the usual port', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '');
  const { ENDPOINT, socket } = await import('./hub-client');
  socket.close();
  expect(ENDPOINT).toBe('http://127.0.0.1:5006');
});

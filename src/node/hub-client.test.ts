import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { afterEach, expect, it, vi } from 'vitest';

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
    hub.on('connection', (client) => client.on('request', (...args) => resolve(args)));
  });
  const { socket } = await import('./hub-client');
  socket.emit('request', 1, 'two');
  expect(await request).toEqual([1, 'two']);

  socket.close();
  await hub.close();
});

it('falls back to the usual port', async () => {
  vi.stubEnv('VEXA_ANALYZER_PORT', '');
  const { ENDPOINT, socket } = await import('./hub-client');
  socket.close();
  expect(ENDPOINT).toBe('http://127.0.0.1:5006');
});

import { createServer } from 'node:http';
import type { AddressInfo, Socket as Connection } from 'node:net';
import { Server } from 'socket.io';
import { io, type Socket } from 'socket.io-client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Hub } from './requests';
import { limitWaiting } from './waiting-limit';

const MEGABYTE = 'x'.repeat(1024 * 1024);
let hub: Server;
let address: string;
const clients: Socket[] = [];

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const http = createServer();
  hub = new Server(http);
  (hub as Hub).on('connection', (client) => limitWaiting(client, 20 * MEGABYTE.length));
  await new Promise<void>((listening) => http.listen(0, '127.0.0.1', listening));
  address = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
});
afterEach(async () => {
  for (const client of clients.splice(0)) client.close();
  await hub.close();
});

async function join() {
  const client = io(address, { transports: ['websocket'], forceNew: true });
  clients.push(client);
  await new Promise<void>((resolve) => client.once('connect', resolve));
  const { ws } = client.io.engine.transport as unknown as { ws: { _socket: Connection } };
  return { client, id: client.id, connection: ws._socket };
}

it('cuts off a client that has stopped reading, but not the others', async () => {
  const reader = await join();
  const stuck = await join();
  const received = vi.fn();
  reader.client.on('news', received);
  stuck.connection.pause();
  for (let sent = 1; sent <= 60; sent++) {
    hub.emit('news', MEGABYTE);
    await vi.waitFor(() => expect(received).toHaveBeenCalledTimes(sent));
  }
  expect([...hub.sockets.sockets.keys()]).toEqual([reader.id]);

  const back = new Promise<void>((resolve) => stuck.client.once('connect', resolve));
  stuck.connection.resume();
  await back;
});

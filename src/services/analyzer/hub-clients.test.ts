import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo, Socket as Connection } from 'node:net';
import { Server } from 'socket.io';
import { io, type Socket } from 'socket.io-client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENTS_BEHIND, EVENTS_LOST, MESSAGE_TAKEN, NO_ROOM, needsRoom, STORE_EVENTS } from '~/shared/event-storage';
import type { HubClientInfo } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { feedDatabase, isDatabaseBehind } from './database-feed';
import { relayHandlers } from './relays';
import { atOnce, type Hub, handleRequests } from './requests';
import { keepUnreadEvents } from './unread-events';
import { limitWaiting } from './waiting-limit';

const EVENT_DATABASE: HubClientInfo = { role: 'event-database' };
const EVENTS = hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RAW;
const ROWS = hubMessages.VEXA_ANALYZER_MONITOR_EVENT_DATA_RETRIEVED;
const DELETE = hubMessages.DATABASE_CONTENT_EVENT_DELETE;
const EXPORT = hubMessages.DATABASE_CONTENT_EVENT_EXPORT;
const OTHER_EVENTS = hubMessages.VEXA_ANALYZER_MONITOR_SPI_EVENT_DATA_RAW;
const OTHER = hubMessages.VEXA_ANALYZER_DEVICE_FOUND;

/** What comes over the network takes its time on a busy machine. */
const SOON = { timeout: 15_000 };

const MEGABYTE = 'x'.repeat(1024 * 1024);

let hub: Server;
let address: string;
const clients: Socket[] = [];

beforeEach(async () => {
  const http = createServer();
  hub = new Server(http);
  feedDatabase(hub as Hub);
  keepUnreadEvents(hub as Hub);
  (hub as Hub).on('connection', (client) => limitWaiting(client, 5 * MEGABYTE.length, 500));
  await new Promise<void>((listening) => http.listen(0, '127.0.0.1', listening));
  address = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
});
afterEach(async () => {
  for (const client of clients.splice(0)) client.close();
  await hub.close();
});

/** A client and what it gets. A database that hangs takes nothing, and a full one no events. */
async function join(auth: object = {}, trouble?: 'hangs' | 'full') {
  const client = io(address, { transports: ['websocket'], forceNew: true, auth });
  clients.push(client);
  const received: unknown[][] = [];
  client.onAny((name, ...args) => {
    if (name === EVENTS_BEHIND) return; // belongs to the next message
    const number = received.push([name, ...args]);
    if (trouble === 'full' && needsRoom([name])) client.emit(NO_ROOM);
    else if (trouble !== 'hangs') client.emit(MESSAGE_TAKEN, number);
  });
  await new Promise<void>((resolve) => client.once('connect', resolve));
  const { ws } = client.io.engine.transport as unknown as { ws: { _socket: Connection } };
  return { client, id: client.id, received, connection: ws._socket };
}

async function leave({ client }: { client: Socket }) {
  const { size } = hub.sockets.sockets;
  client.close();
  await vi.waitFor(() => expect(hub.sockets.sockets.size).toBe(size - 1), SOON);
}

/** Events with the numbers from one to the other. */
function broadcast(first: number, last: number) {
  for (let number = first; number <= last; number++) hub.emit(EVENTS, [number]);
}
const numbersOf = (received: unknown[][]) => received.map(([, records]) => (records as number[])[0]);
const numbers = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

it('gives every event to the event database once, whoever comes, hangs and goes', async () => {
  broadcast(1, 5);
  hub.emit(OTHER);
  const first = await join(EVENT_DATABASE);
  broadcast(6, 10);
  await vi.waitFor(() => expect(numbersOf(first.received)).toEqual(numbers(10)), SOON);
  await leave(first);
  broadcast(11, 20);

  const hung = await join(EVENT_DATABASE, 'hangs');
  const others = [
    await join({ storesEvents: true }),
    await join({ storesEvents: [EVENTS] }),
    await join(EVENT_DATABASE),
  ];
  for (const other of others) await leave(other);
  broadcast(21, 400);
  await vi.waitFor(() => expect(hung.received.length).toBeGreaterThan(50), SOON);
  await leave(hung);

  const successor = await join(EVENT_DATABASE);
  broadcast(401, 500);
  await vi.waitFor(() => expect(successor.received).toHaveLength(490), SOON);
  expect(numbersOf(successor.received)).toEqual(numbers(500).slice(10));
});

it('lets commands pass by events that find no room, and sends none that a clear has passed by', async () => {
  const full = await join(EVENT_DATABASE, 'full');
  broadcast(1, 200);
  hub.emit(OTHER_EVENTS, ['other']);
  await vi.waitFor(() => expect(full.received).toHaveLength(100), SOON);
  hub.emit(EXPORT);
  hub.emit(DELETE);
  broadcast(201, 299);
  await vi.waitFor(() => expect(full.received.slice(100)).toEqual([[EXPORT], [DELETE]]), SOON);
  for (let number = 1; number <= 100; number++) full.client.emit(MESSAGE_TAKEN, number); // the clear has made room
  await vi.waitFor(() => expect(full.received).toHaveLength(202), SOON);
  expect(full.received[102]).toEqual([OTHER_EVENTS, ['other']]);
  expect(numbersOf(full.received.slice(103))).toEqual(numbers(299).slice(200));
});

it('knows when everything is stored', async () => {
  const steps: string[] = [];
  const host = await join();
  broadcast(1, 300);
  const isStored = host.client.emitWithAck(STORE_EVENTS).then(() => steps.push('stored'));
  const hung = await join(EVENT_DATABASE, 'hangs');
  await vi.waitFor(() => expect(hung.received).toHaveLength(100), SOON);
  steps.push('replaced');
  await leave(hung);
  const database = await join(EVENT_DATABASE);
  await isStored;
  expect(steps).toEqual(['replaced', 'stored']);
  expect(database.received).toHaveLength(301);
});

it('knows it also when too many events came behind the question', async () => {
  const host = await join();
  const isAsked = once(hub.sockets.sockets.get(host.id!)!, STORE_EVENTS);
  const isStored = host.client.emitWithAck(STORE_EVENTS);
  await isAsked;
  hub.emit(EVENTS, Array(1_000_000).fill(1));
  broadcast(1, 1);
  const database = await join(EVENT_DATABASE);
  await isStored;
  await vi.waitFor(() => expect(database.received.slice(0, 2)).toEqual([[STORE_EVENTS], [EVENTS_LOST, EVENTS]]), SOON);
});

it('tells the event database where events are missing, and keeps every command', async () => {
  const user = await join();
  hub.emit(EVENTS, Array(600_000).fill(1));
  hub.emit(DELETE);
  hub.emit(EVENTS, Array(600_000).fill(2));
  hub.emit(EVENTS, Array(600_000).fill(3));
  await vi.waitFor(() => expect(user.received).toHaveLength(4), SOON);
  const database = await join(EVENT_DATABASE);
  await vi.waitFor(() => expect(database.received).toHaveLength(4), SOON);
  expect(database.received).toEqual([
    [EVENTS_LOST, EVENTS],
    [DELETE],
    [EVENTS_LOST, EVENTS],
    [EVENTS, Array(600_000).fill(3)],
  ]);
});

it('is behind when many events wait for a database that is away, not when its disk is full', async () => {
  for (let message = 0; message < 700; message++) hub.emit(EVENTS, Array(1000).fill(1));
  expect(isDatabaseBehind()).toBe(true);
  const full = await join(EVENT_DATABASE, 'full');
  await vi.waitFor(() => expect(isDatabaseBehind()).toBe(false), SOON);
  await leave(full);
  expect(isDatabaseBehind()).toBe(true);
  await join(EVENT_DATABASE);
  await vi.waitFor(() => expect(isDatabaseBehind()).toBe(false), SOON);
});

it('keeps events from the REST API, and from the window those that it does not show', async () => {
  const api = await join({ role: 'rest-api' } satisfies HubClientInfo);
  const window = await join({ role: 'window' } satisfies HubClientInfo);
  const others = [await join(), await join({ role: 'toString' }), await join({ role: { toString: 'no function' } })];
  broadcast(1, 3);
  hub.emit(ROWS);
  hub.emit(OTHER);
  for (const { received } of others) await vi.waitFor(() => expect(received).toHaveLength(5), SOON);
  await vi.waitFor(() => expect(window.received).toEqual([[ROWS], [OTHER]]), SOON);
  await vi.waitFor(() => expect(api.received).toEqual([[OTHER]]), SOON);
});

it('sends nobody a message that would make clients leave', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  (hub as Hub).on('connection', (client) => handleRequests(hub as Hub, client, relayHandlers, atOnce));
  const reader = await join();
  const { client } = await join();
  const sameBytes = { _placeholder: true, num: 0 }; // as the protocol names bytes that come along
  client.emit(hubMessages.API_UI_LOAD, Buffer.from('home'), Array(20).fill(sameBytes));
  client.emit(hubMessages.API_UI_LOAD, 'home');
  await vi.waitFor(() => expect(reader.received).toEqual([[hubMessages.API_UI_LOAD, 'home']]), SOON);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});

it('cuts off a client that has stopped reading, but not the others', async () => {
  const reader = await join();
  const stuck = await join();
  stuck.connection.pause();
  // The system takes some of it too.
  for (let sent = 0; sent < 60 && hub.sockets.sockets.size === 2; sent++) {
    const isRead = new Promise((resolve) => reader.client.once(OTHER, resolve));
    hub.emit(OTHER, MEGABYTE);
    await isRead;
  }
  expect([...hub.sockets.sockets.keys()]).toEqual([reader.id]);

  const back = new Promise<void>((resolve) => stuck.client.once('connect', resolve));
  stuck.connection.resume();
  await back;
});

it('gives up a program that has ended between two polls, but none that goes on polling', async () => {
  const reader = io(address, { transports: ['polling'], forceNew: true });
  clients.push(reader);
  await new Promise<void>((resolve) => reader.once('connect', resolve));
  const poll = `${address}/socket.io/?EIO=4&transport=polling`;
  const { sid } = JSON.parse((await (await fetch(poll)).text()).slice(1));
  await fetch(`${poll}&sid=${sid}`, { method: 'POST', body: '40' });
  await vi.waitFor(() => expect(hub.sockets.sockets.size).toBe(2), SOON);
  hub.emit(OTHER);
  await vi.waitFor(() => expect([...hub.sockets.sockets.keys()]).toEqual([reader.id]), SOON);
});

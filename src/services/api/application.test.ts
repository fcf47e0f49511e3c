import { request } from 'node:http';
import { beforeAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import type { HubReports } from '~/shared/hub-events';
import { type HubAnswer, SOON, startTestService } from './service.fake';

type Service = Awaited<ReturnType<typeof startTestService>>;

let service: Service;
let api: Awaited<ReturnType<Service['startApi']>>;
beforeAll(async () => {
  service = await startTestService();
  return () => service.end();
});
beforeEach(async () => {
  service.requests.length = 0;
  api = await service.startApi();
  return () => void api.http.close();
});

const READ = { nodeId: 0, registers: [{ regAddr: 1, width: 8 }] };

const becomesAwaited = (key: keyof HubReports, expected = true) =>
  vi.waitFor(() => expect(service.isAwaited(key)).toBe(expected), SOON);

it('limits each router by itself, and counts only what reaches a route', async () => {
  vi.useFakeTimers({ toFake: ['performance'] }); // a slow machine would get new tokens in between
  onTestFinished(() => void vi.useRealTimers());
  const api = await service.startApi();
  onTestFinished(() => void api.http.close());
  const ask = async (times: number, path: string, body?: object) => {
    const replies = await Promise.all(Array.from({ length: times }, () => api.ask(path, body)));
    return replies.map(([status]) => status).sort();
  };
  expect(await ask(5, '/monitor/none')).toEqual(Array(5).fill(404));
  expect(await ask(25, '/monitor/enable', { discovered: 2 })).toEqual([...Array(20).fill(400), ...Array(5).fill(429)]);
  expect(await ask(1, '/monitor/start')).toEqual([400]);
  expect(await ask(30, '/ui/load')).toEqual(Array(30).fill(400));
});

it('answers everybody who waits for the same, and leaves who waits for another emulator', async () => {
  const first = [
    api.ask('/emulator/node-regs-read', { pm: 1, ...READ }),
    api.ask('/emulator/node-regs-read', { pm: 1, ...READ }),
  ];
  const second = api.ask('/emulator/node-regs-read', { pm: 2, ...READ });
  await vi.waitFor(() => expect(service.requests).toHaveLength(3), SOON);

  const done = (id: 1 | 2, numRegs: number): HubAnswer => [
    'VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE',
    { rc: { rtn: 0, regInfo: { numRegs, regInfo: [] } }, id, now: '', nodeNum: 0 },
  ];
  const reply = (numRegs: number) => [200, { status: 'SUCCESS', nodeRegisters: { numRegs, regInfo: [] } }];
  service.tell(done(1, 11));
  expect(await Promise.all(first)).toEqual([reply(11), reply(11)]);
  service.tell(done(1, 12));
  service.tell(done(2, 21));
  expect(await second).toEqual(reply(21));
  expect(service.isAwaited('VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE')).toBe(false);
});

it('forgets a client that has left', async () => {
  const leaving = request(`${api.address}/monitor/disable`, { method: 'POST' }).on('error', () => {});
  leaving.end();
  await becomesAwaited('VEXA_ANALYZER_MONITOR_FULL_STOPPED');
  leaving.destroy();
  await becomesAwaited('VEXA_ANALYZER_MONITOR_FULL_STOPPED', false);
});

it('survives an answer that it cannot read', async () => {
  const reply = api.ask('/emulator/node-regs-read', { pm: 1, ...READ });
  await becomesAwaited('VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE');
  service.tell(['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE', { id: 1 } as never]);
  expect(await reply).toEqual([500, { error: 500, message: expect.any(String) }]);
});

it('tells who waits for the status of an emulator that has none', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const reply = api.ask('/emulator/network-discovery-status', { pm: 2 });
  await becomesAwaited('VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS');
  vi.advanceTimersByTime(10_000);
  vi.useRealTimers();
  expect(await reply).toEqual([400, { error: 400, message: 'Emulator 2 reports no status. Is it running?' }]);
  expect(service.isAwaited('VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS')).toBe(false);
});

it('waits for the hub while it starts', async () => {
  service.client.disconnect();
  const api = await service.startApi();
  onTestFinished(() => void api.http.close());
  const reply = api.ask('/ui/load', { id: 'home' });
  service.client.connect();
  expect(await reply).toEqual([200, { status: 'SUCCESS' }]);
});

it('refuses while the hub is down, and carries nothing out later', async () => {
  const outOfReach = [503, { error: 503, message: 'The analyzer service is out of reach. Please try again later.' }];
  const waiting = api.ask('/monitor/disable');
  await vi.waitFor(() => expect(service.requests).toHaveLength(1), SOON);
  service.client.disconnect();
  expect(await waiting).toEqual(outOfReach);
  for (const path of ['/monitor/disable', '/ui/project/save']) expect(await api.ask(path)).toEqual(outOfReach);
  expect((await api.ask('/ui/load'))[0]).toBe(400);

  service.client.connect();
  await vi.waitFor(() => expect(service.client.connected).toBe(true), SOON);
  expect(await api.ask('/ui/load', { id: 'home' })).toEqual([200, { status: 'SUCCESS' }]);
  await vi.waitFor(() => expect(service.requests.slice(1)).toEqual([['API_UI_LOAD', 'home']]), SOON);
});

import { request } from 'node:http';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { makeSilentFolder } from '~/node/silent-folder.fake';
import { FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import { carryOut } from './answers';
import { at, PASSING } from './requests.fake';
import { api, prepareService, SOON, service } from './service.fake';

prepareService();

it('goes on when a request names a file in a folder that does not answer', async (test) => {
  const silent = at('server');
  const end = makeSilentFolder(silent);
  test.skip(!end, 'needs the right to mount');
  try {
    const busConfigPath = join(silent, 'bus.dat');
    const refused = api.ask('/common/bus-config', { ...PASSING['/common/bus-config'], busConfigPath });
    expect((await api.ask('/ui/load'))[0]).toBe(400);
    expect(await refused).toEqual([400, { error: 400, message: `The folder ${silent} does not answer.` }]);
  } finally {
    end!();
  }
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

it('gives each script its own answer, whoever else reads registers', async () => {
  const read = (regAddr: number) =>
    api.ask('/emulator/node-regs-read', { pm: 1, nodeId: 0, registers: [{ regAddr, width: 8 }] });
  const registers = (regAddr: number, value: number) => {
    return { numRegs: 1, regInfo: [{ regAddr, width: 8, status: 0, value }] };
  };
  const tell = (id: 1 | 2, askedBy: string, regAddr: number, value: number) => {
    const answer = { rc: { rtn: 0, regInfo: registers(regAddr, value) }, id, now: '', nodeNum: 0, askedBy };
    service.tell(['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE', answer]);
  };

  const replies = [read(1), read(2)];
  for (const count of [1, 2]) {
    await vi.waitFor(() => expect(service.requests).toHaveLength(count), SOON);
    const [{ regAddr }] = service.requests.at(-1)![4] as [{ regAddr: number }];
    const scripts = service.client.id!;
    tell(1, 'window', regAddr, 99);
    service.tell(['VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE', { rc: 3, id: 1, nodeNum: 0, askedBy: 'window' }]);
    tell(2, scripts, regAddr, 99);
    tell(1, scripts, regAddr, regAddr * 10);
    service.finish();
  }
  const reply = (...register: [number, number]) => [200, { status: 'SUCCESS', nodeRegisters: registers(...register) }];
  expect(await Promise.all(replies)).toEqual([reply(1, 10), reply(2, 20)]);
  expect(service.isAwaited('VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE')).toBe(false);
});

it('gives no script an answer to the window, or to a client that has left', async () => {
  const leaving = request(`${api.address}/monitor/disable`, { method: 'POST' }).on('error', () => {});
  leaving.end();
  await becomesAwaited('VEXA_ANALYZER_MONITOR_FULL_STOPPED');
  leaving.destroy();
  const reply = api.ask('/monitor/disable');
  await vi.waitFor(() => expect(service.requests).toHaveLength(1), SOON);
  service.finish(['VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', { rc: 3, isRest: true }]);
  await vi.waitFor(() => expect(service.requests).toHaveLength(2), SOON);
  service.tell(['VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', { rc: 3, askedBy: 'window' }]);
  service.finish(['VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: 0 }]);
  expect((await reply)[0]).toBe(200);
});

it("waits for the event database's own answer, which comes after the hub has passed the request on", async () => {
  const reply = carryOut(service.client, {
    doneBy: 'event database',
    request: ['VEXA_ANALYZER_DBASE_LOG_DELETE', FunctionId.Emulator1],
    answers: { VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT: (_id, status) => ({ status: 200, body: { status } }) },
  });
  await vi.waitFor(() => expect(service.requests).toHaveLength(1), SOON);
  service.finish();
  service.tell(['VEXA_ANALYZER_DBASE_EXPORT_LOG_RESULT', FunctionId.Emulator1, 'Success']);
  expect(await reply).toEqual({ status: 200, body: { status: 'Success' } });
});

it('survives an answer that it cannot read', async () => {
  const reply = api.ask('/emulator/node-regs-read', { pm: 1, ...READ });
  await vi.waitFor(() => expect(service.requests).toHaveLength(1), SOON);
  service.finish(['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE', { id: 1 } as never]);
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

describe('an answer that does not come in time', () => {
  const STOP = ['VEXA_ANALYZER_MONITOR_FULL_STOP', 0, 0, true];
  const later = (message: string) => [503, { error: 503, message }];
  const NO_ANSWER = later('No answer came in time. The request may still be carried out.');
  const NO_TURN = later('An earlier request of this kind is not done yet. Please try again later.');
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    vi.mocked(console.log).mockClear();
    return () => {
      vi.useRealTimers();
      Object.assign(service.window, { isReady: true, isSlow: false, isDone: true });
    };
  });
  const areAsked = (count: number) => vi.waitFor(() => expect(service.requests).toHaveLength(count), SOON);
  const areInLine = (count: number) => vi.waitFor(() => expect(console.log).toHaveBeenCalledTimes(count), SOON);

  it('answers nobody else, and those behind are refused in time', async () => {
    const replies = [api.ask('/monitor/disable')];
    await areAsked(1);
    replies.push(api.ask('/monitor/disable'));
    await areInLine(2);
    vi.advanceTimersByTime(60_000);
    expect(await Promise.all(replies)).toEqual([NO_ANSWER, NO_TURN]);

    const next = api.ask('/monitor/disable');
    await areInLine(3);
    service.finish(['VEXA_ANALYZER_MONITOR_NOT_FULL_STOPPED', { rc: 3, isRest: true }]);
    await areAsked(2);
    service.finish(['VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: 0 }]);
    expect((await next)[0]).toBe(200);
    expect(service.requests).toEqual([STOP, STOP]);
  });

  it('is not waited for when the analyzer has gone that owes it', async () => {
    const late = api.ask('/monitor/disable');
    await areAsked(1);
    service.tell(['VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, true]);
    vi.advanceTimersByTime(60_000);
    expect(await late).toEqual(NO_ANSWER);
    const next = api.ask('/monitor/disable');
    await areAsked(2);
    service.finish(['VEXA_ANALYZER_MONITOR_FULL_STOPPED', { rc: 0, pm: 0 }]);
    expect((await next)[0]).toBe(200);
  });

  it.each([{ isWindowNew: false }, { isWindowNew: true }])(
    'is owed by a window until it has done all, or another has taken its place: $isWindowNew',
    async (one) => {
      const load = () => api.ask('/emulator/advanced-reg-access', PASSING['/emulator/advanced-reg-access']);
      service.window.isDone = false; // it asks its user something
      const late = load();
      await areAsked(1);
      vi.advanceTimersByTime(60_000);
      expect(await late).toEqual(NO_ANSWER);
      const next = load();
      await areInLine(4);
      expect(service.requests).toHaveLength(1);
      if (one.isWindowNew) service.window.isDone = true;
      else service.tell(['VEXA_ANALYZER_REGS_FILE_NOT_LOADED', 1, 1, 'No sequence. ']);
      await areAsked(2);
      service.tell(['VEXA_ANALYZER_REGS_FILE_LOADED', 0]);
      expect((await next)[0]).toBe(200);
    },
  );
});

it('says at once that the service has dropped a request', async () => {
  const reply = api.ask('/monitor/disable');
  await vi.waitFor(() => expect(service.requests).toHaveLength(1), SOON);
  service.finish();
  expect(await reply).toEqual([500, { error: 500, message: 'The analyzer service could not carry out the request.' }]);
});

describe('what the window carries out', () => {
  const SAVE = ['API_UI_PROJECT_SAVE'];
  const SAVED = [200, { status: 'SUCCESS' }];
  const UNKNOWN = [503, { error: 503, message: 'No answer came in time. The request may still be carried out.' }];
  afterEach(() => {
    vi.useRealTimers();
    Object.assign(service.window, { isReady: true, isSlow: false, isDone: true, failure: '' });
  });

  it('is refused in the words of the window when it has failed', async () => {
    const message = 'Failed to save project. The disk is full.';
    service.window.failure = message;
    expect(await api.ask('/ui/project/save')).toEqual([400, { error: 400, message }]);
    expect(await api.ask('/ui/load', { id: 'home' })).toEqual(SAVED);
  });

  it('does not count as saved while the user is asked, who may decide otherwise', async () => {
    service.window.isDone = false;
    expect(await api.ask('/ui/project', PASSING['/ui/project'])).toEqual(SAVED);
    expect(await api.ask('/ui/project/save')).toEqual(UNKNOWN);
  });

  it('waits for the window, and is answered when the work is done', async () => {
    Object.assign(service.window, { isReady: false, isSlow: true });
    const reply = api.ask('/ui/project/save');
    await becomesAwaited('API_UI_READY');
    expect(service.requests).toEqual([]);
    service.window.isReady = true;
    await vi.waitFor(() => expect(service.requests).toEqual([SAVE]), SOON);
    await becomesAwaited('API_UI_READY');
    service.window.isReady = true;
    expect(await reply).toEqual(SAVED);
  });

  it('is not called done when it takes too long, and refused when the window does not answer at all', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    service.window.isSlow = true;
    const slow = api.ask('/ui/project/save');
    await vi.waitFor(() => expect(service.requests).toEqual([SAVE]), SOON);
    await becomesAwaited('API_UI_READY');
    vi.advanceTimersByTime(60_000);
    expect(await slow).toEqual(UNKNOWN);

    const refused = api.ask('/ui/project/save');
    await becomesAwaited('API_UI_READY');
    vi.advanceTimersByTime(60_000);
    const message = 'The window of the application does not answer. Please try again later.';
    expect(await refused).toEqual([503, { error: 503, message }]);
    expect(service.requests).toEqual([SAVE]);
  });
});

it.each([
  [
    '/emulator/node-regs-read',
    '<pm>1</pm><nodeId>-1</nodeId><registers><address>63</address><width>8</width></registers>',
    ['VEXA_ANALYZER_DEVICE_GET_REGISTERS', 1, { powerMode: 0 }, -1, [{ regAddr: 63, width: 8 }]],
  ],
  [
    '/emulator/connect',
    '<power>std</power><partNum>116</partNum><nodeType>sub</nodeType>',
    ['VEXA_ANALYZER_EMULATOR_CONNECT', 1, 1, expect.objectContaining({ vexaTransceiver: 8 }), true, true],
  ],
  [
    '/emulator/audio-interface-save',
    '<pm>2</pm><direction>0</direction><outFile>/out.json</outFile>',
    ['VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', 2, 1, 0, '', '/out.json', '/out.json'],
  ],
  [
    '/common/network-position',
    '<mainNodePos>-1</mainNodePos><subNodePos>0</subNodePos><subNodePos>1</subNodePos><monitorNodePos/>',
    ['API_COMMON_NETWORK_POSITION', [-1], [0, 1], []],
  ],
])('reads XML as %s needs it', async (path, fields, asked) => {
  const headers = { 'content-type': 'application/xml' };
  void fetch(api.address + path, { method: 'POST', headers, body: `<request>${fields}</request>` });
  await vi.waitFor(() => expect(service.requests).toEqual([asked]), SOON);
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

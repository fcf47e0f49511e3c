import { beforeEach, describe, expect, it, vi } from 'vitest';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { EmulatorRequest } from '~/shared/emulator';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { DELAY } from '~/shared/registers/model';
import type { RegisterAccess } from '~/shared/sdk-records';
import { emulatorBench, mainNode, NOON } from './bench.fake';

const { hub, send, connect } = emulatorBench();
const id = FunctionId.Emulator2;
const now = new Date(NOON).toISOString();
const main = { ...mainNode, powerMode: 1 };
const script = { powerMode: 1 };

/** Calls that the analyzer has not answered yet. Its registers hold their own address. */
let waiting: { call: [power: number, count: number, accesses: RegisterAccess[]]; answer: (status?: number) => void }[];
beforeEach(() => {
  waiting = [];
  vi.spyOn(sdk, 'vexaa2_sdk_register_access').mockImplementation((done, ...call) => {
    const accessInfo = call[2].map((access) => ({
      ...access,
      status: 0,
      value: access.accessType === 'read' ? access.regAddr : access.value,
    }));
    waiting.push({ call, answer: (status = 0) => done(status, { accessInfo }) });
    return 0;
  });
});

const settled = () => vi.advanceTimersByTimeAsync(0);

/** Everything about registers goes to everybody. */
function messages() {
  return hub.sent.map(([to, key, ...args]) => {
    expect(to).toBe('all');
    return [key.replace('VEXA_ANALYZER_', ''), ...args];
  });
}

describe('a read', () => {
  const registers = (count: number) => Array.from({ length: count }, (_, regAddr) => ({ regAddr, width: 8 }));

  it('goes to the analyzer in pieces, all at once, and comes back in order', async () => {
    await send('VEXA_ANALYZER_DEVICE_GET_REGISTERS', id, main, 3, registers(130));
    expect(waiting.map(({ call: [power, count] }) => [power, count])).toEqual([
      [1, 64],
      [1, 64],
      [1, 2],
    ]);
    const read = { power: 1, nodeNum: 3, accessType: 'read', regAddr: 129, width: 8, status: 0, value: 0 };
    expect(waiting[2]!.call[2][1]).toEqual(read);

    for (const { answer } of waiting.reverse()) answer();
    await settled();
    const regInfo = registers(130).map((register) => ({ ...register, status: 0, value: register.regAddr }));
    const rc = { rtn: 0, regInfo: { numRegs: 130, regInfo } };
    expect(messages()).toEqual([['DEVICE_GET_REGISTERS_DONE', { rc, id, now, nodeNum: 3 }]]);
  });

  it('fails with its first piece that fails, without any result', async () => {
    await send('VEXA_ANALYZER_DEVICE_GET_REGISTERS', id, script, 3, registers(65));
    waiting[1]!.answer(3);
    waiting[0]!.answer();
    await settled();
    expect(messages()).toEqual([['DEVICE_GET_REGISTERS_NOT_DONE', { rc: 3, id, nodeNum: 3 }]]);
  });
});

it.each<{ role: string; running: EmulatorRequest; isLogged: boolean }>([
  { role: 'main', running: main, isLogged: false },
  { role: 'sub', running: { ...main, emulatorType: EmulatorType.SUB, emulatorNodeNumber: 0 }, isLogged: true },
])('writes in one call and tells the event database unless a main node runs: a $role node', async (one) => {
  const { running, isLogged } = one;
  await connect(running, { id });
  vi.setSystemTime(NOON);
  hub.sent.length = 0;
  const registers = Array.from({ length: 70 }, (_, regAddr) => ({ regAddr, width: 16, value: 5 }));
  await send('VEXA_ANALYZER_DEVICE_SET_REGISTERS', id, script, -1, registers);
  expect(waiting).toHaveLength(1);
  expect(waiting[0]!.call[2][0]).toEqual({
    power: 1,
    nodeNum: -1,
    accessType: 'write',
    regAddr: 0,
    width: 16,
    value: 5,
  });
  waiting[0]!.answer();
  await settled();
  const rc = { rtn: 0, regInfo: { numRegs: 70, regInfo: registers.map((one) => ({ ...one, status: 0 })) } };
  expect(messages()).toEqual([
    ['DEVICE_SET_REGISTERS_DONE', { rc, id, now, nodeNum: -1 }],
    ...(isLogged ? [['EMULATOR_LOG_REGISTER_WRITE', { rc, id, now, emulator: running, nodeNum: -1 }]] : []),
  ]);
});

describe('a sequence', () => {
  const access = (accessType: string, value: number) => ({
    power: 0,
    nodeNum: 2,
    accessType,
    regAddr: 4,
    width: 8,
    value,
  });
  const steps = [access('write', 1), access(DELAY, 20), access('read', 0)];
  const results = (status: number) => ({
    rtn: status,
    accessInfo: { accessInfo: steps.map((step, i) => ({ ...step, status: 0, value: i === 2 ? 4 : step.value })) },
  });

  it('runs as one list with the pauses in it', async () => {
    await send('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', id, script, steps, 5, true);
    expect(waiting[0]!.call).toEqual([0, 3, steps.map((step) => ({ ...step, status: 0 }))]);
    waiting[0]!.answer();
    await settled();
    const rc = results(0);
    expect(messages()).toEqual([
      ['DEVICE_ACCESS_REGISTERS_ALL_DONE', id, true, { rc, id, now, firstGlbIdx: 5 }],
      ['EMULATOR_LOG_REGISTER_ACCESS', { rc, id, now, emulator: script }],
      ['REGS_FILE_APPLIED', 0],
    ]);
  });

  it.each([{ isRest: true }, { isRest: false }])('reports how far it came ($isRest)', async ({ isRest }) => {
    await send('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', id, script, steps, 5, isRest);
    waiting[0]!.answer(3);
    await settled();
    const rc = results(3);
    expect(messages()).toEqual([
      ['EMULATOR_LOG_REGISTER_ACCESS', { rc, id, now, emulator: script }],
      ['DEVICE_ACCESS_REGISTERS_NOT_DONE', { rc, id, now }],
      ...(isRest ? [['REGS_FILE_NOT_APPLIED', rc, id, 'Failure applying sequence']] : []),
    ]);
  });

  it('without steps is done at once', async () => {
    await send('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', id, main, [], 0);
    const rc = { rtn: 0, accessInfo: { accessInfo: [] } };
    expect(messages()).toEqual([['DEVICE_ACCESS_REGISTERS_ALL_DONE', id, false, { rc, id, now, firstGlbIdx: 0 }]]);
    expect(waiting).toEqual([]);
  });
});

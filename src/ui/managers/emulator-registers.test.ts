import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { EmulatorType, FunctionId, PeriFileType } from '~/shared/enums';
import { hex } from '~/shared/hex';
import { RegisterStates } from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { fakeBridge, files, host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices, takeNoticeTexts } from '~/ui/notices/notices.fake';
import { readSelectedRegisters, writeSelectedRegisters } from '~/ui/state/emulator/register-access';
import { copyStep, getRegisters, moveStep, typeStepValue, typeValue } from '~/ui/state/emulator/register-status';
import { loadAdvancedRegistersFile, saveAdvancedRegistersFile } from '~/ui/state/emulator/sequence-file';
import { applyRegisterAccessSequence } from '~/ui/state/emulator/sequence-run';
import { applyEmulatorSettings, getEmulatorSettings, updateEmulatorSettings } from '~/ui/state/emulator/settings';
import {
  changeEmulatorConnectedStatus,
  changeEmulatorPeriProgram,
  changeEmulatorRegister,
  changeEmulatorStatus,
  emulatorStore,
  getEmulatorRegister,
  setEmulatorLogging,
  updateEmulatorRegister,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { eventStore } from '~/ui/state/events';
import { projectStore } from '~/ui/state/project/store';
import { askUser, inTurn, workDone } from '~/ui/state/project/turns';
import { resetStore } from '~/ui/state/slices';
import { startEmulatorRegisters } from './emulator-registers';
import { startEndings } from './endings';

const { Emulator1 } = FunctionId;
const { QEL_SDK_SUCCESS: SUCCESS, QEL_SDK_FAILED: FAILED } = SDKCodes;
const { UNINITIALIZED, PENDING, UNMODIFIED, ACCESS_SUCCESS, ACCESS_ERROR, NOT_WRITTEN, UNKNOWN } = RegisterStates;
const FILE = '/files/registers.json';

const { getState } = emulatorStore;
afterAll(startEmulatorRegisters());

/** A running emulator, with the main node of a network of three sub nodes, or with a sub node. */
function play(nodeNum: number) {
  const emulatorType = nodeNum === -1 ? EmulatorType.MAIN : EmulatorType.SUB;
  updateEmulatorSettings(Emulator1, { vexaTransceiver: PartNumber.QN132, emulatorType });
  applyEmulatorSettings(Emulator1);
  changeEmulatorConnectedStatus(Emulator1, { isConnected: true });
  updateEmulatorStatus(Emulator1, (status) => {
    status.nodeNum = nodeNum;
    status.network.numDiscSubNodes = 3;
  });
  changeEmulatorRegister(Emulator1, { nodeNum });
}

beforeEach(() => {
  resetStore(emulatorStore, eventStore);
  resetStore(projectStore);
  files.clear();
  hub.forget();
  takeNotices();
  play(-1);
});

const registers = () => getEmulatorRegister(Emulator1);
const steps = () => registers().steps;
const keep = (schema: unknown, list: object[], name = 'regSequence') =>
  files.set(FILE, JSON.stringify({ schema, [name]: list }));

const SEQUENCE = [
  { name: 'CONTROL', instr: 'read', node: '-1' },
  { name: 'CHIP', data: '1f', instr: 'writeXbytes', node: '2' },
  { name: '** DELAY(ms) **', data: 'a', instr: 'delay', node: '-1' },
];

describe('a sequence file', () => {
  it('that was saved comes back as it was', async () => {
    keep('2', SEQUENCE);
    loadAdvancedRegistersFile(Emulator1, FILE, false);
    const loaded = steps();
    expect(loaded).toMatchObject([
      { name: 'CONTROL', accessNode: -1, node: '-1: Main', state: UNINITIALIZED, address: 18 },
      { name: 'CHIP', accessNode: 2, node: '2: Sub2', state: PENDING, value: 31 },
      { name: '** DELAY(ms) **', functionId: Emulator1, state: UNMODIFIED, value: 10 },
    ]);
    expect(loaded[0]).not.toHaveProperty('accessResult');

    host.on('COMMON_FILE_DIALOG', (identifier, { defaultPath }) => {
      expect(defaultPath).toBe(FILE);
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/files/copy.json' });
    });
    await saveAdvancedRegistersFile(Emulator1);
    const copy = { $id: 'com.quellon.vexa.analyzer.registerSequence', schema: '2', regSequence: SEQUENCE };
    expect(files.get('/files/copy.json')).toBe(JSON.stringify(copy, null, 2));
    expect(getEmulatorSettings(Emulator1).advancedRegisterFileLocation).toBe('/files/copy.json');
    loadAdvancedRegistersFile(Emulator1, '/files/copy.json', false);
    expect(steps()).toEqual(loaded.map((step) => ({ ...step, stepId: expect.any(Number) })));
    expect(takeNoticeTexts()).toEqual([]);
  });

  it.each([
    {
      of: 'schema 1',
      schema: '1.0.0',
      list: 'sequence',
      entry: { name: 'CHIP', accessType: 1, accessNode: 2, value: 64 },
      step: { accessNode: 2, value: 64 },
    },
    {
      of: 'a free hand',
      schema: 0,
      list: 'regSequence',
      entry: { name: 'CHIP', instr: ' WRITEXBYTES', data: 10, address: 99, access: 'R' },
      step: { accessNode: 0, value: 16, address: 0 },
    },
    {
      of: 'results',
      schema: 'x',
      list: 'regSequence',
      entry: { name: 'CHIP', accessType: 1, accessNode: 2, value: 64, accessResult: 1 },
      step: { accessNode: 2, value: 64, accessResult: 1 },
    },
  ])('of $of is read', ({ schema, list, entry, step }) => {
    keep(schema, [entry], list);
    loadAdvancedRegistersFile(Emulator1, FILE, false);
    expect(steps()).toMatchObject([{ accessType: 1, state: PENDING, ...step }]);
  });

  const UNABLE = 'Unable to load register sequence file';
  it.each([
    { of: 'no name', path: '', text: 'Unknown sequence file. ' },
    { of: 'no content', path: '/files/none.json', text: 'Invalid register sequence file. ' },
    { of: 'half a content', content: '{"schema":"2","regSeq', text: 'Invalid register sequence file. ' },
    { of: 'a list alone', content: '[]', text: 'Invalid register sequence file. ' },
    { of: 'no schema', content: '{"regSequence":[]}', text: `${UNABLE}. File schema is not supported. ` },
    { of: 'a newer schema', content: '{"schema":"3"}', text: `${UNABLE}. File schema is not supported. ` },
    { of: 'no sequence', content: '{"schema":2,"regSequence":{}}', text: `${UNABLE}. No register sequence found. ` },
  ])('with $of leaves the sequence as it is', ({ path = FILE, content, text }) => {
    keep('2', SEQUENCE);
    loadAdvancedRegistersFile(Emulator1, FILE, false);
    if (content) files.set(FILE, content);

    loadAdvancedRegistersFile(Emulator1, path, false);
    hub.emit('VEXA_ANALYZER_REGS_FILE_LOAD', Emulator1, path);
    expect(takeNoticeTexts()).toEqual([`error: ${text.slice(0, -2)}`]);
    expect(hub.sent('VEXA_ANALYZER_REGS_FILE_NOT_LOADED')).toEqual([[FAILED, Emulator1, text]]);
    expect(steps()).toHaveLength(3);
  });

  it('with wrong entries is refused with a line for each', () => {
    const [read, write] = [{ instr: 'read' }, { instr: 'writeXbytes', data: '1' }];
    keep('2', [
      ...SEQUENCE,
      { name: 'CONTROL', ...read, node: 3 },
      { name: 'CONTROL', ...write, node: -2 },
      { name: 'control', ...read, node: '-1' },
      { name: 'CHIP', ...read, node: '-1' },
      { name: 'CHIPID0', ...write, node: '1' },
      { name: 'CONTROL', instr: 'erase', node: '1' },
      { name: 'CONTROL', instr: 'writeXbytes', data: 'high', node: '1' },
      { name: 'CONTROL', accessType: 1, value: -5, accessNode: 2 },
      { name: 'CONTROL', instr: 'writeXbytes', data: '1ff', node: '0' },
      { name: 'pause', instr: 'delay', data: hex(3 * 24 * 3_600_000), node: '-1' },
      'CONTROL' as unknown as object,
    ]);
    hub.emit('VEXA_ANALYZER_REGS_FILE_LOAD', Emulator1, FILE);
    const lines = [
      `${UNABLE}, errors detected:`,
      'Invalid node in read from CONTROL at node 3',
      'Invalid node in write to CONTROL at node -2',
      'Unknown register control at node -1',
      'Unknown register CHIP at node -1',
      'Invalid register write to CHIPID0 at node 1',
      'Invalid instruction for CONTROL at node 1',
      'Invalid data for CONTROL at node 1',
      'Invalid data for CONTROL at node 2',
      'Invalid data for CONTROL at node 0',
      'Invalid data for pause at node -1',
      'Invalid entry',
      '',
    ];
    expect(hub.sent('VEXA_ANALYZER_REGS_FILE_NOT_LOADED')).toEqual([[FAILED, Emulator1, lines.join('\n ')]]);
    expect(steps()).toEqual([]);
    expect(getEmulatorSettings(Emulator1).advancedRegisterFileLocation).toBe(FILE);
  });

  it('that can not be written is reported', async () => {
    const writing = vi.spyOn(fakeBridge.fs, 'writeFileContent').mockImplementation(() => {
      throw new Error('disk full');
    });
    host.on('COMMON_FILE_DIALOG', (identifier) =>
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/files/copy.json' }),
    );
    await saveAdvancedRegistersFile(Emulator1);
    hub.emit('VEXA_ANALYZER_REGS_FILE_SAVE', Emulator1, '/files/run-out.json');
    hub.emit('VEXA_ANALYZER_REGS_FILE_SAVE', Emulator1, '');
    await workDone();
    writing.mockRestore();
    expect(takeNoticeTexts()).toEqual(['error: Failed to save file: disk full']);
    expect(hub.sent('VEXA_ANALYZER_REGS_FILE_NOT_SAVED')).toEqual([
      [FAILED, Emulator1, 'Failed to save file: disk full'],
      [FAILED, Emulator1, 'Failure saving file'],
    ]);
    expect(getEmulatorSettings(Emulator1).advancedRegisterFileLocation).toBe('');
  });
});

describe('a run of the sequence', () => {
  const registerOf = (name: string) => getRegisters(registers().model).find((register) => register.name === name);

  function load(list: object[]) {
    keep('2', list);
    loadAdvancedRegistersFile(Emulator1, FILE, false);
  }

  /** Answers the last run; `results` say what is otherwise than in the request. */
  function answer(results: { value?: number; status?: number }[], isRest = false, askedBy?: string) {
    const [, , accesses] = hub.sent('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS').at(-1)!;
    const accessInfo = accesses.map((access, index) => ({ ...access, status: 0, ...results[index] }));
    const rc = { rtn: 0, accessInfo: { accessInfo } };
    const now = new Date(2026, 0, 31, 9, 5, 7, 8).toISOString();
    hub.emit('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE', Emulator1, isRest, {
      rc,
      id: Emulator1,
      now,
      firstGlbIdx: 0,
      askedBy,
    });
  }

  it('gives results that a script may replace, while a notice tells of unsaved steps that it has replaced', async () => {
    load(SEQUENCE);
    applyRegisterAccessSequence(Emulator1, false);
    answer([{ value: 66 }, { value: 30 }]); // the lowest bit can't be written
    hub.emit('VEXA_ANALYZER_REGS_FILE_LOAD', Emulator1, FILE);
    await workDone();
    expect(takeNoticeTexts()).toEqual([]);
    updateEmulatorRegister(Emulator1, (draft) => typeStepValue(draft, draft.steps[1]!.stepId, 5));
    hub.emit('VEXA_ANALYZER_REGS_FILE_LOAD', Emulator1, FILE);
    await workDone();
    const text = 'A script has loaded “registers.json” in place of register steps that were not saved.';
    expect(takeNoticeTexts()).toEqual([`warning: ${text}`]);
    expect(steps()[1]!.value).toBe(31);
  });

  it('is one request, and shows its results in the sequence and in the table of the emulated node', () => {
    load([
      ...SEQUENCE,
      { name: 'NODEADR', data: '7', instr: 'writeXbytes', node: '-1' },
      { name: 'NODEADR', data: '8', instr: 'writeXbytes', node: '-1' },
      { name: 'CONTROL', instr: 'read', node: '1' },
    ]);
    applyRegisterAccessSequence(Emulator1, false);
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS')).toMatchObject([
      [
        Emulator1,
        { emulatorType: EmulatorType.MAIN },
        [
          { power: 0, nodeNum: -1, accessType: 'read', regAddr: 18, width: 8, value: 0 },
          { nodeNum: 2, accessType: 'write', regAddr: 0, value: 31 },
          { accessType: '** DELAY(ms) **', regAddr: 0, width: 0, value: 10 },
          { accessType: 'write', value: 7 },
          { accessType: 'write', value: 8 },
          { accessType: 'read', nodeNum: 1 },
        ],
        0,
        false,
      ],
    ]);
    expect(registers().isSequenceRunning).toBe(true);
    expect(registerOf('NODEADR')).toMatchObject({ state: PENDING });

    answer([{ value: 66 }, { value: undefined }, { value: undefined }, {}, { value: 0, status: 1 }, { value: 99 }]);
    expect(steps().map(({ value, state, accessResult }) => [value, state, accessResult])).toEqual([
      [66, ACCESS_SUCCESS, 0],
      [31, ACCESS_SUCCESS, 0],
      [10, ACCESS_SUCCESS, 0],
      [7, ACCESS_SUCCESS, 0],
      [8, NOT_WRITTEN, 1],
      [99, ACCESS_SUCCESS, 0],
    ]);
    expect(registerOf('CONTROL')).toMatchObject({ value: 66, state: ACCESS_SUCCESS });
    expect(registerOf('NODEADR')).toMatchObject({ value: 7, state: NOT_WRITTEN });
    expect(registers().isSequenceRunning).toBe(false);
    expect(takeNoticeTexts()).toEqual(['error: Error with write to register NODEADR at node -1']);
  });

  it('leaves registers that it failed to write with their new value, and those that it failed to read without one', () => {
    load([
      { name: 'NODEADR', data: '7', instr: 'writeXbytes', node: '-1' },
      { name: 'CONTROL', instr: 'read', node: '-1' },
    ]);
    applyRegisterAccessSequence(Emulator1, false);
    answer([{ status: 1 }, { status: 1 }]);
    expect(registerOf('NODEADR')).toMatchObject({ value: 7, state: NOT_WRITTEN });
    expect(registerOf('CONTROL')).toMatchObject({ state: ACCESS_ERROR });
  });

  it('finds its steps where the user has moved them meanwhile, and leaves what he has typed', () => {
    load(SEQUENCE);
    applyRegisterAccessSequence(Emulator1, false);
    updateEmulatorRegister(Emulator1, (draft) => {
      moveStep(draft, 0, 1);
      typeStepValue(draft, draft.steps[0]!.stepId, 5);
      copyStep(draft, 0);
      typeValue(draft.model, registerOf('CONTROL')!.address, 9);
    });
    answer([{ value: 66 }, { value: 31 }]);
    expect(steps()).toMatchObject([
      { name: 'CHIP', value: 5, state: PENDING, accessResult: -1 },
      { name: 'CHIP', value: 5, state: PENDING, accessResult: -1 },
      { name: 'CONTROL', value: 66, accessResult: 0 },
      { accessResult: 0 },
    ]);
    expect(registerOf('CONTROL')).toMatchObject({ value: 9, state: PENDING });
  });

  it('tells of many failures in few notices', () => {
    load(Array.from({ length: 300 }, () => SEQUENCE[0]!));
    applyRegisterAccessSequence(Emulator1, false);
    answer(Array.from({ length: 300 }, () => ({ status: 1 })));
    const told = takeNoticeTexts();
    expect([told.length, told.at(-1)]).toEqual([21, 'error: 280 more register accesses failed']);
  });

  it('does not begin in a network where its registers are others', async () => {
    load(SEQUENCE);
    changeEmulatorStatus(Emulator1, { transceiver: getTransceiverFromPart(PartNumber.QN201) });
    applyRegisterAccessSequence(Emulator1, false);
    hub.emit('VEXA_ANALYZER_REGS_FILE_APPLY', Emulator1);
    const reason = [
      'The register sequence was made for another network:',
      'Unknown register CONTROL at node -1',
      'Unknown register CHIP at node 2',
    ].join('\n ');
    expect(takeNoticeTexts()).toEqual([`error: ${reason}`]);
    expect(hub.sent('VEXA_ANALYZER_REGS_FILE_NOT_APPLIED')).toEqual([[FAILED, Emulator1, reason]]);
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS')).toEqual([]);
    expect(steps()).toHaveLength(3);

    // Without a network the analyzer says what is wrong.
    changeEmulatorConnectedStatus(Emulator1, { isConnected: false });
    hub.emit('VEXA_ANALYZER_REGS_FILE_APPLY', Emulator1);
    await workDone();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS')).toHaveLength(1);
  });

  it('is refused to a script once the user is asked something, and not made up for after his answer', async () => {
    load(SEQUENCE);
    const ask = () => {
      hub.emit('VEXA_ANALYZER_REGS_FILE_LOAD', Emulator1, '/files/other.json');
      hub.emit('VEXA_ANALYZER_REGS_FILE_APPLY', Emulator1);
      hub.emit('VEXA_ANALYZER_REGS_FILE_SAVE', Emulator1, '/files/run-out.json');
    };
    let reply = () => {};
    const question = new Promise<void>((resolve) => {
      reply = resolve;
    });
    const closing = inTurn(async () => {
      await Promise.resolve();
      await askUser(() => question);
    });
    ask(); // before the question
    await workDone();
    ask(); // behind it
    await workDone();
    const refusal = [FAILED, Emulator1, expect.stringContaining('try again later'), true];
    for (const kind of ['LOADED', 'APPLIED', 'SAVED'] as const)
      expect(hub.sent(`VEXA_ANALYZER_REGS_FILE_NOT_${kind}`)).toEqual([refusal, refusal]);

    reply();
    await closing;
    await workDone();
    expect(hub.sent('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS')).toEqual([]);
    expect(files.has('/files/run-out.json')).toBe(false);
  });

  it('gives its results only to the sequence that was run', async () => {
    load(SEQUENCE);
    hub.emit('VEXA_ANALYZER_REGS_FILE_APPLY', Emulator1);
    load([SEQUENCE[0]!, { ...SEQUENCE[1]!, node: '1' }]);
    answer([{ value: 66 }, { value: 99 }], true);
    expect(steps()).toMatchObject([
      { value: 66, accessResult: 0 },
      { value: 31, state: PENDING },
    ]);

    hub.emit('VEXA_ANALYZER_REGS_FILE_SAVE', Emulator1, '/files/run-out.json');
    await workDone();
    expect(JSON.parse(files.get('/files/run-out.json')!)).toEqual({
      schema: '2',
      regSequence: [
        { name: 'CONTROL', accessType: 0, accessNode: -1, value: 66, accessResult: 0 },
        { name: 'CHIP', accessType: 1, accessNode: 1, value: 31 },
      ],
    });
    expect(hub.sent('VEXA_ANALYZER_REGS_FILE_SAVED')).toEqual([[SUCCESS, Emulator1]]);
  });

  it('leaves the values of a sequence that a script has loaded meanwhile, run or not', async () => {
    const write = (data: string) => [{ name: 'NODEADR', data, instr: 'writeXbytes', node: '-1' }];
    load(write('7'));
    applyRegisterAccessSequence(Emulator1, false);
    load(write('8'));
    answer([{}]);
    expect(steps()).toMatchObject([{ value: 8, state: PENDING }]);
    expect(registerOf('NODEADR')).toMatchObject({ value: 7, state: ACCESS_SUCCESS });

    applyRegisterAccessSequence(Emulator1, false);
    load(write('9'));
    hub.emit('VEXA_ANALYZER_REGS_FILE_APPLY', Emulator1);
    await workDone();
    answer([{}], true);
    answer([{ value: 8 }]); // the user's, which had a longer pause
    expect(steps()).toMatchObject([{ value: 9, state: ACCESS_SUCCESS }]);
    expect(registerOf('NODEADR')).toMatchObject({ value: 8 });
  });

  it('of a sub node is logged while the log is on', () => {
    play(10);
    load([
      { name: 'CHIP', instr: 'read', node: 10 },
      { name: 'CONTROL', instr: 'read', node: 10 },
    ]);
    const run = () => {
      applyRegisterAccessSequence(Emulator1, false);
      answer([{ value: 10 }, { value: undefined, status: undefined }]);
    };
    run();
    const { rows } = eventStore.getState().emulator1Log;
    expect(rows).toMatchObject([
      {
        functionId: Emulator1,
        date: '2026-01-31',
        timestamp: '09:05:07.008000',
        protocol: 'I2C',
        access: 'READ',
        node: '10: Sub10',
        nodePosition: '0A',
        address: 'CHIP (0x0000)',
        bytes: 1,
        data: '0x0A',
        status: 'SUCCESS',
      },
      { address: 'CONTROL (0x0012)', data: '0xFF', status: 'UNKNOWN' },
    ]);
    expect(rows[1]!.__uid).toBe(rows[0]!.__uid! + 1);
    expect(steps()[1]).toMatchObject({ value: 255, state: UNKNOWN });

    setEmulatorLogging(Emulator1, false);
    run();
    expect(eventStore.getState().emulator1Log.rows).toHaveLength(2);
  });

  it('of another client changes only what the node has', async () => {
    play(10);
    load([
      { name: 'CHIP', instr: 'read', node: 10 },
      { name: 'CONTROL', instr: 'read', node: 10 },
    ]);
    applyRegisterAccessSequence(Emulator1, false);
    const before = registers();
    host.forget();
    answer([{ value: 10 }, { status: 1 }], false, 'script');
    expect(registers()).toEqual({ ...before, model: expect.anything() });
    expect([registerOf('CHIP'), registerOf('CONTROL')]).toMatchObject([{ value: 10 }, { state: UNINITIALIZED }]);
    expect([takeNoticeTexts(), host.sent('LOG_MESSAGE')]).toEqual([[], []]);
    const logged = [{ status: 'SUCCESS' }, { status: 'ERROR' }];
    await vi.waitFor(() => expect(eventStore.getState().emulator1Log.rows).toMatchObject(logged));
  });

  it('that ended with its emulator says nothing in the middle of the next one', () => {
    load(SEQUENCE);
    applyRegisterAccessSequence(Emulator1, false);
    hub.emit('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE', { rc: 3, id: Emulator1, now: '', isOutdated: true });
    expect([takeNoticeTexts(), registers().isSequenceRunning]).toEqual([[], true]);
  });

  it('leaves its steps to the next project, without the results', () => {
    const stopEndings = startEndings();
    load(SEQUENCE);
    applyRegisterAccessSequence(Emulator1, false);
    answer([{ value: 66 }]);
    projectStore.setState({ isProjectOpen: true });
    expect(steps()).toMatchObject([
      { name: 'CONTROL', value: 0, state: UNINITIALIZED, accessResult: -1 },
      { name: 'CHIP', value: 31, state: PENDING, accessResult: -1 },
      { accessResult: -1 },
    ]);
    stopEndings();
  });

  it.each([5, { rtn: 5, accessInfo: { accessInfo: [] } }])('ends when the analyzer refuses it with %j', (rc) => {
    load(SEQUENCE);
    applyRegisterAccessSequence(Emulator1, false);
    hub.emit('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE', { rc, id: Emulator1, now: '' });
    expect(registers().isSequenceRunning).toBe(false);
    expect(takeNoticeTexts()).toEqual(['error: Register access failed : 5']);
  });
});

describe('the registers of the emulated node', () => {
  const tick = (...names: string[]) =>
    updateEmulatorRegister(Emulator1, ({ model }) => {
      for (const register of getRegisters(model)) register.checked = names.includes(register.name);
    });
  const find = (name: string) => getRegisters(registers().model).find((register) => register.name === name)!;
  const answer = (
    kind: 'GET' | 'SET',
    results: { name: string; value: number; status?: number }[],
    askedBy?: string,
  ) => {
    const regInfo = results.map(({ name, value, status = 0 }) => {
      const { address: regAddr, width } = find(name);
      return { regAddr, width, value, status };
    });
    const rc = { rtn: 0, regInfo: { numRegs: regInfo.length, regInfo } };
    const now = '2026-01-31';
    hub.emit(`VEXA_ANALYZER_DEVICE_${kind}_REGISTERS_DONE`, { rc, id: Emulator1, nodeNum: -1, now, askedBy });
  };
  const written = () => hub.sent('VEXA_ANALYZER_DEVICE_SET_REGISTERS').at(-1)?.[3];

  it('can be written again after a failure, as they are shown', () => {
    updateEmulatorRegister(Emulator1, ({ model }) => typeValue(model, find('BECCTL').address, 0x2a));
    writeSelectedRegisters(Emulator1); // typing has ticked it
    answer('SET', [{ name: 'BECCTL', value: 0x2a }]);
    for (let attempt = 0; attempt < 2; attempt += 1) {
      writeSelectedRegisters(Emulator1);
      answer('SET', [{ name: 'BECCTL', value: 0x2a, status: 1 }]);
      expect(takeNoticeTexts()).toEqual(['error: Error setting register BECCTL.']);
      expect(find('BECCTL')).toMatchObject({ value: 0x2a, state: NOT_WRITTEN });
      expect(written()).toMatchObject([{ value: 0x2a }]);
    }
  });

  it('are left alone where they can only be read, or where nothing is ticked', () => {
    writeSelectedRegisters(Emulator1);
    readSelectedRegisters(Emulator1);
    tick('CHIPID0');
    answer('GET', [{ name: 'CHIPID0', value: 7 }]);
    writeSelectedRegisters(Emulator1);
    expect(takeNoticeTexts()).toEqual([
      'info: No register is selected.',
      'info: No register is selected.',
      'info: The selected registers can only be read.',
    ]);
    expect([written(), hub.sent('VEXA_ANALYZER_DEVICE_GET_REGISTERS')]).toEqual([undefined, []]);
  });

  it.each(['GET', 'SET'] as const)('show what other clients have done, not what they have failed to do: %s', (kind) => {
    answer('GET', [{ name: 'BECCTL', value: 7 }]);
    const before = find('BECCTL');
    const results = [
      { name: 'BECCTL', value: 0, status: 1 },
      { name: 'RESPCYCS', value: 9 },
    ];
    answer(kind, results, 'script');
    expect([find('BECCTL'), find('RESPCYCS').value, takeNoticeTexts()]).toEqual([before, 9, []]);
  });

  it('tell of many failures in few notices', () => {
    const all = getRegisters(registers().model).slice(0, 60);
    answer(
      'SET',
      all.map(({ name }) => ({ name, value: 1, status: 1 })),
    );
    const told = takeNoticeTexts();
    expect([told.length, told.at(-1)]).toEqual([21, 'error: Error setting 40 more registers.']);
  });
});

it('ends peripheral commands with their own answer, and leaves the paths that the user has typed since', () => {
  const input = { fileType: PeriFileType.JSON, inFile: '/files/in.json', outFile: '/files/out.json' };
  hub.emit('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE', { rc: 14, id: Emulator1, now: '' });
  expect(getState().periProgramStatus[0]).toMatchObject({ running: false, error: true });
  expect(takeNoticeTexts()).toEqual(['error: Peripheral Commands from file failed. Invalid file type : 14']);

  changeEmulatorPeriProgram(Emulator1, { running: true, inFileName: '/files/next.xml' });
  hub.emit('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE', { rc: 14, id: Emulator1, now: '', isOutdated: true });
  hub.emit('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE', { rc: 0, id: Emulator1, now: '', input, isOutdated: true });
  expect([takeNoticeTexts(), getState().periProgramStatus[0]]).toMatchObject([[], { running: true }]);
  hub.emit('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE', { rc: 0, id: Emulator1, now: '', input });
  expect(getState().periProgramStatus[0]).toMatchObject({
    running: false,
    error: false,
    inFileName: '/files/next.xml',
  });
});

import { basename } from 'node:path';
import { failure, LONG_LIMIT, ofEmulator, type Plan, sdkFailure, success } from '~/services/api/answers';
import { testLog } from '~/services/api/request-log';
import { check, logLine, type Route } from '~/services/api/route';
import type { Body, Fields } from '~/services/api/schema';
import type { RegisterWrite } from '~/shared/emulator';
import type { FunctionId } from '~/shared/enums';
import type { HubReports } from '~/shared/hub-events';
import type { SequenceFailure } from '~/shared/hub-requests';
import { isRecord } from '~/shared/is-record';
import { checkPath, EMULATOR, isInteger, NODE, selectEmulator } from './fields';

const INTEGER = { type: 'integer' } as const;

const ADDRESS: Fields = {
  regAddr: INTEGER,
  address: { type: 'integer', description: 'Another name for `regAddr`.' },
  width: { type: 'integer', description: 'In bits.', example: 8 },
};

const RESULTS: Fields = {
  nodeRegisters: {
    type: 'object',
    properties: {
      numRegs: INTEGER,
      regInfo: {
        type: 'array',
        description: 'In the order of the request.',
        items: {
          type: 'object',
          properties: {
            regAddr: INTEGER,
            width: INTEGER,
            status: { type: 'integer', description: '0 success, 1 error, 2 invalid address.' },
            value: INTEGER,
          },
        },
      },
    },
  },
};

const FILES: Fields = {
  sequencePath: { type: 'string', format: 'path', description: 'An existing .json file.' },
  outPath: {
    type: 'string',
    format: 'path',
    description:
      'Ends with -out.json and lies in an existing folder. The SDK document says under "Sequences" what the file holds.',
    example: '/home/ann/run-out.json',
  },
};

export const emulatorRegisterRoutes: Route[] = [
  {
    path: '/emulator/node-regs-read',
    operationId: 'readRegisters',
    summary: 'Read registers of a node',
    fields: {
      ...EMULATOR,
      ...NODE,
      registers: { type: 'array', minItems: 1, items: { type: 'object', properties: ADDRESS, required: ['width'] } },
    },
    required: ['nodeId', 'registers'],
    reply: RESULTS,
    testLog: true,
    plan(body) {
      const { functionId, powerMode } = selectEmulator(body);
      const { nodeId, registers } = checkAccess(body);
      const incomplete = "Invalid argument, each 'register' must have an 'address' (or 'regAddr') and 'width'.";
      check(registers.length > 0, incomplete);
      const entries = readRegisters(registers, ['width'], incomplete);
      return {
        request: ['VEXA_ANALYZER_DEVICE_GET_REGISTERS', functionId, { powerMode }, nodeId, entries],
        answers: {
          VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE: ofEmulator(functionId, showRegisters),
          VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE: ofEmulator(functionId, sdkFailure),
        },
      };
    },
  },
  {
    path: '/emulator/node-regs-write',
    operationId: 'writeRegisters',
    summary: 'Write registers of a node',
    fields: {
      ...EMULATOR,
      ...NODE,
      registers: {
        type: 'array',
        items: { type: 'object', properties: { ...ADDRESS, value: INTEGER }, required: ['width', 'value'] },
      },
    },
    required: ['nodeId', 'registers'],
    reply: RESULTS,
    plan(body) {
      const { functionId, powerMode } = selectEmulator(body);
      const { nodeId, registers } = checkAccess(body);
      const incomplete =
        "Invalid argument: each 'register' must have an 'address' (or 'regAddr'), 'width', and 'value'.";
      const entries = readRegisters(registers, ['width', 'value'], incomplete);
      return {
        request: ['VEXA_ANALYZER_DEVICE_SET_REGISTERS', functionId, { powerMode }, nodeId, entries],
        answers: {
          VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE: ofEmulator(functionId, showRegisters),
          VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE: ofEmulator(functionId, sdkFailure),
        },
      };
    },
  },
  {
    path: '/emulator/advanced-reg-access',
    operationId: 'handleRegisterSequence',
    summary: 'Load, run or save a register sequence',
    description:
      'One request for each step: "load" takes the sequence from `sequencePath` into the window, "apply" runs the one that the window has, "save" writes its results to `outPath`. Both paths are needed every time. After a refused "load" the window still has the former sequence, and "apply" runs it. A file can be loaded once the emulator runs and has found the nodes that it names: wait for /emulator/network-discovery-status. A sequence with pauses is answered when it has ended, and after ten minutes at the latest. While the window asks its user something, the reply is 503, and nothing is done.',
    fields: { ...EMULATOR, ...FILES, mode: { type: 'string', enum: ['load', 'apply', 'save'] } },
    required: ['sequencePath', 'outPath', 'mode'],
    log(body) {
      testLog('POST /emulator/advanced-reg-access', body); // here the whole body comes first
      return logLine('API emulator/advanced-reg-access received: [USER_INPUT]', body, { ...EMULATOR, ...FILES });
    },
    plan(body) {
      const { sequencePath, outPath, mode } = body;
      check(sequencePath !== undefined, "Invalid argument. 'sequencePath' not specified.");
      check(outPath !== undefined, "Invalid argument. 'outPath' not specified.");
      check(mode !== undefined, "Invalid argument. 'mode' not specified.");
      const sequence = checkPath("Invalid 'sequencePath': ", sequencePath, ['.json']);
      const out = checkPath("Invalid 'outPath': ", outPath, ['.json'], 'folder');
      const isNamedOut = basename(out).toLowerCase().endsWith('-out.json');
      check(isNamedOut, "Invalid argument. 'outPath' must be a string ending with '-out.json'.");
      const isMode = mode === 'load' || mode === 'apply' || mode === 'save';
      check(isMode, "Invalid argument. 'mode' must be load, apply or save.");
      const { functionId } = selectEmulator(body);
      return { doneBy: 'window', ...planSequence(functionId, mode, { sequence, out }) };
    },
  },
];

function checkAccess({ nodeId, registers }: Body) {
  check(nodeId !== undefined, "Invalid argument. 'nodeId' is required.");
  check(registers !== undefined, "Invalid argument. 'registers' is required.");
  check(isInteger(nodeId) && nodeId >= -1, "Invalid argument. 'nodeId' must be an integer >= -1.");
  check(Array.isArray(registers), "Invalid argument. 'registers' must be an array.");
  return { nodeId, registers: registers as unknown[] };
}

/** The registers with these members beside their address. */
function readRegisters(registers: unknown[], members: ('width' | 'value')[], incomplete: string) {
  const entries = registers.map((register) => {
    const { regAddr, address, ...others } = isRecord(register) ? register : {};
    const chosen = members.map((member) => [member, others[member]]);
    return { regAddr: regAddr === undefined ? address : regAddr, ...Object.fromEntries(chosen) };
  });
  const values = entries.flatMap((entry) => Object.values(entry));
  check(!values.includes(undefined), incomplete);
  check(values.every(isInteger), "Invalid argument. Each 'register' must hold integers.");
  return entries as RegisterWrite[];
}

function showRegisters({ rc }: HubReports['VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE'][0]) {
  return success({ nodeRegisters: rc.regInfo });
}

/** Loads, runs or saves the sequence that the window has. */
function planSequence(
  functionId: FunctionId,
  mode: 'load' | 'apply' | 'save',
  { sequence, out }: { sequence: string; out: string },
): Plan {
  const done = () => success();
  const notDone = (...[, id, message, isPassing]: SequenceFailure) =>
    id === functionId ? failure(message || 'ERROR', isPassing ? 503 : 400) : undefined;
  switch (mode) {
    case 'load':
      return {
        request: ['VEXA_ANALYZER_REGS_FILE_LOAD', functionId, sequence],
        answers: { VEXA_ANALYZER_REGS_FILE_LOADED: done, VEXA_ANALYZER_REGS_FILE_NOT_LOADED: notDone },
      };
    case 'apply':
      return {
        limit: LONG_LIMIT,
        outlastsWindow: true,
        request: ['VEXA_ANALYZER_REGS_FILE_APPLY', functionId],
        answers: { VEXA_ANALYZER_REGS_FILE_APPLIED: done, VEXA_ANALYZER_REGS_FILE_NOT_APPLIED: notDone },
      };
    case 'save':
      return {
        request: ['VEXA_ANALYZER_REGS_FILE_SAVE', functionId, out],
        answers: { VEXA_ANALYZER_REGS_FILE_SAVED: done, VEXA_ANALYZER_REGS_FILE_NOT_SAVED: notDone },
      };
  }
}

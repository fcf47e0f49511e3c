import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { io } from 'socket.io-client';
import { expect, it } from 'vitest';
import { AudioFunctionType, FunctionId, PeriFileType, PersonalityModule, PowerMode } from '~/shared/enums';
import type { HubRequests } from '~/shared/hub-events';
import { hubMessages } from '~/shared/messages';
import { type Application, makeHome, openProject, PATIENT, startApplication } from './application';

const EXAMPLES = join(import.meta.dirname, '../extras/vxsdk/examples');
const SEQUENCE = join(EXAMPLES, 'register-sequence.json');
const COMMANDS = join(EXAMPLES, 'peripheral-commands.xml');
const DURATION_MS = 15_000;
const TOO_MANY_REQUESTS = 429;

const { Emulator1 } = FunctionId;
const { PM1 } = PersonalityModule;
const { SinkAndSource } = AudioFunctionType;
const { XML } = PeriFileType;
const power = PowerMode.STANDARD;
const EMULATOR = { powerMode: power };
const MAIN_NODE = { pm: 1, partNum: '0x92', nodeType: 'main', busConfigPath: join(EXAMPLES, 'network.json') };
const REGISTER = { regAddr: 63, width: 8 };
const PERIPHERAL = { periAddress: 80, numTransactions: 1 };

/** What users are told when they have caused it. */
const REFUSALS = /registers not|access failed|could not|not applied|not saved|file failed/i;

it('gives a script, another program and the user their own answers', async (test) => {
  const home = makeHome(test);
  const application = await startApplication(home, test);
  const { page, press, getLog } = application;
  await openProject(application, 'Bench');
  const ask = asScript(application);
  expect(await ask('/emulator/connect2', MAIN_NODE)).toMatchObject({ status: 'SUCCESS' });
  await press('Regs and Logs');
  await page.getByTitle('Discovered', { exact: true }).waitFor();
  await loadSequence(application, home);

  const end = Date.now() + DURATION_MS;
  const isOver = () => Date.now() > end;
  const [wrongAnswers] = await Promise.all([
    workAsScript(ask, home, isOver),
    workAsProgram(application, home, isOver),
    workAsUser(application, isOver),
  ]);
  expect(wrongAnswers).toEqual([]);
  expect(getLog().match(REFUSALS)).toBeNull();
});

type Ask = ReturnType<typeof asScript>;

function asScript({ api }: Application) {
  return async (path: string, body: object) => {
    for (;;) {
      const response = await fetch(api + path, { method: 'POST', body: JSON.stringify(body) });
      if (response.status !== TOO_MANY_REQUESTS) return response.json();
    }
  };
}

/** Answers with the routes that have ever given another answer than they had to. */
async function workAsScript(ask: Ask, home: string, isOver: () => boolean) {
  const wrong = new Set<string>();
  const check = async (path: string, body: object, isRight: (reply: Awaited<ReturnType<Ask>>) => boolean) => {
    const reply = await ask(path, { pm: 1, ...body });
    if (!isRight(reply)) wrong.add(`${path} ${JSON.stringify(reply)}`);
  };
  const isRefused = ({ error }: { error?: number }) => error === 400;
  const isDone = ({ status }: { status?: string }) => status === 'SUCCESS';
  const at = (name: string) => join(home, `script-${name}`);

  for (let value = 1; !isOver(); value = (value % 99) + 1) {
    const transactions = [{ numWriteBytes: 1, numReadBytes: 5, writeBuffer: [value] }];
    await check('/emulator/peri-transaction', { nodeNum: 0, ...PERIPHERAL, transactions }, ({ outTransactions }) => {
      return JSON.parse(outTransactions).transactions[0].readBuffer.length === 5;
    });
    const registers = [{ ...REGISTER, value }];
    await check('/emulator/node-regs-write', { nodeId: 1, registers }, ({ nodeRegisters }) => {
      return nodeRegisters.regInfo[0].value === value;
    });
    const commands = { inPeriFile: COMMANDS, outPeriFile: at('results.xml'), fileFormat: 'xml' };
    await check('/emulator/peri-file', { nodeNum: 0, ...commands }, isDone);
    const missing = { inFile: at('missing.json'), outFile: at('results.json') };
    await check('/emulator/audio-interface-apply', missing, isRefused);
    await check('/emulator/connect2', { ...MAIN_NODE, busConfigPath: SEQUENCE }, isRefused);
  }
  return [...wrong];
}

/** Asks the hub for the same kinds of things as the script, without pauses. */
async function workAsProgram({ analyzerPort }: Application, home: string, isOver: () => boolean) {
  const hub = io(`http://127.0.0.1:${analyzerPort}`);
  const send = <Key extends keyof HubRequests>(key: Key, ...args: HubRequests[Key]) =>
    hub.emitWithAck(hubMessages[key] as string, ...args);
  const at = (name: string) => join(home, `program-${name}`);
  const saved = at('interface.json');
  const transactions = [{ numWriteBytes: 1, numReadBytes: 3, writeBuffer: [0] }];
  const access = { power, nodeNum: 0, accessType: 'write', ...REGISTER, value: 201 } as const;

  await send('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', Emulator1, PM1, SinkAndSource, '', saved, saved);
  while (!isOver()) {
    await Promise.all([
      send('VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION', { power, nodeId: 0, ...PERIPHERAL, transactions }),
      send('VEXA_ANALYZER_DEVICE_SET_REGISTERS', Emulator1, EMULATOR, 1, [{ ...REGISTER, value: 200 }]),
      send('VEXA_ANALYZER_DEVICE_GET_REGISTERS', Emulator1, EMULATOR, 99, [REGISTER]), // there is no such node
      send('VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS', Emulator1, EMULATOR, [access], 0),
      send('VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START', Emulator1, XML, 0, at('missing.xml'), at('results.xml')),
      send('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY', Emulator1, PM1, SinkAndSource, saved, at('results.json')),
    ]);
  }
  hub.close();
}

/** A write and a read of a register that nobody else changes. */
async function loadSequence({ page, press, chooseFile }: Application, home: string) {
  const { $id, schema } = JSON.parse(readFileSync(SEQUENCE, 'utf8'));
  const register = { name: 'PEINT_LINTMASK[0]', node: '2' };
  const regSequence = [
    { ...register, instr: 'writeXbytes', data: 'a5' },
    { ...register, instr: 'read' },
  ];
  const file = join(home, 'steps.json');
  writeFileSync(file, JSON.stringify({ $id, schema, regSequence }));
  await page.getByText('Regs Any Node').click();
  await press('Load a sequence from a file');
  await chooseFile(file);
}

/** Runs the sequence again and again, and sees nothing but its values. */
async function workAsUser({ page, button }: Application, isOver: () => boolean) {
  const values = page.getByRole('gridcell', { name: '0x00A5', exact: true });
  while (!isOver()) {
    await button('Run').click();
    await expect.poll(() => values.count(), PATIENT).toBe(2);
  }
}

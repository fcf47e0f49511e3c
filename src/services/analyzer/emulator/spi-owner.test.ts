import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { simulationControls as controls, vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { OwnerControl } from '~/shared/emulator';
import { FileType, FunctionId, InOutType } from '~/shared/enums';
import type { SpiTransaction } from '~/shared/sdk-records';
import { callsOf, emulatorBench, pass } from './bench.fake';

const { hub, sendForFile } = emulatorBench();
const id = FunctionId.Emulator1;
const emulator = { powerMode: 0 };
const CONTROL = 'vexaa2_sdk_emulator_spi_initiator_control';
const NOT_EXECUTED = 'Problem executing SPI Owner transaction';

let folder: string;
let pieces: SpiTransaction[];
/** Status of the next pieces, 0 unless given. */
let statuses: number[];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'spi-'));
  pieces = [];
  statuses = [];
  controls.answer(CONTROL, undefined);
  // The far end sends back the first bytes that it gets.
  vi.spyOn(sdk, 'vexaa2_sdk_emulator_spi_initiator_transaction').mockImplementation((done, _pm, _spi, piece) => {
    pieces.push(piece);
    const readData = piece.writeData.slice(0, piece.numReadBytes);
    const status = statuses.shift() ?? 0;
    setImmediate(() => done(status, { bytesRead: readData.length, readData }));
    return 0;
  });
});
afterEach(async () => {
  await stop();
  rmSync(folder, { recursive: true });
});

type Wanted = Partial<Omit<OwnerControl, 'transaction'>> & Partial<SpiTransaction['config'] & SpiTransaction>;

function start({ transactionMode = 'bulk', writeMode = 'write', ssStayAsserted = 1, ...wanted }: Wanted = {}) {
  const { writeData = [], numReadBytes = 0, ...control } = wanted;
  const config = { ssStayAsserted, writeMode };
  return sendForFile('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START', id, emulator, {
    nodeNum: 2,
    outputType: InOutType.TEXT,
    outFileName: '',
    inFileName: '',
    inputType: InOutType.TEXT,
    fileType: FileType.DAT,
    ...control,
    transaction: { transactionMode, ssPeri: 1, config, numReadBytes, numWriteBytes: 0, writeData },
  });
}
const stop = () => sendForFile('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP', id, emulator);
const messages = () => hub.sent.splice(0).map(([to, key, ...args]) => [to, key.split('OWNER_')[1], ...args]);
const bytes = (count: number) => Array.from({ length: count }, (_, i) => i % 256);
const progress = (total: number, transferred: number, percent: number) => ({
  total,
  transferred,
  percent,
  remaining: total - transferred,
});

describe('the pieces of a transfer', () => {
  it.each<{ count: number; wanted?: Wanted; sent: [write: number, read: number, asserted: number][] }>([
    { count: 256, sent: [[256, 3, 0]] },
    {
      count: 512,
      sent: [
        [256, 3, 1],
        [256, 3, 0],
      ],
    },
    {
      count: 510,
      wanted: { transactionMode: 'atomic', writeMode: 'write-read' },
      sent: [
        [255, 3, 1],
        [255, 3, 0],
      ],
    },
    {
      count: 257,
      wanted: { transactionMode: 'full-duplex', ssStayAsserted: 0 },
      sent: [
        [256, 256, 0],
        [1, 1, 0],
      ],
    },
  ])('of $count bytes are $sent ($wanted)', async ({ count, wanted, sent }) => {
    await start({ writeData: bytes(count), numReadBytes: 3, ...wanted });
    await pass(100);
    expect(pieces.map((one) => [one.numWriteBytes, one.numReadBytes, one.config.ssStayAsserted])).toEqual(sent);
    expect(pieces.flatMap(({ writeData }) => writeData)).toEqual(bytes(count));
  });

  it('are reported one by one, and then the end', async () => {
    await start({ writeData: bytes(257), numReadBytes: 2 });
    await pass(100);
    expect(callsOf(CONTROL)).toEqual([
      [0, 0, 0, 2],
      [0, 0, 1, undefined],
    ]);
    const now = expect.any(String);
    expect(messages()).toEqual([
      ['all', 'STARTED', { rc: 0, id }],
      [
        'all',
        'TRANSACTION',
        { progress: progress(257, 256, 100), received: '0x00,0x01', outputType: InOutType.TEXT, id, now },
      ],
      [
        'all',
        'TRANSACTION',
        { progress: progress(257, 257, 100), received: '0x00', outputType: InOutType.TEXT, id, now },
      ],
      ['all', 'FINISHED', { rc: 0, id, progress: progress(257, 257, 100), err: '' }],
    ]);
  });
});

it('tries every piece twice', async () => {
  statuses = [3, 0, 3, 0, 3, 5];
  await start({ writeData: bytes(600) });
  await pass(300);
  expect(pieces.map(({ numWriteBytes }) => numWriteBytes)).toEqual([256, 256, 256, 256, 88, 88]);
  expect(messages().at(-1)).toEqual([
    ...['all', 'FINISHED', { rc: 5, id, progress: progress(600, 512, 85), err: NOT_EXECUTED }],
  ]);
});

it('adds what it reads back to a file, transfer after transfer', async () => {
  const outFileName = join(folder, 'back.dat');
  const wanted = { writeMode: 'write-read', outputType: InOutType.FILE, outFileName, numReadBytes: 2 };
  for (const count of [300, 1]) {
    await start({ ...wanted, writeData: bytes(count) });
    await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED')).not.toEqual([]));
    messages();
  }
  expect(readFileSync(outFileName, 'utf8')).toBe('0x00,0x01\n,0x00,0x01\n0x00\n');
});

it('has not finished before the analyzer is ready for the next one', async () => {
  await start({ writeData: [1] });
  const answer = controls.hold(CONTROL);
  await pass(100);
  expect(hub.of('VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED')).toEqual([]);
  answer.release();
  await pass(3);
  expect(hub.of('VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED')).toHaveLength(1);
  controls.reset(); // holds nothing back any more
});

it('sends and says nothing more once it is stopped', async () => {
  await start({ writeData: bytes(600) });
  await stop(); // in the pause after the first piece
  messages();
  await pass(200);
  expect(pieces).toHaveLength(1);
  expect(messages()).toEqual([]);
});

it('goes on to its node when a second one is refused', async () => {
  await start({ writeData: bytes(300) });
  await start({ writeData: [7], nodeNum: 3 });
  await pass(200);
  expect(messages().map(([to, key, answer]) => [to, key, (answer as { rc?: number }).rc])).toEqual([
    ['all', 'STARTED', 0],
    ['sender', 'NOT_STARTED', 514],
    ['all', 'TRANSACTION', undefined],
    ['all', 'TRANSACTION', undefined],
    ['all', 'FINISHED', 0],
  ]);
  expect(callsOf(CONTROL).map(([, , , node]) => node)).toEqual([2, undefined]);
});

describe('data from a file', () => {
  const startFrom = async (name: string, content?: string) => {
    const inFileName = join(folder, name);
    if (content !== undefined) writeFileSync(inFileName, content);
    const fileType = name.endsWith('.bin') ? FileType.BIN : FileType.DAT;
    await start({ inputType: InOutType.FILE, inFileName, fileType });
    return vi.waitFor(() => {
      const [finished] = hub.of('VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED');
      expect(finished).toBeDefined();
      return finished![2];
    });
  };

  it.each([
    { name: 'data.dat', sent: [0x30, 0x31] },
    { name: 'data.bin', sent: [...Buffer.from('0x30, 31')] },
  ])('are read as $name', async ({ name, sent }) => {
    expect(await startFrom(name, '0x30, 31')).toMatchObject({ rc: 0, err: '' });
    expect(pieces.map(({ writeData }) => writeData)).toEqual([sent]);
  });

  it.each([
    { what: 'no bytes', name: 'data.dat', content: 'hello', err: expect.stringContaining('Unable to parse DAT file.') },
    { what: 'nothing', name: 'data.dat', content: '', err: NOT_EXECUTED },
    { what: 'nothing', name: 'data.bin', content: '', err: NOT_EXECUTED },
    { what: 'a missing file', name: 'data.dat', err: NOT_EXECUTED },
    { what: 'a missing file', name: 'data.bin', err: NOT_EXECUTED },
  ])('that are $what end the transfer ($name)', async ({ name, content, err }) => {
    expect(await startFrom(name, content)).toEqual({ rc: 1, id, progress: progress(0, 0, 0), err });
    expect(pieces).toEqual([]);
  });
});

import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { simulationControls as controls, vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { FileType, FunctionId } from '~/shared/enums';
import { callsOf, emulatorBench, pass } from './bench.fake';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { hub, sendForFile } = emulatorBench();
const id = FunctionId.Emulator2;
const emulator = { powerMode: 1 };
const CONTROL = 'vexaa2_sdk_emulator_spi_responder_control';

let folder: string;
/** What the next reads bring. */
let incoming: number[][];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'spi-'));
  incoming = [];
  controls.answer(CONTROL, undefined);
  vi.spyOn(sdk, 'vexaa2_sdk_emulator_spi_responder_read').mockImplementation((done) => {
    const readData = incoming.shift() ?? [];
    setImmediate(() => done(0, { bytesRead: readData.length, readData }));
    return 0;
  });
});
afterEach(async () => {
  await stop();
  rmSync(folder, { recursive: true });
});

const describeRecording = (fileType = FileType.DAT, outFileName = join(folder, 'received')) => {
  return { sdkPatternEn: 0, patternLength: 0, pattern: [], outFileName, fileType };
};
const start = (...[fileType, outFileName]: Parameters<typeof describeRecording>) =>
  sendForFile('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START', id, emulator, describeRecording(fileType, outFileName));
const stop = () => sendForFile('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP', id, emulator);
const received = () => readFileSync(join(folder, 'received'));
const messages = () => hub.sent.splice(0).map(([to, key, ...args]) => [to, key.split('RESPONDER_')[1], ...args]);

it('records a line of bytes, and says when they begin and cease to come in', async () => {
  incoming = [[1, 0xab], [0xff], [], []];
  await start();
  await pass(100);
  await stop();
  expect(received().toString()).toBe('0x01,0xAB,0xFF');
  expect(messages()).toEqual([
    ['all', 'STARTED', { rc: 0, id, control: describeRecording() }],
    ['all', 'TRANSACTION', true, id],
    ['all', 'TRANSACTION', false, id],
    ['all', 'STOPPED', { rc: 0, id }],
  ]);

  incoming = [[7], [8]];
  await start(FileType.BIN);
  await pass(100);
  await stop();
  expect([...received()]).toEqual([7, 8]); // the file has begun anew
});

it('keeps up with a tunnel that fills every answer', async () => {
  incoming = Array(40).fill(Array(480).fill(7));
  await start(FileType.BIN);
  await pass(100);
  await stop();
  expect(received()).toHaveLength(40 * 480);
});

it('ends in the analyzer too when a read fails', async () => {
  await start();
  messages();
  vi.mocked(sdk.vexaa2_sdk_emulator_spi_responder_read).mockReturnValue(8);
  await pass(20);
  expect(messages()).toEqual([['all', 'FINISHED', { rc: 8, id }]]);
  expect(callsOf(CONTROL).at(-1)).toEqual([1, 0, 1, {}]);
  const reads = vi.mocked(sdk.vexaa2_sdk_emulator_spi_responder_read).mock.calls.length;
  await pass(100);
  expect(sdk.vexaa2_sdk_emulator_spi_responder_read).toHaveBeenCalledTimes(reads);
});

it('does not start without its file', async () => {
  await start(FileType.DAT, join(folder, 'missing', 'received'));
  expect(messages()).toEqual([['sender', 'NOT_STARTED', { rc: 1, id }]]);
  expect(callsOf(CONTROL).map(([, , mode]) => mode)).toEqual([0, 1]);
});

it('goes on when a second one is refused', async () => {
  incoming = [[1], [2]];
  await start();
  await start(FileType.BIN);
  await pass(50);
  expect(messages().filter(([to]) => to === 'sender')).toEqual([['sender', 'NOT_STARTED', { rc: 514, id }]]);
  expect(callsOf(CONTROL)).toHaveLength(1);
  await stop();
  expect(received().toString()).toBe('0x01,0x02');
});

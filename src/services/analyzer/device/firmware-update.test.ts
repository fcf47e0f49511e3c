import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { ResetAction } from '~/shared/enums';
import type { FlashChunk } from '~/shared/sdk-records';

const hub = new FakeHub();
let folder: string;
beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'firmware-'));
});
afterAll(() => rm(folder, { recursive: true }));

beforeEach(() => {
  controls.reset();
  controls.recordCalls();
  for (const step of ['flash_lock', 'file_write', 'file_close', 'file_crc', 'flash_write'] as const) {
    controls.answer(`vexa_analyzer_device_${step}`, undefined);
  }
  controls.answer('vexa_analyzer_device_file_open', 5);
  hub.sent.length = 0;
});

async function image(bytes: number) {
  const path = join(folder, `${bytes}.bin`);
  await writeFile(path, Buffer.alloc(bytes, 7));
  return path;
}

const update = (path: string) => hub.request('UPDATE_FIRMWARE_DOWNLOAD', path);
const steps = () => controls.calls.map(({ name }) => name.replace('vexa_analyzer_device_', ''));
const messages = () => hub.sent.map(([, key, ...args]) => [key.replace('UPDATE_FIRMWARE_', ''), ...args]);
const ended = (last: string) => vi.waitFor(() => expect(hub.sent.at(-1)?.[1]).toBe(`UPDATE_FIRMWARE_${last}`));
const progress = (total: number, transferred: number, percent: number) => ({
  total,
  transferred,
  percent,
  remaining: total - transferred,
});

it('writes the image piece by piece, checks it and makes it final', async () => {
  await update(await image(897));
  await update(await image(1)); // one update at a time
  await ended('DOWNLOADED');
  expect(steps()).toEqual([
    ...['flash_lock', 'file_open', 'file_write', 'file_write', 'file_write', 'file_close', 'file_crc', 'flash_write'],
  ]);
  const chunks = controls.calls
    .filter(({ name }) => name.endsWith('file_write'))
    .map(({ args }) => args[1] as FlashChunk);
  expect(chunks.map(({ offset, bytes, ...rest }) => [offset, bytes.length, rest])).toEqual([
    [0, 448, { fileHandler: 5, seekOption: 1 }],
    [448, 448, { fileHandler: 5, seekOption: 1 }],
    [896, 1, { fileHandler: 5, seekOption: 1 }],
  ]);
  expect(messages()).toEqual([
    ['DOWNLOADING', progress(897, 448, 50)],
    ['DOWNLOADING', progress(897, 896, 100)],
    ['DOWNLOADING', progress(897, 897, 100)],
    ['DOWNLOAD_COMMIT'],
    ['DOWNLOADED', progress(897, 897, 100)],
  ]);
});

it.each<{ step?: keyof AnalyzerSdk; bytes?: number; text: string; taken: number }>([
  { step: 'vexa_analyzer_device_flash_lock', text: 'Unable to lock flash.', taken: 1 },
  { step: 'vexa_analyzer_device_file_open', text: 'Unable to open device file.', taken: 2 },
  { bytes: -1, text: 'Unable to read flash image!', taken: 2 },
  { bytes: 0, text: 'Flash image is empty!', taken: 2 },
  { step: 'vexa_analyzer_device_file_write', text: 'Unable to write Flash image data.', taken: 3 },
  { step: 'vexa_analyzer_device_file_close', text: 'Unable to close device file.', taken: 4 },
  { step: 'vexa_analyzer_device_file_crc', text: 'Unable to verify Flash image CRC.', taken: 5 },
  { step: 'vexa_analyzer_device_flash_write', text: 'Unable to finalize Flash image.', taken: 6 },
])('ends with "$text"', async ({ step, bytes = 10, text, taken }) => {
  if (step) controls[taken % 2 ? 'refuse' : 'fail'](step);
  await update(bytes < 0 ? join(folder, 'missing') : await image(bytes));
  await ended('ERROR');
  expect(messages().at(-1)).toEqual(['ERROR', text]);
  expect(controls.calls).toHaveLength(taken);
});

it('is cancelled with the next piece, and a new update is not mixed up with the old one', async () => {
  const write = controls.hold('vexa_analyzer_device_file_write');
  await update(await image(1000));
  await vi.waitFor(() => expect(write.waiting).toBe(1));
  await hub.request('UPDATE_FIRMWARE_DOWNLOAD_CANCEL');
  await update(await image(10));
  await vi.waitFor(() => expect(write.waiting).toBe(2));
  write.release();
  await ended('DOWNLOAD_CANCELED');
  write.release();
  await ended('DOWNLOADED');
  expect(messages()).toEqual([
    ['DOWNLOADING', progress(1000, 448, 45)],
    ['DOWNLOAD_CANCELED', progress(1000, 448, 45)],
    ['DOWNLOADING', progress(10, 10, 100)],
    ['DOWNLOAD_COMMIT'],
    ['DOWNLOADED', progress(10, 10, 100)],
  ]);
});

it('is carried through once the whole image is written', async () => {
  const close = controls.hold('vexa_analyzer_device_file_close');
  await update(await image(10));
  await vi.waitFor(() => expect(close.waiting).toBe(1));
  await hub.request('UPDATE_FIRMWARE_DOWNLOAD_CANCEL');
  close.release();
  await ended('DOWNLOADED');
});

it('is cut off by nobody: the analyzer keeps its session until the image is written', async () => {
  const [{ device }] = controls.analyzers as [(typeof controls.analyzers)[0]];
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', device);
  const write = controls.hold('vexa_analyzer_device_file_write');
  await update(await image(10));
  await hub.request('UPDATE_FIRMWARE_DOWNLOAD_CANCEL'); // the piece is still under way
  await vi.waitFor(() => expect(write.waiting).toBe(1));
  hub.sent.length = 0;
  await hub.request('VEXA_ANALYZER_DEVICE_FORCE_CONNECT', device);
  await hub.request('VEXA_ANALYZER_DEVICE_RESET', device);
  await hub.request('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET', device.analyzerType, {} as never, ResetAction.RESET_DEVICE);
  await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
  const reason = 'New firmware is being written to the analyzer';
  expect(hub.sent).toEqual([
    ['all', 'VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc: { rc: 7, extraInfo: reason }, isRest: false }],
    ['sender', 'VEXA_ANALYZER_DEVICE_NOT_RESET', 517],
    ['sender', 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE', 517],
    [
      ...['all', 'VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED'],
      { rc: 1, reason: 'firmware_update', message: reason, uiErrorRequired: false },
      false,
    ],
  ]);

  write.release();
  await ended('DOWNLOAD_CANCELED');
  await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
  expect(hub.sent.at(-1)).toEqual(['all', 'VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false]);
});

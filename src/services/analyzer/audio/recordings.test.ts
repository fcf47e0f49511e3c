import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, relative } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { makeSilentFolder } from '~/node/silent-folder.fake';
import { simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import { beginTake } from '~/services/analyzer/takes';
import type { AudioStreamFileInfo } from '~/shared/audio';
import { AudioFunctionType, FunctionId, NetworkType, PersonalityModule } from '~/shared/enums';
import type { MonitorSettings } from '~/shared/project';

const hub = new FakeHub();
const { PM1 } = PersonalityModule;
const { SinkAudioData } = AudioFunctionType;
const FULL = '/dev/full';

let folder: string;
let streamHandle: number;
beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'takes-'));
  await hub.request('VEXA_ANALYZER_DEVICE_CONNECT', controls.analyzers[1]!.device);
  const settings = { pm: PM1, nextNodeId: 0, mode: 0, networkCfgFileLocation: '' } as MonitorSettings;
  await hub.request('VEXA_ANALYZER_MONITOR_FULL_START', FunctionId.BusMonitor, settings, NetworkType.Vexa_10);
  await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED')).not.toEqual([]));
  const [, , { streams }] = hub.of('VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED')[0]!;
  streamHandle = streams[0]!.streamHandle;
});
afterEach(async () => {
  await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
  rmSync(folder, { recursive: true });
});

function record(fileStreamName: string, enable = true) {
  const file = { fileStreamName, sampleRate: 48_000, enable, selectedStreams: [{ isChecked: true, streamHandle }] };
  return hub.request(
    'VEXA_ANALYZER_AUDIO_DATA_CONTROL',
    FunctionId.BusMonitor,
    PM1,
    SinkAudioData,
    file as AudioStreamFileInfo,
  );
}

it('take a file of their own, and say which', async () => {
  const [take, interfaceFile] = [join(folder, 'drive-2024.wav'), join(folder, 'audio.json')];
  const where = [FunctionId.BusMonitor, PM1, SinkAudioData, interfaceFile] as const;
  for (let round = 0; round < 3; round++) {
    await record(take);
    if (round === 0) await hub.request('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', ...where, interfaceFile, interfaceFile);
    await record(take, false);
  }
  const first = readFileSync(take);
  const began = hub.of('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED').filter((_, i) => i % 2 === 0);
  const names = ['drive-2024.wav', 'drive-2024-2.wav', 'drive-2024-3.wav'];
  expect(began.map(([, , { fileStream }]) => fileStream!.fileStreamName)).toEqual(
    names.map((name) => join(folder, name)),
  );

  // The file names the first take, from the running folder.
  const named = readFileSync(interfaceFile, 'utf8').replace(JSON.stringify(take), JSON.stringify(relative('', take)));
  writeFileSync(interfaceFile, named);
  for (let round = 0; round < 2; round++) {
    await hub.request('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY', ...where, join(folder, 'results.json'));
  }
  const applied = hub.of('VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED').map(([, , { audioInterface }]) => audioInterface);
  const next = ['drive-2024-4.wav', 'drive-2024-5.wav'];
  expect(applied).toMatchObject(next.map((name) => ({ FileSave: { Location: join(folder, name) } })));
  expect(readdirSync(folder).toSorted()).toEqual([...names, ...next, 'audio.json', 'results.json'].toSorted());
  expect(readFileSync(take)).toEqual(first);
  expect(readFileSync(interfaceFile, 'utf8')).toContain('drive-2024.wav');
});

it('take files of their own also when they begin at the same moment', async () => {
  const begin = () =>
    beginTake(join(folder, 'night.wav'), async (path) => {
      writeFileSync(path, '', { flag: 'wx' });
      return basename(path);
    });
  expect((await Promise.all([begin(), begin(), begin()])).toSorted()).toEqual([
    'night-2.wav',
    'night-3.wav',
    'night.wav',
  ]);
});

it("don't begin in a folder that does not say what is there", async ({ skip }) => {
  const silent = join(folder, 'silent');
  const end = makeSilentFolder(silent);
  if (!end) return skip();
  controls.recordCalls();
  await record(join(silent, 'night.wav'));
  end();
  expect(controls.calls.map(({ name }) => name)).not.toContain('vexaa2_sdk_monitor_audio_file_out_start');
  expect(hub.of('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED')).toMatchObject([
    ['sender', expect.anything(), { rc: 1 }],
  ]);
});

it.skipIf(!existsSync(FULL))('end, and say so, when they can not be written', async () => {
  await record(FULL);
  await vi.waitFor(() =>
    expect(hub.of('VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED')).toEqual([
      ['all', 'VEXA_ANALYZER_FILE_OUT_STATUS_STOPPED', FunctionId.BusMonitor, 1],
    ]),
  );
});

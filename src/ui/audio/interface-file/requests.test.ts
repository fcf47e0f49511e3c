import { beforeEach, expect, it, vi } from 'vitest';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { resetAudio } from '~/ui/audio/streams.fake';
import { fakeBridge, files, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { audioStore } from '~/ui/state/audio/store';
import { applyAudioInterface } from './requests';

const monitor = { id: FunctionId.BusMonitor, side: AudioFunctionType.SinkAudioData };

/** Saved while the monitor recorded into a file that is there still. */
beforeEach(() => {
  resetAudio();
  takeNotices();
  const name = 'com.quellon.vexa.analyzer.audioInterface_v2';
  const recording = { Location: '/takes/doors.wav', Streams: [{ StreamId: 1, Direction: 'DOWN', Channel: 0 }] };
  const sinks = { 'Output/Sink': { FileSave: recording } };
  files.set('/car.json', JSON.stringify({ $id: name, schema: { name, version: [2] }, ...sinks }));
  files.set('/takes/doors.wav', 'sound');
});

it('applies a file without recording over an earlier take', async () => {
  await applyAudioInterface(monitor, '/car.json');
  const [request] = hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY');
  const applied = JSON.parse(files.get(request![3])!);
  expect(applied['Output/Sink'].FileSave.Location).toBe('/takes/doors-2.wav');
});

it.each([
  { sources: 'nothing' },
  { sources: 'null', part: { 'Input/Source': null } },
  { sources: 'members that are null', part: { 'Input/Source': { Line: null, Tone: [] } }, isBoth: true },
])('applies a file that has $sources for the sources from the panel of both sides', async ({ part, isBoth }) => {
  files.set('/car.json', JSON.stringify({ ...part, ...JSON.parse(files.get('/car.json')!) }));
  await applyAudioInterface({ id: FunctionId.Emulator1, side: AudioFunctionType.SinkAndSource }, '/car.json');
  expect(hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY').map(([, , side]) => side)).toEqual([
    isBoth ? AudioFunctionType.SinkAndSource : monitor.side,
  ]);
});

it('says why a file can not be applied, and goes on showing the streams', async () => {
  const write = vi.spyOn(fakeBridge.fs, 'writeFileContent').mockImplementation(() => {
    throw new Error('ENOSPC: no space left on device');
  });
  await applyAudioInterface(monitor, '/car.json');
  write.mockRestore();
  expect(takeNotices()).toMatchObject([{ message: 'Audio Interfaces not applied - ENOSPC: no space left on device' }]);
  expect(hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY')).toEqual([]);
  expect(audioStore.getState().awaitsInterface).toEqual({});
});

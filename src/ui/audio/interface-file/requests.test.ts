import { beforeEach, expect, it } from 'vitest';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { resetAudio } from '~/ui/audio/streams.fake';
import { fakeBridge, files, hub } from '~/ui/bridge/bridge.fake';
import { updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { applyAudioInterface } from './requests';

beforeEach(() => {
  resetAudio();
  const name = 'com.quellon.vexa.analyzer.audioInterface_v2';
  const recording = { Location: '/takes/doors.wav', Streams: [{ StreamId: 1, Direction: 'DOWN', Channel: 0 }] };
  const sinks = { 'Output/Sink': { FileSave: recording } };
  files.set('/car.json', JSON.stringify({ $id: name, schema: { name, version: [2] }, ...sinks }));
});

it.each([
  { sources: 'nothing' },
  { sources: 'null', part: { 'Input/Source': null } },
  { sources: 'members that are null', part: { 'Input/Source': { Line: null, Tone: [] } }, isBoth: true },
])('applies a file that has $sources for the sources from the panel of both sides', async ({ part, isBoth }) => {
  files.set('/car.json', JSON.stringify({ ...part, ...JSON.parse(files.get('/car.json')!) }));
  await applyAudioInterface({ id: FunctionId.Emulator1, side: AudioFunctionType.SinkAndSource }, '/car.json');
  expect(hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY').map(([, , side]) => side)).toEqual([
    isBoth ? AudioFunctionType.SinkAndSource : AudioFunctionType.SinkAudioData,
  ]);
});

it('replaces no file of the project by the results', async () => {
  const folder = fakeBridge.userDirectory;
  const names = { sinkAudioInterfaceFileLocation: 'Car-output.json', regsFileLocation: `${folder}/car-output-2.json` };
  updateEmulatorSettings(FunctionId.Emulator2, { projectBasePath: folder, ...names });
  files.set(`${folder}/car-output-2.json`, 'registers');
  await applyAudioInterface({ id: FunctionId.BusMonitor, side: AudioFunctionType.SinkAudioData }, '/car.json');
  const [request] = hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY');
  expect(request?.at(-1)).toBe(`${folder}/car-output-3.json`);
  expect(files.get(`${folder}/car-output-2.json`)).toBe('registers');
});

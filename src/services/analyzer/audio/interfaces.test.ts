/*
 * Applies, stops and saves audio interfaces through a fake hub, with the SDK's answers set for
 * each case, and checks what is sent to the clients. `answer` insists on a single message to
 * everybody, so stray ones fail the tests that use it, and a second request in the same test needs
 * `hub.sent` emptied first. One test looks at the progress events of a playing file instead, to
 * see whether an apply leaves it watched.
 */
import { resolve } from 'node:path';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type AnalyzerSdk, simulationControls as controls } from '~/platform/sdk';
import { answerAll, callsOf, emulatorBench, pass } from '~/services/analyzer/emulator/bench.fake';
import { AudioFunctionType, FunctionId, PersonalityModule } from '~/shared/enums';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { hub, send, connect } = emulatorBench();
const { SinkAudioData, SourceAudioData, SinkAndSource } = AudioFunctionType;
const { BusMonitor, Emulator1 } = FunctionId;
const { PM1 } = PersonalityModule;

/**
 * Every section is there but holds nothing. Applied for one direction, this counts as an empty
 * interface.
 */
const emptySink = { Line: {}, SPDIF: {}, USB: {}, FileSave: {} };
const emptySource = { Line: {}, SPDIF: {}, USB: {}, FileStream: {}, Tone: [], Loopback: [] };
/**
 * The levels of an emulator of which neither side could be read: one empty entry each for input
 * and output.
 */
const noLevels = { streams: [{ stream: [] }, { stream: [] }], dbs: [] };

beforeEach(() => {
  // An answer without streams, so the monitor's levels can be read but come out as empty lists.
  controls.answer('vexaa2_sdk_monitor_audio_level', { sessionID: 1 });
});

/** What everybody gets, and nothing else. */
function answer() {
  // With nothing sent, taking the first message apart throws, so a missing answer fails here too.
  const [[to, key, answer], ...others] = hub.sent as [string, string, Record<string, unknown>][];
  expect([to, others]).toEqual(['all', []]);
  return [key.replace('VEXA_ANALYZER_AUDIO_INTERFACE_', ''), answer];
}

describe('an apply', () => {
  const apply = (id: FunctionId, audioFunctionId: AudioFunctionType) =>
    send('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY', id, PM1, audioFunctionId, '/in.json', '/out.json');

  // A row with `applied` expects APPLIED, one with only `rc` expects NOT_APPLIED. The code alone
  // doesn't decide: 515 with a tone in the interface is applied, 515 with `{}` is not. A code may
  // come as text, so '515' is answered as 515. Without a code, or with JSON that can't be parsed,
  // the answer is 1; without an interface for a single direction, the SDK's own code goes out,
  // here 14.
  it.each<{ what: string; id: FunctionId; direction: AudioFunctionType; sdk: unknown; applied?: object; rc?: number }>([
    {
      what: 'nothing set up',
      id: BusMonitor,
      direction: SinkAudioData,
      sdk: { rc: 0, AudioInterfaces: JSON.stringify(emptySink) },
      applied: { rc: 0, audioInterface: emptySink, isAudioInterfaceEmpty: true, audioLevels: { streams: [], dbs: [] } },
    },
    {
      what: 'a part applied',
      id: Emulator1,
      direction: SourceAudioData,
      sdk: { rc: '515', AudioInterfaces: JSON.stringify({ ...emptySource, Tone: [{}] }) },
      applied: { rc: 515, isAudioInterfaceEmpty: false, audioLevels: noLevels },
    },
    {
      what: 'nothing applied',
      id: Emulator1,
      direction: SourceAudioData,
      sdk: { rc: 515, AudioInterfaces: '{}' },
      rc: 515,
    },
    {
      what: 'both directions missing',
      id: Emulator1,
      direction: SinkAndSource,
      sdk: { rc: 0 },
      applied: { rc: 0, audioInterface: { sink: {}, source: {} }, isAudioInterfaceEmpty: true },
    },
    {
      what: 'one direction missing',
      id: Emulator1,
      direction: SinkAndSource,
      sdk: { rc: 0, 'Output/Sink': { 'Output/Sink': JSON.stringify(emptySink) } },
      applied: { rc: 0, audioInterface: { sink: emptySink, source: {} }, isAudioInterfaceEmpty: false },
    },
    {
      what: 'files named from the running folder',
      id: Emulator1,
      direction: SinkAndSource,
      sdk: {
        rc: 0,
        'Output/Sink': { 'Output/Sink': '{"FileSave":{"Location":"take.wav"}}' },
        'Input/Source': { 'Input/Source': '{"FileStream":{"Location":"song.wav"}}' },
      },
      applied: {
        audioInterface: {
          sink: { FileSave: { Location: resolve('take.wav') } },
          source: { FileStream: { Location: resolve('song.wav') } },
        },
      },
    },
    { what: 'no code', id: BusMonitor, direction: SinkAudioData, sdk: { AudioInterfaces: '{}' }, rc: 1 },
    { what: 'no interface', id: BusMonitor, direction: SinkAudioData, sdk: { rc: 14 }, rc: 14 },
    {
      what: 'a broken interface',
      id: BusMonitor,
      direction: SinkAudioData,
      sdk: { rc: 0, AudioInterfaces: '{' },
      rc: 1,
    },
  ])('with $what is answered with it', async ({ id, direction, sdk, applied, rc }) => {
    const call = `vexaa2_sdk_${id === BusMonitor ? 'monitor' : 'emulator'}_audio_interfaces_apply` as const;
    controls.answer(call, sdk);
    await apply(id, direction);
    // The monitor's call takes no direction; an emulator's gets it right after the module.
    expect(callsOf(call)).toEqual([[PM1, ...(id === BusMonitor ? [] : [direction]), '/in.json', '/out.json']]);
    const request = { id, audioFunctionId: direction };
    // Rows name only the fields they care about, so a success is compared in part. A failure is
    // compared as a whole.
    if (applied) expect(answer()).toEqual(['APPLIED', expect.objectContaining({ ...request, ...applied })]);
    else {
      const nothing = { audioLevels: {}, isAudioInterfaceEmpty: true };
      expect(answer()).toEqual(['NOT_APPLIED', { rc, ...request, ...nothing, outFilename: '/out.json' }]);
    }
  });

  it('has its files watched, and those of the old interface where it is refused', async () => {
    const source = { ...emptySource, FileStream: { Location: '/a.wav' } };
    answerAll({
      vexaa2_sdk_emulator_audio_interfaces_apply: { rc: 0, AudioInterfaces: JSON.stringify(source) },
      vexaa2_sdk_emulator_audio_file_in_status: { state: 'playing', elapsedSeconds: 1, durationSeconds: 2 },
    });
    // Connected first, since this test depends on the polling of a running emulator.
    await connect();
    await apply(Emulator1, SourceAudioData);
    // The interface names a file and the status says it is playing, so progress has to show up
    // within this time.
    await pass(110);
    expect(hub.of('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE')).not.toEqual([]);

    // A refused apply leaves the old interface in force. Its file plays on, so the watch that was
    // suspended for the apply must be resumed.
    controls.refuse('vexaa2_sdk_emulator_audio_interfaces_apply', 8);
    await apply(Emulator1, SourceAudioData);
    // Emptied after the apply, so that only progress reported from here on counts.
    hub.sent.length = 0;
    await pass(110);
    expect(hub.of('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE')).not.toEqual([]);

    // The new source names no file, while the simulated status still says 'playing'. Silence
    // afterwards therefore shows that the watch is off, not that the file has ended.
    controls.answer('vexaa2_sdk_emulator_audio_interfaces_apply', {
      rc: 0,
      AudioInterfaces: JSON.stringify(emptySource),
    });
    await apply(Emulator1, SourceAudioData);
    hub.sent.length = 0;
    await pass(110);
    expect(hub.of('VEXA_ANALYZER_FILE_STREAM_FRAMES_PERCENTAGE')).toEqual([]);
  });
});

// For the monitor, NOT_STOPPED takes both a failed stop and refused levels; if either goes well,
// the answer is STOPPED. An emulator with the same two failures is still STOPPED, with empty
// levels.
it.each<{ id: FunctionId; status: number; levels: 'read' | 'refused'; key: string; audioLevels?: object }>([
  { id: BusMonitor, status: 7, levels: 'read', key: 'STOPPED', audioLevels: { streams: [], dbs: [] } },
  { id: BusMonitor, status: 0, levels: 'refused', key: 'STOPPED', audioLevels: {} },
  { id: BusMonitor, status: 7, levels: 'refused', key: 'NOT_STOPPED' },
  { id: Emulator1, status: 7, levels: 'refused', key: 'STOPPED', audioLevels: {} },
])('a stop of $id with status $status and levels $levels is $key', async (one) => {
  const { id, status, levels, key, audioLevels } = one;
  const owner = id === BusMonitor ? 'monitor' : 'emulator';
  if (status === 0) controls.answer(`vexaa2_sdk_${owner}_audio_interfaces_stop`, undefined);
  else controls.fail(`vexaa2_sdk_${owner}_audio_interfaces_stop`, status);
  if (levels === 'refused') controls.refuse(`vexaa2_sdk_${owner}_audio_level`, 8);
  await send('VEXA_ANALYZER_AUDIO_INTERFACE_STOP', id, PM1, SinkAudioData);
  const request = { id, audioFunctionId: SinkAudioData };
  // The status goes out under either key, so the first row is STOPPED with `rc` 7. Only
  // NOT_STOPPED comes without levels.
  expect(answer()).toEqual([key, { rc: status, ...request, ...(audioLevels && { audioLevels }) }]);
});

// The monitor's call gets only the first file, though the request names both; the emulator's gets
// the two.
it.each<{ id: FunctionId; call: keyof AnalyzerSdk; args: unknown[] }>([
  { id: BusMonitor, call: 'vexaa2_sdk_monitor_audio_interfaces_save', args: [PM1, '/in.json'] },
  { id: Emulator1, call: 'vexaa2_sdk_emulator_audio_interfaces_save', args: [PM1, 2, '/in.json', '/out.json'] },
])('$call gets its files', async ({ id, call, args }) => {
  const save = () =>
    send('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', id, PM1, SinkAndSource, '/in.json', '/out.json', 'out.json');
  controls.answer(call, undefined);
  await save();
  expect(callsOf(call)).toEqual([args]);
  const request = { id, audioFunctionId: SinkAndSource, outFilename: '/out.json' };
  expect(answer()).toEqual(['SAVED', { rc: 0, ...request, userPath: 'out.json' }]);

  // Without this the message of the first save would still be in the list, and `answer` would fail
  // on two.
  hub.sent.length = 0;
  controls.fail(call, 14);
  await save();
  // `userPath` comes back only with a success; a failure names just the output file.
  expect(answer()).toEqual(['NOT_SAVED', { rc: 14, ...request }]);
});

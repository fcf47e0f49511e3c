/*
 * Sends audio file requests through a fake hub to simulated SDK calls, and checks both the calls
 * that were made and the answer that went out. Recordings of the monitor and an emulator come
 * first, then playbacks of WAV headers written to a temporary folder. The tests share the hub's
 * list of sent messages and the list of SDK calls, so a test that measures one step empties the
 * list before it.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { answerAll, callsOf, emulatorBench, pass } from '~/services/analyzer/emulator/bench.fake';
import type { AudioSelectedStreamInfo, AudioStreamFileInfo } from '~/shared/audio';
import { AudioFunctionType, FunctionId, PersonalityModule, PortAudioFileType } from '~/shared/enums';

vi.mock('~/services/analyzer/takes', () => import('~/services/analyzer/takes.fake'));

const { hub, send, connect, disconnect } = emulatorBench();
const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const { BusMonitor, Emulator1 } = FunctionId;
const { PM1 } = PersonalityModule;
const SOON = { timeout: 15_000 };

const stream = (streamHandle: number, channel: number, isChecked = true) =>
  ({ streamHandle, channel, isChecked }) as AudioSelectedStreamInfo;
/**
 * Stream 11 is unticked, so the SDK is expected to get the handles 10, 12 and 13. The channels 5
 * and -1 are there for the playback, which has to replace them.
 */
const streams = [stream(10, 1), stream(11, 1, false), stream(12, 5), stream(13, -1)];

function control(id: FunctionId, audioFunctionId: AudioFunctionType, file: Partial<AudioStreamFileInfo>) {
  // `file` is spread last, so a case can override the defaults, even with `enable: undefined`.
  const fileStream = { sampleRate: 48000, enable: true, selectedStreams: streams, ...file } as AudioStreamFileInfo;
  return send('VEXA_ANALYZER_AUDIO_DATA_CONTROL', id, PM1, audioFunctionId, fileStream);
}

type Answer = [to: string, key: string, { rc: number | { fileControl: number }; fileStream?: AudioStreamFileInfo }];

/** An emulator tells of other things too while a file is read. */
const findAnswer = () => (hub.sent as Answer[]).find(([, key]) => key.includes('DATA_CONTROL'));

/** The answer, without what it repeats of the request. Everybody hears what runs, only the sender what is refused. */
function outcome() {
  const [to, key, answer] = findAnswer()!;
  // Emptied once the answer is taken; otherwise `findAnswer` would find this one again after the
  // next request.
  hub.sent.length = 0;
  // An object as `rc` means that the request went through, and then the answer repeats the file
  // with all its streams, the unticked one too. A plain number is a failure and comes without the
  // file.
  expect(answer.fileStream?.selectedStreams).toEqual(typeof answer.rc === 'object' ? streams : undefined);
  expect(to).toBe(typeof answer.rc === 'object' ? 'all' : 'sender');
  return [key.replace('VEXA_ANALYZER_AUDIO_', '').replace('DATA_CONTROL_', ''), answer.rc];
}

describe('a recording', () => {
  const { RAW, WAV, CSV } = PortAudioFileType;
  // Only the last ending counts, and its case doesn't: `/take1.WAV` is WAV, while `/take1.wav.bak`
  // falls back to RAW, just like a name without an ending.
  it.each([
    { name: '/take1.WAV', fileType: WAV },
    { name: '/take1.dat', fileType: CSV },
    { name: '/take1.csv', fileType: CSV },
    { name: '/take1.wav.bak', fileType: RAW },
    { name: '/take1', fileType: RAW },
  ])('to $name takes the form of its name', async ({ name, fileType }) => {
    controls.answer('vexaa2_sdk_monitor_audio_file_out_start', undefined);
    await control(BusMonitor, SourceAudioData, { fileStreamName: name });
    expect(callsOf('vexaa2_sdk_monitor_audio_file_out_start')).toEqual([
      [PM1, { fileName: name, fileType, sampleRate: 48000 }, { numStreams: 3, stream: [10, 12, 13] }],
    ]);
    expect(outcome()).toEqual(['SOURCE_STARTED', { rtn: 0, fileControl: 0 }]);
  });

  it('of the monitor needs to know the sample rate', async () => {
    await control(BusMonitor, SinkAudioData, { fileStreamName: '/a.wav', sampleRate: 0 });
    expect(outcome()).toEqual(['SINK_NOT_STARTED', 524]);
    // The rate is checked before the SDK is asked, so no call at all may show up here.
    expect(controls.calls).toEqual([]);
  });

  it('of an emulator is watched from its start to its stop, unless that is refused', async () => {
    answerAll({
      vexaa2_sdk_emulator_audio_file_out_start: undefined,
      vexaa2_sdk_emulator_audio_file_out_status: { active: 1 },
    });
    // Counts the status calls made during one `pass(300)`. Clearing the calls first keeps earlier
    // polling out of the count.
    const looks = async () => {
      controls.calls.length = 0;
      await pass(300);
      return callsOf('vexaa2_sdk_emulator_audio_file_out_status').length;
    };
    await connect();
    hub.sent.length = 0;
    // A connected emulator alone isn't polled for a recording; the counts after the start would
    // prove nothing without this zero.
    expect(await looks()).toBe(0);
    hub.sent.length = 0;
    await control(Emulator1, SinkAudioData, { fileStreamName: '/a.wav' });
    expect(outcome()).toEqual(['SINK_STARTED', { rtn: 0, fileControl: 0 }]);
    expect(await looks()).toBeGreaterThan(1);

    hub.sent.length = 0;
    // After a refusal the recording goes on, so the watch that was suspended for the stop has to
    // be running again.
    controls.refuse('vexaa2_sdk_emulator_audio_file_out_stop', 8);
    await control(Emulator1, SinkAudioData, { enable: false });
    expect(outcome()).toEqual(['SINK_NOT_STARTED', 8]);
    expect(await looks()).toBeGreaterThan(1);

    hub.sent.length = 0;
    // A stop that fails without being refused gives the same kind of answer, but the watch stays
    // off.
    controls.fail('vexaa2_sdk_emulator_audio_file_out_stop', 3);
    await control(Emulator1, SinkAudioData, { enable: false });
    expect(outcome()).toEqual(['SINK_NOT_STARTED', 3]);
    expect(await looks()).toBe(0);
  });
});

describe('a playback', () => {
  let path: string;
  beforeEach(() => {
    path = join(mkdtempSync(join(tmpdir(), 'wav-')), 'a.wav');
  });
  // The file has a temporary folder of its own, so removing the parent takes everything along, and
  // it works even where no file was written.
  afterEach(() => rmSync(join(path, '..'), { recursive: true }));

  // Only the 44 bytes of a header, without samples. The fields set are the size of the format
  // chunk (16), the format, two channels, the sample rate and 16 bits per sample; the rest stays
  // zero. The two channels decide which streams keep theirs in the tests below.
  function writeWav(sampleRate: number, format = 1) {
    const header = Buffer.alloc(44);
    header.write('RIFF');
    header.write('WAVEfmt ', 8);
    header.writeUInt32LE(16, 16);
    header.writeUInt16LE(format, 20);
    header.writeUInt16LE(2, 22);
    header.writeUInt32LE(sampleRate, 24);
    header.writeUInt16LE(16, 34);
    writeFileSync(path, header);
  }
  const play = async () => {
    await control(Emulator1, SourceAudioData, { fileStreamName: path, repeat: true });
    await vi.waitFor(() => expect(findAnswer()).toBeDefined(), SOON); // the file is read
    return outcome();
  };

  it('gives streams their channel, or the first when they name none that the file has', async () => {
    writeWav(48000);
    const sdkResponse = { logLevel: 2, message: 'converted' };
    controls.answer('vexaa2_sdk_emulator_audio_file_in_wav_start', sdkResponse);
    expect(await play()).toEqual(['SOURCE_STARTED', { rc: 0, sdkResponse, fileControl: 0 }]);
    // The file has the channels 0 and 1. Stream 10 asks for 1 and keeps it; stream 12 asks for 5
    // and stream 13 for -1, so both get 0.
    const stream = [
      { streamId: 10, channelId: 1 },
      { streamId: 12, channelId: 0 },
      { streamId: 13, channelId: 0 },
    ];
    const playback = { filePath: path, audioControl: { numStreams: 3, stream } };
    // The last argument is the `repeat: true` of the request, sent as 1.
    expect(callsOf('vexaa2_sdk_emulator_audio_file_in_wav_start')).toEqual([[PM1, playback, 1]]);
  });

  it('that starts only after the stop of its emulator is not looked for in the next run', async () => {
    writeWav(48000);
    answerAll({
      vexaa2_sdk_emulator_audio_file_in_wav_start: undefined,
      vexaa2_sdk_emulator_audio_file_in_status: { state: 'stopped', elapsedSeconds: 0, durationSeconds: 0 },
    });
    await connect();
    const answer = controls.hold('vexaa2_sdk_emulator_audio_file_in_wav_start');
    await control(Emulator1, SourceAudioData, { fileStreamName: path });
    // The disconnect has to come while the SDK is still starting the file. Without this wait it
    // could come while the header is being read.
    await vi.waitFor(() => expect(answer.waiting).toBe(1), SOON);
    await disconnect();
    // The start now succeeds for a run that is over. The watch it would begin must not carry over
    // into the connection made next.
    answer.release();
    await connect();
    await pass(200);
    expect(callsOf('vexaa2_sdk_emulator_audio_file_in_status')).toEqual([]);
  });

  it('that takes its time to stop is reported once', async () => {
    writeWav(48000);
    const status = { state: 'playing', elapsedSeconds: 1, durationSeconds: 2 };
    answerAll({
      vexaa2_sdk_emulator_audio_file_in_wav_start: undefined,
      vexaa2_sdk_emulator_audio_file_in_status: status,
      vexaa2_sdk_emulator_audio_file_in_stop: undefined,
    });
    await connect();
    hub.sent.length = 0;
    await play();
    // The file counts as stopped while the stop itself is still held back. A poll in that time
    // would take this for an end by itself, so the watch must already be off when the stop is
    // sent.
    answerAll({ vexaa2_sdk_emulator_audio_file_in_status: { ...status, state: 'stopped' } });
    const answer = controls.hold('vexaa2_sdk_emulator_audio_file_in_stop');
    await control(Emulator1, SourceAudioData, { enable: false });
    await pass(200);
    answer.release();
    await pass(200);
    // The list must match in length, so a second report of the same end would fail here.
    expect(hub.of('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED')).toMatchObject([
      ['all', expect.anything(), { rc: { rc: 0, fileControl: 1 } }],
    ]);
  });

  it.each([
    { what: 'at 44.1 kHz', write: () => writeWav(44100) },
    { what: 'in a compressed format', write: () => writeWav(48000, 2) },
    { what: 'that is missing', write: () => {} },
  ])('refuses a file $what', async ({ write }) => {
    write();
    expect(await play()).toEqual(['SOURCE_NOT_STARTED', 1]);
    // All three files are turned down while the header is read, before any call to the SDK.
    expect(controls.calls).toEqual([]);
  });

  it('needs to know whether to start or to stop', async () => {
    // A playback compares `enable` with true and false, so a missing value is neither and gives
    // the code 1.
    await control(Emulator1, SourceAudioData, { enable: undefined });
    expect(outcome()).toEqual(['SOURCE_NOT_STARTED', 1]);
    controls.answer('vexaa2_sdk_emulator_audio_file_in_stop', undefined);
    // Nothing was started before. The SDK's answer alone decides that the stop went through, and
    // `fileControl: 1` tells it from a start.
    await control(Emulator1, SourceAudioData, { enable: false });
    expect(outcome()).toEqual(['SOURCE_STARTED', { rc: 0, fileControl: 1 }]);
  });
});

import { readFileSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';
import {
  AnalyzerType,
  AudioDirection,
  AudioFunctionType,
  PersonalityModule,
  PortAudioFileType,
  PowerMode,
} from '~/shared/enums';
import type { AudioRoute, AudioToneInfo } from '~/shared/sdk-records';
import { qn132, testBench } from './bench.fake';

const { STANDARD } = PowerMode;
const { SINK, SOURCE } = AudioDirection;
const { call, ask, connect, file, path, startMain, startMonitor, finishDiscovery } = testBench();

/** Levels tell of the last moment. */
const listen = () => vi.advanceTimersByTime(50);
const slots = async (direction: AudioDirection) =>
  (await ask('vexaa2_sdk_emulator_audio_level', STANDARD, direction)).slots;

async function start() {
  await connect(AnalyzerType.VexaA_10);
  await startMain(qn132);
  finishDiscovery();
  return { sinks: await slots(SINK), sources: await slots(SOURCE) };
}

function tone(streamId: number[], amplitude = -1200): AudioToneInfo {
  const sine = { type: 0, index: 0, amplitude, frequency: 1000 };
  return { numStreams: streamId.length, streamId, numTones: 1, toneId: -1, tone: [sine] };
}

const asSources = (sources: AudioRoute[]) => ({ numRoutes: sources.length, routes: [], sources });
const asSinks = (routes: AudioRoute[]) => ({ numRoutes: routes.length, routes, sources: [] });

describe('sources', () => {
  it('send silence, a tone or a copy, and the monitor hears the same', async () => {
    const { sinks, sources } = await start();
    const [fed, copying, silent] = sources;
    expect(fed!.channelLevelDB).toBe(-120);

    const toneId = await ask('vexaa2_sdk_emulator_tone_start', STANDARD, tone([fed!.id]));
    await ask('vexaa2_sdk_emulator_tone_update', STANDARD, { ...tone([fed!.id], -600), toneId });
    await ask(
      'vexaa2_sdk_emulator_audio_source_start',
      STANDARD,
      3,
      asSources([{ streamId: sinks[1]!.id, channelId: copying!.id }]),
    );
    listen();
    const levels = await slots(SOURCE);
    expect(levels[0]).toMatchObject({ channelLevelDB: -9, streamUsed: { Tone: { TimesUsed: 1, ToneId: [toneId] } } });
    expect(levels[1]).toMatchObject({
      channelLevelDB: (await slots(SINK))[1]!.channelLevelDB,
      streamUsed: { Loopback: { StreamId: [1] } },
    });
    expect(levels[2]).toEqual(silent);

    await startMonitor({ mode: 1 });
    const { dnSlot = [] } = await ask('vexaa2_sdk_monitor_audio_level', PersonalityModule.PM1);
    expect(dnSlot.find(({ id }) => id === fed!.id)?.levelDB).toBe(-9);

    await ask('vexaa2_sdk_emulator_tone_stop', STANDARD, toneId);
    listen();
    expect((await slots(SOURCE))[0]).toEqual(fed);
  });

  it('are silent in a run that began while the one before was still ending', async () => {
    await start();
    const answers: string[] = [];
    const stopping = ask('vexaa2_sdk_emulator_stop', STANDARD).then(() => answers.push('stopped'));
    const starting = startMain(qn132).then(() => answers.push('started'));
    await Promise.all([stopping, starting]);
    finishDiscovery();
    expect(answers).toEqual(['stopped', 'started']);
    expect((await slots(SOURCE))[0]!.channelLevelDB).toBe(-120);
  });

  it('play a WAV file at the level of its samples until it ends', async () => {
    const { sources } = await start();
    const filePath = file('half.wav', '');
    await ask(
      'vexaa2_sdk_emulator_audio_file_out_start',
      STANDARD,
      { fileName: filePath, fileType: PortAudioFileType.WAV, sampleRate: 48_000 },
      { numStreams: 1, stream: [(await slots(SINK))[0]!.id] },
    );
    vi.advanceTimersByTime(2000);
    await ask('vexaa2_sdk_emulator_audio_file_out_stop', STANDARD);

    const play = (repeat: number) =>
      call(
        'vexaa2_sdk_emulator_audio_file_in_wav_start',
        STANDARD,
        { filePath, audioControl: { numStreams: 1, stream: [{ streamId: sources[0]!.id, channelId: 0 }] } },
        repeat,
      );
    expect(await play(0)).toEqual([0]);
    expect(await play(0)).toEqual([514]);
    vi.advanceTimersByTime(500);
    const status = () => ask('vexaa2_sdk_emulator_audio_file_in_status', STANDARD);
    expect(await status()).toEqual({ state: 'playing', elapsedSeconds: 0.5, durationSeconds: 2 });
    const [playing] = await slots(SOURCE);
    expect(playing!.channelLevelDB).toBeGreaterThan(-40);
    expect(playing!.streamUsed.File.Channel).toEqual([0]);

    vi.advanceTimersByTime(1600);
    expect(await status()).toEqual({ state: 'stopped', elapsedSeconds: 2, durationSeconds: 2 });
    expect((await slots(SOURCE))[0]!.channelLevelDB).toBe(-120);
    await ask('vexaa2_sdk_emulator_audio_file_in_stop', STANDARD);

    await play(1);
    vi.advanceTimersByTime(4500);
    expect(await status()).toEqual({ state: 'playing', elapsedSeconds: 0.5, durationSeconds: 2 });
  });

  it('do nothing more once the emulator has stopped', async () => {
    const { sinks, sources } = await start();
    const filePath = 'extras/vxsdk/examples/tones.wav';
    const recording = { fileName: path('late.wav'), fileType: PortAudioFileType.WAV, sampleRate: 48_000 };
    const audioControl = { numStreams: 1, stream: [{ streamId: sources[0]!.id, channelId: 0 }] };
    const { SinkAndSource } = AudioFunctionType;
    const interfaceFile = path('interface.json');
    await ask('vexaa2_sdk_emulator_audio_interfaces_save', STANDARD, SinkAndSource, '', interfaceFile);
    const late = [
      call('vexaa2_sdk_emulator_audio_file_out_start', STANDARD, recording, { numStreams: 1, stream: [sinks[0]!.id] }),
      call('vexaa2_sdk_emulator_audio_file_in_wav_start', STANDARD, { filePath, audioControl }, 1),
      call('vexaa2_sdk_emulator_audio_interfaces_apply', STANDARD, SinkAndSource, interfaceFile, path('result.json')),
    ];
    await ask('vexaa2_sdk_emulator_stop', STANDARD);
    expect(await Promise.all(late)).toEqual([[3], [3], [{ rc: 3 }]]);

    // The node sounds by itself again.
    await startMonitor({ mode: 1 });
    vi.advanceTimersByTime(1_000);
    const { dnSlot } = await ask('vexaa2_sdk_monitor_audio_level', PersonalityModule.PM1);
    expect(dnSlot!.find(({ id }) => id === sources[0]!.id)!.levelDB).toBeGreaterThan(-50);
  });

  it.each([
    { volume: 50, quieterDb: 6 },
    { volume: 10, quieterDb: 20 },
  ])('take what comes in over the line at volume $volume', async ({ volume, quieterDb }) => {
    const { sources } = await start();
    const line = asSources([{ streamId: sources[0]!.id, channelId: 0 }]);
    await ask('vexaa2_sdk_emulator_audio_source_start', STANDARD, 0, line);
    /** Over one swell. */
    const meanDb = async () => {
      let sum = 0;
      for (let tenth = 0; tenth < 60; tenth++) {
        vi.advanceTimersByTime(100);
        sum += (await slots(SOURCE))[0]!.channelLevelDB;
      }
      return sum / 60;
    };
    const beforeDb = await meanDb();
    await ask('vexaa2_sdk_emulator_audio_source_volume', STANDARD, 0, volume);
    expect(beforeDb - (await meanDb())).toBeCloseTo(quieterDb, 0);
  });

  it('do not play what is no WAV file', async () => {
    const { sources } = await start();
    const stream = [{ streamId: sources[0]!.id, channelId: 0 }];
    for (const filePath of [file('text.wav', 'text'), path('missing.wav')]) {
      const playback = { filePath, audioControl: { numStreams: 1, stream } };
      const [code] = await call('vexaa2_sdk_emulator_audio_file_in_wav_start', STANDARD, playback, 0);
      expect(code).toBe(14);
    }
  });
});

describe('sinks', () => {
  it.each([
    { route: 7, rows: [0], code: 512 },
    { route: 0, rows: [], code: 513 },
    { route: 0, rows: [99], code: 515 },
  ])('refuse route $route for the rows $rows', async ({ route, rows, code }) => {
    const { sinks } = await start();
    const routes = rows.map((row) => ({ streamId: sinks[row]?.id ?? -1, channelId: 0 }));
    expect(await call('vexaa2_sdk_emulator_audio_sink_start', STANDARD, route, asSinks(routes))).toEqual([code]);
  });

  it('are recorded by way of USB, on channels that nobody else has', async () => {
    const { sinks } = await start();
    const [first, second, third] = sinks.map(({ id }) => id) as [number, number, number];
    const record = (fileName: string) => ({ fileName, fileType: PortAudioFileType.WAV, sampleRate: 48_000 });
    const { PM1 } = PersonalityModule;
    await startMonitor({ mode: 1 });
    const heard = { numStreams: 1, stream: [first] };
    await ask('vexaa2_sdk_monitor_audio_file_out_start', PM1, record(path('heard.wav')), heard); // takes channel 0
    await ask('vexaa2_sdk_emulator_audio_sink_start', STANDARD, 2, asSinks([{ streamId: second, channelId: 1 }]));
    const stream = [first, second, third];
    await ask('vexaa2_sdk_emulator_audio_file_out_start', STANDARD, record(path('received.wav')), {
      numStreams: 3,
      stream,
    });
    const channels = async () => (await slots(SINK)).slice(0, 3).map(({ streamUsed }) => streamUsed.USB.Channel);
    expect(await channels()).toEqual([[2], [1], [3]]);
    await ask('vexaa2_sdk_emulator_audio_file_out_stop', STANDARD);
    expect(await channels()).toEqual([[], [1], []]);
  });

  it('report a recording that could not be written', async () => {
    const { sinks } = await start();
    const recording = { fileName: path('no/such/folder.wav'), fileType: PortAudioFileType.WAV, sampleRate: 48_000 };
    const streams = { numStreams: 1, stream: [sinks[0]!.id] };
    const [code] = await call('vexaa2_sdk_emulator_audio_file_out_start', STANDARD, recording, streams);
    expect(code).toBe(1);
    expect(await ask('vexaa2_sdk_emulator_audio_file_out_status', STANDARD)).toEqual({ active: 0 });
  });
});

describe('interface files', () => {
  const { SinkAndSource, SourceAudioData } = AudioFunctionType;

  it('bring back everything that they were saved from', async () => {
    const { sinks, sources } = await start();
    await ask('vexaa2_sdk_emulator_audio_sink_start', STANDARD, 0, asSinks([{ streamId: sinks[0]!.id, channelId: 1 }]));
    await ask('vexaa2_sdk_emulator_audio_sink_volume', STANDARD, 0, 60);
    await ask('vexaa2_sdk_emulator_tone_start', STANDARD, tone([sources[0]!.id]));
    await ask(
      'vexaa2_sdk_emulator_audio_source_start',
      STANDARD,
      3,
      asSources([{ streamId: sinks[0]!.id, channelId: sources[1]!.id }]),
    );
    const before = [await slots(SINK), await slots(SOURCE)];
    await ask('vexaa2_sdk_emulator_audio_interfaces_save', STANDARD, SinkAndSource, '', path('audio.json'));
    await ask('vexaa2_sdk_emulator_audio_interfaces_stop', STANDARD, SinkAndSource);
    expect((await slots(SINK))[0]).toEqual(sinks[0]);

    const apply = (directions: AudioFunctionType) =>
      call('vexaa2_sdk_emulator_audio_interfaces_apply', STANDARD, directions, path('audio.json'), path('result.json'));
    const [both] = await apply(SinkAndSource);
    expect([await slots(SINK), await slots(SOURCE)]).toEqual(before);
    expect(both.rc).toBe(0);
    const sink = 'Output/Sink' in both && JSON.parse(both['Output/Sink']!['Output/Sink']);
    expect(sink).toEqual({
      Line: { Streams: [{ StreamInfo: { StreamId: 0 }, ChannelList: [1] }], Volume: 60 },
      SPDIF: {},
      USB: {},
      FileSave: {},
    });
    expect(JSON.parse(readFileSync(path('result.json'), 'utf8'))).toMatchObject({ 'Output/Sink': sink });

    const [one] = await apply(SourceAudioData);
    expect('AudioInterfaces' in one && JSON.parse(one.AudioInterfaces!)).toMatchObject({
      Tone: [{ ToneType: 'Sine', Gain: -1200, Freq: 1000, ToneId: 1, StreamInfo: [{ StreamId: 0 }] }],
      Loopback: [{ From: { StreamId: 0 }, To: { StreamId: 1 } }],
    });
  });

  it('apply as far as they can and say what is missing', async () => {
    const { sources } = await start();
    const interfaceFile = file('audio.json', {
      schema: { name: 'com.quellon.vexa.analyzer.audioInterface_v2', version: [2] },
      'Input/Source': {
        Tone: [{ ToneType: 'Pink Noise', Gain: -300, StreamInfo: [{ StreamId: 0 }, { StreamId: 99 }] }],
        FileStream: { Streams: [{ StreamId: 1, Channel: 0 }], Location: path('missing.wav') },
      },
    });
    const [answer] = await call(
      'vexaa2_sdk_emulator_audio_interfaces_apply',
      STANDARD,
      SinkAndSource,
      interfaceFile,
      path('result.json'),
    );
    expect(answer.rc).toBe(14);
    listen();
    expect((await slots(SOURCE)).slice(0, 2).map(({ channelLevelDB }) => Math.round(channelLevelDB))).toEqual([
      -15, -120,
    ]);
    expect((await slots(SOURCE))[2]).toEqual(sources[2]);
  });

  const schema = { name: 'com.quellon.vexa.analyzer.audioInterface_v2', version: [2] };
  it.each([
    { content: {} },
    { content: { schema, 'Output/Sink': { Line: { Streams: 'all' } } } },
    { content: { schema, 'Input/Source': { USB: { Streams: [{ StreamInfo: { StreamId: 0 }, ChannelList: 1 }] } } } },
    { content: { schema, 'Input/Source': { Loopback: [null] } } },
    { content: { schema }, result: 'no-folder/result.json', rc: 1 },
  ])('leave all that runs alone when they can not be applied: $content $result', async (one) => {
    const { content, result = 'result.json', rc = 522 } = one;
    const { sources } = await start();
    await ask('vexaa2_sdk_emulator_tone_start', STANDARD, tone([sources[0]!.id]));
    const before = await slots(SOURCE);
    const [refused] = await call(
      'vexaa2_sdk_emulator_audio_interfaces_apply',
      STANDARD,
      SinkAndSource,
      file('damaged.json', content),
      path(result),
    );
    expect(refused).toEqual({ rc });
    expect(await slots(SOURCE)).toEqual(before);
  });
});

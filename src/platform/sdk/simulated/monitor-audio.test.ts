import { readFileSync, writeFileSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';
import { AnalyzerType, PersonalityModule, PortAudioFileType } from '~/shared/enums';
import { testBench } from './bench.fake';

const { PM1 } = PersonalityModule;
const { call, ask, connect, path, file, startMonitor } = testBench();

describe('audio of the monitor', () => {
  const routes = (...pairs: [streamId: number, channelId: number][]) => ({
    numRoutes: pairs.length,
    routes: pairs.map(([streamId, channelId]) => ({ streamId, channelId })),
    sources: [],
  });
  async function usage(handle: number) {
    const { dnSlot = [], upSlot = [] } = await ask('vexaa2_sdk_monitor_audio_level', PM1);
    return [...dnSlot, ...upSlot].find(({ id }) => id === handle)!.streamUsed;
  }

  it('brings a saved setup back', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    await ask('vexaa2_sdk_monitor_audio_sink_start', PM1, 0, routes([1, 0], [8, 1]));
    await ask('vexaa2_sdk_monitor_audio_sink_volume', PM1, 0, 60);
    const [saved, result] = [path('saved.json'), path('result.json')];
    await ask('vexaa2_sdk_monitor_audio_interfaces_save', PM1, saved);
    const sources = { Line: {}, Tone: [{ ToneType: 'Sine' }] };
    writeFileSync(saved, JSON.stringify({ ...JSON.parse(readFileSync(saved, 'utf8')), 'Input/Source': sources }));
    await ask('vexaa2_sdk_monitor_audio_interfaces_save', PM1, saved);
    expect(JSON.parse(readFileSync(saved, 'utf8'))['Input/Source']).toEqual(sources); // it belongs to an emulator

    await ask('vexaa2_sdk_monitor_audio_interfaces_stop', PM1);
    expect((await usage(8)).Line.TimesUsed).toBe(0);
    const [{ rc, AudioInterfaces }] = await call('vexaa2_sdk_monitor_audio_interfaces_apply', PM1, saved, result);
    expect(rc).toBe(0);
    expect(JSON.parse(AudioInterfaces!)).toEqual({
      Line: {
        Streams: [
          { StreamInfo: { StreamId: 0, Direction: 'DOWN' }, ChannelList: [0] },
          { StreamInfo: { StreamId: 1, Direction: 'UP' }, ChannelList: [1] },
        ],
        Volume: 60,
      },
      SPDIF: {},
      USB: {},
      FileSave: {},
    });
    expect((await usage(8)).Line).toEqual({ TotalTimesUsed: 1, TimesUsed: 1, Channel: [1] });
  });

  it('reports streams of an interface that are not on the bus', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    const streams = [{ StreamInfo: { StreamId: 99, Direction: 'UP' }, ChannelList: [0] }];
    const written = {
      $id: 'com.quellon.vexa.analyzer.audioInterface_v2',
      schema: '2',
      'Output/Sink': { USB: { Streams: streams } },
    };
    const interfaceFile = file('interface.json', written);
    const [answer] = await call('vexaa2_sdk_monitor_audio_interfaces_apply', PM1, interfaceFile, path('result.json'));
    expect(answer).toEqual({
      rc: 515,
      AudioInterfaces: JSON.stringify({ Line: {}, SPDIF: {}, USB: {}, FileSave: {} }),
    });
  });

  it('keeps the routes of an interface whose recording has no place', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    await ask('vexaa2_sdk_monitor_audio_sink_start', PM1, 0, routes([1, 0]));
    const saved = path('saved.json');
    await ask('vexaa2_sdk_monitor_audio_interfaces_save', PM1, saved);
    const interfaces = JSON.parse(readFileSync(saved, 'utf8'));
    interfaces['Output/Sink'].FileSave = {
      Streams: [{ StreamId: 0, Direction: 'DOWN', Channel: 0 }],
      Location: path('no-folder/recording.wav'),
    };
    const interfaceFile = file('interface.json', interfaces);
    const [answer] = await call('vexaa2_sdk_monitor_audio_interfaces_apply', PM1, interfaceFile, path('result.json'));
    expect(answer.rc).toBe(14);
    expect(JSON.parse(answer.AudioInterfaces!)).toMatchObject({ Line: { Volume: 100 }, FileSave: {} });
    expect((await usage(1)).Line.TimesUsed).toBe(1);
  });

  it('keeps all as it was when the result of an interface has no place', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    const saved = path('saved.json');
    await ask('vexaa2_sdk_monitor_audio_interfaces_save', PM1, saved);
    await ask('vexaa2_sdk_monitor_audio_sink_start', PM1, 0, routes([1, 0]));
    await call('vexaa2_sdk_monitor_audio_interfaces_apply', PM1, saved, path('no-folder/result.json'));
    expect((await usage(1)).Line.TimesUsed).toBe(1);
  });

  it('records nothing when the monitor stops before the file is open', async () => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    const recording = { fileName: path('late.wav'), fileType: PortAudioFileType.WAV, sampleRate: 48_000 };
    const starting = call('vexaa2_sdk_monitor_audio_file_out_start', PM1, recording, { numStreams: 1, stream: [1] });
    await ask('vexaa2_sdk_monitor_stop', PM1);
    expect(await starting).toEqual([3]);
    expect(await ask('vexaa2_sdk_monitor_audio_file_out_status', PM1)).toEqual({ active: 0 });
  });

  it.each([
    { fileType: PortAudioFileType.WAV, bytes: 44 + 4_800 * 4 },
    { fileType: PortAudioFileType.RAW, bytes: 4_800 * 4 },
    { fileType: PortAudioFileType.CSV, lines: 1 + 4_800 },
  ])('records a tenth of a second as file type $fileType', async ({ fileType, bytes, lines }) => {
    await connect(AnalyzerType.VexaA_10);
    await startMonitor();
    const fileName = path('recording');
    const recording = { fileName, fileType, sampleRate: 48_000 };
    await ask('vexaa2_sdk_monitor_audio_file_out_start', PM1, recording, { numStreams: 2, stream: [1, 7] });
    expect((await usage(7)).File.Channel).toEqual([1]);
    vi.advanceTimersByTime(100);
    expect(await ask('vexaa2_sdk_monitor_audio_file_out_status', PM1)).toEqual({ active: 1 });
    await ask('vexaa2_sdk_monitor_audio_file_out_stop', PM1);

    const written = readFileSync(fileName);
    if (bytes) expect(written).toHaveLength(bytes);
    else expect(written.toString().trimEnd().split('\n')).toHaveLength(lines!);
    if (fileType === PortAudioFileType.WAV) {
      expect([written.readUInt32LE(4), written.readUInt16LE(22), written.readUInt32LE(40)]).toEqual([
        bytes! - 8,
        2,
        bytes! - 44,
      ]);
    }
    expect((await usage(7)).File.TimesUsed).toBe(0);
  });
});

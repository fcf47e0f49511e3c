import { readFileSync, statSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { expect, it, vi } from 'vitest';
import { AnalyzerType, PersonalityModule, PortAudioFileType, PowerMode } from '~/shared/enums';
import type { AudioRoute } from '~/shared/sdk-records';
import { qn201, testBench } from './bench.fake';
import { pinkNoise } from './signal';

const { PM2 } = PersonalityModule;
const { STANDARD } = PowerMode;
const { ask, connect, file, path, startMain, startMonitor } = testBench();

const SAMPLE_RATE = 48_000;
const HEADER_BYTES = 44;
const STEP_MS = 250;
const LISTENED_MS = 50;
const LINE = 0;
const LOOPBACK = 3;

it('records what the levels say, whatever is changed meanwhile, and while the network fails', async () => {
  await connect(AnalyzerType.VexaA_20);
  const network = file('network.json', {
    schema: { name: 'com.quellon.vexa.analyzer.networkDefinition', version: [0, 4] },
    nodes: [{ name: 'Main' }, { name: 'Sub' }],
    streams: [
      { name: 'Tone', destinations: [0] },
      { name: 'Line', destinations: [0] },
      { name: 'File', destinations: [0] },
      { name: 'Microphone', direction: 'up', source: 0, destinations: [-1] },
    ],
    simulation: { faults: [{ fault: 'Bus drop', startSeconds: 5, lastsSeconds: 1 }] },
  });
  await startMain(qn201, network);
  await startMonitor({ networkFile: network, pm: PM2, mode: 1 });
  const listen = async () => {
    const { dnSlot = [], upSlot = [] } = await ask('vexaa2_sdk_monitor_audio_level', PM2);
    return [...dnSlot, ...upSlot];
  };
  const stream = (await listen()).map(({ id }) => id);
  const [toned, fed, played, microphone] = stream as [number, number, number, number];
  const take = path('take.wav');
  const recording = { fileName: take, fileType: PortAudioFileType.WAV, sampleRate: SAMPLE_RATE };
  await ask('vexaa2_sdk_monitor_audio_file_out_start', PM2, recording, { numStreams: stream.length, stream });

  const feed = (route: number, source: AudioRoute) =>
    ask('vexaa2_sdk_emulator_audio_source_start', STANDARD, route, { numRoutes: 1, routes: [], sources: [source] });
  const setVolume = (volume: number) => ask('vexaa2_sdk_emulator_audio_source_volume', STANDARD, LINE, volume);
  const tone = [{ type: 0, index: 0, amplitude: -1200, frequency: 1000 }];
  const audioControl = { numStreams: 1, stream: [{ streamId: played, channelId: 1 }] };
  const playback = { filePath: 'extras/vxsdk/examples/tones.wav', audioControl };
  const changes: Record<number, () => Promise<unknown>> = {
    1500: () =>
      ask('vexaa2_sdk_emulator_tone_start', STANDARD, {
        numStreams: 1,
        streamId: [toned],
        numTones: 1,
        toneId: -1,
        tone,
      }),
    1750: () => feed(LINE, { streamId: fed, channelId: 0 }),
    2250: () => setVolume(10),
    2500: () => ask('vexaa2_sdk_emulator_audio_file_in_wav_start', STANDARD, playback, 1),
    4000: () => feed(LOOPBACK, { streamId: microphone, channelId: toned }),
    8500: () => setVolume(0),
  };

  const said: number[][] = [];
  for (let atMs = STEP_MS; atMs <= 9_000; atMs += STEP_MS) {
    vi.advanceTimersByTime(STEP_MS);
    said.push((await listen()).map(({ levelDB }) => levelDB!));
    await changes[atMs]?.();
    const bytes = HEADER_BYTES + (atMs / 1000) * SAMPLE_RATE * stream.length * 2;
    for (let tries = 0; tries < 200 && statSync(take).size < bytes; tries++) await pause(10);
  }

  const samples = new Int16Array(new Uint8Array(readFileSync(take).subarray(HEADER_BYTES)).buffer);
  const recorded = said.map((_, step) => {
    const end = ((step + 1) * STEP_MS * SAMPLE_RATE) / 1000;
    const frames = Array.from({ length: (LISTENED_MS * SAMPLE_RATE) / 1000 }, (_, i) => end - 1 - i);
    return stream.map((_, channel) => {
      const power = frames.map((frame) => (samples[frame * stream.length + channel]! / 0x7fff) ** 2);
      return Math.max(-120, 10 * Math.log10(power.reduce((sum, each) => sum + each) / frames.length));
    });
  });
  const off = said.flatMap((levels, step) =>
    levels.map((level, channel) => Math.abs(level - recorded[step]![channel]!)),
  );
  expect(Math.max(...off)).toBeLessThan(0.5); // streams move within the moment that a level tells of

  const at = (ms: number) => said[ms / STEP_MS - 1]!;
  expect(at(2_000)[0]).toBe(-15); // the peaks of a sine lie 3 dB higher
  expect(at(4_500)[0]).toBe(at(4_500)[3]);
  expect(at(5_500)).toEqual([-120, -120, -120, -120]);
  expect([at(2_750)[2], at(3_000)[2]]).toEqual([-9, -21]);
});

it('gives every octave of pink noise the same power, and cuts off hardly a peak', async () => {
  const { rms, samples } = pinkNoise();
  let heard = await samples(0, 2 ** 18, SAMPLE_RATE);
  expect(Math.sqrt(heard.reduce((sum, sample) => sum + sample ** 2, 0) / heard.length)).toBeCloseTo(rms!, 1);
  expect(heard.filter((sample) => Math.abs(sample) === 1).length).toBeLessThan(heard.length / 1000);
  const octaves = Array.from({ length: 7 }, () => {
    const pairs = Array.from({ length: heard.length / 2 }, (_, i) => [heard[2 * i]!, heard[2 * i + 1]!] as const);
    heard = Float64Array.from(pairs, ([one, next]) => (one + next) / 2);
    return 10 * Math.log10(pairs.reduce((sum, [one, next]) => sum + (one - next) ** 2, 0) / pairs.length);
  });
  expect(Math.max(...octaves) - Math.min(...octaves)).toBeLessThan(3); // white noise falls by 3 dB each
});

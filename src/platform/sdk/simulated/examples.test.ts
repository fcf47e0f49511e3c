/*
 * Runs the example files from the extras folder through the simulated SDK, so that an example
 * which no longer fits the simulation fails here. The shared cases run once for each generation,
 * with its own analyzer type, part and folder. Each connects, starts an emulator, usually finishes
 * discovery, and then checks levels, registers or written files. Time is advanced by hand with
 * fake timers.
 */
import { readFileSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';
import { AnalyzerType, AudioDirection, AudioFunctionType, EmulatorType, PeriFileType, PowerMode } from '~/shared/enums';
import { DELAY, getRegisterGroup } from '~/shared/registers/model';
import { PartNumber } from '~/shared/transceivers';
import { qn132, qn201, testBench } from './bench.fake';

const { STANDARD } = PowerMode;
const { SinkAndSource } = AudioFunctionType;
const FOLDER = 'extras/vxsdk/examples';
const { call, ask, connect, file, path, startMain, startSub, finishDiscovery } = testBench();

const generations = [
  { folder: `${FOLDER}/first-generation`, type: AnalyzerType.VexaA_10, info: qn132, part: PartNumber.QN132 },
  { folder: FOLDER, type: AnalyzerType.VexaA_20, info: qn201, part: PartNumber.QN201 },
];

describe.each(generations)('the examples in $folder', ({ folder, type, info, part }) => {
  it('give every node something to hear and to say', async () => {
    await connect(type);
    const answer = await startMain(info, `${folder}/network.json`);
    // The indexes of the named sub nodes. If the start returns no object the list is empty and the
    // loop below checks nothing.
    const nodes = typeof answer === 'object' ? answer.props!.nodeNames!.subNames.keys() : [];
    for (const subNode of nodes) {
      // Each start replaces the emulator of the previous round, as they share the standard power
      // slot.
      await startSub({ ...info, subNode }, `${folder}/network.json`);
      finishDiscovery();
      for (const direction of [AudioDirection.SINK, AudioDirection.SOURCE]) {
        const { numChannels } = await ask('vexaa2_sdk_emulator_audio_level', STANDARD, direction);
        expect(numChannels, `${subNode}, ${AudioDirection[direction]}`).toBeGreaterThan(0);
      }
    }
  });

  it('set registers that there are', async () => {
    await connect(type);
    // Without a network file, the start itself has to make the place for sub node 0.
    expect(await startSub({ ...info, subNode: 0 }, '', `${folder}/register-writes.xml`)).toMatchObject({ rc: 0 });

    const names = (role: EmulatorType) =>
      getRegisterGroup(part, role).flatMap(({ registers }) => registers.map(({ name }) => name));
    const { regSequence } = JSON.parse(readFileSync(`${folder}/register-sequence.json`, 'utf8'));
    for (const { name, node } of regSequence) {
      // Nodes are strings in the sequence file, and '-1' is the main node.
      const role = node === '-1' ? EmulatorType.MAIN : EmulatorType.SUB;
      // DELAY is a step of a sequence and not a register, so it is allowed by hand.
      expect([DELAY, ...names(role)]).toContain(name);
    }
  });

  it('talk to a peripheral and play a file', async () => {
    await connect(type);
    await startMain(info, `${folder}/network.json`);
    finishDiscovery();
    for (const [form, fileType] of [
      ['xml', PeriFileType.XML],
      ['json', PeriFileType.JSON],
    ] as const) {
      const commands = `${FOLDER}/peripheral-commands.${form}`;
      await ask('vexaa2_sdk_peri_file', STANDARD as number, fileType, 0, commands, path('results'));
      // One pattern fits both result formats: read="0xAA 0xBB" in XML and "read": "0xAA 0xBB" in
      // JSON.
      expect(readFileSync(path('results'), 'utf8')).toMatch(/read"?[=:] ?"0xAA 0xBB"/);
    }

    // The playback needs a stream id, which is taken from the first source slot that the emulator
    // reports.
    const [source] = (await ask('vexaa2_sdk_emulator_audio_level', STANDARD, AudioDirection.SOURCE)).slots;
    const audioControl = { numStreams: 1, stream: [{ streamId: source!.id, channelId: 1 }] };
    const playback = { filePath: `${FOLDER}/tones.wav`, audioControl };
    await ask('vexaa2_sdk_emulator_audio_file_in_wav_start', STANDARD as number, playback, 1);
    vi.advanceTimersByTime(50);
    const [playing] = (await ask('vexaa2_sdk_emulator_audio_level', STANDARD, AudioDirection.SOURCE)).slots;
    // With 0 digits the level may be off by less than 0.5 dB.
    expect(playing!.channelLevelDB).toBeCloseTo(-9, 0);
  });

  it('play a tone and record it, where the node that sends it also receives it', async () => {
    await connect(type);
    const network = JSON.parse(readFileSync(`${folder}/network.json`, 'utf8'));
    // Adds the main node, which is the one emulated here, to the receivers of the first stream.
    network.streams[0].destinations.push(-1);
    await startMain(info, file('network.json', network));
    finishDiscovery();

    const audio = JSON.parse(readFileSync(`${FOLDER}/audio-interface.json`, 'utf8'));
    // The recording goes to the test's own path and not to the location named in the example.
    audio['Output/Sink'].FileSave.Location = path('take.wav');
    const files = [file('audio.json', audio), path('result.json')] as const;
    const [answer] = await call('vexaa2_sdk_emulator_audio_interfaces_apply', STANDARD, SinkAndSource, ...files);
    expect(answer.rc).toBe(0);
    const [heard] = (await ask('vexaa2_sdk_emulator_audio_level', STANDARD, AudioDirection.SINK)).slots;
    expect(heard!.streamUsed).toMatchObject({ File: { Channel: [0] }, Tone: { ToneId: [] } });
    vi.advanceTimersByTime(1000);
    await ask('vexaa2_sdk_emulator_audio_interfaces_stop', STANDARD, SinkAndSource);

    // Skips the 44 bytes of the WAV header. The Uint8Array makes a copy whose buffer starts at the
    // first sample; the subarray alone would still share the memory of the whole file.
    const samples = new Int16Array(new Uint8Array(readFileSync(path('take.wav')).subarray(44)).buffer);
    // Each step from negative to non-negative is one period. The first sample has no predecessor
    // and never counts.
    const rises = samples.filter((sample, i) => sample >= 0 && samples[i - 1]! < 0).length;
    // One second gives 48,000 samples. Dividing by ten before rounding leaves some room at the
    // ends: 995 to 1004 rises all give 100.
    expect([samples.length, Math.round(rises / 10)]).toEqual([48_000, 100]); // 1000 Hz
    // The peak relative to full scale; -6 dB is about half of 0x7fff.
    expect(20 * Math.log10(Math.max(...samples) / 0x7fff)).toBeCloseTo(-6, 1);
  });
});

it('fill more than one row of level bars', async () => {
  await connect(AnalyzerType.VexaA_20);
  await startMain(qn201, `${FOLDER}/many-streams.json`);
  finishDiscovery();
  const { numChannels } = await ask('vexaa2_sdk_emulator_audio_level', STANDARD, AudioDirection.SOURCE);
  expect(numChannels).toBeGreaterThan(24);
});

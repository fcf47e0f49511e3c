import { AudioDirection, AudioFunctionType, LogLevels, streamTypes } from '~/shared/enums';
import { fileTypeOf } from '~/shared/recording-files';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioInterface, AudioRoute, EmulatorSlot, RecordingFile } from '~/shared/sdk-records';
import {
  newAudioSetup,
  portOf,
  readInterface,
  type StreamNames,
  sinkInterface,
  sourceInterface,
  streamUse,
} from './audio-setup';
import { runOf } from './emulator-run';
import { busNodeOf, type EmulatorRun, isDiscovered } from './emulator-state';
import { codeOf, Failed } from './failures';
import type { Functions } from './functions';
import { type InterfaceFileParts, readInterfaceFile, writeInterfaceFile } from './interface-file';
import { type BusNetwork, type BusStream, nameStream, type Sound } from './network';
import { Playback } from './playback';
import { Recorder, statusOf } from './recorder';
import { changeSound, noise, ownSound, pinkNoise, sine } from './signal';
import type { SimulatedAnalyzer } from './state';
import { takeUsbChannels } from './usb-channels';

/** Source route that copies sinks. */
const LOOPBACK = 3;
/** In the order of the tones' types. */
const WAVES = [sine, () => noise, pinkNoise];

const { SINK, SOURCE } = AudioDirection;

export const emulatorAudioFunctions = {
  /** There are no streams before the network is found. */
  async vexaa2_sdk_emulator_audio_level(analyzer, power, side) {
    const run = runOf(analyzer, power);
    if (!isDiscovered(run)) return { numChannels: 0, slots: [] };
    const streams = streamsOf(analyzer.network, run, side);
    const slots = await Promise.all(streams.map((stream, row) => slotOf(analyzer, run, side, stream, row)));
    return { numChannels: slots.length, slots };
  },

  vexaa2_sdk_emulator_audio_sink_start(analyzer, power, route, { routes }) {
    const run = runOf(analyzer, power);
    requireStreams(analyzer.network, run, SINK, routes);
    run.sink.ports[portOf(route)] = routes;
  },

  vexaa2_sdk_emulator_audio_sink_stop(analyzer, power, route) {
    delete runOf(analyzer, power).sink.ports[portOf(route)];
  },

  vexaa2_sdk_emulator_audio_sink_volume(analyzer, power, _route, volume) {
    runOf(analyzer, power).sink.lineVolume = volume;
  },

  vexaa2_sdk_emulator_audio_source_start(analyzer, power, route, { sources }) {
    const run = runOf(analyzer, power);
    const { network } = analyzer;
    if (route === LOOPBACK) {
      requireStreams(network, run, SINK, sources);
      requireStreams(
        network,
        run,
        SOURCE,
        sources.map(({ channelId }) => ({ streamId: channelId })),
      );
      run.source.loopbacks = sources;
    } else {
      requireStreams(network, run, SOURCE, sources);
      run.source.ports[portOf(route)] = sources;
    }
    feedSources(network, run);
  },

  vexaa2_sdk_emulator_audio_source_stop(analyzer, power, route) {
    const run = runOf(analyzer, power);
    if (route === LOOPBACK) run.source.loopbacks = [];
    else delete run.source.ports[portOf(route)];
    feedSources(analyzer.network, run);
  },

  vexaa2_sdk_emulator_audio_source_volume(analyzer, power, _route, volume) {
    const run = runOf(analyzer, power);
    run.source.lineVolume = volume;
    feedSources(analyzer.network, run);
  },

  vexaa2_sdk_emulator_tone_start(analyzer, power, tone) {
    const run = runOf(analyzer, power);
    requireStreams(
      analyzer.network,
      run,
      SOURCE,
      tone.streamId.map((streamId) => ({ streamId })),
    );
    const toneId = ++run.tones;
    run.source.tones.set(toneId, { ...tone, toneId });
    feedSources(analyzer.network, run);
    return toneId;
  },

  vexaa2_sdk_emulator_tone_update(analyzer, power, tone) {
    const run = runOf(analyzer, power);
    if (!run.source.tones.has(tone.toneId)) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    run.source.tones.set(tone.toneId, { ...tone });
    feedSources(analyzer.network, run);
  },

  vexaa2_sdk_emulator_tone_stop(analyzer, power, toneId) {
    const run = runOf(analyzer, power);
    if (!run.source.tones.delete(toneId)) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
    feedSources(analyzer.network, run);
  },

  async vexaa2_sdk_emulator_audio_file_out_start(analyzer, power, file, { stream }) {
    const run = runOf(analyzer, power);
    if (run.recorder && !run.recorder.hasEnded) throw new Failed(SDKCodes.QEL_SDK_ROUTE_IN_USE);
    await startRecording(
      analyzer,
      run,
      file,
      stream.map((streamId, channelId) => ({ streamId, channelId })),
    );
  },

  async vexaa2_sdk_emulator_audio_file_out_stop(analyzer, power) {
    await stopRecording(runOf(analyzer, power));
  },

  vexaa2_sdk_emulator_audio_file_out_status(analyzer, power) {
    return statusOf(runOf(analyzer, power).recorder);
  },

  /** Answers with a notice when the file is not as the analyzer plays it. */
  async vexaa2_sdk_emulator_audio_file_in_wav_start(analyzer, power, { filePath, audioControl }, repeat) {
    const run = runOf(analyzer, power);
    if (run.playback && !run.playback.hasEnded) throw new Failed(SDKCodes.QEL_SDK_ROUTE_IN_USE);
    await stopPlayback(analyzer.network, run);
    const { sampleRate } = (await startPlayback(analyzer.network, run, filePath, audioControl.stream, repeat === 1))
      .format;
    if (sampleRate === analyzer.audioProps.sampleRate) return undefined;
    const message = `The file is converted from ${sampleRate} Hz to ${analyzer.audioProps.sampleRate} Hz.`;
    return { logLevel: LogLevels.INFO, message };
  },

  async vexaa2_sdk_emulator_audio_file_in_stop(analyzer, power) {
    await stopPlayback(analyzer.network, runOf(analyzer, power));
  },

  vexaa2_sdk_emulator_audio_file_in_status(analyzer, power) {
    const { playback } = runOf(analyzer, power);
    if (!playback) return { state: 'stopped', elapsedSeconds: 0, durationSeconds: 0 };
    const { hasEnded, elapsedSeconds, durationSeconds } = playback;
    return { state: hasEnded ? 'stopped' : 'playing', elapsedSeconds, durationSeconds };
  },

  async vexaa2_sdk_emulator_audio_interfaces_save(analyzer, power, side, inputFile, outputFile) {
    await writeInterfaceFile(outputFile, interfacesOf(analyzer.network, runOf(analyzer, power), side), inputFile);
  },

  async vexaa2_sdk_emulator_audio_interfaces_apply(analyzer, power, side, interfaceFile, resultFile) {
    const run = runOf(analyzer, power);
    const written = await readInterfaceFile(interfaceFile);
    // Where the result has no place, nothing may change either.
    await writeInterfaceFile(resultFile, interfacesOf(analyzer.network, run, side));
    await stopSide(analyzer.network, run, side);

    const codes: SDKCodes[] = [];
    if (side !== AudioFunctionType.SourceAudioData) {
      codes.push(await applySinks(analyzer, run, written['Output/Sink'] ?? {}));
    }
    if (side !== AudioFunctionType.SinkAudioData) {
      codes.push(await applySources(analyzer, run, written['Input/Source'] ?? {}));
    }
    const rc = codes.find((code) => code !== SDKCodes.QEL_SDK_SUCCESS) ?? SDKCodes.QEL_SDK_SUCCESS;

    if (run.hasEnded) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
    const applied = interfacesOf(analyzer.network, run, side);
    await writeInterfaceFile(resultFile, applied);
    const { 'Output/Sink': sink, 'Input/Source': source } = applied;
    if (sink && source) {
      return {
        rc,
        'Output/Sink': { 'Output/Sink': JSON.stringify(sink) },
        'Input/Source': { 'Input/Source': JSON.stringify(source) },
      };
    }
    return { rc, AudioInterfaces: JSON.stringify(sink ?? source) };
  },

  async vexaa2_sdk_emulator_audio_interfaces_stop(analyzer, power, side) {
    await stopSide(analyzer.network, runOf(analyzer, power), side);
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

/** Ends the audio of an emulator that stops. Its node sounds by itself again. */
export async function stopEmulatorAudio({ network }: SimulatedAnalyzer, run: EmulatorRun) {
  try {
    await stopSide(network, run, AudioFunctionType.SinkAndSource);
  } finally {
    for (const stream of streamsOf(network, run, SOURCE)) changeSound(stream, ownSound(stream));
  }
}

/** What the emulated node hears or says, in the order of the rows that interface files refer to. */
function streamsOf({ streams }: BusNetwork, run: EmulatorRun, side: AudioDirection): BusStream[] {
  const node = busNodeOf(run);
  return streams.filter(
    ({ type, source, destinations }) =>
      type === streamTypes.AUDIO && (side === SINK ? destinations.includes(node) : source === node),
  );
}

async function slotOf(
  { network, names }: SimulatedAnalyzer,
  run: EmulatorRun,
  side: AudioDirection,
  stream: BusStream,
  row: number,
): Promise<EmulatorSlot> {
  const { handle, direction, slot, slotSize, sampleRateKHz } = stream;
  const streamUsed =
    side === SOURCE
      ? streamUse(run.source, handle, byRow(network, run, SINK))
      : streamUse({ ...run.sink, loopbacks: run.source.loopbacks }, handle, byRow(network, run, SOURCE));
  return {
    id: handle,
    name: nameStream(stream, names.emulatorStream),
    streamUsed,
    direction: direction === 'UP' ? 1 : 0,
    channelNum: row,
    slotNum: slot,
    slotSize,
    i2sPort: 0,
    sampleRateKHz,
    channelLevelDB: await run.listener.levelDb(stream),
  };
}

function requireStreams(
  network: BusNetwork,
  run: EmulatorRun,
  side: AudioDirection,
  routes: readonly Pick<AudioRoute, 'streamId'>[],
): BusStream[] {
  if (routes.length === 0) throw new Failed(SDKCodes.QEL_SDK_INVALID_STREAM_NUMBER);
  const streams = streamsOf(network, run, side);
  return routes.map(({ streamId }) => {
    const stream = streams.find(({ handle }) => handle === streamId);
    if (!stream) throw new Failed(SDKCodes.QEL_SDK_INVALID_STREAM_ID);
    return stream;
  });
}

/** Puts on the emulated node's streams what its sources are set up to send: silence at first. */
export function feedSources(network: BusNetwork, run: EmulatorRun) {
  if (run.hasEnded) return;
  for (const stream of streamsOf(network, run, SOURCE)) changeSound(stream, soundOf(network, run, stream));
}

/** Undefined for silence. */
function soundOf(network: BusNetwork, { source, playback }: EmulatorRun, stream: BusStream): Sound | undefined {
  const { handle } = stream;
  const copied = source.loopbacks.find(({ channelId }) => channelId === handle);
  const from = copied && network.streams.find((one) => one.handle === copied.streamId);
  if (from) return ownSound(from);

  const tone = [...source.tones.values()].find(({ streamId }) => streamId.includes(handle))?.tone[0];
  if (tone) {
    const peak = 10 ** (tone.amplitude / 100 / 20);
    return { wave: (WAVES[tone.type] ?? sine)(tone.frequency), peakAt: () => peak };
  }

  const played = source.file?.streams.find(({ streamId }) => streamId === handle);
  if (played && playback) return { wave: playback.waveOf(played.channelId), peakAt: () => 1 };

  const isFedBy = (routes: readonly AudioRoute[] = []) => routes.some(({ streamId }) => streamId === handle);
  // What comes in from outside sounds like any other audio.
  if (isFedBy(source.ports.Line)) return ownSound(stream, source.lineVolume);
  return Object.values(source.ports).some(isFedBy) ? ownSound(stream) : undefined;
}

async function startRecording(
  analyzer: SimulatedAnalyzer,
  run: EmulatorRun,
  file: RecordingFile,
  routes: AudioRoute[],
) {
  if (file.sampleRate <= 0) throw new Failed(SDKCodes.QEL_SDK_INVALID_SAMPLING_RATE);
  const recorder = await Recorder.start(file, requireStreams(analyzer.network, run, SINK, routes), run.listener);
  if (run.hasEnded) {
    await recorder.stop();
    throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
  }
  run.recorder = recorder;
  run.sink.file = {
    path: file.fileName,
    streams: routes,
    repeat: false,
    usb: takeUsbChannels(analyzer, run.sink, routes),
  };
}

async function stopRecording(run: EmulatorRun) {
  const { recorder } = run;
  run.recorder = undefined;
  run.sink.file = undefined;
  await recorder?.stop();
}

async function startPlayback(
  network: BusNetwork,
  run: EmulatorRun,
  path: string,
  streams: AudioRoute[],
  repeat: boolean,
) {
  requireStreams(network, run, SOURCE, streams);
  const playback = await Playback.start(path, repeat);
  if (run.hasEnded) {
    await playback.stop();
    throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
  }
  run.playback = playback;
  run.source.file = { path, streams, repeat };
  feedSources(network, run);
  return playback;
}

async function stopPlayback(network: BusNetwork, run: EmulatorRun) {
  const { playback } = run;
  run.playback = undefined;
  run.source.file = undefined;
  feedSources(network, run);
  await playback?.stop();
}

async function stopSide(network: BusNetwork, run: EmulatorRun, side: AudioFunctionType) {
  if (side !== AudioFunctionType.SinkAudioData) {
    await stopPlayback(network, run);
    run.source = newAudioSetup();
    feedSources(network, run);
  }
  // Last, because it fails when the file could not be written to its end.
  if (side !== AudioFunctionType.SourceAudioData) {
    run.sink = newAudioSetup();
    await stopRecording(run);
  }
}

function interfacesOf(network: BusNetwork, run: EmulatorRun, side: AudioFunctionType): InterfaceFileParts {
  const [sinks, sources] = [byRow(network, run, SINK), byRow(network, run, SOURCE)];
  return {
    ...(side !== AudioFunctionType.SourceAudioData && { 'Output/Sink': sinkInterface(run.sink, sinks) }),
    ...(side !== AudioFunctionType.SinkAudioData && {
      'Input/Source': sourceInterface(run.source, sources, sinks),
    }),
  };
}

/** Answers, like `applySources`, with the code of what could not be applied; the rest of the interface holds. */
async function applySinks(analyzer: SimulatedAnalyzer, run: EmulatorRun, written: AudioInterface) {
  const { network, audioProps } = analyzer;
  const { setup, missing } = readInterface(written, byRow(network, run, SINK));
  const { file, ...others } = setup;
  run.sink = others;
  if (file) {
    const recording = { fileName: file.path, fileType: fileTypeOf(file.path), sampleRate: audioProps.sampleRate };
    const problem = await codeOf(startRecording(analyzer, run, recording, file.streams));
    if (problem) return problem;
  }
  return missing > 0 ? SDKCodes.QEL_SDK_INVALID_STREAM_ID : SDKCodes.QEL_SDK_SUCCESS;
}

async function applySources({ network }: SimulatedAnalyzer, run: EmulatorRun, written: AudioInterface) {
  const { setup, missing } = readInterface(written, byRow(network, run, SOURCE), byRow(network, run, SINK));
  const { file, ...others } = setup;
  run.source = others;
  run.tones = Math.max(run.tones, ...setup.tones.keys());
  feedSources(network, run);
  if (file) {
    const problem = await codeOf(startPlayback(network, run, file.path, file.streams, file.repeat));
    if (problem) return problem;
  }
  return missing > 0 ? SDKCodes.QEL_SDK_INVALID_STREAM_ID : SDKCodes.QEL_SDK_SUCCESS;
}

/** Interface files of an emulator know streams by their row in the side's list. */
function byRow(network: BusNetwork, run: EmulatorRun, side: AudioDirection): StreamNames {
  const streams = streamsOf(network, run, side);
  return {
    refer(handle) {
      const row = streams.findIndex((stream) => stream.handle === handle);
      return row === -1 ? undefined : { StreamId: row };
    },
    find: ({ StreamId }) => streams[StreamId]?.handle,
  };
}

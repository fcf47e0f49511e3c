/*
 * Starts and stops audio files for a request, and tells clients what came of it. The handler
 * leaves the choice to `controlFile`: the monitor and an emulator's sink go through `record`, an
 * emulator's source through `startPlayback` or `stopPlayback`. Each path ends in an object for
 * success or a bare code for failure, which decides who hears of it. The event pollers are kept in
 * step along the way: a watch begins after a start has succeeded and is suspended before a stop is
 * sent.
 */
import { AudioWavHeaderReader } from '~/node/wav-file';
import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { emulatorEvents } from '~/services/analyzer/emulator/event-poller';
import { moduleOf } from '~/services/analyzer/emulator/module-of';
import { monitorEvents } from '~/services/analyzer/monitor/event-poller';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, statusOf } from '~/services/analyzer/sdk-call';
import { beginTake } from '~/services/analyzer/takes';
import type { AudioFileControlResult, AudioSelectedStreamInfo, AudioStreamFileInfo } from '~/shared/audio';
import { AudioFunctionType, ControlConstants, FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { fileTypeOf } from '~/shared/recording-files';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioRoute, RecordingFile, RecordingStreams } from '~/shared/sdk-records';
import type { WavHeaderInfo } from '~/shared/wav-header';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;
const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;

/** A code says why it failed. */
type FileOutcome = AudioFileControlResult | number;

/** Recordings of the monitor's and the emulators' streams, and WAV files that emulators play. */
export const fileStreamHandlers = {
  async VEXA_ANALYZER_AUDIO_DATA_CONTROL({ hub, sender }, id, pm, side, wanted) {
    // Only the start of a recording goes through `beginTake`; stops and playbacks use the name as
    // it was sent. The monitor records whichever side is named.
    const isRecording = wanted.enable && (id === FunctionId.BusMonitor || side === SinkAudioData);
    const control = async (fileStreamName: string) => {
      console.log(`Audio file control ${side} ${fileStreamName}`);
      // The name is the one handed to this callback, which need not be the requested one, so the
      // answer reports the file that was really used.
      const fileStream = { ...wanted, fileStreamName };
      return { rc: await controlFile(id, pm, side, fileStream), fileStream };
    };
    const { fileStreamName } = wanted;
    const controlling = isRecording ? beginTake(fileStreamName, control) : control(fileStreamName);
    // Whatever is thrown on the way becomes a plain code, and so takes the branch for failures
    // below.
    const { rc, fileStream } = await controlling.catch((error) => ({ rc: codeOf(error), fileStream: wanted }));
    const isSink = side === SinkAudioData;
    // A stop that went through is announced as STARTED as well; `fileControl` inside `rc` tells
    // the two apart. Everybody hears of a success, only the sender of a failure.
    if (typeof rc === 'object') {
      const started = isSink
        ? ipcMessage.VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED
        : ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED;
      hub.emit(started, { id, pm, rc, audioFunctionId: side, fileStream });
    } else {
      const notStarted = isSink
        ? ipcMessage.VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_NOT_STARTED
        : ipcMessage.VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_NOT_STARTED;
      sender.emit(notStarted, { id, pm, rc, audioFunctionId: side });
    }
  },
} satisfies Partial<RequestHandlers>;

/**
 * Whether the clients are told when a recording (of the sink) or a playback (into the source) ends by itself.
 * The monitor only records, so that the side doesn't matter.
 */
export function setFileWatch(id: FunctionId, sides: readonly AudioFunctionType[], start: boolean) {
  // Both monitor functions share one poller, so `sides` is ignored for them.
  if (id === FunctionId.BusMonitor || id === FunctionId.BusMonitor2) {
    if (start) monitorEvents.fileOut.start();
    else monitorEvents.fileOut.stop();
    return;
  }
  // An id without a poller makes the calls below do nothing.
  const poller = emulatorEvents.get(id);
  if (sides.includes(SinkAudioData)) {
    if (start) poller?.fileOut.start();
    else poller?.fileOut.stop();
  }
  if (sides.includes(SourceAudioData)) {
    if (start) poller?.startFileIn();
    else poller?.stopFileIn();
  }
}

/**
 * For work that ends what is recorded or played, so that nobody is told of it as an end by itself. Where the analyzer refuses the
 * work these go on, and the returned function has them watched again.
 */
export function suspendFileWatch(id: FunctionId, sides: readonly AudioFunctionType[]) {
  const poller = emulatorEvents.get(id);
  const isWatched = (side: AudioFunctionType) => {
    if (id === FunctionId.BusMonitor) return monitorEvents.fileOut.isRecording;
    return side === SinkAudioData ? poller?.fileOut.isRecording : poller?.isPlayingFile;
  };
  // Noted before the watch is turned off, so that the returned function restarts only what was
  // running. With both sides given and only a playback watched, only the source comes back.
  const watched = sides.filter(isWatched);
  setFileWatch(id, sides, false);
  return () => {
    if (watched.length > 0) setFileWatch(id, watched, true);
  };
}

async function controlFile(
  id: FunctionId,
  pm: number,
  side: AudioFunctionType,
  fileStream: AudioStreamFileInfo,
): Promise<FileOutcome> {
  if (id === FunctionId.BusMonitor) {
    // The monitor learns the rate from the analyzer; until then nothing sensible could be recorded.
    if (fileStream.enable && !fileStream.sampleRate) return SDKCodes.QEL_SDK_INVALID_SAMPLING_RATE;
    return record(id, fileStream, {
      start: (file, streams) => callSdk(sdk.vexaa2_sdk_monitor_audio_file_out_start, pm, file, streams),
      stop: () => callSdk(sdk.vexaa2_sdk_monitor_audio_file_out_stop, pm),
      name: 'Monitor File',
      stopName: 'Monitor File stop',
    });
  }
  if (side === SinkAudioData) {
    const power = moduleOf(id);
    return record(id, fileStream, {
      start: (file, streams) => callSdk(sdk.vexaa2_sdk_emulator_audio_file_out_start, power, file, streams),
      stop: () => callSdk(sdk.vexaa2_sdk_emulator_audio_file_out_stop, power),
      name: 'Emulator File',
      stopName: 'Emulator File out stop',
    });
  }
  // Compared strictly, unlike in `record`, which takes a missing `enable` for a stop. Here a
  // missing value does nothing and is answered as a failure.
  if (fileStream.enable === true) return startPlayback(id, pm, fileStream);
  if (fileStream.enable === false) return stopPlayback(id, pm);
  return SDKCodes.QEL_SDK_FAILED;
}

/**
 * What differs between the monitor and an emulator, so that `record` can handle both in the same
 * way.
 */
interface Recorder {
  start(file: RecordingFile, streams: RecordingStreams): Promise<void>;
  stop(): Promise<void>;
  /** In the log. */
  name: string;
  stopName: string;
}

async function record(id: FunctionId, fileStream: AudioStreamFileInfo, recorder: Recorder): Promise<FileOutcome> {
  try {
    if (!fileStream.enable) {
      // `stopFile` has already turned the watch off when this returns. A status other than success
      // is passed on as the failure, but doesn't bring the watch back.
      const rtn = await stopFile(id, SinkAudioData, recorder.stop);
      if (rtn === SDKCodes.QEL_SDK_SUCCESS) return { rtn, fileControl: STOP };
      console.error(`${recorder.stopName} failed ${rtn}`);
      return rtn;
    }
    const { fileStreamName: fileName, sampleRate } = fileStream;
    // Handles 10, 12 and 13 ticked give `numStreams` 3 and the list in the same order.
    const stream = tickedStreams(fileStream).map(({ streamHandle }) => streamHandle);
    const file = { fileName, fileType: fileTypeOf(fileName), sampleRate };
    const rtn = await statusOf(recorder.start(file, { numStreams: stream.length, stream }));
    if (rtn === SDKCodes.QEL_SDK_SUCCESS) {
      // Watched only once the start has succeeded; after a failure there is no recording whose end
      // could be reported.
      setFileWatch(id, [SinkAudioData], true);
      return { rtn, fileControl: START };
    }
    console.error(`${recorder.name} start failed ${rtn}`);
    return rtn;
  } catch (error) {
    // A refusal arrives here as an exception, past `statusOf`, and leaves as its code like any
    // other failure.
    const code = codeOf(error);
    console.error(`${recorder.name} out failed ${code}`);
    return code;
  }
}

async function startPlayback(id: FunctionId, pm: number, fileStream: AudioStreamFileInfo): Promise<FileOutcome> {
  const { fileStreamName: filePath, repeat } = fileStream;
  // Read before the SDK is involved, as the number of channels is needed for the routes below.
  const header = await readPlayableHeader(filePath);
  if (!header) return SDKCodes.QEL_SDK_FAILED;

  // A stream plays the first channel unless it names one (-1 is none) that the file has.
  const stream = tickedStreams(fileStream).map(({ streamHandle, channel }): AudioRoute => {
    // Channels count from 0, so the highest valid one is `numChannels - 1`. With two channels 1
    // stays 1, while 2, 5 and -1 become 0.
    return { streamId: streamHandle, channelId: channel > 0 && channel < header.numChannels ? channel : 0 };
  });
  const playback = { filePath, audioControl: { numStreams: stream.length, stream } };
  try {
    const starting = callSdk(sdk.vexaa2_sdk_emulator_audio_file_in_wav_start, pm, playback, repeat === true ? 1 : 0);
    const sdkResponse = await starting;
    // Reached only if the start didn't throw, so a failed start leaves the watch as it was.
    setFileWatch(id, [SourceAudioData], true);
    return { rc: SDKCodes.QEL_SDK_SUCCESS, sdkResponse, fileControl: START };
  } catch (error) {
    const code = codeOf(error);
    console.error(`Emulator File-in start failed: ${code}`);
    return code;
  }
}

async function stopPlayback(id: FunctionId, pm: number): Promise<FileOutcome> {
  try {
    const rc = await stopFile(id, SourceAudioData, () => callSdk(sdk.vexaa2_sdk_emulator_audio_file_in_stop, pm));
    if (rc === SDKCodes.QEL_SDK_SUCCESS) return { rc, fileControl: STOP };
    console.error(`File-in stop failed: ${rc}`);
    return rc;
  } catch (error) {
    const code = codeOf(error);
    console.error(`Emulator File-in stop failed ${code}`);
    return code;
  }
}

/** The status of the stop. Only where it is refused does the file go on. */
async function stopFile(id: FunctionId, side: AudioFunctionType, stop: () => Promise<void>) {
  // Must come before the stop is sent: a poll during a slow stop would otherwise report the end as
  // one that came by itself.
  const resumeWatch = suspendFileWatch(id, [side]);
  try {
    // The `await` is needed here. Returning the bare promise would let a refusal get past this
    // `catch`, and a file that goes on would no longer be watched.
    return await statusOf(stop());
  } catch (error) {
    resumeWatch();
    throw error;
  }
}

/** Undefined for a file that the analyzer can't play. */
async function readPlayableHeader(path: string): Promise<WavHeaderInfo | undefined> {
  try {
    const header = await new AudioWavHeaderReader(path).readWavHeader();
    // The reader can also return a header for a file that isn't supported, so both flags are
    // checked. Such a file and one that can't be read end alike in undefined, which
    // `startPlayback` answers with the failure code.
    if (header.wavFormatSupported && header.wavSampleRateSupported) return header;
    console.error(`Unsupported WAV file: ${path}`);
  } catch (error) {
    console.error(`Error reading WAV file: ${path}`, error);
  }
  return undefined;
}

function tickedStreams({ selectedStreams }: AudioStreamFileInfo): AudioSelectedStreamInfo[] {
  // With nothing ticked the list is empty, and the SDK is still called, with `numStreams` 0.
  return selectedStreams.filter(({ isChecked }) => isChecked);
}

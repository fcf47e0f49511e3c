import { fileTypeOf } from '~/shared/recording-files';
import { SDKCodes } from '~/shared/sdk-codes';
import type { AudioRoute, RecordingFile } from '~/shared/sdk-records';
import { newAudioSetup, portOf, readInterface, type StreamNames, sinkInterface } from './audio-setup';
import { codeOf, Failed } from './failures';
import type { Functions } from './functions';
import { readInterfaceFile, writeInterfaceFile } from './interface-file';
import type { BusNetwork } from './network';
import { Recorder, statusOf } from './recorder';
import type { SimulatedAnalyzer } from './state';
import { takeUsbChannels } from './usb-channels';

export const monitorAudioFunctions = {
  vexaa2_sdk_monitor_audio_sink_start(analyzer, _pm, route, { routes }) {
    findStreams(analyzer, routes);
    analyzer.monitor.audio.ports[portOf(route)] = routes;
  },

  vexaa2_sdk_monitor_audio_sink_stop({ monitor }, _pm, route) {
    delete monitor.audio.ports[portOf(route)];
  },

  vexaa2_sdk_monitor_audio_sink_volume({ monitor }, _pm, _route, volume) {
    monitor.audio.lineVolume = volume;
  },

  async vexaa2_sdk_monitor_audio_file_out_start(analyzer, _pm, file, { stream }) {
    const { recorder } = analyzer.monitor;
    if (recorder && !recorder.hasEnded) throw new Failed(SDKCodes.QEL_SDK_ROUTE_IN_USE);
    await startRecording(
      analyzer,
      file,
      stream.map((streamId, channelId) => ({ streamId, channelId })),
    );
  },

  vexaa2_sdk_monitor_audio_file_out_stop: stopRecording,

  vexaa2_sdk_monitor_audio_file_out_status({ monitor }) {
    return statusOf(monitor.recorder);
  },

  async vexaa2_sdk_monitor_audio_interfaces_save({ monitor, network }, _pm, interfaceFile) {
    const parts = { 'Output/Sink': sinkInterface(monitor.audio, bySlot(network)) };
    await writeInterfaceFile(interfaceFile, parts, interfaceFile);
  },

  async vexaa2_sdk_monitor_audio_interfaces_apply(analyzer, _pm, interfaceFile, resultFile) {
    const { monitor, network, audioProps } = analyzer;
    const { 'Output/Sink': written = {} } = await readInterfaceFile(interfaceFile);
    // Where the result has no place, nothing may change either.
    await writeInterfaceFile(resultFile, { 'Output/Sink': sinkInterface(monitor.audio, bySlot(network)) });
    await stopMonitorAudio(analyzer);
    const { setup, missing } = readInterface(written, bySlot(network));
    const { file, ...others } = setup;
    monitor.audio = others;
    let rc = missing > 0 ? SDKCodes.QEL_SDK_INVALID_STREAM_ID : SDKCodes.QEL_SDK_SUCCESS;
    if (file) {
      const recording = { fileName: file.path, fileType: fileTypeOf(file.path), sampleRate: audioProps.sampleRate };
      rc = (await codeOf(startRecording(analyzer, recording, file.streams))) || rc;
    }
    const applied = sinkInterface(monitor.audio, bySlot(network));
    await writeInterfaceFile(resultFile, { 'Output/Sink': applied });
    return { rc, AudioInterfaces: JSON.stringify(applied) };
  },

  vexaa2_sdk_monitor_audio_interfaces_stop: stopMonitorAudio,
} satisfies Partial<Functions<SimulatedAnalyzer>>;

/** Ends everything that the monitor does with audio. */
export async function stopMonitorAudio(analyzer: SimulatedAnalyzer) {
  analyzer.monitor.audio = newAudioSetup();
  // A full disk must not keep the monitor from stopping.
  await stopRecording(analyzer).catch((error) => console.error('The recording is incomplete:', error));
}

async function startRecording(analyzer: SimulatedAnalyzer, file: RecordingFile, routes: AudioRoute[]) {
  const { monitor } = analyzer;
  const { audio } = monitor;
  const recorder = await Recorder.start(file, findStreams(analyzer, routes), monitor.capture?.listener);
  // Whatever ended the monitor's audio meanwhile has left a new setup.
  if (monitor.audio !== audio) {
    await recorder.stop();
    throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
  }
  monitor.recorder = recorder;
  audio.file = { path: file.fileName, streams: routes, repeat: false, usb: takeUsbChannels(analyzer, audio, routes) };
}

async function stopRecording({ monitor }: SimulatedAnalyzer) {
  const { recorder } = monitor;
  monitor.recorder = undefined;
  monitor.audio.file = undefined;
  await recorder?.stop();
}

function findStreams({ network, monitor, card }: SimulatedAnalyzer, routes: readonly AudioRoute[]) {
  if (monitor.pm === undefined && !card.connected) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
  if (routes.length === 0) throw new Failed(SDKCodes.QEL_SDK_INVALID_STREAM_NUMBER);
  return routes.map(({ streamId }) => {
    const stream = network.streams.find(({ handle }) => handle === streamId);
    if (!stream) throw new Failed(SDKCodes.QEL_SDK_INVALID_STREAM_ID);
    return stream;
  });
}

/** Interface files of the monitor know streams by their place on the bus. */
function bySlot({ streams }: BusNetwork): StreamNames {
  return {
    refer(handle) {
      const stream = streams.find((one) => one.handle === handle);
      return stream && { StreamId: stream.slot, Direction: stream.direction };
    },
    find: ({ StreamId, Direction }) =>
      streams.find(({ slot, direction }) => slot === StreamId && direction === Direction?.toUpperCase())?.handle,
  };
}

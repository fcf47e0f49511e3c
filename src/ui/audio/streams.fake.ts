import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, ControlConstants, FunctionId } from '~/shared/enums';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { hub } from '~/ui/bridge/bridge.fake';
import { joinStops } from '~/ui/bridge/listen';
import { takeLevels } from '~/ui/managers/audio-levels';
import { startAudioRoutes } from '~/ui/managers/audio-routes';
import { startAudioTones } from '~/ui/managers/audio-tones';
import { audioStore } from '~/ui/state/audio/store';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { changeEmulatorConnectedStatus, emulatorStore } from '~/ui/state/emulator/store';
import { changeMonitorConnectedStatus, monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';

/** Functions that run, with streams as the analyzer reports them. Import it in front of what is tested. */

type Use = { [Route in keyof AudioStreamUsedInfo]?: number[] };

/** `use` names the channels of each route, or what takes their place there. Handles are 100 above the stream's id. */
export function makeStream(streamId: number, use: Use = {}, more: Partial<AudioStream> = {}): AudioStream {
  const count = (Channel: number[] = []) => ({ TotalTimesUsed: Channel.length, TimesUsed: Channel.length });
  const streamUsed = {
    File: { ...count(use.File), Channel: use.File ?? [] },
    Line: { ...count(use.Line), Channel: use.Line ?? [] },
    SPDIF: { ...count(use.SPDIF), Channel: use.SPDIF ?? [] },
    USB: { ...count(use.USB), Channel: use.USB ?? [] },
    Tone: { ...count(use.Tone), ToneId: use.Tone ?? [] },
    Loopback: { ...count(use.Loopback), StreamId: use.Loopback ?? [] },
  };
  return {
    functionId: FunctionId.BusMonitor,
    audioFunctionId: AudioFunctionType.SinkAudioData,
    streamId,
    streamHandle: 100 + streamId,
    name: `Stream ${streamId}`,
    direction: 'DOWN',
    type: 'Audio',
    slotsUsed: 1,
    busSlots: streamId,
    streamUsed,
    usedIn: 'None',
    ...more,
  };
}

export function startMonitor(...streams: AudioStream[]) {
  monitorStore.getState().setMonitorStatus((latest) => ({ ...latest, active: true }));
  changeMonitorConnectedStatus({ isConnected: true, isCapturing: true });
  takeLevels(FunctionId.BusMonitor, { streams, dbs: [] });
}

/** Sources have handles of their own. */
export function startEmulator(functionId: FunctionId, sinks: AudioStream[], sources: AudioStream[] = []) {
  changeEmulatorConnectedStatus(functionId, { isConnected: true });
  const { SinkAudioData, SourceAudioData } = AudioFunctionType;
  const toSink = (stream: AudioStream) => ({ ...stream, functionId, audioFunctionId: SinkAudioData });
  const toSource = (stream: AudioStream) => {
    return { ...stream, functionId, audioFunctionId: SourceAudioData, streamHandle: 100 + stream.streamHandle };
  };
  takeLevels(functionId, { streams: [{ stream: sinks.map(toSink) }, { stream: sources.map(toSource) }], dbs: [] });
}

export function resetAudio() {
  resetStore(projectStore, monitorStore, emulatorStore, audioStore, deviceStore);
  changeDevice({ isConnected: true, audioProps: { sampleRateHz: 48_000, usbResolution: 16 } });
  hub.forget();
}

/** What answers to the requests change. */
export function startAudioManagers() {
  return joinStops([startAudioRoutes(), startAudioTones()]);
}

/** The analyzer does what it was asked for last about a route. */
export function answerRoute() {
  const [id, , audioFunctionId, mode, , route] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL').at(-1)!;
  const rc = { rtn: 0, routeStarted: mode === ControlConstants.QEL_ANALYZER_CONTROL_START };
  if (audioFunctionId === AudioFunctionType.SinkAudioData) {
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED', { id, audioFunctionId, rc: { ...rc, sinkRouteType: route } });
  } else {
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED', {
      id,
      audioFunctionId,
      rc: { ...rc, sourceRouteType: route },
    });
  }
}

import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeEmulatorLevels, takeMonitorLevels } from '~/ui/managers/audio-levels';
import { startRouteStreams } from '~/ui/managers/audio-route-streams';
import { startAudioRoutes } from '~/ui/managers/audio-routes';
import { startAudioTones } from '~/ui/managers/audio-tones';
import { functionStore } from '~/ui/state/audio/function-state';
import { deviceStore } from '~/ui/state/device/store';
import { changeEmulatorConnectedStatus, emulatorStore } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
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
  const { setMonitorStatus, setMonitorConnectedStatus } = monitorStore.getState();
  setMonitorStatus((latest) => ({ ...latest, active: true }));
  setMonitorConnectedStatus((latest) => ({ ...latest, isConnected: true, play: false }));
  takeMonitorLevels({ streams, dbs: [] });
}

/** Sources have handles of their own. */
export function startEmulator(id: FunctionId, sinks: AudioStream[], sources: AudioStream[] = []) {
  changeEmulatorConnectedStatus(id, { isConnected: true, play: false });
  const toSource = (stream: AudioStream) => ({ ...stream, streamHandle: 100 + stream.streamHandle });
  takeEmulatorLevels({ streams: [{ stream: sinks }, { stream: sources.map(toSource) }], dbs: [] }, id);
}

export function resetAudio() {
  resetStore(projectStore, monitorStore, emulatorStore, functionStore, deviceStore);
  deviceStore.getState().setDeviceState((latest) => ({
    ...latest,
    isConnected: true,
    audioProps: { sampleRateHz: 48_000, usbResolution: 16 },
  }));
  hub.forget();
}

/** What answers to the requests change, and what keeps the streams of the routes in step. */
export function startAudioManagers() {
  const stops = [startRouteStreams(), startAudioRoutes(), startAudioTones()];
  return () => {
    for (const stop of stops) stop();
  };
}

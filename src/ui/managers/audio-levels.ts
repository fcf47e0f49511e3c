import type { AudioStream, EmulatorLevelsPayload, MonitorLevelsPayload } from '~/shared/audio';
import {
  defaultAudioStreamDbs,
  defaultAudioStreams,
  defaultSinkAudioStreams,
  defaultSourceAudioStreams,
} from '~/shared/audio-streams';
import { FunctionId } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import { listenToHub } from '~/ui/bridge/listen';
import { audioLevelStore, functionStore } from '~/ui/state/audio/function-state';
import { emulatorStore, getEmulatorIndex } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';

const { BusMonitor } = FunctionId;

const { setAudioStreams } = monitorStore.getState();
const { setEmulatorAudioStreams } = emulatorStore.getState();
const { setMonitorAudioStreamDbs, setEmulatorAudioStreamDbs } = audioLevelStore.getState();

/**
 * Brings the streams of the running functions into the stores, and their levels. They come four times a second from
 * each, and the streams hardly ever change: a list that says the same as the one in the store is dropped, so that
 * nothing is drawn again.
 */
export function startAudioLevels() {
  return listenToHub({
    VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED(levels, pm) {
      if (pm === getCurrentPM(BusMonitor) && !isAwaited(BusMonitor)) takeMonitorLevels(levels);
    },
    VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED(levels, id) {
      if (!isAwaited(id)) takeEmulatorLevels(levels, id);
    },
  });
}

/** The answer brings newer streams than those that are read meanwhile. */
function isAwaited(id: FunctionId) {
  return functionStore.getState().awaitingUpdatedStreams[id];
}

export function takeMonitorLevels({ streams, dbs }: MonitorLevelsPayload) {
  setAudioStreams((latest) => renew(latest, separate(streams), defaultAudioStreams));
  setMonitorAudioStreamDbs((latest) => renew(latest, dbs, defaultAudioStreamDbs));
}

export function takeEmulatorLevels({ streams: [sink, source], dbs }: EmulatorLevelsPayload, id: FunctionId) {
  const index = getEmulatorIndex(id);
  setEmulatorAudioStreams((latest) => {
    const [latestSink, latestSource] = latest[index]!.emulator;
    const sinks = renew(latestSink.stream, sink.stream, defaultSinkAudioStreams);
    const sources = renew(latestSource.stream, source.stream, defaultSourceAudioStreams);
    const isSame = sinks === latestSink.stream && sources === latestSource.stream;
    return isSame ? latest : latest.with(index, { emulator: [{ stream: sinks }, { stream: sources }] });
  });
  setEmulatorAudioStreamDbs((latest) => {
    const levels = renew(latest[index]!, dbs, defaultAudioStreamDbs);
    return levels === latest[index] ? latest : latest.with(index, levels);
  });
}

/**
 * Routes and names go by `streamId`, but where the monitor leaves out slots of the bus, a stream up can come with the number of
 * one down. It gets a number behind all others then; these stay as projects know them.
 */
function separate(streams: AudioStream[]) {
  const taken = new Set<number>();
  let next = Math.max(...streams.map(({ streamId }) => streamId)) + 1;
  return streams.map((stream) => {
    const streamId = taken.has(stream.streamId) ? next++ : stream.streamId;
    taken.add(streamId);
    return streamId === stream.streamId ? stream : { ...stream, streamId };
  });
}

/** An empty list gives way to the row that says so. */
function renew<Row>(latest: Row[], reported: Row[], placeholder: Row[]) {
  const next = reported.length > 0 ? reported : placeholder;
  return areArraysEqual(latest, next) ? latest : next;
}

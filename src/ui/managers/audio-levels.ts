import type { AudioLevelsPayload, AudioStream, SinkSourceStreams } from '~/shared/audio';
import { AudioFunctionType, FunctionId } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import { isEmulator } from '~/shared/names';
import { listenToHub } from '~/ui/bridge/listen';
import { audioStore, getAudioSide } from '~/ui/state/audio/store';
import { takeStreams } from '~/ui/state/audio/streams';
import { changeStandalone } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';

const { BusMonitor } = FunctionId;

const { setLevels } = audioStore.getState();

/** Brings the streams of the running functions into the store, and their levels. They come four times a second from each. */
export function startAudioLevels() {
  return listenToHub({
    VEXA_ANALYZER_MONITOR_AUDIO_LEVELS_RETRIEVED(levels, pm) {
      if (pm === getCurrentPM(BusMonitor)) takePolledLevels(BusMonitor, levels);
    },
    VEXA_ANALYZER_EMULATOR_AUDIO_LEVELS_RETRIEVED: (levels, id) => takePolledLevels(id, levels),
  });
}

/** The answer to a request for an interface file brings newer streams than those that are read meanwhile. */
function takePolledLevels(id: FunctionId, levels: AudioLevelsPayload) {
  if (!audioStore.getState().awaitsInterface[id]) takeLevels(id, levels);
}

/** Emulators have a list for each side. */
export function takeLevels(id: FunctionId, { streams, dbs }: AudioLevelsPayload) {
  const lists = isEmulator(id)
    ? (streams as SinkSourceStreams).map(({ stream }) => stream)
    : [separate(streams as AudioStream[])];
  if (id === BusMonitor) followSavedStreams(lists[0]!);
  for (const [side, list] of lists.entries()) takeStreams(id, side, list);
  setLevels((levels) => (areArraysEqual(levels[id]!, dbs) ? levels : levels.with(id, dbs)));
}

/** What the user has chosen counts until the analyzer reports something new: another program may have chosen since. */
function followSavedStreams(reported: AudioStream[]) {
  const { streams } = getAudioSide(BusMonitor, AudioFunctionType.SinkAudioData);
  const listSaved = (list: AudioStream[]) => list.filter(({ bmsaSaved }) => bmsaSaved).map(({ streamId }) => streamId);
  if (!monitorStore.getState().standalone.streams || areArraysEqual(listSaved(streams), listSaved(reported))) return;
  changeStandalone({ streams: undefined });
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

import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { getDirectionsArray, isEmulator } from '~/shared/names';
import type { ProjectFile, StreamAlias } from '~/shared/project';
import { emulatorStore, getEmulatorIndex } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';

const { SinkAudioData } = AudioFunctionType;

/** The streams of a function in one direction, as the analyzer reported them last. The monitor has one list. */
export function getAudioStreams(id: FunctionId, direction: AudioFunctionType) {
  if (!isEmulator(id)) return monitorStore.getState().audioStreams;
  const [sink, source] = emulatorStore.getState().emulatorAudioStreams[getEmulatorIndex(id)]!.emulator;
  return (direction === SinkAudioData ? sink : source).stream;
}

/** The monitor has sinks only, whatever a script may ask for. */
export function getDirections(id: FunctionId, direction: AudioFunctionType) {
  return isEmulator(id) ? getDirectionsArray(direction) : [SinkAudioData];
}

/** The same each time, for those who follow the store. */
const NO_ALIASES: StreamAlias[] = [];

/** The names that the user has given to them. */
export function getStreamAliases({ audioTrafficStreams }: ProjectFile, id: FunctionId, direction: AudioFunctionType) {
  return audioTrafficStreams[id]?.streamAliases[direction]?.streamIdNames ?? NO_ALIASES;
}

import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, RouteTypes } from '~/shared/enums';
import type { AudioSide, Route } from '~/ui/state/audio/store';
import { findUse, getChannelLimit, getUses, isFedByTone, isHeldByLoopback } from '~/ui/state/audio/uses';

const { USB, FILE } = RouteTypes;

/** What the boxes of one table depend on. */
export interface Situation {
  side: AudioFunctionType;
  audio: AudioSide;
  /** By route: what analyzer and transceiver can do. */
  supported: readonly boolean[];
  /** By route: how many channels sinks of all functions have. */
  taken: readonly number[];
}

/** Whether the user can neither tick the box of a stream nor clear it. */
export function isDisabled(situation: Situation, stream: AudioStream, route: Route): boolean {
  const { side, audio, supported } = situation;
  const isByFile = audio.file.isRunning && (route === USB || route === FILE); // files go by way of USB
  if (!supported[route] || isByFile) return true;
  return side === AudioFunctionType.SinkAudioData
    ? isSinkDisabled(situation, stream, route)
    : isSourceDisabled(situation, stream, route);
}

/** Sinks share the outputs of the analyzer with all functions. */
function isSinkDisabled(situation: Situation, stream: AudioStream, route: Route) {
  const { audio, taken } = situation;
  if (route !== FILE && stream.dataAvailable === false) return true;
  if (findUse(audio, route, stream.streamId)) return false;
  if (route !== FILE) return taken[route]! >= getChannelLimit(route);
  return getUses(audio, FILE).length >= getChannelLimit(FILE) || isDisabled(situation, stream, USB);
}

/** A source takes its audio from one place. Two inputs of the analyzer serve any number of them. */
function isSourceDisabled({ audio }: Situation, { streamId }: AudioStream, route: Route) {
  if (audio.uses.some((use) => use.streamId === streamId)) return !findUse(audio, route, streamId);
  if (isFedByTone(audio, streamId) || isHeldByLoopback(audio, streamId)) return true;
  return (route === USB || route === FILE) && getUses(audio, route).length >= getChannelLimit(route);
}

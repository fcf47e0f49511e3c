import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import { isEmulator, listSides } from '~/shared/names';
import type { ProjectFile, StreamAlias } from '~/shared/project';
import { isAwaited } from './awaited';
import { type AudioSide, getAudioSide, type Route, type RouteUse, type StartedRoute, updateAudioSide } from './store';
import { requestLoopbacks } from './tone-request';
import { showLoopbacks } from './tones';
import { getRouteName, setUse } from './uses';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
const { SourceAudioData } = AudioFunctionType;

/**
 * Brings the streams that the analyzer reports into the store. They come four times a second and hardly ever change: a
 * list that says nothing new is dropped, so that nothing is drawn again. Streams that are gone leave their routes; new
 * ones are on the routes where the analyzer has them; the others stay as the user has put them, until the analyzer has
 * them elsewhere: another program may have put them there.
 */
export function takeStreams(id: FunctionId, side: AudioFunctionType, reported: AudioStream[]) {
  const { streams } = getAudioSide(id, side);
  if (areArraysEqual(streams, reported)) return;
  const known = new Map(streams.filter(hasHandle).map((stream) => [stream.streamId, stream]));
  const present = new Set(reported.map(({ streamId }) => streamId));
  const added = reported.filter(({ streamId }) => !known.has(streamId));
  updateAudioSide(id, side, (audio) => {
    audio.streams = reported;
    for (const heard of audio.tones.flatMap((tone) => tone.streams)) {
      heard.streamHandle ||= reported.find(({ streamId }) => streamId === heard.streamId)?.streamHandle ?? 0;
    }
    audio.uses = audio.uses.filter(({ streamId }) => streamId !== undefined && present.has(streamId));
    for (const { route, streamId, channels } of added.flatMap(readUses)) {
      setUse(audio, route, streamId, channels);
      if (route !== FILE) audio.running[route] = true; // or it could not be stopped
    }
    for (const route of [LINE_IN_OUT, SPDIF, USB] as const) followRoute(audio, route, known);
    if (side === SourceAudioData) followLoopbacks(audio, known);
  });
  if (added.length > 0 && getAudioSide(id, SourceAudioData).doLoopbacksLackStreams) requestLoopbacks(id);
}

/** The streams of a playback that has stopped have no handle until it goes on. */
function hasHandle({ streamHandle }: AudioStream) {
  return streamHandle !== 0;
}

/** What the user has asked for meanwhile counts for more: the analyzer is about to follow. */
function followRoute(audio: AudioSide, route: StartedRoute, known: ReadonlyMap<number, AudioStream>) {
  if (isAwaited(audio, route)) return;
  const moved = audio.streams.filter((stream) => {
    const before = known.get(stream.streamId);
    const isByFile = route === USB && (audio.file.isRunning || getChannels(stream, FILE).length > 0);
    return before && !isByFile && !areArraysEqual(getChannels(before, route), getChannels(stream, route));
  });
  if (moved.length === 0) return;
  for (const stream of moved) {
    const channels = getChannels(stream, route);
    setUse(audio, route, stream.streamId, channels.length > 0 ? channels : undefined);
  }
  audio.running[route] = audio.streams.some((stream) => getChannels(stream, route).length > 0);
}

/** The loopbacks of the user have ended when another program has started others. */
function followLoopbacks(audio: AudioSide, known: ReadonlyMap<number, AudioStream>) {
  if (isAwaited(audio, 'loopbacks') || audio.doLoopbacksLackStreams) return;
  const getSinkIds = (source?: AudioStream) => source?.streamUsed?.Loopback.StreamId ?? [];
  const hasMoved = (source: AudioStream) => !areArraysEqual(getSinkIds(known.get(source.streamId)), getSinkIds(source));
  if (!audio.streams.some(hasMoved)) return;
  const running = audio.streams.flatMap((source) =>
    getSinkIds(source).map((sinkId) => ({ sinkId, sourceId: source.streamId })),
  );
  showLoopbacks(audio, running);
}

function readUses(stream: AudioStream): Required<RouteUse>[] {
  const isRecorded = getChannels(stream, FILE).length > 0; // then USB belongs to the recording
  const routes = isRecorded ? ([LINE_IN_OUT, SPDIF, FILE] as const) : ([LINE_IN_OUT, SPDIF, USB] as const);
  const uses = routes.map((route) => ({ route, streamId: stream.streamId, channels: getChannels(stream, route) }));
  return uses.filter(({ channels }) => channels.length > 0);
}

/** The channels of the route that the analyzer reports for the stream. */
function getChannels({ streamUsed }: AudioStream, route: Route) {
  return streamUsed?.[getRouteName(route)].Channel ?? [];
}

/** The monitor has sinks only, whatever a script may ask for. */
export function getSides(id: FunctionId, side: AudioFunctionType) {
  return isEmulator(id) ? listSides(side) : [AudioFunctionType.SinkAudioData];
}

/** The same each time, for those who follow the store. */
const NO_ALIASES: StreamAlias[] = [];

/** The names that the user has given to the streams. */
export function getStreamAliases({ audioTrafficStreams }: ProjectFile, id: FunctionId, side: AudioFunctionType) {
  return audioTrafficStreams[id]?.streamAliases[side]?.streamIdNames ?? NO_ALIASES;
}

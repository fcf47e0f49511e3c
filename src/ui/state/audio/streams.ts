import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import { isEmulator, listSides } from '~/shared/names';
import type { ProjectFile, StreamAlias } from '~/shared/project';
import { getAudioSide, type RouteUse, updateAudioSide } from './store';
import { setUse } from './uses';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;

/**
 * Brings the streams that the analyzer reports into the store. They come four times a second and hardly ever change: a
 * list that says nothing new is dropped, so that nothing is drawn again. Streams that are gone leave their routes; new
 * ones are on the routes where the analyzer has them; the others stay as the user has put them.
 */
export function takeStreams(id: FunctionId, side: AudioFunctionType, reported: AudioStream[]) {
  const { streams } = getAudioSide(id, side);
  if (areArraysEqual(streams, reported)) return;
  const known = new Set(streams.filter(hasHandle).map(({ streamId }) => streamId));
  const present = new Set(reported.map(({ streamId }) => streamId));
  const added = reported.filter(({ streamId }) => !known.has(streamId));
  updateAudioSide(id, side, (audio) => {
    audio.streams = reported;
    audio.uses = audio.uses.filter(({ streamId }) => streamId !== undefined && present.has(streamId));
    for (const { route, streamId, channels } of added.flatMap(readUses)) setUse(audio, route, streamId, channels);
  });
}

/** Those of a playback that has stopped have none, until it goes on. */
function hasHandle({ streamHandle }: AudioStream) {
  return streamHandle !== 0;
}

function readUses({ streamId, streamUsed }: AudioStream): Required<RouteUse>[] {
  if (!streamUsed) return [];
  const { Line, SPDIF: spdif, USB: usb, File } = streamUsed;
  const isRecorded = File.Channel.length > 0; // then USB belongs to the recording
  const uses: Required<RouteUse>[] = [
    { route: LINE_IN_OUT, streamId, channels: Line.Channel },
    { route: SPDIF, streamId, channels: spdif.Channel },
    { route: USB, streamId, channels: isRecorded ? [] : usb.Channel },
    { route: FILE, streamId, channels: File.Channel },
  ];
  return uses.filter(({ channels }) => channels.length > 0);
}

/** The monitor has sinks only, whatever a script may ask for. */
export function getSides(id: FunctionId, side: AudioFunctionType) {
  return isEmulator(id) ? listSides(side) : [AudioFunctionType.SinkAudioData];
}

/** The same each time, for those who follow the store. */
const NO_ALIASES: StreamAlias[] = [];

/** The names that the user has given to them. */
export function getStreamAliases({ audioTrafficStreams }: ProjectFile, id: FunctionId, side: AudioFunctionType) {
  return audioTrafficStreams[id]?.streamAliases[side]?.streamIdNames ?? NO_ALIASES;
}

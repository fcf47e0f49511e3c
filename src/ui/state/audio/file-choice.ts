import { AudioFunctionType, RouteTypes } from '~/shared/enums';
import type { AudioSide, FileChoice } from './store';
import { findFeed } from './uses';

const { FILE } = RouteTypes;

/**
 * The file that another client records or plays is shown like the user's own, but only while it runs: then the file and the
 * streams that he has chosen are back.
 */

export function getFileChoice({ fileChoice, file, uses }: AudioSide): FileChoice {
  const { path, isRepeated } = file;
  return fileChoice ?? { path, isRepeated, uses: uses.filter(({ route }) => route === FILE) };
}

/** Call it when a file has ended. */
export function restoreFileChoice(audio: AudioSide, side: AudioFunctionType) {
  const { fileChoice } = audio;
  if (!fileChoice) return;
  const { path, isRepeated, uses } = fileChoice;
  audio.fileChoice = undefined;
  Object.assign(audio.file, { path, isRepeated });
  audio.uses = audio.uses.filter(({ route }) => route !== FILE);
  const isSource = side === AudioFunctionType.SourceAudioData;
  const isLeft = (streamId = -1) =>
    audio.streams.some((stream) => stream.streamId === streamId) && !(isSource && findFeed(audio, streamId));
  audio.uses.push(...uses.filter(({ streamId }) => isLeft(streamId)));
}

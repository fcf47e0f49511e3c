import type { AudioFunctionType, FunctionId } from '~/shared/enums';
import { type AudioSide, type AwaitedRequest, changeAudioSide, getAudioSide, updateAudioSide } from './store';

/**
 * A request tells the analyzer what runs, and that is known only after the answer to the one before. So there is one request
 * at a time about each thing; what the user changes meanwhile is asked for after the answer. Only files and the volume are
 * asked for at once.
 *
 *     if (postpone(id, side, route)) return;
 *     awaitAnswer(id, side, { about: route });
 *     socket.emit(…);
 *     // and with the answer
 *     if (isOverdue(takeAnswer(id, side, ({ about }) => about === route))) …; // ask again
 */

export function isAwaited({ awaited }: AudioSide, about: AwaitedRequest['about']) {
  return awaited.some((request) => request.about === about);
}

/** True when an answer about the same thing is still to come: it will have this asked for. */
export function postpone(id: FunctionId, side: AudioFunctionType, about: AwaitedRequest['about']) {
  if (!isAwaited(getAudioSide(id, side), about)) return false;
  updateAudioSide(id, side, ({ awaited }) => {
    for (const request of awaited) if (request.about === about) request.isOutdated = true;
  });
  return true;
}

export function awaitAnswer(
  id: FunctionId,
  side: AudioFunctionType,
  { about, position = -1 }: Pick<AwaitedRequest, 'about'> & { position?: number },
) {
  updateAudioSide(id, side, ({ awaited }) => {
    awaited.push({ about, position, isOutdated: false });
  });
}

/** The oldest request that the answer may be for. */
export function takeAnswer(id: FunctionId, side: AudioFunctionType, isMeant: (request: AwaitedRequest) => boolean) {
  const { awaited } = getAudioSide(id, side);
  const answered = awaited.find(isMeant);
  if (answered) changeAudioSide(id, side, { awaited: awaited.filter((request) => request !== answered) });
  return answered;
}

/**
 * Whether the analyzer may now have something else than the store. An answer that nobody waits for belongs to a request that
 * the user made before the window had heard of a new start.
 */
export function isOverdue(answered: AwaitedRequest | undefined) {
  return !answered || answered.isOutdated;
}

import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { requestRoute } from '~/ui/state/audio/route-request';
import { type Route, updateAudioSide } from '~/ui/state/audio/store';
import { findFreeChannel, setUse } from '~/ui/state/audio/uses';

/**
 * Puts a stream on a route with the next free channel or takes it off, and has the analyzer follow. False, and nothing
 * changes, when no channel is free.
 */
export function setStreamRoute(
  id: FunctionId,
  side: AudioFunctionType,
  route: Route,
  { streamId, isOn }: { streamId: number; isOn: boolean },
) {
  const channel = isOn ? findFreeChannel(id, side, route) : -1;
  const isFile = route === RouteTypes.FILE;
  // Too many sources for a file are said beside it, where the user can see which to take off.
  if (isOn && channel === -1 && !(isFile && side === AudioFunctionType.SourceAudioData)) return false;
  updateAudioSide(id, side, (audio) => setUse(audio, route, streamId, isOn ? [channel] : undefined));
  if (!isFile) requestRoute(id, side, route); // a file takes the streams that it finds at its start
  return true;
}

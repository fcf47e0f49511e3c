import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, LogLevels, RouteTypes, streamTypes } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import type { VerticalSelectedRoute } from '~/shared/ui-constants';
import { getTransceiver } from '~/ui/audio/function';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import { type AudioSide, getAudioSide, type Route } from '~/ui/state/audio/store';
import { findUse, getChannelLimit, getRouteName, isFedByTone, isHeldByLoopback, ROUTES } from '~/ui/state/audio/uses';
import { report } from '~/ui/state/report';

const { USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** Puts the stream of a clicked level bar on the selected route, or takes it off; says why where that can't be. */
export function assignStream(stream: AudioStream, selectedRoute: VerticalSelectedRoute) {
  const route = ROUTES.find(({ key }) => key === selectedRoute)?.route;
  if (route === undefined) return;
  const refusal = findObstacle(stream, route) ?? switchRoute(stream, route);
  if (refusal) report(stream.functionId, LogLevels.ERROR, refusal);
}

function findObstacle(stream: AudioStream, route: Route) {
  const { functionId: id, audioFunctionId: side, streamId, type, name } = stream;
  const audio = getAudioSide(id, side);
  if (isMonitor(id) && type !== streamTypes.AUDIO) return `${type} streams cannot be assigned to any routes.`;
  if ((route === USB || route === FILE) && audio.file.isRunning) {
    return `Cannot modify ${getRouteName(route)} route while File route is active.`;
  }
  if (side !== SourceAudioData) return undefined;
  if (route === FILE && !getTransceiver(id).fileInSupported) return 'FileIn is not supported by the connected device.';
  const use = findOtherUse(audio, streamId, route);
  if (!use) return undefined;
  return `Stream "${name}" is already assigned to ${use}. A stream can only be assigned to one route at a time.`;
}

/** A source takes its audio from one place, be it only a file that is to be played later. */
function findOtherUse(audio: AudioSide, streamId: number, route: Route) {
  if (isHeldByLoopback(audio, streamId)) return 'Loopback';
  if (isFedByTone(audio, streamId)) return 'Test Tone';
  const other = audio.uses.findLast((use) => use.streamId === streamId && use.route !== route);
  return other && getRouteName(other.route);
}

/** Answers why a stream can't be added. */
function switchRoute({ functionId: id, audioFunctionId: side, streamId }: AudioStream, route: Route) {
  const isOn = !findUse(getAudioSide(id, side), route, streamId);
  if (setStreamRoute(id, side, route, { streamId, isOn })) return undefined;
  const isRecorded = side === SinkAudioData && route === FILE;
  const limit = getChannelLimit(route);
  const shared = isRecorded ? ' (shared with USB)' : '';
  return `Cannot add more streams to ${getRouteName(route)} route. Maximum of ${limit} channels allowed${shared}.`;
}

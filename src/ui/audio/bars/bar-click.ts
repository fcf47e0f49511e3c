import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, LogLevels, RouteTypes, streamTypes } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { getTransceiver } from '~/ui/audio/function';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import { getAudioSide, type Route } from '~/ui/state/audio/store';
import { findUse, getChannelLimit, ROUTE_NAMES } from '~/ui/state/audio/uses';
import { report } from '~/ui/state/report';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

export const ROUTES = {
  [VerticalSelectedRoute.LINE]: LINE_IN_OUT,
  [VerticalSelectedRoute.SPDIF]: SPDIF,
  [VerticalSelectedRoute.USB]: USB,
  [VerticalSelectedRoute.FILE]: FILE,
} as const;

/** Puts the stream of a clicked level bar on the selected route, or takes it off; says why where that can't be. */
export function assignStream(stream: AudioStream, selectedRoute: VerticalSelectedRoute) {
  if (selectedRoute === VerticalSelectedRoute.NONE) return;
  const route = ROUTES[selectedRoute];
  const refusal = findObstacle(stream, route) ?? switchRoute(stream, route);
  if (refusal) report(stream.functionId, LogLevels.ERROR, refusal);
}

function findObstacle(stream: AudioStream, route: Route) {
  const { functionId: id, audioFunctionId: side, type, name, streamUsed } = stream;
  if (isMonitor(id) && type !== streamTypes.AUDIO) return `${type} streams cannot be assigned to any routes.`;
  if ((route === USB || route === FILE) && getAudioSide(id, side).file.isRunning) {
    return `Cannot modify ${ROUTE_NAMES[route]} route while File route is active.`;
  }
  if (side !== SourceAudioData) return undefined;
  if (route === FILE && !getTransceiver(id).fileInSupported) return 'FileIn is not supported by the connected device.';
  const use = streamUsed && findOtherUse(streamUsed, route);
  if (!use) return undefined;
  return `Stream "${name}" is already assigned to ${use}. A stream can only be assigned to one route at a time.`;
}

/** A source takes its audio from one place. */
function findOtherUse({ Loopback, Tone, Line, SPDIF: spdif, USB: usb, File }: AudioStreamUsedInfo, route: Route) {
  if (Loopback.TimesUsed > 0) return 'Loopback';
  if (Tone.TimesUsed > 0) return 'Test Tone';
  const uses = [Line, spdif, usb, File];
  const other = uses.findLastIndex(({ TimesUsed }, index) => TimesUsed > 0 && index !== route);
  return ROUTE_NAMES[other as Route];
}

/** Answers why a stream can't be added. */
function switchRoute({ functionId: id, audioFunctionId: side, streamId }: AudioStream, route: Route) {
  const isOn = !findUse(getAudioSide(id, side), route, streamId);
  if (setStreamRoute(id, side, route, { streamId, isOn })) return undefined;
  const isRecorded = side === SinkAudioData && route === FILE;
  const limit = getChannelLimit(route);
  const shared = isRecorded ? ' (shared with USB)' : '';
  return `Cannot add more streams to ${ROUTE_NAMES[route]} route. Maximum of ${limit} channels allowed${shared}.`;
}

import { AudioFunctionType, ControlConstants, type FunctionId, RouteTypes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isEmulator } from '~/shared/names';
import { socket } from '~/ui/bridge/bridge';
import { getEmulatorSettings } from '~/ui/state/emulator/settings';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { type AudioControlsStatus, getAudioControls } from './controls-status';
import { AudioSinkProps } from './sink-status';
import { getAudioStreams } from './streams';

const { QEL_ANALYZER_CONTROL_START, QEL_ANALYZER_CONTROL_STOP } = ControlConstants;

/** The routes that run with the streams on them. A file is started for itself, in `file-stream.ts`. */
export type StartedRoute = RouteTypes.LINE_IN_OUT | RouteTypes.SPDIF | RouteTypes.USB;

interface RouteRequest {
  id: FunctionId;
  direction: AudioFunctionType;
  route: StartedRoute;
  /** Everything that the route is to carry from now on; without any stream it stops. */
  streams: readonly { streamId: number; channels: readonly number[] }[];
  /** The analyzer sets it on Line only. */
  volume?: number;
}

/**
 * Asks the analyzer to carry exactly these streams on a route. Every screen that puts streams on routes changes the stores
 * first and then calls this; `audio-routes.ts` takes the answer, and undoes the route in all stores when it is refused.
 *
 *     const streams = controls.getAllSelectedStreams(route).filter(({ isChecked }) => isChecked);
 *     requestRoute({ id, direction, route, streams: streams.map((each) => ({ ...each, channels: each.allChannel })) });
 */
export function requestRoute(request: RouteRequest) {
  const key = getKey(request);
  unanswered.set(key, { latest: request, count: (unanswered.get(key)?.count ?? 0) + 1, isMixed: unanswered.has(key) });
  send(request);
}

/**
 * Requests for a route that the user makes faster than the analyzer answers can overtake each other there, and say what ran before
 * the first of them. After the last answer the analyzer is told once more what the route is to carry.
 */
const unanswered = new Map<string, { latest: RouteRequest; count: number; isMixed: boolean }>();

const getKey = ({ id, direction, route }: Pick<RouteRequest, 'id' | 'direction'> & { route: number }) =>
  `${id}-${direction}-${route}`;

/** Takes note of an answer, when the stores have it. A refusal has taken all streams off the route. */
export function settleRoute(id: FunctionId, direction: AudioFunctionType, route: number, isRefused = false) {
  const key = getKey({ id, direction, route });
  const requests = unanswered.get(key);
  if (!requests) return;
  const latest = isRefused ? { ...requests.latest, streams: [] } : requests.latest;
  if (requests.count > 1) {
    unanswered.set(key, { latest, count: requests.count - 1, isMixed: true });
    return;
  }
  unanswered.delete(key);
  if (requests.isMixed) requestRoute(latest);
}

/** No answer will come. */
export function forgetRouteRequests() {
  unanswered.clear();
}

function send({ id, direction, route, streams, volume }: RouteRequest) {
  const controls = getAudioControls(id, direction);
  const { isStarted, running, usualVolume } = readRoute(controls, route);
  const handles = new Map(getAudioStreams(id, direction).map(({ streamId, streamHandle }) => [streamId, streamHandle]));
  const entries = streams.flatMap(({ streamId, channels }) => {
    const handle = handles.get(streamId);
    if (handle === undefined) return []; // it has gone from the bus
    return channels.map((channelId) => ({ streamId: handle, channelId }));
  });
  const isSink = direction === AudioFunctionType.SinkAudioData;
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL,
    id,
    getCurrentPM(id),
    direction,
    streams.length > 0 ? QEL_ANALYZER_CONTROL_START : QEL_ANALYZER_CONTROL_STOP,
    { numRoutes: entries.length, routes: isSink ? entries : [], sources: isSink ? [] : entries },
    route,
    isStarted,
    running,
    volume ?? usualVolume,
    isEmulator(id) ? getEmulatorSettings(id) : undefined,
  );
}

function readRoute(controls: AudioControlsStatus, route: StartedRoute) {
  if (route === RouteTypes.LINE_IN_OUT) {
    return {
      isStarted: controls.getLineRouteStarted(),
      running: controls.getLineRouteRunning(),
      usualVolume: controls.getMuted() ? 0 : controls.getGain(),
    };
  }
  if (route === RouteTypes.SPDIF) {
    return {
      isStarted: controls.getSpdifRouteStarted(),
      running: controls.getSpdifRouteRunning(),
      usualVolume: controls.getGain(),
    };
  }
  return { isStarted: controls.getUsbRouteStarted(), running: AudioSinkProps.USB_ASIO, usualVolume: 71 };
}

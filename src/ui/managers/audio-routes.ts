import { AudioFunctionType, FunctionId, LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { isOverdue, takeAnswer } from '~/ui/state/audio/awaited';
import { requestRoute } from '~/ui/state/audio/route-request';
import { getAudioSide, updateAudioSide } from '~/ui/state/audio/store';
import { getRouteName, isStartedRoute } from '~/ui/state/audio/uses';
import { changeStandalone } from '~/ui/state/monitor/standalone';
import { report } from '~/ui/state/report';
import { isFunctionRunning } from '~/ui/state/running';

const { BusMonitor } = FunctionId;
const { ERROR, INFO } = LogLevels;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** Follows the routes, the volume and the standalone streams that the user has asked for. */
export function startAudioRoutes() {
  return listenToHub({
    VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED: ({ id, rc: { sinkRouteType, routeStarted } }) =>
      takeRoute(id, SinkAudioData, sinkRouteType, routeStarted),
    VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED: ({ id, rc: { sinkRouteType } }) =>
      undoRoute(id, SinkAudioData, sinkRouteType),
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED: ({ id, rc: { sourceRouteType, routeStarted } }) =>
      takeRoute(id, SourceAudioData, sourceRouteType, routeStarted),
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_NOT_STARTED: ({ id, rc: { sourceRouteType } }) =>
      undoRoute(id, SourceAudioData, sourceRouteType),

    VEXA_ANALYZER_BMSA_SETUP_SUCCESS: () => report(BusMonitor, INFO, 'Standalone stream setup succeeded'),
    VEXA_ANALYZER_BMSA_SETUP_FAILED() {
      report(BusMonitor, ERROR, 'Standalone stream setup failed');
      changeStandalone({ streams: undefined });
    },

    VEXA_ANALYZER_AUDIO_SINK_GAIN_SET: ({ id, volume }) => reportVolume(id, SinkAudioData, volume),
    VEXA_ANALYZER_AUDIO_SOURCE_GAIN_SET: ({ id, volume }) => reportVolume(id, SourceAudioData, volume),
    VEXA_ANALYZER_AUDIO_SINK_GAIN_NOT_SET: ({ id }) => report(id, ERROR, 'Audio volume could not be set!'),
    VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET: ({ id }) => report(id, ERROR, 'Audio volume could not be set!'),
  });
}

function takeRoute(id: FunctionId, side: AudioFunctionType, route: number | undefined, isRunning: boolean) {
  if (!isStartedRoute(route)) return;
  const way = side === SinkAudioData ? 'Out' : 'In';
  report(id, INFO, `Audio route setup for ${getRouteName(route)} ${way}${isRunning ? '' : ' is OFF'}`);
  if (!isFunctionRunning(id)) return; // it has ended meanwhile, and begins afresh the next time
  updateAudioSide(id, side, ({ running }) => {
    running[route] = isRunning;
  });
  if (isOverdue(takeAnswer(id, side, ({ about }) => about === route))) requestRoute(id, side, route);
}

/** Nothing is on a route that the analyzer has refused, whatever the user has changed there since. */
function undoRoute(id: FunctionId, side: AudioFunctionType, route?: number) {
  report(id, ERROR, 'Audio output could not be set!');
  takeAnswer(id, side, ({ about }) => about === route);
  updateAudioSide(id, side, (audio) => {
    audio.uses = audio.uses.filter((use) => use.route !== route);
    if (isStartedRoute(route)) audio.running[route] = false;
  });
}

function reportVolume(id: FunctionId, side: AudioFunctionType, reported?: number) {
  const { volume, isMuted } = getAudioSide(id, side);
  report(id, INFO, `Audio volume set: ${isMuted ? 0 : (reported ?? volume)}`);
}

import { AudioFunctionType, FunctionId, LogLevels, RouteTypes } from '~/shared/enums';
import { listenToHub, onAnswersLost } from '~/ui/bridge/listen';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { updateAudioSinks } from '~/ui/state/audio/function-state';
import { forgetRouteRequests, settleRoute } from '~/ui/state/audio/route-request';
import { AudioDestination } from '~/ui/state/audio/sink-status';
import { updateAudioChannels } from '~/ui/state/device/store';
import { report } from '~/ui/state/report';

const { BusMonitor } = FunctionId;
const { ERROR, INFO } = LogLevels;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** Follows the routes, the volume and the standalone streams that the user has asked for. */
export function startAudioRoutes() {
  const stopListening = listenToHub({
    VEXA_ANALYZER_AUDIO_SINK_CONTROL_STARTED({ id, rc: { sinkRouteType: route = -1, routeStarted } }) {
      reportRoute(id, route, 'Out', routeStarted);
      updateAudioControls(id, SinkAudioData, (controls) => controls.setRoutes(route, routeStarted));
      if (getAudioControls(id, SinkAudioData).getUserSelectedStreams(route).length === 0) releaseSink(id, route);
      settleRoute(id, SinkAudioData, route);
    },
    VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED({ id, rc: { sinkRouteType: route = -1 } }) {
      report(id, ERROR, 'Audio output could not be set!');
      updateAudioControls(id, SinkAudioData, (controls) => controls.resetAllStreams(route));
      updateAudioChannels((channels) => channels.resetRouteChannel(route, id));
      releaseSink(id, route);
      settleRoute(id, SinkAudioData, route, true);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_STARTED({ id, rc: { sourceRouteType: route = -1, routeStarted } }) {
      reportRoute(id, route, 'In', routeStarted);
      updateAudioControls(id, SourceAudioData, (controls) => controls.setRoutes(route, routeStarted));
      settleRoute(id, SourceAudioData, route);
    },
    VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_NOT_STARTED({ id, rc: { sourceRouteType: route = -1 } }) {
      report(id, ERROR, 'Audio output could not be set!');
      updateAudioControls(id, SourceAudioData, (controls) => controls.resetAllStreams(route));
      settleRoute(id, SourceAudioData, route, true);
    },

    VEXA_ANALYZER_BMSA_SETUP_SUCCESS: () => report(BusMonitor, INFO, 'Standalone stream setup succeeded'),
    VEXA_ANALYZER_BMSA_SETUP_FAILED() {
      report(BusMonitor, ERROR, 'Standalone stream setup failed');
      updateAudioControls(BusMonitor, SinkAudioData, (controls) => controls.resetBmsaStreams());
    },

    VEXA_ANALYZER_AUDIO_SINK_GAIN_SET: ({ id, volume }) => reportVolume(id, SinkAudioData, volume),
    VEXA_ANALYZER_AUDIO_SOURCE_GAIN_SET: ({ id, volume }) => reportVolume(id, SourceAudioData, volume),
    VEXA_ANALYZER_AUDIO_SINK_GAIN_NOT_SET: ({ id }) => report(id, ERROR, 'Audio volume could not be set!'),
    VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET: ({ id }) => report(id, ERROR, 'Audio volume could not be set!'),
  });
  const stopWatching = onAnswersLost(forgetRouteRequests);
  return () => {
    stopListening();
    stopWatching();
  };
}

function reportRoute(id: FunctionId, route: number, side: 'Out' | 'In', isStarted: boolean) {
  const names = isStarted ? AudioDestination : AudioDestination.slice(0, RouteTypes.FILE);
  report(id, INFO, `Audio route setup for ${names[route] ?? 'Unknown'} ${side}${isStarted ? '' : ' is OFF'}`);
}

function reportVolume(id: FunctionId, direction: AudioFunctionType, volume?: number) {
  const controls = getAudioControls(id, direction);
  report(id, INFO, `Audio volume set: ${controls.getMuted() ? 0 : (volume ?? controls.getGain())}`);
}

function releaseSink(id: FunctionId, route: number) {
  updateAudioSinks(id, (sinks) => sinks.setActiveInfoSink(route, false));
}

/*
 * Takes the analyzer's answers to requests for routes, volume and standalone streams into the
 * stores and reports them. Each answer first settles the request that it belongs to, found by what
 * the request is about. A confirmed route sets its running flag and is asked for again if the
 * request has become overdue; a refused one loses its streams. A confirmed volume is written only
 * when no other volume request is open.
 */
import { AudioFunctionType, FunctionId, LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { takeVolume } from '~/ui/state/audio/applied-interface';
import { isOverdue, takeAnswer } from '~/ui/state/audio/awaited';
import { requestRoute } from '~/ui/state/audio/route-request';
import { type AwaitedRequest, getAudioSide, updateAudioSide } from '~/ui/state/audio/store';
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
      // Drops the user's choice, so that the streams that the analyzer reports as saved count
      // again.
      changeStandalone({ streams: undefined });
    },

    VEXA_ANALYZER_AUDIO_SINK_GAIN_SET: ({ id, volume }) => takeSetVolume(id, SinkAudioData, volume),
    VEXA_ANALYZER_AUDIO_SOURCE_GAIN_SET: ({ id, volume }) => takeSetVolume(id, SourceAudioData, volume),
    VEXA_ANALYZER_AUDIO_SINK_GAIN_NOT_SET: ({ id }) => refuseVolume(id, SinkAudioData),
    VEXA_ANALYZER_AUDIO_SOURCE_GAIN_NOT_SET: ({ id }) => refuseVolume(id, SourceAudioData),
  });
}

function takeRoute(id: FunctionId, side: AudioFunctionType, route: number | undefined, isRunning: boolean) {
  // Answers without a route, or for one that is not started this way, have no running flag; they
  // are neither reported nor matched with a request.
  if (!isStartedRoute(route)) return;
  const way = side === SinkAudioData ? 'Out' : 'In';
  // Reads "Audio route setup for USB Out" for a sink that runs, with " is OFF" added when it has
  // stopped. It comes before the check below, so it is told even if the function has ended.
  report(id, INFO, `Audio route setup for ${getRouteName(route)} ${way}${isRunning ? '' : ' is OFF'}`);
  if (!isFunctionRunning(id)) return; // it has ended meanwhile, and begins afresh the next time
  updateAudioSide(id, side, ({ running }) => {
    running[route] = isRunning;
  });
  // The running flag is written first, so that a repeated request starts from the state just
  // confirmed. If the user has meanwhile taken the last stream off, the repeat asks for a stop.
  if (isOverdue(takeAnswer(id, side, ({ about }) => about === route))) requestRoute(id, side, route);
}

/** Nothing is on a route that the analyzer has refused, whatever the user has changed there since. */
function undoRoute(id: FunctionId, side: AudioFunctionType, route?: number) {
  report(id, ERROR, 'Audio output could not be set!');
  // Removes the request without looking at whether it is overdue: a refused route is not asked for
  // again.
  takeAnswer(id, side, ({ about }) => about === route);
  updateAudioSide(id, side, (audio) => {
    // Frees the channels that these streams held on the route. Only this side of this function is
    // touched, so others on the same route keep theirs.
    audio.uses = audio.uses.filter((use) => use.route !== route);
    if (isStartedRoute(route)) audio.running[route] = false;
  });
}

/** It stands in the store already, unless an audio interface has been applied or stopped since. */
function takeSetVolume(id: FunctionId, side: AudioFunctionType, set: number) {
  const answered = takeAnswer(id, side, isAboutVolume);
  // Read after takeAnswer, so that awaited no longer holds the request just answered and a match
  // below means another one.
  const { volume, isMuted, awaited } = getAudioSide(id, side);
  // While another volume request is open, this answer is out of date, and writing it would move
  // the volume back under the user's hand. An answer that matches no request is only reported.
  if (answered && !awaited.some(isAboutVolume)) updateAudioSide(id, side, (audio) => takeVolume(audio, volume, set));
  // Tells what is heard: a set volume of 75 is reported as 0 while the side is muted.
  report(id, INFO, `Audio volume set: ${isMuted ? 0 : set}`);
}

function refuseVolume(id: FunctionId, side: AudioFunctionType) {
  // Only the request is settled; the volume in the store stays as it is.
  takeAnswer(id, side, isAboutVolume);
  report(id, ERROR, 'Audio volume could not be set!');
}

/**
 * Volume requests share the awaited list with those for routes, whose about is the route itself.
 */
function isAboutVolume({ about }: AwaitedRequest) {
  return about === 'volume';
}

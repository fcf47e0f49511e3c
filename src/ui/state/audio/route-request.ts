import { AudioFunctionType, ControlConstants, type FunctionId, RouteTypes } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { isEmulator } from '~/shared/names';
import { socket } from '~/ui/bridge/bridge';
import { getEmulatorSettings } from '~/ui/state/emulator/settings';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { isFunctionRunning } from '~/ui/state/running';
import { awaitAnswer, postpone } from './awaited';
import { audioStore, changeAudioSide, getAudioSide, type Route, type StartedRoute, updateAudioSide } from './store';
import { findFreeChannel, setUse } from './uses';

const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;
const { LINE_IN_OUT, USB, FILE } = RouteTypes;

const { setAwaitsInterface } = audioStore.getState();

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
  const isFile = route === FILE;
  // Too many sources for a file are said beside it, where the user can see which to take off.
  if (isOn && channel === -1 && !(isFile && side === AudioFunctionType.SourceAudioData)) return false;
  updateAudioSide(id, side, (audio) => setUse(audio, route, streamId, isOn ? [channel] : undefined));
  const switched = audioStore.getState().awaitsInterface[id];
  if (switched) setAwaitsInterface((all) => ({ ...all, [id]: [...switched, { side, route, streamId, isOn }] }));
  else if (!isFile) requestRoute(id, side, route); // a file takes the streams that it finds at its start
  return true;
}

/** Ends the wait for an answer about an audio interface. What the user has switched meanwhile counts for more. */
export function settleInterface(id: FunctionId, takeAnswer = () => {}) {
  const switched = audioStore.getState().awaitsInterface[id] ?? [];
  setAwaitsInterface((all) => ({ ...all, [id]: undefined }));
  takeAnswer();
  if (!isFunctionRunning(id)) return;
  for (const { side, route, ...stream } of switched) {
    // What is recorded or played now has its streams from the answer, and no box can be changed.
    if (getAudioSide(id, side).file.isRunning && (route === USB || route === FILE)) continue;
    // After an answer about the other side it is as the user left it, and would be switched to another channel.
    updateAudioSide(id, side, (audio) => setUse(audio, route, stream.streamId));
    setStreamRoute(id, side, route, stream);
  }
}

/**
 * Has the analyzer carry exactly what `uses` says about a route; without any stream the route stops. Every screen that
 * puts streams on routes changes the store first and then calls this. `audio-routes.ts` takes the answer.
 */
export function requestRoute(id: FunctionId, side: AudioFunctionType, route: StartedRoute) {
  if (postpone(id, side, route)) return;
  awaitAnswer(id, side, { about: route });

  const { uses, streams, running, volume, isMuted } = getAudioSide(id, side);
  const entries = uses
    .filter((use) => use.route === route)
    .flatMap(({ streamId, channels }) => {
      const stream = streams.find((each) => each.streamId === streamId);
      return stream ? channels.map((channelId) => ({ streamId: stream.streamHandle, channelId })) : [];
    });
  const isSink = side === AudioFunctionType.SinkAudioData;
  const isUnknown = running[route] === undefined && route !== USB;
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL,
    id,
    getCurrentPM(id),
    side,
    entries.length > 0 ? START : STOP,
    { numRoutes: entries.length, routes: isSink ? entries : [], sources: isSink ? [] : entries },
    route,
    running[route] ?? false,
    isUnknown ? -1 : route,
    // The analyzer sets it on the line route only.
    route === USB ? 71 : isMuted && route === LINE_IN_OUT ? 0 : volume,
    isEmulator(id) ? getEmulatorSettings(id) : undefined,
  );
}

/** Of the line route. A muted one has a value of 0, and gets its volume back later. */
export function setVolume(id: FunctionId, side: AudioFunctionType, value: number, isMuted: boolean) {
  changeAudioSide(id, side, isMuted ? { isMuted } : { isMuted, volume: value });
  awaitAnswer(id, side, { about: 'volume' });
  const isKnown = getAudioSide(id, side).running[LINE_IN_OUT] !== undefined;
  socket.emit(
    ipcMessage.VEXA_ANALYZER_AUDIO_CONTROL_GAIN,
    id,
    getCurrentPM(id),
    side,
    isKnown ? LINE_IN_OUT : -1,
    value,
    isEmulator(id) ? getEmulatorSettings(id) : undefined,
  );
}

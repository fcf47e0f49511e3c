import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, LogLevels, RouteTypes, streamTypes } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { findFreeChannel, getChannelLimit } from '~/ui/audio/free-channel';
import { getTransceiver } from '~/ui/audio/function';
import { CONTROLS_TAG } from '~/ui/state/audio/controls-record';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { updateAudioSinks } from '~/ui/state/audio/function-state';
import { requestRoute, type StartedRoute } from '~/ui/state/audio/route-request';
import { getAudioChannels, updateAudioChannels } from '~/ui/state/device/store';
import { report } from '~/ui/state/report';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

export const ROUTES = {
  [VerticalSelectedRoute.LINE]: LINE_IN_OUT,
  [VerticalSelectedRoute.SPDIF]: SPDIF,
  [VerticalSelectedRoute.USB]: USB,
  [VerticalSelectedRoute.FILE]: FILE,
} as const;

type Route = (typeof ROUTES)[keyof typeof ROUTES];

/** Puts the stream of a clicked level bar on the selected route, or takes it off; says why where that can't be. */
export function assignStream(stream: AudioStream, selectedRoute: VerticalSelectedRoute) {
  if (selectedRoute === VerticalSelectedRoute.NONE) return;
  const route = ROUTES[selectedRoute];
  const refusal = findObstacle(stream, route) ?? switchRoute(stream, route);
  if (refusal) report(stream.functionId, LogLevels.ERROR, refusal);
  else if (route !== FILE) sendRoute(stream, route); // a file takes the streams that it finds at its start
}

function findObstacle(stream: AudioStream, route: Route) {
  const { functionId: id, audioFunctionId: direction, type, name, streamUsed } = stream;
  if (isMonitor(id) && type !== streamTypes.AUDIO) return `${type} streams cannot be assigned to any routes.`;
  if ((route === USB || route === FILE) && getAudioControls(id, direction).getFileEnable()) {
    return `Cannot modify ${CONTROLS_TAG[route]} route while File route is active.`;
  }
  if (direction !== SourceAudioData) return undefined;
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
  return CONTROLS_TAG[other];
}

/** Answers why a stream can't be added. */
function switchRoute({ functionId: id, audioFunctionId: direction, streamId, name }: AudioStream, route: Route) {
  const onRoute = getAudioControls(id, direction).getUserSelectedStreams(route);
  if (onRoute.some((each) => each.streamId === streamId)) {
    updateAudioControls(id, direction, (controls) => {
      controls.removeUserSelectedStream(streamId, route);
      controls.removeStreams(route, streamId);
    });
    return undefined;
  }

  const isSink = direction === SinkAudioData;
  // Files are recorded by way of USB.
  const isRecorded = isSink && route === FILE;
  const limit = getChannelLimit(isRecorded ? USB : route, direction);
  const isFull = isSink && !isRecorded && onRoute.length >= limit;
  const channel = isFull ? -1 : isRecorded ? findRecordingChannel(limit) : findFreeChannel(id, direction, route);
  if (channel === -1 && (isSink || route !== FILE)) {
    const shared = isRecorded ? ' (shared with USB)' : '';
    return `Cannot add more streams to ${CONTROLS_TAG[route]} route. Maximum of ${limit} channels allowed${shared}.`;
  }
  updateAudioControls(id, direction, (controls) => {
    controls.addUserSelectedStream(streamId, name, CONTROLS_TAG[route], channel, route);
    controls.addStreams(route, streamId, !isSink && route === FILE ? undefined : channel);
  });
  return undefined;
}

function findRecordingChannel(limit: number) {
  const used = getAudioChannels().getUsedChannels(USB);
  return Array.from({ length: limit }, (_, channel) => channel).find((channel) => !used.includes(channel)) ?? -1;
}

/** The streams as the user has put them; on USB a sink stream may have several channels. */
function sendRoute({ functionId: id, audioFunctionId: direction }: AudioStream, route: StartedRoute) {
  const isSink = direction === SinkAudioData;
  const controls = getAudioControls(id, direction);
  const streams = controls.getUserSelectedStreams(route).map(({ streamId, channel = -1 }) => {
    const several = isSink && route === USB ? controls.getAllChannels(route, streamId) : [];
    return { streamId, channels: several.length > 0 ? several : [channel] };
  });
  updateAudioSinks(id, (sinks) => {
    if (isSink)
      sinks.setActiveInfoSink(route, true); // the answer clears it when no stream is left
    else sinks.setActiveInfo(direction, route);
  });
  if (isSink) {
    updateAudioChannels((channels) => {
      channels.resetRouteChannel(route, id);
      for (const channel of streams.flatMap((each) => each.channels)) channels.setUsedChannels(route, channel, id);
    });
  }
  const volume = route === USB ? undefined : controls.getMuted() ? 0 : controls.getGain();
  requestRoute({ id, direction, route, streams, volume });
}

import { WAV_SAMPLE_RATE_96KHZ } from '~/shared/constants';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { deviceStore } from '~/ui/state/device/store';
import {
  type AudioSide,
  FUNCTIONS_WITH_AUDIO,
  getAudioSide,
  type Loopback,
  type Route,
  type RouteUse,
  type StartedRoute,
} from './store';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

interface RouteNames {
  route: Route;
  /** The name in what an analyzer supports, and for the choice above the level bars. */
  key: Exclude<VerticalSelectedRoute, VerticalSelectedRoute.NONE>;
  /** The name on the screens, in messages, and in what the analyzer reports of a stream. */
  label: keyof AudioStreamUsedInfo;
}

/** In the order of the screens, which is also that of the numbers. */
export const ROUTES = [
  { route: LINE_IN_OUT, key: VerticalSelectedRoute.LINE, label: 'Line' },
  { route: SPDIF, key: VerticalSelectedRoute.SPDIF, label: 'SPDIF' },
  { route: USB, key: VerticalSelectedRoute.USB, label: 'USB' },
  { route: FILE, key: VerticalSelectedRoute.FILE, label: 'File' },
] as const satisfies RouteNames[];

export function getRouteName(route: Route) {
  return ROUTES[route].label;
}

/** At 96 kHz with 32 bits the USB connection carries half of the channels. Files go by way of it. */
export function getRouteMaxChannels(route: RouteTypes, sampleRateHz: number, usbResolution: number) {
  if (route === LINE_IN_OUT || route === SPDIF) return 2;
  return sampleRateHz === WAV_SAMPLE_RATE_96KHZ && usbResolution === 32 ? 16 : 32;
}

export function isStartedRoute(route?: number | string): route is StartedRoute {
  return route === LINE_IN_OUT || route === SPDIF || route === USB;
}

/**
 * What is on a route. A running file goes by way of USB: its streams are there too, with the channels that the analyzer
 * has given them.
 */
export function getUses({ uses, file, streams }: AudioSide, route: Route): RouteUse[] {
  const own = uses.filter((use) => use.route === route);
  if (route !== USB || !file.isRunning) return own;
  const isOwn = (streamId?: number) => own.some((use) => use.streamId === streamId);
  const byFile = uses.filter((use) => use.route === FILE && !isOwn(use.streamId));
  return [
    ...own,
    ...byFile.map(({ streamId }) => {
      const stream = streams.find((each) => each.streamId === streamId);
      return { route, streamId, channels: stream?.streamUsed?.USB.Channel ?? [] };
    }),
  ];
}

export function findUse(audio: AudioSide, route: Route, streamId: number) {
  return getUses(audio, route).find((use) => use.streamId === streamId);
}

/** Puts a stream on a route with exactly these channels; without channels takes it off. */
export function setUse({ uses }: AudioSide, route: Route, streamId: number, channels?: readonly number[]) {
  const index = uses.findIndex((use) => use.route === route && use.streamId === streamId);
  const next = channels ? [{ route, streamId, channels: [...channels] }] : [];
  if (index >= 0) uses.splice(index, 1, ...next);
  else uses.push(...next);
}

/** What feeds a source stream, in the words of the screens. It takes its audio from one place. */
export function findFeed(audio: AudioSide, streamId: number) {
  const use = audio.uses.find((each) => each.streamId === streamId);
  if (use) return getRouteName(use.route);
  if (isFedByTone(audio, streamId)) return 'Tone';
  return isHeldByLoopback(audio, streamId) ? 'Loopback' : undefined;
}

export function isFedByTone({ tones }: AudioSide, streamId: number) {
  return tones.some(({ streams }) => streams.some((each) => each.streamId === streamId));
}

/** Also by one that has no sink yet, or the source could go on a route meanwhile. */
export function isHeldByLoopback({ loopbacks }: AudioSide, streamId: number) {
  return loopbacks.some(({ sourceId }) => sourceId === streamId);
}

/** Only such a loopback runs. */
export function isCompleteLoopback({ sinkId, sourceId }: Loopback) {
  return sinkId !== undefined && sourceId !== undefined;
}

// ------------------------------------------------------------------------------------------------------------ channels

/** How many channels the route has with the analyzer's audio properties. */
export function getChannelLimit(route: Route) {
  const { sampleRateHz, usbResolution } = deviceStore.getState().deviceState.audioProps;
  return getRouteMaxChannels(route, sampleRateHz, usbResolution);
}

/** The channels of a route that sinks of these functions have. On USB the analyzer gives some away by itself. */
export function getTakenOutputs(route: Route, ids: readonly FunctionId[] = FUNCTIONS_WITH_AUDIO) {
  const taken = ids.flatMap((id) => {
    const { uses, streams } = getAudioSide(id, SinkAudioData);
    const reported = route === USB ? streams.map(({ streamUsed }) => streamUsed?.USB.Channel ?? []) : [];
    return [...uses.filter((use) => use.route === route).map(({ channels }) => channels), ...reported].flat();
  });
  return [...new Set(taken)];
}

/** The lowest channel for one more stream on the route; -1 when all are taken. */
export function findFreeChannel(id: FunctionId, side: AudioFunctionType, route: Route) {
  const carrier = side === SinkAudioData && route === FILE ? USB : route; // files are recorded by way of USB
  const limit = getChannelLimit(carrier);
  const taken = side === SourceAudioData ? getSourceChannels(id, route) : getTakenOutputs(carrier);
  const free = Array.from({ length: limit }, (_, channel) => channel).find((channel) => !taken.includes(channel));
  const isShared = side === SourceAudioData && (route === LINE_IN_OUT || route === SPDIF);
  return free ?? (isShared ? 0 : -1); // two inputs serve any number of sources
}

/** Sources don't take channels from those of other functions. */
function getSourceChannels(id: FunctionId, route: Route) {
  return getUses(getAudioSide(id, SourceAudioData), route).flatMap(({ channels }) => channels);
}

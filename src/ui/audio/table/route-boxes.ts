import type { AudioStream } from '~/shared/audio';
import { getRouteMaxChannels } from '~/shared/audio-streams';
import { AudioFunctionType, RouteTypes } from '~/shared/enums';
import type { AudioControlsStatus } from '~/ui/state/audio/controls-status';
import type { AudioSinkStatus } from '~/ui/state/audio/sink-status';
import type { AudioChannelsStatus } from '~/ui/state/device/audio-channels';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;

/** The routes that a stream table offers, in its order. */
export const ROUTES = [
  { route: LINE_IN_OUT, key: 'line', label: 'Line' },
  { route: SPDIF, key: 'spdif', label: 'SPDIF' },
  { route: USB, key: 'usb', label: 'USB' },
  { route: FILE, key: 'file', label: 'File' },
] as const;

export type OfferedRoute = (typeof ROUTES)[number]['route'];
type StreamIds = ReadonlySet<number>;

/** What the boxes of one function and direction depend on. */
export interface Situation {
  streams: readonly AudioStream[];
  controls: AudioControlsStatus;
  sinks: AudioSinkStatus;
  channels: AudioChannelsStatus;
  /** What the analyzer has. */
  routesSupported: { line: boolean; spdif: boolean; usb: boolean };
  isSpdifAvailable: boolean;
  fileInSupported: boolean;
  sampleRateHz: number;
  usbResolution: number;
}

/** The streams, by route and id, whose box is ticked, and those whose box can't be changed. */
export function getRouteBoxes(situation: Situation) {
  const { controls } = situation;
  const isSource = controls.getAudioFunctionId() === AudioFunctionType.SourceAudioData;
  const isDisabled = isSource ? judgeSources(situation) : judgeSinks(situation);
  const recorded = controls.getFileEnable() ? getCheckedIds(controls, FILE) : new Set<number>();
  const pick = (test: (route: OfferedRoute, streamId: number) => boolean) =>
    ROUTES.map(({ route }): StreamIds => {
      const listed = controls.getAllSelectedStreams(route).map(({ streamId }) => streamId);
      return new Set(listed.filter((streamId) => test(route, streamId)));
    });
  const checked = ROUTES.map(({ route }) => getCheckedIds(controls, route));
  return {
    // A running file goes by way of USB.
    controlChecked: pick((route, id) => checked[route].has(id) || (route === USB && recorded.has(id))),
    controlDisable: pick(isDisabled),
  };
}

/** Sinks share the outputs of the analyzer with all functions. */
function judgeSinks(situation: Situation) {
  const { streams, controls, sinks, channels } = situation;
  const silent = new Set(
    streams.filter(({ dataAvailable }) => dataAvailable === false).map(({ streamId }) => streamId),
  );
  const isFileRunning = controls.getFileEnable();
  const routes = ROUTES.map(({ route }) => {
    const checked = getCheckedIds(controls, route);
    const isFree =
      channels.getUsedChannels(route).length < getLimit(situation, route) ||
      (sinks.getActiveSinkControl(route) === -1 && checked.size === 0);
    return { checked, isFree, isSupported: isSupported(situation, route) };
  });

  return function isDisabled(route: OfferedRoute, streamId: number): boolean {
    const { checked, isFree, isSupported } = routes[route];
    if (route === FILE) {
      if (isFileRunning) return true;
      if (checked.has(streamId)) return false;
      return checked.size >= getLimit(situation, FILE) || isDisabled(USB, streamId);
    }
    if (!isSupported || silent.has(streamId) || (route === USB && isFileRunning)) return true;
    return !checked.has(streamId) && !isFree;
  };
}

/** A source takes its audio from one place. */
function judgeSources(situation: Situation) {
  const { controls, isSpdifAvailable, fileInSupported } = situation;
  const isFileRunning = controls.getFileEnable();
  const checked = ROUTES.map(({ route }) => getCheckedIds(controls, route));

  return function isDisabled(route: OfferedRoute, streamId: number) {
    if (!isSupported(situation, route) || isFedByEmulator(controls, streamId)) return true;
    if (route === FILE && (!fileInSupported || isFileRunning)) return true;
    if (checked[route].has(streamId)) return false;
    if (checked.some((ids) => ids.has(streamId))) return true;
    if (route === LINE_IN_OUT) return false;
    if (route === SPDIF) return !isSpdifAvailable;
    return isFileRunning || checked[route].size >= getLimit(situation, route);
  };
}

/** By an applied test tone, or by a loopback. */
export function isFedByEmulator(controls: AudioControlsStatus, streamId: number) {
  return controls.isToneEnabled(streamId) || isFedByLoopback(controls, streamId);
}

export function isFedByLoopback(controls: AudioControlsStatus, streamId: number) {
  return controls.getLoopbackStreams().some(({ sourceId, sinkId }) => sourceId === streamId && sinkId !== -1);
}

function getCheckedIds(controls: AudioControlsStatus, route: OfferedRoute): StreamIds {
  const checked = controls.getAllSelectedStreams(route).filter(({ isChecked }) => isChecked);
  return new Set(checked.map(({ streamId }) => streamId));
}

/** Files need nothing of the analyzer. */
function isSupported({ routesSupported }: Situation, route: OfferedRoute) {
  const { line, spdif, usb } = routesSupported;
  return [line, spdif, usb, true][route];
}

function getLimit({ controls, isSpdifAvailable, sampleRateHz, usbResolution }: Situation, route: OfferedRoute) {
  const isSink = controls.getAudioFunctionId() === AudioFunctionType.SinkAudioData;
  return route === SPDIF && !isSpdifAvailable ? 0 : getRouteMaxChannels(route, sampleRateHz, usbResolution, isSink);
}

import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import { findFreeChannel, getChannelLimit } from '~/ui/audio/free-channel';
import { CONTROLS_TAG } from '~/ui/state/audio/controls-record';
import { getAudioControls, updateAudioControls } from '~/ui/state/audio/controls-status';
import { updateAudioSinks } from '~/ui/state/audio/function-state';
import { requestRoute, type StartedRoute } from '~/ui/state/audio/route-request';
import { updateAudioChannels } from '~/ui/state/device/store';
import { getEmulatorConnectedStatus } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import type { OfferedRoute } from './route-boxes';

const { USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** The stream whose box was clicked. */
interface Target {
  id: FunctionId;
  direction: AudioFunctionType;
  streamId: number;
  name: string;
}

/** Puts a stream on a route or takes it off, and asks the analyzer for the same. */
export function setStreamRoute(target: Target, route: OfferedRoute, isOn: boolean) {
  if (route === FILE) setFileStream(target, isOn);
  else {
    if (isOn) putOn(target, route);
    else takeOff(target, route);
    if (route === USB || isRunning(target.id)) sendRoute(target, route);
  }
}

/** The file takes the streams that it finds at its start. */
function setFileStream({ id, direction, streamId, name }: Target, isOn: boolean) {
  const channel = isOn && direction === SourceAudioData ? findFreeChannel(id, direction, FILE) : -1;
  updateAudioControls(id, direction, (controls) => {
    controls.setFileEnable(false);
    if (isOn) {
      controls.addUserSelectedStream(streamId, name, CONTROLS_TAG[FILE], channel, FILE);
      controls.addStreams(FILE, streamId);
    } else {
      controls.removeUserSelectedStream(streamId, FILE);
      controls.removeStreams(FILE, streamId);
    }
  });
}

function putOn({ id, direction, streamId, name }: Target, route: StartedRoute) {
  const isSink = direction === SinkAudioData;
  updateAudioSinks(id, (sinks) => {
    if (isSink) sinks.setActiveInfoSink(route, true);
    else sinks.setActiveInfo(direction, route);
  });

  const isShared = !isSink && route !== USB; // both channels feed any number of streams
  const isFull =
    getAudioControls(id, direction).getUserSelectedStreams(route).length >= getChannelLimit(route, direction);
  if (isFull && !isShared) return;
  const channel = findFreeChannel(id, direction, route);
  updateAudioControls(id, direction, (controls) => {
    controls.addUserSelectedStream(streamId, name, CONTROLS_TAG[route], channel, route);
    controls.addStreams(route, streamId, channel);
  });
  if (isSink) updateAudioChannels((channels) => channels.setUsedChannels(route, channel, id));
}

function takeOff({ id, direction, streamId }: Target, route: StartedRoute) {
  const held = getAudioControls(id, direction).getAllChannels(route, streamId);
  updateAudioControls(id, direction, (controls) => {
    controls.removeUserSelectedStream(streamId, route);
    controls.removeStreams(route, streamId);
  });
  if (direction === SinkAudioData) updateAudioChannels((channels) => channels.removeChannels(route, held));
}

/** Each stream with one channel; on USB a sink stream may have several. */
function sendRoute({ id, direction }: Target, route: StartedRoute) {
  const hasSeveral = route === USB && direction === SinkAudioData;
  const streams = getAudioControls(id, direction)
    .getAllSelectedStreams(route)
    .filter(({ isChecked }) => isChecked)
    .map(({ streamId, channel, allChannel }) => ({ streamId, channels: hasSeveral ? allChannel : [channel] }));
  requestRoute({ id, direction, route, streams });
}

function isRunning(id: FunctionId) {
  if (isEmulator(id)) return !getEmulatorConnectedStatus(id).play;
  return !monitorStore.getState().monitorConnectedStatus.play;
}

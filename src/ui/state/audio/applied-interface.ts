import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { getToneTypeFromString } from '~/shared/names';
import type {
  AudioInterface,
  InterfaceFile,
  InterfaceLoopback,
  InterfaceRoute,
  InterfaceStream,
  InterfaceTone,
} from '~/shared/sdk-records';
import { ToneFreqMin, ToneGainMaxdB } from '~/shared/ui-constants';
import type { AudioChannelsStatus } from '~/ui/state/device/audio-channels';
import { updateAudioChannels } from '~/ui/state/device/store';
import { CONTROLS_TAG } from './controls-record';
import { type AudioControlsStatus, updateAudioControls } from './controls-status';
import { updateAudioSinks } from './function-state';
import { toRouteStream } from './route-streams';
import type { AudioSinkStatus } from './sink-status';
import { getAudioStreams } from './streams';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

interface AppliedInterface {
  id: FunctionId;
  direction: AudioFunctionType;
  audioInterface: AudioInterface;
}

/** Takes over what the analyzer has applied of an interface file, and how that ended. What the file does not name is off. */
export function takeAppliedInterface(applied: AppliedInterface, rc: number) {
  const { id, direction } = applied;
  updateAudioControls(id, direction, (controls) => {
    applySingleDirectionInterfaceToAudioControls(controls, applied);
    controls.setAudioInterfaceApplyStatus(rc);
  });
  updateAudioSinks(id, (sinks) => applySingleDirectionInterfaceToAudioSinks(sinks, applied));
  if (direction !== SinkAudioData) return; // sources take no channels from each other
  updateAudioChannels((channels) => applySingleDirectionInterfaceToChannels(channels, applied));
}

function applySingleDirectionInterfaceToAudioControls(controls: AudioControlsStatus, applied: AppliedInterface) {
  const { id, direction, audioInterface } = applied;
  controls.reset();
  for (const { route, streams } of getRoutes(applied)) {
    for (const { info, channels } of streams) {
      const stream = findStream(id, direction, info);
      if (!stream) continue;
      const entry = { ...toRouteStream(stream, stream.name, channels), isChecked: true };
      controls.getAllSelectedStreams(route).push(entry);
      controls.addUserSelectedStream(stream.streamId, stream.name, CONTROLS_TAG[route], entry.channel, route);
      controls.setRoutes(route, true);
    }
  }
  const { Line, Tone = [], Loopback = [] } = audioInterface;
  if (Line?.Volume !== undefined) controls.setGain(Line.Volume);
  applyFile(controls, getFile(applied));
  for (const [position, tone] of Tone.entries()) applyTone(controls, id, tone, position);
  for (const [position, loopback] of Loopback.entries()) applyLoopback(controls, id, loopback, position);
}

function applySingleDirectionInterfaceToAudioSinks(sinks: AudioSinkStatus, applied: AppliedInterface) {
  const { direction } = applied;
  sinks.resetInfo(direction);
  for (const { route } of getRoutes(applied)) {
    if (direction === SinkAudioData) sinks.setActiveInfoSink(route, true);
    else sinks.setActiveInfo(direction, route);
  }
}

function applySingleDirectionInterfaceToChannels(used: AudioChannelsStatus, applied: AppliedInterface) {
  used.resetChannels(applied.id);
  for (const { route, streams } of getRoutes(applied)) {
    if (route === FILE) continue; // a file has channels of its own
    for (const channel of streams.flatMap(({ channels }) => channels)) used.setUsedChannels(route, channel, applied.id);
  }
}

// ------------------------------------------------------------------------------------------------------------- streams

/** The routes in use, with what is on them. Entries that the analyzer has not filled in are left out where they are read. */
function getRoutes(applied: AppliedInterface) {
  const { Line, SPDIF: spdif, USB: usb } = applied.audioInterface;
  const streamsOf = ({ Streams = [] }: InterfaceRoute = {}) =>
    Streams.map(({ StreamInfo, ChannelList = [] }) => ({ info: StreamInfo, channels: ChannelList }));
  const { Streams: files = [] } = getFile(applied);
  return [
    { route: LINE_IN_OUT, streams: streamsOf(Line) },
    { route: SPDIF, streams: streamsOf(spdif) },
    { route: USB, streams: streamsOf(usb) },
    { route: FILE, streams: files.map(({ Channel, ...info }) => ({ info, channels: [Channel] })) },
  ].filter(({ streams }) => streams.length > 0);
}

function getFile({ direction, audioInterface: { FileSave, FileStream } }: AppliedInterface): InterfaceFile {
  return (direction === SinkAudioData ? FileSave : FileStream) ?? {};
}

/** The monitor's files name the bus slot, those of emulators the row. */
function findStream(id: FunctionId, direction: AudioFunctionType, info?: InterfaceStream): AudioStream | undefined {
  const streams = getAudioStreams(id, direction);
  if (id !== FunctionId.BusMonitor) return streams.find(({ streamId }) => streamId === info?.StreamId);
  const side = info?.Direction?.toUpperCase();
  return streams.find((stream) => stream.busSlots === info?.StreamId && stream.direction === side);
}

// -------------------------------------------------------------------------------------------- files, tones and loopbacks

function applyFile(controls: AudioControlsStatus, { Streams = [], Location, Repeat }: InterfaceFile) {
  if (Streams.length === 0) return;
  if (Location) controls.setFileStreamPath(Location);
  controls.setFileEnable(true);
  controls.setFileStreamRepeat(Boolean(Repeat)); // recordings have none
}

/** The reset has left one tone, and one empty loopback. */
function applyTone(controls: AudioControlsStatus, id: FunctionId, tone: InterfaceTone, position: number) {
  const { ToneType, Gain = 100 * ToneGainMaxdB, Freq = ToneFreqMin, ToneId, StreamInfo = [] } = tone;
  if (position > 0) controls.addTone();
  controls.updateTone(position, getToneTypeFromString(ToneType), Gain / 100, Freq, ToneId);
  controls.setToneEnabled(position, true);
  for (const info of StreamInfo) {
    const stream = findStream(id, SourceAudioData, info);
    if (!stream) continue;
    const { streamId, streamHandle, direction, slotNum = 0 } = stream;
    controls.setToneStream(position, {
      streamId,
      streamHandle,
      slotNum,
      channel: 0,
      direction: direction === 'DOWN' ? 0 : 1,
    });
    controls.addUserSelectedStream(streamId, stream.name, 'Tone');
  }
}

function applyLoopback(
  controls: AudioControlsStatus,
  id: FunctionId,
  { From, To }: InterfaceLoopback,
  position: number,
) {
  const sink = findStream(id, SinkAudioData, From);
  const source = findStream(id, SourceAudioData, To);
  if (!sink || !source) return;
  if (position === 0) {
    controls.updateFromLoopbackStream(0, sink.streamHandle, sink.streamId);
    controls.updateToLoopbackStream(0, source.streamHandle, source.streamId);
    controls.setLoopbackRouteStarted(true);
  } else {
    controls.addLoopbackStream({
      numId: controls.getNumLoopbackStreams() + 1,
      sinkStream: sink.streamHandle,
      sinkId: sink.streamId,
      sourceStream: source.streamHandle,
      sourceId: source.streamId,
    });
  }
  controls.addUserSelectedStream(source.streamId, source.name, 'Loopback');
}

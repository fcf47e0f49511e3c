import { AudioFunctionType, FunctionId, RouteTypes } from '~/shared/enums';
import { getToneTypeFromString } from '~/shared/names';
import type {
  AudioInterface,
  InterfaceFile,
  InterfaceRoute,
  InterfaceStream,
  InterfaceTone,
} from '~/shared/sdk-records';
import { MAX_TONE_GAIN_DB, ToneFreqMin } from '~/shared/ui-constants';
import { isAwaited } from './awaited';
import { getFileChoice, restoreFileChoice } from './file-choice';
import {
  type AudioSide,
  getAudioSide,
  type Loopback,
  newTone,
  type Route,
  type RouteUse,
  resetSide,
  type Tone,
  updateAudioSide,
} from './store';
import { showLoopbacks, showTone, silenceTones } from './tones';
import { isCompleteLoopback } from './uses';

const { LINE_IN_OUT, SPDIF, USB, FILE } = RouteTypes;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

interface AppliedInterface {
  id: FunctionId;
  side: AudioFunctionType;
  audioInterface: AudioInterface;
}

/**
 * Takes over what the analyzer has applied of an interface file. What the file does not name is off, but for the recording or
 * playback that the user prepares while another client applies it.
 */
export function takeAppliedInterface(applied: AppliedInterface, isOfUser: boolean) {
  const { id, side, audioInterface } = applied;
  const { Line, Tone = [] } = audioInterface;
  const loopbacks = readLoopbacks(applied);
  updateAudioSide(id, side, (audio) => {
    const { volume } = audio;
    const fileChoice = isOfUser ? undefined : getFileChoice(audio);
    resetSide(audio);
    audio.uses = readUses(applied);
    for (const { route } of audio.uses) if (route !== FILE) audio.running[route] = true;
    takeVolume(audio, volume, Line?.Volume);
    takeFile(audio, getFile(applied));
    if (Tone.length > 0) audio.tones = Tone.map((tone) => readTone(id, tone));
    audio.areLoopbacksRunning = loopbacks.length > 0;
    if (audio.areLoopbacksRunning) audio.loopbacks = loopbacks;
    audio.fileChoice = fileChoice;
    if (!audio.file.isRunning) restoreFileChoice(audio, side);
  });
}

/**
 * Takes over of what the analyzer has set up only what runs or has ended there without the window. All that the user prepares
 * stays.
 */
export function followAppliedInterface(applied: AppliedInterface) {
  const { id, side, audioInterface } = applied;
  const playing = (audioInterface.Tone ?? []).map((tone) => readTone(id, tone));
  const loopbacks = readLoopbacks(applied);
  const volume = audioInterface.Line?.Volume;
  updateAudioSide(id, side, (audio) => {
    if (volume !== undefined && !isAwaited(audio, 'volume')) takeVolume(audio, audio.volume, volume);
    audio.file.isRunning &&= Boolean(getFile(applied).Streams?.length);
    if (!audio.file.isRunning) restoreFileChoice(audio, side);
    if (loopbacks.length > 0 && !isAwaited(audio, 'loopbacks')) showLoopbacks(audio, loopbacks);
    audio.areLoopbacksRunning = Boolean(audioInterface.Loopback?.length);
    silenceTones(audio, (generatorId) => !playing.some((tone) => tone.generatorId === generatorId));
    for (const tone of playing) showTone(audio, tone);
  });
}

/** Entries that the analyzer has not filled in are left out where they are read. */
function readUses(applied: AppliedInterface): RouteUse[] {
  const { id, side, audioInterface } = applied;
  const { Line, SPDIF: spdif, USB: usb } = audioInterface;
  const toUse = (route: Route, channels: number[], info?: InterfaceStream) => {
    return { route, streamId: findStream(id, side, info)?.streamId, channels };
  };
  const read = (route: Route, { Streams = [] }: InterfaceRoute = {}) =>
    Streams.map(({ StreamInfo, ChannelList = [] }) => toUse(route, ChannelList, StreamInfo));
  const { Streams: files = [] } = getFile(applied);
  return [
    ...read(LINE_IN_OUT, Line),
    ...read(SPDIF, spdif),
    ...read(USB, usb),
    ...files.map(({ Channel, ...info }) => toUse(FILE, [Channel], info)),
  ];
}

function getFile({ side, audioInterface: { FileSave, FileStream } }: AppliedInterface): InterfaceFile {
  return (side === SinkAudioData ? FileSave : FileStream) ?? {};
}

/** The monitor's files name the bus slot, those of emulators the row. */
function findStream(id: FunctionId, side: AudioFunctionType, info?: InterfaceStream): Tone['streams'][0] | undefined {
  const { streams } = getAudioSide(id, side);
  if (id !== FunctionId.BusMonitor) {
    // Until an emulator has found its network no stream is listed. Their handles come with the list.
    if (streams.length === 0 && info) return { streamId: info.StreamId, streamHandle: 0 };
    return streams.find(({ streamId }) => streamId === info?.StreamId);
  }
  const direction = info?.Direction?.toUpperCase();
  return streams.find((stream) => stream.busSlots === info?.StreamId && stream.direction === direction);
}

/** The analyzer knows no mute: a muted route is one without volume, and gets back the one that it had. */
export function takeVolume(audio: AudioSide, before: number, volume = audio.volume) {
  if (volume === (audio.isMuted ? 0 : audio.volume)) return; // the user may also have turned it down to 0
  audio.isMuted = volume === 0;
  audio.volume = volume || before || audio.volume;
}

function takeFile({ file }: AudioSide, { Streams = [], Location, Repeat }: InterfaceFile) {
  if (Streams.length === 0) return;
  file.path = Location || file.path;
  file.isRunning = true;
  file.isRepeated = Boolean(Repeat); // recordings have none
}

function readLoopbacks({ id, audioInterface: { Loopback = [] } }: AppliedInterface): Loopback[] {
  return Loopback.map(({ From, To }) => ({
    sinkId: findStream(id, SinkAudioData, From)?.streamId,
    sourceId: findStream(id, SourceAudioData, To)?.streamId,
  })).filter(isCompleteLoopback);
}

function readTone(id: FunctionId, tone: InterfaceTone) {
  const { ToneType, Gain = 100 * MAX_TONE_GAIN_DB, Freq = ToneFreqMin, ToneId = -1, StreamInfo = [] } = tone;
  return {
    ...newTone(),
    type: getToneTypeFromString(ToneType),
    gain: Gain / 100,
    frequency: Freq,
    generatorId: ToneId,
    streams: StreamInfo.flatMap((info) => {
      const stream = findStream(id, SourceAudioData, info);
      return stream ? [{ streamId: stream.streamId, streamHandle: stream.streamHandle }] : [];
    }),
  };
}

/** Audio routes with their channels, and what the screens say about the streams on them. */

import type { AudioLevelEntry, AudioStream, SinkSourceStreams } from './audio';
import { AudioFunctionType, FunctionId, RouteTypes } from './enums';
import type { StreamAlias, StreamAliases, StreamAliasList } from './project';
import type { AudioStreamUsedInfo } from './sdk-records';
import { MAX_LOOPBACK_VEXA1, MAX_LOOPBACK_VEXA2 } from './ui-constants';

/** Where a source takes its audio from. */
export enum SourceRouteTypes {
  LINE_IN_OUT = 0,
  SPDIF = 1,
  USB = 2,
  FILE = 3,
  HIGHEST = FILE,
  TONE = 4,
  LOOPBACK = 5,
}

/** All routes, by the numbers of audio interface files. */
export enum InterfaceFileRouteTypes {
  LINE_IN_OUT = 0,
  SPDIF = 1,
  USB = 2,
  FILE = 3,
  TONE = 4,
  LOOPBACK = 5,
  BMSA = 6,
  HIGHEST = BMSA,
}

// ------------------------------------------------------------------------------------------------------------ channels

export const MaxRouteChannel = {
  LINE_IN_OUT: 2,
  SPDIF: 2,
  USB: 32,
  FILE_IN: 32,
  FILE_OUT: 32,
  BMSA: 8,
  TESTTONE: 32,
} as const;

/** At 96 kHz with 32 bits the USB connection carries half of the channels. */
export const MaxRouteChannel96K32B = {
  LINE_IN_OUT: 2,
  SPDIF: 2,
  USB: 16,
  FILE_IN: 16,
  FILE_OUT: 16,
  BMSA: 0,
  TESTTONE: 32,
} as const;

/** 0 for a route that doesn't exist. */
export function getMaxChannels(
  route: InterfaceFileRouteTypes | undefined,
  sampleRateHz?: number,
  usbResolution?: number,
  isSink = false,
): number {
  const limits = sampleRateHz === 96_000 && usbResolution === 32 ? MaxRouteChannel96K32B : MaxRouteChannel;
  const byRoute: Partial<Record<number, number>> = {
    [InterfaceFileRouteTypes.LINE_IN_OUT]: limits.LINE_IN_OUT,
    [InterfaceFileRouteTypes.SPDIF]: limits.SPDIF,
    [InterfaceFileRouteTypes.USB]: limits.USB,
    [InterfaceFileRouteTypes.FILE]: isSink ? limits.FILE_OUT : limits.FILE_IN,
    [InterfaceFileRouteTypes.TONE]: limits.TESTTONE,
    [InterfaceFileRouteTypes.LOOPBACK]: Math.max(MAX_LOOPBACK_VEXA1, MAX_LOOPBACK_VEXA2),
    [InterfaceFileRouteTypes.BMSA]: limits.BMSA,
  };
  return route === undefined ? 0 : (byRoute[route] ?? 0);
}

/** Sinks and sources number their routes in their own ways. */
const sinkRoutes: Partial<Record<number, InterfaceFileRouteTypes>> = {
  [RouteTypes.LINE_IN_OUT]: InterfaceFileRouteTypes.LINE_IN_OUT,
  [RouteTypes.SPDIF]: InterfaceFileRouteTypes.SPDIF,
  [RouteTypes.USB]: InterfaceFileRouteTypes.USB,
  [RouteTypes.FILE]: InterfaceFileRouteTypes.FILE,
  [RouteTypes.BMSA]: InterfaceFileRouteTypes.BMSA,
};
const sourceRoutes: Partial<Record<number, InterfaceFileRouteTypes>> = {
  [SourceRouteTypes.LINE_IN_OUT]: InterfaceFileRouteTypes.LINE_IN_OUT,
  [SourceRouteTypes.SPDIF]: InterfaceFileRouteTypes.SPDIF,
  [SourceRouteTypes.USB]: InterfaceFileRouteTypes.USB,
  [SourceRouteTypes.FILE]: InterfaceFileRouteTypes.FILE,
  [SourceRouteTypes.TONE]: InterfaceFileRouteTypes.TONE,
  [SourceRouteTypes.LOOPBACK]: InterfaceFileRouteTypes.LOOPBACK,
};

export function getRouteMaxChannels(
  route: RouteTypes,
  sampleRateHz?: number,
  usbResolution?: number,
  isSink = false,
): number {
  return getMaxChannels(sinkRoutes[route], sampleRateHz, usbResolution, isSink);
}

export function getRouteMaxChannelsSource(
  route: SourceRouteTypes,
  sampleRateHz?: number,
  usbResolution?: number,
): number {
  return getMaxChannels(sourceRoutes[route], sampleRateHz, usbResolution);
}

// ----------------------------------------------------------------------------------------------------------- stream use

/** Names the routes that use a stream. The line break before "Line" is looked for by those who show the text. */
export function getUsedInString({ File, Line, SPDIF, USB, Tone, Loopback }: AudioStreamUsedInfo): string {
  const routes = [
    { use: File, name: 'File' },
    { use: Line, name: '\n\tLine' },
    { use: SPDIF, name: 'SPDIF' },
    { use: USB, name: 'USB' },
    { use: Tone, name: 'Tone' },
    { use: Loopback, name: 'Loopback' },
  ];
  const names = routes.filter(({ use }) => use.TimesUsed > 0).map(({ name }) => name);
  return names.join(', ') || 'None';
}

const USB_CHANNELS_SHOWN = 4;

/** The summary with the channels of each route, one line a route; the summary itself when no channel is known. */
export function formatUsedIn(usedIn: string | undefined, streamUsed?: AudioStreamUsedInfo): string | undefined {
  if (!usedIn || usedIn === 'None' || !streamUsed) return usedIn;
  const { Line, USB, SPDIF, File } = streamUsed;
  const sides = (channels: number[]) => channels.map((channel) => (channel === 0 ? 'Left' : 'Right')).join(' and ');

  const lines: string[] = [];
  if (Line.Channel.length > 0) lines.push(`Line: ${sides(Line.Channel)}`);
  if (USB.Channel.length > 0) {
    const channels = USB.Channel.toSorted((a, b) => a - b);
    const more = channels.length > USB_CHANNELS_SHOWN ? '...' : '';
    lines.push(`USB channel(s): ${channels.slice(0, USB_CHANNELS_SHOWN).join(',')}${more}`);
  }
  if (SPDIF.Channel.length > 0) lines.push(`SPDIF: ${sides(SPDIF.Channel)}`);
  if (File.Channel.length > 0) lines.push(`File ${File.Channel.join(',')}`);

  const [onlyLine] = lines;
  if (lines.length === 1 && onlyLine) return onlyLine.replaceAll(': ', ' ');
  return lines.join('\n') || usedIn;
}

/** Forgets in place what the streams are used for, and returns them. */
export function clearStreamsUsed(streams: AudioStream[]): AudioStream[] {
  for (const stream of streams) {
    if (stream.streamUsed) stream.streamUsed = unused();
    stream.streamHandle = 0;
    stream.usedIn = '';
  }
  return streams;
}

function unused(): AudioStreamUsedInfo {
  const never = { TotalTimesUsed: 0, TimesUsed: 0 };
  return {
    File: { ...never, Channel: [] },
    Line: { ...never, Channel: [] },
    Loopback: { ...never, StreamId: [] },
    SPDIF: { ...never, Channel: [] },
    Tone: { ...never, ToneId: [] },
    USB: { ...never, Channel: [] },
  };
}

// --------------------------------------------------------------------------------------------------------------- names

const NO_MONITOR_STREAMS = 'No data available';
const NO_EMULATOR_STREAMS = 'No audio data available';

type NamedStream = Pick<AudioStream, 'streamId' | 'name'>;
type Aliases = readonly Pick<StreamAlias, 'streamId' | 'nameAlias'>[];

/** The user's name for the stream, else its own. */
export function getStreamName({ streamId, name }: NamedStream, aliases: Aliases): string {
  return aliases.find((alias) => alias.streamId === streamId)?.nameAlias || name;
}

/** One choice of a dropdown. */
export interface StreamOption {
  title: string;
  key: number;
  value: number;
  text: string;
  disabled: boolean;
}

/** "No Audio Stream", then the streams by number. */
export function getStreamOptions(streams: readonly NamedStream[], aliases: Aliases): StreamOption[] {
  const option = (id: number, text: string) => ({ title: '', key: id, value: id, text, disabled: false });
  return streams
    .filter(({ name }) => name !== NO_MONITOR_STREAMS && name !== NO_EMULATOR_STREAMS)
    .map((stream) => option(stream.streamId, getStreamName(stream, aliases)))
    .concat(option(-1, 'No Audio Stream'))
    .sort((a, b) => a.key - b.key);
}

// ------------------------------------------------------------------------------------------------- until streams are known

/** Base name of a new recording. */
export const DEFAULT_AUDIO_STREAM_NAME = 'audio-stream';

const placeholder = { streamId: -1, streamHandle: 0, direction: '--', slotsUsed: 0, type: '--' };

export const defaultAudioStreams: AudioStream[] = [
  {
    ...placeholder,
    functionId: FunctionId.BusMonitor,
    name: NO_MONITOR_STREAMS,
    windowed: 0,
    busSlots: 0,
    audioFunctionId: AudioFunctionType.SinkAudioData,
  },
];

export const defaultSinkAudioStreams: AudioStream[] = [
  {
    ...placeholder,
    functionId: FunctionId.Emulator1,
    name: NO_EMULATOR_STREAMS,
    channelNum: 0,
    slotNum: 0,
    audioFunctionId: AudioFunctionType.SinkAudioData,
  },
];

export const defaultSourceAudioStreams: AudioStream[] = [
  {
    ...placeholder,
    functionId: FunctionId.Emulator2,
    name: NO_EMULATOR_STREAMS,
    channelNum: 0,
    slotNum: 0,
    audioFunctionId: AudioFunctionType.SourceAudioData,
  },
];

export const defaultAudioStreamDbs: AudioLevelEntry[] = [{ streamId: -1, streamHandle: 0, level: -80 }];

export const defaultSinkSourceAudioStreams: SinkSourceStreams = [
  { stream: defaultSinkAudioStreams },
  { stream: defaultSourceAudioStreams },
];

export const defaultEmulatorAudioStreams: { emulator: SinkSourceStreams }[] = [
  { emulator: defaultSinkSourceAudioStreams },
  { emulator: defaultSinkSourceAudioStreams },
];

/** A function whose streams have no names from the user: sink, then source. */
export const defaultStreamIdNameAliases: StreamAliasList[] = [{ streamIdNames: [] }, { streamIdNames: [] }];

/** For the bus monitor and both emulators. */
export const defaultAudioTrafficStreams: StreamAliases[] = [
  { streamAliases: defaultStreamIdNameAliases },
  { streamAliases: defaultStreamIdNameAliases },
  { streamAliases: defaultStreamIdNameAliases },
];

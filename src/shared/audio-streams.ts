/** What the screens say about audio streams: their names, and the routes that use them. */

import type { AudioStream } from './audio';
import type { StreamAlias, StreamAliases, StreamAliasList } from './project';
import type { AudioStreamUsedInfo } from './sdk-records';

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
export function getStreamOptions(streams: readonly NamedStream[]): StreamOption[] {
  const option = (id: number, text: string) => ({ title: '', key: id, value: id, text, disabled: false });
  return streams
    .map(({ streamId, name }) => option(streamId, name))
    .concat(option(-1, 'No Audio Stream'))
    .sort((a, b) => a.key - b.key);
}

// ------------------------------------------------------------------------------------------------------------ defaults

/** Base name of a new recording. */
export const DEFAULT_AUDIO_STREAM_NAME = 'audio-stream';

/** A function whose streams have no names from the user: sink, then source. */
const defaultStreamIdNameAliases: StreamAliasList[] = [{ streamIdNames: [] }, { streamIdNames: [] }];

/** For the bus monitor and both emulators. */
export const defaultAudioTrafficStreams: StreamAliases[] = [
  { streamAliases: defaultStreamIdNameAliases },
  { streamAliases: defaultStreamIdNameAliases },
  { streamAliases: defaultStreamIdNameAliases },
];

import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, RouteTypes } from '~/shared/enums';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { ToneTypes } from '~/shared/ui-constants';
import type { AudioSide } from '~/ui/state/audio/store';
import { findUse } from '~/ui/state/audio/uses';
import type { StandaloneRecord } from '~/ui/state/monitor/defaults';
import { isSaved } from '~/ui/state/monitor/standalone';

const LONGEST_NAME = 10;

/** A stream and what it is used for, in the words of the summary. */
export interface StreamUse {
  streamId: number;
  name: string;
  line: string;
  spdif: string;
  usb: string;
  file: string;
  standalone: string;
  testTones: string;
  loopback: string;
  /** The whole name of the stream at the other end, where `loopback` names one. */
  partner?: string;
}

export interface Surroundings {
  side: AudioFunctionType;
  audio: AudioSide;
  /** The names of the streams of the other side. */
  partners: ReadonlyMap<number, string>;
  /** Missing where the monitor's part can't record standalone. */
  standalone?: StandaloneRecord;
  isStandaloneMode: boolean;
}

export function describeUse(stream: AudioStream, surroundings: Surroundings): StreamUse {
  const { side, audio, partners } = surroundings;
  const { streamId, name, streamUsed: used } = stream;
  const isSource = side === AudioFunctionType.SourceAudioData;
  const hasNumbers = isSource || (used?.USB.Channel.length ?? 0) > 0; // sinks reach a file by way of USB
  const isInFile = audio.file.isRunning && findUse(audio, RouteTypes.FILE, streamId) !== undefined;
  return {
    streamId,
    name,
    line: nameSides(used?.Line.Channel),
    spdif: nameSides(used?.SPDIF.Channel),
    usb: listNumbers(used?.USB.Channel),
    file: hasNumbers && isInFile ? listNumbers(used?.File.Channel) : '',
    standalone: streamId === -1 ? '' : describeStandalone(stream, surroundings),
    testTones: isSource ? nameTones(audio, used?.Tone.ToneId) : 'N/A',
    ...describeLoopback(partners, isSource, used?.Loopback),
  };
}

function nameSides(channels: readonly number[] = []) {
  return channels.map((channel) => (channel === 0 ? 'Left' : 'Right')).join(', ');
}

function listNumbers(channels: readonly number[] = []) {
  return channels.toSorted((a, b) => a - b).join(', ');
}

function describeStandalone(stream: AudioStream, { standalone, isStandaloneMode }: Surroundings) {
  if (!standalone) return 'N/A';
  if (isStandaloneMode) return stream.bmsaSaved ? 'Yes' : '';
  if (isSaved(standalone, stream)) return 'Yes';
  return standalone.streams || stream.bmsaSaved !== undefined ? 'No' : 'Unknown';
}

function nameTones({ tones }: AudioSide, toneIds: readonly number[] = []) {
  const types = toneIds.map((toneId) => tones.find(({ generatorId }) => generatorId === toneId)?.type);
  return types.map((type) => ToneTypes.find(({ value }) => value === type)?.str ?? 'unknown').join(', ');
}

/** A sink can feed several sources: then their number has to do. */
function describeLoopback(
  partners: Surroundings['partners'],
  isSource: boolean,
  used?: AudioStreamUsedInfo['Loopback'],
): Pick<StreamUse, 'loopback' | 'partner'> {
  const last = used?.StreamId.at(-1);
  if (!used || last === undefined) return { loopback: '' };
  if (!isSource && used.StreamId.length > 1) return { loopback: String(used.TotalTimesUsed) };
  const partner = partners.get(last) ?? 'unknown';
  return { loopback: partner.length > LONGEST_NAME ? `${partner.slice(0, LONGEST_NAME)}...` : partner, partner };
}

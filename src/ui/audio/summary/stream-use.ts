import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType } from '~/shared/enums';
import type { AudioStreamUsedInfo } from '~/shared/sdk-records';
import { ToneTypes } from '~/shared/ui-constants';
import type { AudioControlsStatus } from '~/ui/state/audio/controls-status';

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
  /** Of the stream's function and direction. */
  controls: AudioControlsStatus;
  /** The names of the streams of the other direction. */
  partners: ReadonlyMap<number, string>;
  /** The monitor's part can record standalone, and does so. */
  standalone: { isSupported: boolean; isEnabled: boolean };
}

export function describeUse(stream: AudioStream, { controls, partners, standalone }: Surroundings): StreamUse {
  const { streamId, name, streamUsed: used } = stream;
  const isSource = controls.getAudioFunctionId() === AudioFunctionType.SourceAudioData;
  const hasNumbers = isSource || (used?.USB.Channel.length ?? 0) > 0; // sinks reach a file by way of USB
  const isInFile =
    controls.getFileEnable() && controls.getFileCheckedSelectedStreams().some((each) => each.streamId === streamId);
  return {
    streamId,
    name,
    line: nameSides(used?.Line.Channel),
    spdif: nameSides(used?.SPDIF.Channel),
    usb: listNumbers(used?.USB.Channel),
    file: hasNumbers && isInFile ? listNumbers(used?.File.Channel) : '',
    standalone: streamId === -1 ? '' : describeStandalone(stream, controls, standalone),
    testTones: isSource ? nameTones(controls, used?.Tone.ToneId) : 'N/A',
    ...describeLoopback(partners, isSource, used?.Loopback),
  };
}

function nameSides(channels: readonly number[] = []) {
  return channels.map((channel) => (channel === 0 ? 'Left' : 'Right')).join(', ');
}

function listNumbers(channels: readonly number[] = []) {
  return channels.toSorted((a, b) => a - b).join(', ');
}

function describeStandalone(
  { streamId, bmsaSaved }: AudioStream,
  controls: AudioControlsStatus,
  { isSupported, isEnabled }: Surroundings['standalone'],
) {
  if (!isSupported) return 'N/A';
  if (isEnabled) return bmsaSaved ? 'Yes' : '';
  const selection = controls.getBmsaSelectedStreams().find((each) => each.streamId === streamId);
  if (selection?.bmsaSaved === undefined) return 'Unknown';
  return selection.bmsaSaved ? 'Yes' : 'No';
}

function nameTones(controls: AudioControlsStatus, toneIds: readonly number[] = []) {
  const types = toneIds.map((toneId) => controls.getAllTones().find((tone) => tone.toneId === toneId)?.tone);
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

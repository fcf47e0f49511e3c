import type { AudioStream } from '~/shared/audio';
import { formatUsedIn } from '~/shared/audio-streams';
import { NetworkType, streamTypes } from '~/shared/enums';
import { getNodeListStr, isMonitor } from '~/shared/names';
import { describeFlag, describeNodes, type NodeNames } from '~/ui/audio/stream-texts';

interface Setting {
  networkType: NetworkType;
  names: NodeNames;
  /** The monitor records alone on its SD card. */
  isStandalone: boolean;
}

/** What the information icon of a stream tells, one item a line; nothing for a stream of unknown type. */
export function describeStream(stream: AudioStream, setting: Setting): string[] {
  // The row that stands for no streams has no port.
  const hasPort = setting.networkType === NetworkType.Vexa_20 && stream.i2sPort !== undefined;
  const slotSize = `Slot Size : ${describeSlotSize(stream.slotSize)}`;
  const sampleRate = `Sample Rate : ${describeSampleRate(stream.sampleRateKHz)}`;
  const contribute = describeFlag('Contribute', stream.contribute);
  const port = `I2S Port: ${stream.i2sPort}`;

  if (!isMonitor(stream.functionId)) {
    const place = hasPort ? [port, `Slot ID: ${stream.slotNum}`] : [];
    return [slotSize, sampleRate, contribute, ...place, ...describeUse(stream)];
  }
  const participants = [
    `Number of Participants : ${stream.numParticipants ?? 'N/A'}`,
    `Participant Nodes : ${getNodeListStr(stream.participantNodes)}`,
  ];
  switch (stream.type) {
    case streamTypes.AUDIO:
      return [
        describeFlag('Consume', stream.consume),
        slotSize,
        sampleRate,
        contribute,
        describeFlag('Pass through', stream.passThrough),
        ...(hasPort ? [port] : []),
        ...describeNodes(stream, setting.names),
        ...describeUse(stream),
        ...(setting.isStandalone ? [describeFlag('BMSA Saved', stream.bmsaSaved)] : []),
      ];
    case streamTypes.DATA:
      return [
        describeFlag('First', stream.first),
        describeFlag('Middle', stream.middle),
        describeFlag('Last', stream.last),
        describeFlag('Enabled', stream.enabled),
      ];
    case streamTypes.ETHERNET:
      return [`Tunnel Mode : ${stream.tunnelMode ?? 'N/A'}`, ...participants];
    case streamTypes.MAILBOX:
      return participants;
    default:
      return [];
  }
}

function describeSlotSize(slotSize?: number) {
  if (slotSize === undefined) return 'Not defined';
  return slotSize === 254 ? 'Unknown' : String(slotSize);
}

function describeSampleRate(sampleRateKHz?: number) {
  if (sampleRateKHz === undefined) return 'Not defined';
  return sampleRateKHz === 0 ? 'Invalid' : `${sampleRateKHz} KHz`;
}

/** Several routes stand in the summary, below each other; a single one tells its channels. */
function describeUse({ usedIn, streamUsed }: AudioStream) {
  if (!usedIn) return [];
  const use = formatUsedIn(usedIn, streamUsed)!;
  return use.includes('\n') ? `Used In : ${usedIn}`.split('\n') : [`Used In: ${use}`];
}

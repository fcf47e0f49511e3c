import type { AudioStream } from '~/shared/audio';
import { formatUsedIn } from '~/shared/audio-streams';
import { NetworkType, streamTypes } from '~/shared/enums';
import { getNodeListStr } from '~/shared/names';
import { describeFlag, describeNodes, type NodeNames } from '~/ui/audio/stream-texts';

interface Setting {
  networkType: NetworkType;
  names: NodeNames;
  /** The user has put the stream on the file route. */
  isFileSelected: boolean;
  isFileRunning: boolean;
}

/** What a level bar tells about its stream. */
export function buildTooltipString(stream: AudioStream, setting: Setting) {
  return [stream.name, ...describe(stream, setting)].join('\n');
}

function describe(stream: AudioStream, setting: Setting) {
  const isSecondGeneration = setting.networkType === NetworkType.Vexa_20;
  if (stream.type === streamTypes.AUDIO) {
    const { i2sPort, busSlots, sampleRateKHz } = stream;
    return [
      ...describeUse(stream, setting),
      ...(isSecondGeneration ? [...field('I2S Port', i2sPort), ...field('Slot ID', busSlots)] : []),
      ...describeNodes(stream, setting.names),
      ...(sampleRateKHz ? [`Sample Rate : ${sampleRateKHz}KHz`] : []),
    ];
  }
  if (stream.type === streamTypes.ETHERNET || stream.type === streamTypes.MAILBOX) {
    if (!isSecondGeneration) return [];
    return [
      ...(stream.type === streamTypes.ETHERNET ? field('Tunnel Mode', stream.tunnelMode) : []),
      ...field('No. of Participants', stream.numParticipants),
      ...field('Participant Nodes', getNodeListStr(stream.participantNodes ?? [])),
    ];
  }
  return [
    describeFlag('First', stream.first),
    describeFlag('Middle', stream.middle),
    describeFlag('Last', stream.last),
    describeFlag('Enabled', stream.enabled),
  ];
}

function field(label: string, value?: string | number) {
  return value === undefined ? [] : [`${label}: ${value}`];
}

const INDENT = ' '.repeat(6);

/** The analyzer reports a file only while it runs; what the user has selected for it belongs there too. */
function describeUse({ usedIn = '', streamUsed }: AudioStream, { isFileSelected, isFileRunning }: Setting) {
  const use = formatUsedIn(usedIn, streamUsed) ?? '';
  const fileChannels = streamUsed?.File.Channel ?? [];
  const selected = `File (Selected)${fileChannels.length > 0 ? ` - Channel: ${fileChannels.join(', ')}` : ''}`;
  const isFileMissing = isFileSelected && !use.includes('File');
  const withState = (line: string) =>
    line.trim() === 'File' ? `${line} (${isFileRunning ? 'Running' : 'Selected'})` : line;

  if (usedIn.toLowerCase() === 'none') return [`Used In : ${usedIn}`, ...(isFileSelected ? [selected] : [])];
  if (use === '') return isFileSelected ? [`Used In: ${selected}`] : [];
  if (use.includes('\n')) {
    const lines = [...use.split('\n').map(withState), ...(isFileMissing ? ['File (Selected)'] : [])];
    return ['Used In :', ...lines.map((line) => INDENT + line)];
  }
  return [`Used In: ${withState(use)}`, ...(isFileMissing ? ['File (Selected)'] : [])];
}

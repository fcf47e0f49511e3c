import { expect, it } from 'vitest';
import { NetworkType } from '~/shared/enums';
import { makeStream } from '~/ui/audio/streams.fake';
import { buildTooltipString } from './bar-tooltip';

const idle = { isFileSelected: false, isFileRunning: false };
const selected = { isFileSelected: true, isFileRunning: false };
const running = { isFileSelected: true, isFileRunning: true };
const names = { useJsonName: false, mainName: '', subNames: [] };

it.each([
  { what: 'unused', use: {}, usedIn: 'None', file: idle, lines: ['Used In : None'] },
  {
    what: 'selected for a file',
    use: {},
    usedIn: 'None',
    file: selected,
    lines: ['Used In : None', 'File (Selected)'],
  },
  {
    what: 'on one route',
    use: { Line: [0, 1] },
    usedIn: '\n\tLine',
    file: idle,
    lines: ['Used In: Line Left and Right'],
  },
  {
    what: 'on two routes and selected for a file',
    use: { Line: [0], USB: [3, 1, 2, 5, 4] },
    usedIn: '\n\tLine, USB',
    file: selected,
    lines: ['Used In :', '      Line: Left', '      USB channel(s): 1,2,3,4...', '      File (Selected)'],
  },
  {
    what: 'of unknown use, selected for channels of a file',
    use: { File: [0, 1] },
    usedIn: '',
    file: selected,
    lines: ['Used In: File (Selected) - Channel: 0, 1'],
  },
  { what: 'recorded', use: {}, usedIn: 'File', file: running, lines: ['Used In: File (Running)'] },
])('tells the use of a stream that is $what', ({ use, usedIn, file, lines }) => {
  const stream = makeStream(1, use, { usedIn, sampleRateKHz: 48 });
  const text = buildTooltipString(stream, { ...file, names, networkType: NetworkType.Vexa_10 });
  expect(text.split('\n')).toEqual(['Stream 1', ...lines, 'Sample Rate : 48KHz']);
});

it.each([
  {
    stream: makeStream(1, {}, { i2sPort: -1, busSlots: 4, destinationNodes: [1, 2] }),
    lines: ['Used In : None', 'I2S Port: -1', 'Slot ID: 4', 'Destination Nodes:', '  1: Sub1', '  2: Sub2'],
  },
  {
    stream: makeStream(1, {}, { type: 'Mailbox', numParticipants: 2 }),
    lines: ['No. of Participants: 2', 'Participant Nodes: None'],
  },
  {
    stream: makeStream(1, {}, { type: 'Data', enabled: true }),
    lines: ['First : false', 'Middle : false', 'Last : false', 'Enabled : true'],
  },
])('tells what the second generation knows of a stream of type $stream.type', ({ stream, lines }) => {
  const text = buildTooltipString(stream, { ...idle, names, networkType: NetworkType.Vexa_20 });
  expect(text.split('\n')).toEqual(['Stream 1', ...lines]);
});

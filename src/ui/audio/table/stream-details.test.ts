import { expect, it } from 'vitest';
import { FunctionId, NetworkType } from '~/shared/enums';
import { makeStream } from '~/ui/audio/streams.fake';
import { describeStream } from './stream-details';

const names = { useJsonName: true, mainName: 'Head Unit', subNames: ['Door', 'Seat'] };
const setting = { networkType: NetworkType.Vexa_20, names, isStandalone: false };
const firstGeneration = { ...setting, networkType: NetworkType.Vexa_10 };
const emulated = { functionId: FunctionId.Emulator1, i2sPort: 1, slotNum: 4 };

it.each([
  {
    what: 'an audio stream of the bus',
    stream: makeStream(
      1,
      { Line: [0, 1] },
      { usedIn: '\n\tLine', slotSize: 254, sampleRateKHz: 48, i2sPort: -1, sourceNode: -1, destinationNodes: [0, 1] },
    ),
    setting: { ...setting, isStandalone: true },
    lines: [
      ...[
        'Consume : false',
        'Slot Size : Unknown',
        'Sample Rate : 48 KHz',
        'Contribute : false',
        'Pass through : false',
      ],
      ...['I2S Port: -1', 'Source Node: Head Unit', 'Destination Nodes:', '  Door', '  Seat'],
      ...['Used In: Line Left and Right', 'BMSA Saved : false'],
    ],
  },
  {
    what: 'a tunnel',
    stream: makeStream(1, {}, { type: 'Ethernet', numParticipants: 2, participantNodes: [255, 0] }),
    setting,
    lines: ['Tunnel Mode : N/A', 'Number of Participants : 2', 'Participant Nodes : Main, Sub(s): 0'],
  },
  {
    what: 'data',
    stream: makeStream(1, {}, { type: 'Data', first: true }),
    setting,
    lines: ['First : true', 'Middle : false', 'Last : false', 'Enabled : false'],
  },
  {
    what: 'a stream of an emulator on several routes',
    stream: makeStream(
      1,
      { Line: [0], USB: [1] },
      { ...emulated, usedIn: '\n\tLine, USB', sampleRateKHz: 0, slotSize: 24 },
    ),
    setting,
    lines: [
      ...['Slot Size : 24', 'Sample Rate : Invalid', 'Contribute : false', 'I2S Port: 1', 'Slot ID: 4'],
      ...['Used In : ', '\tLine, USB'],
    ],
  },
  {
    what: 'the first generation',
    stream: makeStream(1, {}, { ...emulated, contribute: true }),
    setting: firstGeneration,
    lines: ['Slot Size : Not defined', 'Sample Rate : Not defined', 'Contribute : true', 'Used In: None'],
  },
  {
    what: 'an emulator without streams',
    stream: makeStream(-1, {}, { functionId: FunctionId.Emulator1, type: '--', usedIn: '' }),
    setting,
    lines: ['Slot Size : Not defined', 'Sample Rate : Not defined', 'Contribute : false'],
  },
  { what: 'a monitor without streams', stream: makeStream(-1, {}, { type: '--' }), setting, lines: [] },
])('describes $what', ({ stream, setting, lines }) => {
  expect(describeStream(stream, setting)).toEqual(lines);
});

import '~/ui/bridge/bridge.fake';
import { expect, it } from 'vitest';
import { InOutType } from '~/shared/enums';
import { type DataTunnelsRecord, defaultDataTunnelsState } from '~/ui/state/emulator/data-tunnel-status';
import { hasBytesError, hasPatternError, isSendDisabled, numWithinLimit } from './spi-rules';

it.each([
  { text: '0x1, 0x2 ,0xFF\n0XaB 3', isWrong: false },
  { text: '0x10x2AB', isWrong: false },
  { text: '', isWrong: true },
  { text: '1,,2', isWrong: true },
  { text: '1,2,', isWrong: true },
  { text: ' 1', isWrong: true },
  { text: '0x', isWrong: true },
  { text: '0x0x1', isWrong: true },
  { text: '1x2', isWrong: true },
  { text: `${'a'.repeat(10_000)}g`, isWrong: true },
])('finds an error in the bytes "$text": $isWrong', ({ text, isWrong }) => expect(hasBytesError(text)).toBe(isWrong));

it.each([
  { text: '0x1,0X2,  0xFF', isWrong: false },
  { text: '0x1,0x2,0x3,0x4,0x5,0x6,0x7,0x8', isWrong: false },
  { text: '0x1,0x2,0x3,0x4,0x5,0x6,0x7,0x8,0x9', isWrong: true },
  { text: '0x1 ,0x2', isWrong: true },
  { text: '1', isWrong: true },
  { text: '0x123', isWrong: true },
  { text: '0x1,', isWrong: true },
  { text: '', isWrong: true },
])('finds an error in the pattern "$text": $isWrong', ({ text, isWrong }) =>
  expect(hasPatternError(text)).toBe(isWrong),
);

it('takes the numbers of a byte', () => {
  const texts = ['', '0', '007', '255', '256', '1000', '1a', '-1'];
  expect(texts.filter(numWithinLimit)).toEqual(['', '0', '007', '255']);
});

const intoSameFile: Partial<DataTunnelsRecord> = {
  transferMode: 'full-duplex',
  writeRead: 'write-read',
  sendType: InOutType.FILE,
  inFileName: '/data.dat',
  receiveType: InOutType.FILE,
  outFileName: '/data.dat',
};

it.each<{ name: string; tunnel: Partial<DataTunnelsRecord>; files?: boolean; isDisabled: boolean }>([
  { name: 'typed bytes', tunnel: {}, isDisabled: false },
  { name: 'wrong bytes', tunnel: { bytes: '' }, isDisabled: true },
  { name: 'no peripheral', tunnel: { spiPeriSelect: '' }, isDisabled: true },
  { name: 'nothing to read', tunnel: { writeRead: 'write-read' }, files: true, isDisabled: true },
  { name: 'bytes to read', tunnel: { writeRead: 'write-read', numReadBytes: '2' }, files: true, isDisabled: false },
  { name: 'no place for what is read', tunnel: { writeRead: 'write-read', numReadBytes: '2' }, isDisabled: true },
  { name: 'no file', tunnel: { sendType: InOutType.FILE, bytes: '' }, files: true, isDisabled: true },
  {
    name: 'a file',
    tunnel: { sendType: InOutType.FILE, bytes: '', inFileName: '/data.bin' },
    files: true,
    isDisabled: false,
  },
  { name: 'a file that also receives', tunnel: intoSameFile, files: true, isDisabled: true },
  {
    name: 'a file that receives nothing',
    tunnel: { ...intoSameFile, receiveType: InOutType.TEXT },
    files: true,
    isDisabled: false,
  },
])('disables "Send" with $name: $isDisabled', ({ tunnel, files = false, isDisabled }) => {
  const record = { ...defaultDataTunnelsState[0]!, ...tunnel };
  expect(isSendDisabled(record, { receive: files, send: files })).toBe(isDisabled);
});

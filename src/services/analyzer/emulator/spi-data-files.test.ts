import { expect, it } from 'vitest';
import { parseDatText } from './spi-data-files';

it.each<{ text: string; bytes: number[] | undefined }>([
  { text: '0x1, 0x2\n01 02', bytes: [1, 2, 1, 2] },
  { text: '0x1FF,ab\r\n\n\t0xC \n', bytes: [0x01, 0xff, 0xab, 0x0c] },
  { text: '1G', bytes: [1] },
  { text: '', bytes: [] },
  { text: '01\n\r\n02', bytes: undefined },
  { text: '01 0x 02', bytes: undefined },
  { text: 'hello', bytes: undefined },
  { text: '-1', bytes: undefined },
])('reads $text as $bytes', ({ text, bytes }) => expect(parseDatText(text)).toEqual(bytes));

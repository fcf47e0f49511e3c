import { expect, it } from 'vitest';
import { drawRegister } from './pictures';

it.each([
  { width: 8, reset: '0xA5', bits: '7:1 6:0 5:1 4:0 A 3:0 2:1 1:0 0:1 5' },
  { width: 16, reset: '0x30', bits: '15:0 14:0 13:0 12:0 0 11:0 10:0 9:0 8:0 0 7:0 6:0 5:1 4:1 3 3:0 2:0 1:0 0:0 0' },
])('draws the bits of $reset in $width bits, the highest first', ({ width, reset, bits }) => {
  const texts = [...drawRegister({ width, reset }).matchAll(/<text [^>]*>(\w+)<\/text>/g)].map(([, text]) => text);
  expect(texts.join(' ')).toBe(bits.replaceAll(':', ' '));
});

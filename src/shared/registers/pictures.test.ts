import { expect, it } from 'vitest';
import { drawRegister, drawRegisters } from './pictures';

it.each([
  { width: 8, reset: '0xA5', bits: '7:1 6:0 5:1 4:0 A 3:0 2:1 1:0 0:1 5' },
  { width: 16, reset: '0x30', bits: '15:0 14:0 13:0 12:0 0 11:0 10:0 9:0 8:0 0 7:0 6:0 5:1 4:1 3 3:0 2:0 1:0 0:0 0' },
])('draws the bits of $reset in $width bits, the highest first', ({ width, reset, bits }) => {
  const texts = [...drawRegister({ width, reset }).matchAll(/<text [^>]*>(\w+)<\/text>/g)].map(([, text]) => text);
  expect(texts.join(' ')).toBe(bits.replaceAll(':', ' '));
});

it('draws every name that a set of pictures has, and each family its own reset values', () => {
  const pictures = drawRegisters();
  const folders = [...pictures.keys()].map((path) => path.slice(0, path.lastIndexOf('/')));
  const counts = Object.fromEntries([...new Set(folders)].map((one) => [one, folders.filter((x) => x === one).length]));
  expect(counts).toEqual({
    images: 227,
    'images/qn11x': 152,
    'images/qn12x': 204,
    'images/qn13x': 253,
    'images/qn20x': 309,
  });
  const resets = { 'images/': '0x75', 'images/qn11x/': '0x64', 'images/qn12x/': '0x66', 'images/qn13x/': '0x75' };
  for (const [folder, reset] of Object.entries(resets)) {
    expect(pictures.get(`${folder}RegMap1_PRODUCT.svg`), folder).toBe(drawRegister({ width: 8, reset }));
  }
});

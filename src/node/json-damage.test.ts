import { expect, it } from 'vitest';
import { findDamagedLine } from './json-damage';

const TEXT = JSON.stringify(
  { name: 'Door "left"', gains: [-1.5e-7, 0, true, null, [], {}], nodes: [{ id: 1 }] },
  null,
  2,
);

it.each([
  { damage: 'its end is missing', text: TEXT.slice(0, -20), line: 13 },
  { damage: 'a comma too many', text: TEXT.replace('"id": 1', '"id": 1,'), line: 14 },
  { damage: 'a value is missing', text: TEXT.replace('-1.5e-7', ''), line: 4 },
  { damage: 'a page of zeros', text: TEXT.replace(/true.*/s, '\0'.repeat(100)), line: 6 },
  { damage: 'a text that goes on', text: TEXT.replace('left\\""', 'left'), line: 2 },
  { damage: 'something behind it', text: `${TEXT}\n}`, line: 17 },
  { damage: 'nothing in it', text: '', line: 1 },
])('says where a file is damaged: $damage', ({ text, line }) => {
  expect(() => JSON.parse(text)).toThrow();
  expect(findDamagedLine(text)).toBe(line);
});

it('finds nothing before the end of a whole file', () => {
  expect(findDamagedLine(`${TEXT}\n\n`)).toBe(TEXT.split('\n').length + 2);
});

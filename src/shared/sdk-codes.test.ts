import { expect, it } from 'vitest';
import { getSdkErrStr, SDKCodes, SDKErrorMessages } from './sdk-codes';

const circular: { self?: unknown } = {};
circular.self = circular;

it.each([
  [0, false, 'Success'],
  [6, true, 'The analyzer is not connected'],
  [7, true, 'The analyzer was already connected'],
  [768, false, 'Some streams in JSON do not match the device sample rate'],
  [4, false, 'Unknown SDK error code: 4 (0x4)'],
  [1000, true, 'Unknown SDK error code: 1000 (0x3E8)'],
  [-1, false, 'Unknown SDK error code: -1 (0x-1)'],
  ['8', false, 'Invalid error code: 8 (type: string)'],
  [null, false, 'Invalid error code: null (type: object)'],
  [undefined, false, 'Invalid error code: undefined (type: undefined)'],
  [{ rc: 3 }, false, 'Invalid error code: {"rc":3} (type: object)'],
  [circular, false, 'Invalid error code: [object Object] (type: object)'],
])('explains %o (to scripts: %s): %s', (code, useRestApiStr, text) => {
  expect(getSdkErrStr(code, useRestApiStr)).toBe(text);
});

it('has a text for every code', () => {
  const codes = Object.values(SDKCodes).filter((code) => typeof code === 'number');
  expect(SDKErrorMessages.map(({ errorCode }) => errorCode)).toEqual(codes);
});

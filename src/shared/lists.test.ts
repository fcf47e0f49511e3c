import { expect, it } from 'vitest';
import { areArraysEqual } from './lists';

it.each([
  [[], [], true],
  [[{ id: 1, levels: [2, { db: 3 }] }], [{ levels: [2, { db: 3 }], id: 1 }], true],
  [[{ id: 1 }, { id: 2 }], [{ id: 2 }, { id: 1 }], false],
  [[1], [1, 2], false],
  [[{ id: undefined }], [{ name: undefined }], false],
  [[{ id: 1 }], [{ id: 1, name: 'a' }], false],
  [[[]], [{}], false],
  [[null], [{}], false],
])('compares %j and %j: %s', (a, b, equal) => {
  expect(areArraysEqual(a, b)).toBe(equal);
});

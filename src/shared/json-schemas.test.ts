import { expect, it, vi } from 'vitest';
import { isValidJsonSchema } from './json-schemas';

const NETWORK = 'com.quellon.vexa.analyzer.networkDefinition';
const AUDIO = 'com.quellon.vexa.analyzer.audioInterface_v2.json';

function accepts(feature: string, file: unknown) {
  return isValidJsonSchema('bus.json', feature, () => JSON.stringify(file));
}

it.each([
  [{ name: NETWORK, version: [0, 4] }, true],
  [{ name: NETWORK, version: [0, 4, 7] }, true],
  [{ name: NETWORK, version: [0, 5] }, true],
  [{ name: NETWORK, version: [1] }, true],
  [{ name: `${NETWORK}.json`, version: [1] }, true],
  [{ name: NETWORK, version: [0, 3] }, false],
  [{ name: NETWORK, version: [0] }, false],
  [{ name: NETWORK, version: [] }, false],
  [{ name: NETWORK, version: null }, false],
  [{ name: NETWORK, version: 4 }, false],
  [{ name: NETWORK }, false],
  [{ version: [1] }, false],
])('checks a network file by its schema record %j', (schema, valid) => {
  expect(accepts('EmuNetworkDefinition', { schema })).toBe(valid);
});

it.each([
  ['EmuNetworkDefinition', { schema: '0.4', $id: NETWORK }, true],
  ['EmuNetworkDefinition', { schema: '0.4', name: ['other', NETWORK] }, true],
  ['EmuNetworkDefinition', { schema: '0.4' }, false],
  ['AudioInterface', { schema: 1, $id: AUDIO }, true],
  ['AudioInterface', { schema: '2.9', $id: AUDIO }, true],
  ['AudioInterface', { schema: { version: [2, 5] }, $id: AUDIO }, true],
  ['AudioInterface', { schema: 3, $id: AUDIO }, false],
  ['AudioInterface', { schema: '0', $id: AUDIO }, false],
  ['RegSequence', { schema: '1.7' }, true],
  ['RegSequence', { schema: '3' }, false],
  ['RegSequence', { schema: { version: true } }, true],
  ['RegSequence', { Schema: '2' }, true],
  ['RegSequence', { schema: 0, Schema: '1' }, true],
  ['RegSequence', { schema: 0 }, false],
  ['RegSequence', { version: '1' }, false],
  ['RegSequence', null, false],
  ['RegSequence', [{ schema: '1' }], false],
  ['Unheard', { schema: '1' }, false],
])('checks a file of the kind %s: %j', (feature, file, valid) => {
  expect(accepts(feature, file)).toBe(valid);
});

it('refuses files that are missing or no JSON, and leaves other formats unread', () => {
  const read = vi.fn((path: string) => {
    if (path === 'missing.json') throw new Error('ENOENT');
    return '{"schema": "1"';
  });
  expect(isValidJsonSchema('missing.json', 'RegSequence', read)).toBe(false);
  expect(isValidJsonSchema('torn.json', 'RegSequence', read)).toBe(false);
  read.mockClear();
  expect(isValidJsonSchema('bus.dat', 'EmuNetworkDefinition', read)).toBe(true);
  expect(isValidJsonSchema('bus.JSON', 'EmuNetworkDefinition', read)).toBe(true);
  expect(read).not.toHaveBeenCalled();
});

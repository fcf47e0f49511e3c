import { expect, it } from 'vitest';
import type { ProjectFile } from '~/shared/project';
import { keepStored } from './later-version';

it('gives no member of a list what belongs to one that could not be read', () => {
  const withNames = (streamIdNames: object[]) => ({ streamIdNames }) as unknown as ProjectFile;
  const stored = withNames([
    { pattern: 'door*', colour: 'red' },
    { id: 1, name: 'door' },
  ]);
  const loaded = withNames([{ id: 1, name: 'door' }]);
  const changed = withNames([{ id: 1, name: 'gate' }]);
  expect(keepStored(loaded, { loaded, stored })).toEqual(stored);
  expect(keepStored(changed, { loaded, stored })).toEqual(changed);
});

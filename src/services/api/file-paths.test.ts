import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, it, vi } from 'vitest';
import { validateFilePath } from './file-paths';

afterEach(() => {
  vi.unstubAllGlobals();
});

it.each([
  { name: 'Door: left.wav', isValid: false }, // would go into a hidden stream of "Door"
  { name: 'Door left.wav', isValid: true },
])('lets scripts name a recording "$name" on Windows: $isValid', ({ name, isValid }) => {
  vi.stubGlobal('process', Object.create(process, { platform: { value: 'win32' } }));
  expect(validateFilePath(join(tmpdir(), name), ['.wav'], 'folder')).toMatchObject({ isValid });
});

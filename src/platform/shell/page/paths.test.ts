import { posix, win32 } from 'node:path';
import { expect, it } from 'vitest';
import { createPaths } from './paths';

const POSIX = ['/', '/a', '/a/b.txt', '/a//b/../c/', '/..', 'a', './a', '../../a', 'a/..', 'a/', '', '.', '..', 'a\\b'];
const WINDOWS = [
  ...['C:\\', 'C:\\a', 'c:/a/b.txt', 'C:\\a\\..\\..\\b', 'C:a', 'C:..\\b', '\\a\\b', 'a\\b', 'a/b\\', '..\\a', '', '.'],
  ...['\\\\server\\share\\a\\b.txt', '\\\\server\\share\\', '//server/share/a/../..'],
];
const NAMES = [
  'a.vexaproj',
  'A.JSON',
  '.profile',
  'no-dot',
  'two.dots.txt',
  '.a.b',
  'ends.',
  '..',
  '/x/y.d/z',
  '/x/y.txt/',
];

// The host's own helpers know what is right.
it.each([
  { system: 'linux', rules: posix, paths: POSIX, folder: '/home/me' },
  { system: 'windows', rules: win32, paths: WINDOWS, folder: 'C:\\Users\\me' },
] as const)('follows the path rules of $system', ({ system, rules, paths, folder }) => {
  const own = createPaths(system, folder);
  expect(own.sep).toBe(rules.sep);
  for (const path of paths) {
    expect(own.normalize(path), `normalize ${path}`).toBe(rules.normalize(path));
    expect(own.isAbsolute(path), `isAbsolute ${path}`).toBe(rules.isAbsolute(path));
    expect(own.join(path, '..', 'y'), `join ${path}`).toBe(rules.join(path, '..', 'y'));
    expect(own.resolve('x', path), `resolve ${path}`).toBe(rules.resolve(folder, 'x', path));
  }
  for (const path of NAMES) {
    expect(own.basename(path), `basename ${path}`).toBe(rules.basename(path));
    expect(own.extname(path), `extname ${path}`).toBe(rules.extname(path));
  }
  const file = own.join(folder, 'projects', 'amp.vexaproj');
  expect(own.dirname(file)).toBe(rules.dirname(file));
  expect(own.dirname('amp.vexaproj')).toBe('.');
  expect(own.basename(file, '.vexaproj')).toBe('amp');
});

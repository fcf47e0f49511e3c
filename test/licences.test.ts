import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { dependencies } from '../package.json';

const root = join(import.meta.dirname, '..');

it('names all packages that are built in, with their licences', () => {
  const used = Object.keys(dependencies).map((name) => {
    const { license } = JSON.parse(readFileSync(join(root, 'node_modules', name, 'package.json'), 'utf8'));
    return `${name} ${license}`;
  });
  const [, list = ''] = readFileSync(join(root, 'extras/license/third-party.txt'), 'utf8').split(/\n\r?\n/, 2);
  expect(
    list
      .trim()
      .split('\n')
      .map((line) => line.trim().replace(/ +/, ' ')),
  ).toEqual(used);
});

import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const root = join(import.meta.dirname, '..');

it('names all packages that are built in, with their licences', () => {
  const { packages } = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
  const names = Object.keys({ ...packages[''].dependencies, ...packages[''].optionalDependencies });
  const used = names.map((alias) => {
    const { name = alias, license } = packages[`node_modules/${alias}`];
    return `${name} ${license}`;
  });
  const [, list = ''] = readFileSync(join(root, 'extras/license/third-party.txt'), 'utf8').split(/\n\r?\n/, 2);
  expect(
    list
      .trim()
      .split('\n')
      .map((line) => line.trim().replace(/ +/, ' ')),
  ).toEqual([...new Set(used)].sort());
});

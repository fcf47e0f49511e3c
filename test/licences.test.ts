import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const root = join(import.meta.dirname, '..');
const { packages } = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
const [exceptions = '', list = ''] = readFileSync(join(root, 'extras/license/third-party.txt'), 'utf8').split(
  /\n\r?\n/,
  2,
);

it('names all packages that are built in, with their licences', () => {
  const names = Object.keys({ ...packages[''].dependencies, ...packages[''].optionalDependencies });
  const used = names.map((alias) => {
    const { name = alias, license } = packages[`node_modules/${alias}`];
    return `${name} ${license}`;
  });
  expect(
    list
      .trim()
      .split('\n')
      .map((line) => line.trim().replace(/ +/, ' ')),
  ).toEqual([...new Set(used)].sort());
});

it('names the packages that come without the text of their licence', () => {
  const folders = Object.keys(packages).filter(
    (path) => path && !packages[path].dev && !packages[path].devOptional && existsSync(join(root, path)),
  );
  const hasText = (path: string) => readdirSync(join(root, path)).some((file) => /^(licen[cs]e|copying)/i.test(file));
  const without = folders.filter((path) => !hasText(path)).map((path) => path.replace(/^.*node_modules\//, ''));
  expect(without).toEqual(exceptions.match(/@[\w/-]+/g));
});

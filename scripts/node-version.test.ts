import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const script = join(import.meta.dirname, 'node-version.cjs');

it("refuses the versions of Node that can't build the application or open its database", () => {
  const isAccepted = (node: string) => {
    const program = `Object.defineProperty(process, 'versions', { value: { node: '${node}' } }); require(process.argv[1])`;
    return spawnSync(process.execPath, ['-e', program, script]).status === 0;
  };
  const versions = ['12.22.9', '20.18.3', '20.19.0', '21.7.3', '22.13.1', '22.14.0', '23.11.1', '24.0.0', '26.1.0'];
  expect(versions.filter(isAccepted)).toEqual(['20.19.0', '22.14.0', '24.0.0', '26.1.0']);
});

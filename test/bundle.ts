import { mkdirSync, mkdtempSync } from 'node:fs';
import { basename, join } from 'node:path';
import { build } from 'esbuild';

const root = join(import.meta.dirname, '..');

/** Makes a program of the test folder runnable in a process of its own; the answer is its path. */
export async function bundle(file: string) {
  mkdirSync(join(root, '.cache'), { recursive: true });
  const outdir = mkdtempSync(join(root, '.cache/test-')); // inside the project, where packages are found
  await build({
    entryPoints: [join(import.meta.dirname, file)],
    outdir,
    absWorkingDir: root,
    bundle: true,
    platform: 'node',
    format: 'esm',
    splitting: true, // a supervisor then loads none of the packages that its worker needs
    packages: 'external',
    outExtension: { '.js': '.mjs' },
  });
  return join(outdir, `${basename(file, '.ts')}.mjs`);
}

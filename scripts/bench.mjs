/**
 * Measures what has to stay quick, and fails when a bound is missed. Every figure is a ratio against something measured
 * in the same run, so that it means the same on any machine.
 *
 *   npm run bench                        everything, at full length
 *   npm run bench -- --seconds=5 full    only names with "full" in them, and shorter
 */
import { fork } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { root } from './root.mjs';

const bundled = process.env.BENCH_PROGRAM;
if (bundled) {
  // Started by the function below: each bench has a process of its own, so that none pays for another's garbage.
  const { default: bench } = await import(pathToFileURL(bundled));
  process.send(await bench({ seconds: Number(process.env.BENCH_SECONDS) || undefined }));
  process.disconnect();
} else {
  const { setUp } = await import('./setup.mjs');
  await setUp({ build: false });
  const { values, positionals } = parseArgs({ options: { seconds: { type: 'string' } }, allowPositionals: true });
  await runAll(positionals, values.seconds);
}

async function runAll(wanted, seconds = '') {
  const { build } = await import('esbuild');
  mkdirSync(join(root, '.cache'), { recursive: true });
  const folder = mkdtempSync(join(root, '.cache/bench-')); // inside the project, where packages are found
  try {
    const names = readdirSync(join(root, 'bench'))
      .filter((file) => file.endsWith('.ts'))
      .map((file) => basename(file, '.ts'))
      .filter((name) => wanted.length === 0 || wanted.some((part) => name.includes(part)));
    const rows = [];
    for (const name of names) {
      console.log(`${name} ...`);
      const program = join(folder, `${name}.mjs`);
      await build({
        entryPoints: [join(root, `bench/${name}.ts`)],
        outfile: program,
        bundle: true,
        platform: 'node',
        format: 'esm',
        packages: 'external',
      });
      const env = { ...process.env, BENCH_PROGRAM: program, BENCH_SECONDS: seconds };
      rows.push(...(await measure(name, env)));
    }
    console.table(rows);
    if (rows.length === 0 || rows.some(({ result }) => result !== 'ok')) process.exitCode = 1;
  } finally {
    rmSync(folder, { recursive: true });
  }
}

function measure(name, env) {
  return new Promise((resolve) => {
    const rows = [];
    fork(import.meta.filename, { env })
      .on('message', (figures) => {
        for (const { what, ratio, atMost = Infinity, atLeast = -Infinity } of figures) {
          const bound = atMost < Infinity ? `at most ${atMost}` : `at least ${atLeast}`;
          const holds = ratio !== null && ratio <= atMost && ratio >= atLeast; // null: nothing was measured
          rows.push({ bench: name, what, ratio: Number(ratio?.toFixed(3)), bound, result: holds ? 'ok' : 'MISSED' });
        }
      })
      .on('exit', (code) => {
        if (code !== 0 || rows.length === 0) rows.push({ bench: name, what: 'did not finish', result: 'FAILED' });
        resolve(rows);
      });
  });
}

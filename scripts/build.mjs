/** Builds the host, the services, the window's bridge and its page into dist/. */
import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { build as bundle } from 'esbuild';
import { build as buildPage } from 'vite';
import { root } from './root.mjs';

const NODE_PROGRAMS = {
  'host/main': 'src/host/main.ts',
  'services/analyzer': 'src/services/analyzer/main.ts',
  'services/api': 'src/services/api/main.ts',
  'services/database': 'src/services/database/main.ts',
};

/** Packages in the old module format call it. */
const REQUIRE = `import { createRequire as makeRequire } from 'node:module';
const require = makeRequire(import.meta.url);`;

// Tests and some computers set another one, and the page would be built for React's own developers: several times slower.
process.env.NODE_ENV = 'production';

rmSync(join(root, 'dist'), { recursive: true, force: true });
const [pictures] = await Promise.all([
  drawRegisters(),
  bundle({
    absWorkingDir: root,
    entryPoints: NODE_PROGRAMS,
    outdir: 'dist',
    bundle: true, // with all packages, or every process would look for their hundreds of files at its start
    platform: 'node',
    target: 'node20',
    format: 'esm',
    banner: { js: REQUIRE },
    splitting: true, // a supervisor then loads none of the packages that its worker needs
    sourcemap: true,
    logLevel: 'warning',
  }),
  bundle({
    absWorkingDir: root,
    entryPoints: { 'shell/bridge': 'src/platform/shell/page/bridge.ts' },
    outdir: 'dist',
    bundle: true,
    platform: 'browser',
    target: 'es2022',
    format: 'iife',
    minify: true,
    logLevel: 'warning',
  }),
  buildPage({ root: join(root, 'src/ui'), configFile: join(root, 'vite.config.ts'), logLevel: 'warn' }),
]);
writePictures(pictures, join(root, 'dist/page/families'));

/** The drawing is written in TypeScript, like the tables of registers that it needs. */
async function drawRegisters() {
  const { outputFiles } = await bundle({
    absWorkingDir: root,
    entryPoints: ['src/shared/registers/pictures.ts'],
    bundle: true,
    format: 'esm',
    write: false,
  });
  const program = await import(
    `data:text/javascript;base64,${Buffer.from(outputFiles[0].contents).toString('base64')}`
  );
  return program.drawRegisters();
}

/** Drawings that somebody has put into `src/ui/public` are there already, and stay. */
function writePictures(pictures, folder) {
  for (const [path, picture] of pictures) {
    const file = join(folder, path);
    mkdirSync(dirname(file), { recursive: true });
    if (!existsSync(file)) writeFileSync(file, picture);
  }
}

// Writes the icon pictures from their drawings (src/ui/kit/icons/drawings -> pictures) and the application's own icon
// from its SVG source (assets/icons).
import { readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';
import { chromium } from 'playwright';
import { findBrowser } from './browser.mjs';

await writePictures(new URL('../src/ui/kit/icons/', import.meta.url));
await writeApplicationIcon(new URL('../assets/icons/', import.meta.url), 256);

async function writePictures(folder) {
  const program = new URL('../dist/icons.mjs', import.meta.url);
  await build({
    stdin: {
      contents: `export { groups } from './drawings'; export { groupFile } from './kernel/picture';`,
      resolveDir: fileURLToPath(folder),
    },
    bundle: true,
    format: 'esm',
    outfile: fileURLToPath(program),
  });
  const { groups, groupFile } = await import(program.href);
  for (const [group, drawings] of Object.entries(groups)) {
    await writeFile(new URL(`pictures/${group}.ts`, folder), groupFile(group, drawings));
    console.log(`${group}: ${Object.keys(drawings).length} pictures`);
  }
}

async function writeApplicationIcon(folder, size) {
  const source = await readFile(new URL('icon.svg', folder), 'utf8');
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: size, height: size } });
    await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${source}`);
    const path = fileURLToPath(new URL(`${size}x${size}.png`, folder));
    await page.screenshot({ path, omitBackground: true });
  } finally {
    await browser.close();
  }
}

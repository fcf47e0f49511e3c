// Writes the icon pictures from their drawings: src/ui/kit/icons/drawings -> src/ui/kit/icons/pictures.
import { writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';

const icons = new URL('../src/ui/kit/icons/', import.meta.url);

const bundle = await build({
  stdin: {
    contents: `export { groups } from './drawings/index'; export { groupFile } from './kernel/picture';`,
    resolveDir: fileURLToPath(icons),
  },
  bundle: true,
  format: 'esm',
  write: false,
});
const code = Buffer.from(bundle.outputFiles[0].contents).toString('base64');
const { groups, groupFile } = await import(`data:text/javascript;base64,${code}`);

for (const [group, drawings] of Object.entries(groups)) {
  await writeFile(new URL(`pictures/${group}.ts`, icons), groupFile(group, drawings));
  console.log(`${group}: ${Object.keys(drawings).length} pictures`);
}

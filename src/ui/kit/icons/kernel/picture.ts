/** Writes drawings as the files that the application bundles. */
import { outlineOf } from './outline';
import type { Shape } from './shapes';

/** A picture of one path, or of one for each of its pieces. */
export type Drawing = Shape | readonly Shape[];

/** The pictures of one group by icon key. */
export type Drawings = Record<string, Drawing>;

const SIZES: Record<string, number> = { m: 24, s: 16, xs: 12 };
/** The control kit's checkbox draws these two by name. */
const OWN_NAMES: Record<string, string> = { 'check-m': 'Checkmark', 'subtract-m': 'Subtract' };

export function sizeOf(key: string) {
  if (key.startsWith('unit-')) return 24; // their "m" is part of a unit
  const size = SIZES[key.slice(key.lastIndexOf('-') + 1)];
  if (!size) throw new Error(`The key ${key} ends in none of the sizes`);
  return size;
}

export function pictureOf(key: string, drawing: Drawing) {
  const size = sizeOf(key);
  const paths = [drawing].flat().map(pathOf).join('\n');
  return `<svg width="${size}" height="${size}" viewBox="0 0 ${size} ${size}" fill="none" xmlns="http://www.w3.org/2000/svg">
${paths}
</svg>
`;
}

function pathOf(shape: Shape) {
  const { data, hasHoles } = outlineOf(shape);
  const rules = hasHoles ? 'fill-rule="evenodd" clip-rule="evenodd" ' : '';
  return `<path ${rules}d="${data}" fill="currentColor"/>`;
}

export function groupFile(group: string, drawings: Drawings) {
  const pictures = Object.entries(drawings).map(
    ([key, drawing]) => `export const ${nameOf(key)} = \`${pictureOf(key, drawing)}\`;\n`,
  );
  const entries = Object.keys(drawings).map((key) => `  '${key}': ${nameOf(key)},\n`);
  return `// Written by \`npm run icons\` from ../drawings/${group}.ts; changes belong there.
${pictures.join('')}
export const ${group} = {
${entries.join('')}};
`;
}

function nameOf(key: string) {
  return OWN_NAMES[key] ?? key.replace(/-([a-z])/g, (_, letter: string) => letter.toUpperCase());
}

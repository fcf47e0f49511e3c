import type { RegisterRecord } from './tables';
import * as tables from './tables';

/**
 * Draws the pictures of registers: their bits and what they are after a reset. The build writes them as files, so that
 * drawings with more to say can take their place.
 */

const CELL = { width: 32, height: 28 };
const BITS_IN_ROW = 16;
const ROW_HEIGHT = 82;

/** The picture of each register that any table knows, by the name of its file. Some registers share one. */
export function drawRegisters() {
  const registers = Object.values(tables)
    .filter((table) => table instanceof tables.RegisterTable)
    .flatMap(({ groups }) => groups.flatMap((group) => group.registers));
  return new Map(registers.map((register) => [register.image, drawRegister(register)]));
}

/** The highest bit first, in rows of at most sixteen, with the hexadecimal digit of every four. For a light background. */
export function drawRegister({ width, reset }: Pick<RegisterRecord, 'width' | 'reset'>) {
  const digits = reset
    .replace(/^0x/i, '')
    .toUpperCase()
    .padStart(width / 4, '0');
  const inRow = Math.min(width, BITS_IN_ROW);
  const size = { width: inRow * CELL.width + 2, height: (width / inRow) * ROW_HEIGHT };
  const nibbles = [...digits].map((digit, index) => {
    const x = ((index * 4) % inRow) * CELL.width;
    const y = Math.floor((index * 4) / inRow) * ROW_HEIGHT;
    return `<g transform="translate(${x} ${y})">${drawNibble(digit, width - 1 - index * 4)}</g>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-1 0 ${size.width} ${size.height}" width="${size.width}" height="${size.height}" font-family="Inter, Arial, sans-serif" font-size="14" text-anchor="middle">
${nibbles.join('\n')}
</svg>
`;
}

function drawNibble(digit: string, highestBit: number) {
  const bits = [...Number.parseInt(digit, 16).toString(2).padStart(4, '0')].map((bit, index) => {
    const left = index * CELL.width;
    const middle = left + CELL.width / 2;
    return [
      `<text x="${middle}" y="14" font-size="11" opacity=".75">${highestBit - index}</text>`,
      `<path d="M${left} 20h${CELL.width}v${CELL.height}h-${CELL.width}z" fill="none" stroke="#000"/>`,
      `<text x="${middle}" y="39">${bit}</text>`,
    ].join('');
  });
  const brace = `<path d="M4 52v4h${4 * CELL.width - 8}v-4" fill="none" stroke="#000"/>`;
  return `${bits.join('')}${brace}<text x="${2 * CELL.width}" y="72" font-weight="600">${digit}</text>`;
}

import { ownRegisters } from './data/qn12x';
import {
  type RegisterRecord,
  registerGroupsQn2xxAll,
  registerGroupsQn11xAll,
  registerGroupsQn12xMain,
  registerGroupsQn12xSub,
  registerGroupsQn13xAll,
  registerGroupsQn13xMain,
  registerGroupsQn13xSub,
} from './tables';

/**
 * Draws the pictures of registers: their bits and what they are after a reset. The build writes them as files, so that
 * drawings with more to say can take their place.
 */

/** They name every picture once or more. QN12x for any role shares those of QN13x, and no screen shows it. */
const TABLES = [
  registerGroupsQn11xAll,
  registerGroupsQn12xMain,
  registerGroupsQn12xSub,
  registerGroupsQn13xAll,
  registerGroupsQn13xMain,
  registerGroupsQn13xSub,
  registerGroupsQn2xxAll,
];

/** What each family has besides the registers of its tables and of their committed copies. All are 0 after a reset. */
const UNLISTED = {
  qn11x: 'AMSCTL0 AMSCTL1 AMSCTL2 AMSSTAT0 AMSSTAT1 AMSSTAT2 I2SRXOFFSET RXACTL RXBCTL TXACTL TXBCTL',
  qn12x:
    'AMSCTL0 AMSCTL1 AMSCTL2 AMSCTL3 AMSCTL4 AMSSTAT0 AMSSTAT1 AMSSTAT2 EFUSEADDR EFUSERDAT EFUSEWDAT I2SRXOFFSET ' +
    'NSCURCNT PTSTMODE RXACTL RXBCTL STRAPVAL TRANSTAT TXACTL TXBCTL VREGCTL',
  qn13x: 'DTCFGCC DTDNOFCC DTSLTSCC DTUPOFCC',
};

type DrawnRegister = Pick<RegisterRecord, 'width' | 'reset'>;

const CELL = { width: 32, height: 28 };
const BITS_IN_ROW = 16;
const ROW_HEIGHT = 82;

/** Every picture by the name of its file. */
export function drawRegisters() {
  const drawings = new Map<string, string>(); // most registers look like some other
  const draw = (register: DrawnRegister) => {
    const look = `${register.width} ${register.reset}`;
    const drawing = drawings.get(look) ?? drawRegister(register);
    drawings.set(look, drawing);
    return drawing;
  };
  return new Map([...listRegisters()].map(([image, register]) => [image, draw(register)]));
}

function listRegisters() {
  const registers = TABLES.flatMap(({ groups }) => groups.flatMap((group) => group.registers));
  const byPicture = new Map<string, DrawnRegister>(registers.map((register) => [register.image, register]));
  for (const [folder, names] of Object.entries(UNLISTED)) {
    const add = (name: string, reset = '0x00') =>
      byPicture.set(`images/${folder}/RegMap1_${name}.svg`, { width: 8, reset });
    for (const name of names.split(' ')) add(name);
    for (const [name, , , unusual] of ownRegisters) add(name, unusual?.reset);
  }
  return byPicture;
}

/** The highest bit first, in rows of at most sixteen, with the hexadecimal digit of every four. For a light background. */
export function drawRegister({ width, reset }: DrawnRegister) {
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

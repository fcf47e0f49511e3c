import { memo } from 'react';
import type { RegisterEntry } from '~/shared/registers/model';
import styles from './RegisterDiagram.module.css';

type ShownRegister = Pick<RegisterEntry, 'name' | 'description' | 'width' | 'reset'>;

/** What one register is for, and the value that it has after a reset, bit by bit. */
export const RegisterDiagram = memo(({ register }: { register?: ShownRegister }) => {
  if (!register) return <p className={styles.hint}>Select a register to view its details.</p>;
  const { name, description, width, reset } = register;
  return (
    <figure className={styles.diagram}>
      <figcaption>
        {name} - {description}
      </figcaption>
      {width > 0 && <BitPicture width={width} reset={reset} />}
    </figure>
  );
});

const CELL = { width: 32, height: 28 };
const BITS_IN_ROW = 16;
const ROW_HEIGHT = 82;

/** The highest bit first, in rows of at most sixteen, with the hexadecimal digit of every four. */
function BitPicture({ width, reset }: { width: number; reset: string }) {
  const digits = reset
    .replace(/^0x/i, '')
    .toUpperCase()
    .padStart(width / 4, '0');
  const inRow = Math.min(width, BITS_IN_ROW);
  const rows = width / inRow;
  const size = { width: inRow * CELL.width + 2, height: rows * ROW_HEIGHT };
  return (
    <svg
      className={styles.picture}
      viewBox={`-1 0 ${size.width} ${size.height}`}
      style={{ maxWidth: size.width }}
      role="img"
      aria-label={`Reset value 0x${digits}`}
    >
      {[...digits].map((digit, index) => {
        const x = ((index * 4) % inRow) * CELL.width;
        const y = Math.floor((index * 4) / inRow) * ROW_HEIGHT;
        return <Nibble key={`${x} ${y}`} digit={digit} x={x} y={y} highestBit={width - 1 - index * 4} />;
      })}
    </svg>
  );
}

function Nibble({ digit, x, y, highestBit }: { digit: string; x: number; y: number; highestBit: number }) {
  const bits = [...Number.parseInt(digit, 16).toString(2).padStart(4, '0')];
  return (
    <g transform={`translate(${x} ${y})`}>
      {bits.map((bit, index) => {
        const left = index * CELL.width;
        const middle = left + CELL.width / 2;
        return (
          <g key={left}>
            <text className={styles.number} x={middle} y={14}>
              {highestBit - index}
            </text>
            <rect x={left} y={20} {...CELL} />
            <text x={middle} y={39}>
              {bit}
            </text>
          </g>
        );
      })}
      <path d={`M4 52v4h${4 * CELL.width - 8}v-4`} />
      <text className={styles.digit} x={2 * CELL.width} y={72}>
        {digit}
      </text>
    </g>
  );
}

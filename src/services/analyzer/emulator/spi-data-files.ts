import { closeSync, openSync, writeFileSync } from 'node:fs';
import { hex } from '~/shared/hex';

/**
 * Data files of the SPI tunnel: bytes as text (DAT) or as they are (BIN).
 *
 * Writing blocks, on purpose: a few hundred bytes at a time cost microseconds, and when a transfer stops its file is
 * complete at once, before the next one can open it again.
 */
abstract class DataFile {
  #file?: number;

  /** 'w' empties the file, 'a' goes on behind what it holds. */
  constructor(path: string, flags: 'w' | 'a') {
    this.#file = openSync(path, flags);
  }

  protected append(data: string | Uint8Array) {
    if (this.#file === undefined) console.error('Error writing to file stream!');
    else writeFileSync(this.#file, data);
  }

  close() {
    if (this.#file !== undefined) closeSync(this.#file);
    this.#file = undefined;
  }
}

export class SpiDatFile extends DataFile {
  #isBegun = false;

  /** Commas stand between all bytes since the file was opened, also across the ends of lines. */
  write(bytes: ArrayLike<number>, end = '') {
    this.append(`${this.#isBegun ? ',' : ''}${byteItems(bytes)}${end}`);
    this.#isBegun = true;
  }
}

export class SpiBinFile extends DataFile {
  write(bytes: ArrayLike<number>) {
    this.append(Uint8Array.from(bytes));
  }
}

/** "0x01,0xAB" */
export function byteItems(bytes: ArrayLike<number>): string {
  return Array.from(bytes, (byte) => hex(byte, 2)).join(',');
}

/**
 * The bytes that the text of a DAT file lists, with or without "0x", between blanks and commas. Undefined when
 * something else stands there; a line of nothing but blanks is something else, an empty one is not.
 */
export function parseDatText(text: string): number[] | undefined {
  const lines = text.toUpperCase().split('\n').filter(Boolean);
  const items = lines.flatMap((line) =>
    line
      .replace(/[\s,]+/g, ' ')
      .trim()
      .replaceAll('0X', '')
      .split(' '),
  );
  const pairs = items.flatMap((item) => (item.length % 2 === 0 ? item : `0${item}`).match(/../g) ?? ['']);
  const bytes = pairs.map((pair) => Number.parseInt(/^[\dA-F]{1,2}/.exec(pair)?.[0] ?? '', 16));
  return bytes.some(Number.isNaN) ? undefined : bytes;
}

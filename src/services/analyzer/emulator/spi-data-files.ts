import { OutputFile } from '~/node/open-file';
import { hex } from '~/shared/hex';

/** Data files of the SPI tunnel: bytes as text (DAT) or as they are (BIN). */
abstract class DataFile {
  protected readonly output: OutputFile;
  #end?: Promise<boolean>;

  /** 'w' empties the file, 'a' goes on behind what it holds. */
  constructor(path: string, flags: 'w' | 'a') {
    this.output = new OutputFile(path, flags);
  }

  get opened(): Promise<unknown> {
    return this.output.opened;
  }

  /** Answers whether all that was written is in the file now, for the next one to open it. */
  close() {
    this.#end ??= this.output.end().then(
      () => true,
      (error) => {
        console.error('An SPI data file is incomplete:', error);
        return false;
      },
    );
    return this.#end;
  }
}

export class SpiDatFile extends DataFile {
  #isBegun = false;

  /** Commas stand between all bytes since the file was opened, also across the ends of lines. */
  write(bytes: ArrayLike<number>, end = '') {
    this.output.write(`${this.#isBegun ? ',' : ''}${byteItems(bytes)}${end}`);
    this.#isBegun = true;
  }
}

export class SpiBinFile extends DataFile {
  write(bytes: ArrayLike<number>) {
    this.output.write(Uint8Array.from(bytes));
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

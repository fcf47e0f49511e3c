import { type FileHandle, open } from 'node:fs/promises';
import { findFile } from '~/node/user-files';
import { SDKCodes } from '~/shared/sdk-codes';
import { isWavFormatSupported, readWavFormat, type WavFormat } from '~/shared/wav-header';
import { Failed } from './failures';
import { SILENCE_DB } from './signal';

/** A stretch that is long enough to meet the peak of a low tone. */
const HEARD_SECONDS = 0.05;

/** Format code of floating point samples. */
const FLOAT = 3;

/** Plays a WAV file: time goes by, and the levels are those of the samples at the moment. */
export class Playback {
  /** Peak of every channel when it was last listened to. */
  #levelsDb: number[] = [];
  #startMs = performance.now();

  static async start(path: string, repeat: boolean): Promise<Playback> {
    if (!(await findFile(path))?.isFile()) throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
    const file = await open(path).catch(() => {
      throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
    });
    try {
      const format = await readWavFormat((position, length) => readBytes(file, position, length)).catch(
        () => undefined,
      );
      const data = format && (await findData(file));
      if (!data || !isPlayable(format)) throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
      return new Playback(file, format, data, repeat);
    } catch (error) {
      await file.close();
      throw error;
    }
  }

  private constructor(
    private readonly file: FileHandle,
    readonly format: WavFormat,
    private readonly data: { position: number; bytes: number },
    private readonly repeat: boolean,
  ) {}

  get durationSeconds() {
    return this.data.bytes / this.#frameBytes / this.format.sampleRate;
  }

  get hasEnded() {
    return !this.repeat && this.#playedSeconds >= this.durationSeconds;
  }

  get elapsedSeconds() {
    if (this.hasEnded) return this.durationSeconds;
    return this.durationSeconds > 0 ? this.#playedSeconds % this.durationSeconds : 0;
  }

  levelDb(channel: number) {
    return this.hasEnded ? SILENCE_DB : (this.#levelsDb[channel] ?? SILENCE_DB);
  }

  async listen() {
    const { numChannels, sampleRate } = this.format;
    const frame = Math.floor(this.elapsedSeconds * sampleRate);
    const start = frame * this.#frameBytes;
    const length = Math.min(Math.ceil(HEARD_SECONDS * sampleRate) * this.#frameBytes, this.data.bytes - start);
    const heard = await readBytes(this.file, this.data.position + start, Math.max(0, length));
    const peaks = new Array<number>(numChannels).fill(0);
    for (const [i, sample] of samplesIn(heard, this.format).entries()) {
      peaks[i % numChannels] = Math.max(peaks[i % numChannels]!, Math.abs(sample));
    }
    this.#levelsDb = peaks.map((peak) => Math.max(SILENCE_DB, Math.round(200 * Math.log10(peak)) / 10));
  }

  async stop() {
    await this.file.close();
  }

  get #playedSeconds() {
    return (performance.now() - this.#startMs) / 1000;
  }

  get #frameBytes() {
    return (this.format.bitDepth / 8) * this.format.numChannels;
  }
}

function isPlayable(format: WavFormat) {
  const bitDepths = format.audioFormat === FLOAT ? [32, 64] : [8, 16, 24, 32];
  return isWavFormatSupported(format) && format.numChannels > 0 && bitDepths.includes(format.bitDepth);
}

async function readBytes(file: FileHandle, position: number, length: number) {
  const { buffer, bytesRead } = await file.read(Buffer.alloc(length), 0, length, position);
  return buffer.subarray(0, bytesRead);
}

/** Where the samples are. A file that was cut off, or is still being written, ends early. */
async function findData(file: FileHandle) {
  const { size } = await file.stat();
  for (let position = 12; position + 8 <= size; ) {
    const header = await readBytes(file, position, 8);
    const bytes = header.readUInt32LE(4);
    if (header.toString('latin1', 0, 4) === 'data') {
      return { position: position + 8, bytes: Math.min(bytes, size - position - 8) };
    }
    position += 8 + bytes + (bytes % 2);
  }
  return undefined;
}

/** From -1 to 1, channel by channel. */
function samplesIn(bytes: Buffer, { bitDepth, audioFormat }: WavFormat): number[] {
  const width = bitDepth / 8;
  const isFloat = audioFormat === FLOAT;
  return Array.from({ length: Math.floor(bytes.length / width) }, (_, i) => {
    const at = i * width;
    if (isFloat) return width === 8 ? bytes.readDoubleLE(at) : bytes.readFloatLE(at);
    // Samples of one byte are the only ones without a sign.
    return width === 1 ? bytes.readUInt8(at) / 128 - 1 : bytes.readIntLE(at, width) / 2 ** (bitDepth - 1);
  });
}

import { OpenFile } from '~/node/open-file';
import { SDKCodes } from '~/shared/sdk-codes';
import { isWavFormatSupported, readWavFormat, type WavFormat } from '~/shared/wav-header';
import { simulatedMs } from './clock';
import { Failed } from './failures';
import type { Wave } from './network';

const READ_AHEAD_BYTES = 65_536;

/** Format code of floating point samples. */
const FLOAT = 3;

/** Plays a WAV file as time goes by. */
export class Playback {
  #ahead = { from: 0, bytes: Buffer.alloc(0) };
  readonly #startMs = simulatedMs();

  static async start(path: string, repeat: boolean): Promise<Playback> {
    const file = await OpenFile.open(path, 'r').catch(() => {
      throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
    });
    try {
      const format = await readWavFormat(file.read).catch(() => undefined);
      const data = format && (await findData(file));
      if (!data || !isPlayable(format)) throw new Failed(SDKCodes.QEL_SDK_INVALID_FILE);
      return new Playback(file, format, data, repeat);
    } catch (error) {
      await file.close();
      throw error;
    }
  }

  private constructor(
    private readonly file: OpenFile,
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

  /** One channel at any sample rate. */
  waveOf(channel: number): Wave {
    return { samples: (...stretch) => this.#samples(channel, ...stretch) };
  }

  async stop() {
    await this.file.close().catch(() => {}); // a folder that has gone keeps nobody from stopping
  }

  async #samples(channel: number, fromSeconds: number, count: number, sampleRate: number) {
    const samples = new Float64Array(count);
    const frames = Math.floor(this.data.bytes / this.#frameBytes);
    const perSample = this.format.sampleRate / sampleRate;
    for (let done = 0; done < count; ) {
      const played = Math.floor((fromSeconds - this.#startMs / 1000) * this.format.sampleRate + done * perSample);
      const place = this.repeat ? played % frames : played;
      const untilEnd = Math.min(count - done, Math.ceil((frames - place) / perSample));
      if (!(untilEnd > 0)) break; // it has ended, or holds nothing
      const bytes = await this.#read(place * this.#frameBytes, Math.ceil(untilEnd * perSample) * this.#frameBytes);
      for (let i = 0; i < untilEnd; i++) {
        const position = Math.floor(i * perSample) * this.#frameBytes + (channel * this.format.bitDepth) / 8;
        samples[done + i] = sampleAt(bytes, position, this.format);
      }
      done += untilEnd;
    }
    return samples;
  }

  /** Reads ahead, since recordings ask for little at a time. A file that is closed or gone is silent. */
  async #read(position: number, length: number) {
    const { from, bytes } = this.#ahead;
    if (position >= from && position + length <= from + bytes.length) return bytes.subarray(position - from);
    const reading = this.file.read(this.data.position + position, Math.max(length, READ_AHEAD_BYTES));
    this.#ahead = { from: position, bytes: await reading.catch(() => Buffer.alloc(0)) };
    return this.#ahead.bytes;
  }

  get #playedSeconds() {
    return (simulatedMs() - this.#startMs) / 1000;
  }

  get #frameBytes() {
    return (this.format.bitDepth / 8) * this.format.numChannels;
  }
}

function isPlayable(format: WavFormat) {
  const bitDepths = format.audioFormat === FLOAT ? [32, 64] : [8, 16, 24, 32];
  return isWavFormatSupported(format) && format.numChannels > 0 && bitDepths.includes(format.bitDepth);
}

/** Where the samples are. A file that was cut off, or is still being written, ends early. */
async function findData(file: OpenFile) {
  const size = file.sizeBytes;
  for (let position = 12; position + 8 <= size; ) {
    const header = await file.read(position, 8);
    const bytes = header.readUInt32LE(4);
    if (header.toString('latin1', 0, 4) === 'data') {
      return { position: position + 8, bytes: Math.min(bytes, size - position - 8) };
    }
    position += 8 + bytes + (bytes % 2);
  }
  return undefined;
}

/** From -1 to 1; 0 behind the end. */
function sampleAt(bytes: Buffer, position: number, { bitDepth, audioFormat }: WavFormat): number {
  const width = bitDepth / 8;
  if (position + width > bytes.length) return 0;
  if (audioFormat === FLOAT) {
    const value = width === 8 ? bytes.readDoubleLE(position) : bytes.readFloatLE(position);
    return Math.max(-1, Math.min(1, value || 0)); // such files may hold anything
  }
  // Samples of one byte are the only ones without a sign.
  return width === 1 ? bytes.readUInt8(position) / 128 - 1 : bytes.readIntLE(position, width) / 2 ** (bitDepth - 1);
}

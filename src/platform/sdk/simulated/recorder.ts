import { type FileHandle, open } from 'node:fs/promises';
import { VEXAA_SDK_FILE_STOPPED } from '~/shared/constants';
import { PortAudioFileType } from '~/shared/enums';
import type { RecordingFile } from '~/shared/sdk-records';
import type { BusStream } from './network';
import { samples } from './signal';

const WRITE_EVERY_MS = 100;
const BYTES_PER_SAMPLE = 2;
const WAV_HEADER_BYTES = 44;

/** Sizes in a WAV header have 32 bits: a longer recording ends by itself. */
const MOST_BYTES = 0xffff_ffff - WAV_HEADER_BYTES;

/**
 * Records streams into a file as time goes by: 16-bit samples, one channel a stream. RAW holds them alone, CSV one line
 * for each sample under the names of the streams.
 */
export class Recorder {
  /** True once it ended by itself: the file is as long as it can be, or could not be written. */
  hasEnded = false;
  #written = 0;
  #bytes = 0;
  #stopped = false;
  #wake = () => {};
  #loop: Promise<void>;

  static async start(file: RecordingFile, streams: readonly BusStream[], mostBytes = MOST_BYTES): Promise<Recorder> {
    return new Recorder(await open(file.fileName, 'w'), file, streams, mostBytes);
  }

  private constructor(
    private readonly output: FileHandle,
    private readonly file: RecordingFile,
    private readonly streams: readonly BusStream[],
    private readonly mostBytes: number,
  ) {
    this.#loop = this.#record();
    this.#loop.catch(() => {
      this.hasEnded = true; // whoever stops the recording gets the error
    });
  }

  /** Writes what was heard until now. */
  async stop() {
    this.#stopped = true;
    this.#wake();
    await this.#loop;
  }

  async #record() {
    const startMs = performance.now();
    const { output, file, streams } = this;
    try {
      if (file.fileType === PortAudioFileType.WAV) await output.write(this.#wavHeader());
      if (file.fileType === PortAudioFileType.CSV) await output.write(`${streams.map(csvName).join(',')}\n`);
      let isLast = false;
      while (!isLast && !this.hasEnded) {
        isLast = this.#stopped;
        await this.#writeUntil(Math.floor(((performance.now() - startMs) / 1000) * file.sampleRate));
        if (!isLast && !this.hasEnded) await this.#pause();
      }
    } finally {
      // The file is complete. Until the disk has all of it may take long, and whoever stops the recording doesn't wait.
      const flushed = output.sync().finally(() => output.close());
      flushed.catch((error) => console.error('A recording may not outlast a power cut:', error));
    }
  }

  async #writeUntil(sample: number) {
    const frameBytes = BYTES_PER_SAMPLE * this.streams.length;
    const room = Math.floor((this.mostBytes - this.#bytes) / frameBytes);
    const count = Math.min(sample - this.#written, room);
    if (count > 0) {
      const channels = this.streams.map((stream) => samples(stream, this.#written, count, this.file.sampleRate));
      const values = new Int16Array(count * channels.length);
      for (const [channel, heard] of channels.entries()) {
        for (let i = 0; i < count; i++) values[i * channels.length + channel] = heard[i]! * 0x7fff;
      }
      const isText = this.file.fileType === PortAudioFileType.CSV;
      await this.output.write(isText ? Buffer.from(csvLines(values, channels.length)) : Buffer.from(values.buffer));
      this.#written += count;
      this.#bytes += count * frameBytes;
      // The sizes always fit, so that the file can be read even when nobody stops the recording.
      if (this.file.fileType === PortAudioFileType.WAV)
        await this.output.write(this.#wavHeader(), 0, WAV_HEADER_BYTES, 0);
    }
    this.hasEnded = count === room;
  }

  #pause() {
    return new Promise<void>((resolve) => {
      const timer = setTimeout(resolve, WRITE_EVERY_MS);
      this.#wake = () => {
        clearTimeout(timer);
        resolve();
      };
      if (this.#stopped) this.#wake();
    });
  }

  #wavHeader() {
    const frameBytes = BYTES_PER_SAMPLE * this.streams.length;
    const header = Buffer.alloc(WAV_HEADER_BYTES);
    header.write('RIFF', 0);
    header.writeUInt32LE(WAV_HEADER_BYTES - 8 + this.#bytes, 4);
    header.write('WAVEfmt ', 8);
    header.writeUInt32LE(16, 16);
    header.writeUInt16LE(1, 20); // integer PCM
    header.writeUInt16LE(this.streams.length, 22);
    header.writeUInt32LE(this.file.sampleRate, 24);
    header.writeUInt32LE(this.file.sampleRate * frameBytes, 28);
    header.writeUInt16LE(frameBytes, 32);
    header.writeUInt16LE(BYTES_PER_SAMPLE * 8, 34);
    header.write('data', 36);
    header.writeUInt32LE(this.#bytes, 40);
    return header;
  }
}

/** What the SDK says of a recording. */
export function statusOf(recorder: Recorder | undefined) {
  if (!recorder) return { active: 0 };
  return { active: recorder.hasEnded ? VEXAA_SDK_FILE_STOPPED : 1 };
}

function csvName({ name }: BusStream) {
  return `"${name.replaceAll('"', '""')}"`;
}

function csvLines(values: Int16Array, channels: number) {
  let text = '';
  for (const [i, value] of values.entries()) text += `${value}${(i + 1) % channels === 0 ? '\n' : ','}`;
  return text;
}

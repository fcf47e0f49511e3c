import { OpenFile } from '~/node/open-file';
import { VEXAA_SDK_FILE_STOPPED } from '~/shared/constants';
import { PortAudioFileType } from '~/shared/enums';
import type { RecordingFile } from '~/shared/sdk-records';
import { simulatedMs } from './clock';
import { type BusStream, nameStream } from './network';
import type { Listener } from './signal';

const WRITE_EVERY_MS = 100;

/** Samples of each stream. */
const MOST_AT_ONCE = 48_000;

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
  readonly #startMs = simulatedMs();
  /** Samples of each stream. */
  #written = 0;
  #bytes = 0;
  #stopped = false;
  #wake = () => {};
  #loop: Promise<void>;

  /** Without a listener it records silence. */
  static async start(file: RecordingFile, streams: readonly BusStream[], listener?: Listener): Promise<Recorder> {
    return new Recorder(await OpenFile.open(file.fileName, 'w'), file, streams, listener);
  }

  private constructor(
    private readonly output: OpenFile,
    private readonly file: RecordingFile,
    private readonly streams: readonly BusStream[],
    private listener?: Listener,
  ) {
    this.#loop = this.#record();
    this.#loop.catch(() => {
      this.hasEnded = true; // whoever stops the recording gets the error
    });
  }

  /** From now on. */
  listenTo(listener: Listener) {
    this.listener = listener;
  }

  /** Writes what was heard until now. */
  async stop() {
    this.#stopped = true;
    this.#wake();
    await this.output.waitFor(this.#loop);
  }

  async #record() {
    const { output, file, streams } = this;
    try {
      if (file.fileType === PortAudioFileType.WAV) await output.write(this.#wavHeader());
      if (file.fileType === PortAudioFileType.CSV)
        await output.write(Buffer.from(`${streams.map(csvName).join(',')}\n`));
      let isLast = false;
      while (!isLast && !this.hasEnded) {
        isLast = this.#stopped;
        const until = Math.floor(((simulatedMs() - this.#startMs) / 1000) * file.sampleRate);
        // In pieces: after a long time in which the process could not run, there is much to write.
        while (this.#written < until && !this.hasEnded) {
          await this.#write(Math.min(until - this.#written, MOST_AT_ONCE));
        }
        if (!isLast && !this.hasEnded) await this.#pause();
      }
    } finally {
      await output.close();
    }
  }

  async #write(samples: number) {
    const { listener, file } = this;
    const frameBytes = BYTES_PER_SAMPLE * this.streams.length;
    const room = Math.floor((MOST_BYTES - this.#bytes) / frameBytes);
    const count = Math.min(samples, room);
    if (count > 0) {
      const fromSeconds = this.#startMs / 1000 + this.#written / file.sampleRate;
      const channels = await Promise.all(
        this.streams.map(
          ({ handle }) => listener?.samples(handle, fromSeconds, count, file.sampleRate) ?? new Float64Array(count),
        ),
      );
      const values = new Int16Array(count * channels.length);
      for (const [channel, heard] of channels.entries()) {
        for (let i = 0; i < count; i++) values[i * channels.length + channel] = Math.round(heard[i]! * 0x7fff);
      }
      const isText = this.file.fileType === PortAudioFileType.CSV;
      await this.output.write(isText ? Buffer.from(csvLines(values, channels.length)) : Buffer.from(values.buffer));
      this.#written += count;
      this.#bytes += count * frameBytes;
      // The sizes always fit, so that the file can be read even when nobody stops the recording.
      if (this.file.fileType === PortAudioFileType.WAV) await this.output.write(this.#wavHeader(), 0);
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

function csvName(stream: BusStream) {
  return `"${nameStream(stream).replaceAll('"', '""')}"`;
}

function csvLines(values: Int16Array, channels: number) {
  let text = '';
  for (const [i, value] of values.entries()) text += `${value}${(i + 1) % channels === 0 ? '\n' : ','}`;
  return text;
}

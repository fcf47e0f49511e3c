import { type FileHandle, open } from 'node:fs/promises';
import {
  isWavFormatSupported,
  isWavSampleRateSupported,
  readWavFormat,
  WavFormatError,
  type WavHeaderInfo,
} from '~/shared/wav-header';

const UNREADABLE = 'WAV header could not be read. The file may be corrupted or an invalid WAV file.';

/** Tells how a WAV file is stored and whether the analyzer can play it. */
export class AudioWavHeaderReader {
  constructor(readonly fileName: string) {}

  /** An unsupported format or sample rate is an answer; only a file that can't be read is an error. */
  async readWavHeader(): Promise<WavHeaderInfo> {
    let file: FileHandle | undefined;
    try {
      file = await open(this.fileName);
      const format = await readWavFormat(readerOf(file));
      if (format) {
        return {
          ...format,
          wavFormatSupported: isWavFormatSupported(format),
          wavSampleRateSupported: isWavSampleRateSupported(format),
        };
      }
    } catch (error) {
      const what = error instanceof WavFormatError ? 'reading the WAV file header:' : 'with the WAV file stream:';
      console.error(`There was an error ${what}`, error);
      throw error;
    } finally {
      await file?.close();
    }
    console.error(UNREADABLE);
    throw new Error(UNREADABLE);
  }
}

function readerOf(file: FileHandle) {
  return async (position: number, length: number) => {
    const { buffer, bytesRead } = await file.read(new Uint8Array(length), 0, length, position);
    return buffer.subarray(0, bytesRead);
  };
}

import {
  isWavFormatSupported,
  isWavSampleRateSupported,
  readWavFormat,
  WavFormatError,
  type WavHeaderInfo,
} from '~/shared/wav-header';
import { OpenFile } from './open-file';

const UNREADABLE = 'WAV header could not be read. The file may be corrupted or an invalid WAV file.';

/** Tells how a WAV file is stored and whether the analyzer can play it. */
export class AudioWavHeaderReader {
  constructor(readonly fileName: string) {}

  /** An unsupported format or sample rate is an answer; only a file that can't be read is an error. */
  async readWavHeader(): Promise<WavHeaderInfo> {
    let file: OpenFile | undefined;
    try {
      file = await OpenFile.open(this.fileName, 'r');
      const format = await readWavFormat(file.read);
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

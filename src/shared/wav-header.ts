import { SUPPORTED_WAV_FORMATS, SUPPORTED_WAV_SAMPLE_RATES } from './constants';

/** How the samples of a WAV file are stored. */
export interface WavFormat {
  /** Hz. */
  sampleRate: number;
  numChannels: number;
  /** Bits of one sample. */
  bitDepth: number;
  /** 1 integer PCM, 3 floating point. */
  audioFormat: number;
}

export interface WavHeaderInfo extends WavFormat {
  wavFormatSupported: boolean;
  wavSampleRateSupported: boolean;
}

/** Reads from a position of the file; fewer bytes than asked for mean that the file ends there. */
export type ReadBytes = (position: number, length: number) => Promise<Uint8Array>;

/** The file is no WAV file. */
export class WavFormatError extends Error {}

const RIFF_HEADER_BYTES = 12;
const CHUNK_HEADER_BYTES = 8;
const PLAIN_FORMAT_BYTES = 16;

/** "Extensible" files name their format in a longer chunk, at the start of an identifier. */
const EXTENSIBLE = 0xfffe;
const EXTENSIBLE_FORMAT_BYTES = 40;
const SUB_FORMAT_POSITION = 24;

/** Finds the first format chunk and reads nothing behind it; undefined when the file ends before. */
export async function readWavFormat(read: ReadBytes): Promise<WavFormat | undefined> {
  const riff = await read(0, RIFF_HEADER_BYTES);
  if (riff.length < RIFF_HEADER_BYTES) return undefined;
  if (textAt(riff, 0) !== 'RIFF' || textAt(riff, 8) !== 'WAVE') {
    throw new WavFormatError('The file does not begin like a WAV file.');
  }

  let position = RIFF_HEADER_BYTES;
  for (;;) {
    const header = await read(position, CHUNK_HEADER_BYTES);
    if (header.length < CHUNK_HEADER_BYTES) return undefined;
    const id = textAt(header, 0);
    const size = viewOf(header).getUint32(4, true);
    if (id === 'fmt ') return readFormatChunk(read, position + CHUNK_HEADER_BYTES, size);
    // Also keeps us from walking through a long file of zeros in steps of eight bytes.
    if (!/^[ -~]{4}$/.test(id)) throw new WavFormatError('The file holds something else than WAV data.');
    position += CHUNK_HEADER_BYTES + size + (size % 2);
  }
}

export function isWavFormatSupported({ audioFormat }: Pick<WavFormat, 'audioFormat'>): boolean {
  return SUPPORTED_WAV_FORMATS.includes(audioFormat);
}

export function isWavSampleRateSupported({ sampleRate }: Pick<WavFormat, 'sampleRate'>): boolean {
  return SUPPORTED_WAV_SAMPLE_RATES.includes(sampleRate);
}

async function readFormatChunk(read: ReadBytes, position: number, size: number): Promise<WavFormat | undefined> {
  if (size < PLAIN_FORMAT_BYTES) throw new WavFormatError("The WAV file's format description is too short.");
  const length = Math.min(size, EXTENSIBLE_FORMAT_BYTES);
  const chunk = await read(position, length);
  if (chunk.length < length) return undefined;

  const view = viewOf(chunk);
  const code = view.getUint16(0, true);
  return {
    audioFormat:
      code === EXTENSIBLE && length === EXTENSIBLE_FORMAT_BYTES ? view.getUint16(SUB_FORMAT_POSITION, true) : code,
    numChannels: view.getUint16(2, true),
    sampleRate: view.getUint32(4, true),
    bitDepth: view.getUint16(14, true),
  };
}

function textAt(bytes: Uint8Array, position: number): string {
  return String.fromCharCode(...bytes.subarray(position, position + 4));
}

function viewOf(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}

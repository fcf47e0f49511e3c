/*
 * Builds small WAV files in memory, writes them to a temporary folder and checks what the header
 * reader answers, or what it throws and logs. The helpers nest: `format` and `chunk` make the
 * parts, `riff` wraps them, and `read` stores the bytes and runs the reader on them. Every case
 * that goes through `read` overwrites the same path, so the cases must run one after another.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { AudioWavHeaderReader } from './wav-file';

const UNREADABLE = 'WAV header could not be read. The file may be corrupted or an invalid WAV file.';
let folder: string;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'wav-'));
});
afterAll(() => rm(folder, { recursive: true }));
// The reader logs a failure before it throws, so the spy keeps the test output quiet and holds the
// calls that the failure cases check.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

async function read(content: Buffer | string) {
  const path = join(folder, 'file.wav');
  await writeFile(path, content);
  return new AudioWavHeaderReader(path).readWavHeader();
}

/**
 * The size field counts the content without its padding, while an odd content still gets one zero
 * byte so that the next chunk starts at an even offset. "abc" gives size 3 but takes 8 + 3 + 1 =
 * 12 bytes.
 */
function chunk(id: string, content: Buffer) {
  const header = Buffer.alloc(8);
  header.write(id, 0, 'latin1');
  header.writeUInt32LE(content.length, 4);
  return Buffer.concat([header, content, Buffer.alloc(content.length % 2)]);
}

/**
 * Bytes 8 to 13, the byte rate and block size, stay zero. With `subFormat` the chunk grows from 16
 * to 40 bytes and the real format code sits at offset 24, where the extensible layout keeps it.
 */
function format(code: number, channels: number, rate: number, bits: number, subFormat?: number) {
  const bytes = Buffer.alloc(subFormat === undefined ? 16 : 40);
  bytes.writeUInt16LE(code, 0);
  bytes.writeUInt16LE(channels, 2);
  bytes.writeUInt32LE(rate, 4);
  bytes.writeUInt16LE(bits, 14);
  if (subFormat !== undefined) bytes.writeUInt16LE(subFormat, 24);
  return chunk('fmt ', bytes);
}

function riff(...chunks: Buffer[]) {
  const body = Buffer.concat([Buffer.from('WAVE'), ...chunks]);
  return chunk('RIFF', body);
}

describe('a WAV file', () => {
  // `supported` holds the answer for the format first, then for the sample rate. The extensible
  // case expects `audioFormat` 1, the code from offset 24, and not the 0xfffe that stands in
  // front.
  it.each([
    {
      name: 'PCM at an unsupported rate',
      content: riff(format(1, 2, 44_100, 16)),
      info: { audioFormat: 1, numChannels: 2, sampleRate: 44_100, bitDepth: 16 },
      supported: [true, false],
    },
    {
      name: 'floating point behind a chunk of odd length',
      content: riff(chunk('LIST', Buffer.from('abc')), format(3, 2, 96_000, 32), chunk('data', Buffer.alloc(64))),
      info: { audioFormat: 3, numChannels: 2, sampleRate: 96_000, bitDepth: 32 },
      supported: [true, true],
    },
    {
      name: 'extensible PCM',
      content: riff(format(0xfffe, 8, 48_000, 24, 1)),
      info: { audioFormat: 1, numChannels: 8, sampleRate: 48_000, bitDepth: 24 },
      supported: [true, true],
    },
    {
      name: 'a compressed format',
      content: riff(format(85, 2, 48_000, 0)),
      info: { audioFormat: 85, numChannels: 2, sampleRate: 48_000, bitDepth: 0 },
      supported: [false, true],
    },
  ])('is described: $name', async ({ content, info, supported: [wavFormatSupported, wavSampleRateSupported] }) => {
    expect(await read(content)).toEqual({ ...info, wavFormatSupported, wavSampleRateSupported });
  });
});

describe('any other file', () => {
  // These end without a format but also without a parse error, so the log gets the bare message.
  // The cut at 30 leaves 10 of the 16 format bytes, as they start at offset 20.
  it.each([
    ['an empty file', ''],
    ['a short text', 'RIFFraff'],
    ['a file cut off in its format chunk', riff(format(1, 2, 48_000, 16)).subarray(0, 30)],
    ['a file without a format chunk', riff(chunk('data', Buffer.alloc(10)))],
  ])('is reported as unreadable: %s', async (_name, content) => {
    await expect(read(content)).rejects.toThrow(UNREADABLE);
    expect(console.error).toHaveBeenCalledWith(UNREADABLE);
  });

  // Here the parser itself throws a `WavFormatError`, which selects the log text about the header.
  // The zeros sit in a valid RIFF frame and read as 1250 chunk headers of size 0.
  it.each([
    ['a text', 'These are the notes of a long and happy day.'],
    ['zeros', riff(Buffer.alloc(10_000))],
  ])('is refused: %s', async (_name, content) => {
    await expect(read(content)).rejects.toThrow(/WAV/);
    expect(console.error).toHaveBeenCalledWith('There was an error reading the WAV file header:', expect.any(Error));
  });

  it('is missing', async () => {
    // Opening fails before anything is parsed, so the original file system error comes through and
    // the log speaks of the stream.
    await expect(new AudioWavHeaderReader(join(folder, 'none.wav')).readWavHeader()).rejects.toThrow('ENOENT');
    expect(console.error).toHaveBeenCalledWith('There was an error with the WAV file stream:', expect.any(Error));
  });
});

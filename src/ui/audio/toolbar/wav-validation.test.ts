import { beforeEach, expect, it } from 'vitest';
import type { WavHeaderInfo } from '~/shared/wav-header';
import { files, host } from '~/ui/bridge/bridge.fake';
import { validateWavFile } from './wav-validation';

const DEVICE = [48_000, 16] as const;
const GOOD: WavHeaderInfo = {
  sampleRate: 48_000,
  bitDepth: 16,
  numChannels: 2,
  audioFormat: 1,
  wavFormatSupported: true,
  wavSampleRateSupported: true,
};

beforeEach(() => {
  host.forget();
  files.clear();
  files.set('/music.wav', '');
});

it.each([
  { what: 'a file for this analyzer', header: GOOD, result: {} },
  {
    what: 'a rate that no analyzer plays',
    header: { ...GOOD, sampleRate: 44_100, wavSampleRateSupported: false },
    result: {
      errorString: "The file's sample rate (44100 Hz) is not supported. Only 48000 Hz and 96000 Hz are supported.",
    },
  },
  {
    what: 'another rate than that of the analyzer',
    header: { ...GOOD, sampleRate: 96_000 },
    result: { errorString: "The file's sample rate (96000 Hz) does not match the device's (48000 Hz)" },
  },
  {
    what: 'an unknown format, whatever its rate',
    header: { ...GOOD, audioFormat: 2, wavFormatSupported: false, wavSampleRateSupported: false },
    result: { errorString: 'The file is an unsupported format. Only PCM or float formats are supported.' },
  },
  {
    what: 'more bits than USB carries',
    header: { ...GOOD, bitDepth: 24 },
    result: {
      warningString: '24-bit file will be converted to 16-bit USB audio. This may reduce audio quality.',
    },
  },
  { what: 'what the host could not read', header: { error: 'No WAV file.' }, result: { errorString: 'No WAV file.' } },
])('judges $what', async ({ header, result }) => {
  host.on('VALIDATE_WAV_FILE', () => header);
  expect(await validateWavFile('/music.wav', ...DEVICE)).toEqual(result);
});

it('tells why a file could not be judged', async () => {
  host.on('VALIDATE_WAV_FILE', () => Promise.reject(new Error('The host is busy.')));
  expect(await validateWavFile('/music.wav', ...DEVICE)).toEqual({ errorString: 'The host is busy.' });
  expect(await validateWavFile('/gone.wav', ...DEVICE)).toEqual({ errorString: 'File does not exist.' });
});
